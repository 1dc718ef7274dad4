import type { Known } from '../../core/ops'
import { ops } from '../../core/ops'
import type { Report } from '../../core/report'

// The forms of a line in the three lists of the quarter.

// ---- the settlement

export type Tick = (report: Report) => void
type TickName = { [K in keyof Known]-?: Known[K] extends Tick ? K : never }[keyof Known] & string

export interface Step {
  name: string
  run: Tick
  /** Its failure costs only this step, and is logged or passed over. Without it the whole quarter is put back. */
  guard?: 'log' | 'silent'
  /** in other quarters it is left out */
  when?: () => boolean
}
type Manner = Pick<Step, 'guard' | 'when'>

/** a function of this folder */
export const own = (name: string, run: Tick, manner: Manner = {}): Step => ({ name, run, ...manner })
/** an operation; while nobody offers it, it is passed over */
export const tick = (name: TickName, manner: Manner = {}): Step => ({ name, run: (report) => offered<Tick>(name)?.(report), ...manner })

export const LOG: Manner = { guard: 'log' }
export const SILENT: Manner = { guard: 'silent' }

// ---- what may come up afterwards

/** Opens its window and answers true, or answers false when nothing is due. */
export type Test = () => boolean
type TestName = { [K in keyof Known]-?: Known[K] extends Test ? K : never }[keyof Known] & string
type ActName = { [K in keyof Known]-?: Known[K] extends () => void ? K : never }[keyof Known] & string

export interface Matter {
  name: string
  due: Test
  /** marks it as dealt with after it has failed three times */
  giveUp: () => void
}
export const matter = (name: TestName, giveUp?: ActName): Matter => ({
  name,
  due: () => !!offered<Test>(name)?.(),
  giveUp: () => giveUp && offered<() => void>(giveUp)?.(),
})

const offered = <T>(name: string): T | undefined => (ops as unknown as Record<string, T | undefined>)[name]
