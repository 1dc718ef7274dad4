// The mouth: it carries most of a mood, and a unit decides between calm and sour.
import { area, line, smooth, wash } from '../../ink/brush.mjs'

export function mouth(head, f, look) {
  const on = (points) => points.map(([x, y, lift = 0]) => head.at(x, y, lift).slice(0, 2))
  const { mouthW: w, mouthY: y } = f
  const lips = f.lips * (1 - f.press * 0.4)
  const smile = f.smile + f.corners + 0.25 // at rest a mouth is almost straight: a unit lower, and he sulks
  // Side -1 loses the share `f.lopsided`. At rest, with `f.smile` and `f.corners` 0, `smile` is
  // 0.25 and the corner lies at y + 0.5 - 1.5, one unit above `y`.
  const corner = (side) => y + 0.5 - smile * 6 * (side === 1 ? 1 : 1 - f.lopsided)
  const wide = w * (1 + Math.max(0, f.smile) * 0.1)
  const gap = f.agape * 9
  const between = [[-wide, corner(-1)], [-w * 0.55, y + 0.6], [-w * 0.2, y - 1.4], [0, y + 0.6], [w * 0.2, y - 1.4], [w * 0.55, y + 0.6], [wide, corner(1)]]
  // Runs back the other way, so that with `between` it closes round the opening. Only the lower
  // edge takes `gap`: the lower lip drops, the upper one stays.
  const below = [[wide, corner(1)], [w * 0.55, y + 0.6 + gap * 0.75], [0, y + 0.6 + gap], [-w * 0.55, y + 0.6 + gap * 0.75], [-wide, corner(-1)]]
  const top = [[-wide, corner(-1)], [-w * 0.5, y - 4 * lips], [-w * 0.17, y - 6.8 * lips], [0, y - 5.2 * lips], [w * 0.17, y - 6.8 * lips], [w * 0.5, y - 4 * lips], [wide, corner(1)]]
  const under = [[wide * 0.9, corner(1) + 1], [w * 0.5, y + 7 * lips + gap], [0, y + 9.6 * lips + gap], [-w * 0.5, y + 7 * lips + gap], [-wide * 0.9, corner(-1) + 1]]
  const out = [wash(1, area([...smooth(on(top), 6), ...smooth(on(under), 6)], look.lip, f.woman ? 0.92 : 0.55))]
  if (gap > 1) {
    const open = [...smooth(on(between), 6), ...smooth(on(below), 6)]
    const teeth = [[-w * 0.62, y + 0.6], [0, y + 0.6], [w * 0.62, y + 0.6], [w * 0.5, y + gap * 0.55], [0, y + gap * 0.62], [-w * 0.5, y + gap * 0.55]]
    out.push(area(open, '#4a1d16', 0.95))
    // Bared by a smile alone: a mouth open with `f.smile` -0.3 stays dark.
    if (f.smile > 0.5) out.push(area(smooth(on(teeth), 5, true), '#e6d8b6', 0.9))
  }
  out.push(
    line(on(between), f.woman ? 2 : 2.5, f.woman ? '#6e1f1a' : '#55291d', { alpha: 0.9 }),
    line(on([[-w * 0.4, y + 12.5 * lips + gap], [0, y + 14 * lips + gap], [w * 0.4, y + 12.5 * lips + gap]]), 1.5, look.line, { alpha: 0.4 }),
  )
  for (const side of [-1, 1]) {
    const c = corner(side)
    // The crease at the corner turns with the mood: it falls by 3 when `smile` is 0 or less, by 2
    // at 0.25, and climbs by 1 at 1.
    const sinks = 3 - Math.max(0, smile) * 4
    out.push(line(on([[side * (wide - 2), c - 0.6], [side * (wide + 2.5), c], [side * (wide + 4), c + sinks]]), 1.8, look.line, { alpha: f.woman ? 0.35 : 0.5 }))
  }
  return out.join('')
}
