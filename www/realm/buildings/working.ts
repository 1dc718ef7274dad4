import { heldProvinces } from '../../core/reign/lands'
import { hasTech } from '../../core/reign/reforms'
import { own, S } from '../../core/state'
import type { Building } from './table'

// Which buildings work this quarter: for the settlement, and for whoever tells what it will bring.

export const levelOf = ({ bld }: { bld?: Record<string, number> }, type: Building): number => bld?.[type] ?? 0
/** How high it stands in one land: a new province keeps what was built before it was one. */
export const builtAt = (place: string, type: Building): number =>
  levelOf(own(S.provinces, place) ?? {}, type) + levelOf(own(S.dominions, place) ?? {}, type)
/** All levels of one kind in the provinces: what stands in a lost one works for whoever holds it. */
export const levelsOf = (type: Building): number => heldProvinces().reduce((sum, [, province]) => sum + levelOf(province, type), 0)

/** The arsenal's own works fill it up to here. What comes back from disbanded armies may lie above it. */
export const MOST_ARMOUR = 80
export const MOST_HORSES = 40
const NEW_GUNS = ['suifa', 'hongyi', 'zhupao', 'xinjun']
export const mostFirearms = (): number => 16 + 14 * NEW_GUNS.filter(hasTech).length
export const knowsAllGuns = (): boolean => NEW_GUNS.every(hasTech)
/** a quarter's firearms from one level of the arms works */
export const castingRate = (): number => (hasTech('lumi') ? 0.45 : 0.3)
