// A hipped roof with lifted corners. (x, y) is the middle of its eaves.
import { area, line, smooth, wash, within } from '../../ink/brush.mjs'
import { darker, INK, lighter } from '../../ink/colour.mjs'
import { lerp } from '../../ink/numbers.mjs'

/**
 * `e` is half the eaves and `t` half the ridge: 100 and 62 for a width of 200. y grows downwards,
 * so the ridge is at y - height.
 */
export function roof(x, y, width, height, { tile = '#4d4f4c', ridge = 0.62, lift = 0.2 } = {}) {
  const e = width / 2
  const t = e * ridge
  const dark = darker(tile, 0.55)
  // From the ridge's end down to the corner, `s` being -1 for left and 1 for right. The last point
  // is higher than the one before it, which turns the corner up; `eaves` starts and ends on these
  // same tips.
  const slope = (s) => [[x + s * t, y - height], [x + s * (t + (e - t) * 0.35), y - height * 0.52], [x + s * e * 0.94, y - height * 0.08], [x + s * e * 1.04, y - height * lift]]
  const eaves = [[x - e * 1.04, y - height * lift], [x - e * 0.9, y], [x - e * 0.5, y + height * 0.05], [x, y + height * 0.06], [x + e * 0.5, y + height * 0.05], [x + e * 0.9, y], [x + e * 1.04, y - height * lift]]
  // One way round: down the left, along the eaves, up the right. Without the reverse the outline
  // would cross itself.
  const outline = [...smooth(slope(-1), 6), ...smooth(eaves, 6), ...smooth(slope(1).reverse(), 6)]
  const ribs = []
  const count = Math.max(8, Math.round(width / 11))
  for (let i = 0; i <= count; i++) {
    const u = (i / count) * 2 - 1
    // Ribs spread from the ridge's width to that of the eaves and run a little past the lower
    // edge; `within` cuts them off there.
    ribs.push(line([[x + u * t, y - height], [x + u * lerp(t, e, 0.45), y - height * 0.5], [x + u * e, y + height * 0.08]], Math.max(1.2, width / 260), dark, { press: 'even', alpha: 0.6, steps: 4 }))
  }
  return [
    area(outline, tile),
    within(outline, ...ribs, wash(7, line(eaves, height * 0.3, '#1d120a', { press: 'even', alpha: 0.5 }), line([[x - t * 0.9, y - height * 0.86], [x - e * 0.6, y - height * 0.3]], height * 0.3, lighter(tile, 0.6), { alpha: 0.5 }))),
    ...[slope(-1), slope(1), eaves].map((p) => line(p, Math.max(1.8, width / 140), dark, { press: 'even' })),
    line([[x - t * 1.05, y - height - 1], [x + t * 1.05, y - height - 1]], Math.max(3, width / 64), dark, { press: 'even' }),
    ...[-1, 1].map((s) => line([[x + s * t, y - height + 3], [x + s * t * 1.06, y - height * 1.16], [x + s * t * 0.95, y - height * 1.26]], Math.max(2.6, width / 70), INK, { press: 'out' })),
  ].join('')
}
