// 折扇: an open folding fan, gold-flecked paper with a few strokes of ink on it. `closed`: a stick to point with.
import { dot, line, wash, within } from '../../ink/brush.mjs'
import { darker } from '../../ink/colour.mjs'
import { cloth } from '../cloth/silk.mjs'
import { soft } from '../cloth/soft.mjs'
import { held, place } from './held.mjs'
import { rod } from './rod.mjs'

/**
 * Draws either a closed stick or an open fan. The open one is laid out in polar form round a pivot
 * near the hand: `at` takes an angle from the middle rib and a distance. Sticks, paper, painting
 * and guards are stacked in that order.
 */
export default async function fan(scene, { side = -1, paper = '#e9dcb8', ribs = '#7a4a26', closed = false, painting = 'orchid' }) {
  const { chance } = scene
  const { x, y } = place(scene, side)
  const [px, py] = [x - side * 6, y + 4]
  // The closed fan returns before the flecks are drawn, so it takes nothing from `chance` beyond
  // what `place` used. Opening it shifts every later draw from the same scene.
  if (closed) {
    const tip = [px - side * 8, y - 168]
    const drawn = (await rod([[px + side * 2, y + 46], tip], [13, 21], cloth({ colour: ribs, gloss: 0.8 }))) + line([[px + side * 1, y + 40], [tip[0] - 3, tip[1] + 6]], 1.4, '#e9dcb8', { press: 'even', alpha: 0.6 })
    return held(scene, { x, y, side, pose: 'grip' }, drawn)
  }
  const middle = -Math.PI / 2 + side * 0.22
  const spread = 1.02
  // Angle 0 points up and a little outwards, and y grows downwards, hence the -PI / 2 in `middle`.
  const at = (a, r) => [px + Math.cos(middle + a) * r, py + Math.sin(middle + a) * r]
  // 21 angles from -1.02 to 1.02, 0.102 apart. The odd count puts number 10 exactly on the middle.
  const steps = Array.from({ length: 21 }, (_, i) => -spread + (2 * spread * i) / 20)
  // The outer arc runs one way and the inner arc back, so the outline does not cross itself. Every
  // second outer point is 2 shorter, which gives the pleated rim.
  const sheet = [...steps.map((a, i) => at(a, 172 - (i % 2) * 2)), ...[...steps].reverse().map((a) => at(a, 74))]
  const pleats = steps.slice(1, -1).map((a, i) => ({ points: [at(a, 76), at(a, 120), at(a, 170)], depth: i % 2 ? 2.6 : -2.6, width: 4, ink: 0 }))
  const flecks = Array.from({ length: 40 }, () => dot(...at(chance.between(-0.98, 0.98), chance.between(80, 166)), chance.between(0.8, 2), '#c39a4a', 0.7))
  // `bend` is an angle: a leaf from -0.4 with bend 0.8 ends at 0.4, having swung across the middle
  // on its way out.
  const leaf = (a, from, to, bend) => line([at(a, from), at(a + bend * 0.5, (from + to) / 2), at(a + bend, to)], 6, '#2a2624', { press: 'both', alpha: 0.82 })
  // `painting` must be one of these keys; for another name there is nothing to spread below, and
  // that throws.
  const pictures = {
    orchid: [leaf(-0.5, 84, 158, 0.3), leaf(-0.45, 84, 150, 0.62), leaf(-0.4, 84, 130, 0.8), leaf(-0.52, 84, 140, -0.16), dot(...at(-0.06, 140), 4, '#2a2624', 0.7), dot(...at(0.02, 146), 3, '#2a2624', 0.7), ...[0.5, 0.6, 0.7].flatMap((a) => [96, 110, 124, 138].map((r) => line([at(a - 0.02, r), at(a + 0.03, r + 5)], 3, '#2a2624', { alpha: 0.7 }))), dot(...at(0.72, 92), 4.6, '#b23a2a')],
    hills: [...[[-0.8, 0.0, 128], [-0.3, 0.5, 142], [0.2, 0.9, 120]].map(([a, b, r]) => wash(2, line([at(a, 96), at((a + b) / 2, r), at(b, 96)], 16, '#5a6a66', { press: 'both', alpha: 0.6 })) + line([at(a, 96), at((a + b) / 2, r), at(b, 96)], 2.6, '#2a2624', { alpha: 0.7 })), dot(...at(0.8, 150), 5, '#b23a2a')],
    plain: [],
  }
  // Every second angle gets a stick, 11 in all. They reach to 78, so the paper, which begins at
  // 74, covers their ends.
  const sticks = steps.filter((_, i) => i % 2 === 0).map((a) => line([at(a, 8), at(a, 78)], 6, darker(ribs, 0.6), { press: 'even', shake: 0 }) + line([at(a, 8), at(a, 78)], 4, ribs, { press: 'even', shake: 0 }))
  const guards = await Promise.all([-spread, spread].map((a) => rod([at(a, -6), at(a, 174)], [8, 11], cloth({ colour: ribs, gloss: 0.8 }))))
  const drawn = [...sticks, await soft(sheet, cloth({ colour: paper, gloss: 0.3 }), { round: 5, high: 1.5, folds: pleats, steps: 0, ink: '#5a4326', width: 1.6 }), within(sheet, ...flecks, ...pictures[painting]), ...guards].join('')
  return held(scene, { x: x + side * 8, y: y + 8, side, pose: 'grip' }, drawn)
}
