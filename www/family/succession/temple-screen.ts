import './temple.css'
import { barred, html, type Markup, on } from '../../core/markup'
import { offer } from '../../core/ops'
import { type Deed, shownPrice, whyNotDone } from '../../core/shell/deed'
import { modal } from '../../core/shell/windows'
import { S } from '../../core/state'
import { ifVideos } from '../../core/videos/offered'
import { _tm, _tmAdd, type TempleSeat } from './temple'
import { isHalved, SACRIFICES, type Sacrifice, tmJisi } from './temple-sacrifices'

// The nine seats, left and right as they stand, and what can be offered before them.

function showTaimiao(): void {
  const { seats, tiao } = _tm()
  const first = seats.find(({ gen }) => gen === 0)?.name
  const founded = first && html`，${first}${first.endsWith('祖') && '再造社稷，'}同不祧`
  modal({
    kind: 'temple',
    title: '太 庙<small> · 九 庙</small>',
    label: '太庙 · 九庙',
    size: 'wide',
    look: 'temple',
    refresh: showTaimiao,
    body: html`<p class="read">天子九庙，左昭右穆——太祖、成祖永世不祧${founded}；余者亲尽则祧，迁于祧庙，礼不废而席不滥。</p>
      <div class="rows-of-tablets">${row('左 · 昭', seats, 0)}${row('右 · 穆', seats, 1)}</div>
      ${tiao.length > 0 && html`<h4>祧庙（亲尽迁此，香火如故）</h4><p class="read">${tiao.map(({ name }) => name).join(' · ')}</p>`}
      <p class="note">正席 ${seats.length}/9 · 祧庙 ${tiao.length} 主。祭祀之典：小祭岁一行、大祭五载一行（或灭国大捷即举）、祭天岁一举——敬天法祖，所以收朝野之心也。</p>`,
    acts: html`${sacrifice('tian')}${isHalved() && ifVideos(half())}${sacrifice('big')}${sacrifice('small')}`,
  })
}

const row = (side: string, seats: readonly TempleSeat[], parity: number): Markup =>
  html`<section><h4>${side}</h4><ol>${seats.filter((_, i) => i % 2 === parity).map(tablet)}</ol></section>`
function tablet({ name, forever, gen }: TempleSeat): Markup {
  const waits = gen !== undefined && gen === S.flags.taishang?.gen // he lives
  const told = waits ? '虚席以待' : forever && '永世不祧'
  return html`<li class="${!!forever && 'forever'}"><b>${name}</b>${!!told && html`<small>${told}</small>`}</li>`
}

function sacrifice(kind: Sacrifice): Markup {
  const deed: Deed = SACRIFICES[kind]()
  const why = whyNotDone(deed)
  return html`<button class="btn told" ${on('tmJisi', kind)} ${barred(why)}>${deed.done && '✓ '}${deed.name}<small>${why || html`${deed.price && `${shownPrice(deed.price)} · `}${deed.hint}`}</small></button>`
}
const half = (): Markup =>
  html`<button class="btn told" ${on('tmJisiAd')}>看广告 · 大祭减半<small>太常寺鸠工庀材，费减半：银50万 · 粮15万石，效同大祭</small></button>`

const operations = { _tm, _tmAdd, showTaimiao, tmJisi }
offer(operations)
type Operations = typeof operations
declare module '../../core/ops' {
  interface Ops extends Operations {}
}
