// 顺天府前: she holds her paper over her head. The drum is near; the two with the rods have not decided whether they see her.
import { seeded } from '../../ink/random.mjs'
import { compose } from '../compose.mjs'
import { person } from '../figures/person.mjs'
import { light } from '../light/tones.mjs'
import { World } from '../light/world.mjs'
import { stoneLion } from '../parts/beasts.mjs'
import { written } from '../parts/furniture.mjs'
import { drum } from '../parts/insignia.mjs'
import { land } from '../parts/land.mjs'
import { roof } from '../parts/roofs.mjs'
import { leafyTree } from '../parts/trees.mjs'
import { box, tube, turned } from '../shapes/solids.mjs'
import { beams, brick, plaster } from '../stuff/built.mjs'
import { plain } from '../stuff/cloth.mjs'
import { paving } from '../stuff/land.mjs'
import { Wash } from '../wash.mjs'

export default function streetYamen() {
  const chance = seeded('street_yamen')
  const sky = new Wash().sky('#93a3a8', '#e9dfc8', { torn: 0.6, horizon: 190 })
  const world = new World(
    { eye: [0, 2.3, 0], lens: 1500, horizon: 182 },
    {
      from: [-0.45, 0.75, -0.45], sun: light('#ffeccf', 0.92), sky: light('#c3ccd2', 0.56), ground: light('#b3a184', 0.34),
      air: { colour: '#dcd5c4', from: 40, deep: 160, most: 0.6 },
    },
  )
  land(world, [-40, 40, 6, 60], paving('#a59c8a', { slab: 1.2 }), undefined, 1.5)

  // the gate: three bays, six leaves, steps before it
  world.put({ at: [0.6, 0, 28] }, () => {
    for (const [i, high] of [0.2, 0.4, 0.6].entries()) box(world, [0, 0, 0.4 * i], [14 - i * 0.6, high, 7 - i * 0.8], plain('#b3ab9a'))
    box(world, [0, 0.6, 2.2], [13, 4.2, 0.4], plaster('#7d3a2c'))
    for (const x of [-4.2, 0, 4.2]) {
      for (const side of [-1, 1]) {
        box(world, [x + side * 0.83, 0.6, 1.94], [1.6, 3.1, 0.1], plain('#1f1c1c'))
        for (let k = 0; k < 20; k++) turned(world, [x + side * 0.83 + ((k % 4) - 1.5) * 0.34, 1 + Math.floor(k / 4) * 0.52, 1.86], [[0.045, -0.045], [0.045, 0.045]], plain('#b58f3a'), { sides: 6 })
      }
    }
    for (const x of [-6.3, -2.1, 2.1, 6.3]) turned(world, [x, 0.6, -1.9], [[0.26, 0], [0.22, 0.14], [0.2, 4.2]], plain('#8a2f22'), { sides: 12 })
    world.bent(1, 1, (s, t) => [(s - 0.5) * 13.4, 3.95 + t * 0.85, -2.1], beams(), { mark: (s, t) => [s * 13, t] })
    box(world, [0, 3.86, -2.3], [3, 0.95, 0.1], plain('#b58f3a'))
    box(world, [0, 3.96, -2.38], [2.8, 0.75, 0.06], plain('#1b1e26'))
    world.put({ at: [0, 4.8, 0.2] }, () => roof(world, 0, { wide: 16, deep: 8.4, rise: 3, ridge: 12.6, gable: 13, lift: 0.4, tile: '#525a5c' }))
  })
  for (const side of [-1, 1]) {
    box(world, [0.6 + side * 15.4, 0, 30], [17, 3.6, 0.7], brick('#8f897d'))
    world.put({ at: [0.6 + side * 15.4, 3.6, 30] }, () => roof(world, 0, { wide: 17, deep: 1.7, rise: 0.5, ridge: 17, lift: 0, tile: '#525a5c', beasts: false }))
  }
  for (const x of [-5.6, 6.9]) world.put({ at: [x, 0, 22.4], turn: 270 }, () => {
    box(world, [0, 0, 0], [1.5, 0.75, 1.1], plain('#a9a296'))
    world.put({ at: [0, 0.75, 0], separate: false }, () => stoneLion(world, 1.6))
  })
  for (const [x, z] of [[-13.5, 35], [15.5, 36]]) world.put({ at: [x, 0, z] }, () => leafyTree(world, 8.4, chance, { size: 0.32, leaves: 34 }))

  // the drum, and nobody at it
  world.put({ at: [-3.9, 0, 18.2] }, () => drum(world, 1.15))

  const runner = { dress: 'coat', colour: '#2f3a46', under: '#a8301f', head: 'red' }
  for (const [x, turn] of [[2.9, 200], [4.3, 190]]) {
    const man = person(world, [x, 0, 18.4], { ...runner, pose: 'guard', turn }, chance)
    tube(world, [[man.right[0], 0, man.right[2] - 0.05], [man.right[0] + 0.04, 1.95, man.right[2]]], [0.045, 0.035], plain('#7a4a2c'), { sides: 6 })
  }

  const widow = person(world, [-0.7, 0, 16.8], { pose: 'beg', turn: 330, dress: 'gown', colour: '#e6e0d2', under: '#d8d0be', head: 'matron' }, chance)
  const [x, y, z] = [(widow.left[0] + widow.right[0]) / 2, Math.max(widow.left[1], widow.right[1]), (widow.left[2] + widow.right[2]) / 2]
  world.bent(2, 2, (s, t) => [x - 0.2 + s * 0.44, y + 0.02 + t * 0.4, z - 0.06], written(), { mark: (s, t) => [s, t] })
  person(world, [-1.8, 0, 17.2], { pose: 'stand', turn: 340, height: 1.05, colour: '#e0d8c6', under: '#cfc6b2', head: 'child' }, chance)

  // who waits, and who writes for them
  world.put({ at: [-6.3, 0, 17] }, () => {
    box(world, [0, 0, 0], [1.1, 0.72, 0.7], plain('#7a5236'))
    world.bent(1, 1, (s, t) => [-0.3 + s * 0.6, 0.735, -0.22 + t * 0.44], written(), { mark: (s, t) => [s, t] })
  })
  person(world, [-6.2, 0.05, 17.9], { pose: 'reach', turn: 275, dress: 'robe', colour: '#5a6a72', head: 'scholar', beard: '#3a2e28' }, chance)
  person(world, [-5.1, 0, 16.4], { pose: 'bow', turn: 150, colour: '#8a6a4c', head: 'cloth' }, chance)
  person(world, [1.4, 0, 20.4], { pose: 'squat', turn: 230, colour: '#7d6c52', head: 'bun' }, chance)
  person(world, [0.3, 0, 20.9], { pose: 'squat', turn: 300, colour: '#6b7a86', head: 'grey' }, chance)
  person(world, [6.4, 0, 17.4], { pose: 'stand', turn: 180, dress: 'robe', colour: '#6b5a72', head: 'scholar' }, chance)
  return compose(world, sky, undefined, { edge: 0.2 })
}
