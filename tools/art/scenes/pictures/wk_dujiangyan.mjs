// 都江堰告竣: snow on the mountains, the Min river at the Fish's Mouth. They set the last tripod, and the water parts.
import { noise } from '../../ink/noise.mjs'
import { ease, lerp } from '../../ink/numbers.mjs'
import { seeded } from '../../ink/random.mjs'
import { compose } from '../compose.mjs'
import { person } from '../figures/person.mjs'
import { light } from '../light/tones.mjs'
import { World } from '../light/world.mjs'
import { hall } from '../parts/halls.mjs'
import { banner } from '../parts/insignia.mjs'
import { land } from '../parts/land.mjs'
import { leafyTree, pine } from '../parts/trees.mjs'
import { tube, } from '../shapes/solids.mjs'
import { once, plain } from '../stuff/cloth.mjs'
import { ground, torrent, water } from '../stuff/land.mjs'
import { Wash } from '../wash.mjs'

export default function dujiangyan() {
  const chance = seeded('wk_dujiangyan')
  const sky = new Wash()
    .sky('#5b98c0', '#edf1e4', { torn: 0.5, horizon: 296 })
    .range({ foot: 260, height: 205, breadth: 300, seed: 73, ink: '#7f9dba', mineral: '#fbfdfd', fade: 230, rough: 0.45, strength: 0.95 })
    .range({ foot: 268, height: 80, breadth: 340, seed: 75, ink: '#5d8078', mineral: '#6f9a7c', fade: 70, rough: 0.5, strength: 0.85 })
  const world = new World(
    { eye: [0, 6.3, 0], lens: 1680, horizon: 222 },
    {
      from: [-0.55, 0.68, -0.4], sun: light('#fff4d8', 1.08), sky: light('#b9d3e0', 0.56), ground: light('#a9b898', 0.32),
      air: { colour: '#dbe8e6', from: 70, deep: 190, most: 0.85 },
    },
  )
  land(world, [-150, 150, 12, 260], water('#2f8f98', { light: '#effaf6', calm: 0.35, swell: 1.1 }), () => 0, 2.5)

  // the long mole that divides the river, its nose towards the left where the water comes from
  const half = (x) => 3.1 * ease(-5.4, 1, x) ** 0.6
  const mole = (x, z) => lerp(-1.2, 1.35 + 0.12 * noise(x * 2, z * 2), ease(0.5, -0.9, Math.abs(z - 46 - 0.05 * x) - half(x) + 0.3 * noise(x, z)))
  land(world, [-7, 46, 40, 54], ground('#b3ab94', { rough: 1.2, patches: [['#8f9a6c', 0.25, 2]] }), mole, 0.4)
  for (const side of [-1, 1]) {
    const flow = torrent('#3f9aa0', { foam: '#f4fffb', dark: '#1f6a74', long: 22 })
    world.bent(8, 40, (s, t) => {
      const x = lerp(-6.6, 24, t)
      return [x, 0.05 + 0.14 * noise(x * 2, s * 4), 46 + 0.05 * x + side * (half(x) + 0.2 + s * (0.8 + 1.6 * ease(0, 0.5, t)))]
    }, { ...flow }, { mark: (s, t) => [0.3 + s * 0.6, t] })
  }

  // 竹笼: bamboo baskets full of stones, laid like scales round the nose
  const cage = once('cage', () => ({
    colour: '#a9946a',
    paint(spot) {
      const net = Math.abs(Math.sin(spot.u * 24 + spot.v * 15)) * Math.abs(Math.sin(spot.u * 24 - spot.v * 15))
      for (let k = 0; k < 3; k++) spot.colour[k] *= 0.62 + net * 0.7
    },
  }))
  for (let i = 0; i < 15; i++) {
    const a = (i / 14 - 0.5) * 3.5
    const [x, z] = [0.6 - Math.cos(a) * 4.9, 46 + Math.sin(a) * 3.6]
    tube(world, [[x, 0.25, z], [x + Math.cos(a) * 3.1, 1.25, z - Math.sin(a) * 1.9]], 0.36, cage, { sides: 9 })
  }
  // 杩槎: tripods of logs that hold the water back while they work
  for (const [x, z] of [[-8.6, 43.2], [-11, 42.4], [-13.4, 41.7], [-15.8, 41]]) {
    const top = [x, 3.1, z]
    for (const [dx, dz] of [[-1, -0.7], [1, -0.6], [0, 1.2]]) tube(world, [
      [x + dx, -0.4, z + dz], [top[0] - dx * 0.12, top[1] + 0.25, top[2] - dz * 0.12],
    ], 0.1, plain('#a07a4c'), { sides: 6 })
    tube(world, [[x - 0.75, 0.9, z - 0.5], [x + 0.75, 0.9, z - 0.45]], 0.07, plain('#a07a4c'))
  }
  tube(world, [[-16.8, 1.05, 40.3], [-7.4, 1.05, 42.9]], 0.08, plain('#8a6a44'))

  const man = (x, z, who) => person(world, [x, Math.max(0.1, mole(x, z)), z], {
    colour: chance.pick(['#4f6f86', '#7d6c52', '#8a5a48', '#5d7a62']), head: chance.pick(['straw', 'cloth', 'bun']), ...who,
  }, chance)
  // the last one goes up on a rope
  const pole = [[2.6, 1.3, 45], [0.4, 4.2, 45.2]]
  tube(world, pole, 0.1, plain('#a07a4c'))
  tube(world, [[-0.8, 1.25, 44.2], pole[1]], 0.1, plain('#a07a4c'))
  const hands = []
  for (let i = 0; i < 6; i++) hands.push(man(5 + i * 1.15, 44.9 + (i % 2) * 0.4, { pose: 'haul', turn: 180 }).left)
  tube(world, [pole[1], ...hands], 0.03, plain('#e0cd9c'), { sides: 4 })
  man(-0.2, 46.4, { pose: 'push', turn: 0 })
  man(1.3, 46.8, { pose: 'cheer', turn: 200 })
  man(13.4, 45.6, { pose: 'point', turn: 182, dress: 'robe', colour: '#b8301c', head: 'wusha', badge: true })
  world.put({ at: [14.6, mole(14.6, 46), 46] }, () => banner(world, { high: 4.2, wide: 1.9, tall: 1.4, colour: '#c8341f', border: '#d9a53c', wind: -1 }))
  for (const x of [16.4, 18.6]) man(x, 46, { pose: 'burden', turn: 180 })
  for (const [x, z] of [[-10, 42.3], [-14.7, 40.9]]) person(world, [x, 1.05, z], { pose: 'squat', turn: 20, colour: '#7d6c52', head: 'straw' }, chance)

  // 安澜桥: the rope bridge behind, from pier to pier
  const deck = (x) => 5 + 1.5 * (1 - Math.abs(Math.sin((x / 22) * Math.PI)) ** 1.2)
  for (const z of [77.2, 79]) for (const up of [0, 1.05]) tube(world, Array.from({ length: 71 }, (_, i) => [-70 + i * 2, deck(-70 + i * 2) + up, z]), 0.07, plain('#6b5238'), { sides: 4, soft: false })
  world.bent(70, 1, (s, t) => [-70 + s * 140, deck(-70 + s * 140), 77.2 + t * 1.8], plain('#a98a5c'))
  for (let x = -66; x <= 66; x += 22) {
    for (const z of [76.9, 79.3]) tube(world, [[x - 0.4, -1, z], [x, 8.4, z]], 0.26, plain('#7d6248'), { sides: 7 })
    tube(world, [[x, 8.2, 76.6], [x, 8.2, 79.6]], 0.2, plain('#7d6248'))
  }
  for (const [x, turn] of [
    [-13, 0], [-10.6, 0], [3, 180], [17, 0], [19, 0],
  ]) person(world, [x, deck(x), 78.1], { pose: 'carry', turn, colour: '#5d6a72', head: 'straw' }, chance)

  const slope = (x, z) => 8 * ease(100, 170, z + 0.22 * Math.abs(x)) * (0.6 + 0.6 * noise(x / 40, z / 30)) - 0.8 + 2 * ease(96, 102, z)
  land(world, [-170, 170, 94, 220], ground('#7f9c66', { rough: 0.8, patches: [['#5f8058', 0.6, 8]] }), slope, 4)
  world.put({ at: [30, slope(30, 122), 122] }, () => hall(world, { bays: 5, bay: 3.4, deep: 8, high: 4, tiers: 2, shape: 'gable', tile: '#4b5a58' }))
  for (let i = 0; i < 26; i++) {
    const [x, z] = [chance.near(90), chance.between(101, 122)]
    if (Math.abs(x - 28) < 13) continue
    world.put({ at: [x, slope(x, z), z] }, () => (i % 2 ? pine(world, 9, chance, { pads: 7 }) : leafyTree(world, 8, chance, { forks: 3, leaves: 30, size: 0.6 })))
  }
  return compose(world, sky, (airs) => airs.mist(258, 24, 92, '#eef5ee', 0.5, 3), { edge: 0.14 })
}
