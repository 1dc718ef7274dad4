// A bronze stick with a wide dish, a red stub that has run over its edge, and the flame.
// Its own measure: the foot stands at 0, one unit is a metre before `size`.
import { clamp, ease, lerp } from '../../ink/numbers.mjs'
import { litBy, outward } from './rays.mjs'

const [BRONZE, WAX, WICK] = [1, 2, 3]
export const DISH = { y: 0.078, radius: 0.125 }
const WAX_TOP = 0.178
export const FLAME_FOOT = 0.202
/** the flame's heart, from where its light comes */
export const HEART = 0.242

/** distance to the nearest part, and which one it is */
export function candle(x, y, z) {
  const r = Math.hypot(x, z)
  const around = Math.atan2(z, x)

  // the stick: a bell foot, a knob, the dish with its raised rim
  const foot = lerp(0.078, 0.02, ease(0, 0.034, y)) + 0.013 * Math.exp(-(((y - 0.05) / 0.009) ** 2))
  const stem = Math.max(r - foot, Math.abs(y - 0.036) - 0.037) * 0.7
  const bowl = DISH.y + 0.013 * ease(0.085, 0.125, r)
  const dish = Math.max(r - DISH.radius, Math.abs(y - bowl) - 0.0045 - 0.002 * ease(0.118, 0.123, r)) * 0.75
  const bronze = Math.min(stem, dish)

  // the stub: its rim melted lower at one side, tears frozen on it, a pool at its foot
  const rim = WAX_TOP + 0.011 * Math.cos(around - 2.2) + 0.004 * Math.cos(around * 3 + 1)
  const hollow = 0.022 * ease(0.036, 0.0, r)
  let thick = 0.0405
  for (const [at, low, width, out] of TEARS) {
    let apart = Math.abs(around - at)
    if (apart > Math.PI) apart = 2 * Math.PI - apart
    const down = clamp((rim - y) / (rim - low))
    const here = ease(width, 0, apart * 0.041) * (y > low - 0.006 ? 1 : 0)
    thick += here * out * (0.45 + 0.55 * down) * ease(low - 0.006, low + 0.004, y)
  }
  const pool = 0.03 * ease(DISH.y + 0.03, DISH.y + 0.006, y) * (0.72 + 0.28 * Math.sin(around * 3 + 0.6))
  const stub = Math.max(r - thick - pool, y - rim + hollow, DISH.y - y) * 0.62 - 0.0015
  const wick = Math.max(Math.hypot(x - 0.06 * (y - 0.18), z) - 0.0026, Math.abs(y - 0.185) - 0.018)

  if (stub < bronze && stub < wick) return [stub, WAX]
  return wick < bronze ? [wick, WICK] : [bronze, BRONZE]
}
/** around the stub, how far down, how wide, how thick */
const TEARS = [
  [-1.75, 0.118, 0.009, 0.0065],
  [-1.2, 0.142, 0.007, 0.005],
  [-2.5, 0.1, 0.01, 0.008],
  [-0.55, 0.108, 0.008, 0.007],
  [0.8, 0.12, 0.01, 0.006],
]

const distance = (x, y, z) => candle(x, y, z)[0]

/** the light that comes from a place on its surface, [r, g, b] */
export function candleLight(x, y, z) {
  const [, part] = candle(x, y, z)
  if (part === WICK) return [0.16, 0.05, 0.02]
  const n = outward(distance, x, y, z, 0.0008)
  if (part === WAX) {
    // red wax lets the light through: it glows under the flame and darkens downwards
    const through = Math.exp(-(WAX_TOP + 0.012 - y) * 21)
    const side = 0.55 + 0.45 * clamp(-n[2])
    const gloss = clamp(n[1] * 0.5 + 0.5) ** 6 * 0.3
    return [0.2 * side + 2 * through * side + gloss * 0.4, 0.018 * side + 0.56 * through ** 1.7 * side + gloss * 0.2, 0.012 * side + 0.16 * through ** 2.2 * side + gloss * 0.1]
  }
  const light = litBy({ x: 0, y: HEART, z: 0 }, distance, x, y, z, n)
  const back = 0.012 + clamp(n[0] * 0.5 - n[2] * 0.5 + n[1] * 0.3) ** 2 * 0.09 // from the lit stone around
  return [0.95 * light + 0.9 * back + 0.002, 0.52 * light + 0.46 * back + 0.002, 0.17 * light + 0.16 * back + 0.003]
}

/** the flame's colour over `under` ([r, g, b], light, not paint) at a place beside its wick */
export function flame(x, y, under) {
  const t = (y - FLAME_FOOT + 0.012) / 0.105
  if (t > 0 && t < 1) {
    const lean = 0.0035 * Math.sin(t * 5.5) * t
    const width = 0.0165 * Math.sin(Math.PI * t ** 0.58) ** 0.85 * (1 - 0.3 * t)
    const r = Math.abs(x - lean) / (width + 1e-5)
    if (r < 1.5) {
      const body = ease(1.3, 0.55, r) * ease(0, 0.16, t) * ease(1, 0.86, t)
      const heart = ease(0.95, 0.2, r) * ease(0.1, 0.4, t)
      const root = ease(0.3, 0.05, t)
      const light = [lerp(lerp(2.6, 4.6, heart), 0.5, root), lerp(lerp(1.15, 3.4, heart), 0.35, root), lerp(lerp(0.22, 1.5, heart), 0.75, root)]
      for (let k = 0; k < 3; k++) under[k] = lerp(under[k], light[k], body * lerp(1, 0.55, root))
    }
  }
  return under
}
