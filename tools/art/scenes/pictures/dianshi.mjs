// 殿试: under the long eaves they unroll one scroll from hand to hand, and the old men bend over it.
import { seeded } from '../../ink/random.mjs'
import { compose } from '../compose.mjs'
import { person } from '../figures/person.mjs'
import { light } from '../light/tones.mjs'
import { World } from '../light/world.mjs'
import { books, censer, hangingScroll, openScroll, scrolls, stool, table, vase } from '../parts/furniture.mjs'
import { land } from '../parts/land.mjs'
import { roof } from '../parts/roofs.mjs'
import { bush } from '../parts/trees.mjs'
import { box, turned } from '../shapes/solids.mjs'
import { beams, lattice, plaster } from '../stuff/built.mjs'
import { plain } from '../stuff/cloth.mjs'
import { paving } from '../stuff/land.mjs'
import { Wash } from '../wash.mjs'

const FLOOR = 0.5
const BACK = 47

export default function dianshi() {
  const chance = seeded('dianshi')
  const sky = new Wash().sky('#9cb8c0', '#f2ead0', { torn: 0.3, horizon: 200 })
  const world = new World(
    { eye: [0, 4.1, 0], lens: 1880, horizon: 214 },
    { from: [-0.62, 0.5, -0.62], sun: light('#ffe9bc', 1.12), sky: light('#ccd4d4', 0.62), ground: light('#e6c696', 0.95) },
  )
  land(world, [-30, 30, 14, 60], paving('#c3b497', { slab: 1.1 }), undefined, 1)
  box(world, [0, 0, 45], [60, FLOOR, 12], plain('#b5a88e'), { top: paving('#b9a283', { slab: 0.8 }) })

  // back wall: windows, and pictures between them; before it the red pillars of the gallery
  const wall = plaster('#f6ecd4', { stain: 0.25 })
  box(world, [0, FLOOR, BACK + 0.3], [60, 5.2, 0.5], wall)
  for (let i = -4; i <= 4; i++) {
    const x = i * 5.4
    world.bent(1, 1, (s, t) => [x + (s - 0.5) * 2.5, FLOOR + 0.9 + t * 2.6, BACK - 0.02], lattice('#8e3a28', { doors: 2 }), { mark: (s, t) => [s, 0.36 + t * 0.56] })
    world.put({ at: [x + 2.7, FLOOR + 4.1, BACK - 0.03] }, () => hangingScroll(world, {
      wide: 1.1, high: 2.7, seed: i + 9, silk: ['#7d8f86', '#a98a70', '#6f8796'][(i + 9) % 3],
    }))
    turned(world, [x - 2.7 + 0.9, FLOOR, 40.6], [[0.34, 0], [0.34, 0.14], [0.22, 0.18], [0.2, 4.6]], plain('#a5301f'), { sides: 12 })
  }
  for (const [y, z, h] of [
    [FLOOR + 4.4, 40.6, 0.8], [FLOOR + 4.7, BACK - 0.1, 0.6],
  ]) world.bent(1, 1, (s, t) => [(s - 0.5) * 60, y + t * h, z - 0.25], beams(), { mark: (s, t) => [s * 60, t] })
  world.put({ at: [0, FLOOR + 5.2, 44] }, () => roof(world, 0, { wide: 62, deep: 10, rise: 3, ridge: 62, lift: 0, tile: '#3f7a68', beasts: false }))

  // tables of lacquer with what a learned house owns
  const things = {
    books: () => books(world, chance, 5), scrolls: () => scrolls(world, chance), censer: () => censer(world), vase: () => vase(world, { high: 0.62 }),
    jar: () => vase(world, { high: 0.46, colour: '#8fb3a2' }), few: () => books(world, chance, 2),
  }
  const desks = [
    [-12.4, ['books', 'jar']], [-8.8, ['scrolls', 'few']], [-5.2, ['vase', 'books']], [5.8, ['few', 'scrolls']], [9.4, ['jar', 'books']],
    [13, ['scrolls', 'vase']],
  ]
  for (const [x, on] of desks) {
    world.put({ at: [x, FLOOR, 43.2] }, () => {
      const top = table(world, { wide: 2.1, deep: 0.85 })
      for (const [k, name] of on.entries()) world.put({ at: [k ? 0.62 : -0.6, top, 0.06], separate: false }, things[name])
      box(world, [0, top, -0.12], [0.5, 0.012, 0.36], plain('#f4ecd8', { ink: 0.5 }))
      box(world, [0.34, top, -0.2], [0.12, 0.05, 0.16], plain('#2c2a2c'))
    })
  }
  const man = (x, z, who) => person(world, [x, FLOOR, z], { dress: 'robe', head: 'scholar', ...who }, chance)
  for (const [x, colour] of [[-8.8, '#5a7d92'], [9.4, '#7d9a84'], [-12.4, '#a3a08c']]) {
    world.put({ at: [x, FLOOR, 44.2] }, () => stool(world))
    man(x, 44.2, { pose: 'reach', turn: 270, colour, nod: 0.4 })
  }
  // the scroll
  const left = man(-2.6, 42.3, { pose: 'attend', turn: 330, colour: '#3f6a86' })
  const right = man(3.1, 42.3, { pose: 'attend', turn: 205, colour: '#7d6a86' })
  openScroll(world, [left.left[0] + 0.16, left.left[1] - 0.04, left.left[2] - 0.22], [right.left[0] - 0.16, right.left[1] - 0.04, right.left[2] - 0.22], { high: 0.52 })
  man(-0.9, 43.1, { pose: 'bow', turn: 290, colour: '#b8301c', head: 'wusha', badge: true, beard: '#e6e0d4' })
  man(0.5, 43.3, { pose: 'attend', turn: 265, colour: '#b8301c', head: 'wusha', badge: true, beard: '#3a302c', nod: 0.4 })
  man(1.7, 43, { pose: 'point', turn: 215, colour: '#33587a', head: 'wusha', badge: true })
  man(-15.2, 41.8, { pose: 'walk', turn: 4, colour: '#c9bfa2' })
  person(world, [6.9, FLOOR, 41.6], { pose: 'carry', turn: 185, colour: '#6b5a48', head: 'bun', height: 1.35 }, chance)

  const burner = [-4.4, 0, 37.2]
  world.put({ at: burner }, () => censer(world, 1.25))
  for (const [x, size] of [[-7, 0.75], [-11, 0.6], [8, 0.7], [13.4, 0.8]]) {
    turned(world, [x, 0, 37.6], [[0.3, 0], [0.42, 0.5], [0.46, 0.56]], plain('#5d7f92'), { sides: 12 })
    bush(world, [x, 0.5, 37.6], size, chance, ['#56703f', '#6f8a4c', '#c9a23c', '#e0bd5a'], 90)
  }
  return compose(world, sky, (airs) => airs.smoke([burner[0], 1.2, burner[2]], 3.6, 0.2, 1.1, {
    colour: '#b9b2a0', bright: '#fbf4e2', wind: 0.16, thick: 0.5,
  }), { edge: 0.16 })
}
