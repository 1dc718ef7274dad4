// 毡笠: the felt hat of rebels, carters and riders. Rain has pressed its crown out of shape, the brim turns up where
// he takes hold of it, and a red tassel hangs from the top.
import { solid } from '../../form/solid.mjs'
import { line, wash } from '../../ink/brush.mjs'
import { darker, lighter, rgb } from '../../ink/colour.mjs'
import { noise } from '../../ink/noise.mjs'
import { painted, tipped } from '../canvas.mjs'
import { stuff } from './silk.mjs'

export default async function felt({ head, chance }, { colour = '#a89a80', tassel = '#a8352a', brim = chance.between(40, 62), slump = chance.between(-1, 1) }) {
  const view = tipped(head.view, 0.06)
  const top = -206 - chance.near(12)
  const seed = chance.between(0, 9)
  // Squared, so that the crown sags mostly near its top. With slump 1 the top ring shifts by 26,
  // the ring at 0.66 by about 11 and the one at 0.25 by under 2; the lowest ring never moves, and
  // so still fits the brim.
  const lean = (share) => slump * 26 * share ** 2
  const crown = solid(view, [
    { y: top, w: 10, d: 10, x: lean(1) },
    { y: top + 9, w: 36, d: 38, x: lean(0.94) },
    { y: top + 44, w: 70, d: 76, x: lean(0.66) },
    { y: -122, w: 104, d: 112, x: lean(0.25) },
    { y: -82, w: 119, d: 127 },
  ], { relief: (x, y) => (noise(x / 34 + seed, y / 26) - 0.5) * 15 })
  // The brim spreads further sideways than in depth: a brim of 40 makes the last ring 158 wide and
  // about 153 deep.
  const edge = solid(view, [
    { y: -98, w: 117, d: 126 },
    { y: -88, w: 118 + brim * 0.34, d: 127 + brim * 0.3 },
    { y: -80, w: 118 + brim * 0.72, d: 127 + brim * 0.5 },
    { y: -75, w: 118 + brim, d: 127 + brim * 0.66 },
  ])
  const base = rgb(colour)
  const wool = stuff(colour, { gleam: 0.03 })
  const worn = (p) => {
    // This must run first: it writes the lit colour into p, which the lines below only scale by
    // the fibre noise and cap at 1.1 times the base, channel by channel.
    wool(p)
    const fibre = 0.9 + 0.2 * noise(p.x / 2.2, p.y / 2.2) - 0.16 * Math.max(0, noise(p.x / 30 + seed, p.y / 22) - 0.5)
    p.r = Math.min(p.r * fibre, base[0] * 1.1)
    p.g = Math.min(p.g * fibre, base[1] * 1.1)
    p.b = Math.min(p.b * fibre, base[2] * 1.1)
  }
  const ink = darker(colour, 0.82)
  // The same lean(1) as the top ring, so that the tassel stays rooted when the crown slumps.
  const [x, y] = view.project([lean(1), top + 4, 0])
  const threads = tassel
    ? Array.from({ length: 150 }, () => {
        const a = chance.near(1.1)
        return line([[x, y], [x + a * 22, y - 4 + Math.abs(a) * 8], [x + a * 40, y + 30], [x + a * 46 + slump * 4, y + 56 + chance.near(12)]], 2.7, chance.pick([tassel, darker(tassel, 0.35), lighter(tassel, 0.15)]), { press: 'out', alpha: 0.85, shake: 0, steps: 4 })
      })
    : []
  const dent = [[slump * -6, top + 26, 40], [slump * -22 + 8, -150, 92], [slump * -10, -112, 122]].map((q) => view.project(q).slice(0, 2))
  // The dent lies on the crown, the brim is laid over both, and the tassel falls over everything.
  return {
    front: [await painted(crown, worn, { width: 2.2, ink }), wash(4, line(dent, 14, ink, { alpha: 0.3 })), await painted(edge, worn, { width: 2.2, ink }), ...threads].join(''),
    shade: -54,
  }
}
