// 议和: two armies look on. Over one table each side's oldest man holds his end of the treaty, and neither lets go first.
import { seeded } from '../../ink/random.mjs'
import { compose } from '../compose.mjs'
import { near } from '../figures/near/figure.mjs'
import { badge, likeness } from '../figures/near/likeness.mjs'
import { rider } from '../figures/horse.mjs'
import { light } from '../light/tones.mjs'
import { World } from '../light/world.mjs'
import { pavilion, yurt } from '../parts/camps.mjs'
import { censer } from '../parts/furniture.mjs'
import { banner } from '../parts/insignia.mjs'
import { land } from '../parts/land.mjs'
import { grass } from '../parts/plants.mjs'
import { box, tube, turned } from '../shapes/solids.mjs'
import { cloth, plain } from '../stuff/cloth.mjs'
import { ground, water } from '../stuff/land.mjs'
import { script } from '../stuff/paper.mjs'
import { Wash } from '../wash.mjs'

/**
 * How far away the table stands. Cloth, cups, censer, both old men and the smoke are placed from
 * it; the armies are not.
 */
const HERE = 3.9

export default async function yihe() {
  const chance = seeded('yihe')
  const sky = new Wash()
    .sky('#6f93ae', '#f4e0ba', { torn: 0.6, horizon: 260 })
    .glow(600, 210, 420, '#ffe9b8', 0.7)
    .range({ foot: 274, height: 130, breadth: 360, seed: 9, ink: '#5f7f92', mineral: '#7fa39c', fade: 110, rough: 0.25, strength: 0.65 })
  const world = new World(
    { eye: [0, 1.24, 0], lens: 1280, horizon: 270 },
    {
      from: [-0.3, 0.7, -0.62], sun: light('#ffe9c4', 1.08), sky: light('#b4c8d6', 0.56), ground: light('#b0a870', 0.34),
      air: { colour: '#e6dfc4', from: 24, deep: 90, most: 0.7 },
    },
  )
  // Shared by the near and the far meadow, so that both banks of the water match.
  const meadow = ground('#a2a862', { rough: 0.5, patches: [['#85965a', 0.5, 5], ['#cdbd78', 0.35, 3]] })
  land(world, [-60, 60, 2, 70], meadow, undefined, 1.6)
  // The three strips meet at z 70 and 110. The water lies at -0.2, and each strip is wider than
  // the one before it.
  land(world, [-140, 140, 70, 110], water('#9ab6b8', { light: '#fbf0d2', calm: 0.7 }), () => -0.2, 4)
  land(world, [-260, 260, 110, 500], meadow, undefined, 8)
  grass(world, chance, { count: 5000, area: [-16, 16, 7, 30], colours: ['#8fa356', '#b5b56a', '#74904c', '#c2b466'], size: 0.26, wide: 0.05 })
  for (const [x, z] of [[-17, 52], [-25, 56]]) world.put({ at: [x, 0, z] }, () => pavilion(world, { radius: 3.8, colour: '#e2cf9c', trim: '#a8301f' }))
  for (const [x, z] of [[17, 52], [24, 55], [31, 52]]) world.put({ at: [x, 0, z] }, () => yurt(world, {}))
  for (const side of [-1, 1]) {
    for (let i = 0; i < 16; i++) {
      // Two rows of eight, 1.7 apart, from 4.4 outwards on each side. The jitter in depth belongs
      // to the second branch only: the front row stands exactly at 25 and makes one draw fewer for
      // each rider.
      const at = [side * (4.4 + (i % 8) * 1.7 + chance.near(0.3)), 0, i < 8 ? 25 : 29 + chance.near(0.4)]
      const who = side < 0 ? { colour: '#a8402c', dress: 'coat', head: 'helmet' } : { colour: i % 2 ? '#2f5078' : '#e2dac6', dress: 'coat', head: 'fur', skin: '#cf9a6c' }
      rider(world, at, { ...who, gait: 'stand', turn: side < 0 ? -28 : 208 }, chance)
      // Riders 1, 4, 7, 10 and 13 get a banner, five on each side, a little behind them and
      // towards the middle. On the right it repeats the odd and even colours of the riders.
      if (i % 3 === 1) world.put({ at: [at[0] - side * 0.7, 0, at[2] + 0.4] }, () => banner(world, {
        high: 4.7, wide: 1.5, tall: 1.4, blow: 0.85, seed: i, ...(side < 0 ? { colour: '#b8301c', border: '#d9a53c' } : { colour: i % 2 ? '#2f5078' : '#e6ddc6', border: '#c9432c' }),
      }))
    }
  }

  // the table, its yellow cloth, incense between them
  const high = 0.72
  // The top surface is at high + 0.025, and censer and cups are set down at that height.
  box(world, [0, high, HERE], [2.1, 0.025, 0.8], cloth('#d9a53c'))
  // The front of the cloth falls 0.72, from just under the table top to 0.02 above the ground. The
  // folds are multiplied by t: flat along the edge of the table, 0.018 deep at the hem.
  world.bent(60, 4, (s, t) => [(s - 0.5) * 2.12, high + 0.02 - t * 0.72, HERE - 0.41 - 0.018 * t * Math.sin(s * 60)], cloth('#d9a53c'))
  // The red band hangs 0.01 in front of the cloth. There the folds are only about 0.003 deep, so
  // the yellow does not push through.
  world.bent(60, 1, (s, t) => [(s - 0.5) * 2.13, high - 0.06 - t * 0.05, HERE - 0.42 - 0.002 * Math.sin(s * 60)], cloth('#a8301f'))
  world.put({ at: [0, high + 0.025, HERE + 0.22] }, () => censer(world, 0.2))
  for (const x of [-0.62, 0.66]) turned(world, [x, high + 0.025, HERE - 0.2], [[0.025, 0], [0.05, 0.055], [0.045, 0.055], [0.02, 0.01]], plain('#e4ebe6'), { sides: 18 })

  // His right hand and the left hand of the man opposite reach to the same 0.39 and 0.61, with the
  // sideways number mirrored. Change one and the treaty hangs askew.
  const ming = near(world, [-1.06, 0, HERE + 0.04], {
    face: await likeness('the old envoy', { build: 'dome', skin: 'light', beard: 'sage', age: 72, grey: 1, mood: 'grave', marks: [] }), turn: 336, pose: 'sit', height: 1.68,
    hat: { kind: 'wusha' }, head: { nod: 3 }, dress: { cut: 'robe', colour: '#982d23', pattern: 'clouds', badge: await badge('crane'), belt: '#e2d6b4' },
    hands: [{ at: [0.3, 0.47, 0.16], grip: 'rest', way: [0.9, -0.3, -0.2], palm: [0, -1, 0] }, { at: [0.39, 0.61, -0.08], grip: 'pinch', way: [1, 0.05, 0.1], palm: [0, -0.4, 1] }],
  }, chance)
  const manchu = near(world, [1.08, 0, HERE + 0.04], {
    face: await likeness('the old beile', { build: 'manchu', skin: 'ruddy', beard: 'droop', age: 66, hair: 'shaven', mood: 'keen', marks: [] }), turn: 204, pose: 'sit', height: 1.72,
    hat: { kind: 'fur', silk: '#b0301e' }, head: { nod: 3 }, dress: { cut: 'coat', colour: '#24466c', pattern: 'medallions', strength: 0.45, sash: '#d9a53c', collar: '#3f2c20' },
    hands: [{ at: [0.39, 0.61, 0.08], grip: 'pinch', way: [1, 0.05, -0.1], palm: [0, -0.4, -1] }, { at: [0.3, 0.47, -0.16], grip: 'hold', way: [0.9, -0.2, 0.2], palm: [0, -1, 0] }],
  }, chance)
  // Taken from the finished figures, so both men must be seated before the paper can be made.
  const [a, b] = [ming.right, manchu.left]
  world.put({}, () => {
    // s runs from hand to hand, t down the sheet. The factor 1.06 and the -0.03 carry it 3 percent
    // past each hand: for hands at -0.4 and 0.4 the edges are at -0.424 and 0.424. It sags 0.012
    // in the middle, and the lower edge comes 0.05 forward.
    const at = (s, t) => [a[0] + (b[0] - a[0]) * (s * 1.06 - 0.03), a[1] + (b[1] - a[1]) * s + 0.035 - 0.012 * Math.sin(s * 3.14) - t * 0.2, a[2] + (b[2] - a[2]) * s - 0.012 - 0.05 * t]
    world.bent(20, 4, at, script('#f8eed2', { size: 0.02 }), { mark: (s, t) => [s * 0.62, t * 0.22] })
    // The rods use the same function as the paper, so they stay on its edges, and stick out 0.006
    // above and below.
    for (const s of [0, 1]) tube(world, [at(s, -0.03), at(s, 1.03)], 0.009, plain('#7d3a26'), { sides: 8 })
  })
  // The smoke rises over the censer and repeats its x and z; move one and the other has to follow.
  return compose(world, sky, (airs) => airs.smoke([0, high + 0.2, HERE + 0.22], 1, 0.03, 0.24, { colour: '#b9b2a0', bright: '#fbf4e2', wind: 0.12, thick: 0.55 }), { edge: 0.18 })
}
