import { byPointer, watchAim } from '../aim'
import { stopsIn } from '../focus'
import { guard } from '../guard'
import { ops } from '../ops'
import { listen } from '../press'
import { reigning } from '../state'
import { closeDiagnosis } from './diagnostics'
import { tellAmount, tellPrice } from './heard'
import { noticesGiven, passNotice, tip } from './notice'
import { listenForLostPictures } from './pictures'
import { place } from './places'
import { goOn, refreshQuestion } from './questions'
import { stageOpen, stageTurns, tapsOn } from './stage'
import { notePress, topmost, videoLayer } from './standing'
import { scrollableAround } from './turned'
import { somethingOpen, userDismissModal, windowShown, windowsOpened } from './windows'

// What fingers, mouse and keys do, on every screen alike.

const STAGE_HOLDS = '此间未了，不得退场。'

/** Back key, Escape and right click. False when there was nothing to leave. */
export function leaveTopmost(): boolean {
  if (closeDiagnosis() || videoLayer()) return true
  const onStage = stageOpen()
  if (onStage) {
    if (onStage.dismiss) guard(onStage.kind, onStage.dismiss)
    else tip(STAGE_HOLDS)
  } else if (windowShown()) userDismissModal()
  else if (!ops.closePanel?.() && !ops.leavePage?.()) return false
  goOn()
  return true
}

export function listenToPlayer(missing?: () => Promise<unknown>): void {
  const page = document
  /** pages before a reign follow each other under one button */
  const leaf = (): string | null => (somethingOpen() ? '' : place('page').textContent)
  /** what his presses have told him; other news may come while his finger is down */
  let told = 0
  const aim = watchAim(() => [windowsOpened(), stageTurns(), !!windowShown(), !!stageOpen(), leaf(), told].join())
  const answered = (): void => {
    told = noticesGiven()
    aim.answered()
  }
  page.addEventListener('pointerdown', () => notePress(false), true)
  // A tap or double tap that began before a window or a page of the stage appeared or went is not meant for what now lies under the finger.
  const meant = (event: MouseEvent): boolean => {
    const onStage = place('stage').contains(event.target as Node)
    const beneath = !onStage && !place('window').contains(event.target as Node)
    return (beneath && !aim.twice(event)) || aim.meant(event, () => onStage && tapsOn())
  }

  let before = windowShown()
  const note = (event: MouseEvent): void => {
    notePress(!byPointer(event))
    before = windowShown()
    passNotice()
  }
  page.addEventListener('click', note, true)
  listen(page, {
    missing,
    meant,
    refused: (button) => {
      tip(button.getAttribute('title') || button.querySelector('small')?.textContent || '今已行过。')
      answered()
    },
    failed: () => tip('此项仪程有滞，已记在案。'),
    done: () => {
      if (windowShown() && windowShown() === before) refreshQuestion()
      goOn()
      tellPrice()
      tellAmount(document.activeElement)
      answered()
    },
  })
  page.addEventListener('focusin', (event) => tellAmount(event.target as Element))
  // a hand that is not quite still would draw the portrait off its button, and press nothing
  page.addEventListener('dragstart', (event) => (event.target as Element).closest?.('[data-on]') && event.preventDefault())
  listenForLostPictures(page)

  page.addEventListener('click', (event) => {
    const beside = (event.target as Element).classList?.contains('mask')
    // who marks a text and lets go beside the window does not want to leave it
    if (!beside || aim.last().target !== event.target || !meant(event)) return
    leaveTopmost()
    answered()
  })
  page.addEventListener('keydown', (event) => {
    if (event.isComposing) return // the key belongs to the writing hand
    notePress(true)
    if (event.key === 'Escape' && leaveTopmost()) event.preventDefault()
    // held down, Enter would press whatever comes next
    if (event.key === 'Enter' && event.repeat && (event.target as Element).matches('[data-on]')) event.preventDefault()
    if (event.key === 'Tab') leaveRow(event) || keepInside(event)
    else goAlongRow(event) || scrollText(event)
  })
  page.addEventListener('contextmenu', (event) => {
    if (event.defaultPrevented) return // the browser's tools have drawn a gesture with it
    const at = event.target as Element
    if (aim.last().pointerType === 'touch') {
      if (at.closest?.('.land')) event.preventDefault()
      return // a finger that rests on a text wants to mark it, not to leave
    }
    if (!reigning() || at.closest?.('input, textarea, select, .keepsake')) return // there the browser's own menu helps
    if (at.closest?.('.land') && !windowShown() && !stageOpen()) {
      ops.closePanel?.()
      event.preventDefault()
    } else if (leaveTopmost()) event.preventDefault()
  })
}

/** Tab stays in the window, and in the stage above it. */
function keepInside(event: KeyboardEvent): void {
  const root = topmost()
  if (!root) return
  const stops = stopsIn(root)
  const at = document.activeElement
  // a window that has just opened is entered at its text: the ways out of it come last
  if (at?.matches('.sheet') && !event.shiftKey) {
    const first = stops.find((stop) => !stop.matches('.back, .close'))
    if (first) event.preventDefault()
    return first?.focus()
  }
  const ahead = event.shiftKey ? Node.DOCUMENT_POSITION_PRECEDING : Node.DOCUMENT_POSITION_FOLLOWING
  // not by its place among the stops: browsers also stop at a text that scrolls
  if (at && root.contains(at) && stops.some((stop) => at.compareDocumentPosition(stop) & ahead)) return
  event.preventDefault()
  stops[event.shiftKey ? stops.length - 1 : 0]?.focus()
}

// Buttons that stand in a row as a toolbar are one stop for the Tab key; inside it, and from one row to the next, the arrows go.
const ROW = '[role=toolbar]'
function leaveRow(event: KeyboardEvent): boolean {
  const row = document.activeElement?.closest(ROW)
  if (!row) return false
  const stops = stopsIn(topmost() ?? document.body)
  const ahead = event.shiftKey
    ? stops
        .slice(
          0,
          stops.findIndex((stop) => row.contains(stop)),
        )
        .reverse()
    : stops.slice(stops.findIndex((stop) => row.contains(stop)) + 1)
  for (const stop of ahead) {
    if (row.contains(stop)) continue
    stop.focus()
    if (document.activeElement !== stop) continue
    event.preventDefault()
    return true
  }
  return false
}
function goAlongRow(event: KeyboardEvent): boolean {
  const row = document.activeElement?.closest(ROW)
  const step = { ArrowLeft: -1, ArrowRight: 1 }[event.key]
  if (!row || !step) return false
  const stops = [...row.parentElement!.querySelectorAll(`:scope > ${ROW}`)].flatMap(stopsIn)
  stops[stops.indexOf(document.activeElement as HTMLElement) + step]?.focus()
  event.preventDefault()
  return true
}

/** how far each key moves a text of this height */
const SCROLLS: Record<string, (height: number) => number> = {
  ArrowUp: () => -48,
  ArrowDown: () => 48,
  PageUp: (height) => -0.85 * height,
  PageDown: (height) => 0.85 * height,
  Home: () => -1e6,
  End: () => 1e6,
}
/** A browser moves only what holds the focus. The text of a window moves wherever in it the focus stands. */
function scrollText(event: KeyboardEvent): void {
  const by = SCROLLS[event.key]
  const focused = document.activeElement
  if (!by || event.defaultPrevented || focused?.matches('input, textarea, select')) return
  const root = topmost() ?? document.querySelector('#desk > .land-panel > .sheet') ?? place('page')
  const text = root.querySelector('.body')
  if (!text || (root.contains(focused) && scrollableAround(focused).length)) return
  text.scrollTop += by(text.clientHeight)
  event.preventDefault()
}
