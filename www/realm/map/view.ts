import { MAP_H, MAP_W } from './geometry/map-space'
import type { Box, Point } from './naming'

// What the player sees of the map. Everything that asks where a finger points, or where a place of the map stands on the
// screen, asks here. Three kinds of points: on the screen, as events tell them; in the frame, as the page is laid out,
// which may be turned by a quarter on the screen; and on the map.

export interface View {
  /** the point of the map in the middle of the frame */
  x: number
  y: number
  /** 1: the map just covers the frame */
  scale: number
}

const WHOLE: View = { x: MAP_W / 2, y: 540, scale: 1 }
/** The realm with some of its neighbours, the enemy in the north-east among them: what a reign begins with. */
const REALM = { x: 902, y: 542, width: 560, height: 576 }
/** of the frame: its top lies under the accounts, on an upright phone under two rows of them, and its foot there under the map's views */
const covered = () => (size.width < 480 ? { top: 82, foot: 64 } : { top: 48, foot: 0 })
/** a map pixel is never smaller than this at the closest view */
const CLOSEST = 1.55

let frame: Element | null = null
let size = { width: 0, height: 0 }
/** the part of the frame that no window covers, when one does */
let free: Box | null = null
let view: View | null = null

/** False while the frame has no room worth drawing in: a page that is just being turned or brought back. */
export function measureFrame(land: Element): boolean {
  const { clientWidth: width, clientHeight: height } = land
  if (width < 80 || height < 80) return false
  const fits = width === size.width && height === size.height
  frame = land
  size = { width, height }
  if (view && !fits) view = reachable(view)
  return true
}
/** A window has come or gone; what it leaves free of the map is now all that counts. */
export function leaveFree(part: Box | null): void {
  free = part
}

export const currentView = (): View => {
  view ??= realmView()
  return view
}
/** Nearer or farther, and to another place, as far as the map reaches. */
export function look(next: View): void {
  view = reachable(next)
}
/** … on the way between two places that it does reach */
export function pass(next: View): void {
  view = next
}
/** Back to the realm, as a reign begins. */
export function forgetView(): void {
  view = null
  free = null
}

/** how many pixels of the frame a pixel of the map takes at scale 1 */
const covering = (): number => Math.max(size.width / MAP_W, size.height / MAP_H)
const mostScale = (): number => Math.min(8, Math.max(4.5, CLOSEST / covering()))
/** … and at the present scale */
export const pixels = (): number => covering() * currentView().scale

export const wholeView = (): View => reachable(WHOLE)
export function realmView(): View {
  const { x, y, width, height } = REALM
  const { top, foot } = covered()
  const near = Math.min(size.width / width, (size.height - top - foot) / height)
  return reachable({ x, y: y - (top - foot) / 2 / near, scale: near / covering() })
}

/** The map's edge may be drawn in as far as a third of what is free, so that no land stays under what lies at the frame's edges. */
export function reachable({ x, y, scale }: View): View {
  const bounded = Math.min(mostScale(), Math.max(1, scale))
  const near = covering() * bounded
  const [left, top, right, bottom] = free ?? [0, 0, size.width, size.height]
  const inMiddle = (at: number, most: number, from: number, to: number, side: number): number => {
    const aside = (from + to - side) / 2 / near
    const least = (to - from) / 6 / near
    return Math.min(most - least, Math.max(least, at + aside)) - aside
  }
  return { x: inMiddle(x, MAP_W, left, right, size.width), y: inMiddle(y, MAP_H, top, bottom, size.height), scale: bounded }
}

/** The view that shows a stretch of the map whole in the free part, if it is not nearer than `most`. */
export function viewOf([left, top, right, bottom]: Box, most: number): View {
  const [from, over, to, under] = free ?? [0, 0, size.width, size.height]
  const fitting = (0.92 * Math.min((to - from) / (right - left), (under - over) / (bottom - top))) / covering()
  return holding([(left + right) / 2, (top + bottom) / 2], [(from + to) / 2, (over + under) / 2], Math.max(1, Math.min(most, fitting)))
}

/** The view in which a point of the map stands at a place in the frame. */
export function holding([x, y]: Point, [left, top]: Point, scale: number): View {
  const near = covering() * Math.min(mostScale(), Math.max(1, scale))
  return { x: x - (left - size.width / 2) / near, y: y - (top - size.height / 2) / near, scale }
}

export function toFrame([x, y]: Point, seen: View = currentView()): Point {
  const near = covering() * seen.scale
  return [size.width / 2 + (x - seen.x) * near, size.height / 2 + (y - seen.y) * near]
}
export function toMap([left, top]: Point): Point {
  const { x, y } = currentView()
  return [x + (left - size.width / 2) / pixels(), y + (top - size.height / 2) / pixels()]
}

/** Where an event happened in the frame. */
export function inFrame({ clientX, clientY }: { clientX: number; clientY: number }): Point {
  const { left, top, right, bottom } = frame!.getBoundingClientRect()
  const turned = document.body.classList
  if (turned.contains('fake-land')) return [clientY - top, right - clientX]
  if (turned.contains('fake-port')) return [bottom - clientY, clientX - left]
  return [clientX - left, clientY - top]
}
/** From here on the map shows its prefectures, and from here on all of them; then names of provinces only fade through. */
export const isNear = (scale: number): boolean => scale >= 1.9
export const isClose = (scale: number): boolean => scale >= 2.9

/** Can a plot of the map be seen whose middle is here? */
export function isInSight([x, y]: Point, half: number): boolean {
  const seen = currentView()
  return Math.abs(x - seen.x) < half + size.width / 2 / pixels() && Math.abs(y - seen.y) < half + size.height / 2 / pixels()
}
/** a place that lies well inside the frame, clear of what stands at its edges */
export const isCentral = ([left, top]: Point): boolean =>
  left > size.width * 0.25 && left < size.width * 0.7 && top > size.height * 0.2 && top < size.height * 0.7
