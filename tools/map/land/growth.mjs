// Prefectures grow from their seats over the land their region may own, all at once, until they meet: slowly over ridges
// and rivers, so that borders come to lie there.
import { Resvg } from '@resvg/resvg-js'
import FlatQueue from 'flatqueue'
import { noiseFrom } from '../chance.mjs'
import { AROUND, columnOf, HEIGHT, isInside, PIXELS, rowOf, WIDTH } from '../grid.mjs'
import { GROWTH, NATURE, regionCalled } from '../tables.mjs'
import { project } from './projection.mjs'
import { NAMES, PARENTS, pixelAt } from './seats.mjs'

/**
 * Counted in pixels. A prefecture that ends a round with fewer is grown again from an earlier
 * start.
 */
const LEAST_SIZE = 130
/**
 * Measured in the same unit as the cost of a way in `spread`, where one step over the easiest
 * ground at toll 1 costs at least 1.
 */
const HEAD_START = 3.5
const MANY = 512 // more than there are units: pixel and unit share one number in the queue

/** `units`: the prefectures, then lands without any. `unitAt`: the unit of each pixel, -1 for none. */
export function growPrefectures({ seats, snap }, claims) {
  // Unit numbers follow the order of NAMES, so a seat's place in `seats` is also its unit.
  // Nameless lands must be added after them.
  const units = NAMES.map((name, i) => ({ name, region: PARENTS[i].index }))
  const sources = seats.map((seat, unit) => ({ unit, pixel: pixelAt(seat) }))
  const alsoFrom = (unit, point) => sources.push({ unit, pixel: pixelAt(snap(point, units[unit].region)) })
  for (const [land, points] of Object.entries(GROWTH.seedsOfLands)) {
    units.push({ name: null, region: regionCalled(land).index })
    for (const point of points) alsoFrom(units.length - 1, point)
  }
  for (const [name, points] of Object.entries(GROWTH.moreSeeds)) for (const point of points) alsoFrom(NAMES.indexOf(name), point)
  for (const [name, towns] of Object.entries(GROWTH.moreTowns)) for (const town of towns) alsoFrom(NAMES.indexOf(name), project(town))

  // The ground does not change between rounds, so its effort is worked out once.
  const effort = effortOfGround()
  const starts = new Float64Array(units.length)
  let unitAt
  // Each round grows everything afresh, since a larger prefecture means smaller neighbours. One
  // that was too small in two rounds starts the third with a lead of 2 * 3.5 = 7.
  for (let round = 0; round < 5; round++) {
    unitAt = spread(units, sources, claims, effort, starts)
    const sizes = new Int32Array(units.length)
    for (const unit of unitAt) if (unit >= 0) sizes[unit]++
    // Lands without prefectures are not looked at here, so they get no lead.
    const small = NAMES.map((_, unit) => unit).filter((unit) => sizes[unit] < LEAST_SIZE)
    if (!small.length) break
    for (const unit of small) starts[unit] += HEAD_START
  }
  return { units, unitAt, seats, sources }
}

/**
 * Dijkstra's search from all sources at once: the cheapest way is taken first, so each pixel goes
 * to the unit that reaches it at least cost.
 */
function spread(units, sources, claims, effort, starts) {
  const unitAt = new Int16Array(PIXELS).fill(-1)
  const queue = new FlatQueue()
  // Leads are turned into delays, which keeps the costs from going below zero: leads of 0, 3.5 and
  // 7 become starting costs of 7, 3.5 and 0.
  const longest = Math.max(...starts)
  for (const { unit, pixel } of sources) queue.push(pixel * MANY + unit, longest - starts[unit])
  while (queue.length) {
    // The cost has to be read before `pop`, which takes the entry away with it.
    const way = queue.peekValue()
    const next = queue.pop()
    // Pixel 1000 of unit 7 was queued as 1000 * 512 + 7 = 512007; dividing gives back 1000, the
    // remainder 7.
    const pixel = Math.floor(next / MANY)
    const unit = next % MANY
    // A pixel may be queued from several sides; only the first entry to come out counts.
    if (unitAt[pixel] >= 0) continue
    unitAt[pixel] = unit
    const x = columnOf(pixel)
    const y = rowOf(pixel)
    for (const [right, down, length] of AROUND) {
      if (!isInside(x + right, y + down)) continue
      const other = pixel + right + down * WIDTH
      if (unitAt[other] >= 0) continue
      // A toll of 0 means the region may not own the pixel, so growth neither takes it nor passes
      // through it.
      const toll = claims.toll(units[unit].region, other)
      if (toll) queue.push(other * MANY + unit, way + length * effort[other] * toll)
    }
  }
  return unitAt
}

/**
 * The effort is at least 1. A pixel fully covered by a river adds 90 / 60 = 1.5, one covered by a
 * ridge 240 / 60 = 4.
 */
function effortOfGround() {
  const noise = noiseFrom(1629)
  const rough = (x, y) => Math.abs(noise(x, y) * 0.55 + noise(x * 2.1 + 9, y * 2.1) * 0.3 + noise(x * 4.3, y * 4.3 + 5) * 0.15)
  const barriers = barrierPicture()
  return Float64Array.from({ length: PIXELS }, (_, pixel) => {
    const x = columnOf(pixel)
    const y = rowOf(pixel)
    return 1 + 1.8 * rough(x / 26, y / 26) + 1.3 * rough(x / 9 + 50, y / 9) + barriers[pixel * 4] / 60
  })
}
/**
 * The ground is black and the lines are grey, so the red byte alone tells the height of a barrier.
 * Ridges are drawn last and hide rivers they cross.
 */
function barrierPicture() {
  const line = (points, width, grey) =>
    `<polyline points="${points.map(project).join(' ')}" stroke-width="${width}" stroke="rgb(${grey},${grey},${grey})"/>`
  const rivers = NATURE.rivers.filter((river) => !river.canal).map((river) => line(river.line, 2, 90))
  const ridges = NATURE.ranges.map((range) => line(range.line, 4, 240))
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${WIDTH}" height="${HEIGHT}"><path fill="#000" d="M0,0H${WIDTH}V${HEIGHT}H0z"/><g fill="none" stroke-linejoin="round">${rivers.join('')}${ridges.join('')}</g></svg>`
  return new Resvg(svg).render().pixels
}
