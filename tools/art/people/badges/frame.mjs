// Every rank badge is a flat drawing of 200 × 200 units; the robe bends and lights it.
// Sea and cliffs below, clouds above, a gold border: only the animal differs.
import { bar, line } from '../../ink/brush.mjs'
import { GOLD } from '../../ink/colour.mjs'
import { seeded } from '../../ink/random.mjs'

export function badge(name, ground, animal) {
  const chance = seeded(`badge ${name}`)
  const out = [bar(0, 0, 200, 200, ground)]
  // clouds: short curls of coloured thread
  for (let i = 0; i < 15; i++) {
    const [x, y] = [chance.between(12, 188), chance.between(14, 130)]
    const colour = chance.pick(['#6f8f8a', '#9c5a44', '#b59a5a', '#7f9a6c'])
    for (let k = 0; k < 3; k++) out.push(line([[x - 16, y + k * 5], [x - 5, y - 8 + k * 5], [x + 5, y + k * 5], [x + 17, y - 5 + k * 5]], 3, colour, { alpha: 0.55 }))
  }
  // sea: rows of scales, and the rock that stands in it
  for (let row = 0; row < 4; row++) {
    for (let i = -1; i < 9; i++) {
      const x = i * 26 + (row % 2) * 13
      const y = 160 + row * 11
      for (const [r, c] of [[13, '#d7c08a'], [9, '#5d8590'], [5, '#d7c08a']]) out.push(`<path d="M${x - r} ${y + 12}a${r} ${r} 0 0 1 ${2 * r} 0" fill="none" stroke="${c}" stroke-width="2.2"/>`)
    }
  }
  for (const [x, h] of [[84, 24], [100, 38], [116, 24]]) out.push(`<path d="M${x - 11} 200L${x - 7} ${178 - h / 2}L${x} ${172 - h / 2}L${x + 7} ${178 - h / 2}L${x + 11} 200Z" fill="#3f7f78" stroke="#e3cf98" stroke-width="2"/>`)
  out.push(animal)
  const border = (inset, width, colour) => `<rect x="${inset}" y="${inset}" width="${200 - 2 * inset}" height="${200 - 2 * inset}" fill="none" stroke="${colour}" stroke-width="${width}"/>`
  out.push(border(6, 12, '#7d5a24'), border(6, 7, GOLD), border(13, 1.5, '#3a2612'), border(0.5, 2, '#3a2612'))
  return out.join('')
}
