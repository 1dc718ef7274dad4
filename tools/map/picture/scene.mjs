// What is painted: which lands are lit, where they lie, and what must stay free for the names.
import { placeNameBox } from '../../../www/realm/map/naming.ts'
import { dice, noiseFrom } from '../chance.mjs'
import { HEIGHT, WIDTH } from '../grid.mjs'
import { areaOf, lineText, outlinesOf } from '../land/outlines.mjs'
import { CITY_NAMES, LAND_NAMES, provinceNames } from '../names/anchors.mjs'
import { COLOURS, isJurchen, isRealm, REGIONS } from '../tables.mjs'
import { shores, stretched } from './edge.mjs'

const QING = '后金'

/** `held`: provinces and lands in the hands of the Qing. The light has gone out over them. */
export function sceneOf(land, regions, held = []) {
  const outlines = outlinesOf(land)
  const visible = (polygons) => polygons.filter((polygon) => areaOf(polygon[0]) > 1.5)
  const shape = (counts) => {
    const polygons = visible(outlines.merged(counts))
    return { fill: stretched(polygons), line: shores(polygons) }
  }
  const isLitRegion = (index) => isRealm(REGIONS[index]) && !held.includes(REGIONS[index].name)
  const isHeld = (index) => masterOf(REGIONS[index], held) === QING
  const isOneLand = (a, b) => isJurchen(REGIONS[a]) && isJurchen(REGIONS[b])
  const line = (between) => lineText(outlines.lines((a, b) => a > 0 && b > 0 && a !== b && between(a, b)))

  const regionAt = (x, y) => {
    const column = Math.round(x)
    const row = Math.round(y)
    return column < 0 || row < 0 || column >= WIDTH || row >= HEIGHT ? 0 : land.regionAt[row * WIDTH + column]
  }
  const names = [...provinceNames(regions), ...CITY_NAMES, ...LAND_NAMES].map((name) => placeNameBox(name, 1.35))
  return {
    roll: dice(77),
    noise: noiseFrom(77),
    coast: shape(() => true),
    wilderness: shape((region) => region === 0),
    lit: shape(isLitRegion),
    provinces: REGIONS.filter((region) => isRealm(region)).map((region) => ({
      ...region,
      ...shape((index) => index === region.index),
      isLit: isLitRegion(region.index),
    })),
    lands: landsAbroad(held).map((group) => ({ ...group, ...shape((index) => group.regions.includes(index)) })),
    borders: {
      provinces: line((a, b) => isLitRegion(a) && isLitRegion(b)),
      lost: line((a, b) => isHeld(a) && isHeld(b) && !isOneLand(a, b)),
      lit: line((a, b) => isLitRegion(a) !== isLitRegion(b)),
      abroad: line((a, b) => !isLitRegion(a) && !isLitRegion(b) && !(isHeld(a) && isHeld(b))),
    },
    regionAt,
    isLit: (x, y) => isLitRegion(regionAt(x, y) || -1),
    isLand: (x, y) => regionAt(x, y) > 0 || land.wild[Math.round(y) * WIDTH + Math.round(x)] > 0,
    isWild: (x, y) => land.wild[Math.round(y) * WIDTH + Math.round(x)] > 0,
    isNamed: (x, y, width, height) =>
      names.some(([left, top, right, bottom]) => x + width > left && x - width < right && y > top && y - height < bottom),
  }
}
const masterOf = (region, held) => (isJurchen(region) || held.includes(region.name) ? QING : region.name)

/** Lands that are not lit, those of one master together. */
function landsAbroad(held) {
  const groups = new Map()
  for (const region of REGIONS.slice(1)) {
    const master = masterOf(region, held)
    if (isRealm(region) && master !== QING) continue
    if (!groups.has(master)) groups.set(master, { master, colour: COLOURS.abroad[master], regions: [] })
    groups.get(master).regions.push(region.index)
  }
  return [...groups.values()]
}
