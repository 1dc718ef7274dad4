import { halt, rest, slide, travel } from './chart'
import type { Point } from './naming'
import { currentView, holding, inFrame, look, pixels, toMap } from './view'

// Fingers, mouse, pen, wheel and touchpad. What was touched stays under the finger. A press that hardly travels is a tap,
// however long it takes and whatever went before it.

/** how far a press may travel and still be a tap */
const STILL = { finger: 22, other: 10 }
/** a second tap so soon and so near */
const TWICE = { ms: 320, px: 26 }
/** a sheet let go in motion glides on; how fast it was, its last moments tell */
const THROWN = { within: 80, atLeast: 0.25, glides: 420 }
/** one notch of a wheel is some 100 units; on a touchpad two fingers that spread send far fewer */
const WHEEL = { notch: 1.16, units: 100, line: 33, page: 400 }

export interface Answers {
  tap: (at: Point, button: HTMLElement | null) => void
  tapTwice: () => void
  /** only a mouse hovers; null: over no land any more */
  hover: (at: Point | null) => void
}

interface Finger {
  at: Point
  began: Point
  still: number
}
const fingers = new Map<number, Finger>()
/** so far only a press */
let tapping = false
/** the point of the map that is held, and how far apart the fingers were when they took it */
let grip: { held: Point; apart: number; scale: number } | null = null
/** how far the sheet is still behind the finger after lying still under it */
let behind: Point = [0, 0]
let trail: { at: Point; ms: number }[] = []
let lastTap = { at: [0, 0] as Point, ms: Number.NEGATIVE_INFINITY }
let rolling = 0
/** when something else was last scrolled: the momentum of a touchpad outlives the window that it began in */
let elsewhere = Number.NEGATIVE_INFINITY

export function listenToGestures(land: HTMLElement, answers: Answers): void {
  land.addEventListener('pointerdown', pressed)
  land.addEventListener('wheel', rolled, { passive: false })
  const scrolled = (event: WheelEvent): void => {
    if (!land.contains(event.target as Node) || event.timeStamp - elsewhere < 100) elsewhere = event.timeStamp
  }
  document.addEventListener('wheel', scrolled, { capture: true, passive: true })
  document.addEventListener('pointermove', (event) => {
    const free = event.pointerType === 'mouse' && !event.buttons
    if (free && release(event)) rest() // let go where the page could not see it
    if (fingers.has(event.pointerId)) moved(event, answers)
    else if (free) answers.hover(land.contains(event.target as Node) ? inFrame(event) : null)
  })
  document.documentElement.addEventListener('pointerleave', ({ pointerType }) => pointerType === 'mouse' && answers.hover(null))
  document.addEventListener('pointerup', (event) => lifted(event, answers))
  document.addEventListener('pointercancel', (event) => {
    if (release(event) && !fingers.size) rest()
  })
  swallowClicks()
}

function pressed(event: PointerEvent): void {
  if (event.button !== 0 || event.pointerId === undefined) return
  if (event.isPrimary) fingers.clear() // one that was lost on its way never says so
  halt()
  const at = inFrame(event)
  tapping = fingers.size === 0
  fingers.set(event.pointerId, { at, began: at, still: event.pointerType === 'touch' ? STILL.finger : STILL.other })
  behind = [0, 0]
  trail = []
  takeHold()
}
function takeHold(): void {
  const { middle, apart } = hand()
  grip = { held: toMap(middle), apart, scale: currentView().scale }
}
/** the place between the first two fingers, and their distance; one finger is its own middle */
function hand(): { middle: Point; apart: number } {
  const [a, b = a] = [...fingers.values()] as [Finger, Finger?]
  return { middle: [(a.at[0] + b.at[0]) / 2, (a.at[1] + b.at[1]) / 2], apart: distance(a.at, b.at) }
}
const distance = (a: Point, b: Point): number => Math.hypot(a[0] - b[0], a[1] - b[1])

function moved(event: PointerEvent, { hover }: Answers): void {
  const finger = fingers.get(event.pointerId)!
  finger.at = inFrame(event)
  if (tapping) {
    if (distance(finger.at, finger.began) <= finger.still) return
    tapping = false
    behind = [finger.at[0] - finger.began[0], finger.at[1] - finger.began[1]]
    hover(null)
  }
  if (!grip) return
  const { middle, apart } = hand()
  behind = [behind[0] / 2, behind[1] / 2]
  const scale = grip.apart ? (grip.scale * apart) / grip.apart : grip.scale
  look(holding(grip.held, [middle[0] - behind[0], middle[1] - behind[1]], scale))
  trail.push({ at: middle, ms: event.timeStamp })
  slide()
}

function lifted(event: PointerEvent, { tap, tapTwice }: Answers): void {
  const finger = release(event)
  if (!finger || fingers.size) return
  if (!tapping) return letGo(event.timeStamp)
  rest() // the press may have stopped the sheet on its way
  const twice = event.timeStamp - lastTap.ms < TWICE.ms && distance(finger.at, lastTap.at) < TWICE.px
  lastTap = { at: finger.at, ms: twice ? Number.NEGATIVE_INFINITY : event.timeStamp }
  if (twice) tapTwice()
  else tap(finger.at, markUnder(event))
}
/** The browser lends a finger the nearest button: it may not take the name of the next province. */
function markUnder({ target, clientX, clientY }: PointerEvent): HTMLElement | null {
  const mark = (target as Element).closest('button')
  if (!mark) return null
  const { left, top, right, bottom } = mark.getBoundingClientRect()
  return clientX >= left && clientX <= right && clientY >= top && clientY <= bottom ? mark : null
}
/** What is left of a hand on the sheet holds nothing. */
function release({ pointerId }: PointerEvent): Finger | undefined {
  const finger = fingers.get(pointerId)
  if (!finger) return undefined
  fingers.delete(pointerId)
  if (fingers.size) {
    tapping = false
    grip = null
  }
  answered = true
  return finger
}

function letGo(now: number): void {
  const last = trail[trail.length - 1]
  const first = trail.find(({ ms }) => now - ms < THROWN.within)
  const pinched = !grip || grip.apart > 0
  if (!last || !first || first === last || pinched) return rest()
  const speed = [(last.at[0] - first.at[0]) / (last.ms - first.ms), (last.at[1] - first.at[1]) / (last.ms - first.ms)] as const
  if (!(Math.hypot(...speed) > THROWN.atLeast)) return rest()
  const { x, y, scale } = currentView()
  const way = THROWN.glides / 3 / pixels() // a journey sets out three times as fast as it goes on the whole
  travel({ x: x - speed[0] * way, y: y - speed[1] * way, scale }, THROWN.glides)
}

function rolled(event: WheelEvent): void {
  event.preventDefault()
  if (event.timeStamp === elsewhere) return
  const unit = [1, WHEEL.line, WHEEL.page][event.deltaMode] ?? 1
  const nearer = event.ctrlKey ? Math.exp(-event.deltaY / WHEEL.units) : WHEEL.notch ** ((-event.deltaY * unit) / WHEEL.units)
  if (nearer === 1) return
  halt()
  const at = inFrame(event)
  look(holding(toMap(at), at, currentView().scale * nearer))
  slide()
  clearTimeout(rolling)
  rolling = window.setTimeout(rest, 200)
}

// ---- a browser sends a click after every gesture, to whatever lies there by then

let answered = false
function swallowClicks(): void {
  document.addEventListener('pointerdown', () => (answered = false), true)
  document.addEventListener(
    'click',
    (event) => {
      if (!answered || !event.isTrusted || !event.detail) return // a key presses too
      answered = false
      event.stopImmediatePropagation()
      event.preventDefault()
    },
    true,
  )
}
