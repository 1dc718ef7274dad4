import { enlist, lose, unitOf } from '../../../../military/register/doors'
import { die } from '../../../../officials/register/death'
import { freeOfficial, livingOfficial } from '../../../../officials/register/out-of-office'
import { jail } from '../../../../officials/register/prison'
import { plays } from '../who-is-there'

// What history does to named men and units. Whoever is not there is passed over.

export function dies(id: string, cause: string): void {
  const official = livingOfficial(id)
  if (official && (cause !== '殉国' || plays(id))) die(official, cause) // nobody falls in battle from a prison, or from his garden
}

export function goesToPrison(id: string, charge: string): void {
  const official = freeOfficial(id)
  if (official) jail(official, charge)
}

export function becomesDuke(id: string, hao: string): void {
  const official = freeOfficial(id)
  if (official) official.jue = { hao, rank: '公' }
}

export const riverArmyMen = (): number => unitOf('jianghuai')?.men ?? 0

interface Change {
  /** what is left of it, then how many come or go; it does not fall below `least` */
  share?: number
  men?: number
  least?: number
  morale?: number
  supply?: number
}
export function changeRiverArmy({ share = 1, men = 0, least = 0, morale = 0, supply = 0 }: Change): void {
  const unit = unitOf('jianghuai')
  if (!unit) return
  const change = men - unit.men * (1 - share)
  if (change > 0) enlist(unit, change)
  else lose(unit, -change, least)
  unit.morale = bounded(unit.morale, morale)
  unit.supply = bounded(unit.supply, supply)
}
/** between 10 and 95; what already stands outside stays there */
function bounded(now: number, by: number): number {
  return by > 0 ? Math.max(now, Math.min(95, now + by)) : Math.min(now, Math.max(10, now + by))
}
