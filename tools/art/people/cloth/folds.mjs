// Folds: each is a curve that is pressed into the cloth and then drawn with the brush, so that line and light agree.
import { line, smooth, wash } from '../../ink/brush.mjs'
import { clamp, lerp } from '../../ink/numbers.mjs'

/**
 * @typedef {object} Fold
 * @property {[number, number][]} points where it starts it is deepest
 * @property {number} [depth] in units; 6 a soft fold, 14 where an arm lies against the chest
 * @property {number} [width] of the valley
 * @property {number} [ink] how strongly the brush follows it, 0 not at all
 * @property {number} [ridge] -1 or 1: on which side the cloth is heaped up
 */

/** How far the folds lift or sink the cloth at any point, between the corners [left, top] and [right, bottom]. */
export function pressed(folds, [left, top], [right, bottom], step = 3) {
  const columns = Math.ceil((right - left) / step) + 2
  const rows = Math.ceil((bottom - top) / step) + 2
  const height = new Float32Array(columns * rows)
  for (const { points, depth = 6, width = 8, ridge = 1 } of folds) {
    const curve = smooth(points, 5)
    const reach = width * 4.5
    for (let i = 1; i < curve.length; i++) {
      const [[ax, ay], [bx, by]] = [curve[i - 1], curve[i]]
      const long = Math.hypot(bx - ax, by - ay) || 1
      const [ux, uy] = [(bx - ax) / long, (by - ay) / long]
      const t = (i - 0.5) / (curve.length - 1)
      const strength = depth * Math.min(1, (1 - t) * 2.2) * Math.min(1, t * 4 + 0.15)
      const first = [Math.max(0, Math.floor((Math.min(ax, bx) - reach - left) / step)), Math.max(0, Math.floor((Math.min(ay, by) - reach - top) / step))]
      const last = [Math.min(columns - 1, Math.ceil((Math.max(ax, bx) + reach - left) / step)), Math.min(rows - 1, Math.ceil((Math.max(ay, by) + reach - top) / step))]
      for (let row = first[1]; row <= last[1]; row++) {
        for (let column = first[0]; column <= last[0]; column++) {
          const [dx, dy] = [left + column * step - ax, top + row * step - ay]
          const along = dx * ux + dy * uy
          // each stretch owns what lies beside it; a soft overlap hides the joints
          const own = clamp(1 - Math.max(-along, along - long, 0) / (width * 0.9))
          if (!own) continue
          const across = (dx * uy - dy * ux) * ridge
          const valley = Math.exp(-((across / width) ** 2))
          const heap = 0.55 * Math.exp(-(((across - width * 1.9) / (width * 1.5)) ** 2))
          const value = strength * own * (heap - valley)
          const at = row * columns + column
          // folds meet, they do not add up
          height[at] = value < 0 ? Math.min(height[at], value) : height[at] < 0 ? height[at] : Math.max(height[at], value)
        }
      }
    }
  }
  return (x, y) => {
    const fx = clamp((x - left) / step, 0, columns - 1.001)
    const fy = clamp((y - top) / step, 0, rows - 1.001)
    const [c, r] = [Math.floor(fx), Math.floor(fy)]
    const i = r * columns + c
    return lerp(lerp(height[i], height[i + 1], fx - c), lerp(height[i + columns], height[i + columns + 1], fx - c), fy - r)
  }
}

/** The brush that follows them. `place` puts a point of the cloth into the picture. */
export function drawn(folds, ink, place = (p) => p) {
  return folds
    .filter((fold) => fold.ink !== 0)
    .map(({ points, ink: strength = 0.6, width = 8 }) => {
      const curve = points.map(place)
      return wash(2, line(curve, width * 0.7, ink, { press: 'out', alpha: strength * 0.3 })) + line(curve, 1.6 + strength * 1.3, ink, { press: 'nail', alpha: 0.35 + strength * 0.5 })
    })
    .join('')
}
