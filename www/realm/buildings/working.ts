import { hasTech } from '../../core/reign/reforms'
import type { ProvinceRecord } from '../provinces/province'
import { governedProvinces } from '../treasury/governed'
import type { Building } from './table'

// Which buildings work this quarter: for the settlement, and for whoever tells what it will bring.

/** What stands in a lost province works for whoever holds it. */
export const workingProvinces = (): [name: string, province: ProvinceRecord][] => governedProvinces().filter(([, { daxi }]) => !daxi)
export const levelOf = ({ bld }: { bld?: Record<string, number> }, type: Building): number => bld?.[type] ?? 0
/** all levels of one kind in the provinces */
export const levelsOf = (type: Building): number => workingProvinces().reduce((sum, [, province]) => sum + levelOf(province, type), 0)

/** The arsenal's own works fill it up to here. What comes back from disbanded armies may lie above it. */
export const MOST_ARMOUR = 80
export const MOST_HORSES = 40
export const mostFirearms = (): number => 16 + 14 * ['suifa', 'hongyi', 'zhupao', 'xinjun'].filter(hasTech).length
/** a quarter's firearms from one level of the arms works */
export const castingRate = (): number => (hasTech('lumi') ? 0.45 : 0.3)
