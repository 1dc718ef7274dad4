import { ops } from '../ops'
import { listen, press } from '../press'
import { reigning } from '../state'
import { tip } from './notice'
import { listenForLostPictures } from './pictures'
import { place } from './places'
import { goOn, refreshQuestion } from './questions'
import { stageOpen } from './stage'
import { userDismissModal, windowShown, windowsOpened } from './windows'

// What fingers, mouse and keys do, on every screen alike.
const STAGE_HOLDS = '此间未了，不得退场。'

/** Back key, Escape and right click. False when there was nothing to leave. */
export function leaveTopmost(): boolean {
  const onStage = stageOpen()
  if (onStage) {
    if (onStage.dismiss) onStage.dismiss()
    else tip(STAGE_HOLDS)
  } else if (windowShown()) userDismissModal()
  else return false
  goOn()
  return true
}

export function listenToPlayer(missing?: () => Promise<unknown>): void {
  const page = document
  let windowsAtPress = 0
  let windowsAtFirstPress = 0
  page.addEventListener(
    'pointerdown',
    (event) => {
      windowsAtPress = windowsOpened()
      if (event.detail <= 1) windowsAtFirstPress = windowsAtPress
    },
    true,
  )
  // A tap or double tap that began before a window appeared is not meant for what now lies under the finger.
  const meant = (event: Event): boolean => {
    const taps = (event as MouseEvent).detail
    if (!taps || !place('window').contains(event.target as Node)) return true
    return windowsOpened() === (taps > 1 ? windowsAtFirstPress : windowsAtPress)
  }

  let before = windowShown()
  const note = (): void => {
    before = windowShown()
  }
  page.addEventListener('click', note, true)
  listen(page, {
    missing,
    meant,
    refused: (button) => tip(button.querySelector('small')?.textContent || button.getAttribute('title') || '今已行过。'),
    failed: () => tip('此项仪程有滞，已记在案。'),
    done: () => {
      if (windowShown() && windowShown() === before) refreshQuestion()
      goOn()
    },
  })
  listenForLostPictures(page)

  page.addEventListener('click', (event) => {
    if ((event.target as Element).classList?.contains('mask') && meant(event)) leaveTopmost()
  })
  page.addEventListener('keydown', (event) => {
    if (event.key === 'Escape' && leaveTopmost()) event.preventDefault()
    if (event.key === 'Tab') keepInside(event)
  })
  page.addEventListener('contextmenu', (event) => {
    const at = event.target as Element
    if (!reigning() || at.closest?.('input, textarea, select')) return
    if (at.closest?.('.land') && !windowShown() && !stageOpen()) {
      ops.closePanel?.()
      event.preventDefault()
    } else if (leaveTopmost()) event.preventDefault()
  })
}

/** Tab stays in the window, and in the stage above it. */
function keepInside(event: KeyboardEvent): void {
  const root = stageOpen() ? place('stage') : windowShown() ? place('window') : null
  if (!root) return
  const stops = [...root.querySelectorAll<HTMLElement>('button:not([disabled]), input, textarea, select, summary, a[href], [tabindex="0"]')]
  const at = stops.indexOf(document.activeElement as HTMLElement)
  const leaves = event.shiftKey ? at <= 0 : at === stops.length - 1 || !root.contains(document.activeElement)
  if (!leaves) return
  event.preventDefault()
  stops[event.shiftKey ? stops.length - 1 : 0]?.focus()
}

export { press }

declare module '../ops' {
  interface Coming {
    closePanel: (keepSelection?: boolean) => void
  }
}
