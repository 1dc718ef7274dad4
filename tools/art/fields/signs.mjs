// What stands on a battlefield, drawn as on an old map of war: ink, a wash of moonlight, gold where fire shines on it.
import { area, blob, dot, line, oval, smooth, wash } from '../ink/brush.mjs'
import { lerp } from '../ink/numbers.mjs'

/**
 * Colours are plain hex strings that the brush puts straight into a fill attribute, so strength is
 * passed separately as alpha and never mixed into them.
 */
export const INK = '#0e1416'
export const MOON = '#7f99a0'
export const FIRE = '#ff9a3c'
export const STONE = '#b7a074'

/** A hump with a lit flank. */
export function hill(x, y, size, chance) {
  // y is the ground under the sign and grows downwards, so heights are subtracted from it. Nearly
  // all measures are shares of size, which lets one drawing serve near and far.
  const high = size * chance.between(0.55, 0.8)
  const lean = chance.near(0.18) * size
  const back = [[x - size, y], [x - size * 0.45, y - high * 0.72], [x + lean, y - high], [x + size * 0.5, y - high * 0.6], [x + size, y]]
  const lit = [[x + lean, y - high], [x + size * 0.5, y - high * 0.6], [x + size, y], [x + size * 0.25, y - high * 0.1]]
  // Joined text is paint order: later parts cover earlier ones. The fill gets an extra point just
  // below the ground so that its smoothed base bulges, while the ink follows only the ridge and
  // leaves the foot open.
  return blob([...back, [x, y + size * 0.06]], '#33454a') + blob(lit, '#55707a', 0.5) + line(back, size * 0.07 + 1.6, INK, { press: 'both' }) + line([[x + lean, y - high], [x + lean * 0.4 + size * 0.1, y - high * 0.5], [x + size * 0.05, y - high * 0.2]], size * 0.04 + 1, INK, { press: 'out', alpha: 0.7 })
}

/** A crag: a stack of hard edges, one side in the moon. */
export function crag(x, y, size, chance) {
  const high = size * chance.between(1.25, 1.9)
  const peak = [x + chance.near(0.22) * size, y - high]
  const left = [[x - size, y], [x - size * 0.78, y - high * 0.3], [x - size * 0.46, y - high * 0.42], [x - size * 0.34, y - high * 0.74], peak]
  const right = [peak, [x + size * 0.3, y - high * 0.66], [x + size * 0.42, y - high * 0.4], [x + size * 0.74, y - high * 0.26], [x + size, y]]
  // The spine parts the dark flank from the moonlit one. It starts at the same peak as both sides,
  // so the lit area meets the outline there without a gap.
  const spine = [peak, [x + size * 0.04, y - high * 0.62], [x - size * 0.1, y - high * 0.36], [x + size * 0.08, y]]
  const strokes = [0.24, 0.46, 0.68].map((share) => {
    // Each stroke starts a share of the way down from the peak. With y 0 and high 150, the share
    // 0.46 gives -150 + 69 = -81. Lower strokes reach further left, as the crag widens.
    const from = spine[0][1] + (y - spine[0][1]) * share
    return line([[x + size * 0.02, from], [x - size * lerp(0.14, 0.4, share), from + size * 0.22]], 1.6 + size * 0.02, INK, { press: 'out', alpha: 0.75 })
  })
  // The right side drops its first point because the left side already ends at the peak. In the
  // lit area it runs backwards, so the outline goes down the spine and up the flank without
  // crossing itself. Zero steps keep line from rounding the corners.
  return area([...left, ...right.slice(1)], '#26363c') + area([...spine, ...right.slice(1).reverse()], '#5d7a84', 0.62) + line([...left], size * 0.045 + 1.6, INK, { press: 'both', steps: 0 }) + line([...right], size * 0.045 + 1.6, INK, { press: 'both', steps: 0 }) + line(spine, 1.4 + size * 0.02, INK, { press: 'out', steps: 0 }) + strokes.join('')
}

/**
 * The tree stands about 1.15 sizes high, above its nominal size, which matters when something is
 * placed over it.
 */
export function pine(x, y, size, chance) {
  const tiers = [0, 1, 2].map((i) => {
    // Each tier starts below the tip of the one before. At size 100 the first spans heights 25 to
    // 63 and the second 51 to 89, so they overlap by 12 and no trunk shows between them.
    const at = y - size * (0.25 + i * 0.26)
    const wide = size * (0.34 - i * 0.08)
    return area([[x - wide, at], [x, at - size * 0.38], [x + wide, at]], i ? '#22383a' : '#1c2f32')
  })
  return line([[x, y], [x, y - size * 0.4]], size * 0.07 + 0.8, INK, { press: 'even', steps: 0 }) + tiers.join('') + line([[x + size * 0.02, y - size * 1.08], [x + size * chance.between(0.2, 0.28), y - size * 0.5]], 1.1, MOON, { alpha: 0.4 })
}

/** Three blades, blown to one side. */
export const tuft = (x, y, size, wind = 0.5, colour = '#6f7a5c') =>
  [-0.5, 0, 0.5].map((lean) => line([[x + lean * size * 0.4, y], [x + (lean + wind * 0.5) * size * 0.6, y - size * 0.6], [x + (lean + wind) * size, y - size * 0.95]], size * 0.12 + 0.7, colour, { press: 'out', alpha: 0.75 })).join('')

/** A fire and the ground that it lights. */
export const fire = (x, y, size) =>
  wash(14, oval(x, y, size * 3.4, size * 1.5, FIRE, 0.34)) + wash(4, oval(x, y, size * 1.3, size * 0.7, FIRE, 0.75)) + blob([[x - size * 0.32, y], [x - size * 0.1, y - size * 0.5], [x, y - size], [x + size * 0.2, y - size * 0.45], [x + size * 0.3, y]], '#ffe0a0')

export function yurt(x, y, size) {
  const wall = [[x - size, y], [x - size, y - size * 0.5], [x - size * 0.5, y - size * 0.92], [x, y - size * 1.06], [x + size * 0.5, y - size * 0.92], [x + size, y - size * 0.5], [x + size, y], [x, y + size * 0.14]]
  // The closed curve does not repeat its first point, and line does not join its ends, so the
  // first wall point is added again to shut the ink outline. Zero steps stop that curve from being
  // smoothed twice. The doorway comes last, to cover the outline at the foot.
  return area(smooth(wall, 3, true), '#8b8468') + area([[x + size * 0.1, y + size * 0.12], [x + size * 0.1, y - size * 1.04], [x + size * 0.5, y - size * 0.92], [x + size, y - size * 0.5], [x + size, y]], '#c3b68c', 0.4) + line([[x - size, y - size * 0.5], [x, y - size * 0.36], [x + size, y - size * 0.5]], size * 0.07 + 0.8, '#5a2f24', { press: 'even' }) + line([...smooth(wall, 3, true), wall[0]], size * 0.06 + 1, INK, { press: 'even', steps: 0 }) + area([[x - size * 0.16, y + size * 0.1], [x - size * 0.16, y - size * 0.32], [x + size * 0.16, y - size * 0.32], [x + size * 0.16, y + size * 0.1]], '#2a1710')
}

/**
 * The roof is painted after the walls and starts lower than their top, 0.42 against 0.5 of size,
 * which hides the joint. Being lit changes only the colour of the door; no glow is added.
 */
export const house = (x, y, size, lit = false) =>
  area([[x - size * 0.8, y], [x - size * 0.8, y - size * 0.5], [x + size * 0.8, y - size * 0.5], [x + size * 0.8, y]], '#6b573a') +
  area([[x - size * 0.12, y], [x - size * 0.12, y - size * 0.34], [x + size * 0.14, y - size * 0.34], [x + size * 0.14, y]], lit ? '#f0b45c' : '#1d1612') +
  area([[x - size * 1.05, y - size * 0.42], [x - size * 0.7, y - size], [x + size * 0.7, y - size], [x + size * 1.05, y - size * 0.42]], '#2c3d44') +
  line([[x - size * 1.05, y - size * 0.42], [x + size * 1.05, y - size * 0.42]], 2.4, INK, { press: 'even', steps: 0 }) +
  line([[x - size * 0.7, y - size], [x + size * 0.7, y - size]], 2, MOON, { press: 'even', steps: 0, alpha: 0.5 })

/** A wall along a line of the ground: face, walk and teeth. */
export function wall(course, high, stone = STONE) {
  const top = course.map(([x, y]) => [x, y - high])
  // Out along the foot and back along the top, so that the shape does not cross itself. The copy
  // matters: reverse works in place, and the loop and the last line still need the top in course
  // order.
  const face = [...course, ...[...top].reverse()]
  const shade = [...course, ...course.map(([x, y]) => [x, y - high * 0.42]).reverse()]
  const teeth = []
  let way = 0
  for (let i = 1; i < top.length; i++) {
    way += Math.hypot(top[i][0] - top[i - 1][0], top[i][1] - top[i - 1][1])
    // Teeth stand only on points of the course, once enough way has been gathered. With high 50
    // the gap is 21, so points 10 apart give 10, 20, 30 and a tooth on every third. The surplus is
    // dropped, and a sparsely pointed course gets few teeth.
    if (way < high * 0.42) continue
    way = 0
    const [x, y] = top[i]
    const wide = high * 0.11
    // The foot goes one unit below the wall's top, so no seam shows between tooth and face.
    teeth.push(area([[x - wide, y + 1], [x - wide, y - high * 0.2], [x + wide, y - high * 0.2], [x + wide, y + 1]], stone))
  }
  return area(face, stone) + area(shade, '#3b3326', 0.5) + teeth.join('') + line(course, 2.6, INK, { press: 'even', steps: 0 }) + line(top, 1.8, INK, { press: 'even', steps: 0, alpha: 0.8 })
}

/**
 * Here wide is half the width at the foot, and the top is a tenth narrower. y is the foot, not the
 * middle.
 */
const block = (x, y, wide, high, colour) => area([[x - wide, y], [x - wide * 0.9, y - high], [x + wide * 0.9, y - high], [x + wide, y]], colour)
/** A watchtower; lit, it carries the alarm on. */
export function tower(x, y, size, lit = false) {
  // The teeth start at 1.22 of size, slightly under the body's top at 1.25, so they join it
  // without a gap.
  const teeth = [-0.78, -0.26, 0.26, 0.78].map((at) => block(x + at * size * 0.5, y - size * 1.22, size * 0.09, size * 0.2, STONE))
  // The fire is added last and glows over the teeth. Its washes point to filters by id, so the
  // picture must also contain BLURS from the brush module.
  return block(x, y, size * 0.56, size * 1.25, STONE) + area([[x - size * 0.56, y], [x - size * 0.5, y - size * 1.25], [x - size * 0.12, y - size * 1.25], [x - size * 0.12, y]], '#3b3326', 0.5) + teeth.join('') + [-0.2, 0.2].map((at) => area([[x + at * size - size * 0.07, y - size * 0.62], [x + at * size - size * 0.07, y - size * 0.86], [x + at * size + size * 0.07, y - size * 0.86], [x + at * size + size * 0.07, y - size * 0.62]], '#1d1612')).join('') + line([[x - size * 0.56, y], [x - size * 0.5, y - size * 1.25], [x + size * 0.5, y - size * 1.25], [x + size * 0.56, y]], 2.2, INK, { press: 'even', steps: 0 }) + (lit ? fire(x, y - size * 1.3, size * 0.42) : '')
}

/** A gate with its two roofs. */
export function gate(x, y, size) {
  // Here at is the height of the eaves, and the ink line lifts at both ends beyond the roof to
  // give the upturned corners.
  const roof = (at, wide) => area([[x - wide, at], [x - wide * 0.72, at - size * 0.2], [x + wide * 0.72, at - size * 0.2], [x + wide, at]], '#2a3a3c') + line([[x - wide * 1.06, at - size * 0.05], [x - wide * 0.8, at + size * 0.01], [x, at + size * 0.02], [x + wide * 0.8, at + size * 0.01], [x + wide * 1.06, at - size * 0.05]], size * 0.05 + 1, INK, { press: 'even' }) + line([[x - wide * 0.72, at - size * 0.2], [x + wide * 0.72, at - size * 0.2]], 2, STONE, { press: 'even', steps: 0, alpha: 0.7 })
  const storey = (at, wide) => area([[x - wide, at], [x - wide, at - size * 0.22], [x + wide, at - size * 0.22], [x + wide, at]], '#6d2f22') + [-0.6, -0.2, 0.2, 0.6].map((k) => area([[x + k * wide - size * 0.05, at - size * 0.03], [x + k * wide - size * 0.05, at - size * 0.17], [x + k * wide + size * 0.05, at - size * 0.17], [x + k * wide + size * 0.05, at - size * 0.03]], '#f0b45c', 0.85)).join('')
  // Smoothed as an open curve, so the two feet stay where they are and area closes the threshold
  // with a straight edge.
  const arch = smooth([[x - size * 0.16, y], [x - size * 0.16, y - size * 0.24], [x, y - size * 0.4], [x + size * 0.16, y - size * 0.24], [x + size * 0.16, y]], 5)
  // Built from the ground up, each part covering the joint below. The first storey rises from 0.62
  // to 0.84 of size, where its roof begins; that roof ends at 1.04, just over the next storey's
  // foot at 1.02. Changing one height means moving all those above it.
  return block(x, y, size * 0.82, size * 0.62, STONE) + area([[x - size * 0.82, y], [x - size * 0.74, y - size * 0.62], [x - size * 0.3, y - size * 0.62], [x - size * 0.3, y]], '#3b3326', 0.45) + area(arch, '#140f0d') + line([[x - size * 0.82, y], [x - size * 0.74, y - size * 0.62], [x + size * 0.74, y - size * 0.62], [x + size * 0.82, y]], 2.6, INK, { press: 'even', steps: 0 }) + storey(y - size * 0.62, size * 0.56) + roof(y - size * 0.84, size * 0.74) + storey(y - size * 1.02, size * 0.42) + roof(y - size * 1.22, size * 0.58)
}

/** Water along a course, with its banks and a little moon on it. */
export function stream(course, wide, chance) {
  const mid = smooth(course, 14)
  const sides = [-1, 1].map((side) =>
    mid.map(([x, y], i) => {
      // The neighbours on both sides give the direction of the water. At the ends the point stands
      // in for its missing neighbour.
      const [a, b] = [mid[Math.max(0, i - 1)], mid[Math.min(mid.length - 1, i + 1)]]
      // Where both neighbours coincide the length is 0, and the 1 avoids dividing by it; the bank
      // then falls on the middle line.
      const length = Math.hypot(b[0] - a[0], b[1] - a[1]) || 1
      // Side shifts the wave, so the banks do not swell together. With wide 100 each lies between
      // 42 and 58 from the middle.
      const half = wide * 0.5 * (1 + 0.16 * Math.sin(i / 9 + side))
      return [x - ((b[1] - a[1]) / length) * half * side, y + ((b[0] - a[0]) / length) * half * side]
    }),
  )
  const glints = mid.flatMap(([x, y], i) => {
    // Only every third point may carry a glint, and chance is asked only for those. An empty list
    // makes flatMap leave the point out.
    if (i % 3 || !chance.chance(0.75)) return []
    const off = chance.near(0.42) * wide
    const long = chance.between(0.3, 0.9) * wide
    return line([[x - long / 2, y + off], [x, y + off + chance.near(3)], [x + long / 2, y + off]], chance.between(1, 2.6), MOON, { alpha: chance.between(0.25, 0.7) })
  })
  // The second bank is copied before each reverse. Reversed in place, it would be turned back for
  // the second area, whose outline would then cross itself. The blurred dark shape goes first, to
  // show only round the water's edge.
  return wash(7, area([...sides[0], ...[...sides[1]].reverse()], '#0b1114', 0.7)) + area([...sides[0], ...[...sides[1]].reverse()], '#1d3640') + glints.join('') + sides.map((side) => line(side, 3.4, INK, { press: 'even', steps: 0 }) + line(side.map(([x, y]) => [x, y + 4]), 1.2, MOON, { press: 'even', steps: 0, alpha: 0.35 })).join('')
}

/** A junk under sail. */
export function junk(x, y, size) {
  const hull = [[x - size, y - size * 0.34], [x - size * 0.72, y], [x + size * 0.66, y], [x + size * 1.02, y - size * 0.42], [x + size * 0.6, y - size * 0.2], [x - size * 0.6, y - size * 0.16]]
  // Wide is in picture units, but high is a multiple of size: at size 100, 0.95 puts the tip 125
  // above y.
  const sail = (at, wide, high) => {
    const cloth = [[at - wide * 0.4, y - size * 0.24], [at - wide * 0.5, y - size * (0.24 + high * 0.75)], [at + wide * 0.1, y - size * (0.3 + high)], [at + wide * 0.6, y - size * (0.22 + high * 0.7)], [at + wide * 0.55, y - size * 0.26]]
    // Each batten climbs both edges of the cloth by the same share, so they fan out with the slope
    // of the sail.
    const battens = [0.2, 0.4, 0.6, 0.8].map((share) => line([[at - wide * 0.44, y - size * (0.24 + high * 0.75 * share)], [at + wide * 0.57, y - size * (0.26 + high * 0.7 * share)]], 1.3, INK, { press: 'even', steps: 0, alpha: 0.7 }))
    return area(cloth, '#a58e62') + battens.join('') + line([...cloth, cloth[0]], 1.8, INK, { press: 'even', steps: 0 })
  }
  // The right sail is painted second because it overlaps the left one slightly and must stand in
  // front.
  return sail(x - size * 0.42, size * 0.6, 0.95) + sail(x + size * 0.24, size * 0.74, 1.3) + area(hull, '#4a3626') + line([...hull, hull[0]], 2.2, INK, { press: 'even', steps: 0 }) + dot(x + size * 0.9, y - size * 0.52, size * 0.06 + 1, FIRE)
}
