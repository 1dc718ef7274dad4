// 大街: good news has come. Silk hangs over the street, and in the crowd a man balances a banner as tall as a house.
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
import { lantern } from '../parts/lamps.mjs'
import { land } from '../parts/land.mjs'
import { gateBlock, rampart } from '../parts/walls.mjs'
import { ball, box, tube, turned } from '../shapes/solids.mjs'
import { cloth, plain } from '../stuff/cloth.mjs'
import { paving } from '../stuff/land.mjs'
import { Wash } from '../wash.mjs'

const SILKS = ['#c0301c', '#d9a53c', '#2f6a7d', '#c0301c', '#e9dfc6', '#4a7a5a']
const HALF = 10.5 // of the street

export default function dajie() {
  const chance = seeded('dajie')
  const sky = new Wash().sky('#6fa0bd', '#f6ead0', { torn: 0.45, horizon: 210 })
  const world = new World(
    { eye: [0, 6, 0], lens: 1560, horizon: 164 },
    {
      from: [-0.5, 0.72, -0.42], sun: light('#fff0cc', 1.08), sky: light('#bccfd8', 0.52), ground: light('#d0b488', 0.34),
      air: { colour: '#ecdfc2', from: 60, deep: 190, most: 0.75 },
    },
  )
  land(world, [-60, 60, 14, 260], paving('#cdb994', { slab: 1.3 }), undefined, 2.4)
  world.put({ at: [0, 0, 150] }, () => {
    gateBlock(world, { wide: 44, high: 11, deep: 16, arches: [[0, 6, 7.4]], colour: '#9a9284' })
    world.put({ at: [0, 11, 0] }, () => hall(world, { bays: 7, bay: 4.4, deep: 12, high: 5, tiers: 2, tile: '#4f7a66' }))
  })
  rampart(world, [[-130, 0, 152], [-21, 0, 152]], { high: 9 })
  rampart(world, [[21, 0, 152], [130, 0, 152]], { high: 9 })

  for (const side of [-1, 1]) {
    let z = 26
    for (let i = 0; z < 128; i++) {
      const wide = chance.between(8, 11)
      const high = i % 3 === 1 ? 5.6 : 3.6
      world.put({ at: [side * (HALF + 4 + chance.between(0, 0.8)), 0, z + wide / 2], turn: side * -90 }, () => {
        house(world, { wide, deep: 7, high, shop: true, wall: '#b3a388', wood: '#8a4a32' })
        // an awning, a counter's wares, a long sign that hangs before the door
        world.bent(4, 2, (s, t) => [(s - 0.5) * wide * 0.86, 2.75 - t * 0.55, -3.6 - t * 1.5], cloth(chance.pick(['#5d7d8c', '#c9b58a', '#a5604a'])))
        for (let k = 0; k < 5; k++) ball(world, [(k - 2) * wide * 0.17, 1.08, -4], 0.2, cloth(chance.pick(['#d9a53c', '#8fa35c', '#b0503a', '#e9dfc6'])), { sides: 7 })
        for (const x of [-wide * 0.4, wide * 0.32]) {
          const tone = chance.pick(SILKS)
          tube(world, [[x, high - 0.1, -3.4], [x, high + 0.5, -5.3]], 0.045, plain('#5a3526'))
          world.bent(2, 8, (s, t) => [x + (s - 0.5) * 0.1, high + 0.4 - t * 3, -5.2 + (s - 0.5) * 0.95 + 0.06 * Math.sin(t * 7 + x)], cloth(tone))
        }
      })
      for (const dz of [2, wide - 2]) world.put({ at: [side * (HALF - 0.7), high - 0.9, z + dz] }, () => lantern(world, {
        size: 0.75, colour: '#c8341f', glow: 0.12, hang: 0.4,
      }))
      z += wide + 0.5
    }
  }
  // red silk across the street, from pole to pole
  for (const z of [44, 62, 84]) {
    const swag = (s) => 7.6 - 2.1 * Math.sin(s * Math.PI) - 0.35 * Math.abs(Math.sin(s * Math.PI * 4))
    world.bent(48, 3, (s, t) => [(s - 0.5) * 2 * (HALF + 0.6), swag(s) - t * 0.85, z + 0.12 * Math.sin(s * 30 + t)], cloth('#c8341f'))
    for (const side of [-1, 1]) tube(world, [[side * (HALF + 0.6), 0, z], [side * (HALF + 0.6), 8.2, z]], 0.11, plain('#7d2a1a'))
    for (const s of [0.25, 0.5, 0.75]) ball(world, [(s - 0.5) * 2 * (HALF + 0.6), swag(s) - 0.3, z - 0.15], 0.5, cloth('#d9a53c'), { sides: 10 })
  }

  // 中幡
  const star = [0.6, 0, 43.4]
  person(world, star, { pose: 'point', turn: 250, colour: '#d9a53c', under: '#7d2a1a', head: 'red', nod: -0.4 }, chance)
  const foot = [star[0] - 0.05, 1.74, star[2] - 0.1]
  tube(world, [foot, [foot[0] + 0.25, 10.6, foot[2]]], [0.07, 0.04], plain('#7d5a30'))
  world.bent(5, 22, (s, t) => [foot[0] + 0.28 + s * 1.15 - 0.12 * t, 9.9 - t * 6.4, foot[2] + 0.12 * Math.sin(t * 8 + s)], cloth('#c8341f'))
  for (const [k, y] of [10, 10.35, 10.7].entries()) turned(world, [foot[0] + 0.24, y, foot[2]], [
    [0.62 - k * 0.14, -0.2], [0.6 - k * 0.14, 0], [0, 0.08],
  ], cloth(k % 2 ? '#2f6a7d' : '#d9a53c'), { sides: 12 })

  const folk = (x, z, who) => passer(world, [x, 0, z], { pose: chance.pick(['stand', 'stand', 'cheer', 'point', 'attend']), ...who }, chance)
  for (let i = 0; i < 54; i++) {
    const a = (i / 54) * 6.283
    if (Math.sin(a) < -0.72) continue // we look in here
    const r = 4 + (i % 3) * 1.05
    folk(star[0] + Math.cos(a) * r * 1.28, star[2] + Math.sin(a) * r * 0.85, { turn: (a * 180) / Math.PI + 180 + chance.near(20) })
  }
  for (const [x, z, turn] of [[-4.6, 39.8, 20], [-3.7, 39.5, 25], [5.2, 39.8, 165]]) folk(x, z, {
    pose: 'run', turn, height: 1.05, head: 'child', dress: 'jacket', colour: chance.pick(['#c0432f', '#2f7d80', '#d9a53c']),
  })
  for (let i = 0; i < 46; i++) folk(chance.near(8), 52 + i * 1.5, {
    pose: chance.pick(['walk', 'stride', 'stand']), turn: chance.pick([0, 90, 180, 270]) + chance.near(40),
  })
  // who comes late sees little
  for (const x of [-8.6, -7.7, -6.2, -4.1, 4.3, 5.2, 7.4, 8.3]) folk(x, 35 + chance.near(1.2), {
    turn: 90 + chance.near(24), pose: chance.pick(['stand', 'walk', 'stride', 'attend']),
  })
  const seller = folk(-7.6, 41.2, { pose: 'carry', turn: 5, dress: 'jacket', head: 'straw' })
  yoke(world, seller.shoulder, 5, { fill: '#c8643a' })
  world.put({ at: [8.2, 0, 41] }, () => {
    const top = table(world, { wide: 1.7 })
    for (let k = 0; k < 6; k++) turned(world, [(k - 2.5) * 0.26, top, 0], [[0.06, 0], [0.11, 0.09]], plain('#e6e2d6'), { sides: 8 })
    box(world, [0, 2.3, 0.2], [2.4, 0.05, 1.8], cloth('#5d7d8c'))
    for (const x of [-1.1, 1.1]) tube(world, [[x, 0, 0.2], [x, 2.3, 0.2]], 0.035, plain('#5a4230'))
  })
  folk(8.2, 41.9, { pose: 'reach', turn: 270, dress: 'jacket' })
  return compose(world, sky, undefined, { edge: 0.16 })
}
