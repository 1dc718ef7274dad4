// Boats. Their bow points along x, [0, 0, 0] lies on the waterline amidships.
import { lerp } from '../../ink/numbers.mjs'
import { box, tube } from '../shapes/solids.mjs'
import { wood } from '../stuff/built.mjs'
import { cloth, once, plain } from '../stuff/cloth.mjs'

/** A broad hull with square ends; returns the height of its deck at `s` (0 stern, 1 bow). */
export function hull(world, { long, wide, side = 0.9, bow = 0.8, stern = 1, colour = '#7a5638', rail = '#3c2a20', deck = '#a98a5c', narrow = 0.45 }) {
  // The sine runs only from 0.12π to 0.88π, so it stays positive for `s` from 0 to 1 and the ends
  // never close to a point. With `narrow` 0.45 an end keeps about 72% of the full width, and the
  // middle has all of it.
  const half = (s) => (wide / 2) * (narrow + (1 - narrow) * Math.sin(Math.PI * (0.12 + 0.76 * s)) ** 0.7)
  // Level between 0.42 and 0.62, then rising as a square towards each end. The factors bring each
  // rise close to 1 at the tip, so `stern` and `bow` are roughly the height added there.
  const top = (s) => side + stern * Math.max(0, 0.42 - s) ** 2 * 5.6 + bow * Math.max(0, s - 0.62) ** 2 * 6.9
  const skin = wood(colour, { plank: 0.16 })
  world.bent(24, 12, (s, t) => {
    const a = (t - 0.5) * Math.PI
    // The sign is taken out before the power, because a negative number to the power 0.6 is NaN.
    const full = Math.sign(a) * Math.abs(Math.sin(a)) ** 0.6
    const down = Math.cos(a) ** 0.7
    // `down` is 0 at the rim and 1 at the keel. The keel lies at -0.6 amidships and climbs by half
    // of `side` at the ends, where it is also drawn in by a tenth of the length.
    return [(s - 0.5) * long * (1 - 0.1 * down), lerp(top(s), -0.6 + Math.abs(s - 0.5) ** 3 * 4 * side, down), full * half(s)]
  }, skin, { mark: (s, t) => [s * long, t * 3] })
  // The planks lie 0.3 below the rim, the same drop as in `floor`, so loads and masts set at that
  // height meet them. They are a little shorter and narrower than the hull to stay inside its
  // skin.
  world.bent(24, 1, (s, t) => [(s - 0.5) * long * 0.99, top(s) - 0.3, (t - 0.5) * 2 * half(s) * 0.96], wood(deck), { mark: (s, t) => [s * long, t * wide] })
  for (const z of [-1, 1]) tube(world, Array.from({ length: 13 }, (_, i) => [
    (i / 12 - 0.5) * long, top(i / 12), z * half(i / 12),
  ]), 0.07, plain(rail), { sides: 5, soft: false })
  const floor = (s) => top(s) - 0.3
  /** a place on its planks, `y` above the water */
  floor.plank = (s, y, side, out = 0) => {
    // Undoes the height formula of the skin, with the keel taken as -0.6 along the whole boat.
    // With a rim at 1 and `y` 0.2 it gives 0.8 / 1.6 = 0.5. The clamp keeps the root below from
    // going negative.
    const down = Math.min(1, Math.max(0, (top(s) - y) / (top(s) + 0.6)))
    // Since `down` is a cosine to the power 0.7, `down ** 2.86` is that cosine squared and the
    // root is the sine. For 0.5 the result is about 0.96 of the half width.
    const full = Math.sqrt(1 - down ** 2.86) ** 0.6
    return [(s - 0.5) * long * (1 - 0.1 * down), y, side * (full * half(s) + out)]
  }
  return floor
}

const matting = () =>
  once('matting', () => {
    const weave = wood('#b59a62', { plank: 0.3 })
    return { ...weave, soft: 0.1 }
  })

/** A roof of mats bent over hoops. */
export function matRoof(world, [x, y, z], [long, high, wide]) {
  // `t` sweeps half an ellipse from one long edge over the top to the other, so `y` is the foot of
  // the mats and `high` the rise at the ridge.
  world.bent(5, 10, (s, t) => [
    x + (s - 0.5) * long, y + Math.sin(t * Math.PI) * high, z - Math.cos(t * Math.PI) * (wide / 2),
  ], matting(), { mark: (s, t) => [t * 3, s * long] })
  for (const end of [-1, 1]) world.flat(Array.from({ length: 9 }, (_, i) => [
    x + end * long * 0.47, y + Math.sin((i / 8) * Math.PI) * high * 0.97, z - Math.cos((i / 8) * Math.PI) * wide * 0.48,
  ]), plain('#33271e'))
}

/** A sail stiffened with bamboo; `turn` swings it about the mast. */
export function sail(world, [x, y, z], { high = 7, wide = 4, turn = 20, colour = '#c9b58a', reef = 0, mast = high + 1 } = {}) {
  tube(world, [[x, y - 0.6, z], [x, y + mast, z]], [0.13, 0.07], plain('#5a4230'), { sides: 6 })
  const battens = 8
  // The key carries the colour because the cloth made here depends on it.
  const canvas = once(`sail ${colour}`, () => {
    const base = cloth(colour)
    return { ...base, soft: 0.6, ink: 0.7 }
  })
  // `reef` is the share of the height taken in, and the foot rises by a tenth of it. With `high`
  // 7.5 and `reef` 0.4 the sail starts 1.0 above `y` and is 4.5 tall; the mast keeps its length.
  const from = y + 0.7 + reef * high * 0.1
  const tall = high * (1 - reef)
  // The height is 0 here because `from` already contains `y`; x and z are counted from the mast.
  world.put({ at: [x, 0, z], turn, separate: false }, () => {
    // About a quarter of the width lies on the far side of the mast. The last ripple is zero at
    // every batten, so the cloth swells only between them.
    const point = (s, t) => [
      lerp(-0.24, 0.76, s) * wide * (0.72 + 0.28 * Math.sin(t * 2.4)) * (1 - 0.25 * t * t), from + tall * t + 0.06 * high * s * t,
      0.14 + 0.18 * Math.sin(s * Math.PI) + 0.05 * Math.sin(t * battens * Math.PI),
    ]
    world.bent(8, 24, point, canvas)
    for (let i = 0; i <= battens; i++) tube(world, [0, 0.5, 1].map((s) => point(s, i / battens)).map(([a, b, c]) => [a, b, c - 0.06]), 0.035, plain('#6d5236'), { sides: 4 })
  })
}

/** 漕船: deep and slow, mats over the grain, the mast often lowered. */
export function grainBoat(world, { long = 13, sails = 0, colour, load } = {}) {
  const deck = hull(world, { long, wide: 3, side: 1, bow: 0.7, stern: 0.9, colour })
  // A place `s` lies at x = (s - 0.5) * long, so -0.2 of the length goes with `deck(0.3)`. Move
  // one and the other must follow.
  matRoof(world, [-long * 0.2, deck(0.3), 0], [long * 0.3, 1.5, 2.4])
  if (load) world.put({ at: [long * 0.14, deck(0.6), 0], separate: false }, load)
  if (sails) sail(world, [long * 0.12, deck(0.6), 0], { high: 7.5, wide: 4.6, reef: 1 - sails })
  else tube(world, [[long * 0.1, deck(0.6), 0], [long * 0.1, deck(0.6) + 5.4, 0]], [0.11, 0.06], plain('#5a4230'), { sides: 6 })
  tube(world, [[-long * 0.5, 1.2, 0.1], [-long * 0.62, -0.3, 0.2]], 0.12, plain('#5a4230'))
  return deck
}

/** A small boat with a mat roof and one oar. */
export function sampan(world, { long = 5.6, roofed = true, colour = '#6f5138' } = {}) {
  const deck = hull(world, { long, wide: 1.5, side: 0.42, bow: 0.5, stern: 0.5, colour, narrow: 0.3 })
  if (roofed) matRoof(world, [0, 0.3, 0], [long * 0.36, 0.95, 1.25])
  return deck
}

/** A sea-going junk with eyes on its bow. */
export function junk(world, { long = 24, sails = 1, colour = '#6d4630', canvas = '#b99c68', turn = 24 } = {}) {
  const deck = hull(world, { long, wide: 6, side: 2, bow: 2, stern: 3, colour, rail: '#a23a26' })
  box(world, [-long * 0.36, deck(0.2), 0], [long * 0.2, 2, 3.6], wood('#8a5a3c'))
  box(world, [-long * 0.36, deck(0.2) + 2, 0], [long * 0.22, 0.2, 4.2], plain('#3c2a20'))
  sail(world, [long * 0.06, deck(0.55), 0], { high: long * 0.62, wide: long * 0.4, turn, colour: canvas, reef: 1 - sails })
  sail(world, [long * 0.36, deck(0.85), 0], { high: long * 0.36, wide: long * 0.24, turn: turn + 8, colour: canvas, reef: 1 - sails })
  // The extra 2 is the height of the cabin. `sail` starts its mast 0.6 lower, at about 4.61, which
  // is inside the cabin's roof slab (4.51 to 4.71).
  sail(world, [-long * 0.4, deck(0.12) + 2, 0], { high: long * 0.28, wide: long * 0.18, turn, colour: canvas, reef: 1 - sails })
  for (const z of [-1, 1]) {
    for (const [r, tone, out] of [[0.42, '#f0e6cf', 0.02], [0.2, '#1c1614', 0.05]]) {
      // `r` is divided by `long` because `plank` takes a share of the length. The dark disc stands
      // 0.03 further out than the pale one, so it isn't buried in it.
      world.flat(Array.from({ length: 12 }, (_, i) => deck.plank(0.9 + (Math.cos(i * 0.5236) * r) / long, deck(0.9) - 0.5 + Math.sin(i * 0.5236) * r, z, out + 0.05)), plain(tone))
    }
  }
  return deck
}

/** A ship from the far west: high stern, three masts, square sails. */
export function galleon(world, { long = 28, sails = 1 } = {}) {
  const deck = hull(world, { long, wide: 7, side: 2.8, bow: 2.6, stern: 5, colour: '#5c3a26', rail: '#c39a4a', narrow: 0.35 })
  box(world, [-long * 0.42, deck(0.08) - 0.6, 0], [long * 0.13, 2.2, 4.6], wood('#7d4a2c'), { taper: 0.2 })
  for (const [y, tone] of [[2, '#e3cfa0'], [1.2, '#2f4f6b']]) {
    for (const z of [-1, 1]) tube(world, Array.from({ length: 13 }, (_, i) => deck.plank(0.04 + i * 0.0767, y + 0.9 * Math.abs(i / 6 - 1) ** 2, z)), 0.12, plain(tone), { sides: 5 })
  }
  const canvas = once('western sail', () => ({ ...cloth('#f8f2e2'), soft: 0.85, ink: 0.7, noShadow: true }))
  for (const [s, high] of [[0.2, 13], [0.5, 18], [0.8, 14]]) {
    const x = (s - 0.5) * long
    const y = deck(s)
    tube(world, [[x, y - 1, 0], [x, y + high, 0]], [0.26, 0.1], plain('#6b4a32'), { sides: 7 })
    for (const [from, to, wide] of [[0.14, 0.5, 5], [0.54, 0.84, 3.8]]) {
      // Unlike in `sail`, the deck height is in `at`, so heights inside are counted from the deck.
      world.put({ at: [x, y, 0], turn: 62, separate: false }, () => {
        const top = to * high
        tube(world, [[-wide, top, 0.1], [wide, top, 0.1]], 0.12, plain('#6b4a32'), { sides: 5 })
        // Without sails a strip of 9% of the mast height stays under the yard. On the 18 high mast
        // the lower sail reaches from 9 down to 2.52 when set, but only to 7.38 when furled.
        const full = sails ? from : to - 0.09
        world.bent(10, 8, (a, t) => [
          (a - 0.5) * 2 * wide * (0.9 + 0.1 * t), top - t * (to - full) * high, -0.25 - 1.3 * sails * Math.sin(t * 3) * Math.sin(a * Math.PI),
        ], canvas)
      })
    }
    world.bent(6, 3, (a, t) => [x - a * 1.9, y + high + 0.9 - t * 0.7 + 0.12 * Math.sin(a * 6), 0.1 * Math.sin(a * 5)], cloth(s === 0.5 ? '#c8341f' : '#e9dfc6'))
  }
  tube(world, [[long * 0.44, deck(0.95), 0], [long * 0.62, deck(0.95) + 3.4, 0]], [0.2, 0.08], plain('#6b4a32'))
  return deck
}
