// Beasts as sculptors see them: of stone on the way to a tomb, or alive. They look to the right; [0, 0, 0] is the middle
// of their foot, `high` reaches to their back.
import { rgb } from '../../ink/colour.mjs'
import { clouds } from '../../ink/noise.mjs'
import { ease } from '../../ink/numbers.mjs'
import { clay, limb, lump } from '../shapes/clay.mjs'
import { ball, box, tube } from '../shapes/solids.mjs'
import { plaster } from '../stuff/built.mjs'
import { blend, cloth, once, plain } from '../stuff/cloth.mjs'

/** Two hundred years of rain: pale where it runs off, dark where it stays, lichen on the shoulders. */
export const oldStone = (colour = '#b4b1a6') =>
  once(`old stone ${colour}`, () => {
    // Parsed here, outside `paint`, because shading calls `paint` again for each point that sees
    // this stone.
    const [pale, dark, lichen] = ['#d8d5c8', '#5a5850', '#8f9468'].map(rgb)
    return {
      colour,
      paint(spot) {
        // Height counts for much less than x (0.5 against 2.2), so a patch is stretched to more
        // than four times its width and reads as a streak running down. Place in the world is what
        // counts, so beasts standing apart do not weather alike.
        const run = clouds(spot.x * 2.2 + spot.z * 1.7, spot.y * 0.5 + 4, 4)
        // The share is nothing at 0.5, where pale changes to dark, so no seam shows there: 0.7
        // blends in 0.22 of pale, 0.3 as much of dark.
        blend(spot.colour, run > 0.5 ? pale : dark, Math.abs(run - 0.5) * 1.1)
        const pit = clouds(spot.x * 5 + spot.z * 3, spot.y * 5, 3)
        blend(spot.colour, dark, ease(0.62, 0.76, pit) * 0.4)
        // Both shares are multiplied, so lichen needs a surface that looks upwards and a patch of
        // noise as well. It comes last and lies over streaks and pits.
        blend(spot.colour, lichen, ease(0.2, 0.9, spot.way[1]) * ease(0.45, 0.62, clouds(spot.x * 1.3 + 7, spot.z * 1.3 + spot.y, 3)) * 0.5)
      },
    }
  })

/**
 * Called before the beast's own `put`, so these are metres: length and width grow with the beast,
 * the thickness stays 0.26. An elephant 3 high gets 5.25 by 2.4.
 */
const foot = (world, long, wide) => box(world, [0, -0.2, 0], [long, 0.26, wide], plaster('#a39e90'))

/** `hide`: what it is made of. `kneels`: all four legs folded under it. `saddle`: it lives, and wears this cloth on its back;
 * `takes`: its trunk reaches out for something. */
export function elephant(world, high, { hide = oldStone(), kneels = false, saddle, takes = false, cell = 0.034 } = {}) {
  // Here the saddle alone decides: an elephant with another `hide` but no saddle still stands on
  // stone.
  if (!saddle) foot(world, high * 1.75, high * 0.8)
  // Inside, all measures are shares of `high`; `at` is in metres outside. The 0.3 belongs to the
  // `floor` of 0.3 given to the clay below: for 3 high, 0.9 up and 0.9 down again bring the folded
  // legs to the ground. Change both together.
  world.put({ size: high, at: [0, kneels ? -high * 0.3 : 0, 0] }, () => {
    const legs = kneels
      ? [limb([[0.3, 0.56, 0.16], [0.4, 0.37, 0.19], [0.12, 0.36, 0.2]], [0.13, 0.1, 0.075]), limb([[-0.36, 0.56, 0.16], [-0.16, 0.38, 0.21], [-0.46, 0.36, 0.21]], [0.15, 0.11, 0.08])]
      : [
        limb([[0.25, 0.6, 0.14], [0.27, 0.3, 0.15], [0.27, 0.08, 0.15], [0.28, 0, 0.15]], [0.14, 0.1, 0.1, 0.12], { soft: 0.07 }),
        limb([[-0.36, 0.6, 0.14], [-0.35, 0.32, 0.15], [-0.39, 0.1, 0.15], [-0.38, 0, 0.15]], [0.16, 0.11, 0.095, 0.115], { soft: 0.07 }),
      ]
    // For kneeling, the trunk's heights are squeezed towards the head: the root goes from 0.8 to
    // 0.79 and stays joined, while the low bend goes from 0.09 to 0.39, clear of the floor at 0.3.
    clay(world, [
      lump([-0.06, 0.66, 0], [0.46, 0.28, 0.25]), lump([-0.36, 0.64, 0], [0.2, 0.26, 0.22]), lump([0.24, 0.66, 0], [0.19, 0.26, 0.22]), ...legs,
      // two domes on a high head, hollow temples, the root of the trunk
      lump([0.5, 0.82, 0], [0.16, 0.2, 0.145], { tip: 12 }), lump([0.47, 0.98, 0.055], [0.1, 0.085, 0.07], { soft: 0.05 }),
      lump([0.57, 0.66, 0], [0.12, 0.1, 0.1]),
      limb((takes ? [[0.6, 0.8, 0], [0.7, 0.6, 0], [0.76, 0.42, 0], [0.86, 0.33, 0], [0.96, 0.34, 0], [1.02, 0.41, 0]] : [[0.6, 0.8, 0], [0.69, 0.6, 0], [0.73, 0.38, 0], [0.74, 0.2, 0], [0.79, 0.09, 0], [0.87, 0.1, 0]]).map(([x, y, z]) => [x, kneels ? 0.34 + y * 0.56 : y, z]),
        [0.105, 0.085, 0.066, 0.055, 0.048, 0.04], { soft: 0.05 }),
    ], hide, { cell, soft: 0.09, floor: kneels ? 0.3 : 0 })
    // ears lie on the neck like fans
    world.put({}, () => clay(world, [
      lump([0.33, 0.84, 0.245], [0.17, 0.15, 0.026], { tip: 16 }), lump([0.3, 0.66, 0.29], [0.12, 0.19, 0.026], { tip: -10 }),
    ], hide, { cell: cell * 0.8, soft: 0.05 }))
    for (const z of [-1, 1]) {
      tube(world, [[0.6, 0.64, z * 0.08], [0.67, 0.55, z * 0.11], [0.76, 0.51, z * 0.12], [0.84, 0.52, z * 0.12]], [0.034, 0.014], plain('#e9e1cc'), { sides: 8 })
      world.put({}, () => ball(world, [0.575, 0.81, z * 0.125], 0.02, plain('#2a2320'), { sides: 8, high: 0.014 }))
      // Three nails to a foot, round the points where the standing legs end, so x must follow
      // them. Angle 0 looks forward, and `z` turns the wider angles outwards on either side.
      // Folded legs end elsewhere and get none.
      if (!kneels) for (const x of [0.28, -0.38]) for (const a of [-0.5, 0.1, 0.7]) {
        ball(world, [x + Math.cos(a) * 0.115, 0.025, z * (0.15 + Math.sin(a) * 0.115)], 0.026, plain('#ddd5c2', { ink: 0.5 }), { sides: 6 })
      }
    }
    tube(world, [[-0.54, 0.74, 0], [-0.6, 0.6, 0], [-0.58, 0.4, 0.02]], [0.03, 0.014], hide, { sides: 6 })
    if (saddle) world.put({}, () => {
      // `s` runs along the back, `t` across it, with the ridge at 0.5. A `fall` beyond a quarter
      // turn (1.57) tucks the hem in under the widest part: at 1.95 it hangs at 0.55, the ridge at
      // 0.955. The arc keeps just outside the trunk of the body, so it has to grow with that lump.
      const drape = (from, to, out, fall) => (s, t) => {
        const a = (t - 0.5) * 2 * fall
        return [from + (to - from) * s, 0.66 + Math.cos(a) * (0.295 + out), Math.sin(a) * (0.275 + out)]
      }
      world.bent(8, 18, drape(-0.4, 0.14, 0, 1.95), cloth('#d8a53c'))
      // Shorter by 0.04 at either end and in its fall, so the yellow cloth shows as a border.
      // Without the 0.008 outwards both would lie in one surface and show through each other in
      // patches.
      world.bent(8, 18, drape(-0.36, 0.1, 0.008, 1.8), cloth(saddle))
    })
  })
}
/** `hide`: a living one, without a stone under it; `lies`: it sleeps, its legs folded. */
export function camel(world, high, { hide: alive, lies = false } = {}) {
  // Unlike the elephant, it is the hide that tells a living camel from a stone one; `lies` works
  // for both.
  if (!alive) foot(world, high * 1.5, high * 0.62)
  const hide = alive ?? oldStone('#b8ad96')
  // The 0.4 pairs with the clay's `floor` when it lies. The neck keeps its shape, and its lowest
  // bend, 0.5 less 0.095, only just clears that floor.
  world.put({ size: high, at: [0, lies ? -high * 0.4 : 0, 0] }, () => {
    clay(world, [
      lump([-0.05, 0.6, 0], [0.36, 0.18, 0.155]), lump([0.22, 0.58, 0], [0.15, 0.19, 0.14]), lump([-0.32, 0.6, 0], [0.15, 0.17, 0.14]),
      lump([0.1, 0.82, 0], [0.1, 0.17, 0.08], { tip: -6 }), lump([-0.2, 0.82, 0], [0.1, 0.16, 0.08], { tip: -10 }),
      ...(lies ? [limb([[0.26, 0.52, 0.11], [0.4, 0.44, 0.13], [0.2, 0.43, 0.14]], [0.08, 0.055, 0.05]), limb([[-0.34, 0.54, 0.12], [-0.14, 0.45, 0.16], [-0.42, 0.43, 0.16]], [0.11, 0.065, 0.05])] : [
        limb([[0.23, 0.52, 0.09], [0.24, 0.28, 0.09], [0.23, 0.05, 0.09], [0.26, 0, 0.09]], [0.09, 0.058, 0.045, 0.07], { soft: 0.05 }),
        limb([[-0.34, 0.56, 0.09], [-0.3, 0.32, 0.09], [-0.36, 0.05, 0.09], [-0.33, 0, 0.09]], [0.12, 0.062, 0.045, 0.07], { soft: 0.05 }),
      ]),
      // the neck hangs and rises again
      limb([[0.3, 0.58, 0], [0.45, 0.5, 0], [0.56, 0.62, 0], [0.58, 0.82, 0], [0.56, 0.98, 0]], [0.13, 0.095, 0.08, 0.066, 0.06], { soft: 0.07 }),
      lump([0.61, 1.02, 0], [0.1, 0.066, 0.06], { soft: 0.05 }), lump([0.73, 0.98, 0], [0.075, 0.05, 0.045], { tip: 12, soft: 0.05 }),
      lump([0.53, 1.1, 0.045], [0.02, 0.045, 0.02], { soft: 0.02 }), lump([0.56, 0.7, 0], [0.1, 0.12, 0.035], { soft: 0.04 }),
    ], hide, { cell: 0.03, soft: 0.08, floor: lies ? 0.4 : 0 })
    for (const z of [-1, 1]) ball(world, [0.63, 1.04, z * 0.056], 0.014, plain('#2a2320'), { sides: 6 })
    tube(world, [[-0.46, 0.64, 0], [-0.52, 0.5, 0], [-0.5, 0.38, 0]], [0.026, 0.02], hide, { sides: 6 })
  })
}

/**
 * Neck and head rise above `high`: the ears end near 1.24, so a horse of 2 is almost 2.5 metres
 * tall.
 */
export function stoneHorse(world, high) {
  foot(world, high * 1.5, high * 0.6)
  const hide = oldStone()
  world.put({ size: high }, () => {
    clay(world, [
      lump([-0.04, 0.62, 0], [0.36, 0.165, 0.15]), lump([0.24, 0.64, 0], [0.15, 0.19, 0.14]), lump([-0.32, 0.65, 0], [0.17, 0.18, 0.155]),
      limb([[0.25, 0.54, 0.085], [0.26, 0.3, 0.085], [0.25, 0.07, 0.085], [0.27, 0, 0.085]], [0.09, 0.055, 0.04, 0.06], { soft: 0.05 }),
      limb([[-0.35, 0.58, 0.09], [-0.32, 0.34, 0.09], [-0.39, 0.08, 0.09], [-0.36, 0, 0.09]], [0.12, 0.06, 0.042, 0.06], { soft: 0.05 }),
      limb([[0.26, 0.7, 0], [0.42, 0.88, 0], [0.52, 1.06, 0]], [0.17, 0.125, 0.085], { soft: 0.07 }),
      limb([[0.52, 1.08, 0], [0.63, 0.98, 0], [0.73, 0.86, 0]], [0.085, 0.07, 0.052], { soft: 0.04 }),
      lump([0.5, 1.18, 0.045], [0.022, 0.06, 0.02], { soft: 0.02 }),
      limb([[0.47, 1.15, 0], [0.34, 0.98, 0], [0.2, 0.82, 0]], [0.035, 0.045, 0.04], { soft: 0.02 }),
    ], hide, { cell: 0.03, soft: 0.08, floor: 0 })
    // The eyes are set at the skin of the head, half sunk; if the head's limb moves or swells,
    // they must move with it.
    for (const z of [-1, 1]) ball(world, [0.58, 1.05, z * 0.075], 0.014, plain('#2a2320'), { sides: 6 })
    tube(world, [[-0.48, 0.72, 0], [-0.56, 0.6, 0], [-0.55, 0.3, 0]], [0.03, 0.045], hide, { sides: 7 })
  })
}

/** Seated, with a mane of curls. */
export function stoneLion(world, high) {
  const hide = oldStone()
  // This slab grows in thickness too, unlike the other beasts', and the body is therefore raised
  // by a share of `high`.
  box(world, [0, -0.1, 0], [high * 0.95, high * 0.22, high * 0.6], plaster('#a39e90'))
  world.put({ size: high, at: [0, high * 0.1, 0] }, () => {
    // The nine curls go round the head from 1 to 5.96 radians, about 57 to 341 degrees. The gap of
    // some 76 degrees looks forward and leaves the face free; another count or step would close it
    // or bare the neck.
    clay(world, [
      lump([-0.16, 0.2, 0], [0.22, 0.19, 0.19]), limb([[-0.12, 0.3, 0], [0.08, 0.54, 0]], [0.19, 0.17]),
      limb([[0.14, 0.5, 0.1], [0.2, 0.24, 0.11], [0.2, 0.04, 0.11], [0.26, 0.02, 0.11]], [0.09, 0.065, 0.06, 0.06], { soft: 0.05 }),
      limb([[-0.2, 0.2, 0.14], [0.02, 0.16, 0.2], [-0.02, 0.03, 0.19], [0.08, 0.02, 0.19]], [0.13, 0.08, 0.06, 0.05], { soft: 0.05 }),
      lump([0.14, 0.76, 0], [0.19, 0.19, 0.2]), lump([0.31, 0.71, 0], [0.1, 0.085, 0.12], { soft: 0.04 }), lump([0.36, 0.78, 0], [0.04, 0.035, 0.05], { soft: 0.03 }),
      ...Array.from({ length: 9 }, (_, i) => lump([0.08 + 0.14 * Math.cos(i * 0.62 + 1), 0.75 + 0.16 * Math.sin(i * 0.62 + 1), 0.1], [0.06, 0.06, 0.09], { soft: 0.02 })),
    ], hide, { cell: 0.03, soft: 0.08, floor: 0 })
    for (const z of [-1, 1]) ball(world, [0.325, 0.8, z * 0.075], 0.02, plain('#2a2320'), { sides: 6 })
  })
}
