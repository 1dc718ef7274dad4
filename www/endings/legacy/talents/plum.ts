import { html, type Markup } from '../../../core/markup'

const PETALS = [0, 1, 2, 3, 4]

/** Winter's plum: each branch bears one flower, and each level learned paints a petal. The pieces of the stem meet from row to row. */
export function plumBranch(row: number, learned: number): Markup {
  const left = row % 2 === 0
  const [from, to] = left ? [18, 26] : [26, 18]
  const flower = left ? 30 : 44
  const petal = (i: number): Markup =>
    html`<path d="M0,-3C-9,-7 -8,-19 0,-19C8,-19 9,-7 0,-3Z" transform="rotate(${i * 72})" class="${i < learned && 'red'}"/>`
  return html`<svg viewBox="0 0 64 76" preserveAspectRatio="xMidYMid slice" aria-hidden="true">
    <path class="stem" d="M${from},-2C${left ? 10 : 34},22 ${left ? 34 : 10},52 ${to},78" stroke-width="${3 + row * 0.7}"/>
    <path class="stem" d="M22,60Q${flower - 4},56 ${flower},40" stroke-width="2"/>
    <g transform="translate(${flower},36)">${PETALS.map(petal)}<circle r="2.6"/></g></svg>`
}
