// Smooth borders, no scraps, and every region as large as its box says.
import { AROUND, columnOf, edgeNeighbours, HEIGHT, isInside, PIXELS, pieces, rowOf, WIDTH } from '../grid.mjs'
import { REGIONS } from '../tables.mjs'
import { inBox } from './leftovers.mjs'

/**
 * The limit itself is included: a piece of 60 pixels is still a scrap, one of 61 is not.
 */
const SCRAP = 60
const POND = 100

/**
 * Changes land in place. Smoothing comes first because smooth does not look at the boxes. The
 * rounds then trim, fill and grow in turn, since each step can undo some of another's work.
 * reachBoxes runs in every round, but its answer can end the loop only from the seventh on.
 * joinScraps ignores the boxes too, so a trim and a fill must follow its last call.
 */
export function tidy(land, claims) {
  for (let pass = 0; pass < 3; pass++) smooth(land, claims)
  for (let pass = 0; pass < 7; pass++) smoothCoast(land)
  joinScraps(land)
  for (let pass = 0; pass < 24; pass++) {
    if (pass % 6 === 5) joinScraps(land)
    trimToBoxes(land)
    fillHoles(land)
    if (!reachBoxes(land) && pass > 5) break
  }
  joinScraps(land)
  trimToBoxes(land)
  fillHoles(land)
}

/** Each pixel goes with the majority around it; the coast stays. */
function smooth({ units, unitAt }, claims) {
  // Votes are counted on this copy, so a pixel changed earlier in the pass does not sway its
  // neighbours and the result does not depend on the scan order.
  const before = unitAt.slice()
  for (let y = 1; y < HEIGHT - 1; y++) {
    for (let x = 1; x < WIDTH - 1; x++) {
      const pixel = y * WIDTH + x
      const unit = before[pixel]
      if (unit < 0) continue
      const votes = new Map([[unit, 1]])
      for (const [right, down] of AROUND) {
        const other = before[pixel + right + down * WIDTH]
        if (other >= 0) votes.set(other, (votes.get(other) ?? 0) + 1)
      }
      for (const [winner, count] of votes) {
        if (winner === unit || count < 5) continue
        // Within a region units trade pixels freely; across a region's border the winner also
        // needs a toll from claims that is not zero.
        if (units[winner].region === units[unit].region || claims.toll(units[winner].region, pixel)) unitAt[pixel] = winner
      }
    }
  }
}

/** Inlets a pixel wide silt up and needles of land wash away. Islands keep their shape, and their straits stay open. */
function smoothCoast({ units, unitAt, islandAt, wild }) {
  const before = unitAt.slice()
  for (let y = 2; y < HEIGHT - 2; y++) {
    for (let x = 2; x < WIDTH - 2; x++) {
      const pixel = y * WIDTH + x
      if (islandAt[pixel] || wild[pixel]) continue
      const near = AROUND.map(([right, down]) => pixel + right + down * WIDTH)
      const dry = near.filter((other) => before[other] >= 0 || wild[other])
      // Land with three dry neighbours or fewer turns to sea, sea with five or more may turn to
      // land, and four change nothing. Both tests read the copy, so a pixel washed away here is
      // not filled again in the same pass.
      if (before[pixel] >= 0 && dry.length < 4) unitAt[pixel] = -1
      if (before[pixel] >= 0 || dry.length < 5 || near.some((other) => islandAt[other])) continue
      // Wild neighbours count as dry but give no unit. The pixel stays water unless some
      // neighbour's unit has a box that holds it.
      const bank = dry.find((other) => before[other] >= 0 && inBox(units[before[other]], pixel))
      if (bank !== undefined) unitAt[pixel] = before[bank]
    }
  }
}

/** Small pieces cut off from their unit join the main neighbour, one of the same region first. */
function joinScraps({ units, unitAt, islandAt }) {
  const all = pieces(
    (pixel) => unitAt[pixel] >= 0,
    (a, b) => unitAt[a] === unitAt[b],
  )
  const largest = new Map()
  for (const piece of all) largest.set(unitAt[piece[0]], Math.max(piece.length, largest.get(unitAt[piece[0]]) ?? 0))
  for (const piece of all) {
    const unit = unitAt[piece[0]]
    // A unit's largest piece stays however small it is, so no unit vanishes here. Pieces that tie
    // for largest all stay.
    if (piece.length > SCRAP || piece.length === largest.get(unit) || islandAt[piece[0]]) continue
    const borders = new Map()
    for (const pixel of piece) {
      for (const near of edgeNeighbours(pixel)) {
        const other = unitAt[near]
        // Every shared pixel edge counts, five times within the region: 3 edges with a sister unit
        // make 15 and beat 14 with a foreign one.
        if (other >= 0 && other !== unit) borders.set(other, (borders.get(other) ?? 0) + (units[other].region === units[unit].region ? 5 : 1))
      }
    }
    // A scrap with no other unit beside it has no main neighbour: below 4 pixels it sinks into the
    // sea, from 4 up it stays as an islet.
    const [main] = [...borders].sort((a, b) => b[1] - a[1])[0] ?? []
    if (main !== undefined) for (const pixel of piece) unitAt[pixel] = main
    else if (piece.length < 4) for (const pixel of piece) unitAt[pixel] = -1
  }
}

/** What lies outside its region's box goes to a neighbour whose box holds it, or to the sea. */
function trimToBoxes({ units, unitAt }) {
  for (let pixel = 0; pixel < PIXELS; pixel++) {
    const unit = unitAt[pixel]
    if (unit < 0 || inBox(units[unit], pixel)) continue
    // Sea is the answer unless the search finds an owner. It looks up to three pixels out, nearest
    // first, and stops as soon as the pixel has a unit again.
    unitAt[pixel] = -1
    for (let far = 1; far < 4 && unitAt[pixel] < 0; far++) {
      for (const [right, down] of AROUND) {
        if (!isInside(columnOf(pixel) + right * far, rowOf(pixel) + down * far)) continue
        const other = unitAt[pixel + right * far + down * far * WIDTH]
        if (other < 0 || units[other].region === units[unit].region || !inBox(units[other], pixel)) continue
        unitAt[pixel] = other
        break
      }
    }
  }
}

/** Land that lost its owner, and ponds too small to draw. */
function fillHoles({ units, unitAt, ground, wild }) {
  const holes = pieces((pixel) => unitAt[pixel] < 0 && !wild[pixel] && ground[pixel] > 0)
  const ponds = pieces((pixel) => unitAt[pixel] < 0 && !wild[pixel]).filter((water) => water.length < POND)
  for (const hole of [...holes, ...ponds]) {
    let left = hole
    // Fills from the rim inwards, one layer a round. New owners are written only after the whole
    // layer is known, so that neighbours advance evenly. What no adjoining unit's box holds is
    // left as it is.
    while (left.length) {
      const filled = []
      const still = []
      for (const pixel of left) {
        const near = edgeNeighbours(pixel).find((other) => unitAt[other] >= 0 && inBox(units[unitAt[other]], pixel))
        if (near === undefined) still.push(pixel)
        else filled.push([pixel, unitAt[near]])
      }
      if (!filled.length) break
      for (const [pixel, unit] of filled) unitAt[pixel] = unit
      left = still
    }
  }
}

/** Left, top, right and bottom of each region as it stands. */
export function regionBoxes({ units, unitAt }) {
  // Indexed by region, with both ends inclusive. A region without a pixel has no entry, and
  // reachBoxes relies on every region it visits having one.
  const boxes = []
  for (let pixel = 0; pixel < PIXELS; pixel++) {
    if (unitAt[pixel] < 0) continue
    const x = columnOf(pixel)
    const y = rowOf(pixel)
    const region = units[unitAt[pixel]].region
    boxes[region] ??= [x, y, x, y]
    const box = boxes[region]
    box[0] = Math.min(box[0], x)
    box[1] = Math.min(box[1], y)
    box[2] = Math.max(box[2], x)
    box[3] = Math.max(box[3], y)
  }
  return boxes
}
/** Where a region falls short of its box, a tapering cape grows there from its outermost pixels. Says if any did. */
function reachBoxes(land) {
  const boxes = regionBoxes(land)
  let short = false
  for (const region of REGIONS.slice(1)) {
    for (let side = 0; side < 4; side++) {
      const now = boxes[region.index][side]
      const gap = Math.abs(region.box[side] - now)
      if (!gap || region.own[side] !== region.box[side]) continue
      // Set for the gap itself, whatever the cape achieves, so that tidy measures again in another
      // round.
      short = true
      growCape(land, region, side, now, gap)
    }
  }
  return short
}
function growCape({ units, unitAt, islandAt, wild }, region, side, from, gap) {
  const upright = side % 2 === 1 // the side is a row, not a column
  const place = (line, along) => (upright ? line * WIDTH + along : along * WIDTH + line)
  const along = middleOfLongestRun(upright ? WIDTH : HEIGHT, (at) => units[unitAt[place(from, at)]]?.region === region.index)
  const unit = unitAt[place(from, along)]
  const outwards = side < 2 ? -1 : 1
  // Starts up to four lines inside the region so that the cape is rooted in it. With a gap of 5
  // the radius shrinks from 5.98 at the root to 2.2 at the tip; the box test below cuts off what
  // the last discs push beyond it.
  for (let step = -Math.min(4, gap); step <= gap; step++) {
    const line = from + outwards * step
    const radius = 2.2 + 0.42 * (gap - step)
    for (const [x, y] of disc(upright ? along : line, upright ? line : along, radius)) {
      const pixel = y * WIDTH + x
      if (!isInside(x, y) || !inBox({ region: region.index }, pixel)) continue
      // The region's own pixels keep their units and another region's island is spared; sea, wild
      // land and foreign mainland are taken.
      if (units[unitAt[pixel]]?.region === region.index || (islandAt[pixel] && islandAt[pixel] !== region.index)) continue
      unitAt[pixel] = unit
      wild[pixel] = 0
    }
  }
}
/**
 * The end of a run is exclusive: 4 to 8 is kept as [4, 9] and gives 6. Counting goes one past the
 * length to close a run that touches the far edge. The first of equal runs wins, and without any
 * run the answer is 0.
 */
function middleOfLongestRun(length, counts) {
  let best = [0, 0]
  let start = 0
  for (let at = 0; at <= length; at++) {
    if (at < length && counts(at)) continue
    if (at - start > best[1] - best[0]) best = [start, at]
    start = at + 1
  }
  return (best[0] + best[1]) >> 1
}
function disc(x, y, radius) {
  const reach = Math.ceil(radius)
  const places = []
  for (let down = -reach; down <= reach; down++) {
    for (let right = -reach; right <= reach; right++) if (right ** 2 + down ** 2 <= radius ** 2) places.push([x + right, y + down])
  }
  return places
}
