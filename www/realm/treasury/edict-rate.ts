import { BUREAUS } from '../../core/reign/record'
import { S } from '../../core/state'
import { avgGraft, avgLoyalty } from '../../officials/offices/at-court'
import { factionPowerTop } from '../../officials/offices/power'

/** How much of an edict reaches the counties, in percent. */
export function edictRate(): number {
  const ministers = BUREAUS.filter((board) => S.liubu[board]).length
  let rate = 46 + 0.32 * S.authority + 4 * ministers - 0.28 * S.partyHeat
  if (factionPowerTop() >= 40) rate *= 0.9
  if (S.wenguan < 22) rate *= 0.72
  if (S.wenguan < 8) rate *= 0.85
  const graft = avgGraft()
  if (graft >= 55) rate *= 0.85
  else if (graft >= 40) rate *= 0.93
  const loyalty = avgLoyalty()
  if (loyalty < 40) rate *= 0.9
  else if (loyalty >= 65) rate *= 1.04
  return Math.min(100, Math.max(25, Math.round(rate)))
}
