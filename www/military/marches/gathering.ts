import { draw } from '../../core/draw'
import { clamp } from '../../core/keepers'
import { barred, html, type Markup, on } from '../../core/markup'
import { ops } from '../../core/ops'
import { fmtN } from '../../core/reign/figures'
import { provinceNamed } from '../../core/reign/lands'
import { PROV_DATA } from '../../core/reign/provinces'
import { reported } from '../../core/reign/reported'
import { type Price, pay, whyNotPaid } from '../../core/shell/deed'
import { tip } from '../../core/shell/notice'
import { closeModal, modal, windowShown } from '../../core/shell/windows'
import { forgetWith, own, S } from '../../core/state'
import { dominionOf, domKey } from '../../realm/foreign/names'
import { animateTroop } from '../../realm/foreign/token'
import { _provLost } from '../armies/falling/lost'
import type { ArmyUnit } from '../register/army'
import { unitOf } from '../register/doors'
import { isFighting } from '../register/field'
import { _seedProvGarrisons } from '../register/garrisons'
import { _kindLabel } from '../register/kinds'
import { _marchDestList, CAPITAL, type Stages, shortOf, stagesFrom } from './roads'
import { canMarch, feelDrained, LEAST, leavesNone, MARCH_MAX_PENDING, type Route, routeOf, setOut, spareOf } from './setting-out'

// 传诏会师: one decree, and several armies set out for one place. Each marches its own way and arrives in its own time.

const MOST_ROADS = MARCH_MAX_PENDING + 2
/** what one army sends at most */
const MOST_MEN = 3

let to = ''
let picked = new Set<string>()
forgetWith(() => {
  to = ''
  picked = new Set()
})

// ---- where

export const whyNoHuishi = (): string =>
  S.marchQueue.length >= MOST_ROADS ? `天下移防在途已满 ${MOST_ROADS} 路——驿递供顿俱竭，俟抵达后再传诏。` : ''

/** it can be called from 兵马 and from the office of war */
let fromWar = false
const back = (): void => void (fromWar && ops.showWar ? ops.showWar() : ops.showForces())

export function showHuishi(): void {
  _seedProvGarrisons()
  const why = whyNoHuishi()
  if (why) return tip(why)
  const shown = windowShown()?.kind ?? 'forces'
  if (!shown.startsWith('gathering')) fromWar = shown !== 'forces'
  to = ''
  picked = new Set()
  const alarms = alarmed()
  const others = _marchDestList().filter((land) => !alarms.includes(land) && !whyClosed(land))
  modal({
    kind: 'gathering-places',
    title: '传诏会师',
    size: 'wide',
    look: 'marching',
    back,
    refresh: showHuishi,
    body: html`<p class="note">先择会师之地，再点应诏诸部。诸路同日开拔，各循其道，先后抵达；此诏可逾常额两路。银粮按路计，精力只费一诏，途经乱地必有逃散。</p>
      ${S.marchQueue.length > 0 && html`<p class="entry">在途已有：${S.marchQueue.map(({ from, to: goal, unit, men }) => `${from}→${goal} ${fmtN(unitOf(unit)?.men ?? men)}万`).join('；')}</p>`}
      <h4>告警之地（烽烟所向）</h4><div class="choice">${alarms.map(placeButton)}</div>
      <h4>大明全境 / 新附</h4><div class="choice">${others.map(placeButton)}</div>`,
  })
}

/** as the court hears of it */
function unrestOf(land: string): number {
  const province = provinceNamed(land)
  return province ? reported(land, province).unrest : (dominionOf(land)?.unrest ?? 0)
}
function alarmed(): string[] {
  const liao = S.flags.liaoRetaken || isFighting('liao') ? ['辽东'] : []
  const restless = Object.keys(S.provinces).filter((name) => own(PROV_DATA, name) && domKey(name) === name && name !== '辽东' && unrestOf(name) >= 55)
  return [...new Set([...liao, ...restless, CAPITAL, '山西', '陕西', '河南', '湖广'])]
}
/** Into a fallen land nobody marches but an army that means to win it back. */
const whyClosed = (land: string): string =>
  ops.nmProvBlock?.(land) || (_provLost(land) ? '此地已陷——诸军赴之，必溃于道。先【兴师收复】，再议会师。' : '')
function placeButton(land: string): Markup {
  const unrest = Math.round(unrestOf(land))
  const why = whyClosed(land)
  return html`<button class="btn" ${on('gatherAt', land)} ${barred(why)}><b>${land}</b><small>${why ? why.split(/[—，]/)[0] : `动乱 ${unrest}`}</small></button>`
}
export function gatherAt(land: string): void {
  to = land
  picked = new Set()
  huishiStep2()
}

// ---- who

/** Routes from many places to one: each place is asked for its roads once. */
function routes(units: readonly ArmyUnit[]): Route[] {
  const known = new Map<string, Stages>()
  const stages = (from: string): Stages => {
    if (!known.has(from)) known.set(from, stagesFrom(from))
    return known.get(from)!
  }
  return units.flatMap((unit) => routeOf(unit, to, MOST_MEN, leavesNone(unit, MOST_MEN), stages(unit.prov!)) ?? [])
}
const answering = (): ArmyUnit[] => S.forces.ming.filter((unit) => canMarch(unit) && unit.prov !== to && spareOf(unit) >= LEAST)

function huishiStep2(): void {
  const units = answering()
  if (!units.length) return tip('诸镇无可调之兵——各省驻防单薄，或已在会师之地。')
  const open = routes(units).sort((a, b) => a.cost.hops - b.cost.hops)
  const reached = new Set(open.map(({ unit }) => unit))
  modal({
    kind: 'gathering',
    owner: to,
    title: `会师 · ${to}`,
    size: 'wide',
    look: 'flanked marching',
    lit: to,
    back: showHuishi,
    refresh: huishiStep2,
    body: html`<p class="note">点选应诏诸部（每部遣其可遣之兵，至多以三万为一路）——旁见合计供顿，确认后诸路并发。全营可遣者整建制赴命，番号随军，其费加三成。</p>
      <div class="choice answering">${open.map(tile)}${units.filter((unit) => !reached.has(unit)).map(noWay)}</div>`,
    acts: html`<div class="chance"></div><button class="btn" ${on('showHuishi')}>重择会师地</button><div class="give"></div>`,
  })
  huishiRefresh()
}
const about = (unit: ArmyUnit): string => `${_kindLabel(unit.kind, unit)}·${shortOf(unit.prov!)} 可遣 ${spareOf(unit)} 万`
function tile({ unit, whole, cost: { hops, seasons } }: Route): Markup {
  const chosen = picked.has(unit.id)
  return html`<button class="btn" aria-pressed="${String(chosen)}" ${on('answerCall', unit.id)}><b>${chosen && '✓ '}${unit.name}</b><small>${about(unit)}</small><small>${hops}程·${seasons}季${whole && ' · 整建制'}</small></button>`
}
const noWay = (unit: ArmyUnit): Markup =>
  html`<button class="btn" ${on('answerCall', unit.id)} ${barred('此路不可通（水军须沿海）')}><b>${unit.name}</b><small>${about(unit)}</small><small>路绝</small></button>`

export function answerCall(id: string): void {
  if (!picked.delete(id)) picked.add(id)
  huishiStep2()
}

// ---- at what price

interface Gathering extends Required<Omit<Price, 'neichu'>> {
  to: string
  routes: Route[]
  men: number
}
export function _huishiPlan(): Gathering {
  const going = to ? routes(answering().filter(({ id }) => picked.has(id))) : []
  const sum = (of: (route: Route) => number): number => fmtN(going.reduce((all, route) => all + of(route), 0))
  return {
    to,
    routes: going,
    men: sum(({ men }) => men),
    grain: sum(({ cost }) => cost.grain),
    treasury: sum(({ cost }) => cost.treasury),
    energy: going.length ? Math.min(14, 3 + 2 * going.length) : 0,
  }
}
function whyNot(plan: Gathering): string {
  if (!plan.routes.length) return '尚未点兵。'
  const free = MOST_ROADS - S.marchQueue.length
  if (plan.routes.length > free) return `驿路至多容 ${MOST_ROADS} 路并行，今只余 ${free} 路——请减 ${plan.routes.length - free} 部。`
  return whyNotPaid(plan)
}

function huishiRefresh(): void {
  const sheet = document.querySelector('#window .marching')
  if (!sheet) return
  const plan = _huishiPlan()
  const why = whyNot(plan)
  draw(sheet.querySelector('.chance')!, plan.routes.length ? summary(plan, why) : html`尚未点兵。`)
  draw(sheet.querySelector('.give')!, html`<button class="btn main" ${on('doHuishi')} ${barred(why)}>传 诏 会 师</button>`)
}
const summary = ({ routes, men, grain, treasury: silver, energy }: Gathering, why: string): Markup =>
  html`<p>应诏 <b>${routes.length}</b> 路 · 共 <b>${men}</b> 万 刻期赴 ${to}</p>
    <p>漕粮 <b>-${grain}</b> 万石 · 库银 <b>-${silver}</b> 万两 · 精力 <b>-${energy}</b></p>
    ${why && html`<p class="down">${why}</p>`}
    <p class="note">${routes.map(({ from, unit, men, cost }) => `${shortOf(from)}：${unit.name} ${fmtN(men)}万（${cost.seasons}季）`).join('　')}</p>`

export function doHuishi(): void {
  const plan = _huishiPlan()
  const why = whyNot(plan)
  if (why) return tip(why)
  pay(plan)
  for (const route of plan.routes) setOut(route)
  for (const { from } of plan.routes) feelDrained(from)
  const sources = [...new Set(plan.routes.map(({ from }) => from))]
  S.log.push(`传诏会师：${plan.routes.length}路共${plan.men}万赴${to}`)
  closeModal()
  clamp()
  ops.save?.()
  ops.showMain?.()
  tip(`诏下诸镇，刻期会师${to}——${sources.join('、')}诸军闻诏并发，旌旗相望于道。供顿已拨，先后抵赴。`, 4600)
  animateTroop(sources[0]!, to)
}
