// 书: a thread-bound book in blue covers with its white title slip, the thumb on it.
import { line } from '../../ink/brush.mjs'
import { cloth } from '../cloth/silk.mjs'
import { soft } from '../cloth/soft.mjs'
import { held, place } from './held.mjs'

/**
 * Lays out a closed book flat, then mirrors and turns it with `p`, so that the two sides are
 * mirror images. The pages go down first, the cover over them, then slip, strokes and thread. The
 * hand is set at the lower outer corner, where the carrying thumb comes to lie on the cover.
 */
export default async function book(scene, { side = -1, cover = '#2f4a6a', slip = '#efe6cf' }) {
  const { x, y } = place(scene, side)
  const tilt = side * 0.17
  const [cx, cy] = [x + side * 6, y - 62]
  // `a` is mirrored by `side` before the turn. As the tilt changes sign too, the outer edge, where
  // the thread runs, sinks on both sides alike.
  const p = ([a, b]) => [cx + side * a * Math.cos(tilt) * 1 - b * Math.sin(tilt), cy + side * a * Math.sin(tilt) + b * Math.cos(tilt)]
  const block = [[-52, -78], [48, -78], [50, 76], [-50, 76]].map(p)
  // The pages are the cover's shape moved 6 inwards and 8 down, so a strip of paper stays visible
  // along those two edges.
  const pages = [[-58, -72], [46, -72], [48, 84], [-56, 84]].map(p)
  const title = [[-44, -70], [-26, -70], [-26, 18], [-44, 18]].map(p)
  // Four groups of three strokes, 18 apart. They run from b = -65 to 1 and so stay on the slip,
  // which reaches from -70 to 18.
  const strokes = [-60, -42, -24, -6].flatMap((b) => [line([[-41, b], [-29, b - 1]].map(p), 2.6, '#2a2220', { press: 'even' }), line([[-35, b - 5], [-36, b + 7]].map(p), 2.8, '#2a2220', { press: 'both' }), line([[-40, b + 7], [-30, b + 6]].map(p), 2.2, '#2a2220', { press: 'both' })])
  const thread = [line([[38, -78], [40, 76]].map(p), 1.8, '#e9dfc6', { press: 'even' }), ...[-62, -20, 20, 60].map((b) => line([[38, b], [50, b]].map(p), 1.8, '#e9dfc6', { press: 'even' }))]
  const drawn = [
    await soft(pages, cloth({ colour: '#e2d6b8', gloss: 0 }), { round: 4, high: 2, steps: 0, ink: '#5a4a36', width: 1.8 }),
    ...[0, 1, 2].map((i) => line([[-56 + i * 1.4, 82 - i * 2.4], [48, 82 - i * 2.4]].map(p), 1, '#8a7a5c', { press: 'even', alpha: 0.7 })),
    await soft(block, cloth({ colour: cover, gloss: 0.3, pattern: 'homespun', thread: '#9ab0c4', strength: 0.1 }), { round: 8, high: 3, lean: [0.05, -0.08], steps: 0, width: 2 }),
    await soft(title, cloth({ colour: slip, gloss: 0 }), { round: 2, high: 0.5, steps: 0, ink: '#5a4a36', width: 1.4 }),
    ...strokes,
    ...thread,
  ].join('')
  return held(scene, { x: x + side * 32, y: y + 12, side, pose: 'carry' }, drawn)
}
