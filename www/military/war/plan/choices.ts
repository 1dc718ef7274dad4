import { barred, html, type Markup, on } from '../../../core/markup'
import { fmtN } from '../../../core/reign/figures'
import { portraitSrc } from '../../../core/reign/portraits'
import { hasTech } from '../../../core/reign/reforms'
import { portrait } from '../../../core/shell/pictures'
import { standing } from '../../../officials/register/at-work'
import { freeOfficial } from '../../../officials/register/out-of-office'
import { _offShown } from '../../../officials/register/revealed'
import type { ArmyUnit } from '../../register/army'
import { _kindLabel } from '../../register/kinds'
import { type CampaignPlan, type Candidate, commanderIn, type Deputy, type Strategy, WAR_STRATS } from './plan'

// What can be chosen in a plan, each as its button.

const MODES: Readonly<Record<'battle' | 'proxy' | 'dushi', { name: string; hint: string }>> = {
  battle: { name: '阵前指挥', hint: '你以此军主帅之身临阵——布阵调兵，进止皆由你断' },
  proxy: { name: '委任主帅', hint: '付阃外之权——军报凭将略与天意' },
  dushi: { name: '督师 · 相机进取', hint: '赐尚方、假便宜——其后每季军报自至，自进自止；军务册可随时召回' },
}
export type Mode = keyof typeof MODES
export const modes = (): Mode[] => Object.keys(MODES) as Mode[]

export function commander({ id, name, ability, official, jiaxian }: Candidate, chosen: boolean, i: number): Markup {
  const record = official ? freeOfficial(id) : undefined
  const fame = ability >= 85 ? '骁勇善战' : ability >= 75 ? '老成宿望' : ability >= 65 ? '中规中矩' : '才具平庸'
  const origin = jiaxian ? '（加衔督师·遥领京职）' : official ? '' : '（草泽简拔）'
  return html`<button class="btn" aria-pressed="${String(chosen)}" ${on('warLead', i)}>${portrait(portraitSrc(id, record), name, 'face', id)}<b>${name}</b><small>${fame} · 才${record ? _offShown(record, 'ability') : ability}${origin}</small>${record && standing(record)}</button>`
}
export function strategy(key: Strategy, chosen: boolean): Markup {
  const { name, hint } = WAR_STRATS[key]
  const why = key === 'fire' && !hasTech('hongyi') ? '火器未备：请先赴【新政·神机】研制红衣大炮。' : ''
  return html`<button class="btn" aria-pressed="${String(chosen)}" ${on('warWay', key)} ${barred(why)}><b>${name}</b><small>${hint}</small></button>`
}
export const way = (mode: Mode, chosen: boolean): Markup =>
  html`<button class="btn" aria-pressed="${String(chosen)}" ${on('warWay', mode)}><b>${MODES[mode].name}</b><small>${MODES[mode].hint}</small></button>`

export function tile(unit: ArmyUnit, { pick }: CampaignPlan): Markup {
  const { id, name, kind, men, prov, _garrison } = unit
  return html`<button class="btn" aria-pressed="${String(pick[id] !== false)}" ${on('warPick', id)}><b>${name}</b><small>${_kindLabel(kind, unit)} ${fmtN(men)}万${_garrison && `（卫所·${prov}）`}</small></button>`
}
export function marching({ pick }: CampaignPlan, units: readonly ArmyUnit[]): string {
  const going = units.filter(({ id }) => pick[id] !== false)
  return `${going.length}/${units.length} 部 · ${fmtN(going.reduce((sum, { men }) => sum + men, 0))} 万，按兵额均派`
}

/** The best are in sight, and whoever is chosen. */
export function seconds(plan: CampaignPlan): Markup {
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
export const FULL = '副将二员、参将二员，至多四员——军不可多头。'
