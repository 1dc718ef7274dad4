// 忠静冠: what officials wear at home. Black gauze edged with gold thread, two lobes behind like little hills.
import { line } from '../../ink/brush.mjs'
import { GOLD } from '../../ink/colour.mjs'
import { soft } from '../cloth/soft.mjs'
import { stuff } from './silk.mjs'
import { cap, rimOf } from './wusha.mjs'

/**
 * With no `tall` given, the height is drawn from `chance` at the call. The same `tall` then goes
 * to the lobes, the ridges and the cap, so they stretch together.
 */
export default async function zhongjing({ head, chance }, { colour = '#1f1c20', trim = GOLD, tall = chance.between(0.99, 1.08) }) {
  const at = ([x, y, z]) => head.view.project([x, y, z]).slice(0, 2)
  const silk = stuff(colour, { gleam: 0.34, gauze: 0.15 })
  // The outline of the two lobes, at depth -42. Points higher than -100 are stretched by `tall`
  // and the ends at -60 stay put: at 1.05 the top goes from -198 to -207.9.
  const back = [[-104, -60], [-114, -130], [-106, -176], [-76, -196], [-40, -198], [0, -188], [40, -198], [76, -196], [106, -176], [114, -130], [104, -60]].map(([x, y]) => at([x, y * (y < -100 ? tall : 1), -42]))
  // The ridges draw together as they run up and back: the outer two stand 16 from the middle in
  // front and 11 at the top.
  const ridge = (k) => line([[k * 16, -106, 130], [k * 15, -142 * tall, 112], [k * 11, -164 * tall, 60]].map(at), 2.8, trim, { press: 'even', alpha: 0.9 })
  // In `behind`, `slice(1, 10)` drops the two lowest points, so the gold thread stops short of the
  // lobes' lower ends.
  return {
    behind: (await soft(back, silk, { round: 40, high: 22, ink: '#0d0a0a' })) + line(back.slice(1, 10), 3, trim, { press: 'even', alpha: 0.9 }),
    front: (await cap(head, { colour, tall, boxy: 0.4, tip: 0.13 })) + ridge(-1) + ridge(0) + ridge(1) + line(rimOf(head.view, -92, 119, 126), 2.6, trim, { press: 'even', alpha: 0.85 }),
  }
}
