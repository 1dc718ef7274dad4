// Beards, hair by hair, over a soft wash. Every hair grows from the skin, falls, and swings into its lock.
import { blob, line, wash } from '../../ink/brush.mjs'
import { along, clamp, ease, lerp } from '../../ink/numbers.mjs'
import { greyed, strand, strands } from './hair.mjs'

/** @param {import('./beards.mjs').Beard | null} beard */
export function drawBeard(head, f, beard, look, chance) {
  // Leaves before anything is drawn from `chance`, so a man without a beard does not shift the
  // numbers for whatever is drawn after him.
  if (!beard) return ''
  const { lip = 0, chin = 0, cheeks = 0, sides = 0, bristle = 0, thick = 1, curl = 0 } = beard
  const colour = greyed(look.beard, look.grey)
  const shade = strands(look.beard, look.grey)
  const sway = chance.near(0.06)
  const bow = chance.near(0.15) // a long beard is never quite straight
  const skin = (angle, y) => head.view.project(head.point(angle, y)).slice(0, 2)
  // The head's turn is added to the hair's angle: with a yaw of 0.4, a root at 1.0 gives 1.4 and
  // is drawn, one at 1.2 gives 1.6 and is left out.
  const seen = (angle) => Math.abs(angle + head.view.yaw) < 1.5
  const hair = (a, b, c, d, width = 1.25) => strand(a, b, c, d, width, shade(chance))

  /** A hair from its root to its end; `belly` swings it out on the way. */
  const fall = (root, end, belly = 0) => {
    const long = Math.hypot(end[0] - root[0], end[1] - root[1])
    // The sideways swing grows with the hair's length, so short hairs stay nearly straight. `bow`
    // is shared by the whole beard and bends it one way; the small extra keeps the hairs from
    // lying parallel.
    const bend = (bow + chance.near(0.04)) * long + belly
    // Across and down are separate shares of the way. The first bend lies 30% down but 10% across,
    // which makes a hair drop before it swings over to its lock.
    const on = (across, down, aside) => [lerp(root[0], end[0], across) + aside, lerp(root[1], end[1], down)]
    if (!curl) return hair(root, on(0.1, 0.3, bend * 1.3), on(0.6, 0.68, bend * 0.2), end)
    // About one wave to 26 units, and at least one: a hair 80 long gets 3 waves and 13 points.
    const waves = Math.max(1, Math.round(long / 26))
    const points = Array.from({ length: waves * 4 + 1 }, (_, i) => {
      const t = i / (waves * 4)
      // The phase follows the root's x, so neighbouring hairs wave nearly together and read as
      // curls. `Math.min(1, t * 3)` lets the wave grow over the first third, which keeps the root
      // where it belongs on the skin.
      const wave = Math.sin(t * waves * Math.PI * 2 + root[0] * 0.13 + bend) * 4.5 * curl * Math.min(1, t * 3)
      return on(t, t, bend * Math.sin(t * 3) + wave)
    })
    return line(points, 1.3, shade(chance), { alpha: 0.62, steps: 2, shake: 0 })
  }
  const parts = { head, f, beard, chance, colour, thick, skin, seen, hair, fall, sway }
  // The order is the layering, from the skin outwards, with the moustache last and on top. The
  // parts also share one `chance`, so a change of order changes the random numbers each of them
  // gets.
  return [
    bristle ? bristles(parts) : '',
    cheeks > 4 ? whiskers(parts) : '',
    sides ? sideLocks(parts) : '',
    chin ? chinBeard(parts) : '',
    lip ? moustache(parts) : '',
  ].join('')
}

/** Where whiskers end on the cheek, from the middle (angle 0) to the ear. */
const cheekLine = (f) => [[0, f.mouthY + 18], [0.3, f.mouthY + 13], [0.48, f.mouthY + 6], [0.7, f.mouthY - 8], [0.95, f.mouthY - 32], [1.2, 36], [1.34, 6], [1.5, -2]]

function bristles({ f, beard, thick, chance, skin, seen, hair }) {
  const edge = cheekLine(f)
  const out = []
  for (let i = 0; i < 620 * thick; i++) {
    const angle = chance.between(-1.7, 1.7)
    // A quarter of the hairs near the middle go to the upper lip, 7 to 17 above the mouth. The
    // rest fall between the cheek line and the chin.
    const upper = Math.abs(angle) < 0.36 && chance.chance(0.25)
    const y = upper ? f.mouthY - chance.between(7, 17) : lerp(along(edge, Math.abs(angle)), f.chinY - 2, chance.next())
    if (!seen(angle)) continue
    const [x, sy] = skin(angle, y)
    const end = [x + chance.near(3), sy + beard.bristle * chance.between(0.5, 0.9)]
    // The two bends lie on the root and the end, which makes the hair a straight stroke. A bristle
    // of 7 gives lengths from 3.5 to 6.3.
    out.push(hair([x, sy], [x, sy], end, end))
  }
  return out.join('')
}

/** From the sideburns along the jaw. The upper hairs lie over the lower ones. */
function whiskers({ f, beard, chance, colour, thick, skin, seen, fall, sway }) {
  const { cheeks, square = 0, flare = 0.2 } = beard
  const edge = cheekLine(f)
  const out = []
  for (const side of [-1, 1]) {
    const inner = [1.36, 1.15, 0.9, 0.62].map((a) => skin(side * a, along(edge, a) + 9))
    // `inner` runs from the ear to the front and `outer` from the front back to the ear, so joined
    // they go once round the patch. With both in the same direction the outline would cross
    // itself.
    const outer = [0.5, 0.85, 1.2, 1.5].map((a) => skin(side * clamp(a, 0, 1.5), lerp(f.chinY - 3, 30, ease(0.5, 1.5, a))))
    out.push(wash(4, blob([...inner, ...outer], colour, 0.5 * Math.min(1.1, thick))))
  }
  // The power of 0.8 moves roots down towards the jaw: a draw of 0.5 becomes 0.57.
  const roots = Array.from({ length: Math.round(1500 * thick) }, () => [chance.between(-1.85, 1.85), chance.next() ** 0.8]).map(([angle, down]) => {
    const a = Math.abs(angle)
    // Beyond 1.3, close to the ear, the roots stop at 70% of the way down, so no whiskers sprout
    // under the ear at the height of the chin.
    return [angle, lerp(along(edge, a), f.chinY - 2, down * (a > 1.3 ? 0.7 : 1)), down]
  })
  for (const [angle, y, down] of roots.sort((a, b) => b[1] - a[1])) {
    if (!seen(angle) || chance.chance(0.55 * ease(0.3, 0, down))) continue // thin where it begins
    const side = Math.sign(angle)
    const t = clamp((y - 10) / (f.chinY - 22))
    const from = skin(angle, y)
    // Hairs lengthen towards the chin. With `cheeks` 46, a root halfway down (t 0.5) gets 6 + 46 *
    // 0.35, about 22, and one at the bottom 52, before the random share.
    const long = (6 + cheeks * t ** 1.5) * chance.between(0.45, 1.05)
    // Upper hairs lean outwards. What the lowest do depends on `square`: at 0 the lean is -0.16,
    // in towards the chin, and at 1 it is +0.14, which keeps the beard wide at the bottom.
    const aside = side * lerp(0.3, square * 0.3 - 0.16, t) * (0.5 + flare)
    out.push(fall(from, [from[0] + (aside + sway) * long, from[1] + long * (1 - Math.abs(aside) * 0.4)]))
  }
  return out.join('')
}

/** A long lock on each side, grown from the sideburn and the corner of the jaw. */
function sideLocks({ f, beard: { sides }, chance, thick, skin, seen, fall, sway }) {
  const out = []
  for (const side of [-1, 1]) {
    const root = skin(side * 0.85, f.chinY * 0.82)
    const tip = [root[0] - side * 5 + sway * sides, root[1] + sides * chance.between(0.85, 1.05)]
    for (let i = 0; i < 130 * thick; i++) {
      // `t` runs from the sideburn (0) to the corner of the jaw (1), and the power of 0.6 crowds
      // the roots towards the jaw.
      const t = chance.next() ** 0.6
      const angle = side * (lerp(1.34, 0.84, t) + chance.near(0.1))
      if (!seen(angle)) continue
      const from = skin(angle, lerp(24, f.chinY * 0.86, t) + chance.near(6))
      const reach = chance.next() ** 1.4
      // Roots above 0.6 of the way grow short hairs that lead down to the lock; the others reach
      // for its tip. Since `reach` leans towards 0, more hairs end high than low and the lock
      // thins out as it falls.
      out.push(t < 0.6 ? fall(from, [from[0] - side * 4, from[1] + chance.between(10, 24)]) : fall(from, [lerp(root[0], tip[0], reach) + chance.near(3), lerp(root[1] + 12, tip[1], reach)], side * 3))
    }
  }
  return out.join('')
}

function chinBeard({ head, f, beard, chance, colour, thick, fall, sway }) {
  const { chin, width = 24, square = 0, fork = 0 } = beard
  const [cx, cy] = head.at(0, f.chinY - 14).slice(0, 2)
  // A width of 24 gives 7 locks. At least 4 are kept for narrow beards, which also keeps `count -
  // 1` below from being zero.
  const count = Math.max(4, Math.round(width / 3.5)) // hair hangs in locks, not in a sheet
  const tips = Array.from({ length: count }, (_, i) => {
    const u = (i / (count - 1)) * 2 - 1
    // With an odd count the middle lock has u = 0, and `Math.sign(0)` would leave it hanging in
    // the gap of a forked beard. `u || 1` sends it to one side.
    const parted = Math.sign(u || 1) * width * 0.62 * fork
    const x = cx + u * width * lerp(0.36, 0.95, square) * (1 - fork * 0.7) + parted + sway * chin + chance.near(width * 0.15)
    // Without a fork, the outermost locks get 45% of `chin` when `square` is 0 and 85% when it is
    // 1. With a full fork that taper vanishes and the middle is shortened instead, to 35%. The
    // random share comes on top.
    const long = chin * (1 - (0.55 - 0.4 * square) * (1 - fork) * Math.abs(u) ** 1.4) * (1 - fork * 0.65 * (1 - Math.abs(u)) ** 2) * chance.between(0.8, 1.04)
    return { x, y: cy + long }
  })
  const top = [[-0.62, 4], [0, -2], [0.62, 4]].map(([u, y]) => [cx + u * width, cy + y])
  // The wash goes 68% of the way down to the tips, so the ends of the beard are loose hairs
  // without a ground. `reverse` brings the hem back from right to left, to close the outline begun
  // by `top`.
  const hem = tips.map(({ x, y }) => [lerp(cx, x, 0.8), lerp(cy, y, 0.68)]).reverse()
  const out = [wash(4, blob([...top, ...hem], colour, 0.34 * Math.min(1.2, thick)))]
  // the higher a hair's root, the rarer it is: so the beard has no upper edge
  const high = f.chinY - f.mouthY - 34
  const roots = Array.from({ length: Math.round((190 + width * 13) * thick) }, () => {
    const u = chance.near(1.05)
    // `u` may go a little past 1, where `1 - u * u` is negative; without the `Math.max` the root
    // would be NaN. The last term lifts the outer roots by about 10, along the rise of the jaw.
    return [u, f.chinY - 4 - high * chance.next() ** 1.5 * Math.sqrt(Math.max(0, 1 - u * u)) - u * u * 10]
  })
  for (const [u, y] of roots.sort((a, b) => b[1] - a[1])) {
    const from = head.at(u * width, y).slice(0, 2)
    // A hair joins the lock nearest its root, give or take a neighbour: with 7 locks, u = 0 and no
    // scatter give index 3, the middle one. The clamp keeps scattered hairs of the edge inside
    // `tips`.
    const { x, y: end } = tips[clamp(Math.round(((u * 1.1 + chance.near(0.35) + 1) / 2) * (count - 1)), 0, count - 1)]
    const reach = 0.1 + 0.94 * chance.next() ** 0.75
    // The power of 0.8 brings hairs in sideways sooner than down: at half reach they are already
    // 57% of the way across. So even short hairs gather into locks.
    out.push(fall(from, [lerp(from[0], x, reach ** 0.8) + chance.near(2.5), lerp(from[1], end, reach)], u * Math.min(width * 0.2, chin * 0.07)))
  }
  // A small patch below the lower lip, 9 to 20 long, where the roots of the beard itself are
  // sparse.
  for (let i = 0; i < 26 * thick; i++) {
    const from = head.at(chance.near(9), f.mouthY + 15 + chance.next() * 7).slice(0, 2)
    out.push(fall(from, [from[0] + chance.near(3), from[1] + chance.between(9, 20)]))
  }
  return out.join('')
}

/** A fan from the groove under the nose; only the outer hairs grow long and fall past the corners. */
function moustache({ head, f, beard, chance, colour, thick, hair, sway }) {
  const { lip, up = false, flare = chance.between(0.05, 0.3) } = beard
  const out = []
  const corner = f.mouthW * (1 + Math.max(0, f.smile) * 0.1)
  // `t` is 0 beside the groove and 1 just past the corner of the mouth. The line sinks by 6.5 on
  // the way, less the smile's share, which grows with the cube of `t` and so lifts mainly the
  // outer end.
  const over = (t, y = 0) => [lerp(3, corner * 1.06, t), f.mouthY - 13 + 6.5 * t ** 1.6 - (f.smile + 0.3) * 4 * t ** 3 + y]
  const at = (side, [x, y]) => head.at(side * x, y, 2).slice(0, 2)
  for (const side of [-1, 1]) {
    const turn = at(side, over(1.16, 2))
    const long = lip * chance.between(0.86, 1.08)
    // `tip` is measured from `turn`, beyond the corner of the mouth. Brushed up, it goes 0.7 of
    // the length outwards and 0.45 upwards; otherwise a larger `flare` trades some of the fall for
    // width.
    const tip = up ? [turn[0] + side * long * 0.7, turn[1] - long * 0.45] : [turn[0] + side * long * flare + sway * long, turn[1] + long * (1 - Math.min(0.8, flare * 0.7))]
    out.push(wash(2, line([0.05, 0.4, 0.75, 1].map((t) => at(side, over(t, 2.5))), 7 * Math.min(1.5, thick), colour, { alpha: 0.26 * Math.min(1.3, thick) })))
    for (let i = 0; i < 150 * thick; i++) {
      const t = chance.next()
      const [x, y] = at(side, over(t * 0.97, chance.near(4)))
      // The cap of `lip + 2` matters for a moustache that is barely grown: at a `lip` of 3 the
      // hairs are about 5 long instead of 6 to 10.
      const short = Math.min(lip + 2, lerp(6, 10, t)) * chance.between(0.7, 1.3)
      const bend = [x + side * short * (0.3 + 0.35 * t), y + short * 0.3]
      out.push(hair([x, y], bend, bend, [x + side * short * (0.5 + 0.6 * t), y + short * (0.75 - 0.45 * t)]))
    }
    // A `lip` of 13 or less gets no long hairs and stays a short fan.
    for (let i = 0; i < (lip > 13 ? 34 * thick : 0); i++) {
      const t = chance.between(0.5, 1.08)
      const root = at(side, over(t, chance.near(3)))
      const reach = chance.next()
      const end = [lerp(turn[0], tip[0], reach) + chance.near(2.4), lerp(turn[1], tip[1], reach)]
      // All the long hairs bend close to `turn`, wherever they are rooted. That gathers them into
      // one lock before they spread towards `tip`.
      const first = [turn[0] + side * chance.between(-2, 4), turn[1] - 4]
      out.push(hair(root, first, up ? [lerp(turn[0], tip[0], reach * 0.6), turn[1] + 3] : [lerp(turn[0], end[0], 0.3) + side * Math.min(8, long * 0.2), lerp(turn[1], end[1], 0.3)], end, 1.1))
    }
  }
  return out.join('')
}
