// Bronze instruments of the observatory. [0, 0, 0] is the middle of the foot.
import { noise } from '../../ink/noise.mjs'
import { ease } from '../../ink/numbers.mjs'
import { box, tube, turned } from '../shapes/solids.mjs'
import { marble } from '../stuff/built.mjs'
import { blend, once, plain } from '../stuff/cloth.mjs'

const bronze = () =>
  once('bronze', () => ({
    colour: '#84764a',
    paint(spot) {
      // green where rain stands, bright where hands have been
      blend(spot.colour, [74, 116, 100], 0.75 * ease(0.45, 0.7, noise(spot.x * 5 + spot.z * 3, spot.y * 4)))
      blend(spot.colour, [232, 206, 140], 0.5 * ease(0.6, 1, spot.way[1]))
    },
  }))

/** A ring round [x, y, z]; `tilt` from level, `turn` about the upright. */
function ring(world, [x, y, z], radius, tilt, turn, thick = 0.05, stuff = bronze()) {
  const [a, b] = [(tilt * Math.PI) / 180, (turn * Math.PI) / 180]
  const path = Array.from({ length: 73 }, (_, i) => {
    const t = (i / 72) * 2 * Math.PI
    const [u, v] = [Math.cos(t) * radius, Math.sin(t) * radius]
    const [px, py, pz] = [u, v * Math.sin(a), v * Math.cos(a)]
    return [x + px * Math.cos(b) - pz * Math.sin(b), y + py, z + px * Math.sin(b) + pz * Math.cos(b)]
  })
  tube(world, path, thick, stuff, { sides: 10, soft: false })
}

/** 浑仪: rings within rings, on four dragons. */
export function armillary(world, size = 2.6) {
  const r = size * 0.5
  box(world, [0, 0, 0], [size * 1.2, size * 0.14, size * 1.2], marble('#d8d0be'))
  const middle = [0, size * 0.82, 0]
  for (const x of [-1, 1]) {
    for (const z of [-1, 1]) {
      tube(world, [
        [x * r * 0.95, size * 0.14, z * r * 0.95], [x * r * 1.25, size * 0.34, z * r * 1.1], [x * r * 0.86, size * 0.5, z * r * 0.8],
        [x * r * 0.82, size * 0.76, z * r * 0.62],
      ], [size * 0.05, size * 0.03], bronze(), { sides: 10, steps: 8 })
      tube(world, [[x * r * 0.82, size * 0.76, z * r * 0.62], [x * r * 1.05, size * 0.84, z * r * 0.78]], [size * 0.045, size * 0.015], bronze())
    }
  }
  ring(world, middle, r, 0, 0, size * 0.022)
  ring(world, middle, r, 90, 0, size * 0.022)
  ring(world, middle, r * 0.94, 90, 90, size * 0.016)
  ring(world, middle, r * 0.9, 40, 0, size * 0.02)
  ring(world, middle, r * 0.8, 72, 35, size * 0.016)
  tube(world, [[-r * 0.5, size * 0.5, -r * 0.2], [r * 0.5, size * 1.14, r * 0.2]], size * 0.022, plain('#c9a85c'))
}

/** 天体仪: the heavens as a globe. */
export function globe(world, size = 2.2) {
  const r = size * 0.5
  for (const a of [0.7, 2.3, 3.9, 5.5]) tube(world, [
    [Math.cos(a) * r, 0, Math.sin(a) * r], [Math.cos(a) * r * 1.2, size * 0.5, Math.sin(a) * r * 1.2],
  ], size * 0.04, bronze())
  turned(world, [0, size * 0.6, 0], Array.from({ length: 11 }, (_, i) => [
    Math.sin((i / 10) * Math.PI) * r, -Math.cos((i / 10) * Math.PI) * r,
  ]), plain('#7d7448'), { sides: 18 })
  ring(world, [0, size * 0.5, 0], r * 1.2, 0, 0, size * 0.04)
  ring(world, [0, size * 0.6, 0], r * 1.08, 90, 20, size * 0.02)
}

/** 窥筒: a brass tube on three legs. It looks to the right, `rise` degrees up; its eyepiece is `eye` above the floor. */
export function telescope(world, { long = 2.2, eye = 1.4, rise = 15 } = {}) {
  const a = (rise * Math.PI) / 180
  const at = (t) => [(t - 0.45) * long * Math.cos(a), eye + t * long * Math.sin(a), 0]
  const brass = plain('#d2a44e')
  for (const [from, to, thick] of [[0, 0.12, 0.045], [0.1, 0.45, 0.06], [0.42, 0.97, 0.08], [0.95, 1, 0.1]]) tube(world, [at(from), at(to)], thick, brass, { sides: 10 })
  for (const [x, z] of [[-0.55, -0.35], [0.6, -0.3], [0, 0.6]]) tube(world, [[x, 0, z], [0, at(0.45)[1] - 0.08, 0]], 0.04, plain('#6b4a30'), { sides: 5 })
}
