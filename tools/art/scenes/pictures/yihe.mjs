// 议和: two armies look on, and between them stands one table. Each side has sent its oldest man; neither bows lower.
import { seeded } from '../../ink/random.mjs'
import { compose } from '../compose.mjs'
import { horse, rider } from '../figures/horse.mjs'
import { person } from '../figures/person.mjs'
import { light } from '../light/tones.mjs'
import { World } from '../light/world.mjs'
import { pavilion, yurt } from '../parts/camps.mjs'
import { pole } from '../parts/carts.mjs'
import { censer, table, written } from '../parts/furniture.mjs'
import { banner, parasol } from '../parts/insignia.mjs'
import { land } from '../parts/land.mjs'
import { grass } from '../parts/plants.mjs'
import { tube } from '../shapes/solids.mjs'
import { plain } from '../stuff/cloth.mjs'
import { ground, leafShadow, water } from '../stuff/land.mjs'
import { Wash } from '../wash.mjs'

const HERE = 42

export default function yihe() {
  const chance = seeded('yihe')
  const sky = new Wash()
    .sky('#7d9db4', '#f6dfb4', { torn: 0.6, horizon: 200 })
    .glow(600, 170, 520, '#ffe6ae', 0.7)
    .range({ foot: 192, height: 120, breadth: 360, seed: 9, ink: '#5f7f92', mineral: '#7fa39c', fade: 110, rough: 0.25, strength: 0.6 })
  const world = new World(
    { eye: [0, 3.9, 0], lens: 2150, horizon: 158 },
    {
      from: [-0.5, 0.5, -0.5], sun: light('#ffe6b8', 1.12), sky: light('#bccbd6', 0.54), ground: light('#b0a870', 0.3),
      air: { colour: '#efe0bc', from: 52, deep: 110, most: 0.75 },
    },
  )
  const meadow = ground('#a8ac66', { rough: 0.5, patches: [['#8a9a58', 0.5, 7], ['#cdbd78', 0.35, 4]], more: leafShadow({ far: 26 }) })
  land(world, [-60, 60, 14, 84], meadow, undefined, 1.6)
  land(world, [-140, 140, 84, 116], water('#9ab6b8', { light: '#fbf0d2', calm: 0.7 }), () => -0.2, 4)
  land(world, [-260, 260, 116, 500], meadow, undefined, 8)
  grass(world, chance, { count: 4200, area: [-20, 20, 22, 40], colours: ['#8fa356', '#b5b56a', '#74904c', '#c2b466'], size: 0.28, wide: 0.05 })

  for (const [x, z] of [[-13, 70], [-21, 74]]) world.put({ at: [x, 0, z] }, () => pavilion(world, { radius: 3.8, colour: '#e2cf9c', trim: '#a8301f' }))
  for (const [x, z] of [[12.6, 70], [19, 73], [25, 70]]) world.put({ at: [x, 0, z] }, () => yurt(world, {}))

  // the armies, as far from the table as an arrow flies badly
  for (const side of [-1, 1]) {
    for (let i = 0; i < 12; i++) {
      const at = [side * (6.4 + (i % 6) * 1.75 + chance.near(0.3)), 0, i < 6 ? 53 : 57.5 + chance.near(0.4)]
      const who = side < 0 ? { colour: '#a8402c', dress: 'coat', head: 'helmet' } : { colour: i % 2 ? '#2f5078' : '#e2dac6', dress: 'coat', head: 'fur', skin: '#cf9a6c' }
      rider(world, at, { ...who, gait: 'stand', turn: side < 0 ? -28 : 208 }, chance)
      if (i % 3 === 1) world.put({ at: [at[0] - side * 0.7, 0, at[2] + 0.4] }, () => banner(world, {
        high: 4.9, wide: 1.5, tall: 1.4, blow: 0.85, seed: i, ...(side < 0 ? { colour: '#b8301c', border: '#d9a53c' } : { colour: i % 2 ? '#2f5078' : '#e6ddc6', border: '#c9432c' }),
      }))
    }
  }

  world.put({ at: [0, 0, HERE] }, () => {
    const top = table(world, { wide: 2.2, deep: 1, cover: '#d9a53c' })
    world.put({ at: [0, top + 0.02, 0], separate: false }, () => world.bent(1, 1, (s, t) => [(s - 0.5) * 1.5, 0.01, (t - 0.5) * 0.6], written(), { mark: (s, t) => [s * 2, t] }))
    world.put({ at: [0, top, 0.3], separate: false }, () => censer(world, 0.44))
  })
  const ming = { dress: 'robe', head: 'wusha', badge: true, skin: '#dfb48a' }
  const manchu = { dress: 'coat', head: 'fur', under: '#4a3a30', skin: '#cf9a6c' }
  person(world, [-1.9, 0, HERE], { ...ming, pose: 'bow', turn: 0, colour: '#c0301c', beard: '#e6e0d4' }, chance)
  person(world, [1.9, 0, HERE], { ...manchu, pose: 'bow', turn: 180, colour: '#2f5078', beard: '#d8d2c6' }, chance)
  for (const [x, z, colour, pose] of [
    [-3.7, 0.8, '#33587a', 'attend'], [-4.6, -0.5, '#c0301c', 'attend'], [-5.7, 0.7, '#4a6e52', 'attend'], [-7.9, 0, '#c0301c', 'point'], [-8.8, 0.5, '#33587a', 'attend'],
  ]) person(world, [x, 0, HERE + z], { ...ming, pose, turn: 5, colour }, chance)
  for (const [x, z, colour, pose] of [
    [3.8, 0.7, '#e2dac6', 'stand'], [5, -0.4, '#8a3b2c', 'guard'], [6.1, 0.8, '#d2ab4a', 'stand'],
  ]) {
    const man = person(world, [x, 0, HERE + z], { ...manchu, pose, turn: 182, colour }, chance)
    if (pose === 'guard') pole(world, man.right, {})
  }
  world.put({ at: [-2.9, 0, HERE + 1.5] }, () => parasol(world, { high: 3.4, colour: '#c0301c', trim: '#d9a53c', wide: 0.9 }))
  // the white horse on whose blood they will swear
  const { mouth } = horse(world, [9.2, 0, HERE + 0.4], { gait: 'stand', turn: 186, colour: '#ece6d8', mane: '#cfc6b4' }, chance)
  const groom = person(world, [7.1, 0, HERE + 0.2], { ...manchu, pose: 'haul', turn: 0, colour: '#5a4a3c' }, chance)
  tube(world, [groom.left, mouth], 0.02, plain('#cbb385'))

  return compose(world, sky, (airs) => airs.smoke([0, 1.3, HERE + 0.3], 5, 0.16, 1.2, { colour: '#b9b2a0', bright: '#fbf4e2', wind: 0.3, thick: 0.5 }), { edge: 0.18 })
}
