// Which region may own a pixel, and at what toll. Modern provinces give the shapes, the regions' boxes their limits; along
// a box the limit wavers, so that a cut by it looks like a border.

import { noiseFrom } from '../chance.mjs'
import { HEIGHT, isInside, PIXELS, WIDTH } from '../grid.mjs'
import { GROWTH, ISLANDS, OWNERS, REGIONS, regionCalled } from '../tables.mjs'

const HOME = 1
const AWAY = 2.2
const STRAY = 3 // nobody at home can reach the pixel: whichever neighbour's box does may have it
const noise = noiseFrom(1627)

/** `unitAt`: number of the modern unit (its place in `modern`, from 1) at each pixel; `islandAt`: region of an island there. */
export function claimsOn(modern, unitAt, islandAt) {
  const owners = modern.map(({ code, country }) =>
    (OWNERS[code] ?? OWNERS[country] ?? []).map((name, i) => ({
      region: regionCalled(name.replace('=', '')),
      toll: i === 0 || name[0] === '=' ? HOME : AWAY,
    })),
  )
  const limits = REGIONS.map((region) => region && waveringLimits(region))
  const islandLands = new Set(ISLANDS.map((land) => land.region))

  const reaches = (region, x, y) => {
    const [left, top, right, bottom] = limits[region.index]
    return x >= left[y] && x <= right[y] && y >= top[x] && y <= bottom[x]
  }
  const tollFor = (region, x, y) => {
    const pixel = y * WIDTH + x
    if (islandAt[pixel]) return islandAt[pixel] === region.index ? HOME : 0
    if (!unitAt[pixel] || !reaches(region, x, y)) return 0
    const own = owners[unitAt[pixel] - 1]
    const claim = own.find((owner) => owner.region === region)
    if (claim) return claim.toll
    if (modern[unitAt[pixel] - 1].country === 'RU' || islandLands.has(region.name)) return 0
    return own.some((owner) => reaches(owner.region, x, y)) ? 0 : STRAY
  }
  // asked for millions of times while the lands grow: worked out once, a region at a time
  const known = REGIONS.map((region) => {
    if (!region) return null
    const tolls = new Float32Array(PIXELS)
    for (let y = region.own[1]; y <= region.own[3]; y++)
      for (let x = region.own[0]; x <= region.own[2]; x++) tolls[y * WIDTH + x] = tollFor(region, x, y)
    return tolls
  })
  return {
    toll: (region, pixel) => known[region][pixel],
    mayOwn: (region, x, y) => isInside(x, y) && known[region][y * WIDTH + x] > 0,
  }
}

function waveringLimits({ index, name, own: box }) {
  const waver = GROWTH.waver[name] ?? 7
  const [west, north, east, south] = Array.isArray(waver) ? waver : [waver, waver, waver, waver]
  const inwards = (depth, along, side) => {
    const bays = 0.45 + 0.5 * noise(along / (depth > 20 ? 130 : 75), index * 7.3 + side)
    const creeks = 0.12 * noise(along / 19, index * 3.1 + side)
    return Math.max(0, depth * bays + Math.min(depth, 16) * creeks)
  }
  const down = Array.from({ length: HEIGHT }, (_, y) => y)
  const across = Array.from({ length: WIDTH }, (_, x) => x)
  return [
    down.map((y) => box[0] + (box[0] > 0 ? inwards(west, y, 1) : 0)),
    across.map((x) => box[1] + inwards(north, x, 3)),
    down.map((y) => box[2] - inwards(east, y, 2)),
    across.map((x) => box[3] - (box[3] < HEIGHT - 1 ? inwards(south, x, 4) : 0)),
  ]
}
