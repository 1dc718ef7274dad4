import './plan.css'
import { draw } from '../../../core/draw'
import { barred, html, type Markup, on, typing } from '../../../core/markup'
import { ops } from '../../../core/ops'
import { random } from '../../../core/random'
import { fmtN } from '../../../core/reign/figures'
import { portraitSrc } from '../../../core/reign/portraits'
import { hasTech } from '../../../core/reign/reforms'
import { tip } from '../../../core/shell/notice'
import { portrait } from '../../../core/shell/pictures'
import { modal } from '../../../core/shell/windows'
import { own, S } from '../../../core/state'
import { freeOfficial } from '../../../officials/register/out-of-office'
import { _offShown } from '../../../officials/register/revealed'
import type { ArmyUnit } from '../../register/army'
import { _mingMenByKind } from '../../register/counting'
import { _kindLabel } from '../../register/kinds'
import { WAR_CONQUEST } from '../conquest/outcomes'
import type { Expedition } from '../expedition'
import { _warFinished, stageName } from '../stages'
import { targetOf, warGate } from '../targets'
import { foePower } from '../targets/strength'
import { aboutArmy, aboutLeader, aboutMen, summary } from './advice'
import { candidates, commanders, deputies } from './candidates'
import { mostOf } from './muster'
import { expectedOf } from './odds'
import { beginPlan, type CampaignPlan, type Candidate, commanderIn, type Deputy, planned, ready, type Strategy, WAR_STRATS } from './plan'
import { whyNoArmy, whyNoLaunch } from './price'

// Who goes to war, how many, under whom and in which way; beside it always in sight what the odds are and what it takes.

export function warAttack(id: string): void {
  const target = targetOf(id)
  if (!target) return
  const why = warGate(target) || whyNoArmy(id)
  if (why) return tip(why, 4600)
  if (_warFinished(id) && !reopened(id)) return tip('此役已奏凯，彼邦已服——穷兵黩武，非盛世之事。')
  const pool = commanders()
  const ep = foePower(target)
  beginPlan({
    tid: id,
    men: mostMen(),
    gens: candidates(pool, id),
    gi: 0,
    strat: 'steady',
    mode: modes()[0]!,
    stage: stageName(id),
    ep,
    seems: fmtN((ep / 2) * (0.85 + 0.3 * random())),
    intel: S.intel ?? 15,
    pick: {},
    fuPool: deputies(pool),
    fuIds: [],
  })
  drawPlan()
  if (target.sea && _mingMenByKind().shui < 1.5) tip('舟师薄弱（水军不足一万五）——涉海远征凶多吉少，宜先在沿海征练水军。', 3800)
}
/** A land that has broken away is fought for again. */
function reopened(id: string): boolean {
  const land = WAR_CONQUEST[id]?.land ?? /^punish_(.+)/.exec(id)?.[1]
  if (!land || own(S.dominions, land) || own(S.provinces, land)) return false
  ops._warRollbackFor?.(land)
  return !_warFinished(id)
}

const mostAllowed = (): number => 12 + 3 * ['mubing', 'cheying'].filter(hasTech).length
const mostMen = (): number => Math.max(1, Math.min(mostAllowed(), Math.floor(mostOf(ready()))))

const MODES: Readonly<Record<'battle' | 'proxy' | 'dushi', { name: string; hint: string }>> = {
  battle: { name: '阵前指挥', hint: '你以此军主帅之身临阵——布阵调兵，进止皆由你断' },
  proxy: { name: '委任主帅', hint: '付阃外之权——军报凭将略与天意' },
  dushi: { name: '督师 · 相机进取', hint: '赐尚方、假便宜——其后每季军报自至，自进自止；军务册可随时召回' },
}
type Mode = keyof typeof MODES
const modes = (): Mode[] => (Object.keys(MODES) as Mode[]).filter((mode) => mode !== 'battle' || !!ops.openBattleEmbedRaw)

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
    lit: target.id === 'liao' ? '辽东' : (WAR_CONQUEST[target.id]?.land ?? target.foe),
    back: ops.showWar,
    refresh: drawPlan,
    body: html`<label class="levy">出兵 <b>${plan.men}</b> 万 <input type="range" min="1" max="${mostMen()}" step="1" value="${plan.men}" aria-label="出兵，万" ${typing('warMen')}></label>
      <div data-about="men"></div>
      <h4>主帅</h4>
      <div class="choice led ${plan.gens.length > 3 && 'four'}">${plan.gens.map((general, i) => commander(general, i === plan.gi, i))}</div>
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

// ---- what can be chosen

function commander({ id, name, ability, official, jiaxian }: Candidate, chosen: boolean, i: number): Markup {
  const record = official ? freeOfficial(id) : undefined
  const fame = ability >= 85 ? '骁勇善战' : ability >= 75 ? '老成宿望' : ability >= 65 ? '中规中矩' : '才具平庸'
  const origin = jiaxian ? '（加衔督师·遥领京职）' : official ? '' : '（草泽简拔）'
  return html`<button class="btn" aria-pressed="${String(chosen)}" ${on('warLead', i)}>${portrait(portraitSrc(id, record), name, 'face', id)}<b>${name}</b><small>${fame} · 才${record ? _offShown(record, 'ability') : ability}${origin}</small></button>`
}
function strategy(key: Strategy, chosen: boolean): Markup {
  const { name, hint } = WAR_STRATS[key]
  const why = key === 'fire' && !hasTech('hongyi') ? '火器未备：请先赴【新政·神机】研制红衣大炮。' : ''
  return html`<button class="btn" aria-pressed="${String(chosen)}" ${on('warWay', key)} ${barred(why)}><b>${name}</b><small>${hint}</small></button>`
}
const way = (mode: Mode, chosen: boolean): Markup =>
  html`<button class="btn" aria-pressed="${String(chosen)}" ${on('warWay', mode)}><b>${MODES[mode].name}</b><small>${MODES[mode].hint}</small></button>`

function tile(unit: ArmyUnit, { pick }: CampaignPlan): Markup {
  const { id, name, kind, men, prov, _garrison } = unit
  return html`<button class="btn" aria-pressed="${String(pick[id] !== false)}" ${on('warPick', id)}><b>${name}</b><small>${_kindLabel(kind, unit)} ${fmtN(men)}万${_garrison && `（卫所·${prov}）`}</small></button>`
}
function marching({ pick }: CampaignPlan, units: readonly ArmyUnit[]): string {
  const going = units.filter(({ id }) => pick[id] !== false)
  return `${going.length}/${units.length} 部 · ${fmtN(going.reduce((sum, { men }) => sum + men, 0))} 万，按兵额均派`
}

/** The best are in sight, and whoever is chosen. */
function seconds(plan: CampaignPlan): Markup {
  const { fuPool, fuIds } = plan
  const near = fuPool.filter(({ id }, i) => i < 9 || fuIds.includes(id))
  const others = fuPool.filter((deputy) => !near.includes(deputy))
  if (!near.length) return html`<p class="note">朝中无可遣之将——副将参将阙如。</p>`
  const tiles = (deputies: readonly Deputy[]): Markup => html`<div class="choice units">${deputies.map((deputy) => second(deputy, plan))}</div>`
  return html`${tiles(near)}${others.length > 0 && html`<details id="deputies"><summary>其余可遣文武勋臣 ${others.length} 员</summary>${tiles(others)}</details>`}`
}
function second({ id, name, shown }: Deputy, plan: CampaignPlan): Markup {
  const place = plan.fuIds.indexOf(id)
  const leads = commanderIn(plan).id === id
  const rank = leads ? '（已拜主帅）' : place >= 0 ? (place < 2 ? '（副将）' : '（参将）') : ''
  const why = leads ? '已拜主帅。' : place < 0 && plan.fuIds.length >= 4 ? FULL : ''
  return html`<button class="btn" aria-pressed="${String(place >= 0)}" ${on('warFuPick', id)} ${barred(why)}><b>${name}</b><small>才${shown}${rank}</small></button>`
}
const FULL = '副将二员、参将二员，至多四员——军不可多头。'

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

export function warPlanRefresh(): void {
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

declare module '../../../core/ops' {
  interface Coming {
    /** a land has broken away: its war goes back to the last battle */
    _warRollbackFor: (land: string) => void
  }
}
