import { html, type Markup } from '../../../core/markup'
import { fmtN } from '../../../core/reign/figures'
import type { SeasonReport } from './record'

// The quarter's three accounts.

interface Account {
  name: string
  unit: string
  before: number
  after: number
  income: number
  spending: number
  why?: Markup | false
}

export function accountsOf({ before, after, books }: SeasonReport): Account[] {
  const { revenue, pay, harvest, eaten, rations, purse, palace } = books
  return [
    balanced({ name: '太仓', unit: '万两', before: before.treasury, after: after.treasury, income: revenue, spending: pay }),
    balanced({
      name: '漕粮',
      unit: '万石',
      before: before.grain,
      after: after.grain,
      income: harvest,
      spending: eaten + rations,
      why: whyGrain(books),
    }),
    balanced({ name: '内帑', unit: '万两', before: before.neichu, after: after.neichu, income: purse, spending: palace }),
  ]
}

/** Whatever else came in or went out joins the side it belongs to, so that table and vault agree. */
function balanced(account: Account): Account {
  const income = fmtN(account.income)
  const spending = fmtN(account.spending)
  const rest = fmtN(fmtN(account.after - account.before) - (income - spending))
  return { ...account, income: fmtN(income + Math.max(0, rest)), spending: fmtN(spending - Math.min(0, rest)) }
}

function whyGrain({ growth, yields }: SeasonReport['books']): Markup | false {
  const grown = fmtN(growth)
  if (grown < 0.5 && !yields.length) return false
  return html`由：${grown >= 0.5 && `劝农滋息+${grown} `}${yields.length > 0 && `新政互市：${yields.slice(0, 4).join('、')}`}`
}

export const shownAccounts = (report: SeasonReport): Markup => html`<table class="ledger">
  <thead><tr><th>项</th><th>入</th><th>出</th><th>净</th><th>结存</th></tr></thead>
  <tbody>${accountsOf(report).map(shownAccount)}</tbody>
</table>
<p class="note">出含考成、军赏、赏赉、杂项等季内一切出入——表与库同账，分毫不爽。内帑每季有常例支出「内廷用度二万两」（宫中上下衣食之费），余如赐金驰驿、赏赉臣工、游幸布施皆一笔笔记在下方奏报里——凡内帑之出，皆可于本页下方按条查对。</p>`

function shownAccount({ name, unit, before, after, income, spending, why }: Account): Markup {
  const net = fmtN(income - spending)
  return html`<tr><th>${name}<small>（${unit}）</small></th><td>${income}</td><td>${spending}</td><td ${net < 0 && html`class="down"`}>${net >= 0 && '+'}${net}</td><td>${fmtN(before)} → <b>${fmtN(after)}</b></td></tr>
    ${why && html`<tr class="why"><td colspan="5"><small>${why}</small></td></tr>`}`
}
