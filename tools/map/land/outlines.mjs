// Outlines of prefectures, regions and coasts. They are made of shared arcs, so neighbours meet without gaps; the steps of
// the pixels are taken out of each arc, never out of a whole ring.
import * as topojson from 'topojson-client'
import { topology } from 'topojson-server'
import { presimplify, simplify } from 'topojson-simplify'
import { columnOf, edgeNeighbours, HEIGHT, pieces, rowOf, WIDTH } from '../grid.mjs'

const CORNERS = WIDTH + 1 // corners in a row

/** `detail` 1 keeps every bend worth half a pixel; less detail on arcs that `isPlain` accepts (given the regions beside it). */
export function outlinesOf(land, isPlain = () => false, plainness = 1) {
  const all = simplified(land, isPlain, plainness)
  const shapes = all.objects.units.geometries
  const regionOf = (unit) => land.units[unit]?.region ?? 0 // the wilderness is one unit more
  const merged = (counts) =>
    topojson.merge(
      all,
      shapes.filter((shape) => counts(regionOf(shape.id))),
    ).coordinates
  return {
    /** polygons (lists of rings) of everything whose region `counts`, melted into one */
    merged,
    /** lines between two lands for which `between(region, region)` holds, each once */
    lines: (between) => topojson.mesh(all, all.objects.units, (a, b) => a !== b && between(regionOf(a.id), regionOf(b.id))).coordinates,
  }
}

/**
 * One ring for each prefecture, the one around its seat. Shared lines are kept once: a ring lists the places of its lines,
 * ~place for one that is walked backwards.
 */
export function prefectureNet(land, isPlain, plainness) {
  const all = simplified(land, isPlain, plainness)
  const shapes = new Map(all.objects.units.geometries.map((shape) => [shape.id, shape]))
  const lines = []
  const placeOf = new Map()
  const keep = (arc) => {
    const own = arc < 0 ? ~arc : arc
    if (!placeOf.has(own)) placeOf.set(own, lines.push(all.arcs[own]) - 1)
    return arc < 0 ? ~placeOf.get(own) : placeOf.get(own)
  }
  const rings = land.seats.map((seat, unit) => {
    const outer = shapes
      .get(unit)
      .arcs.map((polygon) => ({ arcs: polygon[0], ring: topojson.feature(all, { type: 'Polygon', arcs: [polygon[0]] }).geometry.coordinates[0] }))
    outer.sort((a, b) => areaOf(b.ring) - areaOf(a.ring))
    const { arcs, ring } = outer.find((piece) => areaOf(piece.ring) > 60 && isInRing(piece.ring, seat)) ?? outer[0]
    return { ring, lines: arcs.map(keep) }
  })
  return { lines, rings }
}

const DETAIL = 0.45
function simplified(land, isPlain, plainness) {
  const weighed = presimplify(structuredClone(arcsOf(land, land.units.length)))
  const beside = weighed.arcs.map(() => new Set())
  for (const shape of weighed.objects.units.geometries) {
    for (const arc of shape.arcs.flat(2)) beside[arc < 0 ? ~arc : arc].add(land.units[shape.id]?.region ?? 0)
  }
  weighed.arcs.forEach((arc, i) => {
    if (isPlain([...beside[i]])) for (const point of arc) point[2] /= plainness
  })
  return simplify(weighed, DETAIL)
}

let traced // the arcs of one land, needed at several levels of detail
function arcsOf(land, wilderness) {
  if (traced?.land === land) return traced.arcs
  const unitAt = (pixel) => (land.unitAt[pixel] < 0 && land.wild[pixel] ? wilderness : land.unitAt[pixel])
  const polygons = new Map()
  for (const piece of pieces(
    (pixel) => unitAt(pixel) >= 0,
    (a, b) => unitAt(a) === unitAt(b),
  )) {
    if (piece.length < 5) continue
    const unit = unitAt(piece[0])
    if (!polygons.has(unit)) polygons.set(unit, [])
    polygons.get(unit).push(ringsAround(piece))
  }
  const features = [...polygons]
    .sort(([a], [b]) => a - b)
    .map(([id, coordinates]) => ({ type: 'Feature', id, geometry: { type: 'MultiPolygon', coordinates } }))
  const raw = topology({ units: { type: 'FeatureCollection', features } })
  traced = { land, arcs: { ...raw, arcs: raw.arcs.map(withoutSteps) } }
  return traced.arcs
}

/** Walks along the pixel edges with the piece on the right hand. Where two pixels touch only at a corner it turns right. */
function ringsAround(piece) {
  const inside = new Set(piece)
  const edges = new Map()
  const edge = (from, to) => edges.set(from, [...(edges.get(from) ?? []), to])
  for (const pixel of piece) {
    const corner = rowOf(pixel) * CORNERS + columnOf(pixel)
    const near = new Set(edgeNeighbours(pixel).filter((other) => inside.has(other)))
    if (!near.has(pixel - WIDTH)) edge(corner, corner + 1)
    if (!near.has(pixel + 1)) edge(corner + 1, corner + 1 + CORNERS)
    if (!near.has(pixel + WIDTH)) edge(corner + 1 + CORNERS, corner + CORNERS)
    if (!near.has(pixel - 1)) edge(corner + CORNERS, corner)
  }
  const rightOf = new Map([
    [1, CORNERS],
    [CORNERS, -1],
    [-1, -CORNERS],
    [-CORNERS, 1],
  ])
  const rings = []
  for (const start of edges.keys()) {
    while (edges.get(start).length) {
      const ring = [start]
      let last = start
      let here = edges.get(start).pop()
      while (here !== start) {
        ring.push(here)
        const ways = edges.get(here)
        const next = ways.splice(Math.max(0, ways.indexOf(here + rightOf.get(here - last))), 1)[0]
        last = here
        here = next
      }
      ring.push(start)
      rings.push(ring.map((corner) => [corner % CORNERS, Math.floor(corner / CORNERS)]))
    }
  }
  return rings.sort((a, b) => areaOf(b) - areaOf(a))
}
export function areaOf(ring) {
  let twice = 0
  for (let i = 1; i < ring.length; i++) twice += ring[i - 1][0] * ring[i][1] - ring[i][0] * ring[i - 1][1]
  return Math.abs(twice / 2)
}

/** Every point moves halfway to the middle of its neighbours, three times; the arc's ends and the map's edge stay. */
function withoutSteps(arc) {
  const isRing = String(arc[0]) === String(arc[arc.length - 1])
  const count = arc.length - (isRing ? 1 : 0)
  if (count < 4) return arc
  const stays = (i) => (!isRing && (i === 0 || i === count - 1)) || arc[i][0] % WIDTH === 0 || arc[i][1] % HEIGHT === 0
  let points = arc.slice(0, count)
  for (let pass = 0; pass < 3; pass++) {
    points = points.map((point, i) => {
      if (stays(i)) return point
      const before = points[(i - 1 + count) % count]
      const after = points[(i + 1) % count]
      return [0, 1].map((k) => point[k] / 2 + (before[k] + after[k]) / 4)
    })
  }
  return isRing ? [...points, points[0]] : points
}

const number = (value) => String(Math.round(value * 10) / 10)
const pathThrough = (points) => `M${points.map((point) => point.map(number).join(',')).join('L')}`
export const ringText = (ring) => `${pathThrough(ring.slice(0, -1))}Z`
export const lineText = (lines) => lines.map(pathThrough).join('')

/** Specks too small to be seen are left out: at least `least` pixels on the longer side. */
export const polygonText = (polygons, least = 2.5) =>
  polygons
    .flat()
    .filter((ring) => ring.length > 3 && extentOf(ring) >= least)
    .map(ringText)
    .join('')
function extentOf(ring) {
  const span = (k) => Math.max(...ring.map((point) => point[k])) - Math.min(...ring.map((point) => point[k]))
  return Math.max(span(0), span(1))
}

export function isInRing(ring, [x, y]) {
  let inside = false
  for (let i = 0, j = ring.length - 1; i < ring.length; j = i++) {
    const [a, b] = [ring[i], ring[j]]
    if (a[1] > y !== b[1] > y && x < ((b[0] - a[0]) * (y - a[1])) / (b[1] - a[1]) + a[0]) inside = !inside
  }
  return inside
}
