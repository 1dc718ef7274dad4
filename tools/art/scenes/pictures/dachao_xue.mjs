// 雪朝: it has snowed all night, and still the court stands and waits. One blows into his hands; nobody says a word.
import { seeded } from '../../ink/random.mjs'
import { compose } from '../compose.mjs'
import { near } from '../figures/near/figure.mjs'
import { badge, likeness } from '../figures/near/likeness.mjs'
import { person } from '../figures/person.mjs'
import { light } from '../light/tones.mjs'
import { World } from '../light/world.mjs'
import { burner } from '../parts/bronze.mjs'
import { hall, terrace } from '../parts/halls.mjs'
import { land } from '../parts/land.mjs'
import { ground } from '../stuff/land.mjs'
import { Wash } from '../wash.mjs'

/**
 * Lays out a snowy court with a hall behind it, fills it with nine rows seen from the back, and
 * puts two ministers close to the eye. The haze starts at 12, before the first row, so the ranks
 * grow paler with distance. Breath and falling snow are added in compose, over the finished world.
 * The flakes draw on chance after all the figures have, so their count can be changed without
 * altering the court.
 */
export default async function dachaoInSnow() {
  const chance = seeded('dachao_xue')
  const sky = new Wash().sky('#93a0ae', '#d9dcdc', { torn: 0.4, horizon: 298 })
  const world = new World(
    { eye: [0, 1.6, 0], lens: 1420, horizon: 292 },
    {
      from: [-0.5, 0.6, -0.5], sun: light('#f2ead8', 0.42), sky: light('#c3cfdc', 0.72), ground: light('#c9d2dc', 0.42),
      air: { colour: '#d3d9de', from: 12, deep: 62, most: 0.82 },
    },
  )
  land(world, [-80, 80, 2, 150], ground('#dde2e6', { rough: 0.16, patches: [['#b9c3ce', 0.25, 4]] }), undefined, 2)
  world.put({ at: [-8, 0, 104] }, () => {
    const floor = terrace(world, { wide: 64, deep: 30, high: 2, stairs: 9 })
    world.put({ at: [0, floor, 3] }, () => hall(world, { bays: 9, bay: 4.3, deep: 15, high: 6, tiers: 2, snow: 0.72, lit: 0.35 }))
  })
  for (let row = 0; row < 9; row++) {
    for (let file = 0; file < 12; file++) {
      // The extra 5 from the seventh file on opens a lane: file 5 stands at -5.5 and file 6 at
      // 1.8, a gap of 7.3 where the others have 2.3.
      const x = -17 + file * 2.3 + (file > 5 ? 5 : 0)
      person(world, [x + chance.near(0.25), 0, 19 + row * 4.2 + chance.near(0.4)], {
        pose: chance.pick(['attend', 'attend', 'attend', 'bow']), turn: 90, dress: 'robe', colour: row < 4 ? '#33587a' : '#b0301e', badge: true, head: 'wusha', nod: 0.35,
      }, chance)
    }
  }
  for (const x of [-21, 4]) world.put({ at: [x, 0, 60] }, () => burner(world, 3))

  // One amount for both near figures: the hats take 0.62 and the robes 0.5. The hall's roof has
  // its own number.
  const SNOW = 0.62
  near(world, [-0.62, 0, 3.5], {
    face: await likeness('a minister from behind', { build: 'square', skin: 'plain', beard: 'full', age: 63, grey: 1, marks: [] }), turn: 78, height: 1.72,
    hat: { kind: 'wusha', snow: SNOW }, head: { nod: 12 }, hands: [false, false], pose: 'attend',
    dress: { cut: 'robe', colour: '#982d23', pattern: 'clouds', badge: await badge('crane'), belt: '#e2d6b4', snow: SNOW - 0.12 },
  }, chance)
  near(world, [0.98, 0, 4.1], {
    face: await likeness('who blows into his hands', { build: 'lean', skin: 'ruddy', beard: 'goat', age: 52, mood: 'weary', marks: [] }), turn: 214, height: 1.66,
    hat: { kind: 'wusha', snow: SNOW }, head: { nod: 14 },
    dress: { cut: 'robe', colour: '#2c4867', badge: await badge('silver'), belt: '#e2d6b4', snow: SNOW - 0.12 },
    hands: [{ at: [0.16, 0.82, 0.03], grip: 'cup', way: [0.3, 0.9, -0.3], palm: [-0.8, 0.2, -0.5] }, { at: [0.16, 0.82, -0.03], grip: 'cup', way: [0.3, 0.9, 0.3], palm: [-0.8, 0.2, 0.5] }],
  }, chance)
  // A faint cool light between the eye and the two ministers lifts them out of the grey, without
  // throwing shadows.
  world.lamp([0.2, 1.5, 1.6], '#e8eef4', 0.6, { size: 2, reach: 7, shadow: false })
  return compose(world, sky, (airs) => {
    // The breath is placed by hand and not taken from the figure, 0.26 to the side of the man at
    // 0.98 and 0.15 nearer the eye. If he is moved, this point must move too.
    airs.smoke([0.72, 1.42, 3.95], 0.5, 0.04, 0.34, { colour: '#dfe4e8', bright: '#ffffff', wind: -0.6, thick: 0.5 })
    airs.fall(chance, { count: 900, colour: '#ffffff', size: 1.7, alpha: 0.5 })
  }, { edge: 0.2 })
}
