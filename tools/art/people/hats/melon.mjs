// 六合帽: six panels sewn into half a melon, a bead on top. Merchants, stewards, clerks.
import { solid } from '../../form/solid.mjs'
import { dot, line } from '../../ink/brush.mjs'
import { lighter } from '../../ink/colour.mjs'
import { painted, tipped } from '../canvas.mjs'
import { stuff } from './silk.mjs'
import { rimOf } from './wusha.mjs'

/**
 * Paints one solid for the cap, then lays seams, rim and bead over it in that order. The seams
 * take their points from the solid's own width, so they follow any change to its rings.
 */
export default async function melon({ head, chance }, { colour = '#26262c', bead = '#b23a2a', tall = chance.between(0.92, 1.1), band = '' }) {
  const view = tipped(head.view, 0.12)
  // y grows downwards: `tall` 1 puts the top at -192. Below about 0.59 the ring at `top + 26`
  // would sink past the one at -118.
  const top = -76 - 116 * tall
  const seams = [-1.25, -0.42, 0.42, 1.25]
  const form = solid(view, [
    { y: top, w: 10, d: 10 },
    { y: top + 5, w: 42, d: 45 },
    { y: top + 26, w: 82, d: 88 },
    { y: -118, w: 113, d: 122 },
    { y: -66, w: 119, d: 127 },
  ])
  // An angle of 0 faces forward; 1.075 is roughly the rings' depth over width, as in 88 / 82.
  const at = (a, y) => view.project([Math.sin(a) * form.width(y), y, Math.cos(a) * form.width(y) * 1.075]).slice(0, 2)
  const [x, y] = view.project([0, top, 0])
  return {
    front: [
      await painted(form, stuff(colour, { gleam: 0.3, gauze: 0.08 }), { width: 2.2 }),
      ...seams.map((a) => line([top + 4, top + 22, top + 56, -90].map((h) => at(a, h)), 1.8, '#0d0a0a', { alpha: 0.6 }) + line([top + 6, top + 24, top + 58, -90].map((h) => at(a + 0.03, h)), 1.2, '#a3937c', { alpha: 0.3 })),
      line(rimOf(view, -76, 119, 127), 13, band || lighter(colour, 0.08), { press: 'even', shake: 0 }),
      line(rimOf(view, -83, 119, 127), 1.4, '#0d0a0a', { press: 'even', alpha: 0.6 }),
      dot(x, y - 3, 9, '#2a1410'),
      dot(x, y - 3, 7.2, bead),
      dot(x - 2, y - 5.5, 1.8, lighter(bead, 0.7)),
    ].join(''),
  }
}
