// Lines and shapes as a brush makes them. A line is a filled ribbon of changing width, never a stroke.
// Points are [x, y]; everything here returns SVG text.
import { clamp } from './numbers.mjs'
import { noise } from './noise.mjs'

/** A soft curve through all points. */
export function smooth(points, steps = 8, closed = false) {
  const last = points.length - 1
  const point = (i) => (closed ? points[(i + points.length) % points.length] : points[clamp(i, 0, last)])
  const out = []
  for (let i = 0; i < (closed ? points.length : last); i++) {
    const [a, b, c, d] = [point(i - 1), point(i), point(i + 1), point(i + 2)]
    for (let k = 0; k < steps; k++) {
      const t = k / steps
      const along = (j) =>
        0.5 * (2 * b[j] + (c[j] - a[j]) * t + (2 * a[j] - 5 * b[j] + 4 * c[j] - d[j]) * t * t + (3 * b[j] - a[j] - 3 * c[j] + d[j]) * t ** 3)
      out.push([along(0), along(1)])
    }
  }
  if (!closed) out.push(points[last])
  return out
}

export const path = (points) => `M${points.map(([x, y]) => `${x.toFixed(1)} ${y.toFixed(1)}`).join('L')}Z`

/** How the brush is pressed from the line's start (0) to its end (1). */
const PRESS = {
  both: (t) => Math.sin(Math.PI * clamp(t, 0.02, 0.98)) ** 0.6,
  out: (t) => (1 - t) ** 0.7 + 0.04,
  in: (t) => t ** 0.7 + 0.04,
  even: () => 1,
  nail: (t) => (t < 0.12 ? 0.7 + t * 4 : 1.18 - (0.85 * (t - 0.12)) / 0.88),
}

const opacity = (share) => (share < 1 ? ` opacity="${share.toFixed(2)}"` : '')

/** One brush line. `press`: both (thin, full, thin), out, in, even, nail (set down hard). */
export function line(points, width, colour, { press = 'both', alpha = 1, steps = 8, shake = 0.3 } = {}) {
  const q = points.length > 2 && steps ? smooth(points, steps) : points
  const left = []
  const right = []
  const phase = q[0][0] * 0.37 + q[0][1] * 0.11
  for (let i = 0; i < q.length; i++) {
    const before = q[Math.max(0, i - 1)]
    const after = q[Math.min(q.length - 1, i + 1)]
    const length = Math.hypot(after[0] - before[0], after[1] - before[1]) || 1
    const dx = (after[0] - before[0]) / length
    const dy = (after[1] - before[1]) / length
    const t = i / (q.length - 1)
    const half = width * 0.5 * PRESS[press](t) * (1 - shake / 2 + shake * noise(t * 7 + phase, phase))
    left.push([q[i][0] - dy * half, q[i][1] + dx * half])
    right.push([q[i][0] + dy * half, q[i][1] - dx * half])
  }
  return `<path d="${path([...left, ...right.reverse()])}" fill="${colour}"${opacity(alpha)}/>`
}

/** A filled shape with straight sides. */
export const area = (points, colour, alpha = 1) => `<path d="${path(points)}" fill="${colour}"${opacity(alpha)}/>`
/** A filled shape with a soft outline. */
export const blob = (points, colour, alpha = 1) => area(smooth(points, 8, true), colour, alpha)
export const dot = (x, y, radius, colour, alpha = 1) =>
  `<circle cx="${x.toFixed(1)}" cy="${y.toFixed(1)}" r="${radius.toFixed(1)}" fill="${colour}"${opacity(alpha)}/>`
export const oval = (x, y, rx, ry, colour, alpha = 1) =>
  `<ellipse cx="${x.toFixed(1)}" cy="${y.toFixed(1)}" rx="${rx.toFixed(1)}" ry="${ry.toFixed(1)}" fill="${colour}"${opacity(alpha)}/>`
export const bar = (x, y, width, height, colour, alpha = 1) =>
  `<rect x="${x.toFixed(1)}" y="${y.toFixed(1)}" width="${width.toFixed(1)}" height="${height.toFixed(1)}" fill="${colour}"${opacity(alpha)}/>`

/** Wet paint: whatever stands in it runs out. Only these softnesses exist, see `BLURS`. */
export const wash = (softness, ...parts) => `<g filter="url(#wash${softness})">${parts.join('')}</g>`
const SOFT = [1, 2, 4, 7, 14, 30]
export const BLURS = SOFT.map(
  (s) => `<filter id="wash${s}" x="-60%" y="-60%" width="220%" height="220%"><feGaussianBlur stdDeviation="${s}"/></filter>`,
).join('')

let clips = 0
/** Parts that stay inside an outline. */
export function within(outline, ...parts) {
  const id = `in${++clips}`
  return `<clipPath id="${id}"><path d="${path(outline)}"/></clipPath><g clip-path="url(#${id})">${parts.join('')}</g>`
}
