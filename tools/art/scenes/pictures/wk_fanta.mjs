// 繁塔告竣: spring wind over the Kaifeng plain. The old brick stump has its crown again, and kites stand beside it.
import { seeded } from '../../ink/random.mjs'
import { compose } from '../compose.mjs'
import { person } from '../figures/person.mjs'
import { light } from '../light/tones.mjs'
import { World } from '../light/world.mjs'
import { pole } from '../parts/carts.mjs'
import { house } from '../parts/houses.mjs'
import { land } from '../parts/land.mjs'
import { pagoda } from '../parts/pagodas.mjs'
import { grass } from '../parts/plants.mjs'
import { dab, leafyTree, willow } from '../parts/trees.mjs'
import { tube } from '../shapes/solids.mjs'
import { brick } from '../stuff/built.mjs'
import { blend, cloth, plain } from '../stuff/cloth.mjs'
import { ground } from '../stuff/land.mjs'
import { Wash } from '../wash.mjs'

export default function fanta() {
  const chance = seeded('wk_fanta')
  const sky = new Wash().sky('#5d9cc4', '#f2f0da', { torn: 0.75, horizon: 300 })
  const world = new World(
    { eye: [0, 3.4, 0], lens: 1640, horizon: 264 },
    {
      from: [-0.6, 0.62, -0.42], sun: light('#fff2cc', 1.12), sky: light('#b9d2e0', 0.54), ground: light('#b5b46a', 0.36),
      air: { colour: '#e4ecdc', from: 70, deep: 260, most: 0.8 },
    },
  )
  // strips of wheat and of rape in flower
  const field = (z) => Math.floor((z - 40) / 13) % 2 === 0
  const strips = (spot) => {
    if (spot.z < 43.4) return
    const tone = field(spot.z + spot.x * 0.12) ? [226, 192, 66] : [126, 160, 78]
    blend(spot.colour, tone, 0.8)
  }
  land(world, [-160, 160, 10, 420], ground('#b7a878', { rough: 0.5, patches: [['#93a35c', 0.5, 2.4]], more: strips }), undefined, 3)
  grass(world, chance, { count: 9000, area: [-34, 34, 43.4, 92], colours: ['#e5c243', '#8fae56', '#d9b53c', '#7a9a4a', '#f0d262'], size: 0.75, wide: 0.09, wind: 0.6 })
  grass(world, chance, { count: 1600, area: [-24, 24, 22, 38.6], colours: ['#8fa356', '#a9b062', '#74904c'], size: 0.32, wide: 0.07, wind: 0.6 })

  // three mighty storeys, and on them, where the rest fell, a little tower
  const wall = brick('#b8835c', { wide: 0.9, high: 0.5 })
  const top = world.put({ at: [12, 0, 142] }, () => pagoda(world, { sides: 6, storeys: 3, radius: 10.5, high: 5.6, shrink: 0.88, wall, spire: 0, band: '#a5714c' }))
  world.put({ at: [12, top - 0.2, 142] }, () => pagoda(world, { sides: 6, storeys: 5, radius: 2.6, high: 1.5, shrink: 0.87, wall, spire: 0.9, band: '#a5714c' }))
  for (const [x, z, wide] of [
    [-16, 112, 11], [-29, 118, 10], [36, 120, 11], [50, 124, 10], [-58, 130, 12], [62, 132, 12],
  ]) world.put({ at: [x, 0, z] }, () => house(world, { wide, deep: 6.5, high: 3, wall: '#c9b08a', pitch: 0.5 }))
  for (const [x, z] of [
    [-22, 108], [-9, 116], [23, 108], [36, 112], [-44, 118], [52, 120],
  ]) world.put({ at: [x, 0, z] }, () => leafyTree(world, 8, chance, { forks: 4, leaves: 26, size: 0.5, greens: ['#a3bd62', '#b9cc7c', '#86a452'] }))
  world.put({ at: [-16.4, 0, 46] }, () => willow(world, 8.6, chance, { wind: 0.5, greens: ['#a9c265', '#bfd27a', '#8fae56'] }))

  // kites: swallow, butterfly, centipede; each hangs on somebody's hand
  const child = (x, z, who) => person(world, [x, 0, z], { height: 1.15, head: 'child', pose: 'raise', under: '#d9c9a4', ...who }, chance)
  const flyers = [
    [child(-6.4, 40.6, { turn: 20, colour: '#c8432c' }), [-0.6, 5.2, 46], '#c8341f', 1.5],
    [child(-2.2, 41.4, { turn: 10, colour: '#2f7d80', pose: 'run' }), [4.2, 4.5, 47], '#2f6a9a', 1.2],
    [child(5.8, 40.4, { turn: 15, colour: '#d9a53c' }), [13.4, 5.1, 48], '#3f8a5c', 1.3],
  ]
  for (const [who, at, colour, size] of flyers) {
    tube(world, [
      who.right, [(who.right[0] + at[0]) / 2 + 0.4, (who.right[1] + at[1]) / 2 - 0.7, (who.right[2] + at[2]) / 2], at,
    ], 0.012, plain('#6b5a48', { ink: 0 }), { sides: 3 })
    kite(world, at, colour, size)
  }
  person(world, [-7.7, 0, 40.2], { pose: 'point', turn: 10, dress: 'robe', colour: '#5d7a92', head: 'scholar', beard: '#d8d2c6', nod: -0.3 }, chance)
  person(world, [1.4, 0, 40.8], { pose: 'run', turn: 8, height: 0.95, head: 'child', colour: '#e0d2ae' }, chance)
  person(world, [9.2, 0, 41.3], { pose: 'cheer', turn: 150, dress: 'gown', colour: '#d98f8c', under: '#f1e4cb', head: 'lady' }, chance)
  const hoer = person(world, [14.4, 0, 43.2], { pose: 'dig', turn: 190, colour: '#7d6c52', head: 'straw' }, chance)
  pole(world, hoer.right, { below: 0.2, above: 0.9, lean: -0.8, tip: 'hoe' })
  for (let i = 0; i < 260; i++) {
    const [x, z] = [chance.near(14), chance.between(21, 37)]
    dab(world, [x, chance.between(0.1, 0.28), z], [0, 1, 0], 0.11, plain(chance.pick(['#f6f0de', '#e8b53c', '#d98f9c', '#f6f0de']), { ink: 0 }), chance, 1)
  }
  return compose(world, sky, undefined, { edge: 0.12 })
}

function kite(world, [x, y, z], colour, size) {
  const wings = cloth(colour)
  for (const side of [-1, 1]) {
    world.flat([
      [x, y + 0.3 * size, z], [x + side * size, y + 0.55 * size, z - 0.1], [x + side * 1.05 * size, y + 0.15 * size, z - 0.1],
      [x, y - 0.12 * size, z],
    ], wings)
    world.flat([[x, y - 0.1 * size, z], [x + side * 0.14 * size, y - 0.3 * size, z], [x + side * 0.42 * size, y - 0.85 * size, z]], wings)
  }
  world.flat([[x - 0.12 * size, y + 0.5 * size, z - 0.03], [x + 0.12 * size, y + 0.5 * size, z - 0.03], [x, y - 0.25 * size, z - 0.03]], plain('#f3ead2'))
}
