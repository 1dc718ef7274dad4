// 午门: the drum has sounded. Between the elephants of the guard the court files in through the side gates; the middle one is the emperor's.
import { seeded } from '../../ink/random.mjs'
import { compose } from '../compose.mjs'
import { person } from '../figures/person.mjs'
import { light } from '../light/tones.mjs'
import { World } from '../light/world.mjs'
import { elephant, oldStone } from '../parts/beasts.mjs'
import { pole } from '../parts/carts.mjs'
import { hall } from '../parts/halls.mjs'
import { land } from '../parts/land.mjs'
import { gateBlock } from '../parts/walls.mjs'
import { paving, roofShadow } from '../stuff/land.mjs'
import { Wash } from '../wash.mjs'

export default function dachaoAtTheGate() {
  const chance = seeded('dachao_men')
  const sky = new Wash().sky('#86a9b8', '#f4dcb4', { torn: 0.45, horizon: 260 }).glow(160, 200, 520, '#ffdc9c', 0.7)
  const world = new World(
    { eye: [0, 5, 0], lens: 1600, horizon: 190 },
    {
      from: [-0.75, 0.42, -0.5], sun: light('#ffdfa8', 1.2), sky: light('#b8c6d4', 0.5), ground: light('#d0a878', 0.28),
      air: { colour: '#f0d8b0', from: 62, deep: 170, most: 0.6 },
    },
  )
  land(world, [-90, 90, 12, 170], paving('#cdbb9c', { slab: 1.5, more: roofShadow({ x: -2, half: 12, near: 22.5, far: 33, slant: 0.3 }) }), undefined, 2)
  world.put({ at: [0, 0, 92] }, () => {
    gateBlock(world, { colour: '#a8412f', lean: 0.5, high: 9, band: '#e0d2b4', wide: 58, deep: 14, merlons: false, arches: [[-11, 4.4, 5.4], [0, 5.4, 6.6], [11, 4.4, 5.4]] })
    world.put({ at: [0, 9, 0] }, () => hall(world, { bays: 9, bay: 4, deep: 9, high: 4.6, tiers: 2 }))
  })
  for (const side of [-1, 1]) {
    world.put({ at: [side * 38, 0, 82], turn: side * 90 }, () => gateBlock(world, { colour: '#a8412f', lean: 0.5, high: 9, band: '#e0d2b4', wide: 34, deep: 12, arches: [], merlons: false }))
    world.put({ at: [side * 38, 9, 72] }, () => hall(world, { bays: 3, bay: 3, deep: 9, high: 4, shape: 'point' }))
  }
  for (const side of [-1, 1]) {
    world.put({ at: [side * 4.9, 0, 54], turn: side > 0 ? 190 : -10 }, () => elephant(world, 3.3, { hide: oldStone('#97918c'), saddle: '#c0341f' }))
    const keeper = person(world, [side * 1.25, 0, 52.6], { pose: 'guard', turn: 270, dress: 'coat', colour: '#c9913a', head: 'helmet' }, chance)
    pole(world, keeper.right, { below: 0.9, above: 1.5, tip: 'blade' })
    for (let i = 0; i < 20; i++) {
      const t = Math.floor(i / 2)
      person(world, [side * (9.4 + (i % 2) * 1.6 + t * 0.2 + chance.near(0.3)), 0, 48 + t * 3.5 + chance.near(0.6)], {
        pose: i % 3 ? 'walk' : 'attend', turn: 90, dress: 'robe', colour: t < 4 ? '#33587a' : '#b0301e', head: 'wusha',
      }, chance)
    }
  }
  return compose(world, sky, undefined, { edge: 0.2 })
}
