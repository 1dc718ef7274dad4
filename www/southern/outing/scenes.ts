import { northLost } from '../memorials/when'
import { seatCity } from '../seat'
import type { CityScene } from './form'
import { ARMY_IN_THE_STREET } from './scenes/army-in-the-street'
import { AT_WORK } from './scenes/at-work'
import { DOCKS_AND_CAMPS } from './scenes/docks-and-camps'
import { EVERYDAY } from './scenes/everyday-1'
import { EVERYDAY_TOO } from './scenes/everyday-2'
import { FEASTS_AND_THE_SEA } from './scenes/feasts-and-the-sea'
import { FROM_THE_NORTH } from './scenes/from-the-north-1'
import { FROM_THE_NORTH_TOO } from './scenes/from-the-north-2'
import { GOOD_WORKS_AND_COURT_CORNERS } from './scenes/good-works-and-court-corners'
import { LANES_AND_CHILDREN } from './scenes/lanes-and-children'
import { PARTIES_AND_OPINION } from './scenes/parties-and-opinion'
import { SEATS_OF_LONGWU } from './scenes/seats-of-longwu'
import { SEATS_OF_THE_REGENT_AND_YONGLI } from './scenes/seats-of-the-regent-and-yongli'
import { TEAHOUSES_AND_BOOKS } from './scenes/teahouses-and-books'
import { THE_FAITHFUL } from './scenes/the-faithful'
import { TRADES } from './scenes/trades'

// All that can be met in the cities of a southern court. What nobody has written yet is passed over.

/** People flee from there as long as the old capital is the enemy's. */
const ofTheNorth = [...FROM_THE_NORTH, ...FROM_THE_NORTH_TOO].map((scene): CityScene => ({ when: northLost, ...scene }))

const ALL_SCENES: readonly CityScene[] = [
  ...[...TEAHOUSES_AND_BOOKS, ...DOCKS_AND_CAMPS, ...THE_FAITHFUL, ...LANES_AND_CHILDREN, ...AT_WORK, ...ofTheNorth],
  ...[...PARTIES_AND_OPINION, ...ARMY_IN_THE_STREET, ...TRADES, ...FEASTS_AND_THE_SEA, ...GOOD_WORKS_AND_COURT_CORNERS],
  ...[...SEATS_OF_LONGWU, ...SEATS_OF_THE_REGENT_AND_YONGLI, ...EVERYDAY, ...EVERYDAY_TOO],
]
const isWritten = ({ text, choices }: CityScene): boolean => text !== '' && choices.every(({ t, say }) => t !== '' && say !== '')
export const SCENES: readonly CityScene[] = ALL_SCENES.filter(isWritten)

const known = new Map(SCENES.map((scene) => [scene.id, scene] as const))
export const sceneOf = (id: string): CityScene | undefined => known.get(id)

export function happeningNow(): readonly CityScene[] {
  const city = seatCity()
  return SCENES.filter(({ zone, when }) => (!zone || zone.some((name) => name === city)) && (when?.() ?? true))
}
