// 兵变: the chests are open and empty. One shows by torchlight what a year of service has brought him; behind him the camp closes in on the paymaster.
import { seeded } from '../../ink/random.mjs'
import { compose } from '../compose.mjs'
import { near } from '../figures/near/figure.mjs'
import { likeness } from '../figures/near/likeness.mjs'
import { person } from '../figures/person.mjs'
import { light } from '../light/tones.mjs'
import { World } from '../light/world.mjs'
import { campfire, pavilion, tent } from '../parts/camps.mjs'
import { cart, pole } from '../parts/carts.mjs'
import { banner } from '../parts/insignia.mjs'
import { torch } from '../parts/lamps.mjs'
import { land } from '../parts/land.mjs'
import { clay, limb, lump } from '../shapes/clay.mjs'
import { box } from '../shapes/solids.mjs'
import { wood } from '../stuff/built.mjs'
import { cloth, plain } from '../stuff/cloth.mjs'
import { ground } from '../stuff/land.mjs'
import { Wash } from '../wash.mjs'

export default async function bingbian() {
  // One sequence serves tents, crowd, near figures and campfire in the order of the calls; a draw
  // added early changes all that come later.
  const chance = seeded('bingbian')
  const sky = new Wash().sky('#0d1424', '#27303f', { torn: 0.7, horizon: 280 }).glow(700, 270, 460, '#a8501f', 0.4)
  // Sun and sky are kept weak, so the shapes are modelled mostly by the lamps set further down.
  const world = new World(
    { eye: [0, 1.62, 0], lens: 1340, horizon: 288 },
    { from: [-0.4, 0.8, -0.2], sun: light('#7f95c0', 0.1), sky: light('#5f76a4', 0.26), ground: light('#8a5a38', 0.14) },
  )
  land(world, [-34, 34, 2, 110], ground('#7d6a52', { patches: [['#5a5038', 0.4, 3]] }), undefined, 1.2)
  for (const [x, z, lit] of [[-22, 46, 0.1], [-15, 40, 0], [-8, 48, 0.16], [-1, 42, 0], [19, 44, 0], [26, 40, 0.12], [-29, 38, 0], [5, 52, 0.1], [33, 50, 0]]) {
    world.put({ at: [x, 0, z], turn: chance.near(14) }, () => tent(world, { lit }))
  }
  world.put({ at: [13, 0, 42] }, () => pavilion(world, { lit: 0.05, trim: '#8a2f22' }))
  world.put({ at: [8.6, 0, 32] }, () => banner(world, { high: 6.2, wide: 2.2, tall: 1.9, border: '#d3a650', blow: 0.6 }))

  // he has climbed on the cart that brought the chests; all of them stand open
  const [x0, z0] = [2.6, 21]
  const chest = wood('#7d3a26')
  // Drawn about its own origin, so each caller sets it down with `world.put`. The box is solid;
  // its dark top is what makes it look open and empty.
  const openChest = () => {
    box(world, [0, 0, 0], [1.1, 0.5, 0.65], chest, { top: plain('#1d1512') })
    // The lid stands upright on the back edge: z = 0.33 is half the depth of 0.65.
    world.put({ at: [0, 0.5, 0.33], separate: false }, () => box(world, [0, 0, 0.06], [1.1, 0.6, 0.08], chest))
  }
  world.put({ at: [x0, 0, z0] }, () => cart(world, () => world.put({ at: [-0.7, 0, 0.1] }, openChest)))
  world.put({ at: [x0 - 2.2, 0, z0 - 2.4], turn: 20 }, openChest)
  // This one lies on its side, so width and height are exchanged, and the dark top faces sideways
  // after the tip of 90. Half of 0.65 is about 0.32, which puts its lower side on the ground.
  world.put({ at: [x0 + 2.4, 0.32, z0 - 2.7], tip: 90, turn: 24 }, () => box(world, [0, -0.5, 0], [0.65, 1.1, 0.6], chest, { top: plain('#1d1512') }))
  // 0.84 lifts him onto the cart; he stands to the right of the chest, which is set at -0.7.
  person(world, [x0 + 0.35, 0.84, z0 - 0.1], { pose: 'cheer', turn: 250, dress: 'robe', badge: true, colour: '#c0341f', head: 'wusha' }, chance)
  // Two guards, one on each side of the cart. Their turns are the reverse of the crowd's on the
  // same side, so they face outwards against it, and their poles lean outwards too.
  for (const side of [-1, 1]) {
    const man = person(world, [x0 + side * 2.2, 0, z0 + 0.5], { pose: 'thrust', turn: side > 0 ? 0 : 180, dress: 'coat', colour: '#33587a', head: 'helmet' }, chance)
    pole(world, man.left, { below: 0.8, above: 1, lean: side * 1.2 })
  }

  // from both sides they press in
  const fires = []
  for (let i = 0; i < 64; i++) {
    // Three of every five come from the left: 39 men there, 25 on the right.
    const side = i % 5 < 3 ? -1 : 1
    // Four rows against a cycle of five for the sides: as the two share no factor, each row gets
    // men on both sides.
    const row = i % 4
    // Every five men the crowd reaches 1.05 further out, from 3.2 to 15.8 before the scatter, so
    // it begins outside the guards at 2.2. The first and last rows stand 0.3 further back than the
    // middle two, which bends the front round the cart.
    const x = x0 + side * (3.2 + Math.floor(i / 5) * 1.05 + chance.near(0.5) + Math.abs(row - 1.5) * 0.3)
    const z = 18 + row * 2.1 + chance.near(0.5)
    // A pose named twice is drawn twice as often; the same holds for the lists of dress and head
    // below.
    const pose = chance.pick(['raise', 'raise', 'cheer', 'thrust', 'stride', 'point'])
    const man = person(world, [x, 0, z], {
      pose, turn: (side > 0 ? 180 : 0) + chance.near(16), dress: chance.pick(['coat', 'coat', 'jacket']),
      colour: chance.pick(['#5d4a3c', '#6d3a2c', '#4c5a62', '#77603f']), head: chance.pick(['helmet', 'cloth', 'cloth', 'felt', 'bun']),
    }, chance)
    // Nine men carry torches (i = 1, 8, up to 57). `torch` returns the place of its flame, kept
    // here for a lamp and later for the painted fire.
    if (i % 7 === 1) fires.push(torch(world, man.right, { lean: -side * 0.15 }))
    else if (pose !== 'point') pole(world, man.right, { below: 0.7, above: chance.between(1.2, 1.9), lean: -side * chance.between(0, 0.8) })
  }
  const soldier = near(world, [-0.85, 0, 3.75], {
    face: await likeness('who shows his purse', { build: 'craggy', skin: 'dark', beard: 'round', age: 39, mood: 'fierce', marks: ['scar cheek'] }), turn: 304, height: 1.7, pose: 'attend',
    hat: { kind: 'turban', colour: '#a5301f' }, head: { look: 8 }, dress: { cut: 'coat', colour: '#5d6a6a', collar: '#2a2a2a', sash: '#8a3a2a', folds: 1.2 },
    hands: [{ at: [0.26, 0.74, 0.12], grip: 'pinch', way: [0.6, 0.6, 0.2], palm: [0, -0.4, -1] }, { at: [0.2, 0.6, -0.12], grip: 'flat', way: [0.8, 0.1, -0.5], palm: [0, 1, 0] }],
  }, chance)
  // turned inside out: one copper falls
  const [x, y, z] = soldier.left
  // The purse hangs 0.13 under the hand, just the height of its neck, so the neck ends between the
  // fingers.
  world.put({ at: [x + 0.01, y - 0.13, z - 0.01] }, () => {
    clay(world, [lump([0, 0, 0], [0.062, 0.07, 0.05]), limb([[0, 0.04, 0], [0, 0.13, 0]], [0.035, 0.014]), lump([0.02, -0.05, 0], [0.05, 0.03, 0.045])], cloth('#b58a4c'), { cell: 0.007, soft: 0.03, alike: false })
    // A flat ring from radius 0.007 to 0.024, so the coin has its hole; at -0.17 it is already
    // clear of the purse.
    world.bent(18, 1, (s, t) => [0.02 + Math.cos(s * 6.283) * (0.007 + 0.017 * t), -0.17 + Math.sin(s * 6.283) * (0.007 + 0.017 * t), -0.02], plain('#e0b45a'), { round: true })
  })
  const mate = near(world, [0.78, 0, 4.3], {
    face: await likeness('who holds the torch', { build: 'long', skin: 'tan', beard: 'stubble', age: 24, mood: 'bitter', marks: [] }), turn: 214, height: 1.74,
    hat: { kind: 'helmet', plume: '' }, head: { look: -4 }, dress: { cut: 'coat', colour: '#7a3226', collar: '#241d1a', sash: '#4a3a2c' },
    hands: [{ at: [0.12, 0.84, 0.17], grip: 'hold', way: [0.5, 0.4, -0.5], palm: [0, 0, -1] }, { grip: 'hold', way: [0.4, -0.5, 0.2] }],
  }, chance)
  // The torch needs the hand's place, so `mate` has to be made first.
  const flame = torch(world, mate.left, { long: 0.7, lean: -0.12 })
  // Moved 0.25 towards the eye, so the light falls on the sides of the two men that we see.
  world.lamp([flame[0] - 0.05, flame[1] + 0.1, flame[2] - 0.25], '#ffa050', 2.5, { size: 0.9, reach: 8 })
  world.lamp([-0.2, 1.6, 1.6], '#ff9c54', 0.6, { size: 1.3, reach: 6, shadow: false })
  // Only the lamps 0, 3 and 6 cast shadows; the other six just add light.
  for (const [i, at] of fires.entries()) world.lamp([at[0], at[1] + 0.25, at[2] - 0.2], '#ff9440', 1.7, { size: 1.5, reach: 16, shadow: i % 3 === 0 })
  const blaze = [x0 - 4.4, 0, z0 + 4.4]
  world.put({ at: blaze }, () => campfire(world, chance))
  // The strongest lamp, behind the cart, sets the crowd off against the dark; the weaker one after
  // it stands 6 in front of the cart, without shadow, and lights what faces us.
  world.lamp([blaze[0], 1.2, blaze[2] - 0.4], '#ff8a36', 5, { size: 2.4, reach: 28 })
  world.lamp([x0, 4, z0 - 6], '#ff9a50', 1.3, { size: 2.4, reach: 16, shadow: false })

  // Fire and smoke are painted in this callback from the same places as the lamps, so a moved
  // torch takes its light and its flame along.
  return compose(world, sky, (airs) => {
    airs.smoke([blaze[0], 1.4, blaze[2]], 14, 0.8, 5, { colour: '#2a2422', bright: '#6a4a38', lit: '#d8702c', wind: 0.25, thick: 0.6 })
    airs.flame(blaze, 3.4, 2).glow([blaze[0], 1.4, blaze[2]], 7, '#ff8a36', 0.5)
    airs.flame([flame[0], flame[1] - 0.03, flame[2]], 0.42, 0.17, { wind: 0.2, seed: 3 }).glow([flame[0], flame[1] + 0.12, flame[2]], 0.8, '#ff9a44', 0.6)
    // The flame starts 0.04 under the returned place, so that it overlaps the torch's head.
    for (const at of fires) airs.flame([at[0], at[1] - 0.04, at[2]], 0.62, 0.3, { wind: 0.3 }).glow([at[0], at[1] + 0.2, at[2]], 1.9, '#ff9a44', 0.55)
  }, { edge: 0.4 })
}
