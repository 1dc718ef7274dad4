// 晋祠告竣: forty clay maids wait on the Holy Mother, each as if she had just heard something. Two had lost their ears to the rain; he gives them back.
import { clouds } from '../../ink/noise.mjs'
import { ease } from '../../ink/numbers.mjs'
import { seeded } from '../../ink/random.mjs'
import { PATTERNS } from '../../people/cloth/patterns.mjs'
import { weave } from '../../people/cloth/weave.mjs'
import { compose } from '../compose.mjs'
import { near } from '../figures/near/figure.mjs'
import { likeness } from '../figures/near/likeness.mjs'
import { person } from '../figures/person.mjs'
import { light } from '../light/tones.mjs'
import { World } from '../light/world.mjs'
import { censer } from '../parts/furniture.mjs'
import { land } from '../parts/land.mjs'
import { ball, box, tube, turned } from '../shapes/solids.mjs'
import { beams, lattice, plaster, wood } from '../stuff/built.mjs'
import { blend, cloth, plain } from '../stuff/cloth.mjs'
import { paving } from '../stuff/land.mjs'
import { Wash } from '../wash.mjs'

/**
 * Builds a temple hall by daylight, with a row of small clay maids on a step at the back and, in
 * front, two large ones with the sculptor at work. The hall comes first, then the row, then the
 * near figures, which depend on each other: the first maid's eye position limits the sculptor's
 * brush, so she must exist before him. His own hands then place brush and bowl. All of them draw
 * from one seeded stream, and compose finishes with smoke rising from the censer.
 */
export default async function jinci() {
  const chance = seeded('wk_jinci')
  const dark = new Wash().sky('#241a16', '#3a2a22', { torn: 0.2 })
  const world = new World(
    { eye: [0, 1.66, 0], turn: -16, lens: 1300, horizon: 264 },
    {
      from: [0.62, 0.42, -0.6], sun: light('#ffe6b4', 1.25), sky: light('#b4b4b0', 0.5), ground: light('#b58a5c', 0.3),
      air: { colour: '#6a5a48', from: 14, deep: 40, most: 0.4 },
    },
  )
  land(world, [-20, 30, 1.6, 34], paving('#9a8468', { slab: 0.7 }), undefined, 1)
  // the wall has its old paintings, and what the damp has left of them
  const tile = PATTERNS.lotus('#2f7a74')
  const woven = weave(tile.svg, tile.width, tile.height)
  // A material whose paint changes each spot's colour in place. The stain goes on first and the
  // woven pattern over it, so the same damp decides both the plaster's tone and how much painting
  // survives.
  const fresco = { colour: '#c9ab80', ink: 0.4, paint(spot) {
    const stain = clouds(spot.u * 0.3 + 3, spot.v * 0.5, 4)
    // At 0.5 the plaster keeps its colour; at 0.8 it is drawn 0.39 towards the pale tone, at 0.2
    // as far towards the dark one.
    blend(spot.colour, stain > 0.5 ? [228, 206, 164] : [128, 98, 70], Math.abs(stain - 0.5) * 1.3)
    // The minus sign turns the pattern upright, since v grows up the wall while the rows of an SVG
    // run downwards.
    const [r, g, b, share] = woven(spot.u * 46, -spot.v * 46)
    // The pattern fades out as the stain value falls from 0.62 to 0.3, and even at its strongest
    // it covers only 0.75, so the plaster shines through.
    blend(spot.colour, [r, g, b], share * 0.75 * ease(0.3, 0.62, stain))
  } }
  // The marks are given in the wall's own measure, 34 by 7, so stains and pattern keep their
  // proportions on the long surface.
  world.bent(1, 1, (s, t) => [-8 + s * 34, t * 7, 13.4], fresco, { mark: (s, t) => [s * 34, t * 7] })
  world.bent(1, 1, (s, t) => [-8 + s * 34, 5.4 + t * 1, 13.1], beams(0.1), { mark: (s, t) => [s * 34, t * 0.45] })
  world.bent(1, 1, (s, t) => [21, t * 5.6, 1 + s * 12], lattice('#8e2f22', { lit: 0.8 }), { mark: (s, t) => [s * 3, t] })
  // Each pair is a radius and a height: a foot 0.5 wide narrows to 0.3 within the first 0.22, then
  // rises almost straight to 7.
  for (const x of [-3.8, 4.9, 13.6]) turned(world, [x, 0, 9.6], [[0.5, 0], [0.5, 0.14], [0.3, 0.22], [0.29, 7]], plain('#8a2f22'), { sides: 20 })
  // the long step on which they stand
  box(world, [8, 0, 11.6], [34, 0.62, 2.4], plaster('#a5603c'), { top: plain('#8a5a40') })
  const tones = [['#b5503c', '#d9c08a'], ['#4f7f78', '#d9a58a'], ['#c9a24a', '#7a4a5c'], ['#5f7796', '#e0cfa8'], ['#8a4a5c', '#9ab09a'], ['#7d9a6a', '#c8785a']]
  // The fifteen run from x -6.6 to about 17.9, inside the length of the step, and stand at 0.62,
  // its height. Six colour pairs taken in turn keep neighbours from matching.
  for (let i = 0; i < 15; i++) {
    const [colour, under] = tones[i % 6]
    person(world, [-6.6 + i * 1.75 + chance.near(0.16), 0.62, 11.5 + chance.near(0.2)], { pose: chance.pick(['attend', 'stand', 'attend', 'raise', 'bow']), turn: 270 + chance.near(46), dress: 'gown', colour, under, head: 'lady', skin: '#ecd3b4', height: 1.6 }, chance)
  }
  world.put({ at: [9, 0, 8.2] }, () => censer(world, 0.9))

  // Sets a plinth 0.16 high and stands the maid on it. The likeness is awaited before near draws
  // from chance, so callers must await each maid in turn to keep the order of draws fixed.
  const maid = async (word, build, mood, at, turn, look, colour, skirt, hands, flower) => {
    box(world, [at[0], 0, at[2]], [0.74, 0.16, 0.62], wood('#7a4a34'))
    return near(world, [at[0], 0.16, at[2]], {
      face: await likeness(word, { woman: true, build, age: 20, mood, paint: 'court' }), turn, height: 1.54, pose: 'attend', hat: { kind: 'lady', flower, gold: '#c9a24a' }, head: { look },
      dress: { cut: 'gown', colour, collar: '#e8dcc0', skirt, sash: '#b5503c', pattern: 'lotus', strength: 0.3, gloss: 0.2 }, hands,
    }, chance)
  }
  // what one of them has heard, the other would like to know
  const first = await maid('the clay maid who heard it', 'moon', 'amused', [1.36, 0, 4.1], 292, 14, '#4f7f78', '#d9b48a', [{ at: [0.16, 0.66, 0.05], grip: 'rest', way: [0.3, 0.4, -0.8] }, { at: [0.15, 0.6, -0.02], grip: 'rest', way: [0.5, 0, 0.8] }], '#d8707a')
  // Her result is not needed, but the await is: it has her finished before the sculptor draws from
  // the stream.
  await maid('the clay maid who asks', 'fox', 'keen', [2.9, 0, 4.9], 214, 18, '#b5503c', '#c9c08a', [{ at: [0.15, 0.58, 0.05], grip: 'rest', way: [0.4, 0, -0.8] }, { at: [0.18, 0.74, -0.05], grip: 'flat', way: [0.4, 0.9, 0.1], palm: [-0.3, 0.2, 1] }], '#f3ead6')

  const [ex] = first.eyes
  const man = near(world, [0.42, 0, 4.0], {
    face: await likeness('the sculptor', { build: 'small', skin: 'brown', beard: 'tuft', age: 57, grey: 0.6, mood: 'keen', marks: [] }), turn: 350, height: 1.62,
    hat: { kind: 'turban', colour: '#b9ac90' }, head: { nod: -2 }, dress: { cut: 'jacket', colour: '#6d7f8a', collar: '#39464e', sash: '#7d5a3c', folds: 1.2 },
    hands: [{ at: [0.2, 0.6, 0.12], grip: 'cup', way: [0.9, 0, -0.4], palm: [0, 1, 0] }, { at: [0.33, 0.86, -0.05], grip: 'pinch', way: [0.9, 0.2, 0.2], palm: [0, -0.3, 1] }],
  }, chance)
  const [x, y, z] = man.right
  // The brush ends 0.2 beyond the hand or at the maid's eye, whichever comes first, so it cannot
  // run on past her face. Its handle is 0.006 thick up to t 0.75; there the tip swells to about
  // 0.013 and tapers to 0.002.
  tube(world, [[x - 0.12, y + 0.02, z - 0.03], [x + 0.12, y + 0.01, z - 0.01], [Math.min(ex, x + 0.2), y + 0.005, z]], (t) => (t < 0.75 ? 0.006 : 0.011 * (1.05 - t) * 4), plain('#a5783c'), { sides: 8, soft: false })
  const [a, b, c] = man.left
  // The outline climbs the outside to the rim and comes back down the inside, which makes a hollow
  // bowl.
  turned(world, [a, b + 0.015, c], [[0.03, 0], [0.065, 0.035], [0.06, 0.035], [0, 0.02]], plain('#e4e0d2'), { sides: 18 })
  // Flattened to 0.006 so that the colour lies as a shallow pool, below the rim at b + 0.05.
  ball(world, [a, b + 0.036, c], 0.05, cloth('#d98a72'), { sides: 12, high: 0.006 })
  // The smoke starts above the censer's own place, 9 and 8.2, so the two must move together.
  return compose(world, dark, (airs) => airs.smoke([9, 0.9, 8.2], 4, 0.14, 1.2, { colour: '#8a7a64', bright: '#f0dcb4', wind: -0.2, thick: 0.4 }), { edge: 0.28 })
}
