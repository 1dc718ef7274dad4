// The nose: wings, nostrils, tip, and one line down its ridge.
import { area, line, smooth, wash } from '../../ink/brush.mjs'
import { clamp } from '../../ink/numbers.mjs'

export function nose(head, f, look) {
  const on = (points) => points.map(([x, y, lift = 0]) => head.at(x, y, lift).slice(0, 2))
  const { noseY: y, noseW: w } = f
  const turn = Math.sin(head.view.yaw)
  // The sign of the turn picks the side for tip and ridge. At a turn of 0 it is -1, which matters
  // to the tip line alone, as the ridge is then left out.
  const far = turn > 0 ? 1 : -1
  const hang = Math.max(0, f.hook) * 7 // a hooked tip hangs lower than the wings
  const out = [wash(2, line(on([[-w * 0.75, y + 2], [0, y + 6 + hang], [w * 0.75, y + 2]]), 5.5, look.shade, { alpha: 0.75 }))]
  for (const side of [-1, 1]) {
    const wing = [[w * 0.7, y - 11 - w * 0.2], [w * 1.04, y - 9], [w * 1.0, y + 1], [w * 0.7, y + 3]].map(([a, b]) => [side * a, b])
    const nostril = [[w * 0.68, y + 1.5], [w * 0.44, y - 2], [w * 0.2, y + 2.5], [w * 0.42, y + 3.4]].map(([a, b]) => [side * a, b])
    out.push(line(on(wing), 2, look.line, { alpha: 0.8 }), area(smooth(on(nostril), 5, true), '#4a2a1c', 0.78))
  }
  out.push(line(on([[-w * 0.34, y + 3], [-w * 0.2, y + 5 + hang * 0.7], [0, y + 6.5 + hang], [w * 0.2, y + 5 + hang * 0.7], [w * 0.34, y + 3]]), 1.6, look.line, { alpha: 0.7 }))
  // Faint at first: `f.tip` 0.7 gives alpha 0.245, and from about 1.43 on it stays at 0.5.
  if (f.tip > 0.5) out.push(line(on([[far * w * 0.5, y - 20], [far * w * 0.62, y - 12], [far * w * 0.5, y - 4]]), 1.2, look.line, { alpha: clamp(f.tip * 0.35, 0, 0.5) }))
  // the ridge is drawn on the side we do not see past
  if (Math.abs(turn) > 0.08) {
    const ridge = [[far * 13, f.browY + 6], [far * 8, -2], [far * (8 + f.hook * 4), 18], [far * (9 + f.hook * 3), y - 34], [far * (12 + Math.max(0, f.tip) * 2), y - 16], [far * 9, y - 3 + hang * 0.6]]
    // A woman or child loses the two upper points, so the line starts at 18 instead of at the
    // brow. It grows stronger with the turn: a sine of 0.1 gives 0.26, and from about 0.29 on it
    // stays at 0.75, before a woman's 0.6.
    out.push(line(on(f.woman || f.child > 0.05 ? ridge.slice(2) : ridge), 1.9, look.line, { alpha: Math.min(0.75, Math.abs(turn) * 2.6) * (f.woman ? 0.6 : 1) }))
  }
  return out.join('')
}
