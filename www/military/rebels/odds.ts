import { random } from '../../core/random'
import { within } from '../../core/reign/figures'
import { S } from '../../core/state'
import type { ArmyUnit } from '../register/army'
import { byShare, lose } from '../register/doors'
import { onRoad } from '../register/strength'

// A battle that nobody sees: the odds decide it, and the men leave their units only with its result.

export const oddsOf = (ours: number, theirs: number): number => within(0.5 + (ours - theirs) / (ours + theirs), 0.2, 0.85)
export const percent = (share: number): string => `${Math.round(share * 100)}%`

/** any share between the two */
export const between = (least: number, most: number): number => least + (most - least) * random()

/** who can leave a watch behind and march */
export const atHome = (): ArmyUnit[] => S.forces.ming.filter((unit) => unit.men > 0.2 && !onRoad(unit))
export const menOf = (units: readonly ArmyUnit[]): number => units.reduce((sum, { men }) => sum + men, 0)

/** Every army gives its part of a force. */
export const drawn = (men: number): [unit: ArmyUnit, men: number][] => byShare(atHome(), men, (unit) => unit.men - 0.1)
/** Returns how many have fallen. */
export const bury = (force: readonly [ArmyUnit, number][], share: number): number =>
  force.reduce((sum, [unit, men]) => sum + lose(unit, men * share, 0.1), 0)
