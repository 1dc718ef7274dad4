import { _q4Now } from './calendar'
import { hashOf } from './reign/age'
import { holds } from './saves/check'
import { number, register, whole } from './saves/shapes'
import { defaults, S } from './state'

// What the game says again and again stands in several wordings, all of them true. None comes again before all others of its
// matter have been heard, and every reign begins with another one.

/** The wording that has rested longest. It counts as heard, so nothing that is only drawn may ask for it. */
export function afresh<T>(matter: string, wordings: readonly T[]): T {
  const next = (S.worded[matter] === undefined ? hashOf(matter + S.runId) : S.worded[matter] + 1) % wordings.length
  S.worded[matter] = next
  return wordings[next]!
}

/** For a window, which is made anew whenever it is drawn: the same throughout a quarter, and for the same man or place.
 * `every` tells how many quarters lie between two of its kind. */
export const inTurn = <T>(wordings: readonly T[], about = '', every = 1): T =>
  wordings[(Math.floor(_q4Now() / every) + (about ? hashOf(about) : 0)) % wordings.length]!

const TWO_YEARS = 8
/** A passing remark is worth hearing once in two years, or after so many quarters. Asked for, it counts as heard. */
export function isFresh(remark: string, rest = TWO_YEARS): boolean {
  const now = _q4Now()
  for (const words in S.remarks) if (now - S.remarks[words]! >= TWO_YEARS) delete S.remarks[words]
  const words = hashOf(remark).toString(36)
  const fresh = !(words in S.remarks)
  S.remarks[words] ??= now + rest - TWO_YEARS
  return fresh
}

defaults(() => ({ worded: {}, remarks: {} }))
holds({ worded: register(whole(0, 999)), remarks: register(number) })
declare module './state' {
  interface GameState {
    /** which wording of a matter was heard last */
    worded: Record<string, number>
    /** when a passing remark was heard, by the hash of its words */
    remarks: Record<string, number>
  }
}
