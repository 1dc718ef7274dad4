// 鸟铳: a matchlock, its barrel over the shoulder, the match burning.
import { dot, line, wash } from '../../ink/brush.mjs'
import { cloth } from '../cloth/silk.mjs'
import { soft } from '../cloth/soft.mjs'
import { metal } from '../hats/silk.mjs'
import { elbow, held, place } from './held.mjs'
import { rod } from './rod.mjs'

/**
 * Builds the gun from the back forward: barrel, stock, bands, muzzle, lock, and last the match if
 * it burns. The stock ends at 330 and the barrel at 470, so the upper part stays bare iron.
 */
export default async function musket(scene, { side = -1, wood = '#6a3a22', burning = true }) {
  const { x: near, y } = place(scene, side)
  // Multiplying by `side` turns both limits into outward distances, so one `min` serves left and
  // right. With side -1, near -100 and elbow -150 it takes 90 of 136 and 90, giving x = -90.
  const x = side * Math.min(side * near + 36, side * elbow(scene, side) - 60)
  // `t` climbs from 60 below the hand and drifts outward by 0.13 a unit; `u` shifts across the
  // barrel.
  const at = (t, u = 0) => [x + side * t * 0.13 + side * u, y + 60 - t]
  const iron = metal('#6f6e6a')
  const parts = [
    await rod([at(40, -3), at(470, -3)], [15, 11], iron),
    await soft([at(-40, 12), at(60, 12), at(110, 8), at(330, 5), at(330, -1), at(110, -6), at(60, -14), at(-40, -22)], cloth({ colour: wood, gloss: 0.8 }), { round: 12, high: 9, steps: 3 }),
    ...(await Promise.all([150, 230, 310].map((t) => rod([at(t, 1), at(t + 9, 1)], 18, metal('#c39a4a'), { ink: '#3a2612', width: 1.4 })))),
    await rod([at(456, -3), at(472, -3)], 15, iron),
    line([at(118, -8), at(138, -22), at(150, -16)], 6, '#3a2612', { press: 'even' }),
    line([at(118, -8), at(138, -22), at(150, -16)], 3.6, '#c39a4a', { press: 'even' }),
  ]
  if (burning) parts.push(line([at(150, -16), at(140, -34), at(100, -38), at(70, -30)], 3, '#d8c8a4', { press: 'even' }), wash(4, dot(...at(152, -15), 8, '#e8642a', 0.8)), dot(...at(152, -15), 3, '#ffd98a'))
  return held(scene, { x, y, side, pose: 'grip' }, parts.join(''))
}
