import { _q4, _q4Now } from '../../core/calendar'
import { lostLands } from '../../core/reign/lands'
import { southernScenario } from '../../core/reign/south'
import { S } from '../../core/state'
import { strongestBand } from './enemy'

const TWO_YEARS = 8

/** Whoever says that all is quiet asks here: no rebels stand, no land or city is lost, no army is out, and for two years nobody has crossed the
 * border. `few` men with a rebel still count as none. */
export function isCalm(few = 0): boolean {
  const { huizhan, raidFore, _invasion, _invAt, _raidedY = 0, _drsYr = 0, jisi } = S.flags
  const taken = lostLands().length > 0 || Object.keys(S.fuRaided).length > 0
  const threatened = taken || !!(S.expedition || S.expedition2 || huizhan || raidFore || _invasion || (strongestBand()?.men ?? 0) > few)
  const lately = S.year - Math.max(_raidedY, _drsYr, jisi ? 1628 : 0) <= 2 || _q4Now() - _q4(_invAt) < TWO_YEARS
  return !southernScenario() && !threatened && !lately
}
