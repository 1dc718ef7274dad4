// 笔: a writing brush, upright in three fingers, its tip wet.
import { line } from '../../ink/brush.mjs'
import { cloth } from '../cloth/silk.mjs'
import { held, place } from './held.mjs'
import { rod } from './rod.mjs'

/**
 * Places every part by its distance `t` along one slanting axis through the fingers. Positive `t`
 * goes up the shaft, negative goes down to the hair.
 */
export default async function brush(scene, { side = -1, colour = '#b08a52' }) {
  const { x, y: low } = place(scene, side)
  const y = low - 22
  const [px, py] = [x - side * 11, y + 8]
  // The shaft leans inwards by 0.14 for each unit of height, so its top at 140 stands about 20
  // nearer the chest.
  const at = (t) => [px - side * t * 0.14, py - t]
  // The hair starts at -32, above the shaft's end at -34, and is drawn last to hide the joint. Its
  // widths swell to 15, then run out to a point.
  const drawn = [
    await rod([at(-34), at(140)], 11, cloth({ colour, gloss: 0.8 })),
    line([at(126), at(138)], 12, '#efe6cf', { press: 'even' }),
    line([at(140), at(150)], 3, '#b23a2a', { press: 'even' }),
    await rod([at(-32), at(-46), at(-60), at(-70)], [11, 15, 9, 1.5], cloth({ colour: '#3a3230', gloss: 0.3 }), { ink: '#17110f' }),
  ].join('')
  return held(scene, { x, y, side, pose: 'write' }, drawn)
}
