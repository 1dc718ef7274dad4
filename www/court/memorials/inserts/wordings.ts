import { _q4Now } from '../../../core/calendar'

/** What is written every year again is worded anew each quarter. */
export const inTurn = <T>(wordings: readonly T[]): T => wordings[_q4Now() % wordings.length]!
