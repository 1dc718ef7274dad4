// 太庙: before sunrise, among the great pillars. He kneels with three sticks of incense, and all his forefathers look at him.
import { seeded } from '../../ink/random.mjs'
import { compose } from '../compose.mjs'
import { near } from '../figures/near/figure.mjs'
import { badge, likeness } from '../figures/near/likeness.mjs'
import { person } from '../figures/person.mjs'
import { light } from '../light/tones.mjs'
import { World } from '../light/world.mjs'
import { candle, censer, table, tablet } from '../parts/furniture.mjs'
import { land } from '../parts/land.mjs'
import { ball, box, tube, turned } from '../shapes/solids.mjs'
import { beams } from '../stuff/built.mjs'
import { cloth, plain } from '../stuff/cloth.mjs'
import { paving } from '../stuff/land.mjs'
import { Wash } from '../wash.mjs'

/**
 * Depth that the row of altars is measured from: tables 0.6 before it, canopies 1.4 and tablets 2
 * behind. Pillars and back wall have their own fixed depths.
 */
const ALTAR = 9.6

/**
 * The directional light is black, so lamps and the faint sky and ground light do the work. Candle
 * positions are gathered while the altars are built, then used twice: for a few real lamps and for
 * the flames in compose.
 */
export default async function timiao() {
  const chance = seeded('timiao')
  const dark = new Wash().sky('#1a1210', '#2c1c14', { torn: 0.2 })
  const world = new World(
    { eye: [4.4, 1.16, 0], turn: 34, lens: 1240, horizon: 294 },
    {
      from: [-0.3, 0.5, -0.9], sun: light('#000000'), sky: light('#8a6a52', 0.2), ground: light('#a5643a', 0.2),
      air: { colour: '#4a2a18', from: 14, deep: 22, most: 0.65 },
    },
  )
  land(world, [-44, 20, 0, 44], paving('#6d4f3a', { slab: 0.9, wet: 0.2 }), undefined, 1.5)
  box(world, [-10, 0, 17], [70, 12, 0.5], plain('#5a2418'))
  // Columns 5.6 apart behind the altars, and three more in front of them. They rise 12, as high as
  // the back wall.
  for (const [x, z] of [[-16, 14.6], [-10.4, 14.6], [-4.8, 14.6], [0.8, 14.6], [6.4, 14.6], [-11.4, 5.6], [-18, 5.6], [-25, 5.6]]) {
    turned(world, [x, 0, z], [[0.75, 0], [0.75, 0.16], [0.46, 0.26], [0.42, 12]], plain('#8a3a20'), { sides: 20 })
    for (const y of [2.8, 5.6]) turned(world, [x, y, z], [[0.46, 0], [0.46, 0.25]], plain('#b98a3a'), { sides: 20 })
  }
  world.bent(1, 1, (s, t) => [-40 + s * 60, 6.6 + t * 1.1, 14], beams(0.2), { mark: (s, t) => [s * 60, t * 0.45] })

  // the tablets, the founder in the middle; before each its table
  const lights = []
  for (let i = -8; i <= 1; i++) {
    const [x, first] = [i * 2.9, i === 0]
    // Being first raises every part of the founder's place: base 1.7 instead of 1.35, canopy 4.5
    // instead of 3.9, and a taller tablet. The tablet's placement repeats the base height, so the
    // two must agree.
    box(world, [x, 0, ALTAR + 2], [2.7, first ? 1.7 : 1.35, 1.5], plain('#6a2216'), { top: cloth('#d9a53c') })
    // a canopy of yellow silk over it
    world.bent(10, 2, (s, t) => [x + (s - 0.5) * 2.5, (first ? 4.5 : 3.9) - t * 0.45, ALTAR + 1.4 - 0.06 * Math.sin(s * 40)], cloth('#e0ab3e'))
    // The outer edge hangs at 1.25, the canopy's half width. The sine gathers the cloth from 0.35
    // wide at the top to about 0.175 halfway down, as if tied. It ends at 1.7 for the founder and
    // 1.4 for the others, about level with the base.
    for (const side of [-1, 1]) world.bent(3, 5, (s, t) => [
      x + side * (1.25 - s * 0.35 * (1 - 0.5 * Math.sin(t * 3))), (first ? 4.5 : 3.9) - t * (first ? 2.8 : 2.5), ALTAR + 1.5 + 0.07 * Math.sin(s * 9),
    ], cloth('#c98f2e'))
    world.put({ at: [x, first ? 1.7 : 1.35, ALTAR + 2] }, () => tablet(world, first ? 1.7 : 1.35))
    world.put({ at: [x, 0, ALTAR - 0.6] }, () => {
      const top = table(world, { wide: 2.1, deep: 0.8, high: 0.95, cover: '#8f2418' })
      world.put({ at: [0, top, 0], separate: false }, () => censer(world, 0.42))
      // The height returned by candle is turned into a world point by world.there. That has to
      // happen inside both placements, while they still apply; the ten altars give twenty points.
      for (const side of [-1, 1]) world.put({ at: [side * 0.8, top, 0], separate: false }, () => lights.push(world.there([0, candle(world, { high: 0.85 }), 0])))
    })
  }
  // Every third of the twenty points gets a real lamp, seven in all, and four of those (0, 6, 12,
  // 18) cast shadows. They are lifted and pulled towards the viewer, clear of the candles.
  for (let i = 0; i < lights.length; i += 3) world.lamp([
    lights[i][0], lights[i][1] + 0.5, lights[i][2] - 0.7,
  ], '#ffb45c', 0.8, { size: 2, reach: 15, shadow: i % 6 === 0 })

  // he kneels on a yellow cushion
  const here = [2.15, 0.12, 3.55]
  // The cushion is 0.12 thick, the same as the height in here, so he kneels on its top.
  box(world, [here[0], 0, here[2]], [1.1, 0.12, 1], cloth('#d9a53c'))
  const man = near(world, here, {
    face: await likeness('an emperor among his forefathers', { build: 'noble', skin: 'light', beard: 'lip', age: 27, mood: 'grave', marks: [] }), turn: 156, pose: 'kneel', height: 1.76,
    hat: { kind: 'emperor' }, head: { look: 12, nod: 3 }, dress: { cut: 'robe', colour: '#2f5f94', pattern: 'clouds', strength: 0.4, thread: '#e0b45a', badge: (await badge('dragon', '#244a7a')), belt: '#e6dcc0' },
    hands: [{ at: [0.24, 0.47, 0.03], grip: 'hold', way: [0.8, 0.3, -0.5], palm: [0, 0, -1] }, { at: [0.24, 0.46, -0.03], grip: 'hold', way: [0.8, 0.3, 0.5], palm: [0, 0, 1] }],
  }, chance)
  const [x, y, z] = man.left
  // The three tips are spread by 0.022 in x and z, while the sticks below start from one point in
  // his hand, so they fan out.
  const tips = [-0.022, 0, 0.022].map((d) => [x - 0.07 + d, y + 0.36, z + 0.04 + d])
  for (const tip of tips) {
    tube(world, [[x, y - 0.04, z + 0.02], tip], 0.005, plain('#8a3b2c'), { sides: 5 })
    ball(world, tip, 0.009, plain('#ff9a4a', { glow: 2 }), { sides: 6 })
  }
  // This lamp is beyond him and casts shadows; the weaker one after it lights him from the
  // viewer's side without any.
  world.lamp([0.9, 1.9, 5.6], '#ffbc6c', 1.7, { size: 1.4, reach: 9 })
  world.lamp([3.6, 1.9, 1.8], '#e0a870', 0.8, { size: 1.4, reach: 6, shadow: false })
  // The remainder keeps the sign of a: -4.4 and -6 give -0.4 and -0, so red robes, while -7.6 and
  // -9.2 give -1.6 and -1.2, so blue.
  for (const [a, b] of [[-4.4, 5.4], [-6, 5.9], [-7.6, 5.5], [-9.2, 6]]) person(world, [a, 0, b], { pose: 'bow', turn: 80, dress: 'robe', colour: a % 2 > -1 ? '#8a3524' : '#35587a', head: 'wusha', badge: true }, chance)
  return compose(world, dark, (airs) => {
    airs.smoke([tips[1][0], tips[1][1], tips[1][2]], 1.7, 0.03, 0.4, { colour: '#8a6a4c', bright: '#f0d0a0', wind: -0.2, thick: 0.5 })
    // All twenty candles get a flame and a halo here, including those without a lamp of their own.
    for (const at of lights) airs.flame(at, 0.24, 0.1).glow(at, 0.8, '#ffb050', 0.55)
    airs.glow([-3, 2.4, ALTAR], 8, '#ffb050', 0.16)
  }, { edge: 0.35 })
}
