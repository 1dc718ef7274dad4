// Land that no prefecture reached: islets and cut-off corners join a neighbour, the far north stays a wilderness.
import FlatQueue from 'flatqueue'
import { AROUND, columnOf, holds, isInside, PIXELS, pieces, rowOf, WIDTH } from '../grid.mjs'
import { REGIONS } from '../tables.mjs'

/**
 * Packs pixel and unit into one number as in the growth, so unit numbers must stay below 512.
 */
const MANY = 512
const WILDERNESS = 2500

/** `land`: { units, unitAt, ground, islandAt, sources }. Fills `unitAt` and returns which pixels are wilderness. */
export function shareLeftovers(land, claims) {
  const { units, unitAt, ground, islandAt } = land
  // Reads `unitAt` as it is at the moment of the call, so the answer changes as the steps below
  // fill it.
  const isLeft = (pixel) => unitAt[pixel] < 0 && (ground[pixel] > 0 || islandAt[pixel] > 0)

  // Every pixel may be crossed here, water and foreign land too; whether the unit may keep what it
  // reaches is asked afterwards.
  const overWater = nearestUnits(land, () => true, 40)
  for (let pixel = 0; pixel < PIXELS; pixel++) {
    const unit = overWater[pixel]
    // The nearest unit may belong to a region with no right to the pixel. Mainland then stays open
    // for the next step, while an island pixel goes to its own region's nearest source, however
    // far.
    if (isLeft(pixel) && unit >= 0 && claims.toll(units[unit].region, pixel)) unitAt[pixel] = unit
    else if (unitAt[pixel] < 0 && islandAt[pixel]) unitAt[pixel] = nearestSource(land, pixel)
  }

  const north = new Uint8Array(PIXELS)
  // Large pieces are fenced off before neighbours spread over land, or these would eat up to 40
  // pixels into them. A piece of 4500 pixels stays whole; one of 3000 may be shared out.
  for (const piece of pieces((pixel) => unitAt[pixel] < 0 && ground[pixel] > 0)) if (piece.length > 4000) for (const pixel of piece) north[pixel] = 1
  const overLand = nearestUnits(land, (unit, pixel) => isLeft(pixel) && !north[pixel] && inBox(units[unit], pixel), 40)
  for (let pixel = 0; pixel < PIXELS; pixel++) if (isLeft(pixel) && overLand[pixel] >= 0) unitAt[pixel] = overLand[pixel]

  const wild = new Uint8Array(PIXELS)
  // Counted again after the sharing: of that piece of 3000, what is left becomes wild only where
  // 2500 or more pixels still hang together. Smaller rests keep -1 and are not marked.
  for (const piece of pieces((pixel) => unitAt[pixel] < 0 && ground[pixel] > 0))
    if (piece.length >= WILDERNESS) for (const pixel of piece) wild[pixel] = 1
  return wild
}
export const inBox = ({ region }, pixel) => holds(REGIONS[region].own, columnOf(pixel), rowOf(pixel))

/** The nearest unit of every pixel within `limit`, over ground that `passes(unit, pixel)` allows. */
function nearestUnits({ unitAt }, passes, limit) {
  // Results go into an array of their own, so `unitAt` stays unchanged during the search.
  const nearest = new Int16Array(PIXELS).fill(-1)
  const queue = new FlatQueue()
  for (let pixel = 0; pixel < PIXELS; pixel++) if (unitAt[pixel] >= 0) queue.push(pixel * MANY + unitAt[pixel], 0)
  while (queue.length) {
    const way = queue.peekValue()
    const next = queue.pop()
    const pixel = Math.floor(next / MANY)
    const unit = next % MANY
    if (nearest[pixel] >= 0) continue
    nearest[pixel] = unit
    // A pixel just past the limit still gets its unit, but nothing spreads from it.
    if (way > limit) continue
    for (const [right, down, length] of AROUND) {
      if (!isInside(columnOf(pixel) + right, rowOf(pixel) + down)) continue
      const other = pixel + right + down * WIDTH
      if (nearest[other] < 0 && unitAt[other] < 0 && passes(unit, other)) queue.push(other * MANY + unit, way + length)
    }
  }
  return nearest
}
/**
 * Squared distances are enough for comparing. On a tie the earlier source wins, and a region
 * without sources gives -1.
 */
function nearestSource({ units, sources, islandAt }, pixel) {
  let nearest = -1
  let least = Infinity
  for (const source of sources) {
    if (units[source.unit].region !== islandAt[pixel]) continue
    const away = (columnOf(source.pixel) - columnOf(pixel)) ** 2 + (rowOf(source.pixel) - rowOf(pixel)) ** 2
    if (away < least) [least, nearest] = [away, source.unit]
  }
  return nearest
}
