import { clamp } from '../../core/keepers'
import { html, on, rich } from '../../core/markup'
import { ops } from '../../core/ops'
import { chance } from '../../core/random'
import type { Bureau } from '../../core/reign/record'
import { whyNotPaid } from '../../core/shell/deed'
import { tip } from '../../core/shell/notice'
import { modal } from '../../core/shell/windows'
import { loss, S } from '../../core/state'
import { _liubuOfficer } from '../offices/ministries'
import { nameOf } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { _offLine } from '../register/revealed'
import { _HAS_REWARD } from './completions'
import { type MinistryPolicy, policyOf } from './policies'
import { enact, endPolicy, runningAt } from './running'

// The emperor orders a policy or calls it off. A minister who has turned away from him may refuse the order.

const EFFORT = 3
const REFUSES_BELOW = 30
const PRETENDS_BELOW = 45

/** What keeps the ministry from every policy alike. */
export function whyNoPolicies(board: Bureau): string {
  if (!_liubuOfficer(board)) return `${board}部尚书阙员——部务无堂官主持，不可推行政事。`
  return S.partyHeat >= 75 ? `党争正炽，政事壅滞——奏疏互为攻讦，${board}部之政虽善不行。先赴【党争局】调解。` : ''
}
export const whyNoFunds = ({ cost }: MinistryPolicy): string => whyNotPaid({ treasury: cost, energy: EFFORT })

export function liubuPolicy(board: Bureau, pid: string): void {
  const policy = policyOf(board, pid)
  if (!policy) return
  if (runningAt(board)?.id === pid) return callOff(board, policy)
  const why = whyNoPolicies(board) || whyNoFunds(policy)
  if (why) return tip(why)
  const ended = policyOf(board, runningAt(board)?.id)
  modal({
    kind: 'policy-start',
    owner: pid,
    title: `${board}部 · 部务`,
    label: `确认推行${board}部${policy.name}`,
    size: 'small',
    back: () => ops.showPolicies(board),
    body: html`<h3>确认推行 · ${board}部【${policy.name}】</h3><p class="read">${policy.desc}。</p>
      ${ended && html`<p class="read down">本部在行之【${ended.name}】（余${runningAt(board)!.left}季）即行停罢，前费不还${ended.id in _HAS_REWARD && '，政成之赏亦无'}。</p>`}
      <p class="read">${rich(`耗国库 <b>${policy.cost}</b> 万两 · 精力 <b>${EFFORT}</b> · 凡 <b>${policy.dur}</b> 季。确认推行？`)}</p>`,
    acts: html`<button class="btn" ${on('showLiubu')}>再议</button><button class="btn main" ${on('liubuPolicyGo', board, pid)}>确认推行</button>`,
  })
}

function callOff(board: Bureau, { name }: MinistryPolicy): void {
  endPolicy(board)
  settled(`罢${board}部${name}`)
  tip(`诏停${board}部【${name}】——已行之效即止于此。`)
}
function settled(log: string): void {
  S.log.push(log)
  clamp()
  ops.save?.()
  ops.showLiubu()
}

export function liubuPolicyGo(board: Bureau, pid: string): void {
  const policy = policyOf(board, pid)
  if (!policy) return
  const minister = _liubuOfficer(board)
  const why = minister ? whyNoFunds(policy) : `${board}部尚书阙员。`
  if (!minister || why) {
    ops.showLiubu()
    return tip(why)
  }
  const { loyalty = 50 } = minister
  if (loyalty < REFUSES_BELOW && chance(0.25)) return sealBack(board, minister)
  const weak = loyalty < PRETENDS_BELOW && chance(0.15)
  S.treasury -= policy.cost
  S.energy -= EFFORT
  enact(board, policy, weak ? 1 : 0)
  settled(`诏${board}部推行${policy.name}`)
  const doubt = `<br><span class="down">然堂官${nameOf(minister)}面从心违（${_offLine(minister, 'loyalty')}）——此政恐多阳奉阴违，收效难必。</span>`
  tip(`诏下${board}部推行【${policy.name}】——${policy.desc}。凡${policy.dur}季，堂官督责奉行。${weak ? doubt : ''}`, 4600)
}

function sealBack(board: Bureau, minister: OfficialRecord): void {
  const name = nameOf(minister)
  loss(S, 'authority', 1)
  settled(`${board}部尚书${name}封还诏书`)
  tip(
    `${name}封还诏书：「此政未便，臣不敢奉诏。」——堂官离心（${_offLine(minister, 'loyalty')}），政令不行，皇威-1。宜于【官员】赏罚召见修补，或更易其人。`,
    5200,
  )
}
