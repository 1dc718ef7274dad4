// What stands on palace terraces. [0, 0, 0] is the middle of its foot.
import { box, tube, turned } from '../shapes/solids.mjs'
import { marble } from '../stuff/built.mjs'
import { plain } from '../stuff/cloth.mjs'

const bronze = plain('#6a6a4a')

/** An incense burner on three legs, with a roof. */
export function burner(world, high) {
  const h = high
  box(world, [0, 0, 0], [h * 0.5, h * 0.14, h * 0.5], marble())
  for (const a of [0.5, 2.6, 4.7]) tube(world, [
    [Math.cos(a) * h * 0.2, h * 0.14, Math.sin(a) * h * 0.2], [Math.cos(a) * h * 0.15, h * 0.4, Math.sin(a) * h * 0.15],
  ], h * 0.035, bronze)
  turned(world, [0, h * 0.36, 0], [
    [0, 0], [h * 0.19, h * 0.04], [h * 0.22, h * 0.16], [h * 0.19, h * 0.24], [h * 0.24, h * 0.26], [h * 0.1, h * 0.44], [h * 0.12, h * 0.5],
    [0, h * 0.6],
  ], bronze, { sides: 14 })
}

/** A crane that lifts its head; it looks to the right. */
export function crane(world, high) {
  const h = high
  box(world, [0, 0, 0], [h * 0.34, h * 0.12, h * 0.3], marble())
  for (const z of [-0.04, 0.04]) tube(world, [[0, h * 0.12, z * h], [0, h * 0.45, z * h]], h * 0.014, bronze)
  tube(world, [[-h * 0.26, h * 0.47, 0], [0, h * 0.53, 0], [h * 0.12, h * 0.57, 0]], (t) => h * 0.095 * Math.sin(0.35 + t * 2.5), bronze, { sides: 10 })
  tube(world, [[h * 0.1, h * 0.56, 0], [h * 0.2, h * 0.72, 0], [h * 0.12, h * 0.86, 0], [h * 0.2, h * 0.96, 0]], [h * 0.04, h * 0.02], bronze)
  tube(world, [[h * 0.19, h * 0.95, 0], [h * 0.36, h * 0.99, 0]], [h * 0.026, h * 0.004], bronze)
}
