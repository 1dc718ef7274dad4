import './depot.css'
import { barred, html, type Markup, on } from '../../core/markup'
import { ops } from '../../core/ops'
import { guideOnce } from '../../core/reign/once'
import { southernScenario } from '../../core/reign/south'
import { modal, windowShown } from '../../core/shell/windows'
import { forgetWith, S } from '../../core/state'
import { whyNoSelection } from '../inner-court/selection'
import { avgGraft, avgLoyalty, intelTier } from '../offices/at-court'
import { archiveSection } from './archive'
import { type ErrandName, errand } from './errands'
import { framingSection } from './framing'
import { merchantsCase } from './merchants'
import { prisoners, prisonSection } from './prison'
import { eunuchsOfService, quartersOfRest } from './service'
import {
  areMany,
  arrestable,
  corruptPrefects,
  endSearch,
  fillSlips,
  floggable,
  isSeeking,
  nobodyArrestable,
  nobodyInPrefectures,
  nobodySuspected,
  onFile,
  searchField,
  seesPrefects,
  slipsOr,
  suspects,
} from './warrants'

// The secret police: what it sees, where it is sent, whom it takes, and who sits in its prison.

interface Leaf {
  name: string
  /** how many wait on it */
  count?: string | number | false
  body: () => Markup
  /** somebody has to be sought in it */
  long?: boolean
}
export type LeafName = 'errands' | 'posted' | 'prefects' | 'file' | 'seizures' | 'arrests' | 'case' | 'rod' | 'prison'
let chosen: LeafName = 'errands'
forgetWith(() => {
  chosen = 'errands'
})

export function showChangwei(leaf?: LeafName): void {
  if (ops._foldGate('厂卫巡查')) return
  const leaves = leavesNow()
  if (leaf && leaf !== chosen) scrollUp()
  if ((leaf && leaf !== chosen) || windowShown()?.kind !== 'depot') endSearch()
  if (leaf) chosen = leaf
  if (!leaves[chosen]) chosen = 'errands'
  const open = leaves[chosen] as Leaf
  modal({
    kind: 'depot',
    title: '东厂 · 锦衣卫',
    size: 'wide',
    look: isSeeking() ? 'night jail seeking' : 'night jail',
    refresh: () => showChangwei(),
    tabs: html`${(Object.keys(leaves) as LeafName[]).map((key) => tab(key, leaves[key]))}`,
    head: open.long ? searchField() : undefined,
    body: html`<i class="gate"><img src="assets/illu/zhaoyu.webp" alt=""></i>${guideOnce('changwei', LESSON, chosen)}${state()}${open.body()}`,
  })
  fillSlips()
}
const LESSON = '【厂卫】是陛下的耳目与刀：巡查贪墨可压百官中饱，诏狱抄家可立威——但缇骑四出，朝堂悚然，用多了文官离心。'

const tab = (key: LeafName, leaf: Leaf | false | undefined): Markup | false =>
  !!leaf &&
  html`<button role="tab" aria-selected="${String(key === chosen)}" ${on('showChangwei', key)}>${leaf.name}${!!leaf.count && html`<small>${leaf.count}</small>`}</button>`

/** Another leaf begins at its top. */
function scrollUp(): void {
  const body = document.querySelector('#window .jail .body')
  if (body) body.scrollTop = 0
}

function leavesNow(): Partial<Record<LeafName, Leaf | false>> {
  const prefects = corruptPrefects()
  const filed = onFile()
  const corrupt = suspects()
  const suspected = arrestable()
  const murmuring = floggable()
  const trial = merchantsCase()
  const inside = prisoners().length
  const rest = quartersOfRest()
  return {
    errands: { name: '整饬', count: rest > 0 && `歇${rest}季`, body: errands },
    posted: { name: '缇骑驻府', count: S.tiqis.length > 0 && `${S.tiqis.length}/5`, body: ops.tiqiListHtml },
    prefects: { name: '府县廉贪', count: prefects.length, body: () => html`${aboutPrefects()}${slipsOr(prefects, nobodyInPrefectures())}` },
    file: {
      name: '密录在册',
      count: filed.length,
      body: () => slipsOr(filed, '暂无密录——微服私访闻得贪墨实证、或缇骑辑报点破者，皆录于此，随时可拿。'),
    },
    seizures: { name: '点名抄家', count: corrupt.length, long: areMany(corrupt), body: () => slipsOr(corrupt, nobodySuspected()) },
    arrests: { name: '锁拿下狱', count: suspected.length, long: areMany(suspected), body: () => slipsOr(suspected, nobodyArrestable()) },
    case: trial && { name: '专案', count: 1, body: () => html`<div class="ways2">${answer(trial, on(trial.does))}</div>` },
    rod: {
      name: '廷杖立威',
      count: murmuring.length,
      body: () => slipsOr(murmuring, '朝班暂无怨望可杖之臣——廷杖非立威常法，杖下或有性命之忧。'),
    },
    prison: inside > 0 && { name: '诏狱在系', count: inside, body: prisonSection },
  }
}

// ---- how the service stands

const SIGHT = { 1: '羸弱·细作难出', 2: '粗备·探报约数', 3: '严密·边情可凭' } as const

function state(): Markup {
  const grief = Math.round(S.flags.yuanyu ?? 0)
  const eunuchs = eunuchsOfService().map(({ name }) => name)
  return html`<div class="sight">
    <p>厂卫耳目 <b>${S.intel}</b>（${SIGHT[intelTier()]}）· 宦官 <b>${S.eunuch}</b><br>贪墨均 <b>${Math.round(avgGraft())}</b> · 忠心均 <b>${Math.round(avgLoyalty())}</b></p>
    ${grief > 0 && html`<p class="down">冤狱之气 <b>${grief}</b>${wordOf(grief)}</p>`}
    ${eunuchs.length > 0 && html`<p>掌厂可依：${eunuchs.join('、')}</p>`}</div>`
}
function wordOf(grief: number): string {
  if (grief >= 85) return '（天下侧目，清议汹汹）'
  if (grief >= 60) return '（朝士自危，忠者渐寒）'
  return grief >= 30 ? '（清议已有「诏狱冤滥」之讥）' : '（尚微）'
}

// ---- where it is sent

interface Shown {
  name: string
  hint: string
  danger?: boolean
  whyNot?: string | false
}
const answer = ({ name, hint, danger, whyNot }: Shown, does: Markup): Markup =>
  html`<button class="answer" ${does} ${barred(whyNot || '')}><b class="${danger && 'red'}">${name}</b><small>${whyNot || hint}</small></button>`
function sent(kind: ErrandName): Markup | false {
  const deed = errand(kind)
  return !!deed && answer(deed, on('changweiAct', kind))
}

const errands = (): Markup => html`<div class="ways2">${sent('zhen')}${sent('mifang')}${framingSection()}
    ${(['zhenji', 'jijian', 'tingyi', 'xuncha'] as const).map(sent)}${archiveSection()}${answer(eunuchWanted(), on('jianbaEunuch', 'cw'))}</div>
  <p class="note">振之则墨吏敛、边情明；滥则文官离心。宦官过低，季末厂卫自废。赈灾可遣厂卫押运（行省）。</p>
  <p class="note">振厂卫、侦缉、风闻，一季只办一样。密访不在此限，可随时点破墨吏。</p>
  ${!southernScenario() && html`<p class="note">都察院（巡按察吏、风宪堂官）已归【朝政▾→都察院】办理——科道自有衙门，不预厂卫之事。</p>`}`

const eunuchWanted = (): Shown => ({
  name: '简拔内侍',
  hint: '内帑−3 → 简小内侍一名，入内廷听用',
  whyNot: whyNoSelection(),
})

const aboutPrefects = (): Markup | false =>
  seesPrefects() && html`<div class="ways2">${answer({ name: '全览知府名录', hint: '各府守令一览' }, on('showFuOffList'))}${sent('checha')}</div>`
