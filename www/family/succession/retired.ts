import { fledSouth, inSouth } from '../../core/reign/south'
import { flagsHold } from '../../core/saves/check'
import { list, number, record, text } from '../../core/saves/shapes'
import { S } from '../../core/state'
import { princes } from '../children/house'
import { childId, MING_POEM } from '../children/names'
import { type ClanPrinceRecord, type ConsortRecord, consortShape, type PrinceRecord, princeShape } from '../person'
import { leaveTemple } from './temple'

// An emperor who gave the throne away lives on in the western park, and may sit on it again.

export interface RetiredEmperor {
  name: string
  era?: string
  born?: number
  /** which reign of this run was his */
  gen?: number
  /** whom he left the throne to, as he was before */
  heir?: PrinceRecord
  ladies?: ConsortRecord[]
  /** the sons whom he had lost */
  lost?: string[]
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
  takeUpReign(father)
  Object.assign(S, { emperorName: father.name, age: S.year - bornIn(father), tire: 0, bodyTier: 0 })
  gatherFamily(father, son)
  const { flags } = S
  for (const his of ['taishang', 'taiFei', '_regency', '_zezheng', 'successionHeat', 'yichuCount', 'gongbianRisk', '_princeBack'] as const)
    delete flags[his]
  for (const his of ['taiziNJ', '_njId', 'dajian', 'slowCure', 'illYear', 'jingshe'] as const) delete flags[his]
}

function whoStepsDown({ heir }: RetiredEmperor): PrinceRecord {
  const name = S.emperorName ?? ''
  const known = heir?.name === name ? heir : { id: childId('prince'), name, persona: '仁厚' }
  return { ...known, tutorId: null, born: S.year - S.age, sons: princes().length }
}

/** The reign that he had closed goes on, and the years between count as his. */
function takeUpReign({ gen }: RetiredEmperor): void {
  const closed = S.lineage[S.lineage.length - 1]
  if (!closed || closed.gen !== gen) return
  S.lineage.pop()
  leaveTemple(closed.gen)
  S.generation = gen
  const inNanjing = fledSouth() ? { eraName: '弘光', eraY0: 1644 } : { eraName: undefined, eraY0: undefined }
  Object.assign(S, gen ? { eraName: closed.era, eraY0: closed.y0 } : inNanjing)
}

/** How many generations he stands below the other; their names tell. */
const below = (name: string, other: string): number => {
  const place = (of: string): number => MING_POEM.indexOf(of[1] ?? '')
  return (place(name) - place(other) + MING_POEM.length) % MING_POEM.length
}

function gatherFamily(father: RetiredEmperor, son: PrinceRecord): void {
  const descends = ({ name }: PrinceRecord): boolean => {
    const far = below(name, father.name)
    return far > 0 && far < MING_POEM.length / 2
  }
  const placed = (prince: PrinceRecord): PrinceRecord => ({ ...prince, gen: (S.generation ?? 0) + below(prince.name, father.name) })
  const ofClan = ({ relation: _, rival: __, _yexin: ___, ...prince }: ClanPrinceRecord): PrinceRecord => prince
  const grandsons = S.princes.map((prince) => ({ ...prince, fatherId: prince.fatherId ?? son.id, fatherName: prince.fatherName ?? son.name }))
  const others = S.clanPrinces.filter((prince) => !descends(prince))
  const gone = (father.lost ?? []).map((name): PrinceRecord => ({ id: `p_${name}`, name, dead: true }))
  S.princes = [...(descends(son) ? [son] : []), ...S.clanPrinces.filter(descends).map(ofClan), ...grandsons].map(placed).concat(gone)
  S.clanPrinces = descends(son) ? others : [...others, { ...son, relation: '皇弟' }]
  if (descends(son)) S.flags.taizi = son.id
  else delete S.flags.taizi
  if (father.ladies?.length) S.haremLadies = father.ladies.map(({ withChild: _, birthIn: __, ...lady }) => lady) // that was years ago
}

flagsHold({
  taishang: record<RetiredEmperor>(
    { name: '' },
    { era: text, born: number, gen: number, heir: princeShape, ladies: list(consortShape), lost: list(text), elder: text },
  ),
})
declare module '../../core/state' {
  interface Flags {
    /** who has given the throne away and still lives */
    taishang: RetiredEmperor
  }
}
