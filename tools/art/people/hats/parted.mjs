// A lady's own hair, without cap or crown: combed back from the forehead, and what is done with the rest of it.
import { line } from '../../ink/brush.mjs'
import { darker } from '../../ink/colour.mjs'
import { braid, bun, lock, ribbon } from '../head/women-locks.mjs'
import { dressed, headOfHair } from '../head/women-hair.mjs'
import { browband } from './browband.mjs'
import { earrings, jewels, nearSide } from './jewels.mjs'

/** Its ends hang outwards. */
function bow([x, y], side, colour) {
  const q = (points) => points.map(([a, b]) => [x + side * a, y + b])
  const piece = (points, width) => line(q(points), width + 2.6, darker(colour, 0.65), { shake: 0 }) + line(q(points), width, colour, { shake: 0 })
  return [piece([[0, 0], [8, 14], [6, 34]], 6), piece([[0, 0], [15, 11], [17, 29]], 6), piece([[0, 0], [-9, -9], [-14, 0], [0, 1]], 6), piece([[0, 0], [10, -11], [17, -3], [0, 1]], 6), piece([[-3, 0], [4, 0]], 9)].join('')
}

/**
 * Each hairdo says what the hair over the forehead is combed to (`knot`), how it is heaped (`hair`) and what is drawn
 * behind the head and over it. `p` puts a point of the head into the picture; x is positive on the side turned to us.
 */
const HAIRDOS = {
  /** 圆髻: a plain knot on top. Wives, servants, whoever works */
  knot: {
    knot: [0, -198, -20],
    async behind({ view, colour, p, cord }) {
      return (await bun(view, [0, -202, -20], [46, 38, 42], colour, { turns: 1 })) + ribbon([p(-30, -180, 0), p(0, -174, 14), p(30, -180, 0)], cord, 6)
    },
  },
  /** 堕马髻: the knot has slid to one side, as if she had just come from a horse */
  fallen: {
    knot: [70, -176, -10],
    hair: { lift: 12, puff: 12 },
    async over({ view, near, colour, p, cord }) {
      const coil = [p(34, -184, 20), p(74, -206, 10), p(122, -176, 6), p(134, -124, 10), p(112, -92, 20), p(92, -112, 30)]
      return lock(coil, [26, 52, 16], colour, { lines: 12 }) + (await bun(view, [near * 66, -176, 22], [36, 30, 30], colour, { turns: 1.5 })) + ribbon([p(34, -166, 50), p(44, -180, 50), p(48, -198, 40)], cord, 7)
    },
  },
  /** 扁髻: flat at the nape, the temples loose. Jiangnan, and who reads */
  nape: {
    knot: [0, -40, -130],
    hair: { lift: 4, puff: 14 },
    async behind({ view, near, colour }) {
      return bun(view, [near * 62, 36, -92], [58, 42, 40], colour, { turns: 1 })
    },
  },
  /** 双丫髻: two knots at the sides. Girls and maids */
  twin: {
    knot: [0, -230, -10],
    hair: { part: 0 },
    async over({ view, near, colour, p, cord }) {
      const out = []
      for (const s of [-1, 1]) {
        out.push(await bun(view, [s * 84, -162, 4], [34, 32, 32], colour, { turns: 1 }))
        out.push(ribbon([p(s * 58, -138, 30), p(s * 76, -130, 34), p(s * 98, -134, 24)], cord, 8))
        out.push(bow(p(s * 80, -130, 36), near * s, cord))
      }
      return out.join('')
    },
  },
  /** 垂鬟: loops that hang beside the ears. Girls before they marry */
  loops: {
    knot: [0, -200, -20],
    hair: { part: 0 },
    async behind({ colour, p }) {
      return [-1, 1].map((s) => lock([p(s * 92, -100, -10), p(s * 134, -70, -10), p(s * 142, -4, -10), p(s * 118, 44, -10), p(s * 92, 30, -10), p(s * 96, -20, -10)], [20, 32, 20], colour)).join('')
    },
    async over({ p, f, near, cord }) {
      return [-1, 1].map((s) => bow(p(s * (f.temple + 3), -96, 18), near * s, cord)).join('')
    },
  },
  /** 双环望仙: two high rings, for dancers and fairies */
  rings: {
    knot: [0, -190, -20],
    hair: { lift: 8 },
    async behind({ colour, p, cord }) {
      return [-1, 1].map((s) => lock([p(s * 10, -160, -10), p(s * 14, -216, -10), p(s * 44, -262, -14), p(s * 80, -244, -14), p(s * 74, -196, -10), p(s * 36, -162, -10)], [18, 26, 18], colour)).join('') + ribbon([p(-30, -176, 16), p(0, -170, 24), p(30, -176, 16)], cord, 8)
    },
  },
  /** 牡丹头: hair heaped like a peony; it needs false hair and a strong neck */
  peony: {
    knot: [0, -230, -30],
    hair: { lift: 40, puff: 22 },
    async behind({ view, colour }) {
      return (await bun(view, [-52, -214, -30], [44, 38, 40], colour, { turns: 1 })) + (await bun(view, [52, -214, -30], [44, 38, 40], colour, { turns: 1 })) + (await bun(view, [0, -232, -24], [46, 40, 40], colour, { turns: 1 }))
    },
  },
  /** 灵蛇髻: wound like a snake, another way every morning */
  snake: {
    knot: [20, -190, -20],
    hair: { lift: 10, puff: 10 },
    async behind({ colour, p }) {
      return lock([p(-30, -166, -14), p(-56, -214, -14), p(-20, -258, -14), p(36, -262, -14), p(66, -226, -14), p(40, -190, -10), p(6, -196, 0)], [40, 44, 20], colour, { lines: 12 }) + lock([p(44, -170, -6), p(14, -206, 0), p(-22, -196, 4), p(-34, -168, 10)], [30, 34, 20], colour)
    },
  },
  /** a braid over the shoulder: the steppe, and girls at home */
  braid: {
    knot: [0, -60, -130],
    hair: { part: 0 },
    async behind({ colour, p, f, cord }) {
      const low = f.chinY
      return braid([p(64, low * 0.5, -40), p(92, low * 0.86, -20), p(100, low + 24, 10), p(88, low + 90, 40), p(78, low + 158, 50)], 38, colour, { count: 15 }) + ribbon([p(64, low + 152, 50), p(78, low + 160, 52), p(92, low + 154, 50)], cord, 10)
    },
  },
}

/**
 * @param {object} how besides this: whatever `headOfHair` takes
 * @param {keyof typeof HAIRDOS} [how.hairdo]
 * @param {string[]} [how.jewels] see jewels.mjs
 * @param {string} [how.ears] earrings
 * @param {string} [how.cord] colour of ribbons
 * @param {object} [how.band] over the forehead, see browband.mjs
 */
export default async function parted({ head, look, f, chance }, { hairdo = 'knot', jewels: worn = [], ears = 'pearls', cord = '#b23a2a', band, kind, ...own }) {
  const style = HAIRDOS[hairdo]
  if (!style) throw new Error(`There is no hairdo "${hairdo}".`)
  const near = nearSide(head)
  const hair = headOfHair(head, f, { knot: [style.knot[0] * near, style.knot[1], style.knot[2]], ...style.hair, ...own })
  const { nape, front } = await dressed(head, f, look, chance, hair)
  const tools = { view: head.view, f, near, colour: look.hair, cord, p: (x, y, z = 0) => head.view.project([near * x, y, z]).slice(0, 2) }
  return {
    nape: ((await style.behind?.(tools)) ?? '') + nape + earrings(head, f, ears),
    front: front + ((await style.over?.(tools)) ?? '') + (band ? await browband(head, hair, chance, band) : '') + jewels(head, hair, worn),
    shade: band ? -104 : -140,
  }
}
