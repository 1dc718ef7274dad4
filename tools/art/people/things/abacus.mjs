// 算盘: who keeps the accounts of an empire carries one.
import { dot, line } from '../../ink/brush.mjs'
import { cloth } from '../cloth/silk.mjs'
import { soft } from '../cloth/soft.mjs'
import { held, place } from './held.mjs'

/**
 * Draws the counting frame in flat coordinates round its own middle and lets `p` tilt it, shrink
 * it to 0.84 and set it beside the hand. The parts lie over each other in list order, and `held`
 * then puts hand and sleeve on top.
 */
export default async function abacus(scene, { side = -1, wood = '#5a3322', bead = '#2a1c18' }) {
  const { chance } = scene
  const { x, y } = place(scene, side)
  const tilt = side * 0.12
  const p = ([a, b]) => [x + side * 20 + (a * Math.cos(tilt) - b * Math.sin(tilt)) * 0.84, y - 58 + (a * Math.sin(tilt) + b * Math.cos(tilt)) * 0.84]
  const frame = [[-58, -62], [58, -62], [58, 64], [-58, 64]]
  const parts = [
    await soft(frame.map(p), cloth({ colour: wood, gloss: 0.8 }), { round: 9, high: 6, steps: 0 }),
    await soft([[-49, -53], [49, -53], [49, 55], [-49, 55]].map(p), cloth({ colour: '#d8c8a4', gloss: 0 }), { round: 3, high: -2, steps: 0, ink: '#2a1c14', width: 1.6 }),
  ]
  for (let i = 0; i < 7; i++) {
    const a = -42 + i * 14
    parts.push(line([p([a, -53]), p([a, 55])], 2, '#8a6a3a', { press: 'even' }))
    const up = chance.chance(0.4) ? 1 : 0
    const low = Math.floor(chance.next() * 5)
    // The crossbar is at b = -18. The two beads above it sit 10 lower when `up` is 1; of the five
    // below, the first `low` are pushed up. With `low` = 2 they lie at -6, 3.6, 26.6, 36.4 and
    // 46.2, and the gap shows the count.
    const stones = [-46 + up * 10, -36 + up * 10, ...[0, 1, 2, 3, 4].map((k) => (k < low ? -6 + k * 9.6 : 7 + k * 9.8))]
    parts.push(...stones.map((b) => dot(...p([a, b]), 5, '#0f0a08') + dot(...p([a, b]), 4.1, bead) + dot(...p([a - 1.6, b - 1.8]), 1.3, '#b09a84')))
  }
  // Drawn after the beads, because a lowered upper bead reaches under the edge of the bar.
  parts.push(line([p([-50, -18]), p([50, -18])], 7, '#2a1c14', { press: 'even', shake: 0 }), line([p([-50, -18]), p([50, -18])], 4.6, wood, { press: 'even', shake: 0 }))
  return held(scene, { x: x + side * 32, y: y + 10, side, pose: 'carry' }, parts.join(''))
}
