import { southernScenario } from '../../core/reign/south'
import { reigning } from '../../core/state'
import { FRONTIER_TOWNS, FRONTIER_VICEROYS, isUnopened } from '../../officials/register/frontier'
import type { OfficialRecord } from '../../officials/register/official'
import { serving, townsUnder, viceroyaltyOf, viceroyIn } from './towns'

// What a well-held frontier lends to those who fight beyond it or behind it.

const MOST = 0.09
const isAble = ({ ability = 0 }: OfficialRecord): boolean => ability >= 80

/** Added to the chance of winning a campaign against that target. */
export function _frontierWarBonus(target: string): number {
  if (!reigning() || southernScenario()) return 0
  let bonus = 0
  for (const town of FRONTIER_TOWNS) {
    const commander = town.war === target && !isUnopened(town) ? serving(town, 'zb') : undefined
    if (commander && !commander.campaign) bonus += isAble(commander) ? 0.03 : 0.02
  }
  for (const viceroyalty of FRONTIER_VICEROYS) {
    if (townsUnder(viceroyalty).some(({ war }) => war === target) && viceroyIn(viceroyalty)) bonus += 0.03
  }
  return Math.min(MOST, Math.round(bonus * 100) / 100)
}

/** Added to the effect of every blow against the rebels of 陕西. */
export function _sanbianVicBonus(): number {
  const viceroy = reigning() && !southernScenario() && viceroyIn(viceroyaltyOf('sanbian')!)
  if (!viceroy) return 0
  return isAble(viceroy) ? 0.04 : 0.03
}
