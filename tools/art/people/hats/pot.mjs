// 铁笠盔: the officer's and soldier's helmet. A plain bowl with a narrow brim, a short red tassel, a cloth at the neck.
import { solid } from '../../form/solid.mjs'
import { line } from '../../ink/brush.mjs'
import { darker, lighter } from '../../ink/colour.mjs'
import { painted, tipped } from '../canvas.mjs'
import { neckGuard, plume } from './guard.mjs'
import { metal } from './silk.mjs'
import { rimOf } from './wusha.mjs'

/**
 * Joins a bowl and a separate brim, with an optional cloth from `neckGuard` split between `nape`
 * and `front`. The cheek pieces come first in `front`, so the iron covers their upper edge.
 * Defaults that draw on `chance` run only when the option is left out, so the options given change
 * how many draws are made.
 */
export default async function pot({ head, f, chance }, { iron = '#67645f', lining = '#4a4640', guard = 'quilted', long = chance.pick([1, 0.5, 0.3, 0]), tassel = '#a8352a', brim = chance.between(10, 20) }) {
  const view = tipped(head.view, 0.08)
  const top = -188 - chance.near(10)
  const bowl = solid(view, [
    { y: top, w: 12, d: 12 },
    { y: top + 5, w: 42, d: 46 },
    { y: top + 30, w: 84, d: 92 },
    { y: -116, w: 112, d: 122 },
    { y: -84, w: 119, d: 130 },
  ])
  // Starts at -90, above the bowl's foot at -84, and is painted later to hide the join. A `brim`
  // of 10 gives a widest ring of 136.
  const edge = solid(view, [
    { y: -90, w: 118, d: 129 },
    { y: -80, w: 124 + brim * 0.4, d: 135 + brim * 0.4 },
    { y: -70, w: 126 + brim, d: 137 + brim },
    { y: -66, w: 124 + brim, d: 135 + brim },
  ])
  // A `long` of 0 means no cloth; the empty strings let the joining below go on unchanged.
  const hang = long ? await neckGuard(head, f, { kind: guard, colour: lining, trim: lighter(lining, 0.25), rim: -72, open: 4, long }) : { nape: '', cheeks: '' }
  const foot = view.project([0, top + 4, 0])
  const rivets = rimOf(view, -92, 118.5, 129.5, 1.4).filter((_, i) => i % 2)
  return {
    nape: hang.nape,
    front: [
      hang.cheeks,
      await painted(bowl, metal(iron), { width: 2.2 }),
      await painted(edge, metal(darker(iron, 0.12)), { width: 2.2 }),
      ...rivets.map(([x, y]) => line([[x - 1.6, y], [x + 1.6, y]], 4, lighter(iron, 0.3), { press: 'even' })),
      plume(chance, foot, { colour: tassel, high: 16, wide: 34, long: 48, hairs: 130, lean: chance.near(8) }),
    ].join(''),
    shade: -58,
  }
}
