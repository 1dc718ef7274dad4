import type { Change } from '../core/effects'
import type { Hour, Zone } from './zones'

// What can happen in a street, as its writers write it. An event is its own first scene; an answer ends it, or leads on to one of
// its further `scenes`. One whose words are missing is passed over.

export interface StreetEvent extends StreetScene {
  id: string
  /** where it happens; a return finds the emperor wherever he is */
  zone: readonly Zone[]
  /** how often it is drawn beside others: 5 without this */
  w?: number
  /** how much better the street knows him afterwards: 1 without this */
  know?: number
  /** what must be so; its words may then rely on it */
  when?: () => boolean
  /** never after dark, when a street without nights of its own shows what it has by day */
  byDay?: true
  /** it can be met more than once in a reign */
  again?: true
  scenes?: Readonly<Record<string, StreetScene>>
}
export interface StreetScene {
  text: Words
  choices: readonly StreetChoice[] | ((here: Here) => readonly StreetChoice[])
}
export interface StreetChoice extends Partial<Outcome> {
  t: string
  /** a remark; what the answer changes is written before it by itself */
  hint?: string
  /** it leads on to this scene, which begins with what was said */
  next?: string
  /** who buys must have the silver, in 万两; who gives pays by `fx`, as far as the purse goes */
  price?: number
  /** why nothing is sold to an empty purse */
  poor?: string
  /** one of these comes on top, by its weight */
  luck?: readonly (Outcome & { p?: number })[]
}
export interface Outcome {
  say: Words
  fx?: Gains
  /** pages of the codex */
  page?: readonly string[]
  /** whom he knows from now on: he may ask a favour one day */
  meets?: readonly [id: string, name: string]
  /** what comes back, and after how many quarters */
  back?: readonly [key: string, quarters: number]
  curio?: Found
  /** what figures cannot do; the line it gives is read below the words */
  also?: () => string | undefined
}
/** the realm's measures, and the street's own */
export type Gains = Change & { [M in StreetMeasure]?: number }
export type StreetMeasure = 'fan' | 'qi' | 'know' | 'ry' | 'yl' | 'wen'

export type Kind = '刀剑' | '书画' | '瓷器' | '金玉' | '西洋奇器' | '杂物'
export interface Found {
  kind: Kind
  name: string
  /** nobody has looked at it closely; the figure is how likely it is genuine */
  odds?: number
}

/** where he stands, and what people call him */
export interface Here {
  zone: Zone
  hour: Hour
  call: string
}
export type Words = string | ((here: Here) => string)
