// Hands, modelled like the faces: every finger is a tube with volume, and a thin red-brown line runs where one covers
// the next. `x` runs outwards (away from the chest), `y` down, `z` towards us.
import { mix, rgb } from '../../ink/colour.mjs'
import { clamp, ease, lerp } from '../../ink/numbers.mjs'
import { picture } from '../../ink/pixels.mjs'

const LIGHT = [-0.3, -0.42, 0.857]
const FINE = 2 // dots to a unit: fingers are small

/** A pose lists the back of the hand first, then fingers: [x, y, z, radius] from the root to the tip. */
export const POSES = {
  /** a fist round something upright */
  grip: [
    [[58, 12, -6, 17], [36, 6, 0, 23], [20, -2, 2, 24], [14, 2, 0, 23]],
    [[20, 24, 4, 9], [2, 27, 12, 8.4], [-14, 27, 9, 7.8], [-20, 27, 0, 6.4]],
    [[20, 10, 5, 9.4], [0, 11, 14, 8.8], [-19, 11, 10, 8.2], [-26, 11, 0, 6.8]],
    [[20, -5, 5, 9.6], [-2, -6, 15, 9], [-22, -5, 10, 8.4], [-29, -4, 0, 7]],
    [[18, -20, 4, 9.4], [-2, -22, 14, 8.8], [-21, -20, 9, 8], [-27, -19, 0, 6.8]],
    [[40, -12, 4, 13], [24, -30, 11, 11], [4, -39, 15, 9], [-17, -37, 12, 7]],
  ],
  /** three fingers lead a brush, two rest */
  write: [
    [[62, 26, -8, 16], [44, 8, -2, 21], [30, -8, 2, 21]],
    [[34, 16, 2, 9], [16, 28, 10, 8], [8, 38, 6, 7], [12, 44, -4, 6]],
    [[28, 8, 4, 9.4], [8, 17, 13, 8.4], [-4, 30, 9, 7.4], [-2, 38, 0, 6]],
    [[24, -8, 6, 9.6], [2, -6, 17, 8.8], [-10, 12, 16, 7.8], [-8, 26, 10, 6.6]],
    [[20, -20, 6, 9.4], [-3, -26, 17, 8.6], [-16, -9, 18, 7.6], [-13, 10, 13, 6.4]],
    [[40, -18, -4, 12], [22, -34, -4, 10], [2, -30, 0, 8], [-8, -16, 4, 6.8]],
  ],
  /** from below: the thumb lies on top, the fingers are hidden */
  carry: [
    [[60, 34, -8, 17], [40, 28, -2, 20], [26, 22, 0, 20]],
    [[40, 18, 4, 12], [24, 2, 10, 10], [4, -8, 13, 8.6], [-13, -9, 11, 7]],
  ],
  /** laid on something round from above */
  rest: [
    [[62, -4, -8, 17], [38, -14, 0, 22], [20, -14, 6, 22]],
    [[26, 2, 4, 9], [16, 18, 10, 8.2], [14, 32, 4, 7], [17, 38, -4, 5.6]],
    [[18, -2, 8, 9.4], [4, 15, 14, 8.6], [2, 32, 7, 7.4], [6, 40, -3, 6]],
    [[10, -6, 10, 9.6], [-8, 11, 15, 8.8], [-10, 29, 8, 7.6], [-6, 38, -3, 6]],
    [[6, -14, 8, 9.4], [-19, 2, 13, 8.6], [-23, 20, 7, 7.4], [-20, 30, -3, 6]],
    [[22, -26, 2, 12], [0, -32, 6, 10], [-19, -24, 6, 8.4], [-31, -10, 3, 7]],
  ],
  /** the palm up, as one counts beads or offers a cup */
  offer: [
    [[60, 20, -8, 17], [40, 14, -2, 21], [22, 12, 0, 22]],
    [[24, 26, 2, 9], [2, 31, 6, 8], [-16, 27, 8, 7], [-27, 20, 8, 5.8]],
    [[20, 18, 4, 9.4], [-6, 23, 9, 8.6], [-28, 18, 11, 7.6], [-41, 10, 11, 6.2]],
    [[18, 8, 6, 9.6], [-9, 13, 11, 8.8], [-32, 7, 13, 7.8], [-46, -2, 13, 6.2]],
    [[18, 0, 6, 9.2], [-8, 2, 12, 8.6], [-28, -6, 14, 7.6], [-39, -16, 14, 6.2]],
    [[38, -4, 4, 12], [24, -20, 10, 10], [8, -29, 14, 8.6], [-7, -29, 15, 7]],
  ],
}

/** Points between the joints, so that a finger bends instead of breaking. */
function bent(tube) {
  const out = []
  for (let i = 0; i < tube.length - 1; i++) {
    const [a, b, c, d] = [tube[Math.max(0, i - 1)], tube[i], tube[i + 1], tube[Math.min(tube.length - 1, i + 2)]]
    for (let k = 0; k < 4; k++) {
      const t = k / 4
      out.push(b.map((_, j) => 0.5 * (2 * b[j] + (c[j] - a[j]) * t + (2 * a[j] - 5 * b[j] + 4 * c[j] - d[j]) * t * t + (3 * b[j] - a[j] - 3 * c[j] + d[j]) * t ** 3)))
    }
  }
  return [...out, tube.at(-1)]
}

/** @returns [how near to us the tube's skin is at x, y; how far along the tube] */
function skinAt(tube, x, y) {
  let high = -1e9
  let along = 0
  for (let i = 1; i < tube.length; i++) {
    const [ax, ay, az, ar] = tube[i - 1]
    const [bx, by, bz, br] = tube[i]
    const [dx, dy] = [bx - ax, by - ay]
    const t = clamp(((x - ax) * dx + (y - ay) * dy) / (dx * dx + dy * dy || 1))
    const r = lerp(ar, br, t)
    const d = (x - ax - dx * t) ** 2 + (y - ay - dy * t) ** 2
    if (d >= r * r) continue
    const z = lerp(az, bz, t) + Math.sqrt(r * r - d)
    if (z > high) {
      high = z
      along = i - 1 + t
    }
  }
  return [high, along / (tube.length - 1)]
}

/**
 * @param {number[][][]} pose
 * @param {{skin: string, shade: string, line: string}} look
 * @param {object} where
 * @param {number} where.side -1: his right hand, on our left
 * @param {number} [where.angle] turned outwards, in radians
 * @param {string} [where.nails]
 */
export async function hand(pose, look, { x: cx, y: cy, side, angle = 0, size = 1 }) {
  const [cos, sin] = [Math.cos(angle), Math.sin(angle)]
  const tubes = pose.map((tube) => bent(tube).map(([a, b, z, r]) => [side * (a * cos - b * sin) * size, (a * sin + b * cos) * size, z * size, r * size]))
  const all = tubes.flat()
  const left = Math.floor(Math.min(...all.map(([x, , , r]) => x - r))) - 3
  const top = Math.floor(Math.min(...all.map(([, y, , r]) => y - r))) - 3
  const w = (Math.ceil(Math.max(...all.map(([x, , , r]) => x + r))) + 3 - left) * FINE
  const h = (Math.ceil(Math.max(...all.map(([, y, , r]) => y + r))) + 3 - top) * FINE
  const height = new Float32Array(w * h).fill(-1e9)
  const part = new Int8Array(w * h).fill(-1)
  const far = new Float32Array(w * h)
  for (const [k, tube] of tubes.entries()) {
    const [x0, x1] = [Math.min(...tube.map((q) => q[0] - q[3])), Math.max(...tube.map((q) => q[0] + q[3]))]
    const [y0, y1] = [Math.min(...tube.map((q) => q[1] - q[3])), Math.max(...tube.map((q) => q[1] + q[3]))]
    for (let row = Math.floor((y0 - top) * FINE); row <= (y1 - top) * FINE; row++) {
      for (let column = Math.floor((x0 - left) * FINE); column <= (x1 - left) * FINE; column++) {
        const i = row * w + column
        const [z, along] = skinAt(tube, left + column / FINE, top + row / FINE)
        if (z <= height[i]) continue
        height[i] = z
        part[i] = k
        far[i] = along
      }
    }
  }
  /** Fingers grow out of the hand without a seam. */
  const grown = (i, j) => part[i] === part[j] || (part[i] === 0 && far[j] < 0.34) || (part[j] === 0 && far[i] < 0.34)
  for (let pass = 0; pass < 4; pass++) {
    const before = Float32Array.from(height)
    const step = pass % 2 ? w : 1
    for (let i = 3 * w; i < w * h - 3 * w; i++) {
      if (part[i] < 0) continue
      let sum = 0
      let count = 0
      for (let k = -3; k <= 3; k++) {
        const j = i + k * step
        if (part[j] < 0 || !grown(i, j)) continue
        sum += before[j]
        count++
      }
      height[i] = sum / count
    }
  }
  const [skin, dark, red, ink] = [look.skin, look.shade, mix(look.skin, '#cf6a4c', 0.5), mix(look.line, '#2a1510', 0.35)].map(rgb)
  const data = Buffer.alloc(w * h * 4)
  const reach = 5
  for (let row = 0; row < h; row++) {
    for (let column = 0; column < w; column++) {
      const i = row * w + column
      if (part[i] < 0) continue
      let line = 0
      let under = 0
      for (let dy = -reach; dy <= reach; dy++) {
        for (let dx = -reach; dx <= reach; dx++) {
          const away = dx * dx + dy * dy
          if (away > reach * reach) continue
          const [c, r] = [column + dx, row + dy]
          const j = r * w + c
          const empty = c < 0 || r < 0 || c >= w || r >= h || part[j] < 0
          const behind = !empty && part[j] !== part[i] && height[j] > height[i] + 0.5
          const seam = behind && !grown(i, j)
          if (away <= 9 && (empty || seam)) line++
          if (seam && height[j] > height[i] + 2) under++
        }
      }
      const slope = (step) => {
        const [a, b] = [i - 2 * step, i + 2 * step]
        const ha = part[a] >= 0 && grown(a, i) ? height[a] : height[i]
        const hb = part[b] >= 0 && grown(b, i) ? height[b] : height[i]
        return clamp((hb - ha) * 0.25 * FINE, -1.8, 1.8)
      }
      const [nx, ny] = [-slope(1), -slope(w)]
      const light = (nx * LIGHT[0] + ny * LIGHT[1] + LIGHT[2]) / Math.hypot(nx, ny, 1)
      const lost = 0.95 - light
      const shadow = clamp((lost > 0 ? 1 - Math.exp(-lost * 1.3) : 0) + clamp(under / 40) * 0.45, 0, 0.8)
      const warm = part[i] ? 0.2 + 0.5 * ease(0.6, 1, far[i]) : 0.2
      const o = i * 4
      for (let k = 0; k < 3; k++) {
        const flesh = lerp(lerp(lerp(skin[k], red[k], warm), dark[k], shadow), 255, clamp((light - 0.95) * 3, 0, 0.2))
        data[o + k] = lerp(flesh, ink[k], clamp(line / 12) * 0.9)
      }
      data[o + 3] = 255
    }
  }
  return picture({ data, width: w, height: h }, cx + left, cy + top, w / FINE, h / FINE)
}
