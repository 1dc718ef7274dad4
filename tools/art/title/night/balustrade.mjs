// White marble, climbing with the steps: a rounded rail on vases over framed slabs, between posts with heads like clouds.
import { ease } from '../../ink/numbers.mjs'
import { RAIL, RISE, STEPS, TREAD } from './place.mjs'

const SLOPE = RISE / TREAD
const END = STEPS * TREAD // from there it runs level
const BAY = TREAD * 2.75
const FIRST = 0.12
export const HALF = 0.17

const box = (a, b, c) => Math.hypot(Math.max(a, 0), Math.max(b, 0), Math.max(c, 0)) + Math.min(Math.max(a, b, c), 0)

export function balustrade(x, y, z) {
  const across = Math.abs(x - RAIL)
  const up = y - Math.min(z, END) * SLOPE
  const bay = Math.round((z - FIRST) / BAY)
  const along = z - FIRST - bay * BAY // from the nearest post
  const middle = BAY / 2 - Math.abs(along) // from the middle of the slab

  // the slab, its face cut back inside a frame
  const inset = 0.014 * ease(0, 0.012, Math.min(BAY / 2 - 0.13 - Math.abs(middle), 0.125 - Math.abs(up - 0.3)))
  const slab = box(across - 0.052 + inset, Math.abs(up - 0.3) - 0.18, -1)
  const kerb = box(across - 0.15, Math.abs(up - 0.02) - 0.1, -1)
  const rail = Math.hypot(across * 1.08, up - 0.69) - 0.056
  // three vases to a bay, the outer ones half in the posts
  const third = BAY / 2 - 0.1
  const beside = Math.min(Math.abs(middle), Math.abs(Math.abs(middle) - third))
  const belly = 0.03 + 0.022 * Math.sin((up - 0.48) * 17 + 0.4)
  const vase = Math.max(Math.hypot(across, beside) - belly, Math.abs(up - 0.56) - 0.09) * 0.6
  let d = Math.min(slab, kerb, rail, vase) * 0.9

  if (bay >= 0) {
    const Y = y - Math.min(FIRST + bay * BAY, END) * SLOPE
    const groove = 0.005 * ease(0.007, 0, Math.abs(Math.abs(along) - 0.05)) * (Y > 0.2 && Y < 0.7 ? 1 : 0)
    d = Math.min(d, box(across - 0.076 + groove, Math.abs(Y - 0.4) - 0.42, Math.abs(along) - 0.076) - 0.006)
    const r = Math.hypot(across, along)
    const neck = Math.max(r - 0.05, Math.abs(Y - 0.85) - 0.035)
    const collar = Math.hypot(Math.max(r - 0.062, 0), Y - 0.885) - 0.011
    const turn = Math.atan2(along, x - RAIL)
    // three rows of clouds, one above the other, under a smooth cap
    const row = (Y - 0.9) / 0.078
    const curl = Math.abs(Math.sin(turn * 2.5 + Math.floor(row) * 1.57))
    const cloud = row < 3 ? 0.011 * curl * ease(0, 0.25, row % 1) * ease(1, 0.55, (row % 1) / (0.45 + 0.55 * curl)) : 0
    const head = Math.max(r - 0.062 - cloud + 0.055 * ease(1.12, 1.2, Y), Math.abs(Y - 1.04) - 0.15) * 0.6 - 0.005
    d = Math.min(d, neck, collar, head)
  }
  return d
}
