// 霞帔: the stole of empresses and ladies of rank, over a wide red robe. Two embroidered bands come over the shoulders
// and meet on the breast, where a gold pendant holds them.
import { area, dot, line, within } from '../../ink/brush.mjs'
import { darker, GOLD, lighter } from '../../ink/colour.mjs'
import { painted } from '../canvas.mjs'
import { feather } from '../badges/bird.mjs'
import { cloth, dyed, edgeOf } from '../cloth/silk.mjs'
import { folds, silhouette } from './body.mjs'
import { roundCollar } from './collar.mjs'
import { neck, shirtCollar } from './neck.mjs'
import { embroidery } from './round.mjs'

export const sleeve = ({ colour = '#a02c22', pattern = 'lotus' }) => ({ colour, pattern })

/** A phoenix small enough for a ribbon, flying up. */
function phoenix(x, y, s, turn) {
  const p = (points) => points.map(([a, b]) => [x + (a * Math.cos(turn) - b * Math.sin(turn)) * s, y + (a * Math.sin(turn) + b * Math.cos(turn)) * s])
  return [
    ...[-6, 0, 6].map((k) => feather(p([[0, 8], [k * 0.8, 20], [k * 1.6, 34]]), 3.4 * s, ['#d9b04a', '#c8603a', '#d9b04a'][(k + 6) / 6])),
    feather(p([[0, 2], [-10, -4], [-17, 4]]), 6 * s, '#e9c978'),
    feather(p([[0, 2], [10, -4], [17, 4]]), 6 * s, '#e9c978'),
    feather(p([[0, 12], [0, 0], [2, -11]]), 6 * s, '#e0a84a'),
  ].join('')
}

/**
 * @param {object} silk
 * @param {string} [silk.colour] of the robe
 * @param {string} [silk.stole] of the bands
 * @param {string} [silk.front] 'python', `roundels`, `badge`: as on a round collar
 */
export default async function stole({ body, look, width, id, chance }, silk) {
  const colour = dyed(silk.colour ?? '#a02c22', id)
  const { stole: ribbon = '#24405a', pattern = 'lotus', thread = lighter(colour, 0.6), strength } = silk
  const laid = await embroidery(body, chance, silk)
  const collar = roundCollar(body, width, 15)
  const ink = edgeOf(colour)
  const on = (x, y, lift = 5) => body.at(Math.max(-1, Math.min(1, x / (body.width(y) * 0.97))) * body.width(y) * 0.97, y, lift).slice(0, 2)
  const out = [
    await painted(body, cloth({ colour, pattern, thread, strength, laid }), { ink, width: 2.4 }),
    folds(body, colour),
  ]
  const bands = []
  for (const side of [-1, 1]) {
    const points = [[width + 46, -34], [width + 38, -8], [width + 36, 24], [width + 20, 84], [62, 160], [34, 226], [20, 290]].map(([x, y]) => on(side * x, y))
    bands.push(line(points, 47, edgeOf(ribbon), { press: 'even', shake: 0 }), line(points, 43, GOLD, { press: 'even', shake: 0 }), line(points, 35, ribbon, { press: 'even', shake: 0 }))
    for (const [i, y] of [26, 92, 166].entries()) {
      const [x, sy] = on(side * [width + 34, width + 16, 60][i], y)
      bands.push(phoenix(x, sy, 0.92, side * [0.1, 0.3, 0.42][i]))
    }
  }
  const [x, y] = on(0, 262)
  out.push(
    within(silhouette(body, -40), ...bands),
    within(collar.opening, area(collar.inner, darker(colour, 0.7)), await neck(body, look, width), shirtCollar(body, width, silk.shirt ?? '#f0e8d8')),
    line(collar.inner, 13, ink, { press: 'even', shake: 0 }),
    line(collar.inner, 10, GOLD, { press: 'even', shake: 0 }),
    line(collar.inner, 1.6, '#7a5420', { press: 'even', shake: 0 }),
    dot(x, y, 17, '#3a2612'), dot(x, y, 15, GOLD), dot(x, y, 8, '#7a5420'), dot(x, y, 6, '#f0dca0'),
  )
  return out.join('')
}
