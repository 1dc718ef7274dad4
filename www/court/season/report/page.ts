import { seasonOf } from '../../../core/calendar'
import { html, type Markup, rich } from '../../../core/markup'
import { ops } from '../../../core/ops'
import { fmtN } from '../../../core/reign/figures'
import type { Line, Standing } from '../../../core/report'
import { shownAccounts } from './accounts'
import type { SeasonReport } from './record'

// What the report says, the same when it is read and when it is read again.

/** a figure that leads to the screen behind it */
export type Screen = 'openTreasury' | 'showForces'
type Leads = (screen: Screen) => Markup

export function reportPage(report: SeasonReport, leads: Leads, more: Markup | false = false): Markup {
  const finances = report.lines.filter(isFinance)
  const terms = report.lines.filter(({ kind }) => kind === 'terms')
  const others = report.lines.filter((line) => !isFinance(line) && line.kind !== 'terms')
  return html`<div class="cols">
      <div>${brief(report, leads)}${trace(report)}${decisions(report)}</div>
      <div>${urgent(report)}${finances.length > 0 && html`<h4>本季钱粮总览</h4>${shownAccounts(report)}`}</div>
    </div>
    <div class="twos told">${finances.map(told)}${others.map(told)}</div>
    ${terms.length > 0 && html`<details><summary>吏部考满 · 历练（${terms.length} 条）</summary><div class="twos told">${terms.map(told)}</div></details>`}
    ${report.thought && html`<p class="entry">${rich(report.thought)}</p>`}${more}`
}

// ---- how the realm stands

interface Item {
  name: string
  key: keyof Standing
  /** favours move by whole points */
  whole?: true
  screen?: Screen
  title?: string
}
const ITEMS: readonly Item[] = [
  { name: '太仓', key: 'treasury', screen: 'openTreasury', title: '收折并开户部收支详情' },
  { name: '漕粮', key: 'grain', screen: 'openTreasury', title: '收折并开户部漕粮详情' },
  { name: '内帑', key: 'neichu' },
  { name: '兵马', key: 'troops', screen: 'showForces', title: '收折并开兵马册' },
  { name: '民心', key: 'people', whole: true },
  { name: '军心', key: 'army', whole: true },
  { name: '皇威', key: 'authority', whole: true },
]

function brief(report: SeasonReport, leads: Leads): Markup {
  const { year, quarter, before, after, shame } = report
  const row = ({ name, key, whole, screen, title }: Item): Markup => {
    const change = whole ? Math.round(after[key] - before[key]) : fmtN(after[key] - before[key])
    const now = html`<b>${fmtN(after[key])}</b>`
    const opens = screen && screen in ops
    return html`<tr><th>${name}</th><td>${fmtN(before[key])} → ${opens ? html`<button class="link" title="${title}" ${leads(screen)}>${now}</button>` : now}</td><td ${look(change)}>（${signed(change)}）</td></tr>`
  }
  return html`<h3>季度简报 · ${year} 年${seasonOf(quarter)}</h3>
    <table class="ledger"><tbody>${ITEMS.map(row)}</tbody></table>
    ${shame.length > 0 && html`<p class="note down">皇威骤损之由：${shame.join('；')}。</p>`}`
}
const look = (change: number): Markup | false => change !== 0 && html`class="${change > 0 ? 'up' : 'down'}"`
const signed = (change: number): string => (change > 0 ? `+${change}` : String(change))

function trace({ trace }: SeasonReport): Markup | undefined {
  if (!trace) return
  const change = (by: number): Markup => {
    const shown = fmtN(by)
    return html`<em ${look(shown)}>${shown ? signed(shown) : '±0'}</em>`
  }
  const { treasury, grain, people, army, authority, officials, gone } = trace
  return html`<section class="entry"><h4>这一季，你留下了什么</h4>
    <p>国库 ${change(treasury)} 万 · 漕粮 ${change(grain)} 万石 · 民心 ${change(people)} · 军心 ${change(army)} · 皇威 ${change(authority)} · 在朝 ${officials} 员（${change(gone)}）</p></section>`
}
const listed = (texts: readonly string[]): Markup => html`<ul>${texts.map((text) => html`<li>· ${rich(text)}</li>`)}</ul>`

const decisions = ({ decisions: { count, last } }: SeasonReport): Markup | false =>
  count > 0 && html`<section class="entry"><h4>本季圣裁录（${count} 件）</h4>${listed(last)}</section>`

// ---- what the quarter brought

const urgent = (report: SeasonReport): Markup | false =>
  report.urgent.length > 0 && html`<section class="entry red"><h4>最急三事</h4>${listed(report.urgent)}</section>`

const isFinance = ({ kind }: Line): boolean => kind === 'finance' || kind === 'shortfall'

const LOOKS = { warning: 'down', shortfall: 'down', notice: 'note', finance: 'note', news: '', terms: '' } as const
const told = ({ text, kind }: Line): Markup => html`<p class="entry ${kind && LOOKS[kind]}">${rich(text)}</p>`
