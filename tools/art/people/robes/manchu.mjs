// 箭衣: a rider's robe. No collar; the front flap runs from the throat to the wearer's right arm and is looped there;
// tight sleeves with cuffs like hooves. Princes lay a broad collar over their shoulders.
import { area, dot, line, smooth, within } from '../../ink/brush.mjs'
import { darker, GOLD, lighter } from '../../ink/colour.mjs'
import { painted } from '../canvas.mjs'
import { cloth, dyed, edgeOf } from '../cloth/silk.mjs'
import { soft } from '../cloth/soft.mjs'
import { folds } from './body.mjs'
import { roundCollar } from './collar.mjs'
import { band } from './crossed.mjs'
import { neck } from './neck.mjs'
import { embroidery } from './round.mjs'

export const sleeve = (robe) => ({ colour: robe.colour, pattern: robe.pattern ?? (robe.front ? undefined : 'medallions'), cut: 'narrow', lining: robe.trim ?? '#2a2c3a' })

/**
 * @param {object} silk
 * @param {string} silk.colour
 * @param {string} [silk.trim] along neck and flap
 * @param {string} [silk.fur] the trim is a pelt of this colour
 * @param {string} [silk.shoulders] 披领: colour of the broad collar, '' for none
 * @param {string} [silk.front] 'python'; or `badge`, `roundels`
 */
export default async function manchu({ body, look, width, id, chance }, silk) {
  const colour = dyed(silk.colour, id)
  const { trim = '#2a2c3a', fur = '', shoulders = '', pattern = silk.front ? undefined : 'medallions', thread = lighter(colour, 0.6), strength } = silk
  const laid = await embroidery(body, chance, { low: 24, ...silk })
  const collar = roundCollar(body, width, 12)
  const ink = edgeOf(colour)
  const on = (x, y, lift = 2) => body.at(Math.max(-1, Math.min(1, x / (body.width(y) * 0.97))) * body.width(y) * 0.97, y, lift).slice(0, 2)
  const flap = [[-6, 20], [-24, 46], [-72, 58], [-116, 72], [-142, 104], [-150, 150]].slice(0, shoulders ? 3 : 6).map(([x, y]) => on(x, y))
  const out = [await painted(body, cloth({ colour, pattern, thread, strength, laid }), { ink, width: 2.4 }), folds(body, colour)]
  const hairs = (points, wide) => {
    const curve = smooth(points, 8)
    const shades = [fur, lighter(fur, 0.3), darker(fur, 0.35)]
    return (
      line(points, wide * 1.3, darker(fur, 0.4), { press: 'even' }) +
      curve.flatMap(([x, y]) => Array.from({ length: 9 }, () => {
        const [a, b] = [x + chance.near(wide * 0.7), y + chance.near(wide * 0.7)]
        return line([[a, b], [a + chance.near(5), b + 5], [a + chance.near(8), b + 11]], 2.2, chance.pick(shades), { press: 'out', alpha: 0.85, shake: 0, steps: 2 })
      })).join('')
    )
  }
  out.push(fur ? hairs(flap, 15) : band(flap, 17, trim, { line: GOLD }))
  for (const [x, y] of shoulders ? [] : [[-30, 50], [-112, 70], [-150, 146]]) {
    const [a, b] = on(x, y, 5)
    out.push(line([[a - 13, b + 5], [a, b], [a + 13, b - 5]], 4, '#2a1c10', { press: 'even' }), dot(a, b, 6, '#2a1c10'), dot(a - 0.6, b - 0.8, 4.6, GOLD))
  }
  out.push(within(collar.opening, area(collar.inner, darker(colour, 0.7)), await neck(body, look, width)))
  if (shoulders) {
    // it lies on the shoulders like two wings
    const wing = [[-70, 8], [-128, -2], [-206, 34], [-236, 66], [-196, 82], [-130, 74], [-70, 66], [0, 72], [70, 66], [130, 74], [196, 82], [236, 66], [206, 34], [128, -2], [70, 8], [36, 26], [0, 34], [-36, 26]].map(([x, y]) => on(x, y, 8))
    const silkOf = cloth({ colour: shoulders, pattern: 'clouds', thread: GOLD, strength: 0.7, gloss: 0.9, size: 0.6 })
    out.push(await soft(wing, silkOf, { round: 18, high: 6, lean: [0, -0.12], ink: edgeOf(shoulders) }))
    out.push(line(wing.slice(2, 13), 9, '#1d1a22', { press: 'even', shake: 0 }), line(wing.slice(2, 13), 5.4, GOLD, { press: 'even', shake: 0 }))
  }
  const ring = collar.inner.map(([x, y], i) => [(x + collar.outer[i][0]) / 2, (y + collar.outer[i][1]) / 2])
  out.push(fur ? hairs(ring, 15) : band(ring, 13, trim, { shadow: false, line: GOLD }))
  return out.join('')
}
