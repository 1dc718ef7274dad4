import { html, type Markup } from '../../../../core/markup'
import { own } from '../../../../core/state'
import { type Neighbour, powerOf } from '../powers/power'
import { SIYI_FACTIONS } from '../powers/table'
import type { Known } from './known'

// 国情: how a power fares within.

export function inside({ name, tier }: Known): Markup | false {
  const power = powerOf(name)
  if (!power || power.fallen || tier === 1) return false
  const exact = tier === 3
  const level = Math.min(4, Math.max(0, Math.round(power.power / 25)))
  return html`<h4>国情${!exact && html`<small>（探报约略）</small>`}</h4>
    <dl class="rowed">
      <dt>国力</dt><dd>${exact ? bar(power.power) : power.power >= 60 ? '强盛' : power.power >= 35 ? '尚可' : '衰弱'}</dd>
      <dt>内部稳定</dt><dd>${exact ? bar(power.stab) : power.stab >= 50 ? '粗安' : '不稳'}</dd>
      <dt>状态</dt><dd>${power.state || (power.stab < 25 ? '内乱将作' : (power.trend ?? 0) > 0 ? '坐大之势' : '平静')}</dd>
      ${guarded(power)}
      <dt>柄国</dt><dd>${council(name, power, exact)}</dd>
      <dt>都城</dt><dd>${level ? `营建 ${level} 处` : '城郭萧然'}<small>（彼邦都城亦有营造——国力愈盛，都邑愈固；克之则得其城）</small></dd>
    </dl>`
}
export const bar = (value: number): Markup =>
  html`<span class="gauge"><b>${Math.round(value)}</b><i class="meter" style="--v:${Math.min(100, Math.max(0, value))}%"></i></span>`

function guarded({ alert }: Neighbour): Markup | false {
  if (!(alert > 0)) return false
  const word = alert >= 45 ? '枕戈待旦' : alert >= 20 ? '缮城联防' : '稍有戒心'
  const more = Math.round(alert / 1.5)
  return html`<dt>戒备</dt><dd class="down">${word}<small>（我灭其邻，彼邦戒备——伐之战力暂增 ${more}%；其防随年渐懈，遣使馈遗可解）</small></dd>`
}

function council(name: string, { warParty = 50 }: Neighbour, exact: boolean): string {
  const factions = own(SIYI_FACTIONS, name)
  const side = warParty >= 60 ? 'war' : warParty <= 40 ? 'peace' : undefined
  if (!side) return '两派相持'
  const word = side === 'war' ? '主战' : '主和'
  return exact && factions ? `${factions[side][0]}${word}` : `${word}派柄国`
}
