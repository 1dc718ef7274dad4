// 箫: an upright bamboo flute with its tassel.
import { dot, line } from '../../ink/brush.mjs'
import { cloth } from '../cloth/silk.mjs'
import { held, place } from './held.mjs'
import { rod } from './rod.mjs'

/**
 * Strings bamboo, joints and finger holes along one slanting axis, where `t` is the height above
 * the lower end, then adds the tassel. The hand closes round the flute at about t = 56.
 */
export default async function flute(scene, { side = -1, bamboo = '#8a5a30', tassel = '#b23a2a' }) {
  const { x, y } = place(scene, side)
  // The flute leans inwards by 0.2 for each unit of height, so its top at 226 is 45 nearer the
  // chest than its foot.
  const at = (t) => [x + side * 2 - side * t * 0.2, y + 56 - t]
  const [tx, ty] = at(78)
  const drawn = [
    await rod([at(0), at(226)], 17, cloth({ colour: bamboo, gloss: 0.9 })),
    ...[60, 128, 190].map((t) => line([[at(t)[0] - 9, at(t)[1] - side * 2], [at(t)[0] + 9, at(t)[1] + side * 2]], 3, '#3a2414', { press: 'even' })),
    ...[112, 140, 154, 172].map((t) => dot(...at(t), 3.4, '#1c110b')),
    ...[0, 1, 2, 3, 4, 5].map((i) => line([[tx + side * 9, ty], [tx + side * (22 + i), ty + 20], [tx + side * (19 + i * 2), ty + 64]], 2.2, tassel, { press: 'both' })),
  ].join('')
  return held(scene, { x, y, side, pose: 'grip' }, drawn)
}
