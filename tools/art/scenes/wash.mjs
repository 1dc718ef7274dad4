// What is wet in a landscape: sky, mountains, mist, earth, water. Painted point by point, far things first; houses,
// trees and people are drawn over it. All y run downwards, all methods return the wash, so that they can be chained.
import { rgb } from '../ink/colour.mjs'
import { clouds, noise } from '../ink/noise.mjs'
import { clamp, ease, lerp } from '../ink/numbers.mjs'

export const WIDTH = 1200
export const HEIGHT = 600

export class Wash {
  constructor(width = WIDTH, height = HEIGHT) {
    this.width = width
    this.height = height
    this.data = Buffer.alloc(width * height * 4, 255)
  }

  /** Lay `colour` (r, g, b) over one point. */
  lay(x, y, colour, share) {
    const i = (y * this.width + x) * 4
    for (let k = 0; k < 3; k++) this.data[i + k] = clamp(lerp(this.data[i + k], colour[k], share), 0, 255)
  }

  /** Paint a region: `paint(x, y)` returns [r, g, b, share] or nothing. */
  region(x0, y0, x1, y1, paint) {
    for (let y = Math.max(0, Math.floor(y0)); y < Math.min(this.height, y1); y++) {
      for (let x = Math.max(0, Math.floor(x0)); x < Math.min(this.width, x1); x++) {
        const c = paint(x, y)
        if (c) this.lay(x, y, c, c[3])
      }
    }
    return this
  }

  /** `torn` 0: a clear sky, 1: wild clouds. */
  sky(above, below, { torn = 0.3, horizon = this.height } = {}) {
    const [a, b] = [rgb(above), rgb(below)]
    return this.region(0, 0, this.width, this.height, (x, y) => {
      const cloud = clouds(x / 210, y / 78 + 3, 5) - 0.5
      const t = clamp(y / horizon + cloud * (0.4 + torn))
      const edge = 1 + torn * 0.34 * (clouds(x / 120 + 40, y / 40, 4) - 0.5)
      return [0, 1, 2].map((k) => lerp(a[k], b[k], t) * edge).concat(1)
    })
  }

  glow(cx, cy, radius, colour, strength = 1) {
    const c = rgb(colour)
    return this.region(cx - radius, cy - radius, cx + radius, cy + radius, (x, y) => {
      const d = Math.hypot(x - cx, y - cy) / radius
      return d < 1 ? [...c, strength * (1 - d) ** 2] : undefined
    })
  }

  /** Sun or moon. */
  disc(cx, cy, radius, colour, strength = 1) {
    const c = rgb(colour)
    return this.region(cx - radius - 2, cy - radius - 2, cx + radius + 2, cy + radius + 2, (x, y) => [
      ...c,
      strength * clamp(radius - Math.hypot(x - cx, y - cy) + 0.5) * (0.88 + 0.2 * noise(x / 14, y / 14)),
    ])
  }

  /**
   * One range of mountains: a folded ridge, its ink running down into mist.
   * @param {object} range
   * @param {number} range.foot where the range stands
   * @param {number} range.height of its highest peaks
   * @param {number} [range.breadth] of a peak
   * @param {string} range.ink
   * @param {string} [range.mineral] blue or green near the crest
   * @param {number} [range.rough] how much rock shows
   */
  range({ foot, height, breadth = 280, seed = 1, ink, mineral, fade = height * 1.1, rough = 0.5, strength = 0.9 }) {
    const c = rgb(ink)
    const m = mineral ? rgb(mineral) : c
    const crest = Array.from({ length: this.width }, (_, x) => {
      let sum = 0
      let weight = 1
      let total = 0
      for (let i = 0; i < 5; i++) {
        const v = noise((x * 2.1 ** i) / breadth + seed * 13.7, seed * 3.1 + i * 7)
        sum += weight * (i < 2 ? (1 - Math.abs(2 * v - 1)) ** 1.4 : v)
        total += weight
        weight *= 0.46
      }
      return foot - (height * sum) / total
    })
    return this.region(0, foot - height, this.width, foot - height + height + fade, (x, y) => {
      const down = y - crest[x]
      if (down < 0 || down > fade) return
      const t = down / fade
      const slope = crest[Math.min(this.width - 1, x + 3)] - crest[Math.max(0, x - 3)]
      const rock = clouds((x + slope * down * 0.06) / 9 + seed, down / 24 + seed * 2, 3)
      const broad = clouds(x / 60 + seed, y / 40, 3)
      let share = (1 - t) ** 1.25 * (1 - rough + rough * 1.9 * clamp((rock - 0.36) * 2.4)) * (0.62 + 0.7 * broad)
      if (down < 3) share = Math.max(share, 0.8)
      const tint = mineral ? clamp((1.1 - t * 2.1) * (0.4 + broad) * 0.6) : 0
      return [lerp(c[0], m[0], tint), lerp(c[1], m[1], tint), lerp(c[2], m[2], tint), clamp(share * strength, 0, 0.96)]
    })
  }

  mist(middle, half, colour, strength = 0.8, seed = 1) {
    const c = rgb(colour)
    return this.region(0, middle - half, this.width, middle + half, (x, y) => {
      const veil = clouds(x / 190 + seed * 9, y / 34 + seed, 4)
      return [...c, strength * (1 - Math.abs(y - middle) / half) ** 0.8 * clamp((veil - 0.3) * 2.6)]
    })
  }

  /** A bank of earth between two lines, `top(x)` and `bottom(x)`: a lit path along its crown (`path` high), a worn slope below. */
  earth(top, bottom, colour, { dark = '#3a2c1f', path = 10, from = 0, to = this.width } = {}) {
    const [c, d] = [rgb(colour), rgb(dark)]
    return this.region(from, 0, to, this.height, (x, y) => {
      const edge = top(x)
      const end = bottom(x)
      if (y < edge || y > end) return
      const t = clamp((y - edge - path) / Math.max(1, end - edge - path))
      const layers = noise(x / 130, (y - edge) / 7) - 0.5
      const clods = clouds(x / 11, y / 6 + 5, 3) - 0.5
      const gully = ease(0.62, 0.8, noise((x + t * 14) / 17, 3 + y / 140)) * ease(0.05, 0.5, t)
      const slope = y - edge < path ? -0.12 + clods * 0.25 : 0.3 + t * 0.35 + layers * 0.32 + clods * 0.42 + gully * 0.3
      return [0, 1, 2].map((k) => lerp(c[k], d[k], clamp(slope, -0.3, 1))).concat(clamp((y - edge) / 1.5) * clamp((end - y) / 3 + 0.2))
    })
  }

  /** Still or slowly moving water from `y0` down to `y1`; ripples grow towards us. */
  water(y0, y1, colour, light, { dark = '#3a3228', rough = 0.5, seed = 1 } = {}) {
    const [c, l, d] = [rgb(colour), rgb(light), rgb(dark)]
    return this.region(0, y0, this.width, y1, (x, y) => {
      const t = (y - y0) / (this.height - y0)
      const wave = clouds(x / (34 + t * 150) + seed, (y - y0) / (2.4 + t * 10) + seed, 3)
      const up = clamp((wave - 0.54) * 4) * rough
      const down = clamp((0.46 - wave) * 3.4) * rough
      return [0, 1, 2].map((k) => lerp(lerp(c[k], l[k], up), d[k], down)).concat(ease(0, 5, y - y0))
    })
  }

  /** Water that rushes down between two banks; foam gathers at its edges and foot. */
  torrent(y0, y1, left, right, colour, foam, { dark = '#4a3a22' } = {}) {
    const [c, f, d] = [rgb(colour), rgb(foam), rgb(dark)]
    return this.region(0, y0, this.width, y1, (x, y) => {
      const [a, b] = [left(y), right(y)]
      const u = (x - a) / (b - a)
      if (u < -0.1 || u > 1.1) return
      const v = (y - y0) / (y1 - y0)
      const edge = 0.5 - Math.abs(u - 0.5) + (noise(x / 16, y / 12) - 0.5) * 0.1
      if (edge < 0) return
      const streak = clouds(u * 13 + 3 * noise(u * 4, v * 4), v * 3.2 - Math.abs(u - 0.5) * 2, 4)
      const churn = clouds(x / 22, y / 9, 4)
      const white = clamp((streak - 0.52) * 5) * 0.75 + clamp((churn - 0.5) * 5) * ease(0.45, 1, v) * 0.7 + ease(0.13, 0, edge) * 0.55 * clamp(churn * 1.8)
      const deep = clamp((0.47 - streak) * 4) * 0.8
      return [0, 1, 2].map((k) => lerp(lerp(c[k], d[k], deep), f[k], clamp(white))).concat(ease(0, 0.05, edge) * ease(1, 0.82, v))
    })
  }
}
