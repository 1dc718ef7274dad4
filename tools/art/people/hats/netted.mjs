// 䯼髻: married women of rank hide their knot under a cone of black net, and stick gold round it: a ridge of flowers over
// the forehead, a phoenix above it, clouds at the temples.
import { solid } from '../../form/solid.mjs'
import { line } from '../../ink/brush.mjs'
import { painted } from '../canvas.mjs'
import { dressed, headOfHair } from '../head/women-hair.mjs'
import { browband } from './browband.mjs'
import { earrings, gem, jewels, PIECES } from './jewels.mjs'
import { stuff } from './silk.mjs'

/**
 * @param {object} how
 * @param {boolean} [how.gold] 金丝䯼髻: the cone itself is woven of gold wire
 * @param {object} [how.band] a band over the forehead, see browband.mjs
 */
export default async function netted({ head, look, f, chance }, { gold = false, stone = '#b8372a', tall = 1, ears = 'gourd', band, jewels: worn = [], kind, ...own }) {
  const hair = headOfHair(head, f, { lift: 2, puff: 8, ...own })
  const { nape, front } = await dressed(head, f, look, chance, hair)
  const foot = -142
  const high = 84 * tall
  const cone = solid(head.view, [[1, 0.05], [0.97, 0.28], [0.8, 0.5], [0.5, 0.72], [0.2, 0.92], [0, 1]].map(([t, w]) => ({ y: foot - high * t, w: 72 * w, d: 74 * w, z: -14 })))
  const at = (angle, t, out = 1.02) => {
    const y = foot - high * t
    const w = cone.width(y) * out
    return head.view.project([Math.sin(angle) * w, y, Math.cos(angle) * w - 14]).slice(0, 2)
  }
  const wire = gold ? '#f0d28a' : '#7d7468'
  const net = []
  for (let i = -9; i <= 9; i++) for (const lean of [-0.9, 0.9]) {
    const a = i * 0.2 - head.view.yaw
    net.push(line([0, 0.25, 0.5, 0.75, 0.95].map((t) => at(Math.max(-1.5, Math.min(1.5, a + lean * t + head.view.yaw)) - head.view.yaw, t, 1)), 1.1, wire, { press: 'even', alpha: gold ? 0.7 : 0.35 }))
  }
  const ridge = [-1.05, -0.7, -0.35, 0, 0.35, 0.7, 1.05].map((a) => {
    const [x, y] = hair.at(Math.sin(a) * 84, -146 + Math.abs(a) * 12, 8)
    return PIECES.chrysanthemum({ x, y, r: 12 + 6 * Math.cos(a), colour: '#e0b45a' }) + gem(x, y, 3.2 + 1.6 * Math.cos(a), a ? '#2c6f86' : stone)
  })
  const [px, py] = at(0, 0.36, 1.1)
  return {
    nape: nape + earrings(head, f, ears),
    front: [front, await painted(cone, stuff(gold ? '#b98a3a' : '#241e20', { gleam: gold ? 0.4 : 0.14 }), { width: 2.2, ink: gold ? '#5a3a14' : '#0d0909' }), ...net, PIECES.kingfisher({ x: px - 3, y: py, r: 17, side: 1, colour: stone }), ...ridge, band ? await browband(head, hair, chance, band) : '', jewels(head, hair, worn)].join(''),
    shade: band ? -104 : -140,
  }
}
