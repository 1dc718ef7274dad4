import { S } from '../../core/state'
import type { ArmyUnit } from './army'
import { countArmy } from './counting'
import { _zhanliDilute } from './quality'
import { _forceBookMen, _forceCap, hundredths, onRoad } from './strength'

// The doors through which men join and leave a unit for good; `field.ts` has the ways into the field and home, `moving.ts` those
// from one unit to another, `founding.ts` how a unit begins, `striking.ts` how it ends. Nobody else writes `men`: each door
// rounds once, to two decimals, and keeps the establishment and the army's total right. All return how many have gone through.

export const unitOf = (id: string | undefined): ArmyUnit | undefined => (id ? S.forces.ming.find((unit) => unit.id === id) : undefined)

/** Writes men and establishment. While everyone is at home, men beyond the establishment enlarge it. */
export function fill(unit: ArmyUnit, men: number, places = _forceCap(unit)): void {
  unit.cap = hundredths(places)
  unit.men = hundredths(men)
  unit.cap = _forceCap(unit)
}

/** New men join, and thin out the old ones. They fill the open places; whoever finds none brings his own, for those in the field
 * keep theirs. `from` tells the register where they come from. */
export function enlist(unit: ArmyUnit, men: number, from?: string): number {
  if (!(men > 0)) return 0
  if (from) unit.sourceMix = { ...unit.sourceMix, [from]: hundredths((unit.sourceMix?.[from] ?? 0) + men) }
  const before = _forceBookMen(unit)
  _zhanliDilute(unit, before, men)
  fill(unit, unit.men + men, Math.max(_forceCap(unit), before + men))
  countArmy()
  return hundredths(men)
}

/** The unit grows: the men bring their places with them, and it stays what it was. */
export function enlarge(unit: ArmyUnit, men: number): number {
  if (!(men > 0)) return 0
  fill(unit, unit.men + men, _forceCap(unit) + men)
  countArmy()
  return hundredths(men)
}

/** How many of so many it can lose: `least` of those in camp always remain. Foretells what `lose` will take. */
export const canLose = (unit: ArmyUnit, men: number, least = 0): number => Math.max(0, hundredths(Math.min(men, unit.men - least)))
/** Dead, deserted, gone for good: their places stay open. */
export function lose(unit: ArmyUnit, men: number, least = 0): number {
  const lost = canLose(unit, men, least)
  if (!(lost > 0)) return 0
  fill(unit, unit.men - lost)
  countArmy()
  return lost
}

/** Sent home for good, and their places are gone with them; whoever is in the field keeps his. Places that were open before go
 * too, or `stay`. */
export function cut(unit: ArmyUnit, men: number, open: 'go' | 'stay' = 'go'): number {
  const sent = onRoad(unit) ? 0 : hundredths(Math.min(men, unit.men))
  if (!(sent > 0)) return 0
  const places = _forceCap(unit) - sent
  fill(unit, unit.men - sent)
  unit.cap = hundredths(open === 'stay' ? places : _forceBookMen(unit))
  countArmy()
  return sent
}

// ---- the army as a whole

/** Shares out a number so that the parts are whole hundreds of men and together make it up. */
export function byShare<Of>(units: readonly Of[], men: number, weight: (unit: Of) => number): [unit: Of, men: number][] {
  let all = units.reduce((sum, unit) => sum + weight(unit), 0)
  let left = Math.min(men, all)
  return units.map((unit) => {
    const part = all > 0 ? hundredths((left * weight(unit)) / all) : 0
    all -= weight(unit)
    left -= part
    return [unit, part]
  })
}

/** The armies gain or lose men without a word about whose: a loss falls on all of them by their share, a gain joins the new army,
 * else the capital's, else the largest of foot. */
export function _changeArmy(men: number): void {
  const armies = S.forces.ming.filter((unit) => !unit._garrison)
  if (men < 0) for (const [unit, lost] of byShare(armies, -men, (unit) => unit.men)) lose(unit, lost)
  const foot = armies.filter(({ kind }) => kind === 'bu').sort((a, b) => b.men - a.men)
  const receiver = unitOf('xinjun') ?? unitOf('jingying') ?? foot[0]
  if (men > 0 && receiver) enlist(receiver, men)
}
