import { own } from '../../../core/state'
import type { Point } from '../../../realm/map/naming'
import { targetOf } from './list'

// The way to a war: what it does to the grain, and where it ends on the map.

const WAR_GRAIN_MULT: Readonly<Record<string, number>> = {
  liao: 1.3,
  jianzhou: 1.5,
  chahar: 1.2,
  korea: 1.6,
  beifa: 1.2,
  nihon: 1.6,
  annamw: 1.5,
  miandianw: 1.5,
}
/** how many times the grain must be sent that arrives */
export function _warGrainMult(target: string): number {
  if (target.startsWith('punish_')) return 1.4
  const factor = own(WAR_GRAIN_MULT, target) ?? 1.15
  return targetOf(target)?.sea ? Math.max(1.5, factor) : factor
}
export function _warGrainNote(target: string): string {
  const factor = _warGrainMult(target)
  if (factor >= 1.5) return `绝域${targetOf(target)?.sea ? '涉海' : '险远'}，转饷艰难，日费加倍`
  return factor >= 1.3 ? '出关远征，粮道辽远，日费较巨' : '师行在外，转饷稍费'
}

/** On the map; other wars lie beyond its edge. */
export const WAR_AT: Readonly<Record<string, Point>> = {
  liao: [1075, 330],
  chahar: [1000, 300],
  korea: [1202, 402],
  beifa: [1000, 371],
}
/** where the token of an army goes that marches off the map */
export const THE_NORTH: Point = [1000, 371]
