// Pagodas: storey upon storey, each a little smaller.
import { ball, tube, turned } from '../shapes/solids.mjs'
import { brick, plaster } from '../stuff/built.mjs'
import { plain } from '../stuff/cloth.mjs'
import { pointedRoof } from './roofs.mjs'

/** A prism with a door or niche in each side. */
export function storey(world, y, { sides, radius, high, wall, turn = 0.5, door, open = '#2a1f1c', glow = 0, taper = 0.97, posts, lid }) {
  const corner = (i, r) => [Math.cos(((i + turn) / sides) * 2 * Math.PI) * r, Math.sin(((i + turn) / sides) * 2 * Math.PI) * r]
  const dark = plain(open, glow ? { glow, noShadow: true } : {})
  for (let i = 0; i < sides; i++) {
    const [a, b, c, d] = [corner(i, radius), corner(i + 1, radius), corner(i + 1, radius * taper), corner(i, radius * taper)]
    const long = Math.hypot(b[0] - a[0], b[1] - a[1])
    world.bent(1, 1, (s, t) => {
      const [p, q] = t ? [d, c] : [a, b]
      return [p[0] + (q[0] - p[0]) * s, y + high * t, p[1] + (q[1] - p[1]) * s]
    }, wall, { mark: (s, t) => [s * long + i * 7, t * high] })
    if (lid) for (const at of [y, y + high]) world.flat([[0, at, 0], [a[0], at, a[1]], [b[0], at, b[1]]], wall)
    if (posts) tube(world, [[a[0], y, a[1]], [d[0], y + high, d[1]]], radius * 0.035, posts, { sides: 5 })
    if (!door) continue
    const middle = [(a[0] + b[0]) / 2, (a[1] + b[1]) / 2]
    const along = [(b[0] - a[0]) / long, (b[1] - a[1]) / long]
    const [w, h] = [long * door * 0.5, high * 0.72]
    const out = 1.012
    const at = (u, v) => [middle[0] * out + along[0] * u, y + v, middle[1] * out + along[1] * u]
    const arch = [[-w, high * 0.08], [w, high * 0.08], [w, h - w * 0.7], [w * 0.6, h - w * 0.15], [0, h], [-w * 0.6, h - w * 0.15], [-w, h - w * 0.7]]
    world.flat(arch.map(([u, v]) => at(u, v)), dark)
  }
}

/**
 * @param {object} tower
 * @param {number} tower.storeys
 * @param {number} tower.radius at its foot, `high` of the lowest storey
 * @param {number} [tower.shrink] what each storey keeps of the one below
 * @param {string} [tower.tile] its eaves; without it a few courses of brick stand out
 * @param {number} [tower.lit] lamps in its doors
 * @param {number} [tower.lamps] and under the corners of its eaves: how big
 */
export function pagoda(world, {
  sides = 8, storeys = 7, radius = 5, high = 4, shrink = 0.93, wall = brick('#b59a80'), tile, trim, eaves = 1.35, spire = 1, lit = 0, posts,
  band = '#9a8068', lamps = 0,
}) {
  let [y, r, h] = [0, radius, high]
  for (let i = 0; i < storeys; i++) {
    storey(world, y, { sides, radius: r, high: h, wall, door: 0.34, open: lit ? '#ffc061' : '#2a1f1c', glow: lit, posts })
    y += h
    if (tile) {
      const last = i === storeys - 1
      pointedRoof(world, y - h * 0.06, {
        sides, radius: r * eaves, top: last ? 0 : r * 0.86, rise: last ? r * 1.1 : h * 0.3, lift: r * 0.1, tile, trim, ball: false, pitch: 0.5,
      })
      for (let k = 0; lamps && k < sides; k++) {
        const a = ((k + 0.5) / sides) * 2 * Math.PI
        ball(world, [Math.cos(a) * r * eaves, y - h * 0.06 - lamps, Math.sin(a) * r * eaves], lamps, plain('#ffcf7a', { glow: 1.5, noShadow: true, ink: 0 }), { sides: 6 })
      }
      if (last) y += r * 1.05
      else y += h * 0.2
    } else {
      for (const [k, out] of [1.05, 1.1, 1.15, 1.09].entries()) storey(world, y + k * h * 0.04, {
        sides, radius: r * out, high: h * 0.04, wall: plaster(band), taper: 1, lid: true,
      })
      y += h * 0.16
    }
    r *= shrink
    h *= shrink
  }
  if (spire) {
    const s = radius * 0.5 * spire
    tube(world, [[0, y - s * 0.3, 0], [0, y + s * 1.8, 0]], [s * 0.1, s * 0.03], plain('#c39a4a'))
    for (let i = 0; i < 5; i++) turned(world, [0, y + s * (0.2 + i * 0.24), 0], [
      [0, 0], [s * (0.3 - i * 0.045), s * 0.04], [0, s * 0.08],
    ], plain('#c39a4a'), { sides: 10 })
    ball(world, [0, y + s * 1.75, 0], s * 0.12, plain('#e0bd5a'), { sides: 8 })
  }
  return y
}
