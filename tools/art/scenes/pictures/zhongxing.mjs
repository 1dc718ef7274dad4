// 中兴: the harvest is in, and through the lit street they dance the dragon. He has the courage to light the crackers, she has the sense to hold her ears.
import { seeded } from '../../ink/random.mjs'
import { compose } from '../compose.mjs'
import { near } from '../figures/near/figure.mjs'
import { likeness } from '../figures/near/likeness.mjs'
import { person } from '../figures/person.mjs'
import { light } from '../light/tones.mjs'
import { World } from '../light/world.mjs'
import { cart, sacks } from '../parts/carts.mjs'
import { dragon } from '../parts/dragon.mjs'
import { house } from '../parts/houses.mjs'
import { drum } from '../parts/insignia.mjs'
import { lantern } from '../parts/lamps.mjs'
import { land } from '../parts/land.mjs'
import { roof } from '../parts/roofs.mjs'
import { leafyTree } from '../parts/trees.mjs'
import { ball, box, tube, turned } from '../shapes/solids.mjs'
import { beams, lattice, plaster, wood } from '../stuff/built.mjs'
import { plain } from '../stuff/cloth.mjs'
import { paving } from '../stuff/land.mjs'
import { Wash } from '../wash.mjs'

/**
 * The plane of the balcony's railing. The tavern is put 5 behind it because its railing lies 5
 * before its own middle.
 */
const FRONT = 30
/**
 * The top of the floor, whose slab is 0.3 thick and hangs below this height. Railing and onlookers
 * stand on it.
 */
const UP = 3.6 // the balcony
/**
 * How far away the dragon, its bearers and the pearl are: behind the children at about 4 and
 * before the crowd at about 23.5.
 */
const DANCE = 17

/**
 * A single `chance` runs through houses, trees, people and sparks, so an added or moved draw
 * changes what comes after it. People are made before the things they hold, since poles and the
 * lighting stick start from their hands.
 */
export default async function zhongxing() {
  const chance = seeded('zhongxing')
  const sky = new Wash().sky('#2f3f6a', '#e39a6c', { torn: 0.6, horizon: 290 }).glow(880, 260, 520, '#ffbe7c', 0.5)
  const world = new World(
    { eye: [0, 1.24, 0], lens: 1340, horizon: 302 },
    {
      from: [0.7, 0.4, -0.3], sun: light('#ff9d70', 0.25), sky: light('#7d88b8', 0.5), ground: light('#b0785a', 0.28),
      air: { colour: '#a57a7c', from: 36, deep: 90, most: 0.7 },
    },
  )
  land(world, [-60, 60, 2, 120], paving('#a59380', { slab: 1.1, wet: 0.16 }), undefined, 2)

  // 酒楼: its ground floor is a quiet dark wall, so that the dragon shines before it
  const lit = lattice('#8e3a28', { lit: 0.75, doors: 2 })
  world.put({ at: [0, 0, FRONT + 5] }, () => {
    const [wide, deep] = [17, 8]
    box(world, [0, 0, 0.5], [wide, UP + 2.7, deep - 2], plaster('#6d4436'))
    // One flat piece, 0.1 before the wall's face, which would otherwise hide it. It is read five
    // units across and one up on the lattice.
    world.bent(1, 1, (s, t) => [(s - 0.5) * wide, UP + t * 2.2, -deep / 2 + 1.4], lit, { mark: (s, t) => [s * 5, t] })
    box(world, [0, UP - 0.3, -deep / 2 + 0.2], [wide + 1, 0.3, 2.6], wood('#7d4a32'))
    // The strip hangs 0.04 before the edge of the slab and covers it from below to within 0.05 of
    // the floor.
    world.bent(1, 1, (s, t) => [(s - 0.5) * (wide + 1), UP - 0.75 + t * 0.7, -deep / 2 - 1.14], beams(), { mark: (s, t) => [s * wide, t] })
    // Six columns run from the ground through the balcony to UP + 2.4, the height at which the
    // roof is put.
    for (let i = 0; i <= 5; i++) turned(world, [(i / 5 - 0.5) * (wide + 0.6), 0, -deep / 2 - 0.95], [[0.16, 0], [0.14, UP + 2.4]], plain('#93301f'), { sides: 8 })
    for (const y of [0.42, 0.85]) box(world, [0, UP + y, -deep / 2 - 1], [wide + 0.8, 0.08, 0.08], plain('#a5402c'))
    // Fifty bars need 49 gaps, so i / 49 sets the first and last exactly at the two ends. They end
    // where the upper rail begins.
    for (let i = 0; i < 50; i++) box(world, [(i / 49 - 0.5) * (wide + 0.8), UP, -deep / 2 - 1], [0.045, 0.85, 0.045], plain('#a5402c'))
    world.put({ at: [0, UP + 2.4, -0.4] }, () => roof(world, 0, {
      wide: wide + 3, deep: deep + 3.4, rise: 2.7, ridge: wide - 3, gable: wide - 1.4, lift: 0.55, tile: '#4a5a5c',
    }))
  })
  for (const [x, wide, high] of [[-17.4, 12, 3.4], [-30, 11, 5], [17.6, 12, 3.6], [30.4, 12, 5], [-43, 12, 4], [43, 12, 4]]) {
    // Each house stands up to 2 further back by chance, so that the row is not one straight front.
    world.put({ at: [x, 0, FRONT + 5 + chance.between(0, 2)] }, () => house(world, { wide, high, deep: 7, windows: false, wall: '#7d5c4c', wood: '#7d4a32' }))
  }
  // The trees fill the gaps between the tavern and its neighbours, and stand a little before them.
  for (const [x, z] of [[-10.4, 28], [10.8, 28]]) world.put({ at: [x, 0, z] }, () => leafyTree(world, 7.6, chance, {
    greens: ['#5a6a44', '#b98a3c', '#8a7a40', '#6d7648'], size: 0.26, leaves: 44,
  }))

  const lamps = []
  // Builds a lantern and notes its place. Lights and glows are both made from that list, so a
  // lantern hung without this would stay dark around it.
  const hang = (at, size = 0.62) => { world.put({ at }, () => lantern(world, { size, colour: '#e8482a', glow: 1.25, hang: 0.3 })); lamps.push(at) }
  for (let i = 0; i < 6; i++) hang([(i / 5 - 0.5) * 16, UP + 1.5, FRONT - 0.1])
  for (const x of [-19.4, -13.2, 19.4]) hang([x, 2.3, FRONT + 0.6], 0.6)
  // Must come after all the hanging. Every second lantern gives light, five of nine, as reaches of
  // 12 overlap anyway; all nine get a glow at the end.
  for (let i = 0; i < lamps.length; i += 2) world.lamp([lamps[i][0], lamps[i][1], lamps[i][2] - 0.5], '#ffa254', 1.2, { size: 1.5, reach: 12, shadow: false })

  // whoever cannot come down looks on from above
  for (const [x, colour, head] of [[-5.6, '#2f7d80', 'lady'], [-4.5, '#5d7a92', 'scholar'], [-0.8, '#d9705a', 'lady'], [2.6, '#8a9a72', 'scholar'], [5.9, '#e2c25e', 'lady']]) {
    // 0.9 behind the railing, with their feet on the floor.
    person(world, [x, UP, FRONT + 0.9], { pose: 'attend', dress: head === 'lady' ? 'gown' : 'robe', head, colour, skin: '#efcba8', turn: 270, under: '#f1e4cb' }, chance)
  }

  // the dragon on its poles, and before it the pearl
  const back = (x) => 2.72 + 0.36 * Math.sin(x * 1.25 + 0.6)
  // 23 points from x = -6.6 to 4.84, rising and falling with `back` and swaying 0.35 in depth.
  const path = Array.from({ length: 23 }, (_, i) => -6.6 + i * 0.52).map((x) => [x, back(x), DANCE + 0.35 * Math.sin(x * 0.8)])
  // Two more points lead on from 2.85, where the wave ends, up to 2.95, level with the pearl.
  path.push([5.25, 2.86, DANCE], [5.6, 2.95, DANCE])
  dragon(world, path, { thick: 0.31 })
  const dancer = (x, top, who) => {
    // `who` is spread last, so it wins over the red dress and the striking pose; left out, it
    // changes nothing.
    const man = person(world, [x - 0.1, 0, DANCE + 0.1], { pose: 'strike', turn: 0, colour: '#c8321e', under: '#e6b64a', head: 'red', ...who }, chance)
    const [hx, hy, hz] = man.left
    // The pole starts 0.55 below the left hand and keeps the hand's depth, so it passes by the
    // palm whatever the pose.
    tube(world, [[hx - 0.08, hy - 0.55, hz], [x + 0.12, top, hz]], 0.028, plain('#6b4630'), { sides: 5 })
    return man
  }
  // Each pole ends 0.2 under the line of the back: at x = 0.5 that line is at 3.06 and the pole
  // stops at 2.86.
  for (const [i, x] of [-5.7, -3.9, -1.4, 0.5, 3.2].entries()) dancer(x, back(x) - 0.2, i % 2 ? { colour: '#e0a93a', under: '#a8301f', pose: 'raise' } : {})
  dancer(5.5, 2.7)
  // Pole, ball, lamp and glow all take their place from here.
  const pearl = [8.5, 2.9, DANCE - 0.2]
  const leader = person(world, [8.9, 0, DANCE], { pose: 'raise', turn: 180, colour: '#e0a93a', under: '#a8301f', head: 'red' }, chance)
  tube(world, [[leader.right[0], leader.right[1] - 0.5, leader.right[2]], pearl], 0.026, plain('#6b4630'), { sides: 5 })
  ball(world, pearl, 0.27, plain('#ffe9a8', { glow: 1.2, noShadow: true }), { sides: 14 })
  for (const x of [-5, -1.5, 2, 5.6]) world.lamp([x, 2.3, DANCE - 1.6], '#ffb45c', 1.3, { size: 1.4, reach: 8, shadow: false })
  // 0.6 nearer to us, so that the light stands outside the ball, whose radius is 0.27.
  world.lamp([pearl[0], pearl[1], pearl[2] - 0.6], '#ffe0a0', 1.5, { size: 1, reach: 8, shadow: false })

  // the harvest, and a boy on top of it
  for (const [x, turn] of [[-10.6, 4], [11.3, 176]]) {
    world.put({ at: [x, 0, 21], turn }, () => cart(world, () => sacks(world, chance, { rows: 4, colour: '#dcbc7c' })))
    // 1.85 is set by hand to the top of the load. With other rows of sacks the child would float
    // or sink.
    person(world, [x, 1.85, 20.4], { pose: 'cheer', turn: x < 0 ? 0 : 180, height: 1.1, head: 'child', colour: x < 0 ? '#3f7d8a' : '#d9a53c' }, chance)
    world.lamp([x, 2.4, 18], '#ffb45c', 0.9, { size: 1.2, reach: 6, shadow: false })
  }
  world.put({ at: [-8, 0, 17.4] }, () => drum(world, 0.8))
  person(world, [-8.8, 0, 17.4], { pose: 'strike', turn: 0, colour: '#c8321e', under: '#3a2a24', head: 'red' }, chance)

  // 爆竹: they hang from a cane, as long as an arm
  const cane = [[-0.55, 0, 4.5], [-0.5, 1.3, 4.45], [-0.3, 1.78, 4.4], [0.0, 1.84, 4.35]]
  tube(world, cane, 0.014, plain('#9a8a4a'), { sides: 8 })
  // The lower end of the string. The crackers stop just above it, and the lamp and sparks start
  // from it.
  const end = [0, 1.14, 4.35]
  tube(world, [[0, 1.84, 4.35], end], 0.005, plain('#d9c69a'), { sides: 4 })
  for (let i = 0; i < 38; i++) {
    // 2.1 is a hair more than a third of a turn, so the crackers hang in three columns that slowly
    // twist. The last is at 1.158, just above `end`.
    const [a, y] = [i * 2.1, 1.78 - i * 0.0168]
    tube(world, [[Math.cos(a) * 0.012, y, 4.35 + Math.sin(a) * 0.012], [Math.cos(a) * 0.062, y - 0.035, 4.35 + Math.sin(a) * 0.062]], 0.0125, plain(i % 5 ? '#d8301c' : '#e8b23c'), { sides: 8 })
  }
  const boy = near(world, [0.62, 0, 4.24], {
    face: await likeness('who lights the crackers', { build: 'round', skin: 'light', age: 9, mood: 'keen' }), turn: 206, height: 1.28,
    pose: { hip: [-0.1, 0.45], neck: [0.02, 0.76], hands: [[0.02, 0.56, 0.2], [0.33, 0.89, -0.04]], knees: [[0.06, 0.25], [-0.12, 0.23]], feet: [[0.1, 0], [-0.24, 0.02]] },
    hat: { kind: 'child' }, head: { look: 10 }, dress: { cut: 'jacket', colour: '#2f7d80', collar: '#f3ead6', sash: '#e0a93a', trousers: '#a8402c' },
    hands: [{ grip: 'flat', way: [-0.3, 0.3, 0.8] }, { grip: 'pinch', way: [1, 0, 0.1], palm: [0, -0.5, 1] }],
  }, chance)
  const [hx, hy, hz] = boy.right
  // Runs through the boy's right hand, with its longer part towards the string at x = 0.
  tube(world, [[hx + 0.12, hy + 0.02, hz], [hx - 0.24, hy - 0.01, hz + 0.02]], 0.005, plain('#8a5a38'), { sides: 6 })
  // Her hands mirror each other in z, palms turned inwards to the head between them.
  near(world, [-1.26, 0, 4.1], {
    face: await likeness('who holds her ears', { woman: true, build: 'doll', age: 12, mood: 'amused', paint: 'none' }), turn: 326, height: 1.34,
    hat: { kind: 'child' }, head: { nod: 3 }, dress: { cut: 'gown', colour: '#d8503c', pattern: 'plum', strength: 0.4, collar: '#f6ead0', skirt: '#e8c87a', sash: '#3d6a86' },
    hands: [{ at: [0.035, 0.935, 0.098], grip: 'flat', way: [0, 0.75, -0.25], palm: [0, 0, -1], elbow: [0.1, -0.6, 1] }, { at: [0.035, 0.935, -0.098], grip: 'flat', way: [0, 0.75, 0.25], palm: [0, 0, 1], elbow: [0.1, -0.6, 1] }],
  }, chance)
  // The one lamp in this scene that does not switch its shadows off, so the fuse shapes the
  // children's faces.
  world.lamp([end[0], end[1] + 0.02, end[2] - 0.12], '#ffc070', 2.2, { size: 0.7, reach: 6 })
  world.lamp([0, 1.7, 1.6], '#ffb070', 0.55, { size: 1.4, reach: 6, shadow: false })

  // they line the street
  for (let i = 0; i < 16; i++) {
    const x = -16 + i * 2.15 + chance.near(0.5)
    // Drawn once and kept, so that dress and head agree. A lady draws no head, which shifts the
    // later draws.
    const lady = chance.chance(0.35)
    person(world, [x, 0, 23.5 + chance.near(1)], {
      pose: chance.pick(['stand', 'attend', 'point', 'cheer']), turn: chance.pick([250, 290, 0]), dress: lady ? 'gown' : 'robe', head: lady ? 'lady' : chance.pick(['bun', 'cloth', 'scholar']),
      colour: chance.pick(['#566a80', '#7d6a50', '#5f7a62', '#80606a']), under: '#c9b594',
    }, chance)
  }
  return compose(world, sky, (airs) => {
    for (const at of lamps) airs.glow([at[0], at[1] + 0.3, at[2]], 1.5, '#ff9a4a', 0.42)
    // Six of the 25 points, from the third on in steps of four, are enough for glows this wide to
    // run together.
    for (const [x, y, z] of path.filter((_, i) => i % 4 === 2)) airs.glow([x, y, z], 1.5, '#ff9a3c', 0.22)
    airs.glow(pearl, 1.5, '#ffd98a', 0.7)
    sparks(airs, end, chance)
  }, { edge: 0.3 })
}

/** where the fuse has caught */
function sparks(airs, [x, y, z], chance) {
  airs.glow([x, y, z], 0.5, '#ffd080', 0.95).smoke([x, y, z], 0.9, 0.06, 0.6, { colour: '#b9a08a', bright: '#fbe6c0', wind: 0.5, thick: 0.45 })
  // From here on the sparks are drawn flat, in the picture's own units, not in metres.
  const [px, py] = airs.view.at([x, y, z])
  for (let i = 0; i < 60; i++) {
    // The power of 1.6 favours short sparks: half way through the range gives about 34, not 44,
    // out of 14 to 74.
    const [a, far] = [chance.between(0, 6.283), 14 + 60 * chance.next() ** 1.6]
    // Draws just the outer 45 hundredths of each ray, which leaves the middle to the glow. Squares
    // of 1.4 at steps of 0.7 overlap into a line, and the squared term bends long sparks
    // downwards, by about 16 at 74.
    for (let k = far * 0.55; k < far; k += 0.7) airs.region(px + Math.cos(a) * k, py + Math.sin(a) * k + k * k * 0.003, px + Math.cos(a) * k + 1.4, py + Math.sin(a) * k + k * k * 0.003 + 1.4, 0, () => [255, 226, 150, 0.8])
  }
}
