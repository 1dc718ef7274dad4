// 大朝: as the emperor sees it. The sun rises, the herald beside the throne calls, and the whole court goes down on its knees.
import { seeded } from '../../ink/random.mjs'
import { compose } from '../compose.mjs'
import { near } from '../figures/near/figure.mjs'
import { badge, likeness } from '../figures/near/likeness.mjs'
import { person } from '../figures/person.mjs'
import { light } from '../light/tones.mjs'
import { World } from '../light/world.mjs'
import { balustrade, hall } from '../parts/halls.mjs'
import { fan, parasol } from '../parts/insignia.mjs'
import { land } from '../parts/land.mjs'
import { tube } from '../shapes/solids.mjs'
import { marble } from '../stuff/built.mjs'
import { blend, plain } from '../stuff/cloth.mjs'
import { paving } from '../stuff/land.mjs'
import { Wash } from '../wash.mjs'

/**
 * The court lies at height 0, while the eye, the herald and the rail are set from this number, so
 * a change lifts those three together.
 */
const FLOOR = 6 // of the terrace on which the throne stands

/**
 * Builds a painted sky and a world of solid figures, then returns what compose makes of the two.
 * One seeded chance runs through ranks, guards and herald in turn, so a draw added early on
 * changes the figures that come after it.
 */
export default async function dachao() {
  const chance = seeded('dachao')
  const sky = new Wash().sky('#6d8ca8', '#f8d898', { torn: 0.5, horizon: 250 }).glow(330, 190, 640, '#ffd588', 0.95).disc(330, 172, 30, '#fff3cf', 0.95)
  const world = new World(
    { eye: [0, FLOOR + 1.72, 0], lens: 1300, horizon: 262 },
    {
      from: [-0.62, 0.42, 0.5], sun: light('#ffd596', 1.5), sky: light('#a9bcd8', 0.56), ground: light('#d6a878', 0.34),
      air: { colour: '#f6d8a4', from: 70, deep: 170, most: 0.78 },
    },
  )
  land(world, [-130, 130, 20, 260], paving('#cbb492', { more: way }))
  world.put({ at: [0, 0, 196], turn: 180 }, () => hall(world, { bays: 9, bay: 4.6, deep: 13, high: 6.4, tiers: 2 }))
  for (const side of [-1, 1]) {
    world.put({ at: [side * 72, 0, 130], turn: side * 90 }, () => hall(world, { bays: 21, deep: 8, high: 4.6, shape: 'gable' }))
    world.put({ at: [side * 44, 0, 200], turn: 180 }, () => hall(world, { bays: 7, deep: 8, high: 4.4, shape: 'gable' }))
  }
  // The rail's foot is sunk to 5.38 so that it does not hide the court: the line from the eye at
  // 7.72 to the first row at z 38 passes z 6.4 at a height of about 6.4.
  balustrade(world, [[-12, 6.4], [12, 6.4]], FLOOR - 0.62, { stone: marble('#fffaf0') })

  for (let row = 0; row < 20; row++) {
    for (const side of [-1, 1]) {
      for (let file = 0; file < 10; file++) {
        // The random shift blurs the edge between the poses, so the bow runs unevenly through the
        // court. Without a shift rows 0 to 9 lie flat, 10 to 12 kneel and the rest still bow.
        const down = row + chance.near(1.2)
        person(world, [side * (6.6 + file * 2.3) + chance.near(0.25), 0, 38 + row * 4.3 + chance.near(0.3)], {
          pose: down < 10 ? 'prostrate' : down < 13 ? 'kneel' : 'bow', turn: 270, dress: 'robe', colour: row < 10 ? '#b0301e' : '#33587a', head: 'wusha',
        }, chance)
      }
    }
  }
  for (const side of [-1, 1]) {
    for (let i = 0; i < 12; i++) {
      const at = [side * 4.4, 0, 40 + i * 7]
      person(world, at, { pose: 'guard', turn: side > 0 ? 180 : 0, dress: 'coat', colour: '#c9913a', head: 'helmet' }, chance)
      // Odd places get a fan, even ones a parasol. Among the even ones i % 4 is 0 or 2, so the
      // parasols alternate red and gold.
      world.put({ at: [at[0] + side * 0.5, 0, at[2]] }, () => (i % 2 ? fan(world) : parasol(world, { colour: i % 4 ? '#d09a34' : '#a8301f', trim: '#d6b15c' })))
    }
  }

  const herald = near(world, [1.12, FLOOR, 3.9], {
    face: await likeness('the herald', { build: 'prow', skin: 'ruddy', beard: 'brush', age: 44, mood: 'proud', marks: [] }), turn: 202, height: 1.74,
    pose: 'point', head: { nod: -9 }, hat: { kind: 'wusha' },
    dress: { cut: 'robe', colour: '#2f5273', pattern: 'clouds', badge: await badge('egret', '#7a2b24'), belt: '#e2d6b4' },
    hands: [{ at: [0.2, 0.6, 0.06], grip: 'hold', way: [0.8, 0.1, -0.5], palm: [0, 0, -1] }, { at: [0.34, 0.9, -0.1], grip: 'flat', way: [0.8, 0.6, 0], palm: [0, 0.6, 0.8] }],
  }, chance)
  const [x, y, z] = herald.left
  tube(world, [[x, y - 0.16, z], [x - 0.05, y + 0.36, z]], 0.022, plain('#efe4c8'), { sides: 8 })
  return compose(world, sky)
}

/** the imperial way, of paler stone */
function way(spot) {
  // Nothing is returned, so the paler stone has to come from blend changing spot.colour itself.
  // The strip is 5.2 wide and ends short of the guards at 4.4 on either side.
  if (Math.abs(spot.x) < 2.6) blend(spot.colour, [246, 232, 206], 0.55)
}
