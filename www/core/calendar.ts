import { ops } from './ops'
import { type GameState, S } from './state'

/** year×10+quarter: marks what was done in a quarter; only ever compared for equality */
export type QuarterStamp = number & { readonly kind: 'stamp' }
/** year×4+quarter: whatever counts or subtracts quarters */
export type QuarterNumber = number & { readonly kind: 'number' }

export const stampOf = (year: number, quarter: number): QuarterStamp => (year * 10 + quarter) as QuarterStamp
export const stampNow = (): QuarterStamp => stampOf(S.year ?? 1627, S.quarter ?? 1)
/** While a quarter is being settled, what is sent arrives in the one that begins. */
export const nextStamp = (): QuarterStamp => (S.quarter === 4 ? stampOf(S.year + 1, 1) : stampOf(S.year, S.quarter + 1))
export const _q4Now = (): QuarterNumber => ((S.year ?? 1627) * 4 + (S.quarter ?? 1)) as QuarterNumber

/** Older saves wrote as a stamp what is now a number: folds either to a number. */
export function _q4(stored: unknown): QuarterNumber {
  const value = Number(stored) || 0
  return (value >= 10000 ? Math.floor(value / 10) * 4 + (value % 10) : value) as QuarterNumber
}

/** The player's own day, which begins at the same hour all over the world. */
export const today = (): string => new Date().toISOString().slice(0, 10)

export const SEASONS = ['春', '夏', '秋', '冬'] as const
export const seasonOf = (quarter: number): string => SEASONS[quarter - 1] ?? ''

type Reign = Partial<Pick<GameState, 'nmMode' | 'nmRegime' | 'eraName' | 'eraY0' | 'lineage'>>

/** Era and year of a calendar year, in the given reign: 崇祯7年. */
export function eraTextYear(year = 1627, reign: Reign = S): string {
  const southern = reign.nmMode ? ops.NM_REGIMES?.[reign.nmRegime ?? '']?.eraName : undefined
  if (southern && year >= 1644) return `${southern}${Math.max(1, year - 1644)}年`
  const since = reign.eraY0 ?? 1627
  if (reign.eraName && year >= since) return `${reign.eraName}${year - since + 1}年`
  const earlier = [reign.lineage ?? []].flat().filter((past) => past?.y0 <= year) // a label may come from a save that nobody has checked
  const { era = '崇祯', y0 = 1627 } = earlier[earlier.length - 1] ?? {}
  return `${era}${year - y0 + 1}年`
}
