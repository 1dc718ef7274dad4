import { chance } from '../../core/random'
import { type Matter, matter, type Tests } from './steps'

// What may come up once the quarter's report is read. The first that is due opens its window; no other one comes that
// quarter, and none at all when an army in the field has reported.
//
// A line is an operation that opens its window and answers true, or answers false. It notes its own rest before it
// opens anything, and asks with `memorial` or `ask(call(…))`, so that a restart asks again. What it has drawn is an
// argument of that call. An answer calls nothing on: whatever is next comes when no window is open.

/** A great raid is met before anything else is told. */
export const BATTLE = matter('tryHuizhanEvent') // military/raids

const EVENTS = [
  matter('tryFavorCrisis'), // events, as everything without a note
  matter('tryCrisisEvent'), // what the realm suffers comes before what the court quarrels about, or it would hardly ever come
  matter('tryPressureEvent'),
  matter('tryCourtStorm'),
  matter('tryHaremPulse'),
  matter('tryWaiqi'),
  matter('tryZhishiCrisis'),
  matter('tryJinshang'), // military/raids
  matter('tryBingboCrisis'), // military/raids
  matter('tryGrandEvent'),
  matter('tryTribute'),
  matter('tryStartNote'),
  matter('tryQirang'), // realm/heaven
  matter('tryHeavenModal'), // realm/heaven
  matter('tryFactoryGraft'),
  matter('tryGongbian'), // family
  matter('tryIllness'), // family
  matter('tryJiakongEvent'), // rests for two quarters; behind what comes in most of them it would hardly ever come
  matter('tryTianxia'),
  matter('tryCaohao'),
] as const

/** Behind all others the realm's own events would hardly ever come: in one quarter of four they are asked second. */
export function eventsNow(): readonly Matter[] {
  if (!chance(0.25)) return EVENTS
  const [first, ...others] = EVENTS
  const [tianxia, caohao] = others.splice(-2)
  return [first, caohao!, tianxia!, ...others]
}

type Awaited = Tests<readonly [typeof BATTLE, ...typeof EVENTS]>
declare module '../../core/ops' {
  interface Listed extends Awaited {}
}
