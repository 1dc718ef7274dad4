// Bridges, garden walls, rocks.
import { noise } from '../../ink/noise.mjs'
import { lerp } from '../../ink/numbers.mjs'
import { box, tube } from '../shapes/solids.mjs'
import { brick, marble, plaster } from '../stuff/built.mjs'
import { plain } from '../stuff/cloth.mjs'
import { ground } from '../stuff/land.mjs'

/** A stone bridge with one high arch, along x; [0, 0, 0] lies on the water under it. Returns the height of its way at x. */
export function archBridge(world, { long = 16, high = 4.2, wide = 3, arch = 3.1, colour = '#a9a494' } = {}) {
  const skin = brick(colour, { wide: 0.8, high: 0.36 })
  // The cap of 1.5 stays below a right angle, so the cosine is positive even for x beyond the
  // ends; a negative one would give NaN under the power 0.8. The middle is 4.2 high by default. At
  // the ends the curve would fall to about 0.77, so the floor of 0.9 takes over there.
  const top = (x) => Math.max(0.9, high * Math.cos(Math.min(1.5, Math.abs(x / (long / 2)) * 1.45)) ** 0.8)
  for (const side of [-1, 1]) {
    const z = (side * wide) / 2
    // t goes from the arch to the way. The angle runs backwards, from half a turn to 0, so that x
    // grows with s on both edges and the face does not cross itself.
    world.bent(28, 5, (s, t) => {
      const a = Math.PI * (1 - s)
      const x = lerp(Math.cos(a) * arch, (s - 0.5) * long, t)
      return [x, lerp(Math.sin(a) * arch * 1.02, top((s - 0.5) * long), t), z]
    }, skin, { mark: (s, t) => [s * long, t * high] })
    // One list of places serves the rail and its posts, so the rail bends exactly where a post
    // carries it.
    const rail = Array.from({ length: 15 }, (_, i) => (i / 14 - 0.5) * long * 0.98)
    tube(world, rail.map((x) => [x, top(x) + 0.62, z]), 0.1, marble('#c9c2b0'), { sides: 5 })
    // The posts start 0.1 under the way, which hides their feet where it slopes.
    for (const x of rail) box(world, [x, top(x) - 0.1, z], [0.2, 0.95, 0.2], marble('#c9c2b0'))
    tube(world, Array.from({ length: 13 }, (_, i) => [
      Math.cos((i / 12) * Math.PI) * (arch + 0.1), Math.sin((i / 12) * Math.PI) * (arch * 1.02 + 0.1), z * 1.02,
    ]), 0.13, marble('#cdc6b4'), { sides: 4 })
  }
  world.bent(28, 1, (s, t) => [(s - 0.5) * long, top((s - 0.5) * long), (t - 0.5) * wide], brick('#b8b1a0'), { mark: (s, t) => [s * long, t * wide] })
  // The same curve as the lower edge of both side faces, so the vault closes against them.
  world.bent(18, 1, (s, t) => [
    Math.cos(Math.PI * s) * arch, Math.sin(Math.PI * s) * arch * 1.02, (t - 0.5) * wide,
  ], brick('#7d786c'), { mark: (s, t) => [s * 9, t * wide] })
  return top
}

/** A garden wall along x with a round gate; a ridge of tiles runs on it. */
export function moonWall(world, { from, to, high = 3.4, gate = 0, radius = 1.35, colour = '#ece6d8', tile = '#4b5052' }) {
  const skin = plaster(colour, { stain: 0.35 })
  // The boxes leave a gap of 2.2 radii on either side of the gate, -2.97 to 2.97 by default, which
  // the pierced panels below fill. `from` and `to` must lie outside it. With radius 0 one box runs
  // the whole length.
  const hole = radius ? gate + radius * 2.2 : from
  const start = radius ? gate - radius * 2.2 : from
  for (const [a, b] of radius ? [[from, start], [hole, to]] : [[from, to]]) box(world, [(a + b) / 2, 0, 0], [b - a, high, 0.4], skin)
  if (radius) {
    const middle = radius + 0.1
    for (const z of [-0.2, 0.2]) {
      // round the frame, side by side, so that its corners are corners
      const frame = [[1, 0], [1, 1], [-1, 1], [-1, 0], [1, 0]].map(([x, up]) => [x * radius * 2.2, up ? high - middle : -middle])
      // 64 steps give each of the four sides 16, so the corners fall on a step.
      world.bent(64, 1, (s, t) => {
        // At s = 1 the floor would be 4, past the last pair of corners; the cap keeps it at 3.
        const side = Math.min(3, Math.floor(s * 4))
        const [x, y] = [0, 1].map((k) => lerp(frame[side][k], frame[side + 1][k], s * 4 - side))
        // At t = 0 the point of the frame is drawn in along its ray to the circle; at t = 1 it
        // stays. The wall must be higher than 2 * radius + 0.1, here 2.8, or the circle would
        // break through the frame.
        const r = t ? 1 : radius / Math.hypot(x, y)
        return [gate + x * r, middle + y * r, z]
      }, skin, { mark: (s, t) => [s * 4, t * 3] })
    }
    for (const z of [-0.22, 0.22]) tube(world, Array.from({ length: 33 }, (_, i) => [
      gate + Math.cos((i / 32) * 6.283) * radius, middle + Math.sin((i / 32) * 6.283) * radius, z,
    ]), 0.09, plain('#7d8082'), { sides: 5, soft: false })
    world.bent(32, 1, (s, t) => [gate + Math.cos(s * 6.283) * radius, middle + Math.sin(s * 6.283) * radius, (t - 0.5) * 0.44], plain('#9a9a94'))
  }
  world.bent(Math.ceil(to - from), 4, (s, t) => [lerp(from, to, s), high + 0.34 * Math.sin(t * Math.PI), (t - 0.5) * 1], plain(tile), { mark: (s, t) => [s, t] })
  tube(world, [[from, high + 0.38, 0], [to, high + 0.38, 0]], 0.1, plain('#3a3e40'), { sides: 6 })
}

/** 湖石: a rock that water has eaten, upright and full of hollows. */
export function lakeRock(world, { high = 2.4, seed = 1, colour = '#a5a79f' } = {}) {
  const skin = ground(colour, { rough: 1 })
  world.bent(18, 16, (s, t) => {
    const a = s * 2 * Math.PI
    // The noise is read along a circle, so the seam at s = 0 and s = 1 meets; `seed` moves the
    // circle to another place in the noise.
    const bump = noise(Math.cos(a) * 1.6 + seed * 5, Math.sin(a) * 1.6 + t * 5 + seed)
    // The girth is greatest at about two fifths of the height. The 0.45 keeps some body where the
    // noise is nought.
    const r = high * 0.34 * Math.sin(Math.min(3.1, 0.45 + t * 2.68)) ** 0.6 * (0.45 + 1.1 * bump)
    return [Math.cos(a) * r + high * 0.1 * Math.sin(t * 5 + seed), t * high, Math.sin(a) * r * 0.7]
  }, { ...skin, ink: 0.8 }, { round: true })
}
