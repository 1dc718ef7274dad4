// 黄河决口: the dyke has burst. From both ends of the breach men drag a great bundle into it.
import { area, line, wash } from '../../ink/brush.mjs'
import { seeded } from '../../ink/random.mjs'
import { noise } from '../../ink/noise.mjs'
import { ease, lerp } from '../../ink/numbers.mjs'
import { compose } from '../compose.mjs'
import { figure } from '../figures/figure.mjs'
import { bundle } from '../parts/bundle.mjs'
import { flag } from '../parts/flag.mjs'
import { baskets } from '../parts/loads.mjs'
import { roof } from '../parts/roof.mjs'
import { bareTree } from '../parts/trees.mjs'
import { Wash } from '../wash.mjs'

const WATER = '#b98d45'
const FOAM = '#f0dfb4'
const [LEFT, RIGHT] = [600, 800] // the breach
const TALL = 84

export default function huanghe() {
  const chance = seeded('huanghe')
  const crown = (x) => 300 + (noise(x / 50, 2) - 0.5) * 9 + 60 * ease(LEFT - 26, LEFT + 16, x) * ease(RIGHT + 26, RIGHT - 16, x)
  const foot = (x) => 392 + (noise(x / 34, 8) - 0.5) * 12
  const ground = new Wash()
    .sky('#4d5659', '#cdbb90', { torn: 0.75, horizon: 330 })
    .glow(330, 250, 420, '#f1dca4', 0.75)
    .range({ foot: 262, height: 60, breadth: 420, seed: 6, ink: '#7f7a68', fade: 40, rough: 0.2, strength: 0.5 })
    .water(258, 330, WATER, '#ecd8a4', { rough: 0.8, seed: 3 })
    .water(384, 600, WATER, '#e8d09a', { rough: 0.85, seed: 8 })
    .earth(crown, foot, '#a5855a', { to: LEFT + 14 })
    .earth(crown, foot, '#a5855a', { from: RIGHT - 14 })
    .torrent(276, 560, (y) => lerp(LEFT - 4, 330, ease(300, 560, y)), (y) => lerp(RIGHT + 4, 1010, ease(300, 560, y)), WATER, FOAM)

  const drawing = []
  const people = []
  const add = (x, y, height, who) => {
    const person = figure(x, y, height, who, chance)
    people.push([y, person.svg])
    return person
  }
  const cloth = () => chance.pick(['#4f5f6b', '#6b5a48', '#7d6c52', '#3f4a52', '#8a7450'])
  const heads = () => chance.pick(['straw', 'cloth', 'bun', 'cloth'])

  // the drowned village: only roofs and the crowns of trees look out
  const drowned = (x, y, width) => [
    wash(4, line([[x - width * 0.56, y + 3], [x + width * 0.56, y + 3]], 9, '#4a3820', { alpha: 0.6 })),
    roof(x, y, width, width * 0.24),
    ...[0, 1, 2].map((i) => line([[x - width * (0.6 - i * 0.05), y + 1 + i * 6], [x - width * 0.1, y - 2 + i * 6], [x + width * 0.2, y + 3 + i * 6], [x + width * (0.62 - i * 0.08), y + i * 6]], 4 - i, FOAM, { alpha: 0.75 - i * 0.2 })),
  ]
  drawing.push(bareTree(66, 486, 120, chance), ...drowned(190, 476, 190), ...drowned(1010, 462, 130), bareTree(330, 452, 70, chance))

  // the bundle, on its way over the edge
  drawing.push(bundle(LEFT - 12, 318, 158, 74, chance))
  for (let i = 0; i < 5; i++) add(LEFT - 132 - i * 29, 306 + (i % 2) * 9, TALL, { pose: 'push', colour: cloth(), head: heads() })
  // from the other side they pull
  const ropes = []
  for (let i = 0; i < 7; i++) {
    const row = i % 2
    const man = add(RIGHT + 52 + i * 42, 305 + row * 11, TALL, { pose: 'haul', facing: -1, colour: cloth(), head: heads() })
    ropes[row] = [...(ropes[row] ?? []), man.hand]
  }
  for (const [row, hands] of ropes.entries()) {
    const rope = [[LEFT + 58, 262 + row * 26], [(LEFT + RIGHT) / 2 + 14, 278 + row * 14], ...hands, [hands.at(-1)[0] + 50, hands.at(-1)[1] + 30]]
    drawing.push(line(rope, 4.4, '#2c2015', { press: 'even' }), line(rope, 2.2, '#e3d1a4', { press: 'even' }))
  }
  // the commissioner under his flag; behind him men bring earth
  drawing.push(flag(262, 306, 76))
  add(306, 308, TALL * 1.08, { pose: 'point', dress: 'long', colour: '#a8301f', head: 'wusha' })
  for (const x of [52, 160]) {
    const man = add(x, 309 + chance.near(4), TALL, { pose: 'carry', colour: cloth(), head: 'straw' })
    people.push([999, baskets(...man.shoulder, TALL)])
  }
  // who has lost his house walks away
  add(1152, 309, TALL, { pose: 'walk', colour: '#6b5a48', head: 'cloth' })
  add(1188, 312, TALL * 0.62, { pose: 'walk', colour: '#8a4a3a', head: 'bun' })
  drawing.push(...people.sort((a, b) => a[0] - b[0]).map(([, svg]) => svg))

  // spray where the water strikes, rain over everything
  drawing.push(wash(14, area([[520, 440], [900, 440], [960, 500], [460, 500]], FOAM, 0.35)))
  drawing.push(bareTree(1128, 640, 300, chance, '#1f1915'))
  for (let i = 0; i < 260; i++) {
    const [x, y, l] = [chance.between(0, 1240), chance.between(-20, 600), chance.between(14, 34)]
    drawing.push(line([[x, y], [x - l * 0.3, y + l]], 1.1, '#f3ead2', { alpha: chance.between(0.16, 0.42), shake: 0 }))
  }
  return compose(ground, drawing)
}
