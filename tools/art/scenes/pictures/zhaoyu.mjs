// 诏狱: snow, midnight. They have taken him as he was, in his shirt. Before the low gate he turns round once more.
import { seeded } from '../../ink/random.mjs'
import { compose } from '../compose.mjs'
import { near } from '../figures/near/figure.mjs'
import { likeness } from '../figures/near/likeness.mjs'
import { person } from '../figures/person.mjs'
import { light } from '../light/tones.mjs'
import { World } from '../light/world.mjs'
import { lantern } from '../parts/lamps.mjs'
import { land } from '../parts/land.mjs'
import { roof } from '../parts/roofs.mjs'
import { gateBlock } from '../parts/walls.mjs'
import { box, tube } from '../shapes/solids.mjs'
import { brick } from '../stuff/built.mjs'
import { plain } from '../stuff/cloth.mjs'
import { ground } from '../stuff/land.mjs'
import { Wash } from '../wash.mjs'

/**
 * The middle of the gate in x. The gap in the wall, the gate block, its two guards and its two
 * lamps are all placed from it, so the gate moves as one; the trail in footprints has its own
 * numbers and must be moved by hand.
 */
const GATE = -5.4

/**
 * One `chance` goes through the figures and then the snow, so the order of these calls is part of
 * the picture. The two near figures must stand before rope, stick and lamp, which start from the
 * hands they return. The result has to carry data, width and height for `make`.
 */
export default async function zhaoyu() {
  const chance = seeded('zhaoyu')
  const sky = new Wash().sky('#0c1119', '#2a3342', { torn: 0.7, horizon: 262 })
  const world = new World(
    { eye: [0, 1.5, 0], lens: 1340, horizon: 296 },
    { from: [-0.5, 0.8, -0.3], sun: light('#8da2c8', 0.16), sky: light('#6f86ad', 0.34), ground: light('#6d7890', 0.2) },
  )
  land(world, [-40, 40, 2, 40], ground('#c9d0da', { rough: 0.25, patches: [['#9aa3b0', 0.3, 1.4]], more: footprints }), undefined, 1)
  const wall = brick('#4b4a4c')
  // Two stretches, from -40 to -8.8 and from -2 to 40. The gap of 6.8 is a little less than the
  // gate's width of 7, so the wall runs 0.1 into the block on each side and leaves no slit.
  for (const [from, to] of [[-40, GATE - 3.4], [GATE + 3.4, 40]]) {
    world.put({ at: [(from + to) / 2, 0, 19] }, () => {
      box(world, [0, 0, 0], [to - from, 3.9, 1], wall)
      roof(world, 3.9, { wide: to - from, deep: 1.8, rise: 0.55, ridge: to - from, lift: 0, snow: 0.8, beasts: false, tile: '#3b3f44' })
    })
  }
  world.put({ at: [GATE, 0, 18.2] }, () => {
    gateBlock(world, { wide: 7, high: 4.3, deep: 2.6, colour: '#4b4a4c', lean: 0.15, arches: [[0, 2.2, 2.6]], merlons: false, dark: '#0d0b0c', trim: '#6d675f' })
    // Raised by 4.3, the height of the block below; change both together.
    world.put({ at: [0, 4.3, 0] }, () => roof(world, 0, { wide: 8.6, deep: 4.4, rise: 1.5, ridge: 5.4, gable: 4.8, lift: 0.35, snow: 0.75, tile: '#3b3f44' }))
    // The gate is 2.6 deep, so its front lies at -1.3, and smaller z is nearer to us. This board
    // stands just proud of it, and the dark one at -1.4 prouder still, leaving a rim of 0.08 at
    // the sides and 0.07 above and below.
    box(world, [0, 3.1, -1.32], [2, 0.7, 0.1], plain('#8a6a34'))
    box(world, [0, 3.17, -1.4], [1.84, 0.56, 0.1], plain('#16181c'))
  })
  const guard = { dress: 'coat', colour: '#b8842e', head: 'wusha', under: '#2c2a2e' }
  for (const [x, turn] of [[GATE - 2.6, 330], [GATE + 2.6, 220]]) person(world, [x, 0, 16.4], { ...guard, pose: 'guard', turn }, chance)
  // his wife and his mother stay outside
  person(world, [7.2, 0, 15.4], { pose: 'beg', turn: 185, dress: 'gown', colour: '#55708a', under: '#c9c2b4', head: 'lady' }, chance)
  person(world, [8.4, 0, 16], { pose: 'kneel', turn: 185, dress: 'gown', colour: '#6d6468', under: '#8d8780', head: 'grey', nod: 0.5 }, chance)
  // He stands at 5.7, between the women and the gate.
  person(world, [5.7, 0, 15.8], { ...guard, pose: 'guard', turn: 0 }, chance)

  // Both hands are given the same place but for a mirrored z of 0.03, so the wrists lie together
  // for the rope.
  const taken = near(world, [0.5, 0, 3.75], {
    face: await likeness('who was taken', { build: 'noble', skin: 'light', beard: 'round', age: 47, grey: 0.4, mood: 'sorrowful', marks: [] }), turn: 190, height: 1.7,
    hat: { kind: 'bun', pin: '#8a8478' }, head: { look: 62, nod: 4 }, dress: { cut: 'jacket', colour: '#e9e2d2', collar: '#cfc5b0', under: '#d9a880', trousers: '#d9d0bc', folds: 1.3 },
    hands: [{ at: [0.17, 0.53, 0.03], grip: 'hold', way: [0.9, 0, -0.3], palm: [0, -0.3, -1] }, { at: [0.17, 0.53, -0.03], grip: 'hold', way: [0.9, 0, 0.3], palm: [0, -0.3, 1] }],
  }, chance)
  const officer = near(world, [-0.86, 0, 4.1], {
    face: await likeness('the officer of the Guard', { build: 'hawk', skin: 'sallow', beard: 'trim', age: 38, mood: 'stern', marks: [] }), turn: 322, height: 1.76,
    hat: { kind: 'wusha', wings: 0.35 }, dress: { cut: 'coat', colour: '#a8701f', pattern: 'waves', strength: 0.5, collar: '#1f1c1e', sash: '#2a2426' },
    hands: [{ at: [0.24, 0.88, 0.15], grip: 'hold', way: [0.7, 0.4, -0.3], palm: [0, 0, -1] }, { at: [0.26, 0.6, -0.08], grip: 'hold', way: [0.9, 0, 0.3], palm: [0, -0.4, 1] }],
  }, chance)
  // the rope
  const [a, b] = [taken.left, officer.right]
  // Thirteen points at steps of a twelfth of a turn: the last falls on the first and closes the
  // loop. Three loops 0.02 apart, each 0.018 thick, lie side by side almost touching.
  for (const k of [-0.02, 0, 0.02]) tube(world, Array.from({ length: 13 }, (_, i) => [a[0] + 0.06 + k, a[1] + Math.cos(i * 0.5236) * 0.045, a[2] + 0.03 + Math.sin(i * 0.5236) * 0.06]), 0.009, plain('#cbb385'), { sides: 6, soft: false })
  // Nine points go straight from hand to hand, and the sine pulls the middle down by 0.16 while
  // both ends stay put. The last point lets the loose end hang 0.2 below the officer's hand.
  tube(world, [...Array.from({ length: 9 }, (_, i) => [0, 1, 2].map((k) => a[k] + ((b[k] - a[k]) * i) / 8 - (k === 1 ? 0.16 * Math.sin((i / 8) * 3.14) : 0))), [b[0] - 0.08, b[1] - 0.2, b[2]]], 0.011, plain('#cbb385'), { sides: 7 })
  const [x, y, z] = officer.left
  tube(world, [[x - 0.1, y - 0.02, z], [x + 0.14, y + 0.03, z - 0.02]], 0.011, plain('#4a3322', { noShadow: true }))
  // Straight under the outer tip of the stick, 0.4 lower. If the stick changes, this must follow.
  const lamp = [x + 0.14, y - 0.37, z - 0.02]
  world.put({ at: lamp }, () => lantern(world, { size: 0.34, colour: '#f0802f', glow: 1.6, hang: 0.02, sides: 24 }))
  world.lamp([lamp[0] + 0.05, lamp[1] + 0.2, lamp[2] - 0.14], '#ffa050', 2.5, { size: 0.8, reach: 8 })
  // A weak light without shadows between the eye and the two near figures, who stand about 4 away,
  // so that their fronts do not sink into the night.
  world.lamp([0, 1.6, 2.2], '#ff9850', 0.5, { size: 1.2, reach: 6, shadow: false })
  const lamps = [[GATE - 1.7, 2.1, 16.5], [GATE + 1.7, 2.1, 16.5]]
  for (const at of lamps) {
    world.put({ at }, () => lantern(world, { size: 0.55, colour: '#e05a2c', glow: 1.3, hang: 0.25 }))
    world.lamp([at[0], at[1] + 0.2, at[2] - 0.5], '#ff9646', 1.9, { size: 1.4, reach: 13, shadow: false })
  }
  return compose(world, sky, (airs) => {
    airs.glow([lamp[0], lamp[1] + 0.17, lamp[2]], 0.7, '#ff8a3c', 0.55)
    for (const at of lamps) airs.glow([at[0], at[1] + 0.3, at[2]], 1.8, '#ff8a3c', 0.55)
    airs.fall(chance, { count: 1000, colour: '#e8ecf2', size: 1.5, alpha: 0.4 })
  }, { edge: 0.36 })
}

/**
 * Darkens the colour of the spot it is given in place and returns nothing.
 */
function footprints(spot) {
  // How far the spot lies, in x, from a winding line that runs from about x = -1 at z = 4, by the
  // two men, to about -4.7 at z = 18, in the gate.
  const track = Math.abs(spot.x + 0.3 * spot.z - 0.4 + Math.sin(spot.z * 0.6) * 0.3)
  // The product of sines breaks a band one metre wide into separate patches, and the trail ends at
  // 18, inside the gate.
  if (track < 0.5 && Math.sin(spot.x * 9) * Math.sin(spot.z * 7) > 0.35 && spot.z < 18) for (let k = 0; k < 3; k++) spot.colour[k] *= 0.72
}
