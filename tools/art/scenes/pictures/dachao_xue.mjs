// 雪朝: it has snowed all night. The court stands in it, row after row, and two eunuchs still sweep the way to the steps.
import { seeded } from '../../ink/random.mjs'
import { compose } from '../compose.mjs'
import { person } from '../figures/person.mjs'
import { light } from '../light/tones.mjs'
import { World } from '../light/world.mjs'
import { burner } from '../parts/bronze.mjs'
import { hall, terrace } from '../parts/halls.mjs'
import { land } from '../parts/land.mjs'
import { tube } from '../shapes/solids.mjs'
import { blend, plain } from '../stuff/cloth.mjs'
import { ground } from '../stuff/land.mjs'
import { Wash } from '../wash.mjs'

export default function dachaoInSnow() {
  const chance = seeded('dachao_xue')
  const sky = new Wash().sky('#8996a4', '#d3d5d4', { torn: 0.4, horizon: 298 })
  const world = new World(
    { eye: [0, 3.5, 0], lens: 1500, horizon: 238 },
    {
      from: [-0.5, 0.6, -0.5], sun: light('#f2ead8', 0.5), sky: light('#c3cfdc', 0.62), ground: light('#c9d2dc', 0.3),
      air: { colour: '#cfd5da', from: 52, deep: 130, most: 0.6 },
    },
  )
  land(world, [-80, 80, 10, 150], ground('#dde2e6', { rough: 0.16, patches: [['#b9c3ce', 0.25, 4]], more: swept }), undefined, 2)
  world.put({ at: [0, 0, 112] }, () => {
    const floor = terrace(world, { wide: 64, deep: 30, high: 2, stairs: 9 })
    world.put({ at: [0, floor, 3] }, () => hall(world, { bays: 9, bay: 4.3, deep: 15, high: 6, tiers: 2, snow: 0.72, lit: 0.35 }))
  })
  for (let row = 0; row < 6; row++) {
    for (const side of [-1, 1]) {
      for (let file = 0; file < 7; file++) {
        person(world, [side * (4.4 + file * 2 + chance.near(0.25)), 0, 33 + row * 4.2 + chance.near(0.4)], {
          pose: chance.pick(['attend', 'attend', 'attend', 'bow']), turn: 90, dress: 'robe', colour: row < 3 ? '#33587a' : '#b0301e', head: 'wusha', nod: 0.35,
        }, chance)
      }
    }
  }
  for (const [x, z, turn] of [[-1.1, 38, 20], [1.2, 43, 170]]) {
    const man = person(world, [x, 0, z], { pose: 'dig', turn, dress: 'coat', colour: '#5b6a4a', head: 'eunuch' }, chance)
    const [hand, ahead] = [man.left, turn > 90 ? -1 : 1]
    const low = [hand[0] + ahead * 0.45, 0.4, hand[2]]
    tube(world, [[hand[0] - ahead * 0.5, hand[1] + 0.7, hand[2]], low], 0.025, plain('#6b4c30'))
    tube(world, [low, [low[0] + ahead * 0.3, 0.05, low[2]]], [0.05, 0.2], plain('#b08a4a'))
  }
  const burners = [-20, 20]
  for (const x of burners) world.put({ at: [x, 0, 66] }, () => burner(world, 3))
  return compose(world, sky, (airs) => {
    for (const x of burners) airs.smoke([x, 2.6, 66], 9, 0.5, 3, { colour: '#9aa0a6', bright: '#eceae4', wind: -0.3, thick: 0.4 })
    airs.fall(chance, { count: 800, colour: '#ffffff', size: 1.5, alpha: 0.42 })
  }, { edge: 0.22 })
}

/** the way that they have swept so far */
function swept(spot) {
  if (Math.abs(spot.x) < 2.1 + 0.1 * Math.sin(spot.z * 1.1) && spot.z > 36.6 + 0.5 * Math.sin(spot.x * 1.6)) blend(spot.colour, [150, 146, 140], 0.6)
}
