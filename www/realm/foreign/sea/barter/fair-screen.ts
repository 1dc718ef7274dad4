import '../sea.css'
import { barred, html, type Markup, on } from '../../../../core/markup'
import { modal } from '../../../../core/shell/windows'
import { forgetWith } from '../../../../core/state'
import { opening } from '../../../buildings/trade/routes'
import { silkShips } from '../../../buildings/trade/silk-ships'
import { dominionOf } from '../../names'
import { _batchDeal, hasContract, landsAtFair, selected, whyNoContract, whyNotBought, whyNotSold } from './fair'
import { grainPrices, hasTraded, shipsSent } from './market'

// The fair: every land with its one deal. A press on its mark takes it into the common deal; a press on the land itself
// shows beside the thumb what can be done with it alone.

let chosen = ''
forgetWith(() => {
  chosen = ''
})

export function showBarterBatch(): void {
  const lands = landsAtFair()
  if (!lands.includes(chosen)) chosen = lands[0] ?? ''
  const taken = selected()
  const contracts = lands.filter(hasContract).length
  modal({
    kind: 'fair',
    title: '诸番互市 · 一会总揽',
    size: 'wide',
    look: 'fair',
    refresh: showBarterBatch,
    body: html`<p class="note">勾选诸国，一按总成；点国名，可单市、籴粮、约为常市。丝绸船本季已发 <b>${shipsSent()}/${silkShips()}</b> 艘，先选者先得${opening() < 2 && '；海禁未开，远国只粜粮'}。籴粮与点开该国同价，一季一国一市。常市现有 <b>${contracts}</b> 约，季末按立约先后自行成交，船尽则候下季。</p>
      <ul class="stalls">${lands.map((land) => stall(land, taken))}</ul>`,
    acts: html`${chosen && deeds(chosen)}
      <button class="btn" ${on('showTrade')}>返回市舶司</button>
      <button class="btn main told" ${on('barterBatchGo')} ${barred(taken.length ? '' : '未选任何一国。')}>悉数成交所选<small>${taken.length ? `已选 ${taken.length} 国` : '未选任何一国。'}</small></button>`,
  })
}
export function barterLook(land: string): void {
  chosen = land
  showBarterBatch()
}

function stall(land: string, taken: readonly string[]): Markup {
  const { label, text } = _batchDeal(land)
  const done = hasTraded(land)
  const isTaken = taken.includes(land)
  const status = dominionOf(land)?.status
  const standing = status && (status === 'vassal' ? '（藩属）' : '（开港）')
  return html`<li class="${land === chosen && 'on'}"><button class="tick" role="checkbox" aria-checked="${String(isTaken)}" aria-label="${land}：${isTaken ? '已选✓' : '选入总会'}" ${on('barterSelTg', land)}></button>
    <button aria-pressed="${String(land === chosen)}" ${on('barterLook', land)}><b>${done && '✅ '}${land}${standing}</b> · ${label}${hasContract(land) && html` <i class="tag">常市</i>`}<small>${done ? '本季已市' : text.replace(/（.*/, '')}</small></button></li>`
}

const CONTRACT = '约为常市：自是每季季末，市舶司照此货类代为成交，季结单列以闻；兵起则约自罢——当季已亲自成交的，不再代办'
function deeds(land: string): Markup {
  const { label, text } = _batchDeal(land)
  const { buy } = grainPrices(true)
  const sold = whyNotSold(land)
  const bought = whyNotBought(land)
  const bound = hasContract(land)
  const unbound = whyNoContract(land)
  return html`<p class="note"><b>${land}</b> · ${label}<br>${sold || text}</p>
    <div class="twin"><button class="btn" ${on('barterExecGo', land)} ${barred(sold)}>成交</button>
    <button class="btn" ${on('barterExecBuyGo', land)} ${bought ? barred(bought) : html`title="国库-${buy}万 → 粮+30万石（与点开该国互市同价，一季一国一市）"`}>籴粮-${buy}万</button></div>
    <button class="btn told ${bound && 'danger'}" ${on('barterAutoTg', land)} ${unbound ? barred(unbound) : html`title="${CONTRACT}"`}>${bound ? '常市中·再点罢约' : '约为常市'}<small>${unbound || (bound ? '罢约之后，仍可逐季自市' : '每季季末自动成交，兵起则约自罢')}</small></button>`
}
