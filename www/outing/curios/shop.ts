import { stampNow } from '../../core/calendar'
import { clamp } from '../../core/keepers'
import { barred, html, type Markup, on } from '../../core/markup'
import { ops } from '../../core/ops'
import { shuffle } from '../../core/random'
import { fmtN } from '../../core/reign/figures'
import { tip } from '../../core/shell/notice'
import { modal } from '../../core/shell/windows'
import { S } from '../../core/state'
import type { Kind } from '../form'

// The curio shop: three things a quarter, all sworn to be genuine. The words of a false one hold a doubt.

const GOODS: readonly (readonly [kind: Kind, price: number, name: string, words: string, real: boolean])[] = [
  ['刀剑', 1.5, '雁翎腰刀', '刀背有一道旧伤，是替主人挡下的', true],
  ['刀剑', 2, '百炼长刀', '抽出三寸，满屋的人往后让了一步', true],
  ['书画', 1, '倪云林溪亭图', '纸是旧的，墨香却新得扑鼻', false],
  ['书画', 2.5, '沈石田秋林策杖图', '树干上那几笔苍皮，别人学了一百年', true],
  ['书画', 0.8, '文家小楷扇面', '二百一十四字，没有一笔偷懒', true],
  ['瓷器', 2.5, '宣窑青花缠枝莲罐', '青得发黑的地方，摸着微微凹下去', true],
  ['瓷器', 1.5, '成窑葡萄杯', '掌柜说出自宫里，宫里的杯子可没有把', false],
  ['瓷器', 1.2, '德化白瓷观音', '举到灯前，指尖透着光', true],
  ['金玉', 1.2, '汉玉蝉', '沁色上下一般匀，像在缸里泡足了日子', false],
  ['金玉', 2, '陆子冈白玉簪', '簪头一朵玉兰，看不见的背面也刻完了', true],
  ['金玉', 1.5, '赤金嵌宝小塔', '压手，敲一敲，里头却有回音', false],
  ['西洋奇器', 2.5, '自鸣小钟', '一刻一响，隔壁铺子照着它开饭', true],
  ['西洋奇器', 1.5, '千里镜', '正阳门楼上的瓦，一片一片数得清', true],
  ['西洋奇器', 1.2, '三棱玻璃', '放在日头底下，地上多出一道虹', true],
]
const SLOTS = 3

/** The shop has new things every quarter; what he owns already hangs there only when nothing else is left. */
export function stockShop(): void {
  if (S.mifu.qihuo?.q === stampNow()) return
  const owned = [...S.mifu.chenshe, ...S.mifu.goods.map(({ name }) => name)]
  const isOwned = (row: number): number => Number(owned.includes(GOODS[row]![2]))
  const rows = shuffle([...GOODS.keys()])
    .sort((a, b) => isOwned(a) - isOwned(b))
    .slice(0, SLOTS)
  S.mifu.qihuo = { q: stampNow(), items: rows.map((row) => ({ row })) }
}
const offers = () => (S.mifu.qihuo?.items ?? []).flatMap((item) => (GOODS[item.row] ? [{ item, goods: GOODS[item.row]! }] : []))
export const unsold = (): number => offers().filter(({ item }) => !item.sold).length

export function mifuQihuo(): void {
  modal({
    kind: 'curio shop',
    title: '琉璃厂 · 奇货铺',
    size: 'wide',
    back: () => ops.mifuCity(),
    refresh: mifuQihuo,
    body: html`<p>「本店的东西，假一赔十。」掌柜说完，看了看天，没有说赔十个什么。</p>
      <p class="note">内帑 ${fmtN(S.neichu)} 万。买下的都未经鉴定：自己留着，有老掌眼来看；赏给了人，看他的脸色便知——真的，人情翻倍；假的，面上须不好看。</p>
      <ul class="rows">${offers().map(offer)}</ul>`,
    acts: html`${S.mifu.goods.length > 0 && html`<button class="btn" ${on('mifuGoods')}>去看内库奇货</button>`}<button class="btn main" ${on('mifuCity')}>回 街</button>`,
  })
}
function offer({ item, goods: [kind, price, name, words] }: ReturnType<typeof offers>[number], slot: number): Markup {
  if (item.sold) return html`<li class="gone"><p><b>${name}</b><small>已为你所得</small></p></li>`
  const poor = S.neichu < price
  return html`<li><p><b>${name}</b> <i class="tag">${kind}</i><small>${words}。作价 ${price} 万（内帑）</small></p>
    <button class="btn" aria-label="买下 ${name}" ${on('mifuBuyShop', slot)} ${barred(poor ? '内帑不足。' : '')}>${poor ? '内帑不足' : '买 下'}</button></li>`
}

export function mifuBuyShop(slot: number): void {
  const found = offers()[slot]
  if (!found || found.item.sold) return
  const [kind, price, name, , real] = found.goods
  if (S.neichu < price) return tip('内帑不足。')
  S.neichu = fmtN(S.neichu - price)
  found.item.sold = 1
  S.mifu.goods.push({ kind, name, real, ghost: true })
  clamp()
  ops.save()
  ops.sfx('yinzhang', 0.4)
  tip(`得【${name}】。掌柜赌咒说是真的，到底未经鉴定。已入内库：文臣爱书画瓷器、武将爱刀剑西洋器、内臣爱金玉洋货。`, 4200)
  mifuQihuo()
}
