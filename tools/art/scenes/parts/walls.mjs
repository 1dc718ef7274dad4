// City walls and gates.
import { lerp } from '../../ink/numbers.mjs'
import { box } from '../shapes/solids.mjs'
import { brick } from '../stuff/built.mjs'
import { plain } from '../stuff/cloth.mjs'

/**
 * A wall from place to place, with battlements on its outer side (`out` 1: on our right hand as we walk along it).
 * @param {number[][]} path [x, y, z] of its foot
 */
export function rampart(world, path, { high = 8, thick = 5, lean = 0.08, colour = '#8b857a', merlon = 1.5, out = 1, both = true, crown = 1.3 } = {}) {
  const skin = brick(colour)
  const top = brick('#a39c8e')
  for (let i = 1; i < path.length; i++) {
    const [a, b] = [path[i - 1], path[i]]
    const long = Math.hypot(b[0] - a[0], b[2] - a[2])
    const rise = b[1] - a[1]
    const turn = (Math.atan2(b[2] - a[2], b[0] - a[0]) * 180) / Math.PI
    const y = (x) => (rise * x) / long
    world.put({ at: a, turn, separate: i === 1 }, () => {
      const foot = thick / 2 + high * lean
      for (const side of [-1, 1]) {
        world.flat([[0, -3, side * foot], [long, y(long) - 3, side * foot], [long, y(long) + high, (side * thick) / 2], [0, high, (side * thick) / 2]], skin)
      }
      world.flat([[0, high, -thick / 2], [long, y(long) + high, -thick / 2], [long, y(long) + high, thick / 2], [0, high, thick / 2]], top)
      for (const x of [0, long]) world.flat([
        [x, y(x) - 3, -foot], [x, y(x) - 3, foot], [x, y(x) + high, thick / 2], [x, y(x) + high, -thick / 2],
      ], skin)
      const count = Math.max(1, Math.round(long / merlon))
      const step = long / count
      for (const side of both ? [-out, out] : [-out]) {
        const z = (side * thick) / 2
        for (let k = 0; k < count; k++) {
          const x = (k + 0.5) * step
          box(world, [x, y(x) + high - 0.2, z], [step, crown * 0.55 + 0.2, 0.4], skin)
          if (side === -out) box(world, [x, y(x) + high + crown * 0.5, z], [step * 0.58, crown * 0.5, 0.4], skin)
        }
      }
    })
  }
}

/** A block of masonry with a vaulted way through it; what stands on it is put there by the caller. Its front looks at us. */
export function gateBlock(world, {
  wide = 26, high = 9, deep = 14, colour = '#8b857a', arches = [[0, 5, 6]], lean = 0.9, dark = '#1d1614', merlons = true, band, door,
  trim = '#b5ac9b',
} = {}) {
  const skin = brick(colour)
  box(world, [0, 0, 0], [wide, high, deep], skin, { taper: lean, top: brick('#a39c8e') })
  if (band) box(world, [0, high - 0.7, 0], [wide - lean * 1.6, 0.35, deep - lean * 1.6], plain(band))
  for (const [x, w, h] of arches) {
    const z = (y) => -deep / 2 + (y / high) * lean - 0.04
    const arch = (grow, out) => {
      const r = w / 2 + grow
      const straight = h - w / 2
      return [
        [x - r, 0], [x - r, straight],
        ...Array.from({ length: 9 }, (_, i) => [x - Math.cos(((i + 1) / 10) * Math.PI) * r, straight + Math.sin(((i + 1) / 10) * Math.PI) * r]),
        [x + r, straight], [x + r, 0],
      ].map(([a, b]) => [a, b, z(b) - out])
    }
    fan(world, arch(0.4, 0.02), plain(trim))
    fan(world, arch(0, 0.06), plain(dark))
    // the reveal on the lit side
    fan(world, arch(0, 0.08).slice(0, 6).concat(arch(0, 0.08).slice(0, 6).reverse().map(([a, b, c]) => [a + w * 0.13, b * 0.97, c])), plain('#5d564d', { ink: 0.3 }))
    if (door) for (const side of [-1, 1]) world.flat([
      [x + side * w * 0.5, 0, z(0) - 0.1], [x + side * w * 0.5, h - w / 2, z(0) - 0.1], [x + side * w * 0.2, h - w / 2, z(0) - 1.2],
      [x + side * w * 0.2, 0, z(0) - 1.2],
    ], plain(door))
  }
  if (!merlons) return
  const count = Math.round(wide / 1.6)
  for (const side of [-1, 1]) {
    for (let k = 0; k < count; k++) {
      const x = lerp(-wide / 2 + lean, wide / 2 - lean, (k + 0.5) / count)
      box(world, [x, high, side * (deep / 2 - lean)], [((wide - 2 * lean) / count) * 0.62, 1.25, 0.4], skin)
    }
    box(world, [0, high, side * (deep / 2 - lean)], [wide - 2 * lean, 0.6, 0.4], skin)
  }
}

/** triangles from the middle: for shapes that a plain row of triangles would not fill */
function fan(world, places, material) {
  const middle = [0, 1, 2].map((k) => places.reduce((sum, p) => sum + p[k], 0) / places.length)
  for (let i = 0; i < places.length; i++) world.flat([middle, places[i], places[(i + 1) % places.length]], material)
}
