import { barred, html, type Markup, on } from '../../../core/markup'
import type { Arguments, OperationName } from '../../../core/ops'
import { asHere } from '../../../core/reign/in-exile'
import type { Deed } from '../../../core/shell/deed'
import { inShort } from '../../../officials/dossier/deed'
import { deedOf } from '../deeds'

// The buttons of a card. One that cannot be pressed now is dim and tells why.

export function order(prefecture: string, code: string, look = ''): Markup | false {
  const deed = deedOf(prefecture, code)
  return !!deed && deedButton(deed, on('fuAct', prefecture, code), look)
}
export function deedButton({ name, terms, hint, whyNot }: Omit<Deed, 'act'>, does: Markup, look = ''): Markup {
  const tells = whyNot ? barred(whyNot) : html`title="${hint}"`
  const small = terms && whyNot && !name.endsWith('）') ? inShort(whyNot) : terms // such a name says it already
  return html`<button class="btn ${look}" ${does} ${tells}>${asHere(name)}${small && html`<small>${small}</small>`}</button>`
}
/** one that leads elsewhere, or to somebody else's deed */
export function way<K extends OperationName>(name: string, terms: string, operation: K, ...args: Arguments<K>): Markup {
  return html`<button class="btn" ${on(operation, ...args)}>${name}${terms && html`<small>${terms}</small>`}</button>`
}
