// What is done with long hair: knots, loops, braids, locks left to fall. Drawn strand by strand, in the order they lie.
import { ball } from '../../form/solid.mjs'
import { line, smooth } from '../../ink/brush.mjs'
import { GOLD, mix } from '../../ink/colour.mjs'
import { clamp, lerp } from '../../ink/numbers.mjs'
import { painted } from '../canvas.mjs'
import { combed } from './women-hair.mjs'

const INK = '#0d0909'

/**
 * A lock of hair along a curve. `width` at its start, middle and end.
 * @param {[number, number][]} points in the picture
 */
export function lock(points, [from, middle, to], colour, { lines = 9, shine = 0.5 } = {}) {
  const curve = smooth(points, 6)
  const last = curve.length - 1
  const wide = (t) => (t < 0.5 ? lerp(from, middle, Math.sin(t * Math.PI)) : lerp(to, middle, Math.sin(t * Math.PI))) / 2
  /** the curve, moved `u` of its half width aside */
  const beside = (u, start = 0, end = 1) => {
    const out = []
    for (let i = Math.round(start * last); i <= Math.round(end * last); i++) {
      const [a, b] = [curve[Math.max(0, i - 1)], curve[Math.min(last, i + 1)]]
      const long = Math.hypot(b[0] - a[0], b[1] - a[1]) || 1
      const r = wide(i / last) * u
      out.push([curve[i][0] - ((b[1] - a[1]) / long) * r, curve[i][1] + ((b[0] - a[0]) / long) * r])
    }
    return out
  }
  const shape = (u) => `M${[...beside(u), ...beside(-u).reverse()].map((p) => p.map((v) => v.toFixed(1)).join(' ')).join('L')}Z`
  const out = [`<path d="${shape(1.02)}" fill="${mix(colour, INK, 0.35)}" stroke="${INK}" stroke-width="2" stroke-linejoin="round"/>`]
  for (let i = 0; i < lines; i++) {
    const u = ((i + 0.5) / lines) * 1.8 - 0.9
    const light = Math.exp(-(((u + 0.3) / 0.42) ** 2)) // from the upper left
    const tone = i % 3 === 2 ? mix(colour, INK, 0.5) : mix(colour, '#b9b3b4', 0.06 + shine * light * (i % 2 ? 0.62 : 0.4))
    out.push(line(beside(u, (i * 0.37) % 0.16, 1 - ((i * 0.23) % 0.14)), clamp((Math.max(from, middle, to) / lines) * 0.9, 1.2, 3.4), tone, { press: 'both', alpha: 0.75, steps: 0, shake: 0 }))
  }
  return out.join('')
}

/** A ribbon wound round hair, with a gold thread in it. */
export const ribbon = (points, colour, width = 9) =>
  line(points, width + 3, mix(colour, INK, 0.6), { press: 'even', shake: 0 }) + line(points, width, colour, { press: 'even', shake: 0 }) + line(points.map(([x, y]) => [x, y - width * 0.2]), width * 0.24, GOLD, { press: 'even', shake: 0, alpha: 0.85 })

/** A knot of hair round `centre`, wound `turns` times. */
export async function bun(view, centre, size, colour, { turns = 0, knot = [0, 60, 0], shine = 0.5 } = {}) {
  const [w, h = w, d = w] = size
  const wound = (p) => {
    const r = Math.hypot(p.x / w, p.y / h)
    return [r * 60 + Math.atan2(p.y, p.x) * 9 * turns, Math.atan2(p.y, p.x) * 60]
  }
  const gathered = (p) => [Math.atan2(p.x - knot[0], p.y - knot[1]) * 60, Math.hypot(p.x - knot[0], p.y - knot[1])]
  return painted(ball(view, centre, w, h, d), combed(colour, turns ? wound : gathered, { shine }), { ink: INK, width: 2 })
}

/** Three strands, one over the other. */
export function braid(points, width, colour, { count = 12 } = {}) {
  const curve = smooth(points, 12)
  const at = (t) => {
    const i = Math.min(curve.length - 2, Math.floor(t * (curve.length - 1)))
    const [[ax, ay], [bx, by]] = [curve[i], curve[i + 1]]
    const long = Math.hypot(bx - ax, by - ay) || 1
    return [ax, ay, (bx - ax) / long, (by - ay) / long]
  }
  const out = []
  for (let i = 0; i < count; i++) {
    const side = i % 2 ? 1 : -1
    const [x, y, dx, dy] = at(i / count)
    const [ex, ey] = at(Math.min(1, (i + 1.7) / count))
    const r = width * 0.42 * (1 - (i / count) * 0.3)
    out.push(lock([[x - dy * side * r, y + dx * side * r], [(x + ex) / 2 - dy * side * r * 0.7, (y + ey) / 2 + dx * side * r * 0.7], [ex + dy * side * r * 0.3, ey - dx * side * r * 0.3]], [width * 0.35, width * 0.62, width * 0.2], colour, { lines: 5 }))
  }
  return out.join('')
}
