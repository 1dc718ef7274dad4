import type { Change } from '../../../core/effects'
import type { Report } from '../../../core/report'
import { type GameState, gain, loss, S } from '../../../core/state'

/** How far a story has come in this reign. */
export interface ArcState {
  step: number
  /** year×10+quarter from which its memorial is due; 4 more is the next year's first quarter */
  dueQ: number
  shownQ?: number
  /** how often this step has been put before him */
  asked?: number
  done?: 1
  /** how often the heir's lectures were put off */
  count?: number
}

export interface Outcome {
  change?: Change
  also?: () => void
  /** where the story goes on, and after how long; without it the story is over */
  next?: { step: number; after: 1 | 4 | 6 }
  log: string
  /** the notice, and how long it stays */
  said: string
  ms: number
}
export interface ArcAnswer {
  t: string
  hint: string | (() => string)
  dis?: () => string
  take: (arc: ArcState) => Outcome
}
export interface ArcStage {
  id: string
  from: string
  title: string
  /** several wordings come one after the other, a year apart; the same words take two years */
  text: string | (() => string) | readonly string[]
  answers: readonly ArcAnswer[]
}
export interface StoryArc {
  id: string
  /** begins the story, once in a reign */
  cond: () => boolean
  /** while this fails, its memorials wait */
  still?: () => boolean
  /** what it does every quarter until it is over; true ends it */
  tick?: (report: Report) => boolean
  steps: readonly ArcStage[]
}

export function stir(provinces: readonly string[], by: number): void {
  for (const name of provinces) {
    const province: GameState['provinces'][string] | undefined = S.provinces[name]
    if (province) (by < 0 ? loss : gain)(province, 'unrest', by)
  }
}
