// 茶馆酒肆: the storyteller has lifted his block of wood, and he takes his time. Only the boy with the kettle still moves.
import { seeded } from '../../ink/random.mjs'
import { compose } from '../compose.mjs'
import { near } from '../figures/near/figure.mjs'
import { likeness } from '../figures/near/likeness.mjs'
import { person } from '../figures/person.mjs'
import { light } from '../light/tones.mjs'
import { World } from '../light/world.mjs'
import { table } from '../parts/furniture.mjs'
import { lantern } from '../parts/lamps.mjs'
import { land } from '../parts/land.mjs'
import { bench, bowls } from '../parts/stalls.mjs'
import { box, tube, turned } from '../shapes/solids.mjs'
import { lattice, plaster, wood } from '../stuff/built.mjs'
import { plain } from '../stuff/cloth.mjs'
import { paving } from '../stuff/land.mjs'
import { Wash } from '../wash.mjs'

/**
 * The room is closed at the back, so a plain wash without hills is enough behind it. The tables
 * fill up first, then come the boy, the storyteller and the lamps. Guests and figures share one
 * chance, so a guest added to an early table changes those at the later ones.
 */
export default async function streetHall() {
  const chance = seeded('street_hall')
  const world = new World(
    { eye: [0, 1.5, 0], turn: -7, lens: 1260, horizon: 276 },
    { from: [-0.5, 0.7, -0.5], sun: light('#ffe0b0', 0.62), sky: light('#d6b48c', 0.5), ground: light('#a8734a', 0.36) },
  )
  land(world, [-14, 14, 2, 27], paving('#9a7c5c', { slab: 0.7 }), undefined, 1)
  // the room: windows full of daylight behind, pillars, beams
  box(world, [0, 0, 26.4], [28, 5.2, 0.3], plaster('#8a6a4c'))
  // Windows 2.2 wide at every 2.75, from 0.95 to 3.45 high. The middle one is left out, so bare
  // wall stays there. They stand at z 26.1, just in front of the wall, whose near side is at
  // 26.25.
  for (let i = -4; i <= 4; i++) {
    if (i === 0) continue
    world.bent(1, 1, (s, t) => [i * 2.75 + (s - 0.5) * 2.2, 0.95 + t * 2.5, 26.1], lattice('#6d3a26', { lit: 0.85, doors: 2, paper: '#f2dcae' }), { mark: (s, t) => [s, t] })
  }
  for (const z of [14.8, 20.5]) box(world, [0, 4.25, z], [28, 0.4, 0.35], wood('#5f3a26'))
  for (const x of [-7.6, -2.9, 2.9, 7.6]) turned(world, [x, 0, 22.4], [[0.2, 0], [0.17, 4.6]], plain('#7a3322'), { sides: 12 })

  // tables
  const party = (x, z, guests, more = 4) => {
    world.put({ at: [x, 0, z] }, () => {
      // The table gives back the height of its top, and bowls and pot are set on that, so a higher
      // table carries them along.
      const top = table(world, { wide: 1.25, deep: 0.95, high: 0.78, colour: '#8a5434' })
      world.put({ at: [0, top, 0], separate: false }, () => {
        bowls(world, more, { wide: 1 })
        turned(world, [0.05, 0, 0.24], [[0.08, 0], [0.11, 0.08], [0.06, 0.15], [0, 0.17]], plain('#5f7f86'), { sides: 10 })
      })
    })
    for (const [dx, dz, turn, who] of guests) {
      // A bench beside the table is turned by a quarter and one before or behind it is not. The
      // seat [-1.05, 0] gives 90 and [0, 0.85] gives 0.
      world.put({ at: [x + dx, 0, z + dz], turn: Math.abs(dx) > Math.abs(dz) ? 90 : 0 }, () => bench(world, { wide: 1.1 }))
      // The factor 1.04 sets the guest slightly further out than the middle of his bench. His own
      // details come last, so they win over the plain colour and the bun.
      person(world, [x + dx * 1.04, 0.03, z + dz], { pose: chance.chance(0.5) ? 'reach' : 'sit', turn, colour: '#7d6c52', head: 'bun', ...who }, chance)
    }
  }
  // all of them look at him
  party(-2.6, 11.4, [[-1.05, 0, 300, { dress: 'robe', colour: '#4b6278', head: 'scholar' }], [1.05, 0, 250, { colour: '#9a4a36', head: 'cloth' }]])
  party(2.6, 13, [[-1.05, 0, 290, { colour: '#5d7a62', head: 'bun' }], [1.05, 0, 260, { dress: 'robe', colour: '#8a7a9a', head: 'scholar', beard: '#3a2a22' }]])
  party(-5.4, 15.4, [[-1.05, 0.1, 310, { colour: '#c08a3c', head: 'cloth' }], [1.05, 0.1, 285, { colour: '#6b7a86', head: 'grey' }]])
  party(0, 17.4, [[-1.05, 0, 290, { colour: '#8a5a48', head: 'cloth' }], [1.05, 0, 265, { dress: 'robe', colour: '#3f6a5a', head: 'scholar' }]])
  party(5.8, 18.4, [[-1.05, 0, 280, { colour: '#7d6c52', head: 'bun' }], [1.05, 0, 250, { dress: 'robe', colour: '#a5603c', head: 'scholar' }]])
  party(-8, 20.4, [[0, 0.85, 300, { colour: '#5a7282', head: 'cloth' }]])

  // the boy with the long spout
  const boy = person(world, [-0.1, 0, 10.6], { pose: 'raise', turn: 190, height: 1.5, colour: '#e3d6b8', under: '#5a6a72', head: 'cloth' }, chance)
  const [x, y, z] = boy.right
  // The kettle, its spout and the water are all set off from the boy's raised right hand. The
  // spout starts inside the kettle's body, so no gap shows.
  turned(world, [x + 0.02, y - 0.14, z], [[0.1, 0], [0.14, 0.1], [0.09, 0.22], [0, 0.25]], plain('#b5763a'), { sides: 12 })
  tube(world, [[x - 0.08, y - 0.08, z], [x - 0.4, y + 0.06, z], [x - 0.78, y + 0.02, z]], [0.03, 0.012], plain('#b5763a'), { sides: 6 })
  // The stream begins where the spout ends. Its lower end is a fixed height of 0.86 and doesn't go
  // with the hand, so a taller boy pours a longer stream.
  tube(world, [[x - 0.78, y + 0.02, z], [x - 0.9, y - 0.25, z], [x - 0.94, 0.86, z]], 0.008, plain('#f6ead0', { glow: 0.3 }), { sides: 4 })

  // The left hand is held low for the fan, and the right is raised for the block of wood. Both
  // things are added from his hands afterwards.
  const teller = near(world, [1.5, 0, 3.85], {
    face: await likeness('the storyteller', { build: 'pear', skin: 'ruddy', beard: 'goat', age: 60, grey: 0.6, mood: 'sly', marks: ['mole chin'] }), turn: 212, height: 1.7, pose: 'attend',
    hat: { kind: 'melon' }, head: { look: 6, nod: 4 }, dress: { cut: 'robe', colour: '#35587a', pattern: 'coins', collar: '#1b2733' },
    hands: [{ at: [0.2, 0.56, 0.13], grip: 'hold', way: [0.8, -0.1, -0.4], palm: [0, -0.6, -0.8] }, { at: [0.22, 0.94, -0.12], grip: 'hold', way: [0.4, 0.7, 0.5], palm: [0.4, -0.3, 1] }],
  }, chance)
  // 醒木 above, the fan below
  const [wx, wy, wz] = teller.right
  world.put({ at: [wx, wy - 0.02, wz - 0.01], turn: 24, tip: 14 }, () => box(world, [0, 0, 0], [0.15, 0.05, 0.055], wood('#4a2418', { plank: 0.1 })))
  const [fx, fy, fz] = teller.left
  // The radius grows along the way from 0.009 to 0.021, so the folded fan is narrow at one end and
  // thick at the other.
  tube(world, [[fx + 0.05, fy - 0.03, fz + 0.01], [fx - 0.22, fy + 0.1, fz - 0.04]], (t) => 0.009 + 0.012 * t, plain('#e9dfc6'), { sides: 8 })
  // His table is nearer to the viewer than he is, so it hides part of his robe. Pot and cup stand
  // 0.015 above the height that the table gives back.
  world.put({ at: [0.95, 0, 3.25], turn: 10 }, () => {
    const top = table(world, { wide: 1.5, deep: 0.6, high: 0.82, cover: '#a8301f' })
    world.put({ at: [-0.42, top + 0.015, 0.02] }, () => turned(world, [0, 0, 0], [[0.055, 0], [0.085, 0.05], [0.075, 0.1], [0.035, 0.125], [0.012, 0.15], [0, 0.152]], plain('#7a4a34'), { sides: 24 }))
    // The pot above has a place of its own, but the spout is measured from the table. It starts
    // 0.08 from the pot's middle, just within its side, so it has to be moved by hand when the pot
    // is.
    tube(world, [[-0.5, top + 0.07, 0.02], [-0.58, top + 0.1, 0.02], [-0.61, top + 0.14, 0.02]], [0.015, 0.008], plain('#7a4a34'), { sides: 8 })
    turned(world, [-0.22, top + 0.015, -0.08], [[0.022, 0], [0.042, 0.045], [0.037, 0.045], [0, 0.03]], plain('#e4ebe6'), { sides: 18 })
  })
  world.lamp([0.3, 2.2, 2.4], '#ffc07c', 1, { size: 1.2, reach: 7 })

  // Used for the lanterns with their light, and again at the end for the glow painted around them,
  // so the two can't drift apart.
  const lamps = [[-4.4, 2.9, 13], [3.9, 2.9, 13.4], [-1.6, 3.1, 19], [6.8, 3.1, 19]]
  for (const at of lamps) {
    world.put({ at }, () => lantern(world, { size: 0.55, colour: '#e8622c', glow: 1.1, hang: 0.6 }))
    // Set a little below each lantern and half a step towards the viewer, so the light falls on
    // the sides we see. These four cast no shadows, unlike the lamp by the storyteller, where that
    // isn't switched off.
    world.lamp([at[0], at[1] - 0.2, at[2] - 0.5], '#ffb060', 1, { size: 1.2, reach: 9, shadow: false })
  }
  return compose(world, new Wash().sky('#5a3a28', '#a87a4c'), (airs) => {
    for (const at of lamps) airs.glow([at[0], at[1] + 0.25, at[2]], 1.2, '#ffa04a', 0.35)
  }, { edge: 0.3 })
}
