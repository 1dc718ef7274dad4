// 大朝: at sunrise a herald calls, and the court goes down on its knees, row after row.
import { seeded } from '../../ink/random.mjs'
import { compose } from '../compose.mjs'
import { person } from '../figures/person.mjs'
import { light } from '../light/tones.mjs'
import { World } from '../light/world.mjs'
import { burner } from '../parts/bronze.mjs'
import { hall, terrace } from '../parts/halls.mjs'
import { fan, parasol } from '../parts/insignia.mjs'
import { land } from '../parts/land.mjs'
import { blend } from '../stuff/cloth.mjs'
import { paving } from '../stuff/land.mjs'
import { Wash } from '../wash.mjs'

export default function dachao() {
  const chance = seeded('dachao')
  const sky = new Wash().sky('#6f8da6', '#f6d9a4', { torn: 0.5, horizon: 300 }).glow(1000, 240, 620, '#ffd890', 0.9).disc(1010, 150, 24, '#fff1cc', 0.9)
  const world = new World(
    { eye: [27, 8.6, -9], turn: 26, lens: 1560, horizon: 108 },
    {
      from: [0.8, 0.5, -0.36], sun: light('#ffdca0', 1.3), sky: light('#b4c2d6', 0.5), ground: light('#c9a070', 0.26),
      air: { colour: '#f1d5a8', from: 60, deep: 260, most: 0.8 },
    },
  )
  land(world, [-170, 110, -30, 260], paving('#cbb492', { more: way }))

  world.put({ at: [0, 0, 98] }, () => {
    const floor = terrace(world, { wide: 96, deep: 40, steps: 3, high: 1.7, stairs: 14 })
    world.put({ at: [0, floor, 4] }, () => hall(world, { bays: 11, bay: 4.6, deep: 19, high: 7.4, tiers: 2 }))
  })
  for (const side of [-1, 1]) world.put({ at: [side * 66, 0, 70], turn: side * 90 }, () => hall(world, { bays: 13, deep: 8, high: 4.6, shape: 'gable' }))

  for (let row = 0; row < 13; row++) {
    for (const side of [-1, 1]) {
      for (let file = 0; file < 8; file++) {
        const rank = row < 3 ? '#33587a' : '#b0301e'
        const pose = row + chance.near(1) < 2.4 ? 'bow' : row + chance.near(1) < 4.4 ? 'kneel' : 'prostrate'
        person(world, [
          side * (6.6 + file * 2) + chance.near(0.25), 0, 9 + row * 3.3 + chance.near(0.3),
        ], { pose, turn: 90, dress: 'robe', colour: rank, head: 'wusha' }, chance)
      }
    }
  }
  // only the heralds and the guard stand
  for (const side of [-1, 1]) {
    person(world, [side * 3.6, 0, 52], { pose: 'cheer', turn: 270, dress: 'robe', colour: '#b0301e', badge: true, head: 'wusha' }, chance)
    for (let i = 0; i < 12; i++) {
      const at = [side * 4.6, 0, 9 + i * 3.7]
      person(world, at, { pose: 'guard', turn: side > 0 ? 180 : 0, dress: 'coat', colour: '#c9913a', head: 'helmet' }, chance)
      world.put({ at: [at[0] + side * 0.5, 0, at[2]] }, () => (i % 2 ? fan(world) : parasol(world, { colour: i % 4 ? '#d09a34' : '#a8301f', trim: '#d6b15c' })))
    }
  }
  const burners = [[-14, 58], [14, 58], [-22, 58], [22, 58]]
  for (const [x, z] of burners) world.put({ at: [x, 0, z] }, () => burner(world, 2.6))

  return compose(world, sky, (airs) => {
    for (const [x, z] of burners) airs.smoke([x, 2.4, z], 16, 0.5, 5, { colour: '#b9a78c', bright: '#fbeccb', wind: -0.35, thick: 0.5 })
  })
}

/** the imperial way, of paler stone */
function way(spot) {
  if (Math.abs(spot.x) < 2.4) blend(spot.colour, [245, 245, 245], 0.5)
}
