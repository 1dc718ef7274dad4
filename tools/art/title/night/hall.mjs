// The great hall above the steps, with frost on its tiles, before there is any light in the sky. Drawn flat: it is far away.
import { area, bar, blob, dot, line, smooth, wash, within } from '../../ink/brush.mjs'
import { clouds, noise } from '../../ink/noise.mjs'
import { ease, lerp } from '../../ink/numbers.mjs'
import { Wash } from '../../scenes/wash.mjs'
import { picture, render } from '../../ink/pixels.mjs'

/**
 * Units of the drawing, not pixels: the whole picture counts as 1600 by 900, and only its upper
 * 460 are painted here.
 */
const [WIDE, HIGH] = [1600, 460]
/**
 * The axis follows the view in place.mjs: straight ahead lies at u = (1 - 0.17) / 2 = 0.415, and
 * 0.415 * 1600 = 664. If SHIFT changes there, this must change with it.
 */
const MIDDLE = 664

const TILE = '#242e3b'
const RIME = '#6f8297'
const SHADE = '#10151d'
const RED = '#221518'

/** A hipped roof seen from the front: its ridge, the ridges that sweep down to the lifted corners, rows of tiles. */
function roof({ ridge, eave, top, foot, lift }) {
  // Runs from ridge to corner, s being -1 for left and 1 for right. The last point sits above the
  // one before: for the lower roof y goes from 277.3 back up to 268, which makes the corner lift.
  const hip = (s) => smooth([[MIDDLE + s * ridge, top], [MIDDLE + s * lerp(ridge, eave, 0.36), lerp(top, foot, 0.44)], [MIDDLE + s * lerp(ridge, eave, 0.74), lerp(top, foot, 0.79)], [MIDDLE + s * eave, foot - lift]], 10)
  const edge = smooth([[MIDDLE - eave, foot - lift], [MIDDLE - eave * 0.86, foot - lift * 0.42], [MIDDLE - eave * 0.55, foot], [MIDDLE, foot + 2], [MIDDLE + eave * 0.55, foot], [MIDDLE + eave * 0.86, foot - lift * 0.42], [MIDDLE + eave, foot - lift]], 12)
  // One closed loop: down the left hip, along the eave, up the right hip. Hence the reversal;
  // without it the outline would cross itself.
  const outline = [...hip(-1), ...edge, ...hip(1).reverse()]
  const edgeAt = (x) => edge.reduce((best, p) => (Math.abs(p[0] - x) < Math.abs(best[0] - x) ? p : best))[1]

  const tiles = []
  for (let x = MIDDLE - eave; x < MIDDLE + eave; x += 7.4) {
    const rime = 0.1 + 0.5 * clouds(x / 60, top / 9, 3)
    // Strokes overshoot the roof above and below, because the clip to the outline trims them
    // later.
    tiles.push(line([[x, top - 4], [x, foot + 8]], 2.4, '#141b25', { press: 'even', alpha: 0.5, shake: 0 }))
    tiles.push(line([[x + 3, top - 4], [x + 3, lerp(top, foot, 0.55 + 0.5 * noise(x / 30, top))]], 2.2, RIME, { press: 'out', alpha: rime * 0.55, shake: 0.5 }))
  }
  const ends = []
  for (let x = MIDDLE - eave + 10; x < MIDDLE + eave - 8; x += 7.4) ends.push(dot(x + 3, edgeAt(x) - 0.5, 2.1, '#4a5a6d', 0.75))

  const beasts = []
  for (const s of [-1, 1]) {
    const h = hip(s)
    for (let i = 0; i < 6; i++) {
      // The last beast sits at 0.95 of the path, so the index stays inside only while the hip has
      // more than ten points.
      const [x, y] = h[Math.round(h.length * (0.79 + i * 0.032))]
      beasts.push(line([[x, y], [x + s, y - 7], [x + s * 3, y - 9]], 3.6 - i * 0.25, '#3a495b', { press: 'in' }))
    }
    // the dragon that bites the ridge's end
    const x = MIDDLE + s * ridge
    beasts.push(blob([[x - s * 17, top + 4], [x - s * 12, top - 9], [x - s * 3, top - 13], [x + s, top - 25], [x + s * 9, top - 27], [x + s * 13, top - 19], [x + s * 8, top - 15], [x + s * 12, top - 5], [x + s * 8, top + 6]], '#2d3a4b'))
    beasts.push(line([[x - s * 2, top - 14], [x + s * 2, top - 24], [x + s * 9, top - 26]], 2.6, RIME, { alpha: 0.6 }))
  }
  // Later entries cover earlier ones. Tile ends, hips and beasts stay outside the clip because
  // they overstep the outline.
  return [
    area(outline, TILE),
    within(outline, ...tiles, wash(14, line(edge.map(([x, y]) => [x, y - 2]), (foot - top) * 0.35, '#0d131b', { press: 'even', alpha: 0.55, steps: 0 }))),
    ...ends,
    ...[-1, 1].flatMap((s) => [line(hip(s), 7, '#2c394a', { press: 'even', steps: 0 }), line(hip(s).map(([x, y]) => [x, y - 3]), 2.2, RIME, { press: 'even', alpha: 0.6, steps: 0 })]),
    bar(MIDDLE - ridge, top - 7, ridge * 2, 11, '#2c394a'),
    line([[MIDDLE - ridge + 8, top - 7], [MIDDLE + ridge - 8, top - 7]], 3, RIME, { press: 'even', alpha: 0.7, steps: 0 }),
    ...beasts,
  ].join('')
}

/** what stands in the shade of a roof: brackets, the painted beam, pillars, lattice */
function front({ half, top, foot, bays, doors }) {
  const out = [bar(MIDDLE - half - 26, top - 14, half * 2 + 52, foot - top + 14, SHADE)]
  for (let x = MIDDLE - half - 14; x <= MIDDLE + half + 14; x += 12.6) {
    out.push(area([[x - 5.5, top - 2], [x + 5.5, top - 2], [x + 3, top + 4], [x + 1.5, top + 8], [x - 1.5, top + 8], [x - 3, top + 4]], '#26343c', 0.9))
  }
  out.push(bar(MIDDLE - half - 4, top + 10, half * 2 + 8, 7, '#1c2a33'))
  // There is one pillar more than bays, so the last gets no doors. Pillars come after the doors on
  // their right.
  for (let i = 0; i <= bays; i++) {
    const x = MIDDLE - half + (i * half * 2) / bays
    if (doors && i < bays) {
      const wide = (half * 2) / bays
      for (let k = 0; k < 4; k++) {
        const left = x + 6 + (k * (wide - 12)) / 4
        out.push(bar(left + 1, top + 22, (wide - 12) / 4 - 2, foot - top - 22, '#1b1316'))
        out.push(bar(left + 3, top + 26, (wide - 12) / 4 - 6, (foot - top) * 0.42, '#231a1f'))
      }
    }
    out.push(bar(x - 4.5, top + 10, 9, foot - top, RED), bar(x - 3.2, top + 16, 1.8, foot - top, '#3d2729', 0.6))
  }
  return out.join('')
}

/** the light behind the steps, for any point of the picture */
export async function hallBehind(width) {
  const sky = new Wash(WIDE, HIGH).sky('#1a222d', '#333e4b', { torn: 0.55, horizon: 470 }).glow(MIDDLE, 420, 760, '#4a5561', 0.5)
  // Each storey goes before its roof, so the eave hides the wall's top, and the lower roof then
  // hides the upper storey's feet.
  const drawing = [
    front({ half: 372, top: 182, foot: 224, bays: 9 }),
    roof({ ridge: 236, eave: 452, top: 66, foot: 172, lift: 26 }),
    front({ half: 436, top: 300, foot: 470, bays: 11, doors: true }),
    roof({ ridge: 384, eave: 532, top: 222, foot: 292, lift: 24 }),
  ]
  const mist = new Wash(WIDE, HIGH)
  mist.data.fill(0)
  for (let y = 0; y < HIGH; y++) {
    // Only the alpha varies: the mist begins below y = 150 and thickens downwards.
    for (let x = 0; x < WIDE; x++) mist.data.set([58, 68, 80, 255 * ease(150, 470, y) * (0.12 + 0.5 * clouds(x / 240, y / 46, 4))], (y * WIDE + x) * 4)
  }
  const seen = render((await picture(sky)) + wash(1, ...drawing) + (await picture(mist)), WIDE, HIGH, width / WIDE)
  // Everything is painted once above; each call only reads a pixel.
  return (u, v) => {
    const x = Math.min(seen.width - 1, Math.floor(u * seen.width))
    // v spans 900 units, so v = 0.25 reads y = 225. Past 460 the last row repeats.
    const y = Math.min(seen.height - 1, Math.floor((v * 900 * seen.height) / HIGH))
    const i = (y * seen.width + x) * 4
    // This undoes `tone` in paint.mjs, so the drawn colours survive it: a channel of 128 becomes
    // light of about 0.159. The constants 2.05 and 1.75 must match there.
    return [0, 1, 2].map((k) => -Math.log(1 - (seen.data[i + k] / 255) ** 2.05) / 1.75)
  }
}
