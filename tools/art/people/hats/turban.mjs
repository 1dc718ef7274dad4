// 包头: a strip of cotton wound round the head, as peasants wear it, rebels and boatmen.
import { solid } from '../../form/solid.mjs'
import { line, wash } from '../../ink/brush.mjs'
import { darker, lighter } from '../../ink/colour.mjs'
import { painted, tipped } from '../canvas.mjs'
import { cloth, edgeOf } from '../cloth/silk.mjs'
import { soft } from '../cloth/soft.mjs'

/**
 * `knot` is the side, -1 or 1: it places the knot and also turns the slant of the wraps.
 */
export default async function turban({ head, chance }, { colour = '#3f5a78', knot = chance.pick([-1, 1]), tails = true }) {
  const view = tipped(head.view, 0.12)
  const at = (x, y, z) => view.project([x, y, z]).slice(0, 2)
  const form = solid(view, [
    { y: -176, w: 30, d: 34 },
    { y: -170, w: 74, d: 80 },
    { y: -148, w: 108, d: 116 },
    { y: -112, w: 122, d: 131 },
    { y: -84, w: 122, d: 131 },
    { y: -66, w: 117, d: 126 },
  ], { relief: (x, y) => 4 * Math.sin((y + x * 0.34) / 6.4) })
  const ink = edgeOf(colour)
  // Four windings, each 22 higher and 4 narrower than the last. They rise towards the knot: with
  // `knot` 1 the lowest runs from about -65 on the far side to -91 on the near one.
  const wraps = [0, 1, 2, 3].map((i) => {
    const points = Array.from({ length: 9 }, (_, k) => {
      const a = -1.4 + k * 0.35
      return at(Math.sin(a) * (118 - i * 4), -78 - i * 22 - Math.sin(a) * 13 * knot, Math.cos(a) * (130 - i * 4))
    })
    return wash(1, line(points, 4, ink, { alpha: 0.35 })) + line(points, 1.8, ink, { alpha: 0.6 })
  })
  const silk = cloth({ colour, gloss: 0, pattern: 'homespun', thread: lighter(colour, 0.4), strength: 0.14 })
  // From here on points are in picture units, so the knot and its ends keep their shape however
  // the head turns.
  const [x, y] = at(knot * 74, -92, 108)
  const ends = []
  if (tails) {
    // Two ends, one hanging and one nearly level. For [26, 30] and `knot` 1 the tip lies 26 across
    // and 26 down.
    for (const [dx, dy] of [[26, 30], [38, 4]]) ends.push(await soft([[x, y - 5], [x + knot * dx * 0.5, y + dy * 0.4 - 8], [x + knot * dx, y + dy - 4], [x + knot * (dx - 4), y + dy + 10], [x + knot * dx * 0.4, y + dy * 0.5 + 8], [x, y + 6]], silk, { round: 9, high: 6, ink, width: 1.8 }))
    // The knot is pushed last, to cover the roots of both ends.
    ends.push(await soft([[x - 10, y - 8], [x + 8, y - 10], [x + 11, y + 6], [x - 8, y + 10]], silk, { round: 9, high: 8, ink, width: 1.8 }))
  }
  return { front: (await painted(form, silk, { width: 2.2, ink: darker(colour, 0.8) })) + wraps.join('') + ends.join('') }
}
