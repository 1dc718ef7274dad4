// 后宫: spring in the inner garden. Somebody carries the new-born through the moon gate, and all come to see.
import { noise } from '../../ink/noise.mjs'
import { ease, lerp } from '../../ink/numbers.mjs'
import { seeded } from '../../ink/random.mjs'
import { compose } from '../compose.mjs'
import { person } from '../figures/person.mjs'
import { light } from '../light/tones.mjs'
import { World } from '../light/world.mjs'
import { hall } from '../parts/halls.mjs'
import { land } from '../parts/land.mjs'
import { lotus } from '../parts/plants.mjs'
import { lakeRock, moonWall } from '../parts/stone.mjs'
import { blossom, bush, pine } from '../parts/trees.mjs'
import { ball } from '../shapes/solids.mjs'
import { blend, cloth, plain } from '../stuff/cloth.mjs'
import { ground, water } from '../stuff/land.mjs'
import { Wash } from '../wash.mjs'

const GATE = 1.6

export default function hougong() {
  const chance = seeded('hougong')
  const sky = new Wash().sky('#9cc0cc', '#f6ecd2', { torn: 0.35, horizon: 230 })
  const world = new World(
    { eye: [0, 4.8, 0], lens: 1900, horizon: 172 },
    {
      from: [-0.62, 0.66, -0.42], sun: light('#fff0cc', 0.98), sky: light('#c6d6de', 0.6), ground: light('#c9bd94', 0.32),
      air: { colour: '#f0e8d2', from: 60, deep: 170, most: 0.8 },
    },
  )
  const path = (spot) => {
    const off = Math.min(Math.abs(spot.z - 41.2 - Math.sin(spot.x / 5)), spot.z > 41 ? Math.abs(spot.x - GATE) * 1.3 : 9)
    if (off < 1.5) blend(spot.colour, [226, 214, 186], 0.85)
  }
  const shore = (x) => 35.4 + 1.8 * Math.sin(x / 5 + 1) + noise(x / 1.5, 3)
  land(world, [-34, 34, 14, 38], water('#7fa399', { light: '#eef0e0', calm: 0.85, swell: 0.8 }), () => 0, 1)
  land(world, [-34, 34, 30, 90], ground('#a9b478', {
    rough: 0.5, patches: [['#8fa362', 0.5, 3]], more: path,
  }), (x, z) => lerp(-0.6, 0.34, ease(-0.5, 0.3, z - shore(x))), 0.5)
  for (let x = -17; x < 17; x += chance.between(0.8, 2.2)) world.put({ at: [x, 0, shore(x) - 0.1] }, () => lakeRock(world, { high: chance.between(0.35, 0.9), seed: x }))
  lotus(world, chance, [[-9, 29], [-6.6, 30.4], [9.8, 28.4], [12.4, 30]])
  world.put({ at: [0, 0, 47] }, () => moonWall(world, { from: -30, to: 30, gate: GATE, radius: 1.5, high: 3.7, colour: '#b5563f', tile: '#3f7a68' }))
  world.put({ at: [-9, 0.4, 62] }, () => hall(world, { bays: 5, bay: 3.4, deep: 8, high: 4, shape: 'gable', tile: '#c9913a' }))
  world.put({ at: [14, 0.4, 66] }, () => hall(world, { bays: 3, bay: 3, deep: 8, high: 5.6, tiers: 2, shape: 'point', tile: '#3f7a68', board: false }))

  for (const [x, z, high, lean] of [
    [-6.4, 45.4, 5.2, 0.2], [8.2, 45.2, 5.6, -0.25], [-15.2, 44, 5, 0.1], [17, 43.6, 4.8, -0.1], [5.6, 50, 5, 0],
  ]) world.put({ at: [x, 0, z] }, () => blossom(world, high, chance, { lean }))
  world.put({ at: [-19, 0, 50] }, () => pine(world, 8.6, chance))
  for (const [x, z, high] of [[-9.4, 43.6, 2.6], [11.4, 44.4, 2.3], [-13, 37, 1.4]]) world.put({ at: [x, 0, z] }, () => lakeRock(world, { high, seed: x }))
  for (const [x, z, size] of [
    [-11, 42.6, 0.9], [12.8, 42.8, 0.8], [-16.5, 36, 1], [15.6, 34, 1.1], [9.8, 43.4, 0.6],
  ]) bush(world, [x, 0, z], size, chance, ['#6f8a4c', '#8fa35c', '#d9738a', '#5c7a46'])

  const lady = (x, z, who) => person(world, [x, 0.34, z], { dress: 'gown', head: 'lady', skin: '#f0cfae', pose: 'attend', height: 1.6, ...who }, chance)
  // in the gate: the nurse with the child in yellow silk
  const nurse = lady(GATE + 0.1, 45.4, { turn: 262, colour: '#c0432f', under: '#f0dcae' })
  world.put({ at: [nurse.left[0], nurse.left[1] + 0.05, nurse.left[2] - 0.08] }, () => {
    ball(world, [0, 0, 0], 0.26, cloth('#e8b53c'), { sides: 10, high: 0.15 })
    ball(world, [0.24, 0.06, -0.02], 0.1, plain('#f2cfae'), { sides: 8 })
  })
  lady(-0.7, 43.6, { pose: 'bow', turn: 40, colour: '#2f7d80', under: '#f1e4cb' })
  lady(-2.3, 43, { pose: 'point', turn: 25, colour: '#e6c7c0', under: '#8d4a5c' })
  lady(3.7, 43.4, { pose: 'attend', turn: 150, colour: '#e2c25e', under: '#3d6a86' })
  lady(5.1, 42.6, { pose: 'walk', turn: 170, colour: '#7d9fb4', under: '#f1e4cb' })
  lady(-5.6, 41.4, { pose: 'run', turn: 8, colour: '#d98f74', under: '#f1e4cb' })
  lady(-4.1, 41.2, { pose: 'run', turn: 10, height: 1.0, head: 'child', colour: '#c0432f', under: '#e8d9b4' })
  lady(8.6, 41.6, { pose: 'walk', turn: 182, colour: '#5c8a6a', under: '#f3dccb' })
  person(world, [9.9, 0.34, 42.2], { pose: 'bow', turn: 180, dress: 'robe', colour: '#3d4f6a', head: 'eunuch', skin: '#e6c09a' }, chance)

  return compose(world, sky, (airs) => airs.fall(chance, { count: 240, colour: '#f8dcd8', size: 1.5, alpha: 0.6 }), { edge: 0.14 })
}
