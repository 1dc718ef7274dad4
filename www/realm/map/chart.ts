import { draw } from '../../core/draw'
import { html } from '../../core/markup'
import { MAP_H, MAP_IMG, MAP_IMG_BOX, MAP_IMG_NANMING, MAP_W } from './geometry/map-space'
import { currentView, look, pass, pixels, reachable, realmView, toFrame, type View, wholeView } from './view'

// The sheet that lies under the finger: painting, colours and letters in one. While it moves nothing on it is drawn, it
// only slides and stretches. When it comes to rest it is laid out at its new size and lettered anew.

/** letters stretched or shrunk further than this step back until the sheet rests */
const LEGIBLE = 1.25
/** a sheet stretched so far is too coarse, one shrunk so far too large to keep: both are laid out anew on the way */
const STRETCH = { most: 3, least: 0.7 }

let chart: HTMLElement | null = null
let letter: () => void = () => {}
/** pixels of the screen for one of the map: as the sheet is laid out, and as it was lettered */
let laid = 0
let lettered = 0
let moving = 0
let journey = 0
let aim: View | null = null

const share = (part: number, whole: number): string => `${((100 * part) / whole).toFixed(4)}%`
const { x, y, width, height } = MAP_IMG_BOX
const WHERE = `left:${share(x, MAP_W)};top:${share(y, MAP_H)};width:${share(width, MAP_W)};height:${share(height, MAP_H)}`

/** from below */
const LAYERS = ['colours', 'prefectures', 'borders', 'frontier', 'marked', 'campaigns', 'letters', 'light'] as const
export type Layer = (typeof LAYERS)[number]
export const layerOf = (name: Layer): HTMLElement => chart!.querySelector(`.${name}`)!

export const isLaid = (): boolean => !!chart

/** Lays the sheet into its place; true when it is a new one, still bare. `letterIt` runs whenever it rests at another size. */
export function layChart(land: HTMLElement, southern: boolean, letterIt: () => void): boolean {
  const painting = southern ? MAP_IMG_NANMING : MAP_IMG
  draw(
    land,
    html`<div class="chart" aria-hidden="true"><img src="${painting}" alt="" decoding="sync" draggable="false" style="${WHERE}">
      ${LAYERS.map((name) => html`<div class="${name}"></div>`)}</div>
      <p class="said" aria-live="polite"></p>`,
  )
  const now = land.querySelector<HTMLElement>('.chart')!
  if (now === chart) return false
  chart = now
  letter = letterIt
  laid = lettered = 0
  return true
}

/** The view has changed: the sheet follows with the next picture on the screen. */
export function slide(): void {
  if (!moving) moving = requestAnimationFrame(follow)
}
function follow(): void {
  moving = 0
  if (!chart) return
  const stretched = pixels() / laid
  if (stretched > STRETCH.most || stretched < STRETCH.least) {
    layOut(stretched > 1 ? pixels() : pixels() / 2) // coarse for a moment, but good for a long way out
    chart.classList.add('unlined')
  }
  if (apart(pixels(), lettered) > LEGIBLE) chart.classList.add('unlettered')
  place()
}
const apart = (a: number, b: number): number => Math.max(a / b, b / a)

/** Nothing moves any more. */
export function rest(): void {
  cancelAnimationFrame(moving)
  moving = 0
  if (!chart) return
  if (pixels() !== laid) layOut(pixels())
  place()
  if (pixels() !== lettered) letter()
  lettered = pixels()
  chart.classList.remove('unlettered', 'unlined')
}

function layOut(size: number): void {
  laid = size
  chart!.style.width = `${MAP_W * laid}px`
  chart!.style.height = `${MAP_H * laid}px`
}
function place(): void {
  const stretched = pixels() / laid
  const [left, top] = toFrame([0, 0])
  // letters are sharp only where a pixel of the sheet meets one of the screen
  const sharp = (at: number): number => (stretched === 1 ? Math.round(at * devicePixelRatio) / devicePixelRatio : at)
  chart!.style.transform = `translate(${sharp(left)}px, ${sharp(top)}px) scale(${stretched})`
}

// ---- journeys: when no finger moves the sheet

const JOURNEY = 260

/** The sheet goes there by itself, unless a finger stops it. It sets out three times as fast as it goes on the whole. */
export function travel(to: View, duration = JOURNEY): void {
  halt()
  const from = currentView()
  const goal = reachable(to)
  if (window.matchMedia('(prefers-reduced-motion: reduce)').matches) {
    look(goal)
    return rest()
  }
  aim = goal
  let began = 0
  const step = (now: number): void => {
    began ||= now
    const way = Math.min(1, (now - began) / duration)
    pass(way < 1 ? between(from, goal, 1 - (1 - way) ** 3) : goal)
    follow()
    if (way < 1) journey = requestAnimationFrame(step)
    else {
      aim = null
      rest()
    }
  }
  journey = requestAnimationFrame(step)
}
export function halt(): void {
  cancelAnimationFrame(journey)
  aim = null
}
export const isTravelling = (): boolean => !!aim
/** the view as it is, or as it soon will be */
export const destination = (): View => aim ?? currentView()

/** The whole map; from there back to the realm. */
export function resetMapView(): void {
  const { x, y, scale } = wholeView()
  const seen = destination()
  const isWhole = Math.abs(seen.scale - scale) < 0.01 && Math.hypot(seen.x - x, seen.y - y) < 1
  travel(isWhole ? realmView() : wholeView())
}

/** On the way the sheet grows evenly, and about the one point that does not move. */
function between(from: View, to: View, way: number): View {
  const scale = from.scale * (to.scale / from.scale) ** way
  const gone = Math.abs(to.scale - from.scale) < 1e-6 ? way : (1 / from.scale - 1 / scale) / (1 / from.scale - 1 / to.scale)
  return { x: from.x + (to.x - from.x) * gone, y: from.y + (to.y - from.y) * gone, scale }
}
