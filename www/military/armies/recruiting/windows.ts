import { tired } from '../../../core/shell/deed'
import './recruiting.css'
import { draw } from '../../../core/draw'
import { barred, html, type Markup, on, typing } from '../../../core/markup'
import { ops } from '../../../core/ops'
import { hasTech } from '../../../core/reign/reforms'
import { tip } from '../../../core/shell/notice'
import { closeModal, modal, refreshWindow, windowShown } from '../../../core/shell/windows'
import { _seasonPay } from '../../../realm/treasury/spending'
import type { UnitKind } from '../../register/army'
import { unitOf } from '../../register/doors'
import { campName } from '../../register/garrisons'
import { KIND_META } from '../../register/kinds'
import { _haijinShuiMsg, _provKinds, COAST_PROVS, FRONTIER_PROVS } from '../../register/raising'
import { gatheringProvince } from '../roster/own-actions'
import { places } from './picker'
import { recordOf, toPanel, UNWRITTEN, whyNoRecruits } from './places'
import { chosen, isDetained, levyAsked, levyAt, whyNotRaised } from './placing'
import { type Levy, RECRUIT_METHODS, SCALES } from './pricing'

// What shall be raised in a place, and then how and how many.

/** whoever came from the list of places goes back there */
let fromList = false

export function showProvRecruit(name: string): void {
  if (!recordOf(name)) return tip(UNWRITTEN)
  const why = ops.nmProvBlock?.(name) || whyNoRecruits(name)?.window
  if (why) return tip(why, 4200)
  const shown = windowShown()?.kind
  if (shown !== 'recruit' && shown !== 'recruit-scale') fromList = shown === 'recruit-places'
  const { men, pay, ration } = _seasonPay()
  chosen.men = 1
  modal({
    kind: 'recruit',
    owner: name,
    title: `${name} · 征兵`,
    size: 'flanked',
    lit: name,
    back: fromList
      ? places
      : () => {
          closeModal()
          toPanel(name)
        },
    refresh: () => showProvRecruit(name),
    body: html`<p class="read">先择兵种。兵力越多，每季饷银越重——今天下约 <b>${Math.round(men.all * 10) / 10}</b> 万，季饷约 <b>${pay}</b> 万两、口粮 <b>${Math.round(ration)}</b> 万石。</p>
      ${joining(name).map((line) => html`<p class="entry">${line}</p>`)}
      <p class="entry note">沿海可练水军，边地可募边骑，腹地以步军为主。银粮当下扣除，兵丁下季末入伍。</p>`,
    acts: html`<h4>可选兵种</h4>${_provKinds(name).map((kind) => kindOf(name, kind))}`,
  })
}
/** whom the men of this province will join */
const joining = (name: string): Markup[] => [
  ...(name === gatheringProvince() && unitOf('xinjun') ? [html`新建陆军已立——此处征<b>步军</b>，下季末入伍优先编入新建陆军。`] : []),
  ...(name === '山东' && unitOf('dongjiang') ? [html`东江军在籍——此处征<b>水师</b>，下季末入伍优先编入东江。`] : []),
  ...(hasTech('hongyi') && [...FRONTIER_PROVS, ...COAST_PROVS].includes(name) ? [html`红夷既备——征<b>炮军</b>将单独立营，不与步军混编。`] : []),
]
function kindOf(place: string, kind: UnitKind): Markup {
  const { name, tip, pay, grain } = KIND_META[kind]
  const closed = kind === 'shui' && _haijinShuiMsg(1, kind) !== ''
  return html`<button class="btn told" ${on('showProvRecruitScale', place, kind)}>${name}<small>${tip}</small><small>季饷约银${pay}万/万兵 · 粮${grain}万石/万兵</small>${closed && html`<small>海禁未开：可先募哨船（轻征、常征）。重征与逾四千者，须开海或「水师复振」。</small>`}</button>`
}

// ---- how, and how many

export function showProvRecruitScale(name: string, kind: UnitKind, method = 'chang'): void {
  if (!_provKinds(name).includes(kind)) return tip('此地不可练此种兵。')
  const redraw = (): void => showProvRecruitScale(name, kind, method)
  const { name: word, tip: about } = KIND_META[kind]
  const { auth, graft, localM, popCap } = levyAt(name, 2, kind, method)
  const most = Math.min(8, popCap ?? 8)
  modal({
    kind: 'recruit-scale',
    owner: `${name} ${kind}`,
    title: `${name} · ${word}`,
    size: 'wide',
    look: 'flanked recruiting',
    lit: name,
    back: () => showProvRecruit(name),
    refresh: redraw,
    body: html`<h4>先择募法</h4>
      <div class="choice">${Object.entries(RECRUIT_METHODS).map(
        ([id, { name: way, tip: hint }]) =>
          html`<button class="btn" aria-pressed="${String(id === method)}" ${on('showProvRecruitScale', name, kind, id)}><b>${way}</b><small>${hint}</small></button>`,
      )}</div>
      ${kind === 'qi' && html`<h4>骑分轻重</h4><div class="choice">${weight('qing')}${weight('zhong')}</div>`}
      <h4>定制征募 · 自填员额</h4>
      <div class="asked"><input class="field" type="number" inputmode="decimal" min="0.1" max="${most}" step="0.1" value="${Number.isFinite(chosen.men) ? chosen.men : 1}" aria-label="员额，万" ${typing('sizeRecruits')}><span>万（0.1 ~ ${most}，户口所限）</span><button class="btn" ${on('doProvRecruitCustom', name, kind, method)}>下诏征募</button></div>
      <p class="note fee" data-about="${JSON.stringify([name, kind, method])}">${asked(name, kind, method)}</p>
      <p class="note">定制之费按员实算：员多则费巨、扰民亦甚——逾五万者扰民加等、精力更费，量力而行。在途征募以三路为限。</p>
      <h4>入伍之后</h4>
      <div class="choice">${bound('reserve', campName(), `不入本省行伍——征毕直入${campName()}屯训（练成后【拔补】诸军缺额，即补即用）`)}
        ${kind !== 'pao' && bound('garrison', '本省戍军', '补入本省戍军——就地镇守，平叛剿寇就近可调（额至原额两倍，不占经制营伍之数）')}</div>
      ${isDetained(kind) && html`<p class="note">大兵在野——此批新丁先入预备营操训，班师点验后再补行伍。</p>`}
      <p class="note">${about}。实得人数系于皇威、太仓、民心与贪墨。</p>`,
    acts: html`<p class="note">皇威${auth} · 贪墨${graft} · 省民心${Math.round(localM)}${popCap && html`<br>本省户口所限，季征至多 ${popCap} 万`}</p>
      <h4>再定规模</h4>${SCALES.map((_, i) => scale(name, i + 1, kind, method))}`,
  })
}

function scale(name: string, intensity: number, kind: UnitKind, method: string): Markup {
  const levy = levyAt(name, intensity, kind, method)
  const why = whyNotRaised(name, levy) || tired(levy.energy) || ''
  return html`<button class="btn told" ${on('doProvRecruit', name, intensity, kind, method)} ${barred(why)}>${SCALES[intensity - 1]!.name}<small>预估下季约 <b>${levy.men}</b> 万</small><small>${why ? why.split('——')[0] : costs(levy)}</small></button>`
}
const costs = ({ silver, grain, energy, peopleHit, unrestHit }: Levy): Markup =>
  html`<span>库银-${silver} · 粮-${grain} · 精力-${energy}</span> <span>民心${peopleHit || '不变'} · 动乱+${unrestHit}</span>`

/** the province may not have as many as were asked for */
function asked(name: string, kind: UnitKind, method: string): Markup {
  const levy = levyAsked(name, kind, method)
  return html`<span>约 <b>${levy.men}</b> 万</span> ${costs(levy)}`
}

// ---- what stays chosen for the next province

const WEIGHTS = {
  qing: ['轻骑', '日行倍道，季饷九折；会战×1.04，剿寇×0.52'],
  zhong: ['重骑', '会战×1.22；季饷×1.3、耗马更多，行军迟缓，剿寇×0.38'],
} as const
const weight = (cavType: 'qing' | 'zhong'): Markup =>
  html`<button class="btn" aria-pressed="${String(chosen.cavType === cavType)}" ${on('chooseRecruits', cavType)}><b>${WEIGHTS[cavType][0]}</b><small>${WEIGHTS[cavType][1]}</small></button>`
const bound = (where: 'reserve' | 'garrison', name: string, hint: string): Markup =>
  html`<button class="btn" aria-pressed="${String(chosen.bound === where)}" ${on('chooseRecruits', where)}><b>${name}</b><small>${hint}</small></button>`

/** Where they are bound is taken back by a second press. */
export function chooseRecruits(value: 'qing' | 'zhong' | 'reserve' | 'garrison'): void {
  if (value === 'qing' || value === 'zhong') chosen.cavType = value
  else chosen.bound = chosen.bound === value ? '' : value
  refreshWindow()
}
/** The field stays under the finger: only the price beside it is drawn. */
export function sizeRecruits(value: string): void {
  chosen.men = Number.parseFloat(value)
  const price = document.querySelector<HTMLElement>('#window .recruiting .fee')
  if (!price?.dataset.about) return
  const [name, kind, method] = JSON.parse(price.dataset.about) as [string, UnitKind, string]
  draw(price, asked(name, kind, method))
}
