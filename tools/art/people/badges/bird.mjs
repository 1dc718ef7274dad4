// Birds as embroiderers lay them: every feather one stitch of floss, edged with a darker thread.
import { blob, dot, line } from '../../ink/brush.mjs'
import { darker, lighter, mix } from '../../ink/colour.mjs'

const between = ([ax, ay], [bx, by], t) => [ax + (bx - ax) * t, ay + (by - ay) * t]

/** One feather with its edge. */
export const feather = (points, width, colour, edge = darker(colour, 0.55)) => line(points, width + 3, edge, { press: 'both', shake: 0 }) + line(points, width, colour, { press: 'both', shake: 0 })

/** A wing: feathers side by side from `a` to `b`, each pointing from its root by a blend of two reaches. */
export function wing(a, b, from, to, { colours, count = 10, width = 9 }) {
  const out = []
  for (let i = 0; i < count; i++) {
    const t = i / (count - 1)
    const [x, y] = between(a, b, t)
    const [dx, dy] = between(from, to, t)
    out.push(feather([[x, y], [x + dx * 0.5 - dy * 0.06, y + dy * 0.5 + dx * 0.06], [x + dx, y + dy]], width, colours[Math.min(colours.length - 1, Math.floor(t * colours.length))]))
  }
  return out.join('')
}

/** A body of scales: rows of small stitches inside an outline. */
export function plumage(outline, colour, belly = lighter(colour, 0.4)) {
  const [x0, y0] = [0, 1].map((k) => outline.reduce((sum, q) => sum + q[k], 0) / outline.length)
  const shrink = (by, dx, dy) => outline.map(([x, y]) => [x0 + (x - x0) * by + dx, y0 + (y - y0) * by + dy])
  return blob(outline, darker(colour, 0.6)) + blob(shrink(0.9, 0, 0), colour) + blob(shrink(0.55, 2, 5), mix(colour, belly, 0.6))
}

/** Head with its eye and bill, looking right. `size` is its radius. */
export function head(x, y, size, colour, { bill = '#d9a24a', long = 14, crest = '', cheek } = {}) {
  return [
    line([[x + size * 0.5, y - size * 0.2], [x + size + long * 0.5, y], [x + size + long, y + 2]], size * 0.95, darker(bill, 0.5), { press: 'out', shake: 0 }),
    line([[x + size * 0.5, y - size * 0.2], [x + size + long * 0.5, y], [x + size + long - 2, y + 2]], size * 0.6, bill, { press: 'out', shake: 0 }),
    dot(x, y, size + 1.5, darker(colour, 0.6)),
    dot(x, y, size, colour),
    cheek ? dot(x + size * 0.3, y + size * 0.2, size * 0.6, cheek) : '',
    dot(x + size * 0.3, y - size * 0.2, size * 0.34, '#f6eede'),
    dot(x + size * 0.38, y - size * 0.2, size * 0.2, '#120c0a'),
    crest,
  ].join('')
}

export const neck = (points, width, colour) => line(points, width + 3, darker(colour, 0.6), { press: 'even', shake: 0 }) + line(points, width, colour, { press: 'even', shake: 0 })

/** Two legs that stand on the rock in the sea. */
export const legs = (x, y, colour = '#d9a24a', foot = 160) =>
  [0, 13].map((dx) => line([[x + dx, y], [x + dx + 2, (y + foot) / 2], [x + dx - 1, foot]], 4, colour, { press: 'even', shake: 0 }) + line([[x + dx - 8, foot + 2], [x + dx, foot - 1], [x + dx + 9, foot + 2]], 3.4, colour, { press: 'even', shake: 0 })).join('')
