// 殿试: before the great hall all of them write. Only one has laid down his brush, and the readers hold up his paper.
import { seeded } from '../../ink/random.mjs'
import { compose } from '../compose.mjs'
import { person } from '../figures/person.mjs'
import { light } from '../light/tones.mjs'
import { World } from '../light/world.mjs'
import { burner } from '../parts/bronze.mjs'
import { openScroll, table } from '../parts/furniture.mjs'
import { hall, terrace } from '../parts/halls.mjs'
import { land } from '../parts/land.mjs'
import { box } from '../shapes/solids.mjs'
import { plain } from '../stuff/cloth.mjs'
import { paving, roofShadow } from '../stuff/land.mjs'
import { Wash } from '../wash.mjs'

export default function dianshi() {
  const chance = seeded('dianshi')
  const sky = new Wash().sky('#86aabb', '#f6e6c2', { torn: 0.4, horizon: 250 }).glow(200, 120, 460, '#ffe2a8', 0.7)
  const world = new World(
    { eye: [0, 3.9, 0], lens: 1700, horizon: 196 },
    {
      from: [-0.6, 0.55, -0.6], sun: light('#ffe2b0', 1.2), sky: light('#c0ccd4', 0.54), ground: light('#dcb888', 0.4),
      air: { colour: '#f3dfb8', from: 54, deep: 190, most: 0.6 },
    },
  )
  land(world, [-50, 50, 14, 130], paving('#cdbb9c', { slab: 2, wear: 0.4, more: roofShadow({ x: 1, half: 9, near: 18.4, far: 25, slant: 0.3 }) }), undefined, 2)
  world.put({ at: [0, 0, 88] }, () => {
    const floor = terrace(world, { wide: 70, deep: 26, high: 1.9, stairs: 9, rails: false })
    world.put({ at: [0, floor, 2] }, () => hall(world, { bays: 11, bay: 4.2, deep: 12, high: 5.6, tiers: 2 }))
  })

  const tones = ['#5a7d92', '#8a7a5c', '#7d9a84', '#a08468', '#6d6a86', '#4f7a86']
  const desk = (x, z) => world.put({ at: [x, 0, z] }, () => {
    const top = table(world, { wide: 1.5, deep: 0.7, high: 0.66 })
    box(world, [0, top, 0], [0.62, 0.014, 0.46], plain('#fbf4e2', { ink: 0.5 }))
    box(world, [0.52, top, 0.05], [0.14, 0.07, 0.18], plain('#2c2a2c'))
  })
  for (let row = -2; row < 5; row++) {
    for (let i = -5; i <= 5; i++) {
      const [x, z] = [i * 2.5 + Math.abs(row % 2) * 1.25, 41.4 + row * 3.6]
      if (row < 2 && Math.abs(x) < (row < 0 ? 5.4 : 3)) continue
      desk(x, z)
      person(world, [x, 0, z + 0.85], { pose: 'reach', turn: 270, dress: 'robe', head: 'scholar', colour: chance.pick(tones), nod: 0.5 }, chance)
    }
  }
  // his paper
  desk(0, 42.6)
  person(world, [0, 0, 43.5], { pose: 'attend', turn: 270, dress: 'robe', head: 'scholar', colour: '#f0e6d0' }, chance)
  const red = { dress: 'robe', head: 'wusha', badge: true, colour: '#c0301a' }
  const left = person(world, [-2.5, 0, 42], { ...red, pose: 'attend', turn: 320, beard: '#e6e0d4' }, chance)
  const right = person(world, [-1.15, 0, 42], { ...red, pose: 'attend', turn: 220, beard: '#3a302c' }, chance)
  openScroll(world, [left.left[0] + 0.1, left.left[1], left.left[2] - 0.2], [right.right[0] - 0.1, right.right[1], right.right[2] - 0.2], { high: 0.5 })
  person(world, [1.6, 0, 42.2], { ...red, pose: 'point', turn: 190 }, chance)
  person(world, [2.6, 0, 43.4], { pose: 'attend', turn: 200, dress: 'robe', colour: '#35587a', head: 'eunuch' }, chance)

  const burners = [-15, 15]
  for (const x of burners) world.put({ at: [x, 0, 62] }, () => burner(world, 2.8))
  return compose(world, sky, (airs) => {
    for (const x of burners) airs.smoke([x, 2.6, 62], 8, 0.4, 2.4, { colour: '#b9b2a0', bright: '#fbf4e2', wind: 0.22, thick: 0.45 })
  }, { edge: 0.18 })
}
