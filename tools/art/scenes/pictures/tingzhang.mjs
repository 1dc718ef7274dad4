// 廷杖: noon before the Meridian Gate. One lies on the stones, his red robe beside him; the others have to watch.
import { seeded } from '../../ink/random.mjs'
import { compose } from '../compose.mjs'
import { near } from '../figures/near/figure.mjs'
import { badge, likeness } from '../figures/near/likeness.mjs'
import { person } from '../figures/person.mjs'
import { light } from '../light/tones.mjs'
import { World } from '../light/world.mjs'
import { openScroll } from '../parts/furniture.mjs'
import { hall } from '../parts/halls.mjs'
import { parasol } from '../parts/insignia.mjs'
import { land } from '../parts/land.mjs'
import { gateBlock } from '../parts/walls.mjs'
import { box, tube } from '../shapes/solids.mjs'
import { wood } from '../stuff/built.mjs'
import { cloth, plain } from '../stuff/cloth.mjs'
import { paving } from '../stuff/land.mjs'
import { Wash } from '../wash.mjs'

/**
 * Builds one picture: a walled square with a beating in the middle distance and two onlookers
 * close to the eye. Shapes and figures are put into a single world, and compose turns that world
 * and the painted sky into the result. HERE is the depth of the scene's middle; the mat, the
 * reader, the parasol, the guards and the court are placed from it and move together when it
 * changes, while the gate and the two near figures keep depths of their own. One seeded source,
 * chance, is handed from figure to figure, so adding or moving a call that draws from it can
 * change the ones after it.
 */
const HERE = 15

export default async function tingzhang() {
  const chance = seeded('tingzhang')
  const sky = new Wash().sky('#7fa6bd', '#efe6cc', { torn: 0.3, horizon: 134 })
  const world = new World(
    { eye: [0, 1.7, 0], lens: 1340, horizon: 244 },
    { from: [-0.34, 0.9, -0.26], sun: light('#fff3d8', 1.12), sky: light('#b7c6d2', 0.5), ground: light('#d0b692', 0.34), air: { colour: '#e0ccb4', from: 24, deep: 120, most: 0.5 } },
  )
  land(world, [-45, 45, 2, 120], paving('#d3c7b0', { slab: 1.3 }), undefined, 2)
  // the gate stands on three sides of the square
  const red = { colour: '#a8412f', lean: 0.5, high: 10.5, band: '#e0d2b4' }
  // Places inside the callback count from this spot, so the middle arch at 0 stands at x 6 in the
  // square.
  world.put({ at: [6, 0, 56] }, () => {
    gateBlock(world, { ...red, wide: 70, deep: 16, arches: [[-13, 4.6, 5.6], [0, 5.4, 6.4], [13, 4.6, 5.6]] })
    // The hall's floor is put at 10.5, the same number as red.high, so it sits on top of the wall;
    // change both together.
    world.put({ at: [0, 10.5, 0] }, () => hall(world, { bays: 9, bay: 4, deep: 10, high: 5, tiers: 2 }))
  })
  // The sides come out at x -30 and 42, evenly about the gate's x of 6, and opposite quarter turns
  // lay the two long blocks along the depth.
  for (const side of [-1, 1]) world.put({ at: [6 + side * 36, 0, 40], turn: side * 90 }, () => gateBlock(world, { ...red, wide: 40, deep: 12, arches: [] }))

  // he lies on a mat, on his face; two strike in turn, two hold him
  const mat = HERE - 1
  // The mat is 0.04 thick, which is why the lying man is set at y 0.04: lower and he would sink
  // into it.
  box(world, [0, 0, mat], [3.1, 0.04, 1.15], wood('#7d6238', { plank: 0.12 }))
  person(world, [0.05, 0.04, mat], { pose: 'lie', turn: 183, colour: '#f4eee0', under: '#f4eee0', head: 'loose' }, chance)
  // The absolute value folds the sine upward, so the cloth lies between 0.05 and 0.14 above its
  // own base and no fold dips under the paving.
  world.put({ at: [2.9, 0.02, mat - 0.4], turn: 30 }, () => world.bent(9, 6, (s, t) => [
    (s - 0.5) * 1.5, 0.05 + 0.09 * Math.abs(Math.sin(s * 9 + t * 4)), (t - 0.5) * 0.85 + 0.1 * Math.sin(s * 5),
  ], cloth('#c0301c')))
  const guard = { dress: 'coat', colour: '#3c4046', under: '#2c2a2e', head: 'wusha' }
  for (const [x, pose, turn] of [[1.5, 'strike', 235], [-0.75, 'dig', 310]]) {
    // The colour stands after the spread and so replaces the guard's dark coat; under and head
    // still come from guard.
    const man = person(world, [x, 0, mat + 1.6], { ...guard, colour: '#a5301f', pose, turn }, chance)
    const [a, b] = [man.left, man.right]
    // The rods are built from the hand places that person returns, so the man has to be made
    // first. The striker's rod runs from just below his left hand up past the right; the other
    // runs from the right hand down to a point above the mat. Both thicken from 0.035 to 0.06
    // towards the far end.
    tube(world, pose === 'strike' ? [[a[0] - 0.05, a[1] - 0.15, a[2]], [b[0] + 0.7, b[1] + 1.25, b[2] + 0.2]] : [b, [0.2, 0.3, mat]], [0.035, 0.06], plain('#5d3a26'))
  }
  person(world, [-1.95, 0, mat], { ...guard, pose: 'squat', turn: 0 }, chance)
  person(world, [1.75, 0, mat + 0.2], { ...guard, pose: 'squat', turn: 180 }, chance)

  // the eunuch reads the order
  const reader = person(world, [5.8, 0, HERE + 1.8], { pose: 'attend', turn: 215, dress: 'robe', colour: '#35587a', head: 'eunuch', badge: true }, chance)
  // Both ends hang on the reader's hands, pushed outwards and 0.2 up, so the scroll follows if his
  // place, turn or pose is changed.
  openScroll(world, [
    reader.left[0] - 0.34, reader.left[1] + 0.2, reader.left[2] - 0.1,
  ], [reader.right[0] + 0.2, reader.right[1] + 0.2, reader.right[2] - 0.22], { high: 0.34 })
  world.put({ at: [6.7, 0, HERE + 2.6] }, () => parasol(world, { high: 3, colour: '#c9913a', trim: '#a8301f', wide: 0.8 }))

  // guards in two rows, each with his rod; behind them the court
  for (const side of [-1, 1]) {
    for (let i = 0; i < 7; i++) {
      // The lane between the rows is centred on x 1: without the jitter the rows stand at -5.4 and
      // 7.4, from depth 18 to 31.2.
      const man = person(world, [side * (6.4 + chance.near(0.15)) + 1, 0, HERE + 3 + i * 2.2], { ...guard, pose: 'guard', turn: side > 0 ? 180 : 0 }, chance)
      // Both ends take x and z from the right hand but have fixed heights, which keeps the rod
      // upright and on the ground.
      tube(world, [[man.right[0], 0.05, man.right[2]], [man.right[0], 2.15, man.right[2]]], 0.04, plain('#5d3a26'))
    }
    for (let i = 0; i < 24; i++) {
      // Four men to a row: i = 13 gives row 3, file 1, about 9.7 from the lane's middle and at
      // depth 25.8. Files 0 and 1, next to the lane, wear red and the outer two blue.
      const [row, file] = [Math.floor(i / 4), i % 4]
      person(world, [side * (8.2 + file * 1.5 + chance.near(0.3)) + 1, 0, HERE + 3 + row * 2.6 + chance.near(0.4)], {
        pose: 'attend', turn: side > 0 ? 180 : 0, dress: 'robe', colour: file < 2 ? '#b0301e' : '#33587a', head: 'wusha', nod: 0.55,
      }, chance)
    }
  }
  // his friend cannot look, and the old one beside him makes himself look
  near(world, [-1.0, 0, 3.7], {
    face: await likeness('his friend', { build: 'soft', skin: 'light', beard: 'wisps', age: 36, mood: 'sorrowful', marks: [] }), turn: 232, height: 1.68, pose: 'attend',
    hat: { kind: 'wusha' }, head: { nod: 20, look: 12 }, dress: { cut: 'robe', colour: '#2c4f72', pattern: 'clouds', badge: await badge('xiezhi'), belt: '#e2d6b4' },
    hands: [{ at: [0.12, 0.66, 0.05], grip: 'hold', way: [0.5, 0.3, -0.7], palm: [-0.3, 0, -1] }, { at: [0.165, 0.9, -0.02], grip: 'flat', way: [0.05, 0.5, 0.9], palm: [-1, 0, 0.1] }],
  }, chance)
  // The awaits sit in the arguments, so they are done before near runs, and the two near figures
  // take their turns at chance in a fixed order.
  near(world, [-2.1, 0, 4.5], {
    face: await likeness('who makes himself look', { build: 'craggy', skin: 'tan', beard: 'five', age: 64, mood: 'stern', marks: [] }), turn: 330, height: 1.7, pose: 'attend',
    hat: { kind: 'wusha' }, head: { look: 16 }, dress: { cut: 'robe', colour: '#982d23', badge: await badge('pheasant'), belt: '#e2d6b4' }, hands: [false, false],
  }, chance)
  return compose(world, sky, undefined, { edge: 0.16 })
}
