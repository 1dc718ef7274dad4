// 黄河决口: the dyke has burst. From both ends of the breach men drag a great bundle into it.
import { noise } from '../../ink/noise.mjs'
import { ease, lerp } from '../../ink/numbers.mjs'
import { seeded } from '../../ink/random.mjs'
import { compose } from '../compose.mjs'
import { person } from '../figures/person.mjs'
import { light } from '../light/tones.mjs'
import { World } from '../light/world.mjs'
import { bundle } from '../parts/bundle.mjs'
import { yoke } from '../parts/carts.mjs'
import { house } from '../parts/houses.mjs'
import { banner } from '../parts/insignia.mjs'
import { land } from '../parts/land.mjs'
import { bareTree } from '../parts/trees.mjs'
import { tube } from '../shapes/solids.mjs'
import { plain } from '../stuff/cloth.mjs'
import { ground, torrent, water } from '../stuff/land.mjs'
import { Wash } from '../wash.mjs'

/**
 * Builds a flood out of a few shared measures: the breach's two edges, the dyke's line in depth,
 * and the heights of its crown and of the river. The function dyke gives the height of the bank
 * and lets it sink inside the breach; the land is shaped by it, and the people get their footing
 * from it through on. The torrent, the bundle and both teams are placed from the same measures, so
 * moving the breach moves them too. One seeded generator serves all, in the order of the calls.
 */
const MUD = '#b98f4c'
const [LEFT, RIGHT] = [0.4, 5.6] // the breach
const DYKE = 45
/**
 * CROWN must stay above RIVER, or the river would cover the bank; the flooded fields lie at 0.
 */
const [CROWN, RIVER] = [3.1, 2.2]

export default function huanghe() {
  const chance = seeded('huanghe')
  const sky = new Wash().sky('#4d5659', '#cdbb90', { torn: 0.85, horizon: 236 }).glow(330, 186, 460, '#f1dca4', 0.75)
  const world = new World(
    { eye: [0, 7.4, 0], lens: 1560, horizon: 150 },
    {
      from: [-0.6, 0.62, -0.3], sun: light('#ffeac0', 0.72), sky: light('#b6bfc0', 0.6), ground: light('#a98a5a', 0.3),
      air: { colour: '#c9b88e', from: 60, deep: 200, most: 0.85 },
    },
  )
  // the river stands above the fields
  land(world, [-160, 160, DYKE, 420], water(MUD, { light: '#f2e2b4', calm: 0.3, swell: 3.4 }), () => RIVER, 3)
  land(world, [-40, 40, 14, DYKE + 2], water('#a98246', { light: '#f6e8c0', calm: 0.4, swell: 0.9 }), () => 0, 1)
  // Two ramps multiplied: 0 on the dyke, 1 inside the breach. The left one climbs from x -0.1 to
  // 1.1, the right one falls from 4.9 to 6.1, its bounds given in reverse order.
  const open = (x) => ease(LEFT - 0.5, LEFT + 0.7, x) * ease(RIGHT + 0.5, RIGHT - 0.7, x)
  const dyke = (x, z) => {
    const off = Math.abs(z - DYKE)
    // The bank is level to about 1.9 from its middle line and gone by 4.1, with noise to fray the
    // slope. The last term sinks its foot a further 0.3.
    const bank = CROWN * ease(4.1, 1.9, off + 0.5 * noise(x / 2, z)) + 0.16 * noise(x * 1.2, z * 1.2) - 0.3 * ease(2, 4, off)
    // In the breach the ground goes down to -1.5, well under the water. The shift in x depends on
    // z alone, so the broken edges wander across the dyke.
    return lerp(bank, -1.5, open(x + 0.5 * (noise(z, 3) - 0.5)))
  }
  land(world, [-34, 34, DYKE - 7, DYKE + 7], ground('#b08d5c', { rough: 1 }), dyke, 0.35)

  // Half the torrent's width: 2.9 at the breach, a little more than the gap's 2.6, so its edges
  // tuck into the banks; 11.5 at the end.
  const spread = (t) => lerp((RIGHT - LEFT) / 2 + 0.3, 11.5, ease(0.12, 1, t) ** 1.2)
  world.put({}, () =>
    world.bent(40, 60, (s, t) => {
      const middle = lerp((LEFT + RIGHT) / 2, 1, t)
      const x = middle + (s - 0.5) * 2 * spread(t)
      // Falls from 2.26, just over the river, to 0.04, just over the flooded fields, so neither
      // sheet of water hides it.
      const fall = RIVER + 0.06 - (RIVER + 0.02) * ease(0.1, 0.62, t)
      // The waves start after t = 0.3 and die out at the far end and along both sides, where the
      // torrent has to meet still water smoothly.
      return [x, fall + 0.5 * ease(0.3, 0.7, t) * (1 - t) * noise(x * 1.4, t * 12) * (1 - (2 * s - 1) ** 4), lerp(DYKE + 3, DYKE - 24, t ** 1.15)]
    }, torrent(MUD)),
  )

  // drowned fields: roofs and the crowns of trees
  for (const [x, z, turn, wide] of [
    [-8.6, 36.6, 8, 3.4], [-5.2, 34.6, -12, 2.6], [10.4, 36.2, -14, 3.2],
  ]) world.put({ at: [x, -2.2, z], turn }, () => house(world, { wide, deep: 2.6, high: 2.3, rise: 1.2, tile: '#5f6264', pitch: 0.3 }))
  // The trunks start 0.9 under the water. The houses above start 2.2 under it with walls of 2.3,
  // so little more than the roofs shows.
  for (const [x, z, high] of [
    [-10.4, 35.4, 3], [12.2, 35, 2.8], [-6.4, 35, 2.2], [-14.6, 35, 3.2],
  ]) world.put({ at: [x, -0.9, z] }, () => bareTree(world, high, chance))

  const cloth = () => chance.pick(['#4f6a80', '#6b5a48', '#7d6c52', '#3f5562', '#8a7450'])
  // 'cloth' stands twice, so it comes up half the time.
  const heads = () => chance.pick(['straw', 'cloth', 'bun', 'cloth'])
  // Only for x outside the breach; inside it the feet would sink with the ground.
  const on = (x, z) => [x, dyke(x, z), z]

  // the bundle goes over the edge: pushed from here, pulled from there
  const middle = [LEFT + 0.3, CROWN - 0.3, DYKE - 0.3]
  world.put({ at: middle, tip: 5 }, () => bundle(world, { long: 4.4, thick: 1.9 }, chance))
  for (let i = 0; i < 11; i++) {
    // Files of three, each 0.85 behind the last; eleven men leave two in the fourth file.
    const [row, file] = [i % 3, Math.floor(i / 3)]
    person(world, on(LEFT - 2.75 - file * 0.85 - row * 0.2, DYKE - 1 + row * 0.8), { pose: 'push', colour: cloth(), head: heads() }, chance)
  }
  for (const [row, z] of [[0, DYKE - 1], [1, DYKE + 0.9]]) {
    const hands = []
    for (let i = 0; i < 7; i++) hands.push(person(world, on(RIGHT + 1.7 + i * 1.12 + row * 0.5, z), {
      pose: 'haul', turn: 180, colour: cloth(), head: heads(),
    }, chance).left)
    // The rope runs from the bundle through the seven left hands in order and ends on the crown
    // behind the last man. The index 6 belongs to the count of seven above.
    const rope = [[middle[0] + 2, middle[1] + 1.4 - row * 0.5, z * 0.5 + DYKE * 0.5], ...hands, [hands[6][0] + 1.4, CROWN + 0.1, z]]
    tube(world, rope, 0.035, plain('#e0cd9c'), { sides: 5 })
  }
  // the commissioner under his flag; more earth comes from behind
  person(world, on(-7.4, DYKE - 1), { pose: 'point', dress: 'robe', badge: true, colour: '#b8301c', head: 'wusha', height: 1.75 }, chance)
  world.put({ at: on(-8.5, DYKE - 0.6) }, () => banner(world, { high: 3.6, wide: 1.9, tall: 1.35, colour: '#c0341f', wind: 1 }))
  for (const [x, z] of [[-11, 0.6], [-13.1, -0.8], [-15.6, 0.4]]) {
    const man = person(world, on(x, DYKE + z), { pose: 'carry', colour: cloth(), head: 'straw' }, chance)
    yoke(world, man.shoulder, 0, { fill: '#6d5232' })
  }
  person(world, on(15.3, DYKE - 0.8), { pose: 'burden', turn: 5, colour: '#6b5a48', head: 'cloth' }, chance)
  person(world, on(16.4, DYKE - 0.3), { pose: 'walk', turn: 0, colour: '#a5503c', head: 'child', height: 1.05 }, chance)

  return compose(world, sky, (airs) => {
    airs.mist(426, 60, 26, '#f0dfb4', 0.28, 5)
    airs.fall(chance, { count: 420, long: 26, slant: -0.3, alpha: 0.3 })
  })
}
