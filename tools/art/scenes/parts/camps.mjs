// Tents and fires of sticks.
import { tube, turned } from '../shapes/solids.mjs'
import { cloth, plain } from '../stuff/cloth.mjs'

/** A soldiers' tent: cloth over a ridge pole, its open end towards us. `lit`: a lamp within. */
export function tent(world, { wide = 3.6, high = 2.4, deep = 5, colour = '#c9bb98', lit = 0, hem = '#7d4234' } = {}) {
  const skin = lit ? { ...cloth(colour), glow: lit } : cloth(colour)
  const [w, d] = [wide / 2, deep / 2]
  // The ridge is at full height at both ends and dips by 0.16 in the middle.
  const sag = (s) => high - 0.16 * Math.sin(s * Math.PI)
  for (const side of [-1, 1]) {
    // `t` runs from the ridge to the ground. The power below 1 moves the cloth outwards sooner
    // than a straight slope would.
    world.bent(6, 5, (s, t) => [side * w * t ** 0.85 * 1.02, sag(s) * (1 - t) + 0.05, -d + deep * s], skin)
    // The hem lies just outside the skin, 1.03 against 1.02 of the half width, so the cloth
    // doesn't cover it.
    world.bent(6, 1, (s, t) => [side * (w * 1.03 + t * 0.02), 0.28 - t * 0.26, -d + deep * s], cloth(hem))
    // the flaps, drawn aside
    world.flat([[0, sag(0), -d], [side * w, 0.05, -d], [side * w * 0.5, 0.05, -d + 0.25]], skin)
  }
  world.flat([[0, high, d], [w, 0.05, d], [-w, 0.05, d]], skin)
  // Stands half a metre behind the opening and passes for the inside: dark, or glowing twice as
  // strongly as the cloth when `lit` is set.
  world.flat([[0, high * 0.96, -d + 0.5], [w * 0.9, 0.05, -d + 0.5], [-w * 0.9, 0.05, -d + 0.5]], lit ? plain('#f0a850', { glow: lit * 2 }) : plain('#2a2320'))
  tube(world, [[0, 0, -d - 0.04], [0, high + 0.3, -d - 0.04]], 0.045, plain('#4a3526'), { sides: 5 })
}

/** A general's round tent with a painted border. */
export function pavilion(world, { radius = 3.6, high = 2.2, top = 4.2, colour = '#d9cba8', trim = '#3a5f7d', lit = 0 } = {}) {
  const skin = lit ? { ...cloth(colour), glow: lit } : cloth(colour)
  turned(world, [0, 0, 0], [[radius, 0], [radius, high]], skin, { sides: 18 })
  // The roof begins half a metre below the top of the wall and 12% further out, so it hangs over
  // as eaves. The trim that follows is wider still, to show on top of it.
  turned(world, [0, 0, 0], [[radius * 1.12, high - 0.5], [radius * 1.08, high - 0.05], [radius * 0.55, high + (top - high) * 0.5], [0, top]], skin, { sides: 18 })
  turned(world, [0, high - 0.62, 0], [[radius * 1.14, 0], [radius * 1.13, 0.22]], cloth(trim), { sides: 18 })
  world.flat([
    [-0.8, 0, -radius - 0.02], [0.8, 0, -radius - 0.02], [0.5, high - 0.3, -radius - 0.02], [-0.5, high - 0.3, -radius - 0.02],
  ], lit ? plain('#f0a850', { glow: lit * 2 }) : plain('#2a2320'))
  tube(world, [[0, top - 0.1, 0], [0, top + 0.7, 0]], 0.05, plain('#4a3526'), { sides: 5 })
}

/** 蒙古包 */
export const yurt = (world, { radius = 3, colour = '#e6ddc6', trim = '#2f5a7a' } = {}) => {
  turned(world, [0, 0, 0], [[radius, 0], [radius, 1.6], [radius * 0.7, 2.35], [radius * 0.2, 2.8], [0, 2.82]], cloth(colour), { sides: 18 })
  for (const y of [0.35, 1.5]) turned(world, [0, y, 0], [[radius * 1.015, 0], [radius * 1.015, 0.12]], cloth(trim), { sides: 18 })
  world.flat([[-0.5, 0, -radius - 0.03], [0.5, 0, -radius - 0.03], [0.5, 1.4, -radius - 0.03], [-0.5, 1.4, -radius - 0.03]], plain('#8a3f2c'))
}

export function campfire(world, chance) {
  for (let i = 0; i < 6; i++) {
    // Six steps of 1.05 make 6.3, about one full turn, and the chance part keeps the sticks from
    // lying too evenly. Each one leans from the ground at 0.6 inwards to a height of 0.34.
    const a = i * 1.05 + chance.near(0.2)
    tube(world, [[Math.cos(a) * 0.6, 0.06, Math.sin(a) * 0.6], [Math.cos(a) * 0.05, 0.34, Math.sin(a) * 0.05]], 0.06, plain('#2f231c'), { sides: 5 })
  }
}
