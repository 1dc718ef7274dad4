import './buildings.css'
import { barred, html, type Markup, on } from '../../core/markup'
import { fmtN } from '../../core/reign/figures'
import { inSouth } from '../../core/reign/south'
import { tip } from '../../core/shell/notice'
import { modal } from '../../core/shell/windows'
import { forgetWith, own, S } from '../../core/state'
import { plainName } from '../map/names'
import { _ensureProv } from '../provinces/relief/record'
import { type BuildingPlan, planOf } from './order'
import { buildCapMax, risingAt } from './queue'
import { ALL, BUILDINGS, type Building, type BuildingKind } from './table'

// What can be raised in a province: all of it at a glance, and beside it what the chosen one costs and brings.

/** what the player looks at, and where */
let chosen: { place: string; type: Building } | undefined
forgetWith(() => {
  chosen = undefined
})

export function showBuild(name: string): void {
  const province = _ensureProv(name)
  if (!province) return
  if (province.occupied && inSouth()) return tip('此地已陷，无法兴工。')
  const plans = ALL.map((type) => [type, planOf(name, type)!] as const)
  const [type, plan] = plans.find(([type]) => chosen?.place === name && chosen.type === type) ?? plans.find(([, { whyNot }]) => !whyNot) ?? plans[0]!
  modal({
    kind: 'building',
    owner: name,
    title: `${plainName(name)} · 兴作建设`,
    size: 'flanked',
    look: 'raising',
    lit: name,
    refresh: () => showBuild(name),
    body: html`<p class="note">天下同时在建至多 ${buildCapMax()} 处（随编户而增，至多八处），今 ${S.buildQ.length} 处<br>本省在建：${underWay(name)}</p>
      <div class="kinds">${plans.map(([key, each]) => tile(name, key, each, key === type))}</div>`,
    acts: html`${details(plan)}
      <button class="btn" ${on('closeModal')}>返回</button>
      <button class="btn main" ${on('buildOrder', name, type)} ${barred(plan.whyNot?.[1] ?? '')}>兴工 · ${plan.kind.name}<small>${plan.whyNot?.[0] ?? plan.terms}</small></button>`,
  })
}

const underWay = (name: string): string =>
  risingAt(name)
    .map(({ type, left }) => `${own<BuildingKind>(BUILDINGS, type)?.name ?? type}（余${left}季）`)
    .join('、') || '无'

function tile(place: string, type: Building, { kind, level, silver, whyNot }: BuildingPlan, pressed: boolean): Markup {
  const order = risingAt(place).find((each) => each.type === type)
  const state = order
    ? `在建 · 余${order.left}季`
    : whyNot
      ? whyNot[0].split(/——|（/)[0]
      : `银${silver}${kind.grain ? ` 粮${kind.grain}` : ''} · ${kind.q}季`
  return html`<button class="btn told ${whyNot && 'not-now'}" aria-pressed="${String(pressed)}" title="${kind.desc}" ${on('pickBuilding', place, type)}>${kind.name}${level > 0 && ` ${level}级`}<small>${state}</small></button>`
}
export function pickBuilding(place: string, type: Building): void {
  chosen = { place, type }
  showBuild(place)
}

function details({ kind, level, silver, overrun }: BuildingPlan): Markup {
  return html`<div class="plan"><b>${kind.name}${level > 0 && ` ${level}级`}</b>
    <p>${kind.desc}</p>
    <p>库银 <b>${silver}</b> 万（存 ${fmtN(S.treasury)}）${overrun > 0 && html`<br><span class="down">报估 ${kind.cost} 万，贪墨浮冒 ${overrun} 万</span>`}
    ${kind.grain > 0 && html`<br>漕粮 <b>${kind.grain}</b> 万石（存 ${fmtN(S.grain)}）`}</p></div>`
}
