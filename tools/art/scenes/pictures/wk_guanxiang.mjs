// 观象台告竣: a clear night over Peking. Among the bronze instruments they look at the moon through the tube from the West.
import { clouds, noise } from '../../ink/noise.mjs'
import { clamp, ease } from '../../ink/numbers.mjs'
import { seeded } from '../../ink/random.mjs'
import { compose } from '../compose.mjs'
import { person } from '../figures/person.mjs'
import { light } from '../light/tones.mjs'
import { World } from '../light/world.mjs'
import { openScroll, table } from '../parts/furniture.mjs'
import { house } from '../parts/houses.mjs'
import { armillary, globe, telescope } from '../parts/instruments.mjs'
import { lantern } from '../parts/lamps.mjs'
import { land } from '../parts/land.mjs'
import { box } from '../shapes/solids.mjs'
import { brick } from '../stuff/built.mjs'
import { plain } from '../stuff/cloth.mjs'
import { ground, paving } from '../stuff/land.mjs'
import { Wash } from '../wash.mjs'

const TOP = 12
const MOON = [1016, 266, 31]

export default function guanxiang() {
  const chance = seeded('wk_guanxiang')
  const sky = new Wash().sky('#14265c', '#7fa6c4', { torn: 0.1, horizon: 330 })
  // the river of heaven
  sky.region(0, 0, sky.width, 300, (x, y) => {
    const off = (y - 10 - x * 0.16) / 70
    const milk = clouds(x / 70 + 4, y / 34, 5)
    return [206, 216, 236, clamp((milk - 0.34) * 1.5) * Math.exp(-off * off) * 0.4]
  })
  for (let i = 0; i < 520; i++) {
    const [x, y, bright] = [chance.between(0, 1199), chance.between(0, 300), chance.next() ** 5]
    sky.disc(x, y, 0.6 + bright * 1.8, chance.pick(['#fff6dc', '#dfe9ff', '#ffe3c0']), (0.5 + bright * 0.5) * ease(310, 200, y))
  }
  const [mx, my, size] = MOON
  sky.glow(mx, my, 210, '#fff0c4', 0.6)
  sky.region(mx - size - 2, my - size - 2, mx + size + 2, my + size + 2, (x, y) => {
    const round = clamp(size - Math.hypot(x - mx, y - my) + 0.5)
    const dark = clamp(size * 0.96 - Math.hypot(x - mx + size * 0.52, y - my + size * 0.2) + 0.5)
    return [255, 246, 214, round * (1 - dark * 0.86) * (0.9 + 0.16 * noise(x / 9, y / 9))]
  })

  const world = new World(
    { eye: [0, TOP + 1.5, 0], lens: 1500, horizon: 284 },
    {
      from: [0.75, 0.55, -0.3], sun: light('#c3d4f2', 0.7), sky: light('#86a2d2', 0.6), ground: light('#5a6a90', 0.2),
      air: { colour: '#6f95b8', from: 90, deep: 260, most: 0.85 },
    },
  )
  // the city sleeps below
  land(world, [-300, 300, 30, 900], ground('#3a4358'), undefined, 12)
  for (let i = 0; i < 150; i++) {
    const z = 60 + i * 2.2 + chance.near(3)
    world.put({ at: [chance.near(1) * z * 0.5, 0, z], turn: chance.chance(0.3) ? 90 : 0 }, () => house(world, {
      wide: chance.between(10, 15), deep: 7, high: 3.6, tile: '#4a5468', wall: '#5a6070', windows: i % 9 === 0, lit: 0.7, pitch: 0.8,
    }))
  }
  // the platform ends before us: we see its face
  const [west, east, south, north] = [-14, 8.2, 24, 38]
  const wall = (colour) => brick(colour, { wide: 0.7, high: 0.26 })
  box(world, [(west + east) / 2, 0, (south + north) / 2], [east - west, TOP, north - south], wall('#8e93a2'), { top: paving('#a4aab6', { slab: 0.9 }) })
  box(world, [(west + east) / 2, TOP - 0.42, south - 0.08], [east - west + 0.3, 0.3, 0.4], brick('#a9aebb'))

  const on = (x, z, build) => world.put({ at: [x, TOP, z] }, build)
  on(-0.4, 28, () => armillary(world, 2.5))
  on(-8.2, 28.6, () => globe(world, 2.1))

  const man = (x, z, who, y = TOP) => person(world, [x, y, z], { dress: 'robe', head: 'scholar', colour: '#3f5a86', ...who }, chance)
  const tripod = [4.7, 26]
  on(...tripod, () => telescope(world, { eye: 1.35, long: 2.3, rise: 8 }))
  man(tripod[0] - 1.5, tripod[1], { pose: 'bow', turn: 0, colour: '#c23a24', head: 'wusha' })
  man(2.1, 26.6, { pose: 'point', turn: 0, colour: '#34508c', beard: '#b9683a', skin: '#e8bf9c' })
  // one writes down what they call to him
  const desk = [-3.9, 26.4]
  const high = on(...desk, () => table(world, { wide: 1.5, deep: 0.8 }))
  man(desk[0] - 0.95, desk[1], { pose: 'reach', turn: 0, colour: '#6d8a92', nod: 0.3 })
  box(world, [desk[0] - 1, TOP, desk[1]], [0.42, 0.42, 0.42], plain('#6b3a28'))
  openScroll(world, [desk[0] - 0.6, TOP + high + 0.03, desk[1] - 0.46], [desk[0] + 0.2, TOP + high + 0.03, desk[1] - 0.46], { high: 0.32 })
  const lamps = [[[desk[0] + 0.5, TOP + high, desk[1]], 2.6]]

  // and a boy brings another lamp up the stairs
  const [run, rise, foot] = [0.46, 0.24, -9.4]
  const level = (step) => TOP - (17 - step) * rise
  for (let i = 0; i < 17; i++) box(world, [foot + i * run, 0, south - 0.9], [run, level(i), 1.6], wall('#9a9fae'), { top: paving('#b4b9c4') })
  const boy = man(foot + 7 * run, south - 1.1, { pose: 'carry', dress: 'jacket', colour: '#4f7d72', head: 'child', height: 1.36 }, level(7))
  lamps.push([[boy.right[0] + 0.5, boy.right[1] - 0.2, boy.right[2] - 0.1], 1.5])
  for (const [at, strength] of lamps) {
    world.put({ at }, () => lantern(world, { size: 0.38, colour: '#f0923a', glow: 1.3 }))
    world.lamp([at[0], at[1] + 0.3, at[2] - 0.35], '#ffb054', strength, { size: 1.1, reach: 8, shadow: false })
  }
  return compose(world, sky, (airs) => {
    for (const [[x, y, z]] of lamps) airs.glow([x, y + 0.2, z], 1.3, '#ffa040', 0.55)
  }, { edge: 0.24 })
}
