// Every rank badge is a flat drawing of 200 × 200 units; the robe bends and lights it.
// Sea and cliffs below, clouds above, a gold border: only the animal differs.
import { bar, dot, line } from '../../ink/brush.mjs'
import { GOLD, lighter, mix } from '../../ink/colour.mjs'
import { seeded } from '../../ink/random.mjs'

/** A cloud of five curls with its trailing end, in two threads. */
export function cloud(x, y, size, colour, flip) {
  const s = flip ? -size : size
  const p = (points) => points.map(([a, b]) => [x + a * s, y + b * size])
  const curls = [[[-4, 6], [-10, 0], [-4, -7], [3, -2], [-1, 3]], [[4, -3], [6, -13], [16, -12], [17, -3], [10, -2]], [[16, -4], [25, -8], [29, 1], [22, 6], [18, 1]], [[-6, 7], [8, 8], [24, 6], [40, 10], [52, 4]], [[6, 10], [18, 12], [32, 14]]]
  return curls.map((curl) => line(p(curl), 4.6 * size, mix(colour, '#1a1410', 0.5), { press: 'both', shake: 0 }) + line(p(curl), 3 * size, colour, { press: 'both', shake: 0 })).join('')
}

/** The sea, as scales: `rows` of them from `y` down, from `left` to `right`. */
export function sea(left, right, y, rows, size = 1) {
  const out = []
  for (let row = 0; row < rows; row++) {
    for (let x = left - (row % 2) * 13 * size; x < right + 13 * size; x += 26 * size) {
      for (const [r, c] of [[13, '#d7c08a'], [10, '#3f7486'], [6.5, '#d7c08a'], [4, '#7fa9ab']]) out.push(`<path d="M${x - r * size} ${y + (row * 12 + 14) * size}a${r * size} ${r * size} 0 0 1 ${2 * r * size} 0z" fill="${c}"/>`)
    }
  }
  return out.join('')
}

/** A rock that stands in it. */
export function rock(x, foot, high, wide, colour = '#3f8a7c') {
  const shape = (w, top, c) => `<path d="M${x - w} ${foot}L${x - w * 0.72} ${foot - top * 0.8}L${x - w * 0.3} ${foot - top}L${x + w * 0.3} ${foot - top}L${x + w * 0.72} ${foot - top * 0.8}L${x + w} ${foot}Z" fill="${c}"/>`
  return shape(wide, high, '#e3cf98') + shape(wide * 0.82, high - 2.4, colour) + shape(wide * 0.42, high - 7, lighter(colour, 0.3))
}

/** @param {{sun?: [number, number], water?: number}} [how] `water`: how high the sea stands */
export function badge(name, ground, animal, { sun = [160, 38], water = 0 } = {}) {
  const chance = seeded(`badge ${name}`)
  const out = [bar(0, 0, 200, 200, ground)]
  for (const [i, [x, y]] of [[20, 34], [78, 24], [128, 62], [18, 82], [140, 108], [26, 128], [92, 98]].entries()) {
    out.push(cloud(x + chance.near(8), y + chance.near(6), chance.between(0.62, 0.82), chance.pick(['#7fa39a', '#b06a52', '#b59a5a', '#8ba277', '#9a86a0']), i % 2))
  }
  if (sun) out.push(dot(...sun, 14, '#d9a24a'), dot(...sun, 11.5, '#b8372a'))
  out.push(sea(-13, 200, 158 - water, 4))
  out.push(rock(82, 202, 30, 16, '#2f6a70'), rock(118, 202, 28, 16, '#2f6a70'), rock(100, 202, 46, 17))
  out.push(animal)
  const border = (inset, width, colour) => `<rect x="${inset}" y="${inset}" width="${200 - 2 * inset}" height="${200 - 2 * inset}" fill="none" stroke="${colour}" stroke-width="${width}"/>`
  out.push(border(6, 12, '#7d5a24'), border(6, 8, GOLD), border(6, 1.6, '#8a6426'), border(12.5, 1.5, '#3a2612'), border(0.5, 2, '#3a2612'))
  return out.join('')
}
