import type { Expedition } from './expedition'

// How near the secret police can come to the odds of a battle.

export const roughly = (p: number): [from: number, to: number] => [
  Math.max(5, Math.round((p - 0.06) * 20) * 5),
  Math.min(95, Math.round((p + 0.06) * 20) * 5),
]

/** of an army in the field, in a word */
export function oddsKnown({ p, intel }: Expedition): string {
  if (intel >= 70) return `胜算${Math.round(100 * p)}%`
  return intel >= 30 ? `胜算${roughly(p).join('~')}%` : '胜算难料'
}
