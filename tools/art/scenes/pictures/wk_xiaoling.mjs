// 孝陵告竣: autumn on the spirit way. Stone beasts keep watch, and an old man sweeps red leaves.
import { seeded } from '../../ink/random.mjs'
import { compose } from '../compose.mjs'
import { person } from '../figures/person.mjs'
import { light } from '../light/tones.mjs'
import { World } from '../light/world.mjs'
import { camel, elephant, stoneHorse, stoneLion } from '../parts/beasts.mjs'
import { hall } from '../parts/halls.mjs'
import { land } from '../parts/land.mjs'
import { grass } from '../parts/plants.mjs'
import { dab, leafyTree, pine } from '../parts/trees.mjs'
import { gateBlock } from '../parts/walls.mjs'
import { tube } from '../shapes/solids.mjs'
import { plain } from '../stuff/cloth.mjs'
import { ground, leafShadow } from '../stuff/land.mjs'
import { Wash } from '../wash.mjs'

export default function xiaoling() {
  const chance = seeded('wk_xiaoling')
  const sky = new Wash()
    .sky('#8fb0bf', '#f6e3bd', { torn: 0.35, horizon: 290 })
    .range({ foot: 305, height: 170, breadth: 520, seed: 31, ink: '#7d7c6a', mineral: '#a07f5c', fade: 130, rough: 0.5, strength: 0.75 })
  const world = new World(
    { eye: [2.2, 2.5, 0], turn: 3.5, lens: 1560, horizon: 262 },
    {
      from: [-0.8, 0.44, -0.2], sun: light('#ffdca0', 1.2), sky: light('#b7c4cc', 0.52), ground: light('#c09a6a', 0.36),
      air: { colour: '#f0dcb6', from: 44, deep: 250, most: 0.8 },
    },
  )
  const tree = leafShadow({ far: 18 })
  const way = (spot) => {
    const on = Math.min(1, Math.max(0, (3.4 - Math.abs(spot.x)) * 2)) * 0.85
    for (let k = 0; k < 3; k++) spot.colour[k] += ([222, 208, 178][k] - spot.colour[k]) * on
    tree(spot)
  }
  land(world, [-110, 110, 8, 300], ground('#a3a064', { patches: [['#b98a4c', 0.4, 4], ['#bf7a48', 0.22, 0.7]], more: way }), undefined, 2.4)
  grass(world, chance, { count: 2000, area: [-24, 24, 14, 70], colours: ['#8f8a4c', '#a9985a', '#c2703a'], size: 0.26, where: (x) => Math.abs(x) > 3.8 })

  // they stand in pairs and look at whoever passes between them; the last two kneel
  const kneeling = (_, high) => elephant(world, high, { kneels: true })
  for (const [i, [build, high]] of [[elephant, 3.7], [camel, 3.2], [stoneHorse, 2.9], [stoneLion, 3], [camel, 3.2], [kneeling, 3.9]].entries()) {
    for (const side of [-1, 1]) world.put({ at: [side * 6.8, 0, 31 + i * 11], turn: side < 0 ? -16 : 196 }, () => build(world, high))
  }
  // at the end of the way the red gate
  world.put({ at: [0, 0, 215] }, () => {
    gateBlock(world, { wide: 34, high: 8, deep: 12, arches: [[-9, 4, 5], [0, 5, 6], [9, 4, 5]], colour: '#b0523c' })
    world.put({ at: [0, 8, 0] }, () => hall(world, { bays: 7, bay: 4, deep: 11, high: 4.6, tiers: 2 }))
  })
  const maple = ['#c0432a', '#d8682f', '#a5321f', '#e0923c', '#8f2c1e']
  for (const [x, z, high] of [
    [-12.4, 25, 9.6], [13.2, 31, 9], [-11.4, 40, 9], [11.8, 47, 9.6], [-12.8, 55, 9.4], [12.4, 64, 9], [-11.8, 74, 9.6], [12.8, 84, 9.2],
  ]) world.put({ at: [x, 0, z] }, () => leafyTree(world, high, chance, { greens: maple, size: 0.28, leaves: 60, forks: 4 }))
  for (let i = 0; i < 30; i++) {
    const [x, z] = [(i % 2 ? 1 : -1) * chance.between(18, 46), chance.between(44, 130)]
    world.put({ at: [x, 0, z] }, () => (i % 3 ? pine(world, 10, chance, { pads: 7 }) : leafyTree(world, 9, chance, { greens: maple, size: 0.5, leaves: 30, forks: 3 })))
  }

  for (let i = 0; i < 420; i++) {
    const x = (i % 2 ? 1 : -1) * chance.between(0.4, 9)
    dab(world, [x, 0.04, chance.between(17, 56)], [0, 1, 0], 0.15, plain(chance.pick(maple), { ink: 0 }), chance, 1.7)
  }
  for (let i = 0; i < 46; i++) {
    const x = (i % 2 ? 1 : -1) * chance.between(2, 12)
    dab(world, [x, chance.between(0.6, 6.5), chance.between(24, 44)], [0, 1, 0], 0.17, plain(chance.pick(maple), { ink: 0 }), chance, 1.7)
  }
  const sweeper = person(world, [1.7, 0, 25.4], { pose: 'dig', turn: 190, colour: '#6b6f68', head: 'cloth', beard: '#e6e0d4' }, chance)
  tube(world, [sweeper.right, [sweeper.left[0] - 0.35, 0.35, sweeper.left[2]]], 0.025, plain('#6b4f38'))
  tube(world, [[sweeper.left[0] - 0.3, 0.42, sweeper.left[2]], [sweeper.left[0] - 0.75, 0.04, sweeper.left[2]]], [0.04, 0.22], plain('#8a6d3c'), { sides: 7 })
  for (let i = 0; i < 160; i++) dab(world, [0.3 + chance.near(0.7), 0.04 + chance.next() * 0.22, 25.2 + chance.near(0.6)], [chance.near(1), 1, chance.near(1)], 0.17, plain(chance.pick(maple), { ink: 0 }), chance, 1)
  // an official brings incense; he has sent his chair away and walks
  const officer = person(world, [-0.8, 0, 27.6], { pose: 'attend', turn: 60, dress: 'robe', colour: '#b0301e', head: 'wusha', badge: true }, chance)
  for (const d of [-0.03, 0, 0.03]) tube(world, [officer.left, [officer.left[0] + d, officer.left[1] + 0.5, officer.left[2]]], 0.01, plain('#8a3b2c'), { sides: 3 })
  for (const [x, z] of [[-2.1, 26.4], [-2.8, 27.6]]) person(world, [x, 0, z], { pose: 'walk', turn: 88, colour: '#5f6f78', head: 'cloth' }, chance)

  return compose(world, sky, (airs) => {
    airs.mist(274, 30, 80, '#f2e2c0', 0.36, 3)
  }, { edge: 0.16 })
}
