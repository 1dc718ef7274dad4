// A banner on its pole. `wind` 1 blows to the right, -1 to the left.
import { blob, line } from '../../ink/brush.mjs'
import { CINNABAR, darker, INK } from '../../ink/colour.mjs'

export function flag(x, y, s, { colour = CINNABAR, wind = 1 } = {}) {
  // `a` and `b` are in units of `s` from the foot of the pole, with `b` counted upwards. `wind`
  // multiplies only `a`, so -1 mirrors the cloth and its folds while the pole, at `a` 0, stays
  // put.
  const p = (a, b) => [x + wind * a * s, y - b * s]
  const cloth = [p(0, 1.45), p(0.25, 1.4), p(0.5, 1.47), p(0.74, 1.4), p(0.68, 1.12), p(0.75, 0.9), p(0.48, 0.98), p(0.25, 0.9), p(0, 0.95)]
  return [
    line([p(0, 0), p(0, 1.55)], Math.max(1.6, s * 0.04), INK, { press: 'even' }),
    blob(cloth, colour),
    line([p(0.26, 1.36), p(0.32, 1.14), p(0.26, 0.95)], s * 0.06, darker(colour, 0.5), { alpha: 0.5 }),
    line([p(0.52, 1.42), p(0.5, 1.2), p(0.5, 1.0)], s * 0.05, darker(colour, 0.5), { alpha: 0.4 }),
    line([...cloth, cloth[0]], Math.max(1, s * 0.022), INK, { press: 'even', alpha: 0.7 }),
  ].join('')
}
