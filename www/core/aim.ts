// What a finger or a hurried mouse means: what the player saw there when he took aim. The game and the battle's page both go by it.

/** A finger that comes down again so soon and so near has not seen what its first touch brought. Who approves one memorial after another
 * in a hurry takes three a second. */
const TWICE = { ms: 280, px: 30 }

/** He presses, and this is what he has before him. */
interface Press {
  down: PointerEvent
  shown: string
  onMap: boolean
  /** what the button under him does, and what it says */
  button: readonly (string | null | undefined)[]
  /** the second half of a double touch */
  again: boolean
}

/** `shown` tells one state of the screen from the next. */
export function watchAim(shown: () => string) {
  let press: Press = { down: new PointerEvent('pointerdown'), shown: '', onMap: false, button: [], again: false }
  let before = press
  let unseen = 0
  /** a finger has come down, and its click is still to follow */
  let touching = false

  const pressed = (down: PointerEvent): void => {
    const at = down.target as Element
    const under = at.closest?.('[data-on]')
    const { clientX: x, clientY: y } = press.down
    touching = down.pointerType === 'touch'
    before = press
    press = {
      down,
      shown: shown(),
      onMap: !!at.closest?.('.land'),
      button: [under?.getAttribute('data-on'), under?.textContent],
      again: touching && down.timeStamp < unseen && Math.hypot(down.clientX - x, down.clientY - y) < TWICE.px,
    }
    if (press.again && press.onMap && !before.onMap) down.stopPropagation() // the map answers before any click
  }
  document.addEventListener('pointerdown', pressed, true)
  document.addEventListener('pointercancel', () => (touching = false), true) // it scrolls instead
  // The browser lends a finger the nearest small button, and a link reaches further than it looks: what he touches goes first.
  window.addEventListener(
    'click',
    (event) => {
      const { clientX, clientY } = press.down
      const touched = touching && event.isTrusted && event.detail ? controlAt(clientX, clientY) : null
      touching = false
      if (!touched || touched.contains(event.target as Node)) return
      event.preventDefault()
      event.stopImmediatePropagation()
      touched.focus({ preventScroll: true })
      touched.dispatchEvent(new MouseEvent('click', { bubbles: true, cancelable: true, detail: event.detail, clientX, clientY }))
    },
    true,
  )

  /** `detail` counts clicks, but no taps on iPhones, and elsewhere also three a second, which are meant. */
  const twice = ({ detail }: MouseEvent): boolean => (press.down.pointerType === 'touch' ? press.again : detail > 1)
  /** False when another button has come to lie there, when he taps on in a hurry, or when the screen is no longer as he saw it. The second
   * half of a double tap was aimed with the first. Keys always mean it. */
  const meant = (event: MouseEvent, hurried = (): boolean => false): boolean => {
    if (!event.detail) return true
    const second = twice(event)
    if (second && press.button.every((sign, i) => sign !== before.button[i])) return false
    return !hurried() && shown() === (second ? before : press).shown
  }
  /** However long a press takes, nobody sees what it brings before it is there. */
  const answered = (): void => {
    unseen = Math.max(performance.now(), press.down.timeStamp + TWICE.ms)
  }
  return { twice, meant, answered, last: () => press.down }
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
