import { S } from '../../core/state'
import type { OfficialRecord } from './official'
import './seat-registers'

// What a row about a kind of seat tells, and the ways in which seats are kept.

export interface SeatKind {
  /** the field that keeps it */
  name: SeatName
  /** the filled seats of a register: which, and whose; for one man alone the others may be left out */
  taken?: (only?: string) => Seating[]
  /** the seat that stands on his own record */
  mark?: (official: OfficialRecord) => string | false | null | undefined
  /** Takes him out of it. What he is called from now on, the caller writes in the same step. */
  clear?: (key: string, official: OfficialRecord) => void
  /** the fixed seats of a register, as the chart and their holders' positions name them */
  titles?: Titles
  /** Nobody serves there for now. */
  closed?: (key: string) => boolean
  /** seats somebody in one of those */
  fill?: (key: string, id: string) => void
  /** as the list of his posts names it, if it does */
  shown?: Wording
  /** as a release names it; without this, the same */
  left?: Wording
  /** A seat forbids a second duty. Beside these its holder may have one: `kept` is at least safe from automatic postings. */
  loose?: 'kept' | 'free'
  /** where the court chart lists it, and the screen that fills it */
  chart?: readonly [section: string, opens?: ChartDoor]
}
export type SeatName =
  | Registers
  | ('neigeId' | 'neigeYuan' | 'garrisons' | 'zhenshou' | 'armyMonitors' | 'governor' | 'magistrate' | 'fuOff' | 'fuPosts' | 'nobles')
  | ('daliQing' | 'daliShao' | 'tutorId' | 'liang' | 'shiboId' | 'coaches')
  | Marks
type Registers = 'liubu' | 'liubuShi' | 'ducha' | 'jingPosts' | 'viceroys' | 'govGen' | 'neiting' | 'qinjunPosts'
type Marks = 'jingShuai' | 'genProv' | 'genDom' | 'xianDom' | 'ledArmy' | 'shoubeiFu' | 'post' | '_caoyun' | 'nanjing' | 'campaign'
export type ChartDoor = 'showNeige' | 'showLiubu' | 'showDucha' | 'showNeiting' | 'showForces' | 'showWujun' | 'showDufu' | 'showFrontier'
export type Seating = [key: string, id: string]
export type Titles = Readonly<Record<string, string>>
type Wording = string | Titles | ((key: string, official: OfficialRecord) => string)

export function wording(words: Wording | undefined, key: string, official: OfficialRecord): string {
  if (typeof words === 'function') return words(key, official)
  return (typeof words === 'object' ? words[key] : words) ?? ''
}

// ---- how seats are kept

export const filled = (holders: object = {}): Seating[] =>
  Object.entries(holders).filter((seat): seat is Seating => typeof seat[1] === 'string' && !!seat[1])

/** a register that maps fixed seats to officials */
export const register = (name: Registers, titles: Titles) => ({
  name,
  titles,
  taken: () => filled(S[name]),
  clear: (key: string) => {
    delete (S[name] as Record<string, unknown>)[key]
  },
  fill: (key: string, id: string) => {
    Object.assign(S, { [name]: { ...S[name], [key]: id } })
  },
  shown: titles,
})
/** a register whose entries tell more than the holder's id, which stands in one of their fields */
export function told(entries: object = {}, field: 'id' | 'oid'): Seating[] {
  const seats: Seating[] = []
  const held = entries as Record<string, Record<string, unknown> | null>
  for (const key of Object.keys(held)) {
    // of a thousand prefectures, whenever somebody moves: pairs would take four times as long
    const id = held[key]?.[field]
    if (id) seats.push([key, String(id)])
  }
  return seats
}

/** a mark on his own record */
export const mark = (name: Marks) => ({
  name,
  mark: (official: OfficialRecord) => official[name] && String(official[name]),
  clear: (_: string, official: OfficialRecord) => {
    delete official[name]
  },
})
