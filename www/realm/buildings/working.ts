import { hasTech } from '../../core/reign/reforms'
import { inSouth } from '../../core/reign/south'
import { S } from '../../core/state'
import type { ProvinceRecord } from '../provinces/province'
import type { Building } from './table'

// Which buildings work this quarter: for the settlement, and for whoever tells what it will bring.

/** A province that has fallen to an enemy since keeps its workshops, and they keep sending: its people hope to be won back. */
export const workingProvinces = (): [name: string, province: ProvinceRecord][] =>
  Object.entries(S.provinces).filter(
    ([, { _dominion, lostAtStart, occupied }]) => !_dominion && !(lostAtStart && !S.flags.liaoRetaken) && !(occupied && inSouth()),
  )
export const levelOf = ({ bld }: { bld?: Record<string, number> }, type: Building): number => bld?.[type] ?? 0
/** all levels of one kind in the provinces */
export const levelsOf = (type: Building): number => workingProvinces().reduce((sum, [, province]) => sum + levelOf(province, type), 0)

/** The arsenal's own works fill it up to here. What comes back from disbanded armies may lie above it. */
export const MOST_ARMOUR = 80
export const MOST_HORSES = 40
export const mostFirearms = (): number => 16 + 14 * ['suifa', 'hongyi', 'zhupao', 'xinjun'].filter(hasTech).length
/** a quarter's firearms from one level of the arms works */
export const castingRate = (): number => (hasTech('lumi') ? 0.45 : 0.3)
