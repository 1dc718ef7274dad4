// What grows low.
import { unit } from '../shapes/mesh.mjs'
import { tube, turned } from '../shapes/solids.mjs'
import { plain } from '../stuff/cloth.mjs'

/** Blades of grass, reeds, corn: single strokes. `area` is [x0, x1, z0, z1]. */
export function grass(world, chance, { count, area: [x0, x1, z0, z1], height = () => 0, colours, size = 0.3, wide = 0.09, wind = 0.3, where }) {
  // Each colour is registered once, before the loop, and the blades share the numbers.
  const tones = colours.map((colour) => world.number(plain(colour, { ink: 0, soft: 0.5, noShadow: true })))
  for (let i = 0; i < count; i++) {
    const [x, z] = [chance.between(x0, x1), chance.between(z0, z1)]
    // `count` is the number of tries: a place that `where` refuses is not replaced, so fewer
    // blades may grow.
    if (where && !where(x, z)) continue
    const y = height(x, z)
    const long = size * chance.between(0.5, 1.2)
    const lean = chance.near(0.4) + wind * 0.5
    // All three corners share this normal, mostly upwards and a little towards -z, though the
    // blade itself stands upright; it is shaded more like the ground than like a wall.
    const way = unit([lean * 0.6, 0.9, -0.4])
    world.triangle([[x - long * wide, y, z], [x + long * wide, y, z], [x + lean * long, y + long, z]], [way, way, way], [[0, 0], [1, 0], [0, 1]], chance.pick(tones))
  }
}

/** Leaves that float, and a few flowers over them. */
export function lotus(world, chance, places, { colour = '#e8a7ac' } = {}) {
  for (const [x, z] of places) {
    for (let i = 0; i < 16; i++) {
      const [dx, dz, r] = [chance.near(1.9), chance.near(1.5), chance.between(0.2, 0.42)]
      // About a third of the leaves stand clear of the surface; the rest lie at 0.03, just above y
      // = 0, from which everything here is measured.
      const y = chance.chance(0.35) ? chance.between(0.15, 0.4) : 0.03
      turned(world, [x + dx, y, z + dz], [[0, 0], [r * 0.5, 0.015], [r, 0.06]], plain(chance.pick(['#6f9468', '#84a878', '#5a8060']), { ink: 0.5 }), { sides: 9 })
    }
    for (let i = 0; i < 3; i++) {
      const at = [x + chance.near(1.4), 0, z + chance.near(1.2)]
      tube(world, [at, [at[0], 0.55, at[2]]], 0.015, plain('#5a8060'), { sides: 3 })
      // The bud starts at 0.5 while its stem reaches 0.55, so the two never come apart.
      turned(world, [at[0], 0.5, at[2]], [[0.03, 0], [0.13, 0.1], [0.1, 0.24], [0, 0.28]], plain(colour), { sides: 8 })
    }
  }
}
