import { draw } from '../../core/draw'
import { html, type Markup } from '../../core/markup'
import { ops } from '../../core/ops'
import { press } from '../../core/press'
import { forgetWith } from '../../core/state'
import { isLaid, layerOf } from './chart'
import { outlineOf } from './colouring'
import { landWritten, townWritten } from './drawing'
import { MAP_H, MAP_W } from './geometry/map-space'
import { MAP_REGION_BBOX } from './geometry/regions'
import { regionAt } from './hit'
import { anchorOf, isProvince } from './holders'
import type { Point } from './naming'
import { currentView, isNear, pixels, toFrame, toMap } from './view'

// Which land is meant: by the mouse above it, by a tap, by the keys. What opens then is offered elsewhere.

/** on the screen: so near its seat a finger means the prefecture */
const FINGER = 26

const landAt = (at: Point): string => landWritten(toMap(at)) ?? regionAt(toMap(at), pixels())?.name ?? ''

let hovered = ''
let selected = ''
/** the outline of the prefecture in it that a panel tells of */
let within = ''
/** of which land the line tells */
let told = ''
/** where the keys stand: a region or a prefecture */
let stop = ''
forgetWith(() => {
  hovered = selected = within = stop = ''
  if (told) tellOf('')
})

// ---- the mouse

export function hover(at: Point | null): void {
  const land = at ? landAt(at) : ''
  if (land !== told) tellOf(land)
  if (land === hovered) return
  hovered = land
  drawMarked()
}
/** A line about the land; beside the mouse, unless it stands elsewhere. */
export function tellOf(land: string, at?: Point, prefecture?: string): void {
  told = land
  ops._mapHitOnHover(land, land && (isProvince(land) ? 'prov' : 'foreign'), at, prefecture)
}

// ---- a tap

export function tap(at: Point, mark: HTMLElement | null): void {
  if (mark) return mark.click()
  const land = landAt(at)
  if (land) void press('tapLand', land, ...toMap(at))
  else if (!ops.closePanel?.()) clearSelected()
}

/** A mark means its province, a point of the map the prefecture there, once prefectures can be seen. */
export function tapLand(land: string, x?: number, y?: number): void {
  setSelected(land)
  if (x !== undefined && y !== undefined && isNear(currentView().scale)) {
    const prefecture = townWritten([x, y])?.prefecture ?? ops.fuAtPoint(x, y, land, FINGER / pixels())
    if (prefecture) return ops.showFuZhi(prefecture)
  }
  if (ops.selectLand?.(land)) return
  ops.closePanel?.(true) // it tells of another land
  if (land !== hovered && !stop) tellOf(land, toFrame(x !== undefined && y !== undefined ? [x, y] : anchorOf(land)!))
}

// ---- what is marked

/** Marks the land that a panel tells of, and the outline of a prefecture in it. */
export function setSelected(land: string, outline = ''): void {
  selected = anchorOf(land) ? land : '' // not every province lies on the map
  within = outline
  drawMarked()
}
export const selectedLand = (): string => selected
export function clearSelected(): void {
  setSelected('')
  tellOf('')
}
export function setStop(outline: string): void {
  stop = outline
  drawMarked()
}

/** The border of the chosen land breathes, on a small sheet of its own: the map need not be drawn again for it. */
function pulse(land: string): Markup {
  const [left, top, right, bottom] = MAP_REGION_BBOX[land]!
  const [x, y, width, height] = [left - 3, top - 3, right - left + 7, bottom - top + 7]
  const place = `left:${(100 * x) / MAP_W}%;top:${(100 * y) / MAP_H}%;width:${(100 * width) / MAP_W}%;height:${(100 * height) / MAP_H}%`
  return html`<svg class="chosen" style="${place}" viewBox="${[x, y, width, height].join(' ')}"><path d="${outlineOf(land)}"/></svg>`
}
export function drawMarked(): void {
  if (!isLaid()) return
  const land = selected || hovered
  const look = isProvince(land) ? 'meant' : 'meant abroad'
  const shade = land && html`<svg viewBox="0 0 1536 1024"><path class="${look}" d="${outlineOf(land)}"/></svg>`
  draw(
    layerOf('marked'),
    html`${shade}${selected && pulse(selected)}${(stop || within) && html`<svg viewBox="0 0 1536 1024"><path class="stop" d="${stop || within}"/><path class="stop inner" d="${stop || within}"/></svg>`}`,
  )
}
