import type { Report } from '../../../../../core/report'
import { S } from '../../../../../core/state'
import { settleArrears, tryArrears } from './arrears'
import { settleFleet, tryDutchFleet } from './fleet'
import { settleJurchens, tryJurchens } from './jurchens'
import { holdNewLands } from './new-lands'
import { settleOpium, tryOpium } from './opium'
import { _pLiaoDone, _pOn, _pP } from './record'
import { settleRussians, tryRussians } from './russians'
import { settleSilver, trySilverFamine } from './silver'

/** What each trouble takes from the quarter. */
export function pressureTick(report: Report): void {
  if (!_pOn()) return
  if (_pLiaoDone()) _pP().liaoDoneY ||= S.year
  for (const settle of [settleArrears, settleSilver, settleJurchens, settleRussians, settleFleet, settleOpium, holdNewLands]) settle(report)
}

/** The first that is due asks what to do about it. */
export const tryPressureEvent = (): boolean =>
  _pOn() && [tryArrears, trySilverFamine, tryJurchens, tryRussians, tryDutchFleet, tryOpium].some((isAsked) => isAsked())
