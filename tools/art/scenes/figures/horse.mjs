// A horse, small and shaggy as they are on the steppe. It looks along x; [0, 0, 0] lies under its belly.
import { between, plus } from '../shapes/mesh.mjs'
import { ball, tube, wrap } from '../shapes/solids.mjs'
import { cloth, plain } from '../stuff/cloth.mjs'
import { person } from './person.mjs'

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
    const up = (x) => 0.72 + Math.max(0, x + 0.32) * rear
    const chest = [0.3, up(0.3), 0]
    const rump = [-0.36, up(-0.36), 0]
    wrap(world, [
      { at: [-0.5, up(-0.5) + 0.03, 0], wide: 0.04, deep: 0.02, tip: 1.57 }, { at: rump, wide: 0.15, deep: 0.17, tip: 1.57 + rear * 0.7 },
      {
        at: [-0.05, up(-0.05) - 0.02, 0], wide: 0.155, deep: 0.165, tip: 1.57 + rear * 0.7,
      }, { at: [0.24, up(0.24), 0], wide: 0.135, deep: 0.17, tip: 1.57 + rear * 0.7 },
      { at: [0.4, up(0.4) + 0.04, 0], wide: 0.05, deep: 0.07, tip: 1.57 },
    ], coat, { sides: 12, steps: 3 })
    const poll = head < -0.8 ? [0.62, 0.36, 0] : [0.6, up(0.5) + 0.36 + head * 0.2, 0]
    const nose = head < -0.8 ? [0.68, 0.08, 0] : plus(poll, [0.21, -0.15 + head * 0.1, 0])
    tube(world, [plus(chest, [-0.04, 0.04, 0]), between(chest, poll, 0.55), poll], [0.135, 0.07], coat, { sides: 9 })
    tube(world, [plus(poll, [-0.02, 0.01, 0]), between(poll, nose, 0.5), nose], [0.072, 0.04], coat, { sides: 8 })
    for (const side of [-1, 1]) tube(world, [plus(poll, [-0.01, 0.04, side * 0.035]), plus(poll, [-0.01, 0.12, side * 0.04])], [0.02, 0.004], coat, { sides: 4 })
    tube(world, [plus(poll, [-0.03, 0.05, 0]), plus(between(chest, poll, 0.5), [-0.09, 0.02, 0]), plus(chest, [-0.14, 0.14, 0])], [0.03, 0.045], hair, { sides: 5 })
    const flying = gait === 'gallop' ? 0.34 : 0.1
    tube(world, [
      [-0.5, up(-0.5) + 0.05, 0], [-0.56 - flying * 0.6, up(-0.5) - 0.02, 0], [-0.56 - flying, up(-0.5) - 0.42 + flying * 0.7, 0.02],
    ], (t) => 0.028 + 0.03 * Math.sin(t * 3), hair, { sides: 6 })
    for (const [i, [knee, foot]] of legs.entries()) {
      const front = i < 2
      const z = (i % 2 ? -1 : 1) * 0.085
      const x = front ? 0.26 : -0.36
      tube(world, [[x, up(x) - 0.05, z], [x + knee[0], knee[1], z], [x + foot[0], foot[1] + 0.03, z]], (t) => 0.07 - 0.045 * Math.min(1, t * 1.5), coat, { sides: 6 })
      ball(world, [x + foot[0], foot[1] + 0.02, z], 0.032, hair, { sides: 6 })
    }
    if (saddle) wrap(world, [
      { at: [-0.16, up(-0.16) + 0.02, 0], wide: 0.17, deep: 0.175, tip: 1.57 },
      { at: [0.12, up(0.12) + 0.02, 0], wide: 0.165, deep: 0.18, tip: 1.57 },
    ], cloth(saddle), { sides: 12, steps: 1 })
    if (load) for (const side of [-1, 1]) ball(world, [-0.05, up(0) + 0.04, side * 0.24], 0.17, cloth(load), { sides: 8, high: 0.19 })
    return { saddle: world.there([-0.04, up(-0.04) + 0.18, 0]), mouth: world.there(nose) }
  })
}

/** A rider and his horse. `who` as for `person`. */
export function rider(world, at, { turn = 0, gait = 'walk', coat, saddle, pose = 'ride', ...who }, chance) {
  const seat = horse(world, at, { turn, gait, colour: coat ?? chance.pick(['#7a5238', '#5c4030', '#a07a50', '#3c3230', '#b9ab98', '#8c6a4c']), saddle }, chance).saddle
  return person(world, [seat[0], seat[1] - 0.46, seat[2]], { pose, turn, dress: 'coat', ...who }, chance)
}
