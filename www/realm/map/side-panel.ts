import { type QuarterStamp, stampNow } from '../../core/calendar'
import { deskPart, realmPart } from '../../core/desk/frame'
import { draw } from '../../core/draw'
import { html, type Markup, NOTHING, on, sign } from '../../core/markup'
import { findRoom } from '../../core/shell/notice'
import { forgetWith } from '../../core/state'
import { clearSelected } from './pick'

// What lies beside the map and tells of one land, whichever. It has no veil: the map stays alive, and a tap on another
// land turns the leaf. Windows open above it, and it is still there when they close.

export interface SidePanel {
  /** panels of one kind keep how far they were scrolled, from one land to the next */
  kind: string
  land: string
  /** upright on the binding */
  title: string
  body: Markup
  acts: Markup
  /** draws it anew after every deed; `sidePanel` is called again */
  refresh: () => void
}

let open: (SidePanel & { quarter: QuarterStamp }) | null = null
forgetWith(() => {
  if (open) putAway()
})

const FRAME = html`<section class="sheet flanked ground" tabindex="-1"></section>`

export function sidePanel(panel: SidePanel): void {
  const place = deskPart('land-panel')
  if (!place) return
  const opens = open?.kind !== panel.kind
  if (opens && open) putAway()
  open = { ...panel, quarter: stampNow() }
  draw(place, FRAME)
  const frame = place.firstElementChild as HTMLElement
  frame.dataset.lit = panel.land
  frame.setAttribute('aria-label', panel.title)
  draw(
    frame,
    // what can be ordered comes before the text, for it is what the keys are looking for
    html`<header class="spine"><h2>${panel.title}</h2></header>
      <div class="acts deeds">${panel.acts}</div>
      <div class="body">${panel.body}</div>
      <button class="close" title="收起" ${on('closePanel')}>${sign('×')}</button>`,
  )
  if (!opens) return
  findRoom() // words in passing may lie where the leaf has come
  recallScroll(panel.kind, frame)
  if (!realmPart('land')?.contains(document.activeElement)) frame.focus({ preventScroll: true }) // a list has led here, and closed
}

export const landShown = (): string | undefined => open?.land

/** False when there was none. The land stays marked on the map if something else is going to tell of it. */
export function closePanel(keepSelection = false): boolean {
  if (!open) return false
  const hadFocus = deskPart('land-panel')?.contains(document.activeElement)
  putAway()
  if (!keepSelection) clearSelected()
  if (hadFocus) realmPart('land')?.focus({ preventScroll: true })
  return true
}
function putAway(): void {
  const place = deskPart('land-panel')
  if (place) rememberScroll(open!.kind, place)
  open = null
  if (place) draw(place, NOTHING)
  findRoom()
}

/** With the main screen. What was true last quarter is not left lying there. */
export function drawPanel(): void {
  if (!open) return
  if (open.quarter === stampNow()) open.refresh()
  else closePanel()
}

// ---- how far it was scrolled, for ten minutes

const MEMORY = 600_000
let scrolled = { kind: '', top: 0, at: 0 }

function rememberScroll(kind: string, place: Element): void {
  scrolled = { kind, top: place.querySelector('.body')?.scrollTop ?? 0, at: Date.now() }
}
function recallScroll(kind: string, frame: Element): void {
  if (scrolled.top && scrolled.kind === kind && Date.now() - scrolled.at < MEMORY) frame.querySelector('.body')!.scrollTop = scrolled.top
}
