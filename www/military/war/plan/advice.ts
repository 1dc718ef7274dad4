import { html, type Markup } from '../../../core/markup'
import { fmtN } from '../../../core/reign/figures'
import { hasTech } from '../../../core/reign/reforms'
import { inSouth } from '../../../core/reign/south'
import { S } from '../../../core/state'
import { _shipPower } from '../../../realm/buildings/arsenal/stock'
import { _kindLabel, kindMeta } from '../../register/kinds'
import { zsAdaptNote } from '../formations'
import { roughly } from '../known-odds'
import { grainFor } from '../quarter/costs'
import { targetOf } from '../targets'
import { _warGrainMult } from '../targets/supply'
import { warTerrTxt } from '../terrain'
import { punitiveWar } from './muster'
import { type Expected, forceOf, formation, pTxt } from './odds'
import { type CampaignPlan, commanderIn } from './plan'
import { priceOf } from './price'

// What the ministry of war has to say to a plan: each word where it can still be heeded.

/** Too few are chosen to march: there is nothing to price, and nobody to bet on. */
const nobody = ({ book }: Expected): boolean => book < 1

export function aboutMen({ men: asked }: CampaignPlan, { book, ghosts }: Expected, most: number): Markup {
  const reforms = Object.entries({ mubing: '募兵代戍', cheying: '车营合练' })
  const done = reforms.flatMap(([measure, name]) => (hasTech(measure) ? [name] : []))
  const why = done.length ? `「${done.join('」「')}」已行` : '行「募兵代戍」「车营合练」，各增三万'
  return html`<p class="note">${inSouth() ? '行在诸军' : '京营边镇'} ${fmtN(S.troops)} 万，卫所戍军另计；一役至多 ${most} 万（${why}）。${ghosts > 0 && html`<b>册上虚冒约 ${Math.round((100 * ghosts) / book)}%，实到约 ${fmtN(book - ghosts)} 万。</b>`}</p>
    ${book < asked && book >= 1 && html`<p class="note down">所选诸军实有 ${book} 万，不足原划 ${asked} 万——即按实有 ${book} 万开拔，粮饷照实数核发。要足额出师，请先勾足有兵之军。</p>`}`
}

export function aboutLeader(plan: CampaignPlan, { partyPenalty }: Expected): Markup {
  if (!partyPenalty) return html``
  const { name, faction } = commanderIn(plan)
  return html`<p class="note down">国本糜耗，党争入于军中——${name}出自${faction}，号令不一，胜率暗损${Math.round(100 * partyPenalty)}%${partyPenalty > 0.05 && '（其党魁系狱/怀恨，军心益摇）'}。中兴之君，先固国本。</p>`
}

export function aboutArmy(plan: CampaignPlan, expected: Expected): Markup {
  const target = targetOf(plan.tid)!
  const { terrNote, stratFitNote, formSig, perished, thin } = expected
  const land = html`<p class="note">地形：${warTerrTxt(target)}　敌之编成：${target.foeComp ?? '不明'}</p>`
  if (nobody(expected)) return land
  const way = perished > 0 && `${punitiveWar(plan.tid)?.terrNote}——未至敌庭，将折 ${perished} 万。`
  const warnings = [terrNote, stratFitNote, zsAdaptNote(plan.tid, formSig), way, thin && THIN].filter(Boolean) as string[]
  return html`${land}${warnings.map((line) => html`<p class="note down">${line}</p>`)}
    ${equipment(expected)}${fleet(plan, expected)}${who(expected)}${food(plan, expected)}`
}
const THIN = '粮道未固——关宁补给不足或存粮太薄，此番出征胜算大减。'
const look = (share: number): string => (share >= 0.99 ? 'note up' : 'note down')

const carriesArms = ({ eq: { need } }: Expected): boolean => Object.values(need).some((men) => men > 0)
function equipment(expected: Expected): Markup | false {
  const { need, sat } = expected.eq
  if (!carriesArms(expected)) return false
  return html`<p class="${look(sat)}">军备满足 ${Math.round(100 * sat)}%（需甲仗${need.jia}万套${need.ma > 0 && `·战马${need.ma}万匹`}·火器${need.huo}万）——不足则战力打折，军械局可补</p>
    ${sat < 0.99 && html`<p class="note">三项之中，以最缺者论。</p>`}`
}
const fleet = ({ men }: CampaignPlan, { shipK }: Expected): Markup | false =>
  shipK !== undefined &&
  html`<p class="${look(shipK)}">战船满足 ${Math.round(100 * shipK)}%（船力 ${_shipPower()} / 需 ${4 * men}）——船坞造船可补</p>`

/** The eight who send most; the others are only counted. */
function who({ units, book }: Expected): Markup | false {
  const force = forceOf(units)
  const share = book / Math.max(1, force.all)
  if (!units.length) return false
  const largest = [...units].sort((a, b) => b.men - a.men).slice(0, 8)
  const arms = Object.entries(formation(force, share)).filter(([, sent]) => sent >= 0.05)
  const sent = largest.map((unit) => `${unit.name}（${_kindLabel(unit.kind, unit)}）${fmtN(unit.men * share)}`)
  return html`<p class="note">兵种：${arms.map(([kind, men]) => `${kindMeta(kind).name}${fmtN(men)}万`).join('、')}</p>
    <p class="note">派兵：${sent.join('、')}${units.length > 8 && `，余 ${units.length - 8} 部均派`}</p>`
}
function food(plan: CampaignPlan, { book, ghosts, men }: Expected): Markup {
  const each = grainFor(plan.tid, men, _warGrainMult(plan.tid))
  const short = S.grain - priceOf(plan, book).grain < 2 * each
  return html`<p class="${short ? 'note down' : 'note'}">民夫 ${fmtN((book - ghosts) * 0.3)} 万随行转运；此后每战再耗粮约 ${each} 万石${short && '——仓中余粮不足两战，宜先筹粮'}。</p>`
}

// ---- beside the button

export function summary(plan: CampaignPlan, expected: Expected): Markup {
  const { p, eq, shipK, book } = expected
  if (nobody(expected)) return html`${foe(plan)}`
  const { silver, grain, energy } = priceOf(plan, book)
  const told = pTxt(p, plan.intel)
  const at = told.indexOf('（')
  return html`${foe(plan)}<b>${told.slice(0, at)}</b>${range(p, plan.intel)}<p>${told.slice(at)}</p>
    <dl class="rowed"><dt>太仓</dt><dd class="${S.treasury < silver && 'down'}">−${silver} 万两（存 ${fmtN(S.treasury)}）</dd>
      <dt>漕粮</dt><dd class="${S.grain < grain && 'down'}">−${grain} 万石（存 ${fmtN(S.grain)}）</dd><dt>精力</dt><dd>−${energy}</dd>
      ${carriesArms(expected) && html`<dt>军备</dt><dd class="${eq.sat < 0.99 && 'down'}">满足 ${Math.round(100 * eq.sat)}%</dd>`}
      ${shipK !== undefined && html`<dt>战船</dt><dd class="${shipK < 0.99 && 'down'}">满足 ${Math.round(100 * shipK)}%</dd>`}</dl>
    ${S.treasury < silver && html`<p class="down">国库止 ${fmtN(S.treasury)} 万两，不敷此役 ${silver} 万之费——请先筹饷，而后再誓师。</p>`}
    ${S.grain < grain && html`<p class="down">仓粮止 ${fmtN(S.grain)} 万石，不敷开拔 ${grain} 万石——请先筹粮，空仓不可兴师。</p>`}`
}
function foe({ intel, ep, foe, seems }: CampaignPlan): string {
  if (intel >= 70) return `敌军 ${foe} 万、战力 ${ep}——厂卫探实`
  return intel >= 30 ? `敌军兵力约 ${seems} 万——探报约数` : '敌军虚实 不明——细作未入'
}
function range(p: number, intel: number): Markup | false {
  if (intel < 30) return false
  const [from, to] = intel >= 70 ? [Math.round(100 * p) - 1, Math.round(100 * p) + 1] : roughly(p)
  return html`<p class="range" style="--a:${from}%;--b:${to}%"><i></i></p>`
}
