import { type Markup, on } from '../../core/markup'
import { type OperationName, ops } from '../../core/ops'
import { carryOut, type Deed, doneWith, type Outcome, shownDeed } from '../../core/shell/deed'
import type { OfficialRecord } from '../register/official'
import { freeOfficial } from '../register/out-of-office'

// What the emperor can do with one man. Whoever brings a deed writes one row: the dossier draws its button, and the operation of
// its name carries out what the button shows.

/** `false` where it can never apply: then it is not shown */
export type ForHim = (official: OfficialRecord) => Deed | false

const rows = new Map<string, ForHim>()

/** The operations that the rows are offered as, each called with an official's id. */
export function deeds<Name extends string>(made: Readonly<Record<Name, ForHim>>): Record<Name, (id: string) => void> {
  const operations = {} as Record<Name, (id: string) => void>
  for (const name in made) {
    rows.set(name, made[name])
    operations[name] = (id) => orderFor(id, made[name])
  }
  return operations
}
export function orderFor(id: string, row: ForHim): void {
  const official = freeOfficial(id)
  carryOut(!!official && row(official), () => ops.openOfficial(id))
}
/** What has been done to him, and his dossier stands there again. */
export const doneTo = (id: string, outcome: Outcome): void => doneWith(outcome, () => ops.openOfficial(id))

/** as it stands for him now */
export const deedFor = (name: OperationName, official: OfficialRecord): Deed | false | undefined => rows.get(name)?.(official)
export function deedButton(name: OperationName, official: OfficialRecord): Markup | false {
  const deed = deedFor(name, official)
  return !!deed && shownDeed(on(name as 'openOfficial', official.id), deed)
}
/** For a small button: the whole reason is read when it is pressed. */
export const inShort = (reason: string): string => reason.split(/——|（|。/)[0]!
