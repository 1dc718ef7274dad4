import { barred, html, type Markup, on } from '../../../../core/markup'
import { S } from '../../../../core/state'
import { whyNoOldRoute } from '../../../buildings/trade/old-routes'
import { TRADE_ROUTES, type TradeRoute, whyNoRoute } from '../../../buildings/trade/routes'

// Where merchants sail now, and where the treasure fleets once did.

export const routes = (): Markup => html`<table class="ledger"><thead><tr><th>航线 · 货易</th><th>足额之利</th><th>状态</th></tr></thead>
  <tbody>${TRADE_ROUTES.map(routeRow)}</tbody></table>`

function routeRow(route: TradeRoute): Markup {
  const why = whyNoRoute(route)
  const brings = Object.entries(route.base).map(([what, amount]) => YIELDS[what as keyof TradeRoute['base']](amount))
  return html`<tr><th>${route.name}<small>${route.goods}</small></th><td>${brings.join('、')}</td><td>${why ? html`<span class="down">${why}</span>` : html`<b class="up">通航中</b>`}</td></tr>`
}
const YIELDS: { readonly [what in keyof TradeRoute['base']]-?: (amount: number) => string } = {
  treasury: (silver) => `银${silver}万/季`,
  grain: (grain) => `粮${grain}万石/季`,
  foreign: (esteem) => `观感+${esteem}/季`,
}

const OLD_ROUTES = [
  { id: 'guli', name: '古里（西洋大港）', goods: '胡椒、宝石' },
  { id: 'hormuz', name: '忽鲁谟斯（西洋咽喉）', goods: '珊瑚、猫眼石' },
  { id: 'aden', name: '天方（极西回回）', goods: '驼鸡、宝石' },
  { id: 'mogu', name: '木骨都束（东非）', goods: '龙涎香、没药' },
] as const

export function oldRoutes(): Markup {
  const why = whyNoOldRoute()
  return html`<p class="note">宝船停了二百年，沿途的井还叫三宝井。每复通一路，海课足额每季+3，外夷渐附，间有番舶自来。</p>
    <ul class="rows" role="none">${OLD_ROUTES.map(
      ({ id, name, goods }) =>
        html`<li role="group" aria-label="${name}"><p>${name}<small>${goods}</small></p>${
          S.flags.silkRoad?.[id]
            ? html`<b class="up">已通航——海课足额+3/季</b>`
            : html`<button class="btn" ${on('silkRoadOpen', id)} ${barred(why)}>遣敕使复通</button>`
        }</li>`,
    )}</ul>
    <p class="note">复通须：开海二重 · 水师二万 · 太仓十二万/路——宣德年间旧例，敕使、赏赉、护舶之费也。</p>`
}
