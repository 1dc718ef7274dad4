import { html, type Markup, on } from '../markup'
import { ops } from '../ops'
import { southernScenario } from '../reign/south'
import { S } from '../state'
import { drawPart } from './frame'

// The state of the realm, counted in rods, and the last lines of the chronicle.
const RODS = [
  ['民心', 'people'],
  ['文官', 'wenguan'],
  ['宦官', 'eunuch'],
  ['勋贵', 'xungui'],
  ['军队', 'army'],
  ['士绅', 'gentry'],
  ['外夷', 'foreign'],
] as const
const LINES = 6

export function drawSide(): void {
  const lines = S.log.slice(-LINES).reverse() // written from the bottom up, so that the newest stays in sight
  drawPart(
    'side',
    html`<h2>天 下 大 势</h2>
    <dl class="rods">${RODS.map(([label, key]) => rod(label, S[key], 15))}${trust()}</dl>
    <h2>政 事 记 要</h2>
    ${lines.length ? html`<ul class="log">${lines.map((line) => html`<li>· ${line}</li>`)}</ul>` : html`<p class="log">——</p>`}`,
  )
}
function rod(label: string | Markup, value: number, alarming: number): Markup {
  const look = value < alarming && html`class="low"`
  return html`<dt ${look}>${label}</dt><dd ${look} style="--v:${value}%" title="${value}"><span class="said">${value}</span></dd>`
}

/** How emperor and ministers stand to each other. */
function trust(): Markup | false {
  if (southernScenario() || !ops.courtTrust) return false
  const value = Math.round(ops.courtTrust())
  const title = '君臣之际：廷杖抄家则疑，大捷推恩则洽——相疑则诸事壅滞、能臣思退，点开看详情'
  return rod(html`<button class="link" title="${title}" ${on('junchenPanel')}>君臣（${ops.courtTrustWord()}）</button>`, value, 40)
}
