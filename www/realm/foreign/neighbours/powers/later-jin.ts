import { marked } from '../../../../core/marks'
import { chance } from '../../../../core/random'
import { fmtN } from '../../../../core/reign/figures'
import { inSouth, southernScenario } from '../../../../core/reign/south'
import { S } from '../../../../core/state'
import { marchOnJin } from '../../../../military/raids/later-jin'
import { strengthen, weaken } from '../../../../military/register/enemy'
import { IN_OLD_CAMP } from '../../../../military/war/targets/enemies'
import type { Neighbour } from './power'

// The one neighbour whose strength stands in the field.

/** His army follows what his land can feed, quicker down than up. That of the southern scenario has a clock of its own. */
export function growArmy({ power }: Neighbour): void {
  const army = S.forces.qing
  if (!army || southernScenario()) return
  // however far it had fled when its home was ours, and scattered without a leader
  if (marked('liaoRetaken') && !inSouth()) Object.assign(army, IN_OLD_CAMP, army.leader === '—' && { leader: '残部诸酋' })
  const fed = Math.max(3, fmtN(power * 0.22))
  const step = Math.min(0.6, Math.max(-1, fmtN((fed - army.men) * 0.3)))
  if (step > 0) strengthen(army, step)
  else if (step) weaken(army, -step)
}

/** Strong, hostile and led by those who want war, he means to come; the raids of this quarter take it from there. */
export function planRaid({ power, rel = 0, warParty = 50 }: Neighbour): void {
  if (power < 75 || rel >= -60 || warParty < 55 || inSouth() || southernScenario()) return
  if (marked('liaoRetaken', 'raidFore') || (S.flags._raidedY ?? 0) >= S.year) return
  if (!marchOnJin() && chance(0.3)) S.flags._siyiRaid = 1
}
