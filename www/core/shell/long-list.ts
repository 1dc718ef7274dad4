import { fillIn } from '../draw'
import { html, type Markup } from '../markup'
import { forgetWith } from '../state'

// Hundreds of people or units are too many to draw at once on an old phone. Their list stands in pieces: those near the eye hold
// rows, the others only keep their room, so that the list scrolls, and is found again, as if it were whole.

export interface Piece<Entry> {
  heading?: string
  entries: readonly Entry[]
}
/** A piece fills whole rows, however many columns there are: on a phone never more than three. */
export function cut<Entry>(entries: readonly Entry[]): Piece<Entry>[] {
  const length = window.innerWidth < 1000 ? 6 : 12
  return Array.from({ length: Math.ceil(entries.length / length) }, (_, i) => ({ entries: entries.slice(i * length, (i + 1) * length) }))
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
    ahead = window.setTimeout(fillAhead, 100)
  }
  /** A piece at a time, so that a finger that scrolls never waits for several. */
  function fillAhead(): void {
    ahead = fillNear(1, false, 1) ? window.setTimeout(fillAhead) : 0
  }

  /** Whether it has drawn as much as it may. */
  function fillNear(screens: number, anew = false, most = Infinity): boolean {
    const body = document.querySelector<HTMLElement>(within)
    if (!body) return false
    const places = [...body.querySelectorAll<HTMLElement>('[data-piece]')]
    const stay = places.map((_, i) => !!unfolded && !!pieces[i]?.entries.some(unfolded))
    places.forEach((place, i) => {
      if (stay[i] && (anew || isEmpty(place))) write(place, i)
    })
    const from = body.offsetTop + body.scrollTop - screens * body.clientHeight
    const to = from + (1 + 2 * screens) * body.clientHeight
    const near = places.map((place) => place.offsetTop <= to && place.offsetTop + place.offsetHeight >= from) // all measured before any is drawn
    let drawn = 0
    places.forEach((place, i) => {
      if (stay[i] || drawn === most) return
      if (near[i] && (anew || isEmpty(place))) {
        write(place, i)
        drawn++
      } else if (anew && !isEmpty(place)) fillIn(place, html`${pieces[i]?.entries.map(empty)}`)
    })
    return drawn === most
  }
  const write = (place: HTMLElement, i: number): void => fillIn(place, html`${pieces[i]?.entries.map(row)}`)
  function scrolled(): void {
    fillNear(0)
    ahead ||= window.setTimeout(fillAhead)
  }
  document.addEventListener('scroll', scrolled, { capture: true, passive: true })

  return { room, fill }
}
const isEmpty = (place: HTMLElement): boolean => place.firstElementChild?.tagName === 'I'
