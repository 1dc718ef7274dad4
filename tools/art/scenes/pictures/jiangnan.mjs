// 漕粮: spring rain has stopped. Sack after sack goes over the planks, and somebody counts.
import { seeded } from '../../ink/random.mjs'
import { compose } from '../compose.mjs'
import { person } from '../figures/person.mjs'
import { light } from '../light/tones.mjs'
import { World } from '../light/world.mjs'
import { grainBoat, sampan } from '../parts/boats.mjs'
import { sacks } from '../parts/carts.mjs'
import { house } from '../parts/houses.mjs'
import { parasol } from '../parts/insignia.mjs'
import { land } from '../parts/land.mjs'
import { archBridge } from '../parts/stone.mjs'
import { willow } from '../parts/trees.mjs'
import { ball, box } from '../shapes/solids.mjs'
import { brick, wood } from '../stuff/built.mjs'
import { cloth } from '../stuff/cloth.mjs'
import { paving, water } from '../stuff/land.mjs'
import { Wash } from '../wash.mjs'

const QUAY = 1.25
const EDGE = 43

export default function jiangnan() {
  const chance = seeded('jiangnan')
  const sky = new Wash()
    .sky('#9fb6ba', '#eef0dc', { torn: 0.35, horizon: 210 })
    .glow(300, 150, 420, '#fff6dc', 0.6)
    .range({ foot: 216, height: 90, breadth: 420, seed: 5, ink: '#7f9c9c', mineral: '#7fa893', fade: 80, rough: 0.35, strength: 0.6 })
  const world = new World(
    { eye: [1.5, 5.4, 0], lens: 1640, horizon: 172 },
    {
      from: [-0.55, 0.7, -0.4], sun: light('#fff0d0', 0.85), sky: light('#c3d2d2', 0.66), ground: light('#a9b08a', 0.3),
      air: { colour: '#dfe8dc', from: 52, deep: 110, most: 0.9 },
    },
  )
  land(world, [-45, 45, 15, EDGE + 0.5], water('#7f9a8a', { light: '#e4ecdc', calm: 0.75, swell: 0.9 }), () => 0, 1)
  land(world, [14.6, 20.6, EDGE, 130], water('#7f9a8a', { light: '#e4ecdc', calm: 0.75 }), () => 0, 1)
  for (const [from, to] of [[-45, 14.4], [20.8, 45]]) {
    box(world, [(from + to) / 2, -1, EDGE + 45], [to - from, 1 + QUAY, 90], brick('#a9a595', { wide: 0.9, high: 0.4 }), { top: paving('#c4bda8', { wet: 0.14 }) })
  }
  world.put({ at: [17.6, 0, EDGE + 5] }, () => {
    const top = archBridge(world, { long: 14, high: 4.6, wide: 2.8, arch: 2.9 })
    for (const [x, who] of [
      [-1.6, { pose: 'walk', dress: 'robe', colour: '#e2dcc8', head: 'scholar' }],
      [1.4, { pose: 'carry', turn: 180, colour: '#54707a', head: 'straw' }],
    ]) person(world, [x, top(x), 0], who, chance)
  })

  const white = { wall: '#ece7d9', tile: '#454b4f', wood: '#6b4f3c', steps: true, pitch: 0.36 }
  for (const [x, z, wide, high] of [
    [-24, 56, 10, 3.2], [-13.4, 55, 8.6, 4.5], [-3.6, 56, 9.6, 3.2], [7, 55.5, 8.4, 4.4], [27.5, 57, 9, 3.3], [-30, 70, 10, 5], [-18, 71, 10, 3.4],
    [-6, 73, 11, 5.4], [6, 72, 9, 3.4], [29, 72, 9, 5.2], [-12, 88, 12, 5.5], [4, 90, 11, 4], [-27, 90, 11, 4], [30, 90, 11, 4.5],
  ]) {
    world.put({ at: [x, QUAY, z] }, () => house(world, { ...white, wide, high, deep: 6.5, windows: z > 60 }))
  }
  for (const [x, z, high] of [
    [-19.3, 46.4, 8.4], [-8.6, 47.6, 7.6], [11.8, 46.6, 8.6], [23.4, 47, 8], [2.2, 49.5, 7.4],
  ]) world.put({ at: [x, QUAY, z] }, () => willow(world, high, chance, { wind: 0.16 }))

  // two boats lie at the quay; planks lead to them
  const boats = [[-6.2, 40], [6.6, 39.8]]
  for (const [x, z] of boats) world.put({ at: [x, -0.1, z], turn: x < 0 ? 2 : -2 }, () => grainBoat(world, {
    long: 11.4, load: () => sacks(world, chance, { long: 3, deep: 1.3, rows: 3 }),
  }))
  const planks = [-4.6, 8]
  for (const x of planks) world.put({ at: [x, 1.12, 42.4] }, () => box(world, [0, 0, 0], [0.55, 0.08, 3.4], wood('#a98a5c')))
  for (const [i, x] of planks.entries()) {
    for (let k = 0; k < 5; k++) {
      const at = k === 0 ? [x, 1.2, 42] : [x + (i ? -1 : 1) * (0.4 + k * 1.55), QUAY, 44.2 + 0.4 * k + chance.near(0.2)]
      const turn = k === 0 ? 270 : i ? 0 : 180
      const man = person(world, at, {
        pose: 'burden', turn, colour: chance.pick(['#4f6a80', '#7d6c52', '#5d6468']), head: chance.pick(['cloth', 'bun', 'straw']),
      }, chance)
      world.put({
        at: [man.shoulder[0], man.shoulder[1] + 0.2, man.shoulder[2]], turn,
      }, () => ball(world, [-0.16, 0, -0.14], 0.36, cloth('#d6c193'), { sides: 8, high: 0.2 }))
    }
  }
  // who counts: a clerk at a table under a parasol, bamboo tallies before him
  const desk = [1.7, QUAY, 44.4]
  world.put({ at: desk }, () => {
    box(world, [0, 0.66, 0], [1.3, 0.08, 0.7], wood('#8a4a32'))
    for (const x of [-0.55, 0.55]) for (const z of [-0.25, 0.25]) box(world, [x, 0, z], [0.07, 0.66, 0.07], wood('#8a4a32'))
    box(world, [0.1, 0.74, -0.05], [0.5, 0.03, 0.36], cloth('#f3ead2'))
  })
  person(world, [desk[0], QUAY, desk[2] + 0.75], { pose: 'reach', turn: 270, dress: 'robe', colour: '#3f7363', head: 'wusha', badge: true }, chance)
  world.put({ at: [desk[0] + 0.95, QUAY, desk[2] + 0.8] }, () => parasol(world, { high: 2.7, colour: '#b0442e', trim: '#b0442e', wide: 1 }))
  for (const x of [-10.5, 0, 12.6]) world.put({ at: [x, QUAY, 45.6] }, () => sacks(world, chance, { long: 2, deep: 1, rows: 3 }))

  const deck = world.put({ at: [-15.6, 0, 34], turn: 8 }, () => sampan(world, {}))
  person(world, [-17.4, deck(0.2) + 0.05, 33.8], { pose: 'dig', turn: 5, colour: '#54707a', head: 'straw' }, chance)
  world.put({ at: [14.8, 0, 31], turn: 170 }, () => sampan(world, { long: 5 }))

  return compose(world, sky, (airs) => airs.mist(206, 30, 70, '#f1f3e4', 0.6, 2), { edge: 0.14 })
}
