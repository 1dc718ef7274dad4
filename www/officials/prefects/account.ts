import { fmtN } from '../../core/reign/figures'
import { avgGraft } from '../offices/at-court'
import { repeatFactor, seizuresNow } from '../punishment/estimate'
import type { PrefectRecord } from '../register/prefects'

// What a prefect has taken from his people, and what of it reaches the treasury.

const NOTORIOUS = 55
export const isCorrupt = ({ trait, graft }: PrefectRecord): boolean => trait === '贪' || graft >= NOTORIOUS

export interface Account {
  /** in ten-thousands: what the guards report, what arrives, what stays on the way */
  gross: number
  seize: number
  skim: number
  skimRate: number
  /** less is found after each seizure of the quarter, and so many there were */
  chainK: number
  n: number
}
export function _fuSeizeCalc({ graft }: PrefectRecord): Account {
  const chainK = repeatFactor()
  const skimRate = Math.min(0.7, 0.25 + avgGraft() / 300)
  const gross = fmtN((2 + (graft || 20) / 6) * chainK)
  const seize = Math.max(1, fmtN(gross * (1 - skimRate)))
  return { gross, seize, skim: Math.max(0, fmtN(gross - seize)), skimRate, chainK, n: seizuresNow() }
}
