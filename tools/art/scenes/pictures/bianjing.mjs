// 边警: the beacons burn, and riders race along the Wall. The watchman has seen them; he calls down to the others.
import { noise } from '../../ink/noise.mjs'
import { ease, lerp } from '../../ink/numbers.mjs'
import { seeded } from '../../ink/random.mjs'
import { compose } from '../compose.mjs'
import { near } from '../figures/near/figure.mjs'
import { likeness } from '../figures/near/likeness.mjs'
import { rider } from '../figures/horse.mjs'
import { light } from '../light/tones.mjs'
import { World } from '../light/world.mjs'
import { pole } from '../parts/carts.mjs'
import { banner } from '../parts/insignia.mjs'
import { land } from '../parts/land.mjs'
import { rampart } from '../parts/walls.mjs'
import { box, tube } from '../shapes/solids.mjs'
import { brick } from '../stuff/built.mjs'
import { plain } from '../stuff/cloth.mjs'
import { ground } from '../stuff/land.mjs'
import { Wash } from '../wash.mjs'

const TOP = 6.5 // of the wall on which he stands
/**
 * The course of the Wall. The ground, rampart, beacons, riders and dust all take their x from it,
 * so a change here moves them together.
 */
const wallX = (z) => -14 - 0.1 * z + 2.5 * Math.sin(z / 20)

export default async function bianjing() {
  // All that follows draws from this one sequence, so the order of the calls is part of the
  // picture: a draw put in early moves each later rider.
  const chance = seeded('bianjing')
  const sky = new Wash()
    .sky('#4a5e76', '#d6c8b2', { torn: 0.75, horizon: 286 })
    .glow(980, 220, 460, '#f0c49a', 0.55)
    .range({ foot: 290, height: 130, breadth: 330, seed: 3, ink: '#5c6c82', mineral: '#7f95a8', fade: 90, rough: 0.6, strength: 0.75 })
  const world = new World(
    { eye: [0, TOP + 1.6, 0], lens: 1340, horizon: 272 },
    {
      from: [0.75, 0.42, 0.1], sun: light('#ffd9b0', 1.05), sky: light('#a0b4d2', 0.56), ground: light('#9aa4b4', 0.3),
      air: { colour: '#bcc2c8', from: 60, deep: 230, most: 0.85 },
    },
  )
  // Three parts: a ridge under the Wall, hills that rise in the distance, and a hollow to the
  // right. At 15 from the Wall the ridge has dropped from 6 to about 2.2, before the noise.
  // Whatever stands outside has to ask this function for its y, or it would float or sink.
  const height = (x, z) => {
    const off = Math.abs(x - wallX(z))
    return 6 * Math.exp(-((off / 15) ** 2)) * (0.6 + noise(z / 18, 3)) + 16 * ease(160, 300, z) * noise(x / 50 + 2, z / 40) - 5 * ease(20, 70, x) * ease(0, 60, z)
  }
  land(world, [-150, 190, 14, 360], ground('#cfd0cc', { rough: 0.5, patches: [['#a8946c', 0.55, 9], ['#8d7c5c', 0.3, 4]] }), height, 2.6)
  const path = []
  // 33 places, from z = 22 to 246. The foot goes 0.8 into the ground, which is uneven between
  // them.
  for (let z = 22; z < 250; z += 7) path.push([wallX(z), height(wallX(z), z) - 0.8, z])
  rampart(world, path, { high: 6.4, thick: 5, colour: '#a09684', merlon: 1.7 })
  const beacons = []
  // Each tower is sunk by 1 so that its broad foot shows no gap on the slope.
  for (const z of [70, 128, 196]) {
    const x = wallX(z)
    const at = [x, height(x, z) - 1, z]
    world.put({ at }, () => {
      box(world, [0, 0, 0], [9, 11, 9], brick('#a89e8c'), { taper: 0.5 })
      for (let k = 0; k < 5; k++) for (const s of [-3.9, 3.9]) box(world, [-3.4 + k * 1.7, 11, s], [1, 1.2, 0.5], brick('#a89e8c'))
      for (const k of [-1, 1]) box(world, [k * 1.9, 7, -4.35], [0.9, 1.6, 0.2], brick('#3a3532'))
    })
    // 0.2 over the tower's top, which is 11 above its foot; smoke and flame start from here once
    // the world is composed.
    beacons.push([x, at[1] + 11.2, z])
    // The lamp hangs 8 nearer to the eye than its fire, so that it lights the side of the tower
    // that we see.
    world.lamp([x, at[1] + 14, z - 8], '#ff7a34', 1.6, { size: 4, reach: 32, shadow: false })
  }

  // they come along its foot, out of the mist
  for (let i = 0; i < 76; i++) {
    const t = i / 75
    // The power 1.1 crowds the riders slightly towards the near end.
    const z = lerp(38, 190, t ** 1.1) + chance.near(3)
    // The middle of the troop is 17 to the right of the Wall's line near us and 13 far off, so it
    // closes in on the Wall with distance.
    const x = wallX(z) + lerp(17, 13, t) + chance.near(lerp(6.5, 8, t))
    const man = rider(world, [x, height(x, z), z], {
      gait: 'gallop', turn: 282 + chance.near(12), colour: chance.pick(['#2f4a6b', '#2f4a6b', '#d9d2c0', '#7d3328']), head: 'fur', saddle: '#5a3a2c', height: 1.9, size: 1.75,
    }, chance)
    // Nine riders carry banners (i = 2, 11, up to 74). None of these numbers divides by three, so
    // the 26 poles of the other branch lose none to them.
    if (i % 9 === 2) world.put({ at: [man.right[0], man.right[1] - 1.1, man.right[2]] }, () => banner(world, { high: 3.8, wide: 2.1, tall: 1.4, colour: '#2f4a6b', border: '#c43a24', wind: 1 }))
    else if (i % 3 === 0) pole(world, man.right, { below: 0.6, above: 1.6, lean: chance.near(0.7), tuft: '' })
  }

  // our own stretch of wall: merlons as high as a man's breast
  for (const [x, wide] of [[-3.15, 1.35], [-1.15, 1.35], [0.85, 1.35], [2.85, 1.35]]) {
    // The centres are 2 apart and the blocks 1.35 wide, which leaves gaps of 0.65 to look through.
    // They start at TOP + 0.1, just inside the course below, which ends at TOP + 0.12, so no seam
    // shows.
    box(world, [x, TOP + 0.1, 5.1], [wide, 0.6, 0.6], brick('#a3988a', { wide: 0.42, high: 0.13 }))
    box(world, [x, TOP + 0.7, 5.1], [wide + 0.08, 0.07, 0.7], brick('#bdb3a2', { wide: 0.42 }))
  }
  box(world, [0, TOP - 0.6, 5.1], [16, 0.72, 0.6], brick('#a3988a', { wide: 0.42, high: 0.13 }))

  const man = near(world, [1.32, TOP, 3.7], {
    face: await likeness('the watchman', { build: 'square', skin: 'ruddy', beard: 'round', age: 34, mood: 'afraid', marks: [] }), turn: 200, height: 1.72,
    hat: { kind: 'helmet', colour: '#7a7c82', lining: '#5c2a24' }, head: { look: 30 },
    dress: { cut: 'coat', colour: '#7c2f24', collar: '#2a2522', sash: '#c9912f' },
    hands: [{ at: [0.14, 0.83, 0.13], grip: 'cup', way: [0.2, 0.9, -0.3], palm: [-0.2, 0.1, -1] }, { at: [0.34, 0.86, -0.14], grip: 'point', way: [1, 0.05, 0.1], palm: [0, -0.4, 1] }],
  }, chance)
  // Measured from his eyes, so the spear moves with him when he is placed elsewhere. Its shaft
  // stands at z = 4.7, just short of the parapet's near face at 4.8.
  const spear = man.eyes[0] + 0.62
  tube(world, [[spear, TOP, 4.7], [spear + 0.05, TOP + 2.5, 4.78]], 0.018, plain('#6b4c30'), { sides: 8 })
  // Blade and tassel take their places from the shaft's upper end at TOP + 2.5; all three must be
  // moved together.
  tube(world, [[spear + 0.05, TOP + 2.5, 4.78], [spear + 0.055, TOP + 2.62, 4.79], [spear + 0.06, TOP + 2.86, 4.8]], [0.035, 0.004], plain('#c4c8c8'), { sides: 4, soft: false })
  tube(world, [[spear + 0.05, TOP + 2.48, 4.78], [spear + 0.09, TOP + 2.32, 4.76]], [0.03, 0.06], plain('#a8301f'), { sides: 8 })
  // A warm light for the watchman alone: its reach of 8 ends long before the first riders at about
  // 38.
  world.lamp([-1.2, TOP + 2.1, 1.9], '#ffa860', 1.25, { size: 1.5, reach: 8, shadow: false })
  return compose(world, sky, (airs) => {
    airs.mist(292, 30, 150, '#d4d4d0', 0.55, 2)
    // Dust over the troop, nine puffs from z = 44 to 140, set 20 to the right of the Wall's line.
    for (let i = 0; i < 9; i++) { const z = 44 + i * 12; airs.smoke([wallX(z) + 20, height(wallX(z) + 20, z), z], 3.4, 3, 9, { colour: '#cfc8bc', bright: '#f1ece2', wind: 0.9, thick: 0.4, seed: i }) }
    for (const [i, at] of beacons.entries()) {
      // The seeds differ from beacon to beacon (2, 7, 12), so the three columns are not copies of
      // each other.
      airs.smoke(at, 46, 3.4, 15, { colour: '#3d3a3c', bright: '#8f8985', lit: '#d86a34', wind: 0.3 + 0.03 * i, thick: 0.95, seed: i * 5 + 2 })
      airs.flame(at, 6.6, 4.6, { wind: 0.25, seed: i * 3 + 1 }).glow([at[0], at[1] + 1.5, at[2]], 12, '#ff7a34', 0.5)
    }
  })
}
