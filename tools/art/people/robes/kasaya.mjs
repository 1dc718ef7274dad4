// 袈裟: a monk's grey robe, and over his left shoulder the mantle sewn of patches.
import { line } from '../../ink/brush.mjs'
import { darker, GOLD, lighter } from '../../ink/colour.mjs'
import { cloth, edgeOf } from '../cloth/silk.mjs'
import { soft } from '../cloth/soft.mjs'
import crossed from './crossed.mjs'

export const sleeve = ({ colour = '#8a8272' }) => ({ colour, pattern: 'homespun', strength: 0.08, gloss: 0 })

/** `mantle` '' leaves the plain robe of a poor monk or a Taoist */
export default async function kasaya(scene, { colour = '#8a8272', mantle = '#a85a2c', trim }) {
  const robe = await crossed(scene, { colour, trim: trim ?? darker(colour, 0.2), gloss: 0, wide: 30, pattern: 'homespun', strength: 0.08 })
  if (!mantle) return robe
  const { body, width } = scene
  // a thick cloth: its outline lies outside the robe's
  const over = ([x, y]) => [x + 7, y - 2]
  const on = (x, y, lift = 9) => body.at(Math.max(-1, Math.min(1, x / (body.width(y) * 0.985))) * body.width(y) * 0.985, y, lift).slice(0, 2)
  const shape = [[width + 10, -20], [width - 2, 30], [30, 100], [-40, 170], [-112, 226], [-170, 262], [-200, 340], [290, 345], [284, 200], [262, 110], [214, 34], [140, 0]].map(([x, y], i) => (i < 7 ? on(x, y) : over(on(x, y))))
  const folds = [[[96, 6], [80, 90], [10, 180], [-90, 262]], [[150, 20], [150, 120], [90, 230], [0, 320]], [[206, 50], [216, 160], [180, 320]]].map((points, i) => ({ points: points.map(([x, y]) => on(x, y)), depth: 7, width: 10, ink: 0.5, ridge: i % 2 ? 1 : -1 }))
  const seams = [[[118, 0], [116, 110], [50, 220], [-40, 320]], [[178, 26], [186, 150], [140, 320]], [[54, 80], [120, 112], [200, 118], [266, 110]], [[-30, 170], [70, 210], [170, 222], [280, 208]]].map((points) => line(points.map(([x, y]) => on(x, y, 10)), 6, lighter(mantle, 0.3), { press: 'even', shake: 0 }) + line(points.map(([x, y]) => on(x, y, 10)), 2, darker(mantle, 0.6), { press: 'even', alpha: 0.7 }))
  const [x, y] = on(58, 118, 12)
  const ring = `<circle cx="${x.toFixed(1)}" cy="${y.toFixed(1)}" r="15" fill="none" stroke="#3a2612" stroke-width="9"/><circle cx="${x.toFixed(1)}" cy="${y.toFixed(1)}" r="15" fill="none" stroke="${GOLD}" stroke-width="5.6"/>`
  return [robe, await soft(shape, cloth({ colour: mantle, gloss: 0.4 }), { round: 34, high: 16, folds, ink: edgeOf(mantle), width: 2.4 }), ...seams, ring].join('')
}
