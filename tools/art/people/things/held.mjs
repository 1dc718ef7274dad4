// Whatever a person holds: the far side of the cuff, the thing, the hand round it, and the sleeve over the wrist.
import { lighter, mix } from '../../ink/colour.mjs'
import { WIDTH } from '../canvas.mjs'
import { cloth, dyed, edgeOf } from '../cloth/silk.mjs'
import { soft } from '../cloth/soft.mjs'
import { hand, POSES } from './hand.mjs'

/** What the robe's own file says of its sleeves; a wide one of the same silk if it says nothing. */
async function sleeveOf({ robe, id }) {
  const { sleeve } = await import(`../robes/${robe.cut}.mjs`)
  const silk = { colour: robe.colour, pattern: robe.pattern, thread: robe.thread, strength: robe.strength, lining: '#e8dfcc', cut: 'wide', ...sleeve?.(robe) }
  const colour = dyed(silk.colour, id)
  return { ...silk, colour, thread: silk.thread ?? lighter(colour, 0.6) }
}

const CUTS = {
  // the hem hangs open below the wrist; the forearm comes up from the elbow
  wide: {
    behind: [[50, -34], [30, -30], [17, -8], [15, 34], [24, 84], [30, 130], [60, 130], [62, 20]],
    front: [[50, -36], [74, -48], [106, -44], [132, -12], [143, 44], [146, 130], [34, 130], [37, 86], [47, 44], [53, 4]],
    folds: [[[120, 96], [96, 60], [70, 34]], [[132, 40], [112, 10], [86, -8]], [[96, 124], [78, 88], [60, 66]]],
  },
  // buttoned tight, as one rides
  narrow: {
    behind: [[50, -24], [42, -22], [36, 6], [44, 32], [54, 30]],
    front: [[47, -26], [72, -44], [106, -46], [132, -14], [143, 44], [146, 130], [88, 130], [74, 76], [50, 33], [53, 4]],
    folds: [[[122, 90], [104, 56], [84, 40]], [[126, 20], [104, 2], [84, -2]]],
  },
}

/**
 * @param {object} scene
 * @param {{x: number, y: number, side: number, pose: keyof typeof POSES, angle?: number}} how (x, y) is the middle of the hand
 * @param {string} thing what the fingers close round
 * @param {string} [before] what lies before the fingers
 */
export async function held(scene, { x, y, side, pose, angle = 0, size = 1 }, thing, before = '') {
  const { colour, pattern, thread, strength, lining, cut, gloss } = await sleeveOf(scene)
  const shape = CUTS[cut]
  // the elbow stays by the body, however far out the hand is: then one sees less of the forearm
  const edge = side > 0 ? Math.min(elbow(scene, side) + 16, WIDTH - 12) : Math.max(elbow(scene, side) - 16, 12)
  const seen = Math.max(0.3, Math.min(1, (side * (edge - x) - 48) / 98))
  const p = ([a, b]) => [x + side * (a < 48 ? a : 48 + (a - 48) * seen), y + b]
  const ink = edgeOf(colour)
  const inside = cloth({ colour: lining, gloss: 0.2 })
  const lit = (q) => {
    inside(q)
    q.r *= 0.72
    q.g *= 0.64
    q.b *= 0.54
  }
  return [
    await soft(shape.behind.map(p), lit, { round: 16, high: 4, ink: mix(ink, lining, 0.2), width: 1.8 }),
    thing,
    await hand(POSES[pose], scene.look, { x, y, side, angle, size }),
    before,
    await soft(shape.front.map(p), cloth({ colour, pattern, thread, strength, gloss }), {
      round: 46,
      high: 30,
      ink,
      width: 2.2,
      origin: [WIDTH / 2, 500],
      folds: shape.folds.map((points, i) => ({ points: points.map(p), depth: 7, width: 9, ink: 0.5, ridge: side * (i % 2 ? 1 : -1) })),
    }),
  ].join('')
}

/** Where the arm ends on this side, low on the sheet. */
export const elbow = ({ body }, side) => body.at(side * body.width(230) * 0.98, 230)[0]

/** Where a hand is at rest before the chest: low and to the side, so that badge and face stay free. */
export function place(scene, side) {
  const middle = scene.body.at(0, 200)[0]
  const out = Math.max(scene.robe.badge ? 124 : 104, Math.abs(elbow(scene, side) - middle) * 0.5)
  return { x: middle + side * (out + scene.chance.near(6)), y: 728 + scene.chance.near(8), side }
}
