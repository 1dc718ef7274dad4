// 茶馆酒肆: the storyteller has lifted his block of wood. Only the boy with the kettle still moves.
import { seeded } from '../../ink/random.mjs'
import { compose } from '../compose.mjs'
import { person } from '../figures/person.mjs'
import { light } from '../light/tones.mjs'
import { World } from '../light/world.mjs'
import { table } from '../parts/furniture.mjs'
import { lantern } from '../parts/lamps.mjs'
import { land } from '../parts/land.mjs'
import { bench, bowls } from '../parts/stalls.mjs'
import { box, tube, turned } from '../shapes/solids.mjs'
import { lattice, plaster, wood } from '../stuff/built.mjs'
import { cloth, plain } from '../stuff/cloth.mjs'
import { paving } from '../stuff/land.mjs'
import { Wash } from '../wash.mjs'

export default function streetHall() {
  const chance = seeded('street_hall')
  const world = new World(
    { eye: [0, 2.2, 0], lens: 1500, horizon: 178 },
    { from: [-0.5, 0.7, -0.5], sun: light('#ffe0b0', 0.62), sky: light('#d6b48c', 0.5), ground: light('#a8734a', 0.36) },
  )
  land(world, [-14, 14, 6, 27], paving('#9a7c5c', { slab: 0.7 }), undefined, 1)
  // the room: windows full of daylight behind, pillars, beams
  box(world, [0, 0, 26.4], [28, 5.2, 0.3], plaster('#8a6a4c'))
  for (let i = -4; i <= 4; i++) {
    if (i === 0) continue
    world.bent(1, 1, (s, t) => [i * 2.75 + (s - 0.5) * 2.2, 0.95 + t * 2.5, 26.1], lattice('#6d3a26', { lit: 0.85, doors: 2, paper: '#f2dcae' }), { mark: (s, t) => [s, t] })
  }
  for (const z of [14.8, 20.5]) box(world, [0, 4.25, z], [28, 0.4, 0.35], wood('#5f3a26'))
  for (const x of [-7.6, -2.9, 2.9, 7.6]) turned(world, [x, 0, 22.4], [[0.2, 0], [0.17, 4.6]], plain('#7a3322'), { sides: 12 })

  // his platform, with a screen of hills behind it
  box(world, [0, 0, 23.2], [4.4, 0.5, 3], wood('#7d4e30'))
  box(world, [0, 0.5, 24.5], [3.4, 2.1, 0.08], cloth('#dccfa8'))
  for (const [x, high, colour] of [[-0.8, 1.2, '#7fa08c'], [0.5, 1.5, '#5f8a86'], [1.2, 0.9, '#8fae94']]) {
    world.bent(12, 4, (s, t) => [x + (s - 0.5) * 1.5, 0.7 + t * high * Math.sin(s * Math.PI) ** 1.6, 24.4], plain(colour, { ink: 0.4 }))
  }
  world.put({ at: [0, 0.5, 22.6] }, () => table(world, { wide: 1.5, deep: 0.6, high: 0.86, cover: '#a8301f' }))
  const teller = person(world, [0, 0.5, 23.2], { pose: 'raise', turn: 280, dress: 'robe', colour: '#35587a', head: 'scholar', beard: '#d8d2c4' }, chance)
  box(world, [teller.right[0], teller.right[1] - 0.02, teller.right[2]], [0.16, 0.06, 0.07], plain('#3a2018'))

  // tables
  const party = (x, z, guests, more = 4) => {
    world.put({ at: [x, 0, z] }, () => {
      const top = table(world, { wide: 1.25, deep: 0.95, high: 0.78, colour: '#8a5434' })
      world.put({ at: [0, top, 0], separate: false }, () => {
        bowls(world, more, { wide: 1 })
        turned(world, [0.05, 0, 0.24], [[0.08, 0], [0.11, 0.08], [0.06, 0.15], [0, 0.17]], plain('#5f7f86'), { sides: 10 })
      })
    })
    for (const [dx, dz, turn, who] of guests) {
      world.put({ at: [x + dx, 0, z + dz], turn: Math.abs(dx) > Math.abs(dz) ? 90 : 0 }, () => bench(world, { wide: 1.1 }))
      person(world, [x + dx * 1.04, 0.03, z + dz], { pose: chance.chance(0.5) ? 'reach' : 'sit', turn, colour: '#7d6c52', head: 'bun', ...who }, chance)
    }
  }
  party(-4.6, 16.6, [
    [-1.05, 0, 10, { dress: 'robe', colour: '#4b6278', head: 'scholar' }],
    [1.05, 0, 170, { colour: '#9a4a36', head: 'cloth' }],
  ])
  party(4.7, 17, [
    [-1.05, 0, 20, { colour: '#5d7a62', head: 'bun' }],
    [1.05, 0, 165, { dress: 'robe', colour: '#8a7a9a', head: 'scholar', beard: '#3a2a22' }],
  ])
  party(-0.6, 18.4, [
    [-1.05, 0.1, 40, { colour: '#c08a3c', head: 'cloth' }],
    [1.05, 0.1, 140, { colour: '#6b7a86', head: 'grey' }],
  ])
  party(-7.9, 19.6, [[0, 0.85, 290, { colour: '#8a5a48', head: 'cloth' }]])
  party(8.2, 20, [[0, 0.85, 250, { dress: 'robe', colour: '#3f6a5a', head: 'scholar' }]])

  // the boy with the long spout
  const boy = person(world, [1.9, 0, 15.9], { pose: 'raise', turn: 190, height: 1.5, colour: '#e3d6b8', under: '#5a6a72', head: 'cloth' }, chance)
  const [x, y, z] = boy.right
  turned(world, [x + 0.02, y - 0.14, z], [[0.1, 0], [0.14, 0.1], [0.09, 0.22], [0, 0.25]], plain('#b5763a'), { sides: 12 })
  tube(world, [[x - 0.08, y - 0.08, z], [x - 0.4, y + 0.06, z], [x - 0.78, y + 0.02, z]], [0.03, 0.012], plain('#b5763a'), { sides: 6 })
  tube(world, [[x - 0.78, y + 0.02, z], [x - 0.9, y - 0.25, z], [x - 0.94, 0.86, z]], 0.008, plain('#f6ead0', { glow: 0.3 }), { sides: 4 })
  world.put({ at: [0.95, 0, 15.9] }, () => {
    const top = table(world, { wide: 0.8, deep: 0.6, high: 0.78, colour: '#8a5434' })
    world.put({ at: [0, top, 0], separate: false }, () => bowls(world, 2, { wide: 0.4 }))
  })

  const lamps = [[-5.2, 3.1, 18.6], [5.2, 3.1, 18.8], [-1.8, 3.25, 21], [1.8, 3.25, 21]]
  for (const at of lamps) {
    world.put({ at }, () => lantern(world, { size: 0.55, colour: '#e8622c', glow: 1.1, hang: 0.6 }))
    world.lamp([at[0], at[1] - 0.2, at[2] - 0.5], '#ffb060', 1, { size: 1.2, reach: 9, shadow: false })
  }
  return compose(world, new Wash().sky('#5a3a28', '#a87a4c'), (airs) => {
    for (const at of lamps) airs.glow([at[0], at[1] + 0.25, at[2]], 1.2, '#ffa04a', 0.35)
  }, { edge: 0.3 })
}
