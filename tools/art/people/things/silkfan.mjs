// 团扇: a round fan of white silk, a branch painted on it. Ladies.
import { dot, line, within } from '../../ink/brush.mjs'
import { cloth } from '../cloth/silk.mjs'
import { soft } from '../cloth/soft.mjs'
import { held, place } from './held.mjs'
import { rod } from './rod.mjs'

/**
 * Paints the handle first, so the silk hides its upper end, then the silk, the painted branch, a
 * short rib over the lower rim and five tassel threads. The disc's offset, the handle's foot and
 * the tassel follow `side`; the branch and flowers do not, so the picture is never mirrored.
 */
export default async function silkfan(scene, { side = -1, colour = '#ede5d2', blossom = '#c9564a' }) {
  const { x, y } = place(scene, side)
  const [cx, cy] = [x - side * 2, y - 112]
  const r = 68
  // The same ring is the silk's outline and the bound given to `within` for the branch, so both
  // change together.
  const ring = Array.from({ length: 22 }, (_, i) => [cx + Math.cos((i / 22) * 6.283) * r, cy + Math.sin((i / 22) * 6.283) * r * 1.02])
  const twig = [[cx - 54, cy + 40], [cx - 18, cy + 14], [cx + 6, cy - 14], [cx + 40, cy - 30]]
  // Five petals stand 1.257 radians apart, a fifth of a turn, with the centre dot laid over them.
  // Flowers 0 and 3 take the pale colour.
  const flowers = [[-20, 10], [6, -16], [28, -22], [-4, 18], [38, -38], [-36, 34]].flatMap(([a, b], i) => Array.from({ length: 5 }, (_, k) => dot(cx + a + Math.cos(k * 1.257) * 5.4, cy + b + Math.sin(k * 1.257) * 5.4, 4.4, i % 3 ? blossom : '#e2a294')).concat(dot(cx + a, cy + b, 2, '#f3dfae')))
  const drawn = [
    await rod([[cx, cy + r - 8], [x + side * 2, y + 54]], 9, cloth({ colour: '#5a2f22', gloss: 0.8 })),
    await soft(ring, cloth({ colour, gloss: 0.5 }), { round: 20, high: 4, ink: '#3a2417', width: 5 }),
    within(ring, line(twig, 5, '#3a2a20', { press: 'out' }), line([[cx - 10, cy + 6], [cx - 2, cy + 30], [cx + 16, cy + 42]], 3, '#3a2a20', { press: 'out' }), ...flowers),
    line([[cx, cy + r - 26], [cx, cy + r + 6]], 7, '#5a2f22', { press: 'even' }),
    ...[0, 1, 2, 3, 4].map((i) => line([[x + side * 2, y + 56], [x + side * 2 + (i - 2) * 3, y + 90]], 2.4, '#b23a2a', { press: 'even' })),
  ].join('')
  return held(scene, { x, y, side, pose: 'grip' }, drawn)
}
