import { deskPart, realmPart } from '../../core/desk/frame'
import { draw } from '../../core/draw'
import { Markup } from '../../core/markup'
import { press } from '../../core/press'
import { forgetWith } from '../../core/state'
import { destination, resetMapView, travel } from './chart'
import { outlineOf } from './colouring'
import { prefectureShapes } from './drawing'
import { selectedLand, setStop, tellOf } from './pick'
import { _fuDisp } from './prefecture-list'
import { type Direction, LANDS, nearestStop, nextStop, prefectureStops, type Stop } from './stops'
import { holding, isCentral, isNear, toFrame } from './view'

// The map is one stop for the Tab key. Inside it the arrows go from land to land, and from near by from prefecture to
// prefecture; what the map tells of each is read out.

const ARROWS: Readonly<Record<string, Direction>> = { ArrowLeft: [-1, 0], ArrowRight: [1, 0], ArrowUp: [0, -1], ArrowDown: [0, 1] }
const ZOOMS: Readonly<Record<string, number>> = { '+': 1.35, '=': 1.35, '-': 1 / 1.35, _: 1 / 1.35 }

/** nowhere while a hand moves the map */
let standing: Stop | null = null
forgetWith(() => {
  standing = null
})
const stops = (): readonly Stop[] => (isNear(destination().scale) && prefectureShapes() ? prefectureStops(prefectureShapes()!) : LANDS)
const whereToStand = (): Stop => standing ?? LANDS.find(({ region }) => region === selectedLand()) ?? LANDS[0]!

export function listenToKeys(land: HTMLElement): void {
  let tabbed = false
  document.addEventListener('keydown', ({ key }) => (tabbed = key === 'Tab'), true)
  land.addEventListener('pointerdown', () => {
    standing = null
    setStop('')
  })
  // a window that closes gives the focus back: only to keys does that mean anything, and the map returns by itself
  land.addEventListener('focus', () => {
    if (tabbed || standing) stand(whereToStand(), tabbed)
  })
  land.addEventListener('blur', leave)
  land.addEventListener('keydown', (event) => {
    if (event.target !== land || event.ctrlKey || event.metaKey || event.altKey || !act(event.key)) return
    event.preventDefault()
  })
}

/** False when the key means nothing here. */
function act(key: string): boolean {
  const from = whereToStand()
  const arrow = ARROWS[key]
  if (arrow) stand(nextStop(from, arrow, stops()) ?? from)
  else if (key in ZOOMS) zoom(from, ZOOMS[key]!)
  else if (key === '0') {
    resetMapView()
    stand(sameLand(from))
  } else if (key === 'Enter' || key === ' ') {
    void press('tapLand', from.region, ...from.at)
    deskPart('land-panel')?.querySelector<HTMLElement>('.sheet')?.focus({ preventScroll: true })
  } else return false
  return true
}

function stand(stop: Stop, goesThere = true): void {
  standing = stop
  const seen = destination()
  if (goesThere && !isCentral(toFrame(stop.at, seen))) travel({ x: stop.at[0], y: stop.at[1], scale: seen.scale })
  const outline = stop.prefecture ? prefectureShapes()?.fuPaths()[stop.prefecture] : outlineOf(stop.region)
  setStop(outline ?? '')
  tellOf(stop.region, toFrame(stop.at, destination()), stop.prefecture && _fuDisp(stop.prefecture))
  const said = document.querySelector('#realm > .land > .said')
  if (said) draw(said, new Markup(realmPart('tip')?.innerHTML ?? ''))
}
function leave(): void {
  setStop('')
  tellOf('')
}

/** Nearer or farther about the place where he stands; prefectures come and go on the way. */
function zoom(from: Stop, nearer: number): void {
  const seen = destination()
  const at = toFrame(from.at, seen)
  const { x, y } = isCentral(at) ? holding(from.at, at, seen.scale * nearer) : { x: from.at[0], y: from.at[1] }
  travel({ x, y, scale: seen.scale * nearer })
  stand(sameLand(from))
}
/** the stop in the same land that can be seen now */
function sameLand(from: Stop): Stop {
  const inside = stops().filter(({ region }) => region === from.region)
  return inside.find(({ prefecture }) => prefecture === from.prefecture) ?? nearestStop(from.at, inside)
}
