// What is sold in the street. [0, 0, 0] is the middle of a thing's foot.
import { ball, box, tube, turned } from '../shapes/solids.mjs'
import { wood } from '../stuff/built.mjs'
import { cloth, plain } from '../stuff/cloth.mjs'

/** A cloth on four poles, lower in front. */
export function awning(world, { wide = 2.6, deep = 1.6, high = 2.3, colour = '#b8a67c', stripe } = {}) {
  // z is -1 at the front, so the poles there end 0.2 under `high` and the back ones 0.2 over it:
  // 2.1 and 2.5 by default.
  for (const x of [-1, 1]) for (const z of [-1, 1]) tube(world, [[x * wide * 0.48, 0, z * deep * 0.48], [x * wide * 0.48, high + z * 0.2, z * deep * 0.48]], 0.03, plain('#6b4c30'), { sides: 5 })
  const stuff = [cloth(colour), cloth(stripe ?? colour)]
  const strips = 7
  for (let i = 0; i < strips; i++) {
    // Both x and the ripple depend on i + s, so a strip ends exactly where the next begins and no
    // gap opens between colours.
    world.bent(3, 4, (s, t) => [
      ((i + s) / strips - 0.5) * (wide + 0.3), high + (t - 0.5) * 0.5 - 0.1 * Math.sin(t * Math.PI) - 0.04 * Math.sin((i + s) * 1.9), (t - 0.5) * (deep + 0.5),
    ], stuff[i % 2])
    // The hanging edge starts at high - 0.25, the height of the cloth's front at t = 0.
    world.bent(3, 1, (s, t) => [((i + s) / strips - 0.5) * (wide + 0.3), high - 0.25 - t * 0.2, -(deep + 0.5) / 2], stuff[i % 2])
  }
}

/** Round baskets one on the other; what steams out of the uppermost leaves it at the returned height. */
export function steamers(world, { rows = 3, radius = 0.28 } = {}) {
  const bamboo = wood('#c39a5c', { plank: 0.05 })
  for (let i = 0; i < rows; i++) turned(world, [0, i * 0.17, 0], [[radius, 0], [radius, 0.15], [radius * 1.05, 0.16], [0, 0.16]], bamboo, { sides: 16 })
  turned(world, [0, rows * 0.17, 0], [[radius, 0], [radius * 0.7, 0.07], [0, 0.1]], bamboo, { sides: 16 })
  // The lid stands on the last basket and its peak is 0.1 higher: three rows give 0.61.
  return rows * 0.17 + 0.1
}

export function bowls(world, count, { wide = 1.2, colour = '#e6ebe6', fill } = {}) {
  for (let i = 0; i < count; i++) {
    // Centres of equal shares of `wide`: four bowls in 1.2 stand at -0.45, -0.15, 0.15 and 0.45.
    const x = ((i + 0.5) / count - 0.5) * wide
    turned(world, [x, 0, (i % 2) * 0.16 - 0.08], [[0.035, 0], [0.085, 0.07], [0.075, 0.07]], plain(colour), { sides: 10 })
    if (fill) ball(world, [x, 0.06, (i % 2) * 0.16 - 0.08], 0.07, plain(fill), { sides: 8, high: 0.03 })
  }
}

export function bench(world, { wide = 1.3, colour = '#7a5236' } = {}) {
  box(world, [0, 0.42, 0], [wide, 0.05, 0.26], wood(colour))
  // The legs splay: for a width of 1.3 they go from 0.55 under the seat to 0.61 on the ground.
  for (const x of [-1, 1]) for (const z of [-1, 1]) tube(world, [[x * (wide / 2 - 0.1), 0.42, z * 0.07], [x * (wide / 2 - 0.04), 0, z * 0.12]], 0.028, plain('#5a3c28'), { sides: 5 })
}
