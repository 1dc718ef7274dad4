// 正阳门外: a pole longer than himself stands on a man's brow. Whoever was eating has forgotten to.
import { seeded } from '../../ink/random.mjs'
import { compose } from '../compose.mjs'
import { passer } from '../figures/folk.mjs'
import { person } from '../figures/person.mjs'
import { light } from '../light/tones.mjs'
import { World } from '../light/world.mjs'
import { yoke } from '../parts/carts.mjs'
import { table } from '../parts/furniture.mjs'
import { hall } from '../parts/halls.mjs'
import { house } from '../parts/houses.mjs'
import { land } from '../parts/land.mjs'
import { awning, bench, bowls, steamers } from '../parts/stalls.mjs'
import { leafyTree } from '../parts/trees.mjs'
import { gateBlock, rampart } from '../parts/walls.mjs'
import { ball, tube } from '../shapes/solids.mjs'
import { cloth, plain } from '../stuff/cloth.mjs'
import { paving } from '../stuff/land.mjs'
import { Wash } from '../wash.mjs'

export default function streetMarket() {
  const chance = seeded('street_market')
  const sky = new Wash().sky('#7fa6ba', '#f0e6cc', { torn: 0.5, horizon: 190 })
  const world = new World(
    { eye: [0, 2.3, 0], lens: 1500, horizon: 176 },
    {
      from: [-0.5, 0.75, -0.45], sun: light('#ffeccb', 1), sky: light('#c2d2da', 0.56), ground: light('#c0a988', 0.34),
      air: { colour: '#e6dcc6', from: 40, deep: 220, most: 0.75 },
    },
  )
  land(world, [-60, 60, 6, 170], paving('#bcab90', { slab: 1.1 }), undefined, 2)

  world.put({ at: [8, 0, 168] }, () => {
    gateBlock(world, { wide: 34, high: 11, deep: 16, arches: [[0, 5.4, 6.4]], colour: '#8f8a80' })
    world.put({ at: [0, 11, 0] }, () => hall(world, { bays: 7, bay: 3.6, deep: 10, high: 4, tiles: 2, tiers: 2, tile: '#4f6a58' }))
  })
  rampart(world, [[-90, 0, 172], [-9, 0, 172]], { high: 9, thick: 6, colour: '#8f8a80' })
  rampart(world, [[25, 0, 172], [110, 0, 172]], { high: 9, thick: 6, colour: '#8f8a80' })

  for (const [x, z, wide, high] of [[-17, 38, 10, 3.4], [-21, 54, 12, 4.6], [-24, 76, 14, 3.6], [17.5, 34, 10, 3.4], [22, 50, 12, 4.4], [26, 72, 14, 3.6]]) {
    world.put({ at: [x, 0, z] }, () => house(world, { wide, high, deep: 7, shop: z < 60, wall: '#b59c7c', wood: '#8a3d2a' }))
  }
  for (const [x, z] of [[-10.6, 44], [12.2, 58]]) world.put({ at: [x, 0, z] }, () => leafyTree(world, 7, chance, { size: 0.3, leaves: 30 }))

  // far off, the crowd of the road
  for (let i = 0; i < 34; i++) passer(world, [chance.near(9), 0, chance.between(30, 95)], { turn: chance.pick([90, 270, 0, 180]) }, chance)

  // the pole, and the man under it
  const man = person(world, [-1.2, 0, 17], { pose: 'cheer', turn: 320, colour: '#f0e3c6', under: '#a8301f', head: 'red', skin: '#c98f64' }, chance)
  const [x, y, z] = man.top
  tube(world, [[x, y, z], [x + 0.06, y + 2.42, z]], 0.04, plain('#7a4a2c'), { sides: 8 })
  world.bent(8, 14, (s, t) => [x + 0.09 + s * 0.46 + 0.05 * Math.sin(t * 7) + 0.12 * t, y + 2.05 - t * 1.55, z - 0.05 + 0.1 * Math.sin(t * 5 + s * 3)], cloth('#b8301c'))
  for (const k of [0, 1, 2]) ball(world, [x + 0.06, y + 2.12 + k * 0.13, z], 0.13 - k * 0.03, plain(k % 2 ? '#d9a53c' : '#2f7d80'), { sides: 10 })

  // the noodle stall: he holds the ladle, and looks up like the others
  world.put({ at: [-5, 0, 17.6] }, () => {
    awning(world, { wide: 3.2, deep: 1.8, high: 2.25, colour: '#d8c79c', stripe: '#5f7f86' })
    const top = table(world, { wide: 2.7, deep: 0.7, colour: '#8a5a38' })
    world.put({ at: [-0.75, top, 0], separate: false }, () => steamers(world))
    world.put({ at: [0.5, top, 0], separate: false }, () => bowls(world, 6, { wide: 1.3, fill: '#d9b46a' }))
  })
  person(world, [-4.7, 0, 18.5], { pose: 'raise', turn: 300, colour: '#7d8f96', head: 'cloth' }, chance)
  world.put({ at: [-3.4, 0, 16.1] }, () => bench(world))
  person(world, [-3.6, 0.04, 16.2], { pose: 'reach', turn: 30, colour: '#8a5a48', head: 'bun' }, chance)
  person(world, [-6.1, 0, 16.4], { pose: 'stand', turn: 20, dress: 'gown', colour: '#4f6f86', under: '#e6d6b4', head: 'matron' }, chance)

  // those who look on
  const watch = (px, pz, who) => person(world, [px, 0, pz], { pose: 'stand', turn: 180, colour: '#5d7a62', nod: -0.25, ...who }, chance)
  watch(1.5, 18.6, { pose: 'point', dress: 'robe', colour: '#6b5a72', head: 'scholar' })
  watch(2.5, 17.6, { dress: 'gown', colour: '#b0604a', under: '#e6d6b4', head: 'lady' })
  watch(1.9, 16.4, { height: 1.1, pose: 'cheer', colour: '#d9a53c', head: 'child', turn: 150 })
  watch(0.9, 16, { height: 1, pose: 'squat', colour: '#3f7d8a', head: 'child', turn: 140 })
  watch(3.7, 18.8, { colour: '#9a8a6a', head: 'straw' })
  const porter = watch(4.9, 17.2, { pose: 'carry', turn: 178, colour: '#7d6c52', head: 'cloth', nod: 0 })
  yoke(world, porter.shoulder, 178, { fill: '#6f8a4c' })
  watch(6.4, 20.2, { pose: 'attend', dress: 'robe', colour: '#4b6278', head: 'scholar' })
  watch(-1.9, 20.4, { turn: 290, colour: '#7d6c52', head: 'bun' })
  watch(0.2, 20.8, { turn: 250, dress: 'gown', colour: '#5d7a62', under: '#d9b0a0', head: 'matron' })
  return compose(world, sky, (airs) => {
    airs.smoke([-5.75, 1.5, 17.5], 1.6, 0.25, 0.8, { colour: '#e8e2d4', bright: '#fffaf0', wind: 0.25, thick: 0.5 })
  }, { edge: 0.16 })
}
