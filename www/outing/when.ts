import { _q4, _q4Now } from '../core/calendar'
import { S } from '../core/state'

// When an event can happen. Its words may rely on it.

export const inQuarter =
  (...quarters: number[]) =>
  (): boolean =>
    quarters.includes(S.quarter)
export const inCold = inQuarter(4, 1)
export const inWarmth = inQuarter(2, 3)

/** The bad years have come, or the realm is as restless as if they had. */
export const hardTimes = (year: number, unrest: number) => (): boolean => S.year >= year || meanUnrest() >= unrest
function meanUnrest(): number {
  const provinces = Object.values(S.provinces)
  return provinces.length ? provinces.reduce((sum, { unrest }) => sum + unrest, 0) / provinces.length : 30
}
/** within a year of the last outbreak */
export const inPlague = (): boolean => S.flags._plagueQ !== undefined && _q4Now() - _q4(S.flags._plagueQ) <= 4
