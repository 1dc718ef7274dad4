// 镇海楼告竣: five red storeys over Canton. A foreign sail comes up the river, and the old soldier is allowed to use the big gong.
import { noise } from '../../ink/noise.mjs'
import { ease } from '../../ink/numbers.mjs'
import { seeded } from '../../ink/random.mjs'
import { compose } from '../compose.mjs'
import { near } from '../figures/near/figure.mjs'
import { likeness } from '../figures/near/likeness.mjs'
import { light } from '../light/tones.mjs'
import { World } from '../light/world.mjs'
import { galleon, junk, sampan } from '../parts/boats.mjs'
import { house } from '../parts/houses.mjs'
import { land } from '../parts/land.mjs'
import { tower } from '../parts/towers.mjs'
import { blossom, leafyTree } from '../parts/trees.mjs'
import { rampart } from '../parts/walls.mjs'
import { ball, box, tube } from '../shapes/solids.mjs'
import { brick } from '../stuff/built.mjs'
import { blend, cloth, plain } from '../stuff/cloth.mjs'
import { ground, water } from '../stuff/land.mjs'
import { Wash } from '../wash.mjs'

/**
 * Eye, hilltop, wall, tower, parapet, gong, soldier and pigeons are all measured from this, so
 * they rise and sink together. The river stays at 0.
 */
const TOP = 27 // of the wall on the hill, above the river

export default async function zhenhailou() {
  const chance = seeded('wk_zhenhailou')
  const sky = new Wash().sky('#4f90bc', '#f8ecd0', { torn: 0.4, horizon: 280 }).glow(840, 260, 460, '#fff0c6', 0.5)
    .range({ foot: 276, height: 44, breadth: 300, seed: 31, ink: '#7f9fae', mineral: '#8fb39c', fade: 40, rough: 0.3, strength: 0.6 })
  const world = new World(
    { eye: [0, TOP + 1.6, 0], lens: 1260, horizon: 270 },
    {
      from: [-0.62, 0.6, -0.45], sun: light('#fff0c4', 1.2), sky: light('#b0cbdc', 0.54), ground: light('#b9a878', 0.38),
      air: { colour: '#dfe8dc', from: 90, deep: 460, most: 0.7 },
    },
  )
  // The shore as a depth for each x, swinging between 166 and 190. Both the hill and the houses
  // ask it.
  const bank = (x) => 178 + 12 * Math.sin(x / 50)
  // The water starts at z 150, well short of the shore, and runs on under the land; the visible
  // waterline is where the hill dips below 0.
  land(world, [-500, 700, 150, 1400], water('#4fa39c', { light: '#f2fbee', calm: 0.45, swell: 3 }), () => 0, 12)
  // Three parts and some roughness. At the shore the ground is at -1, nine further inland at 1.4.
  // The hill itself adds up to 24, in full for z under 40 and x under -12: 1.4 + 24 = 25.4, just
  // below TOP. From x 14 to the right it adds nothing, which leaves the view to the river open.
  const hill = (x, z) => -1 + 2.4 * ease(0, -9, z - bank(x)) + (TOP - 3) * ease(110, 40, z) * ease(14, -12, x) + noise(x / 12, z / 12)
  land(world, [-150, 190, 12, 200], ground('#7f9c56', { rough: 0.8, patches: [['#64864a', 0.6, 6], ['#a9ac64', 0.3, 4]] }), hill, 3)
  for (let i = 0; i < 110; i++) {
    // Fourteen to a row, 12 apart, rows 10 apart, each house nudged a little. The eighth row gets
    // only twelve.
    const [x, z] = [-30 + (i % 14) * 12 + chance.near(3), 96 + Math.floor(i / 14) * 10 + chance.near(3)]
    // A plot too near the water is dropped, its tree too, after two draws from chance but before
    // the others. Moving the shore therefore changes the later houses as well.
    if (z > bank(x) - 10) continue
    // Sunk 0.2 into the slope, since the ground height is taken at one point only and the floor is
    // wide.
    world.put({ at: [x, hill(x, z) - 0.2, z], turn: chance.near(9) }, () => house(world, { wide: chance.between(7, 11), deep: 6, high: chance.pick([3, 4.4]), wall: '#d9cbb0', tile: '#4a5254', pitch: 0.7 }))
    if (i % 4 === 0) world.put({ at: [x + 6, hill(x, z), z - 4] }, () => leafyTree(world, 6, chance, { forks: 3, leaves: 20, size: 0.7, greens: ['#4f7a3f', '#66904a', '#3d6638'] }))
  }

  // the tower on the old wall
  rampart(world, [[-90, TOP - 6.4, 66], [-34, TOP - 5.6, 64], [-7, TOP - 5.6, 62]], { high: 5.6, thick: 5, colour: '#a09480', merlon: 1.8 })
  world.put({ at: [-21, TOP - 1.4, 72], turn: -16 }, () => tower(world, {
    storeys: 5, wide: 21, deep: 12, high: 3.3, step: 1.5, eaves: 1.6, lift: 0.5, tile: '#2f8360', trim: '#1f4a38', wall: '#b5402c', pillar: '#8e2a1c', rise: 4, bay: 3.2, pitch: 0.7, board: 3,
  }))
  const kapok = { colours: ['#d8321c', '#e8552a', '#c22a18', '#f07a3c'] }
  for (const [x, z, high] of [[-4, 40, 9], [-31, 46, 10]]) world.put({ at: [x, TOP - 5, z] }, () => blossom(world, high, chance, kapok))

  // Every hull sits at 0, the level of the water, and at z 196 or more, beyond the furthest reach
  // of the shore at 190.
  world.put({ at: [60, 0, 232], turn: 200 }, () => galleon(world, { long: 40 }))
  for (const [x, z, turn] of [[30, 262, 10], [140, 300, 200], [10, 330, 190], [190, 380, 12]]) world.put({ at: [x, 0, z], turn }, () => junk(world, { long: 24 }))
  for (const [x, z] of [[50, 205], [104, 200], [70, 196]]) world.put({ at: [x, 0, z], turn: chance.between(0, 360) }, () => sampan(world, { long: 7 }))

  // the parapet, the gong in its frame
  box(world, [0, TOP - 0.6, 5.3], [18, 1.05, 0.7], brick('#a3988a', { wide: 0.42, high: 0.13 }))
  // The wall below starts at TOP - 0.6 and is 1.05 high, so its coping begins at TOP + 0.45. It
  // juts out 0.06 on either side.
  box(world, [0, TOP + 0.45, 5.3], [18, 0.07, 0.82], brick('#bdb3a2', { wide: 0.5 }))
  const gong = [0.36, TOP + 1.22, 4.25]
  for (const x of [-0.62, 0.62]) tube(world, [[gong[0] + x, TOP - 0.2, gong[2] + 0.06], [gong[0] + x, TOP + 2.06, gong[2] + 0.06]], 0.045, plain('#a5301f'), { sides: 10 })
  tube(world, [[gong[0] - 0.8, TOP + 2.02, gong[2] + 0.06], [gong[0] + 0.8, TOP + 2.02, gong[2] + 0.06]], 0.05, plain('#a5301f'), { sides: 10 })
  // The cords end 0.24 to the side and 0.4 above the middle of the gong, which is 0.466 away: just
  // at the rim of 0.47.
  for (const x of [-0.2, 0.2]) tube(world, [[gong[0] + x, TOP + 2, gong[2]], [gong[0] + x * 1.2, gong[1] + 0.4, gong[2]]], 0.012, plain('#d9c69a'), { sides: 5 })
  world.put({ at: gong, turn: 14 }, () => {
    const bronze = { colour: '#b98a3c', paint: (spot) => blend(spot.colour, [92, 62, 30], 0.35 * ease(0.4, 0.7, Math.abs(Math.sin(spot.v * 60))) + 0.2 * noise(spot.x * 30, spot.y * 30)) }
    // s goes round, t from the middle out. The boss stands 0.05 towards the viewer, with a half
    // step between t 0.3 and 0.36; from 0.9 the edge bends back to 0.05. Nine steps put a ring at
    // t 0.333, inside that narrow half step. mark hands the paint the real radius as v, and that
    // makes its rings.
    world.bent(48, 9, (s, t) => [Math.cos(s * 6.283) * 0.47 * t, Math.sin(s * 6.283) * 0.47 * t, -0.05 * (t < 0.3 ? 1 : t < 0.36 ? 0.5 : 0) + 0.05 * Math.max(0, t - 0.9) * 10], bronze, { round: true, mark: (s, t) => [s, t * 0.47] })
    // The rim starts at 0.05, where the dish ended, so the two meet without a gap.
    world.bent(48, 1, (s, t) => [Math.cos(s * 6.283) * 0.47, Math.sin(s * 6.283) * 0.47, 0.05 + t * 0.07], bronze, { round: true })
  })
  const man = near(world, [1.7, TOP, 4], {
    face: await likeness('the old soldier with the gong', { build: 'pear', skin: 'ruddy', beard: 'brush', age: 61, grey: 0.8, mood: 'merry', marks: [] }), turn: 206, height: 1.66, stout: 0.25,
    pose: { hip: [-0.02, 0.49], neck: [0.02, 0.81], hands: [[0.12, 0.5], [0.3, 0.86, -0.12]], knees: [[0.1, 0.25], [-0.06, 0.24]], feet: [[0.17, 0], [-0.17, 0]] },
    hat: { kind: 'helmet', plume: '#d9a53c' }, dress: { cut: 'coat', colour: '#a8402c', collar: '#2a2522' },
    hands: [{ grip: 'rest' }, { grip: 'hold', way: [0.6, 0.5, 0.5], palm: [0.2, -0.4, 1] }],
  }, chance)
  const [x, y, z] = man.right
  // The stick runs through his right hand, a little longer on the side of the gong, which is to
  // his left in the picture. The head sits 0.04 past its end.
  tube(world, [[x + 0.24, y + 0.06, z + 0.02], [x - 0.34, y - 0.06, z - 0.04]], 0.016, plain('#7d4f28'), { sides: 8 })
  ball(world, [x - 0.38, y - 0.07, z - 0.045], 0.085, cloth('#c8341f'), { sides: 16 })
  // his pigeons have no post any more
  for (const [a, b, c, s] of [[-1.6, 2.2, 9, 0.34], [-2.6, 2.9, 11, 0.34], [-0.5, 3.2, 12, 0.34], [-3.5, 2.0, 12, 0.3], [-1.4, 3.7, 14, 0.34], [2.4, 3.6, 13, 0.34]]) {
    // One beat for each bird, drawn outside the wing loop so that both wings are equally raised.
    // For a size of 0.34 the tips lie between 0.1 below the body and 0.27 above it.
    const beat = chance.between(-0.3, 0.8)
    world.put({ at: [a, TOP + b, c], turn: chance.near(30) }, () => {
      ball(world, [0, 0, 0], s * 0.2, plain('#e9e9e4'), { sides: 8, high: s * 0.14 })
      for (const side of [-1, 1]) world.flat([[-s * 0.25, 0, 0], [s * 0.25, 0, 0], [-s * 0.05, beat * s, side * s * 1.1]], plain('#f4f2ea'))
      world.flat([[-s * 0.15, 0, -s * 0.1], [-s * 0.6, 0.02, -s * 0.16], [-s * 0.6, 0.02, s * 0.16], [-s * 0.15, 0, s * 0.1]], plain('#cfd0cc'))
    })
  }
  return compose(world, sky, undefined, { edge: 0.14 })
}
