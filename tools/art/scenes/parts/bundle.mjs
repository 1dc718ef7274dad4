// 埽: a roll of stalks, willow and earth as big as a house, bound with ropes, that closes a breach.
import { darker, lighter, rgb } from '../../ink/colour.mjs'
import { noise } from '../../ink/noise.mjs'
import { turned, tube } from '../shapes/solids.mjs'
import { blend, once, plain } from '../stuff/cloth.mjs'

const stalks = () =>
  once('stalks', () => {
    const [bright, deep] = [lighter('#a5854a', 0.5), darker('#a5854a', 0.6)].map(rgb)
    return {
      colour: '#a5854a',
      paint(spot) {
        // The noise changes much faster along `u` than along `v`, which draws it out into long
        // streaks.
        const straw = noise(spot.u * 14, spot.v * 1.6) * 0.7 + noise(spot.u * 31, spot.v * 4) * 0.3
        blend(spot.colour, straw > 0.5 ? bright : deep, Math.abs(straw - 0.5) * 1.5)
      },
    }
  })

/** Lies along x; [0, 0, 0] is the middle of its foot. */
export function bundle(world, { long, thick }, chance) {
  const r = thick / 2
  // The roll is turned upright from height 0 to `long`, then tipped to lie along x. Starting at
  // -long / 2 centres it, and lifting it by `r` puts its body on the ground.
  world.put({ at: [-long / 2, r, 0], tip: 90, separate: false }, () => {
    turned(world, [0, 0, 0], [[0, 0.1], [r * 0.8, 0], [r, 0.12], [r * 1.04, long / 2], [r, long - 0.12], [r * 0.8, long], [0, long - 0.1]], stalks(), { sides: 20 })
    for (const t of [0.12, 0.32, 0.52, 0.72, 0.9]) turned(world, [0, long * t, 0], [[r * 1.03, 0], [r * 1.1, 0.05], [r * 1.03, 0.1]], plain('#e0cd9c'), { sides: 20 })
    for (let i = 0; i < 70; i++) {
      // The square root spreads the stalks evenly over the round end; without it they would crowd
      // in the middle. `end` is 0 or `long`, and the next line reads 0 as the near end to point
      // the stalk outwards.
      const [a, d, end] = [chance.between(0, 6.28), r * Math.sqrt(chance.next()), chance.chance(0.5) ? 0 : long]
      const out = (end ? 1 : -1) * chance.between(0.1, 0.34)
      tube(world, [
        [Math.cos(a) * d, end, Math.sin(a) * d], [Math.cos(a) * d * 1.1, end + out, Math.sin(a) * d * 1.1],
      ], 0.022, plain(chance.pick(['#c9a866', '#8a6d3c', '#6b5230'])), { sides: 3 })
    }
  })
}
