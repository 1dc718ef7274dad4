// Shoulders, chest and upper arms as one solid. Cloth, badge and collar are laid on it, so they bend and turn with it.
import { solid, stance } from '../../form/solid.mjs'
import { clamp, lerp } from '../../ink/numbers.mjs'
import { seeded } from '../../ink/random.mjs'
import { drawn, pressed } from '../cloth/folds.mjs'
import { edgeOf } from '../cloth/silk.mjs'

/** How cloth hangs from these shoulders. No two robes fold alike, nor the two sides of one. */
function hanging(chance, s) {
  const folds = []
  for (const side of [-1, 1]) {
    const at = (points, stir = 5) => points.map(([x, y]) => [side * (x * s + chance.near(stir)), y + chance.near(stir)])
    const elbow = chance.between(196, 250)
    // the sleeve lies against the chest
    folds.push({ points: at([[124, 92], [142, 130], [150, 186], [150, 250], [140, 335]], 4), depth: 10, width: 13, ink: 0.6, ridge: -side })
    // from the armpit over the chest, and out over the arm
    if (chance.chance(0.7)) folds.push({ points: at([[130, 100], [116, 122], [110, 168]]), depth: 4, width: 10, ink: 0.3, ridge: side })
    folds.push({ points: at([[146, 116], [172, 146], [184, 196], [180, 262]]), depth: 6, width: 12, ink: 0.45, ridge: -side })
    // from the point of the shoulder
    if (chance.chance(0.7)) folds.push({ points: at([[196, 78], [214, 122], [220, 176], [214, 250]]), depth: 5, width: 12, ink: 0.35, ridge: -side })
    if (chance.chance(0.4)) folds.push({ points: at([[154, 64], [154, 84], [146, 108]]), depth: 3, width: 8, ink: 0.2, ridge: side })
    // a bent elbow gathers the cloth
    if (chance.chance(0.8)) folds.push({ points: at([[156, elbow], [184, elbow + 26], [216, elbow + 32]]), depth: 6, width: 10, ink: 0.45, ridge: -side })
    if (chance.chance(0.6)) folds.push({ points: at([[238, elbow - 20], [222, elbow + 8], [196, elbow + 16]]), depth: 5, width: 10, ink: 0.3, ridge: side })
  }
  return folds
}

/**
 * 0,0 is the pit of the neck; the picture's lower edge lies some 300 units below it.
 * @param {object} how
 * @param {number} how.shoulders 0.85 narrow, 1, 1.12 broad
 * @param {number} how.slope 0 held high, 1 hanging
 * @param {number} how.fold seed of the folds
 */
export function torso({ x, y, yaw, roll, shoulders = 1, slope = 0.5, belly = 0, neck = 62, fold = 1 }) {
  const chance = seeded(`hangs ${fold}`)
  const view = stance({ x, y, yaw, pitch: 0.1, roll: roll ?? chance.near(0.03) })
  const s = shoulders
  const drop = lerp(-12, 22, slope)
  const wide = chance.between(0.97, 1.05) // some sleeves are cut wider
  const rings = [
    { y: -40, w: neck + 2, d: neck - 2, z: -22, n: 2 },
    { y: -18, w: neck + 16, d: neck + 10, z: -18, n: 2 },
    { y: -2 + drop * 0.1, w: neck + 44, d: 82, z: -12, n: 2 },
    { y: 18 + drop * 0.5, w: 156 * s, d: 94, z: -8, n: 2.1 },
    { y: 40 + drop, w: 198 * s, d: 106, z: -4, n: 2.35 },
    { y: 64 + drop, w: 222 * s, d: 114, z: -2, n: 2.5 },
    { y: 96 + drop, w: 238 * s, d: 122, n: 2.65 },
    { y: 140 + drop * 0.5, w: 249 * s, d: 127 + belly * 12, n: 2.8 },
    { y: 200, w: 260 * s * wide, d: 132 + belly * 24, n: 2.8 },
    { y: 340, w: 272 * s * wide, d: 140 + belly * 30, n: 2.8 },
  ]
  const folds = hanging(chance, s)
  const relief = pressed(folds, [-300, -60], [300, 350])
  const form = solid(view, rings, { relief, step: 2.6, from: -2, to: 2 })
  form.folds = folds
  return form
}

/** The body's outline up to the neck. What lies over the shoulders is cut off there, because it goes on behind. */
export function silhouette(body, top = -24) {
  const heights = [top, -14, -4, 8, 20, 34, 50, 70, 100, 150, 220, 340]
  const edge = (side) => heights.map((y) => body.view.project([side * body.width(y), y, -8]).slice(0, 2))
  return [...edge(-1), ...edge(1).reverse()]
}

/** The few ink lines of a robe, where its folds are. */
export function folds(body, colour) {
  const place = ([x, y]) => {
    const limit = body.width(y) * 0.965
    return body.at(clamp(x, -limit, limit), y, 1).slice(0, 2)
  }
  return drawn(body.folds, edgeOf(colour), place)
}
