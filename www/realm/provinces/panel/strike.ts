import { barred, html, type Markup, on } from '../../../core/markup'
import { ops } from '../../../core/ops'
import { provHeld } from '../../../core/reign/lands'
import { type Course, whyNoCourse, zsStrikeAct } from '../../governance/strike'
import type { ProvinceRecord } from '../province'
import type { Fact } from './facts'

// A province whose gentry pay no taxes, and what can be done about it.

const HANDLINGS: Readonly<Record<Course, readonly [name: string, hint: string]>> = {
  hard: ['缇骑催科', '民心−12、动乱+10，两季事平'],
  split: ['分化瓦解', '皇威须50，银8'],
  nab: ['拿问首恶', '厂卫须55，文官−4'],
  yield: ['迁就缓征', '士绅+3，今岁缓征'],
}

export function strikeRow(name: string, { strike, strikeYield, strikeHard = 0 }: ProvinceRecord): Fact | false {
  if ((!strike && !strikeYield) || !provHeld(name)) return false
  const text = strikeHard > 0 ? `缇骑监催中（余 ${strikeHard} 季事平）` : strike ? html`缙绅闭门抗赋——<b>正赋十不登三</b>` : '缓征在宽——本岁正赋减半'
  const hint = strike && !strikeHard ? choices(name) : '处置已行，静观其效——皇威高、厂卫强、守令贤能清廉者，抗税自稀'
  return { text, hint, bad: true }
}
const choices = (name: string): Markup =>
  html`<span class="choice">${(Object.keys(HANDLINGS) as Course[]).map((handling) => {
    const [label, hint] = HANDLINGS[handling]
    return html`<button class="btn" ${on('strikeAct', name, handling)} ${barred(whyNoCourse(name, handling))}>${label}<small>${hint}</small></button>`
  })}</span>`

export function strikeAct(name: string, handling: Course): void {
  if (zsStrikeAct(name, handling)) ops.selectProvince(name)
}
