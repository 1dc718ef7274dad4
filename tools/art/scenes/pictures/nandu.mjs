// 南都: the wall of Nanjing over the river in the mist. A prince has come ashore, and somebody holds out a seal to him.
import { seeded } from '../../ink/random.mjs'
import { compose } from '../compose.mjs'
import { near } from '../figures/near/figure.mjs'
import { badge, likeness } from '../figures/near/likeness.mjs'
import { person } from '../figures/person.mjs'
import { light } from '../light/tones.mjs'
import { World } from '../light/world.mjs'
import { grainBoat, junk, sampan } from '../parts/boats.mjs'
import { hall } from '../parts/halls.mjs'
import { house } from '../parts/houses.mjs'
import { banner } from '../parts/insignia.mjs'
import { land } from '../parts/land.mjs'
import { leafyTree, willow } from '../parts/trees.mjs'
import { gateBlock, rampart } from '../parts/walls.mjs'
import { box, tube } from '../shapes/solids.mjs'
import { wood } from '../stuff/built.mjs'
import { cloth, plain } from '../stuff/cloth.mjs'
import { ground, water } from '../stuff/land.mjs'
import { Wash } from '../wash.mjs'

/**
 * Height of the far bank, on which wall, gate, trees and houses stand. The landing stage has a
 * height of its own.
 */
const BANK = 1.5

/**
 * The far shore comes first, then the boats, and the people on the landing stage last. Some parts
 * hand back what later ones need: the boats give a height for a flag and a boatman, and the
 * minister gives the hands for the seal.
 */
export default async function nandu() {
  const chance = seeded('nandu')
  const sky = new Wash()
    .sky('#93a3aa', '#e6e6da', { torn: 0.6, horizon: 280 })
    .range({ foot: 290, height: 130, breadth: 360, seed: 14, ink: '#7d929a', mineral: '#8aa09c', fade: 100, rough: 0.4, strength: 0.5 })
  const world = new World(
    { eye: [0, 2.78, 0], lens: 1340, horizon: 286 },
    {
      from: [0.5, 0.7, -0.4], sun: light('#fbe9c8', 0.85), sky: light('#c6d0d2', 0.74), ground: light('#9aa598', 0.32),
      air: { colour: '#dcded6', from: 50, deep: 300, most: 0.8 },
    },
  )
  // The water goes on to z 76, well past the shore. The ground dips to -0.6 in front of the
  // shoreline, so the two sheets overlap and no gap can open along the winding bank.
  land(world, [-90, 90, 2, 76], water('#8b9f9f', { light: '#e9ebe2', calm: 0.8 }), () => 0, 2)
  const shore = (x) => 52 + 2.2 * Math.sin(x / 9)
  // Under water up to the shoreline, then up to BANK within two steps. At x 0 the shore is at 52,
  // so z 51 gives -0.6, z 53 gives 0.75 and z 54 the full 1.5.
  land(world, [-250, 250, 48, 260], ground('#a9a883', { patches: [['#8f9a6e', 0.5, 5]] }), (x, z) => (z < shore(x) ? -0.6 : BANK * Math.min(1, (z - shore(x)) / 2)), 2)

  const brick = { colour: '#8d8d86', merlon: 2.4 }
  rampart(world, [[-240, BANK, 170], [-140, BANK, 156], [-60, BANK, 144], [-4, BANK, 146]], { ...brick, high: 11, thick: 7 })
  // The hall is placed inside the gate's own measures, and its 12 is the height of the gate block.
  // If one changes, the other must follow, or the hall floats or sinks.
  world.put({ at: [10, BANK, 148] }, () => {
    gateBlock(world, { wide: 25, high: 12, deep: 14, arches: [[0, 5, 6]], colour: '#8d8d86' })
    world.put({ at: [0, 12, 0] }, () => hall(world, { bays: 5, bay: 4, deep: 9, high: 4.4, tiers: 2, tile: '#55605f' }))
  })
  rampart(world, [[24, BANK, 147], [110, BANK, 140], [240, BANK, 165]], { ...brick, high: 11, thick: 7 })
  for (const [x, z, high] of [
    [-17, 58, 8.5], [-25, 61, 9], [19, 58, 8], [28, 60, 9.4], [-36, 62, 9],
  ]) world.put({ at: [x, BANK - 0.1, z] }, () => willow(world, high, chance, { greens: ['#8a9a72', '#a3ad80', '#75886a'] }))

  // Every third one is a house, twelve in all, and the rest are trees. They keep between the
  // willows and the wall. Trees draw from chance and houses don't, so a new rhythm here also
  // changes the people who follow.
  for (let i = 0; i < 34; i++) {
    const [x, z] = [chance.near(120), chance.between(70, 124)]
    world.put({ at: [x, BANK - 0.2, z] }, () => (i % 3 ? leafyTree(world, 8, chance, {
      forks: 3, leaves: 30, size: 0.6, greens: ['#7d8f72', '#93a182', '#6d8068'],
    }) : house(world, { wide: 10, high: 3, deep: 6, wall: '#dad6c8', tile: '#5a6264', windows: false })))
  }

  // the landing stage
  const deck = 1.2
  // The planks hang 0.12 below deck, so that their upper side is at deck, where the two men stand.
  // The stage runs from z 3.3 to 7.1, and the posts at 7 line its far side.
  box(world, [0, deck - 0.12, 5.2], [30, 0.12, 3.8], wood('#9a8260', { plank: 0.26 }))
  for (let x = -11.4; x < 12; x += 2.4) tube(world, [[x, -0.6, 7], [x, deck + 0.42, 7]], 0.12, plain('#6d563e'), { sides: 12 })
  const boat = world.put({ at: [-13, 0, 24], turn: 8 }, () => junk(world, { long: 17, sails: 0.9, colour: '#8a3a28', canvas: '#b5a27c' }))
  // What the junk gives back is called with 0.25, and the answer is used as a height. The junk
  // floats at 0, so that height holds for the world as well. The boatman finds his footing on the
  // punt in the same way.
  world.put({ at: [-16.5, boat(0.25) + 2.2, 23.6] }, () => banner(world, { high: 4.4, wide: 2, tall: 1.7, colour: '#d9a53c', border: '#b8301c', blow: 0.5 }))
  for (const [x, z, turn] of [[9, 28, 175], [18, 40, 185], [1, 46, 8]]) world.put({ at: [x, 0, z], turn }, () => grainBoat(world, { long: 11 }))
  const punt = world.put({ at: [4.4, 0, 15.5], turn: 172 }, () => sampan(world, {}))
  person(world, [6.3, punt(0.2) + 0.05, 15.4], { pose: 'dig', turn: 172, colour: '#5d6a70', head: 'straw' }, chance)

  near(world, [0.95, deck, 3.35], {
    face: await likeness('the prince who came ashore', { build: 'soft', skin: 'fair', beard: 'wisps', age: 37, mood: 'weary', marks: [] }), turn: 118, height: 1.74, pose: 'attend',
    hat: { kind: 'emperor', colour: '#1d1a19' }, head: { look: 38, nod: 4 }, hands: [false, false],
    dress: { cut: 'robe', colour: '#d39a2a', pattern: 'clouds', strength: 0.35, badge: await badge('dragon', '#b0301e'), belt: '#e2d6b4' },
  }, chance)
  // the oldest holds out the seal of a city that has no emperor yet
  const giver = near(world, [-0.75, deck, 5.2], {
    face: await likeness('the minister on the landing', { build: 'noble', skin: 'tan', beard: 'five', age: 63, grey: 0.8, mood: 'worried', marks: [] }), turn: 322, height: 1.68,
    pose: { hip: [-0.05, 0.49], neck: [0.16, 0.75], hands: [[0.38, 0.52, 0.07], [0.38, 0.52, -0.07]], knees: [[-0.01, 0.26], [-0.01, 0.26]], feet: [[0.02, 0], [0, 0]] },
    hat: { kind: 'wusha' }, head: { nod: -2 }, dress: { cut: 'robe', colour: '#982d23', badge: await badge('crane'), belt: '#e2d6b4' },
    hands: [{ grip: 'cup', way: [0.9, 0.1, -0.2], palm: [0, 1, 0] }, { grip: 'cup', way: [0.9, 0.1, 0.2], palm: [0, 1, 0] }],
  }, chance)
  // The middle between the hands, axis by axis: k runs over x, y and z. The bundle follows when
  // his pose, his place or his height is changed.
  const [gx, gy, gz] = [0, 1, 2].map((k) => (giver.left[k] + giver.right[k]) / 2)
  box(world, [gx, gy + 0.015, gz], [0.25, 0.16, 0.2], cloth('#d9a53c'))

  // the yellow parasol that somebody holds over him
  const top = [1.75, deck + 2.3, 3.9]
  tube(world, [[1.75, deck, 3.9], top], 0.02, plain('#7d4f28'), { sides: 8 })
  // Measured from the top of the pole. The roof falls from 0.2 in the middle to 0.1 at its rim,
  // which is where the upper frill begins.
  world.put({ at: top }, () => {
    // Two hanging rings of cloth, each 0.2 long. The ripple is multiplied by t, so the upper edge
    // stays level, to meet the roof, and only the hem waves.
    for (const [y, r] of [[0.1, 0.62], [-0.16, 0.62]]) world.bent(64, 3, (s, t) => [Math.cos(s * 6.283) * r, y - t * 0.2 - 0.012 * Math.sin(s * 120) * t, Math.sin(s * 6.283) * r], cloth('#e0ab3e'), { round: true })
    world.bent(48, 4, (s, t) => [Math.cos(s * 6.283) * 0.62 * t, 0.2 - 0.1 * t * t, Math.sin(s * 6.283) * 0.62 * t], cloth('#e0ab3e'), { round: true })
    // The red bands start where the frills end, at -0.1 and -0.36. Their radius is 0.626 against
    // 0.62, so they lie just outside the yellow cloth.
    for (const y of [-0.1, -0.36]) world.bent(64, 1, (s, t) => [Math.cos(s * 6.283) * 0.626, y - t * 0.025, Math.sin(s * 6.283) * 0.626], cloth('#b8301c'), { round: true })
  })
  world.lamp([0.2, deck + 1.5, 1.5], '#f4ecd8', 0.6, { size: 2, reach: 7, shadow: false })
  return compose(world, sky, (airs) => airs.mist(290, 30, 66, '#eceae0', 0.55, 3), { edge: 0.16 })
}
