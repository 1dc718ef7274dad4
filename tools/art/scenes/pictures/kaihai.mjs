// 开海: a ship from the far west has come in among the junks. Its captain has a box that strikes the hour, and the official forgets that he is one.
import { ease } from '../../ink/numbers.mjs'
import { seeded } from '../../ink/random.mjs'
import { compose } from '../compose.mjs'
import { near } from '../figures/near/figure.mjs'
import { badge, likeness } from '../figures/near/likeness.mjs'
import { person } from '../figures/person.mjs'
import { light } from '../light/tones.mjs'
import { World } from '../light/world.mjs'
import { galleon, junk, sampan } from '../parts/boats.mjs'
import { yoke } from '../parts/carts.mjs'
import { banner } from '../parts/insignia.mjs'
import { land } from '../parts/land.mjs'
import { ball, box, tube, turned } from '../shapes/solids.mjs'
import { brick, wood } from '../stuff/built.mjs'
import { blend, cloth, plain } from '../stuff/cloth.mjs'
import { ground, paving, water } from '../stuff/land.mjs'
import { Wash } from '../wash.mjs'

/**
 * Top of the stone the people stand on, with the water at height 0. The eye, the quay blocks and
 * the figures are all measured from it, so a new value lifts the viewer and the people together
 * and leaves the ships where they float.
 */
const QUAY = 1.6

/**
 * Everything goes into one world, roughly from far to near, and compose lays it over the painted
 * sky at the end. The same chance runs through the whole function, so one more draw, or a loop
 * moved, changes the folk that come after it. The captain has to be built before the clock,
 * because the clock takes its place from his hands.
 */
export default async function kaihai() {
  const chance = seeded('kaihai')
  const sky = new Wash()
    .sky('#4f93bd', '#eef3e6', { torn: 0.6, horizon: 290 })
    .range({ foot: 310, height: 56, breadth: 340, seed: 21, ink: '#6f96a4', mineral: '#7fae9c', fade: 50, rough: 0.4, strength: 0.7 })
  const world = new World(
    { eye: [0, QUAY + 1.5, 0], lens: 1280, horizon: 306 },
    {
      from: [-0.4, 0.8, -0.44], sun: light('#fff6e0', 1.1), sky: light('#bcd6e2', 0.56), ground: light('#b5b294', 0.32),
      air: { colour: '#dcebe8', from: 70, deep: 260, most: 0.8 },
    },
  )
  land(world, [-260, 260, 10, 520], water('#3f9a9c', { light: '#eefaf2', calm: 0.45, swell: 1.7 }), () => 0, 4)
  // Each hill is a dome on an ellipse. The hypot is 0 in the middle and 1 at the rim, and 1.57, a
  // quarter turn, brings the cosine from 1 down to 0 there. Math.min holds the corners at that
  // value, which would otherwise run on into negative cosines and deep pits. With high at 16 the
  // middle stands at 15.5 and the rim at about -0.5, just under the water.
  for (const [x, z, wide, high] of [[-120, 300, 60, 16], [150, 340, 80, 20]]) land(world, [x - wide, x + wide, z - 20, z + 20], ground('#8fae84'), (a, b) => high * Math.cos(Math.min(1.57, Math.hypot((a - x) / wide, (b - z) / 20) * 1.57)) - 0.5, 4)

  // the quay on which they stand, and a second one to the right
  box(world, [0, -2, 7], [60, 2 + QUAY, 11], brick('#b5ac98', { wide: 0.8, high: 0.34 }), { top: paving('#d6cbb2', { slab: 0.9 }) })
  box(world, [24, -2, 30], [22, 2 + QUAY, 36], brick('#b5ac98', { wide: 1.2, high: 0.5 }), { top: paving('#d6cbb2', { slab: 1.2 }) })
  for (const x of [-6.4, -2.1, 2.2, 6.5]) turned(world, [x, QUAY, 11.8], [[0.2, 0], [0.16, 0.5], [0.22, 0.62], [0, 0.66]], plain('#7d6a52'), { sides: 12 })
  world.put({ at: [-3.6, -0.2, 44], turn: 168 }, () => galleon(world, {}))
  world.put({ at: [-34, 0, 74], turn: 12 }, () => junk(world, { long: 22, sails: 1 }))
  world.put({ at: [26, 0, 96], turn: 170 }, () => junk(world, { long: 22, sails: 1, canvas: '#c98f5c' }))
  world.put({ at: [48, 0, 150], turn: 20 }, () => junk(world, { long: 22, sails: 1 }))
  world.put({ at: [7, 0, 20], turn: 172 }, () => sampan(world, {}))
  // The spread of who comes last, so a caller can replace the colour or the head. Both picks are
  // drawn even then, which keeps the later draws in step.
  const folk = (x, z, who) => person(world, [x, QUAY, z], { colour: chance.pick(['#4f6f86', '#7d6c52', '#8a5a48', '#5d7a62']), head: chance.pick(['straw', 'cloth', 'bun']), ...who }, chance)
  // Odd numbers bear a box on the shoulder, even ones a yoke with bundles. Every third man, from
  // the first on, turns to 80 and the others to 250, so that they go both ways. The loads are
  // placed from man.shoulder, so each man must exist before his load.
  for (let i = 0; i < 9; i++) {
    const man = folk(14.5 + (i % 3) * 2.6, 17 + i * 2.6, { pose: i % 2 ? 'burden' : 'carry', turn: i % 3 ? 250 : 80 })
    if (i % 2) world.put({ at: [man.shoulder[0] - 0.1, man.shoulder[1] + 0.22, man.shoulder[2] - 0.1] }, () => box(world, [0, -0.1, 0], [0.62, 0.36, 0.46], cloth(i % 4 === 1 ? '#c8643a' : '#d6c193')))
    else yoke(world, man.shoulder, 0, { kind: 'bundle', fill: ['#d9a53c', '#2f7d80', '#b8301c'][i % 3] })
  }
  // Two layers of four casks: k 0 to 3 stand on the quay and k 4 to 7 on top of them. A cask is
  // 0.92 high and 0.74 across at its widest, so the steps of 0.95 and 0.8 keep them just clear of
  // each other.
  for (let k = 0; k < 8; k++) turned(world, [-7 + (k % 4) * 0.8, QUAY + Math.floor(k / 4) * 0.95, 9.6], [[0.3, 0], [0.37, 0.45], [0.3, 0.92], [0, 0.92]], wood('#8a6240'), { sides: 16 })
  world.put({ at: [13.4, QUAY, 14] }, () => banner(world, { high: 5.6, wide: 2.4, tall: 1.9, colour: '#d9a53c', border: '#b8301c' }))

  // Both hands are cupped with the palms up, at the same height and mirrored about his middle,
  // ready for something to rest across them. A change to one hand tilts him away from the clock,
  // which stays level.
  const captain = near(world, [-0.5, QUAY, 3.9], {
    face: await likeness('the captain from the west', { build: 'western', skin: 'ruddy', beard: 'pointed', age: 42, hair: 'loose', mood: 'amused', look: { hair: '#8a5a34', beard: '#a0683a' }, marks: [] }), turn: 292, height: 1.78, pose: 'attend',
    hat: { kind: 'brim' }, head: { look: 0 }, dress: { cut: 'coat', colour: '#24242c', ruff: '#f4efe2', sash: '#c9722f' }, collar: '#24242c',
    hands: [{ at: [0.29, 0.625, 0.09], grip: 'cup', way: [0.9, 0.1, -0.3], palm: [0, 1, 0] }, { at: [0.29, 0.625, -0.1], grip: 'cup', way: [0.9, 0.1, 0.3], palm: [0, 1, 0] }],
  }, chance)
  near(world, [0.98, QUAY, 2.72], {
    face: await likeness('who forgets his rank', { build: 'owl', skin: 'light', beard: 'locks', age: 51, mood: 'keen', marks: [] }), turn: 164, height: 1.66,
    pose: { hip: [-0.07, 0.49], neck: [0.11, 0.78], hands: [[0.12, 0.5, 0.12], [0.34, 0.68, -0.06]], knees: [[-0.01, 0.26], [-0.01, 0.26]], feet: [[0.02, 0], [0, 0]] },
    hat: { kind: 'wusha' }, head: { nod: 8 }, dress: { cut: 'robe', colour: '#b0301e', pattern: 'clouds', badge: await badge('silver'), belt: '#e2d6b4' },
    hands: [{ at: [0.02, 0.56, 0.16], grip: 'rest', way: [0.4, -0.2, -0.6] }, { grip: 'point', way: [1, -0.05, 0.1], palm: [0, -0.6, 1] }],
  }, chance)
  // 自鸣钟: gilt, with a bell on its roof
  const [a, b] = [captain.left, captain.right]
  // Halfway between the two hands, lifted by 0.02 and brought as much nearer to the viewer. Inside
  // this call the measures are the clock's own: y 0 is its underside and the dial is on the side
  // of negative z.
  world.put({ at: [(a[0] + b[0]) / 2 + 0.01, (a[1] + b[1]) / 2 + 0.02, (a[2] + b[2]) / 2 - 0.02], turn: -12 }, () => {
    // Paler gilt where the surface looks up. A way of [0, 1, 0] gives 1 and the full 0.6 of the
    // pale tone, while [0, 0, -1], straight at the viewer, gives 0.5 and adds nothing.
    const gold = { colour: '#d2a043', paint: (spot) => blend(spot.colour, [255, 236, 180], 0.6 * ease(0.5, 1, spot.way[1] - spot.way[2] * 0.5)) }
    box(world, [0, 0, 0], [0.28, 0.035, 0.2], gold)
    // The parts are stacked by hand: base to 0.035, case to 0.285, upper plate to 0.31, then the
    // bell to 0.395 with the ball on it. A taller case means moving everything above it, and the
    // posts and dial as well.
    box(world, [0, 0.035, 0], [0.22, 0.25, 0.15], plain('#5a2a1c'))
    for (const x of [-0.115, 0.115]) for (const z of [-0.08, 0.08]) tube(world, [[x, 0.03, z], [x, 0.3, z]], 0.013, gold, { sides: 10 })
    box(world, [0, 0.285, 0], [0.28, 0.025, 0.2], gold)
    turned(world, [0, 0.31, 0], [[0.085, 0], [0.08, 0.04], [0.05, 0.075], [0, 0.085]], gold, { sides: 20 })
    ball(world, [0, 0.405, 0], 0.014, gold, { sides: 8 })
    // A disc made of one ring: s goes round and t goes out to 0.082. The case ends at z -0.075, so
    // the dial at -0.079, the marks at -0.082 and the hands at -0.085 each lie a little in front
    // of the last and don't fight for the same depth.
    world.bent(36, 1, (s, t) => [Math.cos(s * 6.283) * 0.082 * t, 0.17 + Math.sin(s * 6.283) * 0.082 * t, -0.079], plain('#f6f0de'), { round: true })
    // 0.5236 is a twelfth of a full turn. A box is placed by its underside, so 0.165 plus half of
    // its height of 0.011 centres the ring of marks on the dial's middle at 0.17.
    for (let i = 0; i < 12; i++) box(world, [Math.cos(i * 0.5236) * 0.067, 0.165 + Math.sin(i * 0.5236) * 0.067, -0.082], [0.007, 0.011, 0.003], plain('#2a2220'))
    tube(world, [[0, 0.17, -0.085], [0.028, 0.205, -0.085]], 0.0035, plain('#1c1614'), { sides: 4 })
    tube(world, [[0, 0.17, -0.085], [0.002, 0.228, -0.085]], 0.003, plain('#1c1614'), { sides: 4 })
  })
  // This light is nearer to the eye than either man, so it brightens the sides we see. It casts no
  // shadow, and its reach of 7 keeps it to the foreground.
  world.lamp([0.1, QUAY + 1.4, 1.4], '#fff2d8', 0.9, { size: 2, reach: 7, shadow: false })
  // The undefined holds the place of the function that would paint smoke or mist, as there is none
  // here.
  return compose(world, sky, undefined, { edge: 0.14 })
}
