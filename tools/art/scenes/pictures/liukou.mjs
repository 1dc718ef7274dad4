// 流寇: whoever had nothing left to eat has joined. The column comes down out of the loess hills and has no end.
import { smooth } from '../../ink/brush.mjs'
import { noise } from '../../ink/noise.mjs'
import { ease, lerp } from '../../ink/numbers.mjs'
import { seeded } from '../../ink/random.mjs'
import { compose } from '../compose.mjs'
import { horse, rider } from '../figures/horse.mjs'
import { person } from '../figures/person.mjs'
import { light } from '../light/tones.mjs'
import { World } from '../light/world.mjs'
import { barrow, cart, pole, sacks, yoke } from '../parts/carts.mjs'
import { banner } from '../parts/insignia.mjs'
import { distanceTo, land } from '../parts/land.mjs'
import { grass } from '../parts/plants.mjs'
import { blend } from '../stuff/cloth.mjs'
import { ground } from '../stuff/land.mjs'
import { Wash } from '../wash.mjs'

/** The road: t 0 at the head of the column, 1 far up in the hills. */
const bends = smooth([[12, 46], [-2, 50], [-17, 60], [-12, 74], [12, 84], [27, 99], [14, 118], [-16, 132], [-30, 158], [-4, 190], [26, 240]], 24)
const road = (t) => {
  const i = Math.min(bends.length - 2, Math.floor(t * (bends.length - 1)))
  const u = t * (bends.length - 1) - i
  return [lerp(bends[i][0], bends[i + 1][0], u), lerp(bends[i][1], bends[i + 1][1], u)]
}

export default function liukou() {
  const chance = seeded('liukou')
  const sky = new Wash()
    .sky('#8fa3a8', '#ecd7a6', { torn: 0.5, horizon: 198 })
    .range({ foot: 204, height: 70, breadth: 300, seed: 12, ink: '#b59c72', fade: 60, rough: 0.5, strength: 0.6 })
  const world = new World(
    { eye: [0, 5.4, 0], lens: 1950, horizon: 160 },
    {
      from: [-0.85, 0.42, -0.15], sun: light('#ffdf9e', 1.15), sky: light('#aebccb', 0.45), ground: light('#c9a468', 0.28),
      air: { colour: '#e5cf9f', from: 80, deep: 260, most: 0.85 },
    },
  )
  const off = distanceTo(Array.from({ length: 900 }, (_, i) => road(i / 899)), [-95, 95, 20, 300])
  // loess: steep steps, flat fields between them
  const steps = (v, size) => { const s = v / size; return size * (Math.floor(s) + ease(0.72, 1, s - Math.floor(s))) }
  const height = (x, z) => {
    const slope = 0.1 * Math.max(0, z - 46)
    const hills = 26 * ease(26, 80, Math.abs(x + 4)) * ease(60, 170, z) * (0.4 + noise(x / 30 + 5, z / 40))
    return lerp(slope, steps(slope + hills + 5 * noise(x / 21, z / 24 + 3) * ease(30, 64, z), 2.2), ease(3, 9, off(x, z)))
  }
  const path = (spot) => {
    const tread = ease(5, 2, off(spot.x, spot.z))
    blend(spot.colour, [226, 202, 152], tread * 0.7)
    const steep = ease(0.9, 0.6, spot.way[1])
    blend(spot.colour, [176, 128, 74], steep * 0.6)
  }
  land(world, [-95, 95, 10, 300], ground('#d0b078', { patches: [['#9aa060', 0.24, 9]], more: path }), height, 1.7)
  grass(world, chance, {
    count: 1800, area: [-40, 40, 26, 90], height, colours: ['#98934f', '#b0a15c', '#7c7d44'], size: 0.55, wide: 0.06,
    where: (x, z) => off(x, z) > 5 && noise(x / 7, z / 7) > 0.5,
  })

  const on = (t, aside = 0) => { const [x, z] = road(t); const at = [x + aside * 0.4, z + aside]; return [at[0], height(...at), at[1]] }
  const heading = (t) => { const [a, b] = [road(t), road(Math.max(0, t - 0.01))]; return (Math.atan2(b[1] - a[1], b[0] - a[0]) * 180) / Math.PI }

  // the one who leads them: white felt hat, blue coat
  rider(world, on(0.01), { gait: 'walk', turn: heading(0.02), coat: '#3a302c', colour: '#2f5a86', head: 'felt', saddle: '#a8301f', height: 1.8 }, chance)
  const colours = ['#6b5a48', '#7d6c52', '#54616a', '#8a7450', '#5d5348', '#86604a']
  const flags = [
    ['#b0301e', 0.04], ['#b0301e', 0.085], ['#c9913a', 0.13], ['#b0301e', 0.19], ['#b0301e', 0.26], ['#e0d6bc', 0.33], ['#b0301e', 0.42],
    ['#b0301e', 0.52], ['#c9913a', 0.62], ['#b0301e', 0.75], ['#b0301e', 0.9],
  ]
  for (const [i, [colour, t]] of flags.entries()) {
    const man = person(world, on(t, -1.2), { pose: 'guard', turn: heading(t), colour: chance.pick(colours), head: 'red' }, chance)
    world.put({ at: [man.right[0], man.right[1] - 1, man.right[2]] }, () => banner(world, { high: 5, wide: 2.5, tall: 1.7, colour, torn: 0.32, wind: -1, seed: i + 1 }))
  }
  for (let i = 0; i < 190; i++) {
    const t = 0.028 + 0.97 * (i / 190) ** 1.2
    const turn = heading(t)
    const at = on(t + chance.near(0.006), chance.between(-2.4, 2.2))
    if (i % 23 === 9) {
      world.put({ at, turn }, () => barrow(world, () => sacks(world, chance, { long: 0.9, deep: 0.5, rows: 2 })))
      person(world, [
        at[0] - Math.cos((turn * Math.PI) / 180) * 1.9, at[1], at[2] - Math.sin((turn * Math.PI) / 180) * 1.9,
      ], { pose: 'wheel', turn, colour: chance.pick(colours), head: 'cloth' }, chance)
    } else if (i % 31 === 14) {
      horse(world, at, { gait: 'walk', turn, load: '#b9a478', colour: '#8c6a4c' }, chance)
    } else if (i % 47 === 20) world.put({ at, turn }, () => cart(world, () => sacks(world, chance)))
    else {
      const man = person(world, at, {
        pose: chance.pick(['walk', 'stride', 'guard', 'carry', 'walk']), turn, colour: chance.pick(colours),
        head: chance.pick(['cloth', 'cloth', 'straw', 'bun', 'red']), dress: chance.chance(0.12) ? 'gown' : 'jacket',
      }, chance)
      if (i % 2) pole(world, man.right, {
        below: 0.7, above: chance.between(0.8, 1.6), lean: chance.near(0.7), tip: chance.pick(['spear', 'hoe', 'fork', 'blade']), tuft: '',
      })
      else if (i % 9 === 0) yoke(world, man.shoulder, turn, { kind: 'bundle', fill: '#9a8560' })
    }
  }
  return compose(world, sky, (airs) => airs.mist(128, 40, 190, '#efe0b8', 0.5, 3))
}
