import type { Effect, Measure } from '../../../core/effects'
import type { CourtChoice } from '../row'
import type { Dice } from './dice'
import type { Course, Family, Span } from './family'

// What a family's memorials can be answered: the same courses in all of them, at a little more or less.

export interface Hand {
  choices: readonly CourtChoice[]
  /** the same, and the memorialist may be flogged */
  withFlogging: readonly CourtChoice[]
  /** what the first answer asks of the treasury */
  silver: number
}
const HANDS = 8

const FLOGGING: Course = {
  t: '此奏涉讪，廷杖以儆',
  hint: '杖下或死人，言路衔之',
  effect: { authority: 1, wenguan: [-2, -4], partyHeat: 2 },
}

export function dealAnswers({ firm, mild, held, works }: Family, roll: Dice): Hand[] {
  const others = [mild, { t: '留中不发', ...held }, FLOGGING]
  return Array.from({ length: HANDS }, () => {
    const cost = works && within(works, roll)
    const course: Course = cost ? { ...firm, effect: { treasury: [-cost, -cost - 10], ...firm.effect } } : firm
    const withFlogging = [course, ...others].map((each) => answer(each, roll))
    return { choices: withFlogging.slice(0, 3), withFlogging, silver: cost ?? -(withFlogging[0]!.effect!.treasury ?? 0) }
  })
}

function answer({ t, hint, effect: spans }: Course, roll: Dice): CourtChoice {
  const effect: Effect = {}
  for (const measure in spans) effect[measure as Measure] = within(spans[measure as Measure]!, roll)
  return { t, hint, effect }
}

/** Men are counted in tenths, all else in whole points. */
function within(span: Span, roll: Dice): number {
  if (typeof span === 'number') return span
  const [least, most] = span
  const parts = Number.isInteger(least) ? 1 : 10
  const steps = Math.round((most - least) * parts)
  return Math.round(least * parts + Math.sign(steps) * roll(Math.abs(steps) + 1)) / parts
}
