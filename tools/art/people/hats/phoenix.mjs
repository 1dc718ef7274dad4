// 凤冠: a dome of lacquered gauze under kingfisher clouds, stones in pearls, and gold phoenixes with strings of pearls
// in their bills. `rank` 1 a lady of the palace, 2 a consort, 3 the empress: a dragon, and wings behind the ears.
import { solid } from '../../form/solid.mjs'
import { blob, line } from '../../ink/brush.mjs'
import { GOLD } from '../../ink/colour.mjs'
import { painted, tipped } from '../canvas.mjs'
import { profile, serpent } from '../badges/serpent.mjs'
import { dressed, headOfHair } from '../head/women-hair.mjs'
import { earrings, gem, jewels, pearl, PIECES, string } from './jewels.mjs'
import { stuff } from './silk.mjs'

/**
 * Dresses the hair first, then builds a dome whose size depends on `rank` and covers it with
 * ornaments. `on` turns an angle and a height on the dome into a place in the picture, and nearly
 * everything on the crown is set through it. The pieces gather in `out` in painting order, each
 * over the ones before. Hair and jewels enclose them in `front`, while the wings go to `nape`.
 */
const BLUE = ['#2b7f9c', '#1f6480', '#3a97ab']

/** A cloud of kingfisher feathers in gold wire. `lean` narrows it where the crown turns away. */
function cloud(x, y, r, lean, colour) {
  // `lean` squeezes x only, `s` scales both ways about the centre. With r 15, lean 0.5 and s 1.1
  // the point at 1.05 lies 8.7 to the side instead of 17.3.
  const p = (a, b, s) => [x + a * r * lean * s, y + b * r * s]
  const shape = (s) => [[-1, 0.5], [-1.05, -0.1], [-0.6, -0.5], [-0.25, -0.9], [0.3, -0.9], [0.62, -0.48], [1.05, -0.1], [1, 0.5], [0.4, 0.75], [-0.4, 0.75]].map(([a, b]) => p(a, b, s))
  // Largest first: each smaller shape leaves a rim of the one below, dark and then gold.
  return blob(shape(1.1), '#3a2612') + blob(shape(0.98), '#dcb45a') + blob(shape(0.76), colour) + line([p(-0.4, 0.15, 1), p(-0.1, -0.35, 1), p(0.3, -0.2, 1), p(0.1, 0.15, 1)], r * 0.13, '#dcb45a', { shake: 0 })
}

/** 博鬓: leaves of feathers that hang behind the ears */
function leaf(at, side, i) {
  // Mirrors the leaf for the other side and sets each further one 8 deeper.
  const p = (points) => points.map(([x, y]) => at(side * x, y, -30 - i * 8))
  const [x, y] = [104 + i * 3, -104 + i * 34]
  const shape = [[x, y], [x + 34, y - 12], [x + 66, y + 4], [x + 76, y + 24], [x + 56, y + 30], [x + 24, y + 20]]
  // Shrinks towards a point inside the leaf, not the origin: x + 76 becomes x + 68. The gold layer
  // below shrinks less, to x + 73.6, and so shows as a border.
  const inner = shape.map(([a, b]) => [x + 36 + (a - x - 36) * 0.8, y + 10 + (b - y - 10) * 0.74])
  const end = at(side * (x + 74), y + 28, -34)
  return string(end[0], end[1] + 6, 4, { r: 3, end: '#b8372a' }) + blob(p(shape), '#3a2612') + blob(p(shape.map(([a, b]) => [x + 36 + (a - x - 36) * 0.94, y + 10 + (b - y - 10) * 0.92])), '#dcb45a') + blob(p(inner), BLUE[i]) + gem(...at(side * (x + 34), y + 8, -30), 4.6, i % 2 ? '#e8d9b8' : '#b8372a') + pearl(...at(side * (x + 56), y + 14, -30), 3.4)
}

/**
 * `rank` must be 1, 2 or 3, since it indexes the lists for `foot` and `wide`, whose first entry is
 * only a filler. `kind` is taken out here to keep it from reaching `headOfHair` with `own`.
 */
export default async function phoenix({ head, look, f, chance }, { rank = 2, ears = 'pearls', jewels: worn = [], kind, ...own }) {
  const hair = headOfHair(head, f, { lift: 0, puff: 7, ...own })
  const { nape, front } = await dressed(head, f, look, chance, hair)
  const view = tipped(head.view, 0.1)
  const at = (x, y, z) => view.project([x, y, z]).slice(0, 2)
  const high = 58 + rank * 19
  const foot = [0, -134, -120, -112][rank]
  const wide = f.temple + [0, -14, 3, 9][rank]
  // Pairs of height, from 1 at the top to 0 at the foot, and share of the width. The dome is
  // widest at 0.22 and draws in a little below.
  const profileOf = [[1, 0.08], [0.985, 0.3], [0.92, 0.56], [0.76, 0.8], [0.5, 0.96], [0.22, 1], [0, 0.97]]
  const dome = solid(view, profileOf.map(([t, w]) => ({ y: foot - high * t, w: wide * w, d: (wide + 6) * w, z: -4 })))
  const on = (angle, t) => {
    const y = foot - high * t
    const w = dome.width(y)
    return at(Math.sin(angle) * w, y, Math.cos(angle) * (w + 6) - 2)
  }
  // 1 towards the viewer, 0 at the edge, negative behind.
  const facing = (angle) => Math.cos(angle + view.yaw)
  const out = [await painted(dome, stuff('#1c3f52', { gleam: 0.2 }), { ink: '#3a2612', width: 2.4 })]
  // clouds, from the top down; the next row covers the gaps
  const rows = rank + 2
  for (let row = rows - 1; row >= 0; row--) {
    // Rank 2 has four rows, at 0.16, 0.375, 0.59 and 0.805.
    const t = 0.16 + (row / rows) * 0.86
    const count = Math.round(13 - row * 1.2)
    for (let i = 0; i <= count; i++) {
      // Odd rows shift by half a step, so their clouds sit between those of the row beneath.
      const angle = ((i + (row % 2 ? 0.5 : 0)) / count - 0.5) * 3.9
      // The same value becomes the cloud's `lean`, and a negative one would draw it mirrored from
      // the far side.
      if (facing(angle) < 0.16) continue
      out.push(cloud(...on(angle, t), 15, facing(angle), BLUE[(i + row) % 3]))
    }
  }
  const stones = ['#b8372a', '#2c5f8f', '#b8372a', '#e6dcc0']
  // Both heights give the same red: 0.5 leads to index 0, 0.74 to 6 % 4 = 2.
  for (const [angle, t, r] of [[-0.8, 0.5, 0.9], [0.8, 0.5, 0.9], ...(rank > 1 ? [[-0.4, 0.74, 0.8], [0.4, 0.74, 0.8]] : [])]) out.push(PIECES.gems({ x: on(angle, t)[0], y: on(angle, t)[1], r: 13 * r, colour: stones[Math.round(t * 8) % 4] }))
  // the gold hoop on the brow, set with stones
  const hoop = Array.from({ length: 15 }, (_, i) => on(-1.5 - view.yaw + i * 0.2143, -0.02))
  out.push(line(hoop, 15, '#3a2612', { press: 'even', shake: 0 }), line(hoop, 11.4, GOLD, { press: 'even', shake: 0 }), line(hoop.map(([x, y]) => [x, y - 3]), 2, '#f3dc9c', { press: 'even', alpha: 0.8 }))
  for (let i = -4; i <= 4; i++) out.push(i % 2 ? pearl(...on(i * 0.29, -0.02), 3.6) : gem(...on(i * 0.29, -0.02), 4, stones[Math.abs(i) % 4]))
  // the birds
  const size = 19 + rank * 3
  if (rank === 1) out.push(PIECES.phoenix({ x: on(0, 0.42)[0], y: on(0, 0.42)[1], r: size, side: view.yaw > 0 ? 1 : -1 }))
  else for (const side of [-1, 1]) out.push(PIECES.phoenix({ x: on(side * 1.05, 0.24)[0], y: on(side * 1.05, 0.24)[1], r: size, side, long: 4 + rank * 5 }))
  if (rank === 2) out.push(PIECES.gems({ x: on(0, 0.42)[0], y: on(0, 0.42)[1], r: 17 }))
  if (rank > 2) {
    const [x, y] = on(0, 0.5)
    // Offsets in the picture, not on the dome: the dragon keeps its shape when the head turns.
    const p = (points) => points.map(([a, b]) => [x + a, y + b])
    out.push(serpent(p([[-44, -8], [-30, -30], [-6, -22], [-2, 2], [18, 14], [34, -4], [22, -26]]), { width: 11, colour: '#ecc768', fin: '#c98a30', legs: [[0.3, 1, 1.9], [0.68, 1, 1.2]], claws: 4 }), profile(x + 18, y - 28, 10, -1, { colour: '#f3d686', mane: ['#c98a30', '#f6e3ac'], horn: '#fbeec8' }), gem(x - 10, y + 22, 6, '#b8372a'))
  }
  // The lowest leaf comes first, so each upper one overlaps the next below.
  const wings = rank > 2 ? [-1, 1].flatMap((side) => [2, 1, 0].map((i) => leaf(at, side, i))) : []
  return { nape: wings.join('') + nape + earrings(head, f, ears), front: front + out.join('') + jewels(head, hair, worn), shade: -140 }
}
