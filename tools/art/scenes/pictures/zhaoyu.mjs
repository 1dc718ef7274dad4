// 诏狱: snow, midnight. Two men of the Guard lead somebody in his shirt through the low gate; his people stay outside.
import { seeded } from '../../ink/random.mjs'
import { compose } from '../compose.mjs'
import { person } from '../figures/person.mjs'
import { light } from '../light/tones.mjs'
import { World } from '../light/world.mjs'
import { pole } from '../parts/carts.mjs'
import { lantern } from '../parts/lamps.mjs'
import { land } from '../parts/land.mjs'
import { roof } from '../parts/roofs.mjs'
import { bareTree } from '../parts/trees.mjs'
import { gateBlock } from '../parts/walls.mjs'
import { box, tube } from '../shapes/solids.mjs'
import { brick } from '../stuff/built.mjs'
import { plain } from '../stuff/cloth.mjs'
import { ground } from '../stuff/land.mjs'
import { Wash } from '../wash.mjs'

const GATE = 4.6

export default function zhaoyu() {
  const chance = seeded('zhaoyu')
  const sky = new Wash().sky('#10151f', '#2c3442', { torn: 0.7, horizon: 222 })
  const world = new World(
    { eye: [0, 3.9, 0], lens: 1900, horizon: 170 },
    { from: [-0.5, 0.8, -0.3], sun: light('#8da2c8', 0.2), sky: light('#7488ab', 0.42), ground: light('#6d7890', 0.2) },
  )
  land(world, [-26, 26, 12, 70], ground('#c9d0da', { rough: 0.25, patches: [['#9aa3b0', 0.3, 1.4]], more: footprints }), undefined, 1)

  const wall = brick('#4b4a4c')
  for (const side of [-1, 1]) {
    const [from, to] = side < 0 ? [-26, GATE - 4] : [GATE + 4, 26]
    box(world, [(from + to) / 2, 0, 46], [to - from, 4.6, 1.2], wall)
    world.put({ at: [(from + to) / 2, 0, 46] }, () => roof(world, 4.6, {
      wide: to - from, deep: 2, rise: 0.6, ridge: to - from, lift: 0, snow: 0.8, beasts: false, tile: '#3b3f44',
    }))
  }
  world.put({ at: [GATE, 0, 45] }, () => {
    gateBlock(world, { wide: 8.4, high: 5, deep: 3, colour: '#4b4a4c', lean: 0.15, arches: [[0, 2.5, 3]], merlons: false, dark: '#0d0b0c', trim: '#6d675f' })
    world.put({ at: [0, 5, 0] }, () => roof(world, 0, { wide: 10, deep: 5, rise: 1.7, ridge: 6.4, gable: 5.6, lift: 0.35, snow: 0.75, tile: '#3b3f44' }))
    box(world, [0, 3.62, -1.52], [2.3, 0.8, 0.1], plain('#8a6a34'))
    box(world, [0, 3.7, -1.6], [2.1, 0.64, 0.1], plain('#16181c'))
  })

  const lamps = [[GATE - 1.9, 2.45, 42.9], [GATE + 1.9, 2.45, 42.9]]
  for (const at of lamps) {
    world.put({ at }, () => lantern(world, { size: 0.62, colour: '#e05a2c', glow: 1.3, hang: 0.25 }))
    world.lamp([at[0], at[1] + 0.2, at[2] - 0.5], '#ff9646', 2.6, { size: 1.7, reach: 20 })
  }

  // the Guard: black hats, ochre coats; the prisoner barefoot, hands tied
  const guard = { dress: 'coat', colour: '#b8842e', head: 'wusha', under: '#2c2a2e' }
  const taken = person(world, [1.5, 0, 40.4], { pose: 'walk', turn: 10, dress: 'jacket', colour: '#e9e2d2', under: '#e9e2d2', head: 'loose', nod: 0.5 }, chance)
  const first = person(world, [3.1, 0, 40.9], { ...guard, pose: 'tow', turn: 8 }, chance)
  tube(world, [first.left, [(first.left[0] + taken.right[0]) / 2, first.left[1] - 0.2, 40.6], taken.right], 0.022, plain('#cbb385'))
  person(world, [0.1, 0, 40.2], { ...guard, pose: 'push', turn: 4 }, chance)
  for (const [x, turn] of [[GATE + 4.9, 200], [GATE - 6.4, 330]]) {
    const man = person(world, [x, 0, 42], { ...guard, pose: 'guard', turn }, chance)
    pole(world, man.right, { above: 1.5, tip: 'blade' })
  }
  // wife, mother and child, and a guard who bars the way
  person(world, [-5.3, 0, 39.4], { pose: 'beg', turn: 5, dress: 'gown', colour: '#55708a', under: '#c9c2b4', head: 'lady' }, chance)
  person(world, [-6.6, 0, 40.2], { pose: 'kneel', turn: 5, dress: 'gown', colour: '#6d6468', under: '#8d8780', head: 'grey', nod: 0.5 }, chance)
  person(world, [-4.5, 0, 40.6], { pose: 'run', turn: 0, colour: '#9a4a3a', head: 'child', height: 1.05 }, chance)
  const bar = person(world, [-3.1, 0, 40.5], { ...guard, pose: 'thrust', turn: 180 }, chance)
  tube(world, [[bar.left[0] - 0.7, 1, 39.7], [bar.right[0] + 0.4, 1.05, 41]], 0.03, plain('#6b4c30'))

  world.put({ at: [-12.5, 0, 50] }, () => bareTree(world, 9, chance, { colour: '#2c2a2c', forks: 6 }))
  return compose(world, sky, (airs) => {
    for (const at of lamps) airs.glow([at[0], at[1] + 0.3, at[2]], 2.6, '#ff8a3c', 0.55)
    airs.fall(chance, { count: 900, colour: '#e8ecf2', size: 1.3, alpha: 0.34 })
  }, { edge: 0.4 })

  function footprints(spot) {
    const track = Math.abs(spot.z - 40.6 + Math.sin(spot.x * 0.4) * 0.3)
    if (track < 0.5 && Math.sin(spot.x * 9) * Math.sin(spot.z * 11) > 0.35 && spot.x < GATE) for (let k = 0; k < 3; k++) spot.colour[k] *= 0.72
  }
}
