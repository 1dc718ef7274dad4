// 团龙: a coiled dragon that looks out of its roundel. Flat, 200 × 200.
import { smooth, blob, dot, line, within } from '../../ink/brush.mjs'
import { GOLD } from '../../ink/colour.mjs'
import { seeded } from '../../ink/random.mjs'

export default function dragon(ground) {
  const chance = seeded('dragon')
  const circle = Array.from({ length: 60 }, (_, i) => [100 + Math.cos(i * 0.1047) * 96, 100 + Math.sin(i * 0.1047) * 96])
  const out = [dot(100, 100, 96, ground)]
  for (let i = 0; i < 16; i++) {
    const a = chance.between(0, 6.28)
    const [x, y] = [100 + Math.cos(a) * chance.between(50, 92), 100 + Math.sin(a) * chance.between(50, 92)]
    for (let k = 0; k < 3; k++) out.push(line([[x - 14, y + k * 5], [x - 4, y - 7 + k * 5], [x + 5, y + k * 5], [x + 14, y - 4 + k * 5]], 3, chance.pick(['#6f8f8a', '#a85a44', '#7f9a6c']), { alpha: 0.6 }))
  }
  const spine = smooth([[60, 166], [36, 130], [34, 84], [62, 44], [110, 32], [152, 56], [166, 104], [146, 148], [108, 160], [84, 138], [88, 112]], 8)
  const body = spine.filter((_, i) => i % 3 === 0)
  out.push(line(body, 27, '#6a4518', { press: 'in', shake: 0 }), line(body, 21, '#dcae4f', { press: 'in', shake: 0 }))
  for (const [i, [x, y]] of spine.entries()) {
    if (i % 3 === 1) out.push(dot(x, y, 1.4 + i / 45, '#8d5f25'))
    if (i % 5 === 2 && i < 70) {
      const [dx, dy] = [(x - 100) / 70, (y - 100) / 70]
      out.push(line([[x + dx * 8, y + dy * 8], [x + dx * 17 - dy * 4, y + dy * 17 + dx * 4]], 5, '#c2573a', { press: 'out' }))
    }
  }
  for (const [x, y, a] of [[38, 110, 2.6], [92, 36, -1.2], [164, 92, 0.2], [128, 158, 1.4]]) {
    const paw = [x + Math.cos(a) * 22, y + Math.sin(a) * 22]
    out.push(line([[x, y], paw], 11, '#dcae4f', { press: 'even' }))
    for (const k of [-0.8, -0.4, 0, 0.4, 0.8]) out.push(line([paw, [paw[0] + Math.cos(a + k) * 13, paw[1] + Math.sin(a + k) * 13]], 4, '#f4dc9c', { press: 'out' }))
  }
  // the face
  const mane = []
  for (let i = 0; i < 26; i++) {
    const a = 0.3 + (i / 25) * 5.7 + 1.57
    mane.push(line([[100 + Math.cos(a) * 16, 96 + Math.sin(a) * 16], [100 + Math.cos(a + 0.2) * 30, 96 + Math.sin(a + 0.2) * 28], [100 + Math.cos(a) * 42, 96 + Math.sin(a) * 38]], 6, i % 2 ? '#3f7f78' : '#8fb3a0', { press: 'out' }))
  }
  out.push(...mane, blob([[74, 84], [84, 70], [116, 70], [126, 84], [120, 104], [118, 122], [100, 132], [82, 122], [80, 104]], '#6a4518'), blob([[78, 85], [87, 74], [113, 74], [122, 85], [115, 104], [113, 119], [100, 127], [87, 119], [85, 104]], '#e6bd62'))
  for (const s of [-1, 1]) out.push(line([[100 + s * 10, 74], [100 + s * 20, 54], [100 + s * 14, 42]], 7, '#f4dc9c', { press: 'out' }), dot(100 + s * 11, 91, 6, '#fbf3df'), dot(100 + s * 10, 92, 3, '#1a0f0a'), line([[100 + s * 4, 84], [100 + s * 12, 80], [100 + s * 21, 84]], 4.5, '#8a3a24'), dot(100 + s * 5, 111, 2.4, '#5a3014'), line([[100 + s * 12, 114], [100 + s * 32, 112], [100 + s * 42, 126]], 3, '#f4dc9c', { press: 'out' }))
  out.push(line([[88, 119], [100, 123], [112, 119]], 3, '#6e1f1a'))
  const border = (r, w, c) => `<circle cx="100" cy="100" r="${r}" fill="none" stroke="${c}" stroke-width="${w}"/>`
  return within(circle, ...out) + border(95, 9, '#7d5a24') + border(95, 5, GOLD)
}
