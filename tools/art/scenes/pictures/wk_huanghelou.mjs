// 黄鹤楼告竣: he has sold the poem about the yellow crane by the riverside for years, five coppers. Now there is a tower to it, and it costs ten.
import { noise } from '../../ink/noise.mjs'
import { ease } from '../../ink/numbers.mjs'
import { seeded } from '../../ink/random.mjs'
import { compose } from '../compose.mjs'
import { near } from '../figures/near/figure.mjs'
import { likeness } from '../figures/near/likeness.mjs'
import { light } from '../light/tones.mjs'
import { World } from '../light/world.mjs'
import { grainBoat } from '../parts/boats.mjs'
import { land } from '../parts/land.mjs'
import { grass } from '../parts/plants.mjs'
import { tower } from '../parts/towers.mjs'
import { leafyTree, pine } from '../parts/trees.mjs'
import { rampart } from '../parts/walls.mjs'
import { box, tube } from '../shapes/solids.mjs'
import { marble } from '../stuff/built.mjs'
import { plain } from '../stuff/cloth.mjs'
import { ground, water } from '../stuff/land.mjs'
import { script } from '../stuff/paper.mjs'
import { Wash } from '../wash.mjs'

/**
 * Builds a riverside landing with a tower on a cliff across the water. Two height functions, bank
 * and cliff, shape the ground and are asked again when grass and trees are set on it, so planting
 * follows any change of shape. The near figures come after the landscape, and the sheet in the
 * seller's hand is placed from the hand position that near returns. One seeded stream runs through
 * grass, trees and figures, so the order of these steps is part of the picture. Last, compose lays
 * the world over the sky and adds mist.
 */
export default async function huanghelou() {
  const chance = seeded('wk_huanghelou')
  const sky = new Wash()
    .sky('#7fa9bc', '#fbd08a', { torn: 0.5, horizon: 330 })
    .glow(860, 260, 560, '#ffdf94', 0.9)
    .range({ foot: 318, height: 60, breadth: 460, seed: 61, ink: '#8fa9b0', mineral: '#8fb3ac', fade: 50, rough: 0.3, strength: 0.5 })
  // The horizon at 318 equals the foot of the painted range in the sky, so the hills rise from the
  // far edge of the water; move both together.
  const world = new World(
    { eye: [0, 1.6, 0], lens: 1280, horizon: 318 },
    {
      from: [0.74, 0.46, -0.34], sun: light('#ffd486', 1.25), sky: light('#bccfd2', 0.56), ground: light('#b9b078', 0.34),
      air: { colour: '#f8dca4', from: 70, deep: 460, most: 0.85 },
    },
  )
  // The river lies flat at height 0, and the bank, the cliff's base level and the boats are all
  // measured against that.
  land(world, [-260, 420, 12, 900], water('#8fb5ac', { light: '#fff2cc', calm: 0.78, swell: 1.2 }), () => 0, 4)
  // the landing, where everybody passes who comes to see it
  const bank = (x, z) => 0.1 * noise(x / 3, z / 3) - 2 * ease(8.5, 12.5, z + 0.7 * Math.sin(x) + Math.max(0, x - 1) * 0.5)
  // This ground reaches z 16 while the water begins at z 12. The bank drops by 2 between about 8.5
  // and 12.5, so it slips under the surface and the shoreline forms where the two cross. Right of
  // x 1 the shore comes closer: at x 5 by 2 units.
  land(world, [-30, 30, 2, 16], ground('#b5ac74', { rough: 0.6, patches: [['#8fa058', 0.5, 3]] }), bank, 0.6)
  grass(world, chance, { count: 700, area: [-12, 8, 5.5, 10], height: bank, colours: ['#98a856', '#b9b86a', '#7d954c'], size: 0.3, wide: 0.05, where: (x, z) => bank(x, z) > -0.1 })

  // the cliff and the tower on it
  const [cx, cz] = [-9, 108]
  // Distances in x count only 0.7, which makes the hill broader than it is deep, and the noise
  // makes its edge ragged. The second term lifts the land behind and to the left. The final -0.5
  // puts ground beyond the hill below the water at 0, so it does not show as a flat shelf.
  const cliff = (x, z) => 4 * ease(46, 24, Math.hypot((x - cx) * 0.7, z - cz) + 6 * (noise(x / 9, z / 9) - 0.5)) + 3 * ease(10, -60, x) * ease(108, 140, z) - 0.5
  land(world, [-260, 70, 66, 240], ground('#a39a72', { rough: 1, patches: [['#7d9058', 0.6, 6]] }), cliff, 2.4)
  rampart(world, [[-150, 4, 124], [-48, 4.4, 118], [8, 4.4, 114], [28, 3, 124]], { high: 3.6, thick: 2.4, colour: '#a39c8a', merlon: 2.2 })
  world.put({ at: [cx, 2.6, cz - 4], turn: -12 }, () => box(world, [0, 0, 0], [21, 1.8, 19], marble('#d8cdb2')))
  // Height 4.4 is the top of the marble base, 2.6 + 1.8, and the turn matches it. At size 0.84 the
  // 17 by 15 plan shrinks to about 14.3 by 12.6, which leaves a walkway on the 21 by 19 base.
  world.put({ at: [cx, 4.4, cz - 4], turn: -12, size: 0.84 }, () => tower(world, {
    storeys: 3, wide: 17, deep: 15, high: 4.6, step: 2.4, eaves: 3, lift: 2, tile: '#d9962c', trim: '#a8641c', rise: 7, walk: true, gables: 6, board: 2.6,
  }))
  for (let i = 0; i < 36; i++) {
    const [x, z] = [cx + chance.near(120), cz - 12 + chance.near(20)]
    // Keeps trees away from the tower and off ground that is low or under water. A skipped try has
    // still used its two position draws.
    if (Math.abs(x - cx) < 17 || cliff(x, z) < 1) continue
    // Sunk by 0.2 so that no gap opens under a trunk on sloping ground.
    world.put({ at: [x, cliff(x, z) - 0.2, z] }, () => (i % 2 ? pine(world, 9, chance, { pads: 7 }) : leafyTree(world, 8, chance, { forks: 3, leaves: 34, size: 0.6 })))
  }

  for (const [x, z, turn] of [[17, 44, 170], [44, 110, 10], [66, 190, 15]]) world.put({ at: [x, 0, z], turn }, () => grainBoat(world, { long: 13, sails: 0.9 }))

  // his sheets hang on a cord between two canes
  const [left, right] = [[-2.5, 1.78, 4.6], [-0.1, 1.74, 5]]
  for (const [x, y, z] of [left, right]) tube(world, [[x, 0, z], [x + 0.02, y + 0.16, z]], 0.022, plain('#a5814e'), { sides: 8 })
  // A straight line between the cane points, less a sag of 0.07 at the middle: t 0.5 gives about
  // (-1.3, 1.69, 4.8). The cord and the sheets both use it, so the paper stays on the string.
  const cord = (t) => [left[0] + (right[0] - left[0]) * t, left[1] + (right[1] - left[1]) * t - 0.07 * Math.sin(t * 3.14), left[2] + (right[2] - left[2]) * t]
  tube(world, Array.from({ length: 13 }, (_, i) => cord(i / 12)), 0.005, plain('#5a4230'), { sides: 4, soft: false })
  // Each sheet takes 0.17 of the cord, so the first covers 0.06 to 0.23 and the next starts at
  // 0.3. The mark sizes are close to the real ones, which keeps the writing unstretched, and i * 3
  // shifts each sheet to another stretch of it.
  for (const [i, t] of [0.06, 0.3, 0.54, 0.78].entries()) world.put({}, () => world.bent(8, 10, (s, v) => {
    const [x, y, z] = cord(t + s * 0.17)
    return [x + 0.05 * v * v, y - v * (0.82 + 0.05 * (i % 2)), z - 0.06 * Math.sin(v * 2.4 + i) * v]
  }, script(['#f8f0da', '#f2dcae', '#f8f0da', '#eec9a8'][i], { size: 0.052, seed: i * 5, lines: '#d9c69a' }), { mark: (s, v) => [s * 0.4 + i * 3, v * 0.84] }))

  const seller = near(world, [0.5, 0, 3.95], {
    face: await likeness('who sells the poem', { build: 'lean', skin: 'tan', beard: 'goat', age: 54, mood: 'sly', marks: [] }), turn: 306, height: 1.66,
    hat: { kind: 'scholar' }, head: { look: 14 }, dress: { cut: 'robe', colour: '#8a7f5c', pattern: 'homespun', collar: '#3a3630', sash: '#4d5a50' },
    hands: [{ at: [0.27, 0.76, 0.06], grip: 'point', way: [0.1, 1, 0.1], palm: [1, 0, 0.2] }, { at: [0.17, 0.6, -0.06], grip: 'pinch', way: [0.7, 0.2, 0.6], palm: [0, 0, 1] }],
  }, chance)
  const [hx, hy, hz] = seller.right
  // Hung from the hand just found, its top edge 0.03 above it, so the sheet follows if the
  // seller's pose changes.
  world.put({}, () => world.bent(6, 8, (s, v) => [hx - 0.2 + s * 0.25, hy + 0.03 - v * 0.42, hz - 0.03 - 0.03 * Math.sin(v * 3)], script('#f8f0da', { size: 0.04, seed: 9, lines: '#d9c69a' }), { mark: (s, v) => [s * 0.25, v * 0.42] }))
  near(world, [1.72, 0, 4.15], {
    face: await likeness('who finds it dear', { build: 'stout', skin: 'ruddy', beard: 'lip', age: 44, mood: 'bitter', marks: [] }), turn: 206, height: 1.62,
    hat: { kind: 'melon' }, head: { look: 10 }, dress: { cut: 'robe', colour: '#7a2f3c', pattern: 'coins', strength: 0.45, thread: '#e0b45a', collar: '#1f1a1c' },
    hands: [{ at: [0.15, 0.52, 0.12], grip: 'hold', way: [0.7, -0.2, -0.4], palm: [0, -0.4, -1] }, { at: [0.27, 0.66, -0.07], grip: 'cup', way: [0.9, 0.2, 0.1], palm: [0, 1, 0] }],
  }, chance)

  // yellow cranes, necks stretched out
  for (const [x, y, z, size, beat] of [[9, 17.2, 86, 4.6, 0.5], [15.5, 20, 90, 4, 0.75], [22, 17.6, 94, 4.4, 0.3], [29, 20.6, 98, 3.6, 0.6]]) {
    // In its own units the bird runs from feet at -0.74 to beak at 0.76, so size 4 makes it 6
    // long.
    world.put({ at: [x, y, z], size }, () => crane(world, beat))
  }
  return compose(world, sky, (airs) => airs.mist(316, 12, 130, '#fbeecb', 0.6, 5), { edge: 0.14 })
}

/** In flight to the right, about one long; `beat`: how high its wings are. */
function crane(world, beat) {
  const [gold, pale, dark] = [plain('#e8a838'), plain('#fff3d0'), plain('#3c3230')]
  // The sine swells the body from 0.015 at the ends to 0.09 in the middle. Neck and legs start
  // inside it, so no joint shows.
  tube(world, [[-0.34, 0, 0], [0, 0.02, 0], [0.28, 0.03, 0]], (t) => 0.015 + 0.075 * Math.sin(t * Math.PI), gold, { sides: 8 })
  tube(world, [[0.24, 0.03, 0], [0.44, 0.09, 0], [0.62, 0.08, 0]], 0.022, gold, { sides: 5 })
  tube(world, [[0.6, 0.08, 0], [0.76, 0.06, 0]], [0.026, 0.004], dark, { sides: 5 })
  tube(world, [[-0.3, 0, 0], [-0.74, -0.04, 0]], 0.012, dark, { sides: 4 })
  for (const side of [1, -1]) {
    // Side 1 is the farther wing: it is shifted by 0.1 and beats at 0.8 strength, so the near wing
    // does not cover it exactly. With beat 0.5 the near tip, out 1.02, rises to about 0.49 and the
    // far one to 0.40.
    const at = (x, out) => [x + (side > 0 ? 0.1 : 0), 0.04 + out * (side > 0 ? beat * 0.8 : beat) * (1.5 - out * 0.6), side * out * 0.6]
    world.flat([at(0.18, 0), at(0.16, 0.45), at(-0.04, 0.78), at(-0.24, 0.7), at(-0.2, 0)], pale)
    // The dark tip reuses two corners of the pale wing, so the pieces meet without a gap.
    world.flat([at(-0.04, 0.78), at(-0.3, 1.02), at(-0.34, 0.74), at(-0.24, 0.7)], dark)
  }
}
