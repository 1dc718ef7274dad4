import { clamp } from '../../core/keepers'
import { barred, html, type Markup, on } from '../../core/markup'
import { ops } from '../../core/ops'
import { within } from '../../core/reign/figures'
import { tip } from '../../core/shell/notice'
import { modal } from '../../core/shell/windows'
import { own, S } from '../../core/state'
import { princeAge, princes } from '../../family/children/house'
import { houses } from '../../military/nobles/house'
import { _isWuOfficial, isEunuch, isTrueEunuch } from '../../officials/register/calling'
import { moveLoyalty } from '../../officials/register/hearts'
import { nameOf } from '../../officials/register/names'
import type { OfficialRecord } from '../../officials/register/official'
import { isFree } from '../../officials/register/out-of-office'
import type { Kind } from '../form'
import type { OutingCurio } from '../memory'
import { isGenuine, mifuGoods, stateOf } from './store'

// A curio given away: the genuine one wins a heart, more so where it meets a taste; the false one is recognised at once.

interface Receiver {
  id: string
  /** title and name */
  name: string
  move: (by: number) => void
  /** too small to thank anybody */
  infant?: boolean
}
interface Circle {
  label: string
  likes: readonly Kind[]
  who: () => Receiver[]
}
const isServant = (official: OfficialRecord): boolean => isEunuch(official) || isTrueEunuch(official)
type Calling = 'wenchen' | 'wujiang' | 'neichen'
/** One man has one calling, and so one taste. */
const callingOf = (official: OfficialRecord): Calling => (isServant(official) ? 'neichen' : _isWuOfficial(official) ? 'wujiang' : 'wenchen')
const officials = (calling: Calling, without: string) => (): Receiver[] =>
  S.officials
    .filter((official) => isFree(official) && callingOf(official) === calling)
    .map((official) => ({
      id: official.id,
      name: `${official.pos || without} ${nameOf(official)}`,
      move: (by) => moveLoyalty(official, by),
    }))
const moving =
  <M extends string>(record: { [K in M]?: number }, meter: M) =>
  (by: number): void => {
    record[meter] = within((record[meter] ?? 50) + by, 0, 100) as (typeof record)[M]
  }

const CIRCLES: Readonly<Record<string, Circle>> = {
  wenchen: { label: '文 臣', likes: ['书画', '瓷器'], who: officials('wenchen', '文臣') },
  wujiang: { label: '武 将', likes: ['刀剑', '西洋奇器'], who: officials('wujiang', '武将') },
  neichen: { label: '内 臣', likes: ['金玉', '西洋奇器'], who: officials('neichen', '内侍') },
  hougong: {
    label: '后 宫',
    likes: ['金玉', '书画'],
    who: () => S.haremLadies.filter(({ dead }) => !dead).map((lady) => ({ id: lady.id, name: lady.name, move: moving(lady, 'favor') })),
  },
  huangzi: {
    label: '皇 子',
    likes: ['书画', '刀剑'],
    who: () =>
      princes().map((prince) => ({
        id: prince.id,
        name: `${prince.fiefTitle || '皇子'} ${prince.name}`,
        move: moving(prince, 'bond'),
        infant: princeAge(prince) < 5,
      })),
  },
  xungui: {
    label: '勋 贵',
    likes: ['刀剑', '金玉'],
    who: () => houses().map((house) => ({ id: house.id, name: `${house.house} ${house.name}`, move: moving(house, 'loy') })),
  },
}
const circleOf = (name: string): Circle => own(CIRCLES, name) ?? CIRCLES.wenchen!

/** the curio in hand, and among whom its receiver is looked for */
let held = 0
let circle = 'wenchen'

export function mifuGiftPick(i: number): void {
  const curio = S.mifu.goods[i]
  if (!curio) return
  held = i
  ops._seedNobles()
  const willing = Object.keys(CIRCLES).find((name) => CIRCLES[name]!.likes.includes(curio.kind) && CIRCLES[name]!.who().length)
  mifuGiftCat(willing ?? 'wenchen')
}
export function mifuGiftCat(name: string): void {
  const curio = S.mifu.goods[held]
  if (!curio) return
  circle = name
  const { who, likes } = circleOf(name)
  const all = who()
  modal({
    kind: 'gift',
    owner: curio.name,
    title: '赐予何人',
    size: 'wide',
    back: mifuGoods,
    refresh: () => mifuGiftCat(circle),
    tabs: html`${Object.entries(CIRCLES).map(tab)}`,
    body: html`<p><b>赐【${curio.name}】</b> <i class="tag">${curio.kind}</i>　${likes.includes(curio.kind) ? '正投其所好，情分更厚。' : '择人而赐，投其所好者情更厚。'}</p>
      <p class="note">${curio.ghost ? '此物真假未鉴——受赏之人是会看货的：真的，人情翻倍；假的，面上须不好看。' : '此物系真品。'}</p>
      ${all.length ? html`<div class="links given">${all.map(({ id, name }) => html`<button ${on('mifuGiftDo', id)}>${name}</button>`)}</div>` : html`<p class="empty"><span>暂无合适之人。</span></p>`}`,
    acts: html`<button class="btn" ${on('mifuGoods')}>且 收 回</button>`,
  })
}
function tab([name, { label, who }]: [string, Circle]): Markup {
  const count = who().length
  return html`<button role="tab" aria-selected="${circle === name ? 'true' : 'false'}" ${on('mifuGiftCat', name)} ${barred(count ? '' : '暂无合适之人')}>${label}<small>${count}</small></button>`
}

export function mifuGiftDo(id: string): void {
  const { who, likes } = circleOf(circle)
  const receiver = who().find((one) => one.id === id)
  if (receiver) give(held, receiver, likes, S.mifu.goods.length > 1 ? mifuGoods : () => ops.mifuCity(), '')
}

function worth(curio: OutingCurio, likes: readonly Kind[]): number {
  if (!isGenuine(curio)) return -2
  return likes.includes(curio.kind) ? 9 : 6
}
const VERDICTS: Readonly<Record<number, string>> = {
  9: '捧在手里翻过来，又翻过去，半晌才想起谢恩：「陛下怎么知道是这一样？」',
  6: '依礼谢了恩，谢得周全，回去摆在了正屋。',
  [-2]: '脸上僵了一瞬，谢得一字不差，只是转手交给随从时，快了一点。',
}
const IN_ARMS = '还不会谢恩，攥住了便不肯松手，乳母抱着他磕了头。'
function give(i: number, { name, move, infant }: Receiver, likes: readonly Kind[], onwards: () => void, measure: string): void {
  const curio = S.mifu.goods[i]
  if (!curio) return
  const by = worth(curio, likes)
  S.mifu.goods.splice(i, 1)
  move(by)
  clamp()
  ops.save()
  ops.sfx(by > 0 ? 'yinzhang' : 'luogu', 0.4)
  after = onwards
  modal({
    kind: 'given',
    title: '赐 物',
    size: 'small',
    fresh: true,
    dismiss: mifuGiven,
    body: html`<p class="read">内府捧着<b>【${curio.name}】</b>（${curio.kind}）送去了。</p>
      <p class="read">${name}${infant ? IN_ARMS : VERDICTS[by]}（${measure}${by > 0 ? `+${by}` : by}）</p>
      ${by < 0 && html`<p class="down">此物是假的——人家看得出来，也知道你看不出来。</p>`}`,
    acts: html`<button class="btn main" ${on('mifuGiven')}>${measure ? '回其档册' : S.mifu.goods.length ? '再 赐' : '回 街'}</button>`,
  })
}
let after: () => void = () => {}
export const mifuGiven = (): void => after()

// ---- from his dossier

const TASTES: Readonly<Record<Calling, string>> = {
  wujiang: '武将爱刀剑、西洋奇器',
  neichen: '内臣爱金玉、西洋奇器',
  wenchen: '文臣爱书画、瓷器',
}
export function mifuGiftFor(id: string): void {
  const official = S.officials.find((one) => one.id === id)
  if (!official) return
  const { goods } = S.mifu
  if (!goods.length) return tip('内库奇货空空——去琉璃厂鬼市或奇货铺淘换些，再来赏人。')
  modal({
    kind: 'gift for',
    owner: id,
    title: '御赐奇货',
    label: `御赐奇货 · 赐 ${official.name}`,
    back: () => ops.openOfficial(id),
    body: html`<p>自内库择一件，赐与${official.pos || '在朝'} <b>${nameOf(official)}</b>。投其所好，情分更厚：${TASTES[callingOf(official)]}。未鉴之物，真假到他手里便见分晓。</p>
      <ul class="rows">${goods.map((curio, i) => html`<li><p><b>${curio.name}</b> <i class="tag">${curio.kind}</i><small>${stateOf(curio)}</small></p><button class="btn" aria-label="赐与 ${official.name}：${curio.name}" ${on('mifuGiftForDo', i, id)}>赐与 ${nameOf(official)}</button></li>`)}</ul>`,
    acts: html`<button class="btn" ${on('openOfficial', id)}>且 收 回</button>`,
  })
}
export function mifuGiftForDo(i: number, id: string): void {
  const official = S.officials.find((one) => one.id === id)
  const curio = S.mifu.goods[i]
  if (!official || !curio) return
  S.log.push(`赐【${curio.name}】与${nameOf(official)}`)
  const receiver = { id, name: nameOf(official), move: (by: number) => moveLoyalty(official, by) }
  give(i, receiver, CIRCLES[callingOf(official)]!.likes, () => ops.openOfficial(id), '忠心')
}
