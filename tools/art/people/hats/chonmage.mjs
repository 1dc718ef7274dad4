// 月代: the samurai's head, shaven on top, the hair at the sides oiled and folded forward into a short queue.
import { line } from '../../ink/brush.mjs'
import { ease } from '../../ink/numbers.mjs'
import { bareHead, scalp, shaven } from './scalp.mjs'
import { combed } from './silk.mjs'

export default async function chonmage({ head, look, f }, { size = 1 }) {
  const at = (x, y, z = 0) => head.view.project([x, y, z]).slice(0, 2)
  const hair = combed(look.hair, { knot: [0, -200] })
  const skin = shaven(look)
  const dome = await bareHead(scalp(head, f, { high: 176, full: 3 }), (p) => {
    // bare in the middle, from the forehead to the knot
    const bare = 82 - Math.max(0, -150 - p.y) * 0.9
    if (Math.abs(p.x) > bare) hair(p)
    else skin(p)
    p.a = Math.abs(p.x) > bare ? ease(-84, -108, p.y) : ease(-74, -96, p.y)
  }, look.line)
  const queue = [at(0, -198, -16), at(0, -200, 6), at(0, -190, 34), at(0, -170, 62)]
  const thick = 20 * size
  const bound = [at(-14, -197, 2), at(14, -197, 2)]
  return {
    front: [dome, line(queue, thick + 4, '#120c0c', { press: 'even', shake: 0 }), line(queue, thick, look.hair, { press: 'even', shake: 0 }), line(queue.map(([x, y]) => [x - 5, y - 1]), 3, '#8a7f74', { alpha: 0.5 }), line(bound, 9, '#e9dfc6', { press: 'even', shake: 0 })].join(''),
    shade: -130,
  }
}
