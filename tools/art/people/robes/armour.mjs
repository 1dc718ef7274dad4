// 甲: scales on the chest, shoulder pieces over them, a mirror against evil, a scarf at the throat.
import { dot, line, wash, within } from '../../ink/brush.mjs'
import { darker, GOLD, lighter } from '../../ink/colour.mjs'
import { painted } from '../canvas.mjs'
import { cloth, dyed, edgeOf } from '../cloth/silk.mjs'
import { soft } from '../cloth/soft.mjs'
import { plated } from '../hats/guard.mjs'
import { metal } from '../hats/silk.mjs'
import { folds } from './body.mjs'
import { neck } from './neck.mjs'
import { scarf } from './scarf.mjs'

/** Under armour the sleeve is bound. */
export const sleeve = ({ colour = '#7a2720' }) => ({ colour, cut: 'narrow', pattern: undefined })

/** A round plate of polished bronze on its leather. */
async function mirror(x, y, r) {
  const ring = (radius) => Array.from({ length: 16 }, (_, i) => [x + Math.cos(i * 0.3927) * radius, y + Math.sin(i * 0.3927) * radius])
  const studs = Array.from({ length: 12 }, (_, i) => dot(x + Math.cos(i * 0.5236) * r * 0.87, y + Math.sin(i * 0.5236) * r * 0.87, r * 0.055, '#3a2612'))
  return (await soft(ring(r), metal(GOLD), { round: r * 0.3, high: r * 0.22 })) + studs.join('') + (await soft(ring(r * 0.72), metal('#9a958c'), { round: r * 0.7, high: r * 0.26, ink: '#3a2612' }))
}

/**
 * @param {object} how
 * @param {string} [how.colour] of sleeves and lining
 * @param {string} [how.plate] of the scales: steel '#77716c', gilt '#a8843e', lacquered '#7a2a22' or '#2c2a2c'
 * @param {string} [how.shoulders] the colour of the shoulder pieces
 * @param {string} [how.scarf] its colour, '' for none
 * @param {0 | 1 | 2} [how.mirrors]
 * @param {string} [how.cape] colour of a cloak over the left shoulder, for generals who know that they are looked at
 */
export default async function armour({ body, look, width, id }, { colour: vat = '#7a2720', plate = '#77716c', shoulders, scarf: wrap = '#a8352a', mirrors = 1, cape = '' }) {
  const colour = dyed(vat, id)
  const over = shoulders ?? colour
  const scales = plated('scales', plate, 1.2)
  const sleeves = cloth({ colour, gloss: 0.6 })
  const on = (x, y, lift = 2) => body.at(Math.max(-1, Math.min(1, x / (body.width(y) * 0.98))) * body.width(y) * 0.98, y, lift).slice(0, 2)
  const parts = [await painted(body, (p) => (Math.abs(p.x) > 148 ? sleeves(p) : scales(p)), { ink: edgeOf(colour), width: 2.4 }), folds(body, colour)]
  // straps that carry the chest
  for (const side of [-1, 1]) {
    const strap = [[side * 62, 20], [side * 66, 90], [side * 60, 190]].map(([x, y]) => on(x, y))
    parts.push(line(strap, 15, '#241710', { press: 'even', shake: 0.05 }), line(strap, 11, '#6a3a22', { press: 'even', shake: 0.05 }), line(strap.map(([x, y]) => [x - 3, y]), 1.4, '#d8a86a', { press: 'even', alpha: 0.5 }))
  }
  if (mirrors === 1) parts.push(await mirror(...on(0, 158), 46))
  if (mirrors === 2) for (const side of [-1, 1]) parts.push(await mirror(...on(side * 64, 138), 38))
  const belt = [-140, -70, 0, 70, 140].map((x) => on(x, 246))
  parts.push(line(belt, 28, '#1c1210', { press: 'even', shake: 0 }), line(belt, 23, '#4a2a1a', { press: 'even', shake: 0 }), ...[-110, -60, 0, 60, 110].map((x) => dot(...on(x, 246), 8, '#3a2612') + dot(...on(x, 246), 6.4, GOLD)))
  // shoulder pieces: three rows of plates, each over the next
  for (const side of [-1, 1]) {
    const hem = edgeOf(over)
    for (const [i, low] of [176, 138, 100].entries()) {
      const wide = 1 - i * 0.012
      const piece = [[72, -2], [104, 34], [118, low - 24], [128, low], [168, low + 12], [212, low + 10], [258, low - 8], [262, low - 40], [240, 52], [190, 14], [120, -8]].map(([x, y]) => on(side * x * wide, y, 7))
      parts.push(await soft(piece, plated('scales', over, 1), { round: 34, high: 20, lean: [side * 0.16, -0.1], ink: hem, width: 2.2 }))
      parts.push(line(piece.slice(2, 8), 7, '#2a1a10', { press: 'even', shake: 0 }), line(piece.slice(2, 8), 4.2, GOLD, { press: 'even', shake: 0 }))
    }
  }
  if (cape) {
    const drape = [[40, 20], [96, 26], [150, 60], [176, 120], [178, 210], [168, 320], [290, 330], [286, 180], [262, 80], [200, 14], [120, -20], [70, -22]].map(([x, y]) => on(x, y, 12))
    const fold = (points, ridge) => ({ points: points.map(([x, y]) => on(x, y, 12)), depth: 9, width: 10, ink: 0.6, ridge })
    parts.push(await soft(drape, cloth({ colour: cape }), { round: 40, high: 22, ink: edgeOf(cape), folds: [fold([[92, 4], [160, 40], [204, 110], [212, 320]], -1), fold([[120, -6], [196, 40], [236, 120], [244, 320]], -1), fold([[70, 6], [130, 40], [184, 110]], 1)] }))
  }
  const throat = [-1, -0.6, 0, 0.6, 1].map((t) => body.view.project([t * (width + 12), -30 + (1 - t * t) * 62, 60]).slice(0, 2))
  parts.push(within([...throat, [throat[4][0], throat[4][1] - 190], [throat[0][0], throat[0][1] - 190]], await neck(body, look, width)))
  if (wrap) parts.push(await scarf(body, width, wrap))
  else parts.push(wash(2, line(throat, 9, '#0d0808', { press: 'even', alpha: 0.5 })), line(throat, 12, darker(colour, 0.3), { press: 'even', shake: 0 }), line(throat, 2, lighter(colour, 0.4), { press: 'even', alpha: 0.6 }))
  return parts.join('')
}
