// 繁塔告竣: high over the Kaifeng plain the last brick goes in, with its small Buddha. The kites are up here too.
import { ease } from '../../ink/numbers.mjs'
import { seeded } from '../../ink/random.mjs'
import { compose } from '../compose.mjs'
import { near } from '../figures/near/figure.mjs'
import { likeness } from '../figures/near/likeness.mjs'
import { light } from '../light/tones.mjs'
import { World } from '../light/world.mjs'
import { house } from '../parts/houses.mjs'
import { land } from '../parts/land.mjs'
import { lionHead } from '../parts/lions.mjs'
import { pagoda } from '../parts/pagodas.mjs'
import { leafyTree } from '../parts/trees.mjs'
import { clay, lump } from '../shapes/clay.mjs'
import { box, tube } from '../shapes/solids.mjs'
import { brick, wood } from '../stuff/built.mjs'
import { blend, cloth, once, plain } from '../stuff/cloth.mjs'
import { ground } from '../stuff/land.mjs'
import { Wash } from '../wash.mjs'

/**
 * Builds one picture seen from a scaffold high above a plain: a mason holds up the last brick,
 * with the tower, fields, a village and kites around him. The ground is at height 0, and the
 * scaffold, the mason and the kites are measured from EYE, so raising it lifts them together while
 * the tower and the village stay put. The mason's hands decide where the brick goes. Below the
 * picture stand its helpers: kite and centipede put shapes into the world they are given, and
 * niches makes the tower's wall surface.
 */
const EYE = 34 // as high as the scaffold

export default async function fanta() {
  const chance = seeded('wk_fanta')
  const sky = new Wash().sky('#4f92c0', '#f4f0da', { torn: 0.45, horizon: 296 })
  const world = new World(
    { eye: [0, EYE, 0], lens: 1260, horizon: 292 },
    {
      from: [-0.62, 0.6, -0.42], sun: light('#fff2cc', 1.14), sky: light('#b4cfe0', 0.54), ground: light('#c0b47a', 0.38),
      air: { colour: '#dfe8da', from: 120, deep: 700, most: 0.66 },
    },
  )
  // strips of wheat and of rape in flower, and the great yellow river behind them
  const strips = (spot) => {
    // Fields are 34 wide and 17 deep before bending: the sine makes their sides wander, and the
    // share of x slants the rows so they do not run level across the view.
    const [u, v] = [Math.floor(spot.x / 34 + 0.4 * Math.sin(spot.z / 60)), Math.floor((spot.z + spot.x * 0.3) / 17)]
    const kind = (u * 7 + v * 3 + ((u * v) % 3)) % 5
    // The remainder of a negative number is negative in JavaScript, so kind runs from -4 to 4;
    // adding 5 and taking the remainder again makes it a valid index. Cell -2, 2 gives -4 and so
    // tone 1.
    const tone = [[226, 192, 66], [126, 160, 78], [150, 172, 92], [232, 204, 92], [170, 148, 98]][(kind + 5) % 5]
    blend(spot.colour, tone, 0.8)
    const river = Math.abs(spot.z - 470 - 34 * Math.sin(spot.x / 120))
    // The river is laid over the fields already painted: full within 40 of its winding middle line
    // and gone at 46, which leaves a soft bank.
    blend(spot.colour, [214, 178, 112], ease(46, 40, river))
  }
  land(world, [-700, 700, 30, 1500], ground('#b7a878', { rough: 0.5, more: strips }), undefined, 14)
  for (let i = 0; i < 60; i++) {
    // Twelve houses to a row, five rows: i = 14 falls in column 2 of row 1, about x -69 and depth
    // 112 before the jitter.
    const [x, z] = [-95 + (i % 12) * 13 + chance.near(4), 96 + Math.floor(i / 12) * 16 + chance.near(5)]
    world.put({ at: [x, 0, z], turn: chance.near(8) }, () => house(world, { wide: chance.between(7, 11), deep: 6, high: 3, wall: '#c9b08a', pitch: 0.6 }))
    // The tree is placed from its house, 7 to the side and 4 nearer, so it moves with the jitter.
    if (i % 3 === 0) world.put({ at: [x + 7, 0, z - 4] }, () => leafyTree(world, 7, chance, { forks: 3, leaves: 18, size: 0.8, greens: ['#a3bd62', '#b9cc7c', '#86a452'] }))
  }

  // the tower itself: three mighty storeys from the ground, and on them, where the rest fell, a little one
  const wall = niches('#b8754a')
  world.put({ at: [13.2, 0, 33], turn: 9 }, () => {
    // pagoda returns the height it reached, and the small tower is put on that, sunk 0.2 so that
    // no gap shows. The lower part has its spire set to 0, since the upper one carries it.
    const top = pagoda(world, { sides: 6, storeys: 3, radius: 12, high: 7.6, shrink: 0.86, wall, spire: 0, band: '#96603e' })
    world.put({ at: [0, top - 0.2, 0] }, () => pagoda(world, { sides: 6, storeys: 6, radius: 3.3, high: 2, shrink: 0.88, wall, spire: 0.7, band: '#96603e' }))
  })
  // bamboo tied with rope, planks on it
  const bamboo = ['#b89a5c', '#a88a50', '#c4a868'].map((colour) => plain(colour))
  for (const [x, z] of [[-1.95, 3.0], [-0.32, 4.9], [-2.9, 5.2], [1.5, 5.6]]) tube(world, [[x, EYE - 4, z], [x + chance.near(0.05), EYE + 3.2, z]], 0.038, chance.pick(bamboo), { sides: 9 })
  // from and to hold x and z, while y is counted from EYE. The last rail, at -1.56, runs at the
  // level of the planks.
  for (const [y, from, to] of [[-0.46, [-3.6, 5.05], [2.6, 5.35]], [1.2, [-3.6, 5], [2.6, 5.3]], [-1.56, [-3.6, 3], [2, 5.6]]]) tube(world, [[from[0], EYE + y, from[1]], [to[0], EYE + y + 0.04, to[1]]], 0.032, chance.pick(bamboo), { sides: 9 })
  // Planks 0.42 wide are laid 0.46 apart, leaving narrow gaps. Their top is at EYE - 1.55, the
  // very height at which the mason is placed.
  for (let i = 0; i < 4; i++) box(world, [-1.1, EYE - 1.6, 3.15 + i * 0.46], [5, 0.05, 0.42], wood('#a5814e'))

  const man = near(world, [-1.28, EYE - 1.55, 3.95], {
    face: await likeness('the mason', { build: 'long', skin: 'brown', beard: 'horns', age: 48, mood: 'amused', marks: [] }), turn: 334, height: 1.68,
    hat: { kind: 'turban', colour: '#c8b890' }, head: { nod: 12 }, dress: { cut: 'jacket', colour: '#3f678a', collar: '#24384a', sash: '#b0442e' },
    hands: [{ at: [0.26, 0.665, 0.1], grip: 'cup', way: [0.7, 0.1, -0.7], palm: [0, 0.9, -0.4] }, { at: [0.25, 0.665, -0.09], grip: 'cup', way: [0.7, 0.1, 0.7], palm: [0, 0.9, 0.4] }],
  }, chance)
  // the last brick, with its small Buddha
  const [x, y, z] = [0, 1, 2].map((k) => (man.left[k] + man.right[k]) / 2)
  // The brick hangs on the middle between his hands and rises 0.3 from there, so he holds it by
  // its lower part. What is put inside turns and tips with it.
  world.put({ at: [x + 0.02, y + 0.02, z - 0.02], turn: -26, tip: -8 }, () => {
    box(world, [0, 0, 0], [0.3, 0.3, 0.09], plain('#b8754a'))
    // 0.15 is half the brick's height and -0.045 half its thickness, which brings the origin to
    // the middle of the face turned to us.
    world.put({ at: [0, 0.15, -0.045] }, () => {
      // The ring reaches 0.134 and so stays inside the brick's half width of 0.15, a little in
      // front of its face.
      world.bent(28, 1, (s, t) => [Math.cos(s * 6.283) * (0.12 + 0.014 * t), Math.sin(s * 6.283) * (0.12 + 0.014 * t), -0.012], plain('#8a4f30'), { round: true })
      // Three lumps make the figure: wide legs, a body and a head, whose top at 0.104 stays inside
      // the ring's 0.12. The cells must stay much smaller than the lumps, or so small a shape
      // would lose its form.
      clay(world, [lump([0, -0.055, 0], [0.085, 0.03, 0.03]), lump([0, 0, 0], [0.045, 0.055, 0.03]), lump([0, 0.072, 0], [0.027, 0.032, 0.028])], plain('#d9a070'), { cell: 0.007, soft: 0.015 })
    })
  })
  // children stand down there somewhere; what they fly is up here
  for (const [at, colour, size] of [[[-5.6, EYE + 1.7, 15], '#c8341f', 1.1], [[-2.6, EYE + 3.1, 21], '#2f6a9a', 1.2]]) {
    // The string sags through a middle point and ends at height 2, far out over the plain; it has
    // no ink line, to stay faint.
    tube(world, [at, [at[0] + 3, at[1] - 12, at[2] + 9], [at[0] + 9, 2, at[2] + 62]], 0.012, plain('#6b5a48', { ink: 0 }), { sides: 3 })
    kite(world, at, colour, size)
  }
  centipede(world, [0.6, EYE + 0.9, 17], chance)
  return compose(world, sky, undefined, { edge: 0.12 })
}

/** a swallow: round wings, a forked tail */
function kite(world, [x, y, z], colour, size) {
  const wings = cloth(colour)
  // side mirrors a half drawn once, a runs outwards and b up, both scaled by size. The outer parts
  // come slightly nearer, so the wings bend towards us.
  const at = (side, a, b) => [x + side * a * size, y + b * size, z - 0.05 * a]
  for (const side of [-1, 1]) {
    // The wing is 0.5 deep at the body and narrows with the square of s to 0.14 at the tip, which
    // gives the rounded outline.
    world.bent(10, 3, (s, t) => at(side, s * 1.15, 0.28 + 0.34 * Math.sin(s * 2.3) - t * (0.5 - 0.36 * s * s)), wings)
    world.flat([at(side, 0, -0.1), at(side, 0.16, -0.25), at(side, 0.5, -0.95), at(side, 0.26, -0.8)], wings)
    // The pale patches are moved 0.04 nearer; in the plane of the wing they would fight with the
    // red or blue beneath.
    world.flat([at(side, 0.5, 0.36), at(side, 0.8, 0.4), at(side, 0.66, 0.22)].map(([a, b, c]) => [a, b, c - 0.04]), plain('#f3ead2'))
  }
  // The breast lies nearer still, at 0.06, and covers the seam where the two halves meet.
  world.flat([at(-1, 0.13, 0.5), at(1, 0.13, 0.5), at(1, 0, -0.3)].map(([a, b, c]) => [a, b, c - 0.06]), plain('#f3ead2'))
}

/** a paper dragon's head, and behind it a train of discs; returns where its string is tied */
function centipede(world, [x, y, z], chance) {
  // Counts from the tail to the head: the discs grow from 0.172 to 0.3 as i falls, while their
  // places swing in a sine and come nearer.
  for (let i = 16; i >= 0; i--) {
    const at = [x + i * 0.34, y + 0.5 * Math.sin(i * 0.42) + i * 0.045, z + i * 0.12]
    const r = 0.3 - i * 0.008
    tube(world, [[at[0], at[1] - r - 0.24, at[2]], [at[0], at[1] + r + 0.24, at[2]]], 0.016, plain('#e0b45a'), { sides: 3 })
    // Multiplying the radius by t fills the disc from its middle to the rim; the three colours
    // take turns along the train.
    world.put({ at, turn: 32 }, () => world.bent(16, 1, (s, t) => [Math.cos(s * 6.283) * r * t, Math.sin(s * 6.283) * r * t, 0], cloth(['#d8401f', '#f0c04a', '#2f7d80'][i % 3])))
  }
  // The head sits 0.2 to the side of and nearer than the first disc, so it hides the start of the
  // train.
  world.put({ at: [x - 0.2, y, z - 0.2], turn: 214, size: 0.8 }, () => lionHead(world, { colour: '#d8301c' }, chance))
  return [x - 0.1, y - 0.1, z - 0.1]
}

/** every brick of it holds a small Buddha in a round frame */
const niches = (colour) =>
  once(`niches ${colour}`, () => {
    // The 0.9 here must match the 0.9 that paint divides by, or the round frames drift off the
    // bricks.
    const base = brick(colour, { wide: 0.9, high: 0.9 })
    return {
      colour,
      paint(spot) {
        // The plain brick is painted first, because the frame and the figure are blended at half
        // strength over its colour.
        base.paint(spot)
        // Taking off the whole part and a half gives a place within the brick from -0.5 to 0.5,
        // also for negative u and v: u 2.0 becomes -0.278.
        const [u, v] = [spot.u / 0.9, spot.v / 0.9].map((a) => a - Math.floor(a) - 0.5)
        const d = Math.hypot(u, v)
        // Within 0.16 of the middle lies the pale figure, from there to 0.38 the dark hollow. As
        // 0.38 is less than half a brick, neighbouring frames do not touch.
        if (d < 0.38) blend(spot.colour, d < 0.16 ? [226, 168, 116] : [104, 56, 36], 0.5)
      },
    }
  })
