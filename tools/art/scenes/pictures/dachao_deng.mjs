// 灯朝: it is not yet day. Before he goes in, an old minister holds his lantern to the dispatch that came in the night.
import { ease } from '../../ink/numbers.mjs'
import { seeded } from '../../ink/random.mjs'
import { compose } from '../compose.mjs'
import { near } from '../figures/near/figure.mjs'
import { badge, likeness } from '../figures/near/likeness.mjs'
import { person } from '../figures/person.mjs'
import { light } from '../light/tones.mjs'
import { World } from '../light/world.mjs'
import { hall, terrace } from '../parts/halls.mjs'
import { lantern } from '../parts/lamps.mjs'
import { land } from '../parts/land.mjs'
import { tube } from '../shapes/solids.mjs'
import { plain } from '../stuff/cloth.mjs'
import { script } from '../stuff/paper.mjs'
import { paving } from '../stuff/land.mjs'
import { Wash } from '../wash.mjs'

/**
 * Paints a night sky with stars, then sets a far lit hall, a slanting line of officials, and two
 * near figures by one lantern. Each lantern is made in up to three steps that must agree: the
 * solid thing, a lamp that lights what is around it, and a glow laid on in compose. The positions
 * are therefore kept in lamps and foot and used again, and the figures must come first because the
 * lanterns hang from their hands.
 */
export default async function dachaoByLantern() {
  const chance = seeded('dachao_deng')
  const sky = new Wash().sky('#0c1730', '#31456a', { torn: 0.3, horizon: 330 }).glow(900, 320, 520, '#c98a70', 0.4)
  for (let i = 0; i < 150; i++) {
    // The fourth power keeps most stars faint: a draw of 0.5 gives 0.0625 and a radius of about
    // 0.69, while a draw near 1 gives almost 2. The ease lets them fade out towards y 210, where
    // the sky nears the horizon.
    const [x, y, bright] = [chance.between(0, 1199), chance.between(0, 210), chance.next() ** 4]
    sky.disc(x, y, 0.6 + bright * 1.4, '#fff2d8', (0.4 + bright * 0.5) * ease(210, 90, y))
  }
  const world = new World(
    { eye: [0, 1.5, 0], lens: 1420, horizon: 296 },
    {
      from: [0.5, 0.4, 0.7], sun: light('#8fa4d8', 0.16), sky: light('#5d78b4', 0.3), ground: light('#3f4a6a', 0.16),
      air: { colour: '#2b3a5c', from: 50, deep: 220, most: 0.5 },
    },
  )
  land(world, [-120, 120, 2, 240], paving('#80808a', { wet: 0.25 }), undefined, 2)
  world.put({ at: [30, 0, 190] }, () => {
    const floor = terrace(world, { wide: 74, deep: 30, high: 2.2, stairs: 11 })
    // The hall stands on the height that terrace gives back, and being nested it is measured from
    // the terrace's own place, not from the eye.
    world.put({ at: [0, floor, 3] }, () => hall(world, { bays: 9, bay: 4.5, deep: 15, high: 5.6, tiers: 2, lit: 2, dim: 0.2 }))
  })
  const lamps = []
  for (let i = 0; i < 20; i++) {
    const z = 12 + i * 4.4 + chance.near(0.9)
    const x = 3.4 + i * 0.9 + (i % 2) * 2.2 + chance.near(0.5)
    const man = person(world, [x, 0, z], { pose: i % 2 ? 'walk' : 'guard', turn: 62, dress: 'robe', colour: i % 3 ? '#a8301f' : '#33587a', badge: true, head: 'wusha' }, chance)
    // Men with an odd number walk without a light, so ten of the twenty carry lanterns and lamps
    // holds ten places.
    if (i % 2) continue
    const at = [man.right[0] - 0.1, man.right[1] - 0.5, man.right[2] - 0.2]
    world.put({ at }, () => lantern(world, { size: 0.5, colour: '#ee7a30', glow: 1.4 }))
    lamps.push(at)
  }
  for (const at of lamps) world.lamp([at[0], at[1] + 0.3, at[2] - 0.3], '#ff9a4a', 1.5, { size: 1.2, reach: 8, shadow: false })

  const crane = await badge('crane')
  const reader = near(world, [-1.05, 0, 4.3], {
    face: await likeness('the old minister', { build: 'gaunt', skin: 'tan', beard: 'sage', age: 68, mood: 'worried', marks: [] }), turn: 318, head: { nod: 16, look: 8 },
    hat: { kind: 'wusha' }, dress: { cut: 'robe', colour: '#982d23', pattern: 'clouds', badge: crane, belt: '#e2d6b4' },
    hands: [{ at: [0.2, 0.71, 0.1], grip: 'pinch', way: [0.7, 0.5, 0.2], palm: [0, 0, -1] }, { at: [0.22, 0.69, -0.14], grip: 'pinch', way: [0.7, 0.5, -0.1], palm: [0, 0, 1] }],
  }, chance)
  // s runs from the right hand to the left and t down the sheet. The top edge lies 0.1 above the
  // hands and the bottom 0.2 below them, and the sine puts a slight wave in the paper's depth.
  const sheet = (s, t) => [0, 1, 2].map((k) => reader.right[k] + (reader.left[k] - reader.right[k]) * s + [0.02, 0.1, 0.02][k] - [0.03, 0.3, 0][k] * t + (k === 2 ? 0.02 * Math.sin(s * 9) : 0))
  // The sheet's points already come from the reader's hands in the scene, so the placing is left
  // empty.
  world.put({}, () => world.bent(12, 6, sheet, script('#fff2d2', { soft: 0.8 }), { mark: (s, t) => [s * 0.34, t * 0.3] }))

  // a young man beside him holds the light
  const page = near(world, [0.2, 0, 4.7], {
    face: await likeness('the page with the lantern', { build: 'round', skin: 'light', beard: 'none', age: 19, mood: 'afraid', marks: [] }), turn: 205, height: 1.6, head: { nod: 4 },
    hat: { kind: 'servant' }, dress: { cut: 'robe', colour: '#3c5a52', collar: '#1d2a2a' },
    hands: [false, { at: [0.27, 0.97, -0.04], grip: 'hold', way: [0.9, 0.3, 0.2], palm: [0, 0, 1] }],
  }, chance)
  const [x, y, z] = page.right
  // The same x and z as the far end of the stick below, so the lantern hangs straight down from
  // it. Move one and the other must follow.
  const foot = [x - 0.12, y - 0.4, z - 0.02]
  tube(world, [[x + 0.12, y - 0.02, z], [x - 0.12, y + 0.04, z - 0.02]], 0.011, plain('#4a3322', { noShadow: true }))
  world.put({ at: foot }, () => lantern(world, { size: 0.36, colour: '#f08a3a', glow: 1.7, hang: 0.02, sides: 24 }))
  world.lamp([foot[0], foot[1] + 0.18, foot[2] - 0.12], '#ffb062', 1.9, { size: 0.8, reach: 7 })
  // A weaker light without shadows, higher and nearer the eye, softens the dark sides that the
  // lantern's own lamp leaves.
  world.lamp([foot[0], foot[1] + 0.7, foot[2] - 1], '#ff9c50', 0.75, { size: 1.1, reach: 6, shadow: false })
  return compose(world, sky, (airs) => {
    airs.glow([foot[0], foot[1] + 0.22, foot[2]], 0.75, '#ff9a3c', 0.5)
    for (const at of lamps) airs.glow([at[0], at[1] + 0.25, at[2]], 1.2, '#ff9a3c', 0.5)
    airs.glow([30, 6, 180], 20, '#ffb04e', 0.3)
  }, { edge: 0.3 })
}
