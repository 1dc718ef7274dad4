import { ifVideos } from '../../videos/offered'
import '../../look/leaves.css'
import { barred, html, type Markup, on, rich } from '../../markup'
import { offer, ops } from '../../ops'
import { tip } from '../../shell/notice'
import { closeModal, modal } from '../../shell/windows'
import { rewards } from '../../videos/reward'
import { _bagOnLoad, _drawAdBag, isLeftToDraw, openTreasureBag, putIntoBag, useUpTreasures } from './bag'
import { loadMeta } from './record'
import { MOST_HELD, TREASURE_SHOP, type TreasureItem } from './treasures'

// Talent points for treasures, on the title: each helps the next reign once.
const NOTHING_TO_DRAW = '器用旧藏都已备到两件——太仓、内帑、义仓三项不出广告，须以天赋点相易。'

function showTreasureShop(): void {
  if (ops._foldGate?.('秘宝阁')) return
  const { points, bag } = loadMeta()
  const held = TREASURE_SHOP.filter(({ id }) => bag[id]).map(({ id, name }) => `${name}×${bag[id]}`)
  modal({
    kind: 'treasures',
    title: '秘 宝 阁',
    size: 'wide',
    look: 'night',
    unmarked: true,
    back: leave,
    dismiss: leave,
    body: html`<p><b>累世天赋点：${points}</b>${held.length > 0 && `　囊中已备：${held.join('、')}——下局开局即启`}</p>
      <ul class="treasures twos">${TREASURE_SHOP.map(shownTreasure)}</ul>
      <p class="note">历世所积天赋点，可易前朝旧藏——所购之器，<b>下局开局自动启用，启用即耗、不复存库</b>（如军中之箭，用则须再备）。每件至多备两件。<b>启用之后，未曾重入此局便弃之（读取旧档、或另起新局），旧藏自回阁中，不致枉费。</b></p>
      ${ifVideos(shownVideo)}`,
  })
}
const shownVideo = html`<div class="btns"><button class="btn" ${on('watchAdBagDaily')}>看广告 · 随手启一件旧藏</button></div>
  <p class="note">内府旧藏颇丰，观一段广告随缘启一件，不限回数。虎符、遗甲、铁券、良师皆可能抽到。太仓遗金、内帑体己、江南义仓不出广告，须以天赋点相易。不愿观亦不碍大局。</p>`

function shownTreasure(treasure: TreasureItem): Markup {
  const { id, name, cost, desc } = treasure
  const held = loadMeta().bag[id] ?? 0
  const refusal = whyNotBuy(treasure)
  return html`<li><p><b>${name}</b>${held > 0 && html` <i>已备×${held}</i>`}<i>${cost} 点</i><small>${rich(desc)}</small></p>
    <button class="btn" aria-label="${refusal?.label ?? '购入旧藏'}：${name}" ${on('buyTreasure', id)} ${barred(refusal?.words ?? '')}>${refusal?.label ?? '购入旧藏'}</button></li>`
}
function whyNotBuy({ id, cost }: TreasureItem): { label: string; words: string } | null {
  const { points, bag } = loadMeta()
  if ((bag[id] ?? 0) >= MOST_HELD) return { label: '至多备两件', words: '此器至多备两件——旧藏虽珍，不可尽恃。' }
  return points < cost ? { label: '点数不足', words: '累世天赋点不足。' } : null
}

function buyTreasure(id: string): void {
  const treasure = TREASURE_SHOP.find((row) => row.id === id)
  if (!treasure) return
  const refusal = whyNotBuy(treasure)
  if (refusal) return tip(refusal.words)
  loadMeta().points -= treasure.cost
  putIntoBag(treasure)
  tip(`购得【${treasure.name}】——已入囊中，下局开局即启用。`)
  showTreasureShop()
}

function leave(): void {
  closeModal()
  ops.redrawTitle()
}

// ---- one for a watched video

/** What it is, and drawn into the bag. */
function drawTreasure(): string {
  const treasure = _drawAdBag(loadMeta())!
  putIntoBag(treasure)
  return `【${treasure.name}】——下局开局即启用。`
}
const videos = rewards({
  watchAdBagDaily: {
    slot: '秘宝阁 · 启旧藏',
    unwatched: '广告未观毕，旧藏未启。',
    anywhere: true,
    whyNot: () => !isLeftToDraw(loadMeta()) && NOTHING_TO_DRAW,
    grant() {
      tip(`旧藏既得：${drawTreasure()}`, 3600)
      showTreasureShop()
    },
    late: () => tip(`秘宝阁广告之赏已补领：${drawTreasure()}`, 4200),
  },
})

const operations = { showTreasureShop, buyTreasure, openTreasureBag, _bagOnLoad, useUpTreasures, TREASURE_SHOP }
offer(operations)
type Operations = typeof operations
type Videos = typeof videos
declare module '../../ops' {
  interface Ops extends Operations, Videos {}
}
