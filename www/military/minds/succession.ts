import { guard } from '../../core/guard'
import { flagsHold } from '../../core/saves/check'
import { record } from '../../core/saves/shapes'
import { raise, type Scene, scenes } from '../../core/shell/scene'
import { own, S } from '../../core/state'
import { hasFallen, mayLead } from '../armies/falling/leaders'
import { campIn } from '../rebels/lairs'
import { breach } from './camps'
import { _newChief, styled } from './chiefs'
import { _zeiQiLoss, PRESS_ON } from './fate'
import { _zeiInit, type RebelMind } from './record'
import { hideIn } from './remnants'

// What a broken band means to the rebels: some hide, its camp loses a wall, and if it was the chief's, another takes the banner.

export function zeiOnRout(province: string, men: number, leader?: string): void {
  guard('zeiOnRout', () => {
    const mind = _zeiInit()
    if (men >= 1.5) hideIn(province, Math.max(0.4, 0.3 * men))
    const camp = campIn(province)
    if (camp && men >= 1) breach(camp)
    if (!leader || leader !== mind.chief.name || !hasFallen(leader)) return
    if (endOf(leader) === 'slain') S.flags.slainChief = { name: leader, prov: province, yr: S.year }
    succeed(mind)
  })
}

/** He fell in a skirmish of which no rout was made, or took an office from the throne. */
export function replaceLostChief(mind: RebelMind): void {
  if (mind.qi > 0 && !mayLead(mind.chief.name)) succeed(mind)
}

type End = 'slain' | 'taken' | 'pardoned'
const TOLD: Readonly<Record<End, { fell: string; news: string; last: string }>> = {
  slain: { fell: '授首', news: '虽诛', last: '授首，传示诸镇。各镇士卒排队来看，有人看完才肯信，回营把埋下的干粮挖了出来。' },
  taken: { fell: '成擒', news: '既擒', last: '槛送阙下。囚车过处，州县争着出来辨认，都说没想到是这样一个人。' },
  pardoned: { fell: '受抚', news: '既降', last: '受了朝廷的札付。旧部在营门外等了一夜，等来的是他派人发的遣散钱。' },
}
/** A prisoner stands in the register of officials, to be tried or pardoned. */
function endOf(name: string): End {
  const alive = S.officials.find((official) => official.name === name && !official.dead)
  return !alive ? 'slain' : alive.jailed ? 'taken' : 'pardoned'
}

function succeed(mind: RebelMind): void {
  const { chief, dynasty } = mind
  const end = endOf(chief.name)
  const { fell } = TOLD[end]
  const isLast = _zeiQiLoss(1, `渠魁${chief.name}${fell}`, true)
  if (mind.qi <= 0) {
    S.log.push(`渠魁${chief.name}${fell}——群龙无首，无复登坛者`)
    if (isLast) raise('last-chief', chief.name, end, dynasty)
    return
  }
  mind.chief = _newChief()
  S.log.push(`新酋${mind.chief.name}登坛`)
  raise('new-chief', chief.name, end, styled(mind.chief), mind.chief.ab > chief.ab ? 1 : 0)
}

function newChief(fallen: string, end: End, heir: string, isAbler: number): Scene | undefined {
  const told = own(TOLD, end)
  return (
    told && {
      tag: '贼情',
      title: '新酋登坛',
      body: `${fallen}${told.news}，其旗不倒。余党拆了门板搭坛，推<b>${heir}</b>为首，各营割臂歃血，当场点了人数。\n${isAbler ? ABLER : UNTRIED}`,
      answers: [{ t: '知道了', closing: true }],
    }
  )
}
const ABLER = '细作回报：此人<b>才略更胜前任</b>，劲敌也。登坛头一件事，是把前任的败仗从头问了一遍。'
const UNTRIED = '细作回报：此人未有威望，坛下应声稀稀落落，诸营都在观望。正宜乘时进逼。'

function lastChief(fallen: string, end: End, dynasty: number): Scene | undefined {
  const told = own(TOLD, end)
  return (
    told && {
      tag: '贼情 · 天机',
      title: `渠魁${told.fell} · 贼势气数已尽`,
      body: `<b>${fallen}</b>${told.last}\n贼之气数，系于旗与巢。如今旗倒巢破，余众不再结营蔓生，也无人再肯登坛${dynasty ? '；伪朝的告示，已被人揭去引火' : ''}。散在山里的，聚起来也慢。\n追剿与赈抚并行，弭平可期。皇威+5。`,
      answers: [PRESS_ON],
    }
  )
}
scenes({ 'new-chief': newChief, 'last-chief': lastChief })

flagsHold({ slainChief: record({ name: '', prov: '', yr: 0 }) })
declare module '../../core/state' {
  interface Flags {
    /** the last chief of the rebels who fell in battle */
    slainChief: { name: string; prov: string; yr: number }
  }
}
