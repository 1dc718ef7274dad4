// 太庙: before sunrise, among the great pillars, he kneels alone before his forefathers.
import { seeded } from '../../ink/random.mjs'
import { compose } from '../compose.mjs'
import { person } from '../figures/person.mjs'
import { light } from '../light/tones.mjs'
import { World } from '../light/world.mjs'
import { candle, censer, table, tablet } from '../parts/furniture.mjs'
import { land } from '../parts/land.mjs'
import { box, turned } from '../shapes/solids.mjs'
import { beams } from '../stuff/built.mjs'
import { cloth, plain } from '../stuff/cloth.mjs'
import { paving } from '../stuff/land.mjs'
import { Wash } from '../wash.mjs'

const ALTAR = 48

export default function timiao() {
  const chance = seeded('timiao')
  const dark = new Wash().sky('#1a1210', '#2c1c14', { torn: 0.2 })
  const world = new World(
    { eye: [0, 4.3, 0], lens: 1820, horizon: 208 },
    {
      from: [-0.3, 0.5, -0.9], sun: light('#000000'), sky: light('#8a6a52', 0.2), ground: light('#a5643a', 0.2),
      air: { colour: '#4a2a18', from: 48, deep: 40, most: 0.6 },
    },
  )
  land(world, [-40, 40, 14, 72], paving('#6d4f3a', { slab: 1, wet: 0.2 }), undefined, 1.5)
  box(world, [0, 0, 60], [90, 14, 0.5], plain('#5a2418'))
  for (const z of [41, 55]) {
    for (let i = -4; i <= 4; i++) {
      if (z === 41 && Math.abs(i) < 2) continue
      const x = i * 5.6 + (z === 41 ? Math.sign(i) * -1.2 : 0)
      turned(world, [x, 0, z], [[0.75, 0], [0.75, 0.16], [0.5, 0.26], [0.46, 14]], plain('#8a3a20'), { sides: 16 })
      for (const y of [2.8, 5.6]) turned(world, [x, y, z], [[0.5, 0], [0.5, 0.25]], plain('#b98a3a'), { sides: 16 })
    }
  }
  for (const [y, z] of [[6.6, 41], [7.6, 55]]) world.bent(1, 1, (s, t) => [(s - 0.5) * 80, y + t * 1.1, z - 0.6], beams(0.2), { mark: (s, t) => [s * 80, t * 0.45] })

  // the tablets, the founder in the middle; before each its table
  const lights = []
  for (let i = -4; i <= 4; i++) {
    const [x, first] = [i * 3.3, i === 0]
    box(world, [x, 0, ALTAR + 2], [2.7, first ? 1.7 : 1.35, 1.5], plain('#7d2a1a'), { top: cloth('#d9a53c') })
    // a canopy of yellow silk over it
    world.bent(10, 2, (s, t) => [x + (s - 0.5) * 2.5, (first ? 4.5 : 3.9) - t * 0.45, ALTAR + 1.4 - 0.06 * Math.sin(s * 40)], cloth('#e0ab3e'))
    for (const side of [-1, 1]) world.bent(3, 5, (s, t) => [
      x + side * (1.25 - s * 0.35 * (1 - 0.5 * Math.sin(t * 3))), (first ? 4.5 : 3.9) - t * (first ? 2.8 : 2.5), ALTAR + 1.5 + 0.07 * Math.sin(s * 9),
    ], cloth('#c98f2e'))
    world.put({ at: [x, first ? 1.7 : 1.35, ALTAR + 2] }, () => tablet(world, first ? 1.7 : 1.35))
    world.put({ at: [x, 0, ALTAR - 0.4] }, () => {
      const top = table(world, { wide: 2.1, deep: 0.8, high: 0.95, cover: '#b8301c' })
      world.put({ at: [0, top, 0], separate: false }, () => censer(world, 0.42))
      for (const side of [-1, 1]) world.put({ at: [side * 0.8, top, 0], separate: false }, () => lights.push(world.there([0, candle(world, { high: 0.85 }), 0])))
    })
  }
  for (let i = 0; i < lights.length; i += 3) world.lamp([
    lights[i][0], lights[i][1] + 0.5, lights[i][2] - 0.7,
  ], '#ffb45c', 1.5, { size: 2, reach: 17, shadow: i % 6 === 0 })

  // he kneels on a yellow cushion, holding the cup
  box(world, [0, 0, 42.9], [1.5, 0.14, 1.3], cloth('#d9a53c'))
  person(world, [0, 0.14, 42.9], { pose: 'kneel', turn: 90, dress: 'robe', colour: '#24446e', head: 'emperor', height: 1.8, nod: 0.3 }, chance)
  world.lamp([0, 3, 40.8], '#ffc070', 0.8, { size: 1.6, reach: 9, shadow: false })
  for (const side of [-1, 1]) {
    person(world, [side * 2.2, 0, 44.6], { pose: 'bow', turn: side > 0 ? 180 : 0, dress: 'robe', colour: '#b8301c', head: 'wusha', badge: true }, chance)
    for (let i = 0; i < 6; i++) person(world, [side * (5.4 + i * 1.5 + chance.near(0.2)), 0, 43.4 + (i % 2) * 1.1], {
      pose: i % 3 ? 'attend' : 'bow', turn: side > 0 ? 160 : 20, dress: 'robe', colour: i % 2 ? '#8a3524' : '#35587a', head: 'wusha', nod: 0.3,
    }, chance)
  }
  const burners = [-4, 4]
  for (const x of burners) world.put({ at: [x, 0, 41.4] }, () => censer(world, 1.2))

  return compose(world, dark, (airs) => {
    for (const x of burners) airs.smoke([x, 1.1, 41.4], 6.5, 0.25, 2.4, { colour: '#7d5c40', bright: '#e6bd84', wind: x > 0 ? -0.12 : 0.12, thick: 0.42 })
    for (const at of lights) airs.flame(at, 0.24, 0.1).glow(at, 0.8, '#ffb050', 0.55)
    airs.glow([0, 2.4, ALTAR], 8, '#ffb050', 0.16)
  }, { edge: 0.35 })
}
