import { S } from '../../core/state'
import type { ArmyUnit } from './army'
import { countArmy } from './counting'
import { unitOf } from './doors'
import { cavalryOf } from './kinds'
import { join } from './moving'
import { _ghostOf, _vetOf } from './quality'
import { _forceCap, campaignsDrawn, hundredths } from './strength'

// How a unit begins: with an establishment, a grade and a share of ghosts, so that nobody who reads it has to write them.

export type NewUnit = Pick<ArmyUnit, 'id' | 'name' | 'kind' | 'men'> & Partial<ArmyUnit>

/** Founds a unit, or lets its men join the one that bears its id already. */
export function foundUnit({ supply = 50, morale = 50, ...made }: NewUnit): ArmyUnit {
  const unit: ArmyUnit = { ...made, supply, morale, men: hundredths(made.men) }
  completeUnit(unit)
  const there = unitOf(unit.id)
  if (there) join(there, { ...unit, places: unit.cap! })
  else S.forces.ming.push(unit)
  countArmy()
  return there ?? unit
}
export function completeUnit(unit: ArmyUnit): void {
  unit.cavType = cavalryOf(unit)
  if (!unit.cavType) delete unit.cavType
  unit.cap = hundredths(_forceCap(unit))
  unit.vet = _vetOf(unit)
  unit.ghost = _ghostOf(unit)
}

/** A unit becomes another one and stays itself: its men in the field, its commander and its monitor stay with it. */
export function giveId(unit: ArmyUnit, id: string): void {
  const { id: old } = unit
  if (old === id || unitOf(id)) return
  handOver(old, id)
  for (const official of S.officials) if (official.ledArmy === old) official.ledArmy = id
  const monitor = S.armyMonitors?.[old]
  if (monitor) S.armyMonitors = { ...S.armyMonitors, [id]: monitor }
  delete S.armyMonitors?.[old]
  for (const { chai } of S.nobles ?? []) if (chai?.army === old) chai.army = id
  unit.id = id
}
/** Who is in the field for one unit is so for another, or for none: then he stands under his kind. */
export function handOver(from: string, to: string): void {
  for (const drawn of campaignsDrawn()) {
    const men = drawn[from]
    delete drawn[from]
    if (men) drawn[to] = hundredths((drawn[to] ?? 0) + men)
  }
}
