import { type QuarterStamp, stampNow } from '../../core/calendar'
import { change } from '../../core/effects'
import { fmtN } from '../../core/reign/figures'
import { S } from '../../core/state'
import { avgGraft } from '../offices/at-court'
import type { OfficialRecord } from '../register/official'

// What a corrupt man's house holds, and what of it reaches the palace: less after each seizure of the quarter.

/** what each further seizure of one quarter still brings */
const LESS_AND_LESS = [1, 0.6, 0.35, 0.2]
export const seizuresNow = (): number => (S.flags._seizeQ === stampNow() ? (S.flags._seizeN ?? 0) : 0)
export const repeatFactor = (): number => LESS_AND_LESS[Math.min(seizuresNow(), LESS_AND_LESS.length - 1)]!
/** the part that sticks to the hands it passes through */
export const skimmed = (): number => Math.min(0.75, 0.3 + avgGraft() / 250)

export interface SeizureEstimate {
  /** in ten-thousands: the whole, what reaches the privy purse, what does not */
  gross: number
  seize0: number
  skim: number
  skimRate: number
  chainK: number
  /** seizures of this quarter before this one */
  n: number
}
export function _seizeCalc({ graft = 20, graftAcc = 0 }: Pick<OfficialRecord, 'graft' | 'graftAcc'>): SeizureEstimate {
  const chainK = repeatFactor()
  const skimRate = skimmed()
  const gross = fmtN((0.5 + graft * 0.028 + graftAcc * 0.27) * chainK)
  const seize0 = Math.max(0.5, fmtN(gross * (1 - skimRate)))
  return { gross, seize0, skim: Math.max(0, fmtN(gross - seize0)), skimRate, chainK, n: seizuresNow() }
}

/** Whoever seizes a house, or a prefect's, counts it first and then asks what the court makes of it. */
export function countSeizure(): void {
  Object.assign(S.flags, { _seizeN: seizuresNow() + 1, _seizeQ: stampNow() })
}
const TOO_MANY = 3
/** What is added to the notice. */
export function _seizeSpreeHit(): string {
  const count = seizuresNow()
  if (count < TOO_MANY) return ''
  change({ authority: -2, wenguan: isBlessed() ? 0 : -2 })
  S.log.push(`缇骑四出·朝野悚然（本季第${count}抄）`)
  return `<br>缇骑四出，本季已是第 ${count} 抄——朝野悚然、人人自危：皇威−2${isBlessed() ? '' : '、文官−2'}。抄家所以立威，滥抄则伤国本。`
}

/** A lucky sign: in this quarter nobody at court resents a seizure or an arrest. */
export const isBlessed = (): boolean => S.flags._buff_hehd === stampNow()

declare module '../../core/state' {
  interface Flags {
    /** the quarter of the last seizures, and how many it has seen */
    _seizeQ: QuarterStamp
    _seizeN: number
  }
}
