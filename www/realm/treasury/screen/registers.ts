import { html, type Markup, on } from '../../../core/markup'
import { southernScenario } from '../../../core/reign/south'
import { shownDeed } from '../../../core/shell/deed'
import { payScale } from '../pay-scales'
import { clanCuts } from '../spending'
import type { Figures } from './accounts'
import { ordered } from './deeds'

// Where the money comes from, decrees for all provinces at once, and what clan and officials cost.

export function registers(): Markup {
  if (southernScenario()) return html`<div class="links registers"><button ${on('showNmProvRevenue')}>分省黄册 · 哪几省还在交钱</button></div>`
  return html`<div class="links registers">
    <button ${on('showHuangce')}>分省黄册 · 钱从哪省来、在哪省漏</button>
    <button ${on('showCaoyun')}>漕运总督府 · 河漕/漕帮/漕船</button>
    <button title="每省国库2万，共精力4：城防+0.2、动乱−1（一年一行）" ${on('xiuAllProvinces')}>通饬缮城 · 诸省一体</button>
    <button title="每省国库12万、漕粮20万石，三省费精力1：田亩+6%，新田三年不税（一年一行）" ${on('kenAllProvinces')}>通饬垦荒 · 诸省一体</button>
    <button title="赈济、劝学交部代办，每季具报" ${on('showWeizheng')}>委政于部 · 诸事代办</button>
  </div>`
}

export const stipends = ({
  spending,
}: Figures): Markup => html`<p class="note">本季宗禄 <b>${spending.clanPay}</b> 万两。裁减已至 ${clanCuts()}/3——常朝亦可议裁${!southernScenario() && '；裁到第三级，【宗藩】里便可令旁支出继'}。</p>
  <div class="twos">${ordered('clanCut')}
    ${shownDeed(on('showPayScale'), {
      name: `俸禄则例 · ${payScale().name}`,
      hint: '加俸/足俸/折色/减俸/倍俸五档——费多少银、养多少廉，明写于彼（一年一议）',
    })}</div>`
