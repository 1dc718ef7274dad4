// 方巾: the free scholar's square cap, two lappets down the back.
import { solid } from '../../form/solid.mjs'
import { line } from '../../ink/brush.mjs'
import { painted, tipped } from '../canvas.mjs'
import { soft } from '../cloth/soft.mjs'
import { stuff } from './silk.mjs'

/**
 * Each default draws from `chance` only when the caller leaves it out, so passing `tall` also
 * changes how many draws are made.
 */
export default async function square({ head, chance }, { colour = '#2b2928', tall = chance.between(0.92, 1.12), flare = chance.between(0, 1) }) {
  const view = tipped(head.view, 0.12)
  // Up is negative: a `tall` of 1 puts the top at -180, and 1.12 at about -193.
  const top = -72 - 108 * tall
  // The first level, one unit above the top and only 40 wide, closes the lid. `flare` widens the
  // top edge alone, from 116 to 128.
  const form = solid(view, [
    { y: top - 1, w: 40, d: 40, n: 4 },
    { y: top, w: 116 + flare * 12, d: 110, n: 5 },
    { y: -110, w: 117, d: 118, n: 3.4 },
    { y: -66, w: 118, d: 127, n: 2.4 },
  ])
  const at = (x, y, z) => view.project([x, y, z]).slice(0, 2)
  const silk = stuff(colour, { gleam: 0.25, gauze: 0.12 })
  const lappets = await Promise.all([-1, 1].map((side) => soft([[70, -60], [106, -40], [124, 40], [127, 128], [100, 132], [90, 40]].map(([x, y]) => at(side * x, y, -70)), silk, { round: 14, high: 6 })))
  const seam = line([at(0, top, 110), at(0, -70, 128)], 2, '#0d0a0a', { press: 'even', alpha: 0.6 })
  const fold = line([at(-116, -108, 30), at(-60, -100, 112), at(0, -98, 124), at(60, -100, 112), at(116, -108, 30)], 1.8, '#0d0a0a', { alpha: 0.55 })
  return { nape: lappets.join(''), front: (await painted(form, silk, { width: 2.2 })) + seam + fold }
}
