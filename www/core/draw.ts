import { successorOf } from './focus'
import { Markup } from './markup'

// Puts markup on the page and keeps what the player had: focus, what he was typing, what he had unfolded, and how far
// he had scrolled.
const SCROLLING = '.body, .acts, .margin, .tabs, .side, .drawer, .kin'
const drawn = new WeakMap<Element, string>()

export function draw(place: Element, markup: Markup): void {
  for (let around = place.parentElement; around; around = around.parentElement) if (boxes.has(around)) drawn.delete(around) // not as it was drawn
  fillIn(place, markup)
}
/** For what a place only keeps room for: whoever draws the place again fills it again. */
export function fillIn(place: Element, markup: Markup): void {
  const restore = place.contains(document.activeElement) && keepFocus(place)
  if (put(place, markup) && restore) restore()
}
function put(place: Element, markup: Markup): boolean {
  if (drawn.get(place) === markup.text) return false
  const keeps = place.firstElementChild && markup.text // asking costs a layout
  const restore = keeps ? [keepUnfolded(place), keepScroll(place)] : []
  place.innerHTML = markup.text
  for (const fold of place.querySelectorAll('details')) headings.set(fold, fold.id || fold.querySelector('summary')?.textContent) // figures in a heading may change
  drawn.set(place, markup.text)
  for (const step of restore) step()
  return true
}

/** A box of its own within a place: it is drawn only when what stands in it has changed. */
export interface Part {
  look: string
  role?: string
  markup: Markup
}
const isPart = (piece: Markup | Part): piece is Part => 'look' in piece
const outlines = new WeakMap<Element, string>()
const boxes = new WeakSet<Element>()

export function drawParts(place: Element, pieces: readonly (Markup | Part)[]): void {
  const parts = pieces.filter(isPart)
  const opening = ({ look, role }: Part): string => `<div class="${look}"${role ? ` role="${role}"` : ''}>`
  const written = (inside: (part: Part) => string): string =>
    pieces.map((piece) => (isPart(piece) ? `${opening(piece)}${inside(piece)}</div>` : piece.text)).join('')
  const outline = written(() => '')
  const boxOf = ({ look }: Part): Element | undefined => [...place.children].find(({ className }) => className === look)
  if (outlines.get(place) === outline) {
    const restore = place.contains(document.activeElement) && keepFocus(place)
    const changed = parts.filter((part) => put(boxOf(part)!, part.markup))
    if (changed.length && restore) restore()
    return
  }
  drawn.delete(place)
  draw(place, new Markup(written(({ markup }) => markup.text)))
  outlines.set(place, outline)
  for (const part of parts) {
    const box = boxOf(part)!
    boxes.add(box)
    drawn.set(box, part.markup.text)
  }
}

/** As they were drawn: who has the page translated reads other words there. */
const headings = new WeakMap<Element, string | undefined>()
function keepUnfolded(place: Element): () => void {
  const folds = () => [...place.querySelectorAll('details')]
  const before = new Map(folds().map((fold) => [headings.get(fold), fold.open]))
  return () => {
    for (const fold of before.size ? folds() : []) fold.open = before.get(headings.get(fold)) ?? fold.open
  }
}

function keepScroll(place: Element): () => void {
  const boxes = () => [...(place.matches(SCROLLING) ? [place] : []), ...place.querySelectorAll(SCROLLING)] // asking any other costs a layout too
  const before = boxes().map((box) => [box.className, box.scrollTop] as const)
  if (before.every(([, top]) => !top)) return () => {}
  return () => {
    const after = boxes()
    before.forEach(([name, top], i) => {
      const box = after[i]
      if (top && box?.className === name) box.scrollTop = top
    })
  }
}

// What has the focus is known again by what it does, not by where it stands. When it has vanished, what took its place has it.
const doing = (element: Element): string => element.getAttribute('data-on') ?? element.getAttribute('data-typing') ?? element.id

function keepFocus(place: Element): () => void {
  const focused = place.ownerDocument.activeElement
  if (!focused || focused === place || !place.contains(focused) || !doing(focused)) return () => {}
  const same = () => [...place.querySelectorAll(focused.tagName)].filter((e) => doing(e) === doing(focused))
  const at = same().indexOf(focused)
  const successor = successorOf(focused, [place])
  const typed = focused instanceof HTMLInputElement ? ([focused.value, focused.selectionStart, focused.selectionEnd] as const) : null
  return () => {
    const again = same()[at] as HTMLElement | undefined
    ;(again ?? successor())?.focus({ preventScroll: true })
    if (again && typed && again instanceof HTMLInputElement) {
      again.value = typed[0]
      if (typed[1] !== null) again.setSelectionRange(typed[1], typed[2])
    }
  }
}
