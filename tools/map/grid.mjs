// The map's pixels: everything is drawn, grown and measured on them.
import { MAP_H as HEIGHT, MAP_W as WIDTH } from '../../www/realm/map/geometry/map-space.ts'

export { HEIGHT, WIDTH }
export const PIXELS = WIDTH * HEIGHT

export const columnOf = (pixel) => pixel % WIDTH
export const rowOf = (pixel) => (pixel / WIDTH) | 0
export const isInside = (x, y) => x >= 0 && y >= 0 && x < WIDTH && y < HEIGHT

/** The eight neighbours: how far right, how far down, how long the way. The first four share an edge. */
export const AROUND = [
  [1, 0, 1],
  [-1, 0, 1],
  [0, 1, 1],
  [0, -1, 1],
  [1, 1, Math.SQRT2],
  [1, -1, Math.SQRT2],
  [-1, 1, Math.SQRT2],
  [-1, -1, Math.SQRT2],
]

/** Connected pieces of the pixels that `counts` accepts; neighbours hang together where `joins` says so. */
export function pieces(counts, joins = () => true) {
  const seen = new Uint8Array(PIXELS)
  const found = []
  for (let start = 0; start < PIXELS; start++) {
    if (seen[start] || !counts(start)) continue
    const piece = [start]
    seen[start] = 1
    for (let next = 0; next < piece.length; next++) {
      const pixel = piece[next]
      for (const other of edgeNeighbours(pixel)) {
        if (seen[other] || !counts(other) || !joins(pixel, other)) continue
        seen[other] = 1
        piece.push(other)
      }
    }
    found.push(piece)
  }
  return found
}
export function edgeNeighbours(pixel) {
  const x = columnOf(pixel)
  const near = []
  if (x < WIDTH - 1) near.push(pixel + 1)
  if (x > 0) near.push(pixel - 1)
  if (pixel + WIDTH < PIXELS) near.push(pixel + WIDTH)
  if (pixel >= WIDTH) near.push(pixel - WIDTH)
  return near
}

export const holds = (box, x, y) => x >= box[0] && x <= box[2] && y >= box[1] && y <= box[3]
