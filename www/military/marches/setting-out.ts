import { stampNow } from '../../core/calendar'
import { fmtN } from '../../core/reign/figures'
import type { March } from '../../core/reign/record'
import { gain, own, S } from '../../core/state'
import { tenths } from '../armies/words'
import type { ArmyUnit } from '../register/army'
import { _provGarrison, countArmy } from '../register/counting'
import { unitOf } from '../register/doors'
import { giveId } from '../register/founding'
import { _CORE_FORCE_IDS, _coreForceRemnant } from '../register/garrisons'
import { cavalryOf } from '../register/kinds'
import { detach } from '../register/moving'
import { _forceBookMen } from '../register/strength'
import { _forceGoneMark, strikeOff } from '../register/striking'
import { _marchCost, type RouteCost, type Stages } from './roads'

// How troops leave: who can go, what it costs, and what stays behind.

/** so many marches at once; one decree that gathers several armies may exceed it */
export const MARCH_MAX_PENDING = 4
/** the smallest march */
export const LEAST = 0.5
/** fewer are no unit */
const NO_UNIT = 0.1

export interface Route {
  unit: ArmyUnit
  from: string
  to: string
  men: number
  /** the unit goes as it stands, and stays itself */
  whole: boolean
  cost: RouteCost
}

/** A prefecture's guard goes and comes by its own order. */
export const canMarch = (unit: ArmyUnit): boolean => !!unit.prov && unit.men >= LEAST && !unit.id.startsWith('fugar_')
export const isCore = ({ id }: ArmyUnit): boolean => _CORE_FORCE_IDS.includes(id)
/** how many it can send */
export const spareOf = (unit: ArmyUnit): number => Math.max(0, tenths(unit.men - _coreForceRemnant(unit.id)))
/** So many leave nobody behind. */
export const leavesNone = (unit: ArmyUnit, men: number): boolean => !isCore(unit) && unit.men - men < NO_UNIT

const WHOLE_COSTS = 1.3
export function routeOf(unit: ArmyUnit, to: string, asked: number, whole: boolean, stages?: Stages): Route | undefined {
  const from = unit.prov
  const men = whole || leavesNone(unit, asked) ? unit.men : Math.min(asked, spareOf(unit))
  const cost = from && _marchCost(from, to, men, unit.kind, cavalryOf(unit), stages)
  if (!cost) return
  if (whole) for (const stock of ['grain', 'treasury'] as const) cost[stock] = Math.round(cost[stock] * WHOLE_COSTS * 10) / 10
  return { unit, from, to, men, whole, cost }
}

/** The men leave at once, and the order waits for the quarters that they need. */
export function setOut({ unit, from, to, men, whole, cost }: Route): void {
  const { hops, attrition, seasons } = cost
  const order: March = { from, to, men, kind: unit.kind, name: unit.name, hops, attrition, orderedKey: stampNow(), arriveIn: seasons }
  if (whole) {
    if (unit._garrison) leaveGarrison(unit)
    delete unit.prov
    S.marchQueue.push({ ...order, unit: unit.id })
  } else {
    const field = !unit._garrison
    const { places, ...troop } = detach(unit, men, men)!
    S.marchQueue.push({ ...order, ...troop, ...(field && { field: 1 }) })
    if (!isCore(unit) && _forceBookMen(unit) < NO_UNIT) strikeOff(unit)
  }
  countArmy()
}

/** It is an army from now on: its old id is that of the province's garrison, which the next recruits may found again. */
function leaveGarrison(unit: ArmyUnit): void {
  _forceGoneMark(unit)
  delete unit._garrison
  let id = `${unit.id}_mv`
  while (unitOf(id)) id += '_mv'
  giveId(unit, id)
}

// ---- what stays behind

const THIN = 1.5
/** Too few are left to keep a restless province quiet. */
export function isDrained(province: string, leaving = 0): boolean {
  const record = own(S.provinces, province)
  return !!record && record.unrest > 45 && fmtN(_provGarrison(province) - leaving) < THIN
}
export function feelDrained(province: string): void {
  if (isDrained(province)) gain(S.provinces[province]!, 'unrest', 6)
}

declare module '../../core/reign/record' {
  // the men bring with them what `Troop` says of them
  interface March extends Partial<Pick<ArmyUnit, 'name' | 'cavType' | 'mix' | 'supply' | 'morale' | 'vet' | 'zhanli' | 'equip'>> {
    /** they come from an army, and join no garrison */
    field?: 1
    hops?: number
    attrition?: number
  }
}
