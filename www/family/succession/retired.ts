import { fledSouth, inSouth } from '../../core/reign/south'
import { flagsHold } from '../../core/saves/check'
import { list, number, record, text } from '../../core/saves/shapes'
import { S } from '../../core/state'
import { noteUnborn } from '../children/births'
import { byBirth, princes } from '../children/house'
import { below, childId, kinTo, MING_POEM } from '../children/names'
import { takeSeat } from '../clan/seats'
import { type ClanPrinceRecord, type ConsortRecord, consortShape, type PrinceRecord, princeShape } from '../person'
import { forgetLateEmperor } from './late-emperor'
import { leaveTemple } from './temple'

// An emperor who gave the throne away lives on in the western park, and may sit on it again.

export interface RetiredEmperor {
  name: string
  era?: string
  born?: number
  /** which reign of this run was his */
  gen?: number
  /** how its years were counted, if not from 1627 */
  eraName?: string
  eraY0?: number
  /** whom he left the throne to, as he was before */
  heir?: PrinceRecord
  ladies?: ConsortRecord[]
  /** the sons whom he had lost */
  lost?: string[]
  /** who was of the clan then: none of his own sons, whatever their names tell */
  clan?: string[]
  /** who had retired before him */
  elder?: string
}

/** where he lives */
export const hisPark = (): string => (inSouth() ? '别宫' : '西苑')

/** Older saves do not know it: he was forty, and nobody was emperor before 1627. */
const FIRST_BORN = 1611
export const bornIn = ({ born }: RetiredEmperor): number => born ?? Math.max(FIRST_BORN, (S.eraY0 ?? S.year) - 40)

/** He sits on it again, at his own age. Whoever gives it back is his heir once more, and has his brothers beside him. */
export function fatherReturns(): void {
  const father = S.flags.taishang
  if (!father) return
  const son = whoStepsDown(father)
  takeSeat(son) // his land is another's by now
  noteUnborn()
  takeUpReign(father)
  Object.assign(S, { emperorName: father.name, age: S.year - bornIn(father) })
  forgetLateEmperor()
  gatherFamily(father, son)
  for (const his of ['taishang', 'taiFei', '_regency', '_zezheng'] as const) delete S.flags[his]
}

const YOUNGEST_FATHER = 12
/** Who came to the throne as a child was counted older than he is, but never so old as to be his father's brother. */
function whoStepsDown(father: RetiredEmperor): PrinceRecord {
  const name = S.emperorName ?? ''
  const counted = S.year - S.age
  const rest = { tutorId: null, _quanjin: 0, sons: princes().length } as const
  if (father.heir?.name !== name) return { id: childId('prince'), name, persona: '仁厚', born: counted, ...rest }
  const { born = counted } = father.heir
  return { ...father.heir, born: Math.max(counted, Math.min(born, bornIn(father) + YOUNGEST_FATHER)), ...rest }
}

/** The reign that he had closed goes on, and the years between count as his. Whoever has reigned and died in them keeps his place. */
function takeUpReign({ gen, eraName, eraY0 }: RetiredEmperor): void {
  const closed = S.lineage.find((reign) => reign.gen === gen)
  if (!closed) return
  if (closed === S.lineage[S.lineage.length - 1]) S.generation = gen
  S.lineage = S.lineage.filter((reign) => reign !== closed)
  leaveTemple(closed.gen)
  if (S.generation) Object.assign(S, { eraName: eraName ?? closed.era, eraY0: eraY0 ?? closed.y0 })
  else if (eraName || !fledSouth()) Object.assign(S, { eraName, eraY0 }) // or the court has fled since, and counts anew
}

/** He was of the clan, and is of the emperor's own family now. */
export const tookOver = ({ relation: _, rival: __, _yexin: ___, ...prince }: ClanPrinceRecord): PrinceRecord => prince

function gatherFamily(father: RetiredEmperor, son: PrinceRecord): void {
  /** The heir whom the court had to find may be as old as he. */
  const descends = ({ id, name, born = S.year }: PrinceRecord): boolean => {
    const far = below(name, father.name)
    return far > 0 && far < MING_POEM.length / 2 && !father.clan?.includes(id) && born >= bornIn(father) + YOUNGEST_FATHER
  }
  const isHeir = descends(son)
  const placed = (prince: PrinceRecord): PrinceRecord => ({ ...prince, gen: (S.generation ?? 0) + below(prince.name, father.name) })
  const grandsons = S.princes.map((prince) => ({ ...prince, fatherId: prince.fatherId ?? son.id, fatherName: prince.fatherName ?? son.name }))
  const others = S.clanPrinces.filter((prince) => !descends(prince))
  const late = father.heir && father.heir.name !== son.name ? [father.heir.name] : [] // he has reigned, and died
  const gone = [...(father.lost ?? []), ...late].map((name): PrinceRecord => ({ id: `p_${name}`, name, dead: true }))
  const his = [...(isHeir ? [son] : []), ...S.clanPrinces.filter(descends).map(tookOver), ...(isHeir ? grandsons : [])]
  S.princes = his.map(placed).sort(byBirth).concat(gone)
  S.clanPrinces = [...others, ...(isHeir ? [] : [son, ...grandsons])].map((prince) => ({ ...prince, relation: kinTo(bornIn(father), prince) }))
  if (isHeir) S.flags.taizi = son.id
  if (father.ladies) S.haremLadies = ladiesOf(father.name, father.ladies)
}
/** Whoever still carries his child does so in his palace; of the others that was years ago. */
function ladiesOf(name: string, ladies: readonly ConsortRecord[]): ConsortRecord[] {
  const unborn = S.flags.unborn ?? []
  const his = unborn.filter(({ father, mother }) => father === name && ladies.some(({ id }) => id === mother.id))
  if (his.length) S.flags.unborn = unborn.filter((child) => !his.includes(child))
  return ladies.map(({ withChild: _, birthIn: __, ...lady }) => his.find(({ mother }) => mother.id === lady.id)?.mother ?? lady)
}

flagsHold({
  taishang: record<RetiredEmperor>(
    { name: '' },
    {
      era: text,
      born: number,
      gen: number,
      eraName: text,
      eraY0: number,
      heir: princeShape,
      ladies: list(consortShape),
      lost: list(text),
      clan: list(text),
      elder: text,
    },
  ),
})
declare module '../../core/state' {
  interface Flags {
    /** who has given the throne away and still lives */
    taishang: RetiredEmperor
  }
}
