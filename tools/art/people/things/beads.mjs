// 念珠: a rosary, told with the thumb.
import { dot, line } from '../../ink/brush.mjs'
import { darker, lighter } from '../../ink/colour.mjs'
import { held, place } from './held.mjs'

/**
 * Hangs two strings of beads over the hand. The far one goes to `held` as the thing and lies
 * behind the fingers; the near one goes with its cross or tassel as what lies before them, so the
 * rosary seems to pass round the hand.
 */
export default async function beads(scene, { side = -1, colour = '#7a4426', tassel = '#b23a2a', cross = false }) {
  const { x, y: low } = place(scene, side)
  const y = low - 44
  const bead = ([a, b], r = 6.6, c = colour) => dot(a, b, r + 1.4, darker(c, 0.75)) + dot(a, b, r, c) + dot(a - r * 0.3, b - r * 0.35, r * 0.3, lighter(c, 0.7))
  // `t` runs from 0 to 1 inclusive, so `count` must be at least 2, or it divides by zero. The
  // power 0.7 makes the curve fall steeply at both ends and hang fuller.
  const loop = (from, to, drop, count) => Array.from({ length: count }, (_, i) => {
    const t = i / (count - 1)
    return [x - side * (from + (to - from) * t), y - 6 + Math.sin(t * Math.PI) ** 0.7 * drop + t * 8]
  })
  const far = loop(-4, 30, 88, 17).map((q) => bead(q)).join('')
  const near = loop(2, 36, 70, 14).map((q, i) => bead(q, i === 7 ? 8.6 : 6.6, i === 7 ? '#d8b25a' : colour)).join('')
  // The gold bead has t = 7/13 and lies near y + 68. With its rim it is 10 in radius, so the
  // pendant starts just at its lower edge.
  const [tx, ty] = [x - side * 14, y + 78]
  const end = cross
    ? line([[tx, ty], [tx, ty + 40]], 8, '#3a2612', { press: 'even', shake: 0 }) + line([[tx - 12, ty + 13], [tx + 12, ty + 13]], 8, '#3a2612', { press: 'even', shake: 0 }) + line([[tx, ty + 1], [tx, ty + 39]], 5, '#d8b25a', { press: 'even', shake: 0 }) + line([[tx - 11, ty + 13], [tx + 11, ty + 13]], 5, '#d8b25a', { press: 'even', shake: 0 })
    : Array.from({ length: 16 }, (_, i) => line([[tx, ty], [tx + (i - 8) * 0.9, ty + 34]], 2, i % 2 ? tassel : darker(tassel, 0.3), { press: 'both', shake: 0 })).join('')
  return held(scene, { x, y, side, pose: 'offer' }, far, near + end)
}
