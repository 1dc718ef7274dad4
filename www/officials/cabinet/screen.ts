import { barred, html, type Markup, on } from '../../core/markup'
import { ops } from '../../core/ops'
import { asHere } from '../../core/reign/in-exile'
import { portraitSrc } from '../../core/reign/portraits'
import { tip } from '../../core/shell/notice'
import { portrait } from '../../core/shell/pictures'
import { modal } from '../../core/shell/windows'
import { S } from '../../core/state'
import { backToCourt } from '../appointing/back-to-court'
import { neigeYuanList } from '../offices/cabinet'
import { partyOf } from '../offices/parties'
import { neigeSuccession } from '../register/cabinet'
import type { OfficialRecord } from '../register/official'
import { freeOfficial } from '../register/out-of-office'
import { pinOf, rankName } from '../register/ranks'
import { _offShown } from '../register/revealed'
import { isFull, MOST, whyNoAssistant, whyNoChief } from './appointing'
import { _neigeWhy, candidates } from './candidates'

// The grand secretariat: who writes what the emperor only needs to approve.

export function showNeige(): void {
  neigeSuccession()
  const chief = freeOfficial(S.neigeId)
  const assistants = neigeYuanList()
  modal({
    kind: 'cabinet',
    title: '内阁 · 大学士',
    size: 'wide',
    back: backToCourt,
    refresh: showNeige,
    body: html`<h4>首辅（专司票拟）</h4>
      ${chief ? html`<ul class="people">${member(chief, '首辅')}</ul>` : html`<p><b class="down">阙</b>——按朝班才望最高者轮拟</p>`}
      <h4>群辅（同参机务，五员为满${assistants.length < MOST && `，尚虚 ${MOST - assistants.length} 席`}）</h4>
      ${assistants.length ? html`<ul class="people">${assistants.map((official, i) => member(official, i === 0 ? '次辅' : '群辅'))}</ul>` : html`<p>虚位</p>`}
      <p class="note">阁臣集议：群辅每员使票拟之见 +2（至九十五止）——偏听则暗，集思则明；在阁者不得外放（廷推督抚者不在此例）、不入五军府。</p>
      <details><summary>简任之制——首辅耗精力3、皇威须≥30，群辅耗精力2</summary>
        <p class="note">简首辅：原任忠心−4，新任+6；简群辅：其人+4。阁臣皆须三品以上；特擢新升者历练既夺，须再历考绩方预纶扉——品卑者先入六部历练，考满渐迁。</p>
        <p class="note"><b>行取之典</b>：在任布政使等治绩优者亦预廷推——${asHere('行取入京')}，原职自动出缺。</p></details>`,
    acts: html`${leftOver()}${
      chief &&
      html`<button class="btn told" ${on('neigeClear')}>首辅出阁<small>${assistants.length ? '群辅以序晋为首辅' : '票拟仍按朝班才望'}</small></button>`
    }${recommendation()}`,
  })
}

function member(official: OfficialRecord, title: string): Markup {
  const { id, name } = official
  return html`<li class="person elect ${title === '首辅' && 'single'}">${portrait(portraitSrc(id, official), name, 'face', id)}
    <button class="take" ${on('openPerson', id)}><strong>${name}</strong> ${title}<span>${partyOf(official)} · 忠${_offShown(official, 'loyalty')}<br>才${_offShown(official, 'ability')}</span></button>
    ${title !== '首辅' && html`<button class="btn" title="罢其阁任——其人忠心−3" aria-label="罢${name}阁任" ${on('neigeYuanRemove', id)}>罢阁</button>`}</li>`
}

/** What the regular court has left can be settled by the cabinet's drafts. */
function leftOver(): Markup | false {
  const left = ops.unsettled().length
  if (!left) return false
  const why = ops._ccPiaoyiWhy()
  return html`<button class="btn told" ${on('_ccPiaoyi')} ${barred(why)}>票拟余政 · 一页办结<small>${why || `常朝余事 ${left} 件在此——照准不耗精力不加皇威（每两件文官+1），亲裁改票每件精力-1，每季首件皇威+1`}</small></button>`
}
function recommendation(): Markup {
  const { ready, near, short } = candidates()
  const none = ready.length + short ? '' : NOBODY
  const unfit = short ? `（另有 ${short} 员差一篑，${short > near.length ? '才优者' : ''}注明卡点）` : ''
  const full = isFull() ? '；群辅已满，须先罢一员' : ''
  return html`<button class="btn main told" ${on('neigeTingtui')} ${barred(none)}>廷推阁臣<small>${none || `合例者共 ${ready.length} 员${unfit}${full}`}</small></button>`
}
const NOBODY = '朝班暂无三品以上合例之臣——可先于官员页【特擢】，或待考满自迁（新擢者须再历考绩）。'

export function neigeTingtui(): void {
  const { ready, near } = candidates()
  if (!ready.length && !near.length) return tip(NOBODY)
  const title = S.neigeYuan.length ? '大学士' : '次辅'
  const full = isFull() ? '——<b>阁臣已满六员，须先罢一员</b>' : ''
  const unfit = near.length ? `\n灰置者 ${near.length} 员——宣昆秦诸党皆预纶扉，所差惟才、品、历练，卡点俱注明。` : ''
  ops.officialPick({
    title: '廷推 · 阁臣候选',
    desc: `点其名简为<b>首辅</b>（耗精力3、皇威须≥30）；右侧简为<b>${title}</b>（耗精力2，同参机务）${full}。${unfit}`,
    list() {
      const { ready, near } = candidates()
      return [...neigeYuanList(), ...ready, ...near]
    },
    hint: candidateLine,
    dis: (official) => whyNoChief() || (S.neigeYuan.includes(official.id) ? '' : _neigeWhy(official)),
    onPick: (id) => ops.neigeAppoint(id),
    row2: {
      label: () => `简为${title}`,
      why: (official) => (S.neigeYuan.includes(official.id) ? '其人已在阁。' : _neigeWhy(official) || whyNoAssistant()),
      onclick: (id) => ops.neigeYuanAdd(id),
    },
    back: showNeige,
  })
}
function candidateLine(official: OfficialRecord): string {
  const { pos, exp = 0, faction } = official
  return `${pos || '候任'} · ${rankName(pinOf(official))} · 才${_offShown(official, 'ability')} · 历练${Math.round(exp)}% · ${faction || '中立'}`
}
