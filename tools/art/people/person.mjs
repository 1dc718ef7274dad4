// A row of the table becomes a person: traits, looks and the chance that belongs to them. The seed is the person's,
// not the file's: at six or at sixty it is the same face.
import { mix } from '../ink/colour.mjs'
import { clamp, lerp } from '../ink/numbers.mjs'
import { seeded } from '../ink/random.mjs'
import { measure } from './head/anatomy.mjs'
import { beardAt } from './head/beards.mjs'
import { BUILDS, TRAITS } from './head/builds.mjs'
import { childLook, childStands } from './head/children.mjs'
import { BLACK, greyed, greyness } from './head/hair.mjs'
import { usualMarks } from './head/marks.mjs'
import { SKIN } from './head/skin.mjs'
import { WOMEN, womanLook, womanNeck, womanStands } from './head/women.mjs'

/**
 * @typedef {object} Picture what one file shows: this person at one age, in one dress
 * @property {number} age
 * @property {string} [mood] see MOODS
 * @property {object} [robe] { cut, colour, … }: a file in robes/
 * @property {object} [hat] { kind, … }: a file in hats/
 * @property {string | import('./head/beards.mjs').Beard | null} [beard] other than the row's
 * @property {string} [hair] other than the row's
 * @property {object} [holds] { thing, … }: a file in things/
 * @property {number} [turn] where he looks, -1 (left) to 1
 * @property {object} [stands] { shoulders, slope, belly, lean, turn, stoop, aside }
 *
 * @typedef {object} Row
 * @property {string} name
 * @property {keyof typeof BUILDS | keyof typeof WOMEN} build
 * @property {Record<string, number>} [face] traits of his own, -1 to 1
 * @property {keyof typeof SKIN} [skin]
 * @property {string | import('./head/beards.mjs').Beard | null} [beard] see BEARDS; grows and greys with him
 * @property {string[]} [marks] 'scar brow', 'mole chin', 'pocks': see marks.mjs
 * @property {number} [grey] -1 keeps his black hair long, 1 is white early
 * @property {'bound' | 'shaven' | 'loose'} [hair] up under the hat, a Manchu's, a European's
 * @property {boolean} [woman]
 * @property {string} [paint] a woman's rouge, see PAINT; a picture may have its own
 * @property {boolean} [beardless] a eunuch
 * @property {object} [look] colours that differ: iris, hair, beard, ruddy, stubble
 * @property {boolean} [many] one of a crowd
 * @property {Record<string, Picture>} pictures by file name
 */

/** @param {string} id @param {Row} row @param {Picture} shown */
export function person(id, row, shown) {
  const chance = seeded(`face ${id}`)
  const build = { ...BUILDS, ...WOMEN }[row.build ?? 'plain']
  if (!build) throw new Error(`${row.name}: there is no build "${row.build}".`)
  const own = row.face ?? {}
  const traits = {}
  const woman = row.woman ?? false
  for (const name of TRAITS) {
    const drift = chance.near(woman ? 0.38 : 0.95) // drawn for each, so that a new trait of the row moves no other
    traits[name] = own[name] ?? clamp((build[name] ?? 0) + drift, -1.5, 1.5)
  }
  const { age, mood = 'calm' } = shown
  const f = measure(traits, { age, woman, eunuch: row.beardless }, mood)
  const skin = SKIN[row.skin ?? (woman ? 'fair' : chance.pick(['light', 'light', 'plain', 'plain', 'sallow', 'ruddy', 'tan', 'tan', 'dark']))]
  const grey = greyness(age, row.grey ?? chance.near(1))
  const youth = row.look?.hair ?? BLACK
  const hair = greyed(youth, grey)
  const look = {
    skin: f.child > 0.2 ? mix(skin, '#f1d6b4', 0.5) : skin,
    shade: '#8f5634',
    line: '#5a3322',
    iris: '#3a2417',
    brow: mix(greyed(youth, Math.max(0, grey * 1.4 - 0.5)), '#3a2417', 0.3),
    lip: mix('#a4523c', skin, 0.15 + f.old * 0.2),
    gaze: chance.near(1.6),
    ruddy: chance.between(0.12, 0.34),
    stubble: 0,
    beard: youth,
    marks: row.marks ?? (woman || f.child > 0.1 ? [] : usualMarks(age, seeded(`marks ${id}`))),
    ...(f.child ? childLook(f.child) : {}),
    ...(woman ? womanLook(skin, shown.paint ?? row.paint) : {}),
    ...row.look,
    youth,
    grey,
    hair,
    wears: woman || f.child > 0.05 ? 'dressed' : (shown.hair ?? row.hair ?? 'bound'), // dressed: by the file in hats/, skin and all
  }
  const beard = woman || f.child > 0.1 || row.beardless ? null : beardAt(shown.beard !== undefined ? shown.beard : row.beard, age, seeded(`beard ${id}`))
  const side = chance.chance(0.5) ? 1 : -1
  const turn = shown.turn ?? row.turn ?? side * chance.between(0.15, 1)
  const stands = {
    shoulders: clamp(1.03 + traits.shoulders * 0.09 + Math.max(0, traits.flesh) * 0.02 + chance.near(0.03) - f.old * 0.02, 0.9, 1.13),
    slope: clamp(0.5 + f.old * 0.3 - traits.shoulders * 0.25 + chance.near(0.4)),
    belly: clamp(traits.flesh),
    lean: chance.near(0.055),
    turn: turn * chance.between(-0.5, 1),
    stoop: f.old * 7 + traits.neck * 13 + chance.near(6),
    aside: chance.near(9),
    ...(woman ? womanStands(traits, f, chance) : {}),
    ...(f.child > 0.05 ? childStands(f.child) : {}),
    ...shown.stands,
  }
  const neck = 66 + traits.neck * 9 + Math.max(0, traits.flesh) * 4 - f.old * 2
  return { id, traits, f, look, beard, turn, stands, neck: lerp(woman ? womanNeck(traits, f) : neck, 44, f.child) }
}
