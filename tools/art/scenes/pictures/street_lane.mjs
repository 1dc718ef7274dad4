// 琉璃厂、八大胡同: a scroll is held against the light. He sells with both hands and looks over the top of it; the other buys with one eye.
import { clouds } from '../../ink/noise.mjs'
import { ease } from '../../ink/numbers.mjs'
import { seeded } from '../../ink/random.mjs'
import { compose } from '../compose.mjs'
import { passer } from '../figures/folk.mjs'
import { near } from '../figures/near/figure.mjs'
import { likeness } from '../figures/near/likeness.mjs'
import { person } from '../figures/person.mjs'
import { light } from '../light/tones.mjs'
import { World } from '../light/world.mjs'
import { vase } from '../parts/furniture.mjs'
import { lantern } from '../parts/lamps.mjs'
import { land } from '../parts/land.mjs'
import { roof } from '../parts/roofs.mjs'
import { leafyTree } from '../parts/trees.mjs'
import { box, tube, turned } from '../shapes/solids.mjs'
import { beams, lattice, plaster, wood } from '../stuff/built.mjs'
import { blend, cloth, plain } from '../stuff/cloth.mjs'
import { paving } from '../stuff/land.mjs'
import { Wash } from '../wash.mjs'

/**
 * Height of the upper floor. The shop builds its balcony, lattice and posts from it, and
 * streetLane stands the two upstairs figures on it, so they move together; the lamps at 2.35 are
 * plain numbers and stay put.
 */
const UP = 3

/** A shop with a room above it; below it is open, and full of shelves. */
function shop(world, { wide, sign, curtain, goods }, chance) {
  // Local z runs away from the street: shelves at -0.75, lattice at -1.7, rail at -2.45 and sign
  // at -2.7 come steadily nearer the viewer.
  const deep = 6
  box(world, [0, 0, 1.4], [wide, UP + 2.4, deep - 2.4], plaster('#8d7458'))
  for (const y of [0.9, 1.45, 2]) {
    box(world, [0, y, -0.75], [wide - 0.8, 0.05, 0.5], wood('#6b4630'))
    // For a shop 7.4 wide, x runs from -3.0 in steps of 0.55 to 3.05, which gives twelve goods to
    // a shelf.
    for (let x = -wide / 2 + 0.7; x < wide / 2 - 0.6; x += 0.55) {
      // Goods other than 'books' become vases. Both kinds draw a size and then a colour from the
      // shared generator, so changing the shelves shifts later random choices in the scene.
      if (goods === 'books') box(world, [x, y + 0.05, -0.75], [0.34, chance.between(0.14, 0.34), 0.3], plain(chance.pick(['#35587a', '#4b6a80', '#6d7f86', '#c9b88c'])))
      else world.put({ at: [x, y + 0.05, -0.75], separate: false }, () => vase(world, { high: chance.between(0.24, 0.4), colour: chance.pick(['#dfe6e4', '#8fb3a2', '#b5603c', '#e6dcc0']) }))
    }
  }
  world.bent(1, 1, (s, t) => [(s - 0.5) * wide, UP + 0.1 + t * 1.9, -1.7], lattice('#7d3a28', { lit: 0.35, doors: 2 }), { mark: (s, t) => [s * wide * 0.6, t] })
  box(world, [0, UP - 0.25, -1.9], [wide + 0.4, 0.28, 1.3], wood('#6d4630'))
  world.bent(1, 1, (s, t) => [(s - 0.5) * (wide + 0.4), UP - 0.7 + t * 0.5, -2.56], beams(), { mark: (s, t) => [s * wide, t] })
  // The profile pairs are radius and height. The posts end at UP + 2.2, exactly where the roof is
  // placed below, so the two heights must change together.
  for (const x of [-1, 1]) turned(world, [x * (wide / 2), 0, -2.35], [[0.13, 0], [0.11, UP + 2.2]], plain('#8a3322'), { sides: 10 })
  for (const y of [0.4, 0.8]) box(world, [0, UP + y, -2.45], [wide, 0.06, 0.06], plain('#a5503a'))
  for (let i = 0; i < wide * 3; i++) box(world, [(i / (wide * 3 - 1) - 0.5) * wide, UP, -2.45], [0.035, 0.8, 0.035], plain('#a5503a'))
  world.put({ at: [0, UP + 2.2, 0.4] }, () => roof(world, 0, { wide: wide + 1.6, deep: deep + 2, rise: 2, ridge: wide + 1, lift: 0.2, tile: '#545a5c', beasts: false }))
  // The coloured face sits 0.05 nearer the viewer and is smaller, 1.7 by 0.44 against 1.9 by 0.6,
  // so the dark board shows as a border around it.
  box(world, [0, UP - 0.74, -2.7], [1.9, 0.6, 0.07], plain('#1f1a18'))
  box(world, [0, UP - 0.66, -2.75], [1.7, 0.44, 0.03], plain(sign))
  // Since t multiplies the wavy length, the top edge stays straight and the hem hangs between 0.36
  // and 0.48 below it.
  world.bent(10, 4, (s, t) => [(s - 0.5) * wide * 0.98, UP - 0.76 - t * (0.42 + 0.06 * Math.sin(s * 20)), -2.3 + 0.04 * Math.sin(s * 34)], cloth(curtain))
}

/**
 * Sets the street from the shops down to the two men at the scroll, then gives world and sky to
 * compose. It is async because the two faces are awaited, and the scroll can be placed once the
 * seller exists, as it hangs from his hands.
 */
export default async function streetLane() {
  // One generator serves shops, tree, figures and passers in turn, so a draw added early changes
  // what comes after it.
  const chance = seeded('street_lane')
  const sky = new Wash().sky('#8fa9b0', '#f3dcb4', { torn: 0.5, horizon: 262 }).glow(620, 232, 340, '#ffe2ac', 0.5)
  const world = new World(
    { eye: [0, 1.56, 0], lens: 1260, horizon: 266 },
    {
      from: [0.2, 0.66, 0.62], sun: light('#ffe0b4', 0.95), sky: light('#c6ccd2', 0.54), ground: light('#bf9f7c', 0.36),
      air: { colour: '#ead9b8', from: 30, deep: 90, most: 0.75 },
    },
  )
  land(world, [-30, 30, 2, 110], paving('#a8957a', { slab: 0.9 }), undefined, 1.5)

  // Centred at 7 either side and 7.4 wide, the two nearest shops leave a lane 6.6 across between
  // them.
  world.put({ at: [-7, 0, 16] }, () => shop(world, { wide: 7.4, sign: '#c9a23c', curtain: '#35587a', goods: 'vases' }, chance))
  world.put({ at: [7, 0, 16] }, () => shop(world, { wide: 7.4, sign: '#c9a23c', curtain: '#7d3a34', goods: 'books' }, chance))
  for (const [x, z] of [[-9.5, 29], [9.8, 30], [-9.5, 50], [9.5, 52], [-10, 68], [10, 70]]) {
    world.put({ at: [x, 0, z] }, () => shop(world, { wide: 9, sign: '#b58f3a', curtain: chance.pick(['#5f7f86', '#8a5a48', '#c9a860']), goods: 'books' }, chance))
  }
  world.put({ at: [1.2, 0, 62] }, () => leafyTree(world, 8, chance, { size: 0.34, leaves: 34, greens: ['#7d8a52', '#a39a58', '#6d7a4c'] }))

  // upstairs
  person(world, [6, UP, 14.1], { pose: 'attend', turn: 240, dress: 'gown', colour: '#d9a0a0', under: '#f1e4cb', head: 'lady', skin: '#efcba8' }, chance)
  // Depth 14.2 is -1.8 inside the right-hand shop, whose origin is at 16: in front of the lattice
  // at -1.7 and behind the rail at -2.45.
  person(world, [7.3, UP, 14.2], { pose: 'point', turn: 215, dress: 'gown', colour: '#7fa3a0', under: '#f1e4cb', head: 'lady', skin: '#efcba8', height: 1.5 }, chance)
  const lamps = [[3.8, 2.35, 13.3], [10.2, 2.35, 13.3], [-3.8, 2.35, 13.3], [-10.2, 2.35, 13.3]]
  // The same list is read again in the compose callback, so a lantern moved there takes its glow
  // along.
  for (const at of lamps) world.put({ at }, () => lantern(world, { size: 0.46, colour: '#e0582c', glow: 0.6, hang: 0.2 }))

  const seller = near(world, [0.34, 0, 4.5], {
    face: await likeness('who sells old paintings', { build: 'sharp', skin: 'sallow', beard: 'wisps', age: 47, mood: 'sly', marks: [] }), turn: 262, height: 1.7, pose: 'attend',
    hat: { kind: 'melon' }, head: { look: -8 }, dress: { cut: 'robe', colour: '#7a4a34', pattern: 'coins', collar: '#241a18' },
    hands: [{ at: [0.2, 0.775, 0.2], grip: 'hold', way: [0.3, 0.8, -0.3], palm: [0.4, 0, -1], elbow: [-0.1, -1, 0.8] }, { at: [0.2, 0.775, -0.2], grip: 'hold', way: [0.3, 0.8, 0.3], palm: [0.4, 0, 1], elbow: [-0.1, -1, 0.8] }],
  }, chance)
  // only his eyes look over it
  const [l, r] = [seller.right, seller.left]
  // The names are as seen in the picture: l is his right hand and r his left. The width needs r to
  // have the larger x; a turn that swaps the hands would make it negative.
  const [wide, high] = [r[0] - l[0] - 0.02, 1.06]
  // Maps s across and t down to a point on the scroll. Height and depth follow the line between
  // the hands, so uneven hands tilt it. It starts 0.02 above them, ends 1.04 below, and hangs at
  // least 0.06 nearer the viewer, bellying out most at about t = 0.6.
  const at = (s, t) => [l[0] + 0.01 + s * wide, l[1] + (r[1] - l[1]) * s + 0.02 - t * high, l[2] + (r[2] - l[2]) * s - 0.06 - 0.03 * Math.sin(t * 2.6)]
  // The picture's u runs to 2.2 and its v falls from 1 at the top to 0 at the foot. The painted
  // function divides by the same 2.2, so both must change together.
  world.bent(10, 14, at, painted(), { mark: (s, t) => [s * 2.2, 1 - t] })
  // Values of s outside 0 to 1 carry the rods 8% past the silk on both sides; the lower one, t =
  // 1, is thicker.
  for (const t of [0, 1]) tube(world, [at(-0.08, t), at(1.08, t)], t ? 0.021 : 0.013, plain('#4a2a1c'), { sides: 10 })
  near(world, [-0.98, 0, 2.75], {
    face: await likeness('who knows better', { build: 'dome', skin: 'light', beard: 'five', age: 62, grey: 0.7, mood: 'keen', marks: [] }), turn: 42, height: 1.68, pose: 'attend',
    hat: { kind: 'scholar', colour: '#34404a' }, head: { nod: 6, look: -14 }, dress: { cut: 'robe', colour: '#4f7a74', pattern: 'bamboo', collar: '#1f3230' },
    hands: [{ at: [0.1, 0.55, 0.08], grip: 'rest', way: [0.5, 0, -0.8] }, { at: [0.16, 0.78, -0.06], grip: 'pinch', way: [0, 0.9, 0.4], palm: [-1, 0, 0.1] }],
  }, chance)
  world.lamp([-0.2, 1.8, 1.8], '#f6e2c4', 0.7, { size: 2, reach: 7, shadow: false })

  // Nothing draws from the generator after this loop, so the number of passers can change without
  // disturbing the rest. Starting at depth 14 keeps them behind the two men.
  for (let i = 0; i < 18; i++) passer(world, [chance.near(3), 0, chance.between(14, 60)], { turn: chance.pick([90, 270, 0, 180]) }, chance)
  return compose(world, sky, (airs) => {
    for (const at of lamps) airs.glow([at[0], at[1] + 0.2, at[2]], 0.9, '#ff9a4a', 0.25)
  }, { edge: 0.2 })
}

/** a mountain, a waterfall, a hut; three seals of owners who all thought it genuine */
function painted() {
  return {
    colour: '#e6d8b2',
    soft: 0.34,
    ink: 0.5,
    // Washes go on from far to near, later ones over earlier ones: back mountain, waterfall, front
    // mountain, ground, seals.
    paint(spot) {
      const [u, v] = [spot.u / 2.2, spot.v]
      // Height of a skyline at u; the last argument is the peak's centre, not a width. With 0.36,
      // 0.5, 0.36 the peak is 0.86 before noise, and at u = 0.6 it is about 0.65. The maximum with
      // 0 stops a fractional power of a negative number from giving NaN.
      const ridge = (seed, foot, high, wide) => foot + high * Math.max(0, 1 - Math.abs(u - wide) * 2.1) ** 0.8 + 0.05 * clouds(u * 9 + seed, seed, 3)
      // The callers drop the result, so the wash works through blend changing spot.colour in
      // place.
      const ink = (tone, share) => blend(spot.colour, tone, share)
      const rock = clouds(u * 12, v * 7 + u * 4, 4)
      if (v < ridge(3, 0.36, 0.5, 0.36)) ink([96, 112, 104], 0.25 + 0.75 * ease(0.45, 0.62, rock) * ease(0.2, 0.7, v))
      // A strip 0.032 wide that sways with v. It starts at 0.66, under the back skyline of about
      // 0.79 at this u, so it falls across the rock and not the sky.
      if (Math.abs(u - 0.44 - 0.02 * Math.sin(v * 30)) < 0.016 && v > 0.3 && v < 0.66) ink([240, 234, 214], 0.95)
      if (v < ridge(8, 0.08, 0.36, 0.86)) ink([58, 72, 66], 0.3 + 0.7 * ease(0.42, 0.58, rock))
      if (v < 0.07 + 0.02 * Math.sin(u * 7)) ink([74, 66, 52], 0.7)
      // The centres of the two left-hand seals are 0.07 apart and a seal is 0.044 high, so they do
      // not touch.
      for (const [a, b] of [[0.07, 0.9], [0.07, 0.83], [0.93, 0.1]]) if (Math.abs(u - a) < 0.03 && Math.abs(v - b) < 0.022) ink([178, 44, 30], 0.85)
    },
  }
}
