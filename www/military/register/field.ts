import { ops } from '../../core/ops'
import { own, S } from '../../core/state'
import type { ArmyUnit } from './army'
import { countArmy } from './counting'
import { byShare, fill, unitOf } from './doors'
import { KIND_META } from './kinds'
import { _forceCap, type Drawn, hundredths, onRoad } from './strength'

// Into the field and home again. Men in the field stay men of their unit: it keeps their places, and nobody recruits into them.

/** an army is out against it */
export const isFighting = (target: string): boolean => [S.expedition, S.expedition2].some((army) => army?.tid === target)

/** Whoever leaves a camp leaves a watch of a thousand. */
const WATCH = 0.1

/** Draws men from one unit, or from several by their share, into the `drawn` of a campaign that stands in the state. Returns how
 * many came. */
export function drawOut(units: readonly ArmyUnit[], men: number, drawn: Drawn): number {
  const ready = units.filter((unit) => unit.men > WATCH && !onRoad(unit))
  const parts = byShare(ready, men, (unit) => unit.men - WATCH)
  for (const [unit, part] of parts) {
    if (!part) continue
    fill(unit, unit.men - part)
    drawn[unit.id] = hundredths((drawn[unit.id] ?? 0) + part)
  }
  countArmy()
  return hundredths(parts.reduce((sum, [, part]) => sum + part, 0))
}

/** The campaign is over: its `drawn` is emptied, and the share that survived goes home. Returns how many found their places taken. */
export function comeHome(drawn: Drawn, survived = 1): number {
  let surplus = 0
  for (const [id, men] of Object.entries(drawn)) {
    const unit = unitOf(id)
    if (unit) unit.cap = hundredths(_forceCap(unit)) // as it was while they were away
    delete drawn[id]
    surplus += unit ? _forceReturnMen(unit, men * survived) : discharge(id, men * survived)
  }
  countArmy()
  return hundredths(surplus)
}

/** Men of a unit come back to it. Whose place is taken enters the reserve camp. Returns how many those were. */
function _forceReturnMen(unit: ArmyUnit | undefined, men: number): number {
  if (!unit || !(men > 0)) return 0
  const places = _forceCap({ ...unit, cap: unit.cap ?? Math.max(unit.men + men, 1) })
  const kept = hundredths(Math.min(men, Math.max(0, places - unit.men)))
  fill(unit, unit.men + kept, places)
  countArmy()
  const surplus = hundredths(men - kept)
  if (surplus >= 0.1) ops.reserveAdd(unit.kind, surplus, unit.cavType)
  return surplus
}

/** whose unit is gone stands in `drawn` under his kind, heavy horse under its own word */
export const kindInField = ({ kind, cavType }: Pick<ArmyUnit, 'kind' | 'cavType'>): string => (kind === 'qi' && cavType === 'zhong' ? 'zhong' : kind)
function discharge(kind: string, men: number): number {
  if (kind === 'zhong') ops.reserveAdd('qi', hundredths(men), 'zhong')
  else ops.reserveAdd(own(KIND_META, kind) ? kind : 'bu', hundredths(men))
  return men
}
