import { knownView } from '../../core/desk/map-views'
import { draw } from '../../core/draw'
import { html, type Markup } from '../../core/markup'
import { southernScenario } from '../../core/reign/south'
import { reigning, S } from '../../core/state'
import { mapCampaigns, shownArrows, shownBubbles } from './campaigns'
import { layerOf } from './chart'
import { shownBorders, shownColours, shownFrontier, shownPrefectures } from './colouring'
import * as shapes from './geometry/prefecture-shapes'
import { readMask } from './hit'
import { lettered, type Placed, placeLetters, standsAt } from './lettering'
import { mapMarks } from './marks'
import { type MapName, mapNames, plainName } from './names'
import type { Box, PlacedSeat, Point } from './naming'
import { frontierPrefectures, prefectureTints } from './prefecture-tints'
import { allTowns, placeTowns, shownTowns, type Town, unfoldPlots } from './seats'
import { regionTints } from './tints'
import { currentView, isClose, isNear, pixels } from './view'

// What is drawn on the sheet. The map is brought up to date after nearly every action, so what has not changed stays as it
// is. Colours and letters stand at once; borders and prefectures, most of the work, wait for an idle moment.

const known = new Map<string, string>()
function hasChanged(what: string, now: unknown): boolean {
  const text = JSON.stringify(now)
  if (known.get(what) === text) return false
  known.set(what, text)
  return true
}

export function drawAll(): void {
  drawColours()
  if (hasChanged('letters', written())) drawLetters()
  whenIdle()
}
/** A new sheet is bare. */
export const forgetDrawn = (): void => known.clear()
const written = () => [mapNames(), [...mapMarks()], mapCampaigns()]

// ---- at leisure

/** One step an idle moment, so that none of them holds up a finger. Each is false when nothing is left to do. */
const STEPS: readonly (() => boolean)[] = [readMask, drawBorders, readPrefectures, drawPrefectures, () => unfoldPlots(layerOf('letters'), 4)]
let waiting = 0

function whenIdle(): void {
  clearTimeout(waiting)
  waiting = window.setTimeout(() => (window.requestIdleCallback ? window.requestIdleCallback(goOn, { timeout: 1000 }) : goOn()), 40)
}
function goOn(): void {
  if (reigning() && STEPS.some((step) => step())) whenIdle()
}

// ---- colours, and what wants more time

function drawColours(): void {
  layerOf('borders').classList.toggle('needed', knownView(S.mapView) !== 'std' || southernScenario())
  const tints = regionTints()
  if (hasChanged('colours', tints)) draw(layerOf('colours'), shownColours(tints))
}
function drawBorders(): boolean {
  if (!hasChanged('borders', '')) return false
  draw(layerOf('borders'), shownBorders())
  return true
}

let prefectures: typeof shapes | null = null
let towns: readonly Town[] = []
/** none until the first idle moment after the map */
export const prefectureShapes = (): typeof shapes | null => prefectures

function readPrefectures(): boolean {
  if (prefectures) return false
  shapes.fuPaths()
  prefectures = shapes
  towns = allTowns(shapes)
  drawLetters()
  return true
}
function drawPrefectures(): boolean {
  const tints = prefectureTints()
  const frontier = frontierPrefectures()
  if (!prefectures || !hasChanged('prefectures', [tints, frontier])) return false
  draw(layerOf('prefectures'), shownPrefectures(tints, prefectures))
  draw(layerOf('frontier'), shownFrontier(frontier, prefectures))
  return true
}

// ---- letters

let letters: readonly Placed[] = []
let seats: readonly PlacedSeat<Town>[] = []
/** Names, and disasters beside them, reach over into the next land: who touches them means their own. */
export const landWritten = (at: Point): string | undefined =>
  letters.find(({ box, hung }) => [box, ...hung.map((mark) => mark.box)].some(holds(at)))?.name.land ?? townWritten(at)?.parent
export const townWritten = (at: Point): Town | undefined => seats.find(({ box }) => holds(at)(box))?.seat
const holds =
  ([x, y]: Point) =>
  ([left, top, right, bottom]: Box): boolean =>
    x >= left && x <= right && y >= top && y <= bottom

const isWindow = (width: number, height: number): boolean => window.matchMedia(`(min-width: ${width}px) and (min-height: ${height}px)`).matches

/** Letters keep their size on the screen: they find new room whenever the sheet has come to rest at another size. */
export function drawLetters(): void {
  if (!reigning()) return // the wheel comes to rest over the title
  hasChanged('letters', written())
  const { scale } = currentView()
  const chart = layerOf('letters').parentElement!
  chart.dataset.depth = isClose(scale) ? 'close' : isNear(scale) ? 'near' : 'far'
  const names = mapNames()
  const marks = mapMarks()
  const shown = isClose(scale) ? names.filter(({ kind, land }) => kind === 'city' || marks.has(land ?? '')) : names
  const letter = isWindow(2200, 1150) ? 20 : isWindow(620, 620) ? 14 : 13
  layerOf('letters').style.setProperty('--letter', `${letter}px`)
  const { placed, room } = placeLetters({ names: shown, marks, pixels: pixels(), letter })
  const { arrows, bubbles } = mapCampaigns()
  letters = placed
  const campaigns = shownBubbles(bubbles, pixels(), room)
  seats = isNear(scale) ? placeTowns(towns, pixels(), room) : []
  const looks = new Map(names.map(({ land, look }) => [land, look]))
  const under = isNear(scale) ? names.filter(({ kind }) => kind === 'province').map((name) => watermark(name)) : []
  draw(layerOf('campaigns'), html`${shownArrows(arrows, pixels())}`)
  draw(layerOf('letters'), html`${under}${lettered(placed, pixels())}${campaigns}${shownTowns(seats, (parent) => looks.get(parent) ?? 'far')}`)
  unfoldPlots(layerOf('letters'))
  whenIdle()
}
/** Where names of provinces have no room left, they lie large and faint under all others. */
const watermark = ({ land, at }: MapName): Markup =>
  html`<b class="watermark" style="${standsAt(at)};font-size:${(30 * pixels()).toFixed()}px">${plainName(land!)}</b>`
