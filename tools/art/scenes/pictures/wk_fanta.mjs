// 繁塔告竣: spring wind over the Kaifeng plain. The old brick stump has its crown again, and kites stand beside it.
import { seeded } from '../../ink/random.mjs'
import { compose } from '../compose.mjs'
import { person } from '../figures/person.mjs'
import { light } from '../light/tones.mjs'
import { World } from '../light/world.mjs'
import { pole } from '../parts/carts.mjs'
import { house } from '../parts/houses.mjs'
import { land } from '../parts/land.mjs'
import { lionHead } from '../parts/lions.mjs'
import { pagoda } from '../parts/pagodas.mjs'
import { grass } from '../parts/plants.mjs'
import { dab, leafyTree, willow } from '../parts/trees.mjs'
import { tube } from '../shapes/solids.mjs'
import { brick } from '../stuff/built.mjs'
import { blend, cloth, once, plain } from '../stuff/cloth.mjs'
import { ground, leafShadow } from '../stuff/land.mjs'
import { Wash } from '../wash.mjs'

export default function fanta() {
  const chance = seeded('wk_fanta')
  const sky = new Wash().sky('#5d9cc4', '#f2f0da', { torn: 0.4, horizon: 370 })
  const world = new World(
    { eye: [0, 1.25, 0], lens: 1700, horizon: 362 },
    {
      from: [-0.6, 0.62, -0.42], sun: light('#fff2cc', 1.12), sky: light('#b9d2e0', 0.54), ground: light('#b5b46a', 0.36),
      air: { colour: '#e4ecdc', from: 90, deep: 700, most: 0.5 },
    },
  )
  // strips of wheat and of rape in flower
  const field = (z) => Math.floor((z - 40) / 13) % 2 === 0
  const tree = leafShadow({ far: 15, size: 0.9 })
  const strips = (spot) => {
    if (spot.z < 43.4) return tree(spot)
    const tone = field(spot.z + spot.x * 0.12) ? [226, 192, 66] : [126, 160, 78]
    blend(spot.colour, tone, 0.8)
  }
  land(world, [-160, 160, 7, 420], ground('#b7a878', { rough: 0.5, patches: [['#93a35c', 0.5, 2.4]], more: strips }), undefined, 3)
  grass(world, chance, { count: 9000, area: [-34, 34, 43.4, 92], colours: ['#e5c243', '#8fae56', '#d9b53c', '#7a9a4a', '#f0d262'], size: 0.75, wide: 0.09, wind: 0.6 })
  grass(world, chance, { count: 2000, area: [-20, 20, 14, 38.6], colours: ['#8fa356', '#a9b062', '#74904c'], size: 0.32, wide: 0.07, wind: 0.6 })

  // three mighty storeys, and on them, where the rest fell, a little tower
  const wall = niches('#b8754a')
  const top = world.put({ at: [3, 0, 218] }, () => pagoda(world, { sides: 6, storeys: 3, radius: 12.4, high: 4.6, shrink: 0.87, wall, spire: 0, band: '#96603e' }))
  world.put({ at: [3, top - 0.2, 218] }, () => pagoda(world, { sides: 6, storeys: 5, radius: 3, high: 1.25, shrink: 0.86, wall, spire: 0.7, band: '#96603e' }))
  for (const [x, z, wide] of [
    [-25, 200, 11], [-42, 206, 10], [30, 204, 11], [46, 210, 10], [-62, 214, 12], [66, 216, 12],
  ]) world.put({ at: [x, 0, z] }, () => house(world, { wide, deep: 6.5, high: 3, wall: '#c9b08a', pitch: 0.5 }))
  for (const [x, z] of [
    [-33, 196], [-17, 204], [22, 198], [38, 200], [-52, 204], [57, 206],
  ]) world.put({ at: [x, 0, z] }, () => leafyTree(world, 8, chance, { forks: 4, leaves: 26, size: 0.5, greens: ['#a3bd62', '#b9cc7c', '#86a452'] }))
  world.put({ at: [-16.4, 0, 46] }, () => willow(world, 8.6, chance, { wind: 0.5, greens: ['#a9c265', '#bfd27a', '#8fae56'] }))

  // two swallows and a centipede; each hangs on somebody's hand
  const child = (x, z, who) => person(world, [x, 0, z], { height: 1.2, head: 'child', pose: 'raise', under: '#d9c9a4', ...who }, chance)
  const string = (from, to) => tube(world, [
    from, [(from[0] + to[0]) / 2 + 0.3, (from[1] + to[1]) / 2 - 0.4, (from[2] + to[2]) / 2], to,
  ], 0.012, plain('#6b5a48', { ink: 0 }), { sides: 3 })
  for (const [who, at, colour, size] of [
    [child(-7.4, 33, { turn: 20, colour: '#c8432c' }), [-5.3, 3.5, 36], '#c8341f', 1.15],
    [child(-3.4, 33.6, { turn: 10, colour: '#2f7d80', pose: 'run' }), [-2.9, 4.3, 38], '#2f6a9a', 0.85],
  ]) {
    string(who.right, at)
    kite(world, at, colour, size)
  }
  const holder = child(3.6, 33, { turn: 15, colour: '#d9a53c' })
  string(holder.right, centipede(world, [5.2, 3.1, 36], chance))
  person(world, [-8.9, 0, 33.4], { pose: 'point', turn: 10, dress: 'robe', colour: '#5d7a92', head: 'scholar', beard: '#d8d2c6', nod: -0.3 }, chance)
  person(world, [2.2, 0, 33.8], { pose: 'run', turn: 8, height: 1, head: 'child', colour: '#e0d2ae' }, chance)
  person(world, [6.4, 0, 34], { pose: 'cheer', turn: 120, dress: 'gown', colour: '#d98f8c', under: '#f1e4cb', head: 'lady' }, chance)
  const hoer = person(world, [10, 0, 36.6], { pose: 'dig', turn: 190, colour: '#7d6c52', head: 'straw' }, chance)
  pole(world, hoer.right, { below: 0.2, above: 0.9, lean: -0.8, tip: 'hoe' })
  for (let i = 0; i < 260; i++) {
    const [x, z] = [chance.near(14), chance.between(17, 31)]
    dab(world, [x, chance.between(0.1, 0.28), z], [0, 1, 0], 0.11, plain(chance.pick(['#f6f0de', '#e8b53c', '#d98f9c', '#f6f0de']), { ink: 0 }), chance, 1)
  }
  return compose(world, sky, undefined, { edge: 0.12 })
}

/** a swallow: round wings, a forked tail */
function kite(world, [x, y, z], colour, size) {
  const wings = cloth(colour)
  const at = (side, a, b) => [x + side * a * size, y + b * size, z - 0.05 * a]
  for (const side of [-1, 1]) {
    world.bent(10, 3, (s, t) => at(side, s * 1.15, 0.28 + 0.34 * Math.sin(s * 2.3) - t * (0.5 - 0.36 * s * s)), wings)
    world.flat([at(side, 0, -0.1), at(side, 0.16, -0.25), at(side, 0.5, -0.95), at(side, 0.26, -0.8)], wings)
    world.flat([at(side, 0.5, 0.36), at(side, 0.8, 0.4), at(side, 0.66, 0.22)].map(([a, b, c]) => [a, b, c - 0.04]), plain('#f3ead2'))
  }
  world.flat([at(-1, 0.13, 0.5), at(1, 0.13, 0.5), at(1, 0, -0.3)].map(([a, b, c]) => [a, b, c - 0.06]), plain('#f3ead2'))
}

/** a paper dragon's head, and behind it a train of discs; returns where its string is tied */
function centipede(world, [x, y, z], chance) {
  for (let i = 16; i >= 0; i--) {
    const at = [x + i * 0.34, y + 0.5 * Math.sin(i * 0.42) + i * 0.045, z + i * 0.12]
    const r = 0.3 - i * 0.008
    tube(world, [[at[0], at[1] - r - 0.24, at[2]], [at[0], at[1] + r + 0.24, at[2]]], 0.016, plain('#e0b45a'), { sides: 3 })
    world.put({ at, turn: 32 }, () => world.bent(16, 1, (s, t) => [Math.cos(s * 6.283) * r * t, Math.sin(s * 6.283) * r * t, 0], cloth(['#d8401f', '#f0c04a', '#2f7d80'][i % 3])))
  }
  world.put({ at: [x - 0.2, y, z - 0.2], turn: 214, size: 0.8 }, () => lionHead(world, { colour: '#d8301c' }, chance))
  return [x - 0.1, y - 0.1, z - 0.1]
}

/** every brick of it holds a small Buddha in a round frame */
const niches = (colour) =>
  once(`niches ${colour}`, () => {
    const base = brick(colour, { wide: 0.9, high: 0.9 })
    return {
      colour,
      paint(spot) {
        base.paint(spot)
        const [u, v] = [spot.u / 0.9, spot.v / 0.9].map((a) => a - Math.floor(a) - 0.5)
        const d = Math.hypot(u, v)
        if (d < 0.38) blend(spot.colour, d < 0.16 ? [226, 168, 116] : [104, 56, 36], 0.5)
      },
    }
  })
