// 笏: the ivory tablet of an audience, slightly bent, held upright in one hand.
import { line, smooth } from '../../ink/brush.mjs'
import { cloth } from '../cloth/silk.mjs'
import { soft } from '../cloth/soft.mjs'
import { held, place } from './held.mjs'

export default async function tablet(scene, { side = -1, ivory = '#e6d6b0' }) {
  const { x, y } = place(scene, side)
  // A slant plus a squared term makes the bend: at b = -90 the shift is -5.4 + 2.5 = -2.9, at b =
  // 60 it is 3.6 + 1.1 = 4.7.
  const p = (a, b) => [x - side * 8 + side * (a + b * 0.06 + (b / 180) ** 2 * 10), y + b]
  const left = [p(-16, 60), p(-17, -40), p(-19, -120), p(-18, -168)]
  const right = [p(16, 60), p(17, -40), p(19, -120), p(18, -164)]
  // Both edges are listed from foot to top; the right one is reversed so the outline comes back
  // down without crossing itself.
  const plate = [...smooth(left, 6), p(-12, -178), p(8, -179), ...smooth(right, 6).reverse()]
  const drawn = (await soft(plate, cloth({ colour: ivory, gloss: 0.8 }), { round: 9, high: 5, lean: [0.12, -0.1], steps: 0, ink: '#5a4326', width: 1.8 })) + line(left.map(([a, b]) => [a + side * 9, b + 6]), 1.2, '#b08f58', { alpha: 0.5 })
  return held(scene, { x, y, side, pose: 'grip' }, drawn)
}
