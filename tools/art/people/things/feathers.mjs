// 羽扇: white feathers on a short handle. Whoever plans other people's battles.
import { dot, line } from '../../ink/brush.mjs'
import { darker, GOLD } from '../../ink/colour.mjs'
import { feather } from '../badges/bird.mjs'
import { cloth } from '../cloth/silk.mjs'
import { held, place } from './held.mjs'
import { rod } from './rod.mjs'

/**
 * Fans nine feathers out from one root above the hand, then covers the root with the handle and a
 * gold boss. Each feather is built whole, with its dark tip, quill and barbs, before the next one,
 * so that a later feather hides part of an earlier one.
 */
export default async function feathers(scene, { side = -1, colour = '#efe8d8', tips = '#5a544c' }) {
  const { x, y } = place(scene, side)
  const [fx, fy] = [x - side * 4, y - 46]
  const out = []
  // From the outside to the middle, so that the longest feather, k = 0, lies on top.
  const order = [-4, 4, -3, 3, -2, 2, -1, 1, 0]
  for (const k of order) {
    const a = -Math.PI / 2 + side * 0.1 + k * 0.2
    // 142 for the middle feather, down to 90 for the outermost.
    const long = 142 - Math.abs(k) * 13
    const p = (r, turn = 0) => [fx + Math.cos(a + turn) * r, fy + Math.sin(a + turn) * r]
    out.push(feather([p(4), p(long * 0.5, k * 0.015), p(long)], 31, colour, '#6b6458'))
    out.push(feather([p(long * 0.72), p(long * 0.88), p(long * 1.0)], 17, tips, tips))
    out.push(line([p(6), p(long * 0.94)], 2, '#8a7c66', { press: 'out' }))
    // `r` is a share of the length: eight steps from 0.24 to 0.835, with a barb to each side,
    // slanting towards the tip.
    for (let r = 0.24; r < 0.9; r += 0.085) for (const s of [-1, 1]) out.push(line([p(long * r), p(long * (r + 0.07), s * 0.085)], 1.1, '#8a8272', { press: 'out', alpha: 0.5 }))
  }
  const handle = await rod([[fx, fy + 8], [fx + side * 2, y + 52]], [13, 11], cloth({ colour: '#6a3a22', gloss: 0.8 }))
  out.push(handle, dot(fx, fy, 13, darker(GOLD, 0.7)), dot(fx, fy, 11, GOLD), dot(fx, fy, 4, '#b23a2a'))
  return held(scene, { x, y, side, pose: 'grip' }, out.join(''))
}
