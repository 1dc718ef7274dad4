// 边警: the beacons on the Wall burn, and through the gap come riders. They are already here.
import { noise } from '../../ink/noise.mjs'
import { ease, lerp } from '../../ink/numbers.mjs'
import { seeded } from '../../ink/random.mjs'
import { compose } from '../compose.mjs'
import { rider } from '../figures/horse.mjs'
import { person } from '../figures/person.mjs'
import { light } from '../light/tones.mjs'
import { World } from '../light/world.mjs'
import { pole } from '../parts/carts.mjs'
import { banner } from '../parts/insignia.mjs'
import { land } from '../parts/land.mjs'
import { grass } from '../parts/plants.mjs'
import { rampart } from '../parts/walls.mjs'
import { box } from '../shapes/solids.mjs'
import { brick } from '../stuff/built.mjs'
import { ground } from '../stuff/land.mjs'
import { Wash } from '../wash.mjs'

const GAP = 16 // where the wall is down
const wallAt = (x) => 132 + 9 * Math.sin(x / 24 + 0.6)
const ridge = (x) => 1 + 7 * ease(12, 80, Math.abs(x - GAP)) + 4 * ease(14, 60, Math.abs(x - GAP)) * (noise(x / 15 + 3, 4) - 0.5)

export default function bianjing() {
  const chance = seeded('bianjing')
  const sky = new Wash()
    .sky('#51647a', '#d9cdb8', { torn: 0.7, horizon: 306 })
    .glow(880, 206, 420, '#f0c49a', 0.55)
    .range({ foot: 308, height: 150, breadth: 330, seed: 3, ink: '#64748a', mineral: '#7f95a8', fade: 110, rough: 0.6, strength: 0.7 })
  const world = new World(
    { eye: [0, 2.3, 0], lens: 1560, horizon: 282 },
    {
      from: [0.75, 0.42, 0.1], sun: light('#ffd9b0', 0.95), sky: light('#a9bbd6', 0.55), ground: light('#9aa4b4', 0.25),
      air: { colour: '#c3c6c8', from: 90, deep: 260, most: 0.85 },
    },
  )
  const height = (x, z) => {
    const off = Math.abs(z - wallAt(x))
    return ridge(x) * Math.exp(-((off / 24) ** 2)) + 0.6 * noise(x / 9, z / 9) * ease(40, 70, z) + 14 * ease(150, 230, z) * noise(x / 50 + 2, z / 40)
  }
  land(world, [-150, 150, 9, 330], ground('#d5d6d2', { rough: 0.5, patches: [['#a8946c', 0.5, 8], ['#8d7c5c', 0.25, 3]] }), height, 2.4)
  grass(world, chance, {
    count: 3000, area: [-44, 44, 20, 100], height, colours: ['#a58d5c', '#8a744a', '#bfa670'], size: 0.5, wide: 0.05,
    where: (x, z) => noise(x / 8 + 3, z / 8) > 0.5,
  })

  // the wall climbs away on both sides; between them it has fallen
  for (const side of [-1, 1]) {
    const path = []
    for (let d = 7; d < 130; d += 7.5) {
      const x = GAP + side * d
      path.push([x, height(x, wallAt(x)) - 0.8, wallAt(x)])
    }
    rampart(world, path, { high: 4.6, thick: 4, colour: '#a09684', out: side, merlon: 1.7 })
  }
  for (let i = 0; i < 70; i++) {
    const x = GAP + chance.near(10)
    box(world, [x, height(x, wallAt(x)) - 0.2, wallAt(x) + chance.near(5)], [
      chance.between(0.5, 1.6), chance.between(0.3, 1.5) * ease(0, 7, Math.abs(x - GAP)) + 0.2, chance.between(0.5, 1.4),
    ], brick('#a09684'))
  }
  const beacons = []
  for (const x of [-44, -17, 38]) {
    const at = [x, height(x, wallAt(x)) - 1, wallAt(x)]
    world.put({ at }, () => {
      box(world, [0, 0, 0], [7, 7.4, 7], brick('#a89e8c'), { taper: 0.5 })
      for (let k = 0; k < 4; k++) for (const z of [-2.9, 2.9]) box(world, [-2.4 + k * 1.6, 7.4, z], [1, 1.1, 0.5], brick('#a89e8c'))
      for (const k of [-1, 1]) box(world, [k * 1.5, 4.4, -3.3], [0.8, 1.4, 0.2], brick('#3a3532'))
    })
    beacons.push([x, at[1] + 7.6, at[2]])
    world.lamp([x, at[1] + 10, at[2] - 6], '#ff7a34', 1.5, { size: 3.4, reach: 26, shadow: false })
  }

  const raid = (x, z, turn, who = {}) => rider(world, [x, height(x, z), z], {
    gait: 'gallop', turn, colour: chance.pick(['#2f4a6b', '#2f4a6b', '#d9d2c0', '#7d3328']), head: 'fur', saddle: '#5a3a2c', ...who,
  }, chance)
  const flag = (man, high = 3.4) => world.put({ at: [man.right[0], man.right[1] - 1.1, man.right[2]] }, () => banner(world, {
    high, wide: 1.9, tall: 1.3, colour: '#2f4a6b', border: '#c43a24', wind: 1,
  }))
  for (let i = 0; i < 38; i++) {
    const t = i / 37
    const z = lerp(60, 134, t ** 0.9) + chance.near(2.5)
    const x = lerp(-1, GAP, t ** 0.7) + (1 - t) * chance.near(9) + chance.near(2.4)
    const man = raid(x, z, 232 + chance.near(12))
    if (i % 8 === 2) flag(man)
    else if (i % 3 === 0) pole(world, man.right, { below: 0.6, above: 1.6, lean: chance.near(0.7), tuft: '' })
  }
  // the first of them, near enough to see their faces
  for (const [x, z, turn, who] of [
    [-3.2, 37, 186, { pose: 'ride', colour: '#b0341f', coat: '#3c3230' }], [0.6, 39.5, 192, { coat: '#b9ab98', colour: '#2f4a6b' }],
    [3.7, 36.6, 184, { coat: '#7a5238', colour: '#d9d2c0' }], [6.9, 40, 196, { coat: '#5c4030', colour: '#2f4a6b' }], [10.8, 37.4, 188, { coat: '#a07a50', colour: '#7d3328' }],
    [14.4, 41, 194, { coat: '#3c3230', colour: '#2f4a6b' }],
  ]) {
    const man = raid(x, z, turn, who)
    if (x === 0.6 || x === 10.8) flag(man, 3)
    else pole(world, man.right, { below: 0.8, above: 1.5, lean: -1.1, tuft: '' })
  }

  // whoever lived before the gap runs
  for (const [x, z, who] of [
    [-8.4, 38, { head: 'cloth' }], [-10.3, 37.4, { dress: 'gown', colour: '#7d5a6a', under: '#a89a84', head: 'matron' }],
    [-9.4, 36.6, { height: 1.1, colour: '#b8452c', head: 'child' }], [-12.6, 38.4, { pose: 'burden', head: 'cloth' }],
  ]) {
    person(world, [x, height(x, z), z], { pose: 'run', turn: 184 + chance.near(14), colour: '#6b5a48', ...who }, chance)
  }

  return compose(world, sky, (airs) => {
    for (const x of [-0.8, 3.2, 6.4, 9.8, 13.6]) airs.smoke([x, 0, 41], 1.6, 1.2, 4.2, { colour: '#cfc8bc', bright: '#f1ece2', wind: 0.9, thick: 0.5 })
    airs.mist(292, 30, 170, '#dcd8cf', 0.6, 2)
    for (const [i, at] of beacons.entries()) {
      airs.smoke(at, 42, 2.6, 12, { colour: '#3d3a3c', bright: '#8f8985', lit: '#d86a34', wind: 0.3 + 0.03 * i, thick: 0.95, seed: i * 5 + 2 })
      airs.flame(at, 5.2, 3.4, { wind: 0.25, seed: i * 3 + 1 }).glow([at[0], at[1] + 1.5, at[2]], 9, '#ff7a34', 0.5)
    }
  })
}
