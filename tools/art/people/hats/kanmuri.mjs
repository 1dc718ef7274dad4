// 冠: the court cap of Japan, small, with a tall box behind that holds the hair, and a stiff ribbon rising from it.
import { solid } from '../../form/solid.mjs'
import { line } from '../../ink/brush.mjs'
import { painted, tipped } from '../canvas.mjs'
import { soft } from '../cloth/soft.mjs'
import { stuff } from './silk.mjs'

/**
 * Hands back the ribbon as a `behind` layer and the cap with its cords as `front`. Everything of
 * the cap goes through one view tipped by 0.14, so its parts lean together. In `front` the order
 * is the overlap: the cords first, then the box, then the low cap, which covers the box's foot and
 * the cords' upper ends.
 */
export default async function kanmuri({ head, f }, { colour = '#1c191c' }) {
  const view = tipped(head.view, 0.14)
  const at = ([x, y, z]) => view.project([x, y, z]).slice(0, 2)
  const silk = stuff(colour, { gleam: 0.42, gauze: 0.2 })
  const low = solid(view, [
    { y: -136, w: 44, d: 50 },
    { y: -132, w: 82, d: 90, n: 2.6 },
    { y: -114, w: 105, d: 113, n: 2.5 },
    { y: -84, w: 111, d: 120, n: 2.4 },
  ])
  const box = solid(view, [
    { y: -232, w: 22, d: 18, z: -24, n: 3 },
    { y: -226, w: 33, d: 27, z: -24, n: 3 },
    { y: -150, w: 37, d: 32, z: -24, n: 3 },
    { y: -116, w: 42, d: 36, z: -20, n: 3 },
  ])
  const ribbon = [[-16, -150, -64], [-17, -216, -72], [-15, -272, -66], [-4, -282, -62], [12, -274, -64], [16, -216, -72], [16, -150, -64]].map(at)
  // Only the upper end hangs from the tipped cap; the other two points use the head's own view, so
  // the cord stays by the jaw.
  const side = [-1, 1].map((s) => line([at([s * 106, -90, 46]), head.view.project([s * 117, 30, 24]).slice(0, 2), head.view.project([s * 70, f.chinY + 4, 70]).slice(0, 2)], 3, '#2a2226', { press: 'even' }))
  return {
    behind: await soft(ribbon, silk, { round: 14, high: 4 }),
    front: side.join('') + (await painted(box, silk, { width: 2.2 })) + (await painted(low, silk, { width: 2.2 })) + line([at([-62, -104, 100]), at([62, -104, 100])], 2.4, '#5d5250', { press: 'both' }),
    shade: -84,
  }
}
