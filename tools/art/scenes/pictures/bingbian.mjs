// 兵变: the pay chests are empty. By torchlight the camp closes in on the man who opened them.
import { seeded } from '../../ink/random.mjs'
import { compose } from '../compose.mjs'
import { person } from '../figures/person.mjs'
import { light } from '../light/tones.mjs'
import { World } from '../light/world.mjs'
import { campfire, pavilion, tent } from '../parts/camps.mjs'
import { cart, pole } from '../parts/carts.mjs'
import { banner } from '../parts/insignia.mjs'
import { torch } from '../parts/lamps.mjs'
import { land } from '../parts/land.mjs'
import { box } from '../shapes/solids.mjs'
import { wood } from '../stuff/built.mjs'
import { plain } from '../stuff/cloth.mjs'
import { ground } from '../stuff/land.mjs'
import { Wash } from '../wash.mjs'

export default function bingbian() {
  const chance = seeded('bingbian')
  const sky = new Wash().sky('#0d1424', '#27303f', { torn: 0.7, horizon: 240 }).glow(480, 250, 460, '#a8501f', 0.4)
  const world = new World(
    { eye: [0, 5.2, 0], lens: 1800, horizon: 150 },
    { from: [-0.4, 0.8, -0.2], sun: light('#7f95c0', 0.1), sky: light('#5f76a4', 0.26), ground: light('#8a5a38', 0.14) },
  )
  land(world, [-34, 34, 16, 110], ground('#7d6a52', { patches: [['#5a5038', 0.4, 3]] }), undefined, 1.2)
  for (const [x, z, lit] of [[-22, 66, 0.1], [-15, 60, 0], [-8, 68, 0.16], [-1, 62, 0], [19, 64, 0], [26, 60, 0.12], [-29, 58, 0], [5, 72, 0.1], [33, 70, 0]]) {
    world.put({ at: [x, 0, z], turn: chance.near(14) }, () => tent(world, { lit }))
  }
  world.put({ at: [14, 0, 62] }, () => pavilion(world, { lit: 0.05, trim: '#8a2f22' }))
  world.put({ at: [8.6, 0, 54] }, () => banner(world, { high: 6.2, wide: 2.2, tall: 1.9, border: '#d3a650', blow: 0.6 }))

  // he has climbed on the cart that brought the chests; all of them stand open
  const [x0, z0] = [1.2, 46]
  const chest = wood('#7d3a26')
  const openChest = () => {
    box(world, [0, 0, 0], [1.1, 0.5, 0.65], chest, { top: plain('#1d1512') })
    world.put({ at: [0, 0.5, 0.33], separate: false }, () => box(world, [0, 0, 0.06], [1.1, 0.6, 0.08], chest))
  }
  world.put({ at: [x0, 0, z0] }, () => cart(world, () => world.put({ at: [-0.7, 0, 0.1] }, openChest)))
  world.put({ at: [x0 - 2.2, 0, z0 - 2.4], turn: 20 }, openChest)
  world.put({ at: [x0 + 2.4, 0.32, z0 - 2.7], tip: 90, turn: 24 }, () => box(world, [0, -0.5, 0], [0.65, 1.1, 0.6], chest, { top: plain('#1d1512') }))
  person(world, [x0 + 0.35, 0.84, z0 - 0.1], { pose: 'cheer', turn: 250, dress: 'robe', badge: true, colour: '#c0341f', head: 'wusha' }, chance)
  for (const side of [-1, 1]) {
    const man = person(world, [x0 + side * 2.2, 0, z0 + 0.5], { pose: 'thrust', turn: side > 0 ? 0 : 180, dress: 'coat', colour: '#33587a', head: 'helmet' }, chance)
    pole(world, man.left, { below: 0.8, above: 1, lean: side * 1.2 })
  }

  // from both sides they press in
  const fires = []
  for (let i = 0; i < 64; i++) {
    const side = i % 5 < 3 ? -1 : 1
    const row = i % 4
    const x = x0 + side * (4 + Math.floor(i / 5) * 1.05 + chance.near(0.5) + Math.abs(row - 1.5) * 0.3)
    const z = 42.6 + row * 2.1 + chance.near(0.5)
    const pose = chance.pick(['raise', 'raise', 'cheer', 'thrust', 'stride', 'point'])
    const man = person(world, [x, 0, z], {
      pose, turn: (side > 0 ? 180 : 0) + chance.near(16), dress: chance.pick(['coat', 'coat', 'jacket']),
      colour: chance.pick(['#5d4a3c', '#6d3a2c', '#4c5a62', '#77603f']), head: chance.pick(['helmet', 'cloth', 'cloth', 'felt', 'bun']),
    }, chance)
    if (i % 7 === 1) fires.push(torch(world, man.right, { lean: -side * 0.15 }))
    else if (pose !== 'point') pole(world, man.right, { below: 0.7, above: chance.between(1.2, 1.9), lean: -side * chance.between(0, 0.8) })
  }
  // nearer to us others burn the pay books
  const books = [-2.6, 0, 28.8]
  world.put({ at: books }, () => campfire(world, chance))
  for (let i = 0; i < 15; i++) {
    const [dx, dz] = [chance.near(1.5), chance.near(1)]
    const cover = plain(chance.pick(['#d8c9a0', '#c9b98c', '#3f5a7a']))
    world.put({ at: [books[0] + dx, 0.02, books[2] + dz], turn: chance.between(0, 180), separate: false }, () => box(world, [0, 0, 0], [0.42, 0.07, 0.3], cover))
  }
  for (const [dx, dz, pose, torched] of [
    [-2.3, 0.5, 'dig'], [-3.6, -0.8, 'cheer'], [-5.4, 0.7, 'raise', true], [-7, -0.4, 'stride'], [-6.2, 2.6, 'raise'], [2.2, -0.6, 'point'],
    [4, 0.1, 'stride'], [7.4, 0.2, 'thrust'], [8.8, -1, 'cheer'], [10.6, -0.3, 'raise', true], [11.8, 0.6, 'stride'],
  ]) {
    const man = person(world, [books[0] + dx, 0, books[2] + dz], {
      pose, turn: (dx > 0 ? 180 : 0) + chance.near(20), dress: chance.pick(['coat', 'jacket']),
      colour: chance.pick(['#7d5a42', '#8a4632', '#5c7280', '#8a7048']), head: chance.pick(['helmet', 'cloth', 'felt', 'bun']),
    }, chance)
    if (torched) fires.push(torch(world, man.right, { lean: 0.1 }))
    else if (pose === 'raise' || pose === 'thrust') pole(world, man.right, { below: 0.7, above: 1.1, lean: dx > 0 ? -0.8 : 0.6 })
  }
  world.lamp([books[0], 1, books[2] - 0.3], '#ff9440', 4.2, { size: 2, reach: 17 })
  for (const [i, at] of fires.entries()) world.lamp([at[0], at[1] + 0.25, at[2] - 0.2], '#ff9440', 1.7, { size: 1.5, reach: 16, shadow: i % 3 === 0 })
  const blaze = [x0 + 0.4, 0, z0 + 5.4]
  world.put({ at: blaze }, () => campfire(world, chance))
  world.lamp([blaze[0], 1.2, blaze[2] - 0.4], '#ff8a36', 5, { size: 2.4, reach: 28 })
  world.lamp([x0, 4, z0 - 6], '#ff9a50', 1.3, { size: 2.4, reach: 16, shadow: false })

  return compose(world, sky, (airs) => {
    airs.smoke([blaze[0], 1.4, blaze[2]], 14, 0.8, 5, { colour: '#2a2422', bright: '#6a4a38', lit: '#d8702c', wind: 0.25, thick: 0.6 })
    airs.flame(blaze, 3.4, 2).glow([blaze[0], 1.4, blaze[2]], 7, '#ff8a36', 0.5)
    airs.flame(books, 1.5, 1.5).glow([books[0], 0.6, books[2]], 4, '#ff8a36', 0.5)
    for (const at of fires) airs.flame([at[0], at[1] - 0.04, at[2]], 0.62, 0.3, { wind: 0.3 }).glow([at[0], at[1] + 0.2, at[2]], 1.9, '#ff9a44', 0.55)
  }, { edge: 0.4 })
}
