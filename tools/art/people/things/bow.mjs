// 弓: a horn bow with its string, held at the grip; `arrows` in the same hand.
import { line } from '../../ink/brush.mjs'
import { feather } from '../badges/bird.mjs'
import { cloth } from '../cloth/silk.mjs'
import { held, place } from './held.mjs'
import { rod } from './rod.mjs'

/**
 * Draws string, limb and wrappings, then the arrows, all behind the hand that grips them. Positive
 * `a` points outwards: the bow's upper end sweeps away from the body while the arrows lean in
 * towards the chest.
 */
export default async function bow(scene, { side = -1, horn = '#4a2f22', wrap = '#b98a4a', arrows = 1 }) {
  const { x, y } = place(scene, side)
  const p = ([a, b]) => [x - side * 6 + side * a, y + b]
  // Nine points from the lower end to the upper tip, matched one to one by the nine widths given
  // to `rod`. Add or drop them in pairs.
  const limb = [[6, 70], [2, 24], [0, 0], [2, -40], [14, -92], [38, -146], [62, -188], [66, -214], [54, -238]]
  const out = [
    line([p([50, -232]), p([54, -120]), p([46, 80])], 1.8, '#d8ccb0', { press: 'even' }),
    await rod(limb.map(p), [15, 15, 15, 16, 16, 14, 11, 9, 6], cloth({ colour: horn, gloss: 1 })),
    ...[[2, -40], [9, -74], [21, -110], [36, -142]].map((q, i) => line([p([q[0] - 8, q[1] - 3]), p([q[0] + 8, q[1] + 4])], i % 2 ? 4 : 7, wrap, { press: 'even' })),
  ]
  // All arrows share one foot and fan out at the top, each next one 14 further in and 12 lower.
  // With 0 the bow is held alone.
  for (let i = 0; i < arrows; i++) {
    const tip = p([-20 - i * 14, -176 + i * 12])
    const foot = p([-2, 60])
    out.push(line([foot, tip], 6, '#2a1a10', { press: 'even', shake: 0 }), line([foot, tip], 4, '#c9a66a', { press: 'even', shake: 0 }))
    // An arrow is about 240 long (236.7 for the first), so this is nearly a unit vector, and the
    // feathers sit some 10 to 60 back from the upper end.
    const [dx, dy] = [tip[0] - foot[0], tip[1] - foot[1]].map((v) => v / 240)
    for (const s of [-1, 1]) out.push(feather([[tip[0] - dx * 10, tip[1] - dy * 10], [tip[0] - dx * 34 + s * 6, tip[1] - dy * 34], [tip[0] - dx * 60 + s * 3, tip[1] - dy * 60]], 5.5, '#e9dfc6', '#6b5f4c'))
  }
  return held(scene, { x, y, side, pose: 'grip' }, out.join(''))
}
