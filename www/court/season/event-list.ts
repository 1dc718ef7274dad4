import { _q4Now } from '../../core/calendar'
import { flagsHold } from '../../core/saves/check'
import { number, register } from '../../core/saves/shapes'
import { S } from '../../core/state'
import { type Matter, matter, type Tests } from './steps'

// What may come up once the quarter's report is read. The first that is due opens its window; no other one comes that
// quarter, and none at all when an army in the field has reported.
//
// A line is an operation that opens its window and answers true, or answers false. It notes its own rest before it
// opens anything, and asks with `memorial` or `ask(call(…))`, so that a restart asks again. What it has drawn is an
// argument of that call. An answer calls nothing on: whatever is next comes when no window is open.

/** A great raid is met before anything else is told. */
export const BATTLE = matter('tryHuizhanEvent') // military/raids

/** each in its own moment, or never */
const FIRST = [
  matter('tryStartNote'), // stops nothing; behind others it would tell of the beginning a year late
  matter('tryFavorCrisis'), // events, as everything without a note
  matter('askForBattle'), // 松锦, in one quarter of the reign
] as const
/** What the realm suffers comes before what the court quarrels about, or it would hardly ever come. */
const CRISIS = matter('tryCrisisEvent')
const OTHERS = [
  matter('tryPressureEvent'),
  matter('tryCourtStorm'),
  matter('tryHaremPulse'),
  matter('tryWaiqi'),
  matter('tryZhishiCrisis'),
  matter('tryJinshang'), // military/raids
  matter('tryBingboCrisis'), // military/raids
  matter('tryGrandEvent'),
  matter('tryTribute'),
  matter('tryQirang'), // realm/heaven
  matter('tryHeavenModal'), // realm/heaven
  matter('tryFactoryGraft'),
  matter('tryGongbian'), // family
  matter('tryIllness'), // family
  matter('tryJiakongEvent'), // rests for two quarters; behind what comes in most of them it would hardly ever come
  matter('tryTianxia'),
  matter('tryCaohao'),
] as const

/** For two quarters after a crisis the others come before the next, and first of all who has waited longest: else a troubled realm would
 * hear of nothing else for years. */
export function eventsNow(): readonly Matter[] {
  const came = ({ name }: Matter): number => S.flags._eventQ?.[name] ?? 0
  const others = [...OTHERS].sort((a, b) => came(a) - came(b))
  return _q4Now() - came(CRISIS) > 2 ? [...FIRST, CRISIS, ...others] : [...FIRST, ...others, CRISIS]
}
export function noteEvent({ name }: Matter): void {
  S.flags._eventQ = { ...S.flags._eventQ, [name]: _q4Now() }
}

flagsHold({ _eventQ: register(number) })
declare module '../../core/state' {
  interface Flags {
    /** the quarter in which each kind of event came last */
    _eventQ: Record<string, number>
  }
}

type Awaited = Tests<readonly [typeof BATTLE, ...typeof FIRST, typeof CRISIS, ...typeof OTHERS]>
declare module '../../core/ops' {
  interface Listed extends Awaited {}
}
