import './appointing.css'
import { barred, html, type Markup, on } from '../../core/markup'
import { ops } from '../../core/ops'
import { guideOnce } from '../../core/reign/once'
import { portraitSrc } from '../../core/reign/portraits'
import { BUREAUS, type Bureau } from '../../core/reign/record'
import { tip } from '../../core/shell/notice'
import { portrait } from '../../core/shell/pictures'
import { modal } from '../../core/shell/windows'
import { BOARD_TITLE, type BoardSeat, boardOfficer, leaveBoard } from '../offices/board-seats'
import { _liubuBest } from '../offices/ministries'
import { syncLiubu } from '../offices/sync'
import { nameOf } from '../register/names'
import { officialView } from '../register/revealed'
import { backToCourt } from './back-to-court'
import { showsAll, whyNotPicked } from './board-picker'

// The six ministries: who runs them, and how much of their work is done.

/** what an able officer there improves */
export const LIUBU_BONUS: Readonly<Record<Bureau, string>> = {
  吏: '铨选：观政授官耗精力−1（才≥70；侍郎半效）',
  户: '岁入：才高则税课略增（侍郎半效）',
  礼: '文官：季末文官好感不易崩',
  兵: '军粮：才高则军粮口粮略省',
  刑: '贪墨：季末震慑贪墨略强',
  工: '河工：浚河/大工类奏章银耗略减',
}

export function showLiubu(): void {
  syncLiubu()
  modal({
    kind: 'liubu',
    title: '六部 · 任免与部务',
    size: 'wide',
    look: 'boards',
    back: backToCourt,
    refresh: showLiubu,
    body: html`${guideOnce('liubu', LESSON)}${nobodyNow()}${BUREAUS.map(board)}${rules()}${errands()}`,
  })
}

/** Told once for all its buttons. */
function nobodyNow(): Markup | false {
  const why = whyNotPicked('shi')
  return !!why && html`<p class="note down">${why}</p>`
}

const LESSON = '【六部】堂官出缺，朝会办事效力大减——出缺即补。各有职司：户部理财、兵部戎机、吏部铨选，点开皆有所司之事。'

const board = (key: Bureau): Markup => html`<section class="board">
  <h3>${key}部</h3>
  ${officer(key, 'shang')}${officer(key, 'shi')}
  <p class="note">${LIUBU_BONUS[key]}${effect(key)}</p>
  ${ops.boardPolicies(key)}
</section>`

function officer(key: Bureau, seat: BoardSeat): Markup {
  const official = boardOfficer(key, seat)
  const title = BOARD_TITLE[seat]
  const appoint = html`<button class="btn" aria-label="简任${key}部${title}" ${on('liubuPick', key, seat)} ${barred(whyNotPicked(seat))}>简任</button>`
  if (!official)
    return html`<div class="person"><b class="gap">阙</b><strong class="down">阙员</strong> ${title}<span class="moves">${appoint}</span></div>`
  const { id, name } = official
  return html`<div class="person">${portrait(portraitSrc(id, official), name, 'face', id)}
    <button ${on('openPerson', id)}><strong>${name}</strong> ${title}<span>${officialView(official).line}</span></button>
    <span class="moves">${appoint}<button class="btn danger" aria-label="解${key}部${title}${name}之职" ${on('askToClear', key, seat)}>解职</button></span></div>`
}

/** How much of the ministry's work is done under whoever runs it. */
function effect(key: Bureau): Markup {
  const best = _liubuBest(key)
  if (!best) return html`<b class="down">堂官阙——部务荒废，反受其累</b>`
  const tier = tierOf(Math.round(best.o.ability ?? 50), best.rank)
  return html`<b class="${tier && 'up'}">今：${best.rank}（${tier ? `部务实见${tier}` : '才未至，部务未见其效'}）</b>`
}
function tierOf(ability: number, rank: '尚书' | '侍郎'): string {
  const minister = rank === '尚书'
  if (minister && ability >= 85) return '全效·上档'
  if (ability >= 80) return '全效'
  return ability >= (minister ? 70 : 75) ? '半效' : ''
}

const rules = (): Markup => html`<details><summary>简任之制——尚书耗精力5、侍郎耗精力3，皇威须≥28</summary>
  <p class="note">每部尚书一员、侍郎一员；侍郎理部务，约当尚书之半。</p>
  <p class="note">内臣、阉余与废籍闲住者不预其选；行伍入文部须特典：勋≥60 · 才≥65 · 皇威≥55，文官-4、皇威-2。</p>
  <p class="note">堂官得人，其效见于季报；一部无人，则部务荒废。阁臣、尚书、侍郎出为总督、督师者，遥领部职如故。</p></details>`

const errands = (): Markup => html`<div class="links foot">
  <button aria-pressed="${String(showsAll())}" title="简任之时，兼列资序未及、行伍、现居他职者，并注其由" ${on('liubuShowAllToggle')}>兼示不合例：${showsAll() ? '开' : '关'}</button>
  ${ops.renewalSwitch()}
  <button ${on('showTongchi')}>通饬诸政</button>
  <button ${on('v314TongchiRun', ['quannong'])}>户部 · 通饬劝农</button>
  <button ${on('showKcPlan')} ${barred(ops.whyNoPlan())}>核阅岁考</button>
  ${ops.examinationPutOff() && html`<button title="本季误关科举者，可自此再开——不烧科旗" ${on('kejuResume')}>续开殿试</button>`}
  <button ${on('backToCourt')}>返回朝班</button>
</div>`

export function askToClear(key: Bureau, seat: BoardSeat): void {
  const official = boardOfficer(key, seat)
  if (!official) return
  const title = `${key}部${BOARD_TITLE[seat]}`
  modal({
    kind: 'board-dismissal',
    owner: title,
    title: '解职',
    label: `解${title}${official.name}之职`,
    size: 'small',
    dismiss: showLiubu,
    body: html`<h3>${title} ${official.name}</h3><p class="read">解其部职，其人忠心−${RESENTS}。一部无人，则部务荒废。</p>`,
    acts: html`<button class="btn" ${on('showLiubu')}>且留之</button><button class="btn danger main" ${on('liubuClear', key, seat)}>解职</button>`,
  })
}
const RESENTS = 4

export function liubuClear(key: Bureau, seat: BoardSeat): void {
  const official = leaveBoard(key, seat, RESENTS)
  ops.save?.()
  showLiubu()
  tip(`${key}部${BOARD_TITLE[seat]}阙员。${official ? whereHeGoes(official.pos, nameOf(official)) : ''}`)
}
const whereHeGoes = (pos: string, name: string): string =>
  pos === '候任京师' ? `${name} 回京候旨——【官员·候任】可见，可再简任/外放。` : `${name}但解部衔，仍任${pos}。`
