// 三大殿告竣: the three great halls stand again, one behind the other, on their white terraces. The last men carry their scaffolding home.
import { seeded } from '../../ink/random.mjs'
import { compose } from '../compose.mjs'
import { person } from '../figures/person.mjs'
import { light } from '../light/tones.mjs'
import { World } from '../light/world.mjs'
import { burner } from '../parts/bronze.mjs'
import { cart } from '../parts/carts.mjs'
import { hall, terrace } from '../parts/halls.mjs'
import { land } from '../parts/land.mjs'
import { tube } from '../shapes/solids.mjs'
import { plain } from '../stuff/cloth.mjs'
import { paving, roofShadow } from '../stuff/land.mjs'
import { Wash } from '../wash.mjs'

const EYE = [-172, 3.4, -46]
const TURN = -44

export default function sandian() {
  const chance = seeded('wk_sandian')
  const sky = new Wash().sky('#4d86b2', '#f4e6c4', { torn: 0.6, horizon: 350 }).glow(180, 240, 480, '#ffe9b8', 0.7)
  const world = new World(
    { eye: EYE, turn: TURN, lens: 1070, horizon: 357 },
    {
      from: [-0.7, 0.42, -0.3], sun: light('#ffe2ac', 1.22), sky: light('#b3cbe0', 0.5), ground: light('#d8b88c', 0.4),
      air: { colour: '#ecdfc2', from: 200, deep: 420, most: 0.6 },
    },
  )
  // everything on the square is placed as we see it: so far to the right, so far away
  const [c, s] = [Math.cos((TURN * Math.PI) / 180), Math.sin((TURN * Math.PI) / 180)]
  const gate = roofShadow({ x: 0, half: 6.5, near: 16, far: 20.6, slant: 0.2 })
  const behind = ({ x, z, size, colour }) => gate({ x: (x - EYE[0]) * c + (z - EYE[2]) * s, z: (z - EYE[2]) * c - (x - EYE[0]) * s, size, colour })
  land(world, [-260, 420, -110, 600], paving('#cfc0a4', { slab: 1.3, more: behind }), undefined, 3)
  // one terrace of white stone under all three
  const floor = world.put({ at: [0, 0, 158] }, () => terrace(world, { wide: 84, deep: 156, steps: 3, high: 2.4, stairs: 14, in: 3 }))
  world.put({ at: [0, floor, 102] }, () => hall(world, { bays: 11, bay: 4.5, deep: 20, high: 7.2, tiers: 2, pitch: 0.8 }))
  world.put({ at: [0, floor, 158] }, () => hall(world, { bays: 5, bay: 4.2, deep: 21, high: 6.4, shape: 'point', rise: 9.4, pitch: 0.8 }))
  world.put({ at: [0, floor, 210] }, () => hall(world, { bays: 9, bay: 4.4, deep: 19, high: 6.8, tiers: 2, shape: 'gable', pitch: 0.8 }))
  // and the galleries round the court
  world.put({ at: [104, 0, 150], turn: 90 }, () => hall(world, { bays: 60, bay: 4.6, deep: 9, high: 5, beasts: false }))
  world.put({ at: [-10, 0, 292] }, () => hall(world, { bays: 50, bay: 4.6, deep: 9, high: 5, beasts: false }))
  for (const z of [96, 114, 132, 150, 168]) world.put({ at: [-33, floor, z] }, () => burner(world, 2.4))

  const spot = (right, away, y = 0) => [EYE[0] + right * c - away * s, y, EYE[2] + right * s + away * c]
  const colours = ['#4f6f86', '#7d6c52', '#8a5a48', '#5d7a62', '#9a8a6a']
  const man = (right, away, { turn = 0, ...who }) => person(world, spot(right, away), {
    turn: turn + TURN, colour: chance.pick(colours), head: chance.pick(['cloth', 'straw', 'bun', 'cloth']), ...who,
  }, chance)

  // two and two under long poles
  for (const [right, away] of [[3.2, 25], [8.4, 29]]) {
    const [back, front] = [man(right, away, { pose: 'carry' }), man(right + 3.4, away, { pose: 'carry' })]
    const along = [front.shoulder[0] - back.shoulder[0], 0, front.shoulder[2] - back.shoulder[2]].map((v) => v / 3.4)
    for (let i = 0; i < 5; i++) {
      const [up, out, more] = [0.07 + (i >> 1) * 0.11, (i % 2) * 0.12 - 0.05, 1.2 + chance.near(0.4)]
      tube(world, [
        [back.shoulder[0] - along[0] * more, back.shoulder[1] + up, back.shoulder[2] - along[2] * more + out],
        [front.shoulder[0] + along[0] * 1.3, front.shoulder[1] + up, front.shoulder[2] + along[2] * 1.3 + out],
      ], 0.06, plain(chance.pick(['#b08a54', '#9a7a4a', '#c09c66'])), { sides: 6 })
    }
  }
  // the master builder shows his grandson what he has built
  const master = man(-4.6, 24.6, { pose: 'stand', turn: 60, dress: 'robe', colour: '#a8321e', head: 'bun', beard: '#d8d2c6' })
  tube(world, [[master.right[0], 0, master.right[2]], [master.right[0], 1.2, master.right[2]]], 0.03, plain('#5a4230'))
  man(-3.5, 24.4, { pose: 'point', turn: 62, height: 1.15, head: 'child', colour: '#d9a53c' })
  world.put({ at: spot(-10.4, 28), turn: TURN }, () => cart(world, () => {
    for (let i = 0; i < 7; i++) tube(world, [[-1.3, 0.1 + (i % 2) * 0.13, (i - 3) * 0.14], [1.2, 0.12 + (i % 2) * 0.13, (i - 3) * 0.14]], 0.065, plain('#b08a54'))
  }))
  man(-12.5, 28, { pose: 'push' })
  return compose(world, sky, undefined, { edge: 0.16 })
}
