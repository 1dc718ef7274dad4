// The ways men of the time wore their beards. A way is named by what it becomes: at 24 it is down, at 34 short.
import { clamp, ease, lerp } from '../../ink/numbers.mjs'

/**
 * @typedef {object} Beard lengths in units (the face is 178 from eyes to chin); what is left out does not grow
 * @property {number} [lip] moustache, past the corners of the mouth
 * @property {number} [chin]
 * @property {number} [cheeks] whiskers along the jaw
 * @property {number} [sides] one long lock from each corner of the jaw
 * @property {number} [width] half width of the chin's growth, 8 (goatee) to 46
 * @property {number} [thick] 0.3 wispy, 1 full, 1.5 wild
 * @property {number} [flare] how far the moustache stands out, -0.2 to 0.6
 * @property {boolean} [up] a moustache brushed upwards
 * @property {number} [square] 0 gathers to a point, 1 is cut straight
 * @property {number} [curl] 0 to 1
 * @property {number} [fork] 0 to 1: parted in two
 * @property {number} [stubble] 0 to 1: a shadow under the skin
 * @property {number} [bristle] length of what has grown since the razor
 */

/** @type {Record<string, Beard | null>} */
export const BEARDS = {
  none: null,
  shaven: { stubble: 0.3 },
  stubble: { stubble: 0.45, bristle: 7, thick: 0.8 },
  // the lip alone
  lip: { lip: 9, thick: 0.9 },
  brush: { lip: 20, thick: 1.9, flare: 0.9 },
  droop: { lip: 62, thick: 0.8, flare: 0.12 },
  horns: { lip: 44, thick: 1, up: true },
  // lip and chin
  trim: { lip: 15, chin: 22, width: 17, thick: 0.9, flare: 0.7 },
  tuft: { chin: 34, width: 9, thick: 0.7 },
  goat: { lip: 24, chin: 70, width: 14, thick: 0.85, flare: 0.5 },
  wisps: { lip: 54, chin: 84, width: 15, thick: 0.28, flare: 0.2 },
  locks: { lip: 92, chin: 128, width: 14, thick: 0.75, flare: 0.16 },
  steppe: { lip: 46, chin: 26, width: 8, thick: 0.55, flare: 0.4 },
  pointed: { lip: 34, chin: 40, width: 15, thick: 1.2, up: true },
  // cheeks too
  round: { lip: 24, chin: 34, cheeks: 22, width: 40, thick: 1.2, square: 0.7 },
  five: { lip: 86, chin: 142, sides: 104, width: 18, thick: 1, flare: 0.14 },
  full: { lip: 58, chin: 124, cheeks: 46, width: 34, thick: 1.1, square: 0.25 },
  spade: { lip: 40, chin: 78, cheeks: 48, width: 44, thick: 1.35, square: 1 },
  fork: { lip: 50, chin: 104, cheeks: 40, width: 36, thick: 1.1, fork: 1 },
  wild: { lip: 40, chin: 62, cheeks: 58, width: 46, thick: 1.7, flare: 0.7, square: 0.8, curl: 0.35 },
  curls: { lip: 30, chin: 88, cheeks: 50, width: 42, thick: 1.4, square: 0.6, curl: 1 },
  sage: { lip: 112, chin: 190, width: 31, thick: 0.95, square: 0.2, flare: 0.1 },
}

const USUAL = ['lip', 'brush', 'droop', 'trim', 'trim', 'tuft', 'goat', 'wisps', 'locks', 'locks', 'round', 'round', 'five', 'full', 'full', 'spade', 'fork', 'wild', 'sage']

/** @param {string | Beard | null | undefined} way a name, exact measures, or nothing said @returns {Beard | null} */
export function beardAt(way, age, chance) {
  const usual = chance.pick(USUAL)
  if (way === null || way === 'none') return null
  if (typeof way === 'object') return way
  if (way && !(way in BEARDS)) throw new Error(`There is no beard "${way}".`)
  const grown = BEARDS[way ?? usual]
  if (grown.stubble && !grown.lip) return grown
  if (!way && age < chance.between(22, 33)) return { stubble: 0.1 }
  const years = ease(20, 45, age)
  if (years < 0.08) return null
  const long = lerp(0.16, 1, years) * lerp(1, 1.18, ease(50, 72, age))
  const beard = { ...grown, thick: grown.thick * lerp(0.35, 1, years) * lerp(1, 0.72, ease(64, 84, age)) }
  for (const part of ['lip', 'chin', 'cheeks', 'sides']) if (grown[part]) beard[part] = grown[part] * long * chance.between(0.88, 1.12)
  if (years < 0.4) beard.cheeks = beard.sides = 0
  if (beard.chin < 7) beard.chin = 0
  beard.width = clamp((grown.width ?? 20) * lerp(0.7, 1, years) * chance.between(0.85, 1.3), 7, 50)
  return beard
}
