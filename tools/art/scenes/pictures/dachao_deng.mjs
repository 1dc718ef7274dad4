// 早朝: the fifth watch, stars still out. We stand among them: two files of lanterns draw towards the one lit hall.
import { ease } from '../../ink/numbers.mjs'
import { seeded } from '../../ink/random.mjs'
import { compose } from '../compose.mjs'
import { person } from '../figures/person.mjs'
import { light } from '../light/tones.mjs'
import { World } from '../light/world.mjs'
import { hall, terrace } from '../parts/halls.mjs'
import { lantern } from '../parts/lamps.mjs'
import { land } from '../parts/land.mjs'
import { box, tube } from '../shapes/solids.mjs'
import { marble } from '../stuff/built.mjs'
import { plain } from '../stuff/cloth.mjs'
import { paving } from '../stuff/land.mjs'
import { Wash } from '../wash.mjs'

export default function dachaoByLamps() {
  const chance = seeded('dachao_deng')
  const sky = new Wash().sky('#14265a', '#f0a070', { torn: 0.3, horizon: 350 }).glow(600, 350, 620, '#ffb878', 0.6)
  for (let i = 0; i < 150; i++) {
    const [x, y, bright] = [chance.between(0, 1199), chance.between(0, 210), chance.next() ** 4]
    sky.disc(x, y, 0.6 + bright * 1.4, '#fff2d8', (0.4 + bright * 0.5) * ease(210, 90, y))
  }
  const world = new World(
    { eye: [0, 1.8, 0], lens: 1560, horizon: 339 },
    {
      from: [0.3, 0.3, 0.7], sun: light('#d98a6a', 0.14), sky: light('#6a7fb0', 0.4), ground: light('#7a5a5a', 0.18),
      air: { colour: '#5a4560', from: 70, deep: 320, most: 0.3 },
    },
  )
  land(world, [-160, 160, 8, 260], paving('#8a8078', { wet: 0.34 }), undefined, 2)
  world.put({ at: [0, 0, 258] }, () => {
    const floor = terrace(world, { wide: 74, deep: 30, high: 2.2, stairs: 11 })
    world.put({ at: [0, floor, 3] }, () => hall(world, { bays: 9, bay: 4.5, deep: 15, high: 5.6, tiers: 2, lit: 2, dim: 0.2 }))
  })
  for (const side of [-1, 1]) {
    box(world, [side * 62, 0, 258], [36, 1.4, 16], marble('#b8b0a4'))
    world.put({ at: [side * 62, 1.4, 258] }, () => hall(world, { bays: 7, bay: 4, deep: 10, high: 4.6, lit: 1.3, dim: 0.2 }))
  }
  const lamps = []
  for (const side of [-1, 1]) {
    for (let i = 0; i < 17; i++) {
      const z = 25 + i * 3.6 + i * i * 0.14 + chance.near(0.5)
      const x = side * (5.6 - i * 0.02 + (i % 2) * 1.7 + chance.near(0.4))
      const man = person(world, [x, 0, z], {
        pose: i % 2 ? 'walk' : 'guard', turn: side > 0 ? 118 : 62, dress: 'robe', colour: i % 3 ? '#a8301f' : '#33587a', badge: true, head: 'wusha',
      }, chance)
      if (i % 2) continue
      // a lantern on a staff, over all hats
      const [hx, hy, hz] = side > 0 ? man.left : man.right
      const top = [hx - side * 0.42, 2.75, hz - 0.1]
      tube(world, [[hx + side * 0.15, hy - 0.5, hz], top], 0.022, plain('#4a3322', { noShadow: true }), { sides: 5 })
      const at = [top[0], top[1] - 0.78, top[2]]
      world.put({ at }, () => lantern(world, { size: 0.66, colour: '#ee7a30', glow: 1.4 }))
      lamps.push(at)
    }
  }
  for (const [i, at] of lamps.entries()) world.lamp([at[0], at[1] + 0.3, at[2] - 0.5], '#ff9a4a', 1.7, { size: 1.2, reach: 9, shadow: i % 9 < 3 })
  return compose(world, sky, (airs) => {
    for (const at of lamps) airs.glow([at[0], at[1] + 0.3, at[2]], 1.5, '#ff9a3c', 0.55)
    for (const x of [-13, 0, 13]) airs.glow([x, 5, 249], 13, '#ffb04e', 0.35)
  }, { edge: 0.34 })
}
