import { provHeld } from '../../core/reign/lands'
import { S } from '../../core/state'
import { holdersOf, readServing } from '../../officials/register/provinces'
import { menByProvince } from '../register/counting'

// Misery breeds bandits; a good governor and soldiers keep them down.

export const HEARTLAND = ['陕西', '山西', '河南', '四川', '湖广'] as const

/** the largest band that a province can feed, in ten-thousands */
export const FEEDS = 20

/** What many provinces are asked about is read once. */
export const readLand = () => ({ men: menByProvince(), serving: readServing() })

const DISASTER: Readonly<Record<string, number>> = { 严重: 26, 中等: 20 }

/** How ready the people of a province are to rob: below 0 in a calm one, above 90 where nothing else is left to them. */
export function _soil(name: string, { men, serving } = readLand()): number {
  if (!provHeld(name)) return 0
  const { unrest, morale, disaster, disasterLv = '', disasterYrs = 0 } = S.provinces[name]!
  const misery = unrest * 0.9 + (disaster ? (DISASTER[disasterLv] ?? 12) : 0) + (disasterYrs >= 1 ? 8 : 0) + Math.max(0, S.taxRate - 2) * 8
  const governed = holdersOf(name, '巡抚', serving).some(({ ability }) => ability >= 70)
  return Math.round(misery - (morale - 50) * 0.4 - (governed ? 8 : 0) - ((men[name] ?? 0) >= 2 ? 10 : 0))
}
