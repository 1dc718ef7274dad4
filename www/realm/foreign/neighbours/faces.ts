import { PAINTED_BESIDES, pathTo } from '../../../core/reign/portraits'
import { PERSONAE_ALL, personaPortrait } from '../../../officials/personae/ledger'

// Whoever abroad has been painted shows his face wherever his name is known.

const FACES = new Map(PERSONAE_ALL.filter(({ p, side }) => p && side !== 'ming').map((one) => [one.name, personaPortrait(one)!]))
for (const [name, key] of Object.entries(PAINTED_BESIDES)) FACES.set(name, pathTo(key))

export const faceNamed = (name: string): string | undefined => FACES.get(name)
/** the one whom a title such as 皇太极（后金） names */
export function painted(title: string): { name: string; src: string } | undefined {
  for (const [name, src] of FACES) if (title.includes(name)) return { name, src }
}
