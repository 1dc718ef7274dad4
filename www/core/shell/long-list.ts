import { fillIn } from '../draw'
import { html, type Markup } from '../markup'
import { forgetWith } from '../state'

// Hundreds of people or units are too many to draw at once on an old phone. Their list stands in pieces: those near the eye hold
// rows, the others only keep their room, so that the list scrolls, and is found again, as if it were whole.

export interface Piece<Entry> {
  heading?: string
  entries: readonly Entry[]
}
/** fills whole rows, however many columns there are */
const LENGTH = 12

export function cut<Entry>(entries: readonly Entry[]): Piece<Entry>[] {
  return Array.from({ length: Math.ceil(entries.length / LENGTH) }, (_, i) => ({ entries: entries.slice(i * LENGTH, (i + 1) * LENGTH) }))
}

interface Look<Entry> {
  /** the class of a piece */
  piece: string
  /** an element `i` as high as the entry's row */
  room: (entry: Entry) => Markup
  /** what the player has unfolded is higher than its room: it always stands */
  unfolded?: (entry: Entry) => boolean
}
const PERSON = html`<i class="person"></i>`
const PEOPLE: Look<unknown> = { piece: 'people', room: () => PERSON }

/** The long list of one window; `within` finds what scrolls there, `row` writes an element as high as its room. */
export function longList<Entry>(within: string, row: (entry: Entry) => Markup, { piece, room: empty, unfolded }: Look<Entry> = PEOPLE) {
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
        html`${list.map(({ heading, entries }) => html`${heading && html`<h4>${heading}</h4>`}<div class="${piece}" data-piece>${entries.map(empty)}</div>`)}`,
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
    const places = [...body.querySelectorAll<HTMLElement>('[data-piece]')]
    const stay = places.map((_, i) => !!unfolded && !!pieces[i]?.entries.some(unfolded))
    places.forEach((place, i) => {
      if (stay[i] && (anew || isEmpty(place))) write(place, i)
    })
    const from = body.offsetTop + body.scrollTop - screens * body.clientHeight
    const to = from + (1 + 2 * screens) * body.clientHeight
    const near = places.map((place) => place.offsetTop <= to && place.offsetTop + place.offsetHeight >= from) // all measured before any is drawn
    places.forEach((place, i) => {
      if (stay[i]) return
      if (near[i] && (anew || isEmpty(place))) write(place, i)
      else if (anew && !isEmpty(place)) fillIn(place, html`${pieces[i]?.entries.map(empty)}`)
    })
  }
  const write = (place: HTMLElement, i: number): void => fillIn(place, html`${pieces[i]?.entries.map(row)}`)
  document.addEventListener('scroll', () => fillNear(), { capture: true, passive: true })

  return { room, fill }
}
const isEmpty = (place: HTMLElement): boolean => place.firstElementChild?.tagName === 'I'
