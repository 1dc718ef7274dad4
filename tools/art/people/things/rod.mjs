// Shafts, handles, barrels: anything round and straight, or a little bent.
import { soft } from '../cloth/soft.mjs'

/** @param {[number, number][]} points its middle line @param {number | number[]} width at each point */
export function rod(points, width, colour, how = {}) {
  const wide = (i) => (Array.isArray(width) ? width[i] : width) / 2
  const sides = [1, -1].map((s) =>
    points.map(([x, y], i) => {
      const [a, b] = [points[Math.max(0, i - 1)], points[Math.min(points.length - 1, i + 1)]]
      const long = Math.hypot(b[0] - a[0], b[1] - a[1]) || 1
      return [x - (s * wide(i) * (b[1] - a[1])) / long, y + (s * wide(i) * (b[0] - a[0])) / long]
    }),
  )
  const round = Math.max(...points.map((_, i) => wide(i)))
  return soft([...sides[0], ...sides[1].reverse()], colour, { round, high: round * 0.9, steps: points.length > 2 ? 4 : 0, width: 1.8, ...how })
}

/** Points from `a` to `b`, `bend` units out of the straight in the middle. */
export const arc = ([ax, ay], [bx, by], bend = 0, count = 9) =>
  Array.from({ length: count }, (_, i) => {
    const t = i / (count - 1)
    const long = Math.hypot(bx - ax, by - ay) || 1
    const out = Math.sin(t * Math.PI) * bend
    return [ax + (bx - ax) * t - ((by - ay) / long) * out, ay + (by - ay) * t + ((bx - ax) / long) * out]
  })
