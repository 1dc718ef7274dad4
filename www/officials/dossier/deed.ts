import { clamp } from '../../core/keepers'
import { barred, html, type Markup, on, rich } from '../../core/markup'
import { type OperationName, ops } from '../../core/ops'
import { tip } from '../../core/shell/notice'
import { S } from '../../core/state'
import type { OfficialRecord } from '../register/official'
import { freeOfficial } from '../register/out-of-office'

// What the emperor can do with one man. Whoever brings a deed writes one row: the dossier draws its button, and the operation of
// its name carries out what the button shows.

export interface DossierDeed {
  name: string
  hint: string
  /** why it cannot be done now: the button says so too */
  whyNot?: string | false
  danger?: boolean
  /** One that opens a window of its own returns nothing. */
  // biome-ignore lint/suspicious/noConfusingVoidType: many of them return nothing at all
  act: () => Done | void
}
export interface Done {
  said: string
  /** the chronicle's line */
  log?: string
  ms?: number
}
/** `false` where it can never apply: then it is not shown */
export type ForHim = (official: OfficialRecord) => DossierDeed | false

const rows = new Map<string, ForHim>()

/** The operations that the rows are offered as, each called with an official's id. */
export function deeds<Name extends string>(made: Readonly<Record<Name, ForHim>>): Record<Name, (id: string) => void> {
  const operations = {} as Record<Name, (id: string) => void>
  for (const name in made) {
    rows.set(name, made[name])
    operations[name] = (id) => carryOut(id, made[name])
  }
  return operations
}
export function carryOut(id: string, row: ForHim): void {
  const official = freeOfficial(id)
  const deed = official && row(official)
  if (!deed) return
  if (deed.whyNot) return tip(deed.whyNot, 4200)
  const done = deed.act()
  if (done) doneWith(id, done)
}
/** What has been done is told, written down and saved, and his dossier stands there again. */
export function doneWith(id: string, { said, log, ms = 3600 }: Done): void {
  if (log) S.log.push(log)
  clamp()
  ops.save?.()
  ops.openOfficial(id)
  tip(said, ms)
}

/** as it stands for him now */
export const deedFor = (name: OperationName, official: OfficialRecord): DossierDeed | false | undefined => rows.get(name)?.(official)
export function deedButton(name: OperationName, official: OfficialRecord): Markup | false {
  const deed = deedFor(name, official)
  return !!deed && shownDeed(deed, on(name as 'openOfficial', official.id))
}
/** For an operation that carries out several deeds. */
export function shownDeed(deed: Omit<DossierDeed, 'act'>, does: Markup): Markup {
  const why = deed.whyNot || ''
  return html`<button class="deed ${deed.danger && 'down'}" ${does} ${barred(why)}><b>${deed.name}</b><small>${rich(why || deed.hint)}</small></button>`
}
/** For a small button: the whole reason is read when it is pressed. */
export const inShort = (reason: string): string => reason.split(/——|（|。/)[0]!
