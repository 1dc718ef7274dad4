import { html, type Markup, on } from '../../../core/markup'
import { ops } from '../../../core/ops'
import { tip } from '../../../core/shell/notice'
import { closeModal, modal } from '../../../core/shell/windows'
import { ifVideos } from '../../../core/videos/offered'
import { rewards } from '../../../core/videos/reward'
import { _wenkeLast, type Drawn, draw, drawnToday, nameOfSign } from './draw'
import { _wenkeRec } from './record'
import { WENKE_SIGNS } from './signs'

function showWenKe(): void {
  const { streak, seen, free, ad } = _wenkeRec()
  modal({
    kind: 'divination',
    title: '文 王 课',
    label: '文王课 · 每日一占',
    look: 'night',
    dismiss: leave,
    body: html`<h3>文王课 · 每日一占</h3>
      <p class="read">案上一只旧签筒，十二支签，支支磨得发亮。每日可占一签${ifVideos(html`，观片花再占一签`)}；签有高下，皆有小益。</p>
      <p>连签 <b>${streak}</b> 天（3天·5天·7天各有赏，断签则重计） · 集卦 <b>${Object.keys(seen).length}/${WENKE_SIGNS.length}</b>（集齐十二卦，天赋点+5，局中另藏史馆；未得之卦更易占得，不会永远差一卦）</p>
      <ul class="signs">${WENKE_SIGNS.map(({ n }) => html`<li class="${!seen[n] && 'lost'}">${seen[n] ? n : '？'}</li>`)}</ul>
      <p class="note">签益在局外都折成天赋点，一点不少。天赋点可在「天赋树」里修习，来世开局便用得上。</p>
      ${free > 0 && html`<p class="note">今日免费一签已占过${_wenkeLast && `：${_wenkeLast}`}——明日再来。</p>`}
      ${ad > 0 && html`<p class="note">片花之签今日已占——一日一回，明日再请。</p>`}`,
    acts: html`<button class="btn${free > 0 && ' main'}" ${on('closeWenKe')}>收签筒<small>明日再来</small></button>
      ${!ad && ifVideos(way('观片花 · 再占一签', '签益倍于首占', on('watchAdWenKe')))}
      ${!free && html`<button class="btn main" ${on('drawWenKe', false)}>净手 · 占今日一签<small>免费 · 每日一回</small></button>`}`,
  })
}
const way = (words: string, hint: string, does: Markup): Markup => html`<button class="btn" ${does}>${words}<small>${hint}</small></button>`

function leave(): void {
  closeModal()
  ops.redrawTitle()
}

const DRAWN = { free: '今日免费一签已占。', ad: '今日片花之签已占。' }

function drawWenKe(isAd: boolean): void {
  if (drawnToday(isAd)) return tip(isAd ? DRAWN.ad : DRAWN.free)
  showDrawn(draw(isAd), isAd)
}
function showDrawn({ sign, gift, row, set, record }: Drawn, isAd: boolean): void {
  modal({
    kind: 'sign',
    title: '文 王 课',
    label: `文王课 · ${isAd ? '再占' : '今日一占'}`,
    size: 'small',
    look: 'night',
    dismiss: leave,
    body: html`<h3>文王课 · ${isAd ? '再占' : '今日一占'}</h3>
      <p class="drawn"><b>${nameOfSign(sign)}</b></p><p class="read">${sign.t}</p>
      <p>签验：${gift}</p>
      ${row && html`<p>【连签之赏】${row}</p>`}${set && html`<p>【集卦之赏】${set}</p>`}
      <p class="note">连签 ${record.streak} 天 · 集卦 ${Object.keys(record.seen).length}/${WENKE_SIGNS.length}</p>`,
    acts: html`<button class="btn main" ${on('closeWenKe')}>叩谢<small>收签入怀</small></button>`,
  })
}

const videos = rewards({
  watchAdWenKe: {
    slot: '文王课 · 再占一签',
    unwatched: '片花未观毕，签筒不响。',
    anywhere: true,
    whyNot: () => drawnToday(true) && '今日片花之签已占——明日再请。',
    grant: () => drawWenKe(true),
    late() {
      const { sign, gift, row, set } = draw(true)
      tip(`文王课之签已补占：${[nameOfSign(sign) + sign.t, gift, row, set].filter(Boolean).join('　')}`, 5200)
    },
  },
})

export const divination = { showWenKe, drawWenKe, closeWenKe: leave }
export type DivinationVideos = typeof videos
