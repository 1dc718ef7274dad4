import { draw } from '../../../core/draw'
import { html, type Markup, NOTHING } from '../../../core/markup'

// One sheet above the board: a question, or how it ended. The board waits beneath it.

let returnTo: Element | null = null
const place = (): HTMLElement => document.getElementById('ov')!
const board = (): HTMLElement => document.getElementById('battle')!

export interface Sheet {
  title: string
  body: Markup
  acts: Markup
}
export function ov({ title, body, acts }: Sheet): void {
  if (!place().firstChild) returnTo = document.activeElement
  draw(
    place(),
    html`<div class="mask"><section class="sheet small" role="dialog" aria-modal="true" aria-labelledby="ov-title" tabindex="-1">
      <header class="spine"><h2 id="ov-title">${title}</h2></header><div class="body">${body}</div><div class="acts">${acts}</div></section></div>`,
  )
  setWaiting(true)
  place().querySelector<HTMLElement>('.sheet')?.focus({ preventScroll: true })
}
export function hideOv(): void {
  if (!place().firstChild) return
  draw(place(), NOTHING)
  setWaiting(false)
  const back = returnTo instanceof HTMLElement && returnTo.isConnected && returnTo !== document.body ? returnTo : board().querySelector('button')
  back?.focus({ preventScroll: true })
}
export const ovOpen = (): boolean => !!place().firstChild

function setWaiting(waits: boolean): void {
  board().toggleAttribute('inert', waits) // newer browsers keep Tab inside the sheet
  board().toggleAttribute('aria-hidden', waits)
  if (waits) board().setAttribute('aria-hidden', 'true')
}
