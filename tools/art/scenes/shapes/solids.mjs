// What most things are made of: boxes, turned pieces, tubes, cloth between rings.
import { smooth } from '../../ink/brush.mjs'
import { lerp } from '../../ink/numbers.mjs'
import { apart, cross, minus, plus, times, unit } from './mesh.mjs'

/** A box that stands on y; x and z are its middle. `taper`: how much narrower its top is, in metres on each side. */
export function box(mesh, [x, y, z], [wide, high, deep], material, { taper = 0, top = material, open = false } = {}) {
  const corner = (sx, sy, sz) => [x + sx * (wide / 2 - sy * taper), y + sy * high, z + sz * (deep / 2 - sy * taper)]
  const ring = [[-1, -1], [1, -1], [1, 1], [-1, 1]]
  for (let i = 0; i < 4; i++) {
    const [a, b] = [ring[i], ring[(i + 1) % 4]]
    mesh.flat([corner(a[0], 0, a[1]), corner(b[0], 0, b[1]), corner(b[0], 1, b[1]), corner(a[0], 1, a[1])], material)
  }
  if (!open) mesh.flat(ring.map(([a, b]) => corner(a, 1, b)), top)
}

/** Turned on a wheel: `profile` is [[radius, y], …] from its foot up. */
export function turned(mesh, [x, y, z], profile, material, { sides = 12, squash = 1, soft = false } = {}) {
  const line = soft ? smooth(profile, 4) : profile
  const around = 2 * Math.PI * Math.max(...profile.map(([r]) => r))
  mesh.bent(sides, line.length - 1, (s, t) => {
    const [r, h] = line[Math.round(t * (line.length - 1))]
    return [x + Math.cos(s * 2 * Math.PI) * r, y + h, z + Math.sin(s * 2 * Math.PI) * r * squash]
  }, material, { round: true, mark: (s, t) => [s * around, line[Math.round(t * (line.length - 1))][1]] })
}

export const ball = (mesh, at, radius, material, { sides = 10, high = radius } = {}) =>
  turned(mesh, at, Array.from({ length: 7 }, (_, i) => [Math.sin((i / 6) * Math.PI) * radius, -Math.cos((i / 6) * Math.PI) * high]), material, { sides })

/** Two directions that stand square on a third. */
export function square(way, hint = [0, 1, 0]) {
  const side = unit(cross(way, Math.abs(way[0] * hint[0] + way[1] * hint[1] + way[2] * hint[2]) > 0.98 ? [1, 0, 0] : hint))
  return [side, cross(side, way)]
}

/** A rope, pole, limb or branch through `points`; `radius` a number, or [from, to], or a function of the way along it. */
export function tube(mesh, points, radius, material, { sides = 6, steps = 3, soft = points.length > 2 } = {}) {
  const path = soft ? smooth3(points, steps) : points
  const last = path.length - 1
  const wide = typeof radius === 'function' ? radius : Array.isArray(radius) ? (t) => lerp(radius[0], radius[1], t) : () => radius
  let long = 0
  const reached = path.map((p, i) => (long += i ? apart(p, path[i - 1]) : 0))
  let hint = [0.13, 0.97, 0.21]
  const frames = path.map((_, i) => {
    const pair = square(unit(minus(path[Math.min(last, i + 1)], path[Math.max(0, i - 1)])), hint)
    hint = pair[1]
    return pair
  })
  mesh.bent(sides, last + 2, (s, t) => {
    const j = Math.round(t * (last + 2)) - 1 // the first and last ring close the ends
    const i = Math.min(last, Math.max(0, j))
    const r = j < 0 || j > last ? 0 : wide(i / last)
    const [a, b] = frames[i]
    return plus(path[i], plus(times(a, Math.cos(s * 2 * Math.PI) * r), times(b, Math.sin(s * 2 * Math.PI) * r)))
  }, material, { round: true, mark: (s, t) => [s * 6.28 * wide(0), reached[Math.min(last, Math.max(0, Math.round(t * (last + 2)) - 1))]] })
}

/** A soft curve through places in the world. */
export function smooth3(points, steps = 4) {
  const flat = smooth(points.map(([x, y]) => [x, y]), steps)
  const deep = smooth(points.map(([, , z]) => [z, 0]), steps)
  return flat.map(([x, y], i) => [x, y, deep[i][0]])
}

/**
 * Cloth or flesh round a spine: each ring is { at, wide, deep } (half widths), lying square to `spine` or level.
 * `fold(angle, t)` lets it fall in folds.
 */
export function wrap(mesh, rings, material, { sides = 14, steps = 3, fold, side = [0, 0, 1] } = {}) {
  const count = (rings.length - 1) * steps
  const curve = (pick) => smooth(rings.map((r) => [pick(r), 0]), steps).map(([v]) => v)
  const [xs, ys, zs, wides, deeps, tips] = [(r) => r.at[0], (r) => r.at[1], (r) => r.at[2], (r) => r.wide, (r) => r.deep, (r) => r.tip ?? 0].map(curve)
  mesh.bent(sides, count, (s, t) => {
    const i = Math.round(t * count)
    const angle = s * 2 * Math.PI
    const full = 1 + (fold ? fold(angle, t) : 0)
    const [a, b] = [Math.cos(angle) * deeps[i] * full, Math.sin(angle) * wides[i] * full]
    return [xs[i] + a * Math.cos(tips[i]) + b * side[0], ys[i] + a * Math.sin(tips[i]), zs[i] + b * side[2]]
  }, material, { round: true, mark: (s, t) => [s, t] })
}
