// What black gauze, metal, felt and hair look like on a solid. For every hat.
import { rgb } from '../../ink/colour.mjs'
import { clamp, ease, lerp } from '../../ink/numbers.mjs'
import { noise } from '../../ink/noise.mjs'

const set = (p, c) => {
  p.r = c[0]
  p.g = c[1]
  p.b = c[2]
}

/** Smooth stuff with one soft gleam. `gauze` shows the weave. */
export function stuff(colour, { gleam = 0.4, gauze = 0, light = '#efe2c8' } = {}) {
  const base = rgb(colour)
  const high = rgb(light)
  return (p) => {
    const glow = ease(0.72, 1.02, p.light) * gleam
    const shade = lerp(0.35, 1.06, ease(0.1, 0.95, p.light))
    const threads = gauze ? 1 + gauze * (Math.sin((p.x + p.y) * 1.5) + Math.sin((p.x - p.y) * 1.5)) * 0.5 : 1
    set(p, base.map((v, i) => lerp(v * shade * threads, high[i], glow)))
  }
}

/** Iron, bronze or gold: hard gleams. */
export function metal(colour) {
  const base = rgb(colour)
  return (p) => {
    const glow = ease(0.88, 1, p.light) * 0.5 + ease(0.5, 0.85, p.light) * 0.1
    const shade = lerp(0.28, 1.05, ease(0, 0.95, p.light)) * (0.94 + 0.12 * noise(p.x / 9, p.y / 9))
    set(p, base.map((v) => lerp(v * shade, 236, clamp(glow, 0, 0.8))))
  }
}

/** Combed hair: strands run towards `knot`, a point on the head. */
export function combed(colour, { knot = [0, -150], shine = 0.35 } = {}) {
  const base = rgb(colour)
  return (p) => {
    const angle = Math.atan2(p.x - knot[0], p.y - knot[1])
    const strand = noise(angle * 34, Math.hypot(p.x - knot[0], p.y - knot[1]) / 60)
    const glow = ease(0.66, 0.96, p.light) * shine * (0.3 + strand)
    const shade = lerp(0.5, 1.1, ease(0.1, 0.9, p.light)) * (0.75 + 0.5 * strand)
    set(p, base.map((v) => lerp(v * shade, 205, glow)))
  }
}
