// The palace steps, in metres: x to the right, y up, z away from us. And how we look at them.
import { HEART } from './candle.mjs'

export const RISE = 0.15
export const TREAD = 0.36
export const STEPS = 15

/** the candlestick's foot, on the second step */
export const CANDLE = { x: -0.8, y: 2 * RISE, z: 2 * TREAD + 0.18, size: 1.7 }
export const FLAME = { x: CANDLE.x, y: CANDLE.y + HEART * CANDLE.size, z: CANDLE.z }
export const RAIL = -1.85

const EYE = { x: 0.3, y: 0.98, z: -1.45 }
const PITCH = 0.075
const REACH = 0.6 // half the picture's height, one metre away
const SHIFT = 0.17 // the far point stands left of the middle

/** the ray through a point of the picture, both from 0 to 1 */
export function lookAt(u, v) {
  const x = (u * 2 - 1 + SHIFT) * REACH * (16 / 9)
  const y = (1 - v * 2) * REACH
  const up = y * Math.cos(PITCH) + Math.sin(PITCH)
  const away = Math.cos(PITCH) - y * Math.sin(PITCH)
  const length = Math.hypot(x, up, away)
  return { ox: EYE.x, oy: EYE.y, oz: EYE.z, dx: x / length, dy: up / length, dz: away / length }
}

/** where a place is seen, and how large a metre there is, in parts of the picture's height */
export function seen(p) {
  const y = p.y - EYE.y
  const z = p.z - EYE.z
  const away = z * Math.cos(PITCH) + y * Math.sin(PITCH)
  const up = y * Math.cos(PITCH) - z * Math.sin(PITCH)
  return { u: ((p.x - EYE.x) / away / (REACH * (16 / 9)) + 1 - SHIFT) / 2, v: (1 - up / away / REACH) / 2, metre: 1 / (2 * REACH * away) }
}
