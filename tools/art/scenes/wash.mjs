// What is far and wet: sky, sun, mountains. Painted point by point, far things first. All y run downwards, all methods
// return the wash, so that they can be chained.
import { rgb } from '../ink/colour.mjs'
import { clouds, noise } from '../ink/noise.mjs'
import { clamp, lerp } from '../ink/numbers.mjs'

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
}
