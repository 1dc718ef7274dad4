import { within } from '../../core/reign/figures'
import type { ArmyUnit } from '../register/army'
import { byShare, lose } from '../register/doors'
import { atHome } from '../register/strength'

// A battle that nobody sees: the odds decide it, and the men leave their units only with its result.

export const oddsOf = (ours: number, theirs: number): number => within(0.5 + (ours - theirs) / (ours + theirs), 0.2, 0.85)

export const menOf = (units: readonly ArmyUnit[]): number => units.reduce((sum, { men }) => sum + men, 0)

/** Every army gives its part of a force. */
export const drawn = (men: number): [unit: ArmyUnit, men: number][] => byShare(atHome(), men, (unit) => unit.men - 0.1)
/** Returns how many have fallen. They are counted together first: a small share of a small unit would round to nobody. */
export function bury(force: readonly [ArmyUnit, number][], share: number): number {
  const dead = share * force.reduce((sum, [, men]) => sum + men, 0)
  return byShare(force, dead, ([, men]) => men).reduce((sum, [[unit], part]) => sum + lose(unit, part, 0.1), 0)
}
