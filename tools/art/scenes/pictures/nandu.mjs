// 南都: the wall of Nanjing over the river in the mist. A prince steps ashore; there is nowhere further to go.
import { seeded } from '../../ink/random.mjs'
import { compose } from '../compose.mjs'
import { person } from '../figures/person.mjs'
import { light } from '../light/tones.mjs'
import { World } from '../light/world.mjs'
import { grainBoat, junk, sampan } from '../parts/boats.mjs'
import { hall } from '../parts/halls.mjs'
import { house } from '../parts/houses.mjs'
import { banner, fan, parasol } from '../parts/insignia.mjs'
import { land } from '../parts/land.mjs'
import { leafyTree, willow } from '../parts/trees.mjs'
import { gateBlock, rampart } from '../parts/walls.mjs'
import { box, tube } from '../shapes/solids.mjs'
import { wood } from '../stuff/built.mjs'
import { plain } from '../stuff/cloth.mjs'
import { ground, water } from '../stuff/land.mjs'
import { Wash } from '../wash.mjs'

const BANK = 1.5

export default function nandu() {
  const chance = seeded('nandu')
  const sky = new Wash()
    .sky('#93a3aa', '#e6e6da', { torn: 0.6, horizon: 192 })
    .range({ foot: 196, height: 120, breadth: 360, seed: 14, ink: '#7d929a', mineral: '#8aa09c', fade: 100, rough: 0.4, strength: 0.5 })
  const world = new World(
    { eye: [0.8, 4.9, 0], lens: 2080, horizon: 198 },
    {
      from: [0.5, 0.7, -0.4], sun: light('#fbe9c8', 0.85), sky: light('#c6d0d2', 0.74), ground: light('#9aa598', 0.32),
      air: { colour: '#dcded6', from: 50, deep: 300, most: 0.8 },
    },
  )
  land(world, [-90, 90, 14, 76], water('#8b9f9f', { light: '#e9ebe2', calm: 0.8 }), () => 0, 2)
  const shore = (x) => 52 + 2.2 * Math.sin(x / 9)
  land(world, [-250, 250, 48, 260], ground('#a9a883', { patches: [['#8f9a6e', 0.5, 5]] }), (x, z) => (z < shore(x) ? -0.6 : BANK * Math.min(1, (z - shore(x)) / 2)), 2)

  const brick = { colour: '#8d8d86', merlon: 2.4 }
  rampart(world, [[-240, BANK, 210], [-140, BANK, 196], [-60, BANK, 184], [2, BANK, 186]], { ...brick, high: 11, thick: 7 })
  world.put({ at: [16, BANK, 188] }, () => {
    gateBlock(world, { wide: 25, high: 12, deep: 14, arches: [[0, 5, 6]], colour: '#8d8d86' })
    world.put({ at: [0, 12, 0] }, () => hall(world, { bays: 5, bay: 4, deep: 9, high: 4.4, tiers: 2, tile: '#55605f' }))
  })
  rampart(world, [[30, BANK, 187], [110, BANK, 180], [240, BANK, 205]], { ...brick, high: 11, thick: 7 })
  for (const [x, z, high] of [
    [-17, 58, 8.5], [-25, 61, 9], [19, 58, 8], [28, 60, 9.4], [-36, 62, 9],
  ]) world.put({ at: [x, BANK - 0.1, z] }, () => willow(world, high, chance, { greens: ['#8a9a72', '#a3ad80', '#75886a'] }))

  for (let i = 0; i < 34; i++) {
    const [x, z] = [chance.near(120), chance.between(80, 150)]
    world.put({ at: [x, BANK - 0.2, z] }, () => (i % 3 ? leafyTree(world, 8, chance, {
      forks: 3, leaves: 30, size: 0.6, greens: ['#7d8f72', '#93a182', '#6d8068'],
    }) : house(world, { wide: 10, high: 3, deep: 6, wall: '#dad6c8', tile: '#5a6264', windows: false })))
  }

  // the landing stage, and the great boat beside it
  const deck = 1.2
  box(world, [3.6, deck - 0.16, 46.6], [15, 0.16, 3.2], wood('#9a8260'))
  box(world, [7, deck - 0.16, 51], [3.4, 0.16, 7], wood('#9a8260'))
  for (let x = -3.4; x < 11.4; x += 2.4) for (const z of [45.2, 48]) tube(world, [[x, -0.6, z], [x, deck + 0.25, z]], 0.12, plain('#6d563e'), { sides: 6 })
  const boat = world.put({ at: [-11, 0, 44.5], turn: 2 }, () => junk(world, { long: 17, sails: 0.9, colour: '#8a3a28', canvas: '#b5a27c' }))
  world.put({ at: [-3.1, deck, 45.4], turn: 0 }, () => box(world, [0, 0.1, 0], [2.6, 0.08, 1], wood('#b39a70')))
  world.put({ at: [-15.5, boat(0.25) + 2.2, 44.5] }, () => banner(world, { high: 4.4, wide: 2, tall: 1.7, colour: '#d9a53c', border: '#b8301c', blow: 0.5 }))

  person(world, [-1.1, deck, 46], { pose: 'walk', turn: 352, dress: 'robe', colour: '#d9a02c', head: 'emperor', height: 1.74, nod: 0.3 }, chance)
  person(world, [-2.5, deck + 0.1, 46.3], { pose: 'attend', turn: 0, dress: 'robe', colour: '#3d4f6a', head: 'eunuch' }, chance)
  world.put({ at: [-1.9, deck, 46.8] }, () => parasol(world, { high: 3.7, colour: '#e0ab3e', trim: '#c9912c', wide: 1.05 }))
  world.put({ at: [-3.5, deck, 47.3] }, () => fan(world, { high: 3.4 }))
  // they receive him on their knees; not all of them look at him
  for (let i = 0; i < 13; i++) {
    const x = 1.6 + Math.floor(i / 2) * 1.36 + chance.near(0.2)
    person(world, [x, deck, 46 + (i % 2) * 1.3 + chance.near(0.15)], {
      pose: i === 7 ? 'bow' : i % 4 === 3 ? 'kneel' : 'prostrate', turn: 180, dress: 'robe', colour: i % 3 ? '#b8301c' : '#33587a', head: 'wusha',
    }, chance)
  }
  for (const x of [10.4, 11.2]) person(world, [x + 0.6, deck - 0.1, 48], { pose: 'guard', turn: 180, dress: 'coat', colour: '#5d5a52', head: 'helmet' }, chance)

  for (const [x, z, turn] of [[15.4, 41, 175], [22, 46, 185], [-26, 50, 8]]) world.put({ at: [x, 0, z], turn }, () => grainBoat(world, { long: 11 }))
  const punt = world.put({ at: [3, 0, 34], turn: 172 }, () => sampan(world, {}))
  person(world, [4.9, punt(0.2) + 0.05, 33.9], { pose: 'dig', turn: 172, colour: '#5d6a70', head: 'straw' }, chance)
  return compose(world, sky, (airs) => airs.mist(240, 34, 100, '#eceae0', 0.55, 3), { edge: 0.16 })
}
