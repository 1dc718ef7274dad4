import { draw } from '../draw'
import { stopsIn } from '../focus'
import { type Markup, NOTHING } from '../markup'
import { ops } from '../ops'
import { splashOff } from './startup'

// What stands on the page, from below: the realm and the desk of a reign, the page of the title or a story,
// the one window, the one full-screen stage, a video, the one notice, what is only heard, the panel for finding faults.
export const PLACES = ['realm', 'desk', 'page', 'window', 'stage', 'video', 'notice', 'said', 'panel'] as const
export type Place = (typeof PLACES)[number]

export function place(name: Place): HTMLElement {
  const found = document.getElementById(name)
  if (found) return found
  for (const missing of PLACES) {
    if (document.getElementById(missing)) continue
    const made = document.createElement('div')
    made.id = missing
    if (missing === 'realm' || missing === 'desk') made.className = missing
    if (missing === 'notice' || missing === 'said') made.setAttribute('aria-live', 'polite') // read aloud only if it stood before its words
    document.body.append(made)
  }
  return document.getElementById(name)!
}

/** Behind a window or the stage the desk is put away, and behind the stage a window too. */
export function hideBeneath(): void {
  const stands = (name: Place): boolean => !!place(name).firstElementChild
  const hide = (name: Place, hidden: boolean): void => {
    if (hidden) place(name).setAttribute('aria-hidden', 'true')
    else place(name).removeAttribute('aria-hidden')
  }
  hide('window', stands('stage'))
  hide('desk', stands('stage') || stands('window'))
  hide('page', stands('stage') || stands('window'))
}

/** A page of its own before, after and between reigns: the title, a story, the draw of lots. It covers the realm. */
export function showPage(name: string, page: Markup): void {
  const backTo = turnPage(name)
  document.body.dataset.screen = name
  ops.fitOrient?.()
  draw(place('page'), page)
  backTo()
  splashOff()
}

/** by which button each page was left, and from where it was opened */
const leftBy = new Map<string, string>()
const openedFrom = new Map<string, string>()
/** Whoever comes back to a page stands where he left it, unless he left it by the way out. A new page begins at the stop that
 * tells its text, else at its first. */
function turnPage(name: string): () => void {
  const { screen = '' } = document.body.dataset
  const focused = document.activeElement
  const page = place('page')
  const look = page.firstElementChild?.className // pages of one name follow each other before a reign
  if (!page.contains(focused)) return () => {}
  const begin = (): void => {
    const ways = stopsIn(page)
    const left = screen !== name && ways.find((way) => way.getAttribute('data-on') === leftBy.get(name))
    ;(left || ways.find((way) => way.matches('[aria-describedby]')) || ways[0])?.focus({ preventScroll: true })
  }
  if (screen === name) return () => look !== page.firstElementChild?.className && begin()
  const deed = focused!.getAttribute('data-on')
  const leaves = openedFrom.get(screen) === name
  if (leaves) leftBy.delete(screen)
  else {
    if (deed) leftBy.set(screen, deed)
    openedFrom.set(name, screen)
  }
  return begin
}
/** The realm and the desk come forth again. */
export function showDesk(): void {
  document.body.dataset.screen = 'desk'
  ops.fitOrient?.()
  draw(place('page'), NOTHING)
}
