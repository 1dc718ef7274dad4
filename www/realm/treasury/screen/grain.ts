import { html, type Markup, on } from '../../../core/markup'
import { heldProvinces } from '../../../core/reign/lands'
import { reported } from '../../../core/reign/reported'
import { shownDeed } from '../../../core/shell/deed'
import { buyGrain, sellGrain } from '../acts/grain'
import { ordered } from './deeds'

export const grain =
  (): Markup => html`<p class="note">四方丰歉不一，仰漕仓移粟相济。每拨一处：发粮二十万石、转输折耗四万石——该省动乱−8、民心+1。陈粮日积则霉蛀，粟贵流通。</p>
  <div class="twos">${_tiaoliangRows()}${shownDeed(on('diliang'), buyGrain())}${ordered('huguan')}${shownDeed(on('tiaoliangSell'), sellGrain())}</div>`

/** The four most restless provinces can be sent grain. */
function _tiaoliangRows(): Markup {
  const restless = heldProvinces()
    .filter(([, { offmap }]) => !offmap)
    .sort(([a, one], [b, other]) => reported(b, other).unrest - reported(a, one).unrest)
    .slice(0, 4)
  if (!restless.length) return html`<p class="note">四方粗安，无可调之处。</p>`
  return html`${restless.map(([name]) => ordered(`tiao|${name}`))}`
}
