// A small person who does something. Good up to 100 points; nearer than that he would need a real face.
import { minus, plus, times, unit } from '../shapes/mesh.mjs'
import { ball, tube, wrap } from '../shapes/solids.mjs'
import { cloth, face, plain } from '../stuff/cloth.mjs'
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
  const { pose = 'stand', turn = 0, height = 1.66, dress = 'jacket', colour, under = '#cdbd9c', badge, skin = '#d9a87c', head = 'bun', beard, wide = dress === 'robe' || dress === 'gown' } = who
  const size = height * (1 + chance.near(0.05))
  return world.put({ at, turn: turn + chance.near(7), size }, () => {
    const stir = (joint, spread, k) => [joint[0] + chance.near(0.014), Math.max(0.01, joint[1] + (joint[1] > 0.05 ? chance.near(0.012) : 0)), joint[2] ?? (k ? -spread : spread)]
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
    const body = cloth(colour, { badge })
    const sleeve = cloth(colour)

    dressing[dress](world, { hip, neck, knees, feet, along, lean, body, under, skin, chance, pose })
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
  // what hangs from a wide sleeve
  world.bent(5, 3, (s, t) => {
    const from = plus(elbow, times(minus(hand, elbow), s * 0.94))
    return plus(from, [-0.03 * t * s, -t * (0.06 + 0.17 * s), side * (0.02 * Math.sin(t * 3) + 0.012)])
  }, body)
  world.bent(5, 3, (s, t) => {
    const from = plus(elbow, times(minus(hand, elbow), s * 0.94))
    return plus(from, [-0.03 * t * s, -t * (0.06 + 0.17 * s), -side * (0.02 * Math.sin(t * 3) + 0.012)])
  }, body)
}

function trunk(along, lean, from = 0) {
  return [
    { at: along(1.02), wide: 0.03, deep: 0.03, tip: -lean },
    { at: along(0.97), wide: 0.07, deep: 0.045, tip: -lean },
    { at: along(0.86), wide: 0.103, deep: 0.062, tip: -lean },
    { at: along(0.55, 0.006), wide: 0.1, deep: 0.074, tip: -lean },
    { at: along(0.22, 0.004), wide: 0.096, deep: 0.074, tip: -lean },
    { at: along(from), wide: 0.108, deep: 0.086, tip: -lean },
  ]
}

function leg(world, hip, knee, foot, cloth, shoe, [thick, thin]) {
  tube(world, [hip, knee, [foot[0], foot[1] + 0.03, foot[2]]], (t) => (t < 0.5 ? thick : thick + (thin - thick) * (t - 0.5) * 2), cloth, { sides: 7 })
  tube(world, [[foot[0] - 0.02, foot[1] + 0.018, foot[2]], [foot[0] + 0.085, foot[1] + 0.012, foot[2]]], 0.024, shoe, { sides: 6 })
}

const belt = (world, along, lean, colour) =>
  wrap(world, [{ at: along(0.2), wide: 0.101, deep: 0.08, tip: -lean }, { at: along(0.28), wide: 0.101, deep: 0.08, tip: -lean }], plain(colour), { sides: 12, steps: 1 })

/** A long garment: from the hips down to a hem that holds the feet, or lies round the knees of one who kneels. */
function skirt({ hip, knees, feet, along, lean, pose }, hem, loose) {
  const low = [...feet, ...knees.filter(([, up]) => up < 0.12)]
  const [back, front] = [Math.min(...low.map(([x]) => x)), Math.max(...low.map(([x]) => x))]
  const rings = []
  if (pose === 'sit' || pose === 'reach') {
    rings.push({ at: [0.14, 0.3, 0], wide: 0.12, deep: 0.13, tip: 0.1 })
  } else if (knees[0][1] > 0.12) {
    const middle = (knees[0][0] + knees[1][0]) / 2
    rings.push({ at: [(middle + hip[0]) / 2, (knees[0][1] + hip[1]) / 2, 0], wide: 0.118 + loose * 0.3, deep: 0.1 + Math.abs(knees[0][0] - knees[1][0]) * 0.35, tip: 0 })
  }
  rings.push({ at: [(back + front) / 2 + 0.01, hem, 0], wide: 0.125 + loose, deep: (front - back) / 2 + 0.1 + loose * 0.6, tip: 0 })
  return rings
}
const folds = (count, depth) => (angle, t) => depth * Math.max(0, t - 0.45) * Math.sin(angle * count + 0.7)

const dressing = {
  robe(world, body) {
    const { along, lean, feet, chance } = body
    for (const foot of feet) tube(world, [[foot[0] - 0.02, 0.02, foot[2]], [foot[0] + 0.1, 0.015, foot[2]]], 0.028, plain('#1d1816'), { sides: 6 })
    wrap(world, [...trunk(along, lean, 0.02), ...skirt(body, 0.035, 0.015)], body.body, { sides: 18, fold: folds(5 + Math.floor(chance.next() * 3), 0.16) })
    belt(world, along, lean, '#2a1f1a')
  },
  gown(world, body) {
    const { along, lean, chance } = body
    wrap(world, trunk(along, lean, 0.12), body.body, { sides: 14 })
    wrap(world, [{ at: along(0.42), wide: 0.092, deep: 0.072, tip: -lean }, { at: along(0.1), wide: 0.104, deep: 0.088, tip: -lean }, ...skirt(body, 0.015, 0.035)], cloth(body.under), { sides: 20, fold: folds(8 + Math.floor(chance.next() * 3), 0.2) })
    belt(world, (t) => along(t + 0.14), lean, '#8a3b34')
  },
  jacket(world, body) {
    const { hip, knees, feet, along, lean, under, skin } = body
    for (const k of [0, 1]) {
      const side = k ? -1 : 1
      leg(world, plus(hip, [0, 0, side * 0.05]), knees[k], feet[k], cloth(under), plain('#4a3a2c'), [0.056, 0.034])
    }
    const hem = plus(hip, times(minus(along(0), along(0.3)), 0.75))
    wrap(world, [...trunk(along, lean), { at: hem, wide: 0.122, deep: 0.108, tip: -lean }], body.body, { sides: 14, fold: folds(5, 0.1) })
    belt(world, along, lean, '#5b4a36')
  },
  /** padded coat to the knees, boots */
  coat(world, body) {
    const { hip, knees, feet, along, lean, under } = body
    for (const k of [0, 1]) leg(world, plus(hip, [0, 0, k ? -0.05 : 0.05]), knees[k], feet[k], cloth(under), plain('#241d1a'), [0.056, 0.044])
    const low = [(knees[0][0] + knees[1][0]) / 2, Math.max(0.06, (knees[0][1] + knees[1][1]) / 2 - 0.02), 0]
    const spread = Math.abs(knees[0][0] - knees[1][0]) / 2
    wrap(world, [...trunk(along, lean), { at: low, wide: 0.135, deep: 0.115 + spread, tip: 0 }], body.body, { sides: 14, fold: folds(4, 0.08) })
    belt(world, along, lean, '#2a1f1a')
    for (const side of [1, -1]) ball(world, plus(along(0.9), [0, 0, side * 0.115]), 0.05, body.body, { sides: 8, high: 0.04 })
  },
}
