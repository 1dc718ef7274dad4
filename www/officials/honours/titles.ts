import { S } from '../../core/state'
import { isSoldier } from '../../military/nobles/commissions'
import { isHead } from '../../military/nobles/house'
import { isBornNoble, isTrueEunuch } from '../register/calling'
import type { OfficialRecord } from '../register/official'
import { _posIdle, awaitsVerdict, isFree } from '../register/out-of-office'
import { pinOf, rankName } from '../register/ranks'
import { isAtSea } from '../register/sea-lord'

// Three ranks of nobility, and who has deserved which. Merit earns them; the grant consumes it and needs a high enough rank.

export interface JueRank {
  rank: string
  /** the merit that a soldier needs, and that any grant consumes */
  need: number
  /** the merit that a civil official needs; he is first made an earl, whatever he has earned */
  civil: number
  /** in ten-thousand taels */
  cost: number
  hint: string
}
export const JUE_RANKS: readonly JueRank[] = [
  { rank: '伯', need: 40, civil: 60, cost: 8, hint: '五等之爵，禄千石' },
  { rank: '侯', need: 70, civil: 80, cost: 15, hint: '开府之荣，禄千五百石' },
  { rank: '公', need: 95, civil: 90, cost: 25, hint: '人臣之极，太子宾客之班' },
]
export const EARL = JUE_RANKS[0]!

/** The lowest rank, as a number, that may be given this title. */
export function _juePinGate(rank: string): number {
  if (rank === '公') return 1
  return rank === '侯' ? 2 : 3
}
export const jueRankOf = (official: OfficialRecord): string | undefined => official.jue?.rank
export const meritOf = ({ merit }: OfficialRecord): number => merit ?? 0
export const thresholdOf = (official: OfficialRecord, { need, civil }: JueRank): number => (isSoldier(official) ? need : civil)

/** The lords of the southern courts bear theirs in their office: 平敌侯·掌中枢兵饷. */
const TITLED = /^..[公侯伯]·/
/** Whoever was born to a title needs no other. */
export const hasTitle = (official: OfficialRecord): boolean =>
  !!official.jue || isBornNoble(official) || isHead(official.id) || TITLED.test(official.pos ?? '')

/** The titles that his merit is worth to a man without one, the highest last. */
export function earned(official: OfficialRecord): JueRank[] {
  const open = isSoldier(official) ? JUE_RANKS : [EARL]
  return open.filter((row) => meritOf(official) >= thresholdOf(official, row))
}
export const isHighEnough = (official: OfficialRecord, { rank }: JueRank): boolean => pinOf(official) <= _juePinGate(rank)
/** Those that he can really get. */
export const grantable = (official: OfficialRecord): JueRank[] => earned(official).filter((row) => isHighEnough(official, row))

/** Nobody becomes an earl while he is out of office, nor ever from the inner court. */
export function whyNoEarl(official: OfficialRecord): string {
  if (isTrueEunuch(official)) return '内臣无封爵之制——酬之以金帛、荫其弟侄可也。'
  return _posIdle(official.pos) || awaitsVerdict(official) ? '其人不在其位——先议起复，再议封爵。' : ''
}
/** The highest that he has earned. Held back by his rank, he waits for that one and is offered no lower. */
export function deserved(official: OfficialRecord): JueRank | undefined {
  if (!isFree(official) || isAtSea(official) || meritOf(official) < EARL.need || hasTitle(official) || whyNoEarl(official)) return
  return earned(official).pop()
}
export function _jueEligible(official: OfficialRecord): boolean {
  const row = deserved(official)
  return !!row && isHighEnough(official, row)
}
export function _jueNearPin(official: OfficialRecord): boolean {
  const row = deserved(official)
  return !!row && !isHighEnough(official, row)
}

export const nextRank = ({ jue }: OfficialRecord): JueRank | undefined => {
  const held = JUE_RANKS.findIndex(({ rank }) => rank === jue?.rank)
  return held < 0 ? undefined : JUE_RANKS[held + 1]
}

export const gateName = ({ rank }: JueRank): string => rankName(_juePinGate(rank))
export const whyNoSilver = ({ cost }: JueRank, what = '诰券庄田'): string =>
  S.treasury < cost ? `太仓不足 ${cost} 万——${what}之费，当出朝廷公帑。` : ''
