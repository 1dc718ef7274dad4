import { marked } from '../../../core/marks'
import { barred, html, type Markup, on } from '../../../core/markup'
import { ops } from '../../../core/ops'
import { fmtN } from '../../../core/reign/figures'
import { isHeld, leftBehind } from '../../../core/reign/lands'
import { northTaker } from '../../../core/reign/later-jin'
import { _provMuCap } from '../../../core/reign/population'
import { fledSouth, inSouth } from '../../../core/reign/south'
import { S } from '../../../core/state'
import { retakingOdds, whyNoRetaking } from '../../../military/raids/prefectures/retaking'
import { _rebFog, ledBy } from '../../../military/register/enemy'
import { _vetOf, VET_NAME } from '../../../military/register/quality'
import { _fuDisp, fuListOf } from '../../map/prefecture-list'
import type { ProvinceRecord } from '../province'
import { isSeized } from '../relief/record'

// What has befallen a province, and who stands in it under arms.

// ---- land that is gone

export function loss(name: string, province: ProvinceRecord): Markup | false {
  if (!isSeized(province)) return false
  const { lostTo, daxi } = province
  const why =
    lostTo === 'qing'
      ? `此地陷于建州——${name === '辽东' && !inSouth() ? '诏令不出山海关，' : ''}政令不行。`
      : daxi
        ? '此地陷于献贼伪朝——政令不行。'
        : '此地陷于贼——政令不行，吏民呼号望救。'
  const holder = lostTo === 'qing' ? '建州据城不去，筑垒久踞' : '流寇陷其省城，伪署官吏'
  return html`<section class="entry red"><p>${holder}——全省易帜，赋税漕粮俱绝，户口日耗。</p>
    <p>${why}${lostTo && '先【兴师收复】，再言施治；讨贼之师自【平叛】【移防】进出，不在此限。'}</p></section>`
}
export function occupation(name: string): Markup | false {
  if (!leftBehind(name)) return false
  return html`<section class="entry red"><p>此地已陷——州县${northTaker() === 'qing' ? '或附大顺，或奉伪清号令' : '皆附于贼'}。赋税不入，政令不行。北伐复京，方能重归版图。</p>
    <button class="btn" ${on('warAttack', 'beifa')}>北伐复京</button></section>`
}

/** Prefectures that a raid has taken, in a province that still stands. */
export function raided(name: string, province: ProvinceRecord): Markup | false {
  // 永平 is won back with the three towns that fell with it, further up
  const taken = fuListOf(name).filter((one) => S.fuRaided[one] && !S.fuCap[one] && !(one === '永平府' && S.flags.yongping))
  if (!taken.length || isSeized(province) || province.occupied) return false
  const foe = S.fuRaided[taken[0]!] === 'qing' ? '敌' : '贼'
  return html`<section class="entry red"><p>境内 <b>${taken.map(_fuDisp).join('、')}</b> 陷于${foe}——舆图易色之地，即点下方克复（本省驻军须逾一万五千、银五万）。</p>
    ${taken.map((prefecture) => html`<button class="btn" ${on('fuRaidRecover', prefecture)} ${barred(whyNoRetaking(prefecture))}>克复 ${_fuDisp(prefecture)} <small>${retakingOdds(prefecture)}</small></button>`)}</section>`
}

// ---- people and fields

export function roaming(province: ProvinceRecord): Markup | false {
  const { refugees = 0 } = province
  if (refugees <= 0 || !isHeld(province)) return false
  const count = fmtN(refugees)
  const way = refugees < 1 ? '其势尚散，赈之即安——聚过万数，方可言招抚编屯。' : '或赈中【招抚】：编义兵、授屯田，皆安身之策。迟则此辈尽为贼资。'
  return html`<section class="entry red"><h4>流民 ${count} 万</h4><p>旱蝗兵疫之后，流民 ${count} 万啸聚道路——冬则饿殍，散则为盗。速【赈灾】活之。${way}</p></section>`
}
export function capacity(name: string, { popN, popN0, kenhuang }: ProvinceRecord): Markup | false {
  if (!popN || !popN0) return false
  const most = _provMuCap(name)
  const full = popN >= 0.97 * most
  return html`<p class="note${full && ' down'}">田亩所养 ${Math.round(popN)} / ${most} 万口${kenhuang && `（已垦 ${kenhuang} 次）`}${full && ' ——户口将溢，宜垦荒或移民实边'}</p>`
}

// ---- under arms

export function garrison(name: string): Markup | false {
  const units = S.forces.ming.filter(({ prov }) => prov === name)
  return (
    units.length > 0 &&
    html`<h4>驻军</h4>${units.map(
      (
        unit,
      ) => html`<section class="entry"><h4>${unit.name}　${fmtN(unit.men)}万 · 军格${VET_NAME[_vetOf(unit)]}</h4>${bars({ 补给: unit.supply, 士气: unit.morale })}
      ${unit.note && html`<p class="note">${unit.note}</p>`}</section>`,
    )}`
  )
}
export function rebels(name: string): Markup | false {
  const band = S.forces.rebels[name]
  if (!band || band.men <= 0) return false
  const { supply = 45, support = 45, note = '流贼屯聚——裹挟饥民，所过残破。' } = band as typeof band & { note?: string }
  return html`<h4 class="down">叛军</h4><section class="entry red"><h4>${band.name}　${_rebFog(band).txt}</h4><p>渠帅 ${ledBy(band) ?? '流贼渠帅'}</p>${bars({ 补给: supply, 人心: support })}<p>${note}</p></section>`
}
const bars = (values: Readonly<Record<string, number>>): Markup =>
  html`<p class="bars">${Object.entries(values).map(([label, value]) => {
    const width = Math.min(100, Math.max(0, Math.round(value)))
    return html`<span>${label} <b>${Math.round(value)}</b><i class="meter" style="--v:${width}%"></i></span>`
  })}</p>`

/** Where the court has found refuge, its second ministries are idle no more. */
const IN_USE = '六部从前无事可办，渡江以后忙得没有椅子坐。苏松两府的粮抵得上北边两省，织机夜里也不停。'
/** … and where it sat before */
const UNDER_THE_THRONE = /^天子脚下，九门之内。粮自南来，兵向北望；/
/** What was written of a land when it was won ends with an enemy who may have been beaten since. */
const BEATEN = { jianzhouFallen: /——(然敌酋残部.*|断建州臂膀。)/, mobeiJing: /；敌酋残部远遁.*/ }
export const asItIsNow = (desc: string): string =>
  Object.entries(BEATEN).reduce((told, [mark, words]) => (marked(mark) ? told.replace(words, '。') : told), desc)

/** A long description is folded. */
export function description(province: ProvinceRecord, name: string): Markup | false {
  const written = asItIsNow(province.desc ?? '')
  const desc = fledSouth() ? (name === '南直隶' && name === ops.seatProvince() ? IN_USE : written.replace(UNDER_THE_THRONE, '旧京。')) : written
  const lines = [ops.shizaiLine(name), ops.shiguLine(name)].filter(Boolean)
  if (!desc && !lines.length) return false
  const told = html`<p class="read">${desc}</p>`
  return html`<h4>区域描述</h4>${lines.map((line) => html`<p class="note">${line}</p>`)}
    ${desc && (desc.length > 70 ? html`<details><summary>方舆志 · 展卷（约${desc.length}字）</summary>${told}</details>` : told)}`
}
