// 莲花冠: a Taoist's small crown over the knot of hair.
import { dot, line } from '../../ink/brush.mjs'
import { GOLD } from '../../ink/colour.mjs'
import { soft } from '../cloth/soft.mjs'
import { metal } from './silk.mjs'
import topknot from './topknot.mjs'

/**
 * Sets five petals, a pin and a red bead over the hair that `topknot` draws, keeping only the
 * `front` of it. Joining order is depth: the petals hide the middle of the pin.
 */
export default async function lotus(scene, { colour = '#b89a5a' }) {
  const { head } = scene
  const at = ([x, y, z]) => head.view.project([x, y, z]).slice(0, 2)
  const hair = await topknot(scene, { bound: 'none', net: false, size: 0.9 })
  const gold = metal(colour)
  const petals = []
  for (const [x, z] of [[-34, 0], [34, 0], [-19, 16], [19, 16], [0, 24]]) {
    const petal = [[x * 0.7, -164, z], [x - 15, -186, z], [x * 1.12, -220, z * 0.6], [x + 15, -186, z]].map(at)
    petals.push(await soft(petal, gold, { round: 10, high: 7, ink: '#4a3014', width: 1.8 }))
  }
  // Stroked twice below, 6 wide in brown and 4 in gold, which leaves a dark rim of 1 on either
  // side.
  const pin = [at([-66, -180, 0]), at([66, -186, 0])]
  return { front: hair.front + line(pin, 6, '#2a1a10', { press: 'even' }) + line(pin, 4, GOLD, { press: 'even' }) + petals.join('') + dot(...at([0, -186, 34]), 4, '#b23a2a'), shade: -110 }
}
