// 孝陵告竣: six hundred pines more than in the books of two hundred years. The old keeper of the tomb knows how that happened: a miracle.
import { seeded } from '../../ink/random.mjs'
import { compose } from '../compose.mjs'
import { near } from '../figures/near/figure.mjs'
import { badge, likeness } from '../figures/near/likeness.mjs'
import { person } from '../figures/person.mjs'
import { light } from '../light/tones.mjs'
import { World } from '../light/world.mjs'
import { camel, elephant, stoneHorse, stoneLion } from '../parts/beasts.mjs'
import { hall } from '../parts/halls.mjs'
import { land } from '../parts/land.mjs'
import { grass } from '../parts/plants.mjs'
import { dab, leafyTree, pine } from '../parts/trees.mjs'
import { gateBlock } from '../parts/walls.mjs'
import { box, tube } from '../shapes/solids.mjs'
import { plain } from '../stuff/cloth.mjs'
import { ground } from '../stuff/land.mjs'
import { script } from '../stuff/paper.mjs'
import { Wash } from '../wash.mjs'

export default async function xiaoling() {
  // One chance serves grass, trees, leaves and figures in turn. A draw added or dropped early on
  // moves what is scattered after it, so new random things disturb least at the end.
  const chance = seeded('wk_xiaoling')
  const sky = new Wash()
    .sky('#8fb0bf', '#f6e3bd', { torn: 0.35, horizon: 290 })
    .range({ foot: 305, height: 170, breadth: 520, seed: 31, ink: '#7d7c6a', mineral: '#a07f5c', fade: 130, rough: 0.5, strength: 0.75 })
  const world = new World(
    { eye: [0, 1.6, 0], turn: 0, lens: 1300, horizon: 290 },
    {
      from: [-0.8, 0.44, -0.2], sun: light('#ffdca0', 1.2), sky: light('#b7c4cc', 0.52), ground: light('#c09a6a', 0.36),
      air: { colour: '#f0dcb6', from: 44, deep: 250, most: 0.8 },
    },
  )
  // The paved way, mixed into the ground colour in place. Up to 2.9 from the middle it has its
  // full 0.85, at 3.4 nothing; at x 3.15 each channel goes 0.425 of the way to the paving colour.
  const way = (spot) => {
    const on = Math.min(1, Math.max(0, (3.4 - Math.abs(spot.x)) * 2)) * 0.85
    for (let k = 0; k < 3; k++) spot.colour[k] += ([222, 208, 178][k] - spot.colour[k]) * on
  }
  land(world, [-110, 110, 2, 300], ground('#a3a064', { patches: [['#b98a4c', 0.4, 4], ['#bf7a48', 0.22, 0.7]], more: way }), undefined, 2.4)
  // The grass keeps 3.8 away from the middle, a little more than the 3.4 where the way fades out.
  // Widen one and the other must follow.
  grass(world, chance, { count: 2000, area: [-24, 24, 14, 70], colours: ['#8f8a4c', '#a9985a', '#c2703a'], size: 0.26, where: (x) => Math.abs(x) > 3.8 })

  // they stand in pairs and look at whoever passes between them; the last two kneel
  const kneeling = (_, high) => elephant(world, high, { kneels: true })
  // Each entry is a builder and a height, called as build(world, high); kneeling exists to fit
  // that shape while passing one more option. The pairs stand 11 apart, from z 16 to 71.
  for (const [i, [build, high]] of [[elephant, 3.7], [camel, 3.2], [stoneHorse, 2.9], [stoneLion, 3], [camel, 3.2], [kneeling, 3.9]].entries()) {
    // The pairs are centred on x -1.5, not 0: the left beast stands at -7.9, the right one at 4.9.
    for (const side of [-1, 1]) world.put({ at: [side * 6.4 - 1.5, 0, 16 + i * 11], turn: side < 0 ? -16 : 196 }, () => build(world, high))
  }
  // at the end of the way the red gate
  world.put({ at: [-2, 0, 170] }, () => {
    // The block is 8 high and the hall above is put at 8, so the two numbers change together.
    gateBlock(world, { wide: 34, high: 8, deep: 12, arches: [[-9, 4, 5], [0, 5, 6], [9, 4, 5]], colour: '#b0523c' })
    world.put({ at: [0, 8, 0] }, () => hall(world, { bays: 7, bay: 4, deep: 11, high: 4.6, tiers: 2 }))
  })
  const maple = ['#c0432a', '#d8682f', '#a5321f', '#e0923c', '#8f2c1e']
  for (const [x, z, high] of [
    [-11.4, 22, 8.6], [12.2, 20, 8.4], [-11.4, 40, 9], [11.8, 47, 9.6], [-12.8, 55, 9.4], [12.4, 64, 9], [-11.8, 74, 9.6], [12.8, 84, 9.2],
  ]) world.put({ at: [x, 0, z] }, () => leafyTree(world, high, chance, { greens: maple, size: 0.28, leaves: 60, forks: 4 }))
  // Sides alternate with i, and every third tree is a maple: ten maples among twenty pines. They
  // start at 18 from the middle, outside the placed maples, which reach 12.8. Being further off,
  // these maples get fewer and larger leaves.
  for (let i = 0; i < 30; i++) {
    const [x, z] = [(i % 2 ? 1 : -1) * chance.between(18, 46), chance.between(44, 130)]
    world.put({ at: [x, 0, z] }, () => (i % 3 ? pine(world, 10, chance, { pads: 7 }) : leafyTree(world, 9, chance, { greens: maple, size: 0.5, leaves: 30, forks: 3 })))
  }

  // Fallen leaves lie at 0.04, just clear of the ground, on alternate sides.
  for (let i = 0; i < 420; i++) {
    const x = (i % 2 ? 1 : -1) * chance.between(0.4, 9)
    dab(world, [x, 0.04, chance.between(5, 40)], [0, 1, 0], 0.15, plain(chance.pick(maple), { ink: 0 }), chance, 1.7)
  }
  // These are still in the air, between 0.6 and 6.5 high, and stay at least 2 from the middle.
  for (let i = 0; i < 46; i++) {
    const x = (i % 2 ? 1 : -1) * chance.between(2, 12)
    dab(world, [x, chance.between(0.6, 6.5), chance.between(9, 30)], [0, 1, 0], 0.17, plain(chance.pick(maple), { ink: 0 }), chance, 1.7)
  }
  const sweeper = person(world, [-1.6, 0, 19], { pose: 'dig', turn: 190, colour: '#6b6f68', head: 'cloth', beard: '#e6e0d4' }, chance)
  // person returns where the hands ended up, so the broom is built after the sweeper. The stick
  // starts in his right hand and passes on beyond the left to a fixed height of 0.35.
  tube(world, [sweeper.right, [sweeper.left[0] - 0.35, 0.35, sweeper.left[2]]], 0.025, plain('#6b4f38'))
  // The head begins at 0.42, over the end of the stick, and widens from 0.04 to 0.22 on its way to
  // the ground. Only x and z follow the hand; the heights are fixed.
  tube(world, [[sweeper.left[0] - 0.3, 0.42, sweeper.left[2]], [sweeper.left[0] - 0.75, 0.04, sweeper.left[2]]], [0.04, 0.22], plain('#8a6d3c'), { sides: 7 })

  near(world, [0.9, 0, 3.3], {
    face: await likeness('the keeper of the tomb', { build: 'pear', skin: 'fair', beardless: true, age: 66, grey: 1, mood: 'gentle', marks: [] }), turn: 222, height: 1.62,
    hat: { kind: 'eunuch' }, head: { nod: -6, look: -8 }, dress: { cut: 'robe', colour: '#4a6a5c', pattern: 'clouds', belt: '#c9bfa4' },
    hands: [{ at: [0.16, 0.64, 0.05], grip: 'flat', way: [0.1, 0.3, -0.9], palm: [-1, 0, 0] }, { at: [0.2, 0.96, -0.15], grip: 'point', way: [0.1, 1, 0], palm: [1, 0, 0.3] }],
  }, chance)
  // and the one who has counted them counts again
  const officer = near(world, [-1.5, 0, 8.2], {
    face: await likeness('who has counted them', { build: 'long', skin: 'sallow', beard: 'trim', age: 41, mood: 'stern', marks: [] }), turn: 146, height: 1.74,
    hat: { kind: 'wusha' }, head: { nod: -12 }, dress: { cut: 'robe', colour: '#a8301f', badge: await badge('goose'), belt: '#e2d6b4' },
    hands: [{ at: [0.2, 0.62, 0.12], grip: 'cup', way: [0.8, 0.2, -0.3], palm: [0, 1, 0] }, { at: [0.3, 0.92, -0.12], grip: 'point', way: [0.9, 0.5, 0], palm: [0, -0.5, 1] }],
  }, chance)
  // The first entry in hands is the left hand, so the cupped palm above is the one that carries
  // the book. Change his pose and the book goes with it.
  const [x, y, z] = officer.left
  world.put({ at: [x, y + 0.03, z], turn: 150, tip: -20 }, () => {
    // The cover is 0.02 larger than the pages both ways, which leaves a blue edge of 0.01 all
    // round.
    box(world, [0, -0.014, 0], [0.32, 0.012, 0.42], plain('#35587a'))
    box(world, [0, 0, 0], [0.3, 0.016, 0.4], script('#f2e8cc', { size: 0.02 }))
  })

  return compose(world, sky, (airs) => {
    airs.mist(274, 30, 80, '#f2e2c0', 0.36, 3)
  }, { edge: 0.16 })
}
