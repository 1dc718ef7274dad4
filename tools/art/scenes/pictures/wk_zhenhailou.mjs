// 镇海楼告竣: five red storeys on the wall above Canton. Below them two lions dance for one ball.
import { noise } from '../../ink/noise.mjs'
import { ease } from '../../ink/numbers.mjs'
import { seeded } from '../../ink/random.mjs'
import { compose } from '../compose.mjs'
import { passer } from '../figures/folk.mjs'
import { person } from '../figures/person.mjs'
import { light } from '../light/tones.mjs'
import { World } from '../light/world.mjs'
import { banner, drum } from '../parts/insignia.mjs'
import { land } from '../parts/land.mjs'
import { dancingLion } from '../parts/lions.mjs'
import { tower } from '../parts/towers.mjs'
import { blossom, dab, leafyTree } from '../parts/trees.mjs'
import { rampart } from '../parts/walls.mjs'
import { ball } from '../shapes/solids.mjs'
import { blend, plain } from '../stuff/cloth.mjs'
import { ground, leafShadow } from '../stuff/land.mjs'
import { Wash } from '../wash.mjs'

export default function zhenhailou() {
  const chance = seeded('wk_zhenhailou')
  const sky = new Wash().sky('#5d95bd', '#f6ecd0', { torn: 0.35, horizon: 330 }).glow(900, 300, 460, '#fff0c6', 0.5)
  const world = new World(
    { eye: [0, 1.8, 0], lens: 2560, horizon: 342 },
    {
      from: [-0.6, 0.6, -0.5], sun: light('#fff0c4', 1.2), sky: light('#b4cbdc', 0.54), ground: light('#b9a878', 0.36),
      air: { colour: '#e6eada', from: 150, deep: 620, most: 0.6 },
    },
  )
  const hill = (x, z) => 2.9 * ease(105, 255, z) * (1 - 0.5 * ease(30, 110, Math.abs(x))) + 0.4 * noise(x / 9, z / 9) * ease(90, 120, z)
  const tree = leafShadow({ far: 33 })
  const square = (spot) => {
    if (spot.z < 92 + 3 * Math.sin(spot.x / 5)) blend(spot.colour, [216, 184, 138], 0.85)
    tree(spot)
  }
  land(world, [-150, 150, 14, 330], ground('#7f9c56', { rough: 0.8, patches: [['#64864a', 0.6, 5], ['#a9ac64', 0.3, 3]], more: square }), hill, 2.4)

  const crest = 262
  for (const side of [-1, 1]) {
    const path = [[10, 2.4, crest], [44, 1.8, crest + 2], [120, 0.4, crest + 12]].map(([x, y, z]) => [side * x, y, z])
    rampart(world, side < 0 ? path.reverse() : path, { high: 5, thick: 3, colour: '#a09480', merlon: 2 })
  }
  world.put({ at: [0, 2.5, crest - 2], turn: -9, size: 0.78 }, () => tower(world, {
    storeys: 5, wide: 23, deep: 12, high: 3.1, step: 1.6, eaves: 1.5, lift: 0.45, tile: '#2f8360', trim: '#1f4a38', wall: '#b5402c', pillar: '#8e2a1c', rise: 4, bay: 3.2,
    pitch: 0.9, board: 2.8,
  }))
  const kapok = { colours: ['#d8321c', '#e8552a', '#c22a18', '#f07a3c'] }
  for (const [x, z, high] of [[-18, 84, 10.4], [18.4, 86, 11], [-33, 110, 10], [35, 112, 10]]) world.put({ at: [x, hill(x, z), z] }, () => blossom(world, high, chance, kapok))
  for (let i = 0; i < 46; i++) {
    const [x, z] = [(i % 2 ? 1 : -1) * chance.between(17, 80), chance.between(130, 240)]
    if (Math.abs(x / z) < 0.085) continue // the way to the tower stays open
    world.put({ at: [x, hill(x, z), z] }, () => leafyTree(world, 5.4, chance, { forks: 3, leaves: 38, size: 0.6, greens: ['#4f7a3f', '#66904a', '#3d6638'] }))
  }

  // two lions, one ball
  world.put({ at: [-4.6, 0, 72], turn: -14, size: 1.18 }, () => dancingLion(world, { up: 1 }, chance))
  world.put({ at: [4.9, 0, 72.5], turn: 194, size: 1.18 }, () => dancingLion(world, { colour: '#e8b030', gold: '#d8401c', up: 0.25 }, chance))
  const tamer = person(world, [0.6, 0, 73], { pose: 'raise', turn: 190, colour: '#2f7d80', head: 'red', under: '#e6dcc0' }, chance)
  ball(world, [tamer.right[0], tamer.right[1] + 0.3, tamer.right[2]], 0.32, plain('#d8301c'), { sides: 12 })
  world.put({ at: [11.6, 0, 71] }, () => drum(world, 1.1))
  person(world, [12.8, 0, 71.2], { pose: 'strike', turn: 180, colour: '#4f6f86', head: 'red' }, chance)
  for (const [x, colour] of [[-10.6, '#d9a53c'], [15.2, '#c8341f']]) world.put({ at: [x, 0, 75] }, () => banner(world, {
    high: 5.4, wide: 1.4, tall: 2.8, colour, border: '#f3ead2', seed: x, wind: x < 0 ? -1 : 1,
  }))

  // the town stands round them; nobody stands before the tower
  const folk = (x, z, who) => passer(world, [x, 0, z], {
    pose: chance.pick(['stand', 'cheer', 'point', 'attend']), turn: (x < 0 ? 320 : 220) + chance.near(24), ...who,
  }, chance, { women: 0.36 })
  for (let i = 0; i < 46; i++) {
    const side = i % 2 ? 1 : -1
    folk(side * (7.6 + chance.next() ** 1.3 * 13), 76.5 + (i % 3) * 1.6 + chance.near(0.4))
  }
  for (const [x, turn] of [[-9, 10], [-8.1, 5], [8.8, 170]]) folk(x, 70.6 + chance.near(0.4), { turn, height: 1.1, head: 'child', dress: 'jacket', pose: 'cheer' })
  for (const x of [-14.6, -13.4, -12.7]) folk(x, 68 + chance.near(0.8), { turn: 30 })

  // who came late sees hats
  for (const [x, z] of [[-8.6, 42], [-7.5, 41], [-6.2, 43], [7, 42.4], [8.3, 41]]) folk(x, z, { turn: 90 + chance.near(16), pose: 'stand' })
  const father = folk(5.6, 41, { turn: 96, dress: 'jacket', pose: 'stand', colour: '#4f6f96', head: 'bun' })
  person(world, [father.top[0], father.top[1] - 0.46, 41.05], { pose: 'cheer', turn: 96, height: 0.95, colour: '#c8432c', head: 'child' }, chance)

  // fallen flowers, and red paper where the crackers went off
  for (let i = 0; i < 420; i++) dab(world, [chance.near(11), 0.05, chance.between(44, 74)], [0, 1, 0], 0.18, plain(chance.pick(['#c8281a', '#d8402a', '#e88a5a']), { ink: 0 }), chance, 1.4)
  return compose(world, sky, (airs) => {
    for (const [x, high] of [[8, 2.6], [-8.2, 2.2]]) airs.smoke([x, 0, 69], high, 0.9, 2.6, { colour: '#cfc6b8', bright: '#fdf6e6', wind: 0.5, thick: 0.45 })
  }, { edge: 0.14 })
}
