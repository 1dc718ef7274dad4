// 东坡巾: four tall walls within four lower ones, the corner between the brows. For men of letters at home.
import { solid } from '../../form/solid.mjs'
import { line } from '../../ink/brush.mjs'
import { painted, tipped } from '../canvas.mjs'
import { soft } from '../cloth/soft.mjs'
import { stuff } from './silk.mjs'

export default async function dongpo({ head, chance }, { colour = '#2b2a2c', tall = chance.between(0.94, 1.08) }) {
  const view = tipped(head.view, 0.1)
  const at = ([x, y, z]) => view.project([x, y, z]).slice(0, 2)
  const silk = stuff(colour, { gleam: 0.28, gauze: 0.14 })
  const top = -70 - 142 * tall
  const inner = solid(view, [
    { y: top - 1, w: 40, d: 40, n: 4 },
    { y: top, w: 92, d: 92, n: 5 },
    { y: -66, w: 112, d: 118, n: 3 },
  ])
  // Both walls begin with the same two points on the middle line, so they meet without a gap at
  // any yaw. Only x is mirrored.
  const wall = (side) => [[0, -70, 130], [0, -132, 134], [side * 62, -158, 104], [side * 126, -174, 34], [side * 126, -84, 22], [side * 66, -70, 112]].map(at)
  const far = head.view.yaw > 0 ? 1 : -1
  // The far wall goes first and the other overlaps it at the seam, which the pale line then
  // covers. `steps: 0` keeps the corners sharp. The opposite leans part the walls in the light:
  // where they are flat, the left gets about 0.93, the right 0.73.
  return {
    front: [await painted(inner, silk, { width: 2.2 }), await soft(wall(far), silk, { round: 16, high: 3, lean: [far * 0.35, -0.05], steps: 0 }), await soft(wall(-far), silk, { round: 16, high: 3, lean: [-far * 0.35, -0.05], steps: 0 }), line([at([0, -132, 134]), at([0, -70, 130])], 2, '#8d8171', { press: 'even', alpha: 0.6 })].join(''),
  }
}
