// 殿上: as the emperor sees it. One has stepped out of the ranks, kneels before the throne and holds up what he has reckoned.
import { seeded } from '../../ink/random.mjs'
import { compose } from '../compose.mjs'
import { near } from '../figures/near/figure.mjs'
import { badge, likeness } from '../figures/near/likeness.mjs'
import { person } from '../figures/person.mjs'
import { light } from '../light/tones.mjs'
import { World } from '../light/world.mjs'
import { candle, censer } from '../parts/furniture.mjs'
import { land } from '../parts/land.mjs'
import { box, turned } from '../shapes/solids.mjs'
import { beams, lattice } from '../stuff/built.mjs'
import { cloth, plain } from '../stuff/cloth.mjs'
import { script } from '../stuff/paper.mjs'
import { paving } from '../stuff/land.mjs'
import { Wash } from '../wash.mjs'

/**
 * Builds the hall from the back wall forward, then the ranks, the carpet, the kneeling man with
 * his paper, and the lights. The sun has strength 0, so the room is lit by the dim sky and ground
 * tones and by the lamps. The candles' places are gathered in lights while they are built, since
 * the lamps and later the flames in compose need the same points.
 */
export default async function dachaoWithin() {
  const chance = seeded('dachao_dian')
  const dark = new Wash().sky('#2a1a12', '#4a2c1a', { torn: 0.2 })
  const world = new World(
    { eye: [0, 1.1, 0], lens: 1300, horizon: 268 },
    {
      from: [0.1, 0.5, 0.8], sun: light('#ffdca8', 0), sky: light('#c09a78', 0.5), ground: light('#b87848', 0.34),
      air: { colour: '#9a6436', from: 20, deep: 90, most: 0.42 },
    },
  )
  land(world, [-34, 34, 2, 56], paving('#6f5c50', { slab: 0.9, wet: 0.2 }), undefined, 1)
  box(world, [0, 0, 50], [90, 12, 0.5], plain('#8a3222'))
  // Thirteen lattices, each 4 wide and set 5 apart, leave strips of red wall between them. They
  // stand at 49.7, a little before the wall at 50, so that it does not cover them.
  for (let i = -6; i <= 6; i++) world.bent(1, 1, (s, t) => [i * 5 + (s - 0.5) * 4, t * 5.6, 49.7], lattice('#9a4a2c', { doors: 4, lit: 1.3 }), { mark: (s, t) => [s, t] })
  for (const z of [9.5, 19, 29, 39]) for (const x of [-17, -9, 9, 17]) {
    // The pairs are radius and height, a broad foot under a shaft that thins slightly. x is drawn
    // in by 0.6 for the place, but the colour tests the list's own value: -9 stands at -5.4 and is
    // gold up to z 29, red at 39.
    turned(world, [x * 0.6, 0, z], [[0.72, 0], [0.72, 0.16], [0.46, 0.26], [0.44, 12]], plain(Math.abs(x) < 10 && z < 30 ? '#d39a3a' : '#a8351f'), { sides: 18 })
  }
  world.bent(1, 1, (s, t) => [(s - 0.5) * 60, 6.6 + t * 1.2, 47], beams(0.1), { mark: (s, t) => [s * 60, t * 0.45] })

  for (const side of [-1, 1]) {
    for (let i = 0; i < 24; i++) {
      // Even and odd numbers make two files, 3.2 and 4.5 from the middle, with twelve men in each.
      person(world, [side * (3.2 + (i % 2) * 1.3 + chance.near(0.15)), 0, 17 + Math.floor(i / 2) * 2.1 + chance.near(0.2)], {
        pose: i % 5 ? 'attend' : 'bow', turn: side > 0 ? 190 : -10, dress: 'robe', colour: i < 14 ? '#b0301e' : '#33587a', badge: true, head: 'wusha', nod: 0.25,
      }, chance)
    }
  }
  box(world, [0, 0, 24], [3.2, 0.02, 46], cloth('#c08f36'))
  // The border is raised by 0.01 so that it does not share a surface with the carpet. The kneeling
  // man is likewise lifted by 0.02, the carpet's thickness.
  for (const side of [-1, 1]) box(world, [side * 1.42, 0.01, 24], [0.16, 0.02, 46], cloth('#27506e'))

  const man = near(world, [0.5, 0.02, 3.75], {
    face: await likeness('bi'), turn: 252, pose: 'kneel', head: { nod: 10 }, hat: { kind: 'wusha' },
    dress: { cut: 'robe', colour: '#982d23', pattern: 'clouds', badge: await badge('pheasant'), belt: '#e2d6b4' },
    hands: [{ at: [0.3, 0.41, 0.1], grip: 'cup', way: [1, 0.3, -0.2], palm: [-0.2, 1, 0] }, { at: [0.3, 0.41, -0.1], grip: 'cup', way: [1, 0.3, 0.2], palm: [-0.2, 1, 0] }],
  }, chance)
  // what he has reckoned lies open over both hands, its end hangs down
  const [l, r] = [man.left, man.right]
  world.put({}, () => {
    // The factor 1.5 and the shift by 0.25 carry the paper a quarter of the hands' distance beyond
    // each hand.
    const edge = (s, out, up) => [0, 1, 2].map((k) => r[k] + (l[k] - r[k]) * (s * 1.5 - 0.25) + [0, up, out][k])
    world.bent(14, 1, (s, t) => edge(s, 0.06 - 0.13 * t, 0.02 + 0.05 * (1 - t)), script('#fff0cc'), { mark: (s, t) => [s * 0.42, t * 0.14] })
    // It begins at -0.07 and 0.02, just where the strip over the hands ends, so the fold has no
    // gap. The gold edge below lies at -0.104, slightly before the furthest bulge of -0.1.
    world.bent(14, 6, (s, t) => edge(s, -0.07 - 0.03 * Math.sin(t * 2), 0.02 - 0.2 * t), script('#fff0cc', { seed: 3 }), { mark: (s, t) => [s * 0.42, t * 0.2] })
    world.bent(14, 1, (s, t) => edge(s, -0.104, -0.18 - 0.016 * t), plain('#d2a038'))
  })
  const lights = []
  // candle draws and also gives a height, and world.there must be called inside the put, where
  // that point is still measured from the candle's foot.
  for (const [x, z] of [[-1.9, 5.2], [2.75, 6.2]]) world.put({ at: [x, 0, z] }, () => lights.push(world.there([0, candle(world, { high: 1.02 }), 0])))
  for (const at of lights) world.lamp([at[0], at[1] + 0.12, at[2] - 0.5], '#ffb860', 2.2, { size: 0.9, reach: 12 })
  world.lamp([-0.9, 2, 0.8], '#ffc070', 1.3, { size: 1.6, reach: 9, shadow: false })
  world.put({ at: [-2.1, 0, 9] }, () => censer(world, 1))
  return compose(world, dark, (airs) => {
    // The smoke rises from the censer's x and z, written out a second time here, so both have to
    // be moved together.
    airs.smoke([-2.1, 0.95, 9], 4.5, 0.15, 1.3, { colour: '#9a7a58', bright: '#f0d4a4', wind: -0.16, thick: 0.35 })
    for (const at of lights) airs.flame(at, 0.13, 0.05).glow(at, 0.5, '#ffb050', 0.55)
  }, { edge: 0.3 })
}
