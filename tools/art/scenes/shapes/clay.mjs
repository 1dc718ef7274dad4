// Clay: limbs and lumps that flow into each other, for bodies that are carved or cast in one piece.
import { clamp, lerp } from '../../ink/numbers.mjs'
import { cross, minus } from './mesh.mjs'

/** An egg. `size`: its three half widths; `tip` degrees, as `Mesh.put` has it. */
export function lump([x, y, z], [a, b, c], { tip = 0, soft } = {}) {
  const [cos, sin] = [Math.cos((tip * Math.PI) / 180), Math.sin((tip * Math.PI) / 180)]
  // The box uses the largest half width on every side, so it holds the egg however it is tipped.
  const far = Math.max(a, b, c)
  return {
    soft, from: [x - far, y - far, z - far], to: [x + far, y + far, z + far],
    reach(px, py, pz) {
      const [dx, dy] = [px - x, py - y]
      // Turns the point back into the egg's own frame. With `tip` 90, a point one below the middle
      // gets u = 1: the egg's x axis points down.
      const [u, v, w] = [dx * cos - dy * sin, dx * sin + dy * cos, pz - z]
      const near = Math.hypot(u / a, v / b, w / c)
      const steep = Math.hypot(u / (a * a), v / (b * b), w / (c * c))
      // `near` is 1 on the skin, and dividing by its slope turns it into a distance, below 0
      // inside. For half widths 2, 1, 1 and a point at u = 3 it is 1.5 * 0.5 / 0.75 = 1. In the
      // very middle the slope vanishes, so the smallest half width stands in.
      return steep < 1e-6 ? -Math.min(a, b, c) : (near * (near - 1)) / steep
    },
  }
}

/** Through `points`, `radii` thick at each of them. */
export function limb(points, radii, { soft } = {}) {
  const far = Math.max(...radii)
  const edge = (pick, sign) => [0, 1, 2].map((k) => pick(...points.map((p) => p[k])) + sign * far)
  return {
    soft, from: edge(Math.min, -1), to: edge(Math.max, 1),
    reach(px, py, pz) {
      let best = Infinity
      for (let i = 1; i < points.length; i++) {
        const [a, b] = [points[i - 1], points[i]]
        const [dx, dy, dz] = [b[0] - a[0], b[1] - a[1], b[2] - a[2]]
        // The nearest place on this stretch, as a share of its length. Neighbouring points must
        // differ, because the squared length divides.
        const t = clamp(((px - a[0]) * dx + (py - a[1]) * dy + (pz - a[2]) * dz) / (dx * dx + dy * dy + dz * dz))
        // The thickness runs evenly between the two ends: radii 0.2 and 0.1 give 0.15 half way.
        // The smallest result over all stretches counts.
        best = Math.min(best, Math.hypot(px - a[0] - t * dx, py - a[1] - t * dy, pz - a[2] - t * dz) - lerp(radii[i - 1], radii[i], t))
      }
      return best
    },
  }
}

/** A sheet of cloth: a triangle, `thick` to both sides. */
export function sheet(a, b, c, thick, { soft } = {}) {
  const [ba, cb, ac] = [minus(b, a), minus(c, b), minus(a, c)]
  const way = cross(ba, ac)
  // The fallback keeps a triangle without area from dividing by zero; its signs then add up to 0
  // and the edges alone decide.
  const square = way[0] ** 2 + way[1] ** 2 + way[2] ** 2 || 1e-9
  const edges = [[a, ba], [b, cb], [c, ac]].map(([from, side]) => ({ from, side, inward: cross(side, way), long: side[0] ** 2 + side[1] ** 2 + side[2] ** 2 || 1e-9 }))
  const reach = (pick, sign) => [0, 1, 2].map((k) => pick(a[k], b[k], c[k]) + sign * thick)
  return {
    soft, from: reach(Math.min, -1), to: reach(Math.max, 1),
    reach(x, y, z) {
      let inside = 0
      let near = Infinity
      for (const { from, side, inward, long } of edges) {
        const [dx, dy, dz] = [x - from[0], y - from[1], z - from[2]]
        // Three equal signs mean the point lies over the triangle. On an edge one sign is 0, and
        // the distance to that edge serves.
        inside += Math.sign(inward[0] * dx + inward[1] * dy + inward[2] * dz)
        const t = clamp((dx * side[0] + dy * side[1] + dz * side[2]) / long)
        near = Math.min(near, (dx - t * side[0]) ** 2 + (dy - t * side[1]) ** 2 + (dz - t * side[2]) ** 2)
      }
      // `way` is not of length one, so the square of the product is divided by its squared length.
      // `near` stays squared until the single root below.
      if (Math.abs(inside) > 2) near = (way[0] * (x - a[0]) + way[1] * (y - a[1]) + way[2] * (z - a[2])) ** 2 / square
      return Math.sqrt(near) - thick
    },
  }
}

const EDGES = [[1, 0, 0], [0, 1, 0], [0, 0, 1]]

/**
 * Knead `parts` into one skin. Both sides are alike (parts with z above 0 stand on either), unless `alike` is false.
 * @param {number} cell how fine
 * @param {number} soft how far parts flow into each other, unless one says it himself
 */
export function clay(mesh, parts, material, { cell = 0.08, soft = 0.1, floor = -Infinity, alike = true } = {}) {
  const far = (part, x, y, z) => {
    const reach = (part.soft ?? soft) + cell * 3
    return x < part.from[0] - reach || x > part.to[0] + reach || y < part.from[1] - reach || y > part.to[1] + reach || z < part.from[2] - reach || z > part.to[2] + reach
  }
  // The distance to the whole body, below 0 inside. The parts are blended one after another,
  // starting from 1e3, which the first part near the grid replaces.
  const body = (x, y, z) => {
    let d = 1e3
    const aside = alike ? Math.abs(z) : z
    for (const part of parts) {
      if (!alike && far(part, x, y, z)) continue
      const other = part.reach(x, y, aside)
      const k = part.soft ?? soft
      const mix = clamp(0.5 + (0.5 * (d - other)) / k)
      // Where two distances differ by less than k the skin swells to join them: both 0.05 with k =
      // 0.1 gives 0.05 - 0.1 * 0.25 = 0.025. Further apart, the smaller one stands unchanged.
      d = lerp(d, other, mix) - k * mix * (1 - mix)
    }
    // Below the floor this is above 0, hence outside, so the body is cut off flat there.
    return Math.max(d, floor - y)
  }
  const from = [0, 1, 2].map((k) => Math.min(...parts.map((part) => part.from[k])) - cell * 1.5)
  const to = [0, 1, 2].map((k) => Math.max(...parts.map((part) => part.to[k])) + cell * 1.5)
  // The parts are read at |z|, so the grid must reach as far to this side as to the other.
  if (alike) from[2] = -to[2]
  // Points, one more than cells: a length of 1 with cells of 0.08 needs 13 cells and 14 points.
  const [w, h, l] = [0, 1, 2].map((k) => Math.ceil((to[k] - from[k]) / cell) + 1)
  const place = (i, j, k) => [from[0] + i * cell, from[1] + j * cell, from[2] + k * cell]
  const at = (i, j, k) => (k * h + j) * w + i
  const field = new Float32Array(w * h * l)
  // Half the cell size means about eight times as many points, each asking the parts.
  for (let k = 0; k < l; k++) for (let j = 0; j < h; j++) for (let i = 0; i < w; i++) field[at(i, j, k)] = body(...place(i, j, k))

  // one corner of the skin in each cell that it passes through
  const corners = new Map()
  // Gives a cell its one corner: the mean of the places where the skin cuts the cell's twelve
  // edges. It is kept by key, so that neighbouring faces share it.
  const corner = (i, j, k) => {
    const key = at(i, j, k)
    if (corners.has(key)) return corners.get(key)
    const sum = [0, 0, 0, 0]
    for (const [axis, way] of EDGES.entries()) {
      for (let n = 0; n < 4; n++) {
        const a = [i, j, k]
        a[(axis + 1) % 3] += n & 1
        a[(axis + 2) % 3] += n >> 1
        const [p, q] = [field[at(...a)], field[at(a[0] + way[0], a[1] + way[1], a[2] + way[2])]]
        if (p < 0 === q < 0) continue
        const here = place(...a)
        // The cut lies where the distance would reach 0: p = -0.02 and q = 0.06 put it a quarter
        // of the way along.
        for (let m = 0; m < 3; m++) sum[m] += here[m] + way[m] * cell * (p / (p - q))
        sum[3]++
      }
    }
    // At least one edge is cut, since corners are asked for just around such edges.
    const p = [0, 1, 2].map((m) => sum[m] / sum[3])
    const e = cell * 0.6
    // Distance grows outwards, so the differences across the corner give the direction the skin
    // faces.
    const slope = EDGES.map(([a, b, c]) => body(p[0] + a * e, p[1] + b * e, p[2] + c * e) - body(p[0] - a * e, p[1] - b * e, p[2] - c * e))
    const steep = Math.hypot(...slope) || 1
    const made = [p, slope.map((v) => v / steep), [p[0] + p[2], p[1]]]
    corners.set(key, made)
    return made
  }
  const number = mesh.number(material)
  // The outermost layer is left out, because each edge needs the cells before it and the point
  // after it.
  for (let k = 1; k < l - 1; k++) {
    for (let j = 1; j < h - 1; j++) {
      for (let i = 1; i < w - 1; i++) {
        const inside = field[at(i, j, k)] < 0
        for (const [axis, way] of EDGES.entries()) {
          if (inside === field[at(i + way[0], j + way[1], k + way[2])] < 0) continue
          // The four cells round a cut edge, taken in a ring so that the two triangles make one
          // face without crossing.
          const four = [[0, 0], [1, 0], [1, 1], [0, 1]].map(([b, c]) => {
            const cellAt = [i, j, k]
            cellAt[(axis + 1) % 3] -= b
            cellAt[(axis + 2) % 3] -= c
            return corner(...cellAt)
          })
          for (const three of [[four[0], four[1], four[2]], [four[0], four[2], four[3]]]) {
            mesh.triangle(...[0, 1, 2].map((m) => three.map((c) => c[m])), number)
          }
        }
      }
    }
  }
}
