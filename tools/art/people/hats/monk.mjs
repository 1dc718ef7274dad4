// 僧帽: a monk's cap, or only the shaven head with the scars of his vows.
import { solid } from '../../form/solid.mjs'
import { dot, line } from '../../ink/brush.mjs'
import { ease } from '../../ink/numbers.mjs'
import { painted, tipped } from '../canvas.mjs'
import { soft } from '../cloth/soft.mjs'
import { bareHead, scalp, shaven } from './scalp.mjs'
import { stuff } from './silk.mjs'

/**
 * Takes one of two separate ways: `bare` paints a scalp with scars and returns early, otherwise a
 * cloth cap is built with five leaves standing round it. Only the bare head uses `look` and `f`,
 * and only it returns a `shade`.
 */
export default async function monk({ head, look, f }, { bare = false, colour = '#6a5a4a' }) {
  if (bare) {
    const skin = shaven(look)
    // The lower row sits further forward on the dome: z is 62 at y -164 and 86 at -148.
    const scars = [-30, 0, 30].flatMap((x) => [-164, -148].map((y) => dot(...head.view.project([x, y, 62 + (y + 164) * 1.5]).slice(0, 2), 3.4, look.shade, 0.6)))
    const dome = await bareHead(scalp(head, f, { high: 184 }), (p) => {
      skin(p)
      // Must follow `skin(p)`, which sets colour alone; the alpha changes between -88 and -106 to
      // blend the dome into the forehead.
      p.a = ease(-88, -106, p.y)
    }, look.line)
    return { front: dome + scars.join(''), shade: -180 }
  }
  const view = tipped(head.view, 0.12)
  const at = ([x, y, z]) => view.project([x, y, z]).slice(0, 2)
  const cloth = stuff(colour, { gleam: 0.08 })
  const form = solid(view, [
    { y: -206, w: 20, d: 40 },
    { y: -198, w: 54, d: 70 },
    { y: -160, w: 96, d: 108 },
    { y: -104, w: 117, d: 126 },
    { y: -66, w: 119, d: 128 },
  ])
  // Points off the middle are set back to follow the round brow: at a = 109, z 124 becomes about
  // 64.
  const leaf = (x, wide) => [[x - wide, -66, 124], [x - wide * 1.05, -112, 122], [x, -146, 112], [x + wide * 1.05, -112, 122], [x + wide, -66, 124], [x, -68, 132]].map(([a, b, c]) => at([a, b, c - Math.abs(a) * 0.55]))
  return { front: [await painted(form, cloth, { width: 2.2 }), ...(await Promise.all([-84, 84, -42, 42, 0].map((x) => soft(leaf(x, 25), cloth, { round: 12, high: 5, width: 1.8 })))), line([at([-110, -72, 56]), at([0, -70, 134]), at([110, -72, 56])], 2, '#1d1712', { alpha: 0.5 })].join('') }
}
