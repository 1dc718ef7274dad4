import type { Measure } from '../../../core/effects'
import type { GameState } from '../../../core/state'

/** One value, or a span of which every memorial has its own, the smaller change first: [10, 22], [-3, -5]. */
export type Span = number | readonly [least: number, most: number]
export interface Course {
  t: string
  /** what is said of it; its figures stand before that */
  hint: string
  effect: { readonly [M in Measure]?: Span }
}

/** One matter of state to which memorials come back. In its texts stand {地} the place, {府} a prefecture there, {人} a name, {银} the silver asked for. */
export interface Family {
  id: string
  /** what all its titles say; saves know the memorials by them */
  title: string
  places?: readonly string[]
  /** the offices whose business it is */
  own: readonly string[]
  /** who signs how many */
  signed: Readonly<Record<string, number>>
  /** the numbers of further memorials, signed by the offices whose business it is */
  later: readonly number[]
  /** in how many the memorialist may be flogged for his words */
  flogged: number
  firm: Course
  mild: Course
  held: Omit<Course, 't'>
  /** the answer that ends the matter there for good */
  ends?: string
  /** marks of which any has settled the matter everywhere */
  settled?: readonly string[]
  /** what the works are reckoned at: the first answer pays that, or up to ten more */
  works?: readonly [least: number, most: number]
  /** each worded in several ways */
  situations: Readonly<Record<string, readonly string[]>>
  /** situations that only some places know */
  only?: Readonly<Record<string, readonly string[]>>
  /** situations that always speak of the same land, which must still be held */
  lands?: Readonly<Record<string, string>>
  /** situations that the realm may leave behind */
  while?: Readonly<Record<string, (s: GameState, place?: string) => boolean>>
}
