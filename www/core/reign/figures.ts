/** A figure as the player reads it: at most one decimal. */
export const fmtN = (value: unknown): number => Math.round((Number(value) || 0) * 10) / 10 || 0
/** The nearest value between the two. */
export const within = (value: number, least: number, most: number): number => Math.min(most, Math.max(least, value))
