// What must be true of the finished shapes. A map that fails is not written.
import { PIXELS, WIDTH } from './grid.mjs'
import { numberPicture } from './land/number-picture.mjs'
import { isInRing } from './land/outlines.mjs'
import { regionBoxes } from './land/tidying.mjs'
import { isJurchen, REGIONS, SEATS } from './tables.mjs'

export function check(land, regions, shapes, prefectures) {
  const faults = [...boxFaults(land), ...outlineFaults(land, shapes), ...lineFaults(shapes), ...seatFaults(land, prefectures)]
  for (const { name, index, anchor } of regions.filter((region) => region.kind === 'prov')) {
    if (land.regionAt[anchor[1] * WIDTH + anchor[0]] !== index) faults.push(`the name of ${name} stands outside it`)
  }
  if (faults.length) throw new Error(`The map is not sound:\n${faults.join('\n')}`)
}

/** Every region fills its box, 后金 together with the two other Jurchen lands. */
function boxFaults(land) {
  const boxes = regionBoxes(land)
  const jurchen = REGIONS.filter(isJurchen).map((region) => boxes[region.index])
  const together = [0, 1, 2, 3].map((side) => (side < 2 ? Math.min : Math.max)(...jurchen.map((box) => box[side])))
  return REGIONS.slice(1).flatMap(({ index, name, box }) => {
    const found = name === '后金' ? together : boxes[index]
    return String(found) === String(box) ? [] : [`${name} fills ${found}, not ${box}`]
  })
}

/** What is drawn is what is hit. Chains of tiny islands may differ more. */
function outlineFaults({ regionAt }, { PROV_PATHS, FOREIGN_PATHS }) {
  const drawnAt = numberPicture(REGIONS.slice(1).map(({ index, name }) => [index, PROV_PATHS[name] ?? FOREIGN_PATHS[name]]))
  const both = new Int32Array(REGIONS.length)
  const either = new Int32Array(REGIONS.length)
  for (let pixel = 0; pixel < PIXELS; pixel++) {
    const [drawn, hit] = [drawnAt[pixel], regionAt[pixel]]
    if (drawn === hit) both[hit]++
    either[hit]++
    if (drawn !== hit) either[drawn]++
  }
  return REGIONS.slice(1).flatMap(({ index, name }) => {
    const share = both[index] / either[index]
    return share > 0.75 ? [] : [`${name}: only ${Math.round(100 * share)} % of outline and hit test agree`]
  })
}

/** Straight steps, and no edge twice. */
function lineFaults({ PROV_BORDER_D, NAT_BORDER_D }) {
  const seen = new Set()
  const faults = []
  for (const run of `${PROV_BORDER_D}${NAT_BORDER_D}`.slice(1).split('M')) {
    const corners = run.split('L').map((corner) => corner.split(',').map(Number))
    for (let i = 1; i < corners.length; i++) {
      let [x, y] = corners[i - 1]
      const [toX, toY] = corners[i]
      if ((x === toX) === (y === toY)) faults.push(`a border runs aslant from ${x},${y}`)
      while (x !== toX || y !== toY) {
        const [nextX, nextY] = [x + Math.sign(toX - x), y + Math.sign(toY - y)]
        const edge = `${Math.min(x, nextX)},${Math.min(y, nextY)},${x === nextX}`
        if (seen.has(edge)) faults.push(`a border is drawn twice at ${edge}`)
        seen.add(edge)
        ;[x, y] = [nextX, nextY]
      }
    }
  }
  return faults
}

/** Every seat lies in its own outline and in its parent region. */
function seatFaults(land, { net, rings, FU_SEED }) {
  const lines = net
    .slice(1)
    .split('M')
    .map((line) => line.split('L').map((point) => point.split(',').map(Number)))
  return Object.entries(FU_SEED).flatMap(([name, seat]) => {
    const ring = rings[name].flatMap((line) => (line < 0 ? [...lines[~line]].reverse() : lines[line]).slice(1))
    const faults = isInRing([...ring, ring[0]], seat) ? [] : [`the seat of ${name} lies outside it`]
    if (REGIONS[land.regionAt[seat[1] * WIDTH + seat[0]]]?.name !== SEATS[name].parent)
      faults.push(`the seat of ${name} lies outside ${SEATS[name].parent}`)
    return faults
  })
}
