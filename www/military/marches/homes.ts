import { PROV_DATA } from '../../core/reign/provinces'
import type { Report } from '../../core/report'
import { own, S } from '../../core/state'
import { dominionOf, domKey } from '../../realm/foreign/names'
import { _provLost, _refugeProv } from '../armies/falling/lost'
import { leavePrefecture } from '../armies/falling/rout'
import type { ArmyUnit } from '../register/army'
import { onRoad } from '../register/strength'
import { _isCoastLand, CAPITAL } from './roads'

// Where troops can stand, and where those go who cannot stay or arrive.

/** A land of the realm, by its one name: there 移防 finds whoever stands in it. */
export const isListed = (land: string): boolean => !!dominionOf(land) || (domKey(land) === land && !!own(PROV_DATA, land) && !!own(S.provinces, land))

/** Where they came from, or the capital, or wherever the throne still holds. */
export function homeOf(from: string | undefined, kind: string | undefined): string | undefined {
  const near = [domKey(from ?? ''), CAPITAL].filter((land) => isListed(land) && !_provLost(land))
  return near.find((land) => kind !== 'shui' || _isCoastLand(land)) ?? _refugeProv(CAPITAL, kind)
}

/** Units that stand nowhere, or where the realm no longer has a register, find a place; older saves know some lands by two names. */
export function gatherStrays(report: Report): void {
  for (const unit of S.forces.ming) if (!onRoad(unit)) settle(unit, report)
}
/** A prefecture beyond the provinces keeps its guard as long as it is ours. */
const guardsOutpost = ({ id }: ArmyUnit): boolean => id.startsWith('fugar_') && own(S.fuOwn, id.slice('fugar_'.length)) === 'ming'
function settle(unit: ArmyUnit, report: Report): void {
  const land = domKey(unit.prov ?? '')
  if (isListed(land)) unit.prov = land
  else if (!guardsOutpost(unit)) {
    const home = homeOf(undefined, unit.kind)
    if (!home) return
    unit.prov = home
    leavePrefecture(unit)
    if (unit.men > 0) report.line(`${unit.name}散在版图之外，无营可归——已收拢至${home}就食。`, 'notice', [home])
  }
}
