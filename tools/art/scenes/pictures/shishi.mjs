// 出征: first light on the road. At the mat booth they drink the farewell cup standing; the column already waits.
import { seeded } from '../../ink/random.mjs'
import { compose } from '../compose.mjs'
import { horse, rider } from '../figures/horse.mjs'
import { person } from '../figures/person.mjs'
import { light } from '../light/tones.mjs'
import { World } from '../light/world.mjs'
import { matRoof } from '../parts/boats.mjs'
import { tent } from '../parts/camps.mjs'
import { pole } from '../parts/carts.mjs'
import { stool, table } from '../parts/furniture.mjs'
import { banner } from '../parts/insignia.mjs'
import { land } from '../parts/land.mjs'
import { grass } from '../parts/plants.mjs'
import { lakeRock } from '../parts/stone.mjs'
import { willow } from '../parts/trees.mjs'
import { ball, tube, turned } from '../shapes/solids.mjs'
import { blend, cloth, plain } from '../stuff/cloth.mjs'
import { ground } from '../stuff/land.mjs'
import { Wash } from '../wash.mjs'

export default function shishi() {
  const chance = seeded('shishi')
  const sky = new Wash()
    .sky('#6a87a0', '#f3d8b4', { torn: 0.5, horizon: 236 })
    .glow(900, 226, 420, '#ffe2b0', 0.75)
    .range({ foot: 236, height: 80, breadth: 380, seed: 17, ink: '#7f95a0', mineral: '#8fa8a4', fade: 70, rough: 0.4, strength: 0.55 })
  const world = new World(
    { eye: [0, 4.8, 0], lens: 1780, horizon: 190 },
    {
      from: [0.8, 0.36, -0.2], sun: light('#ffd7a0', 0.95), sky: light('#b4c6d6', 0.6), ground: light('#b5a888', 0.3),
      air: { colour: '#e8d9c0', from: 50, deep: 85, most: 0.9 },
    },
  )
  const road = (spot) => { if (Math.abs(spot.z - 40.6 - Math.sin(spot.x / 9)) < 2.3) blend(spot.colour, [208, 184, 140], 0.8) }
  land(world, [-70, 70, 14, 220], ground('#a0a468', { rough: 0.5, patches: [['#8b9658', 0.5, 5]], more: road }), undefined, 2)
  grass(world, chance, {
    count: 5200, area: [-26, 26, 24, 60], colours: ['#8f9a56', '#a9a662', '#75884c'], size: 0.34, wide: 0.06,
    where: (_, z) => Math.abs(z - 40.6) > 2.8,
  })

  // the booth: four posts, mats, a pennant with nothing on it but colour
  const [x0, z0] = [-3.4, 44.6]
  world.put({ at: [x0, 0, z0] }, () => {
    for (const x of [-3.7, 0, 3.7]) for (const z of [-1.7, 1.7]) tube(world, [[x, 0, z], [x, 2.5, z]], 0.08, plain('#6b4f38'), { sides: 6 })
    matRoof(world, [0, 2.45, 0], [8.4, 0.9, 4.4])
    for (const x of [-2.3, 0.3, 2.7]) world.put({ at: [x, 0, -0.5], separate: false }, () => {
      const top = table(world, { wide: 1.6, deep: 0.8, colour: '#7d5236' })
      for (let k = 0; k < 4; k++) turned(world, [(k - 1.5) * 0.34, top, chance.near(0.15)], [[0.05, 0], [0.1, 0.08]], plain('#e9e4d6'), { sides: 8 })
      turned(world, [0.05, top, 0.2], [[0.12, 0], [0.18, 0.16], [0.08, 0.32], [0.1, 0.38]], plain('#4a3a30'), { sides: 9 })
    })
    for (const x of [-3.4, 1.5]) world.put({ at: [x, 0, -0.4], separate: false }, () => stool(world, {}))
    for (const x of [3.4, 4.2]) turned(world, [x, 0, 1], [[0.3, 0], [0.44, 0.45], [0.24, 0.85], [0.26, 0.92], [0, 0.95]], plain('#5a4434'), { sides: 10 })
  })
  tube(world, [[x0 + 4.3, 0, z0 - 1.9], [x0 + 4.3, 4.6, z0 - 1.9]], 0.05, plain('#6b4f38'))
  world.bent(4, 10, (s, t) => [x0 + 4.35 + s * 0.7, 4.5 - t * 1.9, z0 - 1.9 + 0.1 * Math.sin(t * 6 + s)], cloth('#35688a'))

  const bowl = (hand) => turned(world, [hand[0], hand[1], hand[2]], [[0.05, 0], [0.12, 0.09]], plain('#f0ebdd'), { sides: 8 })
  const drink = (x, z, who) => bowl(person(world, [x, 0, z], { pose: 'raise', dress: 'coat', head: 'helmet', ...who }, chance).right)
  drink(2.4, 41.4, { turn: 185, colour: '#c0301c', height: 1.78, beard: '#3a302c' })
  drink(-0.2, 41.2, { turn: 5, dress: 'robe', colour: '#33587a', head: 'wusha', badge: true, beard: '#d8d2c6' })
  for (const [x, z, turn, colour] of [
    [4, 42, 190, '#4c6a84'], [5.2, 41.2, 180, '#5d5a52'], [6.3, 42, 185, '#7d3a2c'], [-2, 42, 0, '#5d5a52'], [-4.6, 42.4, 330, '#7d3a2c'],
    [-6.4, 42.6, 300, '#4c6a84'],
  ]) drink(x, z, { turn, colour })
  const host = person(world, [-8.3, 0, 43.4], { pose: 'attend', turn: 10, colour: '#8a7450', head: 'cloth', beard: '#b9b1a4' }, chance)
  world.put({ at: [host.left[0] + 0.1, host.left[1] - 0.05, host.left[2]] }, () => ball(world, [0, 0, 0], 0.2, plain('#4a3a30'), { sides: 9, high: 0.17 }))
  person(world, [-10.3, 0, 41.8], { pose: 'cheer', turn: 0, dress: 'gown', colour: '#a5706a', under: '#d9ccb0', head: 'matron' }, chance)
  person(world, [-9.5, 0, 41.2], { pose: 'cheer', turn: 0, height: 1, head: 'child', colour: '#c0432f' }, chance)

  // his horse, his flag, his men
  horse(world, [8.8, 0, 41.8], { gait: 'stand', turn: 5, colour: '#d8d0c0', mane: '#8a8478', saddle: '#c0301c' }, chance)
  const bearer = person(world, [10.7, 0, 42.4], { pose: 'guard', turn: 190, dress: 'coat', colour: '#5d5a52', head: 'helmet' }, chance)
  world.put({ at: [bearer.right[0], 0, bearer.right[2]] }, () => banner(world, { high: 5.4, wide: 2.7, tall: 2.1, colour: '#c8301c', border: '#d9a53c', wind: 1 }))
  for (let i = 0; i < 96; i++) {
    const [row, file] = [Math.floor(i / 6), i % 6]
    const at = [6 + row * 1.9 + file * 0.35 + chance.near(0.2), 0, 50 + file * 2.1 + chance.near(0.2)]
    const man = person(world, at, { pose: 'guard', turn: 0, dress: 'coat', colour: chance.pick(['#7d3a2c', '#7d3a2c', '#6d4438']), head: 'helmet' }, chance)
    pole(world, man.right, { above: 2 })
    if (i % 17 === 5) world.put({ at: [at[0], 0, at[2] + 0.5] }, () => banner(world, {
      high: 5, wide: 1.4, tall: 1.9, colour: i % 2 ? '#d9a53c' : '#35688a', border: '#c8301c',
    }))
  }
  for (const [x, z] of [[13.6, 43.6], [15.6, 42.6]]) rider(world, [x, 0, z], { gait: 'stand', turn: 6, colour: '#4c6a84', head: 'helmet' }, chance)
  for (let i = 0; i < 12; i++) world.put({ at: [-34 + i * 5.6, 0, 68 + (i % 3) * 5], turn: chance.near(10) }, () => tent(world, {}))
  world.put({ at: [-12.8, 0, 46] }, () => willow(world, 8.4, chance, { wind: 0.2 }))
  // willow twigs lie where others took leave
  for (const [x, z, high] of [
    [-8.4, 27.5, 0.7], [-7.3, 28.2, 0.45], [9.2, 26.6, 0.6],
  ]) world.put({ at: [x, -0.05, z] }, () => lakeRock(world, { high, seed: x, colour: '#a3a292' }))
  grass(world, chance, {
    count: 900, area: [-11, 11, 22, 31], colours: ['#8f9a56', '#b5b06a', '#6f8448', '#a3a35c'], size: 0.4, wide: 0.05,
    where: (x, z) => Math.sin(x * 0.9) + Math.cos(z * 1.3) > 0.5,
  })

  return compose(world, sky, (airs) => airs.mist(232, 36, 64, '#f6e6cc', 0.7, 5), { edge: 0.18 })
}
