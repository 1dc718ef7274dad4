import { marked } from '../../core/marks'
import { S } from '../../core/state'
import { placeHeld } from '../../realm/map/held'
import { freeOfficial, isFree } from '../register/out-of-office'
import { PERSONAE_ALL, personaAlive } from './ledger'

/** What a text takes for granted. It knows history; the reign may have gone another way. Any row may say it of itself. */
export interface Timely {
  /** who lives and is free: officials by their id, other figures of the age by their name */
  needs?: readonly string[]
  /** the province, prefecture or frontier town that is still held */
  place?: string
  /** marks of which any settles the matter */
  settled?: readonly string[]
}

export const isTimely = ({ needs = [], place, settled = [] }: Timely): boolean =>
  !marked(...settled) && needs.every(isThere) && (!place || placeHeld(place))

function isThere(who: string): boolean {
  const figure = PERSONAE_ALL.find(({ name }) => name === who)
  if (!figure) return !!freeOfficial(who)
  const serving = S.officials.find(({ name }) => name === who)
  return personaAlive(figure) && (!serving || isFree(serving))
}
