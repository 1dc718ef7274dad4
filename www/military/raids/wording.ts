import { pick } from '../../core/random'
import { S } from '../../core/state'

/** One of several wordings, never the same twice in a row. */
export function wordingOf(key: string, wordings: readonly string[]): string {
  const last = S.flags[`_v_${key}`]
  const chosen = pick(wordings.map((_, i) => i).filter((i) => i !== last))
  S.flags[`_v_${key}`] = chosen
  return wordings[chosen]!
}

declare module '../../core/state' {
  interface Flags {
    [wording: `_v_${string}`]: number
  }
}
