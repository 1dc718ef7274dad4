// Beasts of the officers' badges: they stand on the rock in the sea and look at whoever looks at them.
import { blob, dot, line, oval } from '../../ink/brush.mjs'
import { darker, lighter } from '../../ink/colour.mjs'

const leg = (points, width, colour, hoof) => {
  const [x, y] = points.at(-1)
  const foot = hoof
    ? blob([[x - 7, y - 4], [x + 5, y - 5], [x + 10, y + 5], [x - 8, y + 5]], '#2a2220')
    : blob([[x - 8, y - 6], [x + 6, y - 7], [x + 13, y + 1], [x + 9, y + 6], [x - 9, y + 6]], darker(colour, 0.6)) + blob([[x - 6, y - 5], [x + 5, y - 5], [x + 10, y + 1], [x + 7, y + 4], [x - 7, y + 4]], colour)
  return line(points, width + 4, darker(colour, 0.6), { press: 'even', shake: 0 }) + foot + line(points, width, colour, { press: 'even', shake: 0 })
}

/** Locks of hair round a point: manes, tails, flames. */
export function locks(x, y, inner, outer, { from = 0, to = 6.28, count = 14, colours, width = 8, bend = 0.35 }) {
  const out = []
  for (let i = 0; i < count; i++) {
    const a = from + ((to - from) * i) / (count - 1)
    const p = (r, turn) => [x + Math.cos(a + turn) * r, y + Math.sin(a + turn) * r]
    const lock = [p(inner, 0), p((inner + outer) / 2, bend), p(outer, bend * 0.4)]
    out.push(line(lock, width + 2.6, darker(colours[i % colours.length], 0.6), { press: 'out', shake: 0 }), line(lock, width, colours[i % colours.length], { press: 'out', shake: 0 }))
  }
  return out.join('')
}

/** @param {{pelt: string, belly?: string, marks?: (x: number, y: number) => string, hoof?: boolean}} coat */
export function body({ pelt, belly = lighter(pelt, 0.45), hoof = false, marks = [] }) {
  const trunk = [[44, 112], [56, 94], [82, 92], [112, 88], [134, 98], [138, 120], [118, 134], [86, 130], [58, 136]]
  return [
    leg([[66, 122], [76, 140], [70, 158]], 13, darker(pelt, 0.22), hoof),
    leg([[118, 122], [118, 140], [112, 160]], 13, darker(pelt, 0.22), hoof),
    blob(trunk, darker(pelt, 0.6)),
    blob(trunk.map(([x, y]) => [91 + (x - 91) * 0.94, 112 + (y - 112) * 0.9]), pelt),
    blob([[72, 122], [100, 120], [126, 124], [112, 131], [86, 127]], belly),
    ...marks,
    leg([[56, 116], [44, 136], [50, 160]], 15, pelt, hoof),
    leg([[130, 114], [142, 130], [150, 146]], 14, pelt, hoof),
  ].join('')
}

/** A face that looks out of the badge. */
export function face(x, y, size, { pelt, muzzle = lighter(pelt, 0.6), ears = 'round', brow = darker(pelt, 0.5), teeth = true }) {
  const s = size / 24
  const p = (points) => points.map(([a, b]) => [x + a * s, y + b * s])
  const ear = (k) => (ears === 'round' ? dot(x + k * 18 * s, y - 18 * s, 8 * s, darker(pelt, 0.6)) + dot(x + k * 18 * s, y - 18 * s, 5.6 * s, pelt) : line(p([[k * 15, -12], [k * 26, -20], [k * 33, -16]]), 9 * s, pelt, { press: 'out' }))
  const skull = [[-22, -4], [-16, -20], [0, -24], [16, -20], [22, -4], [18, 12], [10, 22], [-10, 22], [-18, 12]]
  return [
    ear(-1),
    ear(1),
    blob(p(skull), darker(pelt, 0.62)),
    blob(p(skull.map(([a, b]) => [a * 0.9, b * 0.9])), pelt),
    blob(p([[-12, 8], [0, 4], [12, 8], [9, 19], [-9, 19]]), muzzle),
    ...[-1, 1].map((k) => dot(x + k * 9 * s, y - 4 * s, 6 * s, '#f8f0dc') + dot(x + k * 8.4 * s, y - 3.4 * s, 3 * s, '#160e0a') + line(p([[k * 2, -9], [k * 9, -14], [k * 17, -9]]), 4.4 * s, brow, { shake: 0 })),
    oval(x, y + 7 * s, 5 * s, 3.4 * s, '#3a1c16'),
    teeth ? blob(p([[-8, 12], [8, 12], [5, 18], [-5, 18]]), '#8a2a20') + line(p([[-6, 12.6], [6, 12.6]]), 2.4 * s, '#f8f0dc', { press: 'even' }) : line(p([[-6, 14], [0, 12], [6, 14]]), 2 * s, '#3a1c16'),
  ].join('')
}
