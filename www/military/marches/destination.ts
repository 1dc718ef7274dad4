import { stampNow } from '../../core/calendar'
import { draw } from '../../core/draw'
import { clamp } from '../../core/keepers'
import { barred, html, type Markup, on, typing } from '../../core/markup'
import { ops } from '../../core/ops'
import { fmtN } from '../../core/reign/figures'
import { _domMingLand } from '../../core/reign/lands'
import { reported } from '../../core/reign/reported'
import { pay, whyNotPaid } from '../../core/shell/deed'
import { tip } from '../../core/shell/notice'
import { closeModal, modal } from '../../core/shell/windows'
import { forgetWith, own, S } from '../../core/state'
import { dominionOf, domKey } from '../../realm/foreign/names'
import { animateTroop } from '../../realm/foreign/token'
import { _provLost } from '../armies/falling/lost'
import { toPanel } from '../armies/recruiting/places'
import type { ArmyUnit } from '../register/army'
import { unitOf } from '../register/doors'
import { dueAt } from '../register/due'
import { _kindLabel, cavalryOf } from '../register/kinds'
import { _marchCost, _marchDestList, type RouteCost, type Stages, stagesFrom } from './roads'
import { feelDrained, isCore, isDrained, LEAST, leavesNone, MARCH_MAX_PENDING, type Route, routeOf, setOut, spareOf } from './setting-out'
import { showTroopMove } from './troop-move'

// Where a unit shall go, how many of its men, and what that takes: always in sight beside the places.

interface Plan {
  from: string
  unitId: string
  /** troops were asked for by this land: it is the only choice */
  fixedTo?: string
  to?: string
  men: number
  whole: boolean
  stages: Stages
}
let plan: Plan | undefined
forgetWith(() => {
  plan = undefined
})
const marching = (): ArmyUnit | undefined => {
  const unit = unitOf(plan?.unitId)
  return unit && unit.prov === plan?.from ? unit : undefined
}

export function showMarchDest(from: string, unitId: string, fixedTo?: string): void {
  const land = domKey(from)
  const unit = unitOf(unitId)
  if (!unit || unit.prov !== land) return tip('该部不在此地。')
  const most = spareOf(unit)
  if (most < LEAST) return tip('基干须留，无可再调。')
  const to = fixedTo && domKey(fixedTo)
  plan = { from: land, unitId, fixedTo: to, to, men: Math.min(2, most), whole: false, stages: stagesFrom(land) }
  drawDestinations()
}

function drawDestinations(): void {
  const unit = marching()
  if (!plan || !unit) return
  const { from, fixedTo, to, men, whole } = plan
  const most = spareOf(unit)
  const places = placesFor(unit)
  const lands = places.filter(({ land }) => dominionOf(land))
  const provinces = places.filter((place) => !lands.includes(place))
  modal({
    kind: 'march-to',
    owner: `${from} ${unit.id}`,
    title: `${unit.name} · 移防`,
    size: 'wide',
    look: 'flanked marching',
    lit: to ?? from,
    back: () => showTroopMove(fixedTo ?? from),
    refresh: drawDestinations,
    body: html`<label class="levy"><span>调兵数量（可调至多 ${most} 万）</span><b></b><input type="range" min="1" max="${steps(most)}" value="${steps(whole ? most : men)}" aria-label="调兵数量" ${typing('sizeMarch')}></label>
      ${!isCore(unit) && html`<button class="btn told" aria-pressed="${String(whole)}" ${on('marchWhole')}>整建制开拔<small>全营 ${fmtN(unit.men)} 万悉数开拔——番号、士气、补给、甲仗随军，不拆不并（基干不留，费加三成）</small></button>`}
      ${(!fixedTo || provinces.length > 0) && html`<h4>大明行省</h4>${provinces.length ? html`<div class="choice">${provinces.map(placeButton)}</div>` : html`<p class="note">无可达（水军须沿海）。</p>`}`}
      ${lands.length > 0 && html`<h4>新附 / 藩属</h4><div class="choice">${lands.map(placeButton)}</div>`}`,
    acts: html`<div class="chance"></div><div class="give"></div>`,
  })
  marchPlanRefresh()
}

/** The slider counts in steps of five thousand, so that its end is everyone who can go. */
const steps = (men: number): number => Math.ceil(men / LEAST)

interface Place {
  land: string
  cost: RouteCost
}
/** the nearest first */
function placesFor(unit: ArmyUnit): Place[] {
  const { from, fixedTo, stages } = plan!
  const open = (fixedTo ? [fixedTo] : _marchDestList()).filter((land) => land !== from && !_provLost(land) && !ops.nmProvBlock?.(land))
  const places = open.flatMap((land): Place[] => {
    const cost = _marchCost(from, land, 1, unit.kind, cavalryOf(unit), stages)
    return cost ? [{ land, cost }] : []
  })
  return places.sort((a, b) => a.cost.hops - b.cost.hops)
}
function placeButton({ land, cost: { hops, seasons } }: Place): Markup {
  const joined = dominionOf(land)
  const province = own(S.provinces, land)
  const restless = !joined && !!province && reported(land, province).unrest >= 60
  const mark = restless ? html`<b class="down">（动乱高）</b>` : joined && (_domMingLand(joined) ? '（新附）' : '（藩属）')
  return html`<button class="btn" aria-pressed="${String(land === plan?.to)}" ${on('marchTo', land)}><b>${land}</b><small>${hops}程·${seasons}季${mark}</small></button>`
}

export function marchTo(land: string): void {
  if (!plan) return
  plan.to = land
  drawDestinations()
}
export function marchWhole(): void {
  if (!plan) return
  plan.whole = !plan.whole
  drawDestinations()
}
/** The slider stays under the finger: only the summary is drawn. */
export function sizeMarch(step: string): void {
  const unit = marching()
  if (!plan || !unit) return
  plan.men = Math.min(spareOf(unit), LEAST * (Number(step) || 1))
  if (plan.whole) document.querySelector('#window .marching [aria-pressed=true].told')?.setAttribute('aria-pressed', 'false')
  plan.whole = false
  marchPlanRefresh()
}

const planned = (unit: ArmyUnit): Route | undefined => routeOf(unit, plan!.to!, plan!.men, plan!.whole, plan!.stages)

function marchPlanRefresh(): void {
  const unit = marching()
  const sheet = document.querySelector('#window .marching')
  if (!plan || !unit || !sheet) return
  const route = plan.to ? planned(unit) : undefined
  draw(sheet.querySelector('.levy b')!, html`${fmtN(plan.whole ? unit.men : plan.men)} 万`)
  draw(sheet.querySelector('.chance')!, route ? summary(route) : html`${plan.to ? NO_WAY : '请先择去处'}`)
  draw(sheet.querySelector('.give')!, html`<button class="btn main" ${on('doMarch')} ${barred(whyNot(route))}>传 令 开 拔</button>`)
}
const NO_WAY = '此路不可通（水军须沿海，或道途不通）。'

const whenThere = (seasons: number): string => dueAt({ orderedKey: stampNow(), arriveIn: seasons })

function summary({ unit, from, to, men, whole, cost }: Route): Markup {
  const { hops, seasons, grain, treasury: silver, energy, attrition, unrestPeak } = cost
  const joins = !whole && to === '辽东' && unit.kind === 'qi' && cavalryOf(unit) === 'zhong' && unitOf('guanning')?.prov === '辽东'
  const dissolves = !whole && leavesNone(unit, men)
  const short = whyNotPaid(cost)
  return html`${whole && html`<p>整建制开拔：${unit.name} 全营 ${fmtN(men)} 万——番号、士气、补给、甲仗随军，不拆不并。</p>`}
    <p>调 <b>${fmtN(men)}</b> 万 ${_kindLabel(unit.kind, unit)}：${from} → ${to}（${hops}程 · ${whenThere(seasons)}抵达）</p>
    <p>漕粮 <b>-${grain}</b> 万石 · 库银 <b>-${silver}</b> 万两 · 精力 <b>-${energy}</b>${whole && '（整建制·费加三成）'}</p>
    <p>途中约损 ${Math.round(100 * attrition)}%${unrestPeak > 55 && '（乱境行军）'}${joins && ' · 抵达编入关宁军'}</p>
    ${short && html`<p class="down">银粮或精力不足！${short}</p>`}
    ${isDrained(from, men) && html`<p class="down">⚠ 此调之后 ${from} 存营不足一万五千——本省动乱已高，戍备一空，盗匪恐乘间而起，地方或不保！</p>`}
    ${dissolves && html`<p class="down">全营调尽，本部番号即撤，将官缴还兵符。欲留番号，请用【整建制开拔】。</p>`}
    ${!whole && unit._garrison && html`<p class="note">卫所军户随营他往——原籍额设即虚（该部兵额随军而减，非阵亡，不可勾补复额）；调入新地之军为营伍军，日后【补员】受全国兵力上限之闸。</p>`}`
}

/** Why the plan cannot be carried out: the same for its button and for the order. */
function whyNot(route: Route | undefined): string {
  if (!plan?.to) return '请先择去处'
  const southern = ops.nmProvBlock?.(plan.to)
  if (southern) return `移防乃境内之令——${southern}`
  if (S.marchQueue.length >= MARCH_MAX_PENDING) return '移防在途已满。'
  if (!marching()) return '该部已不在此地。'
  if (!route) return '此路不可通。'
  return route.men < LEAST ? '可调兵数不足。' : whyNotPaid(route.cost)
}

export function doMarch(): void {
  const unit = marching()
  const route = plan?.to && unit ? planned(unit) : undefined
  const why = whyNot(route)
  if (why || !route || !plan) return tip(why)
  const { from, to, men, whole, cost } = route
  const { name, _garrison } = route.unit
  pay(cost)
  setOut(route)
  feelDrained(from)
  S.log.push(`移防：${name}${fmtN(men)}万 ${from}→${to}（粮${cost.grain}）`)
  closeModal()
  clamp()
  ops.save?.()
  toPanel(plan.fixedTo ?? from)
  const how = whole ? '整建制开拔：全营番号、士气、甲仗随军，不拆不并。' : _garrison ? '卫所军户随营而迁，本省额设即减，不可复补。' : ''
  tip(`${name} ${fmtN(men)} 万自${from}开拔，赴${to}——供顿已拨，${whenThere(cost.seasons)}抵达。${how}`, 4200)
  animateTroop(from, to)
  plan = undefined
}
