// 雨朝: rain on the great court. The young one holds the paper roof over his teacher and gets wet himself.
import { seeded } from '../../ink/random.mjs'
import { compose } from '../compose.mjs'
import { near } from '../figures/near/figure.mjs'
import { badge, likeness } from '../figures/near/likeness.mjs'
import { person } from '../figures/person.mjs'
import { light } from '../light/tones.mjs'
import { World } from '../light/world.mjs'
import { hall, terrace } from '../parts/halls.mjs'
import { land } from '../parts/land.mjs'
import { tube, turned } from '../shapes/solids.mjs'
import { plain } from '../stuff/cloth.mjs'
import { paving } from '../stuff/land.mjs'
import { Wash } from '../wash.mjs'

/**
 * Puts a wet court and a distant hall behind a line of officials under umbrellas, with the teacher
 * and his pupil in front. The line slants away to the left, from about x -1.4 at z 17 to -23.5 at
 * z 84, towards the hall at -24. The pupil is made before his umbrella, whose shaft starts from
 * his left hand. Mist and rain come last, in compose.
 */
export default async function dachaoInRain() {
  const chance = seeded('dachao_yu')
  const sky = new Wash().sky('#5c6b74', '#aab6b4', { torn: 0.8, horizon: 310 })
  const world = new World(
    { eye: [0, 1.5, 0], lens: 1380, horizon: 300 },
    {
      from: [-0.4, 0.8, -0.4], sun: light('#dfe4e2', 0.34), sky: light('#b4c6cc', 0.74), ground: light('#9aa8aa', 0.42),
      air: { colour: '#a3b0b2', from: 18, deep: 76, most: 0.74 },
    },
  )
  land(world, [-90, 110, 2, 170], paving('#8f8d86', { wet: 0.6 }), undefined, 2)
  world.put({ at: [-24, 0, 120] }, () => {
    const floor = terrace(world, { wide: 66, deep: 30, high: 2.2, stairs: 9 })
    world.put({ at: [0, floor, 3] }, () => hall(world, { bays: 9, bay: 4.3, deep: 15, high: 6.2, tiers: 2, lit: 0.5 }))
  })
  const papers = ['#dc6a2c', '#4f9f98', '#f4c85e', '#d0402a', '#6a8fb0']
  for (let i = 0; i < 22; i++) {
    const [x, z] = [-1.4 - i * 1.05 + chance.near(2.2), 17 + i * 3.2]
    const man = person(world, [x, 0, z], { pose: i % 4 === 2 ? 'stride' : 'walk', turn: 112 + chance.near(16), dress: 'robe', colour: i % 3 ? '#b0301e' : '#33587a', badge: true, head: 'wusha', nod: 0.3 }, chance)
    // The paper is centred over the head, while the stick starts at the hand, so the stick leans
    // as each pose needs.
    const [px, pz] = [man.top[0], z]
    tube(world, [man.right, [px, 2.25, pz]], 0.025, plain('#5a3a26'))
    // The rim is at 1.95 and the peak at 2.35, so the stick, which ends at 2.25, stays hidden
    // under the paper.
    turned(world, [px, 1.95, pz], [[0.86, 0], [0.5, 0.24], [0, 0.4]], plain(papers[i % 5]), { sides: 14 })
  }

  near(world, [1.42, 0, 4.5], {
    face: await likeness('the old teacher', { build: 'dome', skin: 'light', beard: 'sage', age: 74, grey: 1, mood: 'gentle', marks: [] }), turn: 218, height: 1.6, pose: 'walk',
    hat: { kind: 'wusha' }, head: { nod: 6 }, hands: [{ at: [0.15, 0.6, 0.05], grip: 'rest', way: [0.6, 0, -0.7] }, { at: [0.17, 0.61, -0.03], grip: 'rest', way: [0.6, 0, 0.7] }],
    dress: { cut: 'robe', colour: '#982d23', pattern: 'clouds', badge: await badge('crane'), belt: '#e2d6b4' },
  }, chance)
  const pupil = near(world, [0.62, 0, 4.15], {
    face: await likeness('his pupil', { build: 'noble', skin: 'light', beard: 'lip', age: 29, mood: 'gentle', marks: [] }), turn: 232, height: 1.7, pose: 'walk',
    hat: { kind: 'wusha' }, head: { look: 34, nod: 4 }, hands: [{ at: [0.13, 0.74, 0.09], grip: 'hold', way: [0.6, 0.1, -0.5], palm: [0, 0, -1] }, false],
    dress: { cut: 'robe', colour: '#35604a', badge: await badge('quail'), belt: '#e2d6b4' },
  }, chance)
  const [x, y, z] = pupil.left
  // The shaft's lower end lies on nearly the same line on the other side of the hand, so the stick
  // passes through the grip. Its top leans to the right and back, towards the teacher.
  const top = [x + 0.42, y + 0.84, z + 0.22]
  tube(world, [[x - 0.1, y - 0.2, z - 0.05], top], 0.014, plain('#5a3a26'), { sides: 8 })
  umbrella(world, top, '#eba23a')
  world.lamp([0.4, 1.7, 1.2], '#eef2ec', 0.85, { size: 2, reach: 7, shadow: false })
  return compose(world, sky, (airs) => {
    airs.mist(300, 60, 60, '#b4c0c0', 0.35)
    airs.fall(chance, { count: 1100, colour: '#e8eeef', long: 30, slant: -0.2, alpha: 0.26 })
  }, { edge: 0.24 })
}

/** oiled paper on bamboo ribs, with light in it */
function umbrella(world, [x, y, z], colour) {
  world.put({ at: [x, y, z], tip: -6 }, () => {
    const skin = plain(colour, { soft: 0.9 })
    // a goes round and t goes from the middle to the rim, which lies 0.26 lower. The sine of
    // twelve times the angle is zero at 24 places, and between them the paper sags by up to 0.02.
    const at = (a, t) => [Math.cos(a) * 0.72 * t, 0.03 - 0.26 * t ** 1.4 - 0.02 * Math.abs(Math.sin(a * 12)) * t, Math.sin(a) * 0.72 * t]
    world.bent(96, 8, (s, t) => at(s * 6.2832, t), skin, { round: true })
    // The 24 ribs fall on the places where the paper does not sag. They are set 0.012 lower to
    // stay beneath it, and reach to 1.01 so that their tips show past the rim.
    for (let i = 0; i < 24; i++) tube(world, [0.06, 0.5, 1.01].map((t) => { const [a, b, c] = at((i / 24) * 6.2832, t); return [a, b - 0.012, c] }), 0.006, plain('#7d4f28'), { sides: 4 })
    // The cap starts at 0, below the paper's middle at 0.03, and so comes up through it without a
    // gap.
    turned(world, [0, 0, 0], [[0.05, 0], [0.045, 0.05], [0.01, 0.09]], plain('#5a3a26'), { sides: 10 })
  })
}
