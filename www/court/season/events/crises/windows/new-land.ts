import { change } from '../../../../../core/effects'
import { chance, pick } from '../../../../../core/random'
import { courtCity } from '../../../../../core/reign/south'
import { tip } from '../../../../../core/shell/notice'
import { raise, type Scene, scenes } from '../../../../../core/shell/scene'
import { loss, S } from '../../../../../core/state'
import { loseDominion } from '../../../../../realm/foreign/lands/leaving'
import { isInner } from '../../../../../realm/foreign/lands/standing'
import { dominionOf } from '../../../../../realm/foreign/names'
import { _czOn, noteWindow, rested } from '../signs'

/** A land that was won and never won over. */
export function loseNewLand(): boolean {
  if (!_czOn('N9') || S.year < 1640 || S.quarter !== 1 || !rested('huichao')) return false
  const restless = Object.keys(S.dominions).filter((name) => !isInner(S.dominions[name]!) && (S.dominions[name]!.unrest ?? 30) >= 65)
  if (!restless.length) return false
  noteWindow('huichao')
  return raise('crisis-land-rebels', pick(restless))
}

function landRebels(name: string): Scene | undefined {
  const land = dominionOf(name)
  if (!land) return
  const odds = Math.min(1, 0.4 + S.army / 200)
  return {
    tag: '藩属 · 叛',
    title: `${name}旧酋复叛 · 新附之地回潮`,
    urgent: true,
    must: true,
    body: `${name}旧酋杀官据城，升起从前的旗。旗是旧旗，折痕还在：递降表那日，他收进了箱底。\n左右诸部按兵不动，各遣了人来看，看朝廷先到的是使者，是大军，还是什么都不到。`,
    answers: [
      {
        t: '遣使抚谕，赂以恩赏',
        hint: '太仓-10、外夷-2；其地动乱-25',
        why: S.treasury < 10 && '太仓不足十万',
        change: { treasury: -10, foreign: -2 },
        also: () => loss(land, 'unrest', 25, 10),
        said: `${name}受赏罢兵，旗又折好了。邻部的使者回去，也开始翻自家的箱子。`,
        ms: 4200,
      },
      {
        t: '遣军再讨，歼此反复',
        hint: `胜算约${Math.round(100 * odds)}%：胜则动乱-35、皇威+2；败则失其地、皇威-4`,
        also() {
          if (!chance(odds)) return defeat(name)
          loss(land, 'unrest', 35, 5)
          change({ authority: 2 })
          tip(`王师复入${name}，旧旗解送${courtCity()}。礼部问该收在哪一库，从前那一面，也没有入册。（皇威+2）`, 4200)
        },
      },
      {
        t: '弃之不问，专固根本',
        hint: '失其地；皇威-2、外夷-3',
        change: { authority: -2, foreign: -3 },
        also: () => void loseDominion(name),
        log: `弃${name}，专固根本`,
        said: `${name}自此不在版图。兵部裁了一份驿马，户部裁了一份俸，史馆添了一行字。`,
        ms: 4200,
      },
    ],
  }
}
function defeat(name: string): void {
  loseDominion(name)
  change({ authority: -4 })
  S.log.push(`${name}回潮复叛，王师失利，其地遂失`)
  tip(`王师失利，${name}遂失。败兵说，向导还是从前那一个，路却换了一条。（皇威-4）`, 4800)
}
scenes({ 'crisis-land-rebels': landRebels })
