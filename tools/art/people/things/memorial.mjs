// 奏折: a memorial to the throne, folded like a screen, half open; or, `rolled`, a scroll.
import { line } from '../../ink/brush.mjs'
import { cloth } from '../cloth/silk.mjs'
import { soft } from '../cloth/soft.mjs'
import { held, place } from './held.mjs'
import { rod } from './rod.mjs'

/**
 * Draws either a rolled scroll or three folded leaves, then hands the finished drawing to `held`.
 * `rolled` returns early with grip pose, so the leaves and their random marks belong to the open
 * form, which uses the carry pose. Pieces are joined in painting order, later ones over earlier
 * ones.
 */
export default async function memorial(scene, { side = -1, cover = '#c99a3c', paper = '#ece2c8', rolled = false }) {
  const { chance } = scene
  const { x, y } = place(scene, side)
  if (rolled) {
    const [a, b] = [[x + side * 6, y + 58], [x - side * 20, y - 136]]
    // Values beyond 0 and 1 run past the paper: -0.06 and 1.07 let the thin rod stick out at both
    // ends.
    const on = (t) => [a[0] + (b[0] - a[0]) * t, a[1] + (b[1] - a[1]) * t]
    const drawn = [await rod([on(-0.06), on(1.07)], 10, cloth({ colour: '#5a2f22', gloss: 1 })), await rod([a, b], 31, cloth({ colour: paper, gloss: 0.2 })), await rod([on(0.62), on(0.98)], 33, cloth({ colour: cover, pattern: 'clouds', thread: '#f6e6b8', strength: 0.5, size: 0.4 })), line([on(0.6), [on(0.6)[0] + 17, on(0.6)[1] + 2]], 3, '#b23a2a', { press: 'even' })].join('')
    return held(scene, { x, y, side, pose: 'grip' }, drawn)
  }
  // Neighbouring leaves share an edge. Leaf 0 ends at 86 above and leaf 1 begins there, then drops
  // 9, which makes the zigzag.
  const leaf = (i) => {
    const [l, r] = [-44 + i * 25, -19 + i * 25]
    const up = i % 2 ? 9 : 0
    return [[l, -86 + (i % 2 ? 0 : 9)], [r, -86 + up], [r + 2, 66 + up], [l + 2, 66 + (i % 2 ? 0 : 9)]].map(([a, b]) => [x + side * 6 + a, y - 52 + b + side * a * 0.12])
  }
  const parts = []
  // The cover is the rightmost leaf for a negative side, otherwise the leftmost; it gets no
  // writing.
  const last = side < 0 ? 2 : 0
  for (let i = 0; i < 3; i++) {
    const sheet = leaf(i)
    parts.push(await soft(sheet, cloth({ colour: i === last ? cover : paper, gloss: 0.1 }), { round: 3, high: 1, lean: [i % 2 ? 0.34 : -0.34, 0], steps: 0, ink: '#5a4a36', width: 1.6 }))
    if (i === last) continue
    for (const column of [0.3, 0.7]) {
      const at = (t) => [sheet[0][0] + (sheet[1][0] - sheet[0][0]) * column, sheet[0][1] + 10 + (sheet[3][1] - sheet[0][1] - 20) * t]
      for (let k = 0; k < 11; k++) if (chance.chance(0.88)) parts.push(line([[at(k / 11)[0] - 3.4, at(k / 11)[1]], [at(k / 11)[0] + 3.4, at(k / 11)[1] + 3]], 4.4, '#2a2220', { press: 'both', alpha: 0.8 }))
    }
  }
  return held(scene, { x: x + side * 22, y: y + 10, side, pose: 'carry' }, parts.join(''))
}
