import type { Effect } from '../../../../core/effects'
import type { Timely } from '../../../../officials/personae/timely'

// A moment of history, due in one quarter and never later.

export interface StoryEvent extends Timely {
  id: string
  y: number
  q: 1 | 2 | 3 | 4
  title: string
  from: string
  /** what else must be so */
  if?: () => boolean
  /** set when it comes, whatever is answered */
  flags?: Marks
  text: string | (() => string)
  choices: readonly StoryChoice[]
}
/** Exactly one of `result`, `risk`, `cond` and `condFn` decides how it ends. */
export interface StoryChoice {
  t: string
  hint?: string
  effect?: Effect
  /** changes of loyalty, by official */
  loy?: Loyalties
  flags?: Marks
  fn?: () => void
  result?: Outcome
  risk?: { rate: number; win: Outcome; lose: Outcome }
  cond?: { key: 'army'; gte: number; pass: Outcome; fail: Outcome }
  condFn?: () => boolean
  condPass?: Outcome
  condFail?: Outcome
}
export interface Outcome {
  text: string
  effect?: Effect
  loy?: Loyalties
  flags?: Marks
  fn?: () => void
  /** the reign ends, under this ending */
  gameover?: true
  eid?: 'hg' | 'lw' | 'zw'
}
export type Loyalties = Readonly<Record<string, number>>
export type Marks = Readonly<Record<string, boolean | number | string>>
