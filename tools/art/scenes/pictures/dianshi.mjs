// 殿试: before the great hall all of them write. This one has thought long enough: he wets his brush and begins.
import { seeded } from '../../ink/random.mjs'
import { compose } from '../compose.mjs'
import { near } from '../figures/near/figure.mjs'
import { likeness } from '../figures/near/likeness.mjs'
import { person } from '../figures/person.mjs'
import { light } from '../light/tones.mjs'
import { World } from '../light/world.mjs'
import { burner } from '../parts/bronze.mjs'
import { table } from '../parts/furniture.mjs'
import { hall, terrace } from '../parts/halls.mjs'
import { land } from '../parts/land.mjs'
import { box, tube, turned } from '../shapes/solids.mjs'
import { wood } from '../stuff/built.mjs'
import { plain } from '../stuff/cloth.mjs'
import { paving } from '../stuff/land.mjs'
import { script } from '../stuff/paper.mjs'
import { Wash } from '../wash.mjs'

/**
 * Lays the picture down from far to near: sky, paving, the hall on its terrace, the rows of
 * writers, then the desk and the one man drawn large, and hands sky and world to compose. One
 * seeded generator, chance, goes through the crowd, the overseer and near in turn, so a figure
 * added or moved shifts the draws of those after it. The brush comes after near, because it is
 * placed from the hand that near returns.
 */
export default async function dianshi() {
  const chance = seeded('dianshi')
  const sky = new Wash().sky('#86aabb', '#f6e6c2', { torn: 0.4, horizon: 250 }).glow(1000, 120, 460, '#ffe2a8', 0.7)
  const world = new World(
    { eye: [0, 1.42, 0], lens: 1300, horizon: 222 },
    {
      from: [0.66, 0.6, -0.5], sun: light('#ffe2b0', 1.15), sky: light('#b4c6d4', 0.54), ground: light('#dcb888', 0.4),
      air: { colour: '#f3dfb8', from: 22, deep: 110, most: 0.66 },
    },
  )
  land(world, [-60, 60, 1.6, 150], paving('#cdbb9c', { slab: 1.2, wear: 0.4 }), undefined, 2)
  world.put({ at: [24, 0, 92], turn: -14 }, () => {
    // What terrace returns becomes the height of the hall, so the hall follows when the terrace's
    // measures change.
    const floor = terrace(world, { wide: 70, deep: 26, high: 1.9, stairs: 9 })
    world.put({ at: [0, floor, 2] }, () => hall(world, { bays: 11, bay: 4.2, deep: 12, high: 5.6, tiers: 2 }))
  })
  for (const x of [14, 34]) world.put({ at: [x, 0, 62] }, () => burner(world, 2.8))

  const tones = ['#5a7d92', '#8a7a5c', '#7d9a84', '#a08468', '#6d6a86', '#4f7a86']
  for (let row = 0; row < 9; row++) {
    for (let i = -7; i <= 7; i++) {
      // Odd rows shift by half the 2.5 spacing, so their desks stand in the gaps of the row
      // before: row 1 with i = 2 gives x 6.25, z 16.7.
      const [x, z] = [i * 2.5 + (row % 2) * 1.25, 13 + row * 3.7]
      // Keeps a wedge that widens with depth. The first row, at z 13, reaches 7.15 to each side
      // and keeps five desks; the last, at z 42.6, reaches 23.43 and keeps all fifteen. A skipped
      // place takes nothing from chance.
      if (Math.abs(x) > z * 0.55) continue
      world.put({ at: [x, 0, z] }, () => {
        const top = table(world, { wide: 1.5, deep: 0.7, high: 0.66 })
        box(world, [0, top, 0], [0.62, 0.014, 0.46], plain('#fbf4e2', { ink: 0.5 }))
      })
      person(world, [x, 0, z + 0.85], { pose: 'reach', turn: 270, dress: 'robe', head: 'scholar', colour: chance.pick(tones), nod: 0.55 }, chance)
    }
  }
  // he who watches that nobody helps himself
  person(world, [6.2, 0, 17.4], { pose: 'attend', turn: 200, dress: 'robe', head: 'wusha', badge: true, colour: '#c0301a', beard: '#3a302c' }, chance)

  const high = 0.74
  world.put({ at: [-0.62, 0, 3] }, () => {
    box(world, [0, high - 0.06, 0], [2.3, 0.06, 0.86], wood('#7a3f2a', { plank: 0.2 }))
    world.put({ at: [0.12, high + 0.004, -0.02], turn: 2 }, () => {
      // The eighth power makes one narrow fold: the middle lifts to about 0.015 while the ends
      // stay near 0.003. In mark, 0.6 is more than the sheet's depth of 0.52, so up to s = 0.62
      // the second coordinate stays below zero, and script can tell that stretch from the rest.
      world.bent(8, 3, (s, t) => [(s - 0.5) * 0.98, 0.003 + 0.012 * Math.sin(s * 3.1) ** 8, 0.26 - t * 0.52], script('#f8efd8', { size: 0.026, soft: 0.2 }), { mark: (s, t) => [s * 0.98, t * 0.52 - (s < 0.62 ? 0.6 : 0)] })
      for (const x of [-0.47, 0.47]) box(world, [x, 0.004, 0], [0.035, 0.025, 0.44], plain('#3a2a26'))
    })
    // ink stone, water, the brushes that he does not need
    box(world, [0.86, high, -0.12], [0.2, 0.035, 0.3], plain('#2c2a2e'))
    // Starts 0.005 inside the stone and ends 0.003 above it, so the two upper faces never share a
    // plane.
    box(world, [0.86, high + 0.03, -0.14], [0.14, 0.008, 0.2], plain('#0f0e12'))
    turned(world, [0.92, high, 0.22], [[0.05, 0], [0.06, 0.1], [0.055, 0.15], [0.048, 0.15]], plain('#7fa3a8'), { sides: 18 })
    for (const [x, z] of [[0.02, 0.01], [-0.02, -0.01], [0, 0.03]]) tube(world, [[0.92 + x, high + 0.05, 0.22 + z], [0.92 + x * 3.4, high + 0.38, 0.22 + z * 3]], 0.007, plain('#a5783c'), { sides: 6 })
  })
  const man = near(world, [-0.72, 0, 3.86], {
    face: await likeness('the candidate', { build: 'noble', skin: 'light', beard: 'wisps', age: 31, mood: 'keen', marks: [] }), turn: 284, pose: 'sit', height: 1.72,
    hat: { kind: 'scholar' }, head: { nod: 20 }, dress: { cut: 'robe', colour: '#4d7890', pattern: 'bamboo', collar: '#1f2c38' },
    hands: [{ at: [0.32, 0.455, 0.16], grip: 'flat', way: [0.9, -0.1, -0.4], palm: [0, -1, 0] }, { at: [0.33, 0.52, -0.1], grip: 'pinch', way: [0.75, -0.35, 0.45], palm: [-0.1, -0.6, 0.7] }],
  }, chance)
  const [x, y, z] = man.right
  // The brush follows the hand, from 0.085 below it to 0.22 above. Its radius swells from 0.002 to
  // about 0.011 at t = 0.3, then drops to 0.0085 for the handle.
  tube(world, [[x + 0.01, y - 0.085, z - 0.06], [x + 0.008, y - 0.04, z - 0.052], [x - 0.015, y + 0.22, z - 0.03]], (t) => (t < 0.3 ? 0.002 + 0.03 * t : 0.0085), plain('#a5783c'), { sides: 8, soft: false })
  return compose(world, sky, (airs) => {
    // Repeats the x and z of the two burners, so both lists must change together.
    for (const a of [14, 34]) airs.smoke([a, 2.6, 62], 8, 0.4, 2.4, { colour: '#b9b2a0', bright: '#fbf4e2', wind: 0.22, thick: 0.45 })
  }, { edge: 0.18 })
}
