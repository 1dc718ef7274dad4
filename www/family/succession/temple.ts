import { holds } from '../../core/saves/check'
import { list, mark, number, record, text } from '../../core/saves/shapes'
import { tellInTurn } from '../../core/shell/in-turn'
import { S } from '../../core/state'

// The ancestral temple has nine seats. The founders keep theirs; of the others the oldest makes room for a new one.

export interface TempleSeat {
  name: string
  /** never moved out */
  forever?: 0 | 1
  /** of the reigns of this run: which, and its era */
  gen?: number
  era?: string | null
}
export interface TempleRecord {
  seats: TempleSeat[]
  /** the tablets that had to make room */
  tiao: TempleSeat[]
}
const NINE = 9

const TAIMIAO_PRE: readonly TempleSeat[] = [
  { name: '太祖', forever: 1 },
  { name: '成祖', forever: 1 },
  ...['仁宗', '宣宗', '英宗', '宪宗', '孝宗', '武宗', '世宗'].map((name) => ({ name })),
]

/** The temple of this run, made when somebody first asks: every reign that is over has its place in it. */
export function _tm(): TempleRecord {
  if (!S.taimiao) {
    S.taimiao = { seats: TAIMIAO_PRE.map((seat) => ({ ...seat })), tiao: [] }
    for (const { gen, miao } of S.lineage) enshrine(miao, gen)
  }
  const temple = S.taimiao
  const named = (name: string): boolean => temple.seats.some((seat) => seat.name === name)
  if (named('睿宗') && !named('仁宗')) {
    // older versions seated the wrong ancestors
    const known = [...TAIMIAO_PRE.map(({ name }) => name), '睿宗']
    temple.seats = [...TAIMIAO_PRE.map((seat) => ({ ...seat })), ...temple.seats.filter(({ name }) => !known.includes(name))]
    makeRoom(temple)
  }
  const first = S.lineage.find(({ gen }) => !gen)
  const his = first && [...temple.seats, ...temple.tiao].find(({ gen }) => gen === 0)
  if (his) his.name = first.miao // older versions called every first emperor 世祖, whatever his last page said
  return temple
}

/** Seats the emperor of a finished reign, once; `gen` counts the reigns of the run from 0. */
export function _tmAdd(miao: string | undefined, gen: number): TempleSeat {
  const moved = _tm().tiao.length
  const seat = enshrine(miao, gen)
  for (const { name } of _tm().tiao.slice(moved)) tellInTurn(`太庙九席已满——${name}亲尽则祧，奉主迁于祧庙。礼官肃容，香火不辍。`, 4600)
  return seat
}

/** He reigns again, and is called anew when that is over. */
export function leaveTemple(reign: number): void {
  if (S.taimiao) S.taimiao.seats = S.taimiao.seats.filter(({ gen }) => gen !== reign)
}

function enshrine(miao: string | undefined, gen: number): TempleSeat {
  const temple = S.taimiao!
  const seated = [...temple.seats, ...temple.tiao].find((seat) => seat.gen === gen)
  if (seated) return seated
  const era = S.lineage.find((reign) => reign.gen === gen)?.era ?? null
  const seat: TempleSeat = { name: gen ? nameOfHeir(temple, miao, gen) : miao || '世祖', forever: gen ? 0 : 1, gen, era }
  temple.seats.push(seat)
  makeRoom(temple)
  return seat
}

/** Only founders are called 祖. */
const INSTEAD = ['显宗', '肃宗', '孝宗', '敬宗', '毅宗']
function nameOfHeir({ seats, tiao }: TempleRecord, miao = '显宗', gen: number): string {
  if (!miao.endsWith('祖')) return miao
  const inTurn = INSTEAD.map((_, i) => INSTEAD[(gen + i) % INSTEAD.length]!)
  return inTurn.find((name) => ![...seats, ...tiao].some((seat) => seat.name === name)) ?? inTurn[0]!
}
function makeRoom({ seats, tiao }: TempleRecord): void {
  while (seats.length > NINE) {
    const oldest = seats.findIndex(({ forever }) => !forever)
    if (oldest < 0) return
    tiao.push(...seats.splice(oldest, 1))
  }
}

const seat = record<TempleSeat>({ name: '' }, { forever: mark, gen: number, era: text })
holds({ taimiao: record<TempleRecord>({ seats: [], tiao: [] }, { seats: list(seat), tiao: list(seat) }) })

declare module '../../core/state' {
  interface GameState {
    taimiao?: TempleRecord
  }
}
