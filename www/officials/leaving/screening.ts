import { doneWith } from '../../core/shell/deed'
import './leaving.css'
import { barred, html, type Markup, on, typing } from '../../core/markup'
import { ops } from '../../core/ops'
import { portraitSrc } from '../../core/reign/portraits'
import { cut, longList } from '../../core/shell/long-list'
import { tip } from '../../core/shell/notice'
import { portrait } from '../../core/shell/pictures'
import { modal } from '../../core/shell/windows'
import { forgetWith, S } from '../../core/state'
import { inShort } from '../dossier/deed'
import { whoIsChiefNow } from '../register/cabinet'
import { effPos, readSeats, type Sitting } from '../register/holding'
import { nameOf } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { freeOfficial, hasRetired } from '../register/out-of-office'
import { _retireCost } from '../register/retirement-grant'
import { _offLine } from '../register/revealed'
import { _grantRetire, silverLeft } from './retirement'
import { grantsOf, readWeak, retireInTurn, type Weak } from './weak-officials'

// The emperor goes through the weak officials and rings whom he sends home.

let ringed = new Set<string>()
let seats: Sitting = new Map()
forgetWith(() => {
  ringed = new Set()
  seats = new Map()
})

export function showZhenbie(): void {
  const weak = readWeak()
  if (!weak.elders.length && !weak.juniors.length) return tip('朝中无才劣之员——举朝文武俱堪任事，陛下之福。')
  ringed = new Set()
  drawScreening(weak)
}

function drawScreening({ elders, juniors } = readWeak()): void {
  const [old, young] = list.room(cut(elders), cut(juniors))
  seats = readSeats()
  modal({
    kind: 'screening',
    title: '甄 别 休 致',
    size: 'wide',
    look: 'screening',
    back: () => ops.openOfficials(),
    refresh: () => drawScreening(),
    body: html`<p class="read">休致不是黜罚：赐金驰驿，老臣体面还乡，终身感念。每员费精力一分，赐金由太仓支。年少者不必急退：送国子监课读，或外放历练。</p>
      <h4>年老平庸 · 宜归田里（${elders.length}）${elders.length > 0 && html` <small class="note">圈谁退谁，未圈者不动</small>`}</h4>
      ${elders.length ? old : NOBODY}
      <h4>年少才拙 · 尚可琢磨（${juniors.length}）</h4>
      ${juniors.length ? young : NOBODY}`,
    pairs: true,
    acts: html`${elders.length > 0 && html`<button class="btn" ${on('zbPickAll', true)}>全圈</button><button class="btn" ${on('zbPickAll', false)}>全不圈</button>`}
      <button class="btn told" ${on('closeModal')}>收起</button>
      ${elders.length > 0 && html`<button class="btn told main" ${on('zhenbieAll')}>所圈老臣 · 一并荣归<small>每员精力-1</small></button>`}`,
  })
  list.fill()
}
const list = longList('#window .screening .body', row)
const NOBODY = html`<p class="empty">无。</p>`

function row({ official, age, old }: Weak): Markup {
  const { id, name, faction } = official
  const why = whyNotSent(official)
  const face = portrait(portraitSrc(id, official), name, 'face', id)
  const about = html`<strong>${name}</strong><span>${effPos(official, seats)}</span><span>${faction || '中立'} · ${_offLine(official, 'ability')} · 年${age}</span>`
  const ring = html`<input type="checkbox" value="${id}" ${typing('zbRing')}${ringed.has(id) && html` checked`}>`
  return html`<div class="person" role="group" aria-label="${name}">${old ? html`<label>${face}${ring}${about}</label>` : html`${face}<p>${about}</p>`}
    <button class="btn" ${on('zhenbieOne', id)} ${barred(why)}>赐金荣归<small>${why ? inShort(why) : `精力-1 · 银${_retireCost(official)}万`}</small></button></div>`
}

// ---- whom he rings

export function zbRing(id: string): void {
  if (!ringed.delete(id)) ringed.add(id)
}
export function zbPickAll(all: boolean): void {
  ringed = new Set(all ? readWeak().elders.map(({ official }) => official.id) : [])
  for (const box of document.querySelectorAll<HTMLInputElement>('#window .screening input')) box.checked = all
}

// ---- whom he sends home

function whyNotSent(official: OfficialRecord): string {
  if (hasRetired(official)) return '其人已致仕归田矣。'
  if (S.energy < 1) return '精力不济——先歇一歇。'
  return S.treasury < _retireCost(official) ? `赐金之费不足——${silverLeft()}，整笔不办。` : ''
}
export function zhenbieOne(id: string): void {
  const official = freeOfficial(id)
  if (!official) return
  const why = whyNotSent(official)
  if (why) return tip(why)
  const { neigeId } = S
  S.energy -= 1
  _grantRetire(official)
  settle(`${nameOf(official)} 三疏乞休，陛下温旨许之——赐金驰驿，荣归故里。${whoIsChiefNow(neigeId)}`, 3600)
}

export function zhenbieAll(): void {
  if (!ringed.size) return tip('未圈一人——先勾选要荣归的老臣，再点此钮；或逐员「赐金荣归」。')
  const group = readWeak()
    .elders.map(({ official }) => official)
    .filter(({ id }) => ringed.has(id))
  if (!group.length) return tip('所圈之员已不在可退之列。')
  const sum = grantsOf(group)
  if (S.treasury < sum) return tip(`赐金之费不足——此 ${group.length} 员共需 ${sum} 万，${silverLeft()}，整笔不办。`)
  const { neigeId } = S
  const gone = retireInTurn(group)
  if (!gone.length) return tip('精力不济，一事未办。')
  const names = gone.slice(0, 8).map(nameOf).join('、') + (gone.length > 8 ? '……' : '')
  settle(`温旨连下，赐金荣归 ${gone.length} 员：${names}——朝署为之一清，冗食之费渐省。${whoIsChiefNow(neigeId)}`, 4600)
}

/** Whoever still stands in the list keeps his ring. */
function settle(notice: string, ms: number): void {
  for (const { id, retired } of S.officials) if (retired) ringed.delete(id)
  doneWith({ said: notice, ms }, drawScreening)
}
