import { own, S } from '../../core/state'
import type { EnemyArmy } from '../../military/register/army'
import { dominionOf } from '../foreign/names'
import type { DominionRecord } from '../provinces/province'
import { FOREIGN_LABELS, isMapProvince, PROV_LABELS } from './geometry/regions'
import type { Point } from './naming'

// To whom a region of the map belongs now.

/** Where its name stands; nowhere for a land that the map does not have. */
export const anchorOf = (land: string): Point | undefined => own(PROV_LABELS, land) ?? own(FOREIGN_LABELS, land)

/** 辽东 was lost before the reign began; won back, it is a province like the others. */
export const isProvince = (land: string): boolean => (land === '辽东' ? !!S.flags.liaoRetaken : isMapProvince(land))

/** How a foreign land has joined the realm. */
export type Joined = DominionRecord['status'] | 'new'
const KNOWN: readonly string[] = ['annexed', 'integrated', 'province', 'vassal', 'port'] satisfies DominionRecord['status'][]
export function joinedAs(land: string): Joined | null {
  const dominion = dominionOf(land)
  if (!dominion) return null
  return KNOWN.includes(dominion.status) ? dominion.status : 'new'
}

/** Old saves keep the first band of rebels under the name of its valley. */
export function bandOf(province: string): EnemyArmy | undefined {
  return S.forces.rebels[province] ?? (province === '陕西' ? S.forces.rebels.关中 : undefined)
}
