import { _q4, _q4Now, type QuarterStamp, stampNow } from '../core/calendar'
import { holds } from '../core/saves/check'
import { list, mark, number, record, register, text } from '../core/saves/shapes'
import { defaults, own, S } from '../core/state'
import type { Gains, Here, Kind } from './form'
import { type Hour, ZONES, type Zone } from './zones'

// What the city and the emperor know of each other in this reign.

export const TRIPS = 5

export interface OutingState {
  /** the quarter that `used`, `adQ` and `trip` belong to */
  q: QuarterStamp
  used: number
  adQ: Record<string, 1>
  trip: string[]
  /** how well the street knows 朱老五 */
  know: number
  /** the city's prosperity and its mood */
  fan: number
  qi: number
  /** his two names in the street, and his fame with the brush */
  renyi: number
  yanluo: number
  wen: number
  /** events he has met, with the number of the answer he gave first: 0 before he has */
  seen: Record<string, number>
  npc: Record<string, Acquaintance>
  codex: Record<string, QuarterStamp>
  /** pages of the codex that he has not been shown yet */
  pages: string[]
  rumors: Record<string, 1>
  chains: Record<string, { v: string; due: number }>
  goods: OutingCurio[]
  tasks: OutingErrand[]
  taskQ?: QuarterStamp
  exposedQ?: QuarterStamp
  /** the outlaw whose face he remembers, and the one on the poster before him */
  wanted?: string
  _wantedPick?: string
  qihuo?: ShopStock
  /** what lies on the stall of the ghost market */
  _ghostItems?: number[]
  chenshe: string[]
  /** of several wordings comes the one told longest ago */
  told: Record<string, number>
  /** the riddles or verses under way: their rows, and the order of each one's answers */
  quiz?: { rows: number[]; orders: number[][] }
  walk: Walk
}
/** the trip under way: a window is drawn anew at any time, so what has happened stands here */
export interface Walk {
  before: Gains
  said: string
  /** what came of it besides, a line each */
  notes: string[]
  /** which of the event's scenes is shown, counted from 1 */
  step: number
}
/** the curio shop of a quarter */
export interface ShopStock {
  q: QuarterStamp
  items: { row: number; sold?: 1 }[]
}
export interface Acquaintance {
  name: string
  met: QuarterStamp
}
export interface OutingCurio {
  kind: Kind
  name: string
  real: boolean
  /** nobody has looked at it closely */
  ghost: boolean
}
export interface OutingErrand {
  npc: string
  kind: string
  zone: Zone
  /** which of its cases it is */
  way?: number
  /** the last quarter in which it can be done */
  dueQ: number
  done: 0 | 1
}

const NO_WALK: Walk = { before: {}, said: '', notes: [], step: 1 }
const START = {
  ...{ q: 0 as QuarterStamp, used: 0, adQ: {}, trip: [] },
  ...{ know: 0, fan: 62, qi: 58, renyi: 0, yanluo: 0, wen: 0 },
  ...{ seen: {}, npc: {}, codex: {}, pages: [], rumors: {}, chains: {}, goods: [], tasks: [], chenshe: [], told: {} },
  walk: NO_WALK,
}
defaults(() => ({ mifu: JSON.parse(JSON.stringify(START)) }))

const numbers = list(number)
const curio = record<OutingCurio>({ kind: '杂物', name: '', real: true, ghost: false }, { kind: text, real: mark, ghost: mark })
const errand = record<OutingErrand>({ npc: '', kind: '', zone: 'tianqiao', dueQ: 0, done: 0 }, { zone: text, way: number, done: mark })
holds({
  mifu: record<OutingState>(START, {
    ...{ adQ: register(mark), trip: list(text), seen: register(number), codex: register(number), rumors: register(mark), told: register(number) },
    npc: register(record<Acquaintance>({ name: '', met: 0 as QuarterStamp })),
    chains: register(record({ v: '', due: 0 })),
    goods: list(curio),
    tasks: list(errand),
    ...{ taskQ: number, exposedQ: number, wanted: text, _wantedPick: text, _ghostItems: numbers, chenshe: list(text), pages: list(text) },
    qihuo: record<ShopStock>({ q: 0 as QuarterStamp, items: [] }, { items: list(record<ShopStock['items'][0]>({ row: 0 }, { sold: mark })) }),
    quiz: record({ rows: [], orders: [] }, { rows: numbers, orders: list(numbers) }),
    walk: record<Walk>(NO_WALK, { before: register(number), notes: list(text) }),
  }),
})

/** A new quarter brings new trips. Asked when he leaves the palace, never while something is drawn. */
export function renewTrips(): void {
  if (S.mifu.q !== stampNow()) Object.assign(S.mifu, { q: stampNow(), used: 0, adQ: {}, trip: [] })
}
/** A tour of the provinces is one of the five. */
export function _mfUse(): void {
  renewTrips()
  S.mifu.used++
}
export const tripsLeft = (): number => (S.mifu.q === stampNow() ? Math.max(0, TRIPS - S.mifu.used) : TRIPS)
export const _mfLeft = tripsLeft

const TIERS = [
  [70, '名人', '朱五爷'],
  [35, '熟人', '朱五爷'],
  [10, '脸熟', '这位爷'],
  [0, '生人', '这位客官'],
] as const
const tierNow = () => TIERS.find(([least]) => S.mifu.know >= least) ?? TIERS[3]
/** how well he is known, and what he is called for it */
export const tierName = (): string => tierNow()[1]
export const hereIn = (zone: Zone, hour: Hour): Here => ({ zone: own(ZONES, zone) ? zone : 'tianqiao', hour, call: tierNow()[2] })

export function meet(id: string, name: string): void {
  S.mifu.npc = { ...S.mifu.npc, [id]: { name, met: own(S.mifu.npc, id)?.met ?? stampNow() } }
}
/** Something that he has done comes back after so many quarters. The key is a person and a word: `mainv:saved`. */
export function comeBack(key: string, quarters: number): void {
  S.mifu.chains[key] = { v: key.slice(key.indexOf(':') + 1), due: _q4Now() + quarters }
}
/** Takes the first return that is due and that `known` has words for; what nobody knows lapses. */
export function takeDue<T>(known: (key: string) => T | undefined): T | undefined {
  for (const [key, { due }] of Object.entries(S.mifu.chains)) {
    if (_q4(due) > _q4Now()) continue
    delete S.mifu.chains[key]
    const found = known(key)
    if (found) return found
  }
}

/** The one of these that was told longest ago; one that was never told comes first, by chance. */
export function longestAgo<T>(all: readonly T[], nameOf: (one: T) => string, pick: (fresh: readonly T[]) => T): T {
  const when = (one: T): number => own(S.mifu.told, nameOf(one)) ?? 0
  const first = Math.min(...all.map(when))
  const chosen = pick(all.filter((one) => when(one) === first))
  S.mifu.told[nameOf(chosen)] = Math.max(0, ...Object.values(S.mifu.told)) + 1
  return chosen
}

declare module '../core/state' {
  interface GameState {
    /** the capital in disguise */
    mifu: OutingState
  }
}
