import { stampNow } from '../../../core/calendar'
import { change } from '../../../core/effects'
import { guard } from '../../../core/guard'
import { call, later } from '../../../core/ops'
import { inSouth } from '../../../core/reign/south'
import type { Report } from '../../../core/report'
import { holds } from '../../../core/saves/check'
import { mark, number, record, register as registerOf } from '../../../core/saves/shapes'
import { tip } from '../../../core/shell/notice'
import { defaults, S } from '../../../core/state'
import { isBehind } from '../../../realm/map/spoken-of'
import type { BuiltMemorial, CourtMemorial } from '../row'
import type { ArcStage, ArcState, StoryArc } from './arc'
import { ARC_GB } from './lectures'
import { ARC_LX } from './levy'
import { ARC_HZ, ARC_KH } from './sea'
import { ARC_JIN, ARC_JIN2 } from './smuggling'

// Decisions that come back years later. Each story runs at most once in a reign.

/** ticked and offered in this order */
const ARCS: readonly StoryArc[] = [ARC_JIN, ARC_JIN2, ARC_LX, ARC_GB, ARC_KH, ARC_HZ]

/** between two stamps */
const A_YEAR = 10
const TWO_YEARS = 20

const asleep = (): boolean => !!S.dead || inSouth()

/** The settlement's part: a story begins or does what it does every quarter. */
export function arcTick(report: Report): void {
  if (asleep()) return
  for (const arc of ARCS) guard(`arcTick ${arc.id}`, () => tickOne(arc, report))
}
function tickOne(arc: StoryArc, report: Report): void {
  const state = S.arcs[arc.id]
  if (state?.done) return
  if (!state) {
    if (arc.cond()) S.arcs[arc.id] = { step: 0, dueQ: stampNow() }
  } else if (arc.tick?.(report)) state.done = 1
}

/** The memorials that are due, until they are answered. */
export function arcCourtItems(): BuiltMemorial[] {
  if (asleep()) return []
  return ARCS.flatMap((arc) => guard(`arcCourt ${arc.id}`, () => dueOf(arc)) ?? [])
}
function dueOf(arc: StoryArc): BuiltMemorial[] {
  const state = S.arcs[arc.id]
  if (!state || state.done) return []
  const stage = arc.steps[state.step]
  if (!stage) state.done = 1
  const rest = Array.isArray(stage?.text) ? A_YEAR : TWO_YEARS
  if (!stage || state.dueQ > stampNow() || stampNow() - (state.shownQ ?? 0) < rest || arc.still?.() === false) return []
  if (isBehind(`${stage.title}|${stage.from}`)) return [] // a lost province writes no more
  state.shownQ = stampNow()
  state.asked = (state.asked ?? 0) + 1
  return [memorialOf(arc.id, state, stage)]
}
/** The court was over before it came to these: the next one hears them. */
export function putOff(unread: readonly { title: string }[]): void {
  for (const { id, steps } of ARCS) {
    const state = S.arcs[id]
    if (!state?.asked || !unread.some(({ title }) => title === steps[state.step]?.title)) continue
    state.asked--
    state.shownQ = 0
  }
}
/** He has settled it elsewhere while it lay there, or left it to whoever reigns now. */
export function isDecided({ id }: Pick<CourtMemorial, 'id'>): boolean {
  const arc = ARCS.find(({ steps }) => steps.some((stage) => stage.id === id))
  return !!arc && (arc.steps[S.arcs[arc.id]?.step ?? -1]?.id !== id || arc.still?.() === false)
}
function memorialOf(arc: string, { step, asked = 1 }: ArcState, { id, from, title, text, answers }: ArcStage): BuiltMemorial {
  const choices = answers.map(({ t, hint, dis }, i) => ({
    t,
    hint: typeof hint === 'function' ? hint() : hint,
    act: call('answerArc', arc, step, i),
    ...(dis && { dis: call('whyNotArc', arc, step, i) }),
  }))
  return { id, from, title, text: typeof text === 'function' ? text() : typeof text === 'string' ? text : text[(asked - 1) % text.length]!, choices }
}

const answerOf = (arc: string, step: number, i: number) => ARCS.find(({ id }) => id === arc)?.steps[step]?.answers[i]

function answerArc(arc: string, step: number, i: number): void {
  const state = S.arcs[arc]
  const answer = answerOf(arc, step, i)
  if (!answer || !state || state.done || state.step !== step) return
  const { change: by, also, next, log, said, ms } = answer.take(state)
  change(by)
  also?.()
  if (next) Object.assign(state, { step: next.step, dueQ: stampNow() + next.after, ...(next.step !== step && { asked: 0, shownQ: 0 }) })
  else state.done = 1
  S.log.push(log)
  tip(said, ms)
}
const whyNotArc = (arc: string, step: number, i: number): string => answerOf(arc, step, i)?.dis?.() ?? ''

const kept = { answerArc, whyNotArc }
later(kept)
type Kept = typeof kept
defaults(() => ({ arcs: {} }))
holds({ arcs: registerOf(record<ArcState>({ step: 0, dueQ: 0 }, { shownQ: number, asked: number, done: mark, count: number })) })

declare module '../../../core/ops' {
  interface Ops extends Kept {}
}
declare module '../../../core/state' {
  interface GameState {
    arcs: Record<string, ArcState>
  }
}
