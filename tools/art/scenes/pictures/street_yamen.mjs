// 顺天府前: she kneels and holds her paper over her head. Nobody has beaten the drum yet; her son looks at it.
import { ease } from '../../ink/numbers.mjs'
import { seeded } from '../../ink/random.mjs'
import { compose } from '../compose.mjs'
import { near } from '../figures/near/figure.mjs'
import { likeness } from '../figures/near/likeness.mjs'
import { person } from '../figures/person.mjs'
import { light } from '../light/tones.mjs'
import { World } from '../light/world.mjs'
import { stoneLion } from '../parts/beasts.mjs'
import { land } from '../parts/land.mjs'
import { roof } from '../parts/roofs.mjs'
import { leafyTree } from '../parts/trees.mjs'
import { ball, box, tube, turned } from '../shapes/solids.mjs'
import { beams, brick, plaster } from '../stuff/built.mjs'
import { blend, plain } from '../stuff/cloth.mjs'
import { paving } from '../stuff/land.mjs'
import { script } from '../stuff/paper.mjs'
import { Wash } from '../wash.mjs'

/**
 * Builds the gate at the back, then guards and onlookers, then drum, widow and son in front. The
 * staves and the paper are placed from hand positions that the figures return, so each figure
 * comes before its prop.
 */
export default async function streetYamen() {
  const chance = seeded('street_yamen')
  const sky = new Wash().sky('#93a3a8', '#e9dfc8', { torn: 0.6, horizon: 290 })
  const world = new World(
    { eye: [0, 1.04, 0], lens: 1280, horizon: 292 },
    {
      from: [-0.45, 0.75, -0.45], sun: light('#ffeccf', 0.92), sky: light('#c3ccd2', 0.56), ground: light('#b3a184', 0.34),
      air: { colour: '#dcd5c4', from: 40, deep: 160, most: 0.6 },
    },
  )
  land(world, [-40, 40, 2, 60], paving('#a59c8a', { slab: 1.2 }), undefined, 1.5)

  // the gate: three bays, six leaves, steps before it
  world.put({ at: [0.6, 0, 28] }, () => {
    // Three slabs all start at the ground, each 0.2 higher, smaller and set 0.4 further back, so
    // the parts left showing form the steps. The last is 0.6 high, which is the floor for wall,
    // doors and columns.
    for (const [i, high] of [0.2, 0.4, 0.6].entries()) box(world, [0, 0, 0.4 * i], [14 - i * 0.6, high, 7 - i * 0.8], plain('#b3ab9a'))
    box(world, [0, 0.6, 2.2], [13, 4.2, 0.4], plaster('#7d3a2c'))
    for (const x of [-4.2, 0, 4.2]) {
      for (const side of [-1, 1]) {
        // A leaf is 1.6 wide and centred 0.83 from the middle of its bay, which leaves a slit of
        // 0.06 between the pair.
        box(world, [x + side * 0.83, 0.6, 1.94], [1.6, 3.1, 0.1], plain('#1f1c1c'))
        // The remainder picks one of four columns and the quotient one of five rows. For k = 7
        // that is column 3, row 1: 0.51 to the side at height 1.52.
        for (let k = 0; k < 20; k++) turned(world, [x + side * 0.83 + ((k % 4) - 1.5) * 0.34, 1 + Math.floor(k / 4) * 0.52, 1.86], [[0.045, -0.045], [0.045, 0.045]], plain('#b58f3a'), { sides: 6 })
      }
    }
    // Four columns 4.2 apart make three bays, with the doorways midway between them. From the
    // floor at 0.6 they rise 4.2 to 4.8, the height at which the roof is set.
    for (const x of [-6.3, -2.1, 2.1, 6.3]) turned(world, [x, 0.6, -1.9], [[0.26, 0], [0.22, 0.14], [0.2, 4.2]], plain('#8a2f22'), { sides: 12 })
    world.bent(1, 1, (s, t) => [(s - 0.5) * 13.4, 3.95 + t * 0.85, -2.1], beams(), { mark: (s, t) => [s * 13, t] })
    box(world, [0, 3.86, -2.3], [3, 0.95, 0.1], plain('#b58f3a'))
    // The dark panel is 0.2 smaller both ways and 0.08 nearer, so an even gold frame of 0.1 shows
    // around it.
    box(world, [0, 3.96, -2.38], [2.8, 0.75, 0.06], plain('#1b1e26'))
    world.put({ at: [0, 4.8, 0.2] }, () => roof(world, 0, { wide: 16, deep: 8.4, rise: 3, ridge: 12.6, gable: 13, lift: 0.4, tile: '#525a5c' }))
  })
  for (const side of [-1, 1]) {
    box(world, [0.6 + side * 15.4, 0, 30], [17, 3.6, 0.7], brick('#8f897d'))
    // The roof sits at 3.6, the height of the wall, and at 1.7 deep it overhangs the 0.7 wall by
    // 0.5 on both faces.
    world.put({ at: [0.6 + side * 15.4, 3.6, 30] }, () => roof(world, 0, { wide: 17, deep: 1.7, rise: 0.5, ridge: 17, lift: 0, tile: '#525a5c', beasts: false }))
  }
  for (const x of [-5.6, 6.9]) world.put({ at: [x, 0, 22.4], turn: 270 }, () => {
    // The plinth is 0.75 high and the lion is placed at that height within the same turned
    // placement, so both turn as one.
    box(world, [0, 0, 0], [1.5, 0.75, 1.1], plain('#a9a296'))
    world.put({ at: [0, 0.75, 0], separate: false }, () => stoneLion(world, 1.6))
  })
  for (const [x, z] of [[-13.5, 35], [15.5, 36]]) world.put({ at: [x, 0, z] }, () => leafyTree(world, 8.4, chance, { size: 0.32, leaves: 34 }))

  const runner = { dress: 'coat', colour: '#2f3a46', under: '#a8301f', head: 'red' }
  for (const [x, z, turn] of [[-1.9, 21.6, 280], [3.1, 21.6, 260], [-6.4, 19, 330], [9, 19.4, 215]]) {
    const man = person(world, [x, z > 21 ? 0.2 : 0, z], { ...runner, pose: 'guard', turn }, chance)
    // The staff takes x and z from the right hand but not its height: it runs from the ground to
    // 1.95 whatever the pose. The two radii taper it upwards.
    tube(world, [[man.right[0], 0, man.right[2] - 0.05], [man.right[0] + 0.04, 1.95, man.right[2]]], [0.045, 0.035], plain('#7a4a2c'), { sides: 6 })
  }
  for (const [x, z, who] of [[-8.6, 17, { pose: 'squat', turn: 330, head: 'cloth', colour: '#8a6a4c' }], [-7.6, 17.6, { pose: 'stand', turn: 340, head: 'grey', colour: '#6b7a86' }], [10.8, 17.4, { pose: 'attend', turn: 200, dress: 'robe', head: 'scholar', colour: '#6b5a72' }]]) person(world, [x, 0, z], who, chance)

  // 鸣冤鼓
  const at = [2.25, 0, 5.9]
  for (const x of [-0.72, 0.72]) {
    // The posts lean inwards to 0.94 of their spread at the top, and the brace below runs from 0.5
    // in front up to the post.
    tube(world, [[at[0] + x, 0, at[2]], [at[0] + x * 0.94, 2.5, at[2]]], 0.055, plain('#7a2a1e'), { sides: 10 })
    tube(world, [[at[0] + x, 0.05, at[2] - 0.5], [at[0] + x, 0.7, at[2]]], 0.04, plain('#7a2a1e'), { sides: 8 })
  }
  tube(world, [[at[0] - 0.9, 2.42, at[2]], [at[0] + 0.9, 2.42, at[2]]], 0.06, plain('#7a2a1e'), { sides: 10 })
  // Barrel, skins and studs share this placement, so the drum turns as a whole about its centre at
  // 1.5. Its axis is the local z.
  world.put({ at: [at[0], 1.5, at[2]], turn: 24 }, () => {
    // The radius is 0.5 at the ends and swells to 0.62 in the middle, which still passes between
    // the posts, about 0.69 from the centre at this height.
    world.bent(48, 10, (s, t) => [Math.cos(s * 6.283) * (0.5 + 0.12 * Math.sin(t * 3.14)), Math.sin(s * 6.283) * (0.5 + 0.12 * Math.sin(t * 3.14)), (t - 0.5) * 0.75], plain('#b0301e'), { round: true })
    // The skins lie at 0.376, just outside the barrel's end at 0.375, so the surfaces do not
    // coincide. The mark passes real x and y, which lets the paint use the distance from the
    // centre: darkest within 0.08, fading out by 0.26.
    for (const side of [-1, 1]) world.bent(48, 4, (s, t) => [Math.cos(s * 6.283) * 0.5 * t, Math.sin(s * 6.283) * 0.5 * t, side * 0.376], { colour: '#e0cb9c', paint: (spot) => blend(spot.colour, [150, 110, 70], 0.5 * ease(0.26, 0.08, Math.hypot(spot.u, spot.v))) }, { round: true, mark: (s, t) => [Math.cos(s * 6.283) * 0.5 * t, Math.sin(s * 6.283) * 0.5 * t] })
    // 26 steps of 0.2417 make one full turn. The barrel's radius is about 0.518 at this depth, so
    // studs centred at 0.525 sit half sunk in it.
    for (let i = 0; i < 26; i++) for (const side of [-1, 1]) ball(world, [Math.cos(i * 0.2417) * 0.525, Math.sin(i * 0.2417) * 0.525, side * 0.34], 0.022, plain('#d8b25a'), { sides: 7 })
  })

  // The two hands mirror each other in their third coordinate and share the height 0.83, so the
  // paper is held evenly.
  const widow = near(world, [-0.75, 0, 3.75], {
    face: await likeness('the widow', { woman: true, build: 'frail', age: 31, mood: 'sorrowful', paint: 'none' }), turn: 312, pose: 'beg', height: 1.6,
    hat: { kind: 'matron', band: '#f1ecdf' }, head: { nod: 2, look: -4 }, dress: { cut: 'jacket', colour: '#7290a2', collar: '#e9e2d0', sash: '#e9e2d0', folds: 1.1 },
    hands: [{ at: [0.17, 0.83, 0.15], grip: 'pinch', way: [0.2, 0.9, -0.1], palm: [-0.8, 0.1, -0.3], elbow: [0.2, -0.6, 1] }, { at: [0.17, 0.83, -0.15], grip: 'pinch', way: [0.2, 0.9, 0.1], palm: [-0.8, 0.1, 0.3], elbow: [0.2, -0.6, 1] }],
  }, chance)
  const [l, r] = [widow.left, widow.right]
  // Each coordinate k is carried from the right hand to the left, with s stretched to run from
  // -0.15 to 1.15, so the sheet extends past both hands. It begins 0.03 below them and rises 0.3.
  // The mark flips t, so the writing's origin is at the upper edge.
  world.put({}, () => world.bent(12, 8, (s, t) => [0, 1, 2].map((k) => r[k] + (l[k] - r[k]) * (s * 1.3 - 0.15) + [0.03 * t + 0.015 * Math.sin(s * 6), 0.3 * t - 0.03, 0][k]), script('#f6f0e0', { size: 0.028, soft: 0.7 }), { mark: (s, t) => [s * 0.42, (1 - t) * 0.32] }))
  near(world, [0.42, 0, 4.3], {
    face: await likeness('her son', { build: 'small', skin: 'light', age: 7, mood: 'worried' }), turn: 318, height: 1.12, pose: 'stand',
    hat: { kind: 'child' }, head: { look: 34, nod: -8 }, dress: { cut: 'jacket', colour: '#b98a5c', collar: '#e9e2d0', sash: '#e9e2d0', trousers: '#8f8a78' },
    hands: [{ grip: 'rest' }, { at: [0.1, 0.6, -0.2], grip: 'hold', way: [0.2, 0, -0.9], palm: [0, -1, 0] }],
  }, chance)
  // Nothing glows or smokes here, so the callback's place is filled with undefined to keep the
  // options fourth.
  return compose(world, sky, undefined, { edge: 0.2 })
}
