// What the game needs to know of the land: outlines, borders, names' places and the rows for its hit test.
import { borderLine } from './land/borders.mjs'
import { lineText, outlinesOf, polygonText, prefectureNet } from './land/outlines.mjs'
import { NAMES } from './land/seats.mjs'
import { anchorProvinces, CITY_NAMES, LAND_NAMES, provinceNames } from './names/anchors.mjs'
import { roomForSeats } from './names/seat-room.mjs'
import { isJurchen, isRealm, REGIONS, TOWNS } from './tables.mjs'

const byName = (entries) => Object.fromEntries(entries)
const isAbroad = (regions) => !regions.some((region) => isRealm(REGIONS[region]))
const LESS_DETAIL = 8 // on coasts and borders abroad

export function regionsOf(land) {
  const anchors = anchorProvinces(land.regionAt)
  return REGIONS.slice(1).map(({ index, name, kind, box, anchor }) => ({ index, name, kind, box, anchor: anchor ?? anchors[name] }))
}

export function regionShapes(land) {
  const outlines = outlinesOf(land, isAbroad, LESS_DETAIL)
  const paths = (kind) =>
    byName(
      REGIONS.filter((region) => region?.kind === kind).map(({ name, index }) => [name, polygonText(outlines.merged((region) => region === index))]),
    )
  const isInner = (a, b) => isRealm(REGIONS[a]) && isRealm(REGIONS[b])
  const isOneLand = (a, b) => isJurchen(REGIONS[a]) && isJurchen(REGIONS[b])
  return {
    PROV_PATHS: paths('prov'),
    FOREIGN_PATHS: paths('foreign'),
    WILDERNESS: polygonText(outlines.merged((region) => region === 0)),
    PROV_BORDER_D: borderLine(land.regionAt, isInner),
    NAT_BORDER_D: borderLine(land.regionAt, (a, b) => !isInner(a, b) && !isOneLand(a, b)),
    rows: runs(land.regionAt),
  }
}
/** A letter for each region (A is none), then how many pixels it holds: row after row, from the top left. */
function runs(regionAt) {
  const letters = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuv'
  let text = ''
  for (let start = 0, end = 0; start < regionAt.length; start = end) {
    while (regionAt[end] === regionAt[start]) end++
    text += letters[regionAt[start]] + (end - start)
  }
  return text
}

export function prefectureShapes(land, regions) {
  const { lines, rings } = prefectureNet(land, isAbroad, LESS_DETAIL)
  const standing = [...provinceNames(regions), ...LAND_NAMES, ...CITY_NAMES]
  const seats = roomForSeats(
    land.seats,
    rings.map(({ ring }) => ring),
    standing,
  )
  const towns = Object.entries(TOWNS).map(([name, { parent, lon, lat }]) => [name, land.placeTown(parent, [lon, lat]).map(Math.round)])
  return {
    net: lineText(lines),
    rings: byName(rings.map((ring, i) => [NAMES[i], ring.lines])),
    FU_SEED: byName(seats.map(({ name, at }) => [name, at])),
    FU_MARKERS: byName(towns),
  }
}
