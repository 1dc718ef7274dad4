// 正阳门外: a pole longer than himself stands on a man's brow. Whoever was eating has forgotten to.
import { seeded } from '../../ink/random.mjs'
import { compose } from '../compose.mjs'
import { passer } from '../figures/folk.mjs'
import { near } from '../figures/near/figure.mjs'
import { likeness } from '../figures/near/likeness.mjs'
import { person } from '../figures/person.mjs'
import { light } from '../light/tones.mjs'
import { World } from '../light/world.mjs'
import { yoke } from '../parts/carts.mjs'
import { hall } from '../parts/halls.mjs'
import { house } from '../parts/houses.mjs'
import { land } from '../parts/land.mjs'
import { bench, steamers } from '../parts/stalls.mjs'
import { leafyTree } from '../parts/trees.mjs'
import { gateBlock, rampart } from '../parts/walls.mjs'
import { ball, box, tube, turned } from '../shapes/solids.mjs'
import { wood } from '../stuff/built.mjs'
import { cloth, plain } from '../stuff/cloth.mjs'
import { paving } from '../stuff/land.mjs'
import { Wash } from '../wash.mjs'

/**
 * Works from the far gate towards the viewer. Props are hung on points that the figures return:
 * the pole on man.top, the yoke on porter.shoulder, bowl, noodles and ladle on the hands. So a
 * figure must be made before what it carries, and moving it moves the prop.
 */
export default async function streetMarket() {
  // The trees and the 34 passers are handed this generator before the named figures, so changing
  // their number can alter the people in front.
  const chance = seeded('street_market')
  const sky = new Wash().sky('#7fa6ba', '#f0e6cc', { torn: 0.5, horizon: 290 })
  const world = new World(
    { eye: [0, 1.22, 0], lens: 1300, horizon: 292 },
    {
      from: [-0.5, 0.75, -0.45], sun: light('#ffeccb', 1), sky: light('#c2d2da', 0.56), ground: light('#c0a988', 0.34),
      air: { colour: '#e6dcc6', from: 40, deep: 220, most: 0.75 },
    },
  )
  land(world, [-60, 60, 2, 170], paving('#bcab90', { slab: 1.1 }), undefined, 2)

  world.put({ at: [8, 0, 168] }, () => {
    gateBlock(world, { wide: 34, high: 11, deep: 16, arches: [[0, 5.4, 6.4]], colour: '#8f8a80' })
    // Placed inside the gate's own placement, so 11 is measured from its foot and must equal the
    // block's height for the hall to stand on top.
    world.put({ at: [0, 11, 0] }, () => hall(world, { bays: 7, bay: 3.6, deep: 10, high: 4, tiles: 2, tiers: 2, tile: '#4f6a58' }))
  })
  // The gate is 34 wide about x = 8, so it spans -9 to 25. The two ramparts stop at exactly those
  // values.
  rampart(world, [[-90, 0, 172], [-9, 0, 172]], { high: 9, thick: 6, colour: '#8f8a80' })
  rampart(world, [[25, 0, 172], [110, 0, 172]], { high: 9, thick: 6, colour: '#8f8a80' })

  // Columns are x, z, width and height. The inner walls step back with distance, on the left from
  // -12 to -15 to -17, which keeps the farther houses in sight. Those nearer than 60 get a shop
  // front.
  for (const [x, z, wide, high] of [[-17, 38, 10, 3.4], [-21, 54, 12, 4.6], [-24, 76, 14, 3.6], [17.5, 34, 10, 3.4], [22, 50, 12, 4.4], [26, 72, 14, 3.6]]) {
    world.put({ at: [x, 0, z] }, () => house(world, { wide, high, deep: 7, shop: z < 60, wall: '#b59c7c', wood: '#8a3d2a' }))
  }
  for (const [x, z] of [[-10.6, 44], [12.2, 58]]) world.put({ at: [x, 0, z] }, () => leafyTree(world, 7, chance, { size: 0.3, leaves: 30 }))

  // far off, the crowd of the road
  for (let i = 0; i < 34; i++) passer(world, [chance.near(9), 0, chance.between(30, 95)], { turn: chance.pick([90, 270, 0, 180]) }, chance)

  // the pole, and the man under it
  const man = person(world, [2.2, 0, 12.6], { pose: 'cheer', turn: 320, colour: '#f0e3c6', under: '#a8301f', head: 'red', skin: '#c98f64' }, chance)
  const [x, y, z] = man.top
  // The foot is the top of his head, and the upper end leans 0.06 sideways. The banner and the
  // balls below repeat these offsets by hand.
  tube(world, [[x, y, z], [x + 0.06, y + 2.42, z]], 0.04, plain('#7a4a2c'), { sides: 8 })
  // Here s crosses the cloth and t runs down it. The sines and the drift of 0.12 by the foot make
  // it stream away from the pole.
  world.bent(8, 14, (s, t) => [x + 0.09 + s * 0.46 + 0.05 * Math.sin(t * 7) + 0.12 * t, y + 2.05 - t * 1.55, z - 0.05 + 0.1 * Math.sin(t * 5 + s * 3)], cloth('#b8301c'))
  // Radii are 0.13, 0.10 and 0.07 at centres 0.13 apart, so the balls overlap into one finial,
  // whose tip at 2.45 covers the pole's end at 2.42.
  for (const k of [0, 1, 2]) ball(world, [x + 0.06, y + 2.12 + k * 0.13, z], 0.13 - k * 0.03, plain(k % 2 ? '#d9a53c' : '#2f7d80'), { sides: 10 })

  // those who look on
  const watch = (px, pz, who) => person(world, [px, 0, pz], { pose: 'stand', turn: 180, colour: '#5d7a62', nod: -0.25, ...who }, chance)
  // The fields given here are spread after the defaults in watch and win over them. This man swaps
  // 'stand' for 'point' but keeps the head tilt of -0.25.
  watch(4.4, 14.4, { pose: 'point', dress: 'robe', colour: '#6b5a72', head: 'scholar' })
  watch(5.4, 13.6, { dress: 'gown', colour: '#b0604a', under: '#e6d6b4', head: 'lady' })
  watch(4.1, 12.4, { height: 1.1, pose: 'cheer', colour: '#d9a53c', head: 'child', turn: 150 })
  watch(6.6, 14.8, { colour: '#9a8a6a', head: 'straw' })
  // He is the one watcher whose nod is set back to 0. The result is kept because the yoke lies on
  // his shoulder, and its turn of 8 repeats his.
  const porter = watch(-3.6, 15.4, { pose: 'carry', turn: 8, colour: '#7d6c52', head: 'cloth', nod: 0 })
  yoke(world, porter.shoulder, 8, { fill: '#6f8a4c' })
  watch(-0.6, 17.4, { turn: 290, colour: '#7d6c52', head: 'bun' })
  watch(-1.8, 16.4, { turn: 320, dress: 'gown', colour: '#5d7a62', under: '#d9b0a0', head: 'matron' })
  watch(1.6, 17.8, { turn: 260, dress: 'robe', colour: '#4b6278', head: 'scholar' })

  // at the noodle stall the chopsticks stay in the air
  const top = 0.78
  world.put({ at: [-1.5, 0, 3.7] }, () => {
    // The slab is 0.05 thick and starts 0.05 under top, so its upper face is at top, where
    // steamers and bowls are set.
    box(world, [0, top - 0.05, 0], [2.5, 0.05, 0.72], wood('#8a5a38', { plank: 0.18 }))
    world.put({ at: [-0.3, top, 0.1], separate: false }, () => steamers(world, { rows: 3, radius: 0.22 }))
    // The profile climbs the outside to the rim at 0.085, steps in to 0.077 and drops to the
    // centre, which leaves the bowl hollow.
    for (const [bx, bz] of [[0.26, 0.16], [0.46, -0.12]]) turned(world, [bx, top, bz], [[0.035, 0], [0.085, 0.07], [0.077, 0.07], [0, 0.045]], plain('#e6ebe6'), { sides: 22 })
  })
  const guest = near(world, [0.02, 0, 4.25], {
    face: await likeness('who has forgotten his noodles', { build: 'round', skin: 'ruddy', beard: 'stubble', age: 37, mood: 'afraid', marks: [] }), turn: 318, pose: 'sit', height: 1.68,
    hat: { kind: 'turban', colour: '#c8b890' }, head: { nod: -14, look: 10 }, dress: { cut: 'jacket', colour: '#b5673a', collar: '#4a2a1e', sash: '#4d5a50', folds: 1.1 },
    hands: [{ at: [0.23, 0.55, 0.09], grip: 'cup', way: [0.8, 0.1, -0.5], palm: [-0.1, 1, -0.2] }, { at: [0.25, 0.66, -0.07], grip: 'pinch', way: [0.8, 0.1, 0.5], palm: [0, -0.6, 0.7] }],
  }, chance)
  world.put({ at: [0.02, 0, 4.28], turn: 42 }, () => bench(world, { wide: 0.9 }))
  const [gx, gy, gz] = guest.left
  // The first entry in hands is the left one, here cupped with the palm up, so the bowl rests on
  // it.
  turned(world, [gx, gy + 0.005, gz], [[0.04, 0], [0.1, 0.08], [0.092, 0.08], [0, 0.06]], plain('#e9eee8'), { sides: 26 })
  // The middle of the food reaches 0.079 above the hand, just short of the rim at 0.085.
  turned(world, [gx, gy + 0.055, gz], [[0.088, 0], [0.05, 0.02], [0, 0.024]], plain('#e0b86a'), { sides: 18 })
  const [cx, cy, cz] = guest.right
  // The sticks are 0.02 apart at the held end and 0.008 at the tips, so they close on the noodles.
  for (const k of [0, 0.02]) tube(world, [[cx - 0.1 + k, cy + 0.1, cz + 0.02], [cx + 0.1 + k * 0.4, cy - 0.01, cz - 0.04]], 0.0045, plain('#7a3a24'), { sides: 6 })
  // Strands run from the chopstick tips, through a sag, to just under the surface of the food at
  // 0.075. They join both hands, so a change to either stretches them.
  for (let i = 0; i < 7; i++) tube(world, [[cx + 0.08 + i * 0.006, cy + 0.01, cz - 0.035], [cx + 0.085 + i * 0.006 + chance.near(0.015), cy - 0.06, cz - 0.03], [gx + chance.near(0.05), gy + 0.075, gz + chance.near(0.03)]], 0.0045, plain('#edd08a'), { sides: 5 })
  const cook = near(world, [-1.28, 0, 4.7], {
    face: await likeness('the noodle cook', { build: 'stout', skin: 'tan', beard: 'brush', age: 50, mood: 'merry', marks: [] }), turn: 340, height: 1.64, pose: 'attend',
    hat: { kind: 'melon', colour: '#5a5048' }, head: { nod: -10 }, dress: { cut: 'jacket', colour: '#e2d8be', collar: '#6a7a80', sash: '#5f7f86' },
    hands: [{ at: [0.15, 0.56, 0.1], grip: 'rest', way: [0.8, -0.3, -0.3] }, { at: [0.26, 0.7, -0.1], grip: 'hold', way: [0.8, 0.2, 0.2], palm: [0, -0.4, 1] }],
  }, chance)
  const [lx, ly, lz] = cook.right
  tube(world, [[lx - 0.04, ly + 0.16, lz], [lx + 0.05, ly - 0.2, lz - 0.04]], 0.009, plain('#8a5a38'), { sides: 6 })
  // The cup starts 0.28 below the hand and is 0.07 high, so its rim at 0.21 meets the handle's
  // lower end at 0.2.
  turned(world, [lx + 0.06, ly - 0.28, lz - 0.045], [[0.01, 0], [0.055, 0.03], [0.065, 0.07], [0.055, 0.07]], plain('#9a8a60'), { sides: 16 })
  return compose(world, sky, (airs) => {
    // The steam's place is written in world terms: the steamers stand at x = -1.5 - 0.3 = -1.8. If
    // the stall moves, this must follow.
    airs.smoke([-1.8, 1.35, 3.75], 1, 0.16, 0.6, { colour: '#e8e2d4', bright: '#fffaf0', wind: 0.25, thick: 0.5 })
  }, { edge: 0.16 })
}
