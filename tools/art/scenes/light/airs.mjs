// Fire, smoke, glow, mist, rain: painted last, point by point, and hidden by whatever stands before them.
import { rgb } from '../../ink/colour.mjs'
import { clouds, noise } from '../../ink/noise.mjs'
import { clamp, ease, lerp } from '../../ink/numbers.mjs'

export class Airs {
  /** @param picture what `World.paint` returns @param view the world's */
  constructor(picture, view) {
    this.picture = picture
    this.view = view
  }

  /** `paint(x, y)` returns [r, g, b, share] for a point, `away` metres from us; `add`: light that is added, not laid over */
  region(x0, y0, x1, y1, away, paint, add = false) {
    const { data, width, height, away: depth } = this.picture
    for (let y = Math.max(0, Math.floor(y0)); y < Math.min(height, y1); y++) {
      for (let x = Math.max(0, Math.floor(x0)); x < Math.min(width, x1); x++) {
        if (depth[y * width + x] < away) continue
        const c = paint(x, y)
        if (!c || c[3] <= 0) continue
        const o = (y * width + x) * 4
        for (let k = 0; k < 3; k++) data[o + k] = add ? 255 - (255 - data[o + k]) * (1 - (c[k] / 255) * clamp(c[3])) : lerp(data[o + k], c[k], clamp(c[3]))
      }
    }
    return this
  }

  /** The shine round a lamp or a fire. */
  glow(place, metres, colour, strength = 0.6) {
    const [px, py, away] = this.view.at(place)
    const radius = (metres * this.view.lens) / away
    const c = rgb(colour)
    return this.region(px - radius, py - radius, px + radius, py + radius, away - metres * 0.6, (x, y) => {
      const d = Math.hypot(x - px, y - py) / radius
      return d < 1 ? [...c, strength * (1 - d) ** 2.2] : undefined
    }, true)
  }

  /** Tongues of fire, `high` and `wide` in metres; `wind` bends them. */
  flame(place, high, wide, { wind = 0, seed = place[0], strength = 1 } = {}) {
    const [px, py, away] = this.view.at(place)
    const [h, w] = [(high * this.view.lens) / away, (wide * this.view.lens) / away]
    const [red, orange, yellow] = ['#b8361a', '#f08a2c', '#ffe7a0'].map(rgb)
    return this.region(px - w * 1.4 - Math.abs(wind) * h, py - h * 1.3, px + w * 1.4 + Math.abs(wind) * h, py + h * 0.06, away - 0.3, (x, y) => {
      const up = (py - y) / h
      if (up < 0) return
      const lick = (clouds((x - px) / (w * 0.34) + seed * 3, (y - py) / (h * 0.3) + seed, 3) - 0.5) * (0.5 + up)
      const side = ((x - px - wind * h * up ** 1.5) / w) * 2 + lick * 2.4
      const body = 1 - Math.abs(side) ** 1.5 - up * 0.92 + lick * 0.8 * ease(1.15, 0.6, up)
      if (body <= 0) return
      const heat = clamp(body * 1.5 - up * 0.25)
      const c = heat < 0.45 ? [0, 1, 2].map((k) => lerp(red[k], orange[k], heat / 0.45)) : [0, 1, 2].map((k) => lerp(orange[k], yellow[k], (heat - 0.45) / 0.55))
      return [...c, ease(0, 0.2, body) * ease(0, 0.04, up) * strength]
    })
  }

  /**
   * A column of smoke from `place`: `high` metres, growing from `wide` to `spread`, bent by the wind.
   * `lit`: the fire's colour on its foot.
   */
  smoke(place, high, wide, spread, { colour = '#4a4542', bright = '#8f857a', wind = 0.4, lit, thick = 0.9, seed = place[0] * 0.37 } = {}) {
    const [px, py, away] = this.view.at(place)
    const metre = this.view.lens / away
    const h = high * metre
    const [dark, pale, fire] = [colour, bright, lit ?? colour].map(rgb)
    const reach = (spread + Math.abs(wind) * high) * metre
    return this.region(px - reach, py - h, px + reach, py + wide * metre * 0.3, away - wide, (x, y) => {
      const t = (py - y) / h
      if (t <= 0 || t >= 1) return
      const half = lerp(wide, spread, t ** 0.8) * metre * 0.5
      const middle = px + wind * h * t ** 1.35 + (noise(t * 6 + seed, seed) - 0.5) * half * 1.2
      const side = (x - middle) / half
      if (Math.abs(side) > 1.6) return
      const roll = clouds(x / (half * 0.8 + 6) + seed, y / (half * 0.7 + 6) + seed * 2, 4)
      const full = ease(1.25, 0.35, Math.abs(side) + (0.5 - roll) * 1.6) * (1 - t) ** 0.7
      const shade = clamp(0.5 - side * 0.35 + (roll - 0.5) * 2.2)
      const c = [0, 1, 2].map((k) => lerp(dark[k], pale[k], shade))
      if (lit) for (let k = 0; k < 3; k++) c[k] = lerp(c[k], fire[k], ease(0.45, 0, t) * 0.7 * clamp(roll * 1.5))
      return [...c, full * thick * ease(0, 0.03, t)]
    })
  }

  /** A bank of mist between two distances: whatever is farther than `away` metres lies in it. */
  mist(middle, half, away, colour, strength = 0.7, seed = 1) {
    const c = rgb(colour)
    return this.region(0, middle - half, this.picture.width, middle + half, away, (x, y) => {
      const veil = clouds(x / 170 + seed * 9, y / 30 + seed, 4)
      return [...c, strength * (1 - (Math.abs(y - middle) / half) ** 2) * clamp((veil - 0.28) * 2.3)]
    })
  }

  /** Rain or snow over everything. `slant`: sideways for each point down. */
  fall(chance, { count, colour = '#f3ead2', long = 0, size = 1.2, slant = -0.25, alpha = 0.4 }) {
    const { data, width, height } = this.picture
    const c = rgb(colour)
    const dab = (x, y, share) => {
      const [i, j] = [Math.floor(x), Math.floor(y)]
      if (i < 0 || j < 0 || i >= width || j >= height) return
      const o = (j * width + i) * 4
      for (let k = 0; k < 3; k++) data[o + k] = lerp(data[o + k], c[k], clamp(share))
    }
    for (let n = 0; n < count; n++) {
      const [x, y] = [chance.between(-30, width + 30), chance.between(-30, height)]
      const near = chance.next() ** 2
      const share = alpha * (0.5 + near)
      if (long) {
        const length = long * (0.5 + near)
        for (let t = 0; t < length; t++) {
          const px = x + slant * t
          const f = px - Math.floor(px)
          const fade = share * Math.sin((t / length) * Math.PI)
          dab(px, y + t, fade * (1 - f))
          dab(px + 1, y + t, fade * f)
        }
      } else {
        const r = size * (0.45 + near * 1.3)
        for (let j = -Math.ceil(r); j <= r + 1; j++) for (let i = -Math.ceil(r); i <= r + 1; i++) dab(x + i, y + j, share * 1.6 * clamp(r - Math.hypot(i, j) + 0.6))
      }
    }
    return this
  }
}
