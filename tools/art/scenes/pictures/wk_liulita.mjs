// 琉璃塔告竣: at nightfall they light the porcelain pagoda, storey by storey. No boat on the river wants to go on.
import { ease } from '../../ink/numbers.mjs'
import { seeded } from '../../ink/random.mjs'
import { compose } from '../compose.mjs'
import { near } from '../figures/near/figure.mjs'
import { likeness } from '../figures/near/likeness.mjs'
import { person } from '../figures/person.mjs'
import { light } from '../light/tones.mjs'
import { World } from '../light/world.mjs'
import { hull, sampan } from '../parts/boats.mjs'
import { house } from '../parts/houses.mjs'
import { lantern } from '../parts/lamps.mjs'
import { land } from '../parts/land.mjs'
import { pagoda } from '../parts/pagodas.mjs'
import { leafyTree } from '../parts/trees.mjs'
import { box, tube, turned } from '../shapes/solids.mjs'
import { brick, plaster } from '../stuff/built.mjs'
import { plain } from '../stuff/cloth.mjs'
import { paving, water } from '../stuff/land.mjs'
import { Wash } from '../wash.mjs'

/**
 * Paints a lit pagoda at dusk, seen across a river from a boat. Water, quay and city are laid from
 * near to far, followed by other boats, our own with its two figures, and paper lamps in the sky.
 * The tower's place, tx and tz, also steers its light, its halos and the gap left among the
 * houses. Boat lanterns and sky lamps are kept in the lists lamps and rising, filled while the
 * world is built and read again for light or halos, so those readings must come after the loops
 * that fill them.
 */
export default async function liulita() {
  const chance = seeded('wk_liulita')
  const sky = new Wash().sky('#14224a', '#dc9a88', { torn: 0.3, horizon: 370 }).glow(420, 320, 480, '#f6b888', 0.5)
  const world = new World(
    { eye: [0, 1.3, 0], lens: 1300, horizon: 320 },
    {
      from: [-0.7, 0.4, -0.4], sun: light('#e6a890', 0.22), sky: light('#a4b2d2', 0.56), ground: light('#8a7a80', 0.3),
      air: { colour: '#75739a', from: 60, deep: 420, most: 0.6 },
    },
  )
  land(world, [-70, 70, 2, 56], water('#35507c', { light: '#d9c4cc', calm: 0.9, swell: 1 }), () => 0, 1.3)
  land(world, [-190, 190, 56, 300], paving('#8d8a80'), () => 0.6, 5)
  // The quay wall starts at -1, below the water, and is 1.6 high, so its top meets the paving at
  // 0.6 and hides the step between river and land.
  box(world, [0, -1, 56.4], [150, 1.6, 0.8], brick('#a39c98', { wide: 1, high: 0.4 }))
  const [tx, tz] = [-19, 132]
  world.put({ at: [tx, 0.5, tz], size: 1.12 }, () => pagoda(world, {
    storeys: 9, radius: 5.1, high: 1.92, shrink: 0.93, eaves: 1.4, wall: plaster('#efece0', { stain: 0.15 }), tile: '#2c9a74', trim: '#e0a848', posts: plain('#3fa07c'), lit: 1.5, lamps: 0.22, spire: 0.9,
  }))
  // Placed 22 in front of the tower so that the side facing us is lit; the wide reach carries the
  // light over its height.
  world.lamp([tx, 12, tz - 22], '#ffc890', 1, { size: 9, reach: 60, shadow: false })
  for (let i = 0; i < 40; i++) {
    // Four rows deep, taken in turn. The test below compares x / z, the column in the picture,
    // with the tower's -0.144: i 15, before the shake, gives -12 / 103, or -0.117, and is dropped.
    const [x, z] = [-66 + i * 3.6 + chance.near(1.6), 70 + (i % 4) * 11 + chance.near(4)]
    if (Math.abs(x / z - tx / tz) < 0.09) continue // the tower stands free
    // Set at 0.5, just under the paving at 0.6, so that no base hovers.
    world.put({ at: [x, 0.5, z] }, () => (i % 3 ? house(world, { wide: 9, deep: 6, high: 2.8 + chance.next(), tile: '#3f4a60', wall: '#8f8c94', lit: 0.9, pitch: 0.6 }) : leafyTree(world, 7, chance, { forks: 3, leaves: 40, size: 0.5, greens: ['#3f5a54', '#4a6a5c', '#35504e'] })))
  }
  // they have let go of their oars
  const lamps = []
  // Hangs the lantern and records its place; the lights and halos further down go by this list.
  const hang = (at, size) => { world.put({ at }, () => lantern(world, { size, colour: '#e8562a', glow: 1.2, hang: 0.1 })); lamps.push(at) }
  for (const [x, z, turn] of [[-9, 24, 8], [-3.2, 31, 172], [-15, 36, 20], [4.6, 26, 186], [11, 37, 6], [-22, 46, 170], [2, 46, 12]]) {
    world.put({ at: [x, -0.1, z], turn }, () => sampan(world, { long: 5.8 }))
    // Boats turned beyond 90 point left, so lantern and rower swap ends. The one at x -3.2 has
    // turn 172: its lantern hangs at -4.9 and its rower stands at -1.3. Shifting x alone is enough
    // because each boat lies within 20 degrees of straight across.
    const way = turn > 90 ? -1 : 1
    hang([x + way * 1.7, 0.62, z - 0.3], 0.5)
    person(world, [x - way * 1.9, 0.3, z], { pose: 'stand', turn: 110, colour: chance.pick(['#54657a', '#7a5a5a', '#5a7a6a']), head: chance.pick(['straw', 'cloth', 'bun']), nod: -0.2 }, chance)
  }

  // our own boat: father and daughter in the bow
  world.put({ at: [2.3, 0, 5.4], turn: 158 }, () => hull(world, { long: 8.4, wide: 1.9, side: 0.5, bow: 0.42, stern: 0.4, colour: '#6f4a34', narrow: 0.35 }))
  near(world, [1.5, 0.42, 4.7], {
    face: await likeness('the boatman', { build: 'craggy', skin: 'brown', beard: 'round', age: 49, grey: 0.4, mood: 'gentle', marks: [] }), turn: 146, height: 1.68,
    pose: { hip: [0, 0.28], neck: [0.02, 0.61], hands: [[0.17, 0.4], [0.16, 0.44, -0.2]], knees: [[0.24, 0.32], [0.24, 0.32]], feet: [[0.22, 0], [0.24, 0]] },
    hat: { kind: 'turban', colour: '#8f8a80' }, head: { look: 22, nod: -8 }, dress: { cut: 'jacket', colour: '#4a5f78', collar: '#2a3646', sash: '#6b5038' },
  }, chance)
  // Her hip is at 0.5 where her father's is at 0.28, so she stands beside him while he sits.
  near(world, [0.3, 0.4, 4.5], {
    face: await likeness('his daughter', { build: 'small', skin: 'light', age: 8, mood: 'merry' }), turn: 130, height: 1.22,
    pose: { hip: [0, 0.5], neck: [0, 0.83], hands: [[0.34, 0.92, 0.1], [0.1, 0.52]], knees: [[0.02, 0.26], [0.02, 0.26]], feet: [[0.03, 0], [-0.02, 0]] },
    hat: { kind: 'child' }, head: { look: 26, nod: -8 }, dress: { cut: 'jacket', colour: '#c8503e', collar: '#f3ead6', sash: '#d9a53c' }, hands: [{ grip: 'point', way: [0.9, 0.4, 0.1], palm: [0, -0.5, -1] }, { grip: 'rest' }],
  }, chance)
  const lamp = [1.02, 0.95, 4.0]
  // The pole ends straight above the lantern, at the same x and z. It casts no shadow, as the
  // light right below it would otherwise throw a large one.
  tube(world, [[1.5, 0.5, 4.1], [1.3, 1.56, 4.05], [1.02, 1.5, 4.0]], 0.012, plain('#4a3322', { noShadow: true }), { sides: 6 })
  world.put({ at: lamp }, () => lantern(world, { size: 0.4, colour: '#f0722f', glow: 1.4, sides: 22, hang: 0.08 }))
  world.lamp([lamp[0], lamp[1] + 0.2, lamp[2] - 0.1], '#ffa858', 1.7, { size: 0.8, reach: 7 })

  // paper lamps that a candle lifts into the sky
  const rising = Array.from({ length: 22 }, (_, i) => {
    const z = chance.between(64, 120)
    // Because x is a multiple of z, each lamp keeps its column at any distance: from -0.02 for the
    // first to 0.421 for the last, all to the right of the tower. The ease holds the first few
    // lower, so the swarm seems to climb as it drifts away.
    return [z * (-0.02 + i * 0.021), 3 + z * chance.between(0.05, 0.16) * ease(-0.1, 0.3, i / 22 + 0.1), z]
  })
  // The outline closes to radius 0 at the top and stays open below, like a paper bag over its
  // flame.
  for (const at of rising) world.put({ at }, () => turned(world, [0, 0, 0], [[0.5, 0], [0.74, 0.9], [0.6, 1.5], [0, 1.7]], plain('#ffb052', { glow: 1.2, ink: 0.5, noShadow: true }), { sides: 10 }))
  for (const at of lamps) world.lamp([at[0], at[1] + 0.3, at[2] - 0.3], '#ff9a4a', 1.7, { reach: 8, shadow: false })
  return compose(world, sky, (airs) => {
    for (const [x, y, z] of rising) airs.glow([x, y + 0.6, z], 3.2, '#ff9a4a', 0.5)
    // Nine soft halos from height 2.6 to 21.8, shrinking from 7 to 3.8 as the tower narrows. Each
    // is faint, because neighbours overlap and add up.
    for (let i = 0; i < 9; i++) airs.glow([tx, 2.6 + i * 2.4, tz - 6], 7 - i * 0.4, '#ffc878', 0.15)
    for (const at of lamps) airs.glow([at[0], at[1] + 0.25, at[2]], 1.2, '#ff9a4a', 0.5)
    airs.glow([lamp[0], lamp[1] + 0.2, lamp[2]], 0.7, '#ff9a4a', 0.5)
  }, { edge: 0.26 })
}
