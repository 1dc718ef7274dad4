// 皮弁: twelve seams set with coloured stones. The kings whom the Ming invested wore it: Ryukyu.
import { solid } from '../../form/solid.mjs'
import { dot, line } from '../../ink/brush.mjs'
import { GOLD, lighter } from '../../ink/colour.mjs'
import { painted, tipped } from '../canvas.mjs'
import { metal, stuff } from './silk.mjs'
import { BLACK } from './wusha.mjs'

export default async function jewelled({ head }, { tall = 1 }) {
  const view = tipped(head.view, 0.12)
  // A taller cap grows only above y -118, where the lower rings are fixed. `tall` has to stay
  // above 0.56, or the ring at top + 40 would sink below that one.
  const top = -74 - 150 * tall
  const form = solid(view, [
    { y: top, w: 22, d: 26 },
    { y: top + 6, w: 58, d: 64 },
    { y: top + 40, w: 92, d: 100 },
    { y: -118, w: 112, d: 121 },
    { y: -68, w: 118, d: 127 },
  ])
  const band = solid(view, [
    { y: -88, w: 118, d: 127 },
    { y: -67, w: 120, d: 129 },
  ])
  const stones = ['#b23a2a', '#f0e6d0', '#3f7a9a', '#d9a83c', '#3f7a5c']
  // A point on the cap's surface at angle `a` from the front, pushed out by `lift`. The 1.076 is
  // the depth of the lowest ring over its width, 127 / 118, and comes close for the others.
  const at = (a, y, lift = 1) => view.project([Math.sin(a) * (form.width(y) + lift), y, Math.cos(a) * (form.width(y) * 1.076 + lift)])
  const rows = []
  for (let i = -3; i <= 3; i++) {
    const a = i * 0.4
    rows.push(line([top + 8, top + 30, -140, -90].map((y) => at(a, y).slice(0, 2)), 3.4, GOLD, { press: 'even', alpha: 0.9 }))
    for (let k = 0; k < 8; k++) {
      // Eight stones spread evenly from top + 16 down to -100, whatever the height: about 15 apart
      // when `tall` is 1.
      const [x, y] = at(a, top + 16 + k * ((-100 - top - 16) / 7), 2)
      // Adding 10 keeps the index from going negative at i = -3, and each seam starts one colour
      // later than its neighbour.
      const colour = stones[(k + i + 10) % 5]
      rows.push(dot(x, y, 5.6, '#2a1c12'), dot(x, y, 4.4, colour), dot(x - 1.2, y - 1.4, 1.2, lighter(colour, 0.7)))
    }
  }
  const pin = [view.project([-146, -116, 0]).slice(0, 2), view.project([146, -116, 0]).slice(0, 2)]
  const cord = [-1, 1].map((s) => line([[s * 119, -96, 20], [s * 121, 20, 20], [s * 108, 104, 34]].map((q) => head.view.project(q).slice(0, 2)), 5, '#a8352a', { press: 'even' }))
  // The pin is longer than the cap is wide and lies behind it, so that only its ends show.
  return {
    behind: line(pin, 8, '#3a2612', { press: 'even', shake: 0 }) + line(pin, 5.4, GOLD, { press: 'even', shake: 0 }) + pin.map(([x, y]) => dot(x, y, 6, GOLD)).join(''),
    front: cord.join('') + (await painted(form, stuff(BLACK, { gleam: 0.3, gauze: 0.14 }), { width: 2.2 })) + rows.join('') + (await painted(band, metal(GOLD), { ink: '#3a2612', width: 1.8 })),
  }
}
