// Hands with fingers. `way`: where the fingers point; `palm`: where the palm looks.
import { clay, limb } from '../../shapes/clay.mjs'
import { cross, plus, times, unit } from '../../shapes/mesh.mjs'

/** How far each joint is bent, in degrees, finger by finger from the first to the little one; then the thumb: aside, across */
const GRIPS = {
  rest: [[14, 26, 20], [18, 30, 22], [22, 34, 24], [26, 38, 26], 0.9, 0.25],
  flat: [[4, 4, 4], [2, 4, 4], [3, 4, 4], [6, 5, 4], 1, 0],
  hold: [[66, 78, 44], [70, 82, 44], [74, 84, 44], [78, 86, 44], 0.35, 1.1],
  point: [[2, 6, 4], [70, 88, 46], [74, 88, 46], [78, 88, 46], 0.4, 1],
  pinch: [[42, 44, 22], [48, 46, 24], [58, 62, 30], [66, 72, 36], 0.35, 0.95],
  cup: [[30, 40, 26], [32, 42, 26], [34, 44, 26], [38, 46, 26], 0.7, 0.7],
}

/** `side` 1 the left hand, -1 the right one. One unit is the person's height. */
export function hand(world, wrist, { way, palm, grip = 'rest', side, size = 1 }, skin) {
  const on = unit(way)
  const aside = unit(times(cross(on, palm), side)) // towards the thumb
  const under = unit(times(cross(aside, on), side))
  const at = (a, b, c) => plus(wrist, plus(times(on, a * size), plus(times(aside, b * size), times(under, c * size))))
  const [f1, f2, f3, f4, open, across] = GRIPS[grip]
  const parts = [
    limb([at(-0.012, 0, 0), at(0.012, 0, 0)], [0.0145, 0.0155].map((r) => r * size), { soft: 0.01 }),
    ...[0.0125, 0.0035, -0.0055, -0.014].map((b, i) => limb([at(0.008, b * 0.55, 0), at(0.05 - Math.abs(b) * 0.16, b, 0)], [0.0105, 0.0088 - i * 0.0005].map((r) => r * size), { soft: 0.008 })),
  ]
  for (const [i, bends] of [f1, f2, f3, f4].entries()) {
    const b = [0.0128, 0.0038, -0.0052, -0.0138][i]
    const long = [0.94, 1.04, 0.97, 0.78][i]
    let [a, c, turn] = [0.05 - Math.abs(b) * 0.16, 0, 0]
    const points = [at(a, b, c)]
    for (const [k, bend] of bends.entries()) {
      turn += (bend * Math.PI) / 180
      const part = [0.0235, 0.0155, 0.012][k] * long
      a += Math.cos(turn) * part
      c += Math.sin(turn) * part
      points.push(at(a, b * (1 + 0.12 * (k + 1) * (1 - across * 0.8)), c))
    }
    parts.push(limb(points, [0.0072, 0.0064, 0.0058, 0.0046].map((r) => r * size), { soft: 0.0022 }))
  }
  parts.push(limb([
    at(0.01, 0.011, 0.003), at(0.03, 0.021 + 0.006 * open, 0.006 + 0.008 * across), at(0.047, 0.02 + 0.012 * open - 0.007 * across, 0.01 + 0.018 * across),
    at(0.058, 0.017 + 0.016 * open - 0.016 * across, 0.01 + 0.021 * across),
  ], [0.0105, 0.0082, 0.0068, 0.005].map((r) => r * size), { soft: 0.005 }))
  clay(world, parts, skin, { cell: 0.0024 * size, soft: 0.006, alike: false })
  return at(0.045, 0.004, 0.013)
}
