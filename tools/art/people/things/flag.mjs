// 令旗: the small three-cornered flag with which a general gives orders.
import { line } from '../../ink/brush.mjs'
import { darker } from '../../ink/colour.mjs'
import { cloth } from '../cloth/silk.mjs'
import { soft } from '../cloth/soft.mjs'
import { metal } from '../hats/silk.mjs'
import { held, place } from './held.mjs'
import { rod } from './rod.mjs'

/**
 * Draws pole, border cloth, inner cloth, the written word and a metal point, in that order, each
 * over the last. The flag flies outwards from the pole because `p` mirrors `a` by `side`.
 */
export default async function flag(scene, { side = -1, colour = '#b8862e', border = '#98291f', letter = '#5a1a14' }) {
  const { x, y } = place(scene, side)
  const p = ([a, b]) => [x - side * 4 + side * a, y + b]
  const outline = [[4, -196], [46, -184], [104, -150], [70, -122], [40, -100], [4, -82]]
  // The inner cloth is the outline shrunk towards (8, -142), near the pole. The corner [104, -150]
  // becomes about [83, -148], so the border is broad at the fly and thin along the pole.
  const inner = outline.map(([a, b]) => [8 + (a - 8) * 0.78, -142 + (b + 142) * 0.74])
  const folds = [[[14, -190], [34, -150], [22, -92]], [[44, -182], [62, -150], [50, -108]]].map((points, i) => ({ points: points.map(p), depth: 7, width: 9, ink: 0.4, ridge: i ? 1 : -1 }))
  // Only the word's middle goes through `p`. Its strokes are added afterwards, unmirrored, so that
  // it reads the right way on both sides.
  const [cx, cy] = p([36, -142])
  const word = [[[0, -25], [-8, -12], [-21, -2]], [[0, -25], [9, -12], [22, -3]], [[-8, -4], [8, -5]], [[-13, 6], [13, 5], [4, 15]], [[-4, 13], [5, 24]]] // 令
  // The metal point comes last and reaches down to -202, over the pole's end at -206.
  const drawn = [
    await rod([p([0, 62]), p([0, -206])], 10, cloth({ colour: '#5a2f22', gloss: 0.9 })),
    await soft(outline.map(p), cloth({ colour: border }), { round: 14, high: 6, folds, steps: 3 }),
    await soft(inner.map(p), cloth({ colour }), { round: 14, high: 5, folds: folds.map((f) => ({ ...f, ink: 0 })), ink: darker(border, 0.5), width: 1.4, steps: 3 }),
    ...word.map((s) => line(s.map(([a, b]) => [cx + a, cy + b]), 5.4, letter, { press: 'nail' })),
    await soft([[0, -232], [8, -216], [0, -202], [-8, -216]].map(p), metal('#b9b6ac'), { round: 8, high: 6, steps: 0 }),
  ].join('')
  return held(scene, { x, y, side, pose: 'grip' }, drawn)
}
