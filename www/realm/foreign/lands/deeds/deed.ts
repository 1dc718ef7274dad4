import type { OperationName } from '../../../../core/ops'
import { tip } from '../../../../core/shell/notice'
import { S } from '../../../../core/state'
import { close } from '../../../provinces/people/order'
import type { DominionRecord } from '../../../provinces/province'
import type { Outcome } from '../../../treasury/acts/deed'
import { dominionOf, domKey } from '../../names'

// What can be ordered for a new land: one row each, for its button in the panel and for the order itself.

export interface LandDeed {
  name: string
  hint: string
  /** its price or its measure, in a few letters */
  terms?: string
  /** why it cannot be ordered now */
  whyNot?: string | false
  /** false where it can never apply: the panel leaves it out, the order says why */
  shown?: boolean
}
export interface Order extends LandDeed {
  /** One that opens a window of its own returns nothing. */
  // biome-ignore lint/suspicious/noConfusingVoidType: many of them return nothing at all
  act: () => Outcome | void
}
export type ForLand<Row = LandDeed> = (land: DominionRecord, name: string) => Row

const rows = new Map<string, ForLand>()
export const rowOf = (operation: OperationName): ForLand | undefined => rows.get(operation)

/** The operations that the rows are offered as, each called with a land's name. */
export function landDeeds<Name extends string>(made: Readonly<Record<Name, ForLand<Order>>>): Record<Name, (land: string) => void> {
  const operations = {} as Record<Name, (land: string) => void>
  for (const operation in made) {
    rows.set(operation, made[operation])
    operations[operation] = (land) => order(domKey(land), made[operation])
  }
  return operations
}
/** What others offer and the panel shows. */
export function borrowed(made: { readonly [Name in OperationName]?: ForLand }): void {
  for (const [operation, row] of Object.entries(made)) rows.set(operation, row)
}

function order(name: string, row: ForLand<Order>): void {
  const land = dominionOf(name)
  if (!land) return
  const { whyNot, act } = row(land, name)
  if (whyNot) return tip(whyNot, 4200)
  const outcome = act()
  if (outcome) close(name, outcome)
}

export const TIRED = '精力不济。'
export const tiredBelow = (energy: number): string | false => S.energy < energy && TIRED
