// Beasts of stone, as they line the way to a tomb. They look to the right; [0, 0, 0] is the middle of their foot.
import { ball, box, tube, wrap } from '../shapes/solids.mjs'
import { plaster } from '../stuff/built.mjs'

const stone = () => plaster('#b5b0a2', { stain: 0.7 })
const legs = (world, xs, z, top, thick) => {
  for (const x of xs) for (const side of [-1, 1]) tube(world, [[x, 0.06, side * z], [x, top, side * z]], [thick, thick * 1.15], stone(), { sides: 8 })
}
const foot = (world, long, wide) => box(world, [0, -0.1, 0], [long, 0.2, wide], plaster('#a39e90'))

export function elephant(world, high) {
  const h = high
  foot(world, h * 1.25, h * 0.7)
  legs(world, [-h * 0.34, h * 0.2], h * 0.17, h * 0.5, h * 0.105)
  wrap(world, [
    { at: [-h * 0.54, h * 0.6, 0], wide: h * 0.06, deep: h * 0.08, tip: 1.57 }, { at: [-h * 0.4, h * 0.62, 0], wide: h * 0.26, deep: h * 0.28, tip: 1.57 },
    { at: [0, h * 0.64, 0], wide: h * 0.29, deep: h * 0.3, tip: 1.57 }, { at: [h * 0.3, h * 0.68, 0], wide: h * 0.22, deep: h * 0.25, tip: 1.57 },
  ], stone(), { sides: 14 })
  ball(world, [h * 0.44, h * 0.78, 0], h * 0.18, stone(), { sides: 12, high: h * 0.2 })
  tube(world, [[h * 0.56, h * 0.74, 0], [h * 0.7, h * 0.5, 0], [h * 0.68, h * 0.24, 0], [h * 0.6, h * 0.14, 0]], [h * 0.09, h * 0.045], stone(), { sides: 9 })
  for (const side of [-1, 1]) {
    world.bent(6, 6, (s, t) => [h * (0.42 - s * 0.26 - 0.05 * Math.sin(t * 3)), h * (0.9 - t * 0.34 * Math.sin(0.5 + s * 2.2)), side * h * (0.17 + 0.05 * s)], stone())
    tube(world, [[h * 0.56, h * 0.64, side * h * 0.08], [h * 0.74, h * 0.6, side * h * 0.1]], [h * 0.03, h * 0.008], plaster('#d6d0c0'))
  }
}

export function camel(world, high) {
  const h = high
  foot(world, h * 1.1, h * 0.55)
  legs(world, [-h * 0.3, h * 0.2], h * 0.12, h * 0.5, h * 0.06)
  wrap(world, [
    { at: [-h * 0.45, h * 0.58, 0], wide: h * 0.05, deep: h * 0.07, tip: 1.57 }, { at: [-h * 0.32, h * 0.58, 0], wide: h * 0.17, deep: h * 0.17, tip: 1.57 },
    { at: [0, h * 0.57, 0], wide: h * 0.18, deep: h * 0.16, tip: 1.57 }, { at: [h * 0.3, h * 0.58, 0], wide: h * 0.12, deep: h * 0.14, tip: 1.57 },
  ], stone(), { sides: 12 })
  for (const x of [-0.2, 0.12]) ball(world, [h * x, h * 0.72, 0], h * 0.11, stone(), { sides: 9, high: h * 0.15 })
  tube(world, [[h * 0.26, h * 0.56, 0], [h * 0.44, h * 0.54, 0], [h * 0.5, h * 0.74, 0], [h * 0.5, h * 0.9, 0]], [h * 0.1, h * 0.06], stone(), { sides: 9 })
  tube(world, [[h * 0.45, h * 0.92, 0], [h * 0.68, h * 0.86, 0]], [h * 0.065, h * 0.04], stone(), { sides: 8 })
}

export function stoneHorse(world, high) {
  const h = high
  foot(world, h * 1.2, h * 0.6)
  legs(world, [-h * 0.36, h * 0.24], h * 0.12, h * 0.44, h * 0.06)
  wrap(world, [
    { at: [-h * 0.52, h * 0.58, 0], wide: h * 0.06, deep: h * 0.07, tip: 1.57 }, { at: [-h * 0.38, h * 0.56, 0], wide: h * 0.19, deep: h * 0.19, tip: 1.57 },
    { at: [0, h * 0.54, 0], wide: h * 0.18, deep: h * 0.17, tip: 1.57 }, { at: [h * 0.34, h * 0.58, 0], wide: h * 0.13, deep: h * 0.17, tip: 1.57 },
  ], stone(), { sides: 12 })
  tube(world, [[h * 0.26, h * 0.6, 0], [h * 0.46, h * 0.82, 0], [h * 0.52, h * 0.98, 0]], [h * 0.15, h * 0.08], stone(), { sides: 9 })
  tube(world, [[h * 0.46, h * 0.98, 0], [h * 0.76, h * 0.8, 0]], [h * 0.085, h * 0.05], stone(), { sides: 8 })
}
