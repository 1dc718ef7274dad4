import { clamp } from '../../../core/keepers'
import { offer, ops } from '../../../core/ops'
import { tip } from '../../../core/shell/notice'
import { S } from '../../../core/state'
import type { Deed, Outcome } from '../../../realm/treasury/acts/deed'
import type { ArmyUnit } from '../../register/army'
import { unitOf } from '../../register/doors'
import type { ForAll, ForOne } from './order'

// What can be ordered in 兵马, for all armies or for one. Whoever brings an action writes one row: the page shows it in the place
// that `order.ts` keeps for its name, and the operation of that name carries it out.

/** A deed as at the revenue ministry; one that opens a window of its own returns nothing. */
export interface Action extends Omit<Deed, 'act'> {
  // biome-ignore lint/suspicious/noConfusingVoidType: most of them return nothing at all
  act: () => Outcome | void
}
/** `false` where it can never apply: then it is not shown */
type ToAll = () => Action | false
type ToOne = (unit: ArmyUnit) => Action | false

const toAll = new Map<string, ToAll>()
const toOne = new Map<string, ToOne>()
/** `undefined` while nobody has brought it */
export const actionForAll = (name: ForAll): Action | false | undefined => toAll.get(name)?.()
export const actionForOne = (name: ForOne, unit: ArmyUnit): Action | false | undefined => toOne.get(name)?.(unit)

export function forAll(rows: { [Name in ForAll]?: ToAll }): void {
  for (const [name, row] of Object.entries(rows)) {
    toAll.set(name, row)
    if (!(name in ops)) offer({ [name]: () => order(toAll.get(name)!()) })
  }
}
export function forOne(rows: { [Name in ForOne]?: ToOne }): void {
  for (const [name, row] of Object.entries(rows)) {
    toOne.set(name, row)
    if (!(name in ops)) offer({ [name]: (id: string) => orderFor(unitOf(id), toOne.get(name)!) })
  }
}

const orderFor = (unit: ArmyUnit | undefined, row: ToOne): void => order(!!unit && row(unit))
function order(action: Action | false): void {
  if (!action) return
  if (action.whyNot) return tip(action.whyNot)
  const outcome = action.act()
  if (outcome) ordered(outcome)
}

/** What has been ordered is told, written down and saved, and 兵马 stands there again. A window that an action has opened ends with
 * it too. */
export function ordered({ said, log, ms = 3800 }: Outcome): void {
  S.log.push(log)
  tip(said, ms)
  clamp()
  ops.save?.()
  ops.showForces()
}
