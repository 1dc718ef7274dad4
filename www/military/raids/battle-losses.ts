import type { ArmyUnit } from '../register/army'
import { byShare, lose } from '../register/doors'
import { CAPITAL_CAMPS } from '../register/garrisons'
import { atHome } from '../register/strength'
import { _warArmsWear } from '../register/wear'

/** who goes into the battle, with how many ten-thousands: nine men in ten of the capital's three camps and the province's units */
export type Drawn = readonly { unit: ArmyUnit; men: number }[]

export const drawnFor = (province: string): Drawn =>
  atHome()
    .filter(({ id, prov }) => prov === province || CAPITAL_CAMPS.includes(id))
    .map((unit) => ({ unit, men: 0.9 * unit.men }))

/** Takes the fallen from their units; the arsenal wears with everyone who fought. Returns how many have fallen. */
export function bookLosses(province: string, percent: number): number {
  const drawn = drawnFor(province)
  const share = Math.min(92, Math.max(1, percent)) / 100
  const dead = share * drawn.reduce((sum, { men }) => sum + men, 0)
  const fallen = byShare(drawn, dead, ({ men }) => men).reduce((sum, [{ unit }, part]) => sum + lose(unit, part, 0.1), 0)
  _warArmsWear(Object.fromEntries(drawn.map(({ unit, men }) => [unit.id, men])))
  return fallen
}
