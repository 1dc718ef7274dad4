// 钟楼告竣: the first morning bell of the new tower. The charcoal seller has woken up and run; and now the gate is still shut.
import { noise } from '../../ink/noise.mjs'
import { seeded } from '../../ink/random.mjs'
import { compose } from '../compose.mjs'
import { near } from '../figures/near/figure.mjs'
import { likeness } from '../figures/near/likeness.mjs'
import { person } from '../figures/person.mjs'
import { light } from '../light/tones.mjs'
import { World } from '../light/world.mjs'
import { camel } from '../parts/beasts.mjs'
import { hall } from '../parts/halls.mjs'
import { lantern } from '../parts/lamps.mjs'
import { land } from '../parts/land.mjs'
import { gateBlock, rampart } from '../parts/walls.mjs'
import { ball, box, tube, turned } from '../shapes/solids.mjs'
import { wood } from '../stuff/built.mjs'
import { cloth, plain } from '../stuff/cloth.mjs'
import { ground } from '../stuff/land.mjs'
import { Wash } from '../wash.mjs'

export default async function zhonglou() {
  // chance is passed along from birds to charcoal, so the order of the blocks below is part of the
  // picture: a draw more in one shifts those after it.
  const chance = seeded('wk_zhonglou')
  const sky = new Wash()
    .sky('#5a6f9c', '#f6b48a', { torn: 0.6, horizon: 310 })
    .glow(760, 300, 560, '#ffcf94', 0.8)
  const world = new World(
    { eye: [0, 1.55, 0], lens: 1240, horizon: 300 },
    {
      from: [0.86, 0.26, -0.42], sun: light('#ffc48e', 1.5), sky: light('#aeb4d2', 0.66), ground: light('#b08a78', 0.36),
      air: { colour: '#e8b498', from: 40, deep: 200, most: 0.7 },
    },
  )
  land(world, [-90, 90, 2, 60], ground('#c4ab92', { rough: 0.7, patches: [['#9a8064', 0.4, 3]] }), undefined, 1.6)
  // the east gate: studded doors, shut
  world.put({ at: [-17, 0, 50], turn: 8 }, () => {
    gateBlock(world, { wide: 20, high: 8.4, deep: 9, arches: [[0, 5, 5.8]], colour: '#92806f', lean: 0.6 })
    // The height of the door at x: upright to 3.2, then a round arch of radius 2.45. It gives 5.65
    // in the middle, under the 5.8 of the opening. The max keeps the root from a negative number
    // outside the arch.
    const top = (x) => 3.2 + Math.sqrt(Math.max(0, 2.45 ** 2 - x * x))
    for (const side of [-1, 1]) {
      // Each leaf reaches from 0.04 to 2.44, which leaves a slit of 0.08 where they meet. t is
      // multiplied by top, so the upper edge follows the arch.
      world.bent(12, 1, (s, t) => [side * (0.04 + s * 2.4), t * top(0.04 + s * 2.4), -4.7], plain('#a5342a'))
      for (let i = 0; i < 8; i++) for (let k = 0; k < 4; k++) {
        const [x, y] = [0.4 + k * 0.54, 0.5 + i * 0.62]
        // Studs closer than 0.2 to the arch are left out. In the outermost column, x 2.02, the
        // limit is about 4.39, so the top one at 4.84 goes; the other columns keep all eight.
        if (y < top(x) - 0.2) ball(world, [side * x, y, -4.74], 0.12, plain('#dcb660'), { sides: 8 })
      }
    }
    world.put({ at: [0, 8.4, 0] }, () => hall(world, { bays: 3, bay: 3.4, deep: 6, high: 3.4, tile: '#5f6260', pitch: 0.5 }))
  })
  // The two walls stop at x -27 and start again at -8, to leave room for the gate, 20 wide around
  // -17. At 7 they stay lower than its 8.4.
  rampart(world, [[-110, 0, 56], [-27, 0, 52]], { high: 7, thick: 6, colour: '#92806f', merlon: 1.9 })
  rampart(world, [[-8, 0, 50.6], [30, 0, 56], [110, 0, 74]], { high: 7, thick: 6, colour: '#92806f', merlon: 1.9 })
  // the bell tower looks over the wall
  world.put({ at: [22, 0, 108], turn: -12 }, () => {
    // The ground ends at z 60 and none is laid here. From an eye at 1.55, a wall 7 high some 53
    // away hides about the first 11 at this distance, so mainly the hall on top is seen.
    gateBlock(world, { wide: 27, high: 11, deep: 24, arches: [[0, 5, 5.6]], colour: '#9a8674', lean: 0.7 })
    world.put({ at: [0, 11, 0] }, () => hall(world, { bays: 5, bay: 3.6, deep: 18, high: 5, tiers: 3, shape: 'point', rise: 9, tile: '#3f8a68', lit: 1 }))
  })
  for (let i = 0; i < 54; i++) {
    const [x, y, z, s] = [12 + chance.near(24), 30 + chance.near(8), 112 + chance.near(8), chance.between(0.55, 0.95)]
    // Drawn once for each bird, before the two wings, so that they beat together.
    const beat = chance.between(-0.3, 0.7)
    for (const side of [-1, 1]) world.flat([[x, y, z], [x + side * s, y + beat * s, z], [x + side * s * 0.4, y - 0.15 * s, z]], cloth('#2b2a33'))
  }
  // others who have slept through every morning until today
  for (const [x, z, who] of [
    [-13.4, 38, { pose: 'stand', turn: 110, colour: '#5d7d8c' }], [-17.6, 40, { pose: 'cheer', turn: 90, colour: '#8a7a58' }], [-9, 37, { pose: 'run', turn: 150, colour: '#7d5a4a' }],
    [-15.6, 39, { pose: 'stand', turn: 60, dress: 'gown', colour: '#9a6a72', head: 'matron' }], [-6.4, 35, { pose: 'carry', turn: 160, colour: '#6a7a5c' }],
  ]) person(world, [x, 0, z], { head: chance.pick(['cloth', 'straw']), ...who }, chance)

  // a caravan has slept before the gate; it has time
  const fur = { colour: '#a87f54', soft: 0.2, paint: (spot) => { const v = 0.8 + 0.4 * noise(spot.x * 5, spot.y * 9 + spot.z * 4); for (let k = 0; k < 3; k++) spot.colour[k] *= v } }
  for (const [x, z, turn, lies] of [[-5.4, 14.2, 196, true], [-7.8, 17.4, 170, true], [-2.9, 18.6, 205, true], [3.6, 19, 160, false], [7.6, 17, 190, true], [10.4, 21, 168, true]]) {
    world.put({ at: [x, 0, z], turn }, () => {
      camel(world, 1.75, { hide: fur, lies })
      // The packs hang lower on a camel that lies down. Their colour comes from its x and not from
      // chance: 3.6 rounds to 4 and takes the second. Without abs a place left of the middle could
      // give a negative index and no colour. Moving a camel may recolour its load.
      for (const side of [-1, 1]) ball(world, [-0.1, lies ? 0.55 : 1.15, side * 0.42], 0.3, cloth(['#8a4a36', '#5a6a72', '#b08a4c'][Math.abs(Math.round(x)) % 3]), { sides: 12, high: 0.26 })
    })
  }
  person(world, [-4.1, 0, 13.2], { pose: 'squat', turn: 150, head: 'felt', colour: '#6d5a72', nod: 0.6 }, chance)
  person(world, [6.2, 0, 16], { pose: 'lie', turn: 20, head: 'cloth', colour: '#5d6a62' }, chance)

  const man = near(world, [0.62, 0, 4.3], {
    face: await likeness('the charcoal seller', { build: 'flat', skin: 'dark', beard: 'wisps', age: 39, mood: 'afraid', marks: [], face: { earsOut: 1 } }), turn: 222, height: 1.68, pose: 'walk',
    hat: { kind: 'turban', colour: '#8f8a80' }, head: { look: 14, nod: -3 }, dress: { cut: 'jacket', colour: '#4c4a4e', collar: '#2a282a', sash: '#7d5a3c', trousers: '#6a625a', folds: 1.2 },
    hands: [{ at: [0.17, 0.82, 0.13], grip: 'hold', way: [0.3, 0.5, -0.6], palm: [-0.4, 0.9, 0] }, { at: [0.22, 0.6, -0.16], grip: 'flat', way: [0.9, 0.3, -0.4], palm: [0, 1, 0] }],
  }, chance)
  // the pole over his shoulder, a basket of charcoal at each end
  const [x, y, z] = man.left
  // A point on the pole for t, with 0 close to his left hand. The squared term lowers both ends,
  // so the pole bends under its load: 0.1 at t 1 or -1. Pole and baskets both use it and cannot
  // come apart.
  const pole = (t) => [x + 0.06 - t * 0.92, y + 0.03 - 0.1 * t * t, z + 0.1 - t * 0.34]
  tube(world, [-1.15, -0.4, 0.4, 1.05].map(pole), 0.021, plain('#a5814e'), { sides: 8 })
  // The baskets hang 0.07 inside the ends of the pole.
  for (const t of [-1.08, 0.98]) {
    const [a, b, c] = pole(t)
    // The foot of the basket is 0.9 straight below the pole, and all that follows is measured from
    // it.
    const foot = [a, b - 0.9, c]
    // Three cords, a third of a circle apart in radians, end at 0.36, the height of the rim.
    for (const k of [0, 2.1, 4.2]) tube(world, [[a, b, c], [foot[0] + Math.cos(k) * 0.24, foot[1] + 0.36, foot[2] + Math.sin(k) * 0.24]], 0.008, plain('#d9c69a'), { sides: 4 })
    // The profile goes up the outside, over the rim and a little way down the inside, and stops at
    // 0.24 without a floor. The charcoal fills the opening.
    turned(world, foot, [[0.2, 0], [0.27, 0.36], [0.255, 0.36], [0.24, 0.25]], wood('#9a7a4a', { plank: 0.05 }), { sides: 22 })
    // Each stick is centred on u, v and reaches du, dv to both sides. One end starts from 0.33 and
    // the other from 0.39, around the rim at 0.36, so they lie tilted and heaped.
    for (let i = 0; i < 26; i++) {
      const [u, v] = [chance.near(0.19), chance.near(0.19)]
      const [du, dv] = [chance.near(0.1), chance.near(0.1)]
      tube(world, [[foot[0] + u - du, foot[1] + 0.33 + chance.next() * 0.06, foot[2] + v - dv], [foot[0] + u + du, foot[1] + 0.39 + chance.next() * 0.07, foot[2] + v + dv]], 0.026, plain(chance.pick(['#1e1c1e', '#2c2a2c', '#262224'])), { sides: 6 })
    }
  }
  // Lantern, bracket, light and glow all take their place from here, so the lamp can be moved by
  // this line alone.
  const lamp = [-12.6, 3.6, 44.4]
  world.put({ at: lamp }, () => lantern(world, { size: 1.1, colour: '#e8742c', glow: 1.3, hang: 0.4 }))
  box(world, [lamp[0], lamp[1] + 1.6, lamp[2] + 0.5], [0.08, 0.08, 1.2], plain('#4a3526'))
  // The light that falls on the scene sits 0.6 nearer to the viewer than the lantern itself.
  world.lamp([lamp[0], lamp[1], lamp[2] - 0.6], '#ff9a4a', 1.2, { size: 1.4, reach: 9, shadow: false })
  return compose(world, sky, (airs) => {
    airs.glow([lamp[0], lamp[1] + 0.3, lamp[2]], 1.6, '#ff9a3c', 0.5)
    airs.mist(300, 22, 40, '#f4ccb0', 0.5, 3)
  }, { edge: 0.22 })
}
