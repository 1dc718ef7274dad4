// The picture is larger than the map: land that ends only because the map does goes on beyond its edge.
import { HEIGHT, WIDTH } from '../grid.mjs'
import { lineThrough } from './brush.mjs'

const FAR = 500
const SIDES = [
  { holds: ([x]) => x === 0, outwards: [-1, 0] },
  { holds: ([x]) => x === WIDTH, outwards: [1, 0] },
  { holds: ([, y]) => y === 0, outwards: [0.9, -1] }, // beyond the northern edge the coast runs north-east
  { holds: ([, y]) => y === HEIGHT, outwards: [0, 1] },
]
const sideOf = (...points) => SIDES.find(({ holds }) => points.every(holds))
const isCorner = ([x, y]) => x % WIDTH === 0 && y % HEIGHT === 0

/** Is this stretch of a coast only the edge of the map? An island may touch it and end there. */
function cutBetween(a, b) {
  const side = sideOf(a, b)
  const width = Math.hypot(a[0] - b[0], a[1] - b[1])
  return side && width > 12 ? { ...side, isCape: width < 70 } : null
}
function farOut([x, y], [right, down]) {
  if (!isCorner([x, y])) return [x + right * FAR, y + down * FAR]
  return [x ? WIDTH + FAR : -FAR, y ? HEIGHT + FAR : -FAR]
}
/** Points in the middle of a cut say nothing. */
const plain = (ring) => ring.filter((point, i) => i === 0 || i === ring.length - 1 || isCorner(point) || !sideOf(ring[i - 1], point, ring[i + 1]))

/** Narrow land ends in a cape a little farther out. */
function cape(a, b, [right, down]) {
  const length = 1.1 * Math.hypot(a[0] - b[0], a[1] - b[1])
  return [0.12, 0.3, 0.5, 0.74, 0.92].map((share) => {
    const far = length * Math.sin(Math.PI * share) ** 0.7
    return [a[0] + (b[0] - a[0]) * share + right * far, a[1] + (b[1] - a[1]) * share + down * far]
  })
}

/** To be filled: wide land runs on outwards. */
export function stretched(polygons) {
  const outlines = polygons
    .flat()
    .map(plain)
    .map((ring) => {
      const points = ring.slice(1).flatMap((point, i) => {
        const cut = cutBetween(ring[i], point)
        if (!cut) return [point]
        if (cut.isCape) return [...cape(ring[i], point, cut.outwards), point]
        return [farOut(ring[i], cut.outwards), farOut(point, cut.outwards), ...(isCorner(point) ? [] : [point])]
      })
      return `${lineThrough(points)}Z`
    })
  return outlines.join('')
}
/** To be drawn with a pen: no line where the map cuts wide land off. */
export function shores(polygons) {
  const lines = []
  for (const ring of polygons.flat().map(plain)) {
    let line = [ring[0]]
    for (let i = 1; i < ring.length; i++) {
      const cut = cutBetween(ring[i - 1], ring[i])
      if (cut?.isCape) line.push(...cape(ring[i - 1], ring[i], cut.outwards))
      else if (cut) {
        lines.push([...line, farOut(ring[i - 1], cut.outwards)])
        line = [farOut(ring[i], cut.outwards)]
      }
      if (!isCorner(ring[i])) line.push(ring[i])
    }
    lines.push(line)
  }
  return lines
    .filter((line) => line.length > 2)
    .map(lineThrough)
    .join('')
}
