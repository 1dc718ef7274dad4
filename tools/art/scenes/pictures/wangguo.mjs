// 城破: the gate tower burns. She runs and pulls her son along; he is the only one who looks round.
import { noise } from '../../ink/noise.mjs'
import { ease } from '../../ink/numbers.mjs'
import { seeded } from '../../ink/random.mjs'
import { compose } from '../compose.mjs'
import { passer } from '../figures/folk.mjs'
import { horse } from '../figures/horse.mjs'
import { near } from '../figures/near/figure.mjs'
import { likeness } from '../figures/near/likeness.mjs'
import { light } from '../light/tones.mjs'
import { World } from '../light/world.mjs'
import { cart, sacks } from '../parts/carts.mjs'
import { hall } from '../parts/halls.mjs'
import { banner } from '../parts/insignia.mjs'
import { land } from '../parts/land.mjs'
import { bareTree } from '../parts/trees.mjs'
import { gateBlock, rampart } from '../parts/walls.mjs'
import { box, tube } from '../shapes/solids.mjs'
import { brick } from '../stuff/built.mjs'
import { plain } from '../stuff/cloth.mjs'
import { ground } from '../stuff/land.mjs'
import { Wash } from '../wash.mjs'

/**
 * Builds one picture: a crowd streaming out of a burning gate, with three fugitives close to the
 * eye. The solid things go into a world first; smoke, flames, glows and sparks are added in the
 * callback given to compose. GATE is the depth that ties the burning part together: tower, walls,
 * rubble, fires, two of the lamps and the far end of the crowd are all measured from it. The
 * crowd, the rubble and the figures draw from one seeded source, so the order of those calls is
 * part of the picture.
 */
const GATE = 78

export default async function wangguo() {
  const chance = seeded('wangguo')
  const sky = new Wash()
    .sky('#2a2230', '#b05a34', { torn: 0.95, horizon: 330 })
    .glow(420, 240, 560, '#ff9a4a', 0.7)
  // The sun's direction has a positive z, so it shines from the burning side towards us and leaves
  // the near side of things dark. The lamps further down make up for that.
  const world = new World(
    { eye: [0, 1.5, 0], lens: 1380, horizon: 306 },
    {
      from: [0.1, 0.32, 1], sun: light('#ff8a48', 0.6), sky: light('#a07a7c', 0.62), ground: light('#7d4a34', 0.3),
      air: { colour: '#9a5234', from: 70, deep: 170, most: 0.8 },
    },
  )
  // The ease holds the ground flat up to depth 6 and lets the full roughness in from 14. The three
  // near figures stand at depths 3.85 to 4.9 with y 0 and rely on that flat part.
  const rough = (x, z) => 0.3 * noise(x / 4, z / 4) * ease(6, 14, z)
  land(world, [-110, 110, 2, 200], ground('#7d5f48', { patches: [['#4f3c30', 0.4, 5]] }), rough, 2)

  const stone = { colour: '#6d625a' }
  world.put({ at: [-9, 0, GATE + 6] }, () => {
    // The arch is filled with a glowing orange in place of a dark colour, so the passage looks lit
    // by the fire behind it.
    gateBlock(world, { ...stone, wide: 30, high: 6, deep: 12, arches: [[0, 5, 5.6]], dark: '#a8421c' })
    world.put({ at: [0, 6, 0] }, () => hall(world, { bays: 5, bay: 4, deep: 9, high: 4, tiers: 2, tile: '#4a3a34', pillar: '#5a2418', lit: 1.5, dim: 0.5 }))
  })
  // The gate is 30 wide about x -9 and so spans -24 to 6; this stretch ends at its left edge and
  // the next one starts at its right.
  rampart(world, [[-120, 0, GATE + 8], [-24, 0, GATE + 6]], { ...stone, high: 4.8 })
  rampart(world, [[6, 0, GATE + 6], [24, 0, GATE + 6]], { ...stone, high: 4.8 })
  // The wall before this one stops at x 24 and this one starts at 34: the ten between them are the
  // breach.
  rampart(world, [[34, 0, GATE + 7], [120, 0, GATE + 10]], { ...stone, high: 4.8 })
  for (let i = 0; i < 60; i++) {
    // 29 is the middle of the breach, so the rubble is thickest there and spills over the broken
    // ends. Moving the breach means moving this number too.
    const x = 29 + chance.near(8)
    box(world, [x, 0, GATE + 4 + chance.near(5)], [chance.between(0.6, 1.8), chance.between(0.4, 2.2), chance.between(0.6, 1.6)], brick('#6d625a'))
  }
  world.lamp([-9, 3.4, GATE - 5], '#ff9040', 3.6, { size: 5, reach: 60 })
  // This second fire light hangs above the wall top and casts no shadow, leaving the shadows of
  // the gate fire to the low lamp in front of the arch.
  world.lamp([-9, 14, GATE - 6], '#ff7a34', 3, { size: 5, reach: 50, shadow: false })

  world.lamp([0, 5, 20], '#f0b088', 2.6, { size: 5, reach: 34, shadow: false })

  // rough gives the height under the feet, so runners stand on the same ground that land was
  // given. 'run' fills three of the five places and is picked about three times in five. The turn
  // fans out with x: before the jitter, x -10 gives 300 and x 10 gives 240. who is spread last, so
  // a caller can override the pose or the turn; without it nothing is added.
  const flee = (x, z, who) => passer(world, [x, rough(x, z), z], {
    pose: chance.pick(['run', 'run', 'burden', 'run', 'stride']), turn: 270 - x * 3 + chance.near(14), ...who,
  }, chance, { women: 0.36, tones: ['#5d4a42', '#6d5848', '#4f5560', '#7a6248', '#6a4048'] })
  for (let i = 0; i < 52; i++) {
    // Depths run from 20 to about 74.8, just short of the gate at 78. The power above 1 draws
    // people a little forward: halfway through the count the depth is about 46, not 48.
    const z = 20 + (i / 52) ** 1.1 * 56
    // The middle of the stream slides from x -1 at depth 20 towards -10 at the gate, and the
    // spread shrinks from 11.3 to about 2.5, so the crowd squeezes out of the arch and widens as
    // it comes nearer.
    flee(-9 * ease(20, GATE, z) + chance.near(1) * (2 + (GATE - z) * 0.16) - 1, z)
  }
  // what stays behind
  world.put({ at: [8.4, 0.1, 24], turn: 200, tip: -9 }, () => cart(world, () => sacks(world, chance)))
  horse(world, [-9, 0.1, 28], { gait: 'rear', turn: 200, colour: '#3c3230' }, chance)
  world.put({ at: [-3.4, 0, 8.4], tip: 24, turn: 14 }, () => banner(world, { high: 3.8, wide: 2.2, tall: 1.6, colour: '#c8341f', border: '#d9a53c', torn: 0.5, wind: 1, blow: 0.5, seed: 4 }))
  for (let i = 0; i < 16; i++) {
    // Shafts left standing in the ground: thin at the foot, thicker at the top, and leaning 0.35
    // sideways over a height of 0.85. Three sides are enough at this thickness.
    const [x, z] = [chance.near(9), chance.between(11, 30)]
    tube(world, [[x, 0, z], [x + 0.35, 0.85, z + 0.1]], [0.012, 0.03], plain('#3a2a22'), { sides: 3 })
  }
  world.put({ at: [14, 0, 34] }, () => bareTree(world, 8.5, chance, { forks: 6, colour: '#2a1f1c' }))

  // Joints and hands are given as parts of the figure's height. Her second hand at 0.5 of 1.6 is
  // 0.80 up, and the boy's raised hand at 0.72 of 1.14 is 0.82 up, so the two meet. Change a
  // height, place or turn here and the grip must be fitted again on both figures.
  near(world, [0.86, 0, 3.85], {
    face: await likeness('who runs with her son', { woman: true, build: 'strong', age: 29, mood: 'afraid', paint: 'none' }), turn: 300, height: 1.6,
    pose: { hip: [-0.03, 0.47], neck: [0.13, 0.76], hands: [[0.14, 0.5, 0.06], [0.16, 0.66, -0.08]], knees: [[0.17, 0.3], [-0.06, 0.24]], feet: [[0.2, 0.05], [-0.3, 0.1]] },
    hat: { kind: 'matron' }, head: { nod: -6 }, dress: { cut: 'jacket', colour: '#7d5a6a', collar: '#cbb89c', sash: '#4a3a3a', trousers: '#8a7a6a', folds: 1.2 },
    hands: [{ at: [0.16, 0.62, 0.05], grip: 'hold', way: [0.6, 0, -0.6], palm: [0, 0.4, -1] }, { at: [-0.2, 0.5, -0.22], grip: 'hold', way: [-0.5, -0.6, -0.3], palm: [0, -0.3, 1] }],
  }, chance)
  // The head turns 74 degrees away from the way the body runs, while his body keeps nearly the
  // same turn as his mother's, 318 against 300.
  near(world, [-0.02, 0, 4.0], {
    face: await likeness('who looks round', { build: 'round', skin: 'light', age: 6, mood: 'afraid' }), turn: 318, height: 1.14,
    pose: { hip: [-0.04, 0.47], neck: [0.03, 0.8], hands: [[0.3, 0.72, 0.1], [-0.06, 0.56]], knees: [[0.17, 0.31], [-0.08, 0.24]], feet: [[0.2, 0.05], [-0.3, 0.1]] },
    hat: { kind: 'child' }, head: { look: -74, nod: -6 }, dress: { cut: 'jacket', colour: '#b5503a', collar: '#e0d2b4', sash: '#d9a53c', trousers: '#5a6a6a' }, hands: [{ grip: 'hold', way: [0.8, 0.4, 0], palm: [0, -1, 0] }, { grip: 'rest' }],
  }, chance)
  near(world, [-0.95, 0, 4.9], {
    face: await likeness('who has thrown away his spear', { build: 'plain', skin: 'tan', beard: 'stubble', age: 26, mood: 'sorrowful', marks: ['scar brow'] }), turn: 262, height: 1.68, pose: 'walk',
    hat: { kind: 'helmet', plume: '', guard: false, colour: '#5c5a5c' }, head: { nod: 16 }, dress: { cut: 'coat', colour: '#6a2a22', collar: '#241d1a', sash: '#3a2c26' },
    hands: [{ at: [0.13, 0.62, 0.0], grip: 'rest', way: [0.3, 0, -0.9] }, { at: [0.08, 0.68, 0.1], grip: 'flat', way: [0.1, 0.2, 0.9], palm: [-1, 0, 0] }],
  }, chance)
  // A weak, short lamp between the eye and the near figures brings out faces that the fire behind
  // them would leave dark. It casts no shadow, so it does not give itself away on the ground.
  world.lamp([-0.6, 2, 1.5], '#f0a070', 1.1, { size: 1.6, reach: 7, shadow: false })
  return compose(world, sky, (airs) => {
    airs.smoke([-7, 16, GATE + 8], 60, 20, 54, { colour: '#231b1c', bright: '#6a4034', lit: '#e0742f', wind: 0.5, thick: 0.95, seed: 3 })
    airs.smoke([-48, 5, GATE + 24], 52, 9, 34, { colour: '#2c2122', bright: '#7a4a38', lit: '#d0642c', wind: 0.4, thick: 0.9, seed: 7 })
    airs.smoke([52, 4, GATE + 30], 48, 8, 34, { colour: '#2c2122', bright: '#7a4a38', lit: '#d0642c', wind: 0.45, thick: 0.9, seed: 11 })
    // Here x is measured across the gate and x - 9 turns it into a world place: 9.4 becomes 0.4.
    // The lowest flames start at 6.4, just above the wall top at 6, and the places serve as seeds
    // so that the fires differ.
    for (const [x, y, high, wide] of [
      [-9.5, 6.4, 10, 6], [-3, 10.5, 10, 6], [2.5, 8.5, 12, 7], [9.4, 6.6, 10, 6], [0, 15, 8, 6],
    ]) airs.flame([x - 9, y, GATE - 1], high, wide, { wind: 0.3, seed: x + 9 })
    // Two more fires in the town, each four nearer than the smoke column with the same x; move a
    // fire and its smoke together.
    for (const [x, z] of [[-48, GATE + 20], [52, GATE + 26]]) airs.flame([x, 3, z], 10, 9, { wind: 0.3, seed: x }).glow([x, 6, z], 26, '#ff7a30', 0.5)
    airs.glow([-9, 11, GATE], 22, '#ff8a3a', 0.5).glow([-9, 2, GATE], 8, '#ffa050', 0.4)
    // The sparks draw from chance after the last figure has been made, so their count can change
    // without disturbing the crowd.
    airs.fall(chance, { count: 210, colour: '#ffb060', size: 1, alpha: 0.5 })
  }, { edge: 0.36 })
}
