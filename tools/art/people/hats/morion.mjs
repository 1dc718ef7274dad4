// The comb morion of Portuguese and Dutch soldiers: a high ridge, a brim pointed fore and aft.
import { solid } from '../../form/solid.mjs'
import { line } from '../../ink/brush.mjs'
import { darker, GOLD } from '../../ink/colour.mjs'
import { painted, tipped } from '../canvas.mjs'
import { soft } from '../cloth/soft.mjs'
import { metal } from './silk.mjs'
import { rimOf } from './wusha.mjs'

/**
 * Projects bowl, comb and brim through one tipped view and stacks them in that order, so the brim
 * covers the foot of the comb. Bowl, comb and brim share the same steel; the gold line and the
 * dark edge come last, on top of it.
 */
export default async function morion({ head }, { iron = '#77756f' }) {
  const view = tipped(head.view, 0.1)
  const at = ([x, y, z]) => view.project([x, y, z]).slice(0, 2)
  const steel = metal(iron)
  const bowl = solid(view, [
    { y: -196, w: 14, d: 40 },
    { y: -186, w: 50, d: 72 },
    { y: -158, w: 88, d: 102 },
    { y: -118, w: 112, d: 122 },
    { y: -84, w: 118, d: 128 },
  ])
  const comb = [[0, -84, 130], [-9, -150, 118], [-13, -214, 70], [-10, -256, 0], [0, -264, -20], [10, -256, 0], [13, -214, 70], [9, -150, 118]].map(at)
  // A closed outline: nine points along the outer edge from side to side, with the tip at index 4,
  // then five back along the bowl. The dark edge line picks points 1 to 7 by index, so adding or
  // moving a point here means changing those too.
  const brim = [[-128, -112, -20], [-150, -106, 10], [-136, -82, 70], [-70, -62, 140], [0, -52, 190], [70, -62, 140], [136, -82, 70], [150, -106, 10], [128, -112, -20], [112, -88, 60], [60, -82, 122], [0, -80, 134], [-60, -82, 122], [-112, -88, 60]].map(at)
  return {
    front: [await painted(bowl, steel, { width: 2.2 }), await soft(comb, steel, { round: 12, high: 12, lean: [0, -0.2] }), await soft(brim, steel, { round: 14, high: 7, lean: [0, -0.3] }), line(rimOf(view, -90, 118, 129), 2.4, GOLD, { press: 'even', alpha: 0.8 }), line([brim[1], brim[2], brim[3], brim[4], brim[5], brim[6], brim[7]], 2, darker(iron, 0.6), { press: 'even', alpha: 0.6 })].join(''),
    shade: -48,
  }
}
