// 漕粮: the rain has stopped, and sack after sack goes over the plank. He who carries sweats; he who counts has a parasol.
import { seeded } from '../../ink/random.mjs'
import { compose } from '../compose.mjs'
import { near } from '../figures/near/figure.mjs'
import { badge, likeness } from '../figures/near/likeness.mjs'
import { person } from '../figures/person.mjs'
import { light } from '../light/tones.mjs'
import { World } from '../light/world.mjs'
import { grainBoat, sampan } from '../parts/boats.mjs'
import { sacks } from '../parts/carts.mjs'
import { house } from '../parts/houses.mjs'
import { land } from '../parts/land.mjs'
import { archBridge } from '../parts/stone.mjs'
import { willow } from '../parts/trees.mjs'
import { clay, lump } from '../shapes/clay.mjs'
import { box, tube, turned } from '../shapes/solids.mjs'
import { brick, wood } from '../stuff/built.mjs'
import { cloth, plain } from '../stuff/cloth.mjs'
import { paving, water } from '../stuff/land.mjs'
import { script } from '../stuff/paper.mjs'
import { Wash } from '../wash.mjs'

/**
 * Stages a loading quay beside a canal, with water at height 0 and nearly everything on land, the
 * eye included, measured from QUAY above it. The far part is built first: banks, bridge, houses,
 * willows and boats. Two large figures follow, and what they carry is placed from points near
 * returns, the sack from the porter's eyes and the brush from the clerk's hand, so those come
 * after them. A single seeded generator runs through trees, sacks, people and tallies in the order
 * written.
 */
const QUAY = 1.15

export default async function jiangnan() {
  const chance = seeded('jiangnan')
  const sky = new Wash()
    .sky('#93b0b6', '#f0f0dc', { torn: 0.35, horizon: 250 })
    .glow(420, 240, 420, '#fff6dc', 0.6)
    .range({ foot: 284, height: 90, breadth: 420, seed: 5, ink: '#7f9c9c', mineral: '#7fa893', fade: 80, rough: 0.35, strength: 0.6 })
  const world = new World(
    { eye: [0, QUAY + 1.3, 0], lens: 1300, horizon: 280 },
    {
      from: [-0.55, 0.7, -0.4], sun: light('#fff0d0', 0.9), sky: light('#bcd0d2', 0.66), ground: light('#a9b08a', 0.34),
      air: { colour: '#dfe8dc', from: 22, deep: 74, most: 0.86 },
    },
  )
  // the canal comes towards us from under a bridge
  land(world, [-30, 30, 2, 130], water('#7f9a8a', { light: '#e4ecdc', calm: 0.8, swell: 0.7 }), () => 0, 1)
  // Takes edges and turns them into the middle and size that box wants, so from must be less than
  // to and z0 less than z1. It starts 1 under the water and is 1 + QUAY high, which brings the top
  // to exactly QUAY. For (6.6, 40, 14, 130) the middle is x 23.3, z 72 and the size 33.4 by 116.
  const bank = (from, to, z0, z1) => box(world, [(from + to) / 2, -1, (z0 + z1) / 2], [to - from, 1 + QUAY, z1 - z0], brick('#a9a595', { wide: 0.7, high: 0.3 }), { top: paving('#c4bda8', { slab: 0.8, wet: 0.16 }) })
  bank(-40, -6.4, 14, 130)
  bank(6.6, 40, 14, 130)
  bank(0.2, 40, 1, 7.6)
  world.put({ at: [0, 0, 44] }, () => {
    // The bridge returns a function giving its height at an x, and each walker's feet are set with
    // it.
    const top = archBridge(world, { long: 17, high: 5.4, wide: 3, arch: 4 })
    for (const [x, who] of [[-2.2, { pose: 'walk', dress: 'robe', colour: '#b0442e', head: 'scholar' }], [1.8, { pose: 'carry', turn: 180, colour: '#54707a', head: 'straw' }], [3.1, { pose: 'stand', turn: 270, dress: 'gown', colour: '#d98f8c', head: 'lady' }]]) person(world, [x, top(x), 0], who, chance)
  })
  const white = { wall: '#ece7d9', tile: '#454b4f', wood: '#6b4f3c', steps: true, pitch: 0.36 }
  for (const side of [-1, 1]) {
    // Seven houses a side, 11 apart. The setback goes round in threes (12.4, 13.2, 14) and the
    // height in twos, so the same pair returns only after six houses.
    for (let i = 0; i < 7; i++) world.put({ at: [side * (12.4 + (i % 3) * 0.8), QUAY, 20 + i * 11], turn: side * -90 }, () => house(world, { ...white, wide: 9.4, high: i % 2 ? 4.6 : 3.3, deep: 6.5, windows: true }))
  }
  for (const [x, z, high] of [[-7.6, 16.4, 7.2], [7.9, 24, 7.4], [-8, 33, 7], [8.4, 40, 7]]) world.put({ at: [x, QUAY, z] }, () => willow(world, high, chance, { wind: 0.16 }))

  // one boat lies here and takes the grain, another already leaves under the bridge
  world.put({ at: [-4.5, -0.1, 9.4], turn: -26 }, () => grainBoat(world, { long: 10.5, load: () => sacks(world, chance, { long: 2.8, deep: 1.3, rows: 3 }) }))
  // The load is a function, so grainBoat decides when and where the sacks are built. They draw
  // from chance at that moment.
  world.put({ at: [1.2, -0.1, 30], turn: 82 }, () => grainBoat(world, { long: 11, colour: '#6b5038', load: () => sacks(world, chance, { long: 3, deep: 1.4, rows: 3 }) }))
  world.put({ at: [3.9, 0, 19], turn: 64 }, () => sampan(world, { long: 5 }))
  // The shore end lies 0.04 above the paving, so plank and quay don't share a plane.
  world.flat([[-1.7, 1.12, 6.9], [-1.55, 1.12, 7.5], [0.6, QUAY + 0.04, 6.4], [0.5, QUAY + 0.04, 5.8]], wood('#a98a5c'))
  for (const [x, z, turn, pose] of [[-7.6, 17, 20, 'burden'], [-9, 20, 20, 'burden'], [-8.4, 24, 200, 'walk'], [7.8, 18.6, 180, 'stand'], [9, 21, 150, 'walk'], [8.6, 28, 200, 'carry']]) {
    person(world, [x, QUAY, z], { pose, turn, colour: chance.pick(['#4f6a80', '#7d6c52', '#5d6468']), head: chance.pick(['cloth', 'bun', 'straw']) }, chance)
  }

  // Here the pose is given in points. Both hands are set higher than the neck, up where the sack
  // lies.
  const porter = near(world, [-0.42, QUAY - 0.02, 4.35], {
    face: await likeness('who carries the grain', { build: 'broad', skin: 'brown', beard: 'stubble', age: 38, mood: 'weary', marks: [] }), turn: 202, height: 1.66,
    pose: { hip: [-0.07, 0.47], neck: [0.1, 0.75], hands: [[0.15, 0.8, 0.13], [0.02, 0.9, -0.14]], knees: [[0.1, 0.26], [-0.07, 0.24]], feet: [[0.14, 0], [-0.22, 0.03]] },
    hat: { kind: 'turban', colour: '#c2b494' }, head: { nod: -4, look: 10 }, dress: { cut: 'jacket', colour: '#4f7088', collar: '#2f4656', sash: '#6b5038', folds: 1.2 },
    hands: [{ grip: 'cup', way: [0.2, 0.9, -0.2], palm: [-0.8, 0.2, 0] }, { grip: 'cup', way: [0, 0.8, -0.3], palm: [-0.2, 0.3, -1] }],
  }, chance)
  const [ex, ey, ez] = porter.eyes
  // The sack is measured from the eyes, not the hands, so it stays by his head if the pose
  // changes; the hands then have to be matched to it again.
  world.put({ at: [ex + 0.33, ey + 0.1, ez + 0.1], turn: 16, tip: 24 }, () => {
    // Three overlapping lumps become one sagging sack, and the short tube below flares from 0.045
    // to 0.085 as its tied mouth.
    clay(world, [lump([0, 0, 0], [0.34, 0.18, 0.24]), lump([-0.22, 0.02, 0], [0.17, 0.16, 0.21]), lump([0.2, 0, 0], [0.17, 0.15, 0.2])], cloth('#d9c79c'), { cell: 0.02, soft: 0.1 })
    tube(world, [[0.33, 0.02, 0], [0.41, 0.04, 0]], [0.045, 0.085], cloth('#d9c79c'), { sides: 10 })
  })

  // the clerk at his table
  const desk = [1.5, QUAY, 3.9]
  world.put({ at: desk }, () => {
    box(world, [0, 0.7, 0], [1.15, 0.05, 0.6], wood('#8a4a32', { plank: 0.15 }))
    box(world, [-0.12, 0.75, 0], [0.42, 0.02, 0.32], script('#f4ecd2'))
    // The outline goes up the outside, over the rim and down inside to 0.03, which makes a hollow
    // pot. The tallies start at that inner floor, 0.78.
    turned(world, [-0.45, 0.75, 0.08], [[0.055, 0], [0.06, 0.13], [0.05, 0.13], [0.05, 0.03]], wood('#9a7a4a', { plank: 0.03 }), { sides: 18 })
    // Every third tally, beginning with the first, is red: four of the eleven.
    for (let i = 0; i < 11; i++) tube(world, [[-0.45 + chance.near(0.03), 0.78, 0.08 + chance.near(0.03)], [-0.45 + chance.near(0.07), 1.0 + chance.near(0.03), 0.08 + chance.near(0.06)]], 0.007, plain(i % 3 ? '#d2b878' : '#b0442e'), { sides: 5 })
  })
  // Face and badge are both awaited before near is called, so the figure gets finished pictures
  // rather than promises.
  const clerk = near(world, [1.62, QUAY, 4.62], {
    face: await likeness('who counts it', { build: 'round', skin: 'light', beard: 'lip', age: 45, mood: 'sly', marks: [] }), turn: 250, pose: 'sit', height: 1.62,
    hat: { kind: 'wusha' }, head: { look: -28, nod: 4 }, dress: { cut: 'robe', colour: '#3b6a52', badge: await badge('quail'), belt: '#e2d6b4' },
    hands: [{ at: [0.28, 0.49, 0.13], grip: 'flat', way: [0.9, -0.1, -0.3], palm: [0, -1, 0] }, { at: [0.3, 0.62, -0.14], grip: 'pinch', way: [0.8, 0.3, -0.2], palm: [0, -0.3, 1] }],
  }, chance)
  const [cx, cy, cz] = clerk.right
  // The brush passes through the right hand, the second in the hands list.
  tube(world, [[cx, cy - 0.1, cz], [cx + 0.02, cy + 0.14, cz]], 0.007, plain('#b0442e'), { sides: 5 })
  const [sx, sz] = [2.42, 4.9]
  tube(world, [[sx, QUAY, sz], [sx, QUAY + 2, sz]], 0.02, plain('#7d4f28'), { sides: 8 })
  world.put({ at: [sx - 0.3, QUAY + 1.92, sz - 0.1], tip: 7 }, () => {
    // Gives a point of the parasol from an angle and a share t of the way out. The cloth drops 0.3
    // towards the edge, and the sine, without its sign, makes eighteen shallow sags between ribs.
    // The 72 steps below give each sag four, so both its ribs and its lowest point are met
    // exactly.
    const at = (a, t) => [Math.cos(a) * 1.0 * t, 0.05 - 0.3 * t ** 1.5 - 0.02 * Math.abs(Math.sin(a * 9)) * t, Math.sin(a) * 1.0 * t]
    world.bent(72, 8, (s, t) => at(s * 6.2832, t), plain('#c25a34', { soft: 0.8 }), { round: true })
  })
  return compose(world, sky, (airs) => airs.mist(284, 26, 46, '#f1f3e4', 0.5, 2), { edge: 0.14 })
}
