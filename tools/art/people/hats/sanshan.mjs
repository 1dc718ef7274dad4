// 三山帽: the cap of eunuchs in office, its back rising in three peaks.
import { line } from '../../ink/brush.mjs'
import { soft } from '../cloth/soft.mjs'
import { stuff } from './silk.mjs'
import { cap } from './wusha.mjs'

/**
 * Draws the peaked back as a flat sheet at depth -44 for `behind`, and lets `cap` make the front
 * in the same colour.
 */
export default async function sanshan({ head, chance }, { tall = chance.between(0.98, 1.06), trim = '#9c8552', peak = chance.between(0.92, 1.08), colour = '#1f1b1c' }) {
  // Only points above -130 stretch with `peak`: at 1.08, -182 becomes -196.6 while -128 stays, so
  // the foot keeps its place.
  const at = ([x, y]) => head.view.project([x, y * (y < -130 ? peak : 1), -44]).slice(0, 2)
  const peaks = [[-100, -50], [-118, -128], [-116, -182], [-94, -206], [-68, -192], [-48, -206], [-30, -240], [0, -256], [30, -240], [48, -206], [68, -192], [94, -206], [116, -182], [118, -128], [100, -50]]
  const edge = peaks.map(at)
  // Leaves out the two foot points, so the trim stays open below.
  const inner = peaks.slice(1, 14).map(([x, y]) => at([x * 0.93, y + 9]))
  const seam = (x, from) => line([at([x, -96]), at([x * 0.96, from])], 2, '#0d0a0a', { alpha: 0.6 })
  return {
    behind: (await soft(edge, stuff(colour, { gleam: 0.32, gauze: 0.14 }), { round: 44, high: 24, ink: '#0d0a0a' })) + seam(-58, -188) + seam(58, -188) + line(inner, 2.4, trim, { press: 'even', alpha: 0.85 }),
    front: await cap(head, { tall, colour, boxy: 0.35 }),
  }
}
