// 观音兜: a hood of soft cloth that frames the face and falls on the shoulders. Nuns in grey, widows in white, and whoever
// travels in winter in red, with a border of fur.
import { line, smooth, wash } from '../../ink/brush.mjs'
import { darker, lighter } from '../../ink/colour.mjs'
import { cloth, edgeOf } from '../cloth/silk.mjs'
import { soft } from '../cloth/soft.mjs'
import { dressed, headOfHair } from '../head/women-hair.mjs'

/**
 * @param {object} how
 * @param {string} [how.colour]
 * @param {boolean} [how.hair] whether any is seen under it; nuns have none
 * @param {string} [how.fur] colour of its border
 */
export default async function veil({ head, look, f, chance }, { colour = '#8f8a82', hair = false, fur = '', kind, ...own }) {
  const at = ([x, y, z]) => head.view.project([x, y, z]).slice(0, 2)
  const both = (points) => [...points.map(([x, y, z]) => [-x, y, z]), ...[...points].reverse()].map(at)
  const ink = edgeOf(colour)
  const linen = cloth({ colour, gloss: 0.35 })
  const w = f.cheek
  const low = f.chinY
  const sway = chance.near(6)
  const top = hair ? -186 : -174
  // from the left shoulder over the head to the right one, and back along the face; in winter it is a cloak that falls on
  const hem = fur ? [[w + 128, low + 420, -10], [w + 122, low + 240, -6], [w + 100, low + 150, -2], [w + 62, low + 96, 2]] : [[w + 40, low + 92, 10], [w + 58, low + 66, 4]]
  const opening = fur ? [[w * 0.48, low + 96, 74], [w * 0.42, low + 190, 84], [w * 0.4, low + 420, 90]] : [[w * 0.56, low + 92, 70]]
  const outside = [...hem, [w + 44, low + 24, 0], [w + 26, low - 24, -6], [w + 20, 40, -8], [w + 18, -40, -8], [w + 6, -110, -8], [w * 0.62, top + 14, -8], [w * 0.2, top, -4]]
  const brow = fur ? -158 : hair ? -134 : -112
  const inside = [[w * 0.16, brow, 104], [w * 0.5, brow + (hair ? 12 : 10), 96], [w * 0.84, fur ? -88 : -74, 58], [w * 0.97, -20, 34], [w * 0.97, 40, 26], [w * 0.84, low * 0.76, 34], [w * 0.66, low + 10, 50], [w * 0.52, low + 56, 66], ...opening]
  const edge = both(inside.slice().reverse())
  const shape = [...both(outside), ...[...edge].reverse()]
  const fold = (points, ridge, depth = 8) => ({ points: points.map(at), depth, width: 9, ink: 0.5, ridge })
  const folds = [-1, 1].flatMap((s) => [
    fold([[s * (w + 4), -70, 10], [s * (w + 8), 40, 10], [s * (w + 2), low, 20], [s * (w + 16), low + 90, 20]], s),
    fold([[s * w * 0.9, low * 0.8, 30], [s * (w - 8), low + 40, 40], [s * (w - 12), low + 100, 40]], -s, 6),
  ])
  folds.push(fold([[sway, top + 4, 20], [sway * 2 - 10, -150, 96], [-14, hair ? -136 : -116, 110]], 1, 5))
  const shade = [[-w, -40, -20], [-w, low, -20], [-w * 0.8, low + 70, 0], [w * 0.8, low + 70, 0], [w, low, -20], [w, -40, -20]].map(at)
  const under = hair ? await dressed(head, f, look, chance, headOfHair(head, f, { puff: 3, lift: 0, ...own })) : { nape: '', front: '' }
  const border = smooth(edge, 6)
  const fluff = []
  if (fur) {
    // a soft roll: dark hairs below, light ones on its back, all standing away from its middle
    fluff.push(wash(2, line(border, 30, darker(fur, 0.3), { press: 'even', steps: 0 })))
    const layers = [[darker(fur, 0.18), 17, 12], [fur, 15, 11], [lighter(fur, 0.3), 11, 10], [lighter(fur, 0.6), 7, 9]]
    for (const [colour, wide, long] of layers) {
      for (let i = 0; i < 1500; i++) {
        const k = 1 + Math.floor(chance.next() * (border.length - 2))
        const [[ax, ay], [x, y], [bx, by]] = border.slice(k - 1, k + 2)
        const step = Math.hypot(bx - ax, by - ay) || 1
        const [tx, ty] = [(bx - ax) / step, (by - ay) / step]
        const off = chance.near(1)
        const on = chance.between(-0.5, 0.5) * step
        const root = [x - ty * off * wide + tx * on, y + tx * off * wide + ty * on]
        const way = [-ty * off * long + tx * chance.near(7), tx * off * long + ty * chance.near(7) + 3]
        fluff.push(line([root, [root[0] + way[0] * 0.6, root[1] + way[1] * 0.5], [root[0] + way[0], root[1] + way[1] + 1]], 1.7, colour, { press: 'out', alpha: 0.8, shake: 0, steps: 2 }))
      }
    }
  } else fluff.push(line(border.map(([x, y]) => [x, y - 3]), 1.4, lighter(colour, 0.5), { press: 'even', alpha: 0.5, steps: 0 }))
  return {
    behind: await soft(shade, cloth({ colour: darker(colour, 0.45), gloss: 0 }), { round: 30, high: 6, lean: [0, 0.4], ink: '' }),
    nape: under.nape,
    front: [under.front, wash(4, line(border.map(([x, y]) => [x, y + 4]), 12, '#2a1712', { press: 'even', alpha: 0.4, steps: 0 })), await soft(shape, linen, { round: 26, high: 16, ink, folds, steps: 4 }), ...fluff].join(''),
    shade: hair ? -130 : -104,
  }
}
