// 天启七年八月, deep in the night: every lamp burns in the Palace of Heavenly Purity. The emperor asks for his brother, and
// Wei Zhongxian himself leads the boy through the waiting court, as he was when they woke him: bareheaded, in white.
import { seeded } from '../../ink/random.mjs'
import { compose } from '../compose.mjs'
import { near } from '../figures/near/figure.mjs'
import { likeness } from '../figures/near/likeness.mjs'
import { person } from '../figures/person.mjs'
import { light } from '../light/tones.mjs'
import { World } from '../light/world.mjs'
import { hall, terrace } from '../parts/halls.mjs'
import { lantern } from '../parts/lamps.mjs'
import { land } from '../parts/land.mjs'
import { tube } from '../shapes/solids.mjs'
import { plain } from '../stuff/cloth.mjs'
import { paving } from '../stuff/land.mjs'
import { Wash } from '../wash.mjs'

/**
 * The directional light is weak, so the scene is lit mostly by lamps placed by hand. A lantern has
 * up to three parts, its body, a lamp and a glow added in compose, which share coordinates and
 * must move together.
 */
export default async function tianqi() {
  const chance = seeded('tianqi')
  const sky = new Wash().sky('#0b1222', '#1d2a42', { torn: 0.6, horizon: 280 }).glow(600, 240, 640, '#6a5436', 0.35)
  const world = new World(
    { eye: [0, 1.62, 0], lens: 1360, horizon: 282 },
    { from: [-0.6, 0.8, -0.2], sun: light('#7d97cc', 0.3), sky: light('#5a73a6', 0.4), ground: light('#8a6a44', 0.2) },
  )
  land(world, [-90, 90, 2, 160], paving('#8f8578', { wet: 0.5 }))
  world.put({ at: [0, 0, 104] }, () => {
    const floor = terrace(world, { wide: 62, deep: 30, high: 1.9, stairs: 11 })
    // The hall stands on the height that terrace returns, so a change to the terrace carries it
    // along.
    world.put({ at: [0, floor, 3] }, () => hall(world, { bays: 9, bay: 4.3, deep: 15, high: 6.2, tiers: 2, lit: 1.1, dim: 0.3 }))
  })
  // From depth 86 a reach of 70 goes back to about 16, so these lamps extend over the officials,
  // who begin near 20.
  for (const x of [-14, 0, 14]) world.lamp([x, 6.5, 86], '#ffb45a', 1.1, { size: 9, reach: 70 })

  near(world, [-0.62, 0, 3.5], {
    face: await likeness('hf_chongzhen', { age: 17, mood: 'worried' }), turn: 64, height: 1.62, pose: 'walk',
    hat: { kind: 'bun', pin: '#cfd4cc' }, head: { look: -24, nod: 2 }, dress: { cut: 'robe', colour: '#f1ece0', collar: '#d9d2c2', sash: '#cfc7b4', folds: 1.2 },
  }, chance)
  // The pose is spelled out joint by joint instead of named. The result is kept because the
  // lantern stick passes through his left hand.
  const guide = near(world, [0.78, 0, 4.2], {
    face: await likeness('wei'), turn: 214, height: 1.68,
    pose: { hip: [-0.04, 0.49], neck: [0.09, 0.79], hands: [[0.26, 0.66, 0.06], [0.22, 0.62, -0.16]], knees: [[0.02, 0.26], [0.02, 0.26]], feet: [[0.02, 0], [0, 0]] },
    hat: { kind: 'eunuch' }, head: { nod: 4 }, dress: { cut: 'robe', colour: '#5a2a52', pattern: 'clouds', belt: '#c9bfa4' },
    hands: [{ at: [0.27, 0.76, 0.08], grip: 'hold', way: [0.8, 0.2, -0.2], palm: [0, -0.3, -1] }, { at: [0.2, 0.56, -0.2], grip: 'flat', way: [0.3, 0.1, -0.9], palm: [0.2, 1, 0] }],
  }, chance)
  const [gx, gy, gz] = guide.left
  tube(world, [[gx + 0.12, gy - 0.01, gz], [gx - 0.1, gy + 0.03, gz - 0.02]], 0.011, plain('#4a3322', { noShadow: true }))
  // The lantern hangs 0.4 below the hand and straight under the stick's far end, which has the
  // same x and z offsets.
  const lamp = [gx - 0.1, gy - 0.4, gz - 0.02]
  world.put({ at: lamp }, () => lantern(world, { size: 0.36, colour: '#f0a04a', glow: 1.6, hang: 0.02, sides: 24 }))
  // The light is set a little beside and in front of the lantern and casts no shadow.
  world.lamp([lamp[0] - 0.05, lamp[1] + 0.2, lamp[2] - 0.1], '#ffb866', 1.5, { size: 0.8, reach: 9, shadow: false })
  // Fills in the two faces from the viewer's side, at depth 1.6 against their 3.5 and 4.2.
  world.lamp([-0.4, 1.7, 1.6], '#f0c890', 0.85, { size: 1.4, reach: 5, shadow: false })

  // they have waited since evening; whom he passes goes down on his knees
  for (const side of [-1, 1]) {
    for (let i = 0; i < 26; i++) {
      // Pairs of i share a file, one man in each row. Seven files make a block and the next begins
      // 5.4 further back. For i = 15, file 7 and row 1 give x = 5.1 and z = 28 before the random
      // shift.
      const [file, row] = [Math.floor(i / 2), i % 2]
      // Marks the two files nearest the aisle. In the front row they beg or kneel with equal
      // weight, while 'kneel' listed twice favours it for the rest. The second row draws no pose:
      // files 0 to 3 bow, the others attend.
      const first = file % 7 < 2
      person(world, [side * (4.4 + (file % 7) * 1.5 + row * 0.7 + chance.near(0.2)), 0, 20 + row * 2.6 + Math.floor(file / 7) * 5.4 + (file % 7) * 0.25 + chance.near(0.3)], {
        pose: row ? (file > 3 ? 'attend' : 'bow') : first ? chance.pick(['beg', 'kneel']) : chance.pick(['kneel', 'beg', 'kneel']),
        turn: side > 0 ? 188 : -8, dress: 'robe', badge: true, colour: (file + row) % 3 ? '#b8301c' : '#3a6690', head: 'wusha', nod: 0.2,
        beard: chance.chance(0.4) ? '#d8d2c6' : undefined,
      }, chance)
    }
  }
  const waiting = [[-4.6, 17.6], [5.2, 17.6]]
  for (const [x, z] of waiting) {
    world.put({ at: [x, 0, z] }, () => lantern(world, { size: 0.5, colour: '#e8762a', glow: 1.2 }))
    // The lamp stands 0.6 in front of its lantern, on the viewer's side, to light the ground and
    // robes there.
    world.lamp([x, 0.9, z - 0.6], '#ff9a4a', 1.7, { reach: 8 })
  }
  return compose(world, sky, (airs) => {
    for (const [x, z] of waiting) airs.glow([x, 0.3, z], 1.2, '#ff9a3c', 0.5)
    for (const x of [-17, -9, 0, 9, 17]) airs.glow([x, 5.5, 95], 12, '#ffb04e', 0.3)
    // Uses the same point 0.2 above the guide's lantern base as its lamp does in height, so halo
    // and light agree.
    airs.glow([lamp[0], lamp[1] + 0.2, lamp[2]], 0.75, '#ffa04c', 0.55)
  }, { edge: 0.36 })
}
