// The ground under everything, as a sheet of small fields: what lies behind us is left out.
import { clamp, lerp } from '../../ink/numbers.mjs'

/** `area` is [x0, x1, z0, z1]; `height(x, z)` makes hills. */
export function land(world, [x0, x1, z0, z1], material, height = () => 0, cell = Math.max(2, (x1 - x0) / 80)) {
  const [across, down] = [Math.ceil((x1 - x0) / cell), Math.ceil((z1 - z0) / cell)]
  world.put({}, () =>
    world.bent(across, down, (s, t) => {
      const [x, z] = [x0 + (x1 - x0) * s, z0 + (z1 - z0) * t]
      return [x, height(x, z), z]
    }, material, { mark: (s, t) => [x0 + (x1 - x0) * s, z0 + (z1 - z0) * t] }),
  )
}

/** How far is it to a road or river? `way` is a list of [x, z]; the answer is looked up in a grid of metres. */
export function distanceTo(way, [x0, x1, z0, z1], far = 20) {
  const [w, h] = [Math.ceil(x1 - x0) + 2, Math.ceil(z1 - z0) + 2]
  const grid = new Float32Array(w * h).fill(far)
  for (const [a, b] of way) {
    for (let j = Math.max(0, Math.floor(b - z0 - far)); j < Math.min(h, b - z0 + far); j++) {
      for (let i = Math.max(0, Math.floor(a - x0 - far)); i < Math.min(w, a - x0 + far); i++) {
        grid[j * w + i] = Math.min(grid[j * w + i], Math.hypot(i + x0 - a, j + z0 - b))
      }
    }
  }
  return (x, z) => {
    const [u, v] = [clamp(x - x0, 0, w - 1.01), clamp(z - z0, 0, h - 1.01)]
    const [i, j] = [Math.floor(u), Math.floor(v)]
    const row = (k) => lerp(grid[k * w + i], grid[k * w + i + 1], u - i)
    return lerp(row(j), row(j + 1), v - j)
  }
}
