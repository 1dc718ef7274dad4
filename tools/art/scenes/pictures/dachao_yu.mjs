// 雨朝: rain on the great court. The ministers come under oiled paper; the stones give back every robe.
import { seeded } from '../../ink/random.mjs'
import { compose } from '../compose.mjs'
import { person } from '../figures/person.mjs'
import { light } from '../light/tones.mjs'
import { World } from '../light/world.mjs'
import { hall, terrace } from '../parts/halls.mjs'
import { land } from '../parts/land.mjs'
import { tube, turned } from '../shapes/solids.mjs'
import { plain } from '../stuff/cloth.mjs'
import { paving } from '../stuff/land.mjs'
import { Wash } from '../wash.mjs'

export default function dachaoInRain() {
  const chance = seeded('dachao_yu')
  const sky = new Wash().sky('#56646e', '#a9b3b2', { torn: 0.8, horizon: 310 })
  const world = new World(
    { eye: [-16, 3.3, 0], turn: -14, lens: 1560, horizon: 246 },
    {
      from: [-0.4, 0.8, -0.4], sun: light('#dfe4e2', 0.32), sky: light('#b4c2c8', 0.66), ground: light('#8d979a', 0.25),
      air: { colour: '#a3aeb0', from: 62, deep: 130, most: 0.66 },
    },
  )
  land(world, [-90, 110, 8, 170], paving('#8f8d86', { wet: 0.6 }), undefined, 2)
  world.put({ at: [4, 0, 112] }, () => {
    const floor = terrace(world, { wide: 66, deep: 30, high: 2.2, stairs: 9 })
    world.put({ at: [0, floor, 3] }, () => hall(world, { bays: 9, bay: 4.3, deep: 15, high: 6.2, tiers: 2, lit: 0.5 }))
  })
  const papers = ['#eba23a', '#dc6a2c', '#f4c85e', '#4f9f98', '#d0402a']
  const walkers = [[-14.2, 29], [-9.4, 31], [-5.2, 29.6], [-7.6, 37], [-1.2, 36], [-13, 45], [-10.4, 46.6], [-7.2, 44.6], [-4.9, 46.2], [-1.6, 47.6], [0.4, 45.4], [4.6, 46.4], [6.7, 48], [9.2, 45.6], [-8.6, 52], [-3, 54], [2.4, 53], [7, 56], [11.6, 52.6], [-0.6, 61], [4.4, 63], [6.2, 68], [3.8, 73]]
  for (const [i, [x, z]] of walkers.entries()) {
    const man = person(world, [x, 0, z], {
      pose: i % 4 === 2 ? 'stride' : 'walk', turn: 34 + chance.near(16), dress: 'robe', colour: i % 3 ? '#b0301e' : '#33587a', badge: true, head: 'wusha', nod: 0.3,
    }, chance)
    const [px, pz] = [man.top[0] + 0.1, z]
    tube(world, [man.right, [px, 2.25, pz]], 0.025, plain('#5a3a26'))
    turned(world, [px, 1.95, pz], [[0.86, 0], [0.5, 0.24], [0, 0.4]], plain(papers[(i * 3) % 5]), { sides: 14 })
  }
  return compose(world, sky, (airs) => {
    airs.mist(285, 60, 75, '#b4bebf', 0.35)
    airs.fall(chance, { count: 900, colour: '#e4ebec', long: 26, slant: -0.2, alpha: 0.24 })
  }, { edge: 0.26 })
}
