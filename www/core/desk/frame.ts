import { draw } from '../draw'
import { html, type Markup } from '../markup'
import { place } from '../shell/places'

// What stands on the main screen for good. Each part is drawn into its own place and never what encloses them, so the
// map, the panel that lies on it and an open drawer outlive every redraw.

/** the map's own layer, the line at the mouse */
const REALM = html`<div class="land"></div>
  <p class="tip" hidden></p>`

/** first the panel of the province or land that the player looks at: it lies over all the rest */
const DESK = html`<div class="land-panel"></div>
  <header class="bar"></header>
  <div class="alarms"></div>
  <section class="todo" aria-label="本季三件事"></section>
  <nav class="silks" aria-label="诸务"></nav>
  <div class="drawer" id="drawer" hidden></div>
  <aside class="side"></aside>
  <div class="views" aria-label="舆图"></div>
  <div class="quarter"></div>`

export type DeskPart = 'land-panel' | 'bar' | 'alarms' | 'todo' | 'views' | 'silks' | 'drawer' | 'side' | 'quarter'
export type RealmPart = 'land' | 'tip'

export function buildFrame(): void {
  draw(place('realm'), REALM)
  draw(place('desk'), DESK)
}
export const realmPart = (name: RealmPart): HTMLElement | null => document.querySelector(`#realm > .${name}`)
export const deskPart = (name: DeskPart): HTMLElement | null => document.querySelector(`#desk > .${name}`)

/** Nothing happens where the main screen has not been built yet. */
export function drawPart(name: DeskPart, markup: Markup): void {
  const part = deskPart(name)
  if (part) draw(part, markup)
}
