import { html, type Markup } from '../../../core/markup'
import { reported, sourceMark } from '../../../core/reign/reported'
import type { ProvinceRecord } from '../province'

// How a province fares, as those report it who serve there.

export function figures(name: string, province: ProvinceRecord): Markup {
  const seen = reported(name, province)
  const { morale, unrest, disaster } = seen
  const years = Math.floor(province.disasterYrs ?? 0)
  const lasting = years >= 1 ? `·连延${years}年` : ''
  const mark = sourceMark(seen)
  return html`<dl class="state">
      <div class="${disaster && 'down'}"><dt>当前灾害</dt><dd>${disaster ? html`<b>${disaster}</b>（${province.disasterLv ?? '—'}${lasting}）` : html`<b>无</b>`}</dd></div>
      <div class="${morale < 45 && 'down'}"><dt>民心</dt><dd><b>${Math.round(morale)}</b></dd></div>
      <div class="${unrest > 60 && 'down'}"><dt>动乱</dt><dd><b>${Math.round(unrest)}</b></dd></div>
    </dl>
    ${mark && html`<p class="note">${mark}</p>`}`
}
