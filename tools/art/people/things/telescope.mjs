// 千里镜: a brass tube from the West, three draws long.
import { cloth } from '../cloth/silk.mjs'
import { metal } from '../hats/silk.mjs'
import { held, place } from './held.mjs'
import { rod } from './rod.mjs'

/**
 * Paints the tube from its narrow upper draw to the wide leather one, so each wider part overlaps
 * the thinner by a few units. The brass bands come last and cover the joints: the one from 92 to
 * 102 hides the leather's end at 100.
 */
export default async function telescope(scene, { side = -1, leather = '#5a2f22' }) {
  const { x, y } = place(scene, side)
  const at = (t) => [x + side * 6 - side * t * 0.24, y + 50 - t]
  const brass = metal('#c39a4a')
  const parts = [
    await rod([at(150), at(206)], 21, brass, { ink: '#3a2612' }),
    await rod([at(92), at(156)], 26, brass, { ink: '#3a2612' }),
    await rod([at(-8), at(100)], 31, cloth({ colour: leather, gloss: 0.7 })),
    ...(await Promise.all([[-10, 4, 36], [92, 102, 35], [150, 158, 29], [200, 214, 26]].map(([a, b, w]) => rod([at(a), at(b)], w, brass, { ink: '#3a2612' })))),
  ]
  return held(scene, { x, y, side, pose: 'grip' }, parts.join(''))
}
