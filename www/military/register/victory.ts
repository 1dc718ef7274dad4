import { _q4, _q4Now, type QuarterStamp, stampNow } from '../../core/calendar'
import { guard } from '../../core/guard'
import { bump } from '../../core/keepers'
import { ops } from '../../core/ops'
import { chance } from '../../core/random'
import { fledSouth } from '../../core/reign/south'
import { S } from '../../core/state'

/** Whoever has won a battle books it here, at home and abroad: it is counted, the court takes heart, and under heated parties the
 * censors impeach the victor: the official who commanded, by his id. Where the emperor did, or nobody of the court, there is none. */
export function bookVictory(commander = ''): void {
  S.flags._lastWarWin = stampNow()
  bump('warWin')
  ops.MZCZ_ACH.track('ach_first_win')
  ops.courtShift(2)
  if (S.partyHeat < 55 || S.flags._tanheQ === stampNow() || !chance(0.4)) return
  S.flags._tanheQ = stampNow()
  guard('tanhe', () => ops._tanheMemorial(commander))
}

/** Whether a battle won so few quarters ago is still talked of. The year in which the capital fell has no joy in it. */
export function wonWithin(quarters: number): boolean {
  const won = _q4(S.flags._lastWarWin)
  const mourned = fledSouth() && S.eraName === '弘光' ? (S.eraY0 ?? 0) * 4 + 4 : 0
  return won > mourned && _q4Now() - won <= quarters
}

declare module '../../core/state' {
  interface Flags {
    /** the last quarter in which a battle was won */
    _lastWarWin: QuarterStamp
  }
}
