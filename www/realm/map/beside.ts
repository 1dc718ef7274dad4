import { deskPart, realmPart } from '../../core/desk/frame'
import { draw } from '../../core/draw'
import { html } from '../../core/markup'
import { boxOf } from '../../core/shell/free-room'
import { place } from '../../core/shell/places'
import { forgetWith, reigning } from '../../core/state'
import { destination, isLaid, layerOf, travel } from './chart'
import { outlineOf } from './colouring'
import { MAP_REGION_BBOX } from './geometry/regions'
import type { Box } from './naming'
import { leaveFree, realmView, type View, viewOf } from './view'

// What a window speaks of lies beside it: the map slides the land into the part that stays free, and lights it; the realm
// itself, where no land is named. Once the window is closed, the map returns to where the player had it.

/** less is no room to show a land in */
const LEAST = { width: 110, height: 90 }
/** beside a wide window on a phone: room for the middle of it, and for nothing that lies elsewhere */
const STRIP = 40
/** As near as no prefectures are drawn yet. All lands but the largest are shown so, and from one to the next the map only slides. */
const NEAREST = 1.85
const REALM: Box = [718, 295, 1115, 880]
/** what a window may speak of besides single lands */
const STRETCHES: Readonly<Record<string, Box>> = { 九边: [722, 235, 1122, 560], 两京十三省: [690, 318, 1132, 748] }

/** where the player had the map before it was taken elsewhere, and where that is */
let taken: { from: View; to: View } | null = null
let looksAt = ''
let waiting = 0
forgetWith(() => {
  cancelAnimationFrame(waiting)
  waiting = 0
  taken = null
  looksAt = ''
})

const windows = new MutationObserver(lookBeside)
export function watchWindows(): void {
  for (const root of [place('window'), deskPart('land-panel')]) {
    if (root) windows.observe(root, { childList: true, subtree: true, attributes: true, attributeFilter: ['data-lit'] })
  }
}

/** With the next picture on the screen: one window often follows another. */
export function lookBeside(): void {
  waiting ||= requestAnimationFrame(() => {
    waiting = 0
    if (reigning() && isLaid()) look()
  })
}

function look(): void {
  const sheet = place('window').querySelector<HTMLElement>('.sheet') ?? deskPart('land-panel')?.querySelector<HTMLElement>('.sheet')
  if (!sheet) return giveBack()
  const named = sheet.dataset.lit ?? ''
  const free = freeBeside(sheet, named in MAP_REGION_BBOX)
  const land = free && named in MAP_REGION_BBOX ? named : ''
  light(land)
  const stretch = STRETCHES[named] ?? REALM
  const now = free ? [land, ...stretch, ...free].join(' ') : looksAt
  if (!free || now === looksAt) return
  looksAt = now
  const from = hasMoved() ? destination() : taken!.from
  leaveFree(free)
  travel(land ? viewOf(MAP_REGION_BBOX[land]!, NEAREST) : viewOf(stretch, stretch === REALM ? Math.min(from.scale, realmView().scale) : NEAREST))
  taken = { from, to: destination() }
}
function giveBack(): void {
  light('')
  looksAt = ''
  if (!taken) return
  const back = hasMoved() ? destination() : taken.from
  taken = null
  leaveFree(null)
  travel(back)
}
/** The map is where the player himself has put it. */
function hasMoved(): boolean {
  if (!taken) return true
  const { x, y, scale } = destination()
  return Math.hypot(x - taken.to.x, y - taken.to.y) > 1 || Math.abs(scale - taken.to.scale) > 0.01
}

/** The part of the map that a window leaves free; a single land is not to lie behind whoever speaks there either. */
function freeBeside(sheet: HTMLElement, isLand: boolean): Box | null {
  const window = boxOf(sheet.matches('.facing') ? sheet.querySelector('.acts') : sheet) // one man stands before the open map
  if (!window) return null
  const { clientWidth: width, clientHeight: height } = realmPart('land')!
  const season = isLand ? boxOf(sheet.querySelector('.turn')) : null // written large beside the quarter's report
  const top = Math.max(boxOf(deskPart('bar'))?.bottom ?? 0, season && season.left < window.left ? season.bottom : 0)
  const isBelow = window.left < LEAST.width && window.top > LEAST.height // on an upright page
  const free: Box = isBelow ? [0, top, width, Math.min(height, window.top)] : [0, top, window.left, height]
  if (free[2] < STRIP || free[3] - top < LEAST.height) return null
  const speaker = isLand && boxOf(sheet.querySelector('.speaker'))
  if (!speaker) return free
  const above: Box = [0, top, free[2], speaker.top]
  const before: Box = [0, top, speaker.left, free[3]]
  return areaOf(above) > areaOf(before) ? above : before
}
const areaOf = ([left, top, right, bottom]: Box): number => (right - left) * (bottom - top)

/** farther than the painting, whose edge may come into sight beside a window */
const SHEET = 'M-500,-500H2200V1500H-500Z'
/** Everything else lies in the shade, on a sheet of its own: the map need not be drawn again for it. */
function light(land: string): void {
  const outline = land && outlineOf(land)
  draw(
    layerOf('light'),
    html`${outline && html`<svg viewBox="0 0 1536 1024"><path class="shade" d="${SHEET}${outline}"/><path class="lit" d="${outline}"/></svg>`}`,
  )
}
