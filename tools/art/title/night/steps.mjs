// The steps themselves: where a ray meets them, what stone and frost they show, and what they keep from the candle.
import { clouds, noise } from '../../ink/noise.mjs'
import { clamp, ease } from '../../ink/numbers.mjs'
import { RISE, STEPS, TREAD } from './place.mjs'

/** the first step that a ray meets: how far, and the way the stone looks there */
export function meetSteps({ ox, oy, oz, dx, dy, dz }) {
  const flat = (step, from, to) => {
    const t = (step * RISE - oy) / dy
    const z = oz + dz * t
    return t > 0 && z >= from && z < to ? t : 0
  }
  let t = flat(0, -9, TREAD)
  if (t) return { t, step: 0, up: 1 }
  for (let step = 1; step <= STEPS; step++) {
    t = (step * TREAD - oz) / dz
    const y = oy + dy * t
    if (y < step * RISE) return y >= (step - 1) * RISE - 0.001 ? { t, step, up: 0 } : null
    t = flat(step, step * TREAD, step === STEPS ? 99 : (step + 1) * TREAD)
    if (t) return { t, step, up: 1 }
  }
  return null
}

/** how much of the flame a place on the steps sees past the edges between them */
export function pastEdges(y, z, flame) {
  let open = 1
  const [low, high] = z < flame.z ? [z, flame.z] : [flame.z, z]
  for (let step = Math.max(1, Math.ceil((low + 0.001) / TREAD)); step <= STEPS && step * TREAD < high - 0.001; step++) {
    const share = (step * TREAD - z) / (flame.z - z)
    const clear = y + (flame.y - y) * share - step * RISE
    open = Math.min(open, ease(-0.035 * share, 0.035 * share + 0.002, clear))
  }
  return open
}

/** marble in blocks: light and dark clouds, veins, joints, worn edges */
export function stone(x, y, z, step, up) {
  const along = up ? z : y
  const block = x + (step % 2) * 0.47 + noise(step * 7.3, 2) * 0.5
  const nearest = Math.round(block / 0.94)
  const joint = Math.abs(block - nearest * 0.94) + (noise(along * 30, nearest) - 0.5) * 0.004
  const tint = 0.88 + 0.24 * noise(Math.floor(block / 0.94 + 0.5) * 3.7, step * 5.1)
  const vein = clamp(1 - Math.abs(clouds(x * 1.7 + step, along * 4 + step * 3, 4) - 0.5) * 26) * 0.16
  const wear = 0.78 + 0.44 * clouds(x * 5 + step * 9, along * 13, 4)
  return tint * (wear - vein) * (joint < 0.0035 ? 0.42 : 1)
}

/** hoar-frost: fine needles, thinner in places and at the worn edges */
export function frost(x, z, step) {
  const inStep = z - step * TREAD
  const patches = ease(0.22, 0.55, clouds(x * 1.6 + step * 5, z * 4 + 11, 5))
  const needles = 0.62 + 0.75 * clouds(x * 40, z * 46, 3)
  const edge = 0.4 + 0.6 * ease(0, 0.06, inStep - 0.025 * noise(x * 9, step))
  return clamp((0.3 + 0.7 * patches) * needles * edge)
}

/** Somebody has gone up, one foot to a step, and has not come back. */
export function footprint(x, z, step) {
  const side = step % 2 ? -1 : 1
  const middle = -0.27 + 0.035 * step + side * 0.075 + 0.03 * noise(step * 3.1, 1)
  const heel = step * TREAD + 0.075 + 0.03 * noise(step * 5.7, 4)
  const across = x - middle - side * 0.1 * (z - heel)
  const crumbs = 0.14 * (noise(x * 60, z * 60) - 0.5)
  const sole = Math.hypot(across / 0.05, (z - heel - 0.155) / 0.088)
  const back = Math.hypot(across / 0.036, (z - heel) / 0.043)
  return ease(1.06, 0.9, Math.min(sole, back) + crumbs)
}
