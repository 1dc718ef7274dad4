// 晋祠告竣: under cypresses older than any dynasty they bring the first incense to the Holy Mother.
import { seeded } from '../../ink/random.mjs'
import { compose } from '../compose.mjs'
import { person } from '../figures/person.mjs'
import { light } from '../light/tones.mjs'
import { World } from '../light/world.mjs'
import { censer } from '../parts/furniture.mjs'
import { balustrade, hall } from '../parts/halls.mjs'
import { land } from '../parts/land.mjs'
import { lotus } from '../parts/plants.mjs'
import { cypress, leafyTree, pine } from '../parts/trees.mjs'
import { box, tube } from '../shapes/solids.mjs'
import { brick, marble } from '../stuff/built.mjs'
import { plain } from '../stuff/cloth.mjs'
import { ground, paving, water } from '../stuff/land.mjs'
import { Wash } from '../wash.mjs'

const BRIDGE = 2.3
const HALL = 92

export default function jinci() {
  const chance = seeded('wk_jinci')
  const sky = new Wash()
    .sky('#6aa6c4', '#fff2c8', { torn: 0.22, horizon: 380 })
    .range({ foot: 410, height: 250, breadth: 420, seed: 41, ink: '#5f7d6c', mineral: '#6f9a80', fade: 150, rough: 0.5, strength: 0.8 })
  const world = new World(
    { eye: [0, 6.2, 0], lens: 1400, horizon: 398 },
    {
      from: [-0.52, 0.74, -0.36], sun: light('#fff0c2', 1.2), sky: light('#a9c4b8', 0.46), ground: light('#9aa878', 0.3),
      air: { colour: '#dfe6c6', from: 95, deep: 200, most: 0.75 },
    },
  )
  land(world, [-80, 80, 30, 170], ground('#97a06a', { patches: [['#7d9058', 0.5, 5]] }), (_, z) => Math.max(0, z - 112) * 0.12 - (z < 53 ? 2 : 0), 1.5)
  land(world, [-60, 60, 12, 56], water('#5f8f84', { light: '#e6efdc', calm: 0.85, swell: 0.7 }), () => 0, 1.3)

  world.put({ at: [0, 0, HALL] }, () => {
    box(world, [0, -1, -12], [46, 1 + BRIDGE, 52], brick('#a9a592'), { top: paving('#c4b898') })
    world.put({ at: [0, BRIDGE, 0] }, () => {
      hall(world, { bays: 7, bay: 3.5, deep: 12, high: 5.2, tiers: 2, shape: 'gable', tile: '#3f7f66', pillar: '#b8452c', door: '#b0603c' })
      // wooden dragons wind round the pillars in front
      for (let i = 0; i <= 7; i++) {
        const x = (i / 7 - 0.5) * 24.5
        const coil = Array.from({ length: 26 }, (_, k) => [x + Math.cos(k * 0.75 + i) * 0.34, 0.5 + k * 0.135, -6 + Math.sin(k * 0.75 + i) * 0.34])
        tube(world, coil, (t) => 0.07 + 0.09 * Math.sin(t * 3.1), plain('#e0b44e'), { sides: 6, soft: false })
      }
    })
  })
  // 鱼沼飞梁: two bridges that cross over the fish pond
  const stone = marble('#cfc9b4')
  box(world, [0, BRIDGE - 0.3, 46.6], [5.4, 0.3, 17], stone, { top: paving('#d2c8ae', { slab: 0.8 }) })
  world.bent(40, 1, (s, t) => {
    const x = (s - 0.5) * 34
    return [x, BRIDGE - 1.5 * (Math.max(0, Math.abs(x) - 2.7) / 14.3) ** 1.3, 44.2 + t * 4.4]
  }, paving('#d2c8ae', { slab: 0.8 }), { mark: (s, t) => [s * 34, t * 4] })
  for (const side of [-1, 1]) {
    box(world, [side * 23, -1, 48], [13, 1 + BRIDGE - 1.45, 18], brick('#a9a592'), { top: paving('#c4b898') })
    for (const z of [44.2, 48.6]) {
      for (let i = 0; i < 8; i++) {
        const [a, b] = [2.7 + i * 1.8, 4.5 + i * 1.8]
        const at = (x) => BRIDGE - 1.5 * ((x - 2.7) / 14.3) ** 1.3
        tube(world, [[side * a, at(a) + 0.78, z], [side * b, at(b) + 0.78, z]], 0.07, stone, { sides: 5 })
        tube(world, [[side * a, at(a) + 0.35, z], [side * b, at(b) + 0.35, z]], 0.05, stone, { sides: 5 })
        box(world, [side * a, at(a) - 0.1, z], [0.2, 1.05, 0.2], stone)
        if (i % 2 && z < 45) tube(world, [[side * a, -0.8, z + 0.6], [side * a, at(a), z + 0.6]], 0.2, stone, { sides: 8 })
      }
    }
    balustrade(world, [[side * 2.6, 38.2], [side * 2.6, 44.2]], BRIDGE, { stone })
    balustrade(world, [[side * 2.6, 48.6], [side * 2.6, 55]], BRIDGE, { stone })
    for (const z of [39.6, 42.6]) tube(world, [[side * 2.2, -0.8, z], [side * 2.2, BRIDGE - 0.2, z]], 0.22, stone, { sides: 8 })
  }
  lotus(world, chance, [[-7.4, 50.6], [-11.6, 51.4], [7.8, 51.2], [12.4, 50.4]])
  for (const [x, z, high, lean] of [
    [-13.6, 53, 13, 0.42], [13.8, 53.4, 12.4, -0.2], [-20, 58, 18, 0.1], [20.6, 58, 16.5, -0.06], [-27, 72, 14, 0], [27, 74, 14, 0],
  ]) world.put({ at: [x, 0, z] }, () => cypress(world, high, chance, { lean }))

  // the wood behind the temple
  for (let i = 0; i < 34; i++) {
    const [x, z] = [(i % 2 ? 1 : -1) * chance.between(19, 66), chance.between(116, 158)]
    world.put({ at: [x, (z - 112) * 0.12, z] }, () => (i % 3 ? pine(world, 10, chance, { pads: 7 }) : leafyTree(world, 9, chance, { forks: 3, leaves: 34, size: 0.6 })))
  }

  const burner = [0, BRIDGE, 47.4]
  world.put({ at: burner }, () => censer(world, 1.35))
  const folk = (x, z, who) => person(world, [x, BRIDGE - 1.5 * (Math.max(0, Math.abs(x) - 2.7) / 14.3) ** 1.3, z], { turn: 90, ...who }, chance)
  folk(0.2, 45.1, { pose: 'kneel', dress: 'gown', colour: '#c8432c', under: '#efdcb4', head: 'lady' })
  folk(-1.3, 44.9, { pose: 'prostrate', dress: 'gown', colour: '#5d7d92', under: '#d9ccb0', head: 'matron' })
  folk(1.7, 45.3, { pose: 'bow', dress: 'robe', colour: '#b0873c', head: 'scholar' })
  folk(-4.6, 46, { pose: 'walk', turn: 4, dress: 'robe', colour: '#4f6f86', head: 'scholar' })
  folk(-6.4, 45.6, { pose: 'walk', turn: 8, dress: 'gown', colour: '#c9908a', under: '#f1e4cb', head: 'lady' })
  folk(-7.5, 45.5, { pose: 'run', turn: 8, height: 1, colour: '#d9a53c', head: 'child' })
  folk(5.4, 46.4, { pose: 'stand', turn: 175, colour: '#7d6c52', head: 'cloth' })
  folk(8.7, 45.4, { pose: 'carry', turn: 180, colour: '#5d7a62', head: 'straw' })
  const old = folk(11.6, 46, { pose: 'walk', turn: 184, dress: 'robe', colour: '#a39a86', head: 'grey', beard: '#ece8de' })
  tube(world, [[old.right[0], old.right[1] - 0.8, old.right[2]], [old.right[0], old.right[1] + 0.5, old.right[2]]], 0.025, plain('#5a4230'))

  return compose(world, sky, (airs) => {
    airs.smoke([burner[0], BRIDGE + 1.2, burner[2]], 7, 0.5, 3.4, { colour: '#b5b8a4', bright: '#fbfae8', wind: 0.12, thick: 0.6 })
    airs.mist(392, 30, 106, '#e9f0d8', 0.4, 4)
  }, { edge: 0.2 })
}
