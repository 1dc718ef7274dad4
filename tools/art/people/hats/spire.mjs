// The crown of Burma's kings: gold tiers that end in a spire, wings at the ears.
import { solid } from '../../form/solid.mjs'
import { dot, line } from '../../ink/brush.mjs'
import { GOLD } from '../../ink/colour.mjs'
import { painted, tipped } from '../canvas.mjs'
import { soft } from '../cloth/soft.mjs'
import { metal } from './silk.mjs'

/**
 * Every point goes through one tipped view, so tower, bands, gems and wings lean together. The
 * pieces are joined in the order they are pushed, which is why each soft() is awaited in turn.
 */
export default async function spire({ head }, { gem = '#b23a2a' }) {
  const view = tipped(head.view, 0.1)
  const at = ([x, y, z]) => view.project([x, y, z]).slice(0, 2)
  const gold = metal('#cfa042')
  // Pairs of a level and a half width, from tip to brim; up is negative. Each tier swells fast and
  // then draws in a little, as from 42 at -214 to 38 at -196.
  const rings = [[-292, 3], [-262, 7], [-236, 13], [-232, 24], [-218, 22], [-214, 42], [-196, 38], [-192, 66], [-170, 62], [-166, 92], [-140, 90], [-136, 112], [-66, 118]]
  const tower = solid(view, rings.map(([y, w]) => ({ y, w, d: w * 1.07 })))
  const parts = [await painted(tower, gold, { ink: '#4a3014', width: 2 })]
  // Bands run from -1.4 to 1.4 radians round the front, with the tower's own 1.07 depth ratio, so
  // they hug the tiers.
  for (const [y, w] of [[-194, 66], [-168, 92], [-138, 112], [-100, 115], [-70, 118]]) {
    parts.push(line(Array.from({ length: 13 }, (_, i) => at([Math.sin(-1.4 + i * 0.2333) * w, y, Math.cos(-1.4 + i * 0.2333) * w * 1.07])), 2.6, '#6d4a1c', { press: 'even' }))
  }
  // Nine stones; the even steps, the middle one among them, take `gem` and the odd ones green.
  for (let i = -4; i <= 4; i++) {
    const a = i * 0.32
    const [x, y] = at([Math.sin(a) * 117, -84, Math.cos(a) * 126])
    parts.push(dot(x, y, 7, '#4a3014'), dot(x, y, 5.4, i % 2 ? '#3f7a5c' : gem), dot(x - 1.6, y - 1.8, 1.5, '#ffffff', 0.7))
    const leaf = [[Math.sin(a - 0.13) * 115, -106, Math.cos(a - 0.13) * 123], [Math.sin(a) * 112, -142, Math.cos(a) * 120], [Math.sin(a + 0.13) * 115, -106, Math.cos(a + 0.13) * 123]].map(at)
    parts.push(await soft(leaf, gold, { round: 8, high: 5, ink: '#4a3014', width: 1.6, steps: 0 }))
  }
  // Only x is mirrored, so both wings keep the same height and depth.
  for (const side of [-1, 1]) {
    const wing = [[110, -70, 30], [132, -110, 10], [158, -142, 0], [150, -90, 0], [146, -30, 0], [132, 26, 10], [116, 40, 24], [116, -10, 34]].map(([x, y, z]) => at([side * x, y, z]))
    parts.push(await soft(wing, gold, { round: 12, high: 8, ink: '#4a3014', width: 2 }))
  }
  parts.push(dot(...at([0, -294, 0]), 4, '#f6e0a4'), dot(...at([0, -120, 118]), 3, GOLD))
  return { front: parts.join('') }
}
