// Things whose surface is known only by how far away it is: a ray steps forward by that much until it arrives.
import { clamp } from '../../ink/numbers.mjs'

/** how far a ray comes before it meets the thing; 0 when it goes by */
export function meet({ ox, oy, oz, dx, dy, dz }, distance, from, to) {
  let t = from
  for (let i = 0; i < 120 && t < to; i++) {
    const d = distance(ox + dx * t, oy + dy * t, oz + dz * t)
    if (d < 0.0006 * t) return t
    t += d * 0.95
  }
  return 0
}

/** the way a surface looks at a place */
export function outward(distance, x, y, z, e = 0.0015) {
  const here = distance(x, y, z)
  const n = [distance(x + e, y, z) - here, distance(x, y + e, z) - here, distance(x, y, z + e) - here]
  const length = Math.hypot(...n) || 1
  return n.map((v) => v / length)
}

/** what a surface gets of a flame: 1 when it faces it openly, 0 in the shade of the thing itself */
export function litBy(flame, distance, x, y, z, n, reach = 9) {
  const [lx, ly, lz] = [flame.x - x, flame.y - y, flame.z - z]
  const far = Math.hypot(lx, ly, lz)
  const facing = (lx * n[0] + ly * n[1] + lz * n[2]) / far
  if (facing <= 0) return 0
  let open = 1
  let t = 0.012
  for (let i = 0; i < 40 && t < Math.min(far - 0.05, reach); i++) {
    const lift = 0.004
    const d = distance(x + n[0] * lift + (lx / far) * t, y + n[1] * lift + (ly / far) * t, z + n[2] * lift + (lz / far) * t)
    if (d < 0.0006) return 0
    open = Math.min(open, (9 * d * far) / t / (far - t + 0.05))
    t += Math.max(d, 0.006)
  }
  return facing * clamp(open)
}
