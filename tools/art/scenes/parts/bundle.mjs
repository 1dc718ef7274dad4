// 埽: a roll of stalks, willow and earth as big as a house, bound with ropes, that closes a breach.
import { dot, line, oval, wash } from '../../ink/brush.mjs'
import { INK } from '../../ink/colour.mjs'

/** (x, y) is the middle of its foot. We see it from the side, one end towards us. */
export function bundle(x, y, length, height, chance) {
  const r = height / 2
  const out = [wash(7, oval(x, y + 2, length * 0.56, r * 0.28, '#140d08', 0.6))]
  out.push(`<rect x="${x - length / 2}" y="${y - height}" width="${length}" height="${height}" rx="${r * 0.5}" fill="#8a6d3c"/>`)
  for (let i = 0; i < 130; i++) {
    const t = chance.between(-1, 1)
    const x0 = x - length / 2 + chance.next() * length * 0.8
    const tone = t < -0.3 ? chance.pick(['#c9a866', '#b08f52', '#dcc084']) : t < 0.4 ? chance.pick(['#9a7a44', '#b08f52', '#7a5c30']) : chance.pick(['#5a4324', '#463419', '#6b5230'])
    out.push(line([[x0, y - r + t * r * 0.95], [x0 + length * chance.between(0.1, 0.25), y - r + t * r * 0.95 + chance.near(2.5)]], chance.between(1.4, 3.2), tone, { alpha: 0.9 }))
  }
  for (const t of [0.14, 0.38, 0.62, 0.86]) {
    const a = x - length / 2 + length * t
    const rope = [[a, y], [a + r * 0.24, y - r], [a, y - height]]
    out.push(line(rope, 5, '#2c2015', { press: 'even' }), line(rope, 2.6, '#d9c69a', { press: 'even' }))
  }
  const end = x + length / 2 - r * 0.1
  out.push(oval(end, y - r, r * 0.42, r, '#6b5230'))
  for (let i = 0; i < 60; i++) {
    const [a, d] = [chance.between(0, 6.28), Math.sqrt(chance.next()) * 0.9]
    out.push(dot(end + Math.cos(a) * d * r * 0.4, y - r + Math.sin(a) * d * r, chance.between(1, 2), chance.pick(['#d9bd82', '#3a2a16', '#a98a50'])))
  }
  const outline = [[end, y], [x - length / 2 + 8, y], [x - length / 2, y - r], [x - length / 2 + 8, y - height], [end, y - height]]
  out.push(line(outline, 2.4, INK, { press: 'even', alpha: 0.8 }))
  return out.join('')
}
