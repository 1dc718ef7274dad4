import { draw } from '../../core/draw'
import { html, type Markup } from '../../core/markup'
import { forgetWith } from '../../core/state'
import { card } from './card'
import type { Entry } from './register'

// A list of any length, in pieces. Only those near the eye hold cards; the others keep their room, so that the list
// scrolls, and is found again, as if it were whole.

export interface Piece {
  heading?: string
  entries: readonly Entry[]
}
/** fills whole rows, however many columns there are */
const CARDS = 12
let pieces: readonly Piece[] = []
let ahead = 0
forgetWith(() => {
  pieces = []
})

export function cut(entries: readonly Entry[]): Piece[] {
  return Array.from({ length: Math.ceil(entries.length / CARDS) }, (_, i) => ({ entries: entries.slice(i * CARDS, (i + 1) * CARDS) }))
}

const ROOM = html`<i class="person"></i>`
/** The list with its room kept; `fillPieces` must follow once it stands on the page. */
export function room(list: readonly Piece[]): Markup {
  pieces = list
  return html`${list.map(({ heading, entries }) => html`${heading && html`<h4>${heading}</h4>`}<div class="people">${entries.map(() => ROOM)}</div>`)}`
}

/** What the player sees comes at once, and what he will see next a moment later. */
export function fillPieces(): void {
  fill(0, true)
  clearTimeout(ahead)
  ahead = window.setTimeout(fill, 100)
}

function fill(screens = 1, anew = false): void {
  const body = document.querySelector<HTMLElement>('#window .roster .body')
  if (!body) return
  const from = body.offsetTop + body.scrollTop - screens * body.clientHeight
  const to = from + (1 + 2 * screens) * body.clientHeight
  const places = [...body.querySelectorAll<HTMLElement>('.people')]
  const near = places.map((place) => place.offsetTop <= to && place.offsetTop + place.offsetHeight >= from) // all measured before any is drawn
  places.forEach((place, i) => {
    const empty = place.firstElementChild?.tagName === 'I'
    if (near[i] && (empty || anew)) draw(place, html`${pieces[i]?.entries.map(card)}`)
    else if (anew && !empty) draw(place, html`${pieces[i]?.entries.map(() => ROOM)}`)
  })
}
document.addEventListener('scroll', () => fill(), { capture: true, passive: true })
