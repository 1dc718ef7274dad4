import { chance, pick } from '../../core/random'
import { own, S } from '../../core/state'
import type { ArmyUnit } from '../register/army'
import { lose, unitOf } from '../register/doors'
import { _vetOf, _vetPromote, _zhanliAdd, VET_NAME } from '../register/quality'
import { COAST_PROVS } from '../register/raising'
import { hundredths, onRoad } from '../register/strength'
import { lacks, MODES, type Mode } from './modes'
import { menOf } from './odds'

// Who marches against the rebels of a province: those who stand there, or guests from elsewhere.

export interface Troops {
  units: readonly ArmyUnit[]
  /** who comes from elsewhere */
  guests: readonly ArmyUnit[]
}

const NEAR_LIAODONG = ['京师(北直隶)', '辽东', '山东', '宣府(大同)']

/** Nobody, where no unit of five thousand can march. Guests come where the province has too few for its band. */
export function troopsFor(province: string): Troops {
  const ready = S.forces.ming.filter((unit) => unit.men >= 0.5 && !onRoad(unit))
  const there = ready.filter(({ prov }) => prov === province)
  const local = ({ _garrison, _local }: ArmyUnit): boolean => !!(_garrison || _local)
  const short = (own(S.forces.rebels, province)?.men ?? 0) - menOf(there)
  const guests = there.length && short <= 0 ? [] : called(province, ready, short)
  return { units: [...there.filter(local), ...there.filter((unit) => !local(unit)), ...guests], guests }
}
/** As many as are needed, and no fleet to where there is no sea. */
function called(province: string, ready: readonly ArmyUnit[], men: number): ArmyUnit[] {
  const free = ready.filter(({ prov, kind }) => prov !== province && (kind !== 'shui' || COAST_PROVS.includes(province)))
  const first = ['sanbian', ...(NEAR_LIAODONG.includes(province) ? ['guanning'] : []), 'jingying'].map(unitOf)
  const known = first.filter((unit): unit is ArmyUnit => !!unit && free.includes(unit)).slice(0, 2)
  const without = (...ids: string[]): ArmyUnit[] => free.filter(({ id }) => !ids.includes(id)).sort((a, b) => b.men - a.men)
  const guests = [known, without('guanning', 'jingying'), without('guanning')].find(({ length }) => length) ?? []
  return guests.filter((_, place) => !place || menOf(guests.slice(0, place)) < men)
}

/** Why a blow cannot be struck; nothing when it can. */
export function whyNoBlow(province: string, mode: Mode): string {
  return lacks(MODES[mode]) || (mode === 'bian' && !troopsFor(province).units.length ? '无兵可调：诸营都不足五千，或正在途中。' : '')
}

export const named = (units: readonly ArmyUnit[]): string =>
  `${units
    .slice(0, 2)
    .map(({ name }) => name)
    .join('、')}${units.length > 2 ? `等 ${units.length} 营` : ''}`

/** The first bear the most of it; the new army only half of its part. Returns how many have fallen. */
export function bleed({ units, guests }: Troops, leak: number): number {
  let left = guests.length === units.length ? 0.15 + 0.2 * leak : 0.3 + 0.4 * leak
  let fallen = 0
  for (const unit of units) {
    const part = Math.min(left, unit.men - 0.2)
    if (part <= 0) continue
    fallen += lose(unit, unit.id === 'xinjun' ? part / 2 : part, 0.2)
    left -= part
  }
  return hundredths(fallen)
}

/** Whoever has fought well has learnt something. */
export function honour({ units }: Troops): string {
  const learners = units.filter((unit) => _vetOf(unit) < 2)
  const best = learners.length && chance(0.5) ? pick(learners) : undefined
  for (const unit of units) _zhanliAdd(unit, 4)
  return best && _vetPromote(best, 2) ? ` ${best.name}剿寇有功，军格晋为【${VET_NAME[_vetOf(best)]}】。` : ''
}
