import type { GameState } from '../../../core/state'
import { isOfHouse } from '../../../family/children/house'
import type { PrinceRecord } from '../../../family/person'

const SCHOOL_AGE = 6
/** The living princes who are old enough to be taught in public. */
export const pupils = (s: GameState): PrinceRecord[] =>
  s.princes.filter((prince) => isOfHouse(prince) && s.year - (prince.born ?? 1627) >= SCHOOL_AGE)
