// 天启七年八月, deep in the night: every lamp burns in the Palace of Heavenly Purity. The emperor asks for his brother, and
// a eunuch leads the boy through the waiting court, as he was when they woke him: bareheaded, in white.
import { seeded } from '../../ink/random.mjs'
import { compose } from '../compose.mjs'
import { person } from '../figures/person.mjs'
import { light } from '../light/tones.mjs'
import { World } from '../light/world.mjs'
import { hall, terrace } from '../parts/halls.mjs'
import { lantern } from '../parts/lamps.mjs'
import { land } from '../parts/land.mjs'
import { paving } from '../stuff/land.mjs'
import { Wash } from '../wash.mjs'

export default function tianqi() {
  const chance = seeded('tianqi')
  const sky = new Wash().sky('#0b1222', '#1d2a42', { torn: 0.6, horizon: 234 }).glow(600, 204, 640, '#6a5436', 0.35)
  const world = new World(
    { eye: [0, 2.5, 0], lens: 1440, horizon: 236 },
    { from: [-0.6, 0.8, -0.2], sun: light('#7d97cc', 0.3), sky: light('#5a73a6', 0.4), ground: light('#8a6a44', 0.2) },
  )
  land(world, [-90, 90, 8, 160], paving('#8f8578', { wet: 0.5 }))
  world.put({ at: [0, 0, 116] }, () => {
    const floor = terrace(world, { wide: 62, deep: 30, high: 1.9, stairs: 11 })
    world.put({ at: [0, floor, 3] }, () => hall(world, { bays: 9, bay: 4.3, deep: 15, high: 6.2, tiers: 2, lit: 1.1, dim: 0.3 }))
  })
  for (const x of [-14, 0, 14]) world.lamp([x, 6.5, 98], '#ffb45a', 1.1, { size: 9, reach: 70 })

  person(world, [-0.35, 0, 27.4], { pose: 'walk', turn: 72, dress: 'robe', colour: '#f4efe2', head: 'bun', height: 1.66 }, chance)
  const guide = person(world, [1.15, 0, 28], { pose: 'bow', turn: 196, dress: 'robe', colour: '#4f2348', head: 'eunuch', height: 1.74 }, chance)
  const lamp = [guide.left[0] - 0.05, guide.left[1] - 0.66, guide.left[2] - 0.15]
  world.put({ at: lamp }, () => lantern(world, { size: 0.52, colour: '#f0a04a', glow: 1.4 }))
  world.lamp([lamp[0], 1.5, lamp[2] - 1.5], '#ffb866', 2.4, { size: 1.2, reach: 13 })

  // they have waited since evening; whom he passes goes down on his knees
  for (const side of [-1, 1]) {
    for (let i = 0; i < 13; i++) {
      const [file, row] = [Math.floor(i / 2), i % 2]
      const near = file < 2
      person(world, [side * (2.5 + file * 1.45 + row * 0.7 + chance.near(0.2)), 0, 27.2 + row * 2.6 + file * 0.25 + chance.near(0.3)], {
        pose: row ? (file > 3 ? 'attend' : 'bow') : near ? chance.pick(['beg', 'kneel']) : chance.pick(['kneel', 'beg', 'kneel']),
        turn: side > 0 ? 188 : -8, dress: 'robe', badge: true, colour: (file + row) % 3 ? '#b8301c' : '#3a6690', head: 'wusha', nod: 0.2,
        beard: chance.chance(0.4) ? '#d8d2c6' : undefined,
      }, chance)
    }
  }
  const waiting = [[-6.6, 25.8], [6.9, 25.8]]
  for (const [x, z] of waiting) {
    world.put({ at: [x, 0, z] }, () => lantern(world, { size: 0.5, colour: '#e8762a', glow: 1.2 }))
    world.lamp([x, 0.9, z - 0.6], '#ff9a4a', 1.7, { reach: 8 })
  }
  return compose(world, sky, (airs) => {
    for (const [x, z] of waiting) airs.glow([x, 0.3, z], 1.2, '#ff9a3c', 0.5)
    for (const x of [-17, -9, 0, 9, 17]) airs.glow([x, 5.5, 107], 12, '#ffb04e', 0.3)
    airs.glow([lamp[0], lamp[1] + 0.3, lamp[2]], 1.5, '#ffa04c', 0.7)
  }, { edge: 0.36 })
}
