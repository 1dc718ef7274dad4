// On a page that has been turned, older browsers read a drag along the wrong edge or not at all. So the content is moved
// here: it follows the finger, and glides on when it is let go.
export type Turn = 'fake-land' | 'fake-port'

let turn: Turn | null = null

export function dragsOnTurnedPage(now: Turn | null): void {
  if (now && !turn) for (const [type, listener] of listeners) document.addEventListener(type, listener, { passive: false, capture: true })
  if (!now && turn) for (const [type, listener] of listeners) document.removeEventListener(type, listener, { capture: true })
  turn = now
}

interface Move {
  x: number
  y: number
}
let boxes: Element[] = []
let slider: HTMLInputElement | null = null
let finger: Move | null = null
let speed: Move = { x: 0, y: 0 } // pixels a millisecond
let movedAt = 0
let gliding = 0

/** a way across the screen, as the player sees it on the turned page */
const seen = ({ x, y }: Move): Move => (turn === 'fake-land' ? { x: y, y: -x } : { x: -y, y: x })

function touched(event: TouchEvent): void {
  cancelAnimationFrame(gliding)
  const { clientX: x, clientY: y } = event.touches[0]!
  finger = { x, y }
  speed = { x: 0, y: 0 }
  movedAt = event.timeStamp
  const at = event.target as HTMLInputElement
  slider = at.type === 'range' ? at : null
  boxes = slider ? [] : scrollableAround(at)
}

function dragged(event: TouchEvent): void {
  const { clientX: x, clientY: y } = event.touches[0]!
  if (slider) {
    slide(slider, y)
    if (event.cancelable) event.preventDefault()
    return
  }
  if (!finger || !boxes.length) return // a map looks after itself
  const way = seen({ x: x - finger.x, y: y - finger.y })
  if (Math.abs(way.x) < 1 && Math.abs(way.y) < 1) return
  const passed = Math.max(1, event.timeStamp - movedAt)
  finger = { x, y }
  movedAt = event.timeStamp
  speed = { x: way.x / passed, y: way.y / passed }
  pull(way)
  if (event.cancelable) event.preventDefault()
}

function released(event: TouchEvent): void {
  const rested = event.timeStamp - movedAt > 60
  if (finger && boxes.length && !rested) glide(performance.now())
  finger = null
}
function glide(since: number): void {
  gliding = requestAnimationFrame(() => {
    const now = performance.now()
    const passed = now - since
    const way = { x: speed.x * passed, y: speed.y * passed }
    const atItsEnd = !pull(way) && Math.hypot(way.x, way.y) > 1
    const kept = 0.997 ** passed
    speed = { x: speed.x * kept, y: speed.y * kept }
    if (!atItsEnd && Math.hypot(speed.x, speed.y) > 0.03) glide(now)
  })
}

/** Its knob goes to the finger: it lies along the screen, where a browser would scroll. */
function slide(slider: HTMLInputElement, y: number): void {
  const { top, bottom, height } = slider.getBoundingClientRect()
  const share = (turn === 'fake-land' ? y - top : bottom - y) / height
  slider.value = String(Number(slider.min) + share * (Number(slider.max) - Number(slider.min)))
  slider.dispatchEvent(new Event('input', { bubbles: true }))
}

/** Moves the innermost box that still can; one at its end hands on to the next. */
function pull(way: Move): boolean {
  return boxes.some((box) => {
    const { scrollTop, scrollLeft } = box
    box.scrollTop = scrollTop - way.y
    box.scrollLeft = scrollLeft - way.x
    return Math.abs(box.scrollTop - scrollTop) > 0.4 || Math.abs(box.scrollLeft - scrollLeft) > 0.4
  })
}
export function scrollableAround(element: Element | null): Element[] {
  const found: Element[] = []
  for (let box = element; box && box !== document.body; box = box.parentElement) {
    const { overflowX, overflowY } = getComputedStyle(box)
    const down = /auto|scroll/.test(overflowY) && box.scrollHeight > box.clientHeight + 4
    const across = /auto|scroll/.test(overflowX) && box.scrollWidth > box.clientWidth + 4
    if (down || across) found.push(box)
  }
  return found
}

const listeners: [string, EventListener][] = [
  ['touchstart', touched as EventListener],
  ['touchmove', dragged as EventListener],
  ['touchend', released as EventListener],
  ['touchcancel', released as EventListener],
]
