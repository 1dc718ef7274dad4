// 拂尘: white horsehair on a lacquered handle. Eunuchs who wait on the emperor, and Taoists.
import { line } from '../../ink/brush.mjs'
import { GOLD, lighter } from '../../ink/colour.mjs'
import { cloth } from '../cloth/silk.mjs'
import { metal } from '../hats/silk.mjs'
import { held, place } from './held.mjs'
import { rod } from './rod.mjs'

/**
 * Hangs 210 hairs from the handle's upper end, between two layers: the handle lies beneath them,
 * and the gold collar is painted last to hide the point where they all start.
 */
export default async function whisk(scene, { side = -1, handle = '#7a2418', hair = '#e6dfd0' }) {
  const { chance } = scene
  const { x, y } = place(scene, side)
  const top = [x - side * 18, y - 132]
  const hairs = []
  for (let i = 0; i < 210; i++) {
    // One `a` steers a hair's whole path, so it keeps its place in the lock while it rises 30,
    // swings outward and falls.
    const a = chance.near(1)
    const out = side * (52 + a * 20)
    const long = 150 + chance.near(34)
    // `hair` stands twice in the list and so is picked twice as often as each other shade.
    hairs.push(line([top, [top[0] + out * 0.42, top[1] - 30 + a * 9], [top[0] + out * 0.92, top[1] + 8 + a * 8], [top[0] + out * 1.16, top[1] + long * 0.6], [top[0] + out * 1.1 + a * 5, top[1] + long]], 2.1, chance.pick([hair, hair, lighter(hair, 0.4), '#b9b0a0', '#8f8676']), { press: 'both', alpha: 0.85, shake: 0, steps: 4 }))
  }
  const drawn = [await rod([[x + side * 4, y + 62], top], [12, 14], cloth({ colour: handle, gloss: 1 })), ...hairs, await rod([[top[0] + side * 2, top[1] + 14], [top[0] - side * 1, top[1] - 6]], 20, metal(GOLD), { ink: '#3a2612' })].join('')
  return held(scene, { x, y, side, pose: 'grip' }, drawn)
}
