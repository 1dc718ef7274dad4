// 虎丘塔告竣: full moon of the eighth month. On the flat rock one voice sings, and a thousand people keep still.
import { noise } from '../../ink/noise.mjs'
import { ease } from '../../ink/numbers.mjs'
import { seeded } from '../../ink/random.mjs'
import { compose } from '../compose.mjs'
import { person } from '../figures/person.mjs'
import { light } from '../light/tones.mjs'
import { World } from '../light/world.mjs'
import { sampan } from '../parts/boats.mjs'
import { lantern } from '../parts/lamps.mjs'
import { land } from '../parts/land.mjs'
import { pagoda } from '../parts/pagodas.mjs'
import { lakeRock } from '../parts/stone.mjs'
import { leafyTree, pine } from '../parts/trees.mjs'
import { tube } from '../shapes/solids.mjs'
import { brick } from '../stuff/built.mjs'
import { blend, plain } from '../stuff/cloth.mjs'
import { ground, water } from '../stuff/land.mjs'
import { Wash } from '../wash.mjs'

export default function huqiu() {
  const chance = seeded('wk_huqiu')
  const sky = new Wash()
    .sky('#16264a', '#5f7fa6', { torn: 0.4, horizon: 350 })
    .glow(400, 280, 330, '#c9dcf4', 0.6)
    .disc(400, 280, 38, '#fbf4dc', 0.97)
  const world = new World(
    { eye: [0, 2.7, 0], lens: 1680, horizon: 338 },
    {
      from: [-0.5, 0.62, -0.3], sun: light('#b9d0f4', 0.62), sky: light('#7f9ac8', 0.46), ground: light('#6a7a98', 0.2),
      air: { colour: '#6a86ac', from: 60, deep: 260, most: 0.75 },
    },
  )
  land(world, [-90, 90, 10, 48], water('#2f4a72', { light: '#dfeafc', calm: 0.85, swell: 0.8 }), () => 0, 1.4)
  const hill = (x, z) => 1.15 * ease(42.6, 43.6, z + 0.5 * noise(x, 2)) + 2 * ease(50, 112, z) * ease(120, 20, Math.abs(x - 9)) + 0.5 * noise(x / 5, z / 5) * ease(48, 60, z) - 0.5 * ease(43.6, 42.6, z)
  const rock = (spot) => { if (spot.z < 50.5) blend(spot.colour, [178, 172, 160], 0.85) }
  land(world, [-130, 130, 41, 190], ground('#6d7d5c', { rough: 0.9, patches: [['#566a50', 0.5, 5]], more: rock }), hill, 1.2)

  // the tower leans, and has leant for six hundred years
  world.put({ at: [9, hill(9, 136) - 0.7, 136], tip: 4.6 }, () => pagoda(world, {
    storeys: 7, radius: 3.9, high: 1.36, shrink: 0.925, wall: brick('#b9a288'), spire: 0.6, band: '#a3907a', lit: 1,
  }))
  for (let i = 0; i < 60; i++) {
    const [x, z] = [9 + chance.near(80), chance.between(60, 140)]
    // nothing stands before the tower or the moon
    if (Math.abs(x / z - 0.066) < 0.085 || Math.abs(x / z + 0.119) < 0.055) continue
    world.put({ at: [x, hill(x, z) - 0.1, z] }, () => (i % 3 ? leafyTree(world, 7, chance, {
      forks: 3, leaves: 40, size: 0.46, greens: ['#4a6650', '#5b7a5c', '#3b5546'],
    }) : pine(world, 7.6, chance, { pads: 7 })))
  }

  const on = (x, z) => [x, hill(x, z), z]
  // 曲会: one sings, one plays
  const stage = [1.4, 45.6]
  person(world, on(...stage), { pose: 'raise', turn: 250, dress: 'gown', colour: '#d8503c', under: '#f6ead0', head: 'lady', skin: '#f0cfae', height: 1.66 }, chance)
  const piper = person(world, on(3.1, 46), { pose: 'attend', turn: 225, dress: 'robe', colour: '#5d8096', head: 'scholar' }, chance)
  tube(world, [[piper.left[0] - 0.08, piper.left[1] + 0.27, piper.left[2] - 0.05], [piper.left[0] + 0.62, piper.left[1] + 0.2, piper.left[2] - 0.2]], 0.025, plain('#e0cd9c'))
  const tones = ['#5d7a96', '#8a7f86', '#a37a6c', '#6d8a80', '#b5a684', '#7d7096']
  for (let i = 0; i < 62; i++) {
    const side = i % 2 ? 1 : -1
    const x = stage[0] + side * (3.6 + (i >> 1) * 0.42 + chance.near(0.4)) + (side > 0 ? 1.4 : 0)
    const z = 44.5 + (i % 5) * 1.15 + chance.near(0.3)
    const woman = chance.chance(0.3)
    person(world, on(x, z), {
      pose: chance.pick(['kneel', 'kneel', 'squat', 'stand']), turn: side > 0 ? 180 : 0, dress: woman ? 'gown' : 'robe', colour: chance.pick(tones),
      under: '#cfc6bc', head: woman ? 'lady' : chance.pick(['scholar', 'bun', 'scholar']),
    }, chance)
  }
  const lamps = []
  const hang = (at, size = 0.5) => { world.put({ at }, () => lantern(world, { size, colour: '#e8742e', glow: 1.15 })); lamps.push(at) }
  for (const [x, z] of [[-0.2, 44.3], [4.6, 44.4], [-5.6, 46.6], [-10.8, 45], [9.8, 46.4], [14.6, 45]]) hang(on(x, z))
  for (const [x, z, turn] of [[-12.4, 37, 8], [-3, 34.4, 176], [8.6, 37.4, 5], [16, 34, 172]]) {
    world.put({ at: [x, 0, z], turn }, () => sampan(world, { long: 5.4 }))
    hang([x + (turn > 90 ? -1.7 : 1.7), 0.75, z - 0.2], 0.46)
    person(world, [x + (turn > 90 ? 1.9 : -1.9), 0.35, z], { pose: 'squat', turn, colour: '#54657a', head: 'straw' }, chance)
  }
  for (const at of lamps) world.lamp([at[0], at[1] + 0.4, at[2] - 0.45], '#ffa04c', 1.8, { size: 1.2, reach: 8, shadow: false })
  for (const [x, z, high] of [
    [-17, 45, 2.2], [19, 45.4, 2.4],
  ]) world.put({ at: on(x, z) }, () => lakeRock(world, { high, seed: x }))

  return compose(world, sky, (airs) => {
    airs.mist(340, 26, 74, '#9ab2d2', 0.45, 3)
    for (const at of lamps) airs.glow([at[0], at[1] + 0.25, at[2]], 1.3, '#ff9a44', 0.5)
  }, { edge: 0.28 })
}
