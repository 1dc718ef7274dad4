// Things with volume: heads, caps, shoulders. A solid is a stack of rings, as on a potter's wheel, turned to its
// place and lit by one light. Whatever is drawn on it afterwards (`at`) turns with it.
//
// Local axes: x to the viewer's right, y down, z towards the viewer.
import { smooth } from '../ink/brush.mjs'
import { lerp } from '../ink/numbers.mjs'

const LIGHT = [-0.3, -0.42, 0.857]

/** How something stands in the picture. yaw > 0 looks to the viewer's right, pitch > 0 looks down, roll > 0 leans right. */
export function stance({ x, y, yaw = 0, pitch = 0, roll = 0, scale = 1 }) {
  const [cy, sy, cp, sp, cr, sr] = [Math.cos(yaw), Math.sin(yaw), Math.cos(pitch), Math.sin(pitch), Math.cos(roll), Math.sin(roll)]
  const turn = ([a, b, c]) => {
    const x1 = a * cy + c * sy
    const z1 = c * cy - a * sy
    const y1 = b * cp + z1 * sp
    return [x1 * cr - y1 * sr, x1 * sr + y1 * cr, z1 * cp - b * sp]
  }
  const project = (point) => {
    const [a, b, c] = turn(point)
    return [x + a * scale, y + b * scale, c * scale]
  }
  return { yaw, pitch, roll, scale, turn, project }
}

/** Values between the rings, without overshoot. */
function between(rings, name, fallback) {
  const ys = rings.map((r) => r.y)
  const vs = rings.map((r) => r[name] ?? fallback)
  const slope = ys.map((_, i) => {
    if (!i || i === ys.length - 1) return 0
    const a = (vs[i] - vs[i - 1]) / (ys[i] - ys[i - 1])
    const b = (vs[i + 1] - vs[i]) / (ys[i + 1] - ys[i])
    return a * b <= 0 ? 0 : (2 * a * b) / (a + b)
  })
  slope[0] = (vs[1] - vs[0]) / (ys[1] - ys[0])
  slope[ys.length - 1] = (vs.at(-1) - vs.at(-2)) / (ys.at(-1) - ys.at(-2))
  return (y) => {
    if (y <= ys[0]) return vs[0]
    if (y >= ys.at(-1)) return vs.at(-1)
    let i = 0
    while (y > ys[i + 1]) i++
    const h = ys[i + 1] - ys[i]
    const t = (y - ys[i]) / h
    return (
      vs[i] * (1 + 2 * t) * (1 - t) ** 2 + slope[i] * h * t * (1 - t) ** 2 + vs[i + 1] * t * t * (3 - 2 * t) + slope[i + 1] * h * t * t * (t - 1)
    )
  }
}

/**
 * @param {ReturnType<typeof stance>} view
 * @param {{y: number, w: number, d: number, z?: number, x?: number, n?: number}[]} rings from top to bottom: half
 *   width, half depth, centre, squareness (2 round, 4 nearly a box)
 * @param {(x: number, y: number) => number} [relief] what stands out on the front, in units
 */
export function solid(view, rings, { relief, step = 2, from = -Math.PI, to = Math.PI } = {}) {
  const [w, d, z, x, n] = [['w', 1], ['d', 1], ['z', 0], ['x', 0], ['n', 2.2]].map(([name, none]) => between(rings, name, none))
  const power = (v, p) => Math.sign(v) * Math.abs(v) ** p
  const point = (angle, y) => {
    const p = 2 / n(y)
    const a = x(y) + w(y) * power(Math.sin(angle), p)
    let c = z(y) + d(y) * power(Math.cos(angle), p)
    if (relief && Math.abs(angle) < 1.75) c += relief(a, y) * Math.min(1, (1.75 - Math.abs(angle)) * 3)
    return [a, y, c]
  }
  /** The place in the picture of a point on the front, `lift` units above the surface. */
  const depthAt = (px, py) => {
    const p = n(py)
    const u = Math.min(0.995, Math.abs((px - x(py)) / w(py)))
    return z(py) + d(py) * (1 - u ** p) ** (1 / p) + (relief ? relief(px, py) : 0)
  }
  const at = (px, py, lift = 0) => view.project([px, py, depthAt(px, py) + lift])
  return { view, rings, point, at, depthAt, width: w, top: rings[0].y, bottom: rings.at(-1).y, step, from, to }
}

/** Paint a solid. `colour(p)` sets p.r, p.g, p.b (0 to 255) and p.a (0 to 1) from p.x p.y p.z (its own axes),
 *  p.light (-1 to 1) and p.face (1 where it faces us, 0 at its rim). Returns pixels of the whole canvas. */
export function paintSolid(form, colour, width, height) {
  const { view, top, bottom, step, from, to } = form
  const widest = Math.max(...form.rings.map((r) => r.w))
  const columns = Math.ceil(((to - from) * widest) / step)
  const rows = Math.ceil((bottom - top) / step)
  const size = (columns + 1) * (rows + 1)
  const local = new Float32Array(size * 3)
  const seen = new Float32Array(size * 3)
  for (let j = 0; j <= rows; j++) {
    for (let i = 0; i <= columns; i++) {
      const p = form.point(lerp(from, to, i / columns), lerp(top, bottom, j / rows))
      local.set(p, (j * (columns + 1) + i) * 3)
      seen.set(view.project(p), (j * (columns + 1) + i) * 3)
    }
  }
  const normal = new Float32Array(size * 3)
  for (let j = 0; j <= rows; j++) {
    for (let i = 0; i <= columns; i++) {
      const k = (j * (columns + 1) + i) * 3
      const l = i ? k - 3 : k
      const r = i < columns ? k + 3 : k
      const u = j ? k - (columns + 1) * 3 : k
      const b = j < rows ? k + (columns + 1) * 3 : k
      const [ax, ay, az] = [seen[r] - seen[l], seen[r + 1] - seen[l + 1], seen[r + 2] - seen[l + 2]]
      const [bx, by, bz] = [seen[b] - seen[u], seen[b + 1] - seen[u + 1], seen[b + 2] - seen[u + 2]]
      const [nx, ny, nz] = [ay * bz - az * by, az * bx - ax * bz, ax * by - ay * bx]
      const length = Math.hypot(nx, ny, nz) || 1
      normal[k] = nx / length
      normal[k + 1] = ny / length
      normal[k + 2] = nz / length
    }
  }
  const depth = new Float32Array(width * height).fill(-1e9)
  const data = Buffer.alloc(width * height * 4)
  const p = { x: 0, y: 0, z: 0, light: 0, face: 0, r: 0, g: 0, b: 0, a: 1 }
  const corner = (a, b, c) => {
    const [ax, ay, bx, by, cx, cy] = [seen[a], seen[a + 1], seen[b], seen[b + 1], seen[c], seen[c + 1]]
    const whole = (bx - ax) * (cy - ay) - (by - ay) * (cx - ax)
    if (whole <= 0) return // turned away from us
    const x1 = Math.min(width - 1, Math.ceil(Math.max(ax, bx, cx)))
    const y1 = Math.min(height - 1, Math.ceil(Math.max(ay, by, cy)))
    for (let y = Math.max(0, Math.floor(Math.min(ay, by, cy))); y <= y1; y++) {
      for (let x = Math.max(0, Math.floor(Math.min(ax, bx, cx))); x <= x1; x++) {
        const u = ((bx - x) * (cy - y) - (by - y) * (cx - x)) / whole
        const v = ((cx - x) * (ay - y) - (cy - y) * (ax - x)) / whole
        const t = 1 - u - v
        if (u < -0.01 || v < -0.01 || t < -0.01) continue
        const at = y * width + x
        const z = seen[a + 2] * u + seen[b + 2] * v + seen[c + 2] * t
        if (z <= depth[at]) continue
        depth[at] = z
        p.x = local[a] * u + local[b] * v + local[c] * t
        p.y = local[a + 1] * u + local[b + 1] * v + local[c + 1] * t
        p.z = local[a + 2] * u + local[b + 2] * v + local[c + 2] * t
        const nx = normal[a] * u + normal[b] * v + normal[c] * t
        const ny = normal[a + 1] * u + normal[b + 1] * v + normal[c + 1] * t
        p.face = normal[a + 2] * u + normal[b + 2] * v + normal[c + 2] * t
        p.light = nx * LIGHT[0] + ny * LIGHT[1] + p.face * LIGHT[2]
        p.a = 1
        colour(p)
        const o = at * 4
        data[o] = Math.max(0, Math.min(255, p.r))
        data[o + 1] = Math.max(0, Math.min(255, p.g))
        data[o + 2] = Math.max(0, Math.min(255, p.b))
        data[o + 3] = 255 * p.a
      }
    }
  }
  for (let j = 0; j < rows; j++) {
    for (let i = 0; i < columns; i++) {
      const a = (j * (columns + 1) + i) * 3
      const c = a + (columns + 1) * 3
      corner(a, a + 3, c)
      corner(a + 3, c + 3, c)
    }
  }
  return { data, width, height }
}

/** The outline of what is painted, as a closed curve: for the ink line round it. */
export function contour({ data, width, height }, every = 9) {
  const full = (x, y) => x >= 0 && y >= 0 && x < width && y < height && data[(y * width + x) * 4 + 3] > 127
  let start = -1
  for (let i = 0; i < width * height && start < 0; i++) if (data[i * 4 + 3] > 127) start = i
  if (start < 0) return []
  const around = [[1, 0], [1, 1], [0, 1], [-1, 1], [-1, 0], [-1, -1], [0, -1], [1, -1]]
  let [x, y] = [start % width, Math.floor(start / width)]
  const first = [x, y]
  let heading = 0
  const edge = []
  do {
    edge.push([x, y])
    let k = 0
    for (; k < 8; k++) {
      const [dx, dy] = around[(heading + 6 + k) % 8]
      if (full(x + dx, y + dy)) {
        heading = (heading + 6 + k) % 8
        x += dx
        y += dy
        break
      }
    }
    if (k === 8) break
  } while ((x !== first[0] || y !== first[1]) && edge.length < 20000)
  const few = edge.filter((_, i) => i % every === 0)
  const calm = few.map((q, i) => {
    const [a, b] = [few[(i + few.length - 1) % few.length], few[(i + 1) % few.length]]
    return [(a[0] + 2 * q[0] + b[0]) / 4, (a[1] + 2 * q[1] + b[1]) / 4]
  })
  return smooth(calm, 3, true)
}

/** An egg or a ball round `centre`, a point of another stance: buns, tufts, knobs. */
export function ball(view, centre, w, h = w, d = w) {
  const [x, y] = view.project(centre)
  const rings = [-1, -0.94, -0.8, -0.5, 0, 0.5, 0.8, 0.94, 1].map((t) => ({ y: t * h, w: w * Math.sqrt(1.0001 - t * t), d: d * Math.sqrt(1.0001 - t * t), n: 2 }))
  return solid(stance({ x, y, yaw: view.yaw, pitch: view.pitch, roll: view.roll, scale: view.scale }), rings)
}
