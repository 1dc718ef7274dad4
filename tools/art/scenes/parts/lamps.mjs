// Lanterns and torches. They only glow; what they light is up to `world.lamp`.
import { tube, turned } from '../shapes/solids.mjs'
import { plain } from '../stuff/cloth.mjs'

const DARK = plain('#33201a', { noShadow: true }) // its own lamp would throw it at the wall
const body = (colour, glow) => plain(colour, { glow, ink: 0.5, noShadow: true })

/** Stands on its foot or hangs; [0, 0, 0] is its lowest point, `size` its height. */
export function lantern(world, { size = 0.5, colour = '#e88a34', glow = 1, round = 0.42, hang = 0, sides = 10 } = {}) {
  turned(world, [0, size * 0.1, 0], [
    [size * round * 0.6, 0], [size * round, size * 0.22], [size * round, size * 0.55], [size * round * 0.6, size * 0.78],
  ], body(colour, glow), { sides, soft: true })
  for (const y of [0.04, 0.86]) turned(world, [0, size * y, 0], [
    [0, 0], [size * round * 0.62, 0], [size * round * 0.62, size * 0.07], [0, size * 0.07],
  ], DARK, { sides })
  tube(world, [[0, size * 0.9, 0], [0, size * 1.15 + hang, 0]], size * 0.03, DARK, { sides: 4 })
}

/** A torch in somebody's hand: its flame is painted by `airs.flame` at the returned place. */
export function torch(world, hand, { long = 1.1, lean = 0.15 } = {}) {
  const top = [hand[0] + lean * long, hand[1] + long * 0.75, hand[2]]
  tube(world, [[hand[0] - lean * long * 0.3, hand[1] - long * 0.25, hand[2]], top], [0.025, 0.05], plain('#4a3322'), { sides: 5 })
  return top
}
