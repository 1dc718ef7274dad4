// Writing near enough to see that it is writing: columns of characters, each a few strokes of the brush.
import { rgb } from '../../ink/colour.mjs'
import { noise } from '../../ink/noise.mjs'
import { ease } from '../../ink/numbers.mjs'
import { blend } from './cloth.mjs'

/** u runs across, v down, in metres. `size` of a character; `red` marks some columns with the emperor's brush. */
export function script(paper = '#f4e8cc', { size = 0.017, ink = '#2a201c', lines = '#b8452f', seed = 1, soft = 0.5 } = {}) {
  const [black, ruled, stain] = [ink, lines, '#c9ab74'].map(rgb)
  return {
    colour: paper, soft, ink: 0.7,
    paint(spot) {
      const column = spot.u / (size * 1.4)
      const i = Math.floor(column)
      const x = (column - i - 0.5) * 1.4
      const row = spot.v / (size * 1.12)
      const j = Math.floor(row)
      const y = row - j - 0.5
      blend(spot.colour, stain, 0.25 * noise(spot.u * 14, spot.v * 14))
      blend(spot.colour, ruled, ease(0.05, 0.02, 0.7 - Math.abs(x)) * 0.3)
      const long = 5 + 20 * noise(i * 3.7 + seed, 4.2) // a column ends where its sentence does
      if (j < 1 || j > long || Math.abs(x) > 0.46) return
      let stroke = 0
      for (let k = 0; k < 5; k++) {
        const [a, b, c] = [0.1, 0.4, 0.7].map((n) => noise(i * 5.3 + k * 2.9 + n, j * 7.7 + k * 1.3 + seed))
        const [from, to] = k % 2 ? [[a - 0.5, -0.42 + 0.3 * b], [a - 0.5 + (c - 0.5) * 0.5, 0.42 - 0.3 * c]] : [[-0.4 + 0.2 * b, a - 0.5], [0.4 - 0.2 * c, a - 0.53]]
        const [dx, dy] = [to[0] - from[0], to[1] - from[1]]
        const t = Math.min(1, Math.max(0, ((x - from[0]) * dx + (y - from[1]) * dy) / (dx * dx + dy * dy)))
        stroke = Math.max(stroke, ease(0.1, 0.05, Math.hypot(x - from[0] - dx * t, y - from[1] - dy * t)))
      }
      blend(spot.colour, black, stroke * 0.88)
    },
  }
}
