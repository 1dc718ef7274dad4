import { knownView } from '../../core/desk/map-views'
import { draw } from '../../core/draw'
import { log } from '../../core/guard'
import { html, type Markup } from '../../core/markup'
import { reigning, S } from '../../core/state'
import { mapCampaigns, shownArrows, shownBubbles } from './campaigns'
import { layerOf } from './chart'
import type * as PrefectureShapes from './geometry/prefecture-shapes'
import { FOREIGN_PATHS, NAT_BORDER_D, PROV_BORDER_D, PROV_PATHS } from './geometry/region-shapes'
import { softLine } from './geometry/soft-line'
import { readMask } from './hit'
import { lettered, placeLetters, standsAt } from './lettering'
import { mapMarks } from './marks'
import { type MapName, mapNames, plainName } from './names'
import { frontierPrefectures, prefectureTints } from './prefecture-tints'
import { allTowns, placeTowns, shownTowns, type Town, unfoldPlots } from './seats'
import { regionTints, type Tint } from './tints'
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
const STEPS: readonly (() => boolean)[] = [readMask, drawBorders, loadPrefectures, drawPrefectures, () => unfoldPlots(layerOf('letters'), 4)]
let waiting = 0

function whenIdle(): void {
  clearTimeout(waiting)
  waiting = window.setTimeout(() => (window.requestIdleCallback ? window.requestIdleCallback(goOn) : goOn()), 40)
}
function goOn(): void {
  if (reigning() && STEPS.some((step) => step())) whenIdle()
}

// ---- colours and borders

export const outlineOf = (land: string): string => PROV_PATHS[land] ?? FOREIGN_PATHS[land] ?? ''
const sheet = (content: Markup): Markup => html`<svg viewBox="0 0 1536 1024">${content}</svg>`
const filled = (tints: readonly Tint[], outline: (land: string) => string | undefined): Markup =>
  html`${tints.map(({ land, fill, opacity, edge }) => html`<path d="${outline(land)}" fill="${fill}" fill-opacity="${opacity}" class="${edge}"/>`)}`

/** Land that others hold, in stripes over what is painted there. */
const PATTERNS = html`<defs>${[
  ['held-by-qing', '#4a3340', '#c9a0a0'],
  ['held-by-rebels', '#6a4a1a', '#e0b870'],
].map(
  ([id, ground, stripe]) =>
    html`<pattern id="${id}" width="7" height="7" patternUnits="userSpaceOnUse" patternTransform="rotate(45)"><rect width="7" height="7" fill="${ground}" fill-opacity=".62"/><rect width="2" height="7" fill="${stripe}" fill-opacity=".35"/></pattern>`,
)}</defs>`

function drawColours(): void {
  layerOf('borders').classList.toggle('needed', knownView(S.mapView) !== 'std' || !!S.nmMode)
  const tints = regionTints()
  if (!hasChanged('colours', tints)) return
  draw(layerOf('colours'), sheet(html`${PATTERNS}${filled(tints, outlineOf)}`))
}

/** The painting has borders of its own: they are drawn again where colours cover them, and among prefectures. */
function drawBorders(): boolean {
  if (!hasChanged('borders', '')) return false
  draw(layerOf('borders'), sheet(html`<path class="outer" d="${softLine(NAT_BORDER_D)}"/><path d="${softLine(PROV_BORDER_D)}"/>`))
  return true
}

// ---- prefectures, from near by

let prefectures: typeof PrefectureShapes | null = null
let towns: readonly Town[] = []
export const prefectureShapes = (): typeof PrefectureShapes | null => prefectures

let asked = false
function loadPrefectures(): boolean {
  if (asked) return false
  asked = true
  import('./geometry/prefecture-shapes').then(
    (shapes) => {
      prefectures = shapes
      towns = allTowns(shapes)
      if (reigning()) drawLetters()
      whenIdle()
    },
    (error) => log('prefectures', error),
  )
  return true
}
function drawPrefectures(): boolean {
  const tints = prefectureTints()
  const frontier = frontierPrefectures()
  if (!prefectures || !hasChanged('prefectures', [tints, frontier])) return false
  const { FU_PATHS, FU_BORDER_D } = prefectures
  draw(layerOf('prefectures'), sheet(html`${filled(tints, (name) => FU_PATHS[name])}<path class="net" d="${FU_BORDER_D}"/>`))
  draw(layerOf('frontier'), sheet(html`<path d="${frontier.map((name) => FU_PATHS[name]).join('')}"/>`))
  return true
}

// ---- letters

/** Letters keep their size on the screen: they find new room whenever the sheet has come to rest at another size. */
export function drawLetters(): void {
  hasChanged('letters', written())
  const { scale } = currentView()
  const chart = layerOf('letters').parentElement!
  chart.dataset.depth = isClose(scale) ? 'close' : isNear(scale) ? 'near' : 'far'
  const names = mapNames()
  const shown = isClose(scale) ? names.filter(({ kind }) => kind === 'city') : names
  const { placed, room } = placeLetters({ names: shown, marks: mapMarks(), pixels: pixels(), letter: letterSize() })
  const { arrows, bubbles } = mapCampaigns()
  const campaigns = shownBubbles(bubbles, pixels(), room)
  const placedTowns = isNear(scale) ? placeTowns(towns, pixels(), room) : []
  const looks = new Map(names.map(({ land, look }) => [land, look]))
  const under = isNear(scale) ? names.filter(({ kind }) => kind === 'province').map((name) => watermark(name)) : []
  draw(layerOf('campaigns'), html`${shownArrows(arrows, pixels())}`)
  draw(layerOf('letters'), html`${under}${lettered(placed, pixels())}${campaigns}${shownTowns(placedTowns, (parent) => looks.get(parent) ?? 'far')}`)
  unfoldPlots(layerOf('letters'))
  whenIdle()
}
/** Where names of provinces have no room left, they lie large and faint under all others. */
const watermark = ({ land, at }: MapName): Markup =>
  html`<b class="watermark" style="${standsAt(at)};font-size:${(30 * pixels()).toFixed()}px">${plainName(land!)}</b>`
const letterSize = (): number => (window.matchMedia('(min-width: 620px) and (min-height: 620px)').matches ? 14 : 13)
