// Earth, grass, snow, water: painted by the place in the world, not by the surface.
import { darker, lighter, rgb } from '../../ink/colour.mjs'
import { clouds, noise } from '../../ink/noise.mjs'
import { clamp, ease } from '../../ink/numbers.mjs'
import { blend } from './cloth.mjs'

/**
 * Open ground. `patches`: [[colour, share, size], …] grow on it; `more(spot)` adds paths, furrows, cracks.
 */
export function ground(colour, { patches = [], rough = 0.6, more } = {}) {
  const [bright, deep] = [lighter(colour, 0.4), darker(colour, 0.5)].map(rgb)
  // A seed for each patch, 5, 22, 39 and so on, moves its clouds, so that two kinds of the same
  // size don't grow in the same places.
  const grown = patches.map(([name, share, size], i) => ({ tone: rgb(name), share, size, seed: i * 17 + 5 }))
  return {
    colour,
    ink: 0,
    paint(spot) {
      const broad = clouds(spot.x / 7 + 3, spot.z / 7, 4)
      blend(spot.colour, broad > 0.5 ? bright : deep, Math.abs(broad - 0.5) * rough * 1.5)
      for (const { tone, share, size, seed } of grown) {
        const there = clouds(spot.x / size + seed, spot.z / size + seed, 4)
        // A larger share lowers the threshold: 0.5 starts at 0.37 and is full at 0.6, while 0
        // starts at 0.57. Patches later in the list cover earlier ones.
        blend(spot.colour, tone, ease(0.57 - share * 0.4, 0.8 - share * 0.4, there) * 0.85)
      }
      const pebble = noise(spot.x * 6, spot.z * 6)
      // Full while a point is at most 6 cm wide; at 12 cm half is left, so distant ground doesn't
      // flicker with pebbles.
      blend(spot.colour, pebble > 0.5 ? bright : deep, Math.abs(pebble - 0.5) * 0.35 * rough * clamp(0.06 / spot.size))
      // Called last, so that it draws over the finished ground; it changes `spot` itself, and what
      // it returns is ignored.
      more?.(spot)
    },
  }
}

/** Slabs in rows. `wet`: how much of it shines after rain. */
export const paving = (colour, { slab = 1.2, wear = 0.6, wet = 0, more } = {}) => {
  const [bright, deep] = [lighter(colour, 0.4), darker(colour, 0.55)].map(rgb)
  return {
    colour,
    ink: 0,
    paint(spot) {
      const i = Math.floor(spot.z / slab)
      const u = spot.x / slab + (i & 1) * 0.5
      const stone = noise(Math.floor(u) * 2.7 + 0.5, i * 3.3 + 0.5)
      const worn = clouds(spot.x / 6, spot.z / 6, 4)
      blend(spot.colour, stone > 0.5 ? bright : deep, Math.abs(stone - 0.5) * 0.45)
      blend(spot.colour, worn > 0.5 ? bright : deep, Math.abs(worn - 0.5) * wear * 1.5)
      // Rounding finds the nearest edge on either side, and `slab` turns it into metres: u 1.05
      // with slabs of 1.2 m is 0.06 m away, just outside the joint.
      const edge = Math.min(Math.abs(u - Math.round(u)), Math.abs(spot.z / slab - Math.round(spot.z / slab))) * slab
      blend(spot.colour, deep, ease(0.05, 0.015, edge) * 0.45 * clamp(0.05 / spot.size))
      if (wet) {
        const puddle = ease(0.42, 0.64, clouds(spot.x / 3 + 47, spot.z / 5 + 9, 3))
        // Wet stone mirrors a little everywhere, from 0.35 of `wet` up to all of it in a puddle,
        // where it is also smoother. Dry paving leaves both values as they were.
        spot.mirror = wet * (0.35 + 0.65 * puddle)
        spot.rough = 0.11 - 0.07 * puddle
      }
      more?.(spot)
    },
  }
}

/** `calm` 1: a mirror; 0: broken by waves. `way`: where it flows, as [x, z]. */
export function water(colour, { light = '#e8efe8', calm = 0.6, swell = 1, flow = [1, 0.25] } = {}) {
  const [crest, deep] = [rgb(light), rgb(darker(colour, 0.45))]
  return {
    colour,
    ink: 0,
    noShadow: true,
    paint(spot) {
      // Two directions at right angles, turned by `flow` and divided by 0.7 and 4.5, make waves
      // some six times longer than broad. `flow` is not brought to length 1, so larger numbers
      // also make smaller waves.
      const wave = clouds((spot.x * flow[1] + spot.z * flow[0]) / (0.7 * swell) + 9, (spot.x * flow[0] - spot.z * flow[1]) / (4.5 * swell), 3)
      const fine = clamp((0.5 * swell) / spot.size / 6)
      blend(spot.colour, crest, clamp((wave - 0.57) * 5) * (1 - calm * 0.6) * fine)
      blend(spot.colour, deep, clamp((0.46 - wave) * 4) * 0.6 * fine)
      // Crests mirror less: the factor falls from 0.62 to 0.32 as `wave` rises from 0.55 to 0.88.
      spot.mirror = calm * (0.62 - clamp((wave - 0.55) * 3) * 0.3)
      spot.way[0] += (wave - 0.5) * 0.25
    },
  }
}

/** Dried mud: plates with a dark gap between them. */
export function cracks(spot) {
  const size = 0.95
  // Noise bends u, so that the rows of plates don't look ruled; in z the plates are a fifth
  // longer.
  const [u, v] = [spot.x / size + 0.7 * noise(spot.x * 0.9, spot.z * 0.9), spot.z / (size * 1.2)]
  const [i, j] = [Math.floor(u), Math.floor(v)]
  let [first, second] = [9, 9]
  for (let b = -1; b <= 1; b++) {
    for (let a = -1; a <= 1; a++) {
      // The middle of a plate depends on its cell's number alone, so neighbouring cells agree on
      // it and the cracks meet. The nine cells around are searched because the nearest middle may
      // lie next door.
      const d = Math.hypot(i + a + noise((i + a) * 7.3 + 0.5, (j + b) * 3.1 + 0.5) - u, j + b + noise((i + a) * 2.9 + 9.5, (j + b) * 5.7 + 0.5) - v)
      if (d < first) [first, second] = [d, first]
      else if (d < second) second = d
    }
  }
  // Where the two nearest middles are equally far, the difference is 0: that is the crack. It is
  // full below 0.03 and gone at 0.11.
  const gap = ease(0.11, 0.03, second - first) * clamp(0.11 / spot.size)
  const rim = ease(0.3, 0.14, second - first) * (1 - gap) * clamp(0.06 / spot.size)
  // The gap darkens by a factor, the rim adds light: 100 becomes 28 in the crack and up to 116
  // beside it.
  for (let k = 0; k < 3; k++) spot.colour[k] = spot.colour[k] * (1 - 0.72 * gap) + rim * 16
}

/** Water that falls and rushes: v runs with it from 0 to 1, u across. */
export function torrent(colour, { foam = '#f4e7c4', dark = '#5d4526', long = 14 } = {}) {
  const [white, deep] = [rgb(foam), rgb(dark)]
  return {
    colour,
    ink: 0,
    noShadow: true,
    paint(spot) {
      const pull = 2.5 * noise(spot.u * 5, spot.v * 4)
      const streak = clouds(spot.u * 15 + pull, spot.v * (long / 3.2) + 3 * Math.abs(spot.u - 0.5), 4)
      const churn = clouds(spot.x * 0.9, spot.z * 0.8 + spot.y, 4)
      blend(spot.colour, deep, clamp((0.49 - streak) * 5) * 0.85)
      const edge = ease(0.16, 0, 0.5 - Math.abs(spot.u - 0.5))
      // Foam from three sources: bright streaks, churning that counts from v 0.4 downstream, and
      // the banks. The outer clamp is needed because together they can pass 1.
      blend(spot.colour, white, clamp(clamp((streak - 0.52) * 6) * 0.8 + clamp((churn - 0.5) * 6) * ease(0.4, 0.95, spot.v) + edge * clamp(churn * 1.7) * 0.8))
    },
  }
}
