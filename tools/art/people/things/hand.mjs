// A hand closed round something upright, as the portraits show it: small, calm, four fingers one above the other.
import { area, blob, line, smooth, wash } from '../../ink/brush.mjs'
import { darker, INK, lighter, mix } from '../../ink/colour.mjs'

/** The sleeve comes from below and the side. `side` -1: his right hand, on our left. (x, y) is the middle of the fist. */
export function sleeve(x, y, side, colour, lining = '#eae2d0') {
  const p = (a, b) => [x + side * a, y + b]
  const cuff = [p(-30, 12), p(-2, 44), p(34, 40), p(52, 10), p(46, -22), p(20, -30), p(-8, -18)]
  const cloth = [p(58, -46), p(70, -20), p(66, 26), p(30, 60), p(-22, 44), p(-44, 70), p(-60, 130), p(136, 130), p(140, 30), p(124, -34), p(96, -60)]
  return [
    wash(4, blob(cloth.map(([a, b]) => [a - side * 14, b + 2]), '#0d0808', 0.5)), // inwards: outside the body there is no ground to darken
    blob(cuff, lining),
    wash(4, blob([p(-10, 16), p(20, 30), p(40, 4), p(16, -14)], darker(lining, 0.7), 0.7)),
    blob(cloth, colour),
    wash(7, line([p(96, -40), p(110, 20), p(84, 100)], 26, darker(colour, 0.6), { alpha: 0.5 }), line([p(74, -30), p(82, 20), p(50, 70)], 12, lighter(colour, 0.35), { alpha: 0.35 })),
    line([p(58, -46), p(70, -20), p(66, 26), p(30, 60), p(-22, 44), p(-44, 70), p(-60, 130)], 2.8, INK, { press: 'even', alpha: 0.85 }),
    line([p(58, -46), p(78, -58), p(96, -60), p(124, -34)], 2.4, INK, { press: 'out', alpha: 0.7 }),
    line([p(74, 8), p(104, 40), p(112, 110)], 2.4, INK, { press: 'nail', alpha: 0.6 }),
    line([p(44, 62), p(62, 84), p(64, 130)], 2.2, INK, { press: 'nail', alpha: 0.55 }),
  ].join('')
}

/** Only the fingers and the thumb: draw the thing between `sleeve` and this. */
export function fingers(x, y, side, look) {
  const out = []
  const p = (a, b) => [x + side * a, y + b]
  const flesh = mix(look.skin, '#d98a68', 0.12)
  const back = [p(40, -26), p(14, -34), p(-8, -30), p(-20, -12), p(-18, 24), p(2, 34), p(34, 30), p(48, 6)]
  out.push(blob(back, flesh), wash(4, blob([p(40, -10), p(24, 4), p(28, 28), p(46, 14)], look.shade, 0.5)))
  for (let i = 3; i >= 0; i--) {
    const y0 = -25 + i * 15.5
    const reach = [23, 26, 24, 18][i]
    const finger = [p(8, y0 - 7), p(-reach + 4, y0 - 7.5), p(-reach - 4, y0), p(-reach + 4, y0 + 7.5), p(8, y0 + 8), p(16, y0)]
    out.push(area(smooth(finger, 6, true), flesh), wash(2, line([p(10, y0 + 6), p(-reach + 4, y0 + 6)], 4, look.shade, { alpha: 0.6 })))
    out.push(line([p(15, y0 - 5), p(4, y0 - 7.5), p(-reach + 4, y0 - 7.5), p(-reach - 4, y0), p(-reach + 4, y0 + 7.5), p(10, y0 + 8)], 1.8, look.line, { press: 'even', alpha: 0.85 }))
    out.push(line([p(-reach + 1, y0 - 4.5), p(-reach - 1.5, y0), p(-reach + 1, y0 + 4)], 1.2, look.line, { alpha: 0.5 }))
  }
  const thumb = [p(30, -24), p(14, -40), p(-6, -50), p(-15, -46), p(-12, -37), p(4, -28), p(14, -16)]
  out.push(blob(thumb, flesh), wash(2, line([p(18, -24), p(0, -34), p(-10, -41)], 4, look.shade, { alpha: 0.4 })), line([...thumb], 1.9, look.line, { press: 'even', alpha: 0.85 }))
  out.push(line([p(48, 6), p(40, -26), p(30, -24)], 1.9, look.line, { alpha: 0.7 }))
  return out.join('')
}
