// 披风: an open coat over a crossed robe, closed on the breast with one jade clasp. At home: scholars, merchants, ladies.
import { dot, line, wash, within } from '../../ink/brush.mjs'
import { darker, lighter } from '../../ink/colour.mjs'
import { along } from '../../ink/numbers.mjs'
import { cloth, dyed } from '../cloth/silk.mjs'
import { silhouette } from './body.mjs'
import crossed, { band } from './crossed.mjs'

export const sleeve = ({ colour = '#4a5a52', pattern = 'lotus', under = '#e2d8c2', sleeveless }) => (sleeveless ? { colour: under, pattern: undefined } : { colour, pattern })

/**
 * @param {object} silk `colour`, `pattern`, `trim` are the coat's
 * @param {string} [silk.under] the robe below it; `collar` its collar
 * @param {boolean} [silk.sleeveless] 比甲: a long waistcoat; the robe's sleeves show
 * @param {string} [silk.clasp] '' for none
 */
export default async function coat(scene, { colour: vat = '#4a5a52', pattern = 'lotus', trim, under = '#e2d8c2', collar, sleeveless = false, clasp = '#dfe6d8', strength, thread }) {
  const { body, width, id } = scene
  const colour = dyed(vat, id)
  const hem = trim ?? darker(colour, 0.3)
  const edge = [[-30, width + 10], [24, width - 2], [84, 56], [150, 32], [230, 28], [340, 32]]
  const arm = [[-30, 200], [40, 190], [90, 150], [150, 146], [340, 150]]
  const silk = cloth({ colour, pattern, thread: thread ?? lighter(colour, 0.6), strength })
  const robe = cloth({ colour: under })
  const worn = { from: (y) => along(edge, y), colour: sleeveless ? under : colour, silk: (p) => (sleeveless && Math.abs(p.x) > along(arm, p.y) ? robe(p) : silk(p)) }
  const out = [await crossed(scene, { colour: under, trim: collar, wide: 19, strength: 0.1 }, worn)]
  const on = (x, y) => body.at(x, y, 4).slice(0, 2)
  for (const side of [-1, 1]) {
    const points = edge.map(([y, x]) => on(side * x, y))
    out.push(within(silhouette(body), wash(4, line(points.map(([x, y]) => [x - side * 12, y]), 12, '#160d0b', { press: 'even', alpha: 0.4 })), band(points, 21, hem, { shadow: false })))
    if (sleeveless) out.push(band(arm.slice(1).map(([y, x]) => on(side * Math.min(x, body.width(y) * 0.97), y)), 9, hem))
  }
  if (clasp) {
    const [x, y] = on(0, 168)
    out.push(line([[x - 32, y - 1], [x, y + 1], [x + 32, y - 1]], 6, '#3a2a1c', { press: 'even' }), ...[[-9, 10], [9, 10], [0, 4.6]].map(([dx, r]) => dot(x + dx, y, r, '#3a3a30') + dot(x + dx, y, r * 0.8, clasp)))
  }
  return out.join('')
}
