// A small person who does something. Good up to 100 points; nearer than that he would need a real face.
import { minus, plus, times, unit } from '../shapes/mesh.mjs'
import { ball, tube } from '../shapes/solids.mjs'
import { cloth, face, plain } from '../stuff/cloth.mjs'
import { DRESSES } from './dress.mjs'
import { HEADS } from './heads.mjs'
import { POSES } from './poses.mjs'

const ARM = 0.175 // each half of it

/**
 * @param {import('../light/world.mjs').World} world
 * @param {number[]} at the place between the feet
 * @param {object} who
 * @param {keyof typeof POSES} who.pose
 * @param {number} [who.turn] where he looks: 0 to the right, 90 away from us, 180 to the left, 270 at us
 * @param {number} [who.height] in metres
 * @param {'robe' | 'jacket' | 'gown' | 'coat'} [who.dress] official or scholar; worker; woman; soldier
 * @param {string} who.colour
 * @param {string} [who.under] trousers, skirt, collar
 * @param {boolean} [who.badge] an official's square on the breast
 * @param {keyof typeof HEADS} [who.head]
 * @param {string} [who.beard] its colour
 * @returns {{left: number[], right: number[], shoulder: number[], top: number[]}} where his hands are, and what they hold can go
 */
export function person(world, at, who, chance) {
  const {
    pose = 'stand', turn = 0, height = 1.66, dress = 'jacket', colour, under = '#cdbd9c', badge, skin = '#d9a87c', head = 'bun', beard,
    wide = dress === 'robe' || dress === 'gown',
  } = who
  const size = height * (1 + chance.near(0.05))
  return world.put({ at, turn: turn + chance.near(7), size }, () => {
    const stir = (joint, spread, k) => [
      joint[0] + chance.near(0.014), Math.max(0.01, joint[1] + (joint[1] > 0.05 ? chance.near(0.012) : 0)), joint[2] ?? (k ? -spread : spread),
    ]
    const joints = POSES[pose]
    const hip = stir(joints.hip, 0)
    const neck = stir(joints.neck, 0)
    const hands = joints.hands.map((joint, k) => stir(joint, 0.14, k))
    const knees = joints.knees.map((joint, k) => stir(joint, 0.06, k))
    const feet = joints.feet.map((joint, k) => stir(joint, 0.055, k))
    const spine = unit(minus(neck, hip))
    const lean = Math.atan2(spine[0], spine[1])
    const along = (t, ahead = 0) => plus(plus(hip, times(minus(neck, hip), t)), [Math.cos(lean) * ahead, -Math.sin(lean) * ahead, 0])
    const shoulders = [1, -1].map((side) => plus(along(0.94), [0, 0, side * 0.092]))
    const sleeve = cloth(colour)

    DRESSES[dress](world, { hip, knees, feet, along, lean, pose, under, stuff: cloth(colour, { badge }), chance })
    for (const k of [0, 1]) arm(world, shoulders[k], hands[k], k ? -1 : 1, sleeve, wide, skin)

    const nod = lean * 0.45 + (who.nod ?? 0)
    const top = plus(neck, [Math.sin(nod + lean * 0.4) * 0.09, Math.cos(nod + lean * 0.4) * 0.085, 0])
    tube(world, [along(0.96), top], 0.03, plain(skin), { sides: 6 })
    world.put({ at: top, tip: (nod * 180) / Math.PI, turn: chance.near(14), size: 1.2, separate: false }, () => {
      ball(world, [0, 0, 0], 0.054, face(skin), { sides: 12, high: 0.068 })
      if (beard) tube(world, [[0.045, -0.035, 0], [0.062, -0.075, 0], [0.055, -0.13, 0]], [0.026, 0.004], plain(beard), { sides: 5 })
      HEADS[head](world, chance)
    })
    return { left: world.there(hands[0]), right: world.there(hands[1]), shoulder: world.there(shoulders[0]), top: world.there(plus(top, [0, 0.07, 0])) }
  })
}

/** The elbow hangs down and out as far as the arm's length lets it. */
function arm(world, shoulder, hand, side, body, wide, skin) {
  const reach = minus(hand, shoulder)
  const long = Math.hypot(...reach)
  const out = Math.sqrt(Math.max(0.0004, ARM ** 2 - (long / 2) ** 2))
  const way = unit(reach)
  const down = [0, -1, side * 0.5]
  const drop = unit(minus(down, times(way, down[0] * way[0] + down[1] * way[1] + down[2] * way[2])))
  const elbow = plus(plus(shoulder, times(reach, 0.5)), times(drop, out))
  tube(world, [shoulder, elbow, hand], wide ? [0.04, 0.046] : [0.037, 0.027], body, { sides: 7 })
  ball(world, hand, 0.022, plain(skin), { sides: 6 })
  if (!wide) return
  // what hangs from a wide sleeve, inside and outside
  for (const face of [side, -side]) {
    world.bent(5, 3, (s, t) => {
      const from = plus(elbow, times(minus(hand, elbow), s * 0.94))
      return plus(from, [-0.03 * t * s, -t * (0.06 + 0.17 * s), face * (0.02 * Math.sin(t * 3) + 0.012)])
    }, body)
  }
}
