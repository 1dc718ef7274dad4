import { chance } from '../../../../../core/random'
import { flagsHold } from '../../../../../core/saves/check'
import { number } from '../../../../../core/saves/shapes'
import { type Scene, scenes } from '../../../../../core/shell/scene'
import { gain, loss, S } from '../../../../../core/state'
import { inTurn } from '../../../../../core/wordings'
import { _DP } from '../../../../../military/minds/record'
import { _inOffice } from '../../../../../officials/offices/at-court'
import { moveLoyalty } from '../../../../../officials/register/hearts'
import { nameOf } from '../../../../../officials/register/names'
import type { OfficialRecord } from '../../../../../officials/register/official'
import { freeOfficial } from '../../../../../officials/register/out-of-office'
import { embitter, jail } from '../../../../../officials/register/prison'
import { isAtSeaOrInFujian } from '../../../../../officials/register/sea-lord'
import { askFirst, type Turn } from '../turn'

// A secret police that sees enough finds out who steals together.

const INFORMED = 55
const GREEDY = 40
/** what the house of each holds, in ten-thousands */
const LOOT = 8

export function uncoverRing(turn: Turn): void {
  if (turn.taken || S.intel < INFORMED || (S.flags._waYr ?? 0) >= S.year - 1 || !chance(0.18 * _DP().mockK)) return
  const ring = mostCorrupt(GREEDY)
  if (ring.length < 2) return
  S.flags._waYr = S.year
  askFirst(turn, 'press-corruption-ring', ...ring.map(({ id }) => id))
}
/** the three worst who serve within reach */
export const mostCorrupt = (least: number): OfficialRecord[] =>
  S.officials
    .filter((official) => (official.graft ?? 0) >= least && _inOffice(official) && !isAtSeaOrInFujian(official))
    .sort((a, b) => b.graft - a.graft)
    .slice(0, 3)

const FOUND = [
  '东厂番子在粮仓扛了半年麻袋，肩上磨出了茧，也磨出了两本账。',
  '东厂番子在仓门外摆了半年茶摊，听来的账，比看来的还细。',
  '东厂番子在司里抄了半年文书。真账是他抄的，假账也是他抄的，年底还多分了他二两，一并缴上。',
]
const SHARED = [
  '过手之粮，三石去一。账上一律记作「鼠耗」。',
  '粮进仓用大秤，出仓用小秤。差的那一截，按月分账。',
  '仓底垫了三尺糠，上头铺一层米。盘仓的人年年只看上头一层。',
]
const SEIZED = [
  '同日拿人，各家都说老爷刚出门。次日各衙门点卯，一个不缺，一个也不说话。',
  '几家同夜起获，银子都藏在米缸里，米上还压着石头。抄家的番役先问：这米，算不算赃？',
  '拿人的挑在午饭时分。桌上一般的菜，一般的酒，连座次都排好了，只差一个没有来的。',
]
function corruptionRing(...ids: string[]): Scene | undefined {
  const ring = ids.map(freeOfficial).filter((official): official is OfficialRecord => !!official && _inOffice(official))
  const [head, ...others] = ring
  if (!head) return
  const silver = LOOT * ring.length
  return {
    tag: '厂卫 · 窝案',
    title: '仓粮窝案爆发',
    must: true,
    body: `${inTurn(FOUND)}涉案 ${ring.length} 员：<b>${ring.map(nameOf).join('、')}</b>。\n${inTurn(SHARED)}`,
    answers: [
      {
        t: '一锅端，一个不留',
        hint: `${ring.length}员俱下狱 · 抄银+${silver}万 · 皇威+3 · 百官自危（忠-3） · 烈度+5`,
        change: { treasury: silver, authority: 3, partyHeat: 5 },
        also() {
          for (const official of ring) lockUp(official, '窝案分赃')
          for (const official of S.officials.filter(_inOffice)) moveLoyalty(official, -3)
        },
        log: '窝案一锅端',
        said: `${inTurn(SEIZED)}（抄银+${silver}、皇威+3、百官忠-3、烈度+5）`,
        ms: 5400,
      },
      {
        t: '诛首恶一人，余者罚俸',
        hint: '首恶下狱 · 抄银+8 · 皇威+1——雷声大，雨点也不小',
        change: { treasury: LOOT, authority: 1 },
        also() {
          lockUp(head, '窝案首恶')
          for (const official of others) {
            loss(official, 'graft', 10)
            moveLoyalty(official, -5)
          }
        },
        log: '窝案诛首恶',
        said: `${nameOf(head)}下狱，余人罚俸一年。领罚的人谢了恩，回家第一件事是换账房。（抄银+8、皇威+1）`,
        ms: 5000,
      },
      {
        t: '压下不发，账册封存',
        hint: '厂卫寒心（耳目-5）· 贪者愈纵——今日不办，明日更难办',
        change: { intel: -5 },
        also() {
          for (const official of ring) gain(official, 'graft', 5)
        },
        log: '窝案压下',
        said: '账册入库，加了三道封。办案的番子领了两贯赏钱，问明日还去不去。（耳目-5，涉案诸员贪墨+5）',
        ms: 4800,
      },
    ],
  }
}
scenes({ 'press-corruption-ring': corruptionRing })

/** Nothing is left of his loyalty, once he is free either. */
function lockUp(official: OfficialRecord, crime: string): void {
  jail(official, crime)
  embitter(official, 100)
  official.loyalty = 0
}

flagsHold({ _waYr: number })
declare module '../../../../../core/state' {
  interface Flags {
    /** the year in which the last ring of thieves was uncovered */
    _waYr: number
  }
}
