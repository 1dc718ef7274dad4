// One who stands in the court with his tablet, seen from the front. The dawn comes from his right, our left.
import { area, bar, blob, line, oval, smooth } from '../../ink/brush.mjs'
import { darker, INK, lighter } from '../../ink/colour.mjs'

/** @param {number} s his height; (x, y) lies between his feet */
export function official(x, y, s, colour, chance) {
  const size = s * (1 + chance.near(0.04))
  const wide = size * (0.175 + chance.near(0.022))
  const turn = chance.near(0.02) * size
  const p = (a, b) => [x + a * size, y - b * size]
  const fine = Math.max(0.7, size * 0.012)
  const dark = darker(colour, 0.45)
  const skin = chance.pick(['#d9ab80', '#cf9f74', '#dfb48b'])
  const hem = wide / size
  const robe = [p(-0.055, 0.83), p(-0.135, 0.77), p(-0.155, 0.55), p(-hem, 0.03), p(0, 0.015), p(hem, 0.03), p(0.155, 0.55), p(0.135, 0.77), p(0.055, 0.83)]
  const sleeve = (k) => [p(k * 0.125, 0.79), p(k * 0.2, 0.6), p(k * 0.185, 0.43), p(k * 0.04, 0.5), p(k * 0.02, 0.6)]
  const out = [
    area([[x - wide * 0.7, y + 1], [x + wide * 0.9, y + 1], [x + size * 0.62, y + size * 0.2], [x + size * 0.36, y + size * 0.21]], '#3a2a2c', 0.28),
    line([p(-0.1, 0.015), p(-0.03, 0.012)], size * 0.035, INK), line([p(0.03, 0.012), p(0.1, 0.015)], size * 0.035, INK),
    blob(robe, colour),
    area([p(0.03, 0.8), p(0.13, 0.77), p(0.15, 0.55), p(hem * 0.98, 0.035), p(0.05, 0.03)], dark, 0.5),
    line([p(-0.115, 0.72), p(-0.13, 0.4), p(-hem * 0.86, 0.06)], size * 0.035, lighter(colour, 0.5), { alpha: 0.55 }),
    blob(sleeve(1), darker(colour, 0.3)),
    blob(sleeve(-1), lighter(colour, 0.08)),
    ...[-1, 1].map((k) => line([...smooth(sleeve(k), 5, true).slice(0, 18)], fine, INK, { alpha: 0.5, steps: 0 })),
  ]
  if (size > 46) {
    out.push(bar(x - size * 0.052, y - size * 0.735, size * 0.104, size * 0.1, '#2e4a5e'), bar(x - size * 0.052, y - size * 0.735, size * 0.104, size * 0.1, '#c39a4a', 0.25))
    out.push(line([p(-0.02, 0.66), p(0.0, 0.7), p(0.025, 0.68)], size * 0.02, '#efe4c8'))
    out.push(line([p(-hem * 0.25, 0.42), p(-hem * 0.4, 0.06)], fine, INK, { alpha: 0.4 }), line([p(hem * 0.2, 0.42), p(hem * 0.36, 0.06)], fine, INK, { alpha: 0.4 }))
  }
  // both hands round the ivory tablet
  out.push(area([p(-0.016, 0.5), p(-0.02, 0.765), p(0.016, 0.77), p(0.018, 0.5)], '#efe0bd'), oval(x, y - size * 0.545, size * 0.036, size * 0.026, skin))
  // head and gauze cap with its long wings
  const [hx, hy] = [x + turn, y - size * 0.9]
  out.push(
    line([p(0, 0.82), [hx, hy]], size * 0.062, darker(skin, 0.25), { press: 'even' }),
    line([p(-0.05, 0.805), p(0, 0.782), p(0.05, 0.805)], size * 0.02, '#efe4c8', { press: 'even' }),
    oval(hx, hy, size * 0.053, size * 0.072, skin),
    oval(hx + size * 0.026, hy + size * 0.006, size * 0.028, size * 0.058, darker(skin, 0.4), 0.42),
  )
  if (size > 40) {
    for (const k of [-1, 1]) out.push(line([[hx + k * size * 0.034, hy - size * 0.014], [hx + k * size * 0.012, hy - size * 0.012]], size * 0.013, '#2c201c', { press: 'even', alpha: 0.85 }))
    out.push(line([[hx, hy - size * 0.004], [hx + size * 0.006, hy + size * 0.02]], size * 0.012, darker(skin, 0.45)))
  }
  const beard = chance.pick(['#2a2220', '#2a2220', '#4b423d', '#b3a999'])
  if (chance.chance(0.7)) out.push(line([[hx, hy + size * 0.045], [hx + size * 0.002, hy + size * (0.1 + chance.next() * 0.05)]], size * 0.04, beard, { press: 'out' }))
  const brim = hy - size * 0.03
  out.push(
    line([[hx - size * 0.215, brim - size * 0.012 + chance.near(size * 0.008)], [hx, brim - size * 0.02], [hx + size * 0.215, brim - size * 0.012 + chance.near(size * 0.008)]], size * 0.027, '#191516', { press: 'even', steps: 2 }),
    area([[hx - size * 0.06, brim], [hx - size * 0.062, brim - size * 0.05], [hx - size * 0.046, brim - size * 0.1], [hx + size * 0.046, brim - size * 0.1], [hx + size * 0.062, brim - size * 0.05], [hx + size * 0.06, brim]], '#191516'),
    line([[hx - size * 0.05, brim - size * 0.015], [hx - size * 0.045, brim - size * 0.09]], size * 0.012, '#7d7068', { alpha: 0.8 }),
  )
  return out.join('')
}
