import type { OperationName } from '../../../../core/ops'
import { carryOut, type Deed } from '../../../../core/shell/deed'
import type { DominionRecord } from '../../../provinces/province'
import { backToPanel } from '../../../provinces/relief/soothing'
import { dominionOf, domKey } from '../../names'

// What can be ordered for a new land: one row each, for its button in the panel and for the order itself.

export interface LandDeed extends Omit<Deed, 'act'> {
  /** false where it can never apply: the panel leaves it out, the order says why */
  shown?: boolean
}
export type Order = LandDeed & Deed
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
  if (land) carryOut(row(land, name), () => backToPanel(name))
}
