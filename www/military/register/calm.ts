import { _q4, _q4Now } from '../../core/calendar'
import { lostLands } from '../../core/reign/lands'
import { southernScenario } from '../../core/reign/south'
import { S } from '../../core/state'
import { strongestBand } from './enemy'

const TWO_YEARS = 8

/** The year in which horsemen last rode through the wall: a raid, or the crisis of the second winter. */
export const lastRaid = (): number => Math.max(S.flags._raidedY ?? 0, S.flags.jisi ? 1628 : 0)

/** Whoever says that all is quiet asks here: no rebels stand, no land or city is lost, no army is out, and for two years nobody has crossed the
 * border. `few` men with a rebel still count as none. */
export function isCalm(few = 0): boolean {
  const { huizhan, raidFore, _invasion, _invAt, _drsYr = 0 } = S.flags
  const taken = lostLands().length > 0 || Object.keys(S.fuRaided).length > 0
  const threatened = taken || !!(S.expedition || S.expedition2 || huizhan || raidFore || _invasion || (strongestBand()?.men ?? 0) > few)
  const lately = S.year - Math.max(lastRaid(), _drsYr) <= 2 || _q4Now() - _q4(_invAt) < TWO_YEARS
  return !southernScenario() && !threatened && !lately
}
