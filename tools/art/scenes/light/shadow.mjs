// What the light sees is lit. The sun looks at everything from one side, a lamp looks all round itself.
import { cross, TRIANGLE, unit } from '../shapes/mesh.mjs'
import { fill } from './fill.mjs'

const SUN = 3072
const LAMP = 1024

/** @returns {(place: number[], way: number[]) => number} for a place and how it looks: 0 in shadow, 1 in the sun */
export function sunlight(mesh, from, view) {
  const whole = sunFor(mesh, from, view)
  const fine = mesh.near.map(({ at, reach }) => ({ at, reach, lit: sunFor(mesh, from, view, at, reach) }))
  if (!fine.length) return whole
  return (place, facing) => {
    for (const { at, reach, lit } of fine) if (Math.hypot(place[0] - at[0], place[1] - at[1], place[2] - at[2]) < reach * 0.97) return lit(place, facing)
    return whole(place, facing)
  }
}

/** `at` and `reach`: only what lies there is looked at, but finely */
function sunFor(mesh, from, view, at, reach) {
  const way = unit(from)
  const right = unit(cross([0, 1, 0], way))
  const up = cross(way, right)
  const on = (axis, c, o) => axis[0] * c[o] + axis[1] * c[o + 1] + axis[2] * c[o + 2]
  // only what stands in the picture, or near it, can throw a shadow that we see
  const box = [Infinity, -Infinity, Infinity, -Infinity]
  const keep = []
  for (let i = 0; i < mesh.count; i++) {
    const o = i * TRIANGLE
    let inside = false
    for (let k = 0; k < 3 && !inside; k++) {
      const [px, py, away] = view.at([mesh.corners[o + k * 8], mesh.corners[o + k * 8 + 1], mesh.corners[o + k * 8 + 2]])
      inside = away > 0.5 && px > -300 && px < 1500 && py > -500 && py < 900
    }
    if (!inside || mesh.materials[mesh.material[i]].noShadow) continue
    keep.push(i)
    for (let k = 0; k < 3; k++) {
      const [a, b] = [on(right, mesh.corners, o + k * 8), on(up, mesh.corners, o + k * 8)]
      box[0] = Math.min(box[0], a)
      box[1] = Math.max(box[1], a)
      box[2] = Math.min(box[2], b)
      box[3] = Math.max(box[3], b)
    }
  }
  if (at) {
    const [a, b] = [right, up].map((axis) => on(axis, at, 0))
    box.splice(0, 4, a - reach, a + reach, b - reach, b + reach)
  }
  const wide = Math.max(box[1] - box[0], box[3] - box[2]) + 0.1
  const scale = SUN / wide
  const near = new Float32Array(SUN * SUN).fill(-1e9)
  for (const i of keep) {
    const p = []
    for (let k = 0; k < 3; k++) {
      const o = i * TRIANGLE + k * 8
      p.push((on(right, mesh.corners, o) - box[0]) * scale, (on(up, mesh.corners, o) - box[2]) * scale, on(way, mesh.corners, o))
    }
    fill(near, SUN, SUN, ...p)
  }
  const slack = 1.6 / scale + (at ? 0.003 : 0.01)
  const lift = 1.8 / scale // off the surface, or a slope shades itself in stripes
  return (place, facing) => {
    const [x, y, z] = [place[0] + facing[0] * lift, place[1] + facing[1] * lift, place[2] + facing[2] * lift]
    const a = (x * right[0] + y * right[1] + z * right[2] - box[0]) * scale - 0.5
    const b = (x * up[0] + y * up[1] + z * up[2] - box[2]) * scale - 0.5
    const n = x * way[0] + y * way[1] + z * way[2] + slack
    const [i, j] = [Math.floor(a), Math.floor(b)]
    if (i < 1 || j < 1 || i > SUN - 3 || j > SUN - 3) return 1
    // nine rays, the outer ones weighted by how far they reach in: a soft edge
    const [u, v] = [a - i, b - j]
    let lit = 0
    for (let dy = -1; dy <= 2; dy++) {
      const wy = dy === -1 ? 1 - v : dy === 2 ? v : 1
      for (let dx = -1; dx <= 2; dx++) {
        const wx = dx === -1 ? 1 - u : dx === 2 ? u : 1
        if (near[(j + dy) * SUN + i + dx] <= n) lit += wx * wy
      }
    }
    return lit / 9
  }
}

/** A lamp's shadows: six pictures, one for each way it can look. */
export function lamplight(mesh, at, reach) {
  const faces = Array.from({ length: 6 }, () => new Float32Array(LAMP * LAMP))
  const half = LAMP / 2
  // the axis it looks along, and the two others
  const AXES = [[0, 1, 2], [1, 0, 2], [2, 0, 1]]
  for (let i = 0; i < mesh.count; i++) {
    if (mesh.materials[mesh.material[i]].noShadow) continue
    const o = i * TRIANGLE
    const p = [0, 1, 2].map((k) => [0, 1, 2].map((j) => mesh.corners[o + k * 8 + j] - at[j]))
    if (Math.hypot(...p[0]) > reach) continue
    for (let face = 0; face < 6; face++) {
      const [main, u, v] = AXES[face >> 1]
      const sign = face & 1 ? -1 : 1
      if (p.some((c) => c[main] * sign < 0.06)) continue
      fill(faces[face], LAMP, LAMP, ...p.flatMap((c) => {
        const away = c[main] * sign
        return [half + (half * c[u]) / away, half + (half * c[v]) / away, 1 / away]
      }))
    }
  }
  return (x, y, z) => {
    const d = [x - at[0], y - at[1], z - at[2]]
    const size = d.map(Math.abs)
    const main = size[0] >= size[1] && size[0] >= size[2] ? 0 : size[1] >= size[2] ? 1 : 2
    const [, u, v] = AXES[main]
    const near = faces[main * 2 + (d[main] < 0 ? 1 : 0)]
    const away = size[main]
    const [a, b] = [half + (half * d[u]) / away, half + (half * d[v]) / away]
    const limit = 1 / (away * 0.985 - 0.03)
    let lit = 0
    for (let dy = -1; dy <= 1; dy++) {
      for (let dx = -1; dx <= 1; dx++) {
        const [i, j] = [Math.min(LAMP - 1, Math.max(0, Math.floor(a + dx * 1.4))), Math.min(LAMP - 1, Math.max(0, Math.floor(b + dy * 1.4)))]
        if (near[j * LAMP + i] < limit) lit++
      }
    }
    return lit / 9
  }
}
