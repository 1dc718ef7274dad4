import { html, type Markup } from '../../../core/markup'
import { _fuMeta } from '../../../officials/register/prefects'
import { _fuGarUnit, menIn } from '../garrison'
import { order } from './orders'

/** Who stands there; `nobody` says what it means that nobody does. */
export function garrisonRow(prefecture: string, nobody: string): Markup {
  const unit = _fuGarUnit(prefecture)
  const men = menIn(prefecture)
  const { name, supply = 50, morale = 50 } = unit ?? {}
  const shown = html`<b>${men.toFixed(1)}</b> 万（${name || `${_fuMeta(prefecture)!.disp}守备`}·补给${supply}·士气${morale}）`
  return html`<dt>府驻军</dt><dd>${men > 0 ? shown : nobody}</dd>`
}
export const garrisonOrders = (prefecture: string): Markup => html`${order(prefecture, 'gar+')}${menIn(prefecture) > 0 && order(prefecture, 'gar-')}`
