// 交领: the wearer's left side lies over his right, so the edges read as the letter y. Never mirror a body.
import { area, line, smooth, wash, within } from '../../ink/brush.mjs'
import { darker, lighter } from '../../ink/colour.mjs'
import { painted } from '../canvas.mjs'
import { cloth, dyed, edgeOf } from '../cloth/silk.mjs'
import { folds } from './body.mjs'
import { neck, shirtCollar } from './neck.mjs'
import { embroidery } from './round.mjs'

/** A flat band laid along an edge of the robe. `points` in the picture. */
export function band(points, width, colour, { shadow = true, line: thread = '' } = {}) {
  const ink = edgeOf(colour)
  return [
    shadow ? wash(4, line(points.map(([x, y]) => [x + 2, y + 5]), width + 2, '#160d0b', { press: 'even', alpha: 0.4, shake: 0 })) : '',
    line(points, width + 3.4, ink, { press: 'even', alpha: 0.9, shake: 0.02 }),
    line(points, width, colour, { press: 'even', shake: 0 }),
    wash(2, line(points.map(([x, y]) => [x + 2, y + width * 0.26]), width * 0.3, darker(colour, 0.5), { press: 'even', alpha: 0.4 })),
    wash(2, line(points.map(([x, y]) => [x - 1, y - width * 0.22]), width * 0.22, lighter(colour, 0.5), { press: 'even', alpha: 0.35 })),
    thread ? line(points, 2, thread, { press: 'even', alpha: 0.85 }) : '',
  ].join('')
}

/**
 * @param {object} silk
 * @param {string} silk.colour
 * @param {string} [silk.trim] of the collar; none: the robe's own cloth
 * @param {number} [silk.wide] of the collar, 14 to 34
 * @param {string} [silk.guard] 护领: a strip of white over the upper half of the collar, as scholars keep it clean
 * @param {string} [silk.badge] or `roundels`, `front`: as on a round collar
 * @param {string} [silk.shirt]
 * @param {{from: (y: number) => number, silk: (p: object) => void, colour: string}} [over] a coat, worn open over it
 */
export default async function crossed({ body, look, width, id, chance }, silk, over) {
  const colour = dyed(silk.colour, id)
  const { trim = darker(colour, 0.12), pattern, thread = lighter(colour, 0.6), strength, shirt = '#eae2d0', wide = 25, guard = '', gloss, size } = silk
  const laid = await embroidery(body, chance, silk)
  const on = (points) => points.map(([x, y]) => body.at(x, y, 2).slice(0, 2))
  const deep = chance.between(-6, 8)
  const side = (s) => [[s * (width + 10), -30], [s * (width + 10), -10], [s * (width - 2), 16]]
  const upper = on([...side(1), [width - 34, 50], [-8, 96 + deep], [-50, 150 + deep], [-84, 206 + deep], [-112, 270]])
  const under = on([...side(-1), [-width + 28, 52], [2, 90 + deep]])
  const nape = on([[-width - 10, -30]])[0]
  const opening = [...smooth(under, 5), ...smooth(upper.slice(0, 5), 5).reverse(), [upper[0][0] + 8, upper[0][1] - 190], [nape[0] - 8, nape[1] - 190]]
  const strip = (points, clean) =>
    band(points, wide, trim, { line: silk.edge ?? '' }) + (guard ? line(clean, wide * 0.62, edgeOf(guard), { press: 'even', alpha: 0.6, shake: 0 }) + line(clean, wide * 0.62 - 2.4, guard, { press: 'even', shake: 0 }) : '')
  const robe = cloth({ colour, pattern, thread, strength, laid, gloss, size })
  const outside = over?.colour ?? colour
  return [
    await painted(body, over ? (p) => (Math.abs(p.x) > over.from(p.y) ? over.silk(p) : robe(p)) : robe, { ink: edgeOf(outside), width: 2.4 }),
    folds(body, outside),
    within(opening, area([...under, ...upper.slice(0, 5).reverse()], darker(shirt, 0.3)), await neck(body, look, width), shirtCollar(body, width, shirt, 62)),
    strip(under, under),
    strip(upper, upper.slice(0, 5)),
  ].join('')
}
