// Clothes on a body whose joints one knows: kneaded in one piece, with folds that hang from its limbs.
import { darker, lighter, rgb } from '../../../ink/colour.mjs'
import { clouds, noise } from '../../../ink/noise.mjs'
import { clamp, ease } from '../../../ink/numbers.mjs'
import { weave } from '../../../people/cloth/weave.mjs'
import { PATTERNS } from '../../../people/cloth/patterns.mjs'
import { clay, limb, lump, sheet } from '../../shapes/clay.mjs'
import { between, cross, minus, plus, times, unit } from '../../shapes/mesh.mjs'
import { blend } from '../../stuff/cloth.mjs'

/** From the world back into the frame that holds now. */
export function inward(world) {
  // A copy, so the result keeps this frame when the world moves on to another. Three rows of four:
  // the axes stand in the columns, the place in 3, 7 and 11. One axis gives the scale, so it must
  // be the same along all three.
  const f = [...world.frame]
  const size = f[0] ** 2 + f[4] ** 2 + f[8] ** 2
  return {
    place: ({ x, y, z }) => {
      const d = [x - f[3], y - f[7], z - f[11]]
      // The axes turned round undo the rotation but bring the scale in a second time, hence the
      // division by its square. With scale 2 and a point 6 away along x: 2 * 6 / 4 = 3.
      return [0, 1, 2].map((k) => (f[k] * d[0] + f[4 + k] * d[1] + f[8 + k] * d[2]) / size)
    },
    /** a direction, outwards again */
    out: ([a, b, c]) => [0, 1, 2].map((row) => (f[row * 4] * a + f[row * 4 + 1] * b + f[row * 4 + 2] * c) / Math.sqrt(size)),
  }
}

/** How a body is round the waist: what lies on it has to know. */
export const waist = (stout) => ({ ahead: stout * 0.02, deep: (0.071 + stout * 0.025) * (1 + stout * 0.25), wide: 0.094 * (1 + stout * 0.25) })

/** A stretch of cloth: from `a` to `b`, `thick`, and how its folds run: `long` with it, `cross` round a bent joint. */
function bone(a, b, thick, { long = 0.5, cross: around = 0.5 } = {}) {
  const way = minus(b, a)
  // Two joints in the same place would otherwise divide by zero.
  const length = Math.hypot(...way) || 1e-6
  const on = times(way, 1 / length)
  // An upright bone is almost parallel to [0, 1, 0], and their cross product would nearly vanish,
  // so it is measured against another direction.
  const side = unit(cross(on, Math.abs(on[1]) > 0.8 ? [0.3, 0, 1] : [0, 1, 0]))
  const other = cross(on, side)
  return (x, y, z) => {
    const d = [x - a[0], y - a[1], z - a[2]]
    // 0 at `a`, 1 at `b`. Folds run on past either end for a fifth of the length and no further,
    // which lets neighbouring bones blend at a joint.
    const t = clamp((d[0] * on[0] + d[1] * on[1] + d[2] * on[2]) / length, -0.2, 1.2)
    const off = [d[0] - on[0] * t * length, d[1] - on[1] * t * length, d[2] - on[2] * t * length]
    const u = off[0] * side[0] + off[1] * side[1] + off[2] * side[2]
    const v = off[0] * other[0] + off[1] * other[1] + off[2] * other[2]
    // `near` is the distance to the surface of a round-ended rod: negative inside, zero on it.
    // `angle` tells where round the bone the point lies.
    return { near: Math.hypot(u, v, Math.max(0, -t, t - 1) * length) - thick, angle: Math.atan2(v, u), t, length, long, around }
  }
}

const WHITE = rgb('#eef2f5')
/**
 * Turns smooth noise into creases: 1 where the noise is 0.5, falling to 0 at both 0 and 1.
 */
const ridge = (v) => 1 - Math.abs(2 * v - 1)

/**
 * What it is made of. `bones`: see above; from number `arms` on they are sleeves, which badges and trims leave alone. `laid`: badges, [{ sample, place(p) → [x, y] of 200 }]. `trims`: [{ colour, there(p) }].
 */
function silk(world, { colour, pattern, thread = '#ffe3a6', strength = 0.2, laid = [], trims = [], bones, arms, seed = 1, gloss = 0.5, folds = 1, snow = 0, plates }) {
  // Takes the frame that holds now, so `silk` has to be called inside the body's own `world.put`;
  // bones, trims and badges are all measured in it.
  const back = inward(world)
  const [bright, deep, shine] = [lighter(colour, 0.3), darker(colour, 0.55), lighter(colour, 0.55)].map(rgb)
  const tile = pattern && PATTERNS[pattern](thread)
  const woven = tile && weave(tile.svg, tile.width, tile.height)
  const borders = trims.map(({ colour: name, there }) => ({ tone: rgb(name), there }))
  const steel = plates && [darker(plates, 0.75), lighter(plates, 0.55)].map(rgb)
  const iron = plates && rgb(plates)
  // Height of the folds at a point: the mean over the bones nearby, weighted by nearness. The tiny
  // starting weight makes it 0 where no bone is near.
  const press = (x, y, z) => {
    let [sum, weight] = [0, 1e-9]
    for (const [i, at] of bones.entries()) {
      const { near, angle, t, length, long, around } = at(x, y, z)
      // 1 inside the bone, about 0.37 at 0.012 outside it. Beyond some 0.055 it drops under 0.01
      // and the bone is passed over before its noise is worked out.
      const w = Math.exp(-Math.max(0, near) / 0.012)
      if (w < 0.01) continue
      const run = t * length
      // Changes fast round the bone and slowly along it, which gives folds that run lengthwise;
      // `over` does the reverse and gives rings, as at a bent elbow. The number of the bone keeps
      // neighbours from folding alike.
      const down = ridge(noise((angle + Math.PI) * 2.1 + seed * 7 + i * 3, run * 5 + seed)) ** 2 * long
      const over = ridge(noise(run * 26 + Math.sin(angle + i) * 1.4 + seed, angle * 0.9 + i * 5)) ** 2 * around
      sum += w * (down + over)
      weight += w
    }
    return (sum / weight) * folds
  }
  // Whether the nearest bone belongs to a sleeve. The margin of 0.004 leaves doubtful points at
  // the shoulder to the body.
  const sleeve = (x, y, z) => {
    let [body, arm] = [1, 1]
    for (const [i, at] of bones.entries()) {
      const { near } = at(x, y, z)
      if (i < arms) body = Math.min(body, near)
      else arm = Math.min(arm, near)
    }
    return arm < body - 0.004
  }
  return {
    colour, soft: 0.08,
    // Changes `spot.way` and `spot.colour` in place. The order counts: each layer covers those
    // before it, and the shading of the folds comes last so that it also lies on badges, plates
    // and snow.
    paint(spot) {
      const [x, y, z] = back.place(spot)
      const h = press(x, y, z)
      const e = 0.0035
      // The slope of the folds from three small steps, so `press` runs four times for each spot.
      const slope = [press(x + e, y, z) - h, press(x, y + e, z) - h, press(x, y, z + e) - h].map((v) => v / e)
      const away = back.out(slope)
      // The part of the slope that points along the surface's own direction. It is taken out
      // below, so the folds only tilt that direction; it has to be summed before the loop starts
      // to change `way`.
      const facing = away[0] * spot.way[0] + away[1] * spot.way[1] + away[2] * spot.way[2]
      for (let k = 0; k < 3; k++) spot.way[k] -= (away[k] - facing * spot.way[k]) * 0.013
      // Back to length 1, since snow and shine read `way[1]` as how far the surface looks up.
      const long = Math.hypot(...spot.way)
      for (let k = 0; k < 3; k++) spot.way[k] /= long
      const worn = clouds(x * 9 + seed, y * 7 + z * 5, 3)
      blend(spot.colour, worn > 0.5 ? bright : deep, Math.abs(worn - 0.5) * 0.6)
      if (woven) {
        // The angle round the body times 0.1 stands in for the way along the cloth, so the pattern
        // wraps round him instead of being cast through from the front.
        const c = woven((Math.atan2(z, x) * 0.1 + z * 0.3) * 900, -y * 900)
        blend(spot.colour, c, c[3] * strength)
      }
      if (plates) {
        // 鱼鳞甲: row over row, each plate bright at its lower edge
        const row = y / 0.0125
        const j = Math.floor(row)
        // Every other row is shifted by half a plate, so the plates overlap like scales.
        const u = (Math.atan2(z, x) * 0.1 + z * 0.25 + x * 0.2) / 0.0165 + (j & 1) * 0.5
        const [a, b] = [u - Math.floor(u) - 0.5, row - j]
        const edge = Math.hypot(a, (b - 0.62) * 0.9)
        blend(spot.colour, iron, 0.92)
        blend(spot.colour, steel[0], ease(0.42, 0.56, edge) * 0.85)
        blend(spot.colour, steel[1], ease(0.46, 0.34, edge) * ease(0.5, 0.1, b) * 0.55)
      }
      // `sleeve` goes through all the bones, so it is asked only when there is a trim or a badge
      // to keep off the arms.
      const bare = !(borders.length || laid.length) || sleeve(x, y, z)
      if (!bare) for (const { tone, there } of borders) blend(spot.colour, tone, clamp(there([x, y, z])))
      if (!bare) for (const { sample, place } of laid) {
        const p = place([x, y, z])
        if (!p) continue
        const c = sample(...p)
        blend(spot.colour, c, c[3])
      }
      // More snow lowers the threshold: with 0.3 it begins where the upward part is 0.7 and is
      // full at 0.95. The wear of the cloth makes its edge ragged.
      if (snow) blend(spot.colour, WHITE, ease(1 - snow, 1.25 - snow, spot.way[1] + 0.5 * (worn - 0.5)) * 0.95)
      // the brush follows the deepest folds
      blend(spot.colour, deep, ease(0.62, 0.95, h) * 0.55)
      blend(spot.colour, shine, gloss * ease(0.3, 0.05, h) * ease(0.3, 0.9, spot.way[1]) * 0.3)
    },
  }
}

/** A square on breast and back, `wide` of a height. */
export function squareBadge(svg, { at, lean, wide = 0.155 }) {
  const sample = weave(svg, 200, 200, false)
  const up = [Math.sin(lean), Math.cos(lean), 0]
  return {
    sample,
    place(p) {
      const d = minus(p, at)
      const high = d[0] * up[0] + d[1] * up[1]
      const ahead = d[0] * up[1] - d[1] * up[0]
      // On the back the sideways axis is reversed, so that the badge reads the right way round
      // there too.
      const side = ahead > 0 ? 1 : -1
      // `at` falls on the middle, 100 of 200. With `wide` 0.155, a point 0.0775 higher up the
      // spine gives y = 0, the upper edge.
      const [x, y] = [100 + (side * d[2] * 200) / wide, 100 - (high * 200) / wide]
      return x < 0 || y < 0 || x > 200 || y > 200 ? undefined : [x, y]
    },
  }
}

/** Left over right: a collar that reads as the letter y, and what shows under it. */
function crossed({ neck, lean }, colour, under) {
  const up = [Math.sin(lean), Math.cos(lean), 0]
  const seen = (p) => {
    const d = minus(p, neck)
    // Measured along the leaning spine, so the collar bends with him. `down` is 0 a little above
    // the neck joint, and `ahead` is positive on the breast.
    return { down: 0.012 - d[0] * up[0] - d[1] * up[1], ahead: d[0] * up[1] - d[1] * up[0], z: d[2] }
  }
  // The two edges start 0.036 to either side and approach each other, meeting where `down` is
  // 0.036 / 0.42, about 0.086. That is why the cloth underneath ends there.
  const outer = (down) => 0.036 - 0.42 * down
  const inner = (down) => -0.036 + 0.42 * down
  const band = (off) => ease(0.013, 0.0105, Math.abs(off))
  // Painted in this order: what shows underneath, the collar that disappears below the other flap,
  // and last the one on top, which also closes round the nape.
  return [
    { colour: under, there: (p) => { const { down, ahead, z } = seen(p); return ahead > 0 && down < 0.086 && z < outer(down) && z > inner(down) ? 1 : 0 } },
    { colour, there: (p) => { const { down, ahead, z } = seen(p); return ahead > 0 && z < outer(down) + 0.005 && down < 0.1 ? band(z - inner(down)) : 0 } },
    { colour, there: (p) => { const { down, ahead, z } = seen(p); return ahead > 0 && ahead < 0.1 && down < 0.26 ? band(z - outer(down)) : ahead <= 0 && down < 0.004 ? 1 : 0 } },
  ]
}

/**
 * @param {object} body joints, in heights
 * @param {'robe' | 'jacket' | 'coat' | 'gown'} cut wide sleeves to the ground; worker; soldier; woman
 */
export function garment(world, { hip, neck, along, lean, shoulders, elbows, wrists, knees, feet }, { cut, seed, collar, under = '#ece4d2', skirt, ...stuff }, stout = 0) {
  const trims = [...(stuff.trims ?? []), ...(collar ? crossed({ neck, lean }, collar, under) : [])]
  if (skirt) {
    const top = along(0.5)
    // Put in front, so collar and other trims are painted over the skirt. The list is a fresh one,
    // and the caller's `trims` stay as they were.
    trims.unshift({ colour: skirt, there: ([, y]) => (y < top[1] ? 1 : 0) })
  }
  const flowing = cut === 'robe' || cut === 'gown'
  const full = 1 + stout * 0.25
  const { ahead, deep, wide } = waist(stout)
  // `parts` give the clothes their shape, `bones` only their folds. A limb or a hanging piece that
  // is added needs its entry in both.
  const parts = [
    lump(along(0.74), [0.063 * full, 0.12, 0.098], { tip: (lean * 180) / Math.PI }),
    lump(along(0.3, ahead), [deep, 0.13, wide], { tip: (lean * 180) / Math.PI }),
    limb([shoulders[0], along(0.96, -0.008), shoulders[1]], [0.042, 0.045, 0.042]),
    limb([along(0.92), along(1.06)], [0.06, 0.034]),
  ]
  const bones = [bone(along(0), along(1), 0.085, { long: 0.55, cross: 0.18 })]
  const legs = [0, 1].map((k) => [plus(hip, [0, 0, k ? -0.045 : 0.045]), knees[k], feet[k]])
  for (const [h, k, f] of legs) {
    const low = cut === 'jacket' ? between(h, k, 0.55) : f
    parts.push(limb([h, k], cut === 'jacket' ? [0.078, 0.07] : [0.082, 0.074], { soft: 0.05 }))
    if (cut !== 'jacket') parts.push(limb([k, cut === 'coat' ? between(k, f, 0.25) : low], [0.074, cut === 'coat' ? 0.07 : 0.088], { soft: 0.05 }))
    bones.push(bone(h, k, 0.08, { long: 0.9, cross: 0.15 }), bone(k, f, 0.08, { long: 1, cross: 0.1 }))
  }
  if (cut !== 'jacket') {
    const [l, r] = legs
    // Two triangles fill the space between the thighs, so that this is a skirt and not a pair of
    // trousers. Flowing cuts go on in the same way down to the feet.
    parts.push(sheet(l[0], l[1], r[1], 0.05, { soft: 0.05 }), sheet(l[0], r[0], r[1], 0.05, { soft: 0.05 }))
    if (flowing) parts.push(sheet(l[1], l[2], r[2], 0.055, { soft: 0.05 }), sheet(l[1], r[1], r[2], 0.055, { soft: 0.05 }))
  }
  // Must be read after trunk and legs and before the first sleeve: one bone and twice two make 5,
  // and from there on `silk` counts them as sleeves.
  const arms = bones.length
  for (const k of [0, 1]) {
    const [s, e, w] = [shoulders[k], elbows[k], wrists[k]]
    // Stops short of the wrist, so the hand comes out of the sleeve.
    const cuff = between(e, w, 0.94)
    parts.push(limb([s, e, cuff], flowing ? [0.046, 0.041, 0.036] : [0.044, 0.035, 0.026], { soft: 0.03 }))
    bones.push(bone(s, e, 0.044, { long: 0.35, cross: 0.9 }), bone(e, w, 0.04, { long: 0.4, cross: 0.75 }))
    if (!flowing) continue
    // what hangs from a wide sleeve
    const hang = cut === 'gown' ? 0.1 : 0.15
    const out = [0, 0, (k ? -1 : 1) * 0.012]
    const low = plus(plus(cuff, [0, -hang, 0]), out)
    // Near the elbow the cloth hangs only 0.55 as deep: 0.0825 for a robe against 0.15 at the
    // cuff, so the lower edge slants.
    const inner = plus(plus(between(e, w, 0.1), [0, -hang * 0.55, 0]), out)
    parts.push(sheet(e, cuff, low, 0.017, { soft: 0.03 }), sheet(e, low, inner, 0.017, { soft: 0.03 }))
    // Long folds for the hanging cloth. It comes after `arms` too, so badges and trims stay off
    // it.
    bones.push(bone(between(e, w, 0.5), plus(between(low, inner, 0.4), [0, -0.02, 0]), 0.03, { long: 1, cross: 0.05 }))
  }
  // With both feet higher than 0.1, as on horseback, the cloth may hang below them; otherwise it
  // ends just above the ground.
  const lowest = Math.min(...feet.map(([, y]) => y))
  clay(world, parts, silk(world, { ...stuff, trims, bones, arms, seed }), { cell: 0.0075, soft: 0.035, floor: lowest > 0.1 ? -Infinity : 0.01, alike: false })
}


