// What a finger or a hurried mouse means: what the player saw there when he took aim. The game and the battle's page both go by it.

/** Who presses again so soon and so near has not seen what his first press brought. Who approves one memorial after another
 * in a hurry takes three a second. */
export const TWICE = { ms: 280, px: 30 }
/** ms: whoever has waited so long for it presses again, and needs so long to see that it has come */
const SLOW = { after: 400, seen: 200 }
/** ms: so late no click belongs to a press any more */
const FORGOTTEN = 3000

/** What he has before him. */
interface Sight {
  shown: string
  onMap: boolean
  /** the button under him */
  button: string
}
interface Press {
  down: PointerEvent
  /** its click is still to follow */
  awaited: boolean
  sight: Sight
  /** what he took aim at: who presses again too soon still has his first press before his eyes */
  aimed: Sight
}

/** Keys, and who presses by what is read out to him, have no pointer; but Firefox counts a click for the latter. */
export const byPointer = (event: MouseEvent): boolean => !!event.detail && (event as PointerEvent).pointerType !== ''

/** `shown` tells one state of the screen from the next. */
export function watchAim(shown: () => string) {
  const nothing: Sight = { shown: '', onMap: false, button: '' }
  /** other software clicks without pressing: that is always meant */
  const unaimed: Press = { down: new PointerEvent('pointerdown'), awaited: false, sight: nothing, aimed: nothing }
  /** The latest first. A busy phone hears of the next touches before the click of this one. */
  let presses: readonly Press[] = [unaimed]
  const latest = (): Press => presses[0]!
  /** the press whose click is being answered */
  let clicked = unaimed
  let lent = false
  // He cannot have seen what his last press has brought: it is not drawn yet, it has come late, or he presses the same place too soon.
  // Times of events are compared with each other: in Safari their clock lags behind the page's, or stands still. Only `hasJustCome` is
  // measured with both, and ends by itself.
  let drawing = 0
  let hasJustCome = false
  let unseen = 0

  const pressed = (down: PointerEvent): void => {
    const target = down.target as Element
    const under = target.closest?.('[data-on]')
    const before = latest()
    const sight = { shown: shown(), onMap: !!target.closest?.('.land'), button: under ? signOf(under) : '' }
    const elsewhere = drawing ? { ...sight, shown: before.aimed.shown } : sight
    const aimed = isNear(before.down, down) && (drawing || hasJustCome || down.timeStamp < unseen) ? before.aimed : elsewhere
    presses = [{ down, awaited: true, sight, aimed }, ...presses.slice(0, 7)]
    if (sight.onMap && !aimed.onMap) down.stopPropagation() // the map answers before any click
  }
  document.addEventListener('pointerdown', pressed, true)
  // nor does a double click mark a word of what has just appeared
  document.addEventListener('mousedown', (event) => event.detail > 1 && latest().aimed !== latest().sight && event.preventDefault(), true)
  document.addEventListener('pointercancel', () => (latest().awaited = false), true) // it scrolls instead
  // The browser lends a finger the nearest small button, and a link reaches further than it looks: what he touches goes first, unless
  // the small one lies on it, which leaves him room enough beside.
  window.addEventListener(
    'click',
    (event) => {
      if (lent || !byPointer(event)) return
      const waiting = presses.filter(({ awaited, down }) => {
        const ago = event.timeStamp - down.timeStamp
        return awaited && ago >= 0 && ago < FORGOTTEN
      })
      const [last = unaimed] = waiting
      const isTouch = last.down.pointerType === 'touch'
      // a finger's click may tell when it was sent, after his next touches
      clicked = (isTouch && waiting.find(({ down }) => isNear(down, event))) || last
      clicked.awaited = false
      const { clientX, clientY, target } = clicked.down
      const touched = isTouch && event.isTrusted ? controlAt(clientX, clientY) : null
      // his last press was still being answered, and has brought another page while his finger was down
      const isGone = target instanceof Node && !target.isConnected
      if (isGone && deedOf(target) !== deedOf(touched ?? event.target)) return stop(event)
      if (!touched || touched.contains(event.target as Node) || liesOn(event.target as Element, touched)) return
      stop(event)
      touched.focus({ preventScroll: true })
      lent = true
      touched.dispatchEvent(new MouseEvent('click', { bubbles: true, cancelable: true, detail: event.detail, clientX, clientY }))
      lent = false
    },
    true,
  )

  /** `detail` counts clicks, also three a second, which are meant; but no taps on iPhones. */
  const twice = ({ detail }: MouseEvent): boolean => clicked.aimed !== clicked.sight && (clicked.down.pointerType === 'touch' || detail > 1)
  /** False when another button has come to lie there, or the same for another man or at another price, when he taps on in a hurry, or when
   * the screen is no longer as he saw it. Who presses without a pointer always means it. */
  const meant = (event: MouseEvent, hurried = (): boolean => false): boolean => {
    if (!byPointer(event) || clicked === unaimed) return true
    const { sight } = clicked
    const seen = twice(event) ? clicked.aimed : sight
    return seen.button === sight.button && !hurried() && seen.shown === shown()
  }
  /** However long a press takes, nobody sees what it brings before it is drawn. */
  const answered = (): void => {
    const { timeStamp } = latest().down
    const drawn = (): void => {
      if (!drawing) return
      clearTimeout(drawing)
      drawing = 0
      hasJustCome = performance.now() - timeStamp > SLOW.after
      setTimeout(() => (hasJustCome = false), SLOW.seen)
    }
    unseen = timeStamp + TWICE.ms
    clearTimeout(drawing)
    drawing = window.setTimeout(drawn, TWICE.ms) // a browser that saves power may draw nothing for long
    requestAnimationFrame(() => setTimeout(drawn))
  }
  return { twice, meant, answered, last: () => latest().down }
}

const isNear = (one: MouseEvent, other: MouseEvent): boolean => Math.hypot(one.clientX - other.clientX, one.clientY - other.clientY) < TWICE.px

const deedOf = (at: EventTarget | null): string | null | undefined => (at as Element | null)?.closest?.('[data-on]')?.getAttribute('data-on')

function stop(event: Event): void {
  event.preventDefault()
  event.stopImmediatePropagation()
}

/** What it does, in whose row, and what it says; but a whole page that is pressed to go on says something else each time. */
const signOf = (button: Element): string =>
  [button.getAttribute('data-on'), button.closest('[aria-label]')?.getAttribute('aria-label'), button.matches('button') && button.textContent].join()

function liesOn(small: Element, large: Element): boolean {
  const [inner, outer] = [small.getBoundingClientRect(), large.getBoundingClientRect()]
  return inner.left >= outer.left && inner.right <= outer.right && inner.top >= outer.top && inner.bottom <= outer.bottom
}

/** What shows itself at this point of the screen and can be pressed; nothing on bare ground. */
function controlAt(x: number, y: number): HTMLElement | null {
  for (const element of document.elementsFromPoint(x, y)) {
    const control = element.closest<HTMLElement>('[data-on], button, summary, label, input, select, textarea, a')
    if (!control) return null
    const { left, top, right, bottom } = control.getBoundingClientRect()
    if (x >= left && x <= right && y >= top && y <= bottom) return control
  }
  return null
}
