// The last layer of every picture: pigment on old silk. It binds all parts into one surface.
import { clamp } from './numbers.mjs'
import { clouds, noise } from './noise.mjs'

/**
 * @param {{data: Buffer, width: number, height: number}} pixels
 * @param {object} [how]
 * @param {number} [how.unit] units of the drawing to a pixel: grain keeps its size at every resolution
 * @param {number} [how.wobble] how far edges waver
 * @param {number} [how.grain] pigment grain
 * @param {number} [how.edge] darkening towards the picture's edge; 0 where the picture has no ground
 */
export function onSilk(pixels, { unit = 1, wobble = 0.7, grain = 0.1, weave = 0.025, edge = 0, seed = 1 } = {}) {
  const { data, width, height } = pixels
  const out = Buffer.alloc(data.length)
  for (let y = 0; y < height; y++) {
    for (let x = 0; x < width; x++) {
      const X = x * unit
      const Y = y * unit
      const fx = clamp(x + ((noise(X / 9 + seed, Y / 9) - 0.5) * 2 * wobble) / unit, 0, width - 1.001)
      const fy = clamp(y + ((noise(X / 9, Y / 9 + seed + 50) - 0.5) * 2 * wobble) / unit, 0, height - 1.001)
      const xi = fx | 0
      const yi = fy | 0
      const u = fx - xi
      const v = fy - yi
      const i0 = (yi * width + xi) * 4
      const corners = [i0, i0 + 4, i0 + width * 4, i0 + width * 4 + 4]
      const shares = [(1 - u) * (1 - v), u * (1 - v), (1 - u) * v, u * v]
      let alpha = 0
      let r = 0
      let g = 0
      let b = 0
      for (let k = 0; k < 4; k++) {
        const a = data[corners[k] + 3] * shares[k]
        alpha += a
        r += data[corners[k]] * a
        g += data[corners[k] + 1] * a
        b += data[corners[k] + 2] * a
      }
      if (alpha < 0.5) continue
      r /= alpha
      g /= alpha
      b /= alpha
      const light = (r * 0.3 + g * 0.59 + b * 0.11) / 255
      const fine = noise(X / 1.7 + seed, Y / 1.7) - 0.5
      const broad = clouds(X / 38 + seed, Y / 38, 3) - 0.5
      const threads = (Math.sin(X * 2.1) + Math.sin(Y * 2.1 + 0.6 * Math.sin(X * 0.05))) * 0.5
      let tone = 1 + fine * grain * (1.25 - light * 0.7) + broad * 0.12 + threads * weave
      if (edge) tone *= 1 - edge * clamp(Math.hypot((x / width - 0.5) * 1.15, y / height - 0.46) / 0.62, 0, 1.3) ** 3
      const lift = (1 - light) * 9 * (0.7 + fine) // old pigment is never quite black
      const o = (y * width + x) * 4
      out[o] = clamp(r * tone + lift, 0, 255)
      out[o + 1] = clamp((g * tone + lift) * 0.985, 0, 255)
      out[o + 2] = clamp((b * tone + lift) * 0.94, 0, 255)
      out[o + 3] = alpha
    }
  }
  return { data: out, width, height }
}
