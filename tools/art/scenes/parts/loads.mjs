// What people carry. (x, y) is the shoulder, `s` the height of the person.
import { area, line } from '../../ink/brush.mjs'

const WOOD = '#3a2a1a'

/** A shoulder pole that bends under two baskets. */
export function baskets(x, y, s, { fill = '#5a4228' } = {}) {
  // y grows downwards: the middle lies 0.07 s above the shoulder and the ends 0.05 s below it,
  // which makes the bend.
  const out = [line([[x - s * 0.52, y + s * 0.05], [x, y - s * 0.07], [x + s * 0.52, y + s * 0.05]], s * 0.045, WOOD, { press: 'even' })]
  for (const side of [-1, 1]) {
    // The cords meet 0.28 s above the rim, at y + 0.04 s, close to the pole's end; move the pole
    // and this must follow.
    const [bx, by] = [x + side * s * 0.5, y + s * 0.32]
    const p = (a, b) => [bx + a * s, by + b * s]
    // Later strokes lie over earlier ones: the load comes before the basket, and the outline last.
    out.push(
      line([p(0, -0.28), p(-0.13, 0)], s * 0.014, WOOD, { press: 'even' }),
      line([p(0, -0.28), p(0.13, 0)], s * 0.014, WOOD, { press: 'even' }),
      area([p(-0.14, 0), p(-0.05, -0.08), p(0.06, -0.07), p(0.14, 0)], fill),
      area([p(-0.15, 0), p(0.15, 0), p(0.1, 0.16), p(-0.1, 0.16)], '#9a7a48'),
      line([p(-0.13, 0.06), p(0.13, 0.06)], s * 0.014, WOOD, { press: 'even', alpha: 0.6 }),
      line([p(-0.11, 0.11), p(0.11, 0.11)], s * 0.014, WOOD, { press: 'even', alpha: 0.6 }),
      line([p(-0.15, 0), p(-0.1, 0.16), p(0.1, 0.16), p(0.15, 0), p(-0.15, 0)], s * 0.018, '#211a18', { press: 'even', alpha: 0.7, steps: 0 }),
    )
  }
  return out.join('')
}
