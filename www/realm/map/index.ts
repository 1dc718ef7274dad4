import './map.css'
import { realmPart } from '../../core/desk/frame'
import { offer } from '../../core/ops'
import { southernScenario } from '../../core/reign/south'
import { forgetWith, reigning } from '../../core/state'
import { lookBeside, watchWindows } from './beside'
import { halt, isTravelling, layChart, resetMapView, rest } from './chart'
import { drawAll, drawLetters, forgetDrawn } from './drawing'
import { MAP_IMG } from './geometry/map-space'
import { listenToGestures } from './gestures'
import { listenToKeys } from './keys'
import { clearSelected, drawMarked, hover, tap, tapLand } from './pick'
import { fuAtPoint } from './prefecture-at'
import { _fuDisp, fuListOf } from './prefecture-list'
import { FU_META } from './prefectures'
import { landNamed } from './spoken-of'
import { forgetView, measureFrame } from './view'

// The map under everything: a painted sheet that can be pulled, brought near and asked.

// On its way, and unpacked, while the title still shows.
const painting = new Image()
painting.src = MAP_IMG
painting.decode?.().catch(() => {})

forgetWith(() => {
  halt()
  forgetView()
})

/** Brings the map up to date with the reign; what has not changed is left as it is. */
function drawMap(): void {
  const land = realmPart('land')
  if (!land || !reigning()) return
  if (!land.hasAttribute('tabindex')) openLand(land)
  if (!measureFrame(land)) return
  if (layChart(land, southernScenario(), drawLetters)) forgetDrawn()
  if (!isTravelling()) rest()
  drawAll()
  drawMarked()
  lookBeside()
}

function openLand(land: HTMLElement): void {
  land.tabIndex = 0
  land.setAttribute('role', 'application')
  land.setAttribute('aria-label', '大明舆图：方向键择地，回车察看，加减号远近，零回全图')
  listenToGestures(land, { tap, tapTwice: resetMapView, hover })
  listenToKeys(land)
  watchWindows()
  new ResizeObserver(drawMap).observe(land)
}

const operations = {
  drawMap,
  resetMapView,
  tapLand,
  clearSelected,
  landNamed,
  fuAtPoint,
  fuListOf,
  _fuDisp,
  FU_META,
}
offer(operations)

type Operations = typeof operations
declare module '../../core/ops' {
  interface Ops extends Operations {}
}
