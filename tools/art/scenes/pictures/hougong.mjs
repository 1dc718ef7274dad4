// 后宫: the nurse brings the new-born into the garden, and a young mother lifts the silk from his face. One behind them does not smile.
import { noise } from '../../ink/noise.mjs'
import { ease, lerp } from '../../ink/numbers.mjs'
import { seeded } from '../../ink/random.mjs'
import { compose } from '../compose.mjs'
import { near } from '../figures/near/figure.mjs'
import { likeness } from '../figures/near/likeness.mjs'
import { person } from '../figures/person.mjs'
import { light } from '../light/tones.mjs'
import { World } from '../light/world.mjs'
import { hall } from '../parts/halls.mjs'
import { land } from '../parts/land.mjs'
import { lakeRock, moonWall } from '../parts/stone.mjs'
import { blossom, bush } from '../parts/trees.mjs'
import { clay, lump } from '../shapes/clay.mjs'
import { ball, tube } from '../shapes/solids.mjs'
import { blend, cloth, plain } from '../stuff/cloth.mjs'
import { ground, water } from '../stuff/land.mjs'
import { Wash } from '../wash.mjs'

/**
 * Builds a garden from the water's edge back to a wall and a hall, then sets three near women in
 * front of it. The curve shore ties the ground and the edge stones together, so the waterline is
 * changed in one place. The child is built around the nurse's left hand and the fan around the
 * rival's, which is why each follows the near call that returns the hand. Background, figures and
 * falling petals share one seeded generator, in the order written.
 */
export default async function hougong() {
  const chance = seeded('hougong')
  const sky = new Wash().sky('#9cc0cc', '#f6ecd2', { torn: 0.35, horizon: 230 })
  const world = new World(
    { eye: [0, 1.48, 0], lens: 1360, horizon: 282 },
    {
      from: [-0.62, 0.66, -0.42], sun: light('#fff0cc', 0.98), sky: light('#c6d6de', 0.6), ground: light('#c9bd94', 0.36),
      air: { colour: '#f0e8d2', from: 22, deep: 90, most: 0.7 },
    },
  )
  // Gives the z of the waterline for an x: a slow wave around 11.4 with smaller noise on top.
  const shore = (x) => 11.4 + 0.9 * Math.sin(x / 3 + 1) + 0.6 * noise(x / 1.2, 3)
  land(world, [-34, 34, 4, 14], water('#7fa399', { light: '#eef0e0', calm: 0.85, swell: 0.5 }), () => -0.25, 1)
  // Recolours the ground within 0.8 of a winding line; at x = 0 that is z 13.6 to 15.2. Nothing is
  // returned, as blend works on spot.colour itself.
  const path = (spot) => { if (Math.abs(spot.z - 14.4 - 0.5 * Math.sin(spot.x / 4)) < 0.8) blend(spot.colour, [226, 214, 186], 0.85) }
  // The ground runs on under the water: 0.4 before the shore it lies at -0.8, and 0.3 behind it at
  // 0.05. It crosses the water's level of -0.25 between the two, and that crossing is the visible
  // edge.
  land(world, [-34, 34, 9, 60], ground('#a9b478', { rough: 0.5, patches: [['#8fa362', 0.5, 3]], more: path }), (x, z) => lerp(-0.8, 0.05, ease(-0.4, 0.3, z - shore(x))), 0.5)
  // The step is drawn anew after each stone, so their number varies with the seed, from 14 to 33
  // over the 26 of width. Each stone's x is also its seed.
  for (let x = -13; x < 13; x += chance.between(0.8, 1.9)) world.put({ at: [x, -0.1, shore(x) - 0.1] }, () => lakeRock(world, { high: chance.between(0.25, 0.7), seed: x }))
  // The woman at x -3.5, z 18.3 stands just before this gate, so moving the gate means moving her.
  world.put({ at: [0, 0, 18.5] }, () => moonWall(world, { from: -24, to: 24, gate: -3.6, radius: 1.5, high: 3.3, colour: '#b5563f', tile: '#3f7a68' }))
  world.put({ at: [-12, 0, 32] }, () => hall(world, { bays: 5, bay: 3.4, deep: 8, high: 4, shape: 'gable', tile: '#c9913a' }))
  for (const [x, z, high, lean] of [[-7.4, 17.2, 4.4, 0.25], [3.4, 17.4, 4.8, -0.2], [9, 16.4, 4.2, 0.1]]) world.put({ at: [x, 0, z] }, () => blossom(world, high, chance, { lean, size: 0.2 }))
  for (const [x, z, high] of [[6.2, 16.8, 2], [-9.6, 15.6, 1.5]]) world.put({ at: [x, 0, z] }, () => lakeRock(world, { high, seed: x }))
  for (const [x, z, size] of [[-6, 16.8, 0.5], [5.2, 16.4, 0.45], [8, 15, 0.4]]) bush(world, [x, 0, z], size, chance, ['#6f8a4c', '#8fa35c', '#d9738a', '#5c7a46'])
  // Whatever who holds replaces the shared settings; the second woman names no pose and keeps
  // 'attend'.
  for (const [x, z, who] of [
    [-3.5, 18.3, { pose: 'walk', turn: 262, colour: '#2f7d80', under: '#f1e4cb' }], [-2.4, 16.4, { turn: 350, colour: '#e2c25e', under: '#3d6a86' }],
    [7.4, 15.6, { pose: 'walk', turn: 180, colour: '#7d9fb4', under: '#f1e4cb' }],
  ]) person(world, [x, 0, z], { dress: 'gown', head: 'lady', skin: '#f0cfae', pose: 'attend', height: 1.6, ...who }, chance)

  const nurse = near(world, [-0.3, 0, 4.2], {
    face: await likeness('the nurse', { woman: true, build: 'farm', age: 36, mood: 'gentle', paint: 'none' }), turn: 318, height: 1.6, pose: 'attend',
    hat: { kind: 'matron', scarf: '#3f6a72' }, head: { nod: 10 }, dress: { cut: 'jacket', colour: '#5d8a80', collar: '#f0e4c8', sash: '#b5563f', skirt: '#d9c9a0' },
    hands: [{ at: [0.16, 0.7, 0.12], grip: 'cup', way: [0.4, 0.1, 0.9], palm: [-0.3, 1, 0] }, { at: [0.2, 0.655, 0.07], grip: 'cup', way: [0.5, 0.1, 0.9], palm: [-0.2, 1, 0] }],
  }, chance)
  // the child, in the emperor's yellow, tied with a red ribbon
  const [x, y, z] = nurse.left
  // Everything inside is measured from the nurse's left hand, so the child goes along when her
  // pose changes.
  world.put({ at: [x - 0.07, y + 0.02, z - 0.03], turn: -12, tip: -20 }, () => {
    // The long body and the round hood overlap between x 0.07 and 0.15, which lets clay join them
    // into one bundle.
    clay(world, [lump([-0.02, 0.02, 0], [0.17, 0.08, 0.088]), lump([0.17, 0.045, 0.015], [0.1, 0.095, 0.09])], { ...cloth('#e8b53c'), soft: 0.2 }, { cell: 0.011, soft: 0.05, alike: false })
    // Nineteen points make eighteen steps, and the last falls on the first to close the ring. At
    // 0.084 by 0.093 the ribbon lies just outside the body's 0.08 by 0.088; the one at -0.08 is
    // drawn in to 0.93 because the body narrows there.
    for (const a of [-0.08, 0.03]) tube(world, Array.from({ length: 19 }, (_, i) => [a, 0.02 + 0.084 * Math.cos((i / 18) * 6.2832) * (a < 0 ? 0.93 : 1), 0.093 * Math.sin((i / 18) * 6.2832) * (a < 0 ? 0.93 : 1)]), 0.009, plain('#b8301f'), { sides: 6, soft: false })
    // The face reaches z -0.1 and the hood only -0.075, so it shows out of the silk. Eyes and
    // mouth lie at that front and must move with it.
    ball(world, [0.178, 0.058, -0.022], 0.078, plain('#f3cda8'), { sides: 18, high: 0.074 })
    for (const k of [-0.026, 0.022]) tube(world, [[0.182 + k - 0.012, 0.07, -0.097], [0.182 + k, 0.066, -0.1], [0.182 + k + 0.012, 0.07, -0.097]], 0.0028, plain('#4a2a20'), { sides: 4 })
    ball(world, [0.18, 0.034, -0.094], 0.007, plain('#c0604a'), { sides: 6 })
  })

  // Nothing hangs from her hands, so the result isn't kept, but she still takes her turn at chance
  // before the rival.
  near(world, [0.72, 0, 4.25], {
    face: await likeness('the young mother', { woman: true, build: 'oval', age: 21, mood: 'gentle', paint: 'rose' }), turn: 212, height: 1.62, pose: 'attend',
    hat: { kind: 'lady', flower: '#e08a94' }, head: { nod: 15 }, dress: { cut: 'gown', colour: '#c8503e', pattern: 'plum', strength: 0.35, collar: '#f3ead6', skirt: '#f0dfba', sash: '#2f7d80' },
    hands: [{ at: [0.17, 0.6, 0.06], grip: 'rest', way: [0.5, 0.1, -0.8] }, { at: [0.36, 0.72, -0.02], grip: 'pinch', way: [1, 0, 0.1], palm: [0, -1, 0.3] }],
  }, chance)
  // The first entry in hands is the left hand, which holds the fan; false leaves the right one
  // without instructions.
  const rival = near(world, [2.05, 0, 5.2], {
    face: await likeness('who does not smile', { woman: true, build: 'fox', age: 27, mood: 'bitter', paint: 'plum' }), turn: 228, height: 1.64, pose: 'attend',
    hat: { kind: 'lady', flower: '#f3ead6', high: 1.15 }, head: { look: -20 }, dress: { cut: 'gown', colour: '#3c5f7c', pattern: 'lotus', strength: 0.35, collar: '#e8dcc0', skirt: '#c9d2c4', sash: '#d8a845' },
    hands: [{ at: [0.18, 0.73, 0.05], grip: 'hold', way: [0.5, 0.3, -0.7], palm: [-0.3, 0.2, -1] }, false],
  }, chance)
  // her round fan
  const [a, b, c] = rival.left
  // The handle ends 0.07 above the hand, where the lower rim of the fan begins: 0.2 less its half
  // height of 0.135.
  tube(world, [[a, b - 0.12, c - 0.01], [a + 0.02, b + 0.07, c - 0.03]], 0.008, plain('#7d4a2c'), { sides: 6 })
  world.put({ at: [a + 0.03, b + 0.2, c - 0.04], turn: 12 }, () => {
    const round = Array.from({ length: 29 }, (_, i) => [Math.cos((i / 28) * 6.2832) * 0.125, Math.sin((i / 28) * 6.2832) * 0.135, 0])
    // Here s picks a point of the rim and t draws it in towards the centre. The 28 steps must
    // match the 29 points of round; rounding keeps the index whole when s * 28 is a hair off.
    world.bent(28, 3, (s, t) => round[Math.round(s * 28)].map((v) => v * t), { ...plain('#f4ecd8'), soft: 0.6 }, { round: true })
    tube(world, round, 0.006, plain('#7d4a2c'), { sides: 5, soft: false })
    // Five petals, 1.257 radians apart, which is a fifth of a turn.
    for (let i = 0; i < 5; i++) ball(world, [0.02 + 0.02 * Math.cos(i * 1.257), 0.02 + 0.02 * Math.sin(i * 1.257), -0.004], 0.012, plain('#d8606a'), { sides: 6, high: 0.008 })
  })
  return compose(world, sky, (airs) => airs.fall(chance, { count: 260, colour: '#f8dcd8', size: 1.6, alpha: 0.6 }), { edge: 0.14 })
}
