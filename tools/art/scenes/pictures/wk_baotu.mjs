// 趵突泉亭告竣: the pavilion stands again by the leaping spring. He who used to guard it now sells tea: the bench costs nothing, the cup two coppers.
import { noise } from '../../ink/noise.mjs'
import { seeded } from '../../ink/random.mjs'
import { compose } from '../compose.mjs'
import { near } from '../figures/near/figure.mjs'
import { likeness } from '../figures/near/likeness.mjs'
import { person } from '../figures/person.mjs'
import { light } from '../light/tones.mjs'
import { World } from '../light/world.mjs'
import { balustrade, hall } from '../parts/halls.mjs'
import { land } from '../parts/land.mjs'
import { lakeRock } from '../parts/stone.mjs'
import { willow } from '../parts/trees.mjs'
import { ball, box, tube, turned } from '../shapes/solids.mjs'
import { brick, wood } from '../stuff/built.mjs'
import { plain } from '../stuff/cloth.mjs'
import { ground, paving, torrent, water } from '../stuff/land.mjs'
import { Wash } from '../wash.mjs'

/**
 * Builds one picture: tea being poured on a stone terrace, with three springs and a snowy pavilion
 * behind. The water lies at height 0 and EDGE is the height of the paving above it; terrace,
 * pavilion floor, far bank, people and the eye itself are raised by it. The foreground is a chain
 * that must keep its order: the guest's hand places the cup, the seller's hand places the pot, and
 * the spout and the tea join the two. The springs table is read twice, first for the water and
 * again in the compose callback for its spray.
 */
const EDGE = 0.7

export default async function baotu() {
  const chance = seeded('wk_baotu')
  const sky = new Wash()
    .sky('#9db9cb', '#f6e9d4', { torn: 0.35, horizon: 230 })
    .range({ foot: 258, height: 110, breadth: 380, seed: 51, ink: '#8fa3b2', fade: 80, rough: 0.3, strength: 0.5 })
  const world = new World(
    { eye: [0, EDGE + 1.42, 0], lens: 1280, horizon: 250 },
    {
      from: [0.62, 0.5, -0.46], sun: light('#ffe8c8', 1), sky: light('#b6cde0', 0.64), ground: light('#b5c0c0', 0.38),
      air: { colour: '#e6ebe8', from: 20, deep: 60, most: 0.82 },
    },
  )
  land(world, [-40, 40, 4, 40], water('#2f9a94', { light: '#effaf4', calm: 0.6, swell: 0.5 }), () => 0, 1)
  // The far bank starts at depth 27 while the water sheet runs on to 40; the ground is higher and
  // covers the overlap, so no gap shows at the shore.
  land(world, [-90, 90, 27, 120], ground('#e3e6e4', { rough: 0.3, patches: [['#b5b49c', 0.3, 4]] }), () => EDGE - 0.05, 2)
  // The block starts at -1 and is 1 + EDGE high, which puts its top exactly at EDGE and its foot
  // well under the water. It reaches from depth 2.2 to 5.8, and both near figures stand within
  // that.
  box(world, [0, -1, 4], [60, 1 + EDGE, 3.6], brick('#a3a296', { wide: 0.6, high: 0.26 }), { top: paving('#cfcdc0', { slab: 0.7 }) })
  balustrade(world, [[-16, 27], [16, 27]], EDGE)
  world.put({ at: [7, 0, 18.6] }, () => {
    box(world, [0, -1, 0], [6, 1 + EDGE, 5.2], brick('#a3a296'), { top: paving('#d2d0c4', { slab: 0.7 }) })
    // These numbers count from the pavilion's own middle: the rail at -2.5 runs just inside the
    // front edge of a floor 5.2 deep.
    balustrade(world, [[-2.9, -2.5], [2.9, -2.5]], EDGE, { high: 0.7, post: 1 })
    world.put({ at: [0, EDGE, 0.2] }, () => hall(world, { bays: 1, bay: 4.2, deep: 4, high: 3, shape: 'point', rise: 2.3, eaves: 1.1, open: true, tile: '#4b5658', snow: 0.62, pitch: 0.3 }))
  })
  world.put({ at: [-13, EDGE, 48] }, () => hall(world, { bays: 5, bay: 3.6, deep: 8, high: 4.4, tiers: 2, shape: 'gable', tile: '#4b5658', snow: 0.62 }))
  // The tones passed as greens are nearly white, so the willows look snowed over like the roofs.
  for (const [x, z, high] of [[-4.4, 29, 6.6], [15, 29, 7], [-21, 31, 7]]) world.put({ at: [x, EDGE, z] }, () => willow(world, high, chance, { greens: ['#e9eeee', '#d3dcdc', '#c2cbc4', '#f6f8f6'], wind: 0.05 }))
  // The place x is also the seed, so shifting a rock sideways changes its shape as well. The foot
  // is sunk 0.2 under the water.
  for (const [x, z, high] of [[-9.4, 20, 2], [12.6, 15, 1.6]]) world.put({ at: [x, -0.2, z] }, () => lakeRock(world, { high, seed: x, colour: '#b5b8b4' }))

  // 趵突: the springs push the water up like boiling snow
  const springs = [[-5.6, 15, 0.95], [-1.5, 13.4, 1.25], [2.3, 16, 0.85]]
  const falling = torrent('#c4ece4', { foam: '#ffffff', dark: '#3fa8a0', long: 4 })
  for (const [x, z, size] of springs) {
    // One skin makes the whole spring: s goes round it and t runs from the middle of the dome
    // outwards and down to the water.
    world.put({}, () => world.bent(36, 14, (s, t) => {
      const a = s * 2 * Math.PI
      // The swell wobbles about 1 and scales radius and height together, so the bulges differ
      // round the spring; adding x to the noise keeps the three springs from being copies.
      const swell = 1 + 0.2 * (noise(s * 11 + x, t * 4) - 0.5)
      // Up to t 0.4 it is a flat dome, ending at radius 0.6 and height 1.32, where the falling
      // skirt takes over without a step. At t 1 the skirt has come down to about -0.04 and flares
      // to a radius of about 1.13. The branch and the max also keep the fractional powers from
      // getting a negative base, which would give NaN.
      const [r, y] = t < 0.4 ? [t * 1.5, 1.42 - t * t * 0.6] : [0.6 + 0.16 * Math.sin((t - 0.4) * 5.2) + 0.9 * Math.max(0, t - 0.8) ** 1.2 * 4, 1.32 - (t - 0.4) ** 0.8 * 2.05]
      // The foot is stopped at -0.05, just below the surface, so the skirt closes with the water.
      return [x + Math.cos(a) * r * size * swell, Math.max(-0.05, y * size * swell), z + Math.sin(a) * r * size * swell]
    }, { ...falling, ink: 0.2 }, { round: true, mark: (s, t) => [s, t] }))
    // Foam rings round the spring, narrower the further out: 0.22, 0.18 and 0.14 wide before
    // scaling. They lie 0.03 above the water so that it does not hide them, and there leaves out
    // stretches by noise, which breaks the rings into arcs.
    for (const [k, r] of [1.9, 2.7, 3.7].entries()) world.bent(40, 1, (s, t) => {
      const a = s * 2 * Math.PI
      const out = (r + t * (0.22 - k * 0.04) + 0.2 * noise(s * 11, k + x)) * size
      return [x + Math.cos(a) * out, 0.03, z + Math.sin(a) * out]
    }, plain('#e9faf4', { ink: 0, noShadow: true }), { there: (s) => noise(s * 13 + k * 5, x) > 0.4 })
    for (let i = 0; i < 150; i++) {
      const a = chance.between(0, 6.283)
      const r = size * chance.between(0.2, 1.35)
      // Drops fly highest near the middle: the factor falls from 1.5 at r 0.2 of the size to 0.35
      // at 1.35 of it. Each is a tiny four-sided cone.
      turned(world, [x + Math.cos(a) * r, size * chance.between(0.3, 1.35) * (1.7 - r / size), z + Math.sin(a) * r], [[0.03, 0], [0, 0.055]], plain('#f6fffa', { ink: 0 }), { sides: 4 })
    }
  }
  for (const [x, z, who] of [[5.4, 16.9, { turn: 200, pose: 'point', colour: '#c8432c' }], [7, 17, { turn: 220, colour: '#3f6a86' }], [8.6, 17.2, { turn: 190, dress: 'gown', colour: '#d98f8c', under: '#f1e4cb', head: 'lady' }]]) {
    // who comes after the defaults, so a visitor names just what differs: the first keeps robe and
    // hat and points, the third changes both dress and head.
    person(world, [x, EDGE, z], { dress: 'robe', head: 'scholar', pose: 'attend', ...who }, chance)
  }

  // his guest has come for the water, and stays for the tea
  const guest = near(world, [-1.1, EDGE, 4.35], {
    face: await likeness('the guest at the spring', { build: 'stout', skin: 'ruddy', beard: 'full', age: 58, grey: 0.4, mood: 'merry', marks: [] }), turn: 318, pose: 'sit', height: 1.66,
    hat: { kind: 'scholar' }, head: { look: 10 }, dress: { cut: 'robe', colour: '#6a5a86', pattern: 'coins', collar: '#2c2636' },
    hands: [{ at: [0.2, 0.42, 0.13], grip: 'rest', way: [0.9, -0.3, -0.2], palm: [0, -1, 0] }, { at: [0.29, 0.56, -0.03], grip: 'cup', way: [0.9, 0.1, 0.4], palm: [-0.2, 0.8, 0.6] }],
  }, chance)
  const [gx, gy, gz] = guest.right
  // The outline climbs the outside to the rim at 0.075, steps inwards and goes down to an inner
  // floor at 0.055, which gives the cup a wall and a hollow to hold the tea.
  turned(world, [gx + 0.012, gy + 0.012, gz], [[0.024, 0], [0.05, 0.05], [0.054, 0.075], [0.048, 0.075], [0.04, 0.055], [0, 0.055]], plain('#e6ece8'), { sides: 20 })
  box(world, [-1.15, EDGE + 0.4, 4.42], [1.5, 0.05, 0.34], wood('#8a5a3a', { plank: 0.17 }))
  // The legs end at EDGE + 0.4, the underside of the board above them.
  for (const x of [-1.75, -0.55]) tube(world, [[x, EDGE, 4.42], [x + 0.06, EDGE + 0.4, 4.42]], 0.03, plain('#6a4630'), { sides: 8 })

  const seller = near(world, [0.56, EDGE, 4.15], {
    face: await likeness('who sells the tea', { build: 'small', skin: 'tan', beard: 'horns', age: 50, mood: 'amused', marks: ['mole cheek'] }), turn: 206, height: 1.62,
    hat: { kind: 'melon', colour: '#3a3f44' }, head: { nod: 8 }, dress: { cut: 'jacket', colour: '#b5623a', collar: '#5a2f20', sash: '#e6dcc0', trousers: '#4a5a62' },
    hands: [{ at: [0.04, 0.56, 0.17], grip: 'rest', way: [0.4, -0.6, -0.2] }, { at: [0.2, 0.73, -0.06], grip: 'hold', way: [0.8, 0, 0.5], palm: [0, -0.6, 0.8] }],
  }, chance)
  // the long spout reaches the cup from an arm's length
  const [sx, sy, sz] = seller.right
  // The shine grows as spot.way leans up, towards the eye and a little to the right. The fifth
  // power keeps it to a small bright patch, and the max at 0 stops surfaces facing away from being
  // darkened, since an odd power keeps the minus sign.
  const copper = { colour: '#b9713a', paint: (spot) => { const shine = Math.max(0, spot.way[1] * 0.5 - spot.way[2] * 0.6 + spot.way[0] * 0.3); for (let k = 0; k < 3; k++) spot.colour[k] += (255 - spot.colour[k]) * shine ** 5 * 0.8 } }
  const pot = [sx + 0.02, sy - 0.2, sz - 0.02]
  // The pot's base point is 0.2 below the hand and its lid ends 0.19 above that point, so it hangs
  // just clear of the fingers.
  turned(world, pot, [[0.05, -0.02], [0.1, 0.03], [0.105, 0.08], [0.07, 0.14], [0.04, 0.16], [0.045, 0.175], [0, 0.19]], copper, { sides: 24, soft: true })
  // The handle leaves one side of the pot, passes through the hand and comes down on the other
  // side.
  tube(world, [[pot[0] + 0.09, pot[1] + 0.05, pot[2]], [pot[0] + 0.1, sy + 0.015, sz], [sx, sy + 0.01, sz], [pot[0] - 0.06, pot[1] + 0.14, pot[2]]], 0.011, copper, { sides: 8 })
  const tip = [gx + 0.2, gy + 0.3, gz - 0.02]
  // The spout starts at the pot but ends at tip, which is measured from the cup. If either figure
  // moves, the spout stretches or shrinks to reach.
  tube(world, [[pot[0] - 0.09, pot[1] + 0.04, pot[2]], [pot[0] - 0.18, pot[1] + 0.12, pot[2]], tip], [0.014, 0.006], copper, { sides: 8 })
  // The stream leaves at tip and ends at gy + 0.07, just above the tea.
  tube(world, [tip, [tip[0] - 0.07, tip[1] - 0.015, tip[2]], [gx + 0.045, gy + 0.16, gz], [gx + 0.02, gy + 0.07, gz]], [0.005, 0.004], plain('#e0b878', { glow: 0.2 }), { sides: 6 })
  // A ball flattened to 0.004 serves as the tea's surface. It lies about 0.056 above the cup's
  // foot: over the inner floor at 0.055 and under the rim at 0.075.
  ball(world, [gx + 0.012, gy + 0.068, gz], 0.04, plain('#b9803c'), { sides: 12, high: 0.004 })
  return compose(world, sky, (airs) => {
    for (const [x, z, size] of springs) airs.smoke([x, 1.2, z + 0.6], 3.2, 1.4 * size, 3.6, { colour: '#cfdcdc', bright: '#ffffff', wind: -0.25, thick: 0.45, seed: x + 3 })
    // Steam starts from the guest's hand, like the cup, and so stays with it.
    airs.smoke([gx, gy + 0.1, gz], 0.34, 0.03, 0.14, { colour: '#e0e6e4', bright: '#ffffff', wind: -0.3, thick: 0.5 })
  }, { edge: 0.12 })
}
