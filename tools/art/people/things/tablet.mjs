// 笏: the ivory tablet of an audience, slightly bent, held upright in one hand.
import { area, line, smooth, wash } from '../../ink/brush.mjs'
import { INK } from '../../ink/colour.mjs'
import { fingers, sleeve } from './hand.mjs'

export default function tablet({ look }, { sleeve: colour, side = -1, ivory = '#e9dcbc' }) {
  const [x, y] = [300 + side * 128, 742]
  const p = (a, b) => [x + side * (a + b * 0.07 + (b / 180) ** 2 * 10), y + b]
  const left = [p(-15, 56), p(-16, -40), p(-18, -120), p(-17, -172)]
  const right = [p(17, 56), p(18, -40), p(20, -120), p(19, -168)]
  const plate = [...smooth(left, 6), p(-6, -181), p(10, -180), ...smooth(right, 6).reverse()]
  return [
    sleeve(x, y, side, colour),
    wash(4, area(plate.map(([a, b]) => [a + 5, b + 5]), '#0d0808', 0.45)),
    area(plate, ivory),
    wash(4, line(right.map(([a, b]) => [a - side * 4, b]), 11, '#a88a58', { press: 'even', alpha: 0.55 })),
    line(left.map(([a, b]) => [a + side * 8, b]), 1, '#b79c6c', { press: 'even', alpha: 0.6 }),
    line([...plate, plate[0]], 2.2, INK, { press: 'even', alpha: 0.8, steps: 0 }),
    fingers(x, y, side, look),
  ].join('')
}
