import { html, type Markup, on } from '../../../core/markup'
import { ops } from '../../../core/ops'
import { leftBehind } from '../../../core/reign/lands'
import { southernScenario } from '../../../core/reign/south'
import { stars } from '../../../core/shell/heard'
import { own, S } from '../../../core/state'
import { _fuMeta } from '../../../officials/register/prefects'
import { FOREIGN_INFO } from '../../foreign/countries'
import { holderOf } from '../standing'
import type { Page } from './card'
import { garrisonOrders, garrisonRow } from './garrison'
import { deedButton, way } from './orders'

// Prefectures that the throne's officials do not govern: how they are won, held or watched.

// ---- lost

export function lost(prefecture: string): Page {
  const { parent } = _fuMeta(prefecture)!
  const holder = holderOf(prefecture)
  const { lostTo, occupied, daxi } = S.provinces[parent] ?? {}
  const fellWithIt = holder === 'ming' && (lostTo === 'qing' || (!!occupied && !daxi)) // nobody has marked it yet
  return {
    body: html`<p class="entry red">此地陷于${holder === 'qing' || fellWithIt ? '建州' : '流寇'}——王师克复之后，府治、驻军皆可用。</p>`,
    acts: recovery(prefecture),
  }
}
/** There is one way to win it back. */
function recovery(prefecture: string): Markup | false {
  const { parent, disp } = _fuMeta(prefecture)!
  if (southernScenario() && !S.fuRaided[prefecture]) {
    const marching = { name: `誓师光复 · ${parent}`, hint: '两季两战，先破外军、再克其城', whyNot: ops.nmWhyNoMarch(parent) }
    return deedButton(marching, on('nmAttack', parent))
  }
  if (parent === '辽东' && !S.flags.liaoRetaken) return way('出师复辽', '', 'warForGo', parent)
  if (leftBehind(parent)) return way('北伐复京', '', 'warAttack', 'beifa')
  if (S.provinces[parent]?.lostTo) return way(`兴师收复 · ${parent}`, '', 'recoverProv', parent)
  const alone = holderOf(prefecture) === 'lost' || !!S.fuRaided[prefecture]
  const terms = `国库−5 · ${ops.retakingOdds(prefecture)}`
  const retaking = { name: `兴师克复 · ${disp}`, terms, hint: '兵多则胜算大', whyNot: ops.whyNoRetaking(prefecture) }
  return alone && deedButton(retaking, on('fuRaidRecover', prefecture))
}

// ---- tribes that have joined the realm

const OF_THE_FORESTS = /女真|后金|苦夷|喀尔喀|察哈尔|土默特|卫拉特|俄罗斯/
export const attached = (prefecture: string): Page => ({
  body: html`<p class="entry">诸部内附——设羁縻卫所，以故俗治其民，岁奉${OF_THE_FORESTS.test(_fuMeta(prefecture)!.parent) ? '貂皮、海东青' : '方物'}之贡。驻军镇抚，则新附益固。</p>
    <dl class="rowed">${garrisonRow(prefecture, '未驻——边圉新附，尚无定制营')}</dl>`,
  acts: garrisonOrders(prefecture),
})

// ---- another's land

export function foreign(prefecture: string): Page {
  const { parent } = _fuMeta(prefecture)!
  const target = ops.warForOf(parent)
  return {
    body: html`${strength(parent)}<p class="entry">非大明直辖——府治未开。${target && '兴师克之，其地乃入版籍。'}</p>`,
    acts: html`${ops.tiqiOrder(prefecture, 'scout')}${way(`敌情总览 · ${parent}`, '', 'selectForeign', parent)}
      ${target ? way('出 兵', '', 'warForGo', parent) : southernScenario() && html`<button class="btn" disabled>出 兵</button>`}`,
  }
}
function strength(land: string): Markup | false {
  const known = own<{ strength: string }>(FOREIGN_INFO, land)
  if (!known) return false
  const { intel = 15 } = S
  const scouted = !!S.fogLift[land]
  const sure = scouted ? '（缇骑探实）' : intel >= 70 ? '（探实）' : '（探报约数）'
  const told = intel < 30 && !scouted ? `?? 厂卫羸弱（${Math.round(intel)}）——细作未入其国` : html`${stars(known.strength)} ${sure}`
  return html`<dl class="rowed"><dt>母国国力</dt><dd>${told}</dd></dl>`
}
