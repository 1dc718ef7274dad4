// 琉璃塔告竣: at nightfall they light the lamps of the porcelain pagoda, storey by storey, and the street stands still.
import { seeded } from '../../ink/random.mjs'
import { compose } from '../compose.mjs'
import { passer } from '../figures/folk.mjs'
import { person } from '../figures/person.mjs'
import { light } from '../light/tones.mjs'
import { World } from '../light/world.mjs'
import { yoke } from '../parts/carts.mjs'
import { hall } from '../parts/halls.mjs'
import { house } from '../parts/houses.mjs'
import { lantern } from '../parts/lamps.mjs'
import { land } from '../parts/land.mjs'
import { pagoda } from '../parts/pagodas.mjs'
import { leafyTree } from '../parts/trees.mjs'
import { plaster } from '../stuff/built.mjs'
import { plain } from '../stuff/cloth.mjs'
import { paving, water } from '../stuff/land.mjs'
import { Wash } from '../wash.mjs'

export default function liulita() {
  const chance = seeded('wk_liulita')
  const sky = new Wash().sky('#1d3158', '#c99a8a', { torn: 0.4, horizon: 400 }).glow(560, 330, 460, '#f0b08a', 0.4)
  const world = new World(
    { eye: [0, 2.1, 0], lens: 1640, horizon: 346 },
    {
      from: [-0.7, 0.4, -0.4], sun: light('#e6a890', 0.3), sky: light('#a4b2d2', 0.7), ground: light('#8a7a80', 0.3),
      air: { colour: '#7a7a96', from: 160, deep: 760, most: 0.7 },
    },
  )
  land(world, [-60, 60, 39, 54], paving('#a39a92', { slab: 1.1, wet: 0.1 }), undefined, 1.5)
  land(world, [-60, 60, 8, 39], water('#4a5f80', { light: '#c9bcc4', calm: 0.85 }), () => -0.7, 1.2)
  land(world, [-260, 260, 54, 600], paving('#8d8a80'), undefined, 8)
  for (let x = -20; x <= 20; x += 1.25) world.put({ at: [x, -0.1, 39.2], separate: false }, () => post(world))

  const tower = [-5, 0, 390]
  world.put({ at: tower }, () => pagoda(world, {
    storeys: 9, radius: 8.4, high: 4, shrink: 0.94, wall: plaster('#e9e6da', { stain: 0.2 }), tile: '#2f8a6c', trim: '#c9913a', posts: plain('#3f9a78'),
    lit: 1.3, spire: 0.9,
  }))
  for (const [x, z, bays, turn] of [
    [-46, 330, 7, 0], [36, 330, 7, 0], [72, 350, 5, 0], [-84, 346, 5, 0],
  ]) world.put({ at: [x, 0, z], turn }, () => hall(world, { bays, bay: 4, deep: 9, high: 4.4, shape: 'gable', tile: '#3f6a64', lit: 0.6, pitch: 0.8 }))
  for (let i = 0; i < 44; i++) {
    const [x, z] = [chance.near(120), chance.between(130, 300)]
    if (Math.abs(x / z + 0.013) < 0.085) continue // the way to the tower stays open
    world.put({ at: [x, 0, z] }, () => (i % 3 ? house(world, {
      wide: 11, deep: 7, high: 3.4, tile: '#4a5568', wall: '#a3a0a0', lit: 0.7, pitch: 0.6,
    }) : leafyTree(world, 9, chance, { forks: 3, leaves: 40, size: 0.5, greens: ['#3f5a54', '#4a6a5c', '#35504e'] })))
  }

  const folk = (x, z, who) => passer(world, [x, 0, z], {
    pose: chance.pick(['stand', 'stand', 'point', 'attend']), turn: 90 + chance.near(24), nod: -0.3, ...who,
  }, chance, { women: 0.4 })
  const lamps = []
  for (const [i, x] of [-17, -15.6, -14.9, -12.7, -9.3, -8.5, -7.9, -3.6, -2.9, 0.6, 4.8, 5.6, 6.3, 9.4, 15.4, 16.3].entries()) {
    const man = folk(x, 41.6 + chance.near(0.9))
    if (i % 5 === 1) lamps.push([man.right[0], man.right[1] - 0.62, man.right[2] - 0.15])
  }
  // on his father's shoulders one sees more
  const father = folk(-4.9, 41, { dress: 'jacket', pose: 'stand', colour: '#4f6f96', head: 'bun', nod: 0 })
  person(world, [father.top[0], father.top[1] - 0.46, 41.05], { pose: 'cheer', turn: 90, height: 0.95, colour: '#c8432c', head: 'child', nod: -0.3 }, chance)
  for (const [x, who] of [
    [1.6, { pose: 'run', turn: 150 }], [2.5, { pose: 'cheer', turn: 95 }],
  ]) folk(x, 40.5, { ...who, height: 1.05, dress: 'jacket', colour: '#d9a53c', head: 'child' })
  const seller = folk(12.6, 40.6, { pose: 'carry', turn: 185, dress: 'jacket', head: 'straw', nod: 0 })
  yoke(world, seller.shoulder, 185, { fill: '#d8682f' })
  for (const at of lamps) {
    world.put({ at }, () => lantern(world, { size: 0.5, colour: '#e8562a', glow: 1.2, hang: 0.1 }))
    world.lamp([at[0], at[1] + 0.3, at[2] - 0.3], '#ff9a4a', 1.7, { reach: 8, shadow: false })
  }

  return compose(world, sky, (airs) => {
    airs.mist(354, 26, 150, '#9a98b0', 0.5, 3)
    for (let i = 0; i < 9; i++) airs.glow([tower[0], 2.4 + i * 4, tower[2] - 8], 9 - i * 0.4, '#ffc878', 0.2)
    for (const at of lamps) airs.glow([at[0], at[1] + 0.25, at[2]], 1.2, '#ff9a4a', 0.5)
  }, { edge: 0.3 })
}

function post(world) {
  world.flat([[-0.09, 0, 0], [0.09, 0, 0], [0.09, 0.85, 0], [-0.09, 0.85, 0]], plain('#b5b0a8'))
  world.flat([[-0.7, 0.5, 0.02], [0.7, 0.5, 0.02], [0.7, 0.64, 0.02], [-0.7, 0.64, 0.02]], plain('#b5b0a8'))
}
