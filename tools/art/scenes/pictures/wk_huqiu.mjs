// 虎丘塔告竣: full moon of the eighth month. On the flat rock one voice sings, and a thousand people keep still.
import { noise } from '../../ink/noise.mjs'
import { ease } from '../../ink/numbers.mjs'
import { seeded } from '../../ink/random.mjs'
import { compose } from '../compose.mjs'
import { near } from '../figures/near/figure.mjs'
import { likeness } from '../figures/near/likeness.mjs'
import { person } from '../figures/person.mjs'
import { light } from '../light/tones.mjs'
import { World } from '../light/world.mjs'
import { lantern } from '../parts/lamps.mjs'
import { land } from '../parts/land.mjs'
import { pagoda } from '../parts/pagodas.mjs'
import { leafyTree, pine } from '../parts/trees.mjs'
import { tube } from '../shapes/solids.mjs'
import { brick } from '../stuff/built.mjs'
import { blend, plain } from '../stuff/cloth.mjs'
import { ground } from '../stuff/land.mjs'
import { Wash } from '../wash.mjs'

/**
 * Sets a singer and a piper on flat rock before a seated crowd, with a leaning pagoda and a large
 * moon behind. The height function hill seats tower, trees and listeners on the ground, while the
 * two near figures stand at height 0, where the land is still level. Lanterns hung among the crowd
 * are gathered in the list lamps, which is read twice afterwards, for light in the world and for
 * halos in compose. Fan and pipe are built from the hand positions that near returns, so they have
 * to follow their figures.
 */
export default async function huqiu() {
  const chance = seeded('wk_huqiu')
  const sky = new Wash()
    .sky('#16264a', '#5f7fa6', { torn: 0.4, horizon: 330 })
    .glow(392, 232, 420, '#c9dcf4', 0.65)
    .disc(392, 232, 128, '#fbf4dc', 0.97)
  // The light comes from the left, the side on which the moon is painted.
  const world = new World(
    { eye: [0, 1.5, 0], lens: 1320, horizon: 318 },
    {
      from: [-0.5, 0.62, -0.3], sun: light('#b9d0f4', 0.62), sky: light('#7f9ac8', 0.46), ground: light('#6a7a98', 0.2),
      air: { colour: '#6a86ac', from: 60, deep: 260, most: 0.75 },
    },
  )
  // Both terms are held back near the eye, the noise until about z 20 and the rise until about z
  // 26, so the rock in front stays level.
  const hill = (x, z) => 1.6 * ease(26, 60, z) * ease(90, 10, Math.abs(x - 9)) + 0.3 * noise(x / 5, z / 5) * ease(20, 40, z)
  // Recolours the land's paint spot in place: nearer than z 32 the green gives way to rock grey.
  const rock = (spot) => { if (spot.z < 32) blend(spot.colour, [172, 170, 164], 0.85) }
  land(world, [-100, 100, 2, 150], ground('#6d7d5c', { rough: 0.9, patches: [['#566a50', 0.5, 5]], more: rock }), hill, 1.2)

  // the tower leans, and has leant for six hundred years
  world.put({ at: [20, hill(20, 92) - 0.7, 92], tip: 4.6 }, () => pagoda(world, {
    storeys: 7, radius: 3.9, high: 1.36, shrink: 0.925, wall: brick('#b9a288'), spire: 0.6, band: '#a3907a', lit: 1,
  }))
  for (let i = 0; i < 64; i++) {
    // The ratio x / z fixes the column in which a thing appears. The tower, at 20 / 92, stands
    // near 0.217, so trees within 0.1 of that are dropped, at whatever distance they stand.
    const [x, z] = [chance.near(62), chance.between(48, 100)]
    // nothing stands before the tower or the moon
    if (Math.abs(x / z - 0.218) < 0.1 || Math.abs(x / z + 0.205) < 0.09) continue
    world.put({ at: [x, hill(x, z) - 0.1, z] }, () => (i % 3 ? leafyTree(world, 7, chance, { forks: 3, leaves: 40, size: 0.46, greens: ['#4a6650', '#5b7a5c', '#3b5546'] }) : pine(world, 7.6, chance, { pads: 7 })))
  }

  // a thousand people, and not one of them coughs
  const tones = ['#5d7a96', '#8a7f86', '#a37a6c', '#6d8a80', '#b5a684', '#7d7096']
  const lamps = []
  // Every lantern must be hung through here, because a lantern missing from the list would get no
  // light and no halo below.
  const hang = (at, size = 0.5) => { world.put({ at }, () => lantern(world, { size, colour: '#e8742e', glow: 1.15 })); lamps.push(at) }
  for (let i = 0; i < 170; i++) {
    // Ten rows of seventeen, shaken a little so the grid does not show. Before the shake, i 40 is
    // column 6 of row 2, at x -2.5 and z 20.2.
    const [x, z] = [-13 + (i % 17) * 1.75 + chance.near(0.5), 15 + Math.floor(i / 17) * 2.6 + chance.near(0.8)]
    const woman = chance.chance(0.3)
    person(world, [x, hill(x, z), z], {
      pose: chance.pick(['kneel', 'kneel', 'squat', 'squat', 'stand']), turn: 270 + chance.near(24), dress: woman ? 'gown' : 'robe', colour: chance.pick(tones), under: '#cfc6bc', head: woman ? 'lady' : chance.pick(['scholar', 'bun', 'scholar']),
    }, chance)
    // Of the 170 listeners this picks nine, from i 7 to i 159. Since 19 is not a multiple of the
    // row length, the lanterns do not line up in columns.
    if (i % 19 === 7) hang([x + 0.9, hill(x, z), z - 0.5])
  }

  const singer = near(world, [-0.62, 0, 3.15], {
    face: await likeness('the singer', { woman: true, build: 'swan', age: 23, mood: 'dreamy', paint: 'rose' }), turn: 322, height: 1.64, pose: 'attend',
    hat: { kind: 'lady', flower: '#f3ead6' }, head: { nod: -10, look: 14 }, dress: { cut: 'gown', colour: '#c8503e', pattern: 'lotus', strength: 0.35, collar: '#f3ead6', skirt: '#e9dcc0', sash: '#3d6a86' },
    hands: [{ at: [0.17, 0.66, 0.06], grip: 'rest', way: [0.4, 0.3, -0.7] }, { at: [0.3, 0.82, -0.12], grip: 'hold', way: [0.7, 0.4, 0.3], palm: [0, -0.4, 1] }],
  }, chance)
  // her folded fan beats the time
  const [fx, fy, fz] = singer.right
  // The fan runs through the hand, from just behind it to a point above, and widens from 0.009 to
  // 0.023 like folded ribs.
  tube(world, [[fx - 0.07, fy - 0.05, fz + 0.01], [fx + 0.24, fy + 0.19, fz - 0.03]], (t) => 0.009 + 0.014 * t, plain('#e9dfc6'), { sides: 8 })
  const piper = near(world, [2.5, 0, 6.8], {
    face: await likeness('who plays for her', { build: 'heart', skin: 'fair', beard: 'wisps', age: 30, mood: 'calm', marks: [] }), turn: 214, height: 1.68, pose: 'attend',
    hat: { kind: 'scholar' }, head: { nod: 10, look: -6 }, dress: { cut: 'robe', colour: '#4f7a92', pattern: 'bamboo', collar: '#22333e' },
    hands: [{ at: [0.17, 0.79, -0.03], grip: 'pinch', way: [0.5, 0.5, -0.6], palm: [-0.5, 0.5, -0.5] }, { at: [0.2, 0.77, -0.16], grip: 'pinch', way: [0.6, 0.5, 0.3], palm: [-0.6, 0.5, 0.4] }],
  }, chance)
  const [ax, ay, az] = piper.left
  const [bx, by, bz] = piper.right
  // The pipe lies on the line through both hands, carried 0.7 of their distance past the left and
  // 1.3 past the right. It is therefore three times as long as the hands are apart, and stays in
  // the fingers in any pose.
  tube(world, [[ax + (ax - bx) * 0.7, ay + (ay - by) * 0.7 + 0.02, az + (az - bz) * 0.7], [bx + (bx - ax) * 1.3, by + (by - ay) * 1.3 + 0.02, bz + (bz - az) * 1.3]], 0.012, plain('#d9bf82'), { sides: 8 })
  world.lamp([0.1, 1.5, 2.3], '#ffb46a', 1.2, { size: 1, reach: 7, shadow: false })
  // Each light sits a little above its lantern and nearer the eye, so it falls on the sides of the
  // listeners that we see.
  for (const at of lamps) world.lamp([at[0], at[1] + 0.4, at[2] - 0.45], '#ffa04c', 1.8, { size: 1.2, reach: 8, shadow: false })
  return compose(world, sky, (airs) => {
    airs.mist(318, 22, 44, '#9ab2d2', 0.45, 3)
    for (const at of lamps) airs.glow([at[0], at[1] + 0.25, at[2]], 1.3, '#ff9a44', 0.5)
  }, { edge: 0.28 })
}
