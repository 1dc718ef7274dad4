// 镇海楼告竣: five red storeys on the hill above Canton. Below the kapok trees two lions dance to a drum.
import { noise } from '../../ink/noise.mjs'
import { ease } from '../../ink/numbers.mjs'
import { seeded } from '../../ink/random.mjs'
import { compose } from '../compose.mjs'
import { passer } from '../figures/folk.mjs'
import { person } from '../figures/person.mjs'
import { light } from '../light/tones.mjs'
import { World } from '../light/world.mjs'
import { yoke } from '../parts/carts.mjs'
import { hall } from '../parts/halls.mjs'
import { banner, drum } from '../parts/insignia.mjs'
import { land } from '../parts/land.mjs'
import { blossom, dab, leafyTree } from '../parts/trees.mjs'
import { rampart } from '../parts/walls.mjs'
import { ball, tube, wrap } from '../shapes/solids.mjs'
import { blend, cloth, plain } from '../stuff/cloth.mjs'
import { ground } from '../stuff/land.mjs'
import { Wash } from '../wash.mjs'

export default function zhenhailou() {
  const chance = seeded('wk_zhenhailou')
  const sky = new Wash().sky('#35689a', '#f3e8cc', { torn: 1, horizon: 320 }).glow(860, 300, 460, '#fff0c6', 0.55)
  const world = new World(
    { eye: [-18, 2.6, 12], turn: -23, lens: 1440, horizon: 330 },
    {
      from: [0.58, 0.6, -0.46], sun: light('#fff0c4', 1.18), sky: light('#aac6dc', 0.54), ground: light('#b9a878', 0.36),
      air: { colour: '#e0e6d8', from: 130, deep: 420, most: 0.7 },
    },
  )
  const hill = (x, z) => 2.8 * ease(54, 138, z) * (1 - 0.45 * ease(50, 150, Math.abs(x - 9))) + 0.5 * noise(x / 7, z / 7) * ease(46, 70, z)
  const square = (spot) => { if (spot.z < 49.5 + Math.sin(spot.x / 4)) blend(spot.colour, [214, 178, 130], 0.85) }
  land(world, [-150, 210, -20, 260], ground('#7f9c56', { rough: 0.8, patches: [['#64864a', 0.6, 5], ['#a9ac64', 0.3, 3]], more: square }), hill, 2)
  const crest = 152
  rampart(world, [
    [-130, 1, 170], [-66, hill(-66, 158) - 0.6, 158], [-14, hill(-14, crest) - 0.6, crest], [-4, hill(-4, crest) - 0.6, crest],
  ], { high: 4.6, thick: 3, colour: '#9a8f7c', merlon: 1.8 })
  rampart(world, [
    [22, hill(22, crest) - 0.6, crest], [33, hill(33, crest) - 0.6, crest], [86, hill(86, 158) - 0.6, 158], [170, 1, 170],
  ], { high: 4.6, thick: 3, colour: '#9a8f7c', merlon: 1.8 })
  world.put({ at: [9, hill(9, crest) - 0.3, crest + 4] }, () => hall(world, {
    bays: 7, bay: 2.8, deep: 12.5, high: 3.3, tiers: 5, shape: 'gable', rise: 2.6, eaves: 0.7, tile: '#3f7f66', pillar: '#b0341f', door: '#a8402c',
    pitch: 0.42, beasts: false,
  }))

  const kapok = { colours: ['#d8321c', '#e8552a', '#c22a18', '#f07a3c'] }
  for (const [x, z, high] of [
    [-16, 52, 9.4], [15.4, 53, 9.8], [24, 60, 9], [-26, 62, 9],
  ]) world.put({ at: [x, hill(x, z), z] }, () => blossom(world, high, chance, kapok))
  for (let i = 0; i < 40; i++) {
    const [x, z] = [chance.near(70), chance.between(62, 138)]
    if (Math.abs((x + 18) / (z - 12) - 0.19) < 0.13) continue // the way to the tower stays open
    world.put({ at: [x, hill(x, z), z] }, () => (i % 5 ? leafyTree(world, 7, chance, {
      forks: 3, leaves: 38, size: 0.5, greens: ['#4f7a3f', '#66904a', '#3d6638'],
    }) : blossom(world, 8, chance, { ...kapok, forks: 3 })))
  }

  // fallen flowers, and red paper where the crackers went off
  for (let i = 0; i < 420; i++) dab(world, [3 + chance.near(9), 0.05, chance.between(31, 44)], [0, 1, 0], 0.15, plain(chance.pick(['#c8281a', '#d8402a', '#e88a5a']), { ink: 0 }), chance, 1)
  for (let i = 0; i < 150; i++) {
    const x = (i % 2 ? 15.4 : -16) + chance.near(12)
    dab(world, [x, 0.05, chance.between(30, 49)], [0, 1, 0], 0.2, plain(chance.pick(['#d8321c', '#e8552a', '#c22a18']), { ink: 0 }), chance, 1)
  }

  lion(world, [-4.2, 0, 42], 8, '#d8301c', '#f0c04a', chance)
  lion(world, [3.4, 0, 42.6], 176, '#e0a02c', '#f6ead0', chance)
  ball(world, [-0.4, 1.7, 42.2], 0.3, plain('#d8301c'), { sides: 10 })
  person(world, [-0.5, 0, 42.9], { pose: 'raise', turn: 250, colour: '#d9a53c', head: 'red', under: '#c8432c' }, chance)
  world.put({ at: [8.8, 0, 43] }, () => drum(world, 1))
  person(world, [9.8, 0, 43.1], { pose: 'strike', turn: 180, colour: '#4f6f86', head: 'red' }, chance)
  person(world, [11.4, 0, 42.6], { pose: 'cheer', turn: 182, colour: '#8a5a48', head: 'red' }, chance)
  for (const [x, colour] of [[-8.8, '#d9a53c'], [13.6, '#c8341f']]) world.put({ at: [x, 0, 44.4] }, () => banner(world, {
    high: 5, wide: 1.3, tall: 2.6, colour, border: '#f3ead2', seed: x,
  }))
  const folk = (x, z, who) => passer(world, [x, hill(x, z), z], {
    pose: chance.pick(['stand', 'cheer', 'point', 'attend']), turn: 270 + chance.near(30), ...who,
  }, chance, { women: 0.36 })
  for (let i = 0; i < 44; i++) folk(chance.near(1) * 12, 45.6 + (i % 3) * 1 + chance.near(0.3))
  for (const [x, turn] of [[-8.2, 20], [-9.3, 10], [6.4, 165]]) folk(x, 41.2 + chance.near(0.4), { turn, height: 1.05, head: 'child', dress: 'jacket', pose: 'cheer' })
  // who came late stands with his back to us
  for (const x of [-13.1, -12.2, -11, 7, 8.1, 9.4, 12.2, 13]) folk(x, 34.6 + chance.near(1), { turn: 90 + chance.near(20) })
  const seller = folk(-15.2, 42.4, { pose: 'carry', turn: 8, dress: 'jacket', head: 'straw' })
  yoke(world, seller.shoulder, 8, { fill: '#e8a03c' })
  return compose(world, sky, (airs) => {
    for (const [x, z, high] of [[6.2, 38.4, 3.2], [-6.6, 40.4, 2.6]]) airs.smoke([x, 0, z], high, 0.9, 2.6, { colour: '#cfc6b8', bright: '#fdf6e6', wind: 0.5, thick: 0.5 })
  }, { edge: 0.16 })
}

/** Two men under one skin. */
function lion(world, at, turn, colour, trim, chance) {
  const coat = cloth(colour)
  world.put({ at, turn }, () => {
    const legs = (x, lift) => { for (const z of [-0.16, 0.16]) {
      tube(world, [[x, 0.95, z], [x + 0.12 + lift * z, 0.5, z], [x + lift * z * 2, 0.05, z]], [0.13, 0.07], cloth(trim))
      ball(world, [x + 0.06 + lift * z * 2, 0.06, z], 0.09, plain('#2c2420'), { sides: 6 })
    } }
    legs(-0.75, 1)
    legs(0.62, -1.2)
    wrap(world, [
      { at: [-1.15, 0.95, 0], wide: 0.06, deep: 0.12, tip: 1.57 }, { at: [-0.85, 1.12, 0], wide: 0.36, deep: 0.4, tip: 1.57 },
      { at: [0, 1.2, 0], wide: 0.36, deep: 0.34, tip: 1.57 }, { at: [0.6, 1.5, 0], wide: 0.3, deep: 0.36, tip: 1.2 },
    ], coat, { sides: 14 })
    ball(world, [0.98, 1.86, 0], 0.46, coat, { sides: 14, high: 0.44 })
    ball(world, [1.32, 1.7, 0], 0.26, cloth(trim), { sides: 10, high: 0.18 })
    for (const z of [-0.22, 0.22]) {
      ball(world, [1.3, 2.02, z], 0.12, plain('#f6f0de'), { sides: 8 })
      ball(world, [1.4, 2.02, z], 0.055, plain('#1c1614'), { sides: 6 })
    }
    ball(world, [1.1, 2.34, 0], 0.13, cloth(trim), { sides: 8 })
    for (let i = 0; i < 34; i++) {
      const [a, x] = [chance.between(0, 6.283), chance.between(-0.9, 0.8)]
      const y = 1.2 + Math.max(0, x - 0.2) * 0.7
      tube(world, [
        [x, y + Math.sin(a) * 0.36, Math.cos(a) * 0.36], [x - 0.12, y + Math.sin(a) * 0.5 - 0.1, Math.cos(a) * 0.52],
      ], [0.05, 0.01], cloth(trim), { sides: 4 })
    }
    tube(world, [[-1.1, 1.05, 0], [-1.4, 1.35, 0], [-1.6, 1.3, 0.05]], [0.06, 0.12], cloth(trim))
  })
}
