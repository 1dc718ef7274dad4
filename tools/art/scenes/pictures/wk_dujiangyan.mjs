// 都江堰告竣: in winter the river bed lies dry. Deep in it they have found the iron bar; only there may they stop digging, and the foreman has dug.
import { noise } from '../../ink/noise.mjs'
import { ease } from '../../ink/numbers.mjs'
import { seeded } from '../../ink/random.mjs'
import { compose } from '../compose.mjs'
import { near } from '../figures/near/figure.mjs'
import { likeness } from '../figures/near/likeness.mjs'
import { person } from '../figures/person.mjs'
import { light } from '../light/tones.mjs'
import { World } from '../light/world.mjs'
import { hall } from '../parts/halls.mjs'
import { land } from '../parts/land.mjs'
import { leafyTree, pine } from '../parts/trees.mjs'
import { ball, tube } from '../shapes/solids.mjs'
import { blend, once, plain } from '../stuff/cloth.mjs'
import { ground, water } from '../stuff/land.mjs'
import { Wash } from '../wash.mjs'

/**
 * Builds one picture: an iron bar lowered into a dry river bed by a foreman and his helper, with
 * diggers, a dam and a wooded bank behind. Two small functions hold the lie of the land: dam gives
 * the x of the dam's line at a depth, and bed gives the height of the ground. Baskets, tripods and
 * river follow dam, and bed itself uses it; the trees, the temple and the far diggers take their
 * height from bed, so changing either function moves what depends on it. The near group stands at
 * y 0 instead. The bar's end points are repeated in the ropes and must agree.
 */
export default async function dujiangyan() {
  const chance = seeded('wk_dujiangyan')
  const sky = new Wash()
    .sky('#5b98c0', '#edf1e4', { torn: 0.5, horizon: 260 })
    .range({ foot: 262, height: 200, breadth: 300, seed: 73, ink: '#7f9dba', mineral: '#fbfdfd', fade: 170, rough: 0.45, strength: 0.95 })
    .range({ foot: 268, height: 80, breadth: 340, seed: 75, ink: '#5d8078', mineral: '#6f9a7c', fade: 60, rough: 0.5, strength: 0.85 })
  const world = new World(
    { eye: [0, 1.6, 0], lens: 1300, horizon: 262 },
    {
      from: [0.66, 0.6, -0.42], sun: light('#fff4d8', 1.12), sky: light('#b4d0e0', 0.56), ground: light('#c9c2a8', 0.38),
      air: { colour: '#d8e6e6', from: 40, deep: 170, most: 0.78 },
    },
  )
  // the dry bed falls towards us; on the left the river runs on behind its dam
  const dam = (z) => -2.2 - 0.13 * z
  // Four parts add up: a gentle rise of 0.5 between depths 12 and 40, small unevenness, a bank 9
  // high on the right that slants away with depth, and a step of 0.6 on the river side of the dam,
  // complete 1.4 beyond its line.
  const bed = (x, z) => 0.5 * ease(12, 40, z) + 0.35 * noise(x / 3, z / 4) + 9 * ease(14, 46, x - z * 0.12) + 0.6 * ease(0, -1.4, x - dam(z))
  const pebbles = (spot) => {
    // The ground is cut into cells of 0.3 by 0.36 with one stone in each: x 0.7 and z 0.5 give u
    // 2.33 and v 1.39, which is cell 2, 1.
    const [u, v] = [spot.x / 0.3, spot.z / 0.36]
    const [a, b] = [Math.floor(u), Math.floor(v)]
    // near is the smallest distance found so far and hides the imported near within this function.
    // It starts at 9 so that a real stone replaces it.
    let [near, tone] = [9, 0]
    // A stone can lie close to the border of its cell, so the eight neighbours are searched too;
    // otherwise stones would be cut off along the grid.
    for (let j = -1; j <= 1; j++) for (let i = -1; i <= 1; i++) {
      const [p, q] = [noise((a + i) * 7.3 + 0.5, (b + j) * 3.1 + 0.5), noise((a + i) * 2.9 + 9.5, (b + j) * 5.7 + 0.5)]
      // Dividing by a size taken from q makes some stones win ground from their neighbours, so
      // they are not all equally big.
      const d = Math.hypot(a + i + p - u, b + j + q - v) / (0.55 + 0.4 * q)
      if (d < near) [near, tone] = [d, p]
    }
    // Where a spot covers more ground the pattern fades: size 0.03 keeps it whole, size 0.24
    // leaves a quarter. Without this the distant stones would turn into speckle.
    const clear = Math.min(1, 0.06 / spot.size)
    // The stone's own tone decides light or grey, and how strongly: 0.9 blends the light colour at
    // 0.52, while 0.5 changes nothing.
    blend(spot.colour, tone > 0.5 ? [236, 232, 220] : [142, 146, 146], Math.abs(tone - 0.5) * 1.3 * clear)
    blend(spot.colour, [250, 246, 232], ease(0.55, 0.1, near) * 0.3 * clear)
    // Far from the nearest stone's middle lies the gap between stones, and it is darkened last so
    // that it cuts through the tones before it.
    blend(spot.colour, [84, 78, 70], ease(0.72, 1.05, near) * 0.75 * clear)
    // Grass takes over between heights 1.6 and 3, which is on the bank. It is not weakened by
    // clear, so the far slope stays green.
    blend(spot.colour, [134, 164, 98], ease(1.6, 3, spot.y) * 0.9)
  }
  land(world, [-60, 90, 2, 150], ground('#bdb6a2', { rough: 0.6, more: pebbles }), bed, 1.2)
  const flow = water('#2a8a96', { light: '#c4eee6', calm: 0.15, swell: 0.6, flow: [0.2, 1] })
  // The river starts where the step behind the dam is complete and widens from 26 at depth 8 to
  // 111 at 178. At height 1.2 it stands above the dry bed.
  world.bent(30, 60, (s, t) => { const z = 8 + t * 170; return [dam(z) - 1.4 - s * (22 + z * 0.5), 1.2, z] }, flow)
  const cage = once('cage', () => ({
    colour: '#b0a07a',
    paint(spot) {
      // Two sets of slanting lines cross, and the product is 0 along both, which draws the dark
      // weave. The brightness runs from 0.62 on the strands to 1.32 in the middle of a mesh.
      const net = Math.abs(Math.sin(spot.u * 24 + spot.v * 15)) * Math.abs(Math.sin(spot.u * 24 - spot.v * 15))
      for (let k = 0; k < 3; k++) spot.colour[k] *= 0.62 + net * 0.7
    },
  }))
  // 杩槎 and 竹笼: tripods of logs, and long bamboo baskets full of stones, hold the water back
  for (const [up, out] of [[0.36, 0], [0.36, -0.66], [0.9, -0.33], [1.36, -0.4]]) {
    // With a radius of 0.34 the two lowest baskets rest on the ground side by side, 0.66 apart;
    // the third lies in the groove between them and the fourth on top. The small sine keeps the
    // long lines from being too straight.
    tube(world, Array.from({ length: 30 }, (_, i) => [dam(7 + i * 5) + out + 0.06 * Math.sin(i * 2), up, 7 + i * 5]), 0.34, cage, { sides: 10, steps: 2 })
  }
  for (let i = 0; i < 12; i++) {
    const z = 11 + i * 6
    const top = [dam(z) - 0.4, 4.1, z]
    // The logs run on past the meeting point by 0.08 of their spread and 0.3 higher, so they cross
    // at the top as tied poles do: a foot at 1.5 ends at -0.12 on the other side.
    for (const [dx, dz] of [[1.5, -0.8], [1.5, 0.9], [-1.7, 0]]) tube(world, [[top[0] + dx, 0, z + dz], [top[0] - dx * 0.08, top[1] + 0.3, z - dz * 0.08]], 0.09, plain('#7d6248'), { sides: 8 })
  }
  for (let i = 0; i < 70; i++) {
    const z = chance.between(46, 120)
    // Adding 0.12 of the depth follows the slant of the bank in bed, so the trees stay on the
    // slope. They are then sunk 0.2 to hide their feet on uneven ground.
    const x = 26 + z * 0.12 + chance.next() * 40
    world.put({ at: [x, bed(x, z) - 0.2, z] }, () => (i % 2 ? pine(world, 8, chance, { pads: 7 }) : leafyTree(world, 7, chance, { forks: 3, leaves: 26, size: 0.6 })))
  }
  world.put({ at: [44, bed(44, 92) - 1.2, 92], turn: 18 }, () => hall(world, { bays: 5, bay: 3.4, deep: 8, high: 4, tiers: 2, shape: 'gable', tile: '#4b5a58' }))
  for (let i = 0; i < 16; i++) {
    // Five men to a row, rows 5 apart: i = 7 stands near x 5.2 and depth 22. The sixteenth is
    // alone in the last row.
    const [x, z] = [1.4 + (i % 5) * 1.9 + chance.near(0.7), 17 + Math.floor(i / 5) * 5 + chance.near(1.4)]
    person(world, [x, bed(x, z), z], { pose: chance.pick(['dig', 'dig', 'burden', 'carry', 'stand']), turn: chance.pick([0, 180, 200, 20]), colour: chance.pick(['#3f678a', '#7d6c52', '#8a5a48', '#4d7a62']), head: chance.pick(['straw', 'cloth', 'bun']) }, chance)
  }

  // 卧铁: as long as two men, black and rusty; on its ropes it goes back to where it belongs
  const iron = { colour: '#3a3c40', paint: (spot) => blend(spot.colour, [156, 98, 58], ease(0.46, 0.7, noise(spot.x * 6, spot.y * 9 + spot.z * 7)) * 0.75) }
  tube(world, [[-1.15, 0.86, 4.5], [1.05, 0.94, 4.2]], 0.1, iron, { sides: 18 })
  for (const t of [0.2, 0.8]) {
    // This walks along the bar from its left end; t 0.2 gives x -0.71, y 0.876, z 4.44. The
    // numbers repeat the tube's end points above, so the ropes come off the iron if just one place
    // is changed.
    const [x, y, z] = [-1.15 + 2.2 * t, 0.86 + 0.08 * t, 4.5 - 0.3 * t]
    // Twelve steps of 0.5236 make a full turn, and the thirteenth point closes the loop. The
    // radius of 0.112 lays a rope 0.014 thick against a bar of radius 0.1.
    for (const k of [-0.03, 0, 0.03]) tube(world, Array.from({ length: 13 }, (_, i) => [x + k, y + Math.cos(i * 0.5236) * 0.112, z + Math.sin(i * 0.5236) * 0.112]), 0.014, plain('#c9ae78'), { sides: 6, soft: false })
    // The ropes lean inwards by 0.09 on their way up to height 5.
    tube(world, [[x, y + 0.1, z], [x + (0.5 - t) * 0.3, 5, z + 0.1]], 0.018, plain('#c9ae78'), { sides: 6 })
  }
  for (let i = 0; i < 60; i++) {
    const a = chance.between(0, 6.283)
    const r = chance.between(1.5, 2.4)
    // The stones form an oval ring, wider than it is deep. As r starts at 1.5, the ground under
    // the bar stays free.
    ball(world, [0.3 + Math.cos(a) * r * 1.3, 0.22 + chance.near(0.08), 4.5 + Math.sin(a) * r * 0.6], chance.between(0.06, 0.17), plain(chance.pick(['#b9b3a4', '#a39d90', '#cbc4b2', '#8f8c84'])), { sides: 9, high: chance.between(0.05, 0.11) })
  }
  // The first hand is flat with the palm down at 0.59 of his 1.68, about 0.99 up, beside the bar's
  // right end, whose top is at 1.04. Move the bar and this hand has to follow.
  near(world, [1.28, 0, 4.55], {
    face: await likeness('the foreman', { build: 'bull', skin: 'red', beard: 'stubble', age: 43, mood: 'weary', marks: [] }), turn: 214, height: 1.68,
    pose: { hip: [-0.06, 0.47], neck: [0.09, 0.76], hands: [[0.17, 0.66, 0.06], [0.1, 0.5]], knees: [[0.1, 0.25], [-0.08, 0.24]], feet: [[0.14, 0], [-0.18, 0]] },
    hat: { kind: 'turban', colour: '#e0d6bc' }, head: { nod: 2, look: 14 }, dress: { cut: 'jacket', colour: '#5d7a8a', collar: '#2f4450', sash: '#a5402c', folds: 1.2 },
    hands: [{ at: [0.26, 0.59, 0.04], grip: 'flat', way: [0.9, 0.1, -0.3], palm: [0, -1, 0] }, { at: [0.1, 0.79, -0.09], grip: 'flat', way: [-0.2, 0.7, 0.8], palm: [-1, 0.1, 0] }],
  }, chance)
  // his men pull from the other side
  const helper = near(world, [-1.72, 0, 5.2], {
    face: await likeness('who pulls at the iron', { build: 'small', skin: 'brown', beard: 'tuft', age: 30, mood: 'merry', marks: [] }), turn: 330, height: 1.62, pose: 'haul',
    hat: { kind: 'straw' }, dress: { cut: 'jacket', colour: '#8a6a4c', collar: '#5a4430', sash: '#4a5a66' },
    hands: [{ at: [0.12, 0.52, 0.03], grip: 'hold', way: [0.8, -0.2, -0.4], palm: [0, -0.4, -1] }, { at: [0.02, 0.55, -0.03], grip: 'hold', way: [0.8, -0.2, 0.4], palm: [0, -0.4, 1] }],
  }, chance)
  // The rope goes through both of the helper's hands to the left end of the bar, so he must be
  // made before it.
  tube(world, [helper.right, helper.left, [-0.98, 0.88, 4.46]], 0.014, plain('#d9c69a'), { sides: 6, soft: false })
  return compose(world, sky, (airs) => airs.mist(268, 16, 60, '#e4efee', 0.4, 2), { edge: 0.14 })
}
