// Lands made of islands. Some stand where the old picture wants them, not where they are, so each is shaped from real
// islands and then fitted into its region's box.
import { GROWTH, ISLANDS, regionCalled, SEATS } from '../tables.mjs'
import { centreOf } from './modern.mjs'
import { project } from './projection.mjs'

const boundsOf = (points) => {
  const xs = points.map((point) => point[0])
  const ys = points.map((point) => point[1])
  return [Math.min(...xs), Math.min(...ys), Math.max(...xs), Math.max(...ys)]
}
const between = (value, least, most) => Math.max(least, Math.min(most, value))
/**
 * Nine points 0.7 radians apart end at 5.6, short of a full turn, so the first is not repeated;
 * `ringPath` closes the ring.
 */
const islet = (x, y, radius) =>
  Array.from({ length: 9 }, (_, k) => [x + radius * 1.15 * Math.cos(k * 0.7) * (1 + 0.12 * Math.sin(k * 2)), y + radius * Math.sin(k * 0.7 + 0.2)])

/** The rings of all islands with their region's index, the modern polygons used up, and how each land's towns are placed. */
export function shapeIslands(modern) {
  const rings = []
  const used = new Set()
  const placeTown = new Map()
  for (const land of ISLANDS) {
    const region = regionCalled(land.region)
    const box = land.fit ?? region.box
    // Latitude is turned round because y grows downwards. The scale matters although the shapes
    // are fitted later, as `least` is measured in these units.
    const toPixels = land.plain ? ([longitude, latitude]) => [longitude * 16, latitude * -20] : project
    const shapes = []
    for (const polygon of polygonsOf(land, modern)) {
      // Marked before the size is tested, so that a polygon too small to be drawn here is still
      // kept out of the mainland. The set holds the very arrays of `modern`, not copies.
      used.add(polygon)
      const shape = clipped(polygon[0], land.clip).map(toPixels)
      const [left, top, right, bottom] = boundsOf(shape)
      if (Math.max(right - left, bottom - top) >= land.least) shapes.push(enlarged(shape, land.grow ?? 1))
    }
    // Bounds are taken over all shapes together, after enlarging, so the islands of a land keep
    // their places relative to each other.
    const [left, top, right, bottom] = boundsOf(shapes.flat())
    // The box includes its last pixel, hence the 1: a box from 10 to 19 is 10 pixels wide, and a
    // shape 40 wide is scaled by 0.25. Width and height are scaled apart, so proportions may
    // change.
    const wide = (box[2] + 1 - box[0]) / (right - left)
    const high = (box[3] + 1 - box[1]) / (bottom - top)
    const fit = ([x, y]) => [box[0] + (x - left) * wide, box[1] + (y - top) * high]
    for (const shape of shapes) rings.push([region.index, shape.map(fit)])
    // Islets are given in map pixels already and do not go through `fit`.
    for (const [x, y, radius] of land.islets ?? []) rings.push([region.index, islet(x, y, radius)])
    // Towns go through the same `fit` as the coast, or they would miss their islands. In a plain
    // land every town gets the middle of the box.
    placeTown.set(land.region, land.plain ? () => [(box[0] + box[2]) / 2, (box[1] + box[3]) / 2] : (town) => fit(project(town)))
  }
  for (const [name, radius] of Object.entries(GROWTH.isletsOfSeats)) {
    rings.push([regionCalled(SEATS[name].parent).index, islet(...GROWTH.seatsAt[name], radius)])
  }
  for (const [name, x, y, radius] of GROWTH.isletsOfLands) rings.push([regionCalled(name).index, islet(x, y, radius)])
  return { rings, used, placeTown }
}

/**
 * A polygon is taken whole or not at all, by whether the mean of its outer ring's points lies in
 * one of the windows.
 */
function polygonsOf(land, modern) {
  const units = modern.filter((unit) => land.countries?.includes(unit.country) || land.codes?.includes(unit.code))
  return units
    .flatMap((unit) => unit.polygons)
    .filter((polygon) => {
      const [longitude, latitude] = centreOf(polygon[0])
      return land.windows.some(([west, south, east, north]) => longitude >= west && longitude <= east && latitude >= south && latitude <= north)
    })
}
/**
 * Points outside are moved onto the edge of `clip`, not dropped, so the ring keeps its number of
 * points. It works in degrees, before the projection.
 */
const clipped = (ring, clip) => (clip ? ring.map(([x, y]) => [between(x, clip[0], clip[2]), between(y, clip[1], clip[3])]) : ring)
function enlarged(ring, factor) {
  const [x, y] = centreOf(ring)
  return ring.map((point) => [x + (point[0] - x) * factor, y + (point[1] - y) * factor])
}
