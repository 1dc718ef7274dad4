// What rolls and what is carried.
import { ball, box, tube, turned } from '../shapes/solids.mjs'
import { wood } from '../stuff/built.mjs'
import { cloth, plain } from '../stuff/cloth.mjs'

function wheel(world, [x, y, z], radius) {
  const rim = Array.from({ length: 15 }, (_, i) => [x + Math.cos((i / 14) * 6.283) * radius, y + Math.sin((i / 14) * 6.283) * radius, z])
  tube(world, rim, 0.045, plain('#4a3626'), { sides: 5, soft: false })
  for (let i = 0; i < 4; i++) {
    const a = (i / 4) * Math.PI
    tube(world, [
      [x - Math.cos(a) * radius, y - Math.sin(a) * radius, z], [x + Math.cos(a) * radius, y + Math.sin(a) * radius, z],
    ], 0.025, plain('#6b4f38'), { sides: 4 })
  }
}

/** Sacks in a heap, `rows` high. */
export function sacks(world, chance, { long = 1.8, deep = 1, rows = 2, colour = '#cbb385' } = {}) {
  for (let r = 0; r < rows; r++) {
    const count = Math.round((long - r * 0.35) / 0.5)
    for (let i = 0; i < count; i++) {
      for (const z of deep > 0.7 ? [-0.25, 0.25] : [0]) ball(world, [
        (i + 0.5 - count / 2) * 0.5, 0.17 + r * 0.26, z * deep + chance.near(0.05),
      ], 0.29, cloth(chance.pick([colour, '#bfa678', '#d8c498'])), { sides: 8, high: 0.17 })
    }
  }
}

/** A cart with two wheels and shafts to the right. */
export function cart(world, load) {
  const bed = wood('#7a5c40')
  box(world, [0, 0.72, 0], [2.1, 0.1, 1.15], bed)
  for (const z of [-0.56, 0.56]) {
    box(world, [0, 0.82, z], [2.1, 0.3, 0.05], bed)
    tube(world, [[0.9, 0.74, z * 0.8], [2.7, 0.82, z * 0.8]], 0.045, plain('#5a4230'), { sides: 5 })
    wheel(world, [0, 0.62, z * 1.18], 0.62)
  }
  if (load) world.put({ at: [0, 0.82, 0], separate: false }, load)
}

/** A barrow with one great wheel in its middle; its handles lead to the left. */
export function barrow(world, load) {
  wheel(world, [0.1, 0.42, 0], 0.42)
  for (const z of [-0.3, 0.3]) tube(world, [[0.8, 0.5, z], [-0.2, 0.58, z], [-1.25, 0.68, z * 1.1]], 0.035, plain('#5a4230'), { sides: 5 })
  for (const z of [-0.32, 0.32]) box(world, [0.1, 0.56, z], [1.1, 0.05, 0.34], wood('#7a5c40'))
  if (load) for (const z of [-0.34, 0.34]) world.put({ at: [0.1, 0.62, z], separate: false }, () => load(z))
}

/** A pole over a shoulder with a basket at each end. `shoulder` is a place in the world, `turn` the way he walks. */
export function yoke(world, shoulder, turn, { fill = '#8a6d3c', long = 0.9, drop = 0.75, kind = 'basket' } = {}) {
  world.put({ at: [shoulder[0], shoulder[1] + 0.06, shoulder[2]], turn }, () => {
    tube(world, [[-long, -0.07, 0], [0, 0.03, 0], [long, -0.07, 0]], 0.025, plain('#6b4c30'), { sides: 5 })
    for (const x of [-long * 0.95, long * 0.95]) {
      for (const a of [-0.18, 0.18]) tube(world, [[x, -0.08, 0], [x + a, -drop + 0.24, 0]], 0.008, plain('#3a2a1e'), { sides: 3 })
      if (kind === 'basket') {
        turned(world, [x, -drop, 0], [[0.15, 0], [0.22, 0.24]], wood('#a98550', { plank: 0.06 }), { sides: 10 })
        ball(world, [x, -drop + 0.22, 0], 0.2, cloth(fill), { sides: 8, high: 0.1 })
      } else ball(world, [x, -drop + 0.15, 0], 0.22, cloth(fill), { sides: 8, high: 0.2 })
    }
  })
}

/** Something long in a hand, upright or slanting: a spear, a pole, a hoe. Leans `lean` metres to the right. */
export function pole(world, hand, { below = 0.9, above = 1.4, lean = 0, tip = 'spear', colour = '#6b4c30', tuft = '#a8301f' } = {}) {
  const total = below + above
  const at = (t) => [hand[0] + lean * (t - below / total), hand[1] - below + total * t, hand[2]]
  tube(world, [at(0), at(1)], 0.022, plain(colour), { sides: 5 })
  if (tip === 'spear') {
    tube(world, [at(0.995), at(1.13)], [0.05, 0.006], plain('#c9ccd0'), { sides: 4 })
    if (tuft) tube(world, [at(0.99), at(0.93)], [0.03, 0.07], plain(tuft), { sides: 6 })
  } else if (tip === 'hoe') tube(world, [at(1), [at(1)[0] + 0.3, at(1)[1] - 0.08, at(1)[2]]], [0.05, 0.07], plain('#5c5a58'), { sides: 4 })
  else if (tip === 'fork') for (const d of [-0.1, 0, 0.1]) tube(world, [at(0.99), [at(1)[0] + d, at(1)[1] + 0.32, at(1)[2]]], 0.016, plain('#5c5a58'), { sides: 4 })
  else if (tip === 'blade') tube(world, [
    at(0.96), [at(1)[0] + 0.1, at(1)[1] + 0.2, at(1)[2]], [at(1)[0] + 0.02, at(1)[1] + 0.5, at(1)[2]],
  ], [0.07, 0.01], plain('#c9ccd0'), { sides: 4 })
  return at(1)
}
