import type { GameState } from '../../../core/state'
import { isOfHouse } from '../../../family/children/house'
import type { PrinceRecord } from '../../../family/person'

const SCHOOL_AGE = 6
const GROWN = 16
/** The living princes who are old enough to be taught in public, and no men yet. */
export const pupils = (s: GameState): PrinceRecord[] =>
  s.princes.filter((prince) => {
    const age = s.year - (prince.born ?? 1627)
    return isOfHouse(prince) && age >= SCHOOL_AGE && age < GROWN
  })

export function sendToSchool(s: GameState): void {
  for (const prince of pupils(s)) prince.study = 1
}
