// 天启七年八月, deep in the night: every lamp burns in the Palace of Heavenly Purity, and nobody below the steps dares to
// ask. A eunuch comes down with a lantern, and he wears white.
import { seeded } from '../../ink/random.mjs'
import { compose } from '../compose.mjs'
import { person } from '../figures/person.mjs'
import { light } from '../light/tones.mjs'
import { World } from '../light/world.mjs'
import { burner, crane } from '../parts/bronze.mjs'
import { hall, terrace } from '../parts/halls.mjs'
import { lantern } from '../parts/lamps.mjs'
import { land } from '../parts/land.mjs'
import { paving } from '../stuff/land.mjs'
import { Wash } from '../wash.mjs'

export default function tianqi() {
  const chance = seeded('tianqi')
  const sky = new Wash().sky('#0b1222', '#1d2a42', { torn: 0.6, horizon: 234 }).glow(600, 204, 640, '#6a5436', 0.35)
  const world = new World(
    { eye: [0, 4.7, 0], lens: 1440, horizon: 212 },
    { from: [-0.6, 0.8, 0.2], sun: light('#6d86b8', 0.16), sky: light('#5a73a6', 0.36), ground: light('#8a6a44', 0.16) },
  )
  land(world, [-90, 90, 8, 160], paving('#8f8578', { wet: 0.62 }))

  world.put({ at: [0, 0, 114] }, () => {
    const floor = terrace(world, { wide: 62, deep: 30, high: 2.2, stairs: 9 })
    world.put({ at: [0, floor, 3] }, () => hall(world, { bays: 9, bay: 4.3, deep: 15, high: 6.6, tiers: 2, lit: 1.1, dim: 0.3 }))
    for (const side of [-1, 1]) {
      for (const [x, build] of [[10, burner], [16, crane], [23, burner]]) world.put({ at: [side * x, floor, -10.5], turn: side > 0 ? 180 : 0 }, () => build(world, 2.2))
    }
  })
  for (const x of [-14, 0, 14]) world.lamp([x, 6.5, 113], '#ffb45a', 6, { size: 9, reach: 100 })

  // they have waited since evening: most stand, the oldest have gone down on their knees
  for (let row = 0; row < 4; row++) {
    for (const side of [-1, 1]) {
      for (let i = 0; i < 7; i++) {
        const x = side * (3.4 + i * 1.75 + row * 0.3 + chance.near(0.4))
        const z = 43 + row * 3.1 + chance.near(0.7)
        person(world, [x, 0, z], {
          pose: chance.pick(['attend', 'attend', 'bow', 'kneel']), turn: 90, dress: 'robe', badge: true, colour: row > 1 ? '#a8301f' : '#33587a',
          head: 'wusha', nod: 0.3,
        }, chance)
      }
    }
  }
  const waiting = [[-12.5, 46], [9.2, 50]]
  for (const [x, z] of waiting) {
    world.put({ at: [x, 0, z] }, () => lantern(world, { size: 0.55, colour: '#e8762a' }))
    world.lamp([x, 0.5, z - 0.4], '#ff9a4a', 1.6, { reach: 7 })
  }
  const bringer = person(world, [0.2, 0, 52], { pose: 'walk', turn: 268, dress: 'robe', colour: '#ece6d8', head: 'eunuch', height: 1.75, nod: 0.2 }, chance)
  world.put({ at: [bringer.right[0], bringer.right[1] - 0.75, bringer.right[2] - 0.25] }, () => lantern(world, { size: 0.55, colour: '#f0a04a', glow: 1.4 }))
  world.lamp([bringer.right[0] + 0.3, 1.3, 50.9], '#ffb060', 2, { reach: 9, shadow: false })

  return compose(world, sky, (airs) => {
    for (const [x, z] of waiting) airs.glow([x, 0.3, z], 1.6, '#ff9a3c', 0.5)
    for (const x of [-17, -9, 0, 9, 17]) airs.glow([x, 5.5, 105], 12, '#ffb04e', 0.3)
    airs.glow([bringer.right[0], bringer.right[1] - 0.45, 51], 1.8, '#ff9a4c', 0.7)
  }, { edge: 0.4 })
}
