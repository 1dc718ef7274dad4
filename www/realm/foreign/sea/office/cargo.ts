import { html, type Markup, on } from '../../../../core/markup'
import { own, S } from '../../../../core/state'
import { TRADE_GOODS, type TradeGood } from '../../../buildings/trade/goods'
import { opening } from '../../../buildings/trade/routes'
import { choice } from './rules'

// Which goods fill most of the ships.

export function cargo(): Markup {
  if (opening() < 2) return html`<p class="note">海禁未开——开海之后，方可定主发之货。</p>`
  const now = S.tradeGood ?? ''
  const goods = Object.entries(TRADE_GOODS).map(([key, good]) =>
    choice(on('tradeGood', key), good.name + (key === now ? ' · 主发中' : ''), about(good), key === now),
  )
  return html`<p class="note">主发一路，市舶司每季专发该货出海：瓷稳、丝厚、茶结远人。不主发则货路杂发——无专利，亦无专险。现主发：<b>${own(TRADE_GOODS, now)?.name ?? '无（杂发）'}</b></p>
    <div class="choices">${goods}${now && html`<button class="btn" ${on('tradeGood', '')}>罢主发 · 货路杂发</button>`}</div>`
}

function about({ note, base, foreign, risk, provs }: TradeGood): string {
  const danger = risk <= 0.1 ? '低' : risk >= 0.18 ? '高' : '中'
  const esteem = foreign ? `、外夷观感+${foreign}` : ''
  return `${note}。季利足额 银${base}万${esteem} · 截洋之险${danger}（水师厚、厂卫密则减，重关则增） · 货源：${provs.join('、')}——货源之地沦陷则货路断绝`
}
