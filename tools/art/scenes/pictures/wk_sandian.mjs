// 三大殿告竣: the three great halls stand again. The last men carry their scaffolding home.
import { seeded } from '../../ink/random.mjs'
import { compose } from '../compose.mjs'
import { person } from '../figures/person.mjs'
import { light } from '../light/tones.mjs'
import { World } from '../light/world.mjs'
import { cart, yoke } from '../parts/carts.mjs'
import { hall, terrace } from '../parts/halls.mjs'
import { land } from '../parts/land.mjs'
import { tube, turned } from '../shapes/solids.mjs'
import { wood } from '../stuff/built.mjs'
import { plain } from '../stuff/cloth.mjs'
import { paving } from '../stuff/land.mjs'
import { Wash } from '../wash.mjs'

export default function sandian() {
  const chance = seeded('wk_sandian')
  const sky = new Wash().sky('#3f7db0', '#dfeaea', { torn: 0.55, horizon: 330 }).glow(240, 300, 420, '#fff0cc', 0.4)
  const world = new World(
    { eye: [0, 2.3, 0], lens: 1560, horizon: 317 },
    {
      from: [-0.7, 0.56, -0.44], sun: light('#ffeec4', 1.15), sky: light('#b3cbe0', 0.5), ground: light('#d0b894', 0.36),
      air: { colour: '#d5e0e2', from: 150, deep: 640, most: 0.6 },
    },
  )
  land(world, [-230, 230, 10, 460], paving('#cfc0a4', { slab: 1.3 }), undefined, 5)
  world.put({ at: [4, 0, 232] }, () => {
    const floor = terrace(world, { wide: 180, deep: 70, steps: 3, high: 1.9, stairs: 12, in: 3 })
    world.put({ at: [-50, floor, 2], turn: -62 }, () => hall(world, { bays: 11, bay: 4, deep: 20, high: 7.6, tiers: 2, pitch: 0.8 }))
    world.put({ at: [6, floor, 0], turn: -62 }, () => hall(world, { bays: 5, bay: 3.4, deep: 17, high: 6, shape: 'point', rise: 9, pitch: 0.8 }))
    world.put({ at: [54, floor, 0], turn: -62 }, () => hall(world, { bays: 9, bay: 3.8, deep: 17, high: 6.8, tiers: 2, shape: 'gable', pitch: 0.8 }))
  })

  const colours = ['#4f6f86', '#7d6c52', '#8a5a48', '#5d7a62', '#9a8a6a']
  const man = (x, z, who) => person(world, [x, 0, z], { turn: 0, colour: chance.pick(colours), head: chance.pick(['cloth', 'straw', 'bun', 'cloth']), ...who }, chance)
  // two and two under long poles
  for (const [x, z] of [[-12.6, 41], [-4.8, 42.4], [3.4, 41]]) {
    const [back, front] = [man(x, z, { pose: 'carry' }), man(x + 4.2, z, { pose: 'carry' })]
    for (let i = 0; i < 4; i++) {
      const off = [0, 0.07 + (i >> 1) * 0.11, (i % 2) * 0.12 - 0.05]
      tube(world, [
        [back.shoulder[0] - 1.4 + chance.near(0.3), back.shoulder[1] + off[1], back.shoulder[2] + off[2]],
        [front.shoulder[0] + 1.5, front.shoulder[1] + off[1], front.shoulder[2] + off[2]],
      ], 0.06, plain(chance.pick(['#b08a54', '#9a7a4a', '#c09c66'])), { sides: 6 })
    }
  }
  const master = man(10.4, 41.4, { pose: 'stand', turn: 100, dress: 'robe', colour: '#33587a', head: 'bun', beard: '#d8d2c6' })
  tube(world, [[master.right[0], 0, master.right[2]], [master.right[0] + 0.1, 1.2, master.right[2]]], 0.03, plain('#5a4230'))
  man(11.7, 41.1, { pose: 'point', turn: 95, height: 1.15, head: 'child', colour: '#c0432f' })
  world.put({ at: [15.3, 0, 42.4] }, () => cart(world, () => {
    for (let i = 0; i < 7; i++) tube(world, [[-1.3, 0.1 + (i % 2) * 0.13, (i - 3) * 0.14], [1.2, 0.12 + (i % 2) * 0.13, (i - 3) * 0.14]], 0.065, wood('#a98250'))
  }))
  man(13.2, 42.2, { pose: 'push' })
  for (const [x, z] of [[-16.8, 42.6], [-9, 44.4]]) yoke(world, man(x, z, { pose: 'carry' }).shoulder, 0, { fill: '#8a8478' })
  for (let i = 0; i < 26; i++) man(chance.near(26), 62 + chance.between(0, 60), {
    pose: chance.pick(['walk', 'carry', 'stand', 'prostrate']), turn: chance.pick([0, 90]),
  })
  // what is left over
  for (let i = 0; i < 9; i++) tube(world, [
    [-8.6 + chance.near(0.2), 0.14 + Math.floor(i / 4) * 0.25, 25.4 + (i % 4) * 0.28],
    [-3.9 + chance.near(0.3), 0.14 + Math.floor(i / 4) * 0.25, 25 + (i % 4) * 0.28],
  ], 0.13, wood('#b08a54'), { sides: 8 })
  for (let i = 0; i < 26; i++) world.put({
    at: [5.2 + (i % 9) * 0.34, Math.floor(i / 9) * 0.2, 25.4 + chance.near(0.1)], separate: false,
  }, () => turned(world, [0, 0, 0], [[0.16, 0], [0.17, 0.18], [0, 0.19]], plain('#d09a34'), { sides: 8 }))

  return compose(world, sky, undefined, { edge: 0.16 })
}
