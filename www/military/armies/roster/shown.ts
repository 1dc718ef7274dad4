import { guard } from '../../../core/guard'
import { html, type Markup, NOTHING, on } from '../../../core/markup'
import { type Deed, shownDeed } from '../../../core/shell/deed'
import type { ArmyUnit } from '../../register/army'
import { actionForAll, actionForOne } from './action'
import { FOR_ALL, FOR_ARMY, FOR_GARRISON, type ForAll, type ForOne } from './order'

// The buttons of all actions. One that nobody has brought yet stands dim in its place; one that fails costs no other.

type Entry<Name extends string> = [name: Name, word: string]
const entriesOf = <Name extends string>(group: { readonly [N in Name]?: string }): Entry<Name>[] => Object.entries(group) as Entry<Name>[]

function button(does: Markup, word: string, action: Deed | false | undefined): Markup {
  if (action === false) return NOTHING
  if (!action) return shownDeed(does, { name: word, hint: '' })
  return shownDeed(does, { ...action, hint: action.hint || action.whyNot || '' })
}

export const buttonForAll = (name: ForAll, word: string): Markup =>
  button(
    on(name),
    word,
    guard(name, () => actionForAll(name)),
  )
export const buttonsForAll = (): Markup =>
  html`<div class="groups">${Object.entries(FOR_ALL).map(
    ([heading, group]) => html`<div><h4>${heading}</h4>${entriesOf<ForAll>(group).map(([name, word]) => buttonForAll(name, word))}</div>`,
  )}</div>`

export const buttonsForOne = (unit: ArmyUnit): Markup =>
  html`${entriesOf<ForOne>(unit._garrison ? FOR_GARRISON : FOR_ARMY).map(([name, word]) =>
    button(
      on(name, unit.id),
      word,
      guard(name, () => actionForOne(name, unit)),
    ),
  )}`
