// A row of the table becomes a person: traits, looks and the chance that belongs to them. The seed is the person's,
// not the file's: at six or at sixty it is the same face.
import { mix } from '../ink/colour.mjs'
import { clamp, lerp } from '../ink/numbers.mjs'
import { seeded } from '../ink/random.mjs'
import { measure } from './head/anatomy.mjs'
import { usualBeard } from './head/beard.mjs'
import { BUILDS, TRAITS } from './head/builds.mjs'
import { childLook } from './head/children.mjs'
import { WOMEN, womanLook } from './head/women.mjs'

const SKIN = { fair: '#f0dabd', light: '#e9cba6', plain: '#e2bd94', tan: '#d3a577', dark: '#c08d60' }
const HAIR = [[0, '#221b18'], [46, '#2a2320'], [54, '#5c4f43'], [62, '#9f8f79'], [70, '#d3c6ad'], [80, '#eae2d0']]

function hairAt(age) {
  const i = HAIR.findLastIndex(([from]) => from <= age)
  const [from, colour] = HAIR[i]
  const next = HAIR[Math.min(i + 1, HAIR.length - 1)]
  return mix(colour, next[1], clamp((age - from) / Math.max(1, next[0] - from)))
}

/**
 * @typedef {object} Picture what one file shows: this person at one age, in one dress
 * @property {number} age
 * @property {string} [mood] see MOODS
 * @property {object} [robe] { cut, colour, … }: a file in robes/
 * @property {object} [hat] { kind, … }: a file in hats/
 * @property {import('./head/beard.mjs').Beard | null} [beard]
 * @property {object} [holds] { thing, … }: a file in things/
 * @property {number} [turn] where he looks, -1 (left) to 1
 * @property {string} [like] another picture of this row: the same painting under a second name
 * @property {object} [stands] { shoulders, slope, belly, lean, turn, stoop, aside }
 *
 * @typedef {object} Row
 * @property {string} name
 * @property {keyof typeof BUILDS | keyof typeof WOMEN} build
 * @property {Record<string, number>} [face] traits of his own, -1 to 1
 * @property {keyof typeof SKIN} [skin]
 * @property {boolean} [woman]
 * @property {object} [look] colours that differ: iris, hair, ruddy, stubble
 * @property {Record<string, Picture>} pictures by file name
 */

/** @param {string} id @param {Row} row @param {Picture} shown */
export function person(id, row, shown) {
  const chance = seeded(`face ${id}`)
  const build = { ...BUILDS, ...WOMEN }[row.build ?? 'plain']
  if (!build) throw new Error(`${row.name}: there is no build "${row.build}".`)
  const own = row.face ?? {}
  const traits = {}
  for (const name of TRAITS) {
    const drift = chance.near(0.38) // drawn for each, so that a new trait of the row moves no other
    traits[name] = own[name] ?? clamp((build[name] ?? 0) + drift, -1.3, 1.3)
  }
  const { age, mood = 'calm' } = shown
  const woman = row.woman ?? false
  const f = measure(traits, { age, woman }, mood)
  const hair = shown.hair ?? row.look?.hair ?? hairAt(age + chance.near(3))
  const skin = SKIN[row.skin ?? (woman ? 'fair' : chance.pick(['light', 'plain', 'plain', 'tan']))]
  const look = {
    skin: f.child > 0.2 ? mix(skin, '#f1d6b4', 0.5) : skin,
    shade: '#8f5634',
    line: '#5a3322',
    iris: '#3a2417',
    brow: mix(hair, '#1c1512', 0.45),
    lip: mix('#a4523c', skin, 0.15 + f.old * 0.2),
    gaze: chance.near(1.6),
    ruddy: chance.between(0.16, 0.28),
    stubble: 0,
    browLength: chance.near(1),
    ...(f.child ? childLook(f.child) : {}),
    ...(woman ? womanLook() : {}),
    ...row.look,
    hair,
  }
  const beard = shown.beard !== undefined ? shown.beard : woman || f.child > 0.1 || row.beardless ? null : usualBeard(age, seeded(`beard ${id}`))
  const side = chance.chance(0.5) ? 1 : -1
  const turn = shown.turn ?? row.turn ?? side * chance.between(0.35, 1)
  const stands = {
    shoulders: 1 + (traits.flesh * 0.05 + traits.bone * 0.02) + chance.near(0.07),
    slope: clamp(0.5 + f.old * 0.3 + chance.near(0.4)),
    belly: clamp(traits.flesh),
    lean: chance.near(0.045),
    turn: turn * chance.between(-0.5, 1),
    stoop: f.old * 7 + chance.near(7),
    aside: chance.near(12),
    ...(woman ? { shoulders: 0.84 + chance.near(0.03), slope: 0.9 } : {}),
    ...(f.child > 0.1 ? { shoulders: lerp(0.9, 0.72, f.child), slope: 0.8, belly: 0 } : {}),
    ...shown.stands,
  }
  return { id, traits, f, look, beard, turn, stands, neck: lerp(woman ? 50 : 64 + traits.flesh * 5, 48, f.child) }
}
