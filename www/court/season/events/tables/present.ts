import { type GameState, S } from '../../../../core/state'
import { isOfHouse, princeAge } from '../../../../family/children/house'
import { isRegent } from '../../../../family/heir/regent'
import { isEmpress, type PrinceRecord } from '../../../../family/person'
import { atCourt } from '../../../../officials/offices/at-court'
import { _posIdle, freeOfficial } from '../../../../officials/register/out-of-office'

// Nobody is named who is not there: the dead don't petition, and no son falls from his horse before he is born.

/** He is alive, free and not sent home. */
export function serves(id: string): boolean {
  const official = freeOfficial(id)
  return !!official && !_posIdle(official.pos)
}

/** He can speak in the hall. */
export function attends(id: string): boolean {
  const official = freeOfficial(id)
  return !!official && atCourt(official)
}

/** and has not been put away */
export const lives = (id: string): boolean => S.haremLadies.some((lady) => lady.id === id && !lady.dead && lady.title !== '冷宫')
export const hasFavourite = (): boolean => titled('贵妃')
const titled = (title: string): boolean => S.haremLadies.some((lady) => lady.title === title && !lady.dead)

const bornIn = ({ born = 1627 }: PrinceRecord): number => born
/** old enough for books and horses */
const isSchoolboy = (prince: PrinceRecord): boolean => isOfHouse(prince) && princeAge(prince) >= 6
/** Nobody carries a child in from his seat or from Nanjing, or falls from a horse there before his father's eyes. */
export const livesAtHome = (prince: PrinceRecord): boolean => !prince.fiefed && !prince._quanjin && !isRegent(prince)
export const hasSon = ({ princes }: GameState): boolean => princes.some((prince) => isOfHouse(prince) && livesAtHome(prince))
/** somebody's first lesson is still to come */
export const hasBeginner = ({ princes }: GameState): boolean =>
  princes.some((prince) => isSchoolboy(prince) && !prince.study && princeAge(prince) < 14)
export function firstbornRides({ princes }: GameState): boolean {
  const [eldest] = [...princes].sort((a, b) => bornIn(a) - bornIn(b))
  return !!eldest && isSchoolboy(eldest) && livesAtHome(eldest)
}

export const seasOpen = ({ seaOpen }: GameState): boolean => seaOpen >= 2
/** Whose child is not two years old has not been forgotten for long. */
export const isNeglected = (): boolean => {
  const empress = S.haremLadies.find((lady) => !lady.dead && isEmpress(lady))
  return !!empress && ![...S.princes, ...S.princesses].some((child) => child.motherId === empress.id && (child.born ?? 0) >= S.year - 1)
}
