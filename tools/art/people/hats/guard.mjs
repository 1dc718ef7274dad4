// What hangs from a helmet and what stands on it: cheek and neck pieces, plumes.
import { blob, dot, line } from '../../ink/brush.mjs'
import { darker, GOLD, lighter, mix } from '../../ink/colour.mjs'
import { lerp } from '../../ink/numbers.mjs'
import { soft } from '../cloth/soft.mjs'
import { cloth } from '../cloth/silk.mjs'
import { weave } from '../cloth/weave.mjs'

/** Plates on cloth, seen through its studs, or lacquered scales. */
const TILES = {
  studs: (colour) => `<rect width="26" height="26" fill="${colour}"/><circle cx="7" cy="7" r="4" fill="#3a2612"/><circle cx="6.6" cy="6.6" r="3" fill="${GOLD}"/><circle cx="20" cy="20" r="4" fill="#3a2612"/><circle cx="19.6" cy="19.6" r="3" fill="${GOLD}"/>`,
  scales: (colour) => `<rect width="18" height="22" fill="${darker(colour, 0.65)}"/><path d="M1 0h16v15q-8 8-16 0z" fill="${colour}"/><path d="M3 1h4v12q-2 1-4-1z" fill="#fff" opacity=".25"/><circle cx="9" cy="4" r="1.5" fill="${GOLD}"/>`,
  quilted: (colour) => `<rect width="22" height="30" fill="${colour}"/><path d="M2 0V30" stroke="${darker(colour, 0.55)}" stroke-width="2.4"/><path d="M6 0V30" stroke="${lighter(colour, 0.3)}" stroke-width="2" opacity=".5"/><circle cx="13" cy="12" r="3.2" fill="#1c1614"/><circle cx="12.6" cy="11.6" r="2.3" fill="#9a958a"/>`,
}
/**
 * Width and height of each tile, equal to those of its rect above. A new kind needs an entry in
 * both tables, or plated throws.
 */
const size = { studs: [26, 26], scales: [18, 22], quilted: [22, 30] }

/** A colour function for plated cloth, in picture or body units. */
export function plated(kind, colour, gloss = 0.7) {
  // The tile is woven once for each call of plated; the function returned then runs point by point
  // and only looks colours up in it.
  const tile = weave(TILES[kind](colour), ...size[kind])
  // Lit as neutral grey, so that only light and shade come out of it and the tile alone gives the
  // hue.
  const light = cloth({ colour: '#808080', gloss })
  return (p) => {
    light(p)
    // One channel is enough for a grey. A plain 128 gives 1.05, so cloth at that level comes out a
    // little brighter than its tile.
    const share = p.r / 122
    // The shift keeps both tile coordinates from going below zero for points down to -300.
    const c = tile(p.x + 300, p.y + 300)
    p.r = c[0] * share
    p.g = c[1] * share
    p.b = c[2] * share
  }
}

/**
 * Neck and cheeks: it hangs from the rim, covers the ears and rests on the shoulders (`long` 1) or ends at
 * the jaw (0.3).
 * @returns {Promise<{nape: string, cheeks: string}>} `nape` lies under the head, `cheeks` over it
 */
export async function neckGuard(head, f, { kind = 'studs', colour = '#7a2720', trim = GOLD, rim = -70, open = 0, long = 1 }) {
  const at = ([x, y, z = 0]) => head.view.project([x, y, z]).slice(0, 2)
  // `long` slides the lower edge between 62 and just below the chin, so a full guard follows the
  // length of the face.
  const low = lerp(62, f.chinY + 14, long)
  const inside = [[-112, rim, -30], [-116, 40, -30], [-130, low, -30], [-96, low + 34, -20], [0, low + 44, -40], [96, low + 34, -20], [130, low, -30], [116, 40, -30], [112, rim, -30], [0, rim - 20, -30]].map(at)
  const nape = await soft(inside, plated(kind, darker(colour, 0.55)), { round: 30, high: 12, lean: [0, 0.5] })
  const cheeks = []
  for (const side of [-1, 1]) {
    const edge = 105 + open
    // Height on the flap as a share of the way from rim to low: with rim -70 and low 62, down(0.2)
    // is -43.6.
    const down = (share) => rim + (low - rim) * share
    // A short guard spreads less at its lower corner, as it has no shoulder to rest on. The eighth
    // point lies 62 beyond the edge at `long` 1 and about 49 at 0.3.
    const flare = lerp(0.35, 1, long)
    const flap = [[edge - 2, rim - 8, 44], [edge - 2, down(0.2), 46], [edge - 4, down(0.42), 44], [edge - 6, down(0.62), 38], [edge - 8 * flare, low - 22, 34], [edge - 2, low + 8, 30], [edge + 24, low + 20 * flare, 20], [edge + 34 + 28 * flare, low + 16 * flare, 0], [edge + 38 + 34 * flare, low - 4, -6], [edge + 40 + 20 * flare, down(0.68), -8], [edge + 51, down(0.42), -8], [edge + 41, down(0.2), -6], [edge + 25, rim - 8, 0]].map(([x, y, z]) => at([side * x, y, z]))
    cheeks.push(await soft(flap, plated(kind, colour), { round: 26, high: 14, lean: [side * 0.25, 0.05], width: 2 }))
    // The first nine points run down the front edge and along the bottom to the back corner. Keep
    // that order when changing the flap, since the trim follows it and leaves the back edge bare.
    const hem = flap.slice(0, 9)
    cheeks.push(line(hem, 7, darker(trim, 0.6), { press: 'even', shake: 0 }), line(hem, 4.4, trim, { press: 'even', shake: 0 }))
  }
  return { nape, cheeks: cheeks.join('') }
}

/** Horsehair that falls like a fountain from a gilt tube. `foot` is where the tube stands. */
export function plume(chance, foot, { colour = '#b23a2a', high = 46, wide = 40, long = 64, hairs = 170, lean = 0 }) {
  const [x, y] = foot
  const top = [x + lean * 0.4, y - high]
  const tube = (width, shade) => line([[x, y + 6], top], width, shade, { press: 'even', shake: 0 })
  const out = [dot(x, y + 3, 11, '#3a2612'), dot(x, y + 2, 8.6, GOLD), tube(10, '#3a2612'), tube(6.6, GOLD)]
  for (let i = 0; i < hairs; i++) {
    const a = chance.near(1) * 1.25
    // Hairs that go further out fall less far: at a = 1 or -1 the length is cut to 0.82 of what it
    // would be in the middle.
    const fall = long * chance.between(0.7, 1) * (1 - Math.abs(a) * 0.18)
    const up = high * 0.42 * (1 - Math.abs(a) * 0.3)
    const shade = chance.pick([colour, darker(colour, 0.4), darker(colour, 0.2), lighter(colour, 0.2)])
    out.push(line([top, [top[0] + a * wide * 0.42, top[1] - up], [top[0] + a * wide * 0.86 + lean * 0.6, top[1] + fall * 0.3], [top[0] + a * wide + lean, top[1] + fall]], 2.8, shade, { press: 'out', alpha: 0.85, shake: 0, steps: 5 }))
  }
  // The spike is drawn last, over the hairs, and its tip stands 20 above the highest point a
  // middle hair is given. The gilt stroke stops 1 short, which leaves a dark tip.
  out.push(line([[top[0], top[1] + 4], [top[0], top[1] - high * 0.42 - 20]], 6, '#3a2612', { press: 'out' }), line([[top[0], top[1] + 4], [top[0], top[1] - high * 0.42 - 19]], 3.8, GOLD, { press: 'out' }))
  return out.join('')
}

/** A gilt plate on the forehead, a gem in it. */
export function browPlate(at, y, size, gem = '#b23a2a') {
  // `at` takes x and y as two numbers here, not one array as in neckGuard, and must return picture
  // units.
  const shape = [[0, -26], [12, -14], [26, -12], [20, 2], [8, 6], [0, 14], [-8, 6], [-20, 2], [-26, -12], [-12, -14]].map(([a, b]) => at(a * size, y + b * size))
  // The gilt is the same outline shrunk to 0.8 about the plate's middle, which is worked out from
  // the points at index 0 and 5, top and bottom. Those two must keep their places in the list. For
  // heights -26 and 14 the middle is -6 and the gilt runs from -22 to 10.
  const small = shape.map(([a, b]) => [a * 0.8 + shape[0][0] * 0.2, b * 0.8 + (shape[0][1] * 0.5 + shape[5][1] * 0.5) * 0.2])
  const [gx, gy] = at(0, y - 5 * size)
  return blob(shape, '#3a2612') + blob(small, GOLD) + dot(gx, gy, 6.4 * size, '#3a2612') + dot(gx, gy, 5 * size, gem) + dot(gx - 1.5, gy - 1.8, 1.5 * size, mix(gem, '#ffffff', 0.7))
}
