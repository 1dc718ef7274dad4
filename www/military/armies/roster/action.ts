import { offer, ops } from '../../../core/ops'
import { carryOut, type Deed, doneWith, type Outcome } from '../../../core/shell/deed'
import type { ArmyUnit } from '../../register/army'
import { unitOf } from '../../register/doors'
import type { ForAll, ForOne } from './order'

// What can be ordered in 兵马, for all armies or for one. Whoever brings an action writes one row: the page shows it in the place
// that `order.ts` keeps for its name, and the operation of that name carries it out.

/** `false` where it can never apply: then it is not shown */
type ToAll = () => Deed | false
type ToOne = (unit: ArmyUnit) => Deed | false

const toAll = new Map<string, ToAll>()
const toOne = new Map<string, ToOne>()
/** `undefined` while nobody has brought it */
export const actionForAll = (name: ForAll): Deed | false | undefined => toAll.get(name)?.()
export const actionForOne = (name: ForOne, unit: ArmyUnit): Deed | false | undefined => toOne.get(name)?.(unit)

export function forAll(rows: { [Name in ForAll]?: ToAll }): void {
  for (const [name, row] of Object.entries(rows)) {
    toAll.set(name, row)
    if (!(name in ops)) offer({ [name]: () => carryOut(toAll.get(name)!(), toArmies) })
  }
}
export function forOne(rows: { [Name in ForOne]?: ToOne }): void {
  for (const [name, row] of Object.entries(rows)) {
    toOne.set(name, row)
    if (!(name in ops)) offer({ [name]: (id: string) => carryOut(forUnit(toOne.get(name)!, id), toArmies) })
  }
}

function forUnit(row: ToOne, id: string): Deed | false {
  const unit = unitOf(id)
  return !!unit && row(unit)
}

const toArmies = (): void => ops.showForces()
/** 兵马 stands there again. A window that an action has opened ends with this too. */
export const ordered = (outcome: Outcome): void => doneWith(outcome, toArmies)
