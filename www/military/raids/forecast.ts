import { _q4Now } from '../../core/calendar'
import { ops } from '../../core/ops'
import { chance } from '../../core/random'
import { provHeld } from '../../core/reign/lands'
import { hasTech } from '../../core/reign/reforms'
import type { Report } from '../../core/report'
import { S } from '../../core/state'
import { afresh } from '../../core/wordings'
import { townOfProv } from '../../officials/register/frontier'
import { unitOf } from '../register/doors'
import { warRaidPick } from './aim'
import { buysPeace, CAPITAL, GREAT_RAIDS, marchOnJin } from './later-jin'

// The horsemen gather where they have seen a weakness, and the report says which.

const GATHERING = ['裹粮驱丁', '炒面装袋，马不解鞍', '换过蹄铁，正试马程', '帐外晒满干肉', '向导已雇齐了，都是关内口音']
export function foretellRaid(report: Report): void {
  if (marchOnJin() || !chance(odds(report))) return
  const target = warRaidPick()
  S.flags.raidFore = target
  const place = target === CAPITAL ? '蓟镇边外' : `${target}边外`
  report.line(
    `塘报：北骑${again()}聚于${place}，${weakness(target)}，${afresh('塘报', GATHERING)}，来季恐大举入塞——${express()}边镇早为之备。`,
    'warning worry',
    [target],
  )
}

/** His last raid is not forgotten, however it ended. */
const again = (): string => (S.year - (S.flags._raidedY ?? 0) <= 1 ? '复' : '')
/** A video sends it: where none can be seen, nobody is told to look for it. */
const express = (): string => (ops._adChanLive?.() ? '【军务】可遣加急塘报，' : '')

const DIFFICULTY: Readonly<Record<string, number>> = { iron: 2.2, hard: 1.8, easy: 0.6 }

function odds(report: Report): number {
  const { year } = S
  const factors = [
    S.expedition || S.expedition2 ? 1.5 : 1,
    year < 1631 ? 0.55 : year < 1635 ? 0.8 : 1,
    GREAT_RAIDS[year] ?? 1,
    S.enemyRate,
    report.frontierWarned ? 0.4 : 1,
    1 + 0.1 * (S.flags._frontierCut ?? 0),
    hasTech('xinjun') ? 0.85 : 1,
    DIFFICULTY[S.diff] ?? 1,
    innerPeace(),
  ]
  return factors.reduce((product, factor) => product * factor, 0.58)
}
/** With no rebels left to tie the army down, he has to come himself. */
function innerPeace(): number {
  if (S.year < 1635) return 1
  const fallen = (S.flags as { deadRebels?: Record<string, unknown> }).deadRebels ?? {}
  const bands = Object.values(S.forces.rebels).filter(({ men, leader = '' }) => men > 0.1 && !fallen[leader])
  const men = bands.reduce((sum, band) => sum + band.men, 0)
  return men < 3 ? 1.35 : men < 8 ? 1.15 : 1
}

/** Nothing is wrong with us: by the quarter that ends, for it is read in the next. */
const AT_EASE = ['乘草长马健', '乘秋高马肥', '乘河冰将合', '乘河冰未解']
function weakness(target: string): string {
  const town = townOfProv(target)
  const guards = unitOf('jingying')?.men ?? 0
  const restless = Object.keys(S.provinces).filter((name) => provHeld(name) && S.provinces[name]!.unrest >= 65)
  if (town && S.flags[`cut_${town.id}`]) return `侦知我${town.name}既撤、戍垒空虚——避实击虚，正当其冲`
  if (S.expedition || S.expedition2) return '侦知我主力远征在野、塞内空虚'
  if (S.treasury + ops.silverFromProvinces() < 60) return '侦知我太仓告竭、饷道不继'
  if (guards < 2) return '侦知我京营单薄、宿卫不足'
  if (S.grain < 80) return '侦知我漕仓积粮不厚'
  return restless.length >= 3 ? '侦知我内地多乱、官军疲于奔命' : AT_EASE[S.quarter - 1]!
}

/** The war party beyond the wall has had its way; a raid that is already foretold comes first. */
export function neighbourRaid(report: Report): void {
  const decided = S.flags._siyiRaid
  delete S.flags._siyiRaid
  if (!decided || S.flags.raidFore) return
  S.flags.raidFore = CAPITAL
  const minister = ops.SIYI_FACTIONS.后金.war[0] ?? '敌酋'
  report.line(
    `【四裔】${minister}主战柄国——北骑${again()}聚于蓟镇边外，${afresh('塘报', GATHERING)}，来季恐大举入塞——${express()}早为之备。`,
    'warning',
    [CAPITAL],
  )
}

/** what a bought peace costs, every quarter */
const TRIBUTE = 10
export const tributeDue = (): number => (buysPeace() ? TRIBUTE : 0)
export function payPeaceTribute(report: Report): void {
  if (!tributeDue()) return
  S.treasury -= TRIBUTE
  const raided = _q4Now() - (S.flags._raidedQ ?? 0) < 4
  report.line(
    raided ? '岁币十万输于沈阳——银车走的，正是北骑来时那条路；清议已不止于私下。' : '岁币十万输于沈阳——银车插着茶旗出关，清议于私下颇有微词。',
  )
}

declare module '../../core/state' {
  interface Flags {
    /** frontier garrisons that have been cut */
    _frontierCut: number
    /** the neighbours' war party has decided on a raid */
    _siyiRaid: 1
  }
}
