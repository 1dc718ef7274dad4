// Ears grow all life long, and no two men carry them alike.
import { area, line, smooth, wash } from '../../ink/brush.mjs'
import { mix } from '../../ink/colour.mjs'
import { clamp, lerp } from '../../ink/numbers.mjs'

export function ears(head, f, look) {
  const out = []
  // Runs from -5.6 to 10.5 units. Each point of the rim near the lobe takes its own share, so a
  // long lobe hangs down without stretching the upper ear.
  const lobe = clamp(f.lobes, -0.8, 1.5) * 7
  // Shares out the ear's breadth between sideways and backwards: at `earsOut` 0 `stand` is 0.665,
  // and a point 30 back lies 20 out and 17.5 behind.
  const stand = lerp(0.5, 1.05, clamp(f.earsOut * 0.5 + 0.3))
  for (const side of [-1, 1]) {
    // a plate that leans outwards from the side of the head
    const p = ([back, y]) => {
      const s = f.ears
      // Size is scaled about the height of 4, so larger ears grow both up and down. The base
      // follows the cheek's width, which keeps the ear on the head when the face gets broader.
      return head.view.project([side * (f.cheek * 0.955 + back * stand * s), 4 + (y - 4) * s, 4 - back * (1.25 - stand) * s]).slice(0, 2)
    }
    const rim = [[-3, -16], [5, -30], [19, -33], [30, -22], [30, 0], [24, 22], [20, 36 + lobe * 0.5], [11, 47 + lobe], [1, 44 + lobe * 0.8], [-5, 20]].map(p)
    out.push(
      area(smooth(rim, 6, true), mix(mix(look.skin, '#c4664a', 0.2), look.shade, 0.2)),
      wash(2, area(smooth([[3, -14], [14, -20], [19, -4], [13, 16], [4, 18]].map(p), 6, true), look.shade, 0.62), line([[26, -18], [26, 4], [19, 26]].map(p), 3, '#fbe6c4', { alpha: 0.35 })),
      line(rim, 2.2, look.line, { alpha: 0.85 }),
      line([[4, -18], [15, -24], [23, -12], [20, 6], [13, 20]].map(p), 1.4, look.line, { alpha: 0.62 }),
      line([[2, 3], [9, 5], [11, 17], [5, 25]].map(p), 1.4, look.line, { alpha: 0.55 }),
    )
    if (f.lobes > 0.7) out.push(line([[6, 34], [9, 42 + lobe * 0.6]].map(p), 1.1, look.line, { alpha: 0.3 }))
  }
  return out.join('')
}
