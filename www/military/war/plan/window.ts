import './plan.css'
import { draw } from '../../../core/draw'
import { barred, html, type Markup, on, typing } from '../../../core/markup'
import { ops } from '../../../core/ops'
import { between } from '../../../core/random'
import { fmtN } from '../../../core/reign/figures'
import { hasTech } from '../../../core/reign/reforms'
import { tip } from '../../../core/shell/notice'
import { modal } from '../../../core/shell/windows'
import { S } from '../../../core/state'
import { listHead } from '../../../officials/register/at-work'
import { _mingMenByKind } from '../../register/counting'
import { foeMen } from '../bridge/enemies'
import type { Expedition } from '../expedition'
import { landOf, reopenWar } from '../office/state'
import { _warFinished, stageName } from '../stages'
import { targetOf, warGate } from '../targets'
import { foePower } from '../targets/strength'
import { aboutArmy, aboutLeader, aboutMen, summary } from './advice'
import { candidates, commanders, deputies } from './candidates'
import { commander, FULL, type Mode, marching, modes, seconds, strategy, tile, way } from './choices'
import { askCourt, stanceNote } from './debate'
import { mostOf } from './muster'
import { expectedOf } from './odds'
import { beginPlan, type CampaignPlan, commanderIn, planned, ready, type Strategy, WAR_STRATS } from './plan'
import { whyNoArmy, whyNoLaunch } from './price'

// Who goes to war, how many, under whom and in which way; beside it always in sight what the odds are and what it takes.

export function warAttack(id: string): void {
  const target = targetOf(id)
  if (!target) return
  const why = warGate(target) || whyNoArmy(id)
  if (why) return tip(why, 4600)
  if (_warFinished(id) && !reopenWar(target)) return tip('此役已奏凯，彼邦已服——穷兵黩武，非盛世之事。')
  if (askCourt(id)) return
  const pool = commanders()
  const ep = foePower(target)
  // inland a fleet is of no use
  const pick = Object.fromEntries(target.sea ? [] : ready().flatMap(({ id, kind }) => (kind === 'shui' ? [[id, false]] : [])))
  const marching = ready().filter((unit) => !(unit.id in pick))
  beginPlan({
    tid: id,
    men: mostMen(marching),
    gens: candidates(pool, id),
    gi: 0,
    strat: 'steady',
    mode: modes()[0]!,
    stage: stageName(id),
    ep,
    foe: foeMen(target),
    seems: fmtN(foeMen(target) * between(0.85, 1.15)),
    intel: S.intel ?? 15,
    pick,
    fuPool: deputies(pool),
    fuIds: [],
  })
  drawPlan()
  if (target.sea && _mingMenByKind().shui < 1.5) tip('舟师薄弱（水军不足一万五）——涉海远征凶多吉少，宜先在沿海征练水军。', 3800)
}
const mostAllowed = (): number => 12 + 3 * ['mubing', 'cheying'].filter(hasTech).length
const mostMen = (units = ready()): number => Math.max(1, Math.min(mostAllowed(), Math.floor(mostOf(units))))

function drawPlan(): void {
  const plan = planned()
  const target = plan && targetOf(plan.tid)
  if (!target) return
  const units = ready()
  const armies = units.filter((unit) => !unit._garrison)
  const garrisons = units.filter((unit) => unit._garrison)
  modal({
    kind: 'campaign',
    owner: target.id,
    title: `${target.name}<small> · ${plan.stage}</small>`,
    label: `${target.name} · ${plan.stage}`,
    size: 'wide',
    look: 'flanked campaign',
    lit: landOf(target),
    back: ops.showWar,
    refresh: drawPlan,
    body: html`<label class="levy">出兵 <b>${plan.men}</b> 万 <input type="range" min="1" max="${mostMen()}" step="1" value="${plan.men}" aria-label="出兵，万" ${typing('warMen')}></label>
      <div data-about="men"></div>${stanceNote(target.id) && html`<p class="note">${stanceNote(target.id)}</p>`}
      <h4>主帅</h4>
      ${listHead('行伍出身者在前，其次以才具为序')}<div class="choice led">${plan.gens.map((general, i) => commander(general, i === plan.gi, i))}</div>
      <div data-about="leader"></div>
      <h4>方略</h4>
      <div class="choice">${(Object.keys(WAR_STRATS) as Strategy[]).map((key) => strategy(key, key === plan.strat))}</div>
      <div class="choice">${modes().map((mode) => way(mode, mode === plan.mode))}</div>
      <h4>随征诸军 <small>${marching(plan, units)}</small></h4>
      ${units.length ? html`<div class="choice units">${armies.map((unit) => tile(unit, plan))}</div>` : html`<p class="note">无可调之军。</p>`}
      ${garrisons.length > 0 && html`<details id="garrisons"><summary>卫所戍军 <small>${marching(plan, garrisons)}</small></summary><div class="choice units">${garrisons.map((unit) => tile(unit, plan))}</div></details>`}
      ${units.length > 1 && html`<div class="btns"><button class="btn" ${on('warPickAll', true)}>悉数随征</button><button class="btn" ${on('warPickAll', false)}>悉数留营</button></div>`}
      <div data-about="army"></div>
      <h4>副将 · 参将 <small>副将二员、参将二员；有才逾七十者，胜率+3%</small></h4>
      ${seconds(plan)}`,
    acts: html`<div class="chance"></div><button class="btn" ${on('showWar')}>再思之</button><div class="give"></div>`,
  })
  warPlanRefresh()
}

// ---- choosing

function choose(change: (plan: CampaignPlan) => void): void {
  const plan = planned()
  if (!plan) return
  change(plan)
  drawPlan()
}
export const warLead = (i: number): void =>
  choose((plan) => {
    if (plan.gens[i]) plan.gi = i
    plan.fuIds = plan.fuIds.filter((id) => id !== commanderIn(plan).id)
  })
export const warWay = (key: Strategy | Mode): void =>
  choose((plan) => {
    if (key in WAR_STRATS) plan.strat = key as Strategy
    else plan.mode = key as Expedition['mode']
  })
export const warPick = (id: string): void =>
  choose(({ pick }) => {
    if (pick[id] === false) delete pick[id]
    else pick[id] = false
  })
export const warPickAll = (all: boolean): void =>
  choose((plan) => {
    plan.pick = all ? {} : Object.fromEntries(ready().map(({ id }) => [id, false]))
  })
export function warFuPick(id: string): void {
  const plan = planned()
  if (!plan) return
  const { fuIds } = plan
  if (!fuIds.includes(id) && fuIds.length >= 4) return tip(FULL)
  if (commanderIn(plan).id === id) return
  plan.fuIds = fuIds.includes(id) ? fuIds.filter((other) => other !== id) : [...fuIds, id]
  drawPlan()
}
/** The slider stays under the finger: only what depends on it is drawn. */
export function warMen(value: string): void {
  const plan = planned()
  if (!plan) return
  plan.men = Math.min(mostMen(), Math.max(1, Math.round(Number(value)) || 1))
  warPlanRefresh()
}

function warPlanRefresh(): void {
  const plan = planned()
  const sheet = document.querySelector('#window .campaign')
  if (!plan || !sheet) return
  const expected = expectedOf(plan)
  const why = whyNoLaunch(plan, expected.book)
  const show = (place: string, markup: Markup): void => draw(sheet.querySelector(place)!, markup)
  show('.levy b', html`${plan.men}`)
  show('[data-about=men]', aboutMen(plan, expected, mostAllowed()))
  show('[data-about=leader]', aboutLeader(plan, expected))
  show('[data-about=army]', aboutArmy(plan, expected))
  show('.chance', summary(plan, expected))
  show(
    '.give',
    html`<button class="btn danger main" ${on('warLaunch')} ${barred(why)}>誓师出征<small>${why ? why.split('——')[0] : '军报约在来季'}</small></button>`,
  )
}
