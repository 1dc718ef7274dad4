// 城破: the gate tower burns. Out of the gate run those who still can, over a banner that nobody picks up.
import { noise } from '../../ink/noise.mjs'
import { seeded } from '../../ink/random.mjs'
import { compose } from '../compose.mjs'
import { passer } from '../figures/folk.mjs'
import { horse } from '../figures/horse.mjs'
import { person } from '../figures/person.mjs'
import { light } from '../light/tones.mjs'
import { World } from '../light/world.mjs'
import { cart, sacks, yoke } from '../parts/carts.mjs'
import { hall } from '../parts/halls.mjs'
import { banner } from '../parts/insignia.mjs'
import { land } from '../parts/land.mjs'
import { bareTree } from '../parts/trees.mjs'
import { gateBlock, rampart } from '../parts/walls.mjs'
import { box, tube } from '../shapes/solids.mjs'
import { brick } from '../stuff/built.mjs'
import { plain } from '../stuff/cloth.mjs'
import { ground } from '../stuff/land.mjs'
import { Wash } from '../wash.mjs'

const GATE = 108

export default function wangguo() {
  const chance = seeded('wangguo')
  const sky = new Wash()
    .sky('#2a2230', '#b05a34', { torn: 0.95, horizon: 370 })
    .glow(600, 300, 560, '#ff9a4a', 0.7)
  const world = new World(
    { eye: [0, 2, 0], lens: 1600, horizon: 356 },
    {
      from: [0.1, 0.32, 1], sun: light('#ff8a48', 0.6), sky: light('#a07a7c', 0.62), ground: light('#7d4a34', 0.3),
      air: { colour: '#9a5234', from: 70, deep: 170, most: 0.8 },
    },
  )
  const rough = (x, z) => 0.3 * noise(x / 4, z / 4)
  land(world, [-110, 110, 10, 200], ground('#7d5f48', { patches: [['#4f3c30', 0.4, 5]] }), rough, 2)

  const stone = { colour: '#6d625a' }
  world.put({ at: [0, 0, GATE + 6] }, () => {
    gateBlock(world, { ...stone, wide: 30, high: 6, deep: 12, arches: [[0, 5, 5.6]], dark: '#a8421c' })
    world.put({ at: [0, 6, 0] }, () => hall(world, { bays: 5, bay: 4, deep: 9, high: 4, tiers: 2, tile: '#4a3a34', pillar: '#5a2418', lit: 1.5, dim: 0.5 }))
  })
  rampart(world, [[-120, 0, GATE + 8], [-15, 0, GATE + 6]], { ...stone, high: 4.8 })
  rampart(world, [[15, 0, GATE + 6], [33, 0, GATE + 6]], { ...stone, high: 4.8 })
  rampart(world, [[43, 0, GATE + 7], [120, 0, GATE + 10]], { ...stone, high: 4.8 })
  for (let i = 0; i < 60; i++) {
    const x = 38 + chance.near(8)
    box(world, [x, 0, GATE + 4 + chance.near(5)], [chance.between(0.6, 1.8), chance.between(0.4, 2.2), chance.between(0.6, 1.6)], brick('#6d625a'))
  }
  world.lamp([0, 3.4, GATE - 5], '#ff9040', 3.6, { size: 5, reach: 60 })
  world.lamp([0, 14, GATE - 6], '#ff7a34', 3, { size: 5, reach: 50, shadow: false })

  world.lamp([0, 5, 36], '#f0b088', 2.6, { size: 5, reach: 34, shadow: false })

  const flee = (x, z, who) => passer(world, [x, rough(x, z), z], {
    pose: chance.pick(['run', 'run', 'burden', 'run', 'stride']), turn: 270 - x * 3 + chance.near(14), ...who,
  }, chance, { women: 0.36, tones: ['#5d4a42', '#6d5848', '#4f5560', '#7a6248', '#6a4048'] })
  for (let i = 0; i < 52; i++) {
    const z = 47 + (i / 52) ** 1.1 * 58
    flee(chance.near(1) * (3 + (GATE - z) * 0.22), z)
  }
  flee(-4.6, 45.4, { pose: 'run', dress: 'gown', colour: '#8a4a52', head: 'loose' })
  flee(-3.7, 45, { pose: 'run', height: 1.05, head: 'child', colour: '#b5503a', dress: 'jacket' })
  const porter = flee(5.4, 46, { pose: 'carry', turn: 330, dress: 'jacket', head: 'cloth' })
  yoke(world, porter.shoulder, 330, { kind: 'bundle', fill: '#8a745c' })
  flee(2.5, 45.2, { pose: 'burden', turn: 285, dress: 'jacket' })
  // what stays behind
  world.put({ at: [11.2, 0.2, 47], turn: 200, tip: -9 }, () => cart(world, () => sacks(world, chance)))
  horse(world, [-12, 0.1, 50], { gait: 'rear', turn: 200, colour: '#3c3230' }, chance)
  person(world, [-7.9, 0.25, 45], { pose: 'lie', turn: 25, dress: 'coat', colour: '#7d3228', head: 'helmet' }, chance)
  world.put({ at: [-8.6, 0.1, 45.4], tip: 17 }, () => banner(world, {
    high: 4.6, wide: 2.5, tall: 1.8, colour: '#c8341f', border: '#d9a53c', torn: 0.5, wind: 1, blow: 0.55, seed: 4,
  }))
  for (let i = 0; i < 16; i++) {
    const [x, z] = [chance.near(15), chance.between(40, 58)]
    tube(world, [[x, 0, z], [x + 0.35, 0.85, z + 0.1]], [0.012, 0.03], plain('#3a2a22'), { sides: 3 })
  }
  world.put({ at: [17, 0, 46] }, () => bareTree(world, 8.5, chance, { forks: 6, colour: '#2a1f1c' }))

  return compose(world, sky, (airs) => {
    airs.smoke([2, 16, GATE + 8], 60, 20, 54, { colour: '#231b1c', bright: '#6a4034', lit: '#e0742f', wind: 0.5, thick: 0.95, seed: 3 })
    airs.smoke([-48, 5, GATE + 24], 52, 9, 34, { colour: '#2c2122', bright: '#7a4a38', lit: '#d0642c', wind: 0.4, thick: 0.9, seed: 7 })
    airs.smoke([52, 4, GATE + 30], 48, 8, 34, { colour: '#2c2122', bright: '#7a4a38', lit: '#d0642c', wind: 0.45, thick: 0.9, seed: 11 })
    for (const [x, y, high, wide] of [
      [-9.5, 6.4, 10, 6], [-3, 10.5, 10, 6], [2.5, 8.5, 12, 7], [9.4, 6.6, 10, 6], [0, 15, 8, 6],
    ]) airs.flame([x, y, GATE - 1], high, wide, { wind: 0.3, seed: x + 9 })
    for (const [x, z] of [[-48, GATE + 20], [52, GATE + 26]]) airs.flame([x, 3, z], 10, 9, { wind: 0.3, seed: x }).glow([x, 6, z], 26, '#ff7a30', 0.5)
    airs.glow([0, 11, GATE], 26, '#ff8a3a', 0.5).glow([0, 2, GATE], 9, '#ffa050', 0.4)
    airs.fall(chance, { count: 210, colour: '#ffb060', size: 1, alpha: 0.5 })
  }, { edge: 0.36 })
}
