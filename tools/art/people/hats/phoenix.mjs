// 凤冠: kingfisher blue, gold phoenixes, strings of pearls. `rank` 1 (small) to 3 (the empress).
import { solid } from '../../form/solid.mjs'
import { dot, line } from '../../ink/brush.mjs'
import { ease } from '../../ink/numbers.mjs'
import { painted, tipped } from '../canvas.mjs'
import { weave } from '../cloth/weave.mjs'
import { blossom, combedOver } from './parted.mjs'

const feathers = () => {
  const out = []
  for (const [row, shift] of [[0, 0], [1, 14]]) {
    for (let i = -1; i < 3; i++) {
      const x = i * 28 + shift
      const y = row * 20 + 20
      out.push(`<path d="M${x} ${y}a14 15 0 0 1 28 0" fill="${row ? '#2f86a0' : '#22708c'}" stroke="#dcb45a" stroke-width="2.4"/><path d="M${x + 7} ${y}a7 8 0 0 1 14 0" fill="#173f56"/>`)
    }
  }
  return weave(`<rect width="56" height="40" fill="#1f5f78"/>${out.reverse().join('')}`, 56, 40)
}

export default async function phoenix({ head, look, chance }, { rank = 2, low, full }) {
  const view = tipped(head.view, 0.14)
  const high = 60 + rank * 24
  const wide = 92 + rank * 10
  const at = (x, y, z) => view.project([x, y, z]).slice(0, 2)
  const form = solid(view, [
    { y: -112 - high, w: 26, d: 26 },
    { y: -108 - high, w: wide * 0.6, d: 66 },
    { y: -112 - high * 0.6, w: wide, d: 98 },
    { y: -118, w: wide + 2, d: 116 },
    { y: -100, w: wide - 4, d: 118 },
  ])
  const tile = feathers()
  const crown = await painted(form, (p) => {
    const c = tile(p.x, p.y)
    const light = 0.45 + 0.62 * ease(0.1, 0.95, p.light)
    p.r = c[0] * light
    p.g = c[1] * light
    p.b = c[2] * light
  }, { ink: '#c99a45', width: 4 })
  const strings = []
  if (rank > 1) {
    for (const side of [-1, 1]) {
      for (let s = 0; s < rank - 1; s++) {
        const [x, y] = at(side * (wide + 6 + s * 13), -112, 20)
        const n = 12 + rank * 2 - s * 2
        for (let i = 0; i < n; i++) {
          const big = i % 4 === 3
          strings.push(dot(x + side * Math.sin(i * 0.3) * 2, y + i * 10.6, big ? 6 : 4.7, '#5a4526'), dot(x + side * Math.sin(i * 0.3) * 2, y + i * 10.6, big ? 5 : 3.7, i % 8 === 7 ? '#b8372a' : big ? '#2a7590' : '#fbf5e6'))
        }
      }
    }
  }
  const birds = []
  for (const side of rank > 1 ? [-1, 1] : [0]) {
    const [x, y] = at(side * wide * 0.5, -124 - high * 0.5, 92)
    for (let i = 0; i < 6; i++) {
      const a = -1.57 + (i - 2.5) * 0.28 + side * 0.35
      const plume = [[x, y], [x + Math.cos(a) * 20, y + Math.sin(a) * 24], [x + Math.cos(a) * 36 + side * 6, y + Math.sin(a) * 38]]
      birds.push(line(plume, 6, '#7a5420'), line(plume, 3.8, '#f0cf7a'))
    }
    birds.push(line([[x, y + 12], [x - side * 5, y - 3], [x - side * 14, y - 10], [x - side * 22, y - 3]], 7, '#e0b75c', { press: 'out' }))
  }
  const row = []
  for (let i = 0; i < 5 + rank; i++) {
    const a = -1.1 + (2.2 * i) / (4 + rank)
    row.push(blossom(...at(Math.sin(a) * (wide - 2), -108, Math.cos(a) * 118), 10, chance.pick(['#b8372a', '#c9564a', '#d98a78', '#e9dfc6'])))
  }
  return { front: (await combedOver(head, { colour: look.hair, low, full })) + strings.join('') + crown + birds.join('') + row.join(''), shade: -120 }
}
