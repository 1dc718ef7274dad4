// A horse, small and shaggy as they are on the steppe. It looks along x; [0, 0, 0] lies under its belly.
import { between, plus } from '../shapes/mesh.mjs'
import { clay, limb, lump } from '../shapes/clay.mjs'
import { ball, tube, wrap } from '../shapes/solids.mjs'
import { cloth, plain } from '../stuff/cloth.mjs'
import { person } from './person.mjs'

/**
 * Four legs as [knee, foot]: the front pair first, then the hind pair, and in each pair the one at
 * positive z first. Their x counts from the top of the leg, their y from the ground. `rear` is how
 * steeply the back climbs towards the front; `head` raises or lowers the head, and below -0.8 it
 * means grazing.
 */
const GAITS = {
  stand: { legs: [[[0.02, 0.3], [0, 0]], [[0.0, 0.3], [-0.03, 0]], [[-0.05, 0.34], [0.02, 0]], [[-0.07, 0.34], [-0.02, 0]]], head: 0, rear: 0 },
  graze: { legs: [[[0.06, 0.3], [0.1, 0]], [[0.0, 0.3], [-0.03, 0]], [[-0.05, 0.34], [0.02, 0]], [[-0.07, 0.34], [-0.04, 0]]], head: -1, rear: 0 },
  walk: { legs: [[[0.14, 0.34], [0.16, 0.02]], [[-0.06, 0.3], [-0.16, 0]], [[0.02, 0.32], [0.12, 0]], [[-0.14, 0.34], [-0.12, 0.03]]], head: 0, rear: 0 },
  gallop: { legs: [[[0.3, 0.44], [0.46, 0.24]], [[0.24, 0.38], [0.26, 0.16]], [[-0.26, 0.36], [-0.5, 0.26]], [[-0.2, 0.34], [-0.4, 0.12]]], head: -0.25, rear: 0 },
  rear: { legs: [[[0.26, 0.92], [0.32, 0.66]], [[0.22, 0.82], [0.1, 0.62]], [[-0.1, 0.34], [0.02, 0]], [[-0.14, 0.34], [-0.04, 0]]], head: 0.2, rear: 0.5 },
}

export function horse(world, at, { gait = 'stand', turn = 0, size = 1.55, colour = '#7a5238', mane = '#2a1f1a', saddle = '#8a3b2c', load } = {}, chance) {
  const { legs, head, rear } = GAITS[gait]
  return world.put({ at, turn: turn + chance.near(5), size: size * (1 + chance.near(0.05)) }, () => {
    const [coat, hair] = [cloth(colour), plain(mane)]
    // Height of the back at x. Behind -0.32 it stays at 0.72, so the hindquarters keep their place
    // when the horse rears. With `rear` 0.5 the chest at 0.3 comes to 0.72 + 0.62 * 0.5 = 1.03.
    const up = (x) => 0.72 + Math.max(0, x + 0.32) * rear
    const chest = [0.3, up(0.3), 0]
    // Grazing has fixed points, since the formula would leave the poll at 0.72 + 0.38 - 0.24 =
    // 0.86, far too high for a mouth at the grass.
    const poll = head < -0.8 ? [0.62, 0.36, 0] : [0.56, up(0.5) + 0.38 + head * 0.24, 0]
    const nose = head < -0.8 ? [0.68, 0.08, 0] : plus(poll, [0.22, -0.17 + head * 0.1, 0])
    const neck = between(chest, poll, 0.5)
    // The same slope as in `up`, in degrees, so that the lumps of the body tilt with the line they
    // are placed on.
    const steep = (-Math.atan(rear) * 180) / Math.PI
    clay(world, [
      lump([-0.06, up(-0.06) - 0.02, 0], [0.3, 0.15, 0.14], { tip: steep }), lump([0.24, up(0.24), 0], [0.14, 0.165, 0.125], { tip: steep }),
      lump([-0.34, up(-0.34) + 0.015, 0], [0.155, 0.16, 0.135], { tip: steep }),
      limb([plus(chest, [-0.04, 0.05, 0]), plus(neck, [-0.015, 0.035, 0]), poll], [0.14, 0.1, 0.066], { soft: 0.07 }),
      limb([poll, between(poll, nose, 0.35), nose], [0.06, 0.062, 0.036], { soft: 0.03 }),
      limb([plus(poll, [-0.015, 0.04, 0.03]), plus(poll, [-0.005, 0.115, 0.036])], [0.022, 0.008], { soft: 0.012 }),
    ], coat, { cell: 0.035, soft: 0.07 })
    // the mane falls down the neck
    tube(world, [plus(poll, [0.02, 0.075, 0]), plus(poll, [-0.06, 0.05, 0]), plus(neck, [-0.1, 0.05, 0]), plus(chest, [-0.16, 0.16, 0])], [0.022, 0.05], hair, { sides: 6 })
    // How far the tail streams out. The same number lifts its tip: at a gallop it ends near 0.54,
    // otherwise near 0.37.
    const flying = gait === 'gallop' ? 0.34 : 0.1
    tube(world, [
      [-0.48, up(-0.48) + 0.08, 0], [-0.56 - flying * 0.6, up(-0.5) + 0.02, 0], [-0.56 - flying, up(-0.5) - 0.42 + flying * 0.7, 0.02],
    ], (t) => 0.024 + 0.04 * Math.sin(t * 3), hair, { sides: 6 })
    for (const [i, [knee, foot]] of legs.entries()) {
      const front = i < 2
      const z = (i % 2 ? -1 : 1) * 0.08
      const x = front ? 0.25 : -0.35
      // Raised by 0.035, because the hoof below goes down by just that much and its sole then
      // meets the foot's own height.
      const hoof = [x + foot[0], foot[1] + 0.035, z]
      // The leg starts inside the body and rises with the back. Its radius shrinks from 0.1 to
      // 0.038 at t = 0.4, where both formulas agree, then narrows to 0.026 near t = 0.7 and widens
      // again at the hoof.
      tube(world, [[x, up(x) - 0.03, z], [x + knee[0], knee[1], z], between([x + knee[0], knee[1], z], hoof, 0.75), hoof], (t) => (
        t < 0.4 ? 0.1 - 0.155 * t : 0.038 - 0.012 * Math.sin((t - 0.4) * 5.2)
      ), coat, { sides: 7 })
      tube(world, [hoof, plus(hoof, [0.012, -0.035, 0])], [0.03, 0.038], hair, { sides: 6, soft: false })
    }
    if (saddle) wrap(world, [
      { at: [-0.18, up(-0.18) + 0.01, 0], wide: 0.165, deep: 0.165, tip: 1.57 },
      { at: [0.1, up(0.1) + 0.01, 0], wide: 0.16, deep: 0.17, tip: 1.57 },
    ], cloth(saddle), { sides: 12, steps: 1 })
    if (load) for (const side of [-1, 1]) ball(world, [-0.05, up(0) + 0.04, side * 0.24], 0.17, cloth(load), { sides: 8, high: 0.19 })
    // Taken while the horse's frame still holds, so turn and size are already in both points. The
    // seat is given even when there is no saddle.
    return { saddle: world.there([-0.04, up(-0.04) + 0.18, 0]), mouth: world.there(nose) }
  })
}

/** A rider and his horse. `who` as for `person`. */
export function rider(world, at, { turn = 0, gait = 'walk', coat, saddle, pose = 'ride', ...who }, chance) {
  // `chance` picks a coat only when none is given, so naming one changes the draws that follow. A
  // missing `saddle` gets the horse's default colour, while null leaves the saddle off.
  const seat = horse(world, at, { turn, gait, colour: coat ?? chance.pick(['#7a5238', '#5c4030', '#a07a50', '#3c3230', '#b9ab98', '#8c6a4c']), saddle }, chance).saddle
  return person(world, [seat[0], seat[1] - 0.46, seat[2]], { pose, turn, dress: 'coat', ...who }, chance)
}
