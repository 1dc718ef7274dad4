// 黄鹤楼告竣: a friend sails down the Yangzi. One stands on the bank until the sail is gone.
import { noise } from '../../ink/noise.mjs'
import { ease } from '../../ink/numbers.mjs'
import { seeded } from '../../ink/random.mjs'
import { compose } from '../compose.mjs'
import { horse } from '../figures/horse.mjs'
import { person } from '../figures/person.mjs'
import { light } from '../light/tones.mjs'
import { World } from '../light/world.mjs'
import { grainBoat } from '../parts/boats.mjs'
import { table } from '../parts/furniture.mjs'
import { land } from '../parts/land.mjs'
import { grass } from '../parts/plants.mjs'
import { tower } from '../parts/towers.mjs'
import { leafyTree, pine, willow } from '../parts/trees.mjs'
import { rampart } from '../parts/walls.mjs'
import { box, tube, turned } from '../shapes/solids.mjs'
import { marble } from '../stuff/built.mjs'
import { plain } from '../stuff/cloth.mjs'
import { ground, water } from '../stuff/land.mjs'
import { Wash } from '../wash.mjs'

export default function huanghelou() {
  const chance = seeded('wk_huanghelou')
  const sky = new Wash()
    .sky('#7fa9bc', '#fbd08a', { torn: 0.5, horizon: 430 })
    .glow(800, 330, 560, '#ffdf94', 0.9)
    .range({ foot: 452, height: 70, breadth: 460, seed: 61, ink: '#8fa9b0', mineral: '#8fb3ac', fade: 50, rough: 0.3, strength: 0.5 })
  const world = new World(
    { eye: [0, 2.7, 0], lens: 1680, horizon: 472 },
    {
      from: [0.74, 0.46, -0.34], sun: light('#ffd486', 1.25), sky: light('#bccfd2', 0.56), ground: light('#b9b078', 0.34),
      air: { colour: '#f8dca4', from: 150, deep: 620, most: 0.85 },
    },
  )
  land(world, [-260, 420, 12, 900], water('#8fb5ac', { light: '#fff2cc', calm: 0.78, swell: 1.2 }), () => 0, 4)
  // a spit of land, where one takes leave
  const bank = (x, z) => 1.5 * ease(0, 2.4, 5.2 + 0.8 * Math.sin(x) - Math.abs(z - 51 - 0.1 * x) - ease(-3, 4, x) * 5.6) - 0.5 + 0.15 * noise(x / 3, z / 3)
  land(world, [-44, 8, 42, 60], ground('#aab06a', { rough: 0.6, patches: [['#8fa058', 0.5, 4]] }), bank, 0.7)
  grass(world, chance, {
    count: 2600, area: [-26, 3, 44, 58], height: bank, colours: ['#98a856', '#b9b86a', '#7d954c'], size: 0.42, wide: 0.06,
    where: (x, z) => bank(x, z) > 0.25 && (z < 47.6 || z > 52),
  })

  // the cliff and the tower on it
  const [cx, cz] = [-14, 158]
  const cliff = (x, z) => 4 * ease(46, 24, Math.hypot((x - cx) * 0.7, z - cz) + 6 * (noise(x / 9, z / 9) - 0.5)) + 3 * ease(10, -60, x) * ease(158, 190, z) - 0.5
  land(world, [-260, 70, 104, 280], ground('#a39a72', { rough: 1, patches: [['#7d9058', 0.6, 6]] }), cliff, 2.4)
  rampart(world, [[-150, 4, 174], [-53, 4.4, 168], [3, 4.4, 164], [23, 3, 174]], { high: 3.6, thick: 2.4, colour: '#a39c8a', merlon: 2.2 })
  world.put({ at: [cx, 2.6, cz - 4], turn: -12 }, () => box(world, [0, 0, 0], [21, 1.8, 19], marble('#d8cdb2')))
  world.put({ at: [cx, 4.4, cz - 4], turn: -12, size: 0.84 }, () => tower(world, {
    storeys: 3, wide: 17, deep: 15, high: 4.6, step: 2.4, eaves: 3, lift: 2, tile: '#d9962c', trim: '#a8641c', rise: 7, walk: true, gables: 6, board: 2.6,
  }))
  for (let i = 0; i < 36; i++) {
    const [x, z] = [cx + chance.near(120), cz - 12 + chance.near(20)]
    if (Math.abs(x - cx) < 17 || cliff(x, z) < 1) continue
    world.put({ at: [x, cliff(x, z) - 0.2, z] }, () => (i % 2 ? pine(world, 9, chance, { pads: 7 }) : leafyTree(world, 8, chance, { forks: 3, leaves: 34, size: 0.6 })))
  }

  // the boat has cast off; others are already far
  const deck = world.put({ at: [9.6, 0, 43], turn: 12 }, () => grainBoat(world, { long: 12, sails: 0.86 }))
  for (const [x, z, turn] of [[50, 150, 10], [78, 260, 15], [40, 380, 170]]) world.put({ at: [x, 0, z], turn }, () => grainBoat(world, { long: 15, sails: 1 }))
  person(world, [6.2, deck(0.25) + 0.05, 41.6], { pose: 'bow', turn: 170, dress: 'robe', head: 'scholar', colour: '#4f7d92' }, chance)
  person(world, [13.2, deck(0.8) + 0.05, 43.2], { pose: 'haul', turn: 190, colour: '#7d6c52', head: 'straw' }, chance)

  const man = (x, z, who) => person(world, [x, bank(x, z), z], { dress: 'robe', head: 'scholar', ...who }, chance)
  man(0.5, 50.6, { pose: 'cheer', turn: 345, colour: '#c8432c', height: 1.74 })
  man(-1.9, 50, { pose: 'bow', turn: 350, colour: '#e6dcc0', beard: '#d8d2c6' })
  man(-4.4, 49.4, { pose: 'stand', turn: 0, dress: 'jacket', colour: '#7d6c52', head: 'child', height: 1.25 })
  horse(world, [-7.8, bank(-7.8, 50), 50], { gait: 'graze', turn: 185, colour: '#d8d0c0', mane: '#8a8478' }, chance)
  world.put({ at: [-10.8, bank(-10.8, 49.4), 49.4] }, () => {
    const top = table(world, { wide: 1.3, deep: 0.7, high: 0.5 })
    for (const x of [-0.35, 0.05, 0.3]) turned(world, [x, top, 0], [[0.05, 0], [0.1, 0.08]], plain('#e9e4d6'), { sides: 8 })
    turned(world, [-0.1, top, 0.15], [[0.1, 0], [0.16, 0.14], [0.05, 0.3], [0.07, 0.36]], plain('#4a6a72'), { sides: 9 })
  })
  for (const [x, z, high] of [[-14.4, 51, 9], [-20, 52, 8]]) world.put({ at: [x, bank(x, z), z] }, () => willow(world, high, chance, { wind: 0.35 }))

  // yellow cranes, necks stretched out
  for (const [x, y, z, size, beat] of [[4, 15.2, 126, 5.4, 0.5], [12.5, 17, 130, 4.6, 0.75], [19.5, 14.6, 134, 5, 0.3], [28, 17.6, 138, 4, 0.6]]) {
    world.put({ at: [x, y, z], size }, () => crane(world, beat))
  }
  return compose(world, sky, (airs) => airs.mist(462, 10, 190, '#fbeecb', 0.6, 5), { edge: 0.14 })
}

/** In flight to the right, about one long; `beat`: how high its wings are. */
function crane(world, beat) {
  const [gold, pale, dark] = [plain('#e8a838'), plain('#fff3d0'), plain('#3c3230')]
  tube(world, [[-0.34, 0, 0], [0, 0.02, 0], [0.28, 0.03, 0]], (t) => 0.015 + 0.075 * Math.sin(t * Math.PI), gold, { sides: 8 })
  tube(world, [[0.24, 0.03, 0], [0.44, 0.09, 0], [0.62, 0.08, 0]], 0.022, gold, { sides: 5 })
  tube(world, [[0.6, 0.08, 0], [0.76, 0.06, 0]], [0.026, 0.004], dark, { sides: 5 })
  tube(world, [[-0.3, 0, 0], [-0.74, -0.04, 0]], 0.012, dark, { sides: 4 })
  for (const side of [1, -1]) {
    const at = (x, out) => [x + (side > 0 ? 0.1 : 0), 0.04 + out * (side > 0 ? beat * 0.8 : beat) * (1.5 - out * 0.6), side * out * 0.6]
    world.flat([at(0.18, 0), at(0.16, 0.45), at(-0.04, 0.78), at(-0.24, 0.7), at(-0.2, 0)], pale)
    world.flat([at(-0.04, 0.78), at(-0.3, 1.02), at(-0.34, 0.74), at(-0.24, 0.7)], dark)
  }
}
