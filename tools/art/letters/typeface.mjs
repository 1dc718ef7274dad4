import { readFileSync } from 'node:fs'
import subsetFont from 'subset-font'

// What the cutting itself cannot do: know which characters a face has, and set its figures to one width.

const FIGURES = '0123456789'
/** upright columns, and the half width of marks at a line's edge */
const FEATURES = ['vert', 'vrt2', 'halt', 'vhal', 'chws', 'vchw']

const bytesOf = (path) => readFileSync(new URL(`../node_modules/${path}`, import.meta.url))

function tables(font) {
  const found = {}
  for (let i = 0; i < font.readUInt16BE(4); i++) {
    const at = 12 + 16 * i
    found[font.toString('latin1', at, at + 4)] = font.readUInt32BE(at + 8)
  }
  return found
}

/** character code → glyph, for the codes that one asks for */
function glyphs(font) {
  const cmap = tables(font).cmap
  const maps = Array.from({ length: font.readUInt16BE(cmap + 2) }, (_, i) => cmap + font.readUInt32BE(cmap + 8 + 8 * i))
  const map = maps.find((at) => font.readUInt16BE(at) === 12)
  if (map === undefined) throw new Error('this face has no map of all its characters')
  const groups = Array.from({ length: font.readUInt32BE(map + 12) }, (_, i) => [0, 4, 8].map((n) => font.readUInt32BE(map + 16 + 12 * i + n)))
  return (code) => {
    const group = groups.find(([from, to]) => code >= from && code <= to)
    return group ? group[2] + code - group[0] : 0
  }
}

/** The 1 of Noto Serif SC is narrow, and columns of accounts would waver: each figure moves to the middle of the widest one's room. */
function evenFigures(font) {
  const { head, hmtx, loca, glyf } = tables(font)
  const glyphOf = glyphs(font)
  const long = font.readInt16BE(head + 50) === 1
  const figures = [...FIGURES].map((figure) => {
    const glyph = glyphOf(figure.codePointAt(0))
    const outline = glyf + (long ? font.readUInt32BE(loca + 4 * glyph) : 2 * font.readUInt16BE(loca + 2 * glyph))
    return { metrics: hmtx + 4 * glyph, outline }
  })
  const widest = Math.max(...figures.map(({ metrics }) => font.readUInt16BE(metrics)))
  for (const { metrics, outline } of figures) {
    const shift = Math.floor((widest - font.readUInt16BE(metrics)) / 2)
    font.writeUInt16BE(widest, metrics)
    font.writeInt16BE(font.readInt16BE(metrics + 2) + shift, metrics + 2)
    moveOutline(font, outline, shift)
  }
  return font
}

/** All points but the first are written as steps from the one before, so moving the first one moves them all. */
function moveOutline(font, outline, shift) {
  const [ON_ONE_BYTE, POSITIVE_OR_SAME] = [2, 16]
  const contours = font.readInt16BE(outline)
  for (const edge of [2, 6]) font.writeInt16BE(font.readInt16BE(outline + edge) + shift, outline + edge)
  const lastPoint = outline + 8 + 2 * contours
  let at = lastPoint + 4 + font.readUInt16BE(lastPoint + 2)
  const first = font[at]
  for (let points = font.readUInt16BE(lastPoint) + 1; points > 0; points--) {
    const repeats = font[at] & 8 ? font[++at] : 0
    points -= repeats
    at++
  }
  if (!(first & ON_ONE_BYTE) && !(first & POSITIVE_OR_SAME)) font.writeInt16BE(font.readInt16BE(at) + shift, at)
  else if (first & ON_ONE_BYTE && first & POSITIVE_OR_SAME && font[at] + shift < 256) font[at] += shift
  else throw new Error('a figure whose first point cannot be moved in its place')
}

const opened = new Map()
/** a whole face from the packages, as TrueType; figures of one width if it is a text face */
export async function open(path) {
  if (!opened.has(path)) {
    const font = path.endsWith('.ttf') ? evenFigures(bytesOf(path)) : bytesOf(path)
    opened.set(path, font)
  }
  return opened.get(path)
}

export const cut = async (path, characters) => subsetFont(await open(path), characters.join(''), { targetFormat: 'woff2', keepFeatures: FEATURES })

/** tells of a character whether the face lacks it */
export async function lacking(path) {
  const font = await open(path)
  const glyphOf = glyphs(path.endsWith('.ttf') ? font : await subsetFont(font, undefined, { keepAllGlyphs: true, targetFormat: 'truetype' }))
  return (character) => !glyphOf(character.codePointAt(0))
}
