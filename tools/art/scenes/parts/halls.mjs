// Palace halls, temples, gate houses: pillars, lattice doors, painted beams, one roof or two.
import { box, turned } from '../shapes/solids.mjs'
import { beams, lattice, marble } from '../stuff/built.mjs'
import { plain } from '../stuff/cloth.mjs'
import { roof } from './roofs.mjs'

export const GLAZED = '#c9913a' // the emperor's yellow

/**
 * Its front looks at us (towards -z); [0, 0, 0] is the middle of its floor.
 * @param {object} hall
 * @param {number} hall.bays across
 * @param {number} [hall.bay] width of one
 * @param {number} [hall.deep]
 * @param {number} [hall.high] pillars
 * @param {'hip' | 'gable' | 'point'} [hall.shape]
 * @param {number} [hall.tiers] roofs
 * @param {number} [hall.lit] lamps within
 * @param {boolean} [hall.open] no doors: one sees the pillars
 */
export function hall(world, {
  bays, bay = 4, deep = 10, high = 4.6, shape = 'hip', tiers = 1, rise = deep * 0.42, eaves = 1.7, tile = GLAZED, pillar = '#93301f', door = pillar,
  lit = 0, open = false, pitch, snow, board = tiers > 1, beasts, dim = 0,
}) {
  const wide = bays * bay
  const wood = plain(pillar)
  const doors = lattice(door, { lit })
  const paint = beams(dim)
  const storey = (w, d, y, h) => {
    const beam = Math.min(1.1, h * 0.24)
    const count = Math.round(w / bay)
    if (!open) {
      for (const side of [-1, 1]) {
        world.bent(1, 1, (s, t) => [(s - 0.5) * w, y + t * (h - beam), side * (d / 2 - 0.35)], doors, { mark: (s, t) => [s * count, t] })
        world.bent(1, 1, (s, t) => [side * (w / 2 - 0.2), y + t * (h - beam), (s - 0.5) * (d - 0.7)], plain(door), { mark: (s, t) => [s * 2, t] })
      }
    }
    for (const side of [-1, 1]) {
      world.bent(1, 1, (s, t) => [(s - 0.5) * (w + 0.5), y + h - beam + t * beam, side * (d / 2 + 0.1 + t * 0.5)], paint, { mark: (s, t) => [s * w, t] })
      world.bent(1, 1, (s, t) => [side * (w / 2 + 0.1 + t * 0.5), y + h - beam + t * beam, (s - 0.5) * (d + 0.5)], paint, { mark: (s, t) => [s * d, t] })
      for (let i = 0; i <= count; i++) turned(world, [(i / count - 0.5) * w, y, (side * d) / 2], [[0.24, 0], [0.22, h - beam]], wood, { sides: 8 })
    }
  }
  const cover = (y, w, d, more) => roof(world, y, { wide: w + eaves * 2, deep: d + eaves * 2, tile, pitch, snow, beasts, ...more })
  storey(wide, deep, 0, high)
  let [w, d, y] = [wide, deep, high]
  for (let tier = 1; tier < tiers; tier++) {
    // a skirt of tiles, and the next storey rises out of it
    const next = [w - bay * 0.9, d - bay * 0.9]
    const low = rise * 0.34
    const slope = (eaves + bay * 0.45) * 2
    cover(y, w, d, { rise: low, ridge: w + eaves * 2 - slope, gable: 0, cut: true })
    y += low * 0.8
    storey(next[0], next[1], y, high * 0.42)
    y += high * 0.42
    ;[w, d] = next
  }
  const top = { hip: { ridge: Math.max(0.3, w - d * 0.55) }, gable: { ridge: w - d * 0.5, gable: w - bay * 0.5 }, point: { ridge: 0 } }[shape]
  cover(y, w, d, { rise, ...top })
  if (board) {
    world.bent(1, 1, (s, t) => [(s - 0.5) * bay * 0.42, y - 1.6 + t * 1.5, -d / 2 - 0.9 - t * 0.25], plain('#2a4d74'))
    world.bent(1, 1, (s, t) => [(s - 0.5) * bay * 0.5, y - 1.72 + t * 1.74, -d / 2 - 0.86 - t * 0.25], plain('#c39a4a'))
  }
  return { top: y + rise, wide: w, deep: d }
}

/** White terraces, one on the other, with stairs in the middle. Returns the height of the uppermost. */
export function terrace(world, { wide, deep, steps = 1, high = 1.3, stairs = 8, in: inset = 2.4, rails = true }) {
  const stone = marble()
  for (let i = 0; i < steps; i++) {
    const [w, d, y] = [wide - i * inset * 2, deep - i * inset * 2, i * high]
    box(world, [0, y, 0], [w, high, d], stone, { top: marble('#cfc6b4') })
    if (rails) balustrade(world, [[-w / 2, -d / 2], [-stairs / 2, -d / 2]], y + high)
    if (rails) balustrade(world, [[stairs / 2, -d / 2], [w / 2, -d / 2]], y + high)
    for (const side of rails ? [-1, 1] : []) balustrade(world, [[(side * w) / 2, -d / 2], [(side * w) / 2, d / 2]], y + high)
    const count = 7
    for (let k = 0; k < count; k++) box(world, [0, y, -d / 2 - ((count - k) * inset) / count / 2], [
      stairs, (high * (k + 1)) / count, ((count - k) * inset) / count,
    ], stone)
    // the carved slab in the middle, on which nobody walks
    world.flat([
      [-stairs * 0.14, y + 0.08, -d / 2 - inset], [stairs * 0.14, y + 0.08, -d / 2 - inset], [stairs * 0.14, y + high + 0.06, -d / 2],
      [-stairs * 0.14, y + high + 0.06, -d / 2],
    ], marble('#f3eddc'))
  }
  return steps * high
}

export function balustrade(world, path, y, { high = 0.95, post = 1.5, stone = marble('#f0eadb') } = {}) {
  for (let i = 1; i < path.length; i++) {
    const [[ax, az], [bx, bz]] = [path[i - 1], path[i]]
    const long = Math.hypot(bx - ax, bz - az)
    const turn = (Math.atan2(bz - az, bx - ax) * 180) / Math.PI
    world.put({ at: [ax, y, az], turn }, () => {
      box(world, [long / 2, high * 0.66, 0], [long, high * 0.16, 0.13], stone)
      box(world, [long / 2, 0, 0], [long, high * 0.45, 0.1], stone)
      const count = Math.max(1, Math.round(long / post))
      for (let k = 0; k <= count; k++) box(world, [(k / count) * long, 0, 0], [0.2, high * 1.2, 0.2], stone)
    })
  }
}
