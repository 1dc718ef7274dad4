// 都江堰告竣: the Fish's Mouth lies in the Min river again and parts it in two. They set the last stones on its nose.
import { clouds, noise } from '../../ink/noise.mjs'
import { clamp, ease, lerp } from '../../ink/numbers.mjs'
import { seeded } from '../../ink/random.mjs'
import { compose } from '../compose.mjs'
import { person } from '../figures/person.mjs'
import { light } from '../light/tones.mjs'
import { World } from '../light/world.mjs'
import { hall } from '../parts/halls.mjs'
import { banner } from '../parts/insignia.mjs'
import { land } from '../parts/land.mjs'
import { leafyTree, pine } from '../parts/trees.mjs'
import { ball, tube } from '../shapes/solids.mjs'
import { brick } from '../stuff/built.mjs'
import { blend, once, plain } from '../stuff/cloth.mjs'
import { ground, water } from '../stuff/land.mjs'
import { Wash } from '../wash.mjs'

const NOSE = 34 // how far away the river parts
const TOP = 1.36 // the mole above the water

export default function dujiangyan() {
  const chance = seeded('wk_dujiangyan')
  const sky = new Wash()
    .sky('#5b98c0', '#edf1e4', { torn: 0.5, horizon: 200 })
    .range({ foot: 190, height: 160, breadth: 300, seed: 73, ink: '#7f9dba', mineral: '#fbfdfd', fade: 150, rough: 0.45, strength: 0.95 })
    .range({ foot: 196, height: 66, breadth: 340, seed: 75, ink: '#5d8078', mineral: '#6f9a7c', fade: 60, rough: 0.5, strength: 0.85 })
  const world = new World(
    { eye: [0, 5.3, 0], lens: 1600, horizon: 152 },
    {
      from: [-0.6, 0.62, -0.3], sun: light('#fff4d8', 1.1), sky: light('#b9d3e0', 0.56), ground: light('#a9b898', 0.32),
      air: { colour: '#dbe8e6', from: 90, deep: 240, most: 0.8 },
    },
  )
  // the mole: a point towards us, from which it widens
  const half = (z) => 13 * (1 - Math.exp(-Math.max(0, z - NOSE) / 27)) + 0.8 * ease(NOSE - 1.2, NOSE + 0.4, z)
  const beside = (x, z) => Math.abs(x) - half(z)
  const flow = water('#2a8a96', { light: '#a4dcd6', calm: 0.1, swell: 0.42, flow: [0.12, 1] })
  const river = {
    ...flow,
    paint(spot) {
      flow.paint(spot)
      // white water along both flanks, and a wave before the nose
      const off = spot.z > NOSE - 1 ? beside(spot.x, spot.z) : Math.hypot(spot.x, (spot.z - NOSE + 1) * 1.4)
      const churn = clouds(spot.x * 1.2, spot.z * 0.4, 4)
      blend(spot.colour, [244, 255, 251], clamp(ease(3.2, 0.2, off) * (churn * 3 - 0.5)))
    },
  }
  land(world, [-150, 150, 10, 260], river, () => 0, 2.5)
  const cobbles = (spot) => {
    const stone = noise(Math.floor(spot.x * 2.2 + noise(spot.x, spot.z)) * 3.7, Math.floor(spot.z * 1.6) * 2.3)
    blend(spot.colour, stone > 0.5 ? [236, 226, 200] : [150, 138, 112], Math.abs(stone - 0.5) * 0.9 * clamp(0.09 / spot.size))
    // farther back it has long been an island
    blend(spot.colour, [134, 164, 98], ease(54, 64, spot.z + 12 * (clouds(spot.x / 5, spot.z / 7, 3) - 0.5)) * 0.9)
  }
  // its outline, from far on the left round the nose to far on the right
  const round = (out) => Array.from({ length: 61 }, (_, i) => {
    const [side, along] = [Math.sign(i - 30), Math.abs(i - 30)]
    const z = NOSE - 0.7 - out + along ** 1.5 * 0.7
    return [side * (half(z + out) + out), z]
  })
  const [foot, rim] = [round(0.2), round(-0.5)]
  world.bent(24, 30, (s, t) => {
    const [x, z] = rim[30 + Math.round(t * 30)]
    return [x * (2 * s - 1), TOP, z]
  }, ground('#d6c9a8', { rough: 0.7, more: cobbles }))
  // a slope of stones all round, and at its foot 竹笼: long bamboo baskets full of more
  world.bent(60, 6, (s, t) => {
    const i = Math.round(s * 60)
    return [lerp(foot[i][0], rim[i][0], t), lerp(-0.1, TOP, t), lerp(foot[i][1], rim[i][1], t)]
  }, brick('#c3baa4', { wide: 0.62, high: 0.4 }), { mark: (s, t) => [Math.sign(s - 0.5) * Math.abs(s * 60 - 30) ** 1.5 * 0.8, t * 1.6] })
  const cage = once('cage', () => ({
    colour: '#b0a07a',
    paint(spot) {
      const net = Math.abs(Math.sin(spot.u * 24 + spot.v * 15)) * Math.abs(Math.sin(spot.u * 24 - spot.v * 15))
      for (let k = 0; k < 3; k++) spot.colour[k] *= 0.62 + net * 0.7
    },
  }))
  tube(world, round(0.42).map(([x, z]) => [x, 0.08, z]), 0.2, cage, { sides: 9, steps: 2 })

  const man = (x, z, who) => person(world, [x, TOP, z], {
    colour: chance.pick(['#3f678a', '#7d6c52', '#8a5a48', '#4d7a62']), head: chance.pick(['straw', 'cloth', 'bun']), ...who,
  }, chance)
  // the last basket, on three shoulders
  const bearers = [0, 1, 2].map((i) => man(0.3 + i * 1.25, 42.4, { pose: 'carry', turn: 180 }))
  const [first, , last] = bearers.map(({ shoulder: [x, y, z] }) => [x, y + 0.1, z + 0.34])
  tube(world, [[first[0] - 0.7, first[1], first[2]], [last[0] + 0.6, last[1], last[2]]], 0.24, cage, { sides: 9 })
  man(-0.7, 38.2, { pose: 'dig', turn: 0 })
  man(1.2, 38, { pose: 'squat', turn: 190 })
  man(-1.5, 41.6, { pose: 'cheer', turn: 350 })
  man(-3.4, 43.4, { pose: 'point', turn: 350, dress: 'robe', colour: '#c2301c', head: 'wusha', badge: true, height: 1.76 })
  world.put({ at: [-4.4, TOP, 47] }, () => banner(world, { high: 3.4, wide: 2.2, tall: 1.4, colour: '#c8341f', border: '#d9a53c', wind: -1 }))

  for (let i = 0; i < 26; i++) {
    const z = 74 + i * 2.4
    const x = chance.near(0.8) * half(z)
    world.put({ at: [x, TOP - 0.1, z] }, () => (i % 3 ? leafyTree(world, 6.5, chance, { forks: 3, leaves: 30, size: 0.55 }) : pine(world, 7, chance, { pads: 7 })))
  }

  // a raft brings more of the stones
  world.put({ at: [-6.6, 0, 25.6], turn: 14 }, () => {
    for (let i = 0; i < 8; i++) {
      const z = (i - 3.5) * 0.22
      const bamboo = plain(chance.pick(['#b89a5c', '#a88a50', '#c4a868']))
      tube(world, [[-2.3 + chance.near(0.2), 0.05, z], [2.2, 0.08, z], [2.8, 0.34, z]], 0.11, bamboo, { sides: 7 })
    }
    // two rows, and four on top
    for (let i = 0; i < 16; i++) {
      const at = i < 12 ? [-0.9 + (i % 6) * 0.3, 0.26, i < 6 ? -0.2 : 0.2] : [-0.6 + (i % 6) * 0.3, 0.5, 0]
      ball(world, at, 0.2 + chance.near(0.03), plain(chance.pick(['#b9b3a4', '#a39d90', '#cbc4b2'])), { sides: 8, high: 0.16 })
    }
  })
  const [hx, hy, hz] = person(world, [-8.2, 0.18, 25.2], { pose: 'push', turn: 14, colour: '#3f678a', head: 'straw' }, chance).right
  tube(world, [[hx - 1.7, hy - 1.3, hz - 0.3], [hx + 0.9, hy + 0.7, hz + 0.1]], 0.035, plain('#b89a5c'), { sides: 5 })

  // both banks
  const bank = (x, z) => {
    const off = Math.abs(x + 3) - 12 - 0.12 * z - 3 * noise(z / 14, x > 0 ? 3 : 8)
    return -1 + 2.2 * ease(-3, 3.4, off) + 16 * ease(2, 50, off) * (0.5 + 0.7 * noise(x / 24, z / 24))
  }
  const shore = (spot) => blend(spot.colour, [206, 194, 160], ease(2, 1.2, spot.y))
  land(world, [-150, 150, 30, 230], { ...ground('#86a468', { rough: 0.8, patches: [['#5f8058', 0.6, 8]], more: shore }), noShadow: true }, bank, 2)
  for (let i = 0; i < 90; i++) {
    const [x, z] = [chance.near(70), chance.between(60, 170)]
    if (bank(x, z) < 2.4 || (x > 30 && x < 60 && z < 152)) continue
    world.put({ at: [x, bank(x, z) - 0.2, z] }, () => (i % 2 ? pine(world, 9, chance, { pads: 7 }) : leafyTree(world, 8, chance, { forks: 3, leaves: 30, size: 0.6 })))
  }
  world.put({ at: [46, bank(46, 146) - 2.4, 146], turn: 12 }, () => hall(world, { bays: 5, bay: 3.4, deep: 8, high: 4, tiers: 2, shape: 'gable', tile: '#4b5a58' }))

  // 安澜桥: the rope bridge behind, from pier to pier
  const [far, span] = [104, 24]
  const deck = (x) => 3.9 + 1.5 * Math.abs(Math.cos((x / span) * Math.PI)) ** 1.2
  const rope = (z, up) => Array.from({ length: 49 }, (_, i) => [-48 + i * 2, deck(-48 + i * 2) + up, z])
  for (const z of [far, far + 1.8]) for (const up of [0, 1.05]) {
    tube(world, rope(z, up), 0.08, plain('#6b5238', { noShadow: true }), { sides: 4, soft: false })
  }
  world.bent(48, 1, (s, t) => [-48 + s * 96, deck(-48 + s * 96), far + t * 1.8], plain('#a98a5c', { noShadow: true }))
  for (let x = -48; x <= 48; x += span) {
    for (const z of [far - 0.3, far + 2.1]) tube(world, [[x - 0.4, -1, z], [x, 8.4, z]], 0.3, plain('#7d6248'), { sides: 7 })
    tube(world, [[x, 8.2, far - 0.6], [x, 8.2, far + 2.4]], 0.24, plain('#7d6248'))
  }
  return compose(world, sky, undefined, { edge: 0.14 })
}
