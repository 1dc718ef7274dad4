// 早朝: the fifth watch, stars still out. Each minister has his lantern, and the lights draw together before the steps.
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

export default function dachaoByLamps() {
  const chance = seeded('dachao_deng')
  const sky = new Wash().sky('#16223f', '#b9705a', { torn: 0.35, horizon: 360 }).glow(900, 310, 560, '#f0a468', 0.5)
  const world = new World(
    { eye: [18, 3.6, 0], turn: 16, lens: 1560, horizon: 246 },
    {
      from: [0.7, 0.3, 0.5], sun: light('#d98a6a', 0.14), sky: light('#6a7fb0', 0.4), ground: light('#7a5a5a', 0.18),
      air: { colour: '#5f5568', from: 60, deep: 160, most: 0.5 },
    },
  )
  land(world, [-110, 90, 8, 170], paving('#8a8078', { wet: 0.15 }), undefined, 2)
  world.put({ at: [-10, 0, 114] }, () => {
    const floor = terrace(world, { wide: 66, deep: 30, high: 2.2, stairs: 9 })
    world.put({ at: [0, floor, 3] }, () => hall(world, { bays: 9, bay: 4.3, deep: 15, high: 6.2, tiers: 2, lit: 0.7, dim: 0.2 }))
  })
  const lamps = []
  for (let i = 0; i < 34; i++) {
    const [row, file] = [Math.floor(i / 2), i % 2 ? 1 : -1]
    const z = 29 + row * 3.4 + chance.near(0.5)
    const x = -0.16 * (z - 44) + 4.6 + file * (1.9 + chance.near(0.5) + (17 - row) * 0.34)
    const man = person(world, [x, 0, z], {
      pose: 'walk', turn: 100 + file * 10, dress: 'robe', colour: i % 3 ? '#a8301f' : '#33587a', badge: true, head: 'wusha',
    }, chance)
    if (i % 3 === 1) continue
    const hand = file > 0 ? man.left : man.right // where the next man does not hide it
    const at = [hand[0] - file * 0.12, hand[1] - 0.6, hand[2] - 0.15]
    world.put({ at }, () => lantern(world, { size: 0.5, colour: '#ee7a30', glow: 1.4 }))
    lamps.push(at)
  }
  for (const [i, at] of lamps.entries()) world.lamp([at[0], at[1] + 0.3, at[2] - 0.4], '#ff9a4a', 1.5, { size: 1.2, reach: 8, shadow: i < 8 })
  return compose(world, sky, (airs) => {
    for (const at of lamps) airs.glow([at[0], at[1] + 0.25, at[2]], 1.5, '#ff9a3c', 0.6)
  }, { edge: 0.36 })
}
