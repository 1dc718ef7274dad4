// 乌纱帽: the black gauze cap of every civil official, with its two stiff wings.
import { solid } from '../../form/solid.mjs'
import { area, line, smooth } from '../../ink/brush.mjs'
import { lighter } from '../../ink/colour.mjs'
import { clamp, lerp } from '../../ink/numbers.mjs'
import { painted, tipped, WIDTH } from '../canvas.mjs'
import { stuff } from './silk.mjs'

export const BLACK = '#1f1b1c'

/** The rim all round the forehead, as points of the picture. */
export const rimOf = (view, y, w = 118, d = 126, reach = 1.5) =>
  Array.from({ length: 15 }, (_, i) => {
    const angle = lerp(-reach, reach, i / 14)
    return view.project([Math.sin(angle) * w, y, Math.cos(angle) * d]).slice(0, 2)
  })

/** The cap itself, which eunuchs and princes wear too. `tall`: 0.8 to 1.2, `boxy`: 0 a dome, 1 a drum. */
export async function cap(head, { colour = BLACK, tall = 1, boxy = 0.5, tip = 0.15, gleam = 0.34, gauze = 0.14 } = {}) {
  const view = tipped(head.view, tip)
  const top = lerp(0.86, 1.06, boxy)
  const front = solid(view, [
    { y: -70 - 92 * tall, w: 22, d: 26, z: 4 },
    { y: -70 - 88 * tall, w: 62 * top, d: 70 * top, z: 4 },
    { y: -70 - 70 * tall, w: 98 * top, d: 106 * top, z: 4, n: 2.3 },
    { y: -70 - 34 * tall, w: 115, d: 124, z: 2, n: 2.3 },
    { y: -66, w: 118, d: 127, n: 2.3 },
  ])
  return (await painted(front, stuff(colour, { gleam, gauze }), { width: 2.2 })) + line(rimOf(view, -71), 1.8, lighter(colour, 0.55), { alpha: 0.5 })
}

/** The high back of the cap. */
export async function crown(head, { colour = BLACK, tall = 1, boxy = 0.5, tip = 0.15, gleam = 0.3, gauze = 0.14, back = 1 } = {}) {
  const top = lerp(0.8, 1.1, boxy)
  const high = tall * back
  const form = solid(tipped(head.view, tip), [
    { y: -74 - 140 * high, w: 40 * top, d: 26, z: -46, n: 2.4 },
    { y: -74 - 135 * high, w: 76 * top, d: 44, z: -46, n: 2.5 },
    { y: -74 - 112 * high, w: 94 * lerp(1, top, 0.5), d: 56, z: -44, n: 2.6 },
    { y: -110, w: 100, d: 62, z: -40, n: 2.5 },
    { y: -40, w: 104, d: 66, z: -36, n: 2.4 },
  ])
  return painted(form, stuff(colour, { gleam, gauze }), { width: 2.2 })
}

/** Gauze over wire: one sees the ground through it. `wide` 9 a strip, 20 a leaf; `lift` raises the tip. */
export function wing(head, side, { lift, length, wide, drop = 0, colour = BLACK }) {
  const place = (long) => head.view.project([side * (96 + long), -72, -58])[0]
  let long = length
  while (long > 60 && (place(long) < 10 || place(long) > WIDTH - 10)) long -= 2
  const at = (t, v) => {
    const bend = lift * t ** 1.6 - drop * Math.sin(t * Math.PI)
    return head.view.project([side * (92 + t * (long + 4)), -70 - bend + v, -58]).slice(0, 2)
  }
  const breadth = (t) => wide * lerp(0.42, 1, clamp(t * 1.7) ** 0.8) * Math.sqrt(clamp(1 - clamp((t - 0.82) / 0.18) ** 2))
  const steps = [0, 0.08, 0.17, 0.27, 0.38, 0.5, 0.62, 0.73, 0.82, 0.88, 0.93, 0.97, 0.99, 1]
  const shape = [...steps.map((t) => at(t, -breadth(t))), ...[...steps].reverse().map((t) => at(t, breadth(t)))]
  const curve = smooth(shape, 3, true)
  const threads = steps.slice(1, -3).map((t) => line([at(t, -breadth(t) * 0.9), at(t - 0.04, breadth(t) * 0.9)], 0.9, '#8d8171', { press: 'even', alpha: 0.28 }))
  return [
    area(curve, colour, 0.88),
    ...threads,
    line([at(0.04, -3), at(0.5, -3), at(0.94, -2)], 5, '#8d8171', { alpha: 0.2 }),
    line([...curve, curve[0]], 3, '#0f0c0c', { press: 'even', alpha: 0.95, steps: 0 }),
    line(steps.slice(2, -1).map((t) => at(t, -breadth(t) + 1)), 1.2, '#b3a58d', { alpha: 0.5 }),
  ].join('')
}

/**
 * @param {object} how all of it is chance if not given
 * @param {number} [how.tall] 0.99 to 1.12
 * @param {number} [how.back] 0.84 to 1.04: the height of its back
 * @param {number} [how.boxy] 0 a dome, 1 a drum
 * @param {number} [how.wide] of the wings: 9 strips, 20 leaves
 */
export default async function wusha({ head, chance }, how) {
  const own = {
    tall: chance.between(0.99, 1.12), // below that the skull shows
    boxy: chance.next(),
    tip: chance.between(0.1, 0.19),
    back: chance.between(0.84, 1.04),
    wide: chance.between(9, 18),
    lift: chance.between(-10, 16),
    drop: chance.between(-5, 6),
    length: chance.between(112, 156),
    ...how,
  }
  return {
    behind: wing(head, -1, own) + wing(head, 1, { ...own, lift: own.lift + chance.near(5) }) + (await crown(head, own)),
    front: await cap(head, own),
  }
}
