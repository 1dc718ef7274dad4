// Unevenness of brush, silk and stone.
import { seeded } from './random.mjs'

const grid = new Float32Array(65536)
const chance = seeded('paper')
for (let i = 0; i < grid.length; i++) grid[i] = chance.next()
const at = (x, y) => grid[(Math.imul(x, 73856093) ^ Math.imul(y, 19349663)) & 65535]

/** Smooth noise from 0 to 1, one bump to the unit. */
export function noise(x, y) {
  const xi = Math.floor(x)
  const yi = Math.floor(y)
  let u = x - xi
  let v = y - yi
  u = u * u * (3 - 2 * u)
  v = v * v * (3 - 2 * v)
  const a = at(xi, yi)
  const b = at(xi + 1, yi)
  const c = at(xi, yi + 1)
  const d = at(xi + 1, yi + 1)
  return a + (b - a) * u + (c - a) * v + (a - b - c + d) * u * v
}

/** Noise upon noise: clouds, stains, rock. */
export function clouds(x, y, layers = 4) {
  let sum = 0
  let weight = 0.5
  let total = 0
  for (let i = 0; i < layers; i++) {
    sum += weight * noise(x, y)
    total += weight
    weight *= 0.5
    x = x * 2.03 + 17
    y = y * 2.03 + 31
  }
  return sum / total
}
