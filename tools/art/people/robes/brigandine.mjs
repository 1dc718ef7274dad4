// 布面甲: iron plates hidden in a coat of padded cloth. Outside one sees the studs, the trim and the buckles.
import { dot, line, within } from '../../ink/brush.mjs'
import { GOLD, lighter } from '../../ink/colour.mjs'
import { painted } from '../canvas.mjs'
import { cloth, dyed, edgeOf } from '../cloth/silk.mjs'
import { soft } from '../cloth/soft.mjs'
import { folds } from './body.mjs'
import { neck } from './neck.mjs'
import { scarf } from './scarf.mjs'

export const sleeve = ({ colour = '#7a2720' }) => ({ colour, cut: 'narrow', pattern: undefined })

/**
 * @param {object} how
 * @param {string} [how.trim] the border; the Manchu banners are told apart by it
 * @param {string} [how.scarf] '' for none
 * @param {number} [how.studs] 1 gilt, 0 plain iron
 */
export default async function brigandine({ body, look, width, id }, { colour: vat = '#7a2720', trim = '#23262b', scarf: wrap = '#d8cba8', pattern, studs = 1 }) {
  const colour = dyed(vat, id)
  const silk = cloth({ colour, pattern, gloss: 0.5, strength: 0.3 })
  const on = (x, y, lift = 2) => body.at(Math.max(-1, Math.min(1, x / (body.width(y) * 0.97))) * body.width(y) * 0.97, y, lift).slice(0, 2)
  const stud = ([x, y], r = 4.2) => dot(x, y, r + 1, '#2a1c10') + dot(x - 0.4, y - 0.5, r, studs ? GOLD : '#8a857c') + dot(x - 1.2, y - 1.4, r * 0.3, '#fff3d0', 0.8)
  const border = (points, wide = 17) => line(points, wide + 3, '#140d0c', { press: 'even', shake: 0 }) + line(points, wide, trim, { press: 'even', shake: 0 }) + line(points.map(([x, y]) => [x - wide * 0.36, y]), 1.6, lighter(trim, 0.4), { press: 'even', alpha: 0.6 })
  const parts = [await painted(body, silk, { ink: edgeOf(colour), width: 2.4 }), folds(body, colour)]
  for (let row = 0; row < 9; row++) for (const side of [-1, 1]) for (let i = 0; i < 3; i++) parts.push(stud(on(side * (36 + i * 34 + (row % 2) * 14), 50 + row * 30)))
  // the coat opens in the middle
  const middle = [[0, 18], [1, 120], [0, 330]].map(([x, y]) => on(x, y))
  parts.push(border(middle, 20), ...[78, 136, 194, 252].map((y) => {
    const [x, sy] = on(0, y)
    return line([[x - 17, sy], [x + 17, sy]], 13, '#2a1c10', { press: 'even' }) + line([[x - 15, sy], [x + 15, sy]], 8.6, studs ? GOLD : '#8a857c', { press: 'even' })
  }))
  for (const side of [-1, 1]) {
    const piece = [[78, -4], [108, 34], [122, 90], [124, 150], [136, 196], [190, 208], [256, 190], [270, 130], [248, 58], [190, 12], [124, -10]].map(([x, y]) => on(side * x, y, 8))
    parts.push(await soft(piece, silk, { round: 46, high: 26, lean: [side * 0.14, -0.08], ink: edgeOf(colour), width: 2.2 }))
    parts.push(border(piece.slice(1, 7), 13))
    for (let row = 0; row < 6; row++) for (let i = 0; i < 4; i++) {
      const y = 44 + row * 26
      const x = 142 + i * 30 + (row % 2) * 14 + Math.max(0, 60 - y) * 0.3
      if (x < body.width(y) * 0.93) parts.push(stud(on(side * x, y, 9), 3.8))
    }
  }
  const throat = [-1, -0.6, 0, 0.6, 1].map((t) => body.view.project([t * (width + 12), -30 + (1 - t * t) * 56, 60]).slice(0, 2))
  parts.push(within([...throat, [throat[4][0], throat[4][1] - 190], [throat[0][0], throat[0][1] - 190]], await neck(body, look, width)))
  parts.push(wrap ? await scarf(body, width, wrap, { knot: false, full: 0.8 }) : border(throat, 12))
  return parts.join('')
}
