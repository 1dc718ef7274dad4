// 议和: a table on the grass, a river behind it. From one side come red robes, from the other fur hats.
import { seeded } from '../../ink/random.mjs'
import { compose } from '../compose.mjs'
import { horse } from '../figures/horse.mjs'
import { person } from '../figures/person.mjs'
import { light } from '../light/tones.mjs'
import { World } from '../light/world.mjs'
import { pavilion, yurt } from '../parts/camps.mjs'
import { pole } from '../parts/carts.mjs'
import { table, written } from '../parts/furniture.mjs'
import { banner, parasol } from '../parts/insignia.mjs'
import { land } from '../parts/land.mjs'
import { grass } from '../parts/plants.mjs'
import { box } from '../shapes/solids.mjs'
import { ground, water } from '../stuff/land.mjs'
import { Wash } from '../wash.mjs'

const HERE = 42

export default function yihe() {
  const chance = seeded('yihe')
  const sky = new Wash()
    .sky('#6f9fc0', '#eef0e2', { torn: 0.9, horizon: 230 })
    .range({ foot: 232, height: 70, breadth: 420, seed: 9, ink: '#6f8fa0', mineral: '#86a9a8', fade: 60, rough: 0.4, strength: 0.65 })
  const world = new World(
    { eye: [0, 4.9, 0], lens: 1800, horizon: 186 },
    {
      from: [-0.5, 0.66, -0.5], sun: light('#fff2d6', 1), sky: light('#bcd0dc', 0.58), ground: light('#a5b070', 0.3),
      air: { colour: '#dfe8e0', from: 70, deep: 220, most: 0.8 },
    },
  )
  const meadow = ground('#a3b268', { rough: 0.5, patches: [['#8aa058', 0.5, 7], ['#c9c27e', 0.3, 4]] })
  land(world, [-60, 60, 14, 78], meadow, undefined, 1.6)
  land(world, [-140, 140, 78, 104], water('#8fb3bf', { light: '#f4f6ec', calm: 0.7 }), () => -0.2, 4)
  land(world, [-260, 260, 104, 500], meadow, undefined, 8)
  grass(world, chance, {
    count: 9000, area: [-26, 26, 24, 60], colours: ['#8fa356', '#b5b56a', '#74904c', '#a9b062'], size: 0.3, wide: 0.05,
    where: (x, z) => z < 39.6 || Math.abs(x) > 12 || z > 47,
  })

  for (const [x, z, radius] of [[-14.5, 56, 3.6], [-22, 62, 3.2]]) world.put({ at: [x, 0, z] }, () => pavilion(world, { radius, colour: '#e2cf9c', trim: '#a8301f' }))
  for (const [x, z] of [[14, 56], [20.6, 60], [27, 57]]) world.put({ at: [x, 0, z] }, () => yurt(world, {}))

  world.put({ at: [0, 0, HERE] }, () => {
    const top = table(world, { wide: 2.6, deep: 1.1, cover: '#d9a53c' })
    world.put({ at: [0, top + 0.02, 0], separate: false }, () => world.bent(1, 1, (s, t) => [(s - 0.5) * 1.5, 0.01, (t - 0.5) * 0.6], written(), { mark: (s, t) => [s * 2, t] }))
    box(world, [1, top, 0.1], [0.2, 0.22, 0.2], { colour: '#7fae9c' })
  })

  const ming = { dress: 'robe', head: 'wusha', badge: true, skin: '#dfb48a' }
  const manchu = { dress: 'coat', head: 'fur', under: '#4a3a30', skin: '#cf9a6c' }
  person(world, [-2.1, 0, HERE + 0.1], { ...ming, pose: 'bow', turn: 0, colour: '#b8301c', beard: '#3a302c' }, chance)
  person(world, [2.1, 0, HERE + 0.1], { ...manchu, pose: 'bow', turn: 180, colour: '#2f5078' }, chance)
  for (const [x, z, colour] of [
    [-3.9, 0.9, '#b8301c'], [-4.3, -0.7, '#33587a'], [-5.7, 0.2, '#b8301c'], [-6.2, 1.6, '#33587a'], [-7.6, 0.7, '#4a6e52'],
  ]) person(world, [x, 0, HERE + z], { ...ming, pose: 'attend', turn: 5, colour }, chance)
  for (const [x, z, colour] of [
    [3.9, 0.9, '#e2dac6'], [4.4, -0.6, '#2f5078'], [5.8, 0.3, '#8a3b2c'], [6.4, 1.7, '#2f5078'], [7.8, 0.6, '#d2ab4a'],
  ]) person(world, [x, 0, HERE + z], { ...manchu, pose: chance.pick(['stand', 'guard']), turn: 182, colour }, chance)
  world.put({ at: [-3, 0, HERE + 1.7] }, () => parasol(world, { high: 3.7, colour: '#b8301c', trim: '#d9a53c', wide: 0.95 }))
  for (const [x, colour, border, wind] of [
    [-9.2, '#d9a53c', '#b8301c', 1], [-10.9, '#b8301c', '#d9a53c', 1], [9.4, '#2f5078', '#c9432c', 1], [11.2, '#e6ddc6', '#c9432c', 1],
  ]) {
    const man = person(world, [x, 0, HERE + 0.8], {
      ...(x < 0 ? { dress: 'coat', head: 'helmet', colour: '#8a3b2c' } : { ...manchu, colour: '#5a4a3c' }), pose: 'guard', turn: x < 0 ? 0 : 180,
    }, chance)
    world.put({ at: [man.right[0], 0, man.right[2]] }, () => banner(world, { high: 4.4, wide: 1.5, tall: 1.5, colour, border, wind, blow: 0.85, seed: x }))
  }
  for (const [x, z, turn] of [[12.9, 2, 190], [15, 3.2, 160], [17.3, 1.2, 200]]) horse(world, [x, 0, HERE + z], { gait: chance.pick(['graze', 'stand']), turn }, chance)
  for (const [x, z] of [[-13, 1.6], [-14.6, 0.6]]) pole(world, person(world, [x, 0, HERE + z], {
    pose: 'guard', turn: 0, dress: 'coat', head: 'helmet', colour: '#8a3b2c',
  }, chance).right)
  return compose(world, sky, undefined, { edge: 0.14 })
}
