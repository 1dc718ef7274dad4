import type { Timely } from '../../officials/personae/timely'
import type { Category, Line, Option, Script } from './script'

// A great minister pleads causes of his own, in his years and as long as he is at court. Nobody else could hold these debates.

export interface Minister {
  /** as the register has it */
  name: string
  years: readonly [first: number, last: number]
  /** Their order gives them their ids, which saves name. */
  causes: readonly Cause[]
}
/** The choice comes after the line `at`, counted from 0; what follows it is said whatever he chose. */
export interface Cause extends Timely {
  men: Category
  name: string
  rel: readonly string[]
  lines: readonly Line[]
  at: number
  options: readonly Option[]
  /** while this fails, he has no cause to plead */
  if?: () => boolean
}
export const pleaded = ({ name, years, causes }: Minister): Script[] =>
  causes.map(({ at, options, ...cause }, i) => ({ ...cause, id: `mc_${name}_${i + 1}`, minister: name, years, branches: [{ at, options }] }))
