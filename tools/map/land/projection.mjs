// Longitude and latitude to map pixels: a smooth warp (uniform cubic B-spline), fitted once so that modern coasts and
// borders meet the boxes of the regions.
import { PROJECTION } from '../tables.mjs'

const { grid, x: controlX, y: controlY } = PROJECTION
const between = (value, least, most) => Math.max(least, Math.min(most, value))
const weights = (t) => [(1 - t) ** 3 / 6, (3 * t ** 3 - 6 * t ** 2 + 4) / 6, (-3 * t ** 3 + 3 * t ** 2 + 3 * t + 1) / 6, t ** 3 / 6]

export function project([longitude, latitude]) {
  const u = (longitude - grid.lon0) / grid.dx
  const v = (latitude - grid.lat0) / grid.dy
  const column = between(Math.floor(u), 1, grid.nx - 3)
  const row = between(Math.floor(v), 1, grid.ny - 3)
  const across = weights(u - column)
  const down = weights(v - row)
  let x = 0
  let y = 0
  for (let q = 0; q < 4; q++) {
    for (let p = 0; p < 4; p++) {
      const control = (row - 1 + q) * grid.nx + column - 1 + p
      x += across[p] * down[q] * controlX[control]
      y += across[p] * down[q] * controlY[control]
    }
  }
  return [x, y]
}
