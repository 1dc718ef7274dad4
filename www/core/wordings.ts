import { _q4Now } from './calendar'
import { hashOf } from './reign/age'
import { holds } from './saves/check'
import { number, register, whole } from './saves/shapes'
import { defaults, reigning, S } from './state'

// What the game says again and again stands in several wordings, all of them true. None comes again before all others of its
// matter have been heard, and every reign begins with another one.

/** The wording that has rested longest. It counts as heard, so nothing that is only drawn may ask for it. */
export function afresh<T>(matter: string, wordings: readonly T[]): T {
  const next = (S.worded[matter] === undefined ? hashOf(matter + S.runId) : S.worded[matter] + 1) % wordings.length
  S.worded[matter] = next
  return wordings[next]!
}

/** For a window, which is made anew whenever it is drawn. A scene says what follows on what it said when it was raised last; whatever
 * else is drawn says the same throughout a quarter, and of the same man or place. `every` tells how many quarters lie between two of
 * its kind. A report is written once: it takes `afresh`. */
export const inTurn = <T>(wordings: readonly T[], about = '', every = 1): T =>
  wordings[(turn ?? Math.floor(_q4Now() / every) + (about ? hashOf(about) : 0)) % wordings.length]!

/** which time it is that the scene asks which is being made just now */
let turn: number | undefined
const MOST_TURNS = 60
/** A scene is raised once more. `about` tells it from others of its kind that still wait for an answer. */
export function countTurn(scene: string, about: string): void {
  if (!reigning()) return
  const asked = `${scene}?` // a matter of the same name has its own count
  const next = (S.worded[asked] ?? hashOf(scene + S.runId) % 100) + 1
  S.worded[asked] = next % 1000
  const { [about]: _, ...others } = S.turns
  S.turns = Object.fromEntries([...Object.entries(others).slice(1 - MOST_TURNS), [about, next]])
}
export function inItsTurn<T>(about: string, make: () => T): T {
  const before = turn
  turn = S.turns?.[about]
  try {
    return make()
  } finally {
    turn = before
  }
}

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

/** The one that has rested longest, of those that have not been heard for two years. */
export function unheard<T>(matter: string, wordings: readonly T[], remarkOf: (wording: T) => string): T | undefined {
  for (const _ of wordings) {
    const next = afresh(matter, wordings)
    if (isFresh(remarkOf(next))) return next
  }
  return
}

/** For a window, which is given its place in the list when it is raised: behind the last where all have been heard within two years. */
export const freshPlace = (matter: string, wordings: readonly string[]): number =>
  unheard(matter, [...wordings.keys()], (place) => wordings[place]!) ?? wordings.length

/** What news that comes every quarter adds to its facts, as long as it has not been heard lately. */
export function aside(matter: string, wordings: readonly string[]): string {
  const remark = afresh(matter, wordings)
  return isFresh(remark) ? `——${remark}` : ''
}

defaults(() => ({ worded: {}, turns: {}, remarks: {} }))
holds({ worded: register(whole(0, 999)), turns: register(whole(0, 1000)), remarks: register(number) })
declare module './state' {
  interface GameState {
    /** which wording of a matter was heard last */
    worded: Record<string, number>
    /** which time it was that a scene asked, by the scene and whom it asked about */
    turns: Record<string, number>
    /** when a passing remark was heard, by the hash of its words */
    remarks: Record<string, number>
  }
}
