// The brush goes round every thing where something farther away shows behind it, and lightly along sharp edges.
import { noise } from '../../ink/noise.mjs'
import { light } from './tones.mjs'

const AROUND = [[1, 0], [0.7, 0.7], [0, 1], [-0.7, 0.7], [-1, 0], [-0.7, -0.7], [0, -1], [0.7, -0.7]]

export function drawLines({ width, height, near, seen, place, way, colour, ink, thing }, strength, air) {
  const black = light('#1c1412')
  const drawn = new Float32Array(width * height)
  for (let y = 2; y < height - 2; y++) {
    for (let x = 2; x < width - 2; x++) {
      const i = y * width + x
      if (!seen[i] || !ink[i]) continue
      const o = i * 3
      const away = 1 / near[i]
      // near lines are broad, and the hand is never quite even
      const reach = Math.min(3, (0.75 + 60 / (away + 25)) * (0.6 + 0.8 * noise(x / 46, y / 46)))
      const gap = 0.03 + away * 0.0016
      const own = thing[seen[i] - 1]
      let line = 0
      for (const [dx, dy] of AROUND) {
        const j = Math.round(y + dy * reach) * width + Math.round(x + dx * reach)
        if (!seen[j]) {
          line = Math.max(line, 0.9)
          continue
        }
        const q = j * 3
        const off = Math.abs((place[q] - place[o]) * way[o] + (place[q + 1] - place[o + 1]) * way[o + 1] + (place[q + 2] - place[o + 2]) * way[o + 2])
        if (near[j] < near[i] && off > gap * (own === thing[seen[j] - 1] ? 2.4 : 1)) line = Math.max(line, own === thing[seen[j] - 1] ? 0.6 : 0.95)
        else if (way[o] * way[q] + way[o + 1] * way[q + 1] + way[o + 2] * way[q + 2] < 0.55) line = Math.max(line, 0.3)
      }
      drawn[i] = line * ink[i] * strength
    }
  }
  for (let i = 0; i < drawn.length; i++) {
    if (!drawn[i]) continue
    let share = Math.min(1, drawn[i])
    if (air) share *= Math.exp(-Math.max(0, 1 / near[i] - air.from) / air.deep)
    // ink over colour: a dark tone of it, never plain black
    for (let k = 0; k < 3; k++) colour[i * 3 + k] += (colour[i * 3 + k] * 0.1 + black[k] * 0.5 - colour[i * 3 + k]) * share
  }
}
