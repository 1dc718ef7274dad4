// What stands in rooms and on tables. [0, 0, 0] is the middle of a thing's foot.
import { noise } from '../../ink/noise.mjs'
import { lerp } from '../../ink/numbers.mjs'
import { ball, box, tube, turned } from '../shapes/solids.mjs'
import { wood } from '../stuff/built.mjs'
import { blend, cloth, once, plain } from '../stuff/cloth.mjs'

/** A table; with `cover` a cloth hangs over its front. Returns the height of its top. */
export function table(world, { wide = 1.6, deep = 0.75, high = 0.82, colour = '#6d3a28', cover } = {}) {
  const stuff = wood(colour)
  box(world, [0, high - 0.07, 0], [wide, 0.07, deep], stuff)
  for (const x of [-1, 1]) for (const z of [-1, 1]) box(world, [x * (wide / 2 - 0.09), 0, z * (deep / 2 - 0.08)], [0.08, high - 0.07, 0.08], stuff)
  box(world, [0, high - 0.2, -deep / 2 + 0.07], [wide - 0.16, 0.09, 0.04], stuff)
  if (cover) {
    box(world, [0, high, 0], [wide + 0.04, 0.015, deep + 0.04], cloth(cover))
    world.bent(16, 3, (s, t) => [(s - 0.5) * (wide + 0.06), high + 0.01 - t * (high - 0.12), -deep / 2 - 0.03 - 0.025 * t * Math.sin(s * 40)], cloth(cover))
  }
  return high
}

/** Written paper: columns of characters, from afar. */
export const written = (paper = '#f2e8d0') =>
  once(`written ${paper}`, () => ({
    colour: paper,
    ink: 0.5,
    paint(spot) {
      const column = Math.abs((spot.u * 11) % 1) < 0.5 && spot.v > 0.08 && spot.v < 0.9
      if (column && noise(Math.floor(spot.u * 11) * 3 + 0.5, spot.v * 22) > 0.36) blend(spot.colour, [44, 34, 32], 0.75)
    },
  }))

/** A long scroll held open between two places in the world. */
export function openScroll(world, from, to, { high = 0.5, stuff = written() } = {}) {
  const at = (s, t) => [lerp(from[0], to[0], s), lerp(from[1], to[1], s) - 0.1 * Math.sin(s * Math.PI) - t * high, lerp(from[2], to[2], s)]
  world.bent(12, 4, at, stuff, { mark: (s, t) => [s * 2.4, 1 - t] })
  for (const s of [0, 1]) tube(world, [at(s, -0.08), at(s, 1.08)], 0.045, plain('#7d4a30'), { sides: 7 })
}

export function vase(world, { high = 0.6, colour = '#dfe6e4', band = '#35608a' } = {}) {
  const h = high
  turned(world, [0, 0, 0], [
    [h * 0.16, 0], [h * 0.28, h * 0.42], [h * 0.2, h * 0.68], [h * 0.09, h * 0.82], [h * 0.14, h],
  ], once(`vase ${colour} ${band} ${h}`, () => ({ colour, paint: (spot) => noise(spot.u * 9, spot.v * 11) > 0.55 && spot.v > h * 0.15 && spot.v < h * 0.75 && blend(spot.colour, [53, 96, 138], 0.8) })), { sides: 12, soft: true })
}

/** A bronze tripod, small enough for a table. */
export function censer(world, size = 0.36) {
  for (const a of [0.4, 2.5, 4.6]) tube(world, [
    [Math.cos(a) * size * 0.36, 0, Math.sin(a) * size * 0.36], [Math.cos(a) * size * 0.3, size * 0.4, Math.sin(a) * size * 0.3],
  ], size * 0.07, plain('#6a6a4a'))
  turned(world, [0, size * 0.3, 0], [
    [0, 0], [size * 0.4, size * 0.1], [size * 0.46, size * 0.4], [size * 0.4, size * 0.55], [size * 0.46, size * 0.6],
  ], plain('#6a6a4a'), { sides: 12 })
}

/** A candle on its stand; its flame burns at the returned height. */
export function candle(world, { high = 1.2, colour = '#b0301e' } = {}) {
  turned(world, [0, 0, 0], [[high * 0.14, 0], [high * 0.03, high * 0.1], [high * 0.03, high * 0.6], [high * 0.1, high * 0.64]], plain('#b98f3e'), { sides: 8 })
  turned(world, [0, high * 0.64, 0], [[high * 0.045, 0], [high * 0.05, high * 0.34], [0, high * 0.34]], plain(colour, { glow: 0.15 }), { sides: 8 })
  return high * 0.99
}

/** 神主: the tablet of one who is dead, red and gold, on its stand. */
export function tablet(world, high = 1) {
  box(world, [0, 0, 0], [high * 0.5, high * 0.16, high * 0.3], plain('#a97a2e'))
  box(world, [0, high * 0.16, 0], [high * 0.34, high * 0.72, high * 0.08], plain('#c39a4a'))
  box(world, [0, high * 0.22, -high * 0.05], [high * 0.22, high * 0.6, high * 0.02], plain('#8a2418'))
  for (const x of [-1, 1]) ball(world, [x * high * 0.17, high * 0.9, 0], high * 0.08, plain('#c39a4a'), { sides: 7 })
}
