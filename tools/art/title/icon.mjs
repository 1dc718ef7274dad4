// The title's candle by itself, as the game's sign: it must be known at 48 px, so the flame is large and little else is there.
import { clamp } from '../ink/numbers.mjs'
import { candle, candleLight, flame, FLAME_FOOT, HEART } from './night/candle.mjs'
import { tone } from './night/paint.mjs'
import { meet } from './night/rays.mjs'

const WIDE = 0.315 // of the picture, in the candle's measure
const LOW = 0.04 // its lower edge
const TALL_FLAME = 1.45
const DOWN = 0.16 // we look a little from above

const distance = (x, y, z) => candle(x, y, z)[0]

function lightAt(u, v) {
  const x = (u - 0.5) * WIDE
  const y = LOW + (1 - v) * WIDE
  const from = { x, y: y - FLAME_FOOT, apart: Math.hypot(x, y - HEART - 0.02) }
  const night = 0.009 + 0.013 * v
  const halo = 0.55 * Math.exp(-from.apart * 30) + 0.1 * Math.exp(-from.apart * 12)
  const colour = [night * 0.5 + halo * 1.15, night * 0.95 + halo * 0.46, night * 1.6 + halo * 0.12]

  const ray = { ox: x, oy: y + DOWN, oz: -1, dx: 0, dy: -DOWN, dz: 1 }
  const t = meet(ray, distance, 0.8, 1.2)
  if (t) candleLight(x, y + DOWN * (1 - t), t - 1).forEach((light, k) => (colour[k] = light + halo * 0.12))
  return flame(x / TALL_FLAME, FLAME_FOOT + from.y / TALL_FLAME, colour)
}

export function paintIcon(size) {
  const data = Buffer.alloc(size * size * 4, 255)
  const rays = [0.25, 0.75]
  for (let y = 0; y < size; y++) {
    for (let x = 0; x < size; x++) {
      const sum = [0, 0, 0]
      for (const dx of rays) for (const dy of rays) lightAt((x + dx) / size, (y + dy) / size).forEach((light, k) => (sum[k] += tone(light) / 4))
      data.set(sum.map((v) => 255 * clamp(v)), (y * size + x) * 4)
    }
  }
  return { data, width: size, height: size }
}
