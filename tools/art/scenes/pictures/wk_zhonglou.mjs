// 钟楼告竣: evening in Xi'an. The beam swings, the great bell sounds for the first time in years, and swallows fly up.
import { seeded } from '../../ink/random.mjs'
import { compose } from '../compose.mjs'
import { passer } from '../figures/folk.mjs'
import { person } from '../figures/person.mjs'
import { light } from '../light/tones.mjs'
import { World } from '../light/world.mjs'
import { barrow, cart, sacks, yoke } from '../parts/carts.mjs'
import { hall } from '../parts/halls.mjs'
import { house } from '../parts/houses.mjs'
import { land } from '../parts/land.mjs'
import { gateBlock } from '../parts/walls.mjs'
import { ball, box, tube, turned } from '../shapes/solids.mjs'
import { cloth, plain } from '../stuff/cloth.mjs'
import { paving, roofShadow } from '../stuff/land.mjs'
import { Wash } from '../wash.mjs'

export default function zhonglou() {
  const chance = seeded('wk_zhonglou')
  const sky = new Wash()
    .sky('#6d7fa0', '#f7b46c', { torn: 0.65, horizon: 340 })
    .glow(230, 320, 520, '#ffd27c', 0.8)
    .disc(212, 290, 26, '#fff0c0', 0.9)
  const world = new World(
    { eye: [0, 2.4, 0], lens: 1640, horizon: 300 },
    {
      from: [-0.8, 0.36, -0.36], sun: light('#ffbe74', 1.2), sky: light('#a9b0cc', 0.56), ground: light('#c99a6a', 0.34),
      air: { colour: '#f0bd84', from: 80, deep: 300, most: 0.6 },
    },
  )
  land(world, [-120, 120, 12, 300], paving('#c3a888', { slab: 1.2, more: roofShadow({ x: -1.4, half: 5, near: 15, far: 21, slant: 0.3 }) }), undefined, 3)
  world.put({ at: [4, 0, 142] }, () => {
    gateBlock(world, { wide: 27, high: 7, deep: 24, arches: [[0, 5, 5.6]], colour: '#8d7a6c', lean: 0.7 })
    world.put({ at: [0, 7, 0] }, () => hall(world, { bays: 5, bay: 3.2, deep: 15, high: 4, tiers: 2, shape: 'point', rise: 7.5, tile: '#3f8a68' }))
  })
  // the bell, in its frame at the square's edge
  const bell = [-4.6, 0, 44.4]
  world.put({ at: bell }, () => {
    for (const x of [-1.6, 1.6]) for (const z of [-0.9, 0.9]) tube(world, [[x * 1.12, 0, z * 1.1], [x, 3.5, z * 0.8]], 0.12, plain('#b83a22'), { sides: 7 })
    for (const z of [-0.72, 0.72]) box(world, [0, 3.35, z], [4, 0.24, 0.22], plain('#b83a22'))
    box(world, [0, 3.3, 0], [0.3, 0.3, 1.8], plain('#7d2a1a'))
    turned(world, [0, 0.75, 0], [[1.06, 0], [1.0, 0.2], [0.86, 0.8], [0.78, 1.6], [0.62, 2.1], [0.3, 2.3], [0, 2.34]], plain('#a8974a'), { sides: 20 })
    for (const y of [0.95, 1.7, 2.4]) turned(world, [0, y, 0], [[0.99 - (y - 0.75) * 0.13, 0], [0.99 - (y - 0.75) * 0.13, 0.06]], plain('#d8bc62'), { sides: 20 })
    tube(world, [[0, 3, 0], [0, 3.4, 0]], 0.12, plain('#7d7a4e'))
    tube(world, [[1.15, 1.35, -0.1], [4.3, 1.45, -0.1]], 0.15, plain('#7d5a3c'), { sides: 8 })
    for (const x of [1.9, 3.7]) tube(world, [[x, 1.4, -0.1], [x - 0.5, 3.5, 0]], 0.022, plain('#d9c69a'), { sides: 4 })
    tube(world, [[1.4, 3.5, 0], [3.6, 3.5, 0]], 0.09, plain('#b83a22'))
    tube(world, [[3.5, 0, 0.3], [3.3, 3.5, 0]], 0.1, plain('#b83a22'))
  })
  for (const x of [2.5, 3.4]) person(world, [bell[0] + x + 0.9, 0, bell[2] - 0.75], {
    pose: 'push', turn: 180, colour: chance.pick(['#4f6f86', '#a5402c']), head: 'cloth',
  }, chance)

  for (const side of [-1, 1]) {
    let z = 40
    while (z < 190) {
      const wide = chance.between(9, 12)
      world.put({
        at: [side * (24 + (z > 60 ? 5 : 0)), 0, z + wide / 2], turn: side * -90,
      }, () => house(world, { wide, deep: 8, high: chance.pick([3.6, 5.2]), shop: true, wall: '#b59a78', wood: '#7d4a32' }))
      z += wide + 0.6
    }
  }
  const folk = (x, z, who) => passer(world, [x, 0, z], {
    pose: chance.pick(['stand', 'walk', 'stand', 'attend']), turn: chance.pick([0, 180, 90]) + chance.near(40), ...who,
  }, chance)
  // who hears it stops
  for (const [x, z, who] of [
    [-9.3, 42.6, { turn: 10 }], [-10.4, 43.4, { turn: 5 }], [-11.6, 42.2, { turn: 20, height: 1.1, head: 'child', dress: 'jacket', pose: 'cheer' }],
    [-14.5, 43, { turn: 0 }], [4.4, 42.4, { turn: 175 }], [5.7, 43.6, { turn: 180 }], [10.7, 42.2, { turn: 178, pose: 'stand' }],
  ]) folk(x, z, who)
  const porter = folk(7.9, 41.3, { pose: 'carry', turn: 178, dress: 'jacket', head: 'straw' })
  yoke(world, porter.shoulder, 178, { fill: '#c8643a' })
  world.put({ at: [14, 0, 42.6] }, () => cart(world, () => sacks(world, chance)))
  world.put({ at: [-17.6, 0, 42.2] }, () => barrow(world, () => sacks(world, chance, { long: 0.9, deep: 0.5, rows: 2 })))
  folk(-19.4, 42.2, { pose: 'wheel', turn: 0, dress: 'jacket', head: 'cloth' })
  for (let i = 0; i < 30; i++) folk(chance.near(17), chance.between(48, 60))
  // swallows
  for (let i = 0; i < 46; i++) {
    const [x, y, z, s] = [-13 + chance.near(15) + i * 0.34, 7.4 + chance.near(2.6) + i * 0.05, 56 + chance.near(6), chance.between(0.22, 0.4)]
    const beat = chance.between(-0.3, 0.7)
    for (const side of [-1, 1]) world.flat([[x, y, z], [x + side * s, y + beat * s, z], [x + side * s * 0.4, y - 0.15 * s, z]], cloth('#2b2a33'))
  }
  // a melon stall, deserted for a moment
  world.bent(6, 4, (s, t) => [6.4 + s * 3.4, 0.02, 25 + t * 1.6], cloth('#5d7d8c'))
  for (let i = 0; i < 15; i++) ball(world, [
    6.8 + (i % 5) * 0.62 + chance.near(0.08), 0.22, 25.3 + Math.floor(i / 5) * 0.45,
  ], 0.24, plain(chance.pick(['#6f8f4a', '#8aa356', '#d9a53c'])), { sides: 10, high: 0.21 })
  turned(world, [10.6, 0, 25.8], [[0.3, 0], [0.42, 0.4], [0.44, 0.46]], cloth('#a98550'), { sides: 12 })

  return compose(world, sky, undefined, { edge: 0.2 })
}
