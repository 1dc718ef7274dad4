import { _q4Now, stampNow } from '../../../core/calendar'
import { pick } from '../../../core/random'
import { S } from '../../../core/state'

/** What is written again and again comes each time in the words that have rested longest. */
export function afresh<T>(matter: string, wordings: readonly T[]): T {
  const heard = wordings.map((_, i) => S.memCool[`${matter} ${i + 1}`] ?? 0)
  const longest = Math.min(...heard)
  const i = pick([...heard.keys()].filter((at) => heard[at] === longest))
  S.memCool[`${matter} ${i + 1}`] = stampNow()
  return wordings[i]!
}
/** The same throughout a quarter, and another one in the next: for a text that is made whenever it is read. */
export const inTurn = <T>(wordings: readonly T[]): T => wordings[_q4Now() % wordings.length]!
