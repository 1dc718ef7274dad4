// The black square cap of priests from Europe, three ridges on top.
import { solid } from '../../form/solid.mjs'
import { dot } from '../../ink/brush.mjs'
import { painted, tipped } from '../canvas.mjs'
import { soft } from '../cloth/soft.mjs'
import { stuff } from './silk.mjs'

export default async function biretta({ head }, { colour = '#232126', tuft = true }) {
  const view = tipped(head.view, 0.12)
  const at = ([x, y, z]) => view.project([x, y, z]).slice(0, 2)
  const cloth = stuff(colour, { gleam: 0.14 })
  // The lid is almost flat: it climbs only 3 units, from -160 to -163, while its half width
  // shrinks from 119 to 80.
  const form = solid(view, [
    { y: -163, w: 80, d: 84, n: 3 },
    { y: -160, w: 119, d: 120, n: 3.4 },
    { y: -110, w: 117, d: 122, n: 3 },
    { y: -68, w: 116, d: 125, n: 2.5 },
  ])
  // Two peaks at a fifth and four fifths of the way, with a shallow dip between. Their heights are
  // fixed whatever the ends are: from x -112 to 112 the first peak stands at -67.2, -188. The
  // points come back already projected, so the closing point below needs its own at().
  const ridge = (a, b) => [a, [a[0] * 0.8 + b[0] * 0.2, -188, a[2] * 0.8 + b[2] * 0.2], [(a[0] + b[0]) / 2, -182, (a[2] + b[2]) / 2], [a[0] * 0.2 + b[0] * 0.8, -188, a[2] * 0.2 + b[2] * 0.8], b].map(at)
  const top = at([0, -176, 0])
  return {
    front: [await painted(form, cloth, { width: 2.2 }), await soft([...ridge([-112, -158, 30], [112, -158, 30]), at([0, -154, 40])], cloth, { round: 8, high: 5, width: 2 }), await soft([...ridge([-50, -152, 108], [4, -160, 0]), at([-26, -148, 60])], cloth, { round: 8, high: 5, width: 2 }), tuft ? dot(top[0], top[1] - 8, 12, '#0f0d10') + dot(top[0] - 2, top[1] - 10, 8, '#35313a') : ''].join(''),
  }
}
