import { html, type Markup } from '../../../core/markup'
import { ops } from '../../../core/ops'
import { fmtN, signed } from '../../../core/reign/figures'
import type { Line, Standing } from '../../../core/report'
import type { Leads } from './page'
import type { SeasonReport } from './record'

// The quarter's accounts, each told once: what came, what went, what is left.

interface Account {
  name: string
  unit?: string
  key: keyof Standing
  /** favours move by whole points */
  whole?: true
  screen?: 'openTreasury' | 'showForces'
  title?: string
}
const ACCOUNTS: readonly Account[] = [
  { name: '太仓', unit: '万两', key: 'treasury', screen: 'openTreasury', title: '收折并开户部收支详情' },
  { name: '漕粮', unit: '万石', key: 'grain', screen: 'openTreasury', title: '收折并开户部漕粮详情' },
  { name: '内帑', unit: '万两', key: 'neichu' },
  { name: '兵马', unit: '万', key: 'troops', screen: 'showForces', title: '收折并开兵马册' },
  { name: '民心', key: 'people', whole: true },
  { name: '军心', key: 'army', whole: true },
  { name: '皇威', key: 'authority', whole: true },
]

export function shownAccounts(report: SeasonReport, leads: Leads): Markup {
  const { before, after, shame } = report
  const flows = ACCOUNTS.map(({ key }) => flowOf(report, key))
  const net = ({ key, whole }: Account): Markup => {
    const change = whole ? Math.round(after[key] - before[key]) : fmtN(after[key] - before[key])
    return html`<td ${coloured(change)}>${signed(change)}</td>`
  }
  const left = ({ key, screen, title }: Account): Markup => {
    const now = html`<b>${fmtN(after[key])}</b>`
    return html`<td><small>${fmtN(before[key])}<span> → </span></small>${screen && screen in ops ? html`<button class="link" title="${title}" ${leads(screen)}>${now}</button>` : now}</td>`
  }
  return html`<table class="ledger pillars" aria-label="本季钱粮总览">
      <thead><tr><th>项</th>${ACCOUNTS.map(({ name, unit }) => html`<th>${name}${unit && html`<small>${unit}</small>`}</th>`)}</tr></thead>
      <tbody><tr><th>入</th>${flows.map((flow) => html`<td>${flow?.income}</td>`)}</tr>
      <tr><th>出</th>${flows.map((flow) => html`<td>${flow?.spending}</td>`)}</tr>
      <tr><th>净</th>${ACCOUNTS.map(net)}</tr>
      <tr><th>结存</th>${ACCOUNTS.map(left)}</tr></tbody>
    </table>
    ${shame.length > 0 && html`<p class="note down">皇威骤损之由：${shame.join('；')}。</p>`}`
}
export const coloured = (change: number): Markup | false => change !== 0 && html`class="${change > 0 ? 'up' : 'down'}"`

/** Whatever else came in or went out joins the side it belongs to, so that table and vault agree. */
function flowOf({ before, after, books }: SeasonReport, key: keyof Standing): { income: number; spending: number } | undefined {
  const flows: Partial<Record<keyof Standing, [income: number, spending: number]>> = {
    treasury: [books.revenue, books.pay],
    grain: [books.harvest, books.eaten + books.rations],
    neichu: [books.purse, books.palace],
  }
  const flow = flows[key]?.map(fmtN) as [number, number] | undefined
  if (!flow) return
  const [income, spending] = flow
  const rest = fmtN(fmtN(after[key] - before[key]) - (income - spending))
  return { income: fmtN(income + Math.max(0, rest)), spending: fmtN(spending - Math.min(0, rest)) }
}

/** How the figures came about: for whoever wants to know. */
export function explained({ books }: SeasonReport, lines: readonly Line[], told: (line: Line) => Markup): Markup | false {
  if (!lines.length) return false
  const { growth, yields } = books
  const grown = fmtN(growth)
  const why =
    (grown >= 0.5 || yields.length > 0) &&
    html`<p class="note">由：${grown >= 0.5 && `劝农滋息+${grown} `}${yields.length > 0 && `新政互市：${yields.slice(0, 4).join('、')}`}</p>`
  return html`<details><summary>本季钱粮总览（${lines.length} 条）</summary>${why}
    <p class="note">出含考成、军赏、赏赉、杂项等季内一切出入——表与库同账，分毫不爽。内帑每季有常例支出「内廷用度二万两」（宫中上下衣食之费），余如赐金驰驿、赏赉臣工、游幸布施皆一笔笔记在下方奏报里——凡内帑之出，皆可于本页下方按条查对。</p>
    ${lines.map(told)}</details>`
}
