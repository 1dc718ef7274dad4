import { _q4, _q4Now, type QuarterNumber, type QuarterStamp, stampNow } from '../../core/calendar'
import { hasTech } from '../../core/reign/reforms'
import { fledSouth, southernScenario } from '../../core/reign/south'
import { tlv } from '../../core/saves/record'
import { S } from '../../core/state'
import { avgGraft, avgLoyalty } from '../../officials/offices/at-court'
import { _liubuBest } from '../../officials/offices/ministries'
import { edictRate } from './edict-rate'
import { regencySurplus } from './regency'
import { taxTier } from './tiers'
import { provinceYields, silverOf } from './yield'

// What a quarter brings the treasury. The settlement books it and the ministry's screen shows it: one account.

export interface SeasonRevenue {
  income: number
  /** how much of it is raised in the provinces */
  raised: number
  /** what the gentry's and the officials' unwillingness left of it */
  gentryCut: number
  loyCut: number
}
const LEAST = 40
const LEVEL_FACTOR: Readonly<Record<string, number>> = { easy: 1.1, normal: 1.02, hard: 0.9, iron: 0.85 }

export function _calcSeasonIncome(): SeasonRevenue {
  const gentryCut = S.gentry >= 40 ? 1 : 0.55 + (0.45 * Math.max(0, S.gentry)) / 40
  const loyCut = loyaltyFactor()
  const edicts = 0.78 + edictRate() / 450
  const collected = Math.round(assessed() * (1 - avgGraft() / 400) * gentryCut * loyCut * (LEVEL_FACTOR[S.diff] ?? 1) * edicts * afterLevy())
  const taxes = Math.round(collected * taxTier().revenue)
  let income = taxes + regencySurplus()
  if (hasTech('qingzhang')) income += 4
  if (hasTech('cairong')) income += 2
  income += saltIncome()
  const share = taxes / income
  if (fledSouth()) income = Math.round(0.6 * income)
  if (southernScenario() && S.flags.nm_m2) income = Math.round(1.15 * income)
  return { income, raised: share * income, gentryCut, loyCut }
}

/** The extra levy for the armies of Liaodong comes in by itself, after the taxes. */
export const liaoLevy = (): number => (S.flags.lxLevy ? 12 : 0)

/** What the provinces and the gentry owe, as far as the ministry can tell. */
function assessed(): number {
  const land = silverOf(provinceYields())
  const saving = tlv('cang')
  let sum = Math.round((southernScenario() ? 0.1 : 0.08) * land) + Math.round(0.28 * S.gentry)
  if (saving >= 2) sum += 5
  if (saving >= 4) sum += 8
  if (hasTech('yibian')) sum = Math.round(1.12 * sum)
  return Math.max(LEAST, sum + ministersPart())
}
function ministersPart(): number {
  const head = _liubuBest('户')
  if (!head) return -4
  const { ability } = head.o
  if (ability >= 80) return 6 * head.w
  return Math.round((ability >= 70 ? 3 : 1) * head.w)
}
function loyaltyFactor(): number {
  const loyalty = avgLoyalty()
  if (loyalty < 40) return 0.88
  return loyalty < 55 ? 0.95 : 1
}
/** Who has paid a heavy levy pays less for two quarters. */
function afterLevy(): number {
  const passed = S.flags._queshuiQ ? _q4Now() - _q4(S.flags._queshuiQ) : 0
  return passed === 1 || passed === 2 ? 0.9 : 1
}

const BLESSING: Readonly<Record<string, number>> = { hard: 5, iron: 4 }
export const blessedSalt = (): number => BLESSING[S.diff] ?? 8
export function saltIncome(): number {
  const blessed = S.flags._chouSaltQ === stampNow() ? blessedSalt() : 0
  return 4 + 4 * (S.flags.saltLv ?? 0) + blessed
}

declare module '../../core/state' {
  interface Flags {
    /** the extra levy for Liaodong is being collected */
    lxLevy: 1
    /** the quarter of the last levy on the southern gentry */
    _queshuiQ: QuarterNumber
    /** how far the salt trade has been reformed, 0 to 3, and the quarter that heaven blessed it */
    saltLv: number
    _chouSaltQ: QuarterStamp
    /** the southern scenario's second milestone */
    nm_m2: boolean | 1
  }
}
