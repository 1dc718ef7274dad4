// A flat outline that gets volume: round towards its edges, with folds pressed into it. Sleeves, scarves, flaps, books.
import { line, smooth, within } from '../../ink/brush.mjs'
import { lerp } from '../../ink/numbers.mjs'
import { picture } from '../../ink/pixels.mjs'
import { HEIGHT, WIDTH } from '../canvas.mjs'
import { drawn, pressed } from './folds.mjs'

const LIGHT = [-0.3, -0.42, 0.857]
const STEP = 3

/** How far inside the outline each cell of a coarse grid lies. */
function depthInside(outline, [left, top], columns, rows, round) {
  const inside = new Float32Array(columns * rows)
  for (let row = 0; row < rows; row++) {
    for (let column = 0; column < columns; column++) {
      const [x, y] = [left + column * STEP, top + row * STEP]
      let nearest = 1e9
      let within = false
      for (let i = 0, j = outline.length - 1; i < outline.length; j = i++) {
        const [ax, ay] = outline[i]
        const [bx, by] = outline[j]
        if (ay > y !== by > y && x < ((bx - ax) * (y - ay)) / (by - ay) + ax) within = !within
        const [dx, dy] = [bx - ax, by - ay]
        const long = dx * dx + dy * dy
        const t = long ? Math.max(0, Math.min(1, ((x - ax) * dx + (y - ay) * dy) / long)) : 0
        nearest = Math.min(nearest, (x - ax - dx * t) ** 2 + (y - ay - dy * t) ** 2)
      }
      const t = within ? Math.min(1, Math.sqrt(nearest) / round) : 0
      inside[row * columns + column] = Math.sqrt(Math.max(0, 1 - (1 - t) ** 2))
    }
  }
  return inside
}

/**
 * @param {[number, number][]} outline closed; corners stay soft
 * @param {(p: object) => void} colour as for a solid: cloth(), stuff(), metal()
 * @param {object} [how]
 * @param {number} [how.round] how far from the edge it stops rising
 * @param {number} [how.high] how high it rises there
 * @param {[number, number]} [how.lean] turned away from us: to the right, downwards
 * @param {import('./folds.mjs').Fold[]} [how.folds]
 * @param {string} [how.ink] the outline's colour, '' for none
 */
export async function soft(outline, colour, { round = 22, high = round * 0.8, lean = [0, 0], folds = [], ink = '#1a1212', width = 2.2, steps = 6, origin = [0, 0] } = {}) {
  const curve = steps ? smooth(outline, steps, true) : outline
  const xs = curve.map(([x]) => x)
  const ys = curve.map(([, y]) => y)
  const left = Math.max(-6, Math.floor(Math.min(...xs)) - 3)
  const top = Math.max(-6, Math.floor(Math.min(...ys)) - 3)
  const right = Math.min(WIDTH + 6, Math.ceil(Math.max(...xs)) + 3)
  const bottom = Math.min(HEIGHT + 6, Math.ceil(Math.max(...ys)) + 3)
  const columns = Math.ceil((right - left) / STEP) + 3
  const rows = Math.ceil((bottom - top) / STEP) + 3
  const height = depthInside(curve, [left, top], columns, rows, round)
  const fold = folds.length ? pressed(folds, [left - 3, top - 3], [right + 9, bottom + 9]) : () => 0
  for (let row = 0; row < rows; row++) for (let column = 0; column < columns; column++) height[row * columns + column] = height[row * columns + column] * high + fold(left + column * STEP, top + row * STEP)
  const [w, h] = [right - left, bottom - top]
  const data = Buffer.alloc(w * h * 4)
  const p = { x: 0, y: 0, z: 0, light: 0, face: 0, r: 0, g: 0, b: 0, a: 1 }
  const slope = (column, row, by) => {
    const i = row * columns + column
    return (height[i + by] - height[i - by]) / (2 * STEP)
  }
  for (let y = 0; y < h; y++) {
    for (let x = 0; x < w; x++) {
      const fx = Math.min(columns - 3, Math.max(1, x / STEP))
      const fy = Math.min(rows - 3, Math.max(1, y / STEP))
      const [c, r] = [fx | 0, fy | 0]
      const at = (by) => lerp(lerp(slope(c, r, by), slope(c + 1, r, by), fx - c), lerp(slope(c, r + 1, by), slope(c + 1, r + 1, by), fx - c), fy - r)
      const nx = -at(1) + lean[0]
      const ny = -at(columns) + lean[1]
      const long = Math.hypot(nx, ny, 1)
      p.x = x + left - origin[0]
      p.y = y + top - origin[1]
      p.face = 1 / long
      p.light = (nx * LIGHT[0] + ny * LIGHT[1] + LIGHT[2]) / long
      p.a = 1
      colour(p)
      const o = (y * w + x) * 4
      data[o] = Math.max(0, Math.min(255, p.r))
      data[o + 1] = Math.max(0, Math.min(255, p.g))
      data[o + 2] = Math.max(0, Math.min(255, p.b))
      data[o + 3] = 255 * p.a
    }
  }
  const painted = within(curve, await picture({ data, width: w, height: h }, left, top))
  return painted + (folds.length && ink ? within(curve, drawn(folds, ink)) : '') + (ink ? line([...curve, curve[0]], width, ink, { press: 'even', alpha: 0.9, steps: 0 }) : '')
}
