import { ops } from '../../core/ops'
import { inSouth } from '../../core/reign/south'
import { S } from '../../core/state'

const SURPLUS = 8

/** What an heir who governs Nanjing sends to the capital. A regency whose prince has died is over. */
export function regencySurplus(): number {
  if (inSouth() || !S.flags.taiziNJ) return 0
  S.flags._njId ??= ops._jianGuoHeir()?.id
  const regent = ops._njWho()
  if (regent && !regent.dead) return SURPLUS
  ops._njClear()
  return 0
}

declare module '../../core/state' {
  interface Flags {
    /** a prince governs Nanjing, and who */
    taiziNJ: boolean | 1
    _njId: string
  }
}
