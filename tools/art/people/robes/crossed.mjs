// 交领: the wearer's left side lies over his right, so the edges read as the letter y. Never mirror a body.
import { area, line, smooth, wash, within } from '../../ink/brush.mjs'
import { darker, INK } from '../../ink/colour.mjs'
import { painted } from '../canvas.mjs'
import { cloth, folds } from './body.mjs'
import { neck, shirtCollar } from './neck.mjs'

export default async function crossed({ body, look, width, id }, silk) {
  const { colour, trim = '#e6ddca', pattern, thread, strength, shirt = '#eae2d0' } = silk
  const on = (points) => points.map(([x, y]) => body.at(x, y, 2).slice(0, 2))
  const side = (s) => [[s * (width + 8), -30], [s * (width + 8), -8], [s * (width - 4), 18]]
  const over = [...on([...side(1), [width - 34, 52], [-6, 100], [-44, 160], [-78, 250]])]
  const under = [...on([...side(-1), [-width + 30, 52], [4, 92]])]
  const nape = on([[-width - 8, -30]])[0]
  const opening = [...smooth(under, 5), ...smooth(over.slice(0, 5), 5).reverse(), [over[0][0] + 8, over[0][1] - 190], [nape[0] - 8, nape[1] - 190]]
  const strip = (points) =>
    wash(4, line(points.map(([x, y]) => [x, y + 7]), 30, '#160d0b', { press: 'even', alpha: 0.4, shake: 0 })) +
    line(points, 31, INK, { press: 'even', alpha: 0.8, shake: 0.06 }) +
    line(points, 27, trim, { press: 'even', shake: 0 }) +
    wash(2, line(points.map(([x, y]) => [x + 2, y + 7]), 7, darker(trim, 0.5), { alpha: 0.4 }))
  return [
    await painted(body, cloth({ colour, pattern, thread, strength })),
    folds(body, id, colour),
    within(opening, area([...under, ...over.slice(0, 5).reverse()], darker(shirt, 0.3)), await neck(body, look, width), shirtCollar(body, width, shirt, 62)),
    strip(under),
    strip(over),
  ].join('')
}
