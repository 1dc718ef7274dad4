import { html, type Markup } from '../../../../core/markup'
import { S } from '../../../../core/state'
import { holdsPeking, menace } from '../../../../military/raids/later-jin'
import type { Tier } from './known'
import { sight } from './scouting'
import { bar } from './state'

// The army beyond the wall, clearer with every pair of eyes.

export function enemyArmy(tier: Tier): Markup | false {
  const army = S.forces.qing
  if (!army) return false
  const { name, leader, men, supply = 50, support = 50, note = '' } = army
  const estimate = Math.max(1, Math.round(men * [0.9, 1, 1.1][(S.year + S.quarter) % 3]!))
  const strength = tier === 3 ? `${men}万` : tier === 2 ? `约${estimate}万` : '??'
  const shown = tier === 3 ? bar : word
  return html`<h4 class="down">敌军</h4>
    <section class="entry red"><h4>${name}　${strength}</h4>
      <dl class="rowed"><dt>首领</dt><dd>${tier === 1 ? '未详' : leader}</dd>
        ${tier > 1 && html`<dt>补给</dt><dd>${shown(supply)}</dd><dt>人心</dt><dd>${shown(support)}</dd>`}
        ${tier === 3 && html`<dt>动向</dt><dd>${intention()}</dd>`}</dl>
      <p class="note">${tier === 1 ? '关外有强邻崛起了几十年，朝堂上还吵着它到底有多少人马。' : note}</p></section>
    ${tier < 3 && html`<p class="entry note">${sight(tier, tier === 1 ? '细作未入其国，敌情如雾里看花。' : '探报止得约数，未能详实。')}欲知敌虚实，当振厂卫。</p>`}`
}
const word = (value: number): string => (value >= 65 ? '充盈' : value >= 40 ? '尚可' : '匮乏')

function intention(): string {
  if (menace() >= 0.8)
    return S.quarter >= 3
      ? `${S.quarter === 3 ? '秋高马肥' : '河冰将合'}，探报敌聚众，恐大${holdsPeking() ? '举南下' : '入塞'}`
      : '侦其粮道频动，恐有抄掠之举'
  return menace() >= 0.5 ? `侦其部众聚散无常，时窥${holdsPeking() ? '我境' : '边墙'}` : '敌新挫，缮甲休兵，暂无力南向'
}
