import { draw } from '../draw'
import { type Markup, NOTHING } from '../markup'
import { offer } from '../ops'
import { forgetWith } from '../state'
import { clearPassedNotice, findRoom } from './notice'
import { hideBeneath, place } from './places'

// One full-screen stage, the regular court or a battle, above every window and below the notices.
// A window that is asked for meanwhile waits until it closes.
export interface Stage {
  kind: string
  /** what the stage is called by a screen reader */
  label: string
  body: Markup
  /** what back key, Escape and right click do here; without it they say that the stage must be played out */
  dismiss?: () => void
  /** draws its page anew when something beneath it has changed, for instance a video that has paid */
  refresh?: () => void
}
let open: Stage | null = null
let turns = 0
/** when he last tapped only to go on, and since when other buttons have stood there */
let hurried = 0
let turnedAt = 0
const HURRY = 450
const PATIENCE = 1200
let returnTo: Element | null = null
forgetWith(closeStage)

export const stageOpen = (): Stage | null => open

/** Other buttons stand on the stage from now on. Who has been tapping anywhere to go on is likely to tap on before he has seen
 * them: that presses nothing, until he pauses for a moment. */
export function turnStage(wentOn = false): void {
  turns++
  clearPassedNotice()
  hurried = turnedAt = wentOn ? Date.now() : 0
}
export const stageTurns = (): number => turns
/** This tap is still one of those. */
export function tapsOn(): boolean {
  const now = Date.now()
  if (Math.abs(now - hurried) > HURRY || Math.abs(now - turnedAt) > PATIENCE) return false
  hurried = now
  return true
}

export function stage(shown: Stage): void {
  const root = place('stage')
  if (open?.kind !== shown.kind) {
    returnTo = document.activeElement
    draw(root, NOTHING)
    findRoom()
  }
  open = shown
  draw(root, shown.body)
  root.setAttribute('role', 'dialog')
  root.setAttribute('aria-modal', 'true')
  root.setAttribute('aria-label', shown.label)
  hideBeneath()
  root.tabIndex = -1
  // a page of its own takes the keys itself
  if (!root.contains(document.activeElement)) (root.querySelector('iframe') ?? root).focus({ preventScroll: true })
}
export function closeStage(): void {
  if (!open) return
  open = null
  const root = place('stage')
  draw(root, NOTHING)
  findRoom()
  hideBeneath()
  for (const name of ['role', 'aria-modal', 'aria-label', 'tabindex']) root.removeAttribute(name)
  if (returnTo instanceof HTMLElement && returnTo.isConnected) returnTo.focus({ preventScroll: true })
}

const operations = { closeStage }
offer(operations)
type Operations = typeof operations
declare module '../ops' {
  interface Ops extends Operations {}
}
