// 杖: a staff of old wood, taller than the shoulder. Travellers, old men, monks with rings on it.
import { dot, line } from '../../ink/brush.mjs'
import { darker, GOLD } from '../../ink/colour.mjs'
import { cloth } from '../cloth/silk.mjs'
import { elbow, held, place } from './held.mjs'
import { rod } from './rod.mjs'

/**
 * Draws a slightly crooked staff with grain marks, then adds rings, a gourd or both. Both hang on
 * the last point of the straight part, 300 above the hand, not on the crook's tip.
 */
export default async function staff(scene, { side = -1, wood = '#7a5434', rings = false, gourd = false }) {
  const { chance } = scene
  const { x: near, y } = place(scene, side)
  const x = side * Math.min(side * near + 48, side * elbow(scene, side) - 50)
  // The foot stays exactly at x; the points above it wander a little.
  const points = [90, 20, -50, -120, -190, -250, -300].map((b, i) => [x + (i ? chance.near(7) : 0), y + b])
  // Rings take the place of the bent top, leaving seven points instead of nine.
  const crook = rings ? [] : [[x - side * 12, y - 326], [x - side * 34, y - 330]]
  const grain = points.slice(1, -1).map(([a, b]) => dot(a + chance.near(3), b + chance.near(20), 3.4, darker(wood, 0.6), 0.7))
  // `rod` looks up a width by point index, so a new point needs a width here too, or its outline
  // becomes NaN.
  const drawn = [await rod([...points, ...crook], [15, 15, 14, 15, 14, 16, 17, 19, 15].slice(0, points.length + crook.length), cloth({ colour: wood, gloss: 0.3 })), ...grain]
  const [tx, ty] = points.at(-1)
  if (rings) {
    // With r = 27 the hoop is 33.75 high from its centre at ty - 34, so its lower edge rests on
    // the staff's top.
    const hoop = (r, c, w) => `<ellipse cx="${tx.toFixed(1)}" cy="${(ty - 34).toFixed(1)}" rx="${r}" ry="${r * 1.25}" fill="none" stroke="${c}" stroke-width="${w}"/>`
    drawn.push(hoop(27, '#3a2612', 9), hoop(27, GOLD, 6), ...[-1, 1].flatMap((s) => [0, 1].map((k) => `<circle cx="${(tx + s * (25 - k * 5)).toFixed(1)}" cy="${(ty - 18 + k * 14).toFixed(1)}" r="9" fill="none" stroke="${GOLD}" stroke-width="3"/>`)), line([[tx, ty - 68], [tx, ty - 86]], 8, GOLD, { press: 'out' }))
  }
  if (gourd) {
    const [gx, gy] = [tx + side * 20, ty + 56]
    // Dark discs 2 units larger lie under the light ones and leave a rim; the red band hides where
    // the two bulbs meet.
    drawn.push(line([[tx, ty], [gx, gy - 20]], 2.4, '#b23a2a', { press: 'even' }), dot(gx, gy, 14, '#3a2612'), dot(gx, gy, 12, '#c08a44'), dot(gx, gy + 24, 20, '#3a2612'), dot(gx, gy + 24, 18, '#c08a44'), dot(gx - 5, gy + 17, 4, '#f0d8a0', 0.6), line([[gx - 12, gy + 9], [gx, gy + 12], [gx + 12, gy + 9]], 3.4, '#b23a2a', { press: 'even' }))
  }
  return held(scene, { x: x + side * 5, y, side, pose: 'grip' }, drawn.join(''))
}
