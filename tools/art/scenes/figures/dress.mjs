// What people wear, from the neck down. A body is given by its joints, and by `along(t)`: the place on its spine, 0 at the
// hips and 1 at the neck.
import { minus, plus, times } from '../shapes/mesh.mjs'
import { ball, tube, wrap } from '../shapes/solids.mjs'
import { cloth, plain } from '../stuff/cloth.mjs'

/**
 * Lists the body's rings from the neck down to `from` on the spine, all tipped with the lean.
 * Garments append their lower rings to this list, so it must keep running downward. A `from` above
 * 0 stops short of the hips, as the gown does, whose skirt overlaps it.
 */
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

/**
 * `cloth` here is a finished material and hides the imported function of that name. The leg keeps
 * `thick` to the knee, then tapers: 0.056 to 0.034 gives 0.045 at t = 0.75. Feet point along +x.
 */
function leg(world, hip, knee, foot, cloth, shoe, [thick, thin]) {
  tube(world, [hip, knee, [foot[0], foot[1] + 0.03, foot[2]]], (t) => (t < 0.5 ? thick : thick + (thin - thick) * (t - 0.5) * 2), cloth, { sides: 7 })
  tube(world, [[foot[0] - 0.02, foot[1] + 0.018, foot[2]], [foot[0] + 0.085, foot[1] + 0.012, foot[2]]], 0.024, shoe, { sides: 6 })
}

/**
 * A little wider than the trunk at this height, so that it shows outside the garment.
 */
const belt = (world, along, lean, colour) =>
  wrap(world, [
    { at: along(0.2), wide: 0.101, deep: 0.08, tip: -lean }, { at: along(0.28), wide: 0.101, deep: 0.08, tip: -lean },
  ], plain(colour), { sides: 12, steps: 1 })

/** A long garment: from the hips down to a hem that holds the feet, or lies round the knees of one who kneels. */
function skirt({ hip, knees, feet, pose }, hem, loose) {
  // Knees lower than 0.12 count as touching the ground, so the hem reaches round them as well as
  // the feet.
  const low = [...feet, ...knees.filter(([, up]) => up < 0.12)]
  const [back, front] = [Math.min(...low.map(([x]) => x)), Math.max(...low.map(([x]) => x))]
  const rings = []
  if (pose === 'sit' || pose === 'reach') {
    // Seated poses use a fixed place for the lap, whatever the joints say.
    rings.push({ at: [0.14, 0.3, 0], wide: 0.12, deep: 0.13, tip: 0.1 })
  } else if (knees[0][1] > 0.12) {
    // With the first knee raised, a ring halfway from hip to knees widens as the knees part. With
    // it low there is no such ring, and the cloth falls straight to the hem.
    const middle = (knees[0][0] + knees[1][0]) / 2
    rings.push({
      at: [(middle + hip[0]) / 2, (knees[0][1] + hip[1]) / 2, 0], wide: 0.118 + loose * 0.3, deep: 0.1 + Math.abs(knees[0][0] - knees[1][0]) * 0.35,
      tip: 0,
    })
  }
  // For feet at -0.1 and 0.1 and `loose` 0.015 the hem is 0.1 + 0.1 + 0.009 = 0.209 deep, so it
  // clears both.
  rings.push({ at: [(back + front) / 2 + 0.01, hem, 0], wide: 0.125 + loose, deep: (front - back) / 2 + 0.1 + loose * 0.6, tip: 0 })
  return rings
}
/**
 * No folds above t = 0.45; from there they deepen to 0.55 of `depth` at the hem. `count` must be
 * whole, or the wave does not meet itself after a full turn.
 */
const folds = (count, depth) => (angle, t) => depth * Math.max(0, t - 0.45) * Math.sin(angle * count + 0.7)

export const DRESSES = {
  robe(world, body) {
    const { along, lean, feet, chance } = body
    // Shoes are drawn alone, since the robe covers the legs.
    for (const foot of feet) tube(world, [[foot[0] - 0.02, 0.02, foot[2]], [foot[0] + 0.1, 0.015, foot[2]]], 0.028, plain('#1d1816'), { sides: 6 })
    wrap(world, [...trunk(along, lean, 0.02), ...skirt(body, 0.035, 0.015)], body.stuff, { sides: 18, fold: folds(5 + Math.floor(chance.next() * 3), 0.16) })
    belt(world, along, lean, '#2a1f1a')
  },
  gown(world, body) {
    const { along, lean, chance } = body
    wrap(world, trunk(along, lean, 0.12), body.stuff, { sides: 14 })
    // The skirt starts at 0.42, above the trunk's lower end at 0.12, so no gap opens at the waist.
    wrap(world, [
      { at: along(0.42), wide: 0.092, deep: 0.072, tip: -lean }, { at: along(0.1), wide: 0.104, deep: 0.088, tip: -lean },
      ...skirt(body, 0.015, 0.035),
    ], cloth(body.under), { sides: 20, fold: folds(8 + Math.floor(chance.next() * 3), 0.2) })
    // Shifting the spine by 0.14 puts the belt at 0.34 to 0.42, over the skirt's upper edge.
    belt(world, (t) => along(t + 0.14), lean, '#8a3b34')
  },
  jacket(world, body) {
    const { hip, knees, feet, along, lean, under } = body
    for (const k of [0, 1]) {
      const side = k ? -1 : 1
      leg(world, plus(hip, [0, 0, side * 0.05]), knees[k], feet[k], cloth(under), plain('#4a3a2c'), [0.056, 0.034])
    }
    // Carries the line of the lower spine on past the hips, so the jacket's hem follows a bent
    // body.
    const hem = plus(hip, times(minus(along(0), along(0.3)), 0.75))
    wrap(world, [...trunk(along, lean), { at: hem, wide: 0.122, deep: 0.108, tip: -lean }], body.stuff, { sides: 14, fold: folds(5, 0.1) })
    belt(world, along, lean, '#5b4a36')
  },
  /** padded coat to the knees, boots */
  coat(world, body) {
    const { hip, knees, feet, along, lean, under } = body
    for (const k of [0, 1]) leg(world, plus(hip, [0, 0, k ? -0.05 : 0.05]), knees[k], feet[k], cloth(under), plain('#241d1a'), [0.056, 0.044])
    // The hem hangs just below the knees' mean height but never under 0.06, which keeps it off the
    // ground when kneeling.
    const low = [(knees[0][0] + knees[1][0]) / 2, Math.max(0.06, (knees[0][1] + knees[1][1]) / 2 - 0.02), 0]
    const spread = Math.abs(knees[0][0] - knees[1][0]) / 2
    wrap(world, [...trunk(along, lean), { at: low, wide: 0.135, deep: 0.115 + spread, tip: 0 }], body.stuff, { sides: 14, fold: folds(4, 0.08) })
    belt(world, along, lean, '#2a1f1a')
    // Padding at the shoulders, set just outside the trunk's widest upper ring.
    for (const side of [1, -1]) ball(world, plus(along(0.9), [0, 0, side * 0.115]), 0.05, body.stuff, { sides: 8, high: 0.04 })
  },
}
