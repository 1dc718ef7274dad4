import { fillIn } from '../../core/draw'
import { barred, html, type Markup, on } from '../../core/markup'
import { type Deed, shownDeed } from '../../core/shell/deed'
import { tip } from '../../core/shell/notice'
import { modal } from '../../core/shell/windows'
import { forgetWith, S } from '../../core/state'
import { giveFirstPost } from '../appointing/first-post'
import { whyNotSentOut } from '../appointing/places'
import { graduatesNow, observing, placeGraduates } from '../fills/graduates'
import type { Fill } from '../fills/placing'
import { raiseStuck, stuckNow } from '../fills/stuck'
import { postWaiting, waitingNow } from '../fills/waiting'
import { syncLiubu } from '../offices/sync'
import { standing } from '../register/at-work'
import { hasHisPlace } from '../register/duty'
import { effPos, readSeats, type Sitting } from '../register/holding'
import type { OfficialRecord } from '../register/official'
import { _posIdle, isFree } from '../register/out-of-office'
import { pinOf } from '../register/ranks'
import { _offLine } from '../register/revealed'
import { openOfficials } from '../roster/roster'

// Who holds no seat: new graduates get their first office, the others are sent out or retire.

const GROUPS = [
  { name: '三品以上', lowest: 3 },
  { name: '四品 · 五品', lowest: 5 },
  { name: '六品 · 七品', lowest: 7 },
  { name: '八品以下', lowest: 9 },
]
const FEW = 10

export function showDiaodu(): void {
  syncLiubu()
  const sitting = readSeats()
  const graduates = observing()
  const waiting = S.officials.filter((official) => waits(official, sitting))
  modal({
    kind: 'transfers',
    title: '官 员 调 度',
    size: 'wide',
    look: 'transfers',
    back: openOfficials,
    refresh: showDiaodu,
    body: html`<p class="note">观政出口、候用铨派，一页办结；候用之数，连在籍者在内。一并发落的，吏部代劳，逐人精力照旧（吏部堂官才优则省半）。</p>
      ${shownDeed(on('diaoduBatch', 'tongzhuo'), raising())}
      <h4>观政待出口（${graduates.length}）</h4>
      ${graduates.length ? html`${shownDeed(on('diaoduBatch', 'capital'), placing('capital'))}${shownDeed(on('diaoduBatch', 'study'), placing('study'))}<ul class="rows">${graduates.map((official) => graduate(official, sitting))}</ul>` : NOBODY}
      <h4>候用 · 待补（${waiting.length}）</h4>
      ${waiting.length ? html`${shownDeed(on('diaoduBatch', 'waifang'), posting())}${groups(waiting, sitting)}` : NOBODY}`,
    acts: html`<button class="btn" ${on('openOfficials')}>返回朝班</button>`,
  })
}
const toll = (name: string, now: number, change: number): string =>
  `${name} ${Math.round(now)}→${Math.round(Math.min(100, Math.max(0, now + change)))}`

function placing(kind: 'capital' | 'study'): Omit<Deed, 'act'> {
  const { men, energy, civil } = graduatesNow(kind)
  return {
    name: kind === 'capital' ? '俱留京授职' : '俱赴部学习',
    terms: `${men} 员 · ${toll('精力', S.energy, -energy)} · ${toll('文官', S.wenguan, civil)}`,
    hint: kind === 'capital' ? '才优者入翰林，余授六部主事' : '分送六部学习两季，期满转正',
    whyNot: !men && '精力不济。',
  }
}
function posting(): Omit<Deed, 'act'> {
  const { men, energy, whyNot } = waitingNow()
  return {
    name: '通铨天下 · 分职',
    terms: men ? `${men} 员 · ${toll('精力', S.energy, -energy)}` : '',
    hint: '候任诸臣（含观政新进士）按才具品级，派补天下空阙；精力留底三十二自止',
    whyNot,
  }
}
function raising(): Omit<Deed, 'act'> {
  const { men, silver, civil } = stuckNow()
  return {
    name: '特旨通擢 · 一体升官',
    terms: men ? `${men} 员 · 国库 ${Math.round(S.treasury)}→${Math.round(S.treasury - silver)} 万 · ${toll('文官', S.wenguan, -civil)}` : '',
    hint: '卡在四品至七品、才具历练俱足者（才≥65 · 历练≥50%），特旨一体进品——填布政使、知府大员之阙（每员国库-3万 · 皇威须≥30）',
    whyNot: (S.authority < 30 && '皇威不足三十，特旨难出。') || (!men && (S.treasury < 3 ? '国库不足 3 万两。' : '无合例可擢者。')),
  }
}
const NOBODY = html`<p class="note">无。</p>`

function waits(official: OfficialRecord, sitting: Sitting): boolean {
  const { post, campaign, _kcImpeach, pos = '' } = official
  if (!isFree(official) || post || campaign || _kcImpeach || _posIdle(pos) || /贡士|观政/.test(pos)) return false
  return !hasHisPlace(official, sitting)
}

/** which groups the player has turned: the highest stands open at first, the others are written when he unfolds them */
const turned = new Set<number>()
forgetWith(() => turned.clear())

const groupOf = (rank: number): number => GROUPS.findIndex(({ lowest }) => rank <= lowest)
function groups(waiting: readonly OfficialRecord[], sitting: Sitting): Markup[] {
  const ranked = waiting.map((official) => ({ official, group: groupOf(pinOf(official)) }))
  return GROUPS.flatMap(({ name }, at) => {
    const members = ranked.filter(({ group }) => group === at).map(({ official }) => official)
    const open = (at === 0 || waiting.length <= FEW) !== turned.has(at)
    if (!members.length) return []
    return html`<details id="waiting-${at}"${open && html` open`}><summary ${on('diaoduTurn', at)}>${name} · ${members.length} 员</summary><ul class="rows">${open && members.map((official) => waiter(official, sitting))}</ul></details>`
  })
}
/** The fold itself is the browser's. */
export function diaoduTurn(at: number): void {
  if (!turned.delete(at)) turned.add(at)
  const list = document.querySelector(`#waiting-${at} ul`)
  if (!list || list.childElementCount) return
  const sitting = readSeats()
  const members = S.officials.filter((official) => waits(official, sitting) && groupOf(pinOf(official)) === at)
  fillIn(list, html`${members.map((official) => waiter(official, sitting))}`)
}

const about = (official: OfficialRecord, sitting: Sitting): Markup =>
  html`<p><b>${official.name}</b> <span>${effPos(official, sitting)} · ${official.faction || '中立'} · ${_offLine(official, 'ability', 'loyalty')}</span>${standing(official)}</p>`
const sendOut = (official: OfficialRecord): Markup =>
  html`<button class="btn" aria-label="外放${official.name}" ${on('appointPick', official.id)} ${barred(whyNotSentOut(official))}>外放…</button>`

const graduate = (official: OfficialRecord, sitting: Sitting): Markup => html`<li>${about(official, sitting)}
  <button class="btn" aria-label="留京：${official.name}" ${on('diaoduOne', official.id, 'capital')}>留京</button>
  <button class="btn" aria-label="学习：${official.name}" ${on('diaoduOne', official.id, 'study')}>学习</button>${sendOut(official)}</li>`
const waiter = (official: OfficialRecord, sitting: Sitting): Markup =>
  html`<li>${about(official, sitting)}${sendOut(official)}<button class="btn" aria-label="赐致仕：${official.name}" ${on('diaoduRetire', official.id)}>赐致仕</button></li>`

export const diaoduOne = (id: string, kind: 'capital' | 'study'): void => giveFirstPost(id, kind, showDiaodu)

// ---- many at once

type Batch = 'capital' | 'study' | 'waifang' | 'tongzhuo'
const SHOWN = 8

export function diaoduBatch(batch: Batch): void {
  const { placed, stopped } = run(batch)
  if (batch === 'tongzhuo' && S.authority < 30) return tip(stopped)
  showDiaodu()
  const nobody = batch === 'tongzhuo' ? '无合例可擢者——须才≥65、历练≥50%、品四至七；内臣、待罪者不预。' : '无可办者。'
  const names = placed.slice(0, SHOWN).map(({ text }) => text)
  const done = `已办 ${placed.length} 员：${names.join('、')}${placed.length > SHOWN ? '……' : ''}`
  tip((placed.length ? done : nobody) + stopped, 4600)
}
function run(batch: Batch): Fill {
  if (batch === 'waifang') return postWaiting()
  return batch === 'tongzhuo' ? raiseStuck() : placeGraduates(batch)
}
