// 誓师: first light on the camp. The general lifts his bowl to the flag, and ten thousand lift theirs.
import { seeded } from '../../ink/random.mjs'
import { compose } from '../compose.mjs'
import { near } from '../figures/near/figure.mjs'
import { likeness } from '../figures/near/likeness.mjs'
import { person } from '../figures/person.mjs'
import { light } from '../light/tones.mjs'
import { World } from '../light/world.mjs'
import { tent } from '../parts/camps.mjs'
import { banner } from '../parts/insignia.mjs'
import { land } from '../parts/land.mjs'
import { box, tube, turned } from '../shapes/solids.mjs'
import { brick, marble } from '../stuff/built.mjs'
import { plain } from '../stuff/cloth.mjs'
import { ground } from '../stuff/land.mjs'
import { Wash } from '../wash.mjs'

/**
 * The eye, the railing, the flag and the general are all measured from it, while the army and the
 * tents stand on the ground at 0.
 */
const HIGH = 1.9 // the platform

/**
 * Tents, ranks, railing and general are built from far to near. Each man is made before his bowl,
 * and the general before his bowl and sword, since these hang on the hands that come back.
 */
export default async function shishi() {
  const chance = seeded('shishi')
  const sky = new Wash()
    .sky('#6a87a0', '#f6d6ac', { torn: 0.45, horizon: 300 })
    .glow(330, 250, 460, '#ffe0a4', 0.8)
    .range({ foot: 306, height: 90, breadth: 380, seed: 17, ink: '#7f95a0', mineral: '#8fa8a4', fade: 70, rough: 0.4, strength: 0.55 })
  const world = new World(
    { eye: [0, HIGH + 1.6, 0], lens: 1320, horizon: 286 },
    {
      from: [-0.7, 0.46, -0.42], sun: light('#ffdba4', 1.15), sky: light('#b4c6d6', 0.56), ground: light('#b5a888', 0.3),
      air: { colour: '#ecdabc', from: 40, deep: 120, most: 0.8 },
    },
  )
  // The undefined leaves out the function for heights, so that the last value can be given. Tents
  // and men are all put at height 0 to match.
  land(world, [-90, 90, 6, 220], ground('#a8a066', { rough: 0.5, patches: [['#8b9658', 0.5, 5], ['#c9ae80', 0.5, 7]] }), undefined, 2)
  for (let i = 0; i < 22; i++) world.put({ at: [-60 + i * 5.8, 0, 96 + (i % 3) * 6], turn: chance.near(10) }, () => tent(world, {}))
  // the ranks, seen from the platform: block after block, and every arm is up
  for (let block = 0; block < 10; block++) {
    // Five blocks side by side and two deep. Block 7 is the third of the second row, so x0 is -0.2
    // and z0 is 39.
    const [x0, z0] = [-21 + (block % 5) * 10.4, 20 + Math.floor(block / 5) * 19]
    const colour = ['#8a3a2a', '#5d6a74', '#8a3a2a', '#a57a34', '#5d6a74'][block % 5]
    for (let i = 0; i < 36; i++) {
      // Six by six. A block is 6.75 wide and 11 deep, so about 3.6 stays open beside it and 8
      // behind it, and its banner stands in the open lane.
      const at = [x0 + (i % 6) * 1.35 + chance.near(0.12), 0, z0 + Math.floor(i / 6) * 2.2 + chance.near(0.12)]
      const man = person(world, at, { pose: 'raise', turn: 262 + chance.near(8), dress: 'coat', colour, head: 'helmet' }, chance)
      turned(world, man.right, [[0.05, 0], [0.12, 0.09]], plain('#f6f1e2'), { sides: 8 })
    }
    // The third banner is as red as the usual border, so it gets a golden one that can be seen.
    world.put({ at: [x0 - 1.6, 0, z0] }, () => banner(world, { high: 5.6, wide: 1.7, tall: 2.2, colour: ['#d9a53c', '#35688a', '#c8301c', '#e6dcc4', '#35688a'][block % 5], border: block % 5 === 2 ? '#e0ac3c' : '#c8301c', seed: block }))
  }
  // the platform's edge, the great drum, the flag
  box(world, [0, HIGH - 0.3, 6], [30, 0.3, 0.5], brick('#b5ac9a', { wide: 0.9, high: 0.32 }))
  for (let x = -7.5; x < 8; x += 1.5) box(world, [x, HIGH, 6], [0.2, 0.72, 0.2], marble('#e6dfcd'))
  box(world, [0, HIGH + 0.5, 6], [30, 0.12, 0.14], marble('#e6dfcd'))
  world.put({ at: [-3.1, HIGH, 6.8] }, () => banner(world, { high: 5, wide: 3.2, tall: 2.2, colour: '#c8301c', border: '#e0ac3c', thick: 0.05 }))

  // The first of the hands is his left, at the sword, and the second his right, raised with the
  // palm up to carry the bowl.
  const general = near(world, [0.95, HIGH, 3.8], {
    face: await likeness('the general', { build: 'prow', skin: 'ruddy', beard: 'full', age: 46, mood: 'proud', marks: [] }), turn: 214, height: 1.78, pose: 'raise',
    hat: { kind: 'helmet', colour: '#b8924c', lining: '#8a2418', plume: '#c8301c' }, head: { look: 4, nod: -8 },
    dress: { cut: 'coat', colour: '#8a2a1e', plates: '#9a9488', sash: '#d9a53c', cape: '#a5241a', folds: 0.4 }, collar: '#c8301c',
    hands: [{ at: [0.06, 0.5, 0.15], grip: 'hold', way: [0.4, -0.5, -0.1], palm: [0, 0, -1] }, { at: [0.29, 0.95, -0.06], grip: 'cup', way: [0.8, 0.3, 0.4], palm: [-0.1, 1, 0.2] }],
  }, chance)
  const [x, y, z] = general.right
  // The outline climbs the outside to 0.075, steps in over the rim and goes down inside to 0.05,
  // where it closes at radius 0. That makes a hollow bowl with a floor. The soldiers' bowls are
  // plain open cones, as they are small in the picture.
  turned(world, [x, y + 0.02, z], [[0.035, 0], [0.085, 0.06], [0.088, 0.075], [0.08, 0.075], [0.06, 0.05], [0, 0.05]], plain('#efe9da'), { sides: 24 })
  // his sword
  const [sx, sy, sz] = general.left
  tube(world, [[sx - 0.04, sy + 0.12, sz - 0.02], [sx + 0.02, sy - 0.05, sz]], 0.016, plain('#3a2018'), { sides: 8 })
  // The sheath begins at the very point where the grip ends. Both are set off from the left hand,
  // so they stay in one line when he is posed anew.
  tube(world, [[sx + 0.02, sy - 0.05, sz], [sx + 0.5, sy - 0.66, sz + 0.12]], 0.024, plain('#7a2a1c'), { sides: 10 })
  return compose(world, sky, (airs) => airs.mist(296, 22, 70, '#f8e4c2', 0.6, 5), { edge: 0.18 })
}
