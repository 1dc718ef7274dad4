// 大捷: they have won. Under red silk the army comes home, and the street that feared for it cannot shout loud enough.
import { seeded } from '../../ink/random.mjs'
import { compose } from '../compose.mjs'
import { passer } from '../figures/folk.mjs'
import { rider } from '../figures/horse.mjs'
import { near } from '../figures/near/figure.mjs'
import { likeness } from '../figures/near/likeness.mjs'
import { person } from '../figures/person.mjs'
import { light } from '../light/tones.mjs'
import { World } from '../light/world.mjs'
import { pole } from '../parts/carts.mjs'
import { hall } from '../parts/halls.mjs'
import { house } from '../parts/houses.mjs'
import { banner } from '../parts/insignia.mjs'
import { lantern } from '../parts/lamps.mjs'
import { land } from '../parts/land.mjs'
import { dab } from '../parts/trees.mjs'
import { gateBlock, rampart } from '../parts/walls.mjs'
import { ball, tube } from '../shapes/solids.mjs'
import { cloth, plain } from '../stuff/cloth.mjs'
import { paving } from '../stuff/land.mjs'
import { Wash } from '../wash.mjs'

/**
 * The first red stands in the list twice, so a pick finds it more often than the others.
 */
const SILKS = ['#c0301c', '#d9a53c', '#2f6a7d', '#c0301c', '#e9dfc6', '#4a7a5a']
/**
 * Houses, lanterns and the poles of the red silk are all measured from this, so the street widens
 * as one. The crowd and the column have their own numbers and would stay where they are.
 */
const HALF = 10.5 // of the street

/**
 * Works from far to near: gate and walls, the two rows of shops, silk across the street, the
 * column, the crowd, and the family close to the eye. The column shares two curves, way for the
 * place and heading for the turn, so riders and foot soldiers follow one path. Figures give back
 * the points of their hands and shoulders, from which flags, poles, cloak and paper wheel are
 * hung, so each must be made first. The scattered paper draws on chance last and leaves the rest
 * unchanged.
 */
export default async function dajie() {
  const chance = seeded('dajie')
  const sky = new Wash().sky('#6fa0bd', '#f6ead0', { torn: 0.4, horizon: 280 })
  const world = new World(
    { eye: [0, 1.86, 0], lens: 1360, horizon: 282 },
    {
      from: [-0.5, 0.72, -0.42], sun: light('#fff0cc', 1.08), sky: light('#bccfd8', 0.52), ground: light('#d0b488', 0.34),
      air: { colour: '#ecdfc2', from: 60, deep: 190, most: 0.75 },
    },
  )
  land(world, [-60, 60, 2, 260], paving('#cdb994', { slab: 1.3 }), undefined, 2.4)
  world.put({ at: [0, 0, 150] }, () => {
    gateBlock(world, { wide: 44, high: 11, deep: 16, arches: [[0, 6, 7.4]], colour: '#9a9284' })
    world.put({ at: [0, 11, 0] }, () => hall(world, { bays: 7, bay: 4.4, deep: 12, high: 5, tiers: 2, tile: '#4f7a66' }))
  })
  // The walls begin at 21 on either side, while the gate is 44 wide and reaches to 22, so they run
  // into it and leave no gap.
  rampart(world, [[-130, 0, 152], [-21, 0, 152]], { high: 9 })
  rampart(world, [[21, 0, 152], [130, 0, 152]], { high: 9 })

  for (const side of [-1, 1]) {
    let z = 15
    // Houses are added until one starts at 128 or beyond. The last can start just before that and
    // be 11 wide, so the row ends before 139, clear of the gate's front at about 142.
    for (let i = 0; z < 128; i++) {
      const wide = chance.between(8, 11)
      const high = i % 3 === 1 ? 5.6 : 3.6
      world.put({ at: [side * (HALF + 4 + chance.between(0, 0.8)), 0, z + wide / 2], turn: side * -90 }, () => {
        house(world, { wide, deep: 7, high, shop: true, wall: '#b3a388', wood: '#8a4a32' })
        // an awning, a counter's wares, a long sign that hangs before the door
        world.bent(4, 2, (s, t) => [(s - 0.5) * wide * 0.86, 2.75 - t * 0.55, -3.6 - t * 1.5], cloth(chance.pick(['#5d7d8c', '#c9b58a', '#a5604a'])))
        for (let k = 0; k < 5; k++) ball(world, [(k - 2) * wide * 0.17, 1.08, -4], 0.2, cloth(chance.pick(['#d9a53c', '#8fa35c', '#b0503a', '#e9dfc6'])), { sides: 7 })
        for (const x of [-wide * 0.4, wide * 0.32]) {
          const tone = chance.pick(SILKS)
          tube(world, [[x, high - 0.1, -3.4], [x, high + 0.5, -5.3]], 0.045, plain('#5a3526'))
          // The cloth is 0.95 wide along z and hardly 0.1 along x, so it hangs edge-on to its
          // house and shows its broad side to someone looking down the street. Adding x inside the
          // sine keeps the two signs from waving alike.
          world.bent(2, 8, (s, t) => [x + (s - 0.5) * 0.1, high + 0.4 - t * 3, -5.2 + (s - 0.5) * 0.95 + 0.06 * Math.sin(t * 7 + x)], cloth(tone))
        }
      })
      // These are placed in the street's measure, outside the house's put, and need z before it is
      // moved on to the next house.
      for (const dz of [2, wide - 2]) world.put({ at: [side * (HALF - 0.7), high - 0.9, z + dz] }, () => lantern(world, {
        size: 0.75, colour: '#c8341f', glow: 0.12, hang: 0.4,
      }))
      z += wide + 0.5
    }
  }
  // red silk across the street, from pole to pole
  for (const z of [34, 56, 84]) {
    // The silk hangs from 7.6 at the poles to 5.5 in the middle. The second sine adds four smaller
    // sags, with none at the quarters, which is where the gold balls are tied.
    const swag = (s) => 7.6 - 2.1 * Math.sin(s * Math.PI) - 0.35 * Math.abs(Math.sin(s * Math.PI * 4))
    world.bent(48, 3, (s, t) => [(s - 0.5) * 2 * (HALF + 0.6), swag(s) - t * 0.85, z + 0.12 * Math.sin(s * 30 + t)], cloth('#c8341f'))
    for (const side of [-1, 1]) tube(world, [[side * (HALF + 0.6), 0, z], [side * (HALF + 0.6), 8.2, z]], 0.11, plain('#7d2a1a'))
    for (const s of [0.25, 0.5, 0.75]) ball(world, [(s - 0.5) * 2 * (HALF + 0.6), swag(s) - 0.3, z - 0.15], 0.5, cloth('#d9a53c'), { sides: 10 })
  }

  // the column comes through the gate and turns towards us
  const way = (t) => [-1.7 + 3.4 * Math.min(1, t * 2.4) ** 0.8 - 1.7 * t, 19 + t * 112]
  // The turn goes from 216 at the front to 266 from t 0.33 on, so the far ranks ride straight down
  // the street and the near ones show their side.
  const heading = (t) => 216 + 50 * Math.min(1, t * 3)
  const ride = (t, aside, who) => {
    const [x, z] = way(t)
    // who is spread last, so what a caller gives replaces the defaults, as the general's saddle
    // and colour do.
    return rider(world, [x + aside, 0, z + aside * 0.4], { turn: heading(t), gait: 'walk', head: 'helmet', colour: '#8a3a2a', saddle: '#d9a53c', ...who }, chance)
  }
  const general = ride(0, 0, { coat: '#ece6d8', saddle: '#c8301c', colour: '#c8301c', height: 1.85, beard: '#3a302c', pose: 'ride' })
  // his cloak
  const [gx, gy, gz] = general.shoulder
  world.bent(6, 6, (s, t) => [gx + 0.1 + 0.42 * t + (s - 0.5) * 0.3, gy - t * 0.95, gz + 0.1 + (s - 0.5) * (0.5 + 0.3 * t) + 0.05 * Math.sin(s * 15)], cloth('#a5241a'))
  const flags = [['#c8301c', '#e0ac3c'], ['#d9a53c', '#c8301c'], ['#c8301c', '#e0ac3c']]
  // i chooses from flags and from the lists of coats and colours, so a fourth rider needs an entry
  // in each.
  for (const [i, [t, aside]] of [[0.055, -1.3], [0.05, 1.7], [0.1, 0.1]].entries()) {
    const man = ride(t, aside, { coat: ['#5c4030', '#7a5238', '#3c3230'][i], colour: ['#35587a', '#8a3a2a', '#35587a'][i] })
    world.put({ at: [man.right[0], man.right[1] - 1, man.right[2]] }, () => banner(world, { high: 3.6, wide: 1.7, tall: 1.5, colour: flags[i][0], border: flags[i][1], wind: 1 }))
  }
  for (let i = 0; i < 92; i++) {
    // Four men share a t and make a rank, which gives 23 ranks from 0.16 to about 0.91. The start
    // at 0.16 keeps them behind the last flag rider at 0.1.
    const t = 0.16 + Math.floor(i / 4) * 0.034
    const [x, z] = way(t)
    const man = person(world, [x + (i % 4 - 1.5) * 1.1 + chance.near(0.15), 0, z + chance.near(0.3)], {
      pose: 'guard', turn: heading(t), dress: 'coat', colour: chance.pick(['#8a3a2a', '#6d4438']), head: 'helmet',
    }, chance)
    // Every ninth man has a banner in place of a pole. Nine is one more than two ranks of four, so
    // the banner moves over by one file each time. It stands on the ground below the hand, hence
    // the height 0.
    if (i % 9 === 4) world.put({ at: [man.right[0], 0, man.right[2]] }, () => banner(world, { high: 4.6, wide: 1.5, tall: 1.3, colour: i % 2 ? '#d9a53c' : '#c8301c', border: '#f3ead2' }))
    else pole(world, man.right, { above: 1.7 })
  }

  for (let i = 0; i < 104; i++) {
    const side = i % 2 ? 1 : -1
    const z = 17 + (i >> 1) * 1.15 + chance.near(0.5)
    // The side follows from i being odd or even, so i % 6 leaves three rows on each side: 5.4,
    // 6.64 and 7.88 on the left, 6.02, 7.26 and 8.5 on the right.
    passer(world, [side * (5.4 + (i % 6) * 0.62 + chance.near(0.2)), 0, z], { pose: chance.pick(['cheer', 'cheer', 'point', 'stand', 'attend']), turn: side > 0 ? 196 : -16 }, chance, { women: 0.4 })
  }

  // a father with his son on his shoulders; a girl beside them who has waited for somebody
  near(world, [-0.98, 0, 4.1], {
    face: await likeness('the father', { build: 'plain', skin: 'tan', beard: 'stubble', age: 34, mood: 'merry', marks: [] }), turn: 52, height: 1.68,
    hat: { kind: 'turban', colour: '#cbbd9c' }, dress: { cut: 'jacket', colour: '#4f6f86', collar: '#2c3a44', sash: '#5b4a36' },
    hands: [{ at: [0.13, 0.79, 0.1], grip: 'hold', way: [0.3, 0.8, -0.2], palm: [-1, 0, 0] }, { at: [0.13, 0.79, -0.1], grip: 'hold', way: [0.3, 0.8, 0.2], palm: [-1, 0, 0] }],
  }, chance)
  // The son is a figure of his own, lifted by 1.06 to sit on the shoulders, so he has to be moved
  // along with the father. His body is given point by point, and the hands below add just grip and
  // direction.
  const son = near(world, [-1.03, 1.06, 4.02], {
    face: await likeness('his son', { build: 'round', skin: 'light', age: 6, mood: 'merry' }), turn: 30, height: 1.1, hat: { kind: 'child' }, head: { look: -24 },
    pose: { hip: [-0.02, 0.36], neck: [0, 0.68], hands: [[0.16, 0.98, 0.14], [0.3, 0.84, -0.16]], knees: [[0.18, 0.36, 0.1], [0.18, 0.36, -0.1]], feet: [[0.22, 0.08, 0.11], [0.22, 0.08, -0.11]] },
    dress: { cut: 'jacket', colour: '#c8432c', collar: '#f3ead6', sash: '#e0b04a', trousers: '#7a9a84' },
    hands: [{ grip: 'hold', way: [0.2, 1, 0], palm: [0.4, 0, -1] }, { grip: 'flat', way: [0.9, 0.5, 0], palm: [0.3, -0.5, 1] }],
  }, chance)
  const [wx, wy, wz] = son.left
  tube(world, [[wx - 0.02, wy - 0.14, wz], [wx + 0.03, wy + 0.26, wz]], 0.006, plain('#a5783c'), { sides: 6 })
  // 风车: a paper wheel
  world.put({ at: [wx + 0.03, wy + 0.27, wz - 0.02], turn: -16 }, () => {
    for (let i = 0; i < 8; i++) {
      const [a, b] = [(i / 8) * 6.2832, ((i + 0.75) / 8) * 6.2832]
      world.flat([[0, 0, 0], [Math.cos(a) * 0.13, Math.sin(a) * 0.13, -0.012], [Math.cos(b) * 0.1, Math.sin(b) * 0.1, 0.02]], plain(i % 2 ? '#e0ac3c' : '#d8402a', { soft: 0.6 }))
    }
    ball(world, [0, 0, -0.01], 0.014, plain('#f3ead2'), { sides: 8 })
  })
  near(world, [1.32, 0, 4.3], {
    face: await likeness('who waits for somebody', { woman: true, build: 'melon', age: 20, mood: 'worried', paint: 'none' }), turn: 128, height: 1.58, pose: 'attend', head: { look: 10, nod: -4 },
    hat: { kind: 'matron' }, dress: { cut: 'gown', colour: '#d9a08a', collar: '#f3ead6', skirt: '#7f9a8c', sash: '#8a3b34' },
    hands: [{ at: [0.13, 0.75, 0.02], grip: 'rest', way: [0.3, 0.7, -0.5] }, { at: [0.14, 0.73, -0.02], grip: 'rest', way: [0.3, 0.7, 0.5] }],
  }, chance)
  // red paper rains on them
  for (let i = 0; i < 260; i++) dab(world, [chance.near(9), i % 3 ? 0.04 : chance.between(0.5, 5), chance.between(9, 40)], [0, 1, 0], 0.15, plain(chance.pick(['#d8402a', '#e88a5a', '#e8b53c']), { ink: 0 }), chance, 1.5)
  return compose(world, sky, undefined, { edge: 0.16 })
}
