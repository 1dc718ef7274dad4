// A prefect's gate in the far south, at the edge of a harbour: grey tiles, and ridges that fly up like a swallow's tail.
import { area, bar, dot, line, smooth, wash, within } from '../../ink/brush.mjs'
import { darker, lighter, mix } from '../../ink/colour.mjs'
import { lerp } from '../../ink/numbers.mjs'
import { at, scale } from './view.mjs'

const HAZE = '#e6bd8c'
const TILE = '#77705f'
const RIDGE = '#a8553a'
const faint = (colour, share = 0.2) => mix(colour, HAZE, share)

/** A gabled roof, the middle of its eaves at (x, y) in metres; `tail` is how far the ridge's ends fly up. */
function roof(x, y, z, half, high, ridge, tail) {
  const u = scale(z)
  const [cx, foot] = at(x, y, z)
  const [e, h, r, t] = [half * u, high * u, ridge * u, tail * u]
  const sag = (k) => smooth([[cx - r * 1.03, foot - h - t - k], [cx - r * 0.78, foot - h - t * 0.3 - k], [cx - r * 0.4, foot - h - k], [cx + r * 0.4, foot - h - k], [cx + r * 0.78, foot - h - t * 0.3 - k], [cx + r * 1.03, foot - h - t - k]], 8)
  const eaves = smooth([[cx - e, foot - h * 0.2], [cx - e * 0.8, foot - h * 0.06], [cx - e * 0.4, foot], [cx + e * 0.4, foot], [cx + e * 0.8, foot - h * 0.06], [cx + e, foot - h * 0.2]], 8)
  const outline = [...sag(0), ...[...eaves].reverse()]
  const tile = faint(TILE)
  const rows = []
  for (let a = -1; a <= 1.001; a += 5.4 / e) rows.push(line([[cx + a * r, foot - h - t], [cx + lerp(a * r, a * e, 0.5), foot - h * 0.46], [cx + a * e, foot + 3]], 1.6, faint('#3f3a33', 0.15), { press: 'even', alpha: 0.45, shake: 0 }))
  return [
    area(outline, tile),
    within(outline, ...rows, wash(7, area([[cx, foot - h - t], [cx + e, foot - h - t], [cx + e, foot + 4], [cx + e * 0.3, foot + 4]], '#3f3a3c', 0.36), line(eaves, h * 0.2, '#38302a', { press: 'even', alpha: 0.5, steps: 0 }))),
    line(eaves, 2.8, faint('#4a3a2c', 0.1), { press: 'even', steps: 0 }),
    ...[-1, 1].map((s) => line([[cx + s * r, foot - h - t * 0.7], [cx + s * lerp(r, e, 0.5), foot - h * 0.56], [cx + s * e, foot - h * 0.2]], 4, s < 0 ? lighter(tile, 0.45) : darker(tile, 0.35))),
    // the ridge: brick between two white lines, set with broken porcelain
    line(sag(0.22 * u), 0.62 * u, faint('#e6d3ae', 0.1), { press: 'even', steps: 0 }),
    line(sag(0.22 * u), 0.4 * u, faint(RIDGE, 0.1), { press: 'even', steps: 0 }),
    ...sag(0.22 * u).filter((_, i) => i % 4 === 2).map(([a, b], i) => dot(a, b, 0.11 * u, faint(i % 2 ? '#3f7d78' : '#e2b85a', 0.1))),
    ...[-1, 1].flatMap((s) => [[0.5, 0.9], [0.75, 0.45]].map(([out, up]) => line([[cx + s * r, foot - h - t], [cx + s * (r + out * 0.6 * u), foot - h - t - up * 0.45 * u], [cx + s * (r + out * 1.5 * u), foot - h - t - up * 1.3 * u]], 0.34 * u, faint(RIDGE, 0.1), { press: 'out' }))),
  ].join('')
}

const block = (x0, x1, low, high, z, colour, alpha) => {
  const [a, b] = [at(x0, high, z), at(x1, low, z)]
  return bar(a[0], a[1], b[0] - a[0], b[1] - a[1], colour, alpha)
}

/** The gate's three bays: the middle leaves stand open, and the water shines through. */
export function yamenGate() {
  const z = 54
  const u = scale(z)
  const out = [block(-9.6, 9.6, 0, 0.5, z, faint('#b9a88c')), block(-9.6, 9.6, 0.42, 0.56, z, faint('#ecd8b2'))]
  for (const s of [-1, 1]) {
    // side rooms, lower than the middle
    out.push(block(s * 10.6 - 4, s * 10.6 + 4, 0.3, 4.4, z + 1, faint('#cdb68e', s < 0 ? 0.1 : 0.25)), block(s * 10.6 - 4, s * 10.6 + 4, 0.3, 1.4, z + 1, faint('#8d8474')))
    const [x, y] = at(s * 10.6, 2.9, z + 1)
    out.push(bar(x - 0.9 * u, y - 0.7 * u, 1.8 * u, 1.4 * u, faint('#4a352a')))
    for (let i = -2; i <= 2; i++) out.push(bar(x + i * 0.34 * u - 1.4, y - 0.7 * u, 2.8, 1.4 * u, faint('#6f8a78')))
    out.push(roof(s * 10.8, 4.2, z + 1, 5.4, 2.5, 4.4, 0.5))
  }
  out.push(block(-7.2, 7.2, 0.5, 5.4, z, faint('#5a3426', 0.12)))
  for (const x of [-4.9, 4.9]) out.push(block(x - 2, x + 2, 0.5, 4.3, z, faint('#7d3526')), block(x - 0.06, x + 0.06, 0.5, 4.3, z, faint('#2c1a16')), block(x - 1.96, x - 1.8, 0.5, 4.3, z, faint('#c9714a')))
  out.push(block(-2, 2, 0.5, 4.3, z, '#f0cd9a'), block(-2, 2, 0.5, 1.7, z, '#c9b394'), block(-2, -1.3, 0.5, 4.3, z, faint('#6a2c20')), block(1.3, 2, 0.5, 4.3, z, faint('#4d2119')))
  out.push(block(-7.2, 7.2, 4.4, 5.4, z, faint('#3f5f58', 0.15)))
  for (let i = -6; i <= 6; i++) out.push(dot(...at(i * 1.1, 4.9, z), 0.2 * u, faint('#b58a45', 0.1)))
  for (const x of [-7.1, -2.5, 2.5, 7.1]) out.push(block(x - 0.28, x + 0.28, 0.5, 5.3, z, faint('#5f2a20', 0.1)), block(x - 0.28, x - 0.14, 0.5, 5.3, z, faint('#d08055', 0.1)), block(x - 0.4, x + 0.4, 0.5, 0.9, z, faint('#cbb998')))
  out.push(roof(0, 5.2, z, 9.4, 4, 7.9, 1.1))
  const [x, y] = at(0, 5.1, z)
  out.push(bar(x - 9, y - 9, 18, 24, '#a9782c'), bar(x - 6.5, y - 6.5, 13, 19, '#26364a'), line([[x, y - 4], [x, y + 10]], 2.6, '#e8c878', { press: 'even' }))
  return out.join('')
}

/** A low wall with a tiled cope, and over it the water. */
export function quayWall() {
  const z = 60
  const out = []
  for (const s of [-1, 1]) {
    const [x0, x1] = [Math.min(s * 14, s * 60), Math.max(s * 14, s * 60)]
    out.push(block(x0, x1, 0, 1.7, z, faint('#d3bd95', s < 0 ? 0.1 : 0.25)), block(x0, x1, 0, 0.5, z, faint('#8f8674')), block(x0, x1, 1.6, 2, z, faint('#6d675a')), block(x0, x1, 1.94, 2.06, z, faint('#c7b48f')))
    for (let x = x0; x < x1; x += 0.62) out.push(dot(...at(x, 1.62, z), 2.6, faint('#4c463c')))
  }
  return out.join('')
}

/** A junk at anchor in the sun's path: the wall hides half of its hull, not the sails of matting. */
function junk(x, z, size, tint) {
  const u = scale(z) * size
  const [cx, water] = at(x, -1.4, z)
  const far = (colour, share = tint) => mix(colour, HAZE, share)
  const hull = [[-7.4, 3.9], [-6.6, 2.5], [-2, 1.9], [4, 2.1], [7, 3.5], [6.2, 0], [-6, 0]].map(([a, b]) => [cx + a * u, water - b * u])
  const out = [area(hull, far('#4f3628')), line(hull.slice(0, 5), 2.4, far('#c98a54'), { press: 'even' })]
  for (const [a, foot, wide, high] of [[-3.6, 3, 4.4, 7.4], [1.6, 3, 6, 10.6]]) {
    const q = (dx, y) => [cx + (a + dx) * u, water - (foot + y) * u]
    out.push(line([q(0, -1), q(0, high + 1.6)], Math.max(2, 0.3 * u), far('#4a3428'), { press: 'even', shake: 0 }))
    const luff = smooth([q(-wide * 0.3, 0.4), q(-wide * 0.34, high * 0.5), q(-wide * 0.24, high * 0.9)], 6)
    const leech = smooth([q(wide * 0.62, 0.9), q(wide * 0.72, high * 0.45), q(wide * 0.5, high * 0.84), q(wide * 0.08, high * 1.08)], 4)
    out.push(area([...luff, ...[...leech].reverse()], far('#a8683c')))
    for (let i = 0; i <= 7; i++) out.push(line([luff[Math.round((i / 7) * (luff.length - 1))], leech[Math.round((i / 7) * (leech.length - 1))]], 1.8, far('#5a3826', tint * 0.6), { press: 'even', alpha: 0.8, shake: 0.2 }))
    out.push(line([q(0, high + 1.6), q(1.1, high + 1.9), q(2.4, high + 1.5)], 0.5 * u, far('#b5402c', tint * 0.6), { press: 'out' }))
  }
  return out.join('')
}
export const harbour = () => [junk(-98, 190, 1, 0.55), junk(-38.6, 112, 0.62, 0.3), junk(-27.5, 150, 0.9, 0.48), junk(62, 150, 1, 0.45)].join('')
