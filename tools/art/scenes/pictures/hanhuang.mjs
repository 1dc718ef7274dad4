// 大旱: he has dug a hand deep and it is dust. Behind him, under a red sun, whoever can still walk walks away.
import { ease } from '../../ink/numbers.mjs'
import { noise } from '../../ink/noise.mjs'
import { seeded } from '../../ink/random.mjs'
import { compose } from '../compose.mjs'
import { near } from '../figures/near/figure.mjs'
import { likeness } from '../figures/near/likeness.mjs'
import { person } from '../figures/person.mjs'
import { light } from '../light/tones.mjs'
import { World } from '../light/world.mjs'
import { barrow, pole, yoke } from '../parts/carts.mjs'
import { land } from '../parts/land.mjs'
import { bareTree } from '../parts/trees.mjs'
import { ball } from '../shapes/solids.mjs'
import { plain } from '../stuff/cloth.mjs'
import { cracks, ground } from '../stuff/land.mjs'
import { Wash } from '../wash.mjs'

/**
 * Sets a near man and the dust from his hand before a line of people on cracked ground. The height
 * function rise shapes the land and also gives the trees, the barrow and the walkers their
 * footing, so whatever stands out there has to ask it for its y. Loads, stick and dust hang from
 * points that person and near return, so each is made after its bearer. All the scatter comes from
 * one seeded generator, and the order of the calls therefore matters.
 */
export default async function hanhuang() {
  const chance = seeded('hanhuang')
  const sky = new Wash()
    .sky('#a08a68', '#e0b67c', { torn: 0.35, horizon: 230 })
    .glow(800, 196, 420, '#f2a860', 0.75)
    .disc(800, 190, 50, '#c8341c', 0.92)
    .range({ foot: 278, height: 36, breadth: 380, seed: 8, ink: '#a07c54', fade: 20, rough: 0.2, strength: 0.5 })
  const world = new World(
    { eye: [0, 1.0, 0], lens: 1500, horizon: 254 },
    {
      from: [0.35, 0.42, 0.84], sun: light('#ffb070', 1.3), sky: light('#d9b88c', 0.62), ground: light('#b08050', 0.36),
      air: { colour: '#d9a870', from: 22, deep: 120, most: 0.9 },
    },
  )
  // The first term is a low ripple everywhere. The second, nine times as strong, fades in between
  // z 90 and 160, so hills rise only far behind the walkers.
  const rise = (x, z) => 0.1 * noise(x / 6, z / 6) + 0.9 * ease(90, 160, z) * noise(x / 40, z / 30)
  land(world, [-110, 110, 1.6, 420], ground('#b8925e', { rough: 0.4, more: cracks }), rise, 1.6)
  for (const [x, z, high] of [[12.5, 36, 6.8], [-25, 66, 7], [23, 92, 7]]) world.put({ at: [x, rise(x, z), z] }, () => bareTree(world, high, chance, { forks: 6, colour: '#4a382a', spread: 0.7 }))

  // The keys in who come last and win over the defaults. A colour is drawn from chance even when
  // who brings its own, so giving or removing one doesn't shift later draws. The figure is
  // returned for callers that need its shoulder or hand.
  const people = (x, z, who) => person(world, [x, rise(x, z), z], {
    colour: chance.pick(['#7d6c52', '#6b5a48', '#5d6468', '#8a7450']), head: 'cloth', under: '#a8946e', ...who,
  }, chance)
  // the old mother on the barrow, he pushes, the boy pulls
  const [x, z] = [4.6, 22]
  // The callback is asked per side and puts a rider only where side is positive. Her place is
  // counted from the barrow's own frame, not from the ground.
  world.put({ at: [x, rise(x, z), z] }, () => barrow(world, (side) => side > 0 && person(world, [0, -0.34, 0], {
    pose: 'sit', turn: 0, height: 1.45, dress: 'gown', colour: '#5f5a62', under: '#77706a', head: 'grey', nod: 0.4,
  }, chance)))
  people(x - 1.6, z, { pose: 'wheel', head: 'straw' })
  people(x + 2.6, z - 0.2, { pose: 'tow', height: 1.2, colour: '#8a4a3a', head: 'bun' })
  const wife = people(x - 3.7, z + 0.7, { pose: 'burden', dress: 'gown', colour: '#7c6a74', under: '#9a8a72', head: 'matron' })
  // The child hangs from the wife's shoulder, not from rise, so it moves with her.
  person(world, [wife.shoulder[0] - 0.42, wife.shoulder[1] - 0.62, wife.shoulder[2] - 0.1], { pose: 'squat', height: 0.78, colour: '#a5503c', head: 'child' }, chance)
  const far = people(x - 6.4, z + 3, { pose: 'carry' })
  yoke(world, far.shoulder, 0, { kind: 'bundle', fill: '#8d7a5c' })
  const old = people(x + 5.4, z + 2, { pose: 'walk', head: 'grey', beard: '#cfc7b8', nod: 0.5 })
  pole(world, old.right, { below: 0.8, above: 0.5, tip: '' })
  // The line winds away from x 10 at z 34 to about x -5 at z 126, before scatter: the sine swings
  // it by 7 while i * 0.5 draws it steadily to the left.
  for (let i = 0; i < 24; i++) {
    people(10 + Math.sin(i / 4) * 7 + chance.near(1.5) - i * 0.5, 34 + i * 4 + chance.near(2), { pose: chance.pick(['walk', 'stride', 'carry', 'burden']), turn: 30 })
  }

  // The pose is spelled out in points instead of a name. The places of the hands are therefore in
  // pose, and the hands list gives only grip and direction.
  const man = near(world, [-1.06, 0, 3.5], {
    face: await likeness('the peasant', { build: 'craggy', skin: 'brown', beard: 'stubble', age: 58, mood: 'sorrowful', marks: [], face: { flesh: -1.2 } }), turn: 330, height: 1.7,
    pose: { hip: [-0.1, 0.16], neck: [0.07, 0.45], hands: [[0.36, 0.4, 0.02], [0.3, 0.14, -0.08]], knees: [[0.17, 0.27, 0.1], [0.15, 0.25, -0.12]], feet: [[0.06, 0, 0.09], [0.02, 0, -0.11]] },
    hat: { kind: 'turban', colour: '#bfae8c' }, head: { nod: 12 }, dress: { cut: 'jacket', colour: '#7a6a56', collar: '#4a3f34', sash: '#5b4a36', trousers: '#8a7a60', folds: 1.2 },
    hands: [{ grip: 'cup', way: [0.9, -0.1, -0.45], palm: [0.1, 1, 0] }, { grip: 'flat', way: [0.5, -0.8, 0], palm: [-0.7, -0.5, 0] }],
  }, chance)
  // dust runs through his fingers
  const [a, b, c] = man.left
  // Three stuffs are made once and shared by all the grains below, instead of one for each of
  // nearly 750 balls.
  const dust = ['#c08a50', '#d8ae74', '#a5743e'].map((colour) => plain(colour, { ink: 0 }))
  for (let i = 0; i < 46; i++) ball(world, [a + chance.near(0.045), b + 0.012 + chance.near(0.014), c + chance.near(0.035)], chance.between(0.006, 0.015), chance.pick(dust), { sides: 6 })
  for (let i = 0; i < 700; i++) {
    // Here t is how far a grain has fallen. Drift grows with its square and scatter with t itself,
    // so the stream bends and widens: at t = 0.5 it is 0.34 below the hand and 0.045 aside, at t =
    // 1 it is 0.65 below and 0.12 aside.
    const t = chance.next()
    ball(world, [a + 0.02 + chance.near(0.01 + 0.04 * t) + 0.1 * t * t, b - 0.03 - 0.62 * t, c + chance.near(0.012 + 0.05 * t)], chance.between(0.0025, 0.006), chance.pick(dust), { sides: 4 })
  }
  // The sun stands behind the scene, so this lamp between the eye and the man lights the side he
  // turns to us. It casts no shadow that would contradict the sun.
  world.lamp([-0.4, 1.3, 1.2], '#f0b07a', 0.8, { size: 2, reach: 7, shadow: false })
  return compose(world, sky, (airs) => {
    airs.smoke([a + 0.05, b - 0.62, c], 0.5, 0.08, 0.5, { colour: '#c9a070', bright: '#e8c898', wind: 0.9, thick: 0.35 })
    airs.mist(282, 34, 50, '#e6b47a', 0.8, 4)
  })
}
