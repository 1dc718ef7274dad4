import { draw } from '../draw'
import { html, type Markup } from '../markup'
import { forgetWith } from '../state'

// Hundreds of people are too many to draw at once on an old phone. Their list stands in pieces: those near the eye hold
// rows, the others only keep their room, so that the list scrolls, and is found again, as if it were whole.

export interface Piece<Entry> {
  heading?: string
  entries: readonly Entry[]
}
/** fills whole rows, however many columns there are */
const LENGTH = 12
const ROOM = html`<i class="person"></i>`

export function cut<Entry>(entries: readonly Entry[]): Piece<Entry>[] {
  return Array.from({ length: Math.ceil(entries.length / LENGTH) }, (_, i) => ({ entries: entries.slice(i * LENGTH, (i + 1) * LENGTH) }))
}

/** The long list of one window; `within` finds what scrolls there, `row` writes an element with the class `person`. */
export function longList<Entry>(within: string, row: (entry: Entry) => Markup) {
  let pieces: readonly Piece<Entry>[] = []
  let ahead = 0
  forgetWith(() => {
    pieces = []
  })

  /** The room of one or more lists, in the order in which they will stand; `fill` must follow once they do. */
  function room(...lists: readonly (readonly Piece<Entry>[])[]): Markup[] {
    pieces = lists.flat()
    return lists.map(
      (list) =>
        html`${list.map(({ heading, entries }) => html`${heading && html`<h4>${heading}</h4>`}<div class="people">${entries.map(() => ROOM)}</div>`)}`,
    )
  }

  /** What the player sees comes at once, and what he will see next a moment later. */
  function fill(): void {
    fillNear(0, true)
    clearTimeout(ahead)
    ahead = window.setTimeout(fillNear, 100)
  }

  function fillNear(screens = 1, anew = false): void {
    const body = document.querySelector<HTMLElement>(within)
    if (!body) return
    const from = body.offsetTop + body.scrollTop - screens * body.clientHeight
    const to = from + (1 + 2 * screens) * body.clientHeight
    const places = [...body.querySelectorAll<HTMLElement>('.people')]
    const near = places.map((place) => place.offsetTop <= to && place.offsetTop + place.offsetHeight >= from) // all measured before any is drawn
    places.forEach((place, i) => {
      const empty = place.firstElementChild?.tagName === 'I'
      if (near[i] && (empty || anew)) draw(place, html`${pieces[i]?.entries.map(row)}`)
      else if (anew && !empty) draw(place, html`${pieces[i]?.entries.map(() => ROOM)}`)
    })
  }
  document.addEventListener('scroll', () => fillNear(), { capture: true, passive: true })

  return { room, fill }
}
