// 圆帽: the plain cap of eunuchs without an office of their own, and of all who serve indoors.
import { solid } from '../../form/solid.mjs'
import { line } from '../../ink/brush.mjs'
import { painted, tipped } from '../canvas.mjs'
import { stuff } from './silk.mjs'
import { BLACK, rimOf } from './wusha.mjs'

/** `flat`: 0 a dome, 1 a drum with a flat lid */
export default async function round({ head, chance }, { colour = BLACK, flat = 0.6, tall = chance.between(0.9, 1.1), band = true }) {
  const view = tipped(head.view, 0.14)
  const lid = -78 - 84 * tall
  const form = solid(view, [
    { y: lid - 14 * (1 - flat), w: 20, d: 22, z: -4 },
    { y: lid + 2, w: 60 + 44 * flat, d: 66 + 46 * flat, z: -4, n: 2.2 },
    { y: lid + 16, w: 96 + 14 * flat, d: 104 + 14 * flat, z: -2, n: 2.3 },
    { y: -104, w: 116, d: 125, n: 2.3 },
    { y: -66, w: 118, d: 127, n: 2.3 },
  ])
  return {
    front: [
      await painted(form, stuff(colour, { gleam: 0.26, gauze: 0.1 }), { width: 2.2 }),
      band ? line(rimOf(view, -96, 118, 126), 2, '#0d0a0a', { press: 'even', alpha: 0.8 }) + line(rimOf(view, -94, 118, 126), 1.4, '#a3937c', { press: 'even', alpha: 0.35 }) : '',
      line(rimOf(view, -70), 1.8, '#a3937c', { alpha: 0.5 }),
    ].join(''),
  }
}
