import { pathTo } from '../../core/reign/portraits'
import { flagsHold } from '../../core/saves/check'
import { mark, oneOf, register } from '../../core/saves/shapes'
import { own, reigning, S } from '../../core/state'
import { PERSONAE } from './ministers-and-commanders'
import { PERSONAE_2 } from './palace-and-rivals'
import type { PersonaEra, PersonaRecord, PersonaSide } from './record'
import { PERSONAE_3 } from './south-and-abroad'

// The figures of the age whom the secret police keep a file on. None of them is an official; the reign only remembers
// who of them died and who changed sides.

export const PERSONAE_ALL: readonly PersonaRecord[] = [...PERSONAE, ...PERSONAE_2, ...PERSONAE_3]

/** By the side under which they are listed, wherever they stand today. */
export const personaeOf = (era: PersonaEra, side?: PersonaSide): PersonaRecord[] =>
  PERSONAE_ALL.filter((one) => (one.era === era || one.era === 'both') && (!side || one.side === side))
export const personaeMingPool = (era: PersonaEra): PersonaRecord[] => personaeOf(era, 'ming')

/** The living who still stand where they are listed: who changed sides is on neither list. */
export const personaeVisible = (era: PersonaEra, side?: PersonaSide): PersonaRecord[] =>
  personaeOf(era, side).filter((one) => personaAlive(one) && personaSide(one) === one.side)

// the archive can be read on the title, where there is no reign
export const personaAlive = ({ id }: PersonaRecord): boolean => !own(S.flags?.personaDead ?? {}, id)
export const personaSide = ({ id, side }: PersonaRecord): PersonaSide => own(S.flags?.personaDefect ?? {}, id) ?? side

export function personaKill(id: string): void {
  if (reigning()) S.flags.personaDead = { ...S.flags.personaDead, [id]: 1 }
}
export function personaDefect(id: string, side: PersonaSide): void {
  if (reigning()) S.flags.personaDefect = { ...S.flags.personaDefect, [id]: side }
}

export const personaPortrait = ({ p }: PersonaRecord): string | undefined => p && pathTo(p)

flagsHold({ personaDead: register(mark), personaDefect: register(oneOf('ming', 'qing', 'rebel', 'foreign', 'jianghu')) })

declare module '../../core/state' {
  interface Flags {
    personaDead: Record<string, 1 | boolean>
    /** the side to which he went over */
    personaDefect: Record<string, PersonaSide>
  }
}
