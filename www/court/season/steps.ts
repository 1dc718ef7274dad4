import { ops } from '../../core/ops'
import type { Report } from '../../core/report'

// The forms of a line in the lists of the quarter. A name in them is an operation that another module offers; until then
// it is passed over. The lists tell `ops` their names by their own type, so a new line needs no further declaration.

// ---- the settlement

export type Tick = (report: Report) => void

export interface Step {
  name: string
  run: Tick
  /** Its failure costs only this step, and is logged or passed over. Without it the whole quarter is put back. */
  guard?: 'log' | 'silent'
  /** in other quarters it is left out */
  when?: () => boolean
}
type Manner = Pick<Step, 'guard' | 'when'>
interface Offered<Name extends string> extends Step {
  offeredAs: Name
}

/** a function of this folder */
export const own = (name: string, run: Tick, manner: Manner = {}): Step => ({ name, run, ...manner })
/** an operation of another module */
export const tick = <Name extends string>(name: Name, manner: Manner = {}): Offered<Name> => ({
  name,
  offeredAs: name,
  run: (report) => offered<Tick>(name)?.(report),
  ...manner,
})
/** what a list of steps leaves to others */
export type Ticks<List extends readonly Step[]> = Record<Extract<List[number], Offered<string>>['offeredAs'], Tick>

export const LOG: Manner = { guard: 'log' }
export const SILENT: Manner = { guard: 'silent' }

// ---- what may come up afterwards

/** Opens its window and answers true, or answers false when nothing is due. */
export type Test = () => boolean

export interface Matter<Name extends string = string, GivenUp extends string = string> {
  name: Name
  due: Test
  /** the operation that marks it as dealt with after it has failed three times */
  givenUp?: GivenUp
}
export const matter = <Name extends string, GivenUp extends string = never>(name: Name, givenUp?: GivenUp): Matter<Name, GivenUp> => ({
  name,
  due: () => !!offered<Test>(name)?.(),
  givenUp,
})
export const giveUp = ({ givenUp }: Matter): void => {
  if (givenUp) offered<() => void>(givenUp)?.()
}
export type Tests<List extends readonly Matter[]> = Record<List[number]['name'], Test>
export type GivingUp<List extends readonly Matter[]> = Record<NonNullable<List[number]['givenUp']>, () => void>

const offered = <T>(name: string): T | undefined => (ops as unknown as Record<string, T | undefined>)[name]
