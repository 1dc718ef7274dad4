import { syncTroops } from '../../../../../core/keepers'
import { chance } from '../../../../../core/random'
import { S } from '../../../../../core/state'
import { lose } from '../../../../../military/register/doors'

/** How likely the army wins a small war on the border. */
function _pArmyP(): number {
  const men = S.forces.ming.reduce((sum, unit) => sum + unit.men, 0)
  return 0.3 + S.army / 170 + Math.min(0.25, men / 60)
}
/** True when it is won; else the first unit that can bear it loses men. */
export function fightOnBorder(atStake: number): boolean {
  if (chance(_pArmyP())) return true
  const unit = S.forces.ming.find(({ men }) => men > 1)
  if (unit) lose(unit, atStake, 0.3)
  syncTroops()
  return false
}
