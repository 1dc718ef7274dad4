import { html, type Markup } from '../../../core/markup'
import { fmtN } from '../../../core/reign/figures'
import { _mingTotalPop, _recruitHardCap, _recruitSoftCap } from '../../../core/reign/population'
import { inSouth } from '../../../core/reign/south'
import { S } from '../../../core/state'
import { type SeasonSpending, toldSurcharge } from '../../../realm/treasury/spending'
import { _effectiveTroops } from '../../register/counting'
import { _forceLack, campaignsDrawn } from '../../register/strength'
import { supplyToCome } from '../quarter/armies'
import { buttonForAll } from './shown'

// What the whole army comes to: the figures above the list, what will not wait at its head, and the rest to be looked up.

const average = (key: 'supply' | 'morale'): number => {
  const { ming } = S.forces
  return ming.length ? Math.round(ming.reduce((sum, unit) => sum + (unit[key] || 0), 0) / ming.length) : 0
}
const unpaid = (supply: number): boolean => supply < 40 || S.forces.ming.some((unit) => unit.supply < 30)

export function figures(spending: SeasonSpending): Markup {
  const { men, pay, payTroops, payBase, clanPay, ration } = spending
  const supply = average('supply')
  const army = Math.round(S.army ?? 60)
  const afield = fmtN(campaignsDrawn().reduce((sum, drawn) => sum + Object.values(drawn).reduce((all, number) => all + number, 0), 0))
  const kinds = `步${men.bu} · 骑${men.qi} · 水${men.shui}${men.pao > 0 ? ` · 炮${men.pao}` : ''}`
  return html`<p class="sumline">天下册载约 <b>${men.all}</b> 万（${kinds}，含在途${afield > 0 && `，出征的 ${afield} 万另计`}）。顶栏的兵是${inSouth() ? '行在诸军' : '京营与九边'}，现 ${fmtN(S.troops)} 万。
    诸军均补给 <b class="${supply < 40 && 'down'}">${supply}</b> · 均士气 <b>${average('morale')}</b> · 军心 <b class="${army < 40 && 'down'}">${army}</b> · ${armsQuality()}
    ${unpaid(supply) && html`<b class="down">欠饷在即！</b>`}本季饷银约 <b>${fmtN(pay)}</b> 万两（兵饷${fmtN(payTroops)}${toldSurcharge(spending)}+基干${fmtN(payBase)}${clanPay !== 0 && `·宗禄${fmtN(clanPay)}`}）· 军粮约 <b>${fmtN(ration)}</b> 万石</p>`
}
function armsQuality(): Markup {
  const quality = Math.round(S.armsQ)
  if (quality < 40) return html`军械成色 <b class="down">${quality}</b> <span class="down">窳败——阵前炸膛，速赴军械局开炉！</span>`
  return html`军械成色 <b>${quality}</b>${quality < 55 && html` <span class="amber">渐锈，宜整</span>`}。`
}

/** Above the units: who lacks men, and how many the realm can still bear. */
export function urgent(): Markup {
  const strength = _effectiveTroops()
  const ceiling = _recruitHardCap()
  const lacking = S.forces.ming.map((unit) => [unit.name, _forceLack(unit)] as const).filter(([, lack]) => lack >= 0.5)
  return html`${lacking.length > 0 && missing(lacking)}
    ${
      strength >= ceiling
        ? html`<p class="note"><b class="down">营伍 ${strength} 万已达兵力上限（约 ${ceiling} 万，以天下户口 ${_mingTotalPop()} 万为据，含征募在途）——须先【裁军遣散】方可再征。</b></p>`
        : strength >= _recruitSoftCap() && html`<p class="note amber">营伍 ${strength}/${ceiling} 万渐近上限（上限随户口消长），再征须量饷而行。</p>`
    }`
}
/** With more of them the list would hide the armies themselves. */
const NAMED = 12
function missing(lacking: readonly (readonly [name: string, lack: number])[]): Markup {
  const all = fmtN(lacking.reduce((sum, [, lack]) => sum + lack, 0))
  const others = lacking.length > NAMED && `等${lacking.length}军，共缺${all}万`
  return html`<div class="missing"><p class="note"><b class="down">缺额：${lacking
    .slice(0, NAMED)
    .map(([name, lack]) => `${name}缺${lack}万`)
    .join('、')}${others}</b>——点下方该军【补员/勾补】征补归伍（卫所军户抽丁，费从屯田），勿令空营遇警。</p>
    ${buttonForAll('forceReinAll', '通饬补缺')}</div>`
}

/** the sum itself, which is right whatever becomes of the levies */
function forecast(): string {
  const supply = supplyToCome()
  const way = supply > 0 ? '等不及的那一军，给它专粮、专饷。' : supply < 0 ? '先节饷，或裁军。' : '要抬补给，请发饷。'
  return `照眼下的银粮，季末诸军补给 ${supply < 0 ? '−' : '+'}${Math.abs(supply)}。${way}`
}

/** How pay, supply and recruiting hang together. */
export function rules(): Markup {
  return html`<details id="forceRules"><summary>养兵须知：${forecast()}</summary>
    <p class="read note"><b>国库有银，营里未必有粮</b>：补给季末按太仓盈虚自行消长。抬补给→发粮/发饷；抬士气→发饷、打胜仗、督师得人。裁军可减季饷。</p>
    <p class="read note">军心，便是【天下大势】里的「军队」。低于四十，营伍易哗。</p>
    <p class="read note">兵力上限 ${_recruitHardCap()} 万 · 现伍 ${_effectiveTroops()} 万——经制募兵补伍受此闸；卫所勾补、军户抽丁不在此限。上限自户口与疆土而出，拓地、清军户、兴屯田皆可拓之。</p>
    ${formation()}
    <p class="read note">征兵、移防、裁撤，舆图上点开行省也办得到。银粮当场付讫，新兵下季末入伍，跨省之军下季末到防；调不动时会说明缘由：在途已满、无兵可调，或银粮不足。野战军用【裁军遣散】，卫所用其行内的【裁】；戍兵裁得太薄，盗匪就来了。</p>
    <p class="read note amber">海贸、朝贡进太仓，军饷也从太仓出。兵冗则季饷吃光盈余，营中仍欠——先裁后补，或专饷救急。欠饷既久则士气渐堕。</p></details>`
}

function formation(): Markup | false {
  const foot = fmtN(S.forces.ming.reduce((sum, unit) => sum + (unit.kind === 'bu' ? unit.men : 0), 0))
  if (foot <= 0) return false
  const held = fmtN(S.arms.huo)
  const need = fmtN(foot * 0.4)
  const ready = held >= need
  return html`<p class="read note${ready && ' up'}">【神机步营】随征之军步卒逾四成、且武库火器足随征步卒四成者，自成此阵——鸟铳齐射，敌阵易崩。今武库火器 ${held} 万 · 天下步卒 ${foot} 万（悉数尽征需火器 ${need} 万）——${
    ready ? html`<b>已足，出征即成</b>` : html`<b>不足</b>，军械局造械、澳门购炮可补`
  }。然火器有短：雨雪浸药则齐射难发、铳炮或阵前炸膛、铅药用一回少一回、敌骑奔突则难取准——利器可恃，不可尽恃。</p>`
}
