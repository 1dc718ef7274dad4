import { chance, pick } from '../../core/random'
import { S } from '../../core/state'
import type { ArmyUnit } from '../register/army'
import { lose, unitOf } from '../register/doors'
import { _vetOf, _vetPromote, _zhanliAdd, VET_NAME } from '../register/quality'
import { hundredths, onRoad } from '../register/strength'

// Who marches against the rebels of a province: those who stand there, or guests from elsewhere.

export interface Troops {
  units: readonly ArmyUnit[]
  guests: boolean
}

const NEAR_LIAODONG = ['京师(北直隶)', '辽东', '山东', '宣府(大同)']

export function troopsFor(province: string): Troops {
  const ready = S.forces.ming.filter((unit) => unit.men >= 0.5 && !onRoad(unit))
  const there = ready.filter(({ prov }) => prov === province)
  const local = ({ _garrison, _local }: ArmyUnit): boolean => !!(_garrison || _local)
  if (there.length) return { units: [...there.filter(local), ...there.filter((unit) => !local(unit))], guests: false }
  const called = ['sanbian', ...(NEAR_LIAODONG.includes(province) ? ['guanning'] : []), 'jingying'].map(unitOf)
  const known = called.filter((unit): unit is ArmyUnit => !!unit && ready.includes(unit)).slice(0, 2)
  const without = (...ids: string[]): ArmyUnit[] => ready.filter(({ id }) => !ids.includes(id))
  const units = [known, without('guanning', 'jingying'), without('guanning')].find(({ length }) => length) ?? []
  return { units, guests: true }
}

/** The first bear the most of it; the new army only half of its part. Returns how many have fallen. */
export function bleed({ units, guests }: Troops, leak: number): number {
  let left = guests ? 0.15 + 0.2 * leak : 0.3 + 0.4 * leak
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
