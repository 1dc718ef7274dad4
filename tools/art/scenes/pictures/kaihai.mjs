// 开海: noon in the harbour. A ship from the far west has come in among the junks, and its first chests are opened.
import { seeded } from '../../ink/random.mjs'
import { compose } from '../compose.mjs'
import { person } from '../figures/person.mjs'
import { light } from '../light/tones.mjs'
import { World } from '../light/world.mjs'
import { galleon, junk, sampan } from '../parts/boats.mjs'
import { yoke } from '../parts/carts.mjs'
import { table, vase } from '../parts/furniture.mjs'
import { banner, parasol } from '../parts/insignia.mjs'
import { land } from '../parts/land.mjs'
import { ball, box, tube, turned } from '../shapes/solids.mjs'
import { brick, wood } from '../stuff/built.mjs'
import { cloth, plain } from '../stuff/cloth.mjs'
import { ground, paving, water } from '../stuff/land.mjs'
import { Wash } from '../wash.mjs'

const QUAY = 1.6

export default function kaihai() {
  const chance = seeded('kaihai')
  const sky = new Wash()
    .sky('#4f93bd', '#eef3e6', { torn: 0.6, horizon: 220 })
    .range({ foot: 222, height: 56, breadth: 340, seed: 21, ink: '#6f96a4', mineral: '#7fae9c', fade: 50, rough: 0.4, strength: 0.7 })
  const world = new World(
    { eye: [0, 6.2, 0], lens: 1660, horizon: 188 },
    {
      from: [-0.4, 0.8, -0.44], sun: light('#fff6e0', 1.1), sky: light('#bcd6e2', 0.56), ground: light('#b5b294', 0.32),
      air: { colour: '#dcebe8', from: 70, deep: 260, most: 0.8 },
    },
  )
  land(world, [-260, 260, 40, 520], water('#3f9a9c', { light: '#eefaf2', calm: 0.45, swell: 1.7 }), () => 0, 4)
  land(world, [-30, 30, 14, 40], water('#3f9a9c', { light: '#eefaf2', calm: 0.45 }), () => 0, 1.5)
  for (const [x, z, wide, high] of [[-120, 300, 60, 16], [150, 340, 80, 20]]) land(world, [x - wide, x + wide, z - 20, z + 20], ground('#8fae84'), (a, b) => high * Math.cos(Math.min(1.57, Math.hypot((a - x) / wide, (b - z) / 20) * 1.57)) - 0.5, 4)

  // the mole
  box(world, [0, -2, 43.5], [90, 2 + QUAY, 7], brick('#b5ac98', { wide: 1.2, high: 0.5 }), { top: paving('#d6cbb2', { slab: 1.2 }) })
  for (let x = -20; x <= 20; x += 5) turned(world, [x, QUAY, 40.6], [[0.2, 0], [0.16, 0.5], [0.22, 0.62], [0, 0.66]], plain('#7d6a52'), { sides: 8 })

  world.put({ at: [9, -0.2, 62], turn: 176 }, () => galleon(world, {}))
  world.put({ at: [-17, 0, 60], turn: 6 }, () => junk(world, { long: 21, sails: 1, turn: 30 }))
  world.put({ at: [-44, 0, 112], turn: 12 }, () => junk(world, { long: 22, sails: 1 }))
  world.put({ at: [40, 0, 130], turn: 170 }, () => junk(world, { long: 22, sails: 1, canvas: '#c98f5c' }))
  world.put({ at: [-8, 0, 150], turn: 20 }, () => junk(world, { long: 22, sails: 1 }))
  world.put({ at: [33, 0, 74], turn: 8 }, () => junk(world, { long: 18, sails: 0.3, colour: '#4f6a5a' }))
  world.put({ at: [-11, 0, 33], turn: 172 }, () => sampan(world, {}))

  const folk = (x, z, who) => person(world, [x, QUAY, z], {
    colour: chance.pick(['#4f6f86', '#7d6c52', '#8a5a48', '#5d7a62']), head: chance.pick(['straw', 'cloth', 'bun']), ...who,
  }, chance)
  const foreign = { dress: 'coat', under: '#3a3a42', skin: '#e8bf9c', head: 'brim', beard: '#a5683a' }
  // open chests, silver and glass; he weighs, the other counts on his fingers
  for (const [x, z, turn, fill] of [[1.6, 42, 10, '#e3e6e4'], [3.2, 42.5, -14, '#c9a23c'], [4.8, 41.8, 6, '#8f4a6a']]) {
    world.put({ at: [x, QUAY, z], turn }, () => {
      box(world, [0, 0, 0], [1.2, 0.55, 0.75], wood('#8a5230'))
      for (let k = 0; k < 9; k++) ball(world, [((k % 3) - 1) * 0.33, 0.54, (Math.floor(k / 3) - 1) * 0.2], 0.15, plain(fill), { sides: 7, high: 0.11 })
      box(world, [0, 0.5, 0.42], [1.2, 0.75, 0.08], wood('#8a5230'))
    })
  }
  folk(3.6, 43.6, { ...foreign, pose: 'point', turn: 215, colour: '#2c3a56' })
  folk(5.4, 43.4, { ...foreign, pose: 'stand', turn: 200, colour: '#a5402c', beard: '#5a3a26' })
  folk(7, 43, { ...foreign, pose: 'attend', turn: 185, colour: '#5a4a3c', beard: '' })
  folk(0.2, 43, { pose: 'bow', turn: 350, dress: 'robe', colour: '#b8301c', head: 'wusha', badge: true })
  folk(-1.2, 43.6, { pose: 'attend', turn: 0, dress: 'robe', colour: '#33587a', head: 'wusha', badge: true })
  world.put({ at: [-0.6, QUAY, 44.4] }, () => parasol(world, { high: 3.4, colour: '#b8301c', trim: '#d9a53c' }))
  world.put({ at: [-4.6, QUAY, 43] }, () => {
    const top = table(world, { wide: 2, cover: '#35587a' })
    for (const [k, colour] of [
      [-0.6, '#dfe6e4'], [-0.15, '#8fb3a2'], [0.35, '#dfe6e4'],
    ]) world.put({ at: [k, top, 0], separate: false }, () => vase(world, { high: 0.5, colour }))
  })
  folk(-4.6, 43.9, { pose: 'reach', turn: 270, dress: 'robe', colour: '#7d9a84', head: 'scholar' })
  // porters with tea, silk and porcelain
  for (const [i, x] of [-7.4, -9.8, -12.1, -14.8].entries()) {
    const man = folk(x, 41.8 + (i % 2) * 0.9, { pose: i % 2 ? 'burden' : 'carry', turn: 0 })
    if (i % 2) world.put({ at: [
      man.shoulder[0] - 0.2, man.shoulder[1] + 0.22, man.shoulder[2] - 0.1,
    ] }, () => box(world, [0, -0.1, 0], [0.62, 0.36, 0.46], cloth('#c8643a')))
    else yoke(world, man.shoulder, 0, { kind: 'bundle', fill: ['#d9a53c', '#2f7d80'][i / 2] })
  }
  for (const [x, turn] of [[9.6, 180], [12, 175], [14.4, 185]]) {
    const man = folk(x, 41.8 + chance.near(0.5), { pose: 'burden', turn })
    world.put({ at: [
      man.shoulder[0] + 0.2, man.shoulder[1] + 0.22, man.shoulder[2] - 0.1,
    ] }, () => ball(world, [0, 0, 0], 0.34, cloth('#d6c193'), { sides: 8, high: 0.22 }))
  }
  for (let k = 0; k < 8; k++) turned(world, [
    15.8 + (k % 4) * 0.8, QUAY + Math.floor(k / 4) * 0.95, 44,
  ], [[0.3, 0], [0.37, 0.45], [0.3, 0.92], [0, 0.92]], wood('#8a6240'), { sides: 10 })
  world.put({ at: [-17.4, QUAY, 44.6] }, () => banner(world, { high: 5.6, wide: 2.4, tall: 1.9, colour: '#d9a53c', border: '#b8301c' }))
  tube(world, [[8.6, QUAY + 0.5, 40.6], [10, 1.2, 50], [8, 3.4, 58]], 0.05, plain('#cbb385'))
  return compose(world, sky, undefined, { edge: 0.14 })
}
