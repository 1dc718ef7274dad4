import type { GameState } from '../../../core/state'
import type { PrinceRecord } from '../../../family/person'

const SCHOOL_AGE = 6
/** The living princes who are old enough to be taught in public. */
export const pupils = (s: GameState): PrinceRecord[] => s.princes.filter(({ dead, born = 1627 }) => !dead && s.year - born >= SCHOOL_AGE)
