// 观象台告竣: a clear night above the roofs of Peking. They have found the star they reckoned.
import { clouds } from '../../ink/noise.mjs'
import { clamp } from '../../ink/numbers.mjs'
import { seeded } from '../../ink/random.mjs'
import { compose } from '../compose.mjs'
import { person } from '../figures/person.mjs'
import { light } from '../light/tones.mjs'
import { World } from '../light/world.mjs'
import { openScroll, table } from '../parts/furniture.mjs'
import { house } from '../parts/houses.mjs'
import { armillary, globe, quadrant } from '../parts/instruments.mjs'
import { lantern } from '../parts/lamps.mjs'
import { land } from '../parts/land.mjs'
import { box, tube } from '../shapes/solids.mjs'
import { brick } from '../stuff/built.mjs'
import { ground, paving } from '../stuff/land.mjs'
import { Wash } from '../wash.mjs'

const TOP = 15

export default function guanxiang() {
  const chance = seeded('wk_guanxiang')
  const sky = new Wash().sky('#0a1430', '#33507a', { torn: 0.12, horizon: 380 })
  // the river of heaven
  sky.region(0, 0, sky.width, sky.height, (x, y) => {
    const off = (y - 40 - x * 0.2) / 90
    const milk = clouds(x / 70 + 4, y / 34, 5)
    return [196, 206, 226, clamp((milk - 0.34) * 1.5) * Math.exp(-off * off) * 0.36]
  })
  for (let i = 0; i < 620; i++) {
    const [x, y, bright] = [chance.between(0, 1199), chance.between(0, 360), chance.next() ** 5]
    sky.disc(x, y, 0.5 + bright * 1.6, chance.pick(['#fff6dc', '#dfe9ff', '#ffe3c0']), 0.45 + bright * 0.55)
  }
  sky.glow(752, 96, 30, '#fff2cc', 0.7).disc(752, 96, 3.4, '#fffbe8')

  const world = new World(
    { eye: [-17, TOP + 4.6, 12], turn: -27, lens: 1500, horizon: 212 },
    {
      from: [0.5, 0.7, -0.3], sun: light('#b4c8ec', 0.5), sky: light('#7590c4', 0.5), ground: light('#5a6a90', 0.16),
      air: { colour: '#33507a', from: 90, deep: 240, most: 0.9 },
    },
  )
  // the city sleeps below
  land(world, [-300, 700, 30, 900], ground('#3a4358'), undefined, 12)
  for (let i = 0; i < 230; i++) {
    const z = 78 + i * 1.7 + chance.near(3)
    world.put({ at: [z * 0.5 - 20 + chance.near(1) * z * 0.56, 0, z], turn: chance.chance(0.3) ? 90 : 0 }, () => house(world, {
      wide: chance.between(10, 15), deep: 7, high: 3.6, tile: '#4a5468', wall: '#5a6070', windows: i % 9 === 0, lit: 0.7, pitch: 0.8,
    }))
  }
  // the platform: we look along it, over its corner
  const [west, east, south, north] = [-16, 17, 30, 52]
  box(world, [(west + east) / 2, 0, (south + north) / 2], [east - west, TOP, north - south], brick('#7a8090'), { top: paving('#9aa0ac', { slab: 0.9 }) })
  const wall = (at, size) => box(world, [at[0], TOP, at[1]], [size[0], 0.45, size[1]], brick('#7a8090'))
  for (const z of [south, north]) {
    wall([(west + east) / 2, z], [east - west, 0.4])
    for (let x = west; x <= east; x += 1.9) box(world, [x, TOP, z], [1.1, 0.95, 0.4], brick('#7a8090'))
  }
  for (const x of [west, east]) {
    wall([x, (south + north) / 2], [0.4, north - south])
    for (let z = south; z <= north; z += 1.9) box(world, [x, TOP, z], [0.4, 0.95, 1.1], brick('#7a8090'))
  }

  const on = (x, z, build) => world.put({ at: [x, TOP, z] }, build)
  on(1.6, 43.4, () => armillary(world, 4.2))
  on(-10.6, 46.6, () => globe(world, 3))
  on(12.6, 46, () => quadrant(world, 3.2))
  on(9.4, 36.4, () => armillary(world, 2.4))
  on(-3.6, 49.4, () => quadrant(world, 2.8))

  const man = (x, z, who) => person(world, [x, TOP, z], { dress: 'robe', head: 'scholar', colour: '#3f5a86', ...who }, chance)
  man(4.6, 42.6, { pose: 'bow', turn: 168, colour: '#2f3f66', beard: '#b9683a', skin: '#e8bf9c', head: 'scholar' })
  man(-1.4, 40.4, { pose: 'point', turn: 40, colour: '#a5402c', head: 'wusha', badge: true, beard: '#ece8de', nod: -0.5 })
  man(-0.2, 39.8, { pose: 'stand', turn: 60, colour: '#4a6a72', nod: -0.5 })
  man(7, 43.4, { pose: 'raise', turn: 20, colour: '#5a5276' })
  // one writes it down
  const desk = [-5.4, 40.6]
  const high = on(...desk, () => table(world, { wide: 1.5, deep: 0.8 }))
  man(desk[0], desk[1] + 0.85, { pose: 'reach', turn: 270, colour: '#6d7a92', nod: 0.4 })
  openScroll(world, [desk[0] - 0.5, TOP + high + 0.03, desk[1] - 0.42], [desk[0] + 0.5, TOP + high + 0.03, desk[1] - 0.42], { high: 0.32 })
  const lamp = [desk[0] + 0.52, TOP + high, desk[1] + 0.1]
  world.put({ at: lamp }, () => lantern(world, { size: 0.36, colour: '#e8862e', glow: 1.2 }))
  world.lamp([lamp[0], lamp[1] + 0.34, lamp[2] - 0.3], '#ffb054', 2.6, { size: 1.1, reach: 11 })
  man(11.4, 41, { pose: 'attend', turn: 150, colour: '#3f5a86' })
  tube(world, [[12.6, TOP, 39.4], [12.6, TOP + 1.5, 39.4]], 0.04, brick('#7a8090'))
  const second = [12.6, TOP + 1.15, 39.3]
  world.put({ at: second }, () => lantern(world, { size: 0.4, colour: '#e8862e', glow: 1.1 }))
  world.lamp([second[0], second[1] + 0.2, second[2] - 0.3], '#ffb054', 1.5, { size: 1.2, reach: 10 })
  return compose(world, sky, (airs) => {
    airs.glow([lamp[0], lamp[1] + 0.2, lamp[2]], 1.6, '#ffa040', 0.6).glow([second[0], second[1] + 0.2, second[2]], 1.5, '#ffa040', 0.5)
  }, { edge: 0.3 })
}
