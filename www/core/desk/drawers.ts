import { draw } from '../draw'
import { html, type Markup, NOTHING, on } from '../markup'
import { findRoom } from '../shell/notice'
import { forgetWith, S } from '../state'
import { type Drawer, entriesNow } from './entries'
import { deskPart, drawPart } from './frame'

// Six silk tabs at the thumb, each with its drawer. One is open at a time; the next press anywhere closes it.
const TABS: readonly (readonly [drawer: Drawer, label: string, deep?: 'deep'])[] = [
  ['zheng', '朝政▾'],
  ['jun', '军务▾'],
  ['jiang', '疆土▾', 'deep'],
  ['wei', '厂卫▾', 'deep'],
  ['gong', '宫闱▾'],
  ['qi', '起居▾'],
]
/** in two columns from here on */
const MANY = 8

let open: Drawer | null = null
forgetWith(() => {
  open = null
})

export function drawSilks(): void {
  const shown = TABS.filter(([, , deep]) => !(deep && S.flags.simpleUI))
  if (open && !shown.some(([drawer]) => drawer === open)) open = null
  drawPart('silks', html`${shown.map(tab)}`)
  for (const silk of silks()) silk.setAttribute('aria-expanded', String(silk === silkOf(open)))
  drawDrawer()
}
/** The same whether it is open or not: a press does not draw them anew. */
const tab = ([drawer, label]: (typeof TABS)[number]): Markup =>
  html`<button class="silk" aria-controls="drawer" ${on('navDrop', drawer)}>${label}</button>`
const silks = (): HTMLButtonElement[] => [...(deskPart('silks')?.querySelectorAll('button') ?? [])]
/** By what it does: who has the page translated reads another label. */
const silkOf = (drawer: Drawer | null): HTMLButtonElement | undefined =>
  silks().find((silk) => silk.getAttribute('data-on') === JSON.stringify(['navDrop', drawer]))

function drawDrawer(): void {
  const box = deskPart('drawer')
  if (!box) return
  const entries = open ? entriesNow()[open] : []
  if (box.hidden === !!open) findRoom()
  box.hidden = !open
  box.classList.toggle('narrow', entries.length <= MANY)
  draw(box, open ? html`${entries.map(([label, operation]) => html`<button ${on(operation)}>${label}</button>`)}` : NOTHING)
}

/** Opens the drawer, or closes it when it is the open one. The focus goes in with it. */
export function navDrop(drawer: Drawer): void {
  const closes = open === drawer
  open = closes ? null : drawer
  drawSilks()
  if (!closes) deskPart('drawer')?.querySelector<HTMLElement>('button:not([disabled])')?.focus({ preventScroll: true })
}

/** Gives the focus back to the tab, so that a window opened from the drawer can return it there. */
function closeDrawer(): void {
  if (!open) return
  const hadFocus = deskPart('drawer')?.contains(document.activeElement)
  const silk = hadFocus && silkOf(open)
  if (silk) silk.focus({ preventScroll: true }) // before anything changes: afterwards it costs a layout
  open = null
  drawSilks()
}

/** Heard before the press itself, whose window then finds the drawer closed. */
export function listenToDrawers(): void {
  document.addEventListener('click', (event) => !(event.target as Element).closest?.('.silk') && closeDrawer(), true)
  document.addEventListener('keydown', (event) => event.key === 'Escape' && closeDrawer(), true)
}
