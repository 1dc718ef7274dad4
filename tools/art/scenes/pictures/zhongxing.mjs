// 中兴: the harvest is in. Lanterns go up along the street, grain rolls through, and on the balcony they play.
import { seeded } from '../../ink/random.mjs'
import { compose } from '../compose.mjs'
import { horse } from '../figures/horse.mjs'
import { person } from '../figures/person.mjs'
import { light } from '../light/tones.mjs'
import { World } from '../light/world.mjs'
import { cart, sacks } from '../parts/carts.mjs'
import { table } from '../parts/furniture.mjs'
import { house } from '../parts/houses.mjs'
import { lantern } from '../parts/lamps.mjs'
import { land } from '../parts/land.mjs'
import { roof } from '../parts/roofs.mjs'
import { leafyTree } from '../parts/trees.mjs'
import { box, tube, turned } from '../shapes/solids.mjs'
import { beams, lattice, plaster, wood } from '../stuff/built.mjs'
import { cloth, plain } from '../stuff/cloth.mjs'
import { paving } from '../stuff/land.mjs'
import { Wash } from '../wash.mjs'

const FRONT = 46.5
const UP = 3.3 // the balcony

export default function zhongxing() {
  const chance = seeded('zhongxing')
  const sky = new Wash().sky('#2f3f6a', '#e39a6c', { torn: 0.6, horizon: 250 }).glow(880, 230, 520, '#ffbe7c', 0.5)
  const world = new World(
    { eye: [0, 4.6, 0], lens: 1720, horizon: 212 },
    {
      from: [0.7, 0.4, 0.3], sun: light('#ff9d70', 0.25), sky: light('#7d88b8', 0.5), ground: light('#b0785a', 0.28),
      air: { colour: '#a57a7c', from: 60, deep: 120, most: 0.75 },
    },
  )
  land(world, [-60, 60, 14, 140], paving('#a59380', { slab: 1.1, wet: 0.16 }), undefined, 2)

  // 酒楼: open below, a balcony above
  const lit = lattice('#8e3a28', { lit: 0.75, doors: 2 })
  world.put({ at: [0.6, 0, FRONT + 5] }, () => {
    const [wide, deep] = [15, 8]
    box(world, [0, 0, 0.5], [wide, UP + 3, deep - 2], plaster('#a58a70'))
    world.bent(1, 1, (s, t) => [(s - 0.5) * wide, t * (UP - 0.5), -deep / 2 + 1.4], lit, { mark: (s, t) => [s * 5, t] })
    world.bent(1, 1, (s, t) => [(s - 0.5) * wide, UP + t * 2.4, -deep / 2 + 1.4], lit, { mark: (s, t) => [s * 5, t] })
    box(world, [0, UP - 0.3, -deep / 2 + 0.2], [wide + 1, 0.3, 2.6], wood('#7d4a32'))
    world.bent(1, 1, (s, t) => [(s - 0.5) * (wide + 1), UP - 0.75 + t * 0.7, -deep / 2 - 1.14], beams(), { mark: (s, t) => [s * wide, t] })
    for (let i = 0; i <= 5; i++) turned(world, [(i / 5 - 0.5) * (wide + 0.6), 0, -deep / 2 - 0.95], [[0.16, 0], [0.14, UP + 2.7]], plain('#93301f'), { sides: 8 })
    for (const y of [0.42, 0.85]) box(world, [0, UP + y, -deep / 2 - 1], [wide + 0.8, 0.08, 0.08], plain('#a5402c'))
    for (let i = 0; i < 50; i++) box(world, [(i / 49 - 0.5) * (wide + 0.8), UP, -deep / 2 - 1], [0.045, 0.85, 0.045], plain('#a5402c'))
    world.put({ at: [0, UP + 2.7, -0.4] }, () => roof(world, 0, {
      wide: wide + 3, deep: deep + 3.4, rise: 3, ridge: wide - 3, gable: wide - 1.4, lift: 0.55, tile: '#4a5a5c',
    }))
  })
  for (const [x, wide, high] of [
    [-15.6, 12, 3.4], [-28, 11, 5], [17, 11, 3.6], [29, 12, 5], [-42, 12, 4], [42, 12, 4],
  ]) world.put({ at: [x, 0, FRONT + 5 + chance.between(0, 2)] }, () => house(world, { wide, high, deep: 7, lit: 0.6, wall: '#96806c', wood: '#7d4a32' }))
  for (let i = 0; i < 9; i++) world.put({ at: [-50 + i * 12.5, 0, 72 + (i % 2) * 9] }, () => house(world, { wide: 11, high: 4.5, deep: 7, lit: 0.5, wall: '#96806c' }))
  for (const [x, z] of [[-8.8, 48], [10.4, 48]]) world.put({ at: [x, 0, z] }, () => leafyTree(world, 7.6, chance, {
    greens: ['#5a6a44', '#b98a3c', '#8a7a40', '#6d7648'], size: 0.26, leaves: 44,
  }))

  const lamps = []
  const hang = (at, size = 0.62) => { world.put({ at }, () => lantern(world, { size, colour: '#e8482a', glow: 1.25, hang: 0.3 })); lamps.push(at) }
  for (let i = 0; i < 6; i++) hang([0.6 + (i / 5 - 0.5) * 15, UP + 1.75, FRONT - 0.1])
  for (let i = 0; i < 5; i++) hang([0.6 + ((i + 0.5) / 5 - 0.5) * 15, UP - 1.5, FRONT - 0.4], 0.5)
  for (const x of [-20, -16, -12, 12.6, 17, 21, -25, 26]) hang([x, 2.3, FRONT + 0.6], 0.56)
  for (let i = 0; i < lamps.length; i += 2) world.lamp([lamps[i][0], lamps[i][1], lamps[i][2] - 0.5], '#ffa254', 1.3, { size: 1.5, reach: 13, shadow: i % 8 === 0 })

  // they play: lute, flute, clappers; a guest leans over the rail
  const above = (x, who) => person(world, [x, UP, FRONT + 1], { dress: 'gown', head: 'lady', skin: '#f0cfae', turn: 270, under: '#f1e4cb', ...who }, chance)
  const lute = above(-1.6, { pose: 'attend', colour: '#2f7d80' })
  turned(world, [
    lute.left[0], lute.left[1] - 0.12, lute.left[2] - 0.16,
  ], [[0, -0.2], [0.16, -0.08], [0.13, 0.1], [0.03, 0.24], [0.025, 0.5]], plain('#b9783c'), { sides: 8, squash: 0.5 })
  const flute = above(0.6, { pose: 'attend', colour: '#d9705a', turn: 290 })
  tube(world, [[flute.left[0] - 0.1, flute.left[1] + 0.36, flute.left[2]], [flute.left[0] + 0.6, flute.left[1] + 0.34, flute.left[2]]], 0.025, plain('#c9b070'))
  above(2.6, { pose: 'raise', colour: '#e2c25e', turn: 250 })
  for (const [x, colour] of [[-4.8, '#5d7a92'], [5.2, '#8a9a72'], [6.3, '#a3705a']]) above(x, {
    pose: 'attend', dress: 'robe', head: 'scholar', colour, skin: '#dfb48a',
  })

  // the carts come home
  for (const [i, x] of [-13.4, -4.4, 4.8].entries()) {
    const z = 41.6 + chance.near(0.3)
    world.put({ at: [x, 0, z], turn: chance.near(2) }, () => cart(world, () => sacks(world, chance, { rows: 3 })))
    horse(world, [x + 2.7, 0, z], { gait: 'walk', saddle: '', colour: ['#7a5238', '#3c3230', '#a07a50'][i] }, chance)
    person(world, [x + 4.1, 0, z - 0.7], { pose: 'stride', turn: 0, colour: '#4f6f86', head: 'straw' }, chance)
  }
  const folk = (x, z, who) => person(world, [x, 0, z], {
    pose: chance.pick(['walk', 'stand', 'stride']), turn: chance.pick([0, 180]) + chance.near(30),
    colour: chance.pick(['#6a7d92', '#96805c', '#a5604a', '#6d8a6a']), head: chance.pick(['bun', 'cloth', 'scholar']),
    dress: chance.pick(['jacket', 'robe', 'robe']), ...who,
  }, chance)
  for (let i = 0; i < 17; i++) folk(-17 + i * 2.2 + chance.near(0.6), 44.6 + chance.near(0.7))
  folk(10.6, 41, { pose: 'cheer', turn: 190, height: 1.05, head: 'child', dress: 'jacket', colour: '#c0432f' })
  folk(11.5, 41.3, { pose: 'run', turn: 185, height: 1, head: 'child', dress: 'jacket', colour: '#d9a53c' })
  world.put({ at: [13.4, 0, 42.6] }, () => {
    const top = table(world, { wide: 1.6, cover: '#c0432f' })
    for (let k = 0; k < 5; k++) turned(world, [(k - 2) * 0.28, top, 0], [[0.07, 0], [0.12, 0.1]], cloth('#e6e2d6'), { sides: 8 })
  })
  folk(13.4, 43.5, { pose: 'attend', turn: 270, dress: 'jacket' })

  return compose(world, sky, (airs) => {
    for (const at of lamps) airs.glow([at[0], at[1] + 0.3, at[2]], 1.5, '#ff9a4a', 0.42)
  }, { edge: 0.3 })
}
