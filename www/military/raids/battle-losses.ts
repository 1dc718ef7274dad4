import { syncTroops } from '../../core/keepers'
import { ops } from '../../core/ops'
import { S } from '../../core/state'
import type { ArmyUnit } from '../register/army'

/** who goes into the battle, with how many ten-thousands: nine men in ten of the capital's and the province's units */
export type Drawn = readonly { unit: ArmyUnit; men: number }[]

export const drawnFor = (province: string): Drawn =>
  S.forces.ming.filter(({ id, prov, men }) => men > 0.2 && (prov === province || id === 'jingying')).map((unit) => ({ unit, men: 0.9 * unit.men }))

/** Takes the fallen from their units; the arsenal wears with everyone who fought. */
export function bookLosses(province: string, percent: number): void {
  const drawn = drawnFor(province)
  const share = Math.min(92, Math.max(1, percent)) / 100
  for (const { unit, men } of drawn) unit.men = Math.max(0.1, Math.round((unit.men - men * share) * 100) / 100)
  ops._warArmsWear?.(Object.fromEntries(drawn.map(({ unit, men }) => [unit.id ?? unit.name, men])))
  syncTroops()
}

declare module '../../core/ops' {
  interface Coming {
    /** armour, guns and horses wear by the men who fought, given by unit */
    _warArmsWear: (drawn: Record<string, number>) => void
  }
}
