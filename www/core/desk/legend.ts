import { html, type Markup, on, rich } from '../markup'
import { fmtN } from '../reign/figures'
import { _mingTotalPop } from '../reign/population'
import { southernScenario } from '../reign/south'
import { modal } from '../shell/windows'
import { S } from '../state'
import { ico } from './icons'
import { HEALTH_TEXT, LEGEND } from './legend-texts'

// What the figures at the top mean, and how the emperor is.

export function showTopLegend(): void {
  modal({
    kind: 'legend',
    title: '顶栏图例',
    label: '顶栏图例 · 案头账目',
    body: html`<ul class="accounts" aria-label="案头账目">${LEGEND.map(
      ({ key, label, text }) => html`<li>${ico(key)}<p><b>${label}</b><span>${value(key)}</span></p><p class="note">${rich(text)}</p></li>`,
    )}</ul>
    <h4>龙体</h4>
    <p class="read">${HEALTH_TEXT}${health()}${southernScenario() ? '残局之中，天子更无余暇：' : '崇祯宿疾，史鉴不远：'}积劳则折寿，节劳则延年。</p>`,
    acts: html`<button class="btn main" ${on('closeModal')}>知道了</button>`,
  })
}

function value(key: (typeof LEGEND)[number]['key']): string {
  if (key === 'pop') return `${_mingTotalPop()} 万`
  if (key === 'authority' || key === 'energy') return `${fmtN(S[key])} / 100`
  return `${fmtN(S[key])} 万${{ treasury: '两', neichu: '两', grain: '石', troops: '' }[key]}`
}
function health(): Markup {
  if (S.bodyTier === 2) return html`<b class="down">沉疴已深，恐有不测！</b>`
  return html`<b>${S.bodyTier ? '龙体欠安，须节劳静养。' : '龙体现下尚安。'}</b>`
}
