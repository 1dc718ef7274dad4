// 孝陵告竣: autumn on the spirit way. Stone beasts keep watch, and an old man sweeps red leaves.
import { seeded } from '../../ink/random.mjs'
import { compose } from '../compose.mjs'
import { person } from '../figures/person.mjs'
import { light } from '../light/tones.mjs'
import { World } from '../light/world.mjs'
import { camel, elephant, stoneHorse } from '../parts/beasts.mjs'
import { lion } from '../parts/bronze.mjs'
import { hall } from '../parts/halls.mjs'
import { land } from '../parts/land.mjs'
import { grass } from '../parts/plants.mjs'
import { dab, leafyTree, pine } from '../parts/trees.mjs'
import { gateBlock } from '../parts/walls.mjs'
import { tube } from '../shapes/solids.mjs'
import { plain } from '../stuff/cloth.mjs'
import { ground } from '../stuff/land.mjs'
import { Wash } from '../wash.mjs'

export default function xiaoling() {
  const chance = seeded('wk_xiaoling')
  const sky = new Wash()
    .sky('#8fb0bf', '#f6e3bd', { torn: 0.35, horizon: 260 })
    .range({ foot: 270, height: 170, breadth: 520, seed: 31, ink: '#7d7c6a', mineral: '#a07f5c', fade: 130, rough: 0.5, strength: 0.75 })
  const world = new World(
    { eye: [0, 4.2, 0], lens: 1700, horizon: 206 },
    {
      from: [-0.76, 0.46, -0.36], sun: light('#ffdca0', 1.15), sky: light('#b7c4cc', 0.5), ground: light('#c09a6a', 0.34),
      air: { colour: '#ecd9b4', from: 60, deep: 330, most: 0.8 },
    },
  )
  const leaves = (spot) => {
    const path = Math.abs(spot.z - 41) < 2.1
    for (let k = 0; k < 3; k++) if (path) spot.colour[k] += ([216, 202, 172][k] - spot.colour[k]) * 0.8
  }
  land(world, [-160, 160, 14, 340], ground('#a3a064', {
    patches: [['#b98a4c', 0.4, 4], ['#bf7a48', 0.22, 0.7]], more: leaves,
  }), (_, z) => Math.min(6, Math.max(0, z - 62) * 0.1), 2.4)
  grass(world, chance, { count: 2600, area: [-22, 22, 30, 60], colours: ['#8f8a4c', '#a9985a', '#c2703a'], size: 0.26, where: (_, z) => Math.abs(z - 41) > 2.4 })

  for (const [x, build, high, turn] of [
    [-15.2, lion, 2.6, 0], [-9.6, camel, 3.2, 0], [-2.6, elephant, 3.5, 0], [5, stoneHorse, 2.5, 0], [10.6, camel, 3.2, 0], [17, elephant, 3.5, 0],
  ]) {
    world.put({ at: [x, 0, 45.4], turn }, () => build(world, high))
  }
  world.put({ at: [44, 5.8, 296] }, () => {
    gateBlock(world, { wide: 26, high: 9, deep: 12, arches: [[0, 4.4, 5.6]], colour: '#a0968a' })
    world.put({ at: [0, 9, 0] }, () => hall(world, { bays: 5, bay: 4, deep: 10, high: 4.4, tiers: 2, shape: 'gable' }))
  })
  const maple = ['#c0432a', '#d8682f', '#a5321f', '#e0923c', '#8f2c1e']
  for (const [x, z, high] of [
    [-19, 50, 9], [-12.4, 52, 8.6], [-5.8, 51, 9.4], [1.6, 53, 8.4], [8, 51, 9], [14.4, 53, 8.6], [21, 50, 9.4],
  ]) world.put({ at: [x, 0, z] }, () => leafyTree(world, high, chance, { greens: maple, size: 0.26, leaves: 60, forks: 4 }))
  for (let i = 0; i < 22; i++) {
    const [x, z] = [chance.near(64), chance.between(66, 120)]
    world.put({ at: [x, Math.min(6, (z - 62) * 0.1), z] }, () => (i % 2 ? pine(world, 10, chance, { pads: 7 }) : leafyTree(world, 9, chance, {
      greens: maple, size: 0.5, leaves: 30, forks: 3,
    })))
  }

  for (let i = 0; i < 420; i++) dab(world, [chance.near(13), 0.04, chance.between(25, 40)], [0, 1, 0], 0.17, plain(chance.pick(maple), { ink: 0 }), chance, 1)
  const sweeper = person(world, [0.9, 0, 40.7], { pose: 'dig', turn: 190, colour: '#6b6f68', head: 'cloth', beard: '#e6e0d4' }, chance)
  tube(world, [sweeper.right, [sweeper.left[0] - 0.35, 0.35, sweeper.left[2]]], 0.025, plain('#6b4f38'))
  tube(world, [[sweeper.left[0] - 0.3, 0.42, sweeper.left[2]], [sweeper.left[0] - 0.75, 0.04, sweeper.left[2]]], [0.04, 0.22], plain('#8a6d3c'), { sides: 7 })
  const officer = person(world, [-6.4, 0, 41], { pose: 'attend', turn: 4, dress: 'robe', colour: '#2f5a7a', head: 'wusha', badge: true, beard: '#4a403a' }, chance)
  for (const d of [-0.03, 0, 0.03]) tube(world, [
    [officer.left[0] + 0.06 + d, officer.left[1], officer.left[2]], [officer.left[0] + 0.06 + d * 2, officer.left[1] + 0.5, officer.left[2]],
  ], 0.01, plain('#8a3b2c'), { sides: 3 })
  for (const x of [-8, -9.4]) person(world, [x, 0, 40.8 + chance.near(0.5)], { pose: 'walk', turn: 2, colour: '#7d6c52', head: 'cloth' }, chance)

  return compose(world, sky, (airs) => {
    airs.mist(242, 36, 96, '#f2e2c0', 0.6, 3)
    airs.fall(chance, { count: 190, colour: '#c8442a', size: 1.7, alpha: 0.75 })
  }, { edge: 0.16 })
}
