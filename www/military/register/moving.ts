import { fmtN, thousandths } from '../../core/reign/figures'
import type { Arms, ArmyUnit } from './army'
import { countArmy } from './counting'
import { fill, lose } from './doors'
import { _vetOf } from './quality'
import { _forceBookMen, _forceCap, hundredths, onRoad } from './strength'

// From one unit to another. Whoever leaves takes his share of the arms and of the establishment with him.

/** Men between two units: also what a march carries over the quarters. */
export interface Troop extends Pick<ArmyUnit, 'kind' | 'cavType' | 'mix' | 'supply' | 'morale' | 'vet' | 'zhanli'> {
  men: number
  /** how much of the establishment goes with them */
  places: number
  equip?: Arms
}

/** They leave their unit; nobody leaves one that is on the road. `places` says how much of the establishment they take, if not
 * their share. */
export function detach(unit: ArmyUnit, asked: number, places?: number): Troop | undefined {
  const men = onRoad(unit) ? 0 : hundredths(Math.min(asked, unit.men))
  if (!(men > 0)) return
  const { kind, cavType, mix, supply, morale, zhanli } = unit
  const share = men / _forceBookMen(unit)
  const establishment = _forceCap(unit)
  const leaving = hundredths(Math.min(places ?? establishment * share, establishment))
  const equip = takeArms(unit, share)
  fill(unit, unit.men - men, establishment - leaving)
  countArmy()
  return { kind, cavType, mix, supply, morale, zhanli, vet: _vetOf(unit), men, places: leaving, equip }
}

/** They join another. What it is worth afterwards is the mean of both, by their men. */
export function join(unit: ArmyUnit, troop: Troop): void {
  const { men, places, equip } = troop
  const had = _forceBookMen(unit)
  const mean = (own = 0, theirs = 0): number => (own * had + theirs * men) / Math.max(0.01, had + men)
  if (men > 0) {
    unit.morale = Math.round(mean(unit.morale, troop.morale))
    unit.supply = Math.round(mean(unit.supply, troop.supply))
    unit.vet = Math.floor(mean(_vetOf(unit), troop.vet) + 1e-9) // equals stay what they are
    if (unit.zhanli || troop.zhanli) unit.zhanli = fmtN(mean(unit.zhanli, troop.zhanli))
  }
  if (equip) giveArms(unit, equip)
  fill(unit, unit.men + men, _forceCap(unit) + places)
  countArmy()
}

/** Returns how many have moved. */
export function moveMen(from: ArmyUnit, to: ArmyUnit, men: number): number {
  const troop = from === to ? undefined : detach(from, men)
  if (!troop) return 0
  join(to, troop)
  return troop.men
}

/** They fill another's gap: their arms and places stay behind, and it remains what it was. `lost` is the share that falls out on
 * the way. Returns how many arrived. */
export function fillGap(from: ArmyUnit, to: ArmyUnit, men: number, lost = 0): number {
  const came = hundredths(lose(from, men) * (1 - lost))
  fill(to, to.men + came)
  countArmy()
  return came
}

// ---- arms

const KINDS = ['jia', 'huo', 'ma'] as const

/** Takes a share of what a unit carries. */
export function takeArms(unit: ArmyUnit, share = 1): Arms | undefined {
  const { equip } = unit
  if (!equip) return
  const taken = { jia: 0, huo: 0, ma: 0 }
  for (const kind of KINDS) {
    taken[kind] = thousandths((equip[kind] ?? 0) * Math.min(1, share))
    equip[kind] = thousandths((equip[kind] ?? 0) - taken[kind])
  }
  forgetEmpty(unit)
  return taken
}
export function giveArms(unit: ArmyUnit, arms: Arms): void {
  unit.equip ??= { jia: 0, huo: 0, ma: 0 }
  addArms(unit.equip, arms)
  forgetEmpty(unit)
}
/** Who carries nothing of his own is armed from the arsenal, and no campaign counts him as unarmed. */
export function forgetEmpty(unit: ArmyUnit): void {
  const { equip } = unit
  if (equip && !KINDS.some((kind) => equip[kind] > 0)) delete unit.equip
}
/** into a unit's stock or the arsenal's */
export function addArms(stock: Arms, arms: Arms | undefined): void {
  for (const kind of KINDS) stock[kind] = thousandths(Math.max(0, (stock[kind] ?? 0) + (arms?.[kind] ?? 0)))
}
