// Somebody near enough to see his hands: a third of the picture's height or more. He takes the same poses as a small
// person, but he has a face of his own, fingers, and folds in his robe.
import { between, minus, plus, times, unit } from '../../shapes/mesh.mjs'
import { box, tube } from '../../shapes/solids.mjs'
import { cloth, plain } from '../../stuff/cloth.mjs'
import { POSES } from '../poses.mjs'
import { garment, squareBadge, waist } from './garment.mjs'
import { hand } from './hand.mjs'
import { headOf, skinOf, UNIT } from './head.mjs'

const [UPPER, LOWER] = [0.172, 0.15]

/**
 * @param {import('../../light/world.mjs').World} world
 * @param {number[]} at the place between his feet
 * @param {object} who
 * @param {Awaited<ReturnType<import('./likeness.mjs').likeness>>} who.face
 * @param {keyof typeof POSES | object} who.pose or joints of his own, in the same form
 * @param {number} [who.turn] where he looks: 0 to the right, 90 away from us, 180 to the left, 270 at us
 * @param {{cut: 'robe' | 'jacket' | 'coat' | 'gown', colour: string}} who.dress also `pattern`, `badge` (see likeness.mjs), `belt`, `collar`, `sash`, `skirt`,
 *   `cape`, `ruff`: colours; `plates`: a coat of scales; `snow`: how much of it lies on him
 * @param {{kind: string}} who.hat see hats.mjs
 * @param {[object, object]} [who.hands] left and right: { at, grip, way, palm }, `at` in heights instead of the pose's; `false` hides it in the sleeve
 * @param {{nod?: number, look?: number}} [who.head] degrees: down, to his left
 * @returns where his hands hold, left and right, and his eyes
 */
export function near(world, at, who, chance) {
  const { face, turn = 0, height = 1.68, dress, hat = { kind: 'bun' }, head = {}, collar = '#ece4d2', stout = Math.max(0, face.f.flesh) } = who
  const joints = typeof who.pose === 'object' ? who.pose : POSES[who.pose ?? 'stand']
  const aside = ([x, y, z], spread, k) => [x, y, z ?? (k ? -spread : spread)]
  return world.put({ at, turn, size: height }, () => {
    world.closeUp(at, height)
    const hip = aside(joints.hip, 0, 0)
    const neck = aside(joints.neck, 0, 0)
    const spine = unit(minus(neck, hip))
    const lean = Math.atan2(spine[0], spine[1])
    const along = (t, ahead = 0) => plus(plus(hip, times(minus(neck, hip), t)), [Math.cos(lean) * ahead, -Math.sin(lean) * ahead, 0])
    const shoulders = [1, -1].map((side) => plus(along(0.92), [0, 0, side * 0.092]))
    const wishes = joints.hands.map((joint, k) => ({ at: aside(joint, 0.14, k), ...(who.hands?.[k] || {}) }))
    const arms = wishes.map((wish, k) => reach(shoulders[k], wish, k ? -1 : 1))
    const knees = joints.knees.map((joint, k) => aside(joint, 0.062, k))
    const feet = joints.feet.map((joint, k) => aside(joint, 0.058, k))
    const skin = skinOf(face.look)

    const laid = dress.badge ? [squareBadge(dress.badge, { at: along(0.66), lean })] : []
    garment(world, {
      hip, neck, along, lean, shoulders, knees, feet, elbows: arms.map(({ elbow }) => elbow), wrists: arms.map(({ wrist }) => wrist),
    }, { seed: (chance.next() * 50) | 0, ...dress, laid }, stout)
    for (const k of [0, 1]) leg(world, knees[k], feet[k], dress)
    if (dress.sash) world.put({ at: along(dress.cut === 'gown' ? 0.46 : 0.25, waist(stout).ahead), tip: (lean * 180) / Math.PI }, () => sash(world, dress.sash, waist(stout)))
    if (dress.cape) cape(world, dress.cape, along, shoulders)
    if (dress.ruff) for (let i = 0; i < 3; i++) world.bent(60, 3, (s, t) => {
      const a = s * 6.2832
      const r = 0.045 + 0.052 * t
      return plus(along(1.06), [Math.cos(a) * r, 0.008 * Math.sin(a * 20 + i * 2) * t + (i - 1) * 0.006, Math.sin(a) * r])
    }, plain(dress.ruff, { soft: 0.3 }), { round: true })
    // the collar of what is worn underneath
    tube(world, [along(0.97), along(1.12)], [0.05, 0.039], plain(collar), { sides: 16 })
    if (dress.belt) world.put({ at: along(0.26, waist(stout).ahead + 0.003), tip: (lean * 180) / Math.PI }, () => girdle(world, dress.belt, waist(stout)))

    const holds = arms.map(({ wrist, elbow, way }, k) => {
      const wish = wishes[k]
      if (who.hands?.[k] === false) return world.there(wrist)
      const side = k ? -1 : 1
      if (dress.cut !== 'jacket') tube(world, [plus(wrist, times(unit(minus(wrist, elbow)), -0.03)), plus(wrist, times(way, 0.006))], [0.026, 0.022], plain(collar), { sides: 12 })
      return world.there(hand(world, wrist, { way, palm: wish.palm ?? [0, -0.5, -side], grip: wish.grip, side, size: 1.06 }, skin))
    })

    const nod = lean * 0.5 + ((head.nod ?? 0) * Math.PI) / 180
    const chin = plus(along(1.02), [Math.sin(lean * 0.8) * 0.03, 0.03, 0])
    const eyes = plus(chin, [Math.sin(nod) * 0.086 + 0.014, Math.cos(nod) * 0.086, 0])
    const nape = [-45 * UNIT, -42 * UNIT]
    tube(world, [along(1.0), plus(eyes, [Math.cos(nod) * nape[0] + Math.sin(nod) * nape[1], Math.cos(nod) * nape[1] - Math.sin(nod) * nape[0], 0])], [0.036, 0.03], skin, { sides: 14 })
    const seen = world.put({ at: eyes, tip: (nod * 180) / Math.PI, turn: head.look ?? 0, separate: false }, () => {
      headOf(world, face, hat, chance)
      return world.there([100 * UNIT, 0, 0])
    })
    return { left: holds[0], right: holds[1], eyes: seen }
  })
}

/** trousers and shoes, as far as the dress leaves them to be seen */
function leg(world, knee, foot, { cut, trousers = '#8d8672', shoes = cut === 'jacket' ? '#5a4634' : '#221b19' }) {
  const ankle = plus(foot, [-0.008, 0.035, 0])
  if (cut === 'jacket' || cut === 'coat') {
    tube(world, [knee, between(knee, ankle, 0.5), ankle], cut === 'coat' ? [0.05, 0.034] : [0.052, 0.026], cloth(cut === 'coat' ? shoes : trousers), { sides: 14 })
  }
  tube(world, [plus(foot, [-0.032, 0.02, 0]), plus(foot, [0.02, 0.024, 0]), plus(foot, [0.1, 0.014, 0])], (t) => 0.024 - 0.006 * t, plain(shoes), { sides: 10 })
}

/** 斗篷: it hangs from both shoulders and stands out a little behind */
function cape(world, colour, along, shoulders) {
  const [l, r] = shoulders.map((p) => plus(p, [0, 0.03, 0]))
  const neck = along(1.02, -0.03)
  const down = neck[1] - 0.1
  world.bent(36, 16, (s, t) => {
    const aside = 2 * s - 1
    const top = between(neck, aside > 0 ? l : r, Math.abs(aside) * 1.25)
    const fold = Math.sin(aside * 15) * 0.013 * t
    return [top[0] + 0.03 * (Math.abs(aside) > 0.8 ? 1 : 0) - 0.075 * Math.sqrt(1 - aside * aside * 0.9) * Math.min(1, t * 4) - 0.09 * t * t + fold, top[1] - t * down, top[2] * (1 + 0.55 * t) + aside * 0.012]
  }, cloth(colour))
}

function sash(world, colour, { deep, wide }) {
  const stuff = cloth(colour)
  world.bent(32, 5, (s, t) => {
    const a = s * 6.2832
    const r = 1 + 0.04 * Math.sin(t * 3.14)
    return [Math.cos(a) * (deep + 0.008) * r, (t - 0.5) * 0.036, Math.sin(a) * (wide + 0.008) * r]
  }, stuff, { round: true })
  for (const [z, long] of [[0.02, 0.15], [0.042, 0.12]]) world.bent(3, 8, (s, t) => [deep + 0.013 + 0.012 * Math.sin(t * 2), -t * long, z + (s - 0.5) * 0.024 + 0.012 * t], stuff)
}

/** 革带: too wide on purpose, it hangs a little in front */
function girdle(world, colour, { deep, wide }) {
  const at = (a) => [Math.cos(a) * (deep + 0.011), -0.012 * Math.cos(a), Math.sin(a) * (wide + 0.011)]
  tube(world, Array.from({ length: 25 }, (_, i) => at((i / 24) * 6.2832)), 0.0085, plain('#2a1d18'), { sides: 6, soft: false })
  for (let i = 0; i < 16; i++) {
    const a = ((i + 0.5) / 16) * 6.2832
    world.put({ at: at(a), turn: (a * 180) / Math.PI }, () => box(world, [0.006, -0.008, 0], [0.01, 0.016, i % 2 ? 0.022 : 0.014], plain(colour)))
  }
}

/** The wrist lies behind what the hand does; the elbow hangs down and out. */
function reach(shoulder, { at, way, elbow: out = [-0.25, -1, 0.55] }, side) {
  let on = way && unit(way)
  let wrist = on ? minus(at, times(on, 0.05)) : at
  let arm = minus(wrist, shoulder)
  let long = Math.hypot(...arm)
  const most = (UPPER + LOWER) * 0.995
  if (long > most) {
    wrist = plus(shoulder, times(arm, most / long))
    arm = minus(wrist, shoulder)
    long = most
  }
  const line = unit(arm)
  const upTo = (UPPER ** 2 - LOWER ** 2 + long ** 2) / (2 * long)
  const away = Math.sqrt(Math.max(0.0002, UPPER ** 2 - upTo ** 2))
  const drop = [out[0], out[1], out[2] * side]
  const square = unit(minus(drop, times(line, drop[0] * line[0] + drop[1] * line[1] + drop[2] * line[2])))
  const elbow = plus(plus(shoulder, times(line, upTo)), times(square, away))
  on ??= unit(minus(wrist, elbow))
  return { elbow, wrist, way: on }
}
