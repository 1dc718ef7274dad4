// Trees. [0, 0, 0] is the root, `high` metres their height.
import { darker, lighter, rgb } from '../../ink/colour.mjs'
import { noise } from '../../ink/noise.mjs'
import { cross, plus, times, unit } from '../shapes/mesh.mjs'
import { tube } from '../shapes/solids.mjs'
import { blend, once, plain } from '../stuff/cloth.mjs'

/**
 * The colour is part of the key, as it is the one thing in which two barks differ.
 */
export const bark = (colour = '#4a3b30') =>
  once(`bark ${colour}`, () => {
    const [bright, deep] = [lighter(colour, 0.35), darker(colour, 0.6)].map(rgb)
    return {
      colour,
      paint(spot) {
        // The noise changes much faster with u than with v, so the streaks are long in v; the
        // small share of v in the first term slants them.
        const ridge = noise(spot.u * 9 + spot.v * 0.7, spot.v * 1.4)
        // The weight is nought at 0.5, where bright changes to deep, so the change leaves no hard
        // line.
        blend(spot.colour, ridge > 0.5 ? bright : deep, Math.abs(ridge - 0.5) * 0.9)
      },
    }
  })

const leaf = (colour, ink = 0.35) => plain(colour, { soft: 0.5, ink })

/** A leaf is one dab of the brush, lit as a part of its whole crown. */
export function dab(world, at, way, size, material, chance, long = 1.5) {
  // A seeded `chance` hands out its numbers in order: one draw more or less here shifts every leaf
  // and branch that comes after.
  const side = unit([chance.near(1), chance.near(1), chance.near(1)])
  const up = unit(cross(side, [chance.near(1), 0.4, chance.near(1)]))
  const [a, b] = [times(side, size * 0.5), times(up, size * 0.5 * long)]
  const number = world.number(material)
  // The four corners are the ends of a cross, not of a square: size 0.34 and long 1.5 make a
  // diamond 0.34 by 0.51. Both triangles take `way` as their normal instead of the leaf's own
  // plane.
  const corners = [plus(at, times(a, -1)), plus(at, times(b, -1)), plus(at, a), plus(at, b)]
  world.triangle([corners[0], corners[1], corners[2]], [way, way, way], [[0, 0], [1, 0], [1, 1]], number)
  world.triangle([corners[0], corners[2], corners[3]], [way, way, way], [[0, 0], [1, 1], [0, 1]], number)
}

/** A cloud of leaves, flat or round. */
export function crown(world, at, [wide, high, deep], colours, count, size, chance, long) {
  for (let i = 0; i < count; i++) {
    // Even heights with an even angle spread the leaves evenly over a ball. r starts at 0.55, so
    // the core stays empty. The three sizes are half measures, from the middle outwards.
    const [a, b, r] = [chance.between(0, 6.283), chance.between(-1, 1), chance.between(0.55, 1.03)]
    const flat = Math.sqrt(1 - b * b)
    const way = [Math.cos(a) * flat, b, Math.sin(a) * flat]
    const place = [at[0] + way[0] * r * wide, at[1] + way[1] * r * high, at[2] + way[2] * r * deep]
    // The normal is tipped upwards, so the crown takes more light from above than a true ball
    // would.
    dab(world, place, unit([way[0], way[1] + 0.35, way[2]]), size * chance.between(0.7, 1.3), leaf(chance.pick(colours)), chance, long)
  }
}

/** Branches that fork and fork again. `each(tip, way)` may hang leaves on the ends. */
export function branches(world, high, chance, {
  colour = '#4a3b30', lean = 0, forks = 5, spread = 0.62, thick = 0.05, first = 0.34, each, bend = 0.14, rise = 0.1,
} = {}) {
  const skin = bark(colour)
  // `left` counts down from `forks` to 0, and the recursion ends there.
  const grow = (from, way, long, width, left) => {
    const tip = plus(from, times(way, long))
    const root = left < forks ? plus(from, times(way, -width * 0.8)) : from // out of the older wood, without a seam
    const knee = plus(plus(from, times(way, long * 0.5)), [chance.near(long * bend), chance.near(long * bend * 0.6), chance.near(long * bend)])
    // A branch ends at 0.68 of its width and a child starts with at most 0.68 of it, so no child
    // is thicker than the wood it leaves. Thin branches get fewer sides, since their number grows
    // with each fork.
    tube(world, [root, knee, tip], [width, width * (left ? 0.68 : 0.25)], skin, { sides: left > 2 ? 8 : left ? 5 : 3, steps: left > 2 ? 4 : 2 })
    // Runs for the last two generations, so leaves also hang on the forks just below the ends.
    if (left < 2) each?.(tip, way, left)
    if (!left) return
    // The draw is repeated at each test of the loop, but only the one at i = 2 decides: a third
    // branch comes in 45 of 100 cases. Five forks thus give from 32 to 243 end twigs.
    for (let i = 0; i < (chance.chance(0.45) ? 3 : 2); i++) {
      const next = unit([way[0] + chance.near(spread * 2), way[1] + chance.near(spread * 0.9) + rise, way[2] + chance.near(spread * 2)])
      grow(tip, next, long * chance.between(0.58, 0.84), width * chance.between(0.52, 0.68), left - 1)
    }
  }
  // The trunk starts 0.2 under the ground, so uneven land does not bare its foot.
  grow([0, -0.2, 0], unit([lean, 1, 0]), high * first, high * thick, forks)
}

export const bareTree = (world, high, chance, more) => branches(world, high, chance, more)

export function leafyTree(world, high, chance, { greens = ['#56703f', '#6f8a4c', '#465e38', '#8a9c58'], size = 0.34, leaves = 16, ...more } = {}) {
  // `forks` stands before `more` and can be changed by the caller; `each` stands after it and
  // cannot.
  branches(world, high, chance, { forks: 4, ...more, each: (tip) => crown(world, tip, [high * 0.1, high * 0.075, high * 0.1], greens, leaves, size, chance) })
}

/** Flat pads of needles on a crooked trunk. */
export function pine(world, high, chance, { lean = 0.12, greens = ['#3c5643', '#4d6a4c', '#2f4639', '#5f7a55'], pads = 9 } = {}) {
  const trunk = [[0, -0.2, 0], [lean * high * 0.4, high * 0.3, 0], [lean * high * 0.2, high * 0.6, 0], [lean * high * 0.8, high * 0.94, 0]]
  tube(world, trunk, [high * 0.036, high * 0.012], bark('#6b4a38'), { sides: 8, steps: 5 })
  for (let i = 0; i < pads; i++) {
    // With nine pads t climbs from 0.38 to about 0.91, while `far` shrinks with it, which gives
    // the tapering outline.
    const t = 0.38 + (i / pads) * 0.6
    const side = i % 2 ? 1 : -1
    const far = high * (1.06 - t) * chance.between(0.3, 0.5)
    const root = [trunk[1][0] * (1 - t) + trunk[3][0] * t, high * t, 0]
    const tip = plus(root, [side * far, high * 0.05, chance.near(far)])
    tube(world, [root, plus(root, [side * far * 0.5, -high * 0.01, (tip[2] - root[2]) * 0.5]), tip], [high * 0.014, high * 0.005], bark('#6b4a38'), { sides: 5 })
    // Half as thick as a thirtieth of nothing else here: the pad is only 0.03 of the height from
    // middle to top, and 2.6 draws its leaves out into needles.
    crown(world, tip, [far * 0.75 + high * 0.04, high * 0.03, far * 0.6 + high * 0.04], greens, 150, high * 0.03, chance, 2.6)
  }
}

export function willow(world, high, chance, { greens = ['#7f9a5a', '#9cb06a', '#64804c', '#b4c07c'], wind = 0.1, lean = 0.1 } = {}) {
  branches(world, high, chance, {
    forks: 5, first: 0.28, spread: 0.8, lean, thick: 0.044, colour: '#4d4034',
    each(tip) {
      for (let i = 0; i < 4; i++) {
        const fall = high * chance.between(0.22, 0.5)
        const [dx, dz] = [chance.near(high * 0.1) + wind * fall, chance.near(high * 0.1)]
        for (let k = 0; k < 22; k++) {
          const t = k / 21
          // Sideways the strand moves early (power 0.6) and downwards late (1.3), so it arches
          // over before it hangs.
          const place = [tip[0] + dx * t ** 0.6, tip[1] + high * 0.03 * Math.sin(t * 3) - fall * t ** 1.3, tip[2] + dz * t ** 0.6]
          // Leaves under 0.2 are left out, so long strands stop short of the ground.
          if (place[1] > 0.2) dab(world, place, unit([dx * 3, 0.5, dz * 3 - 0.6]), high * 0.015, leaf(chance.pick(greens), 0.12), chance, 3)
        }
      }
    },
  })
}

/** Plum and peach: bare dark wood, covered in blossom. */
export const blossom = (world, high, chance, { colours = ['#f3d3cf', '#eab3ae', '#fbe8e2', '#d98f8c'], ...more } = {}) =>
  branches(world, high, chance, {
    forks: 4, colour: '#3f302a', spread: 0.75, ...more,
    each: (tip) => crown(world, tip, [high * 0.085, high * 0.06, high * 0.085], colours, 26, high * 0.024, chance, 1.1),
  })

export function bush(world, at, size, chance, greens = ['#56703f', '#6f8a4c', '#465e38'], count = 60) {
  // The middle lies at 0.35 of the size and the half height is 0.6, so the lowest leaves sink into
  // the ground and no gap shows.
  crown(world, plus(at, [0, size * 0.35, 0]), [size, size * 0.6, size], greens, count, size * 0.28, chance)
}
