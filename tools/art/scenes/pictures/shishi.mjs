// 誓师: first light on the camp. The general lifts the cup to the flag, the drums begin, and ten thousand drink with him.
import { seeded } from '../../ink/random.mjs'
import { compose } from '../compose.mjs'
import { horse } from '../figures/horse.mjs'
import { person } from '../figures/person.mjs'
import { light } from '../light/tones.mjs'
import { World } from '../light/world.mjs'
import { tent } from '../parts/camps.mjs'
import { pole } from '../parts/carts.mjs'
import { table } from '../parts/furniture.mjs'
import { balustrade } from '../parts/halls.mjs'
import { banner, drum } from '../parts/insignia.mjs'
import { land } from '../parts/land.mjs'
import { grass } from '../parts/plants.mjs'
import { box, turned } from '../shapes/solids.mjs'
import { brick } from '../stuff/built.mjs'
import { blend, cloth, plain } from '../stuff/cloth.mjs'
import { ground, leafShadow } from '../stuff/land.mjs'
import { Wash } from '../wash.mjs'

const HIGH = 1.9 // the platform

export default function shishi() {
  const chance = seeded('shishi')
  const sky = new Wash()
    .sky('#6a87a0', '#f6d6ac', { torn: 0.45, horizon: 300 })
    .glow(840, 250, 460, '#ffe0a4', 0.8)
    .range({ foot: 306, height: 90, breadth: 380, seed: 17, ink: '#7f95a0', mineral: '#8fa8a4', fade: 70, rough: 0.4, strength: 0.55 })
  const world = new World(
    { eye: [0, 3.1, 0], lens: 1720, horizon: 288 },
    {
      from: [0.66, 0.5, -0.5], sun: light('#ffdba4', 1.15), sky: light('#b4c6d6', 0.56), ground: light('#b5a888', 0.3),
      air: { colour: '#ecdabc', from: 56, deep: 110, most: 0.85 },
    },
  )
  const tree = leafShadow({ far: 27 })
  const trodden = (spot) => {
    if (Math.abs(spot.x) < 9 + Math.sin(spot.z / 3) * 0.4) blend(spot.colour, [204, 178, 134], 0.75)
    tree(spot)
  }
  land(world, [-80, 80, 12, 200], ground('#a0a064', { rough: 0.5, patches: [['#8b9658', 0.5, 5]], more: trodden }), undefined, 2)
  grass(world, chance, { count: 2600, area: [-26, 26, 17, 60], colours: ['#8f9a56', '#a9a662', '#75884c'], size: 0.34, wide: 0.06, where: (x) => Math.abs(x) > 9.4 })

  // the platform, hung with red; on it the altar of the flag
  const z0 = 43
  world.put({ at: [0, 0, z0] }, () => {
    box(world, [0, 0, 0], [11, HIGH, 6], brick('#a39a88', { wide: 0.9, high: 0.32 }))
    for (let i = 0; i < 6; i++) box(world, [0, 0, -3 - (5 - i) * 0.3], [2.6, (HIGH * (i + 1)) / 6, 0.4], brick('#b5ac9a', { wide: 0.9, high: 0.32 }))
    for (const side of [-1, 1]) {
      world.bent(14, 3, (s, t) => [side * (1.5 + 3.9 * s), HIGH - 0.1 - t * (0.5 + 0.22 * Math.abs(Math.sin(s * 9.42))), -3.06], cloth('#c0301c'))
      balustrade(world, [[side * 1.4, -2.9], [side * 5.4, -2.9]].sort((a, b) => a[0] - b[0]), HIGH, { high: 0.7 })
    }
  })
  const on = (x, z, who) => person(world, [x, HIGH, z0 + z], { dress: 'coat', head: 'helmet', ...who }, chance)
  const bowl = (hand) => turned(world, hand, [[0.05, 0], [0.13, 0.1]], plain('#f6f1e2'), { sides: 8 })
  const general = on(0, -2.3, { pose: 'raise', turn: 255, colour: '#c8301c', height: 1.95, beard: '#3a302c', under: '#d9a53c' })
  bowl(general.right)
  // his cloak
  world.bent(8, 8, (s, t) => [(s - 0.5) * (0.56 + 0.7 * t), HIGH + 1.56 - t * 1.36, z0 - 2.02 + 0.05 * Math.sin(s * 16)], cloth('#a5241a'))
  on(-2.5, -1.8, { pose: 'attend', turn: 330, dress: 'robe', head: 'wusha', colour: '#33587a', badge: true, beard: '#d8d2c6' })
  on(2.5, -1.9, { pose: 'attend', turn: 215, dress: 'robe', head: 'wusha', colour: '#b0301e', badge: true })
  for (const [x, turn] of [[-4.5, 300], [4.5, 240]]) pole(world, on(x, -1.6, { pose: 'guard', turn, colour: '#c9913a' }).right, { above: 1.6, tip: 'blade' })
  world.put({ at: [0, HIGH, z0 + 0.4] }, () => table(world, { wide: 2.6, deep: 0.8, colour: '#a5301f' }))
  world.put({ at: [0.2, HIGH, z0 + 1.8] }, () => banner(world, { high: 5.2, wide: 3.6, tall: 2.5, colour: '#c8301c', border: '#e0ac3c', thick: 0.06 }))

  for (const side of [-1, 1]) {
    world.put({ at: [side * 7.4, 0, 40.6] }, () => drum(world, 1.5))
    person(world, [side * 8.9, 0, 40.8], { pose: 'strike', turn: side > 0 ? 180 : 0, colour: '#c9913a', head: 'red', height: 1.75 }, chance)
    // the ranks
    for (let i = 0; i < 96; i++) {
      const [row, file] = [Math.floor(i / 6), i % 6]
      const at = [side * (8.6 + row * 1.5 + file * 0.5 + chance.near(0.15)), 0, 46 + file * 2 + chance.near(0.15)]
      const man = person(world, at, { pose: 'guard', turn: side > 0 ? 196 : -16, dress: 'coat', colour: chance.pick(['#8a3a2a', '#8a3a2a', '#6d4438']), head: 'helmet' }, chance)
      pole(world, man.right, { above: 1.9 })
      if (i % 13 === 4) world.put({ at: [at[0], 0, at[2] + 0.5] }, () => banner(world, {
        high: 5, wide: 1.5, tall: 2, colour: ['#d9a53c', '#35688a', '#e6dcc4'][row % 3], border: '#c8301c',
      }))
    }
  }
  // his captains, cup in hand
  for (const [x, colour] of [[-6, '#4c6a84'], [-4.4, '#7d3a2c'], [-3, '#4c6a84'], [3.2, '#7d3a2c'], [4.8, '#4c6a84'], [6.1, '#5d5a52']]) {
    bowl(person(world, [x, 0, 33.4 + chance.near(0.4)], { pose: 'raise', turn: 90 - x * 3, dress: 'coat', colour, head: 'helmet', height: 1.72 }, chance).right)
  }
  horse(world, [-10.6, 0, 36.4], { gait: 'stand', turn: 8, colour: '#e6e0d2', mane: '#a8a294', saddle: '#c0301c' }, chance)
  person(world, [-8.9, 0, 36.2], { pose: 'stand', turn: 60, colour: '#5d5a52', head: 'cloth' }, chance)
  for (let i = 0; i < 16; i++) world.put({ at: [-44 + i * 5.8, 0, 70 + (i % 3) * 6], turn: chance.near(10) }, () => tent(world, {}))

  return compose(world, sky, (airs) => airs.mist(306, 30, 64, '#f8e4c2', 0.6, 5), { edge: 0.18 })
}
