// 殿上: within the hall, among golden pillars. One has stepped out of the ranks and kneels before the throne.
import { seeded } from '../../ink/random.mjs'
import { compose } from '../compose.mjs'
import { person } from '../figures/person.mjs'
import { light } from '../light/tones.mjs'
import { World } from '../light/world.mjs'
import { candle, censer } from '../parts/furniture.mjs'
import { fan } from '../parts/insignia.mjs'
import { land } from '../parts/land.mjs'
import { box, turned } from '../shapes/solids.mjs'
import { beams, lattice } from '../stuff/built.mjs'
import { cloth, plain } from '../stuff/cloth.mjs'
import { paving } from '../stuff/land.mjs'
import { Wash } from '../wash.mjs'

const THRONE = 52

export default function dachaoWithin() {
  const chance = seeded('dachao_dian')
  const dark = new Wash().sky('#2a1a12', '#4a2c1a', { torn: 0.2 })
  const world = new World(
    { eye: [0, 4.1, 0], lens: 1900, horizon: 210 },
    {
      from: [-0.55, 0.45, -0.7], sun: light('#ffdca8', 0.5), sky: light('#c0a080', 0.4), ground: light('#b5794a', 0.3),
      air: { colour: '#8a5a34', from: 50, deep: 60, most: 0.5 },
    },
  )
  land(world, [-40, 40, 14, 72], paving('#8a6a4c', { slab: 1, wet: 0.16 }), undefined, 1.5)
  box(world, [0, 0, 62], [90, 14, 0.5], plain('#8a3222'))
  for (let i = -4; i <= 4; i++) if (i) world.bent(1, 1, (s, t) => [i * 6 + (s - 0.5) * 4.4, t * 5.4, 61.6], lattice('#9a4a2c', { doors: 4 }), { mark: (s, t) => [s, t] })
  // gilt pillars beside the throne, red ones beyond
  for (const x of [-17.4, -11.4, -5.4, 5.4, 11.4, 17.4]) {
    const gilt = Math.abs(x) < 6
    turned(world, [x, 0, 54], [[0.8, 0], [0.8, 0.18], [0.5, 0.28], [0.47, 14]], plain(gilt ? '#d39a3a' : '#a8351f'), { sides: 16 })
  }
  world.bent(1, 1, (s, t) => [(s - 0.5) * 80, 7.2 + t * 1.2, 53.4], beams(0.1), { mark: (s, t) => [s * 80, t * 0.45] })

  // the dais, the screen, the throne
  for (const [k, wide] of [8.4, 7.2, 6].entries()) box(world, [0, k * 0.42, THRONE + k * 0.4], [wide, 0.42, 5 - k * 0.8], plain('#a8351f'), { top: cloth('#c9912f') })
  const floor = 1.26
  for (const [x, wide, high] of [[0, 2.1, 3.5], [-1.9, 1.6, 3], [1.9, 1.6, 3]]) {
    box(world, [x, floor, THRONE + 2.4], [wide, high, 0.16], plain('#c08a30'))
    box(world, [x, floor + 0.4, THRONE + 2.28], [wide - 0.4, high - 0.8, 0.06], cloth('#e0b04a'))
  }
  box(world, [0, floor, THRONE + 1.1], [1.7, 0.55, 0.9], plain('#c9912f'), { top: cloth('#e6b845') })
  box(world, [0, floor + 0.5, THRONE + 1.55], [1.7, 1.1, 0.14], plain('#b07a28'))
  person(world, [0, floor + 0.08, THRONE + 0.9], { pose: 'sit', turn: 270, dress: 'robe', colour: '#e8b030', badge: true, head: 'emperor', height: 1.85 }, chance)
  for (const side of [-1, 1]) {
    const man = person(world, [side * 2.3, floor, THRONE + 1.2], { pose: 'guard', turn: 270, dress: 'robe', colour: '#35587a', head: 'eunuch' }, chance)
    world.put({ at: [man.right[0], floor, man.right[2]] }, () => fan(world, { high: 2.4, colour: '#c0442c' }))
  }

  // the ranks, and the one who speaks
  for (const side of [-1, 1]) {
    for (let i = 0; i < 16; i++) {
      person(world, [side * (4.3 + Math.floor(i / 4) * 1.7 + chance.near(0.2)), 0, 44.2 + (i % 4) * 1.9 + chance.near(0.2)], {
        pose: i % 5 ? 'attend' : 'bow', turn: side > 0 ? 170 : 10, dress: 'robe', colour: i < 8 ? '#b0301e' : '#33587a', badge: true, head: 'wusha', nod: 0.2,
      }, chance)
    }
  }
  box(world, [0, 0, 46], [2.6, 0.02, 9], cloth('#a83424'))
  person(world, [0.1, 0.02, 45.4], { pose: 'beg', turn: 90, dress: 'robe', colour: '#33587a', head: 'wusha' }, chance)
  const lights = []
  for (const side of [-1, 1]) for (const z of [48.6, 51]) world.put({ at: [side * 3.1, 0, z] }, () => lights.push(world.there([0, candle(world, { high: 1.7 }), 0])))
  for (const at of lights) world.lamp([at[0], at[1] + 0.4, at[2] - 0.5], '#ffb860', 1.2, { size: 1.6, reach: 12, shadow: false })
  const burners = [-2, 2]
  for (const x of burners) world.put({ at: [x, 0, 48.4] }, () => censer(world, 1))
  return compose(world, dark, (airs) => {
    for (const x of burners) airs.smoke([x, 0.9, 48.4], 5.5, 0.2, 1.6, { colour: '#9a7a58', bright: '#f0d4a4', wind: x > 0 ? 0.16 : -0.16, thick: 0.35 })
    for (const at of lights) airs.flame(at, 0.26, 0.11).glow(at, 1, '#ffb050', 0.5)
  }, { edge: 0.32 })
}
