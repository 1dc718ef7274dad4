import { place } from './places'

// Words in passing never hide an answer, and what is being read only where there is no other way: they lie on the free
// map, else on a window's binding, else on its text.

interface Box {
  left: number
  top: number
  right: number
  bottom: number
}
type At = 'high' | 'low' | 'middle'
type Room = readonly [where: Box, at: At]

/** the share of the screen's height that the words may take before the next room is tried */
const TALLEST = 0.62
const EDGE = 12
/** from here on the words are written smaller */
const NARROW = 210

export function layNotice(): void {
  const layer = place('notice')
  const notice = layer.firstElementChild as HTMLElement | null
  if (!notice) return
  const { clientWidth: width, clientHeight: height } = document.body
  for (const [{ left, top, right, bottom }, at] of rooms({ left: 0, top: 0, right: width, bottom: height })) {
    if (right - left < 6 * EDGE) continue
    layer.className = right - left < NARROW ? `${at} narrow` : at
    Object.assign(layer.style, { left: `${left}px`, top: `${top}px`, right: `${width - right}px`, bottom: `${height - bottom}px` })
    if (notice.offsetHeight <= Math.min(bottom - top - EDGE, TALLEST * height)) return
  }
}

/** The best first; the last one is taken whether it is large enough or not. */
function rooms(page: Box): Room[] {
  const hall = place('stage').firstElementChild
  const leaf = place('stage').querySelector('.sheet:not([hidden])')
  if (hall && !leaf) return onStage(hall, page)
  const frame = leaf ?? document.querySelector('#window .sheet') ?? document.querySelector('.land-panel .sheet')
  const sheet = boxOf(frame)
  if (!frame || !sheet) return document.body.dataset.screen === 'desk' ? onDesk(page) : [onPage(page)]

  const acts = boxOf(frame.querySelector('.acts'))
  const text = boxOf(frame.querySelector('.tabs')) ?? boxOf(frame.querySelector('.margin')) ?? boxOf(frame.querySelector('.body')) ?? sheet
  const map = { ...page, top: Math.min(sheet.top, boxOf(document.querySelector('#desk > .bar'))?.bottom ?? 0) }
  const side = frame.matches('.memorial, .dread, .ground') ? 'high' : 'low' // who speaks and what waits stand below
  const answersBelow = !!acts && acts.left < text.right - EDGE
  const answers = acts?.[answersBelow ? 'top' : 'bottom'] ?? page.bottom
  const speaker = boxOf(frame.querySelector('.speaker')) // on an upright page he stands above the sheet
  const struck = frame.matches('.dread')
  const decides = struck || frame.matches('.memorial') // the last lines and the cabinet's draft are what he decides on
  return [
    ...(struck ? [[{ ...page, top: boxOf(frame.querySelector('.spine'))?.bottom ?? 0, bottom: text.top }, 'middle'] as const] : []),
    [{ ...map, top: sheet.bottom }, 'middle'],
    [{ ...map, right: sheet.left }, side],
    ...(speaker && speaker.bottom <= sheet.top ? [[{ ...map, right: speaker.left, bottom: sheet.top }, 'middle'] as const] : []),
    [{ ...map, bottom: sheet.top }, 'middle'],
    [{ ...map, right: text.left, bottom: answers }, side],
    [
      { ...map, ...(decides && { left: text.left, top: text.top }), right: answersBelow || !acts ? sheet.right : acts.left, bottom: answers },
      decides ? 'high' : 'low',
    ],
  ]
}

/** Beside the words and the answers, or in the sky above the speakers. */
function onStage(hall: Element, page: Box): Room[] {
  const part = (name: string): Box | null => boxOf(hall.querySelector(name))
  const top = part('header')?.bottom ?? 0
  if (hall.matches('.in-battle')) return [[{ ...page, right: part('header button')?.left ?? page.right, bottom: 2 * top || 92 }, 'high']] // off the board
  const words = part('.words')
  const answers = part('.acts > *')
  return [
    [{ ...page, top, left: words?.right ?? 0, bottom: answers?.top ?? page.bottom }, 'middle'],
    [{ ...page, top, left: part('aside')?.right ?? 0, right: answers?.left ?? page.right, bottom: words?.top ?? page.bottom }, 'high'],
  ]
}

/** Before and after a reign: beside the ways on, or above them where they fill the width. */
function onPage(page: Box): Room {
  const ways = boxOf(place('page').querySelector('.acts, .tallies'))
  if (!ways || ways.bottom < page.bottom / 2) return [page, 'middle']
  return [{ ...page, ...(ways.left > page.right / 3 ? { right: ways.left } : { bottom: ways.top }) }, 'middle']
}

/** Between what waits and the state of the realm, or above what waits; on an upright page these stand below the map. */
function onDesk(page: Box): Room[] {
  const part = (name: string): Box | null => boxOf(document.querySelector(`#desk > .${name}`))
  const drawer = part('drawer')
  const todo = part('todo')
  const left = todo?.right ?? page.left
  const right = (drawer ?? part('side'))?.left ?? page.right
  const below = left < right ? part('views') : (drawer ?? part('views'))
  const bottom = below?.top ?? page.bottom
  if (left >= right) return [[{ ...page, bottom }, 'middle']]
  const above: Box = { left: part('alarms')?.right ?? page.left, top: part('bar')?.bottom ?? page.top, right, bottom: todo?.top ?? bottom }
  return [
    [{ ...page, left, right, bottom }, 'middle'],
    [above, 'high'],
  ]
}

/** In the page's own pixels, for a phone's page may be turned. What cannot be seen takes no room. */
export function boxOf(element: Element | null): Box | null {
  if (!(element instanceof HTMLElement) || !element.offsetWidth || getComputedStyle(element).visibility === 'hidden') return null
  const { offsetWidth, offsetHeight } = element
  let left = 0
  let top = 0
  for (let at: Element | null = element; at instanceof HTMLElement && at !== document.body; at = at.offsetParent) {
    left += at.offsetLeft
    top += at.offsetTop
  }
  return { left, top, right: left + offsetWidth, bottom: top + offsetHeight }
}
