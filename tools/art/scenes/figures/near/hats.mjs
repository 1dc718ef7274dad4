// What near heads wear, in the units of their face: the forehead is at 84 to 104, the crown at 160, the skull 107 wide to
// each side.
import { rgb } from '../../../ink/colour.mjs'
import { noise } from '../../../ink/noise.mjs'
import { ease } from '../../../ink/numbers.mjs'
import { clay, limb, lump } from '../../shapes/clay.mjs'
import { ball, tube } from '../../shapes/solids.mjs'
import { blend, cloth, plain } from '../../stuff/cloth.mjs'

/** Lacquered gauze, horsehair, felt: what shines a little where it looks up. */
const gauze = (colour = '#1d1917', shine = '#6d645c', snow = 0) => {
  // Both colours are parsed once per stuff, so `paint` has only mixing to do.
  const [bright, white] = [shine, '#eef2f5'].map(rgb)
  return {
    colour, ink: 0.8,
    paint(spot) {
      // The sheen follows the upward part of where the surface looks: nothing from `ease` below
      // 0.1, 0.45 at 0.95. The noise adds a little unevenness on walls too.
      blend(spot.colour, bright, ease(0.1, 0.95, spot.way[1]) * 0.45 + 0.1 * noise(spot.u * 0.9, spot.v * 0.9))
      // More snow lowers the slope on which it lies: with 0.6 it begins at an upward part of 0.4
      // and is full at 0.6. The noise, centred on zero, frays that edge.
      if (snow) blend(spot.colour, white, ease(1 - snow, 1.2 - snow, spot.way[1] + 0.5 * (noise(spot.x * 22, spot.z * 22) - 0.5)) * 0.95)
    },
  }
}

/** A cap that follows the skull: rings of [half width, height], deeper than wide. */
function cap(world, rings, stuff, { back = -4, deep = 1.04, square = 2.3, fold } = {}) {
  // Exponent of a superellipse: `square` 2 gives an ellipse, larger values push the corners out.
  // At 45 degrees the cosine 0.71 becomes 0.74 with 2.3 and 0.87 with 5. The sign is taken apart
  // because a negative number to a broken power is NaN.
  const power = (v) => Math.sign(v) * Math.abs(v) ** (2 / square)
  // One mesh row for each gap between rings, so `t` lands on the rings themselves and nothing is
  // interpolated here.
  world.put({}, () => world.bent(40, rings.length - 1, (s, t) => {
    // `t` times the count is whole but for floating point error, which the rounding removes. The
    // optional third number moves a single ring forwards, or backwards if negative.
    const [r, y, shift = 0] = rings[Math.round(t * (rings.length - 1))]
    const a = s * 2 * Math.PI
    // `fold` widens or narrows the ring by a share. It has to give the same at 0 and at 2π or the
    // seam opens, hence the whole multiples of the angle in the folds below. Its `t` counts rings,
    // not height.
    const full = 1 + (fold?.(a, t) ?? 0)
    // `deep` stretches only front to back. A ring of 112 with the defaults reaches 112.5 in front,
    // 120.5 behind and 112 to each side.
    return [power(Math.cos(a)) * r * deep * full + back + shift, y, power(Math.sin(a)) * r * full]
  }, stuff, { round: true, mark: (s, t) => [s * 600, t * 160] }))
}
/**
 * Rings for the top of a cap, closer together near the crown where the curve turns fastest. The
 * factor 0.998 keeps the last ring from shrinking to nothing: `dome(114, 150, 24)` starts 114 wide
 * at 150 and ends about 5 wide at 174.
 */
const dome = (r, y, high, shift = 0) => [0, 0.35, 0.62, 0.82, 0.95, 1].map((t) => [r * Math.sqrt(1 - t * t * 0.998), y + high * t, shift])

/**
 * x points out of the face, y up, z to the sides. Defaults replace only undefined, so null for a
 * plume, tassel, feather or flower leaves that part off.
 */
export const HATS = {
  bun(world, { hair, pin = '#d8b25a', band }) {
    ball(world, [-26, 186, 0], 30, hair, { sides: 14, high: 28 })
    // The shift of -24 and the cap's own -4 bring this band under the knot, which sits at -26.
    if (band) cap(world, [[24, 158, -24], [26, 172, -24]], cloth(band))
    tube(world, [[-26, 180, -46], [-26, 184, 46]], 3.4, plain(pin), { sides: 6 })
  },
  /** 乌纱帽 */
  wusha(world, { wings = 1, snow }) {
    // Passing undefined keeps the default colour and shine of `gauze`; a missing `snow` becomes 0
    // there in the same way.
    const black = gauze(undefined, undefined, snow)
    cap(world, [[112, 72], [117, 84], [122, 116], [120, 144], ...dome(114, 150, 24)], black)
    // The raised back part starts at 140, below the 174 where the front dome ends, so the two
    // overlap without a gap.
    cap(world, [[102, 140, -20], [104, 196, -22], [100, 216, -22], ...dome(92, 220, 20, -22)], black, { deep: 0.86 })
    for (const side of [-1, 1]) world.put({}, () => world.bent(16, 8, (s, t) => {
      // Half the height of the wing: about 5.6 at the root, the full 18 from s = 0.23, then a
      // rounded end from 0.72 on. The floor of 0.02 keeps the root real and leaves the tip about
      // 2.5.
      const half = 18 * Math.sin(Math.min(1, s * 3.5 + 0.2) * 1.57) * Math.sqrt(Math.max(0.02, 1 - Math.max(0, (s - 0.72) / 0.28) ** 2))
      // `s` runs outwards and `t` round the cross-section, 4 thick to each side. `wings` changes
      // only the length: the tip is at 230 with 1, at 154 with 0.5.
      return [-104 - 8 * s + 4 * Math.sin(t * 6.28), 104 + 9 * s * s + half * Math.cos(t * 6.28), side * (78 + 152 * s * wings)]
    }, black))
  },
  /** 三山帽 */
  eunuch(world, { snow }) {
    const black = gauze(undefined, undefined, snow)
    cap(world, [[112, 72], [117, 84], [121, 150], [118, 168], ...dome(112, 170, 14)], black)
    world.put({}, () => clay(world, [lump([-84, 196, 0], [22, 76, 46]), lump([-80, 176, 62], [18, 52, 38]), lump([-80, 176, -62], [18, 52, 38])], black, { cell: 6, soft: 9, alike: false }))
  },
  /** 翼善冠 */
  emperor(world, { colour = '#2a211c' }) {
    const gold = plain('#d3a142')
    cap(world, [[112, 72], [117, 84], [122, 116], [120, 140], ...dome(114, 144, 24)], gauze(colour))
    // The rings go out and in again, which gives the band an upper and a lower edge. It ends at
    // 116, inside the cap's 118 at that height, so its top edge is closed.
    cap(world, [[114, 74], [119, 74], [121, 88], [116, 90]], gold)
    cap(world, [[102, 136, -20], [104, 190, -22], [100, 208, -22], ...dome(92, 212, 20, -22)], gauze(colour), { deep: 0.86 })
    for (const side of [-1, 1]) world.put({}, () => clay(world, [limb([[-98, 120, side * 34], [-104, 190, side * 46], [-98, 246, side * 34]], [13, 17, 7])], gauze(colour), { cell: 5, soft: 4, alike: false }))
    for (const side of [-1, 1]) tube(world, [[92, 140, side * 6], [84, 168, side * 26], [62, 176, side * 44], [40, 196, side * 34]], [7, 3], gold)
    ball(world, [100, 150, 0], 11, plain('#c0341f'), { sides: 10 })
  },
  /** 方巾 */
  scholar(world, { colour = '#2c2f35' }) {
    // The last ring lies 6 below the one before it, so the flat top dips towards the middle.
    cap(world, [[113, 74], [112, 100], [110, 190], [108, 196], [0.1, 190]], gauze(colour, '#7d8088'), { square: 5 })
    for (const side of [-1, 1]) world.put({}, () => world.bent(3, 10, (s, t) => [-112 - 16 * t, 96 - 150 * t, side * 22 + (s - 0.5) * 26], cloth(colour)))
  },
  /** a soldier's iron hat with its neck guard */
  helmet(world, { colour = '#74767c', lining = '#6e2a24', plume = '#b23a2a', guard = true }) {
    const iron = gauze(colour, '#dfe0dc')
    cap(world, [[128, 70], [126, 78], [117, 84], [115, 112], [104, 146], [80, 176], [46, 198], [16, 210], [9, 250], [0.1, 262]], iron)
    cap(world, [[118, 82], [122, 84], [122, 94], [117, 96]], plain('#b58a3e'))
    // The guard leaves 0.95 radians, about 54 degrees, open on either side of the face. `studded`
    // is a const declared after `HATS`, which works because it is read only when a helmet is
    // drawn.
    if (guard) world.put({}, () => world.bent(40, 12, (s, t) => {
      const a = 0.95 + s * (2 * Math.PI - 1.9)
      // Flares from 122 to 156 at the lower edge, with shallow waves of 3.
      const r = 122 + 34 * t ** 1.4 + 3 * Math.sin(a * 9)
      return [Math.cos(a) * r * 1.02 - 6, 84 - 190 * t, Math.sin(a) * r]
    }, studded(lining), { mark: (s, t) => [s * 640, t * 190] }))
    // The radius swells from 4 at the root to 21 about halfway and falls back to 8 at the end.
    if (plume) tube(world, [[0, 250, 0], [-16, 300, 0], [-56, 296, 4], [-78, 240, 8]], (t) => 4 + 17 * Math.sin(t * 2.9), plain(plume), { sides: 8 })
  },
  /** felt with a red tassel: rebels, carters */
  felt(world, { colour = '#c8b694', tassel = '#a5301f' }) {
    // With eight rings, `t < 0.35` takes in the first three, so the brim waves by up to 5 percent
    // while the part on the skull stays even.
    cap(world, [[190, 70, 6], [186, 76], [150, 86], [117, 92], [112, 120], [92, 160], [54, 184], [0.1, 190]], gauze(colour, '#efe3c8'), { fold: (a, t) => (t < 0.35 ? 0.05 * Math.sin(a * 3 + 1) : 0) })
    if (tassel) tube(world, [[0, 192, 0], [-30, 196, 10], [-80, 150, 22], [-104, 96, 26]], (t) => 6 + 11 * t, plain(tassel), { sides: 7 })
  },
  /** 笠 */
  straw(world, { colour = '#cfb272' }) {
    const bamboo = { ...gauze(colour, '#f4e4b4'), soft: 0.2 }
    cap(world, [[285, 66], [280, 74], [200, 114], [110, 162], [40, 196], [0.1, 204]], bamboo)
  },
  /** wound cotton */
  turban(world, { colour = '#d8cbb0' }) {
    const linen = cloth(colour)
    cap(world, dome(110, 112, 58), linen)
    // Three tilted rolls, each 6 narrower than the one below. The 17th point repeats the first and
    // closes the ring.
    for (const [i, y] of [92, 114, 134].entries()) tube(world, Array.from({ length: 17 }, (_, k) => {
      const a = (k / 16) * 6.2832
      return [Math.cos(a) * (117 - i * 6) - 4, y + 9 * Math.sin(a + i * 2), Math.sin(a) * (114 - i * 6)]
    }), 15, linen, { sides: 7 })
    tube(world, [[-110, 112, 22], [-140, 80, 34], [-146, 20, 40]], [15, 5], linen)
  },
  /** fur brim and red silk */
  fur(world, { colour = '#3f2c20', silk = '#a5301f', queue = true }) {
    const pelt = { ...cloth(colour), soft: 0.3 }
    cap(world, [[112, 78], [126, 80], [137, 100], [134, 122], [118, 132]], pelt, { fold: (a) => 0.014 * Math.sin(a * 31) })
    cap(world, dome(112, 128, 62), cloth(silk))
    ball(world, [-4, 200, 0], 12, plain('#c0341f'), { sides: 10 })
    if (queue) tube(world, [[-108, 40, 0], [-132, -90, 4], [-126, -300, 8]], [16, 8], plain('#1d1716'), { sides: 7 })
  },
  /** a foreigner's: long hair, broad felt, a feather */
  brim(world, { colour = '#26221f', feather = '#e9dfc6', hair }) {
    world.put({}, () => clay(world, [lump([-40, -10, 0], [84, 110, 112]), lump([-50, -110, 70], [44, 70, 40]), lump([-50, -110, -70], [44, 70, 40])], hair, { cell: 8, soft: 24, alike: false }))
    cap(world, [[214, 84, 0], [208, 92], [150, 88], [114, 92], [110, 130], [98, 172], [90, 178], [0.1, 180]], gauze(colour, '#8a7f74'), { fold: (a, t) => (t < 0.4 ? 0.05 * Math.sin(a * 2 + 0.6) : 0) })
    cap(world, [[115, 92], [117, 94], [116, 112], [112, 113]], plain('#b58a3e'))
    if (feather) tube(world, [[30, 110, 112], [-30, 170, 132], [-120, 180, 130], [-190, 130, 120]], (t) => 5 + 20 * Math.sin(t * 2.9), plain(feather), { sides: 8 })
  },
  /** 六合帽 */
  melon(world, { colour = '#23262c' }) {
    // The absolute sine makes six gores that bulge between their seams; `1 - t` flattens them
    // towards the crown.
    cap(world, [[112, 76], [115, 96], ...dome(114, 98, 84)], gauze(colour, '#6e727a'), { fold: (a, t) => 0.025 * Math.abs(Math.sin(a * 3)) * (1 - t) })
    ball(world, [-4, 186, 0], 9, plain('#a5301f'), { sides: 8 })
  },
  /** a eunuch without office: a flat cap */
  servant(world, { snow }) {
    cap(world, [[112, 74], [115, 80], [116, 140], [112, 150], ...dome(108, 150, 8)], gauze(undefined, undefined, snow))
  },
  /** hair heaped up, gold and a flower in it */
  lady(world, { hair, gold = '#d8a845', flower = '#d8707a', high = 1 }) {
    world.put({}, () => clay(world, [
      lump([-30, 176, 0], [72, 50 * high, 78]), lump([-60, 226 * high, 0], [46, 38, 52], { tip: -20 }), lump([-104, 110, 0], [40, 64, 70]),
    ], hair, { cell: 7, soft: 12, alike: false }))
    for (const side of [-1, 1]) tube(world, [[-30, 214, side * 30], [-26, 232, side * 118]], [4, 3], plain(gold), { sides: 6 })
    for (const side of [-1, 1]) for (let i = 0; i < 3; i++) ball(world, [-26, 220 - i * 17, side * 118], 6, plain(i % 2 ? '#c0341f' : gold), { sides: 7 })
    // Steps of 1.047 radians are 60 degrees: six petals in two alternating colours.
    if (flower) for (let i = 0; i < 6; i++) ball(world, [24 + 12 * Math.cos(i * 1.047), 176 + 12 * Math.sin(i * 1.047), 70], 10, plain(i % 2 ? flower : '#f0b8b4'), { sides: 7, high: 8 })
  },
  /** a working woman's: a knot at the nape, a cloth over it */
  matron(world, { hair, scarf, band }) {
    ball(world, [-122, 36, 0], 40, hair, { sides: 12 })
    if (band) {
      cap(world, [[115, 70], [121, 72], [121, 100], [116, 102]], cloth(band), { deep: 1.08 })
      // Two tails of unequal length, 190 and 230, so that their ends do not line up.
      for (const k of [0, 1]) world.put({}, () => world.bent(3, 12, (s, t) => [-128 - 26 * t + 6 * Math.sin(t * 5), 88 - (190 + 40 * k) * t, (k - 0.5) * 44 + (s - 0.5) * 26 + 10 * t], cloth(band)))
    }
    if (scarf) cap(world, [[118, 66], [121, 90], ...dome(119, 96, 72)], cloth(scarf), { deep: 1.08 })
  },
  child(world, { hair }) {
    for (const side of [1, -1]) ball(world, [-10, 168, side * 62], 32, hair, { sides: 10 })
    for (const side of [1, -1]) tube(world, [[-10, 150, side * 54], [-6, 146, side * 72]], 10, plain('#c0341f'), { sides: 7 })
  },
}

/** cloth set with nails: the neck guard of a helmet, a padded coat */
export const studded = (colour, nail = '#d8b25a', pitch = 36) => {
  const gold = rgb(nail)
  const base = cloth(colour)
  return {
    ...base,
    paint(spot) {
      // The cloth goes on first, since the nails are blended over its result.
      base.paint(spot)
      // One nail sits in the middle of each square of `pitch`: u = 90 gives 2.5, exactly a centre.
      // Flooring keeps the grid regular for negative marks too.
      const [u, v] = [spot.u / pitch, spot.v / pitch]
      const d = Math.hypot(u - Math.floor(u) - 0.5, v - Math.floor(v) - 0.5)
      // In shares of the pitch: solid gold within 0.13 of the centre, gone at 0.2, which is 4.7
      // and 7.2 units at a pitch of 36.
      blend(spot.colour, gold, ease(0.2, 0.13, d) * 0.95)
    },
  }
}
