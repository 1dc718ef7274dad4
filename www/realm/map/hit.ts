import { MAP_H, MAP_W } from './geometry/map-space'
import { regionMask } from './geometry/region-shapes'
import { REGIONS, type Region } from './geometry/regions'
import type { Point } from './naming'

// Which land a point of the map belongs to.

/** on the screen: so near a coast the finger means the land */
const COAST = 8
/** Lands of small islands take taps from the open sea around their box, so many map pixels far, where no other coast is nearer. */
const SNAP_EXTRA: Readonly<Record<string, number>> = {
  琉球: 64,
  苦夷: 40,
  台湾: 34,
  满剌加: 30,
  苏门答腊: 30,
  爪哇: 30,
  渤泥: 30,
  丹老: 30,
  琼州: 30,
}
const ISLANDS = REGIONS.filter(({ name }) => name in SNAP_EXTRA)

let mask: Uint8Array | null = null
/** Worked out once, at leisure or with the first question; false when it stands already. */
export function readMask(): boolean {
  if (mask) return false
  mask = regionMask()
  return true
}
function indexAt(x: number, y: number): number {
  if (!mask) readMask()
  return x >= 0 && x < MAP_W && y >= 0 && y < MAP_H ? mask![Math.floor(y) * MAP_W + Math.floor(x)]! : 0
}
/** the land at this very point; nothing at sea */
export const groundAt = ([x, y]: Point): Region | undefined => REGIONS[indexAt(x, y) - 1]

/** What a finger means that points there. `pixels`: how many pixels of the screen a pixel of the map takes. */
export function regionAt(point: Point, pixels: number): Region | null {
  return groundAt(point) ?? nearestCoast(point, COAST / pixels) ?? nearestIsland(point)
}

function nearestCoast([x, y]: Point, reach: number, step = 1): Region | null {
  let found = 0
  let nearest = reach
  for (let row = Math.floor(y - reach); row <= y + reach; row += step) {
    for (let column = Math.floor(x - reach); column <= x + reach; column += step) {
      const index = indexAt(column, row)
      if (!index) continue
      const distance = Math.hypot(column + 0.5 - x, row + 0.5 - y)
      if (distance >= nearest) continue
      found = index
      nearest = distance
    }
  }
  return REGIONS[found - 1] ?? null
}

function nearestIsland(point: Point): Region | null {
  if (!ISLANDS.some((island) => isAround(island, point))) return null
  let coast: Region | null = null
  // coarser farther out: a mouse asks with every move
  for (let reach = 16; !coast && reach <= 128; reach *= 2) coast = nearestCoast(point, reach, 1 + Math.floor(reach / 32))
  return coast && ISLANDS.includes(coast) && isAround(coast, point) ? coast : null
}
function isAround({ name, box: [left, top, right, bottom] }: Region, [x, y]: Point): boolean {
  return Math.hypot(Math.max(left - x, 0, x - right), Math.max(top - y, 0, y - bottom)) < SNAP_EXTRA[name]!
}
