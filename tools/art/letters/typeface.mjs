import { readFileSync } from 'node:fs'
import subsetFont from 'subset-font'

// What the cutting itself cannot do: tell which characters a face has, and set its figures to one width.

/** the long dash in one stroke, upright columns, marks of half a width at a line's edge */
const FEATURES = ['ccmp', 'vert', 'vrt2', 'halt', 'vhal', 'chws', 'vchw']

/** a whole face from the packages, as TrueType; the text letters with figures of one width */
export async function open(path) {
  const font = readFileSync(new URL(`../node_modules/${path}`, import.meta.url))
  return path.endsWith('.ttf') ? evenFigures(font) : subsetFont(font, undefined, { keepAllGlyphs: true, targetFormat: 'truetype' })
}
export const cut = (font, characters) => subsetFont(font, characters.join(''), { targetFormat: 'woff2', keepFeatures: FEATURES })

/** where each table of a TrueType file begins */
function tables(font) {
  const begins = {}
  for (let i = 0; i < font.readUInt16BE(4); i++) {
    const at = 12 + 16 * i
    begins[font.toString('latin1', at, at + 4)] = font.readUInt32BE(at + 8)
  }
  return begins
}

/** the number of a character's glyph in a TrueType face, 0 when it has none */
export function glyphFinder(font) {
  const { cmap } = tables(font)
  const maps = Array.from({ length: font.readUInt16BE(cmap + 2) }, (_, i) => cmap + font.readUInt32BE(cmap + 8 + 8 * i))
  const complete = maps.find((at) => font.readUInt16BE(at) === 12)
  const runs = Array.from({ length: font.readUInt32BE(complete + 12) }, (_, i) => {
    const at = complete + 16 + 12 * i
    return { from: font.readUInt32BE(at), to: font.readUInt32BE(at + 4), glyph: font.readUInt32BE(at + 8) }
  })
  return (character) => {
    const code = character.codePointAt(0)
    const run = runs.find(({ from, to }) => code >= from && code <= to)
    return run ? run.glyph + code - run.from : 0
  }
}

/** The 1 of Noto Serif SC is narrow and columns of accounts would waver: every figure gets the widest one's room and stands in its middle. */
function evenFigures(font) {
  const { head, hmtx, loca, glyf } = tables(font)
  const longAddresses = font.readInt16BE(head + 50) === 1
  const figures = [...'0123456789'].map(glyphFinder(font))
  const room = (glyph) => hmtx + 4 * glyph
  const widest = Math.max(...figures.map((glyph) => font.readUInt16BE(room(glyph))))
  for (const glyph of figures) {
    const shift = Math.floor((widest - font.readUInt16BE(room(glyph))) / 2)
    font.writeUInt16BE(widest, room(glyph))
    if (shift < 2) continue // a thousandth of a letter, which nobody sees
    font.writeInt16BE(font.readInt16BE(room(glyph) + 2) + shift, room(glyph) + 2)
    moveOutline(font, glyf + (longAddresses ? font.readUInt32BE(loca + 4 * glyph) : 2 * font.readUInt16BE(loca + 2 * glyph)), shift)
  }
  return font
}

/** An outline is one place and steps from there: whoever moves the first point moves them all. */
function moveOutline(font, outline, shift) {
  const contours = font.readInt16BE(outline)
  for (const edge of [2, 6]) font.writeInt16BE(font.readInt16BE(outline + edge) + shift, outline + edge)
  const lastPoint = outline + 8 + 2 * contours
  const flags = lastPoint + 4 + font.readUInt16BE(lastPoint + 2)
  let at = flags
  for (let points = font.readUInt16BE(lastPoint) + 1; points > 0; points--) {
    if (font[at] & 8) points -= font[++at] // the flag counts for as many points more
    at++
  }
  const oneByte = font[flags] & 2
  const positiveOrNone = font[flags] & 16
  if (oneByte && positiveOrNone && font[at] + shift < 256) font[at] += shift
  else if (!oneByte && !positiveOrNone) font.writeInt16BE(font.readInt16BE(at) + shift, at)
  else throw new Error('the first point of a figure has no room for its new place')
}
