// 乌纱帽: the black gauze cap of every civil official, with its two stiff wings.
import { solid } from '../../form/solid.mjs'
import { blob, line } from '../../ink/brush.mjs'
import { painted, tipped } from '../canvas.mjs'
import { stuff } from './silk.mjs'

const BLACK = '#1f1b1c'

/** The cap itself, which eunuchs and princes wear too. `tall`: 0.8 to 1.2. */
export async function cap(head, { colour = BLACK, tall = 1, gleam = 0.34, gauze = 0.14 } = {}) {
  const view = tipped(head.view, 0.15)
  const silk = stuff(colour, { gleam, gauze })
  const front = solid(view, [
    { y: -70 - 92 * tall, w: 22, d: 26, z: 4 },
    { y: -70 - 88 * tall, w: 62, d: 70, z: 4 },
    { y: -70 - 70 * tall, w: 98, d: 106, z: 4, n: 2.3 },
    { y: -70 - 34 * tall, w: 115, d: 124, z: 2, n: 2.3 },
    { y: -66, w: 118, d: 127, n: 2.3 },
  ])
  const rim = Array.from({ length: 13 }, (_, i) => {
    const angle = -1.5 + i * 0.25
    return view.project([Math.sin(angle) * 118, -71, Math.cos(angle) * 126]).slice(0, 2)
  })
  return (await painted(front, silk)) + line(rim, 1.8, '#a3937c', { alpha: 0.5 })
}

/** The high back of the cap. */
export async function crown(head, { colour = BLACK, tall = 1, gleam = 0.3, gauze = 0.14 } = {}) {
  const form = solid(tipped(head.view, 0.15), [
    { y: -74 - 140 * tall, w: 40, d: 26, z: -46, n: 2.4 },
    { y: -74 - 135 * tall, w: 76, d: 44, z: -46, n: 2.5 },
    { y: -74 - 112 * tall, w: 94, d: 56, z: -44, n: 2.6 },
    { y: -110, w: 100, d: 62, z: -40, n: 2.5 },
    { y: -40, w: 104, d: 66, z: -36, n: 2.4 },
  ])
  return painted(form, stuff(colour, { gleam, gauze }))
}

function wing(head, side, { lift, length }) {
  const at = (x, y) => head.view.project([side * x, y, -58]).slice(0, 2)
  const end = 96 + length
  const rise = (x) => (lift * (x - 96)) / length
  const shape = [[92, -72], [150, -84], [end - 60, -92], [end - 12, -88], [end, -74], [end - 14, -60], [end - 70, -56], [150, -58], [92, -56]].map(([x, y]) => at(x, y - rise(x)))
  return (
    blob(shape, BLACK, 0.94) +
    line([...shape, shape[0]], 2.2, '#0f0c0c', { press: 'even', alpha: 0.9 }) +
    line(shape.slice(1, 5).map(([x, y]) => [x, y + 5]), 1.7, '#a3937c', { alpha: 0.55 })
  )
}

/** @param {{tall?: number, lift?: number, length?: number}} how `lift` raises the wings' tips, `length` 130 to 160 */
export default async function wusha({ head, chance }, { tall = chance.between(0.9, 1.1), lift = chance.between(-6, 10), length = chance.between(138, 158) }) {
  return {
    behind: wing(head, -1, { lift, length }) + wing(head, 1, { lift, length }) + (await crown(head, { tall })),
    front: await cap(head, { tall }),
  }
}
