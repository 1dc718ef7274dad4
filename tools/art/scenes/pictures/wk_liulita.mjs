// 琉璃塔告竣: at nightfall they light the lamps of the porcelain pagoda, storey by storey. The river holds a second one.
import { seeded } from '../../ink/random.mjs'
import { compose } from '../compose.mjs'
import { passer } from '../figures/folk.mjs'
import { person } from '../figures/person.mjs'
import { light } from '../light/tones.mjs'
import { World } from '../light/world.mjs'
import { sampan } from '../parts/boats.mjs'
import { house } from '../parts/houses.mjs'
import { lantern } from '../parts/lamps.mjs'
import { land } from '../parts/land.mjs'
import { pagoda } from '../parts/pagodas.mjs'
import { leafyTree } from '../parts/trees.mjs'
import { box, turned } from '../shapes/solids.mjs'
import { brick, plaster } from '../stuff/built.mjs'
import { plain } from '../stuff/cloth.mjs'
import { paving, water } from '../stuff/land.mjs'
import { Wash } from '../wash.mjs'

export default function liulita() {
  const chance = seeded('wk_liulita')
  const sky = new Wash().sky('#16264f', '#d99a86', { torn: 0.3, horizon: 440 }).glow(600, 330, 480, '#f6b888', 0.5)
  const world = new World(
    { eye: [0, 2.3, 0], lens: 1640, horizon: 442 },
    {
      from: [-0.7, 0.4, -0.4], sun: light('#e6a890', 0.3), sky: light('#a4b2d2', 0.7), ground: light('#8a7a80', 0.3),
      air: { colour: '#75739a', from: 90, deep: 520, most: 0.6 },
    },
  )
  land(world, [-70, 70, 8, 66], water('#35507c', { light: '#d9c4cc', calm: 0.9, swell: 1.3 }), () => -0.1, 1.3)
  land(world, [-190, 190, 66, 320], paving('#8d8a80'), () => 0.5, 5)
  box(world, [0, -1, 66.4], [150, 1.5, 0.8], brick('#a39c98', { wide: 1, high: 0.4 }))

  const [tx, tz] = [0, 196]
  world.put({ at: [tx, 0.5, tz], size: 1.27 }, () => pagoda(world, {
    storeys: 9, radius: 5.1, high: 1.92, shrink: 0.93, eaves: 1.4, wall: plaster('#efece0', { stain: 0.15 }), tile: '#2c9a74', trim: '#e0a848',
    posts: plain('#3fa07c'), lit: 1.5, lamps: 0.2, spire: 0.9,
  }))
  world.lamp([tx, 12, tz - 22], '#ffc890', 1, { size: 9, reach: 60, shadow: false })
  for (let i = 0; i < 34; i++) {
    const x = (i % 2 ? 1 : -1) * (9 + (i >> 1) * 4.6 + chance.near(1.6))
    const z = 92 + (i % 4) * 17 + chance.near(4)
    if (Math.abs(x / z) < 0.085) continue // the tower stands free
    world.put({ at: [x, 0.5, z] }, () => (i % 3 ? house(world, {
      wide: 9, deep: 6, high: 2.8 + chance.next(), tile: '#3f4a60', wall: '#8f8c94', lit: 0.9, pitch: 0.6,
    }) : leafyTree(world, 7, chance, { forks: 3, leaves: 40, size: 0.5, greens: ['#3f5a54', '#4a6a5c', '#35504e'] })))
  }

  // all look up; who has a lantern forgets it in his hand
  const lamps = []
  const hang = (at, size) => { world.put({ at }, () => lantern(world, { size, colour: '#e8562a', glow: 1.2, hang: 0.1 })); lamps.push(at) }
  const folk = (x, who) => passer(world, [x, 0.5, 67.6 + chance.near(0.5)], {
    pose: chance.pick(['stand', 'stand', 'point', 'attend', 'cheer']), turn: 90 + chance.near(30), nod: -0.3, ...who,
  }, chance, { women: 0.4 })
  for (const [i, x] of [
    -22.6, -21.4, -20.7, -17.8, -16.9, -14.2, -13.5, -12.6, -9.8, -9, -6.6, -5.8, -5.1, 4.9, 5.7, 8.2, 9.1, 9.9, 12.8, 15.1, 15.9, 18.8, 19.6, 20.3, 23,
  ].entries()) {
    const man = folk(x)
    if (i % 3 === 1) hang([man.right[0], man.right[1] - 0.62, man.right[2] - 0.15], 0.5)
  }
  for (const x of [-3.6, 3.5]) folk(x, { height: 1.1, dress: 'jacket', head: 'child', pose: 'cheer', colour: '#d9a53c' })

  // and on the water they have let go of their oars
  for (const [x, z, turn] of [[-8.6, 36, 6], [9.6, 33, 174]]) {
    world.put({ at: [x, -0.1, z], turn }, () => sampan(world, { long: 5.8 }))
    const way = turn > 90 ? -1 : 1
    hang([x + way * 1.7, 0.62, z - 0.3], 0.5)
    person(world, [x + way * 2.1, 0.3, z], { pose: 'sit', turn: 90, dress: 'gown', colour: '#c8607a', under: '#e6d6c4', head: 'lady', nod: -0.3 }, chance)
    person(world, [x - way * 1.9, 0.3, z], { pose: 'stand', turn: 90, colour: '#54657a', head: 'straw', nod: -0.2 }, chance)
  }
  // paper lamps that a candle lifts into the sky
  const rising = Array.from({ length: 22 }, (_, i) => {
    const z = chance.between(84, 150)
    return [(i % 2 ? 1 : -1) * z * chance.between(0.1, 0.35), 2.3 + z * chance.between(0.05, 0.13), z]
  })
  for (const at of rising) world.put({ at }, () => turned(world, [0, 0, 0], [[0.5, 0], [0.74, 0.9], [0.6, 1.5], [0, 1.7]], plain('#ffb052', { glow: 1.2, ink: 0.5, noShadow: true }), { sides: 10 }))
  for (const at of lamps) world.lamp([at[0], at[1] + 0.3, at[2] - 0.3], '#ff9a4a', 1.7, { reach: 8, shadow: false })

  return compose(world, sky, (airs) => {
    for (const [x, y, z] of rising) airs.glow([x, y + 0.6, z], 3.2, '#ff9a4a', 0.5)
    for (let i = 0; i < 9; i++) airs.glow([tx, 2.6 + i * 2.7, tz - 6], 8 - i * 0.4, '#ffc878', 0.15)
    for (const at of lamps) airs.glow([at[0], at[1] + 0.25, at[2]], 1.2, '#ff9a4a', 0.5)
  }, { edge: 0.26 })
}
