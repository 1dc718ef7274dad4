import { own, S } from '../../core/state'
import type { Camp } from '../minds/record'
import { camps } from '../register/enemy'

// Where rebels live, as opposed to where they rove: camps, remnants in the hills, and provinces that have become their base.

export const campIn = (province: string): Camp | undefined => camps().find(({ prov }) => prov === province)
/** How likely the soldiers of its province are to break its next wall. */
export const stormOdds = ({ str }: Camp, men: number): number => Math.min(0.92, 0.35 + (0.4 * men) / (2 + 2 * str))
export const isBase = (province: string): boolean => own(S.provinces, province)?.base === 'dashun'
export const inField = (province: string): number =>
  Object.entries(S.forces.rebels).reduce((most, [name, band]) => (name === province || band.prov === province ? Math.max(most, band.men) : most), 0)

/** Anything that may yet rise there, seen or unseen. */
export function _provHasRebelThreat(province: string): boolean {
  const hidden = S.zeiMind?.dormant.some(({ prov, men }) => prov === province && men > 0.05)
  return inField(province) > 0.05 || !!campIn(province) || !!hidden || isBase(province)
}

declare module '../register/army' {
  interface EnemyArmy {
    /** where it stands, if not in the province under whose name it is listed */
    prov?: string
    note?: string
  }
}
declare module '../../realm/provinces/province' {
  interface ProvinceRecord {
    /** rebels have settled there: they levy its taxes and raid its neighbours */
    base?: 'dashun'
    /** for how many quarters */
    baseAge?: number
  }
}
