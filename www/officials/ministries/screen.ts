import './ministries.css'
import { barred, html, type Markup, on } from '../../core/markup'
import { ops } from '../../core/ops'
import { fmtN } from '../../core/reign/figures'
import { portraitSrc } from '../../core/reign/portraits'
import { BUREAUS, type Bureau } from '../../core/reign/record'
import { portrait } from '../../core/shell/pictures'
import { modal } from '../../core/shell/windows'
import { S } from '../../core/state'
import { _liubuOfficer } from '../offices/ministries'
import { officialView } from '../register/revealed'
import { type MinistryPolicy, policiesOf, policyOf, worksBy } from './policies'
import { runningAt } from './running'
import { whyNoFunds, whyNoPolicies } from './starting'

// A ministry's six policies side by side, and what is in force, in the ministry's row.

export function boardPolicies(board: Bureau): Markup {
  const running = runningAt(board)
  const policy = policyOf(board, running?.id)
  const words = policy
    ? html`<b>✓ ${policy.name}</b>（余${running!.left}季）`
    : html`<b>推行部务</b>${!_liubuOfficer(board) && html`<small>尚书阙员</small>`}`
  return html`<button class="btn policy" aria-label="${board}部${policy ? `部务：${policy.name}，余${running!.left}季` : '推行部务'}" title="${policy && `每季见效：${worksBy(policy)}`}" ${on('showPolicies', board)}>${words}</button>`
}

export function showPolicies(board: Bureau): void {
  const why = whyNoPolicies(board)
  modal({
    kind: 'policies',
    title: '六部 · 部务',
    label: `${board}部部务`,
    size: 'wide',
    look: 'policies',
    back: ops.showLiubu,
    refresh: () => showPolicies(board),
    tabs: html`${BUREAUS.map((other) => tab(other, other === board))}`,
    body: html`${minister(board, why)}<ul>${policiesOf(board).map((policy) => html`<li>${row(board, policy, why)}</li>`)}</ul>`,
  })
}
const tab = (board: Bureau, isOpen: boolean): Markup =>
  html`<button role="tab" aria-selected="${String(isOpen)}" ${on('showPolicies', board)}>${board}部<small>${policyOf(board, runningAt(board)?.id)?.name ?? '未推行'}</small></button>`

/** On him depends how much of it is done. */
function minister(board: Bureau, why: string): Markup {
  const official = _liubuOfficer(board)
  const means = html`<p class="note">一部一政 · 国库 <b>${fmtN(S.treasury)}</b> 万 · 精力 <b>${fmtN(S.energy)}</b></p>`
  const obstacle = why && html`<p class="down">${why}</p>`
  if (!official) return html`<header>${obstacle}${means}</header>`
  const { id, name } = official
  return html`<header><button class="person" ${on('openPerson', id)}>${portrait(portraitSrc(id, official), name, 'face', id)}<strong>${name}</strong> ${board}部尚书<span>${officialView(official).line}</span></button>${obstacle || means}</header>`
}

function row(board: Bureau, policy: MinistryPolicy, obstacle: string): Markup {
  const { id, name, cost, dur, desc } = policy
  const running = runningAt(board)
  if (running?.id === id)
    return html`<div class="deed in-force"><b>✓ ${name}（余${running.left}季）</b><button class="btn danger" aria-label="诏停${name}" ${on('liubuPolicy', board, id)}>诏停</button><small>每季见效：${worksBy(policy)}</small></div>`
  const unpaid = whyNoFunds(policy)
  return html`<button class="deed" ${on('liubuPolicy', board, id)} ${barred(obstacle || unpaid)}><b>${name}</b><em>${unpaid.replace('。', '') || `耗国库${cost}万·精力3，凡${dur}季`}</em><small>${desc}</small></button>`
}
