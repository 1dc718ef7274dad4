// 朴刀: a broad naked blade, carried upright. Rebels and executioners.
import { line } from '../../ink/brush.mjs'
import { darker } from '../../ink/colour.mjs'
import { cloth } from '../cloth/silk.mjs'
import { soft } from '../cloth/soft.mjs'
import { metal } from '../hats/silk.mjs'
import { held, place } from './held.mjs'
import { rod } from './rod.mjs'

/**
 * Builds the weapon from the handle upwards in coordinates whose origin is near the hand: `a` runs
 * outwards, `b` down. `held` gets it all as one thing, so the fingers close over the handle.
 */
export default async function blade(scene, { side = -1, rag = '#a8352a', worn = true }) {
  const { x, y } = place(scene, side)
  // The blade leans outwards as it rises: at the tip, b = -262 adds 21 to `a`, while the foot of
  // the handle at b = 66 moves 5 inwards.
  const p = ([a, b]) => [x - side * 4 + side * (a + b * -0.08), y + b]
  const steel = metal('#a3a199')
  const edge = [[-10, -48], [-12, -120], [-10, -196], [-2, -244], [16, -262], [26, -226], [27, -160], [20, -100], [10, -48]]
  // The order matters: the handle ends at -44 and the steel begins at -48, and the guard comes
  // last to cover that joint.
  const drawn = [
    await rod([p([0, 66]), p([0, -44])], 16, cloth({ colour: '#4a2f22', gloss: 0.4 })),
    await soft(edge.map(p), steel, { round: 16, high: 7, lean: [side * 0.1, -0.1], steps: 3 }),
    line([[-4, -54], [-6, -130], [-4, -200], [4, -240]].map(p), 2.2, '#4a4844', { alpha: 0.5 }),
    worn ? [[22, -170], [25, -208], [16, -120]].map((q) => line([p(q), p([q[0] - 6, q[1] + 3])], 4, '#4a4844', { press: 'out' })).join('') : '',
    await soft([[-24, -50], [0, -56], [24, -50], [22, -40], [0, -38], [-22, -40]].map(p), metal('#8a6a34'), { round: 7, high: 5, ink: '#3a2612' }),
  ]
  // Two rag tails start from the same knot near the foot of the handle. An empty `rag` leaves them
  // out.
  if (rag) for (const [a, b] of [[26, 96], [10, 104]]) drawn.push(await soft([p([0, 60]), p([a, 74]), p([a + 14, b + 20]), p([a - 2, b + 28]), p([a - 10, b - 6]), p([-4, 70])], cloth({ colour: rag, gloss: 0.2 }), { round: 8, high: 5, ink: darker(rag, 0.7), width: 1.6 }))
  return held(scene, { x, y, side, pose: 'grip' }, drawn.join(''))
}
