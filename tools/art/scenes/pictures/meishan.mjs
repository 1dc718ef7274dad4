// 甲申三月十九: the old locust on Coal Hill, a lantern set down in the grass, and three fires in the city below.
import { noise } from '../../ink/noise.mjs'
import { ease } from '../../ink/numbers.mjs'
import { seeded } from '../../ink/random.mjs'
import { compose } from '../compose.mjs'
import { light } from '../light/tones.mjs'
import { World } from '../light/world.mjs'
import { hall } from '../parts/halls.mjs'
import { house } from '../parts/houses.mjs'
import { lantern } from '../parts/lamps.mjs'
import { land } from '../parts/land.mjs'
import { grass } from '../parts/plants.mjs'
import { branches } from '../parts/trees.mjs'
import { blend } from '../stuff/cloth.mjs'
import { ground } from '../stuff/land.mjs'
import { Wash } from '../wash.mjs'

/**
 * Height of the eye above the city. The hilltop is measured down from it, so a new value moves
 * hill, tree and lantern with the viewer, and only the city sinks or rises.
 */
const EYE = 46
/**
 * Read twice, once for the light thrown on the roofs and once for the smoke and flames, so a fire
 * moved here stays whole.
 */
const FIRES = [[-48, 520, 1.5], [14, 600, 2.1], [150, 560, 1.7]] // x, z, size

/**
 * The city is built first and takes its draws from chance first, then the grass, and the flames
 * last of all, when compose calls the function it is given. No faces are needed, so nothing is
 * awaited.
 */
export default function meishan() {
  const chance = seeded('meishan')
  const sky = new Wash()
    .sky('#131a2c', '#4a2f2c', { torn: 0.9, horizon: 320 })
    .glow(760, 270, 640, '#e0702e', 0.7)
    .glow(420, 265, 260, '#f09040', 0.5)
    .glow(860, 265, 330, '#f6a04a', 0.7)
    .range({ foot: 250, height: 40, breadth: 400, seed: 4, ink: '#2a1d20', fade: 44, rough: 0.1, strength: 0.7 })

  // The light comes from the far side, at positive z, so that the hill and the tree stand dark
  // against the burning city.
  const world = new World(
    { eye: [0, EYE, 0], lens: 1300, horizon: 234 },
    {
      from: [0.1, 0.3, 1], sun: light('#e0703a', 0.5), sky: light('#9a9cb4', 0.85), ground: light('#8a4a30', 0.3),
      air: { colour: '#76412c', from: 220, deep: 900, most: 0.95 },
    },
  )
  palace(world, chance)
  for (const [x, z, size] of FIRES) world.lamp([x, 12, z - 16], '#ff8a3a', 5, { size: 9 * size, reach: 120, shadow: false })

  // the crown of the hill
  const crest = (x, z) => EYE - 2.4 - 0.0075 * (x - 5) ** 2 - 0.03 * Math.max(0, z - 21) ** 2 + 0.5 * noise(x / 3, z / 3) - 0.1 * Math.max(0, 20 - z)
  // the way he came
  const off = (x, z) => Math.abs(x - 3.4 + 0.028 * (21 - z) ** 2 - 0.5 * Math.sin(z / 1.9)) + 0.3 * noise(x * 2, z * 2)
  // Fully worn within 0.4 of the middle and untouched beyond 0.85. The second ease ends the path
  // at the crest, which matches the grass: that stays off the path up to z 21 and grows everywhere
  // behind it.
  const trodden = (spot) => blend(spot.colour, [150, 126, 96], 0.7 * ease(0.85, 0.4, off(spot.x, spot.z)) * ease(21.5, 20.5, spot.z))
  land(world, [-22, 26, 7, 33], ground('#3c3a2c', { patches: [['#2a3024', 0.6, 3]], more: trodden }), crest, 0.4)
  grass(world, chance, { count: 9000, area: [-18, 20, 11, 25], height: crest, colours: ['#4d5238', '#3a4430', '#5b5636', '#2f382a'], size: 0.2, wide: 0.06, where: (x, z) => off(x, z) > 0.65 || z > 21 })
  // The tree has a seed of its own, so its shape holds when other things draw more or less from
  // chance.
  world.put({ at: [5.2, crest(5.2, 22), 22] }, () => branches(world, 4.8, seeded('locust2'), {
    forks: 7, lean: -0.3, thick: 0.066, first: 0.24, spread: 0.8, bend: 0.34, colour: '#2a211d', rise: 0.05,
  }))
  const lamp = [3.2, crest(3.2, 21.2), 21.2]
  world.put({ at: lamp }, () => lantern(world, { size: 0.46, colour: '#d9622a', glow: 0.8 }))
  world.lamp([lamp[0], lamp[1] + 0.5, lamp[2] - 0.35], '#ffb057', 4, { reach: 12 })

  return compose(world, sky, (airs) => {
    airs.mist(246, 34, 900, '#a05a36', 0.85)
    for (const [i, [x, z, size]] of FIRES.entries()) {
      // The wind goes 0.32, 0.12, -0.08 from fire to fire, so the third column leans the other
      // way, and each has its own seed.
      airs.smoke([x, 14, z], 105, 16 * size, 60, { colour: '#1b1618', bright: '#57362c', lit: '#d8612a', wind: 0.32 - i * 0.2, thick: 0.85, seed: i * 3 + 1 })
      airs.glow([x, 12, z - 10], 70 * size, '#ff7a2c', 0.55)
      for (const dx of [-7, 0, 8]) airs.flame([x + dx, 6, z], (15 + chance.near(5)) * size, 10 * size, { wind: 0.15, seed: x + dx })
    }
    airs.glow([lamp[0], lamp[1] + 0.3, lamp[2]], 2.4, '#ff9a40', 0.55)
  }, { edge: 0.35 })
}

/** The Forbidden City from behind: roof after roof along its axis, and grey streets around. */
function palace(world, chance) {
  land(world, [-3000, 3000, 60, 6000], ground('#453b36'))
  const tile = '#b87c3a'
  // All on one line at x -14. The streets below are laid out from the same -14 to both sides, so
  // the two must move together.
  for (const [z, bays, deep, tiers] of [
    [175, 5, 9, 1], [205, 7, 11, 2], [232, 3, 9, 1], [262, 7, 12, 2], [318, 7, 12, 1], [350, 3, 11, 1], [392, 9, 16, 2], [470, 9, 10, 2],
  ]) {
    world.put({ at: [-14, 2, z] }, () => hall(world, { bays, deep, high: 6, tiers, tile, beasts: false, board: false, pitch: 1.1, lit: 0, dim: 0.4 }))
  }
  for (let row = 0; row < 13; row++) {
    // The rows draw apart with distance: 27.2 between the first two and 53.6 between the last two.
    // Each row also gets one more house on each side, to fill the wider view.
    const z = 158 + row * 26 + row * row * 1.2
    for (const side of [-1, 1]) {
      for (let i = 0; i < 9 + row; i++) {
        // The 26 leaves the middle free for the halls. Without the jitter the fourth house is 92
        // from the axis and the fifth 114, so the limit of 100 below gives four yellow roofs on
        // each side.
        const x = -14 + side * (26 + i * 22 + chance.near(3))
        const yellow = Math.abs(x + 14) < 100
        world.put({ at: [x, 0, z + chance.near(5)], turn: chance.chance(0.3) ? 90 : 0 }, () =>
          house(world, { wide: chance.between(13, 17), deep: 7.5, high: 4, tile: yellow ? tile : '#3d4044', wall: yellow ? '#6d3328' : '#5c5750', hip: yellow, windows: false, pitch: 1.1 }))
      }
    }
  }
}
