// What life leaves on a face. A row names it with its place, `marks: ['scar brow', 'mole lip', 'pocks']`; the seed says
// on which side.
import { blob, dot, line, wash } from '../../ink/brush.mjs'
import { mix } from '../../ink/colour.mjs'
import { clamp } from '../../ink/numbers.mjs'
import { strand } from './hair.mjs'

/** The middle of each place. */
const PLACES = {
  // x counts from the middle of the face and is given for one side; `marks` mirrors it. What
  // depends on `f` moves with the features, so a mole at the lip follows a wide mouth.
  brow: (f) => [f.eyeX + 12, f.browY],
  eye: (f) => [f.eyeX + 6, 0],
  cheek: (f) => [70, f.noseY - 12],
  nose: (f) => [4, f.noseY - 36],
  lip: (f) => [f.mouthW * 0.7, f.mouthY - 12],
  chin: (f) => [20, f.chinY - 26],
  temple: () => [72, -44],
  jaw: (f) => [78, f.mouthY + 4],
}

/** How a scar runs from there. */
const CUTS = {
  brow: [[-6, -20], [0, 0], [8, 22]],
  eye: [[-10, -42], [0, 0], [8, 40]],
  cheek: [[-26, -18], [0, 0], [24, 22]],
  nose: [[-26, -7], [0, 0], [26, 9]],
  lip: [[-3, -14], [0, 0], [5, 20]],
  chin: [[-14, -4], [0, 0], [14, 8]],
  temple: [[-12, -16], [0, 0], [8, 20]],
  jaw: [[-22, 12], [0, 0], [18, -22]],
}

/** Each draws with `at(dx, dy)`, a point on the skin near the mark's place; `side` is -1 or 1. */
const MARKS = {
  // Three strokes over one another: a reddened band, a dark line set a little off, and the pale
  // scar itself. A new place needs its row in CUTS as well, because `marks` checks only PLACES and
  // `cut.map` fails without one.
  scar({ at, where, look }) {
    const cut = CUTS[where]
    const out = [
      wash(1, line(cut.map(([x, y]) => at(x, y)), 8, mix(look.skin, '#a8452f', 0.7), { alpha: 0.6 })),
      line(cut.map(([x, y]) => at(x + 2, y + 1.2)), 3, '#6d3222', { alpha: 0.75 }),
      line(cut.map(([x, y]) => at(x, y)), 2.2, '#f0cfae', { alpha: 0.8 }),
    ]
    // a long one was sewn
    const [[x0, y0], , [x1, y1]] = cut
    if (where === 'cheek' || where === 'jaw') {
      // The middle of a cut is [0, 0], so `t` is the share of the way to an end. On the cheek,
      // [-26, -18] at 0.6 puts a stitch across [-15.6, -10.8].
      for (const [x, y, t] of [[x0, y0, 0.6], [x0, y0, 0.2], [x1, y1, 0.2], [x1, y1, 0.6]]) out.push(line([at(x * t + 4, y * t - 5), at(x * t - 4, y * t + 5)], 1.3, '#7d3f2c', { alpha: 0.5 }))
    }
    return out.join('')
  },
  mole({ at, f, look, chance }) {
    const [x, y] = at(0, 0)
    // The age is asked first, so a younger face takes no number from `chance` here, and that
    // shifts what the marks after it draw.
    const hairs = f.old > 0.4 && chance.chance(0.6) ? [-3, 0, 3] : []
    return [
      wash(1, dot(x + 0.8, y + 1.2, 4.6, look.shade, 0.6)),
      dot(x, y, 3.7, '#3f261b', 0.92),
      dot(x - 1, y - 1.2, 1.1, '#a87a58', 0.8),
      ...hairs.map((lean) => strand([x, y], [x, y + 8], [x + lean, y + 12], [x + lean, y + 17], 1.1, '#241c19', 0.8)),
    ].join('')
  },
  pocks({ head, f, look, chance }) {
    const out = []
    for (let i = 0; i < 150; i++) {
      const angle = chance.between(-1.2, 1.2)
      const y = chance.between(-58, f.chinY - 18)
      const size = chance.between(1.2, 2.8)
      // A pock that falls on the eyes or between them is dropped, not thrown again, so fewer than
      // 150 may remain. The angle times 100 stands in for x: if `f.eyeX + f.eyeW + 4` is 58, an
      // angle of 0.5 is left out and 0.6 stays.
      if (Math.abs(angle * 100) < f.eyeX + f.eyeW + 4 && y > f.browY - 4 && y < 16) continue
      const [px, py] = head.view.project(head.point(angle, y))
      out.push(dot(px, py, size, look.shade, 0.38), dot(px + size * 0.4, py + size * 0.5, size * 0.6, '#f7dcb6', 0.3))
    }
    return out.join('')
  },
  freckles: ({ head, chance }) => Array.from({ length: 90 }, () => dot(...head.at(chance.between(-80, 80), 30 + chance.near(34)).slice(0, 2), chance.between(0.9, 1.9), '#8a5232', 0.26)).join(''),
  /** what the sun leaves on old skin */
  spots({ head, side, chance }) {
    const out = []
    for (let i = 0; i < 9; i++) {
      const [x, y] = head.at(side * chance.between(52, 96), chance.between(-60, 70))
      const r = chance.between(2.5, 6)
      out.push(blob([[x - r, y], [x, y - r * 0.7], [x + r, y + 1], [x, y + r * 0.8]], '#7d4d2e', 0.3))
    }
    return wash(1, ...out)
  },
  birthmark({ at, chance }) {
    const shape = [[-20, -16], [0, -24], [22, -12], [18, 12], [2, 22], [-16, 12]].map(([x, y]) => at(x + chance.near(5), y + chance.near(5)))
    return wash(2, blob(shape, '#7a2f38', 0.5))
  },
  /** red nose, red cheeks */
  drinker: ({ head, f }) => wash(7, ...[[0, f.noseY - 13, 17, 0.5], [-58, 40, 20, 0.3], [58, 40, 20, 0.3]].map(([x, y, r, alpha]) => dot(...head.at(x, y).slice(0, 2), r, '#b8322a', alpha))),
  /** one eye clouded */
  blind({ head, side, f }) {
    // This covers the eye only because `face` paints the marks after the eyes. The size has
    // limits: `f.eyeH` 10 would give 9.8 and is held at 8.
    const [x, y] = head.at(side * f.eyeX, -f.eyeH * 0.16)
    return dot(x, y, clamp(f.eyeH * 0.98, 5, 8), '#c9c6b8', 0.86) + dot(x, y, 2.4, '#8f9590', 0.6)
  },
  /** a cloth over one eye */
  patch({ head, side, f }) {
    // A lift of 3, where `at` has 0.5, holds cloth and strap off the skin. The straps come first,
    // so the cloth covers their ends.
    const on = (x, y) => head.at(side * x, y, 3).slice(0, 2)
    const cloth = [[-27, -14], [0, -21], [29, -12], [25, 14], [0, 24], [-23, 13]].map(([x, y]) => on(f.eyeX + x, y))
    return [
      line([on(f.eyeX - 16, -18), on(10, -42), on(-30, -62)], 3, '#221a18', { press: 'even' }),
      line([on(f.eyeX + 25, -8), on(f.eyeX + 46, -12), on(f.eyeX + 62, -18)], 3, '#221a18', { press: 'even' }),
      blob(cloth, '#221a18'),
      wash(2, line(cloth.slice(0, 3), 3, '#6d6058', { alpha: 0.5 })),
    ].join('')
  },
}

/** @param {string[]} list */
export function marks(head, f, look, list, chance) {
  return list
    .map((mark) => {
      const [kind, where = 'cheek'] = mark.split(' ')
      if (!MARKS[kind]) throw new Error(`There is no mark "${kind}".`)
      if (!PLACES[where]) throw new Error(`A mark has no place "${where}".`)
      // The side is drawn anew for each mark, from the same `chance` that marks use up as they
      // paint. A change in the list can therefore move the marks that follow it to the other side.
      const side = chance.chance(0.5) ? 1 : -1
      const [x, y] = PLACES[where](f)
      const at = (dx, dy) => head.at(side * (x + dx), y + dy, 0.5).slice(0, 2)
      return MARKS[kind]({ head, f, look, chance, side, where, at })
    })
    .join('')
}

/** One man in eight has something; what the sun leaves comes late. */
export function usualMarks(age, chance) {
  // One number decides for all three, against limits that add up: 0.06 for a mole, 0.04 more for
  // pocks, 0.02 more for freckles, so no face gets two of them here. The spots have a throw of
  // their own.
  const born = chance.next()
  const list = []
  if (born < 0.06) list.push(`mole ${chance.pick(['cheek', 'chin', 'lip', 'brow', 'temple'])}`)
  else if (born < 0.1) list.push('pocks')
  else if (born < 0.12) list.push('freckles')
  if (age > 62 && chance.chance(0.5)) list.push('spots')
  return list
}
