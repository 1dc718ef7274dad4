// Where the towns stand on this map: at their true place, but never so close that a prefecture would vanish.

import { dice } from '../chance.mjs'
import { HEIGHT, PIXELS, pieces, WIDTH } from '../grid.mjs'
import { GROWTH, regionCalled, SEATS } from '../tables.mjs'
import { project } from './projection.mjs'

/**
 * In pixels, the distance below which two seats push each other away.
 */
const APART = 10.5
/**
 * If `least` is above `most`, `least` wins.
 */
const between = (value, least, most) => Math.max(least, Math.min(most, value))

/**
 * This order is shared by PARENTS, the seats and the unit numbers of the growth.
 */
export const NAMES = Object.keys(SEATS)
export const PARENTS = NAMES.map((name) => regionCalled(SEATS[name].parent))

/** One point for each name of NAMES. */
export function placeSeats(claims, unitAt, islandAt, placeTown) {
  const snap = snapper(claims, unitAt, islandAt)
  const trueSeats = NAMES.map((name, i) => trueSeat(name, PARENTS[i], placeTown))
  const seats = trueSeats.map((seat) => [...seat])
  const roll = dice(1628)
  // Seats are pushed apart, drawn 3% of the way back to their true place, then snapped to land.
  // Snapping comes last because the other two moves know nothing of coasts or regions. A seat 10
  // pixels off is drawn back by 0.3.
  for (let round = 0; round < 60; round++) {
    pushApart(seats, roll)
    seats.forEach((seat, i) => {
      const pulled = seat.map((value, k) => value + (trueSeats[i][k] - value) * 0.03)
      seats[i] = snap(pulled, PARENTS[i].index)
    })
  }
  return { seats, snap }
}

/**
 * A fixed place goes first, then squeezing, then the land's own fitting of its islands, and last
 * the plain projection. Whichever is used, the seat is held 6 pixels inside the region's box.
 */
function trueSeat(name, { name: land, box }, placeTown) {
  const { lon, lat } = SEATS[name]
  const fixed = GROWTH.seatsAt[name]
  const place = fixed ?? (GROWTH.squeezedInto[land] ? squeezed(land, lon, lat) : (placeTown.get(land) ?? project)([lon, lat]))
  return [between(place[0], box[0] + 6, box[2] - 6), between(place[1], box[1] + 6, box[3] - 6)]
}
/** Lands of which the map shows only a corner keep their provinces' order from west to east and north to south. */
function squeezed(land, longitude, latitude) {
  // Shares run from 0 to 1 between the land's outermost towns: with longitudes from 100 to 110, a
  // town at 105 lands midway between left and right. Latitude counts up from the bottom, as y
  // grows downwards.
  const [left, top, right, bottom] = GROWTH.squeezedInto[land]
  const towns = Object.values(SEATS).filter((seat) => seat.parent === land)
  const share = (value, values) => (value - Math.min(...values)) / (Math.max(...values) - Math.min(...values))
  return [
    left +
      (right - left) *
        share(
          longitude,
          towns.map((town) => town.lon),
        ),
    bottom -
      (bottom - top) *
        share(
          latitude,
          towns.map((town) => town.lat),
        ),
  ]
}

/**
 * Pairs are moved one after another, so later pairs already see the new places.
 */
function pushApart(seats, roll) {
  for (let i = 0; i < seats.length; i++) {
    for (let j = i + 1; j < seats.length; j++) {
      let x = seats[j][0] - seats[i][0]
      let y = seats[j][1] - seats[i][1]
      let distance = Math.hypot(x, y)
      if (distance >= APART) continue
      // Seats on the same spot have no direction to part in and would divide by almost zero, so a
      // random one is rolled.
      if (distance < 0.01) {
        x = roll() - 0.5
        y = roll() - 0.5
        distance = Math.hypot(x, y)
      }
      // Each seat takes 30% of the missing distance: at 5.5 apart 5 are missing, each moves 1.5,
      // and the gap becomes 8.5.
      const push = ((APART - distance) / distance) * 0.3
      seats[i] = [seats[i][0] - x * push, seats[i][1] - y * push]
      seats[j] = [seats[j][0] + x * push, seats[j][1] + y * push]
    }
  }
}

/** Moves a point to the nearest pixel its region may own; islets off the coast are too small to hold a prefecture. */
function snapper(claims, unitAt, islandAt) {
  // Size of the mainland piece that each pixel belongs to, worked out once because `fits` is asked
  // so often.
  const pieceSize = new Int32Array(PIXELS)
  for (const piece of pieces((pixel) => unitAt[pixel] > 0)) for (const pixel of piece) pieceSize[pixel] = piece.length

  const fits = (x, y, region) => {
    // Has to come first: it keeps the pixel number below within the map, and seats two pixels off
    // its edge.
    if (x < 2 || y < 2 || x > WIDTH - 3 || y > HEIGHT - 3) return false
    const pixel = y * WIDTH + x
    return claims.toll(region, pixel) > 0 && (islandAt[pixel] > 0 || pieceSize[pixel] > 150)
  }
  // A point that already fits keeps its fractions; a moved one gets whole numbers. If nothing fits
  // within 69 pixels the point comes back unchanged, so callers cannot count on owned land.
  return (point, region) => {
    const x = Math.round(point[0])
    const y = Math.round(point[1])
    if (fits(x, y, region)) return point
    for (let ring = 1; ring < 70; ring++) {
      // The search ends at the first square with a fitting place, and distances are compared
      // within that square only.
      const near = squareAround(x, y, ring).filter((place) => fits(...place, region))
      const away = ([a, b]) => (a - x) ** 2 + (b - y) ** 2
      if (near.length) return near.reduce((best, place) => (away(place) < away(best) ? place : best))
    }
    return point
  }
}
/**
 * The corners come twice, which does not matter when looking for the nearest.
 */
function squareAround(x, y, ring) {
  const places = []
  for (let k = -ring; k <= ring; k++) places.push([x + k, y - ring], [x + k, y + ring], [x - ring, y + k], [x + ring, y + k])
  return places
}
/**
 * Each coordinate is rounded before y is multiplied, or a fraction of a row would shift the
 * column. `snapper` rounds alike, so this is the pixel it tested.
 */
export const pixelAt = ([x, y]) => Math.round(y) * WIDTH + Math.round(x)
