import { academicians } from '../../officials/offices/at-court'
import './reforms.css'
import { eraTextYear } from '../../core/calendar'
import { log } from '../../core/guard'
import { barred, html, type Markup, on } from '../../core/markup'
import { ops } from '../../core/ops'
import { fmtN } from '../../core/reign/figures'
import { asHere } from '../../core/reign/in-exile'
import { guideOnce } from '../../core/reign/once'
import { hasTech, migrateTech, tec } from '../../core/reign/reforms'
import { southernScenario } from '../../core/reign/south'
import { tip } from '../../core/shell/notice'
import { modal, windowShown } from '../../core/shell/windows'
import { forgetWith, own, reigning, S } from '../../core/state'
import { techForceAsk, techTingyi } from './debate'
import { _techBuffHtml, enterOldLaws, lasting, lawsNow } from './laws'
import { isLaw, lacksBranch, NUMERALS, pickedOf, standingOf, tooEarly } from './rules'
import { type Place, type ReformMeasure, TECH_INDEX, TECH_TREE } from './table'

// The reform tree as a folding book: a branch is opened at the level that waits, the others show their names from outside.

const chosen = {
  tab: '',
  /** the open level; without one it is that which waits */
  leaf: undefined as number | undefined,
  /** on a phone the book of laws lies over the half of the page */
  margin: false,
  /** the branch to which a measure has led, until something else is drawn */
  pointed: '',
}
forgetWith(() => Object.assign(chosen, { tab: '', leaf: undefined, margin: false, pointed: '' }))

export function showTech(): void {
  if (!reigning()) return ops.showTitle?.()
  try {
    migrateTech()
    enterOldLaws()
    _showTechImpl()
  } catch (error) {
    log('showTech', error)
    modal({
      kind: 'reforms',
      title: '新 政 · 格 致',
      body: html`<p class="read">格致档册一时散乱，文书正在重缮——陛下姑退而再入。格致点：${S.tech.points}</p>`,
      acts: html`<button class="btn" ${on('closeModal')}>返回朝堂</button><button class="btn main" ${on('showTech')}>再试</button>`,
    })
  }
}

/** The branch that lies furthest behind. */
const neediest = (): string => Object.keys(TECH_TREE).reduce((least, id) => (tec(id) < tec(least) ? id : least))

function _showTechImpl(): void {
  if (windowShown()?.kind !== 'reforms') chosen.margin = false
  chosen.tab = chosen.tab || neediest()
  const branch = TECH_TREE[chosen.tab]!
  modal({
    kind: 'reforms',
    title: '新 政<small> · 格 致</small>',
    size: 'wide',
    look: chosen.margin ? 'reform browsing' : 'reform',
    refresh: showTech,
    tabs: html`${Object.keys(TECH_TREE).map(tab)}<p class="motto" aria-hidden="true">${branch.desc}<br>—— 已至<em class="n">${tec(chosen.tab)}</em>级</p>`,
    head: html`<p class="purse">格致点<b>${S.tech.points}</b><small>${pace()}</small></p>
      <p class="purse">太仓<b>${fmtN(S.treasury)}</b>万两</p>
      <button class="btn more" aria-expanded="${String(chosen.margin)}" ${on('techMargin')}>大诵法度 ${lawsNow().length} ▾</button>`,
    margin: html`<p class="note">徐光启曰：欲求超胜，必须会通。</p>${_techBuffHtml() || html`<p class="empty">大诵法度尚无一条——择一术付廷议，行了便著于此。</p>`}${RULES}`,
    body: html`${guideOnce('xinzheng', LESSON, chosen.tab)}<ol class="album" aria-label="${branch.name}：${branch.desc}">${branch.levels.map(leaf)}</ol>`,
  })
  chosen.pointed = ''
}

const LESSON = '【新政】格致点每两季进一枚，格致院既立则每季一进。一级三术，采其二即进一级；余下一术不失，可以倍价兼采（二点、倍银）。'

const RULES = html`<details><summary>新政法度（采二进一 · 兼采倍价 · 推行耗银 · 颁行先经廷议）——点此展合</summary>
  <p class="note">一级三术，采二则进一级；余下一术，可以二点倍银兼采。推行银随级而增：壹级十二万，贰级二十万，以上每级加八万。</p>
  <p class="note">凡新政先下廷议，附和者多则部费省，反对者多则费。可照议，可独断，可缓行；一术一季只议一回。既行者入大诵法度。</p>
  <p class="note">法行则弊生：一条鞭法季损民心，官设会票季损士绅，新建陆军季耗银二万、略损军心，募兵代戍季耗银一万。</p></details>`

function pace(): string {
  const scholars = academicians()
  return `每两季进一枚${hasTech('gezhiyuan') ? '——格致院译书，每季一进' : ''} · 翰林院在朝 ${scholars} 员，${scholars >= 3 ? '修书每季一进' : '三员则修书提速'}`
}

const tab = (id: string): Markup =>
  html`<button role="tab" class="${id === chosen.pointed && 'pointed'}" aria-selected="${String(id === chosen.tab)}" ${on('techTab', id)}>${TECH_TREE[id]!.name}<small>${tec(id)}级</small></button>`

// ---- a level: one leaf of the book

function leaf(measures: readonly ReformMeasure[], level: number): Markup {
  const branch = chosen.tab
  const reached = tec(branch)
  const open = level === (chosen.leaf ?? Math.min(reached, 4))
  const picked = pickedOf({ branch, level, at: 0 }).length
  const state = level < reached ? ' · 已备' : level === reached ? html` · 已采<em class="n">${picked}/2</em>` : ''
  return html`<li class="leaf ${open && 'open'} ${level > reached && 'later'}">
    <button aria-expanded="${String(open)}" ${on('techLeaf', level)}><span><b>${NUMERALS[level]}级</b><small>${state}</small>${measures.map(({ name }, at) => outside(name, { branch, level, at }))}</span></button>
    ${open && html`<div class="laws">${measures.map((measure, at) => card(measure, { branch, level, at }))}</div>`}</li>`
}
function outside(name: string, place: Place): Markup {
  const look = isLaw(place) ? 'in' : pickedOf(place).length >= 2 && 'more-to-take'
  return html`<i class="${look}">${name}</i>`
}

function card(measure: ReformMeasure, place: Place): Markup {
  const { id, name, note } = measure
  const story = inRegime(measure)
  if (isLaw(place)) {
    const lasts = lasting(id)
    return html`<div class="law done"><span><strong>${name}</strong>${lasts && html`<em>·常效在身</em>`}</span><u>—— 已行 ——</u><p>${story}</p><b>${lasts || note}</b></div>`
  }
  const { way, points, silver, whyNot, seeks } = standingOf(place)
  const price =
    way === 'jian'
      ? `兼采 · 2点 · ${silver}万两（倍银）`
      : `${points}点 · ${way === 'force' && whyNot ? silver / 2 : silver}万两${way === 'force' && !whyNot ? '（倍银）' : ''}`
  const marks = [
    tooEarly(measure) && `${eraTextYear(measure.lockYear)}后${way === 'force' && !whyNot ? ' · 可强推' : ''}`,
    lacksBranch(measure) && `须·【${TECH_TREE[measure.req![0]]!.name}】枝${NUMERALS[measure.req![1] - 1]}级${seeks ? '（点此看那一枝）' : ''}`,
    way === 'jian' && '·兼采',
  ].filter(Boolean)
  return html`<button class="law ${seeks && 'seeking'}" ${on('techCard', id)} ${!seeks && barred(whyNot)}><span><strong>${name}</strong><em>${marks.join(' ')}</em></span><u>${price}</u><p>${story}</p><b>${note}</b></button>`
}

const COINS: Readonly<Record<string, string>> = { longwu: '隆武', yongli: '永历' }
/** Every reign casts its own money. */
const coin = (): string => (southernScenario() ? (own(COINS, S.nmRegime ?? '') ?? '大明') : S.eraName || '崇祯')
const inRegime = ({ desc }: ReformMeasure): string => asHere(desc.replace('铸崇祯通宝', `铸${coin()}通宝`))

// ---- what is pressed

export function techCard(id: string): void {
  const place = own(TECH_INDEX, id)
  if (!place || isLaw(place)) return
  const { way, whyNot, seeks } = standingOf(place)
  if (whyNot) tip(whyNot, 3600)
  if (seeks) techJump(seeks)
  else if (!whyNot && way === 'force') techForceAsk(id)
  else if (!whyNot) techTingyi(id)
}
export function techTab(branch: string): void {
  if (!own(TECH_TREE, branch)) return
  Object.assign(chosen, { tab: branch, leaf: undefined, margin: false })
  showTech()
}
function techJump(branch: string): void {
  chosen.pointed = branch
  techTab(branch)
}
export function techLeaf(level: number): void {
  chosen.leaf = level
  showTech()
}
export function techMargin(): void {
  chosen.margin = !chosen.margin
  showTech()
}
