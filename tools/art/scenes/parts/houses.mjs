// Where people live: plain walls under grey tiles.
import { box } from '../shapes/solids.mjs'
import { lattice, plaster } from '../stuff/built.mjs'
import { plain } from '../stuff/cloth.mjs'
import { roof } from './roofs.mjs'

/**
 * [0, 0, 0] is the middle of its floor, its front looks at us.
 * @param {object} house
 * @param {string} [house.wall] `tile`, `wood`: colours
 * @param {number} [house.lit] lamps behind its windows
 * @param {boolean} [house.steps] the stepped gables of the south
 * @param {boolean} [house.shop] open in front, with a counter
 */
export function house(world, {
  wide = 9, deep = 6, high = 2.9, rise = deep * 0.36, wall = '#b9ac95', tile = '#565b5c', wood = '#6b4a34', lit = 0, steps = false, shop = false,
  hip = false, snow, paper, windows = true, beasts = false, pitch,
} = {}) {
  const skin = plaster(wall)
  box(world, [0, 0, 0], [wide, high + 0.3, deep], skin, { open: true })
  if (windows) {
    const bays = Math.max(1, Math.round(wide / 3))
    const front = lattice(wood, { lit, paper, doors: 3 })
    for (let i = 0; i < bays; i++) {
      const x = (i + 0.5 - bays / 2) * (wide / bays)
      const half = (wide / bays) * 0.42
      world.bent(1, 1, (s, t) => [x + (s - 0.5) * 2 * half, 0.1 + t * (high - 0.35), -deep / 2 - 0.05], shop ? plain('#3a2a20') : front, { mark: (s, t) => [s, t] })
      if (shop) box(world, [x, 0, -deep / 2 - 0.5], [half * 1.9, 0.95, 0.5], plain(wood))
    }
  }
  roof(world, high, {
    wide: wide + (hip ? 1.4 : steps ? 0 : 0.8), deep: deep + 1.5, rise, ridge: hip ? wide - deep * 0.4 : wide + 0.9, tile, lift: hip ? 0.3 : 0.05,
    beasts, snow, pitch,
  })
  if (!steps) return
  // 马头墙
  for (const side of [-1, 1]) {
    for (const [z, w, h] of [
      [0, 0.36, rise + 0.75], [0.3, 0.34, rise * 0.62 + 0.6], [-0.3, 0.34, rise * 0.62 + 0.6], [0.56, 0.22, rise * 0.18 + 0.5],
      [-0.56, 0.22, rise * 0.18 + 0.5],
    ]) {
      const d = (deep + 1.4) * w
      box(world, [side * (wide / 2 + 0.1), 0, z * deep], [0.34, high + h, d], plaster(wall))
      box(world, [side * (wide / 2 + 0.1), high + h, z * deep], [0.7, 0.2, d + 0.3], plain('#3a3e40'), { taper: 0.12 })
    }
  }
}
