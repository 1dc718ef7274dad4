import { _q4Now } from './calendar'
import { hashOf } from './reign/age'
import { holds } from './saves/check'
import { register, whole } from './saves/shapes'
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

defaults(() => ({ worded: {} }))
holds({ worded: register(whole(0, 999)) })
declare module './state' {
  interface GameState {
    /** which wording of a matter was heard last */
    worded: Record<string, number>
  }
}
