import type { Timely } from '../../officials/personae/timely'
import { ASIDE, RULING, TAUNTS } from './common'
import { type Fx, fxHint } from './effects'
import type { Category, Line, Option, Script } from './script'

// What the realm lives on is quarrelled over in hundreds of cases. They run alike, so each holds only what is its own: five
// lines, the measure that is asked for, another course, and what can be looked into before he rules.

export interface Case extends Timely {
  id: string
  men: Category
  name: string
  rel: readonly string[]
  /** while this fails, nobody brings it up */
  if?: () => boolean
  /** what is asked for takes nothing in */
  forgives?: true
  lines: readonly Line[]
  first: Option
  second: Course
  /** where he does not let them quarrel, and how much they get heated where he does */
  third?: Course
  heat?: number
  inquiry: Option
}

/** Whatever he says instead of the first mostly refuses it or puts it off; what grants the same by another way says so. */
type Course = Option & { grants?: true }
const instead = ({ grants, ...option }: Course): Option => (grants ? option : { ...option, declines: true })

const quarrel = (partyHeat: number): Option => ({ t: '任他们吵', fx: { partyHeat }, mute: true, lines: [['B', TAUNTS], ['史']] })
const STRAIGHT: Option = { t: '就此定夺', hint: '径归圣裁', mute: true, lines: [['唱', RULING]] }

/** The case is looked into, and the parties stir. */
function inquired(id: string, { fx = { partyHeat: 1 }, ...inquiry }: Option): Option {
  const noted = `flag__ccCha${id.slice(5, 6).toUpperCase()}${id.slice(6)}` as const
  return { ...inquiry, hint: `转查案 · ${fxHint(fx)}`, fx: { ...fx, [noted]: 1 } }
}
export const debated = ({ first, second, third, heat = 2, inquiry, ...said }: Case): Script => ({
  ...said,
  branches: [
    { at: said.lines.length, options: [first, instead(second), third ? instead(third) : quarrel(heat)] },
    { at: said.lines.length, options: [STRAIGHT, inquired(said.id, inquiry)] },
  ],
})

/** The third answer of many families: the matter is put aside, and smoulders. */
export const putAside = (lines: readonly Line[], fx: Fx = {}): Option => ({
  t: '知道了，「先放着」',
  declines: true,
  fx: { partyHeat: 4, ...fx },
  lines: [['内', ASIDE], ...lines],
})
