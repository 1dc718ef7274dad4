// 琉璃厂、八大胡同: a scroll is held up to the light between two shops. Upstairs somebody has stopped playing to look.
import { seeded } from '../../ink/random.mjs'
import { compose } from '../compose.mjs'
import { passer } from '../figures/folk.mjs'
import { person } from '../figures/person.mjs'
import { light } from '../light/tones.mjs'
import { World } from '../light/world.mjs'
import { openScroll, table, vase } from '../parts/furniture.mjs'
import { lantern } from '../parts/lamps.mjs'
import { land } from '../parts/land.mjs'
import { roof } from '../parts/roofs.mjs'
import { leafyTree } from '../parts/trees.mjs'
import { ball, box, turned } from '../shapes/solids.mjs'
import { beams, lattice, plaster, wood } from '../stuff/built.mjs'
import { cloth, plain } from '../stuff/cloth.mjs'
import { paving } from '../stuff/land.mjs'
import { Wash } from '../wash.mjs'

const UP = 3

/** A shop with a room above it; below it is open, and full of shelves. */
function shop(world, { wide, sign, curtain, goods }, chance) {
  const deep = 6
  box(world, [0, 0, 1.4], [wide, UP + 2.4, deep - 2.4], plaster('#8d7458'))
  for (const y of [0.9, 1.45, 2]) {
    box(world, [0, y, -0.75], [wide - 0.8, 0.05, 0.5], wood('#6b4630'))
    for (let x = -wide / 2 + 0.7; x < wide / 2 - 0.6; x += 0.55) {
      if (goods === 'books') box(world, [x, y + 0.05, -0.75], [0.34, chance.between(0.14, 0.34), 0.3], plain(chance.pick(['#35587a', '#4b6a80', '#6d7f86', '#c9b88c'])))
      else world.put({ at: [x, y + 0.05, -0.75], separate: false }, () => vase(world, { high: chance.between(0.24, 0.4), colour: chance.pick(['#dfe6e4', '#8fb3a2', '#b5603c', '#e6dcc0']) }))
    }
  }
  world.bent(1, 1, (s, t) => [(s - 0.5) * wide, UP + 0.1 + t * 1.9, -1.7], lattice('#7d3a28', { lit: 0.35, doors: 2 }), { mark: (s, t) => [s * wide * 0.6, t] })
  box(world, [0, UP - 0.25, -1.9], [wide + 0.4, 0.28, 1.3], wood('#6d4630'))
  world.bent(1, 1, (s, t) => [(s - 0.5) * (wide + 0.4), UP - 0.7 + t * 0.5, -2.56], beams(), { mark: (s, t) => [s * wide, t] })
  for (const x of [-1, 1]) turned(world, [x * (wide / 2), 0, -2.35], [[0.13, 0], [0.11, UP + 2.2]], plain('#8a3322'), { sides: 10 })
  for (const y of [0.4, 0.8]) box(world, [0, UP + y, -2.45], [wide, 0.06, 0.06], plain('#a5503a'))
  for (let i = 0; i < wide * 3; i++) box(world, [(i / (wide * 3 - 1) - 0.5) * wide, UP, -2.45], [0.035, 0.8, 0.035], plain('#a5503a'))
  world.put({ at: [0, UP + 2.2, 0.4] }, () => roof(world, 0, { wide: wide + 1.6, deep: deep + 2, rise: 2, ridge: wide + 1, lift: 0.2, tile: '#545a5c', beasts: false }))
  box(world, [0, UP - 0.74, -2.7], [1.9, 0.6, 0.07], plain('#1f1a18'))
  box(world, [0, UP - 0.66, -2.75], [1.7, 0.44, 0.03], plain(sign))
  world.bent(10, 4, (s, t) => [(s - 0.5) * wide * 0.98, UP - 0.76 - t * (0.42 + 0.06 * Math.sin(s * 20)), -2.3 + 0.04 * Math.sin(s * 34)], cloth(curtain))
}

export default function streetLane() {
  const chance = seeded('street_lane')
  const sky = new Wash().sky('#8fa9b0', '#f3dcb4', { torn: 0.5, horizon: 190 }).glow(620, 190, 320, '#ffe2ac', 0.5)
  const world = new World(
    { eye: [0, 2.3, 0], lens: 1500, horizon: 180 },
    {
      from: [0.35, 0.7, -0.5], sun: light('#ffe0b4', 0.95), sky: light('#c6ccd2', 0.54), ground: light('#bf9f7c', 0.36),
      air: { colour: '#ead9b8', from: 30, deep: 90, most: 0.75 },
    },
  )
  land(world, [-30, 30, 6, 110], paving('#a8957a', { slab: 0.9 }), undefined, 1.5)

  world.put({ at: [-6.3, 0, 23.4] }, () => shop(world, { wide: 7.4, sign: '#c9a23c', curtain: '#35587a', goods: 'vases' }, chance))
  world.put({ at: [6.3, 0, 23.4] }, () => shop(world, { wide: 7.4, sign: '#c9a23c', curtain: '#7d3a34', goods: 'books' }, chance))
  for (const [x, z] of [[-9.5, 36], [9.8, 37], [-9.5, 50], [9.5, 52], [-10, 68], [10, 70]]) {
    world.put({ at: [x, 0, z] }, () => shop(world, { wide: 9, sign: '#b58f3a', curtain: chance.pick(['#5f7f86', '#8a5a48', '#c9a860']), goods: 'books' }, chance))
  }
  world.put({ at: [1.2, 0, 62] }, () => leafyTree(world, 8, chance, { size: 0.34, leaves: 34, greens: ['#7d8a52', '#a39a58', '#6d7a4c'] }))

  // upstairs
  person(world, [6.6, UP, 21.6], { pose: 'attend', turn: 240, dress: 'gown', colour: '#d9a0a0', under: '#f1e4cb', head: 'lady', skin: '#efcba8' }, chance)
  person(world, [8, UP, 21.7], { pose: 'point', turn: 215, dress: 'gown', colour: '#7fa3a0', under: '#f1e4cb', head: 'lady', skin: '#efcba8', height: 1.5 }, chance)
  const lamps = [[3.1, 2.35, 20.7], [9.4, 2.35, 20.7], [-3.1, 2.35, 20.7], [-9.4, 2.35, 20.7]]
  for (const at of lamps) world.put({ at }, () => lantern(world, { size: 0.46, colour: '#e0582c', glow: 0.6, hang: 0.2 }))

  // the scroll: he sells, he doubts, the third one keeps silent
  const seller = person(world, [-2.6, 0, 17], { pose: 'raise', turn: 330, dress: 'robe', colour: '#6d4a3a', head: 'scholar', beard: '#2c221e' }, chance)
  const helper = person(world, [0.2, 0, 17.2], { pose: 'raise', turn: 200, height: 1.56, colour: '#7d8f96', head: 'cloth' }, chance)
  openScroll(world, [seller.right[0] + 0.05, seller.right[1] + 0.02, 16.8], [helper.right[0] - 0.05, seller.right[1] + 0.02, 16.8], { high: 0.95, stuff: painted() })
  person(world, [1.5, 0, 16.2], { pose: 'point', turn: 175, dress: 'robe', colour: '#35587a', head: 'scholar' }, chance)
  person(world, [2.6, 0, 16.9], { pose: 'attend', turn: 185, dress: 'robe', colour: '#b0905a', head: 'grey', beard: '#d8d2c4' }, chance)

  // a stall of small things, and whoever bends over it
  world.put({ at: [-5.4, 0, 17.8] }, () => {
    const top = table(world, { wide: 2, deep: 0.8, high: 0.74, cover: '#8a2f24' })
    for (const [x, make] of [
      [-0.7, () => vase(world, { high: 0.42 })], [-0.25, () => turned(world, [0, 0, 0], [[0.1, 0], [0.13, 0.1], [0.1, 0.2], [0.12, 0.22]], plain('#6a6a4a'), { sides: 12 })],
      [0.2, () => ball(world, [0, 0.09, 0], 0.1, plain('#8fb3a2'), { sides: 12 })], [0.65, () => vase(world, { high: 0.32, colour: '#b5603c' })],
    ]) world.put({ at: [x, top, 0], separate: false }, make)
  })
  person(world, [-5.3, 0, 18.8], { pose: 'attend', turn: 280, colour: '#9a8a6a', head: 'grey' }, chance)
  person(world, [-6.6, 0, 16.6], { pose: 'bow', turn: 40, dress: 'robe', colour: '#5d7a62', head: 'scholar' }, chance)
  person(world, [5.2, 0, 18], { pose: 'walk', turn: 185, colour: '#8a5a48', head: 'straw' }, chance)
  person(world, [6.3, 0, 17], { pose: 'stand', turn: 150, dress: 'gown', colour: '#4f6f86', under: '#e6d6b4', head: 'matron' }, chance)
  for (let i = 0; i < 18; i++) passer(world, [chance.near(3), 0, chance.between(26, 70)], { turn: chance.pick([90, 270, 0, 180]) }, chance)
  return compose(world, sky, (airs) => {
    for (const at of lamps) airs.glow([at[0], at[1] + 0.2, at[2]], 0.9, '#ff9a4a', 0.25)
  }, { edge: 0.2 })
}

/** hills in two inks, and an empty sky */
function painted() {
  return {
    colour: '#efe4c6',
    ink: 0.5,
    paint(spot) {
      const crest = 0.34 + 0.2 * Math.sin(spot.u * 2.9 + 0.4) + 0.07 * Math.sin(spot.u * 8.3)
      const near = 0.16 + 0.12 * Math.sin(spot.u * 4.4 + 2)
      const tint = spot.v < near ? [70, 84, 80] : spot.v < crest ? [128, 150, 140] : undefined
      if (tint) for (let k = 0; k < 3; k++) spot.colour[k] = spot.colour[k] * 0.35 + tint[k] * 0.65
    },
  }
}
