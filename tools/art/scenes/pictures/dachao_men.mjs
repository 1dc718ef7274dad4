// 午门: the drum has not sounded yet. While the court files in through the side gates, an elephant of the guard gets its breakfast.
import { seeded } from '../../ink/random.mjs'
import { compose } from '../compose.mjs'
import { near } from '../figures/near/figure.mjs'
import { likeness } from '../figures/near/likeness.mjs'
import { person } from '../figures/person.mjs'
import { light } from '../light/tones.mjs'
import { World } from '../light/world.mjs'
import { elephant, oldStone } from '../parts/beasts.mjs'
import { pole } from '../parts/carts.mjs'
import { hall } from '../parts/halls.mjs'
import { land } from '../parts/land.mjs'
import { gateBlock } from '../parts/walls.mjs'
import { tube } from '../shapes/solids.mjs'
import { plain } from '../stuff/cloth.mjs'
import { paving } from '../stuff/land.mjs'
import { Wash } from '../wash.mjs'

/**
 * Sets the gate and its wing far back, sends two files of officials towards the side arches, and
 * puts the elephant and its keeper close to the eye. The cane and the guard's pole take their
 * places from the hands that near and person give back, so each figure has to be made before what
 * it holds. No effects of air are laid over the picture, hence the undefined in compose.
 */
export default async function dachaoAtTheGate() {
  const chance = seeded('dachao_men')
  const sky = new Wash().sky('#7fa6b8', '#f2dcb8', { torn: 0.45, horizon: 280 }).glow(100, 200, 520, '#ffe0a4', 0.7)
  const world = new World(
    { eye: [0, 1.62, 0], lens: 1280, horizon: 296 },
    {
      from: [-0.7, 0.5, -0.55], sun: light('#ffdfa8', 1.25), sky: light('#a9bfd4', 0.5), ground: light('#d0a878', 0.3),
      air: { colour: '#ecd4b4', from: 26, deep: 130, most: 0.6 },
    },
  )
  land(world, [-90, 90, 2, 130], paving('#cdbb9c', { slab: 1.4 }), undefined, 2)
  world.put({ at: [13, 0, 74] }, () => {
    // The arches are counted from the gate's own middle at x 13, so the side ones at -12 and 12
    // open at x 1 and 25. The loop over the two files uses just these numbers.
    gateBlock(world, { colour: '#a8412f', lean: 0.5, high: 11, band: '#e0d2b4', wide: 66, deep: 14, merlons: false, arches: [[-12, 4.6, 5.8], [0, 5.8, 7.2], [12, 4.6, 5.8]] })
    // The height 11 repeats the gate's high, so the hall stands on top of the block.
    world.put({ at: [0, 11, 0] }, () => hall(world, { bays: 9, bay: 4, deep: 9, high: 4.6, tiers: 2 }))
  })
  world.put({ at: [52, 0, 62], turn: 90 }, () => gateBlock(world, { colour: '#a8412f', lean: 0.5, high: 11, band: '#e0d2b4', wide: 34, deep: 12, arches: [], merlons: false }))

  // both files walk towards the side gates
  for (const gate of [1, 25]) {
    for (let i = 0; i < 24; i++) {
      const t = Math.floor(i / 2)
      const z = 22 + t * 4
      // The last factor draws each file in towards its arch as t grows. For the gate at 25 the
      // first pair starts from 14.8 and the last from 24.15; for the gate at 1 it goes from 4.6 to
      // 1.3.
      person(world, [gate + (i % 2) * 1.2 + (12 - t) * (gate > 9 ? -0.85 : 0.3) + chance.near(0.3), 0, z + chance.near(0.6)], {
        pose: i % 3 ? 'walk' : 'attend', turn: 90, dress: 'robe', colour: t < 5 ? '#33587a' : '#b0301e', badge: true, head: 'wusha',
      }, chance)
    }
  }
  world.put({ at: [-3.65, 0, 8.3], turn: -22 }, () => elephant(world, 2.75, { hide: oldStone('#8f8a88'), saddle: '#c0341f', takes: true, cell: 0.019 }))
  const keeper = near(world, [0.16, 0, 5.5], {
    face: await likeness('the elephant keeper', { build: 'broad', skin: 'dark', beard: 'droop', age: 46, mood: 'gentle', marks: [] }), turn: 202, height: 1.7,
    hat: { kind: 'felt', colour: '#8b3a2c', tassel: '#e0b04a' }, dress: { cut: 'coat', colour: '#b9822f', collar: '#2f2622', sash: '#8f2a20' },
    hands: [{ at: [0.3, 0.8, 0.08], grip: 'cup', way: [1, 0.2, 0], palm: [0, 1, 0] }, { at: [0.16, 0.56, -0.08], grip: 'hold', way: [0.5, 0.1, 0.6], palm: [0, 0, 1] }],
  }, chance)
  // sugar cane: one piece on his palm, the bundle under his arm
  const [x, y, z] = keeper.left
  // The hands are listed left, then right: the left is cupped with its palm up, and this piece
  // lies a few hundredths above it.
  tube(world, [[x - 0.2, y + 0.05, z - 0.02], [x + 0.1, y + 0.035, z]], 0.018, plain('#8fa05a'), { sides: 8 })
  const [a, b, c] = keeper.right
  for (let i = 0; i < 7; i++) {
    const [u, v] = [chance.near(0.035), chance.near(0.035)]
    // Each cane runs from behind, through the right hand, to the front. Its small shift v counts
    // double at the front end, so the bundle is close at the hand and spreads towards the tips.
    tube(world, [[a - 0.5 + u, b - 0.2 + v, c - 0.06], [a + 0.1, b + 0.02 + v, c + u], [a + 0.62 + chance.near(0.06), b + 0.24 + v * 2, c + 0.14 + u]], 0.015, plain(chance.pick(['#8fa05a', '#7a8f4e', '#a58a4c'])), { sides: 7 })
  }
  const guard = person(world, [4.4, 0, 15.6], { pose: 'guard', turn: 250, dress: 'coat', colour: '#c9913a', head: 'helmet' }, chance)
  pole(world, guard.right, { below: 0.9, above: 1.5, tip: 'blade' })
  return compose(world, sky, undefined, { edge: 0.2 })
}
