// 大旱: the fields have burst open, the sun goes down red in the dust, and whoever can still walk walks away.
import { noise } from '../../ink/noise.mjs'
import { ease } from '../../ink/numbers.mjs'
import { seeded } from '../../ink/random.mjs'
import { compose } from '../compose.mjs'
import { person } from '../figures/person.mjs'
import { light } from '../light/tones.mjs'
import { World } from '../light/world.mjs'
import { barrow, pole, yoke } from '../parts/carts.mjs'
import { land } from '../parts/land.mjs'
import { grass } from '../parts/plants.mjs'
import { bareTree } from '../parts/trees.mjs'
import { cracks, ground } from '../stuff/land.mjs'
import { Wash } from '../wash.mjs'

export default function hanhuang() {
  const chance = seeded('hanhuang')
  const sky = new Wash()
    .sky('#a08a68', '#e0b67c', { torn: 0.35, horizon: 244 })
    .glow(800, 250, 420, '#f2a860', 0.75)
    .disc(800, 256, 46, '#c8341c', 0.92)
    .range({ foot: 286, height: 36, breadth: 380, seed: 8, ink: '#a07c54', fade: 20, rough: 0.2, strength: 0.5 })
  const world = new World(
    { eye: [1.2, 2.35, 0], lens: 2160, horizon: 260 },
    {
      from: [0.28, 0.3, 0.9], sun: light('#ffb070', 1.2), sky: light('#d9b88c', 0.62), ground: light('#b08050', 0.3),
      air: { colour: '#d9a870', from: 60, deep: 190, most: 0.9 },
    },
  )
  const rise = (x, z) => 0.25 * noise(x / 6, z / 6) + 0.9 * ease(90, 160, z) * noise(x / 40, z / 30)
  land(world, [-110, 110, 11, 420], ground('#b8925e', { rough: 0.4, more: cracks }), rise, 2.2)
  grass(world, chance, {
    count: 700, area: [-30, 30, 26, 80], height: rise, colours: ['#8d6f40', '#a5854f', '#6d5533'], size: 0.5, wide: 0.05,
    where: (_, z) => z > 44 || z < 34,
  })
  for (const [x, z, high] of [
    [-11.8, 52, 7.5], [15.8, 60, 8], [-27, 88, 8], [7, 105, 7], [38, 96, 8],
  ]) world.put({ at: [x, rise(x, z), z] }, () => bareTree(world, high, chance, { forks: 6, colour: '#4a382a', spread: 0.7 }))

  const people = (x, z, who) => person(world, [x, rise(x, z), z], {
    colour: chance.pick(['#7d6c52', '#6b5a48', '#5d6468', '#8a7450']), head: 'cloth', under: '#a8946e', ...who,
  }, chance)
  // the old mother on the barrow, he pushes, the boy pulls
  const [x, z] = [2.2, 40]
  world.put({ at: [x, rise(x, z), z] }, () => barrow(world, (side) => side > 0 && person(world, [0, -0.34, 0], {
    pose: 'sit', turn: 0, height: 1.45, dress: 'gown', colour: '#5f5a62', under: '#77706a', head: 'grey', nod: 0.4,
  }, chance)))
  people(x - 1.6, z, { pose: 'wheel', head: 'straw' })
  people(x + 2.6, z - 0.2, { pose: 'tow', height: 1.2, colour: '#8a4a3a', head: 'bun' })
  const wife = people(x - 3.7, z + 0.5, { pose: 'burden', dress: 'gown', colour: '#7c6a74', under: '#9a8a72', head: 'matron' })
  person(world, [wife.shoulder[0] - 0.42, wife.shoulder[1] - 0.62, wife.shoulder[2] - 0.1], { pose: 'squat', height: 0.78, colour: '#a5503c', head: 'child' }, chance)
  const far = people(x - 6.6, z + 1.4, { pose: 'carry' })
  yoke(world, far.shoulder, 0, { kind: 'bundle', fill: '#8d7a5c' })
  const old = people(x - 9.3, z + 0.6, { pose: 'walk', head: 'grey', beard: '#cfc7b8', nod: 0.5 })
  pole(world, old.right, { below: 0.8, above: 0.5, tip: '' })
  // who cannot go on, and who will not leave him
  people(x + 7.2, z + 1.6, { pose: 'lie', turn: 170, colour: '#6b5a48' })
  people(x + 7.9, z + 2.3, { pose: 'kneel', turn: 215, dress: 'gown', colour: '#5d6468', under: '#8d8068', nod: 0.6 })
  for (let i = 0; i < 24; i++) {
    const far = 60 + i * 4.5 + chance.near(2)
    people(-4 + Math.sin(i / 4) * 9 + chance.near(1.5) + i * 0.7, far, { pose: chance.pick(['walk', 'stride', 'carry', 'burden']), turn: 30 })
  }

  return compose(world, sky, (airs) => {
    airs.mist(270, 34, 70, '#e6b47a', 0.95, 4)
    // what is left of the harvest flies away
    const { data, width } = airs.picture
    for (let i = 0; i < 420; i++) {
      const [u, v] = [chance.between(0, 1), chance.near(1)]
      const [px, py] = [Math.round(120 + u * 900), Math.round(134 - u * 60 + v * (30 + 60 * u))]
      if (py < 2) continue
      for (const step of [0, 1]) data.set([92, 68, 44], (py * width + px + step) * 4)
    }
  })
}
