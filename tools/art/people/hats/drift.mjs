// 飘飘巾: the elegant scholar's cap of the last Ming years. Two slopes like a roof, which sway as he walks.
import { line } from '../../ink/brush.mjs'
import { lighter } from '../../ink/colour.mjs'
import { tipped } from '../canvas.mjs'
import { soft } from '../cloth/soft.mjs'
import { stuff } from './silk.mjs'
import { cap } from './wusha.mjs'

export default async function drift({ head, chance }, { colour = '#2a2c33', tall = chance.between(0.95, 1.1), trim = '#c9bfa6' }) {
  const view = tipped(head.view, 0.12)
  // Only points above -130 are stretched, so tall lifts the ridge, at 1.1 from -222 to -244, while
  // the hem stays where it meets the brow.
  const at = ([x, y, z]) => view.project([x, y * (y < -130 ? tall : 1), z]).slice(0, 2)
  const silk = stuff(colour, { gleam: 0.3, gauze: 0.14 })
  const back = [[-124, -96, -30], [-128, -170, -40], [-108, -206, -30], [0, -222, -20], [108, -206, -30], [128, -170, -40], [124, -96, -30]].map(at)
  // Points 6 to 9 and 0 are the front hem, and the trim below picks them by index; a point put in
  // between would send it astray. The lean of -0.34 tips the slope up to the light, from 0.857 to
  // about 0.95 where it is flat.
  const roof = [[-132, -116, 70], [-122, -180, 20], [-96, -212, 0], [0, -222, 0], [96, -212, 0], [122, -180, 20], [132, -116, 70], [66, -124, 126], [0, -126, 134], [-66, -124, 126]].map(at)
  return {
    behind: await soft(back, silk, { round: 30, high: 12 }),
    front: [
      await cap(head, { colour, tall: 0.98, boxy: 0.8, tip: 0.12 }),
      await soft(roof, silk, { round: 34, high: 10, lean: [0, -0.34] }),
      line([roof[0], roof[9], roof[8], roof[7], roof[6]], 2, lighter(trim, 0.1), { press: 'even', alpha: 0.75 }),
    ].join(''),
  }
}
