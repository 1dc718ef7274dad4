// Under eaves, between feet and in folds it is darker: how much of the sky does each point see?
import { noise } from '../../ink/noise.mjs'

const RAYS = 14
const REACH = 1.1 // metres
const TURN = 2.399963 // a seed head's angle spreads any number of rays evenly

/** @returns {Float32Array} 1 in the open, towards 0 in a hollow */
export function hollows({ width, height, near, seen, place, way, lens }, fine) {
  const [w, h] = [width / fine, height / fine]
  const open = new Float32Array(w * h).fill(1)
  const at = (x, y) => y * fine * width + x * fine
  for (let y = 0; y < h; y++) {
    for (let x = 0; x < w; x++) {
      const i = at(x, y)
      if (!seen[i]) continue
      const o = i * 3
      const radius = Math.min(70, Math.max(5, (REACH * lens * near[i]) / fine))
      const start = noise(x * 0.71, y * 0.93) * 6.28 * 3 + ((x & 3) * 4 + (y & 3)) * 0.39
      let shut = 0
      for (let k = 0; k < RAYS; k++) {
        const angle = start + k * TURN
        const far = radius * Math.sqrt((k + 0.5) / RAYS)
        const [sx, sy] = [Math.round(x + Math.cos(angle) * far), Math.round(y + Math.sin(angle) * far)]
        if (sx < 0 || sy < 0 || sx >= w || sy >= h) continue
        const j = at(sx, sy)
        if (!seen[j]) continue
        const [dx, dy, dz] = [place[j * 3] - place[o], place[j * 3 + 1] - place[o + 1], place[j * 3 + 2] - place[o + 2]]
        const square = dx * dx + dy * dy + dz * dz
        const above = dx * way[o] + dy * way[o + 1] + dz * way[o + 2]
        if (above > 0.02) shut += Math.min(1, (above - 0.02) / Math.sqrt(square)) / (1 + square / (REACH * REACH))
      }
      open[y * w + x] = Math.max(0.12, 1 - (1.7 * shut) / RAYS)
    }
  }
  // smooth over the pattern of the rays, but not across edges
  const soft = new Float32Array(width * height)
  for (let y = 0; y < h; y++) {
    for (let x = 0; x < w; x++) {
      const i = at(x, y)
      let [sum, weight] = [0, 0]
      for (let dy = -2; dy <= 1; dy++) {
        for (let dx = -2; dx <= 1; dx++) {
          const [sx, sy] = [Math.min(w - 1, Math.max(0, x + dx)), Math.min(h - 1, Math.max(0, y + dy))]
          const j = at(sx, sy)
          if (Math.abs(near[j] - near[i]) > near[i] * 0.02) continue
          sum += open[sy * w + sx]
          weight++
        }
      }
      const value = weight ? sum / weight : 1
      for (let dy = 0; dy < fine; dy++) for (let dx = 0; dx < fine; dx++) soft[i + dy * width + dx] = value
    }
  }
  return soft
}
