import { html, type Markup, on } from '../markup'
import { offer } from '../ops'
import { forgetWith } from '../state'
import { refreshWindow } from './windows'

// Provinces and their figures, all in sight on a phone: two halves side by side, a few figures each, one deed a row.
// A press on a figure's name puts the highest first; a press on a province tells below in words what its figures mean.
// The window that holds such a table has a `refresh`.

export interface PlaceTable {
  /** names the table, so that it keeps its order and the chosen place */
  kind: string
  /** what the rows are: 省, 府 */
  unit: string
  /** the names of the figures, four at most */
  figures: readonly string[]
  rows: readonly PlaceRow[]
}
export interface PlaceRow {
  /** as the registers know it */
  place: string
  /** as it is written here, where that is shorter */
  name?: string
  /** in the order of their names; a nought stays blank */
  figures: readonly number[]
  /** in need: its name is red, and the words say why */
  woe?: boolean
  words?: Markup
  deed?: Markup
}
interface View {
  place?: string
  /** which figure it is sorted by, and whether the lowest comes first */
  by?: number
  rising?: boolean
}
const views = new Map<string, View>()
forgetWith(() => views.clear())
const viewOf = (kind: string): View => views.get(kind) ?? {}

/** a few rows are read better in one column */
const SHORT = 5

export function placeTable(table: PlaceTable): Markup {
  const { kind, rows } = table
  const view = viewOf(kind)
  const sorted = inOrderOf(rows, view)
  const chosen = rows.find(({ place }) => place === view.place) ?? sorted[0]
  const half = Math.max(SHORT, Math.ceil(sorted.length / 2))
  const halves = [sorted.slice(0, half), sorted.slice(half)].filter(({ length }) => length)
  return html`<div class="lands"><div class="cols">${halves.map((part) => halfOf(table, part, chosen, view))}</div>
    ${chosen?.words && html`<p class="chosen"><b>${nameOf(chosen)}</b>　${chosen.words}</p>`}</div>`
}
const nameOf = ({ place, name }: PlaceRow): string => name ?? place

function inOrderOf(rows: readonly PlaceRow[], { by, rising }: View): readonly PlaceRow[] {
  if (by === undefined) return rows
  const way = rising ? 1 : -1
  return [...rows].sort((a, b) => way * ((a.figures[by] ?? 0) - (b.figures[by] ?? 0)))
}

function halfOf({ kind, unit, figures }: PlaceTable, rows: readonly PlaceRow[], chosen: PlaceRow | undefined, { by, rising }: View): Markup {
  const heads = figures.map((name, i) => {
    const sorted = i === by ? (rising ? 'ascending' : 'descending') : 'none'
    return html`<th aria-sort="${sorted}"><button title="按${name}排列" ${on('sortPlaces', kind, i)}>${name}</button></th>`
  })
  return html`<table class="ledger"><thead><tr><th>${unit}</th>${heads}${rows.some(({ deed }) => deed) && html`<th></th>`}</tr></thead>
    <tbody>${rows.map((row) => rowOf(kind, row, row === chosen))}</tbody></table>`
}
function rowOf(kind: string, row: PlaceRow, chosen: boolean): Markup {
  const choose = on('choosePlace', kind, row.place)
  return html`<tr class="${chosen && 'on'}" ${choose}><th><button class="${row.woe && 'down'}" aria-pressed="${String(chosen)}" ${choose}>${nameOf(row)}</button></th>
    ${row.figures.map((figure) => html`<td>${figure || ''}</td>`)}${row.deed && html`<td>${row.deed}</td>`}</tr>`
}

/** The highest first, then the lowest, then as the registers have it. */
function sortPlaces(kind: string, by: number): void {
  const view = viewOf(kind)
  const next: View = view.by !== by ? { by } : view.rising ? {} : { by, rising: true }
  views.set(kind, { ...next, place: view.place })
  refreshWindow()
}
function choosePlace(kind: string, place: string): void {
  views.set(kind, { ...viewOf(kind), place })
  refreshWindow()
}

const operations = { sortPlaces, choosePlace }
offer(operations)
type Operations = typeof operations
declare module '../ops' {
  interface Ops extends Operations {}
}
