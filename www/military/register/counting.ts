import { fmtN } from '../../core/reign/figures'
import { own, S } from '../../core/state'
import type { ArmyUnit, UnitKind } from './army'
import { _hunMix, KIND_META } from './kinds'
import { campaignsDrawn } from './strength'

// The army as a whole. Standing garrisons are no army: they count in their province alone.

type Counted = Exclude<UnitKind, 'hun'>
export interface ArmyByKind extends Record<Exclude<Counted, 'shenji'>, number> {
  /** only where there are any */
  shenji?: number
  all: number
}

/** Everyone in camp, on the road and in the field, in ten-thousands. A mixed corps counts by what it is made of. */
export function _mingMenByKind(): ArmyByKind {
  const men: ArmyByKind = { bu: 0, qi: 0, shui: 0, pao: 0, all: total() }
  const add = (troop: Pick<ArmyUnit, 'kind' | 'mix'>, number: number): void => {
    if (troop.kind !== 'hun') men[troop.kind] = (men[troop.kind] ?? 0) + number
    else for (const [kind, share] of Object.entries(_hunMix(troop))) men[kind as Counted] = (men[kind as Counted] ?? 0) + number * share
  }
  const units = new Map(S.forces.ming.map((unit) => [unit.id, unit]))
  for (const unit of units.values()) if (!unit._garrison) add(unit, unit.men)
  for (const march of S.marchQueue) if (!march.unit) add({ ...march, kind: kindOf(march.kind) }, march.men) // a whole unit stands in the register
  for (const drawn of campaignsDrawn()) {
    for (const [id, number] of Object.entries(drawn)) {
      const unit = units.get(id)
      if (!unit?._garrison) add(unit ?? { kind: kindOf(id) }, number)
    }
  }
  return men
}
const kindOf = (kind: string | undefined): UnitKind => (own(KIND_META, kind ?? '') ? (kind as UnitKind) : 'bu')

/** Every change of men ends with it, so it only adds. The top bar shows the new total when the action ends. */
export function countArmy(): void {
  S.troops = total()
}
function total(): number {
  let all = 0
  for (const unit of S.forces.ming) if (!unit._garrison) all += unit.men
  for (const march of S.marchQueue) if (!march.unit) all += march.men
  for (const drawn of campaignsDrawn()) for (const id in drawn) if (!S.forces.ming.find((unit) => unit.id === id)?._garrison) all += drawn[id]!
  return fmtN(all)
}

/** Everyone who stands in a province, garrison or army, by province: whoever asks for many provinces asks this once. */
export function menByProvince(): Record<string, number> {
  const men: Record<string, number> = {}
  for (const unit of S.forces.ming) if (unit.prov && unit.men > 0) men[unit.prov] = (men[unit.prov] ?? 0) + unit.men
  return men
}
export const _provGarrison = (province: string): number => fmtN(menByProvince()[province])

// ---- with the recruits who are still to come

export const _pendingRecruitMen = (): number => S.recruitQueue.reduce((sum, order) => sum + (order.men ?? 0), 0)
/** what `_recruitHardCap` bounds */
export const _effectiveTroops = (): number => fmtN(_mingMenByKind().all + _pendingRecruitMen())
