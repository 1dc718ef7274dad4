// A model made of triangles. x runs to the right, y upwards, z away from us; one unit is a metre.
// Every corner keeps its place, the way its surface looks, and where it lies on the material (u, v, in metres).
import { lerp } from '../../ink/numbers.mjs'

const CORNER = 8 // x y z, the surface's direction, u v
export const TRIANGLE = CORNER * 3

const STRAIGHT = [1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1, 0]

export const plus = (a, b) => [a[0] + b[0], a[1] + b[1], a[2] + b[2]]
export const minus = (a, b) => [a[0] - b[0], a[1] - b[1], a[2] - b[2]]
export const times = (a, s) => [a[0] * s, a[1] * s, a[2] * s]
export const between = (a, b, t) => [lerp(a[0], b[0], t), lerp(a[1], b[1], t), lerp(a[2], b[2], t)]
export const apart = (a, b) => Math.hypot(a[0] - b[0], a[1] - b[1], a[2] - b[2])
export const cross = (a, b) => [a[1] * b[2] - a[2] * b[1], a[2] * b[0] - a[0] * b[2], a[0] * b[1] - a[1] * b[0]]
export function unit(a) {
  const length = Math.hypot(a[0], a[1], a[2])
  return length > 1e-9 ? [a[0] / length, a[1] / length, a[2] / length] : [0, 1, 0]
}

export class Mesh {
  corners = new Float32Array(TRIANGLE * 4096)
  material = new Uint16Array(4096)
  /** ink runs round a thing, not through it */
  thing = new Uint16Array(4096)
  count = 0
  materials = []
  things = 1
  frame = STRAIGHT

  /**
   * Build something elsewhere: `turn` degrees to the left seen from above, `tip` degrees forward (towards its own right
   * hand side x), then `size`, then moved to `at`.
   */
  put({ at = [0, 0, 0], turn = 0, tip = 0, size = 1, separate = true }, build) {
    const outer = this.frame
    const [a, b] = [(turn * Math.PI) / 180, (-tip * Math.PI) / 180]
    const [ca, sa, cb, sb] = [Math.cos(a), Math.sin(a), Math.cos(b), Math.sin(b)]
    const wide = Array.isArray(size) ? size : [size, size, size]
    // tip (round z), then turn (round y)
    const own = [
      [ca * cb * wide[0], -ca * sb * wide[1], -sa * wide[2], at[0]],
      [sb * wide[0], cb * wide[1], 0, at[1]],
      [sa * cb * wide[0], -sa * sb * wide[1], ca * wide[2], at[2]],
    ]
    this.frame = [0, 1, 2].flatMap((row) =>
      [0, 1, 2, 3].map((column) => [0, 1, 2].reduce((sum, k) => sum + outer[row * 4 + k] * own[k][column], column === 3 ? outer[row * 4 + 3] : 0)),
    )
    if (separate) this.things++
    const result = build(this)
    this.frame = outer
    if (separate) this.things++
    return result
  }

  /** where a point of the present frame lies in the world */
  there([x, y, z]) {
    const f = this.frame
    return [f[0] * x + f[1] * y + f[2] * z + f[3], f[4] * x + f[5] * y + f[6] * z + f[7], f[8] * x + f[9] * y + f[10] * z + f[11]]
  }

  number(material) {
    let i = this.materials.lastIndexOf(material)
    if (i < 0) i = this.materials.push(material) - 1
    return i
  }

  /** one triangle: places, directions, and [u, v] of its three corners */
  triangle(places, ways, marks, material) {
    if (this.count === this.material.length) this.grow()
    const f = this.frame
    let o = this.count * TRIANGLE
    for (let i = 0; i < 3; i++) {
      const [x, y, z] = places[i]
      const [a, b, c] = ways[i]
      this.corners[o++] = f[0] * x + f[1] * y + f[2] * z + f[3]
      this.corners[o++] = f[4] * x + f[5] * y + f[6] * z + f[7]
      this.corners[o++] = f[8] * x + f[9] * y + f[10] * z + f[11]
      this.corners[o++] = f[0] * a + f[1] * b + f[2] * c
      this.corners[o++] = f[4] * a + f[5] * b + f[6] * c
      this.corners[o++] = f[8] * a + f[9] * b + f[10] * c
      this.corners[o++] = marks[i][0]
      this.corners[o++] = marks[i][1]
    }
    this.material[this.count] = material
    this.thing[this.count] = this.things & 65535
    this.count++
  }

  grow() {
    const wider = (old, Kind) => {
      const next = new Kind(old.length * 2)
      next.set(old)
      return next
    }
    this.corners = wider(this.corners, Float32Array)
    this.material = wider(this.material, Uint16Array)
    this.thing = wider(this.thing, Uint16Array)
  }

  /** A flat piece with three or more corners. u runs along its first side. */
  flat(places, material) {
    const along = unit(minus(places[1], places[0]))
    const way = unit(cross(along, minus(places[2], places[0])))
    const up = cross(way, along)
    const marks = places.map((p) => {
      const d = minus(p, places[0])
      return [d[0] * along[0] + d[1] * along[1] + d[2] * along[2], d[0] * up[0] + d[1] * up[1] + d[2] * up[2]]
    })
    const number = this.number(material)
    for (let i = 2; i < places.length; i++) {
      this.triangle([places[0], places[i - 1], places[i]], [way, way, way], [marks[0], marks[i - 1], marks[i]], number)
    }
  }

  /**
   * A bent surface. `point(s, t)`, both from 0 to 1, gives its places; `mark(s, t)` the place on the material.
   * `round`: s comes back to its beginning. `there(s, t)` says whether this bit is there: cloth tears.
   */
  bent(across, down, point, material, { mark, round = false, there } = {}) {
    const number = this.number(material)
    const rows = []
    for (let j = 0; j <= down; j++) {
      const row = []
      for (let i = 0; i <= across; i++) row.push(point(i / across, j / down))
      rows.push(row)
    }
    const ways = rows.map((row, j) =>
      row.map((_, i) => {
        const [left, right] = round ? [row[(i - 1 + across) % across], row[(i + 1) % across]] : [row[Math.max(0, i - 1)], row[Math.min(across, i + 1)]]
        const way = cross(minus(right, left), minus(rows[Math.min(down, j + 1)][i], rows[Math.max(0, j - 1)][i]))
        if (Math.hypot(...way) > 1e-12) return unit(way)
        // all corners of a pole lie in one point: look at the next row
        const near = rows[j === 0 ? 1 : j - 1]
        const [a, b] = round ? [near[(i - 1 + across) % across], near[(i + 1) % across]] : [near[Math.max(0, i - 1)], near[Math.min(across, i + 1)]]
        return unit(times(cross(minus(b, a), minus(near[i], row[i])), j === 0 ? 1 : -1))
      }),
    )
    const marks = rows.map((row, j) => row.map((_, i) => (mark ? mark(i / across, j / down) : [i / across, j / down])))
    for (let j = 0; j < down; j++) {
      for (let i = 0; i < across; i++) {
        if (there && !there((i + 0.5) / across, (j + 0.5) / down)) continue
        const four = (grid) => [grid[j][i], grid[j][i + 1], grid[j + 1][i + 1], grid[j + 1][i]]
        const [p, w, m] = [four(rows), four(ways), four(marks)]
        this.triangle([p[0], p[1], p[2]], [w[0], w[1], w[2]], [m[0], m[1], m[2]], number)
        this.triangle([p[0], p[2], p[3]], [w[0], w[2], w[3]], [m[0], m[2], m[3]], number)
      }
    }
  }
}
