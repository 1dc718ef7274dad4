import type { QuarterStamp } from '../../core/calendar'
import { holds } from '../../core/saves/check'
import { isRecord, list, mark, number, record, type Shape } from '../../core/saves/shapes'
import { copyOf, defaults, S } from '../../core/state'
import { cityTaken } from '../../realm/map/held'

// The seven great houses that earlier emperors sent into the provinces. Each is led by a prince who grows old.

export interface FiefRecord {
  id: string
  name: string
  seat: string
  prov: string
  note: string
  /** ten-thousands of taels, of qing, of men */
  wealth: number
  fields: number
  guardMen: number
  /** goodwill towards the throne */
  mood: number
  age: number
  health: number
  ambition: number
  /** who could follow him, and the how-manieth he is */
  heirs: number
  generation: number
  /** when he was last favoured, asked for silver, and had his estates surveyed */
  qEn?: QuarterStamp
  qJuan?: QuarterStamp
  qCha?: QuarterStamp
  /** the year in which the clan court last looked into his conduct; what it found can be held against him */
  _auditY?: number
  evidence?: 0 | 1
  /** his city was in enemy hands when the quarter ended */
  cutOff?: 1
  /** the house is no more */
  gone?: 1
}

type Row = readonly [
  ...[id: string, name: string, seat: string, prov: string, wealth: number, fields: number, mood: number],
  ...[age: number, health: number, ambition: number, heirs: number, note: string],
]
const ROWS: readonly Row[] = [
  ['fu', '福王', '洛阳', '河南', 80, 4, 35, 40, 73, 56, 1, '神宗爱子，就国洛阳——庄田四万顷、私财巨万，然性吝，一毛不拔。'],
  ['zhou', '周王', '开封', '河南', 45, 2.2, 55, 40, 68, 61, 2, '世守开封，累世恭顺，藩府素称富厚。'],
  ['tang', '唐王', '南阳', '河南', 20, 0.8, 60, 47, 88, 58, 1, '南阳唐藩，王少有英气，好谈兵事。'],
  ['qin2', '秦王', '西安', '陕西', 35, 1.6, 45, 59, 86, 50, 1, '天下第一藩封——关中膏腴半入秦府。'],
  ['chu', '楚王', '武昌', '湖广', 30, 1.4, 50, 41, 74, 52, 3, '江汉鱼米之利，楚府世享其盈。'],
  ['shu', '蜀王', '成都', '四川', 28, 1.2, 55, 42, 82, 28, 1, '天府之国，蜀府殷实而素守礼法。'],
  ['dai', '代王', '大同', '山西', 18, 0.9, 50, 48, 58, 69, 3, '边藩苦寒，代府护卫久习戎事。'],
]
const FIEF_INIT: readonly FiefRecord[] = ROWS.map(([id, name, seat, prov, wealth, fields, mood, age, health, ambition, heirs, note]) => ({
  ...{ id, name, seat, prov, note, wealth, fields, guardMen: 0.3, mood },
  ...{ age, health, ambition, heirs, generation: 1 },
}))

/** All of them, those that are gone too: the order never changes. */
export const fiefs = (): FiefRecord[] => S.fiefs
export const liveFiefs = (): FiefRecord[] => S.fiefs.filter(({ gone }) => !gone)

/** An enemy holds his city, and he the walls of his own palace in it. */
export const isBesieged = ({ seat }: FiefRecord): boolean => cityTaken(seat)

/** Who once was miserly is so for life; his heirs are not. */
export const isMiser = ({ id, generation }: FiefRecord): boolean => id === 'fu' && generation === 1

// Older reigns kept beside the guards' number whether there are any, and nothing of the prince himself until his first quarter.
const fief = record<FiefRecord>(
  {
    id: '',
    name: '',
    seat: '',
    prov: '',
    note: '',
    wealth: 0,
    fields: 0,
    guardMen: 0,
    mood: 50,
    age: 40,
    health: 70,
    ambition: 40,
    heirs: 1,
    generation: 1,
  },
  { qEn: number, qJuan: number, qCha: number, _auditY: number, evidence: mark, cutOff: mark, gone: mark },
)
const grown: Shape = (value) => {
  if (!isRecord(value)) return undefined
  const { guard, ...rest } = value
  const first = FIEF_INIT.find(({ id }) => id === value.id)
  return fief({ ...first, ...rest, ...(guard === 0 && { guardMen: 0 }) })
}
holds({ fiefs: list(grown) })
defaults(() => ({ fiefs: copyOf(FIEF_INIT) as FiefRecord[] }))

declare module '../../core/state' {
  interface GameState {
    /** the great houses */
    fiefs: FiefRecord[]
  }
}
