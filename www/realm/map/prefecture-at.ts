import { prefectureShapes } from './drawing'
import type { Box, Point } from './naming'
import { FU_META } from './prefectures'

// Which prefecture a finger means, once their outlines can be seen: the one it lies in, unless it has met the star of another;
// off the coast the nearest seat.

/** in pixels of the map, where the screen's are not known */
const REACH = 10
/** how much of the reach the star itself takes */
const STAR = 0.35

/** Of seats off whose coast it is, rather one of the `land` that was touched. */
export function fuAtPoint(x: number, y: number, land: string | null, tolerance: number): string | null {
  if (!Number.isFinite(x) || !Number.isFinite(y)) return null
  const reach = tolerance > 0 ? tolerance : REACH
  const seats = seatsFrom([x, y])
  if (seats[0] && seats[0].distance <= reach * STAR) return seats[0].name
  const under = seats.find(({ name }) => inPoly(fuPoly(name), [x, y]))
  if (under) return under.name
  const near = seats.filter(({ distance }) => distance <= reach)
  return (near.find(({ name }) => FU_META[name]?.parent === land) ?? near[0])?.name ?? null
}
/** all of them, the nearest first */
const seatsFrom = ([x, y]: Point): { name: string; distance: number }[] =>
  Object.entries(prefectureShapes()?.FU_SEED ?? {})
    .map(([name, [left, top]]) => ({ name, distance: Math.hypot(left - x, top - y) }))
    .sort((a, b) => a.distance - b.distance)

// ---- outlines, each read when a finger first comes near it

interface Outline {
  points: readonly Point[]
  box: Box
}
const outlines = new Map<string, Outline>()
function fuPoly(prefecture: string): Outline {
  const known = outlines.get(prefecture)
  if (known) return known
  const path = prefectureShapes()?.fuPaths()[prefecture] ?? ''
  const points = path.match(/-?[\d.]+,-?[\d.]+/g)?.map((pair) => pair.split(',').map(Number) as unknown as Point) ?? []
  const [xs, ys] = [points.map(([x]) => x), points.map(([, y]) => y)]
  const read: Outline = { points, box: [Math.min(...xs), Math.min(...ys), Math.max(...xs), Math.max(...ys)] }
  outlines.set(prefecture, read)
  return read
}
/** A line to the side crosses the outline an odd number of times. */
function inPoly({ points, box: [left, top, right, bottom] }: Outline, [x, y]: Point): boolean {
  if (x < left || x > right || y < top || y > bottom) return false
  let inside = false
  points.forEach(([ax, ay], i) => {
    const [bx, by] = points[i ? i - 1 : points.length - 1]!
    if (ay > y !== by > y && x < ((bx - ax) * (y - ay)) / (by - ay) + ax) inside = !inside
  })
  return inside
}
