// 趵突泉亭告竣: a winter morning in Jinan. Three springs leap in the pool, and the water smokes.
import { noise } from '../../ink/noise.mjs'
import { seeded } from '../../ink/random.mjs'
import { compose } from '../compose.mjs'
import { person } from '../figures/person.mjs'
import { light } from '../light/tones.mjs'
import { World } from '../light/world.mjs'
import { balustrade, hall } from '../parts/halls.mjs'
import { house } from '../parts/houses.mjs'
import { land } from '../parts/land.mjs'
import { lakeRock } from '../parts/stone.mjs'
import { bareTree, willow } from '../parts/trees.mjs'
import { ball, box, turned } from '../shapes/solids.mjs'
import { brick, marble } from '../stuff/built.mjs'
import { plain } from '../stuff/cloth.mjs'
import { ground, paving, torrent, water } from '../stuff/land.mjs'
import { Wash } from '../wash.mjs'

const EDGE = 1.1

export default function baotu() {
  const chance = seeded('wk_baotu')
  const sky = new Wash()
    .sky('#a3bccc', '#f6e9d4', { torn: 0.35, horizon: 272 })
    .range({ foot: 254, height: 90, breadth: 380, seed: 51, ink: '#8fa3b2', fade: 80, rough: 0.3, strength: 0.5 })
  const world = new World(
    { eye: [0, 4.7, 0], lens: 1330, horizon: 214 },
    {
      from: [0.62, 0.5, -0.46], sun: light('#ffe8c8', 0.95), sky: light('#bcd0e0', 0.66), ground: light('#b5c0c0', 0.34),
      air: { colour: '#e6ebe8', from: 56, deep: 110, most: 0.88 },
    },
  )
  land(world, [-60, 60, 12, 56], water('#2f9a94', { light: '#effaf4', calm: 0.7, swell: 0.7 }), () => 0, 1.2)
  land(world, [-110, 110, 54, 180], ground('#e3e6e4', { rough: 0.3, patches: [['#b5b49c', 0.3, 4]] }), () => EDGE - 0.05, 2.5)
  box(world, [0, -1, 58], [70, 1 + EDGE, 9], brick('#a3a296'), { top: paving('#d2d0c4', { slab: 0.9 }) })
  balustrade(world, [[-35, 53.8], [-4.4, 53.8]], EDGE)
  balustrade(world, [[4.4, 53.8], [35, 53.8]], EDGE)

  // the pavilion stands in the pool, on the left; a hall behind
  world.put({ at: [-9.2, 0, 46.4] }, () => {
    box(world, [0, -1, 0], [6.4, 1 + EDGE, 5.6], brick('#a3a296'), { top: paving('#d2d0c4', { slab: 0.7 }) })
    balustrade(world, [[-3.1, -2.7], [3.1, -2.7]], EDGE, { high: 0.75, post: 1.1 })
    world.put({ at: [0, EDGE, 0.2] }, () => hall(world, {
      bays: 1, bay: 4.4, deep: 4, high: 3, shape: 'point', rise: 2.1, eaves: 1.1, open: true, tile: '#4b5658', snow: 0.62, pitch: 0.3,
    }))
    box(world, [0, -1, 5.4], [1.8, 1 + EDGE, 5.6], brick('#a3a296'), { top: paving('#d2d0c4') })
  })
  world.put({ at: [3, EDGE, 82] }, () => hall(world, { bays: 5, bay: 3.6, deep: 8, high: 4.4, tiers: 2, shape: 'gable', tile: '#4b5658', snow: 0.62 }))
  for (const [x, z] of [[-24, 70], [27, 70], [40, 74], [-38, 74]]) world.put({ at: [x, EDGE, z] }, () => house(world, {
    wide: 12, deep: 7, wall: '#cfc9ba', snow: 0.7,
  }))
  for (const [x, z, high] of [[-17, 57, 8.6], [15.6, 57, 9], [22, 60, 8]]) world.put({ at: [x, EDGE, z] }, () => willow(world, high, chance, {
    greens: ['#e9eeee', '#d3dcdc', '#c2cbc4', '#f6f8f6'], wind: 0.05,
  }))
  world.put({ at: [-26, EDGE, 60] }, () => bareTree(world, 8, chance, { colour: '#6b645e', forks: 6 }))
  for (const [x, z, high] of [
    [12.6, 46, 2.6], [14.4, 44.6, 1.5], [-15.4, 44, 1.8],
  ]) world.put({ at: [x, -0.2, z] }, () => lakeRock(world, { high, seed: x, colour: '#b5b8b4' }))

  // 趵突: the springs push the water up like boiling snow
  const springs = [[-0.6, 42.6, 1.25], [3.9, 43.6, 1.6], [8.3, 42.4, 1.15]]
  const falling = torrent('#c4ece4', { foam: '#ffffff', dark: '#3fa8a0', long: 4 })
  for (const [x, z, size] of springs) {
    // a thick stem, a head that rolls over, and rings that run away from it
    world.put({}, () => world.bent(30, 12, (s, t) => {
      const a = s * 2 * Math.PI
      const swell = 1 + 0.16 * (noise(s * 9 + x, t * 3) - 0.5)
      const [r, y] = t < 0.4 ? [t * 1.5, 1.42 - t * t * 0.6] : [0.6 + 0.16 * Math.sin((t - 0.4) * 5.2) + 0.9 * Math.max(0, t - 0.8) ** 1.2 * 4, 1.32 - (t - 0.4) ** 0.8 * 2.05]
      return [x + Math.cos(a) * r * size * swell, Math.max(-0.05, y * size * swell), z + Math.sin(a) * r * size * swell]
    }, { ...falling, ink: 0.25 }, { round: true, mark: (s, t) => [s, t] }))
    for (const [k, r] of [1.9, 2.7, 3.7].entries()) world.bent(40, 1, (s, t) => {
      const a = s * 2 * Math.PI
      const out = (r + t * (0.22 - k * 0.04) + 0.2 * noise(s * 11, k + x)) * size
      return [x + Math.cos(a) * out, 0.03, z + Math.sin(a) * out]
    }, plain('#e9faf4', { ink: 0, noShadow: true }), { there: (s) => noise(s * 13 + k * 5, x) > 0.4 })
    // foam where it falls back
    for (let i = 0; i < 30; i++) {
      const a = (i / 30) * 6.283
      const r = size * (1.12 + chance.near(0.16))
      ball(world, [x + Math.cos(a) * r, 0.04, z + Math.sin(a) * r], size * chance.between(0.1, 0.24), plain('#f4fffb', { ink: 0 }), { sides: 7 })
    }
    for (let i = 0; i < 90; i++) {
      const a = chance.between(0, 6.283)
      const r = size * chance.between(0.2, 1.35)
      turned(world, [
        x + Math.cos(a) * r, size * chance.between(0.3, 1.3) * (1.7 - r / size), z + Math.sin(a) * r,
      ], [[0.045, 0], [0, 0.08]], plain('#f6fffa', { ink: 0 }), { sides: 4 })
    }
  }

  const folk = (x, z, who, y = EDGE) => person(world, [x, y, z], {
    dress: 'robe', head: 'scholar', colour: chance.pick(['#4f6f86', '#8a5a48', '#5d7a62', '#7d6a86']), ...who,
  }, chance)
  folk(-7.2, 44.6, { pose: 'point', turn: 350, colour: '#c8432c', head: 'wusha', badge: true })
  folk(-8.5, 44.8, { pose: 'attend', turn: 340, colour: '#3f6a86' })
  folk(-10.4, 45, { pose: 'attend', turn: 330, dress: 'gown', colour: '#d98f8c', under: '#f1e4cb', head: 'lady' })
  for (const [x, who] of [
    [-1.8, { turn: 300 }], [0.4, { turn: 270, pose: 'bow' }],
    [1.5, { turn: 265, height: 1.1, pose: 'cheer', head: 'child', dress: 'jacket', colour: '#c8432c' }],
    [5.4, { turn: 250, dress: 'gown', colour: '#5d7d92', under: '#e6dcc8', head: 'matron' }], [8.2, { turn: 230 }],
    [10.6, { turn: 200, pose: 'walk', dress: 'jacket', head: 'cloth' }],
  ]) folk(x, 54.6, { pose: 'stand', ...who })
  box(world, [3.6, EDGE + 0.2, 55.6], [0.9, 2, 0.25], marble('#c9c6ba'))

  return compose(world, sky, (airs) => {
    for (const [x, z, size] of springs) airs.smoke([x, 1.5, z + 1], 3.8, 1.8 * size, 4.8, { colour: '#cfdcdc', bright: '#ffffff', wind: -0.3, thick: 0.4, seed: x + 3 })
    airs.mist(322, 20, 46, '#f6fbf8', 0.4, 6).mist(254, 30, 66, '#f4f2ea', 0.55, 2)
  }, { edge: 0.12 })
}
