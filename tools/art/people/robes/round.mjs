// 圆领袍: the robe of office. The collar is a flat band round the neck, closed at the wearer's right.
import { area, dot, line, smooth, wash, within } from '../../ink/brush.mjs'
import { darker, GOLD, INK, lighter } from '../../ink/colour.mjs'
import { painted } from '../canvas.mjs'
import { weave } from '../cloth/weave.mjs'
import { cloth, folds } from './body.mjs'
import { neck, shirtCollar } from './neck.mjs'

/** A ring round the neck, `out` units from it, between two angles: 0 is the front, 1.6 the right shoulder. */
const ring = (body, width, out, from = -1.75, to = 1.75) =>
  Array.from({ length: 15 }, (_, i) => {
    const angle = from + ((to - from) * i) / 14
    const r = width + out
    const front = Math.max(0, Math.cos(angle))
    return body.view.project([Math.sin(angle) * r * 1.04, -24 + front ** 1.3 * 42 + out * 0.62, Math.cos(angle) * r - 14]).slice(0, 2)
  })

/**
 * @param {object} silk
 * @param {string} silk.colour
 * @param {string} [silk.badge] a file in ../badges
 * @param {string} [silk.ground] the badge's cloth
 * @param {string} [silk.roundels] a file in ../badges: one on the chest, one on each shoulder
 */
export default async function round({ body, look, width, id }, silk) {
  const { colour, badge, roundels, ground = '#27405a', pattern = 'clouds', thread = lighter(colour, 0.6), strength } = silk
  const laid = []
  if (badge) {
    const { default: draw } = await import(`../badges/${badge}.mjs`)
    laid.push({ sample: weave(draw(ground), 200, 200, false), x: -80, y: 42, size: 160 })
  }
  if (roundels) {
    const { default: draw } = await import(`../badges/${roundels}.mjs`)
    const sample = weave(draw(ground), 200, 200, false)
    laid.push({ sample, x: -84, y: 52, size: 168 }, { sample, x: -262, y: 44, size: 128 }, { sample, x: 134, y: 44, size: 128 })
  }
  const inner = ring(body, width, 8)
  const middle = ring(body, width, 17, -1.6, 1.6)
  const outer = ring(body, width, 26)
  const nape = ring(body, width, 17, 1.35, Math.PI * 2 - 1.35)
  const [left, right] = [inner[0], inner.at(-1)]
  const opening = [...smooth(inner, 4), [right[0] + 6, right[1] - 190], [left[0] - 6, left[1] - 190]]
  const tie = body.at(-width - 30, 10, 3)
  return [
    await painted(body, cloth({ colour, pattern, thread, strength, laid })),
    folds(body, id, colour),
    line(nape, 17, darker(colour, 0.35), { press: 'even', shake: 0 }),
    within(opening, area(inner, darker(colour, 0.7)), await neck(body, look, width), shirtCollar(body, width)),
    wash(2, line(outer.map(([x, y]) => [x, y + 3]), 5, darker(colour, 0.8), { alpha: 0.5 })),
    line(middle, 17, darker(colour, 0.12), { press: 'even', shake: 0 }),
    wash(2, line(middle, 5, lighter(colour, 0.3), { alpha: 0.5 })),
    line(inner, 2, INK, { press: 'even', alpha: 0.85 }),
    line(outer, 1.8, INK, { press: 'even', alpha: 0.75 }),
    line([[tie[0] + 10, tie[1] - 6], [tie[0] - 4, tie[1] + 4], [tie[0] - 12, tie[1] + 24]], 3, lighter(colour, 0.2), { press: 'both' }),
    dot(tie[0], tie[1], 4.6, '#5a3d14'),
    dot(tie[0], tie[1], 3.4, GOLD),
  ].join('')
}
