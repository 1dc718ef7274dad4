// 三大殿告竣: the rain has passed over the three new halls, and every man stands where he belongs. Only he who used to draw their places in lime has nothing to do.
import { ease } from '../../ink/numbers.mjs'
import { seeded } from '../../ink/random.mjs'
import { compose } from '../compose.mjs'
import { near } from '../figures/near/figure.mjs'
import { likeness } from '../figures/near/likeness.mjs'
import { person } from '../figures/person.mjs'
import { light } from '../light/tones.mjs'
import { World } from '../light/world.mjs'
import { burner } from '../parts/bronze.mjs'
import { hall, terrace } from '../parts/halls.mjs'
import { land } from '../parts/land.mjs'
import { tube, turned } from '../shapes/solids.mjs'
import { wood } from '../stuff/built.mjs'
import { blend, plain } from '../stuff/cloth.mjs'
import { paving } from '../stuff/land.mjs'
import { Wash } from '../wash.mjs'

/**
 * The sky is painted flat first, the solids go into world, and compose joins the two at the end.
 * Only the likeness of the man in front makes this async; it is awaited before near runs.
 */
export default async function sandian() {
  const chance = seeded('wk_sandian')
  const sky = new Wash().sky('#43596e', '#c6d2ce', { torn: 0.9, horizon: 330 }).glow(160, 330, 560, '#ffe9b8', 0.75)
  rainbow(sky, 470, 420, 372)
  const world = new World(
    { eye: [0, 1.5, 0], lens: 1240, horizon: 312 },
    {
      from: [-0.72, 0.42, -0.5], sun: light('#ffe6b4', 1.35), sky: light('#a9bccc', 0.5), ground: light('#c9b494', 0.36),
      air: { colour: '#cfd6d0', from: 60, deep: 300, most: 0.6 },
    },
  )
  land(world, [-160, 160, 2, 320], paving('#c4b89c', { slab: 1.2, wet: 0.4, more: lime }), undefined, 2.4)
  // seen across their corner: one behind the other on one terrace
  world.put({ at: [-32, 0, 152], turn: -38 }, () => {
    // terrace gives back the height of its floor, so it has to run before whatever stands on it.
    // Halls and burners use the group's own turned coordinates: the burners go from z -52 to 28.
    const floor = terrace(world, { wide: 70, deep: 132, steps: 3, high: 1.9, stairs: 12, in: 2.6 })
    world.put({ at: [0, floor, -40] }, () => hall(world, { bays: 11, bay: 4.2, deep: 18, high: 7, tiers: 2, pitch: 0.7 }))
    world.put({ at: [0, floor, 6] }, () => hall(world, { bays: 5, bay: 4, deep: 17, high: 5.6, shape: 'point', pitch: 0.7 }))
    world.put({ at: [0, floor, 42] }, () => hall(world, { bays: 9, bay: 4, deep: 16, high: 6, tiers: 2, pitch: 0.7 }))
    for (let i = 0; i < 5; i++) world.put({ at: [30, floor, -52 + i * 20] }, () => burner(world, 2.4))
  })
  for (let row = 0; row < 12; row++) {
    for (let file = 0; file < 16; file++) {
      // Each row slips 0.75 left and each file 0.4 back, so the ranks run slantwise from (-19, 26)
      // to (3.5, 76). Rows 0 to 4 make 80 men in blue, the other seven 112 in red.
      person(world, [-19 + file * 2.05 - row * 0.75, 0, 26 + row * 4 + file * 0.4], { pose: 'attend', turn: 128, dress: 'robe', colour: row < 5 ? '#33587a' : '#b0301e', badge: true, head: 'wusha' }, chance)
    }
  }

  near(world, [1.02, 0, 3.7], {
    face: await likeness('who used to draw the places', { build: 'owl', skin: 'tan', beard: 'goat', age: 55, mood: 'worried', marks: [] }), turn: 236, height: 1.64, pose: 'attend',
    hat: { kind: 'melon' }, head: { look: 22, nod: 4 }, hands: [false, false],
    dress: { cut: 'robe', colour: '#6d7a7c', collar: '#2a3234', sash: '#3a3f42' },
  }, chance)
  // his bucket and his brush
  world.put({ at: [-0.5, 0, 6.3], size: 1.25 }, () => {
    turned(world, [0, 0, 0], [[0.16, 0], [0.19, 0.34], [0.175, 0.34], [0.17, 0.25], [0, 0.25]], wood('#8a6a44', { plank: 0.06 }), { sides: 22 })
    turned(world, [0, 0.24, 0], [[0.172, 0], [0, 0.015]], plain('#f6f3ea'), { sides: 22 })
    tube(world, [[0.02, 0.2, 0.02], [0.26, 1.36, 0.1]], 0.014, plain('#a5783c'), { sides: 8 })
  })
  return compose(world, sky, undefined, { edge: 0.18 })
}

/** what the rain has left of his squares */
function lime(spot) {
  // u and v count squares 1.1 wide, so the distance to the nearest whole number, times 1.1, is the
  // distance to the nearest line. At x 0.77 u is 1 and the spot lies on a line.
  const [u, v] = [spot.x / 1.1 + 0.3, spot.z / 1.1]
  const edge = Math.min(Math.abs(u - Math.round(u)), Math.abs(v - Math.round(v))) * 1.1
  const left = ease(0.35, 0.8, Math.abs(Math.sin(spot.x * 2.3 + Math.sin(spot.z * 3.1)) * Math.cos(spot.z * 1.7)))
  // The colour is changed in place and nothing is returned. The bounds keep the lime in front of
  // the first rank, which starts at z 26.
  if (spot.z < 16 && spot.x > -7 && spot.x < 6) blend(spot.colour, [250, 248, 240], ease(0.075, 0.045, edge) * left * 0.9)
}

function rainbow(sky, cx, cy, radius) {
  const bands = [[214, 96, 92], [232, 158, 88], [240, 220, 128], [136, 188, 140], [112, 158, 204], [150, 124, 188]]
  sky.region(cx - radius - 40, 0, cx + radius + 40, cy, (x, y) => {
    // d counts bands inward from the outer edge, each 5.4 wide. A point 8.1 inside has d 1.5,
    // halfway between the second and third colours: 236, 189, 108.
    const d = (radius - Math.hypot(x - cx, (y - cy) * 1.02)) / 5.4
    // Six colours make five steps between neighbours; at d 5 there would be no next colour to mix
    // with.
    if (d < 0 || d >= 5) return
    const [a, b, t] = [bands[Math.floor(d)], bands[Math.floor(d) + 1], d % 1]
    // The fourth value is the strength: it fades over the first and last band, and towards the
    // foot of the bow.
    return [...a.map((v, k) => v + (b[k] - v) * t), 0.42 * Math.min(1, d, 5 - d) * ease(cy, cy - 190, y)]
  })
}
