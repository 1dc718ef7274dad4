import { S } from '../../../core/state'
import type { Expedition } from '../expedition'

// An idle official runs the depot of an army in the field. The abler he is, the less it eats.

export const GRAIN_OFFICER = '随军督粮官'

const SAVINGS = [
  [90, 26],
  [85, 22],
  [80, 18],
  [75, 14],
  [70, 11],
  [60, 8],
] as const
/** in percent */
export const _liangCut = (ability: number): number => SAVINGS.find(([from]) => ability >= from)?.[1] ?? 5

/** His errand is over, and he is what he was at court. Whoever has been given another office meanwhile keeps that. */
export function relieve(liang: Expedition['liang']): void {
  const keeper = S.officials.find(({ id }) => id === liang?.id)
  if (keeper?.pos?.startsWith(GRAIN_OFFICER)) keeper.pos = liang?.pos || '候任京师'
}
