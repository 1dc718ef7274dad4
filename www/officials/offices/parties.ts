import { pick } from '../../core/random'
import { southernScenario } from '../../core/reign/south'
import { flagsHold } from '../../core/saves/check'
import { number, register } from '../../core/saves/shapes'
import { S } from '../../core/state'
import type { OfficialRecord } from '../register/official'
import { isFree, leftCourt } from '../register/out-of-office'
import { trustedPower } from './trusted'

// How strong each party is at court.

/** A wing, written behind a ·, belongs to its party. */
export const partyOf = (official: OfficialRecord): string => official.faction?.split('·')[0] || '中立'

/** Soldiers and dukes are counted by themselves, but they are no party. */
export const isPartisan = (official: OfficialRecord): boolean => !['中立', '军门', '勋贵'].includes(partyOf(official))

/** What a soldier, a duke or a eunuch is: nobody joins it by choice, and nobody renounces it. */
export const isCalling = (party: string): boolean => ['军门', '勋贵', '宦官'].includes(party)

/** Who is at court, party by party, in the order in which the register meets them. */
export function membersByParty(): Record<string, OfficialRecord[]> {
  const members: Record<string, OfficialRecord[]> = {}
  for (const official of S.officials) {
    if (!isFree(official) || leftCourt(official.pos)) continue
    const party = partyOf(official)
    members[party] ??= []
    members[party].push(official)
  }
  return members
}

/** Weight by party. The disloyal count half. */
export function factionPower(): Record<string, number> {
  const weigh = (men: readonly OfficialRecord[]): number => men.reduce((total, { loyalty = 0 }) => total + (loyalty >= 50 ? 1 : 0.5), 0)
  return Object.fromEntries(Object.entries(membersByParty()).map(([party, men]) => [party, weigh(men)]))
}

const sum = (values: Record<string, number>): number => Object.values(values).reduce((total, value) => total + value, 0)

/** Each party's part of the whole. 帝党, the emperor's own, is nobody's faction: neutrals, the devoted and the trusted make it. */
export function partyShares(): Record<string, number> {
  const power = factionPower()
  const devoted = S.officials.filter((o) => o._diXin && isFree(o)).length
  const own = (power.中立 ?? 0) * 0.08 * _diK() + Math.min(5, devoted * 0.5) + trustedPower()
  if (own > 0) power.帝党 = Math.round(own * 100) / 100
  const total = sum(power) || 1
  return Object.fromEntries(Object.entries(power).map(([party, weight]) => [party, weight / total]))
}

export interface PartyCount {
  n: number
  /** on the average, without parts of a point */
  loy: number
  graft: number
}
export function partyStat(): Record<string, PartyCount> {
  const mean = (men: readonly OfficialRecord[], of: (official: OfficialRecord) => number): number =>
    Math.round(men.reduce((total, official) => total + of(official), 0) / men.length)
  const stat = (men: readonly OfficialRecord[]): PartyCount => ({
    n: men.length,
    loy: mean(men, ({ loyalty = 50 }) => loyalty),
    graft: mean(men, ({ graft = 25 }) => graft),
  })
  return Object.fromEntries(Object.entries(membersByParty()).map(([party, men]) => [party, stat(men)]))
}

/** How far neutral men follow the throne. */
export function _diK(): number {
  if (S.authority >= 80) return 1.5
  if (S.authority >= 60) return 1
  return S.authority >= 40 ? 0.5 : 0.25
}

const MAJOR = ['东林', '浙党', '阉余', '宦官', '勋贵', '军门']
const MAJOR_SOUTHERN = ['清流', '军门', '粤党']
/** Only these can rule the court, or be dealt with as a party. */
export const majorParties = (): readonly string[] => (southernScenario() ? MAJOR_SOUTHERN : MAJOR)

/** The one party that rules the court, if one does. */
export function dominantFac(): string | null {
  const shares = partyShares()
  const share = (party: string): number => shares[party] ?? 0
  const strongest = majorParties().reduce((best, party) => (share(party) > share(best) ? party : best))
  return share(strongest) >= 0.45 ? strongest : null
}

// ---- as they are listed

type Listed = readonly (readonly [party: string, colour: string])[]
export const PARTY_LIST: Listed = [
  ['东林', '#3a6a8a'],
  ['浙党', '#8a5a3a'],
  ['齐党', '#7a6a3a'],
  ['楚党', '#5a6a4a'],
  ['宣党', '#6a5a8a'],
  ['昆党', '#8a7a5a'],
  ['秦党', '#527061'],
  ['阉余', '#6a3a5a'],
  ['中立', '#6c6c4e'],
  ['宦官', '#5a4a7a'],
  ['勋贵', '#7d6d34'],
  ['军门', '#8a3a3a'],
]
export const NM_PARTY_LIST: Listed = [
  ['清流', '#3a6a8a'],
  ['军门', '#8a3a3a'],
  ['粤党', '#8a5a3a'],
  ['宦党', '#5a4a7a'],
  ['中立', '#6c6c4e'],
]
export const partyListNow = (): Listed => (southernScenario() ? NM_PARTY_LIST : PARTY_LIST)

const RIVALS: Readonly<Record<string, string>> = { 东林: '浙党', 浙党: '东林', 阉余: '东林' }
export function partyEnemyOf(party: string): string {
  if (southernScenario()) return party === '清流' ? '军门' : '清流'
  return RIVALS[party] ?? '阉余'
}

// ---- new men

const RECRUITING = ['东林', '齐党', '楚党', '浙党', '宣党', '昆党', '秦党']

/** The party of a new official: weak ones fill up, strong ones are held back. */
export function _newBloodFaction(): string {
  if (southernScenario()) return '中立'
  const power = factionPower()
  const total = sum(power) || 1
  const lots = RECRUITING.flatMap((party) => Array<string>(lotsOf((power[party] ?? 0) / total)).fill(party))
  const drawn = pick([...lots, ...Array<string>(34).fill('中立')])
  if (drawn !== '中立') countNewBlood(drawn)
  return drawn
}
function lotsOf(share: number): number {
  if (share < 0.12) return 30
  if (share < 0.22) return 18
  return share < 0.38 ? 8 : 2
}
function countNewBlood(party: string): void {
  const drawn = S.flags._nbY === S.year ? S.flags._nb : {}
  S.flags._nbY = S.year
  S.flags._nb = { ...drawn, [party]: (drawn?.[party] ?? 0) + 1 }
}

flagsHold({ _nb: register(number) })
declare module '../../core/state' {
  interface Flags {
    /** new officials of this year by party */
    _nbY: number
    _nb: Record<string, number>
  }
}
