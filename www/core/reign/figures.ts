/** A figure as the player reads it: at most one decimal. */
export const fmtN = (value: unknown): number => Math.round((Number(value) || 0) * 10) / 10 || 0
/** The nearest value between the two. */
export const within = (value: number, least: number, most: number): number => Math.min(most, Math.max(least, value))
/** what is written beside men and arms: a thousandth of ten thousand is ten */
export const thousandths = (value: number): number => Math.round(value * 1000) / 1000
/** a change, a gain with its sign */
export const signed = (by: number): string => (by > 0 ? `+${by}` : String(by))
/** a share as the player reads it */
export const percent = (share: number): string => `${Math.round(share * 100)}%`
