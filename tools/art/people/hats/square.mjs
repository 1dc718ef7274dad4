// 方巾: the free scholar's square cap, two lappets down the back.
import { solid } from '../../form/solid.mjs'
import { blob, line } from '../../ink/brush.mjs'
import { painted, tipped } from '../canvas.mjs'
import { stuff } from './silk.mjs'

export default async function square({ head }, { colour = '#2b2928', tall = 1 }) {
  const view = tipped(head.view, 0.12)
  const top = -72 - 104 * tall
  const form = solid(view, [
    { y: top - 1, w: 40, d: 40, n: 4 },
    { y: top, w: 122, d: 112, n: 5 },
    { y: -110, w: 117, d: 118, n: 3.4 },
    { y: -66, w: 118, d: 127, n: 2.4 },
  ])
  const at = (x, y, z) => view.project([x, y, z]).slice(0, 2)
  const lappets = [-1, 1].map((side) => blob([[70, -60], [108, -40], [128, 40], [130, 130], [102, 132], [92, 40]].map(([x, y]) => at(side * x, y, -70)), '#1f1d1d')).join('')
  const seam = line([at(0, top, 110), at(0, -70, 128)], 2, '#0d0a0a', { press: 'even', alpha: 0.6 })
  return { nape: lappets, front: (await painted(form, stuff(colour, { gleam: 0.25, gauze: 0.12 }))) + seam }
}
