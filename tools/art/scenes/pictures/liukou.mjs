// 流寇: whoever had nothing left to eat has joined. One in blue, in a white felt hat, rides before them; behind them it burns.
import { clouds, noise } from '../../ink/noise.mjs'
import { ease } from '../../ink/numbers.mjs'
import { seeded } from '../../ink/random.mjs'
import { compose } from '../compose.mjs'
import { rider } from '../figures/horse.mjs'
import { person } from '../figures/person.mjs'
import { light } from '../light/tones.mjs'
import { World } from '../light/world.mjs'
import { pole } from '../parts/carts.mjs'
import { house } from '../parts/houses.mjs'
import { banner } from '../parts/insignia.mjs'
import { land } from '../parts/land.mjs'
import { grass } from '../parts/plants.mjs'
import { blend } from '../stuff/cloth.mjs'
import { cracks, ground } from '../stuff/land.mjs'
import { Wash } from '../wash.mjs'

export default function liukou() {
  const chance = seeded('liukou')
  const sky = new Wash()
    .sky('#8d8f92', '#f6d79a', { torn: 0.6, horizon: 296 })
    .glow(330, 266, 420, '#ffe0a0', 0.7)
    .range({ foot: 288, height: 60, breadth: 340, seed: 12, ink: '#b08a5c', fade: 50, rough: 0.5, strength: 0.7 })
  const world = new World(
    { eye: [0, 1.9, 0], lens: 1500, horizon: 264 },
    {
      from: [-0.62, 0.36, 0.3], sun: light('#ffd894', 1.2), sky: light('#c3bfc0', 0.62), ground: light('#c9a468', 0.36),
      air: { colour: '#ecc98c', from: 44, deep: 190, most: 0.82 },
    },
  )
  const height = (x, z) => 9 * ease(90, 170, z) * noise(x / 34 + 5, z / 40)
  const dry = (spot) => {
    const [r, g, b] = spot.colour
    cracks(spot)
    // the road, and what the wind has blown over
    blend(spot.colour, [r, g, b], Math.max(ease(23, 26, spot.z), ease(0.62, 0.4, clouds(spot.x / 5, spot.z / 4, 3)), 0.45))
    blend(spot.colour, [226, 196, 140], 0.55 * ease(4, 1.5, Math.abs(spot.z - 30)))
  }
  land(world, [-120, 120, 6, 200], ground('#c8a066', { patches: [['#a08a54', 0.24, 4]], more: dry }), height, 1.6)
  grass(world, chance, {
    count: 500, area: [-10, 10, 8, 25], height, colours: ['#98834f', '#b09a5c', '#7c6d44'], size: 0.4, wide: 0.05,
    where: (x, z) => clouds(x / 5, z / 4, 3) < 0.5,
  })

  // a village; the third number says whether it burns
  const village = [[-60, 128, 1], [-49, 120, 0], [-38, 124, 1], [-27, 132, 0], [-4, 126, 1]]
  for (const [x, z] of village) {
    world.put({ at: [x, 0, z], turn: chance.near(20) }, () => house(world, { wide: 7, deep: 5, tile: '#4b3a30', wall: '#8a6544' }))
  }

  // the one who leads them, alone before all others
  const leader = rider(world, [-3.7, 0, 27.4], {
    pose: 'lead', turn: 180, coat: '#e4dccb', saddle: '#b0281a', colour: '#24568c', head: 'felt', height: 1.8,
  }, chance)
  pole(world, leader.right, { below: 0.1, above: 0.3, lean: -0.5, tip: 'blade', tuft: '' })

  const colours = ['#6b5a48', '#7d6c52', '#5e5a50', '#8a7450', '#5d5348', '#86604a']
  for (const [x, z, high, seed] of [[0.3, 29, 4, 1], [5.4, 33, 3.9, 2], [8.4, 40, 4.6, 5], [12, 36, 4.1, 3], [17, 42, 4.6, 4]]) {
    const man = person(world, [x, 0, z], { pose: 'guard', turn: 180, colour: chance.pick(colours), head: 'red' }, chance)
    world.put({ at: [man.right[0], 0, man.right[2]] }, () => banner(world, { high, wide: 2.7, tall: 1.6, colour: '#b8281a', torn: 0.3, wind: 1, seed }))
  }
  for (let i = 0; i < 120; i++) {
    const row = i % 6
    const x = 1.4 + Math.floor(i / 6) * 1.15 + chance.near(0.5) + row * 0.4
    const z = 28.4 + row * 2 + chance.near(0.6)
    const man = person(world, [x, 0, z], {
      pose: chance.pick(['walk', 'stride', 'walk', 'raise', 'guard', 'cheer']), turn: 180, colour: chance.pick(colours),
      head: chance.pick(['cloth', 'cloth', 'straw', 'bun', 'red']), dress: chance.chance(0.12) ? 'gown' : 'jacket',
    }, chance)
    if (i % 3) pole(world, man.right, {
      below: 0.7, above: chance.between(0.8, 1.6), lean: -chance.between(0, 0.7), tip: chance.pick(['spear', 'hoe', 'fork', 'blade']), tuft: '',
    })
  }
  return compose(world, sky, (airs) => {
    for (const [x, z, burns] of village) {
      if (!burns) continue
      airs.smoke([x, 3, z - 4], 40, 3, 15, { colour: '#3a302c', bright: '#8a7464', lit: '#d8612a', wind: 0.6, thick: 0.75 })
      airs.flame([x, 0.8, z - 4], 7, 5.5, { wind: 0.2 }).glow([x, 3, z - 4], 10, '#ff8a36', 0.4)
    }
    airs.mist(286, 18, 60, '#f0d49c', 0.4, 3)
  })
}
