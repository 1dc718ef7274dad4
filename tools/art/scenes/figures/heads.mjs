// Heads of small persons: by their hat one knows them. The middle of the head is at 0, the face looks along x; the
// skull's half height is 0.068 of the person.
import { ball, box, tube, turned } from '../shapes/solids.mjs'
import { plain } from '../stuff/cloth.mjs'

const HAIR = plain('#1d1716')
const GAUZE = plain('#1b1716')
/**
 * Sits 0.012 behind the middle, so its front ends at x 0.045 and the face stays free. Its top is
 * at 0.014 + 0.062 = 0.076, just over the skull's 0.068.
 */
const hair = (world, colour = HAIR) => ball(world, [-0.012, 0.014, 0], 0.057, colour, { sides: 10, high: 0.062 })
/**
 * Its underside, 0.088 - 0.024 = 0.064, is sunk below the top of the hair at 0.076, so the knot
 * never floats.
 */
const knot = (world) => ball(world, [-0.016, 0.088, 0], 0.022, HAIR, { sides: 7, high: 0.024 })

/**
 * Each entry builds straight into `world`, in the frame that holds when it is called, and returns
 * nothing. The keys are what a person's `head` may be. Hats that hide the skull leave out `hair`.
 */
export const HEADS = {
  bun(world) {
    hair(world)
    knot(world)
  },
  loose(world) {
    hair(world)
    tube(world, [[-0.03, 0.04, 0], [-0.07, -0.04, 0.01], [-0.06, -0.17, 0.02]], [0.045, 0.012], HAIR)
  },
  grey(world) {
    // The knot is built here once more, because `knot` knows no colour but `HAIR`.
    hair(world, plain('#b9b1a4'))
    ball(world, [-0.016, 0.088, 0], 0.02, plain('#b9b1a4'), { sides: 7 })
  },
  cloth(world, chance) {
    // Picked once and kept, so that cap and tail are of one cloth. No other head draws on
    // `chance`.
    const linen = plain(chance.pick(['#d8cbb0', '#cfc0a2', '#a8a493', '#7f8b8c']))
    ball(world, [-0.006, 0.022, 0], 0.061, linen, { sides: 10, high: 0.058 })
    tube(world, [[-0.055, 0.01, 0.01], [-0.1, -0.04, 0.02]], [0.018, 0.006], linen)
  },
  red(world) {
    ball(world, [-0.006, 0.022, 0], 0.061, plain('#a5301f'), { sides: 10, high: 0.058 })
    tube(world, [[-0.055, 0.01, 0.01], [-0.11, -0.04, 0.02]], [0.02, 0.006], plain('#a5301f'))
  },
  straw(world) {
    hair(world)
    // The pairs are radius and height, from the rim inwards. The last radius is 0, which closes
    // the hat at its tip, 0.012 + 0.105 = 0.117 up and clear of the hair.
    turned(world, [0, 0.012, 0], [[0.155, 0.008], [0.09, 0.05], [0, 0.105]], plain('#d2b878'), { sides: 12 })
  },
  /** felt with a red tassel: rebels, riders of the steppe */
  felt(world) {
    hair(world)
    turned(world, [0, 0.02, 0], [[0.1, 0], [0.088, 0.016], [0.06, 0.018], [0.05, 0.062], [0, 0.08]], plain('#c8b694'), { sides: 10 })
    // The tassel starts at 0.1, which is the top of the crown (0.02 + 0.08). If the crown changes,
    // this point has to move with it.
    tube(world, [[0, 0.1, 0], [-0.03, 0.085, 0.02], [-0.06, 0.05, 0.03]], [0.016, 0.008], plain('#a5301f'))
  },
  /** 乌纱帽 */
  wusha(world) {
    turned(world, [0.002, 0.012, 0], [[0.062, 0], [0.063, 0.044], [0, 0.05]], GAUZE, { sides: 12 })
    // The rear step begins at 0.05 while the front one closes at 0.012 + 0.05 = 0.062, so the two
    // overlap and no gap shows between them.
    turned(world, [-0.016, 0.05, 0], [[0.049, 0], [0.047, 0.046], [0, 0.056]], GAUZE, { sides: 12 })
    for (const side of [1, -1]) box(world, [-0.05, 0.022, side * 0.125], [0.012, 0.024, 0.13], GAUZE)
  },
  /** 三山帽 of the palace eunuchs */
  eunuch(world) {
    turned(world, [-0.002, 0.012, 0], [[0.062, 0], [0.063, 0.05], [0, 0.056]], GAUZE, { sides: 12 })
    box(world, [-0.022, 0.05, 0], [0.05, 0.06, 0.05], GAUZE, { taper: 0.006 })
    // The side peaks begin at 0.036 - 0.016 = 0.02 from the middle, inside the central one, which
    // reaches 0.025. That makes the three one block, with the middle standing higher.
    for (const side of [1, -1]) box(world, [-0.02, 0.05, side * 0.036], [0.04, 0.036, 0.032], GAUZE, { taper: 0.006 })
  },
  /** 翼善冠: the emperor's, gold */
  emperor(world) {
    const gold = plain('#c99a3c')
    turned(world, [0.002, 0.012, 0], [[0.062, 0], [0.063, 0.044], [0, 0.05]], gold, { sides: 12 })
    turned(world, [-0.016, 0.05, 0], [[0.049, 0], [0.045, 0.046], [0, 0.056]], gold, { sides: 12 })
    for (const side of [1, -1]) tube(world, [[-0.05, 0.06, side * 0.02], [-0.05, 0.12, side * 0.028], [-0.04, 0.15, side * 0.02]], [0.014, 0.006], gold)
  },
  /** 方巾 */
  scholar(world) {
    hair(world)
    box(world, [-0.004, 0.02, 0], [0.112, 0.085, 0.112], plain('#2c2f35'), { taper: -0.006 })
  },
  helmet(world) {
    const iron = plain('#686a70')
    turned(world, [0, 0.002, 0], [[0.068, 0], [0.063, 0.03], [0.045, 0.07], [0.012, 0.092], [0, 0.13]], iron, { sides: 12 })
    // The neck guard ends at -0.062 + 0.07 = 0.008, a little above the helmet's rim at 0.002, so
    // they overlap. It has no ring of radius 0 and stays open.
    turned(world, [-0.014, -0.062, 0], [[0.074, 0], [0.064, 0.07]], plain('#4c2f2a'), { sides: 10 })
    tube(world, [[0, 0.12, 0], [-0.012, 0.155, 0], [-0.04, 0.135, 0]], [0.02, 0.008], plain('#b23a2a'))
  },
  /** fur brim and red silk: the Manchu */
  fur(world) {
    turned(world, [0, 0.016, 0], [[0.066, -0.006], [0.078, 0.012], [0.07, 0.032], [0.05, 0.036]], plain('#4a3526'), { sides: 12 })
    // The silk starts with radius 0.056, wider than the 0.05 at which the fur ends, and so covers
    // the opening in the brim.
    turned(world, [0, 0.045, 0], [[0.056, 0], [0.03, 0.036], [0, 0.05]], plain('#a5301f'), { sides: 10 })
    tube(world, [[-0.05, 0, 0], [-0.075, -0.08, 0], [-0.065, -0.2, 0]], 0.012, HAIR)
  },
  /** a lady's hair, high and soft, with gold in it */
  lady(world) {
    hair(world)
    ball(world, [-0.034, 0.066, 0], 0.04, HAIR, { sides: 9, high: 0.038 })
    ball(world, [0.0, 0.085, 0], 0.024, HAIR, { sides: 7 })
    tube(world, [[-0.03, 0.1, -0.05], [-0.03, 0.09, 0.05]], 0.006, plain('#d6a546'))
  },
  matron(world) {
    hair(world)
    ball(world, [-0.06, 0.0, 0], 0.032, HAIR, { sides: 8 })
  },
  child(world) {
    hair(world)
    for (const side of [1, -1]) ball(world, [-0.01, 0.075, side * 0.035], 0.02, HAIR, { sides: 6 })
  },
  /** a foreigner's broad hat with its feather, over long hair */
  brim(world) {
    ball(world, [-0.012, -0.01, 0], 0.062, plain('#7d4f30'), { sides: 10, high: 0.07 })
    // The rim lies 0.012 higher than the brim does at radius 0.07, which turns the edge upwards
    // before the crown rises.
    turned(world, [0, 0.03, 0], [[0.14, 0.012], [0.07, 0], [0.056, 0.06], [0, 0.066]], plain('#2b2624'), { sides: 12 })
    tube(world, [[0, 0.06, 0.06], [-0.08, 0.11, 0.07], [-0.15, 0.07, 0.06]], [0.018, 0.006], plain('#e9dfc6'))
  },
}
