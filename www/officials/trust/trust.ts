import { type QuarterStamp, stampNow } from '../../core/calendar'
import { southernScenario } from '../../core/reign/south'
import { S } from '../../core/state'

// How far the ministers trust their emperor: 0 to 100, and 72 before anything has happened.

const UNTOUCHED = 72
export const courtTrust = (): number => S.courtTrust ?? UNTOUCHED

const BANDS = [
  [80, '相得'],
  [60, '尚洽'],
  [40, '相猜'],
  [20, '相疑'],
  [Number.NEGATIVE_INFINITY, '水火'],
] as const
export const courtTrustWord = (): string => BANDS.find(([least]) => courtTrust() >= least)![1]

/** Great moves are written down. The trust of a southern court never changes. */
export function courtShift(by: number): void {
  if (southernScenario()) return
  S.courtTrust = Math.min(100, Math.max(0, Math.round((courtTrust() + by) * 10) / 10))
  if (by <= -6) S.log.push(`君臣之际益疑（${by}）`)
  else if (by >= 6) S.log.push(`君臣之际渐洽（+${by}）`)
}

/** Time heals, and time spoils. */
export function drift(): void {
  const trust = courtTrust()
  if (trust > 62) S.courtTrust = Math.round((trust - 0.6) * 10) / 10
  else if (trust < 38) S.courtTrust = Math.round((trust + 0.6) * 10) / 10
}

const MOST_GAINS = 3
/** Good government as it should be: it counts three times a quarter. */
export function courtGain(by = 1, reason?: string): void {
  if (southernScenario()) return
  const { flags } = S
  if (flags._ctGainQ !== stampNow()) Object.assign(flags, { _ctGainQ: stampNow(), _ctGainN: 0 })
  if ((flags._ctGainN ?? 0) >= MOST_GAINS) return
  flags._ctGainN = (flags._ctGainN ?? 0) + 1
  courtShift(by || 1)
  if (reason) S.log.push(`君臣渐洽：${reason}`)
}

declare module '../../core/state' {
  interface GameState {
    courtTrust?: number
  }
  interface Flags {
    /** the quarter in which good government has counted, and how often */
    _ctGainQ: QuarterStamp
    _ctGainN: number
  }
}
