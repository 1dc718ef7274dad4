// A small child's hair: two tufts bound with red cord.
import { ball } from '../../form/solid.mjs'
import { line } from '../../ink/brush.mjs'
import { CINNABAR, GOLD } from '../../ink/colour.mjs'
import { painted } from '../canvas.mjs'
import { combed } from './silk.mjs'

export default async function tufts({ head, look }, { cord = CINNABAR }) {
  const out = []
  for (const side of [-1, 1]) {
    const at = (x, y) => head.view.project([side * x, y, -4]).slice(0, 2)
    out.push(await painted(ball(head.view, [side * 74, -160, -8], 30, 32), combed(look.hair, { knot: [0, 60] }), { ink: '#120c0c', width: 2 }))
    out.push(line([at(46, -134), at(72, -126), at(98, -130)], 11, cord, { press: 'even' }), line([at(46, -134), at(72, -126), at(98, -130)], 2.6, GOLD, { press: 'even' }))
  }
  return { front: out.join(''), shade: -200 }
}
