import { fillIn } from '../draw'
import { stopsIn } from '../focus'
import { html, type Markup } from '../markup'
import { forgetWith } from '../state'
import { say } from './heard'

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
/** what had the focus before the list was drawn anew */
interface Held {
  does: string | null
  at: number
}
const PERSON = html`<i class="person"></i>`
const PEOPLE: Look<unknown> = { piece: 'people', room: () => PERSON }

/** The long list of one window; `within` finds what scrolls there, `row` writes an element as high as its room. */
export function longList<Entry>(within: string, row: (entry: Entry) => Markup, { piece, room: empty, unfolded }: Look<Entry> = PEOPLE) {
  let pieces: readonly Piece<Entry>[] = []
  let ahead = 0
  let held: Held | null = null
  forgetWith(() => {
    pieces = []
    held = null
  })
  const rows = (): Element[] => [...document.querySelectorAll(`${within} [data-piece] > *`)]

  function whereHeStands(): Held | null {
    const focused = document.activeElement
    const row = focused?.closest(`${within} [data-piece] > *`)
    return row ? { does: focused!.getAttribute('data-on'), at: rows().indexOf(row) } : null
  }
  /** On the same button again; when its row has gone, on the one that took its place. */
  function standThere({ does, at }: Held): void {
    const buttons = [...document.querySelectorAll<HTMLElement>(`${within} [data-piece] [data-on]`)]
    const again = does && buttons.find((button) => button.getAttribute('data-on') === does)
    const now = rows()
    const row = now[Math.min(at, now.length - 1)]
    const next = row && (row.matches('button') ? (row as HTMLElement) : stopsIn(row)[0])
    ;(again || next)?.focus({ preventScroll: true })
  }

  /** The room of one or more lists, in the order in which they will stand; `fill` must follow once they do. */
  function room(...lists: readonly (readonly Piece<Entry>[])[]): Markup[] {
    pieces = lists.flat()
    held = whereHeStands()
    return lists.map(
      (list) =>
        html`${list.map(({ heading, entries }) => html`${heading && html`<h4>${heading}</h4>`}<div class="${piece}" data-piece>${entries.map(empty)}</div>`)}`,
    )
  }

  /** What the player sees comes at once, and what he will see next a moment later. */
  function fill(): void {
    fillNear(0, true)
    if (held) standThere(held)
    held = null
    if (document.activeElement?.matches('input.field')) say(`得 ${rows().length} 员`)
    clearTimeout(ahead)
    ahead = window.setTimeout(fillAhead, 100)
  }
  /** A piece at a time, so that a finger that scrolls never waits for several. */
  function fillAhead(): void {
    ahead = !isFlying && fillNear(1, false, 1) ? window.setTimeout(fillAhead) : 0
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
    const first = firstOf(places, (place) => place.offsetTop + place.offsetHeight >= from) // all measured before any is drawn
    const behind = firstOf(places, (place) => place.offsetTop > to)
    let drawn = 0
    places.forEach((place, i) => {
      if (stay[i] || drawn === most) return
      const isNear = i >= first && i < behind
      if (isNear && (anew || isEmpty(place))) {
        place.classList.toggle('passing', isFlying)
        write(place, i)
        drawn++
      } else if (isNear && !isFlying && place.classList.contains('passing')) {
        place.classList.remove('passing')
        drawn++
      } else if (anew && !isEmpty(place)) fillIn(place, html`${pieces[i]?.entries.map(empty)}`)
    })
    return drawn === most
  }
  const write = (place: HTMLElement, i: number): void => fillIn(place, html`${pieces[i]?.entries.map(row)}`)
  let isFlying = false
  let seen = { top: 0, at: 0, speed: 0 }
  let rest = 0
  /** Whoever flies past sees names alone and loads no faces; faster still, he sees lines until he lands. */
  function scrolled({ target, timeStamp: at }: Event): void {
    const body = document.querySelector(within)
    if (!body || target !== body) return
    const top = body.scrollTop
    const speed = Math.max(Math.abs(top - seen.top) / (at - seen.at || 1), seen.speed / 2) // a single late frame is no landing
    isFlying = speed > NAMES_ALONE
    seen = { top, at, speed }
    if (speed < A_BLUR) fillNear(0)
    if (!isFlying) ahead ||= window.setTimeout(fillAhead)
    clearTimeout(rest)
    rest = window.setTimeout(landed, 100)
  }
  /** first what he sees, then what lies around it */
  function landed(): void {
    isFlying = false
    seen.speed = 0
    if (fillNear(0, false, 1)) rest = window.setTimeout(landed)
    else ahead ||= window.setTimeout(fillAhead)
  }
  document.addEventListener('scroll', scrolled, { capture: true, passive: true })

  return { room, fill }
}
/** pixels in a thousandth of a second: nearly three screens of a phone in a second, and eight */
const NAMES_ALONE = 1
const A_BLUR = 3
/** They stand one below the other; asking each where it is would take longer than drawing some. */
function firstOf(places: readonly HTMLElement[], is: (place: HTMLElement) => boolean): number {
  let from = 0
  let to = places.length
  while (from < to) {
    const middle = (from + to) >> 1
    if (is(places[middle]!)) to = middle
    else from = middle + 1
  }
  return from
}
const isEmpty = (place: HTMLElement): boolean => place.firstElementChild?.tagName === 'I'
