// Steppe hats: a cloth crown and a broad brim of fur. The Manchu's has a red tassel, the Mongol's covers the ears.
import { solid } from '../../form/solid.mjs'
import { dot, line } from '../../ink/brush.mjs'
import { darker, GOLD, lighter, mix } from '../../ink/colour.mjs'
import { painted, tipped } from '../canvas.mjs'
import { stuff } from './silk.mjs'

/** Short hairs standing out of a ring of fur. */
function pelted(view, chance, pelt, { from, to, w, d, hairs = 900, long = 10 }) {
  const shades = [pelt, lighter(pelt, 0.42), darker(pelt, 0.5), darker(pelt, 0.3), lighter(pelt, 0.2)]
  const out = []
  for (let i = 0; i < hairs; i++) {
    const angle = chance.between(-1.5, 1.5)
    const t = chance.next()
    const round = Math.sin(t * Math.PI) * 6
    const [x, y] = view.project([Math.sin(angle) * (w + round), from + t * (to - from), Math.cos(angle) * (d + round)])
    const [dx, dy] = [Math.sin(angle) * long * 0.7 + chance.near(7), (t - 0.4) * long * 2.2]
    out.push(line([[x, y], [x + dx * 0.6, y + dy * 0.4], [x + dx, y + dy]], 2.4, chance.pick(shades), { press: 'out', alpha: 0.8, shake: 0, steps: 3 }))
  }
  return out.join('')
}

/**
 * @param {object} how
 * @param {string} [how.colour] of the crown
 * @param {string} [how.pelt] sable '#4a3426', fox '#a8662e', marten '#7a5636', white '#d8ccb4'
 * @param {number} [how.peak] height of the crown, 60 to 130
 * @param {string} [how.tassel] red floss that covers the crown: Manchu and their officers
 * @param {string} [how.knob] the jewel of rank on top
 * @param {boolean} [how.flaps] over the ears
 */
export default async function fur({ head, chance }, { colour = '#2f5a6a', pelt = '#6a4a32', peak = chance.between(74, 112), tassel = '', knob = '#b23a2a', flaps = false, brim = chance.between(0.2, 1.8) }) {
  const view = tipped(head.view, 0.12)
  const at = (x, y, z) => view.project([x, y, z]).slice(0, 2)
  const top = -88 - peak
  const crown = solid(view, [
    { y: top, w: 8, d: 8 },
    { y: top + peak * 0.07, w: 34, d: 36 },
    { y: top + peak * 0.42, w: 84, d: 90 },
    { y: -92, w: 114, d: 122 },
  ])
  const band = solid(view, [
    { y: -124 - 12 * brim, w: 112, d: 120 },
    { y: -114 - 8 * brim, w: 128 + brim * 4, d: 138 + brim * 4 },
    { y: -88, w: 133 + brim * 5, d: 144 + brim * 5 },
    { y: -66, w: 124 + brim * 3, d: 134 + brim * 3 },
  ])
  const sides = []
  if (flaps) {
    for (const side of [-1, 1]) {
      const core = [[112, -106], [130, -50], [135, 20], [128, 84]].map(([x, y]) => at(side * x, y, 14))
      sides.push(line(core, 52, darker(pelt, 0.4), { press: 'both', shake: 0 }))
      for (let i = 0; i < 300; i++) {
        const t = chance.next()
        const [x, y] = at(side * (128 + Math.sin(t * 2.6) * 5 + chance.near(25 * Math.sin(0.4 + t * 2.4))), -104 + t * 200, 14)
        sides.push(line([[x, y], [x + chance.near(3), y + 8], [x + chance.near(6), y + 17]], 2.4, chance.pick([pelt, lighter(pelt, 0.28), darker(pelt, 0.35)]), { press: 'out', alpha: 0.8, shake: 0, steps: 3 }))
      }
    }
  }
  const [x, y] = at(0, top, 0)
  const floss = []
  if (tassel) {
    for (let i = 0; i < 300; i++) {
      const a = chance.between(-1, 1)
      const long = peak * chance.between(0.6, 0.78)
      floss.push(line([[x, y], [x + a * 44, y + 8 + Math.abs(a) * 12], [x + a * 82, y + long * 0.6], [x + a * 99, y + long]], 2.9, chance.pick([tassel, tassel, darker(tassel, 0.35), lighter(tassel, 0.16), mix(tassel, '#d9642e', 0.3)]), { press: 'out', alpha: 0.85, shake: 0, steps: 4 }))
    }
  }
  const jewel = knob ? dot(x, y + 1, 12, '#3a2612') + dot(x, y, 10, GOLD) + dot(x, y - 11, 9, '#3a2612') + dot(x, y - 11, 7.4, knob) + dot(x - 2, y - 13.5, 2, lighter(knob, 0.7)) : ''
  return {
    front: [
      await painted(crown, stuff(colour, { gleam: 0.16 }), { width: 2.2 }),
      ...[-0.9, -0.3, 0.3, 0.9].map((a) => line([at(Math.sin(a) * 30, top + peak * 0.08, Math.cos(a) * 32), at(Math.sin(a) * 84, top + peak * 0.42, Math.cos(a) * 90), at(Math.sin(a) * 112, -96, Math.cos(a) * 120)], 1.6, darker(colour, 0.6), { press: 'even', alpha: 0.6 })),
      ...floss,
      jewel,
      ...sides,
      await painted(band, stuff(darker(pelt, 0.22), { gleam: 0.05 }), { width: 0 }),
      pelted(view, chance, pelt, { from: -128 - 8 * brim, to: -66, w: 127 + brim * 4, d: 137 + brim * 4 }),
    ].join(''),
    shade: -66,
  }
}
