import { matter, type Tests } from './steps'

// What may come up once the quarter's report is read. The first that is due opens its window; no other one comes that
// quarter, and none at all when an army in the field has reported.
//
// A line is an operation that opens its window and answers true, or answers false. It notes its own rest before it
// opens anything, and asks with `memorial` or `ask(call(…))`, so that a restart asks again. What it has drawn is an
// argument of that call. An answer calls nothing on: whatever is next comes when no window is open.

/** A great raid is met before anything else is told. */
export const BATTLE = matter('tryHuizhanEvent') // north

export const EVENTS = [
  matter('tryFavorCrisis'), // events, as everything without a note
  matter('tryCrisisEvent'), // what the realm suffers comes before what the court quarrels about, or it would hardly ever come
  matter('tryPressureEvent'),
  matter('tryCourtStorm'),
  matter('tryHaremPulse'),
  matter('tryWaiqi'),
  matter('tryZhishiCrisis'),
  matter('tryJinshang'), // north
  matter('tryBingboCrisis'), // north
  matter('tryGrandEvent'),
  matter('tryTribute'),
  matter('tryStartNote'),
  matter('tryQirang'), // realm/heaven
  matter('tryHeavenModal'), // realm/heaven
  matter('tryFactoryGraft'),
  matter('tryGongbian'), // family
  matter('tryIllness'), // family
  matter('tryTianxia'),
  matter('tryCaohao'),
  matter('tryJiakongEvent'),
] as const

type Awaited = Tests<readonly [typeof BATTLE, ...typeof EVENTS]>
declare module '../../core/ops' {
  interface Listed extends Awaited {}
}
