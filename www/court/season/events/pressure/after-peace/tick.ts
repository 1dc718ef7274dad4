import { fmtN } from '../../../../../core/reign/figures'
import type { Report } from '../../../../../core/report'
import { S } from '../../../../../core/state'
import { arrearsDue, settleArrears, tryArrears } from './arrears'
import { settleFleet, tryDutchFleet } from './fleet'
import { settleJurchens, tryJurchens } from './jurchens'
import { holdNewLands } from './new-lands'
import { opiumDue, settleOpium, tryOpium } from './opium'
import { _pLiaoDone, _pOn, _pP } from './record'
import { settleRussians, tryRussians } from './russians'
import { famineDue, settleSilver, trySilverFamine } from './silver'

/** What each trouble takes from the quarter. */
export function pressureTick(report: Report): void {
  if (!_pOn()) return
  if (_pLiaoDone()) _pP().liaoDoneY ||= S.year
  for (const settle of [settleArrears, settleSilver, settleJurchens, settleRussians, settleFleet, settleOpium, holdNewLands]) settle(report)
}

/** The silver that will not come in at the end of this quarter. */
export const troublesDue = (): number => (_pOn() ? fmtN(arrearsDue() + famineDue() + opiumDue()) : 0)

/** The first that is due asks what to do about it. */
export const tryPressureEvent = (): boolean =>
  _pOn() && [tryArrears, trySilverFamine, tryJurchens, tryRussians, tryDutchFleet, tryOpium].some((isAsked) => isAsked())
