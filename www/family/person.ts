import type { QuarterNumber } from '../core/calendar'
import { flagsHold, holds } from '../core/saves/check'
import { list, mark, number, record, register, text, whole } from '../core/saves/shapes'
import { defaults, S } from '../core/state'

// Who belongs to the emperor's house, and what a save may keep of them.

export interface ConsortRecord {
  id: string
  name: string
  title: string
  favor: number
  portrait?: string
  bio?: string
  dead?: boolean
  /** her family's man at court */
  kinId?: string
  /** with child, and the quarters until the birth */
  withChild?: boolean | 1
  birthIn?: number
  /** the empress's father has been made an earl */
  earl?: 1
}
export const consortShape = record<ConsortRecord>(
  { id: '', name: '', title: '', favor: 50 },
  { portrait: text, bio: text, dead: mark, kinId: text, withChild: mark, birthIn: whole(1, 3), earl: mark },
)
export const isEmpress = ({ title }: ConsortRecord): boolean => title === '中宫' || title === '皇后'
const empress = (): ConsortRecord | undefined => S.haremLadies.find((lady) => !lady.dead && isEmpress(lady))
export const hasEmpress = (): boolean => !!empress()
/** There is an empress, and her father is no earl yet. */
export const fatherWaits = (): boolean => hasEmpress() && !empress()!.earl
export function ennobleFather(): void {
  const lady = empress()
  if (lady) lady.earl = 1
}

export interface ChildRecord {
  id: string
  name: string
  /** her name, which follows her rank; who she is; and her title at the birth, which bounds what the child can learn */
  mother?: string
  motherId?: string
  motherTitle?: string
  born?: number
  /** the quarter of the birth */
  quarter?: number
  persona?: string
  /** history knows him */
  hist?: boolean
  talent?: number
  virtue?: number
  /** quarters under a tutor, which raise that bound */
  _tutorBonus?: number
  dead?: boolean
}
const child = {
  ...{ id: text, mother: text, motherId: text, motherTitle: text, born: number, quarter: number, persona: text, hist: mark },
  ...{ talent: number, virtue: number, _tutorBonus: number, dead: mark },
}

export interface PrincessRecord extends ChildRecord {
  married?: 0 | 1
  /** her husband, as people speak of him */
  consort?: string
}
const princess = record<PrincessRecord>({ id: '', name: '' }, { ...child, married: mark, consort: text })

export interface PrinceRecord extends ChildRecord {
  /** counted from the emperor of 1627, who is 0 */
  gen?: number
  /** the character that he shares with his generation */
  zi?: string
  note?: string
  martial?: number
  prestige?: number
  health?: number
  /** how close he is to the eunuchs, and to his father */
  eunuchClose?: number
  bond?: number
  tutorId?: string | null
  lessons?: number
  /** he has begun his public lessons */
  study?: 1
  /** his learning was once praised everywhere */
  _buffed?: 1
  /** his wife's house, with 女 behind it; how many more women he took; how many sons he has */
  married?: string
  ceQie?: number
  sons?: number
  /** the quarter in which the last of them was born */
  sonQ?: QuarterNumber
  /** the quarter in which the emperor last taught them */
  _sunTeachQ?: number
  /** the year of his last errand */
  banYear?: number
  /** the year in which another was preferred as heir */
  _rivalHeir?: number
  /** whose son he is, when his father took the throne after his birth */
  fatherId?: string
  fatherName?: string
  deathCause?: string
  /** what can happen to him only once */
  _once?: Record<string, 1>

  /** the seat or the land he was sent to rule, and his title there */
  fiefed?: string | null
  fiefTitle?: string | null
  loyalty?: number
  graft?: number
  guards?: number
  /** reports of his excesses on file; how often he was punished for them; one is being looked for */
  yuzhi?: number
  _cz?: number
  _micha?: 0 | 1
  /** locked up in Fengyang */
  _quanjin?: 0 | 1
  _luHalf?: boolean
  /** stripped of his rank, or adopted into another house: he is no prince any more */
  deposed?: boolean
  _chuj?: 1
}
const princely = {
  ...child,
  ...{ gen: number, zi: text, note: text, martial: number, prestige: number, health: number, eunuchClose: number, bond: number },
  ...{ tutorId: text, lessons: number, study: mark, _buffed: mark },
  ...{ married: text, ceQie: number, sons: number, sonQ: number, _once: register(number), _sunTeachQ: number, banYear: number, _rivalHeir: number },
  ...{ fatherId: text, fatherName: text, deathCause: text },
  ...{ fiefed: text, fiefTitle: text, loyalty: number, graft: number, guards: number },
  ...{ yuzhi: number, _cz: number, _micha: mark, _quanjin: mark, _luHalf: mark, deposed: mark, _chuj: mark },
}
export const princeShape = record<PrinceRecord>({ id: '', name: '' }, princely)

/** A former emperor's son. All that he was as a prince goes along with him. */
export interface ClanPrinceRecord extends PrinceRecord {
  /** to the emperor */
  relation?: string
  /** he might have been the emperor */
  rival?: 0 | 1
  /** how far his ambition has grown */
  _yexin?: number
}
const clanPrince = record<ClanPrinceRecord>({ id: '', name: '' }, { ...princely, relation: text, rival: mark, _yexin: number })

/** One reign that is over. */
export interface LineageEntry {
  /** which one of this run, from 0 */
  gen: number
  era: string
  /** the name in the temple, and the posthumous title */
  miao: string
  shi: string
  /** the first year of its era, and the year in which the throne passed on */
  y0: number
  y1: number
  eid: string
  verdict: string
  /** nothing when no prince was left */
  heir?: string | null
}
const reign = record<LineageEntry>({ gen: 0, era: '崇祯', miao: '', shi: '', y0: 1627, y1: 1627, eid: '', verdict: '' }, { heir: text })

holds({
  haremLadies: list(consortShape),
  princes: list(princeShape),
  princesses: list(princess),
  clanPrinces: list(clanPrince),
  lineage: list(reign),
})
defaults(() => ({ princesses: [], clanPrinces: [], lineage: [] }))

flagsHold({
  ...{ taizi: text, princeCount: number, successionHeat: number, yichuCount: number, _zezheng: number },
  ...{ linxing: number, haremRecruitN: number, _haremGone: register(mark) },
  taiFei: list(record<Dowager>({ name: '', title: '太妃' }, { note: text })),
})
interface Dowager {
  name: string
  title: string
  note?: string
}
declare module '../core/state' {
  interface GameState {
    princesses: PrincessRecord[]
    /** the sons of former emperors */
    clanPrinces: ClanPrinceRecord[]
    /** the reigns of this run that are over, oldest first */
    lineage: LineageEntry[]
  }
  interface Flags {
    /** the prince who is named heir */
    taizi: string
    /** children who were given an id */
    princeCount: number
    /** how hot the quarrel about the throne runs, and how often another heir was named */
    successionHeat: number
    yichuCount: number
    /** how much the princes who were passed over still stand in the way */
    _zezheng: number
    /** the consorts of the last emperor */
    taiFei: Dowager[]
  }
}
