// What is carried before an emperor or a general. [0, 0, 0] is where the pole stands.
import { noise } from '../../ink/noise.mjs'
import { tube, turned } from '../shapes/solids.mjs'
import { cloth, once, plain } from '../stuff/cloth.mjs'

/**
 * Runs straight up from [0, 0, 0], so whatever a caller hangs on it uses the same origin and the
 * same `high`.
 */
const pole = (world, high, thick = 0.035, colour = '#5a2a20') => tube(world, [[0, 0, 0], [0, high, 0]], thick, plain(colour), { sides: 5 })

/** A parasol of two or three flounces. */
export function parasol(world, { high = 4, colour = '#d09a34', trim = '#a8301f', wide = 0.75 } = {}) {
  pole(world, high)
  // The tiers shrink by 7% each: 0.75, 0.6975 and 0.645 at the default width. A hem hangs 0.34
  // below its rim and the next tip stands 0.32 below that rim, so the tiers just overlap and no
  // gap shows between them.
  for (const [k, y] of [0, 0.42, 0.84].entries()) {
    const r = wide * (1 - k * 0.07)
    turned(world, [0, high - y, 0], [[r, -0.34], [r * 0.96, 0], [0, 0.1]], cloth(k % 2 ? trim : colour), { sides: 14 })
  }
}

/** A great fan on a pole, turned towards us. */
export function fan(world, { high = 3.8, colour = '#b0442e' } = {}) {
  pole(world, high)
  // `grow` shrinks the leaf about its middle, 0.6 above the pole's top: at 0.87 it runs from 0.078
  // to 1.122 instead of 0 to 1.2, which leaves an even gold border round the coloured leaf.
  const leaf = (grow, squash, stuff) => turned(world, [0, high + 0.6 * (1 - grow), 0], [
    [0, 0], [0.42, 0.12], [0.55, 0.6], [0.4, 1.05], [0, 1.2],
  ].map(([r, y]) => [r * grow, y * grow]), stuff, { sides: 14, squash, soft: true })
  leaf(1, 0.1, cloth('#d9a53c'))
  leaf(0.87, 0.16, cloth(colour))
}

/** A banner on its pole. `wind` 1 blows to the right, -1 to the left, `blow` says how hard; `torn` from 0 to 1. */
export function banner(world, { high = 4.5, wide = 1.5, tall = 1.1, colour = '#a8301f', border, wind = 1, blow = 0.8, torn = 0, seed = 1, thick = 0.035 } = {}) {
  pole(world, high + 0.2, thick, '#4a3526')
  turned(world, [0, high + 0.15, 0], [[0.03, 0], [0.06, 0.08], [0, 0.32]], plain('#b8b0a0'), { sides: 6 })
  const fabric = flagCloth(colour, border)
  // The threshold rises from 0.2 * torn at the pole to 1.3 * torn at the free end, so the cloth
  // frays outwards. Without `torn` there is no test at all.
  const whole = torn ? (s, t) => noise(s * 4 + seed * 9, t * 6) + noise(s * 11, t * 13 + seed) * 0.4 > torn * (0.2 + s * 1.1) : undefined
  world.bent(torn ? 64 : 14, torn ? 46 : 8, (s, t) => {
    // The factor `s` keeps the edge at the pole still; the wave grows towards the free end.
    const wave = Math.sin(s * 7 - t * 1.4 + seed) * 0.14 * s * blow
    // A weak wind lets the free end droop and draws the cloth in: at `blow` 0.8 it falls by 0.2
    // and keeps 91% of its width, at 0 by 0.99 and keeps 55%.
    const sag = (1 - blow) * s * s * tall * 0.9
    return [wind * s * wide * (0.55 + 0.45 * blow), high - t * tall - sag - 0.08 * s * Math.sin(s * 5 + seed), wave * 1.6 - 0.02]
  }, fabric, { mark: (s, t) => [s, t], there: whole })
}

/**
 * The key holds both colours because the painting depends on both.
 */
const flagCloth = (colour, border) =>
  once(`flag ${colour} ${border}`, () => {
    const [base, edge] = [cloth(colour), border && cloth(border)]
    return {
      colour,
      soft: 0.55,
      ink: 0.8,
      paint(spot) {
        base.paint(spot)
        // Painted after the base, along the free end, top and bottom; the side at the pole gets no
        // border.
        if (edge && (spot.u > 0.86 || spot.v < 0.1 || spot.v > 0.9)) edge.cover(spot)
      },
    }
  })

/** A drum on a stand. */
export function drum(world, size = 1) {
  for (const x of [-0.45, 0.45]) tube(world, [[x * size, 0, 0], [x * size * 0.8, size * 1.1, 0]], 0.05 * size, plain('#5a3526'))
  world.put({ at: [0, size * 0.95, 0], separate: false }, () => turned(world, [0, -0.35 * size, 0], [
    [0, 0], [0.4 * size, 0], [0.5 * size, 0.35 * size], [0.4 * size, 0.7 * size], [0, 0.7 * size],
  ], plain('#a8301f'), { sides: 14 }))
  // The skin lies on the barrel's upper end, 0.95 + 0.35 = 1.3 sizes up, so these heights must
  // change together.
  turned(world, [0, size * 1.3, 0], [[0.4 * size, 0], [0, 0.02]], plain('#e3cfa0'), { sides: 14 })
}
