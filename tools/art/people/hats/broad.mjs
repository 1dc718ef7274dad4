// 大帽: black lacquered horsehair with a flat brim, a bead string under the chin. The Guard on duty, stewards, riders.
import { solid } from '../../form/solid.mjs'
import { dot, line } from '../../ink/brush.mjs'
import { GOLD } from '../../ink/colour.mjs'
import { painted, tipped } from '../canvas.mjs'
import { stuff } from './silk.mjs'
import { BLACK } from './wusha.mjs'

export default async function broad({ head, f, chance }, { colour = BLACK, beads = '#d8b25a', brim = chance.between(62, 78), tall = chance.between(0.92, 1.08), feather = '' }) {
  const view = tipped(head.view, 0.1)
  // The default range of tall puts the top between about -185 and -203; the foot stays at -84,
  // where the brim takes over.
  const top = -84 - 110 * tall
  const silk = stuff(colour, { gleam: 0.4, gauze: 0.16 })
  const crown = solid(view, [
    { y: top, w: 30, d: 32 },
    { y: top + 5, w: 70, d: 76, n: 2.4 },
    { y: top + 34, w: 96, d: 104, n: 2.4 },
    { y: -84, w: 114, d: 123 },
  ])
  // The brim spreads within 16 units of height, so it looks flat. With brim 70 its half width goes
  // 113, 156, 184 and back to 182, which rounds off the rim.
  const edge = solid(view, [
    { y: -92, w: 113, d: 122 },
    { y: -86, w: 114 + brim * 0.6, d: 122 + brim * 0.5 },
    { y: -80, w: 114 + brim, d: 122 + brim * 0.82 },
    { y: -76, w: 112 + brim, d: 121 + brim * 0.82 },
  ])
  // The beads go by the head's own view, not the tipped one, and so hang straight while the hat
  // tilts.
  const at = (x, y, z) => head.view.project([x, y, z]).slice(0, 2)
  const string = []
  if (beads) {
    for (const side of [-1, 1]) {
      for (let i = 0; i < 17; i++) {
        const t = i / 16
        // The high power keeps the string by the cheek until late: halfway down it has moved in
        // only 8.5 of its 78 units. It ends 6 below chinY.
        const [x, y] = at(side * (117 - 78 * t ** 3.2), -64 + (f.chinY + 70) * t, 34 + 66 * t)
        const big = i % 4 === 3
        string.push(dot(x, y, big ? 6.4 : 4.6, '#2a1c12'), dot(x - 0.5, y - 0.5, big ? 5.2 : 3.5, big ? '#a8352a' : beads))
      }
    }
  }
  const [x, y] = view.project([0, top, 0])
  return {
    front: [...string, await painted(crown, silk, { width: 2.2 }), await painted(edge, silk, { width: 2.2 }), dot(x, y - 2, 8, '#3a2612'), dot(x, y - 2, 6.2, GOLD), feather ? line([[x, y - 4], [x + 20, y - 40], [x + 58, y - 46]], 12, feather, { press: 'both' }) : ''].join(''),
    shade: -46,
  }
}
