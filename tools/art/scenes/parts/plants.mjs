// What grows low.
import { unit } from '../form/mesh.mjs'
import { plain } from '../stuff/cloth.mjs'

/** Blades of grass, reeds, corn: single strokes. `area` is [x0, x1, z0, z1]. */
export function grass(world, chance, { count, area: [x0, x1, z0, z1], height = () => 0, colours, size = 0.3, wide = 0.09, wind = 0.3, where }) {
  const tones = colours.map((colour) => world.number(plain(colour, { ink: 0, soft: 0.5, noShadow: true })))
  for (let i = 0; i < count; i++) {
    const [x, z] = [chance.between(x0, x1), chance.between(z0, z1)]
    if (where && !where(x, z)) continue
    const y = height(x, z)
    const long = size * chance.between(0.5, 1.2)
    const lean = chance.near(0.4) + wind * 0.5
    const way = unit([lean * 0.6, 0.9, -0.4])
    world.triangle([[x - long * wide, y, z], [x + long * wide, y, z], [x + lean * long, y + long, z]], [way, way, way], [[0, 0], [1, 0], [0, 1]], chance.pick(tones))
  }
}
