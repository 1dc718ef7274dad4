// Still water and wet stone show what stands behind them: a ray goes on from them until it meets what the picture
// already shows.
import { noise } from '../../ink/noise.mjs'

const STEPS = 46

/** @param {(i: number) => number[]} sky what a point shows when its ray meets nothing */
export function reflect({ width, height, near, seen, place, colour, mirror, rough }, { eye, lens, horizon, middle, c, s }, fine, sky) {
  const before = colour.slice()
  const follow = (i, rx, ry, rz) => {
    const [x, y, z] = [place[i * 3] - eye[0], place[i * 3 + 1] - eye[1], place[i * 3 + 2] - eye[2]]
    // place and ray as seen from the eye
    const [right, away, goRight, goAway] = [x * c + z * s, -x * s + z * c, rx * c + rz * s, -rx * s + rz * c]
    let step = 0.25
    let t = 0.1
    for (let k = 0; k < STEPS; k++) {
      t += step
      step *= 1.12
      const far = away + goAway * t
      const px = Math.floor((middle + (lens * (right + goRight * t)) / far) * fine)
      const py = Math.floor((horizon - (lens * (y + ry * t)) / far) * fine)
      if (px < 0 || py < 0 || px >= width || py >= height) return -1
      const there = py * width + px
      if (!seen[there] || mirror[there]) continue
      const behind = far - 1 / near[there]
      if (behind > 0 && behind < 1.5 + step * 2.5) return there
    }
    return -1
  }

  for (let i = 0; i < width * height; i++) {
    if (!mirror[i]) continue
    const o = i * 3
    const [x, y, z] = [place[o] - eye[0], place[o + 1] - eye[1], place[o + 2] - eye[2]]
    const length = Math.hypot(x, y, z)
    const ripple = 0.012 * (noise(place[o] * 0.8, place[o + 2] * 2.2) - 0.5)
    // stone scatters what it shows, more up and down than aside
    const rays = rough[i] ? 2 : 1
    for (let k = 0; k < rays; k++) {
      const stray = rough[i] * ((k + noise((i % width) * 0.83, (i / width) * 0.71 + k * 9)) / rays - 0.5)
      const met = follow(i, x / length + ripple * 2 + stray * 0.15, Math.abs(y / length) + ripple + stray, z / length)
      const share = mirror[i] / (rays - k * mirror[i]) // so that all rays weigh the same
      const shown = met < 0 ? sky(i) : undefined
      for (let n = 0; n < 3; n++) colour[o + n] += ((shown ? shown[n] : before[met * 3 + n]) - colour[o + n]) * share
    }
  }
}
