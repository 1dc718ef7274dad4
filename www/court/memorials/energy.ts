import { type Change, type Effect, effectWithoutEnergy, fxText } from '../../core/effects'
import { tlv } from '../../core/saves/record'
import { together } from './ways'

/** as the cabinet drafts it, or with the emperor's own brush */
export type Mode = 'piaoyi' | 'own'

export interface EnergyPlan {
  /** must be at hand, and is charged */
  cost: number
  /** comes back afterwards */
  gain: number
  net: number
}

/** Reading costs when he decides himself; an answer with a dearer price of its own costs that instead. */
export function courtEnergyPlan(mode: Mode, effect: Effect | undefined): EnergyPlan {
  const reading = mode === 'piaoyi' ? 0 : tlv('long') >= 2 ? 1 : 2
  const own = effect?.energy ?? 0
  const cost = Math.max(reading, -own)
  const gain = Math.max(0, own)
  return { cost, gain, net: gain - cost }
}
/** What the answer will change and the way of giving it, energy as the court charges it. */
export const fxWithCourtEnergy = (effect: Effect | undefined, mode: Mode, way: Change = {}): string =>
  fxText(together(effectWithoutEnergy(effect), way, { energy: courtEnergyPlan(mode, effect).net }))
