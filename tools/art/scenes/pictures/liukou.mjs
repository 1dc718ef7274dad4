// 流寇: whoever had nothing left to eat has joined. One looks back at the village they leave burning, his blade on his shoulder.
import { clouds, noise } from '../../ink/noise.mjs'
import { ease } from '../../ink/numbers.mjs'
import { seeded } from '../../ink/random.mjs'
import { compose } from '../compose.mjs'
import { near } from '../figures/near/figure.mjs'
import { likeness } from '../figures/near/likeness.mjs'
import { rider } from '../figures/horse.mjs'
import { person } from '../figures/person.mjs'
import { light } from '../light/tones.mjs'
import { World } from '../light/world.mjs'
import { pole } from '../parts/carts.mjs'
import { house } from '../parts/houses.mjs'
import { banner } from '../parts/insignia.mjs'
import { land } from '../parts/land.mjs'
import { tube } from '../shapes/solids.mjs'
import { blend, cloth, plain } from '../stuff/cloth.mjs'
import { cracks, ground } from '../stuff/land.mjs'
import { Wash } from '../wash.mjs'

/**
 * The village list serves twice: its houses are built in the world, and its fires are painted only
 * in the last step, when compose hands over the airs. The two men in front are finished before
 * their tools, since blade and hoe are laid out from the hands that near returns. All the random
 * choices come from one chance, in the order of the code.
 */
export default async function liukou() {
  const chance = seeded('liukou')
  const sky = new Wash()
    .sky('#7f868c', '#f2d096', { torn: 0.7, horizon: 296 })
    .glow(240, 266, 460, '#ffd08a', 0.75)
    .range({ foot: 318, height: 60, breadth: 340, seed: 12, ink: '#a8845a', fade: 50, rough: 0.5, strength: 0.7 })
  const world = new World(
    { eye: [0, 1.6, 0], lens: 1420, horizon: 304 },
    {
      from: [-0.72, 0.4, -0.2], sun: light('#ffcf8c', 1.25), sky: light('#b4b8c4', 0.56), ground: light('#c9a468', 0.36),
      air: { colour: '#e6c288', from: 30, deep: 150, most: 0.8 },
    },
  )
  // Flat up to z 90, then hills that reach their full height at 170. The crowd ends near z 56, so
  // its people can be put at height 0 without asking for the ground.
  const height = (x, z) => 9 * ease(90, 170, z) * noise(x / 34 + 5, z / 40)
  // The colour is taken apart before cracks paints over it, and is then blended back in. At least
  // 0.6 of the old colour returns, so the cracks never show at more than 0.4 of their strength.
  // Where the clouds value is 0.4 or less they vanish altogether.
  const dry = (spot) => {
    const [r, g, b] = spot.colour
    cracks(spot)
    blend(spot.colour, [r, g, b], Math.max(ease(0.62, 0.4, clouds(spot.x / 5, spot.z / 4, 3)), 0.6))
  }
  land(world, [-120, 120, 2, 200], ground('#c29a60', { patches: [['#a08a54', 0.24, 4]], more: dry }), height, 1.6)
  // a village; the third number says whether it burns
  const village = [[-34, 84, 1], [-25, 78, 0], [-17, 82, 1], [-8, 90, 0], [-42, 92, 0]]
  for (const [x, z] of village) world.put({ at: [x, 0, z], turn: chance.near(20) }, () => house(world, { wide: 7, deep: 5, tile: '#4b3a30', wall: '#8a6544' }))

  const colours = ['#6b5a48', '#7d6c52', '#5e5a50', '#8a7450', '#5d5348', '#86604a']
  for (const [x, z, high, seed] of [[5.2, 17, 4.2, 1], [9.4, 22, 4.4, 2], [8.6, 30, 4.8, 5], [15, 28, 4.6, 3], [15, 40, 5, 4], [3.6, 38, 4.6, 6]]) {
    const man = person(world, [x, 0, z], { pose: 'guard', turn: 150, colour: chance.pick(colours), head: 'red' }, chance)
    // Only x and z are taken from the hand. The height is 0, so the staff stands on the ground and
    // still passes through his grip.
    world.put({ at: [man.right[0], 0, man.right[2]] }, () => banner(world, { high, wide: 2.5, tall: 1.6, colour: '#b8281a', torn: 0.3, wind: 1, seed }))
  }
  rider(world, [1.2, 0, 27], { pose: 'ride', turn: 150, coat: '#e4dccb', saddle: '#b0281a', colour: '#24568c', head: 'felt', height: 1.8 }, chance)
  // Eight abreast and 2.4 from rank to rank, so 130 men make sixteen full ranks and two
  // stragglers. Before the jitter, i = 17 is row 1 of the third rank: z is 21.8 and x is about
  // 4.33. The term with 0.12 pushes each rank further right, which slants the column, and it needs
  // z worked out first.
  for (let i = 0; i < 130; i++) {
    const row = i % 8
    const z = 17 + Math.floor(i / 8) * 2.4 + chance.near(0.8)
    // A word that stands twice in a list is drawn twice as often: walk and cloth each come up two
    // times in five.
    const man = person(world, [2.6 + row * 1.15 + (z - 17) * 0.12 + chance.near(0.5), 0, z], {
      pose: chance.pick(['walk', 'stride', 'walk', 'guard', 'carry']), turn: 140 + chance.near(14), colour: chance.pick(colours),
      head: chance.pick(['cloth', 'cloth', 'straw', 'bun', 'red']), dress: chance.chance(0.14) ? 'gown' : 'jacket',
    }, chance)
    // Every third man, from the first on, goes empty-handed. The draws for the pole happen only
    // when there is one, so another condition here also changes the men behind.
    if (i % 3) pole(world, man.right, { below: 0.7, above: chance.between(0.8, 1.6), lean: -chance.between(0, 0.7), tip: chance.pick(['spear', 'hoe', 'fork', 'blade']), tuft: '' })
  }

  const man = near(world, [-0.5, 0, 3.5], {
    face: await likeness('the rebel with the blade', { build: 'bull', skin: 'dark', beard: 'wild', age: 36, mood: 'bitter', marks: ['scar cheek'] }), turn: 236, height: 1.74,
    hat: { kind: 'felt', colour: '#d8ccb0' }, head: { look: -26, nod: 2 }, dress: { cut: 'jacket', colour: '#6d4a3a', collar: '#3a2c26', sash: '#a02c1c', folds: 1.2 },
    hands: [{ at: [0.06, 0.47, 0.16], grip: 'rest' }, { at: [0.17, 0.66, -0.13], grip: 'hold', way: [0.5, 0.3, 0.8], palm: [-0.2, 0.5, 0.3] }],
  }, chance)
  // 朴刀: from his hand over the shoulder
  const [x, y, z] = man.right
  // The line of the weapon: back, up and to the side. Its length is about 0.78, so one step of t
  // is shorter than one unit of the world.
  const [dx, dy, dz] = [-0.42, 0.5, 0.42]
  // A point measured from the hand, where t is 0. Negative t runs down the shaft and positive t
  // over the shoulder. The second value moves across the weapon, nearly square to it, and the
  // third moves in depth for the thickness of the blade.
  const along = (t, up = 0, out = 0) => [x + dx * t + up * 0.7, y + dy * t + up * 0.7, z + dz * t + out]
  tube(world, [along(-0.55), along(0.3)], 0.016, plain('#5a3a26'), { sides: 10 })
  for (let i = 0; i < 5; i++) tube(world, [along(-0.3 + i * 0.07), along(-0.27 + i * 0.07)], 0.021, cloth('#a02c1c'), { sides: 8 })
  world.put({}, () => {
    // Width of the blade on its cutting side, from 0 at the guard to 1 at the tip. It begins at
    // 0.034 and grows to about 0.07 at 0.8. There the last term sets in and brings it down to
    // about -0.03, close to the back at -0.022, which makes the point.
    const edge = (t) => 0.034 + 0.05 * t ** 1.5 - 0.115 * Math.max(0, (t - 0.8) / 0.2) ** 1.6
    // Two sheets, one for each face. They stand 0.012 to either side of the middle at the back,
    // and the square of (1 - t) closes them to nothing at the edge. The mark hands s and t on to
    // steel, which needs to know where the edge is.
    for (const side of [-1, 1]) world.bent(20, 4, (s, t) => along(0.3 + s * 0.8, -0.022 + (edge(s) + 0.022) * t, side * 0.012 * (1 - t) ** 2), steel, { mark: (s, t) => [s, t] })
    tube(world, [along(0.29, -0.06), along(0.29, 0.05)], 0.014, plain('#3a2f2a'), { sides: 8 })
  })
  // a boy runs along: the hoe is taller than he is
  const boy = near(world, [0.62, 0, 4.4], {
    face: await likeness('the boy with the hoe', { build: 'small', skin: 'tan', age: 13, mood: 'keen' }), turn: 222, height: 1.4, pose: 'walk', hat: { kind: 'turban', colour: '#a5301f' },
    dress: { cut: 'jacket', colour: '#8a7a58', collar: '#5a4c38', sash: '#5b4a36' },
    hands: [{ at: [0.1, 0.74, 0.14], grip: 'hold', way: [0.4, 0.4, -0.6], palm: [-0.3, 0, -1] }, { grip: 'rest' }],
  }, chance)
  const [a, b, c] = boy.left
  // Both ends are set off from the boy's left hand so that the shaft passes within about 0.05 of
  // it. The iron below starts from the same upper end, so the two lines have to change together.
  tube(world, [[a + 0.2, b - 0.5, c - 0.05], [a - 0.36, b + 0.78, c + 0.1]], 0.014, plain('#7a5a3c'), { sides: 8 })
  tube(world, [[a - 0.36, b + 0.78, c + 0.1], [a - 0.2, b + 0.74, c + 0.02]], [0.02, 0.034], plain('#6a6c6e'), { sides: 4 })
  return compose(world, sky, (airs) => {
    for (const [x, z, burns] of village) {
      if (!burns) continue
      // The fire is 4 nearer than the middle of its house, which is 5 deep, so it burns in front
      // of the wall we see.
      airs.smoke([x, 3, z - 4], 34, 3, 13, { colour: '#3a302c', bright: '#8a7464', lit: '#d8612a', wind: 0.5, thick: 0.8 })
      airs.flame([x, 0.8, z - 4], 8, 6.5, { wind: 0.2 }).glow([x, 3, z - 4], 10, '#ff8a36', 0.45)
    }
    airs.mist(300, 18, 50, '#f0d49c', 0.4, 3)
  })
}

/**
 * It stands below the function that uses it. That works because liukou is called only after the
 * whole module has been read.
 */
const steel = {
  colour: '#aeb4b6',
  paint(spot) {
    // ground bright along the edge, and notched
    blend(spot.colour, [236, 238, 232], ease(0.62, 0.8, spot.v))
    // This comes after the bright edge, so the dark patches lie over it too, at no more than half
    // strength.
    blend(spot.colour, [92, 84, 78], 0.5 * ease(0.5, 0.75, clouds(spot.u * 9, spot.v * 3, 3)))
  },
}
