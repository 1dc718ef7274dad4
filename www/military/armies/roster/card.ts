import { fillIn } from '../../../core/draw'
import { html, Markup, on } from '../../../core/markup'
import { fmtN } from '../../../core/reign/figures'
import { forgetWith, S } from '../../../core/state'
import type { OfficialRecord } from '../../../officials/register/official'
import { isFree } from '../../../officials/register/out-of-office'
import type { ArmyUnit } from '../../register/army'
import { unitOf } from '../../register/doors'
import { _kindLabel } from '../../register/kinds'
import { _armyTier, _vetOf, VET_NAME } from '../../register/quality'
import { _forceDrawn, _forceLack, onRoad } from '../../register/strength'
import { _garNameDisp } from '../system/systems'
import { allElse, mostUrgent } from './known'
import { buttonsForOne } from './shown'

// One unit of the roster. Folded, a card tells how the unit stands; unfolded, all that is known of it and all that can be done.

const unfolded = new Set<string>()
forgetWith(() => unfolded.clear())
export const isUnfolded = (id: string): boolean => unfolded.has(id)

/** What is inside is written when the card is opened: twenty cards have two hundred buttons. */
export function unfoldArmy(id: string): void {
  const unit = unitOf(id)
  const card = document.getElementById(`army-${id}`) as HTMLDetailsElement | null
  if (!unit || !card) return
  if (unfolded.delete(id)) return
  unfolded.add(id)
  fillIn(card.querySelector('.inside')!, inside(unit))
  requestAnimationFrame(() => show(card))
}
/** Unfolded it takes a whole row: as much of it as the page can hold comes into view. */
function show(card: HTMLElement): void {
  const page = card.closest('.body')
  if (!(page instanceof HTMLElement)) return
  const top = card.offsetTop - page.offsetTop
  const below = top + card.offsetHeight - page.clientHeight
  if (below > page.scrollTop || top < page.scrollTop) page.scrollTop = Math.min(top, Math.max(below, page.scrollTop))
}

export type Commanders = ReadonlyMap<string, OfficialRecord>
export function commanders(): Commanders {
  const leading = new Map<string, OfficialRecord>()
  for (const official of S.officials) if (official.ledArmy && isFree(official)) leading.set(official.ledArmy, official)
  return leading
}

export function card(unit: ArmyUnit, commander: OfficialRecord | undefined): Markup {
  const { id, men, _garrison } = unit
  const open = unfolded.has(id)
  return html`<details class="army force${_garrison ? ' garrison' : ''}" id="army-${id}"${open && new Markup(' open')}><summary ${on('unfoldArmy', id)}><span class="men">${fmtN(men)}</span>${
    _garrison ? garrison(unit) : army(unit, commander)
  }</summary><div class="inside">${open && inside(unit)}</div></details>`
}
const inside = (unit: ArmyUnit): Markup => html`${!unit._garrison && allElse(unit)}<div class="armies">${buttonsForOne(unit)}</div>`

/** The names that the map writes with their seat are long. */
const stationOf = (unit: ArmyUnit): string | false => (onRoad(unit) ? '在途' : !!unit.prov && unit.prov.replace(/\(.*/, ''))
const joined = (...parts: (Markup | string | false | undefined)[]): Markup =>
  html`${parts.filter(Boolean).map((part, i) => html`${i > 0 && ' · '}${part}`)}`

const WEAK = 35
const value = (of: number | undefined): Markup => html`<b class="${(of ?? 50) < WEAK && 'down'}">${Math.round(of ?? 50)}</b>`
export function bar(word: string, of: number | undefined): Markup {
  const length = Math.min(100, Math.max(0, of ?? 50))
  return html`<span>${word}</span><i class="meter${length < WEAK && ' down'}" style="--v:${length}%"></i>${value(of)}`
}

function garrison(unit: ArmyUnit): Markup {
  const lack = _forceLack(unit)
  return html`<p><strong>${_garNameDisp(unit)}</strong> ${joined(_kindLabel(unit.kind, unit), stationOf(unit), abroad(unit))}</p>
    <p>补给 ${value(unit.supply)} · 士气 ${value(unit.morale)}${lack >= 0.5 && html` · <b class="down">缺额 ${lack} 万</b>`}</p>`
}
function army(unit: ArmyUnit, commander: OfficialRecord | undefined): Markup {
  const { id, name, kind, supply, morale } = unit
  const tier = _armyTier(unit)
  return html`<p><strong>${id === 'xinjun' && '✦'}${name}</strong> ${joined(
    _kindLabel(kind, unit),
    stationOf(unit),
    abroad(unit),
    html`<i style="color:${tier.color}">${tier.name}</i>`,
    `军格${VET_NAME[_vetOf(unit)]}`,
    commander ? html`<b>${commander.name}</b>` : html`<span class="down">无帅</span>`,
  )}</p><span class="bars">${bar('补给', supply)}${bar('士气', morale)}</span>${mostUrgent(unit)}`
}
function abroad({ id }: ArmyUnit): string | false {
  const men = _forceDrawn(id)
  return men >= 0.2 && `随征${fmtN(men)}万`
}
