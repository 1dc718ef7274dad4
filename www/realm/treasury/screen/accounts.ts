import { barred, html, type Markup, on } from '../../../core/markup'
import { ops } from '../../../core/ops'
import { fmtN } from '../../../core/reign/figures'
import { allProvinces } from '../../../core/reign/lands'
import { fledSouth, inSouth, southernScenario } from '../../../core/reign/south'
import { whyNotDone } from '../../../core/shell/deed'
import { S } from '../../../core/state'
import { tributeDue } from '../../../military/raids/forecast'
import { avgGraft } from '../../../officials/offices/at-court'
import { repeatFactor, seizuresNow, skimmed } from '../../../officials/punishment/estimate'
import { silverFromGovernors } from '../../../officials/viceroys/quarter'
import { upkeepDue } from '../../works/after-effects'
import { lingDue } from '../../works/mausoleum'
import { deedOf } from '../acts'
import { payScale } from '../pay-scales'
import { estates, estatesName, hasGoldenFlowers, hasShops, invested } from '../purse-sources'
import { sparedOf } from '../quarter/account'
import { grownByGarrisons } from '../quarter/buildings'
import { grainNow, rottenOf } from '../quarter/granary'
import { moreMouths } from '../quarter/hoard'
import { _calcSeasonIncome, liaoLevy, saltIncome } from '../revenue'
import { _seasonPay, clanCuts, type SeasonSpending } from '../spending'

// What there is, and what this quarter does to it.

/** the quarter's account, reckoned once for the whole page */
export interface Figures {
  income: number
  spending: SeasonSpending
}
export function figuresNow(): Figures {
  const revenue = _calcSeasonIncome()
  return { income: revenue.income, spending: _seasonPay(revenue) }
}

export const accounts = (figures: Figures): Markup => html`<div class="vaults">
    <section><h4>国库 · 太仓</h4><p><b>${fmtN(S.treasury)}</b> 万两</p><p class="note">公款。养兵、给俸、赈灾皆出于此；动它须过内阁，言官史官都看着。</p></section>
    <section><h4>内库 · 内帑</h4><p><b>${S.neichu.toFixed(1)}</b> 万两</p><p class="note">体己。花它无人谏；添它靠抄没捐纳，${estatesName()}所入只够宫中吃用。</p></section>
    ${thisQuarter(figures)}
  </div>
  <p class="note moves">两库漕挪移直达：<button class="link" ${on('treasuryAct', 'jixiangAll')} ${barred(whyNotDone(deedOf('jixiangAll')!))}>内帑→太仓（尽发${Math.floor(S.neichu)}万济饷）</button>
    <button class="link" ${on('treasuryAct', 'napo')} ${barred(whyNotDone(deedOf('napo')!))}>太仓→内帑（挪15万：文官−3、民心−2）</button>
    <button class="link" ${on('treasurySection', 'grain')}>漕粮调拨 / 籴粜</button></p>
  <div class="folds">${foundingAccounts(figures)}${minorRevenues()}${confiscations()}</div>`

function thisQuarter({ income, spending: { pay, men, clanPay, ration } }: Figures): Markup {
  const tribute = tributeDue()
  const spent = pay + tribute
  const sent = fmtN(silverFromGovernors() + ops.silverFromProvinces())
  const spared = sparedOf(income - pay)
  const { names, charge } = ops.leviesDue()
  const lands = ops.landsDue().silver
  const standing = standingCharges(S.treasury + income - pay)
  const charged = fmtN(standing.reduce((sum, [, charge]) => sum + charge, 0))
  const left = fmtN(income - spent + spared + sent + lands + liaoLevy() - charge - charged)
  const parts = [`兵${men.all}万`, clanPay && `宗禄${clanPay}`, payScale().save && payScale().name].filter(Boolean).join('·')
  return html`<table class="ledger">
    <thead><tr><th colspan="2">本季实算<small>（万两·与季末结算一样算）</small></th></tr></thead>
    <tr><th>季入·田赋商税实收</th><td>${income}</td></tr>
    <tr class="why"><td colspan="2"><small>（按黄册户口、灾乱、贪墨、士绅、忠心折算${fledSouth() && '；南渡以来，连盐课在内，到库六成'}）</small></td></tr>
    <tr><th>季出·军俸基干${tribute > 0 && '+岁币'}<small>（${parts}）</small></th><td>${spent}</td></tr>
    <tr><th><b>本季盈亏（实）</b></th><td class="${income < spent && 'down'}"><b>${income >= spent && '+'}${income - spent}</b></td></tr>
    ${spared > 0 && html`<tr><th>另有·节用减亏<small>（亏空免去一成）</small></th><td>+${spared}</td></tr>`}
    <tr><th>另有·诸省官员解银<small>（督抚、布政使、知县，季末入库）</small></th><td>+${sent}</td></tr>
    ${lands !== 0 && html`<tr><th>另有·新附藩属岁入<small>（抵去驻军镇抚之费，季末入库）</small></th><td>${lands > 0 && '+'}${lands}</td></tr>`}
    ${liaoLevy() > 0 && html`<tr><th>另有·辽饷新派<small>（季末入库）</small></th><td>+${liaoLevy()}</td></tr>`}
    ${charge > 0 && html`<tr><th>另支·三饷<small>（${names}，季末出库）</small></th><td>-${charge}</td></tr>`}
    ${charged > 0 && html`<tr><th>另支·常例<small>（${standing.map((entry) => entry.join('')).join('、')}，季末出库）</small></th><td>-${charged}</td></tr>`}
    <tr><th><b>合计·季末约</b></th><td class="${left < 0 && 'down'}"><b>${left >= 0 && '+'}${left}</b></td></tr>
    ${grainRow(ration)}
  </table>`
}

/** What else goes out in every quarter; `stored`: what there is when the armies have been paid. */
const standingCharges = (stored: number): readonly (readonly [name: string, charge: number])[] =>
  (
    [
      ['爵禄', ops.stipendsDue()],
      ['诸工岁修', upkeepDue()],
      ['皇陵', lingDue()],
      ['九边官俸', southernScenario() ? 0 : ops.frontierPay().treasury],
      ['地方民政', ops.welfareDue().silver],
      ['宫府日繁', moreMouths()],
      ['金花银', hasGoldenFlowers() && stored >= 5 ? 5 : 0],
      ['市舶本金', ops.tradeCapitalDue(stored)],
      ['部务', ops.policiesDue()],
      ['委政', ops.delegationDue()],
      ['督剿', ops.suppressionsDue().silver],
      ['移民', ops.resettlementDue().silver],
      ['督造', ops.shipDue()],
      ['逋赋诸耗', ops.troublesDue()],
    ] as const
  ).filter(([, charge]) => charge > 0)

/** What comes to the granary and goes from it. Reforms, buildings and fortune have lines of their own in the report. */
function grainRow(rations: number): Markup {
  const { harvest, eaten } = grainNow()
  const [farmed, far, walls, stored] = [grownByGarrisons(), ops._garrisonGrain(), generalsInProvinces(), ops.welfareDue().grain]
  const sent = ops.landsDue().grain
  const ordered = ops.suppressionsDue().grain + ops.resettlementDue().grain
  const balance = harvest + farmed + sent - eaten - rations - far - walls - stored - ordered
  const rotten = rottenOf(S.grain + balance)
  const left = fmtN(balance - rotten)
  const share = ops.canalGrainK?.() ?? 1
  const parts = [
    `田赋本色${harvest}${share < 1 ? `·已计漕运折率${share}` : ''}`,
    farmed > 0 && `＋ 军屯${farmed}`,
    sent > 0 && `＋ 新附${sent}`,
    `− 民食${eaten}`,
    `− 军粮${rations}`,
    far > 0 && `− 远戍${fmtN(far)}`,
    walls > 0 && `− 诸总兵${walls}`,
    stored > 0 && `− 社仓${stored}`,
    ordered > 0 && `− 督剿移民${ordered}`,
    rotten > 0 && `− 霉耗${rotten}`,
  ].filter(Boolean)
  return html`<tr><th><b>漕粮·季末约</b><small>（万石：${parts.join(' ')}）</small></th><td class="${left < 0 && 'down'}"><b>${left >= 0 && '+'}${left}</b></td></tr>`
}
/** each takes ten thousand for his walls */
function generalsInProvinces(): number {
  if (!S.forces.rebels.陕西) return 0
  const walled = allProvinces().map(([name]) => name)
  return S.officials.filter(({ dead, post, postRole }) => !dead && postRole === '总兵' && walled.includes(post ?? '')).length
}

// ---- behind a fold: what explains the figures

const TREASURY_TABLE: readonly Row[] = [
  ['天下田赋', 210],
  ['盐茶课税', 62],
  ['钞关商税', 18],
  ['杂项收入', 36],
]
type Row = readonly [label: string, amount: number]

/** The dynasty's first accounts, for comparison: only the frontier's part is today's. */
function _treasuryFlavorRows({ payBase, clanPay } = _seasonPay()): { income: Row[]; expense: Row[] } {
  return {
    income: [...TREASURY_TABLE],
    expense: [
      [inSouth() ? '诸镇兵饷' : '九边军费', fmtN(Math.max(0, payBase - clanPay))],
      ['文武官俸', 62],
      ['宗室俸禄', [116, 78, 42, 26][clanCuts()]!],
      ['宫廷用度', 20],
      ['杂项支出', 28],
    ],
  }
}
const total = (rows: readonly Row[]): number => fmtN(rows.reduce((sum, [, amount]) => sum + amount, 0))

function foundingAccounts({ spending }: Figures): Markup {
  const { income, expense } = _treasuryFlavorRows(spending)
  const line = ([label, amount]: Row, i: number): Markup =>
    html`<tr><th>${income[i]?.[0]}</th><td>${income[i]?.[1]}</td><th>${label}</th><td>${amount}</td></tr>`
  return html`<details><summary>祖制大略（示意）</summary><table class="ledger founding">
      <thead><tr><th colspan="2">外库·岁入祖制大略（示意）</th><th colspan="2">外库·岁出祖制大略（示意）</th></tr></thead>
      ${expense.map(line)}
      <tr><th>合计</th><td>${total(income)}</td><th>合计</th><td>${total(expense)}</td></tr>
      <tr><th colspan="3">祖制岁计（约略之数，非本季实数）</th><td>${fmtN(total(income) - total(expense))}</td></tr>
    </table>
    <p class="note">与季末结算一两不差的，是「本季实算」；此表只供掂量轻重。</p>
    <p class="note">田赋＝各省黄册税粮 × 户口消长 × 灾乱残破 × 抗税寇势。收的是田，交的是人：在行省【劝农】，几年后才见于太仓。</p></details>`
}

function minorRevenues(): Markup {
  const yields = { 0: '旧额', 1: '+2', 2: '+5' }[estates()]
  return html`<details><summary>杂项岁利明账</summary><ul class="note">
    <li>盐课：太仓每季 <b>+${saltIncome()}</b>；三段整饬俱毕，至 +16。</li>
    <li>海贸：内帑每季 <b>+${Math.max(0, S.seaOpen - 1)}</b>；另有丝船，一季至多${'三四五'[ops.silkShips() - 3]}艘，见【疆土▾·市舶】。</li>
    <li>${estatesName()}：${estates() ? '内帑每季 ' : ''}<b>${yields}</b>；皇店榷税 <b>${hasShops() ? '+2' : '未办'}</b>；三桩买卖在股 ${invested()} 万。</li>
    <li>开矿：若令工部办「开矿榷山」，太仓每季 +5；矿在谁家坟后，谁家便来哭。</li>
    <li>盐课已算在季入之内；其余都不在内，季末各有一行。</li>
  </ul></details>`
}

function confiscations(): Markup {
  const done = seizuresNow()
  return html`<details><summary>抄家三道账</summary><ul class="note">
    <li>估赃看历年所积，不看今日贪廉：收手十年的，箱子还在。</li>
    <li>经手要漏：百官贪墨均 ${Math.round(avgGraft())}，沿途约去 <b>${Math.round(skimmed() * 100)}%</b>（至多七成半）。</li>
    <li>一季连抄，所得递减：1 / 0.6 / 0.35 / 0.2${done ? `（本季已抄 ${done} 员，下一抄按 ${10 * repeatFactor()} 成计）` : '（本季尚未动抄）'}。</li>
  </ul></details>`
}

declare module '../../../core/state' {
  interface Flags {
    /** a peace with the northern enemy that is paid for */
    qingPeace: boolean | 1
  }
}
