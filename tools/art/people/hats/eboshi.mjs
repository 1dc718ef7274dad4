// 乌帽子: the lacquered cap of Japanese nobles and warriors, tall and bent to one side.
import { line } from '../../ink/brush.mjs'
import { tipped } from '../canvas.mjs'
import { soft } from '../cloth/soft.mjs'
import { stuff } from './silk.mjs'

/**
 * The tip leans by the same rule as nearSide in jewels.mjs: -1 when yaw is above 0, otherwise 1.
 */
export default async function eboshi({ head, f }, { colour = '#1d1a1c', bent = head.view.yaw > 0 ? -1 : 1, cord = '#d8ccb0' }) {
  const view = tipped(head.view, 0.12)
  const at = ([x, y, z]) => view.project([x, y, z]).slice(0, 2)
  const silk = stuff(colour, { gleam: 0.4, gauze: 0.1 })
  // Only the three points round the tip take `bent`, so the rim stays put. The highest lies at x
  // 34 for bent 1 and at -34 for bent -1.
  const tall = [[-104, -92, 60], [-106, -136, 30], [-88, -190, 0], [bent * 6 - 30, -238, -10], [bent * 34, -250, -10], [bent * 52 + 26, -226, -10], [92, -180, 0], [107, -130, 30], [104, -92, 60], [50, -86, 112], [0, -84, 124], [-50, -86, 112]].map(at)
  const fold = (points) => ({ points: points.map(at), depth: 7, width: 8, ink: 0.6, ridge: bent })
  // It leaves the cap in the tipped view but goes on in the head's own view, so that its end
  // follows this face's chin.
  const cords = [-1, 1].map((s) => line([at([s * 104, -96, 56]), head.view.project([s * 117, 30, 24]).slice(0, 2), head.view.project([s * 60, f.chinY + 6, 74]).slice(0, 2)], 3.4, cord, { press: 'even' }))
  // The cords come first, so that the silk covers their upper ends.
  return {
    front: cords.join('') + (await soft(tall, silk, { round: 52, high: 34, folds: [fold([[bent * 60, -236, 0], [bent * 10, -180, 70], [bent * -40, -140, 100]]), fold([[bent * 90, -190, 0], [bent * 50, -150, 80], [bent * 10, -120, 110]])] })),
    shade: -88,
  }
}
