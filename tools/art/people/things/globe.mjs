// 浑仪: a small armillary sphere: rings for the sky, a ball for the earth.
import { line } from '../../ink/brush.mjs'
import { darker, GOLD, lighter } from '../../ink/colour.mjs'
import { cloth } from '../cloth/silk.mjs'
import { soft } from '../cloth/soft.mjs'
import { metal } from '../hats/silk.mjs'
import { held, place } from './held.mjs'
import { rod } from './rod.mjs'

/**
 * Builds the sphere in depth: handle, far halves of three tilted rings, the ball, its patch of
 * land, the near halves, and last the upright outer ring. Splitting the rings is what lets them
 * pass round the ball.
 */
export default async function globe(scene, { side = -1 }) {
  const { x, y } = place(scene, side)
  const [cx, cy, r] = [x - side * 2, y - 112, 60]
  const circle = (radius) => Array.from({ length: 16 }, (_, i) => [cx + Math.cos(i * 0.3927) * radius, cy + Math.sin(i * 0.3927) * radius])
  // `squash` flattens the circle before `turn` rotates it: 0.3 leaves a ring 60 by 18, whose near
  // half crosses the ball of radius 19.
  const ring = (squash, turn, width) => {
    // 33 points, the last one back at the first, so that the ring closes.
    const points = Array.from({ length: 33 }, (_, i) => {
      const a = (i / 32) * Math.PI * 2
      const [u, v] = [Math.cos(a) * r, Math.sin(a) * r * squash]
      return [cx + u * Math.cos(turn) - v * Math.sin(turn), cy + u * Math.sin(turn) + v * Math.cos(turn)]
    })
    const draw = (list) => line(list, width + 2.6, '#3a2612', { press: 'even', shake: 0, steps: 0 }) + line(list, width, GOLD, { press: 'even', shake: 0, steps: 0 }) + line(list.map(([a, b]) => [a - 0.8, b - 0.8]), 1.2, lighter(GOLD, 0.6), { press: 'even', alpha: 0.7, steps: 0 })
    // The far half comes first, the upper one before turning. Both halves contain point 16 and so
    // meet without a gap.
    return [draw(points.slice(16)), draw(points.slice(0, 17))]
  }
  const rings = [ring(0.3, -0.4, 5), ring(0.34, 0.5, 4.4), ring(0.24, 1.45, 4.4)]
  const drawn = [
    await rod([[cx, cy + r], [x + side * 2, y + 54]], [11, 13], metal(GOLD), { ink: '#3a2612' }),
    ...rings.map(([far]) => far),
    await soft(circle(19), cloth({ colour: '#3f6a7c', gloss: 0.7 }), { round: 19, high: 15 }),
    line([[cx - 9, cy - 6], [cx + 1, cy - 10], [cx + 7, cy - 2], [cx - 2, cy + 6]], 6, '#c9a66a', { alpha: 0.85 }),
    ...rings.map(([, near]) => near),
    ring(1, 0, 6).join(''),
    line([[cx - 18, cy + r + 4], [cx, cy + r + 12], [cx + 18, cy + r + 4]], 7, darker(GOLD, 0.3), { press: 'both' }),
  ].join('')
  return held(scene, { x, y, side, pose: 'grip' }, drawn)
}
