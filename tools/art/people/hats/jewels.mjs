// What women wear in their hair and ears: flowers of silk, pins of gold and jade, kingfisher feathers, pearls on wires
// that tremble as they walk. A row names a piece, its place and perhaps its colour: `jewels: ['peony temple', 'velvet brow #2f86a0']`.
import { area, blob, dot, line, smooth } from '../../ink/brush.mjs'
import { darker, GOLD, lighter, mix } from '../../ink/colour.mjs'

const DARK = '#3a2612'
const PEARL = '#f8f0de'

/**
 * Order matters: rim, body, a half-clear shadow at the lower right, and the highlight at the upper
 * left on top.
 */
export const pearl = (x, y, r) => dot(x, y, r + 1, '#6a563a') + dot(x, y, r, PEARL) + dot(x + r * 0.2, y + r * 0.3, r * 0.55, '#d9c8a8', 0.5) + dot(x - r * 0.3, y - r * 0.35, r * 0.3, '#ffffff')

/** A stone in its gold setting. */
export const gem = (x, y, r, colour) => dot(x, y, r + 2.6, DARK) + dot(x, y, r + 1.6, GOLD) + dot(x, y, r, darker(colour, 0.45)) + dot(x, y + r * 0.1, r * 0.8, colour) + dot(x - r * 0.28, y - r * 0.34, r * 0.28, lighter(colour, 0.8))

/** Pearls on a wire, from (x, y) down. */
export function string(x, y, count, { r = 3.4, end = '#b8372a', sway = 0 } = {}) {
  // The wire bends less at its middle than a straight slant would, 0.4 of the sway at half its
  // length, to keep near the pearls, which follow a curve too.
  const out = [line([[x, y - r], [x + sway * 0.4, y + count * r], [x + sway, y + count * r * 2.1]], 1.2, DARK, { press: 'even' })]
  // Pearls sit 2.15 radii apart, just clear of each other but for their dark rims. The share i /
  // count stays below 1, so the full sway is left to the drop at the foot.
  for (let i = 0; i < count; i++) out.push(pearl(x + sway * (i / count) ** 1.4, y + i * r * 2.15, r))
  // Where the next pearl would have hung: four pearls of radius 2.9 put the drop about 25 below
  // the start.
  const foot = y + count * r * 2.15
  return out.join('') + blob([[x + sway, foot - r], [x + sway + r * 1.2, foot + r * 1.4], [x + sway, foot + r * 2.6], [x + sway - r * 1.2, foot + r * 1.4]], DARK) + blob([[x + sway, foot - r * 0.4], [x + sway + r * 0.8, foot + r * 1.3], [x + sway, foot + r * 2.1], [x + sway - r * 0.8, foot + r * 1.3]], end)
}

/**
 * A ring of round petals, each laid over the one before. Even ones keep the colour and odd ones
 * take some cream, so an odd count leaves two plain petals side by side where the ring closes.
 */
const petals = (x, y, count, reach, r, colour, turn = 0) =>
  Array.from({ length: count }, (_, i) => {
    const a = turn + (i / count) * Math.PI * 2
    const [px, py] = [x + Math.cos(a) * reach, y + Math.sin(a) * reach]
    return dot(px, py, r + 0.9, darker(colour, 0.5)) + dot(px, py, r, mix(colour, i % 2 ? '#fff0dc' : colour, 0.85)) + dot(px - r * 0.2, py - r * 0.25, r * 0.45, lighter(colour, 0.35), 0.7)
  }).join('')

/**
 * `turns` are angles in radians; y grows downwards, so a positive one points down. The middle
 * point is turned by 0.18 more than the tip, which bends the leaf.
 */
const leaves = (x, y, r, turns, colour = '#4f7a5a') =>
  turns.map((a) => {
    const tip = [x + Math.cos(a) * r * 1.75, y + Math.sin(a) * r * 1.75]
    const middle = [x + Math.cos(a + 0.18) * r * 1.1, y + Math.sin(a + 0.18) * r * 1.1]
    return line([[x, y], middle, tip], r * 0.74, '#22332a', { shake: 0 }) + line([[x, y], middle, tip], r * 0.52, colour, { shake: 0 })
  }).join('')

/** Each is drawn round (x, y), `r` its size, `side` -1 or 1: outwards. */
export const PIECES = {
  // Three rings from the outside in, each smaller and darker and laid over the last. The leaf
  // angles for the left are pi minus those for the right, a mirror image.
  peony: ({ x, y, r, side, colour = '#d2746e' }) => leaves(x, y, r, side > 0 ? [-0.5, 0.5, 2.4] : [3.64, 2.64, 0.74]) + petals(x, y, 9, r * 0.78, r * 0.42, colour) + petals(x, y, 7, r * 0.46, r * 0.38, darker(colour, 0.12), 0.3) + petals(x, y, 4, r * 0.18, r * 0.26, darker(colour, 0.3)) + dot(x, y, r * 0.12, '#f0d890'),
  plum: ({ x, y, r, side, colour = '#e9dcc8' }) => {
    const branch = [[x - side * r * 0.7, y + r * 1.1], [x, y + r * 0.1], [x + side * r * 1.2, y - r * 0.9]]
    // The turn of -1.57 sets the first of the five petals straight up.
    const bloom = ([a, b], s) => petals(a, b, 5, s * 0.55, s * 0.42, colour, -1.57) + dot(a, b, s * 0.2, '#c99a3a')
    return line(branch, r * 0.2, '#3a2a1e', { press: 'out' }) + bloom([x + side * r * 0.15, y], r * 0.78) + bloom([x - side * r * 0.6, y + r * 0.85], r * 0.55) + bloom([x + side * r * 0.95, y - r * 0.65], r * 0.5)
  },
  /** 海棠 in threes */
  blossoms: ({ x, y, r, side, colour = '#c8483a' }) => leaves(x, y, r * 0.8, side > 0 ? [-0.3, 1.2] : [3.4, 1.9]) + [[0, 0, 0.62], [side * 0.75, 0.5, 0.5], [side * 0.35, -0.75, 0.46]].map(([a, b, s]) => petals(x + a * r, y + b * r, 5, s * r * 0.6, s * r * 0.45, colour) + dot(x + a * r, y + b * r, s * r * 0.24, '#f0d890')).join(''),
  // Eighteen petals, one every 20 degrees, and a small darker heart that hides where they meet.
  chrysanthemum: ({ x, y, r, colour = '#d9a63a' }) => Array.from({ length: 18 }, (_, i) => {
    const a = (i / 18) * Math.PI * 2
    const tip = [x + Math.cos(a) * r, y + Math.sin(a) * r]
    return line([[x, y], tip], r * 0.34, darker(colour, 0.55), { press: 'in', shake: 0 }) + line([[x, y], tip], r * 0.22, i % 2 ? colour : lighter(colour, 0.25), { press: 'in', shake: 0 })
  }).join('') + petals(x, y, 6, r * 0.2, r * 0.16, darker(colour, 0.15)),
  /** 点翠: kingfisher feathers in gold wire, a stone, pearls that tremble */
  kingfisher: ({ x, y, r, side, colour = '#b8372a' }) => {
    // One feather in three strokes along the same path, dark, gold and blue, each narrower, so
    // that the gold shows as a wire round the blue.
    const wing = (a, long) => {
      const tip = [x + Math.cos(a) * r * long, y + Math.sin(a) * r * long]
      const middle = [x + Math.cos(a + 0.2 * side) * r * long * 0.55, y + Math.sin(a + 0.2 * side) * r * long * 0.55]
      return line([[x, y], middle, tip], r * 0.72, DARK, { shake: 0 }) + line([[x, y], middle, tip], r * 0.6, GOLD, { shake: 0 }) + line([[x, y], middle, tip], r * 0.4, '#2f86a0', { shake: 0 })
    }
    // The fan opens towards 0 on the right and pi on the left. Multiplying each angle by `side`
    // below mirrors it; without that the left fan would stand upside down.
    const out = side > 0 ? 0 : Math.PI
    return [-1.25, -0.75, -0.25, 0.25, 0.8].map((a, i) => wing(out + a * side, [1.1, 1.5, 1.65, 1.5, 1.1][i])).join('') + gem(x, y, r * 0.3, colour) + string(x + side * r * 0.5, y + r * 0.9, 4, { r: 2.9, end: colour }) + string(x + side * r * 1.05, y + r * 0.7, 5, { r: 2.9, end: colour })
  },
  /** a gold phoenix with a string of pearls in its bill */
  phoenix: ({ x, y, r, side, colour = '#b8372a', long = 6 }) => {
    // The bird is laid out in units of `r`, facing outwards; `side` flips it.
    const p = (points) => points.map(([a, b]) => [x + side * a * r, y + b * r])
    const gold = (points, w) => line(p(points), w * r + 2.4, DARK, { shake: 0 }) + line(p(points), w * r, '#e2bb62', { shake: 0 })
    // Tail, wing, body and neck are overlaid in that order, then the eye and the stone. The string
    // starts just under the end of the bill, and more than 8 pearls are also drawn larger.
    return [[-1.5, -1.3], [-1.85, -0.8], [-1.9, -0.25]].map(([a, b]) => gold([[-0.2, 0.1], [a * 0.6, b * 0.9], [a, b]], 0.24)).join('') + gold([[-0.1, 0], [-0.5, -0.75], [-0.3, -1.35]], 0.34) + gold([[-0.5, 0.25], [0.1, 0.2], [0.6, -0.4]], 0.5) + gold([[0.5, -0.3], [0.62, -0.75], [1.05, -0.72]], 0.26) + dot(...p([[0.68, -0.72]])[0], r * 0.08, DARK) + gem(...p([[0, 0.15]])[0], r * 0.16, colour) + string(...p([[1.08, -0.5]])[0], long, { r: long > 8 ? 3.6 : 2.8, end: colour })
  },
  butterfly: ({ x, y, r, colour = '#2f86a0' }) => [-1, 1].map((s) => [[[0, 0], [s * 0.9, -1.1], [s * 1.35, -0.5], [s * 0.7, 0.1]], [[0, 0], [s * 0.9, 0.1], [s * 0.95, 0.8], [s * 0.3, 0.55]]].map((w) => {
    const wing = w.map(([a, b]) => [x + a * r, y + b * r])
    // Each layer shrinks towards (x, y), where all four wings are joined, so the dark and gold
    // borders close up at the body and widen towards the tips.
    return blob(wing, DARK) + blob(wing.map(([a, b]) => [x + (a - x) * 0.9, y + (b - y) * 0.9]), GOLD) + blob(wing.map(([a, b]) => [x + (a - x) * 0.68, y + (b - y) * 0.68]), colour)
  }).join('')).join('') + line([[x, y - r * 0.5], [x, y + r * 0.6]], r * 0.26, DARK, { shake: 0 }),
  // 0.785 is about a quarter of pi, so eight pearls close the ring; the stone then covers their
  // inner edges.
  gems: ({ x, y, r, colour = '#b8372a' }) => Array.from({ length: 8 }, (_, i) => pearl(x + Math.cos(i * 0.785) * r * 0.86, y + Math.sin(i * 0.785) * r * 0.86, r * 0.25)).join('') + gem(x, y, r * 0.5, colour),
  /** 绒花: a ball of velvet thread, as maids and children wear */
  velvet: ({ x, y, r, colour = '#c8382a' }) => dot(x, y, r * 0.8, darker(colour, 0.55)) + Array.from({ length: 26 }, (_, i) => line([[x, y], [x + Math.cos(i * 0.2417) * r, y + Math.sin(i * 0.2417) * r]], r * 0.2, [colour, darker(colour, 0.25), lighter(colour, 0.2)][i % 3], { press: 'even', shake: 0 })).join(''),
  // The rod rises outwards. rod[1] is its outer end, which carries the bead.
  jade: ({ x, y, r, side, colour = '#b9d0b4' }) => {
    const rod = [[x - side * r * 1.3, y + r * 0.5], [x + side * r * 1.2, y - r * 0.5]]
    return line(rod, r * 0.5, '#39463a', { press: 'even', shake: 0 }) + line(rod, r * 0.34, colour, { press: 'even', shake: 0 }) + dot(...rod[1], r * 0.48, '#39463a') + dot(...rod[1], r * 0.38, colour) + dot(rod[1][0] - r * 0.1, rod[1][1] - r * 0.12, r * 0.12, '#ffffff', 0.8)
  },
  pin: ({ x, y, r, side, colour = '#e2bb62' }) => {
    const rod = [[x - side * r * 1.5, y + r * 0.55], [x + side * r * 1.3, y - r * 0.55]]
    return line(rod, r * 0.42, DARK, { press: 'even', shake: 0 }) + line(rod, r * 0.24, colour, { press: 'even', shake: 0 }) + petals(rod[1][0], rod[1][1], 6, r * 0.36, r * 0.24, colour) + pearl(rod[1][0], rod[1][1], r * 0.2)
  },
  // The colour comes after the spread, so wood stays brown even if the row names a colour.
  wood: (how) => PIECES.pin({ ...how, colour: '#a8764a' }),
  comb: ({ x, y, r, colour = '#c99a4a' }) => {
    const back = [[-1.3, 0.35], [-1.05, -0.3], [0, -0.62], [1.05, -0.3], [1.3, 0.35]].map(([a, b]) => [x + a * r, y + b * r])
    // The pearls follow the arch of the back: the middle one sits 0.2 r above the centre, the
    // outer ones only about 0.06 r.
    return area([...smooth(back, 6)], DARK) + area(smooth(back, 6).map(([a, b]) => [x + (a - x) * 0.9, y + (b - y) * 0.88]), colour) + [-0.7, -0.35, 0, 0.35, 0.7].map((t) => pearl(x + t * r, y - r * (0.2 - t * t * 0.28), r * 0.14)).join('')
  },
}

/** Where on the hair a piece sits: seen from the face, right or left of its middle, and how large. */
const PLACES = {
  brow: [[0, -146, 25]],
  crown: [[0, -172, 30]],
  temple: [[86, -104, 24]], // on the side turned to us
  far: [[-80, -112, 21]],
  temples: [[84, -108, 21], [-84, -108, 21]],
  sides: [[56, -150, 24], [-56, -150, 24]],
  aside: [[48, -158, 28]],
}

/**
 * The sign of x on the side turned to us; a face seen straight on counts as 1.
 */
export const nearSide = (head) => (head.view.yaw > 0 ? -1 : 1)

/** @param {string[]} list 'peony temple', 'pin aside #c8382a' */
export function jewels(head, hair, list = []) {
  // PLACES is written with the near side as positive x, so one table serves heads turned either
  // way.
  const near = nearSide(head)
  return list
    .map((word) => {
      // The words go by position with one space between them. To give a colour one must also give
      // the place: in 'peony #d2746e' the colour would be read as a place and throw.
      const [kind, where = 'temple', colour] = word.split(' ')
      if (!PIECES[kind]) throw new Error(`There is no jewel "${kind}".`)
      if (!PLACES[where]) throw new Error(`A jewel has no place "${where}".`)
      return PLACES[where]
        .map(([x, y, r]) => {
          const on = hair.at(near * x, y, 6)
          // `side` must not be 0, or mirrored pieces would collapse onto a line, so a piece in the
          // middle counts as one on the near side. Without a colour word the piece uses its own
          // default.
          return PIECES[kind]({ x: on[0], y: on[1], r, side: near * Math.sign(x || 1), ...(colour ? { colour } : {}) })
        })
        .join('')
    })
    .join('')
}

/** They hang under the lobes: drawn before the face, so that a cheek covers the far one. */
const EARRINGS = {
  // The colour tints only the small drop at the end; the pearls stay as they are.
  pearls: (x, y, colour) => line([[x, y - 6], [x, y + 4]], 2.4, GOLD) + pearl(x, y + 6, 5) + pearl(x, y + 17, 6.4) + dot(x, y + 26, 2.2, colour ?? GOLD),
  // It takes no colour, so one named in the word has no effect. The ring's centre is 9 below the
  // lobe and its radius 10, so its top passes through the lobe.
  gold: (x, y) => `<circle cx="${x.toFixed(1)}" cy="${(y + 9).toFixed(1)}" r="10" fill="none" stroke="${DARK}" stroke-width="5.4"/><circle cx="${x.toFixed(1)}" cy="${(y + 9).toFixed(1)}" r="10" fill="none" stroke="#e2bb62" stroke-width="3"/>`,
  gourd: (x, y, colour = '#8fb88f') => line([[x, y - 6], [x, y + 4]], 2.4, GOLD) + dot(x, y + 7, 5.8, '#2f3f30') + dot(x, y + 18, 8.4, '#2f3f30') + dot(x, y + 7, 4.4, colour) + dot(x, y + 18, 7, colour) + dot(x - 2, y + 16, 2, '#ffffff', 0.7),
  // Four beads 10 apart, shrinking from 4.4 to 2.6, coral and gold by turns.
  coral: (x, y, colour = '#c8382a') => line([[x, y - 6], [x, y + 4]], 2.4, GOLD) + [4, 14, 24, 34].map((d, i) => dot(x, y + d, 5.6 - i * 0.6, '#4a1a12') + dot(x, y + d, 4.4 - i * 0.6, i % 2 ? '#e2bb62' : colour)).join(''),
  /** 一耳三钳: three in each ear, by which one knows a Manchu lady */
  three: (x, y, colour) => [-7, 0, 7].map((d, i) => EARRINGS.pearls(x + d, y - 6 + Math.abs(d) * 0.5 + i, colour)).join(''),
  studs: (x, y, colour = '#e2bb62') => dot(x, y - 4, 4.6, DARK) + dot(x, y - 4, 3.4, colour),
}

export function earrings(head, f, word) {
  if (!word) return ''
  const [kind, colour] = word.split(' ')
  if (!EARRINGS[kind]) throw new Error(`There are no earrings "${kind}".`)
  return [-1, 1].map((side) => {
    // The larger the ears, the further out and the lower the lobe: with f.ears 1 it is at y 50. An
    // unknown kind has already thrown by now, and no word at all gives an empty string.
    const [x, y] = head.view.project([side * (f.cheek * 0.955 + 8 * f.ears), 4 + 46 * f.ears, -4])
    return EARRINGS[kind](x, y, colour)
  }).join('')
}
