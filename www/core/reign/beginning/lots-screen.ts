import { draw } from '../../draw'
import { barred, html, type Markup, on } from '../../markup'
import { loadMeta, saveMeta } from '../../saves/record'
import { tip } from '../../shell/notice'
import { place, showPage } from '../../shell/places'
import { ifVideos } from '../../videos/offered'
import type { Difficulty, Talent } from '../record'
import { GRADE_NAME } from '../talents'
import { toTitle } from './back'
import { _talentDraftClear, _talentDraftWrite, hand, openDraw, rollTalent, rollTalentGood, whyNoReroll, whyNotAccept, withVideos } from './lots'
import { beginReign } from './making'

export function openTalentDraw(difficulty: Difficulty): void {
  const resumed = openDraw(difficulty)
  showTalentRoll()
  if (resumed && !hand.rerolls) tip(`这三签已经入册。免费次数用尽后，退出重进不能再掷${withVideos('，须看广告', '')}。`, 4200)
}

/** Draws what has changed; the lots that stay don't fall anew. */
export function showTalentRoll(): void {
  showPage(
    'beginning',
    html`<main class="stage night draw" aria-label="天命所归 · 掷签问卜" style="background-image:url(assets/title.webp)"><header></header><div class="lots" id="told" aria-live="polite"></div><div class="acts"></div></main>`,
  )
  const part = (name: string): Element => place('page').querySelector(`.draw > ${name}`)!
  draw(part('header'), shownRules())
  draw(part('.lots'), html`${hand.lots.map(shownLot)}`)
  draw(part('.acts'), shownActs())
  _talentDraftWrite()
}
function shownRules(): Markup {
  const { points } = loadMeta()
  return html`<h1>天命所归 · 掷签问卜</h1><p>天赐三签，免费三掷${withVideos('；既尽，看广告可再三掷', '')}——只是每掷皆天数，未必更佳</p>
    ${points > 0 && html`<p>累世天赋点：<b>${points}</b>，可钦点一签</p>`}`
}
function shownLot({ name, grade, desc }: Talent, slot: number): Markup {
  const written = html`<i>${GRADE_NAME[grade]}</i><b>${name}</b><small>${desc}</small>`
  if (!hand.swap) return html`<article class="lot ${grade}">${written}</article>`
  return html`<button class="lot ${grade}" ${on('swapTalentSlot', slot)}>${written}</button>`
}
function shownActs(): Markup {
  const left = hand.rerolls
  return html`<button class="btn" aria-describedby="told" ${on('reroll')} ${barred(whyNoReroll())}>${left ? `重掷三签（尚余 ${left} 回）` : '免费三掷已尽'}</button>
    ${!left && ifVideos(VIDEOS)}
    ${loadMeta().points > 0 && html`<button class="btn" ${on('pickTalentShop')}>钦点天命（耗天赋点）</button>`}
    ${hand.swap && html`<button class="btn" ${on('cancelSwapTalent')}>撤销改签（不扣点）</button>`}
    <button class="btn main" ${on('confirmTalents')} ${barred(whyNotAccept())}>领受天命</button>${!hand.swap && toTitle}`
}
const VIDEOS = html`<button class="btn" ${on('watchAdReroll3')}>看广告 · 再得三掷</button>
  <button class="btn" ${on('watchAdRerollGood')}>看广告 · 必出上签</button>
  <button class="btn" ${on('watchAdPickTalent')}>看广告 · 定向改签</button>`

export function reroll(): void {
  const refusal = whyNoReroll()
  if (refusal) return tip(refusal, 3600)
  hand.rerolls--
  hand.lots = rollTalent()
  showTalentRoll()
}
export function confirmTalents(): void {
  const refusal = whyNotAccept()
  if (refusal) return tip(refusal, 3600)
  beginReign(hand.difficulty, hand.lots, _talentDraftClear)
}

// ---- a talent that was picked takes the place of one of the three

export function swapTalentSlot(slot: number): void {
  if (!hand.swap) return
  const { talent, cost } = hand.swap
  const record = loadMeta()
  if (hand.lots.includes(talent)) return cancelSwapTalent() // a video's lots may have brought it meanwhile
  if (record.points < cost) return tip(`天赋点不足——此签须 ${cost} 点。`)
  if (cost) {
    record.points -= cost
    saveMeta()
  }
  hand.lots = hand.lots.map((lot, i) => (i === slot ? talent : lot))
  hand.swap = null
  showTalentRoll()
  tip(`天命既定：【${talent.name}】入彀${cost ? `，天赋点-${cost}` : ''}。`)
}
export function cancelSwapTalent(): void {
  if (!hand.swap) return
  const { name } = hand.swap.talent
  hand.swap = null
  showTalentRoll()
  tip(`已撤销【${name}】改签——未落签，天赋点分文未动。`)
}

// ---- what a watched video brings; it may come after the player has gone on

export function moreRerolls(count: number): void {
  hand.rerolls += count
  afterReward()
}
export function drawGoodLots(): void {
  hand.lots = rollTalentGood()
  afterReward()
}
function afterReward(): void {
  if (place('page').querySelector('.draw')) showTalentRoll()
  else _talentDraftWrite()
}
