import { ops } from '../../core/ops'
import { S } from '../../core/state'
import type { EnemyArmy } from '../../military/register/army'
import type { DominionRecord } from '../provinces/province'
import { isMapProvince } from './geometry/regions'

// To whom a region of the map belongs now.

/** 辽东 was lost before the reign began; won back, it is a province like the others. */
export const isProvince = (land: string): boolean => (land === '辽东' ? !!S.flags.liaoRetaken : isMapProvince(land))

export function dominionOf(land: string): DominionRecord | undefined {
  return S.dominions[ops.domKey?.(land) ?? land] ?? (land === '后金' ? S.dominions.建州 : undefined)
}

/** Old saves keep the first band of rebels under the name of its valley. */
export function bandOf(province: string): EnemyArmy | undefined {
  return S.forces.rebels[province] ?? (province === '陕西' ? S.forces.rebels.关中 : undefined)
}
