// 殿试: along the gallery everyone writes but three. They have found one scroll, and bend over it.
import { seeded } from '../../ink/random.mjs'
import { compose } from '../compose.mjs'
import { person } from '../figures/person.mjs'
import { light } from '../light/tones.mjs'
import { World } from '../light/world.mjs'
import { burner } from '../parts/bronze.mjs'
import { books, hangingScroll, openScroll, scrolls, stool, table, vase } from '../parts/furniture.mjs'
import { hall, terrace } from '../parts/halls.mjs'
import { land } from '../parts/land.mjs'
import { roof } from '../parts/roofs.mjs'
import { bush, leafyTree } from '../parts/trees.mjs'
import { box, turned } from '../shapes/solids.mjs'
import { beams, lattice, plaster } from '../stuff/built.mjs'
import { plain } from '../stuff/cloth.mjs'
import { paving } from '../stuff/land.mjs'
import { Wash } from '../wash.mjs'

const FLOOR = 0.5
const FRONT = 40.6 // the pillars
const BACK = 47
const [WEST, EAST] = [-42, 12.6] // where the gallery begins and ends
const BAY = 5.4

export default function dianshi() {
  const chance = seeded('dianshi')
  const sky = new Wash().sky('#86aabb', '#f6e6c2', { torn: 0.4, horizon: 210 }).glow(1120, 190, 460, '#ffe2a8', 0.7)
  const world = new World(
    { eye: [-27, 3.7, 20], turn: -45, lens: 1760, horizon: 178 },
    {
      from: [-0.42, 0.31, -0.86], sun: light('#ffdca0', 1.25), sky: light('#c3d0d8', 0.58), ground: light('#e6c292', 0.8),
      air: { colour: '#f3dfb8', from: 46, deep: 90, most: 0.6 },
    },
  )
  land(world, [-50, 120, 8, 150], paving('#cbb898', { slab: 1.1 }), undefined, 2)
  const [middle, long] = [(WEST + EAST) / 2, EAST - WEST]
  box(world, [middle, 0, 45.2], [long + 1.6, FLOOR, 12], plain('#b5a88e'), { top: paving('#b9a283', { slab: 0.8 }) })

  // back wall: windows, and pictures between them; before it the red pillars of the gallery
  box(world, [middle, FLOOR, BACK + 0.3], [long, 5.2, 0.5], plaster('#f6ecd4', { stain: 0.25 }))
  for (let x = EAST - 0.6, i = 0; x > WEST; x -= BAY, i++) {
    turned(world, [x, FLOOR, FRONT], [[0.34, 0], [0.34, 0.14], [0.23, 0.18], [0.21, 4.6]], plain('#ad2f1c'), { sides: 12 })
    world.bent(1, 1, (s, t) => [x - BAY / 2 + (s - 0.5) * 2.5, FLOOR + 0.9 + t * 2.6, BACK - 0.02], lattice('#8e3a28', { doors: 2 }), { mark: (s, t) => [s, 0.36 + t * 0.56] })
    world.put({ at: [x - BAY, FLOOR + 4.1, BACK - 0.03] }, () => hangingScroll(world, { wide: 1.1, high: 2.7, seed: i + 4, silk: ['#7d8f86', '#a98a70', '#6f8796'][i % 3] }))
  }
  for (const [y, z, h] of [[FLOOR + 4.4, FRONT, 0.8], [FLOOR + 4.7, BACK - 0.1, 0.6]]) {
    world.bent(1, 1, (s, t) => [middle + (s - 0.5) * long, y + t * h, z - 0.25], beams(), { mark: (s, t) => [s * long, t] })
  }
  world.put({ at: [middle, FLOOR + 5.2, 44] }, () => roof(world, 0, { wide: long + 3, deep: 10, rise: 3, ridge: long + 3, lift: 0, tile: '#3f7a68', beasts: false }))

  // beyond its end, the hall where the names will be read
  world.put({ at: [56, 0, 66], turn: -36 }, () => {
    const floor = terrace(world, { wide: 44, deep: 22, high: 2, stairs: 7 })
    world.put({ at: [0, floor, 2] }, () => hall(world, { bays: 7, bay: 3.6, deep: 11, high: 4.8 }))
  })

  // tables of lacquer with what a learned house owns
  const things = {
    books: () => books(world, chance, 5), scrolls: () => scrolls(world, chance), vase: () => vase(world, { high: 0.62 }),
    jar: () => vase(world, { high: 0.46, colour: '#8fb3a2' }), few: () => books(world, chance, 2),
  }
  const man = (x, z, who) => person(world, [x, FLOOR, z], { dress: 'robe', head: 'scholar', ...who }, chance)
  const desks = [
    [-18.6, ['scrolls', 'jar'], '#8a7a5c'], [-15, ['books', 'few'], '#5a7d92'], [-11.6, ['few', 'scrolls'], '#a3a08c'], [-8, ['jar', 'books'], '#7d9a84'],
    [-5, ['scrolls', 'vase'], '#a08468'], [5.3, ['few', 'scrolls'], '#5a7d92'], [8.6, ['books', 'vase'], '#7d9a84'],
  ]
  for (const [x, on, colour] of desks) {
    world.put({ at: [x, FLOOR, 42.4] }, () => {
      const top = table(world, { wide: 1.9, deep: 0.85 })
      for (const [k, name] of on.entries()) world.put({ at: [k ? 0.6 : -0.58, top, 0.1], separate: false }, things[name])
      box(world, [0, top, -0.12], [0.62, 0.012, 0.44], plain('#f8f1de', { ink: 0.5 }))
      box(world, [0.4, top, -0.24], [0.12, 0.05, 0.16], plain('#2c2a2c'))
    })
    world.put({ at: [x, FLOOR, 43.4] }, () => stool(world))
    man(x, 43.4, { pose: 'reach', turn: 270, colour, nod: 0.5 })
  }
  // the scroll
  const left = man(-2.2, 42, { pose: 'attend', turn: 330, colour: '#3f6a86' })
  const right = man(1.8, 42, { pose: 'attend', turn: 205, colour: '#7d6a86' })
  openScroll(world, [left.left[0] + 0.16, left.left[1] - 0.02, left.left[2] - 0.2], [right.left[0] - 0.16, right.left[1] - 0.02, right.left[2] - 0.2], { high: 0.62 })
  man(-1.2, 43, { pose: 'bow', turn: 290, colour: '#c0301a', head: 'wusha', badge: true, beard: '#e6e0d4' })
  man(-0.1, 43.3, { pose: 'attend', turn: 265, colour: '#c0301a', head: 'wusha', badge: true, beard: '#3a302c', nod: 0.4 })
  man(0.9, 43, { pose: 'point', turn: 215, colour: '#c0301a', head: 'wusha', badge: true })
  // a boy brings ink, another has time to look at the flowers
  person(world, [-7, FLOOR, 40.9], { pose: 'carry', turn: 10, colour: '#6b5a48', head: 'bun', height: 1.35 }, chance)
  person(world, [3.6, 0, 35.6], { pose: 'squat', turn: 160, colour: '#4f7a86', head: 'child', height: 1.2 }, chance)

  const smoking = [-2.4, 0, 35.4]
  world.put({ at: smoking }, () => burner(world, 1.9))
  for (const [x, z, size] of [[-15.4, 37.6, 0.75], [-12.6, 37.4, 0.6], [2, 36.6, 0.7], [4.9, 37, 0.8], [9.6, 37.4, 0.7]]) {
    turned(world, [x, 0, z], [[0.3, 0], [0.42, 0.5], [0.46, 0.56]], plain('#5d7f92'), { sides: 12 })
    bush(world, [x, 0.5, z], size, chance, ['#56703f', '#6f8a4c', '#c9a23c', '#e0bd5a'], 90)
  }
  world.put({ at: [20, 0, 45] }, () => leafyTree(world, 8.4, chance, { greens: ['#d9a52e', '#c98a24', '#e6bf56', '#b58a34'] }))
  return compose(world, sky, (airs) => airs.smoke([smoking[0], 1.8, smoking[2]], 4.2, 0.24, 1.3, {
    colour: '#b9b2a0', bright: '#fbf4e2', wind: 0.22, thick: 0.5,
  }), { edge: 0.18 })
}
