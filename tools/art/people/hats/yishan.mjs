// 翼善冠: the crown of emperor, princes and the king of Korea. Two small wings stand up behind. The emperor's is woven
// of gold wire, and two dragons climb its back towards the pearl.
import { dot, line } from '../../ink/brush.mjs'
import { picture, render } from '../../ink/pixels.mjs'
import { HEIGHT, WIDTH } from '../canvas.mjs'
import { pearl, profile, serpent } from '../badges/serpent.mjs'
import { soft } from '../cloth/soft.mjs'
import { metal, stuff } from './silk.mjs'
import { BLACK, cap, crown } from './wusha.mjs'

/** Gold wire, woven: dark between the threads. */
const mesh = (p) => {
  metal('#c08f3c')(p)
  const thread = Math.sin((p.x + p.y) * 0.9) * Math.sin((p.x - p.y) * 0.9)
  const gap = 0.78 + 0.3 * thread
  p.r *= gap
  p.g *= gap
  p.b *= gap * 0.96
}

/** `gold`: the emperor's own. `trim`: a prince's gold edge; none for one who flees or mourns. */
export default async function yishan({ head, chance }, { gold = false, trim = '#b8954e', tall = chance.between(0.99, 1.08), colour = BLACK }) {
  const shape = { tall, boxy: 0.3, tip: 0.13, back: 1.04, colour: gold ? '#9a6f2a' : colour, gleam: gold ? 0.5 : 0.34, gauze: gold ? 0.3 : 0.14 }
  const at = (x, y, z) => head.view.project([x, y, z]).slice(0, 2)
  const wings = []
  for (const side of [-1, 1]) {
    const wing = [[16, -150], [50, -186], [64, -216], [69, -243], [62, -256], [48, -256], [36, -240], [22, -206], [4, -176]].map(([x, y]) => at(side * x, y * (0.5 + tall / 2), -62))
    wings.push(await soft(wing, gold ? mesh : stuff(colour, { gleam: 0.4, gauze: 0.14 }), { round: 13, high: 7, ink: gold ? '#6d4a1c' : '#0d0a0a' }), trim || gold ? line([...wing, wing[0], wing[1]], 3, gold ? '#f1d58c' : trim, { press: 'even' }) : '')
  }
  const back = await crown(head, shape)
  const front = await cap(head, shape)
  if (!gold) return { behind: wings.join('') + back, front: front + (trim ? line(Array.from({ length: 15 }, (_, i) => at(Math.sin(-1.5 + i * 0.214) * 119, -74 + Math.cos(-1.5 + i * 0.214) * -18, Math.cos(-1.5 + i * 0.214) * 127)), 3, trim, { press: 'even', alpha: 0.8 }) : '') }
  // the dragons are drawn flat and bent round the cap, as the goldsmith did
  const flat = [-1, 1].map((side) => {
    const p = ([x, y]) => [150 + side * x, y]
    const spine = [[126, 104], [112, 76], [124, 50], [104, 34], [84, 50], [76, 78], [54, 84], [42, 62], [34, 44]].map(p)
    return serpent(spine, { width: 13, colour: '#f0cf7c', fin: '#d9a83c', legs: [[0.3, side, side > 0 ? 0.6 : 2.5], [0.66, -side, 1.57]], claws: 4 }) + profile(...p([30, 34]), 13, -side, { colour: '#f6dc94', mane: ['#d9a83c', '#f6e3ac'], horn: '#fbeec8' })
  })
  const drawing = render([...flat, pearl(150, 30, 7)].join(''), 300, 120, 2)
  const bent = await bend(drawing, head, tall)
  return { behind: wings.join('') + back, front: front + bent + [-1, 1].map((s) => dot(...at(s * 119, -74, 10), 4, '#f1d58c')).join('') }
}

/** Lays a drawing of 300 × 120 units round the front of the cap. */
async function bend({ data, width }, head, tall) {
  const out = Buffer.alloc(WIDTH * HEIGHT * 4)
  const steps = [620, 240]
  for (let i = 0; i < steps[0]; i++) {
    const angle = -1.5 + (3 * i) / steps[0]
    for (let j = 0; j < steps[1]; j++) {
      const v = j / steps[1]
      const from = (Math.floor(v * 239) * width + Math.floor((i / steps[0]) * (width - 1))) * 4
      const alpha = data[from + 3]
      if (alpha < 40) continue
      const y = -70 - 88 * tall + v * 84 * tall
      const rise = Math.min(1, Math.max(0, (y + 70 + 88 * tall) / (50 * tall)))
      const w = 74 + 44 * Math.sqrt(1 - (1 - rise) ** 2)
      const [x, py] = head.view.project([Math.sin(angle) * w, y - Math.cos(angle) * 16, Math.cos(angle) * (w + 8) + 2])
      const to = (Math.round(py) * WIDTH + Math.round(x)) * 4
      const light = 0.62 + 0.42 * Math.cos(angle + 0.4)
      for (let k = 0; k < 3; k++) out[to + k] = Math.min(255, data[from + k] * light)
      out[to + 3] = Math.max(out[to + 3], alpha)
    }
  }
  return picture({ data: out, width: WIDTH, height: HEIGHT })
}
