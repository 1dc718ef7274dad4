// 观象台告竣: the new instruments agree with the sky over Peking. The old astronomer bows to the old one: it was never wrong, only far from home.
import { clouds, noise } from '../../ink/noise.mjs'
import { clamp, ease } from '../../ink/numbers.mjs'
import { seeded } from '../../ink/random.mjs'
import { compose } from '../compose.mjs'
import { near } from '../figures/near/figure.mjs'
import { badge, likeness } from '../figures/near/likeness.mjs'
import { person } from '../figures/person.mjs'
import { light } from '../light/tones.mjs'
import { World } from '../light/world.mjs'
import { house } from '../parts/houses.mjs'
import { armillary, globe, telescope } from '../parts/instruments.mjs'
import { lantern } from '../parts/lamps.mjs'
import { land } from '../parts/land.mjs'
import { box } from '../shapes/solids.mjs'
import { brick } from '../stuff/built.mjs'
import { plain } from '../stuff/cloth.mjs'
import { ground, paving } from '../stuff/land.mjs'
import { Wash } from '../wash.mjs'

/**
 * Paints a night terrace high above a sleeping city. A flat wash takes the star band, stars and
 * crescent moon, a World takes the solid things and figures, and compose joins the two at the end
 * and adds the lantern's halo. One random stream, chance, feeds stars, houses and people in turn,
 * so an extra or moved draw changes whatever is drawn after it. TOP is the terrace height that
 * eye, instruments, people and lamps build on, so the whole upper level moves with it.
 */
const TOP = 12
const MOON = [1016, 266, 31]

export default async function guanxiang() {
  const chance = seeded('wk_guanxiang')
  const sky = new Wash().sky('#14265c', '#7fa6c4', { torn: 0.1, horizon: 330 })
  // the river of heaven
  sky.region(0, 0, sky.width, 300, (x, y) => {
    // The band's middle follows y = 10 + 0.16x, so at x 600 it lies at y 106. Seventy pixels above
    // or below that, the exponential has cut it to 0.37.
    const off = (y - 10 - x * 0.16) / 70
    const milk = clouds(x / 70 + 4, y / 34, 5)
    return [206, 216, 236, clamp((milk - 0.34) * 1.5) * Math.exp(-off * off) * 0.4]
  })
  for (let i = 0; i < 520; i++) {
    // The fifth power keeps bright stars rare: a draw of 0.5 becomes 0.03, which gives a radius of
    // about 0.66.
    const [x, y, bright] = [chance.between(0, 1199), chance.between(0, 300), chance.next() ** 5]
    sky.disc(x, y, 0.6 + bright * 1.8, chance.pick(['#fff6dc', '#dfe9ff', '#ffe3c0']), (0.5 + bright * 0.5) * ease(310, 200, y))
  }
  const [mx, my, size] = MOON
  sky.glow(mx, my, 210, '#fff0c4', 0.6)
  sky.region(mx - size - 2, my - size - 2, mx + size + 2, my + size + 2, (x, y) => {
    const round = clamp(size - Math.hypot(x - mx, y - my) + 0.5)
    // The shadow is a slightly smaller disc, 16 pixels left and 6 up from the moon's middle, which
    // leaves a crescent at the lower right. It takes away 86% of the cover, so the dark part still
    // shows faintly.
    const dark = clamp(size * 0.96 - Math.hypot(x - mx + size * 0.52, y - my + size * 0.2) + 0.5)
    return [255, 246, 214, round * (1 - dark * 0.86) * (0.9 + 0.16 * noise(x / 9, y / 9))]
  })

  const world = new World(
    { eye: [0, TOP + 1.5, 0], lens: 1300, horizon: 300 },
    {
      from: [0.75, 0.55, -0.3], sun: light('#c3d4f2', 0.62), sky: light('#86a2d2', 0.5), ground: light('#5a6a90', 0.22),
      air: { colour: '#6f95b8', from: 60, deep: 260, most: 0.85 },
    },
  )
  // the city sleeps below
  land(world, [-300, 300, 30, 900], ground('#3a4358'), undefined, 12)
  for (let i = 0; i < 150; i++) {
    // Sideways spread grows with z, so the houses fill the widening view instead of a narrow
    // strip.
    const z = 60 + i * 2.2 + chance.near(3)
    world.put({ at: [chance.near(1) * z * 0.5, 0, z], turn: chance.chance(0.3) ? 90 : 0 }, () => house(world, {
      wide: chance.between(10, 15), deep: 7, high: 3.6, tile: '#4a5468', wall: '#5a6070', windows: i % 9 === 0, lit: 0.7, pitch: 0.8,
    }))
  }
  // Centred on z 11 and 19 deep, the terrace ends at z 20.5, where the parapet stands.
  box(world, [0, 0, 11], [44, TOP, 19], brick('#8e93a2'), { top: paving('#a4aab6', { slab: 0.9 }) })
  box(world, [0, TOP, 20.4], [44, 0.9, 0.5], brick('#9aa0ae', { wide: 0.6, high: 0.24 }))

  const on = (x, z, build, turn = 0) => world.put({ at: [x, TOP, z], turn }, build)
  on(-3.1, 8.6, () => armillary(world, 2.4), 24)
  on(-9.6, 16, () => globe(world, 2.4))
  // The caller's fields are spread last, so they replace the default robe colour and scholar's
  // hat.
  const man = (x, z, who) => person(world, [x, TOP, z], { dress: 'robe', head: 'scholar', colour: '#3f5a86', ...who }, chance)
  on(6, 15, () => telescope(world, { eye: 1.35, long: 2.3, rise: 12 }))
  man(4.5, 15, { pose: 'bow', turn: 0, colour: '#c23a24', head: 'wusha' })
  man(3.2, 15.6, { pose: 'point', turn: 0, colour: '#34508c', beard: '#b9683a', skin: '#e8bf9c' })
  man(8.4, 16.4, { pose: 'stand', turn: 190, colour: '#6d8a92' })

  near(world, [0.62, TOP, 4.1], {
    face: await likeness('the old astronomer', { build: 'dome', skin: 'light', beard: 'locks', age: 70, grey: 1, mood: 'gentle', marks: [] }), turn: 200, height: 1.66,
    pose: { hip: [-0.05, 0.49], neck: [0.17, 0.75], hands: [[0.33, 0.66, 0.02], [0.33, 0.66, -0.02]], knees: [[-0.01, 0.26], [-0.01, 0.26]], feet: [[0.02, 0], [0, 0]] },
    hat: { kind: 'wusha' }, head: { nod: 8 }, dress: { cut: 'robe', colour: '#2f5c86', pattern: 'clouds', badge: await badge('egret', '#5a2a34'), belt: '#e2d6b4' },
    hands: [{ grip: 'hold', way: [0.5, 0.3, -0.9], palm: [-0.9, 0, -0.3] }, { grip: 'hold', way: [0.5, 0.3, 0.9], palm: [-0.9, 0, 0.3] }],
  }, chance)
  // his lantern stands on the floor between them
  const lamp = [-0.86, TOP + 0.52, 4.5]
  // The block is 0.52 high, the same 0.52 that lifts lamp above TOP; change both or the lantern
  // floats or sinks.
  world.put({ at: [lamp[0], TOP, lamp[2]] }, () => box(world, [0, 0, 0], [0.5, 0.52, 0.5], plain('#6b3a28')))
  world.put({ at: lamp }, () => lantern(world, { size: 0.4, colour: '#f0923a', glow: 1.5, sides: 22 }))
  world.lamp([lamp[0], lamp[1] + 0.22, lamp[2] - 0.1], '#ffb054', 2.4, { size: 0.9, reach: 9 })
  world.lamp([0, TOP + 1.7, 1.8], '#ffb870', 0.5, { size: 1.3, reach: 6, shadow: false })
  return compose(world, sky, (airs) => airs.glow([lamp[0], lamp[1] + 0.2, lamp[2]], 0.9, '#ffa040', 0.5), { edge: 0.24 })
}
