import { html, type Markup } from '../../../core/markup'
import { fledSouth, southernScenario } from '../../../core/reign/south'
import { jcView, type ReportView } from '../../../officials/trust/reports'
import type { ProvinceRecord } from '../province'

// How a province fares, as those report it who serve there.

function reported(name: string, province: ProvinceRecord): ReportView {
  const ours = !southernScenario() && !province.lostTo && !(province.occupied && fledSouth())
  const heard = ours && jcView(name)
  return heard || { ...province, src: 'real' }
}
const MARKS: Readonly<Record<ReportView['src'], (by?: string) => string>> = {
  real: () => '',
  verified: () => '✓厂卫核实',
  suspect: () => '⚠奏报·与厂卫密报不符',
  sugar: (by = '地方官') => `📝奏报（${by}所报）`,
}

export function figures(name: string, province: ProvinceRecord): Markup {
  const { morale = 50, unrest = 30, disaster, src, by } = reported(name, province)
  const years = Math.floor(province.disasterYrs ?? 0)
  const lasting = years >= 1 ? `·连延${years}年` : ''
  const mark = MARKS[src](by)
  return html`<dl class="state">
      <div class="${disaster && 'down'}"><dt>当前灾害</dt><dd>${disaster ? html`<b>${disaster}</b>（${province.disasterLv ?? '—'}${lasting}）` : html`<b>无</b>`}</dd></div>
      <div class="${morale < 45 && 'down'}"><dt>民心</dt><dd><b>${Math.round(morale)}</b></dd></div>
      <div class="${unrest > 60 && 'down'}"><dt>动乱</dt><dd><b>${Math.round(unrest)}</b></dd></div>
    </dl>
    ${mark && html`<p class="note">${mark}</p>`}`
}
