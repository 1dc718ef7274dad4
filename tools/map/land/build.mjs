// The land itself: to which prefecture and region every pixel of the map belongs.
import { columnOf, isInside, PIXELS, rowOf, WIDTH } from '../grid.mjs'
import { claimsOn } from './claims.mjs'
import { growPrefectures } from './growth.mjs'
import { shapeIslands } from './islands.mjs'
import { shareLeftovers } from './leftovers.mjs'
import { centreOf } from './modern.mjs'
import { numberPicture, ringPath } from './number-picture.mjs'
import { project } from './projection.mjs'
import { placeSeats } from './seats.mjs'
import { tidy } from './tidying.mjs'

const ISLAND_COUNTRIES = ['PH', 'ID', 'BN', 'TL', 'LK', 'TW', 'JP', 'PW', 'GU', 'MP']

/**
 * `units`: name (null for a land without prefectures) and region of each. `unitAt`: the unit of each pixel, -1 for none.
 * `regionAt`: the same for regions, 0 for none. `wild`: land that belongs to nobody. `seats`: one point for each prefecture.
 */
export function buildLand(modern) {
  const islands = shapeIslands(modern)
  const islandAt = numberPicture(islands.rings.map(([region, ring]) => [region, ringPath(ring)]))
  const ground = numberPicture(mainland(modern, islands.used))
  cutStraits(ground, islandAt)

  const claims = claimsOn(modern, ground, islandAt)
  const grown = growPrefectures(placeSeats(claims, ground, islandAt, islands.placeTown), claims)
  const land = { ...grown, ground, islandAt, placeTown: (parent, town) => (islands.placeTown.get(parent) ?? project)(town) }
  land.wild = shareLeftovers(land, claims)
  tidy(land, claims)
  land.regionAt = Uint8Array.from(land.unitAt, (unit) => (unit < 0 ? 0 : land.units[unit].region))
  return land
}

function mainland(modern, used) {
  return modern.flatMap(({ country, polygons }, i) => {
    if (ISLAND_COUNTRIES.includes(country)) return []
    const kept = polygons.filter((polygon) => !used.has(polygon) && !(country === 'MY' && centreOf(polygon[0])[0] > 106))
    return kept.length
      ? [
          [
            i + 1,
            kept
              .flat()
              .map((ring) => ringPath(ring.map(project)))
              .join(''),
          ],
        ]
      : []
  })
}

/** Two pixels of water around every island, or it would grow together with the coast. */
function cutStraits(ground, islandAt) {
  for (let pixel = 0; pixel < PIXELS; pixel++) {
    if (!islandAt[pixel]) continue
    for (let down = -2; down <= 2; down++) {
      for (let right = -2; right <= 2; right++) {
        if (isInside(columnOf(pixel) + right, rowOf(pixel) + down)) ground[pixel + right + down * WIDTH] = 0
      }
    }
  }
}
