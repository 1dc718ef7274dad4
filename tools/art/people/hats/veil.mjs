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
  // from the left shoulder over the head to the right one, and back along the face
  const outside = [[w + 40, low + 92, 10], [w + 58, low + 66, 4], [w + 44, low + 24, 0], [w + 26, low - 24, -6], [w + 20, 40, -8], [w + 18, -40, -8], [w + 6, -110, -8], [w * 0.62, top + 14, -8], [w * 0.2, top, -4]]
  const inside = [[w * 0.16, hair ? -134 : -112, 104], [w * 0.5, hair ? -122 : -102, 96], [w * 0.84, -74, 58], [w * 0.97, -20, 34], [w * 0.97, 40, 26], [w * 0.84, low * 0.76, 34], [w * 0.66, low + 10, 50], [w * 0.52, low + 56, 66], [w * 0.56, low + 92, 70]]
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
    const shades = [fur, lighter(fur, 0.4), darker(fur, 0.3)]
    fluff.push(line(border, 20, darker(fur, 0.3), { press: 'even', steps: 0 }))
    for (let i = 0; i < 1700; i++) {
      const [x, y] = chance.pick(border)
      const turn = chance.next() * 6.283
      const long = chance.between(9, 17)
      const [dx, dy] = [Math.cos(turn) * long, Math.sin(turn) * long * 0.7 + 4]
      fluff.push(line([[x + dx * 0.2, y + dy * 0.2], [x + dx * 0.7, y + dy * 0.6], [x + dx, y + dy + 2]], 2.6, chance.pick(shades), { press: 'out', alpha: 0.75, shake: 0, steps: 2 }))
    }
  } else fluff.push(line(border.map(([x, y]) => [x, y - 3]), 1.4, lighter(colour, 0.5), { press: 'even', alpha: 0.5, steps: 0 }))
  return {
    behind: await soft(shade, cloth({ colour: darker(colour, 0.45), gloss: 0 }), { round: 30, high: 6, lean: [0, 0.4], ink: '' }),
    nape: under.nape,
    front: [under.front, wash(4, line(border.map(([x, y]) => [x, y + 4]), 12, '#2a1712', { press: 'even', alpha: 0.4, steps: 0 })), await soft(shape, linen, { round: 26, high: 16, ink, folds, steps: 4 }), ...fluff].join(''),
    shade: hair ? -130 : -104,
  }
}
