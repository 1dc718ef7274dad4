// 花: a branch in blossom, just broken. Ladies, and whoever wants to please them.
import { dot, line } from '../../ink/brush.mjs'
import { darker, lighter } from '../../ink/colour.mjs'
import { held, place } from './held.mjs'

/**
 * Grows a stem with a side twig, sets three leaves on it and then the blossom, so that the flowers
 * cover wood and leaves. 'plum' gives five small flowers; any other `kind` gives one large one and
 * a bud.
 */
export default async function flower(scene, { side = -1, colour = '#d98a84', kind = 'peony' }) {
  const { x, y: low } = place(scene, side)
  const y = low - 16
  const stem = [[x + side * 2, y + 60], [x - side * 6, y - 20], [x - side * 16, y - 84], [x - side * 4, y - 132]]
  const twig = [[x - side * 10, y - 48], [x + side * 16, y - 84], [x + side * 30, y - 112]]
  const out = [line(stem, 7, '#4a3a28', { press: 'in' }), line(twig, 4.6, '#4a3a28', { press: 'out' })]
  // `turn` is the direction of growth, with negative angles pointing up: -0.4 puts the end 33 to
  // the right and 14 higher. The middle is pushed 5 sideways to bow the leaf.
  const leaf = (a, b, turn) => {
    const end = [a + Math.cos(turn) * 36, b + Math.sin(turn) * 36]
    const middle = [(a + end[0]) / 2 + Math.sin(turn) * 5, (b + end[1]) / 2 - Math.cos(turn) * 5]
    return line([[a, b], middle, end], 18, '#26362a', { press: 'both', shake: 0 }) + line([[a, b], middle, end], 14, '#5a7a52', { press: 'both', shake: 0 }) + line([[a, b], middle, end], 1.6, '#2f4634', { alpha: 0.8 })
  }
  const bloom = (cx, cy, size) => {
    const petals = []
    // Each row is petal count, distance from the heart, petal size and tone. Outer rows come
    // first, so the inner, darker ones lie on them.
    for (const [count, r, w, share] of kind === 'plum' ? [[5, 0.5, 0.62, 0]] : [[8, 0.62, 0.62, 0.12], [7, 0.42, 0.52, -0.08], [5, 0.2, 0.42, -0.22]]) {
      for (let i = 0; i < count; i++) {
        // `r * 5` starts each row at another angle, so that the petals of two rows do not line up.
        const a = (i / count) * 6.283 + r * 5
        const tone = share > 0 ? lighter(colour, share * 3) : share < 0 ? darker(colour, -share) : colour
        const [px, py] = [cx + Math.cos(a) * size * r, cy + Math.sin(a) * size * r]
        petals.push(dot(px, py, size * w * 0.62, darker(colour, 0.55)), dot(px, py, size * w * 0.55, tone))
      }
    }
    return petals.join('') + dot(cx, cy, size * 0.16, '#f0d890')
  }
  // The second angle in each pair is about PI minus the first, which mirrors the leaf for the
  // other side: 0.2 becomes 2.9.
  out.push(leaf(x - side * 14, y - 70, side > 0 ? -0.4 : -2.7), leaf(x - side * 12, y - 96, side > 0 ? 3.6 : -0.5), leaf(x + side * 14, y - 80, side > 0 ? 0.2 : 2.9))
  // The first and last plum flowers sit exactly on the ends of stem and twig; change them
  // together.
  if (kind === 'plum') out.push(...[[-4, -132], [-18, -104], [-12, -74], [14, -84], [30, -112]].map(([a, b]) => bloom(x + side * a, y + b, 13)))
  else out.push(bloom(x - side * 4, y - 140, 34), dot(x + side * 31, y - 116, 10, darker(colour, 0.55)), dot(x + side * 31, y - 116, 8.4, colour))
  return held(scene, { x, y, side, pose: 'grip' }, out.join(''))
}
