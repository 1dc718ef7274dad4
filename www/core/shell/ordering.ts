import { html, type Markup, on } from '../markup'
import { type Arguments, type OperationName, offer } from '../ops'
import { press } from '../press'

// A list that the player puts in order: a finger draws a row by its number, ▲ and ▼ move it by one, and so do the arrow keys
// on the number. The operation gets the whole new order; it keeps it and draws. Until then nothing has changed.

type Ordering = { [K in OperationName]: Arguments<K> extends [order: string[]] ? K : never }[OperationName]

export interface Ranked {
  id: string
  name: string
  /** what stands in the row; without it the name alone */
  words?: Markup
}

export function inOrder(label: string, entries: readonly Ranked[], ordered: Ordering): Markup {
  return html`<ol class="order" aria-label="${label}" data-ordered="${ordered}">${entries.map(
    ({ id, name, words }) => html`<li data-id="${id}">
      <button class="grip" id="${gripOf(ordered, id)}" aria-label="${name}：上下键移其位"></button>
      <div>${words ?? html`<b>${name}</b>`}</div>
      <button tabindex="-1" aria-label="${name}：上移一位" ${on('moveInOrder', ordered, id, -1)}>▲</button>
      <button tabindex="-1" aria-label="${name}：下移一位" ${on('moveInOrder', ordered, id, 1)}>▼</button></li>`,
  )}</ol>`
}

const listOf = (ordered: string): Element | undefined =>
  [...document.querySelectorAll('[data-ordered]')].find((list) => list.getAttribute('data-ordered') === ordered)
const gripOf = (ordered: string, id: string): string => `grip-${ordered}-${id}`
const idOf = (row: Element): string => row.getAttribute('data-id')!

function moveInOrder(ordered: string, id: string, by: number): void {
  const rows = [...(listOf(ordered)?.children ?? [])]
  const from = rows.findIndex((row) => idOf(row) === id)
  if (from >= 0) hand(ordered, rows.map(idOf), from, Math.min(rows.length - 1, Math.max(0, from + by)))
}
function hand(ordered: string, order: readonly string[], from: number, to: number): void {
  if (from === to) return
  const next = [...order]
  next.splice(to, 0, ...next.splice(from, 1))
  void press(ordered, next)
  tellPlace(ordered, order[from]!)
}

/** A screen reader hears where he stands now; it only listens to what was there before its words. */
function tellPlace(ordered: string, id: string): void {
  const rows = [...(listOf(ordered)?.children ?? [])]
  const at = rows.findIndex((row) => idOf(row) === id)
  const name = rows[at]?.querySelector('.grip')?.getAttribute('aria-label')?.split('：')[0]
  if (name) voice().textContent = `${name}：第 ${at + 1} 位，共 ${rows.length} 位`
}
function voice(): HTMLElement {
  const found = document.getElementById('voice')
  if (found) return found
  const made = document.createElement('p')
  made.id = 'voice'
  made.className = 'unseen'
  made.setAttribute('aria-live', 'polite')
  document.body.append(made)
  return made
}

const KEYS: Record<string, number> = { ArrowUp: -1, ArrowDown: 1, Home: -1e6, End: 1e6 }

export function followOrdering(): void {
  /** the row in hand, and the rows as they stood */
  let drawn: { row: Element; rows: readonly Element[] } | null = null
  const gripAt = (event: Event): Element | null => (event.target as Element | null)?.closest?.('.grip') ?? null

  document.addEventListener('focusin', (event) => void (gripAt(event) && voice()))
  document.addEventListener(
    'keydown',
    (event) => {
      const row = gripAt(event)?.parentElement
      const by = KEYS[event.key]
      if (!row || !by) return
      event.preventDefault()
      moveInOrder(row.parentElement!.getAttribute('data-ordered')!, idOf(row), by)
    },
    true,
  )

  document.addEventListener('pointerdown', (event) => {
    const row = gripAt(event)?.parentElement
    if (!row || event.button > 0) return
    drawn = { row, rows: [...row.parentElement!.children] }
    row.classList.add('drawn')
  })
  document.addEventListener('pointermove', (event) => {
    if (!drawn) return
    if (event.pointerType === 'mouse' && !event.buttons) return letGo(false) // let go where the page could not see it
    const { row } = drawn
    // whatever lies under the finger, so that it also works on a turned page
    const under = document.elementFromPoint(event.clientX, event.clientY)?.closest('.order > li')
    if (!under || under === row || under.parentElement !== row.parentElement) return
    const rows = [...row.parentElement!.children]
    const [from, to] = [rows.indexOf(row), rows.indexOf(under)]
    // the others make room; a row taken off the page, even for a moment, would slip from the finger
    if (from < to) for (const other of rows.slice(from + 1, to + 1)) row.before(other)
    else for (const other of rows.slice(to, from).reverse()) row.after(other)
    row.scrollIntoView({ block: 'nearest' })
  })
  const letGo = (taken: boolean): void => {
    if (!drawn) return
    const { row, rows } = drawn
    const list = row.parentElement
    drawn = null
    row.classList.remove('drawn')
    if (!list) return // the page has been drawn anew meanwhile
    const to = [...list.children].indexOf(row)
    list.append(...rows)
    const ordered = list.getAttribute('data-ordered')!
    if (taken) hand(ordered, rows.map(idOf), rows.indexOf(row), to)
    document.getElementById(gripOf(ordered, idOf(row)))?.focus({ preventScroll: true })
  }
  document.addEventListener('pointerup', () => letGo(true))
  document.addEventListener('pointercancel', () => letGo(false))
  // a turned page scrolls by itself under a finger, but not while that holds a row
  window.addEventListener('touchmove', (event) => drawn && event.stopPropagation(), true)
}

const operations = { moveInOrder }
offer(operations)
type Operations = typeof operations
declare module '../ops' {
  interface Ops extends Operations {}
}
