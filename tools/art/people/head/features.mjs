// Ears, eyes, brows, nose and mouth: the lines that make a likeness. Thin and red-brown on skin, as in the old portraits.
import { area, dot, line, smooth, wash, within } from '../../ink/brush.mjs'
import { mix } from '../../ink/colour.mjs'
import { lerp } from '../../ink/numbers.mjs'

/** Points on the face, given as [x, y] or [x, y, lift]. */
const on = (head, points) => points.map(([x, y, lift = 0]) => head.at(x, y, lift).slice(0, 2))

/**
 * Each ear is drawn flat in its own measures, then `p` sets that drawing into the space of the
 * head and projects it. It goes straight to `head.view.project`, not through `head.at`, since an
 * ear stands off the skin instead of lying on it.
 */
export function ears(head, f, look) {
  const out = []
  for (const side of [-1, 1]) {
    // a plate that leans a little outwards from the side of the head
    const p = ([back, y]) => {
      // Size works about height 4 and leaves the root beside the cheek: with `f.ears` 1.2 the top
      // of the rim goes from -32 to 4 - 36 * 1.2 = -39.2, and its lowest point from 47 to 55.6.
      const s = f.ears
      return head.view.project([side * (f.cheek * 0.965 + back * 0.5 * s), 4 + (y - 4) * s, 4 - back * 0.75 * s]).slice(0, 2)
    }
    const rim = [[-3, -16], [6, -30], [20, -32], [30, -20], [29, 2], [23, 22], [19, 38], [9, 47], [-1, 42], [-5, 20]].map(p)
    out.push(
      area(smooth(rim, 6, true), mix(look.skin, '#c4664a', 0.2)),
      wash(2, area(smooth([[3, -14], [14, -20], [18, -4], [12, 16], [4, 18]].map(p), 6, true), look.shade, 0.6)),
      line(rim, 2.2, look.line, { alpha: 0.85 }),
      line([[4, -18], [15, -23], [22, -12], [19, 6], [12, 20]].map(p), 1.4, look.line, { alpha: 0.6 }),
      line([[2, 4], [8, 6], [9, 18], [4, 24]].map(p), 1.4, look.line, { alpha: 0.55 }),
    )
  }
  return out.join('')
}

export function eyes(head, f, look) {
  const out = []
  for (const side of [-1, 1]) {
    const { eyeW: w, eyeH: h } = f
    // Pushing up the lower lid makes the eye shallower: `h` 10 gives a depth of 6.2 at rest and 4
    // with `f.lower` 1.
    const low = h * (0.62 - f.lower * 0.22)
    // `side` mirrors x, and the slant tilts about the middle of the eye: the outer corner rises by
    // `f.slant`, the inner one sinks by as much.
    const P = (x, y, lift = 0) => head.at(side * (f.eyeX + x), y - (f.slant * x) / w, lift).slice(0, 2) // x grows outwards
    // The upper lid runs from the inner corner outwards and the lower lid back again, with the
    // same two corner points. Joined in `open` they go once round the eye; turn one of them and
    // the outline crosses itself.
    const upper = [P(-w, 3.2), P(-w * 0.66, -h * 0.5), P(-w * 0.15, -h), P(w * 0.42, -h * 0.82), P(w * 0.84, -h * 0.15), P(w, 1)]
    const lower = [P(w, 1), P(w * 0.55, low * 0.82), P(0, low), P(-w * 0.6, low * 0.78), P(-w, 3.2)]
    const open = [...smooth(upper, 6), ...smooth(lower, 6)]
    // Larger than the gap between the lids, so `within` has to cut it. The floor of 7.6 keeps a
    // narrow eye from getting a tiny iris: `h` 6 would give 6.72, `h` 8 gives 8.96.
    const iris = Math.max(7.6, h * 1.12) * (f.child ? 1.06 : 1)
    // No `side` here: a glance moves both eyes the same way, not apart.
    const look3 = f.aside * 3.4 + look.gaze
    const [ix, iy] = head.at(side * f.eyeX + look3, -h * 0.2).slice(0, 2)
    out.push(
      area(open, '#ece0ca'),
      within(
        open,
        dot(ix, iy, iris, mix(look.iris, '#120c09', 0.45)),
        dot(ix, iy + 0.6, iris * 0.82, look.iris),
        dot(ix, iy, iris * 0.46, '#100b09'),
        wash(2, line(upper.map(([x, y]) => [x, y + 1]), 8, '#4a3226', { press: 'even', alpha: 0.55 })),
        dot(ix - iris * 0.3, iy - iris * 0.34, iris * 0.19, '#fff6e4', 0.85),
        dot(...P(-w + 3, 2.6), 2.4, '#b8604a', 0.5),
      ),
      line([...upper, P(w + 4, 3 - (f.woman ? 3.5 : 0))], f.woman ? 3.3 : 3.5, '#22150f', { alpha: 0.95, press: 'nail' }),
      line(lower, 1.4, look.line, { alpha: 0.7 }),
      // the fold above the lid; it sinks over the outer corner with age
      line([P(-w * 0.92, -2.5), P(-w * 0.5, -h - 2.6), P(0, -h - 4.6), P(w * 0.6, -h * 0.85 - 3.6), P(w + 4, -1 + f.lids * 3)], 1.2 + f.lids, look.line, { alpha: 0.62 }),
    )
    // Up to 0.1 there is no crease under the eye. From there it sinks and darkens with age: at 0.5
    // its middle hangs 12 under the lid, drawn at alpha 0.4.
    if (f.old > 0.1) {
      out.push(wash(1, line([P(-w * 0.8, low + 6), P(0, low + 10 + f.old * 4), P(w * 0.85, low + 6)], 1.8, look.shade, { alpha: 0.2 + f.old * 0.5 })))
      out.push(line([P(-w * 0.7, low + 6), P(0, low + 10 + f.old * 4), P(w * 0.8, low + 6)], 1.1, look.line, { alpha: 0.2 + f.old * 0.4 }))
    }
  }
  return out.join('')
}

export function brows(head, f, look, chance) {
  const out = []
  for (const side of [-1, 1]) {
    const length = 1 + (look.browLength ?? 0) * 0.25
    // `t` goes from 0 at the nose to 1 at the temple; `off` moves away from the spine, down when
    // positive. The arch is highest near `t` 0.51 and is held from about 0.87 on, where `drop` has
    // already begun to pull the tail down.
    const P = (t, off = 0) => {
      const x = lerp(-29 - f.knit * 5, 31 * length, t)
      const rise = Math.sin(Math.min(1, t * 1.15) * Math.PI * 0.85) * f.browArch
      const drop = Math.max(0, t - 0.72) * (14 + f.browArch)
      return head.at(side * (f.eyeX + x), f.browY + f.knit * 3 * (1 - t) - rise - f.browSlant * (t - 0.4) + drop + off, 1.5).slice(0, 2)
    }
    const spine = [0, 0.2, 0.4, 0.6, 0.8, 1].map((t) => P(t))
    // A woman's brow is two smooth strokes and takes nothing from `chance`; the others get single
    // hairs over a soft ground.
    if (f.woman) {
      out.push(wash(1, line(spine, f.browW * 1.25, look.brow, { alpha: 0.5 })), line(spine, f.browW * 0.85, look.brow, { alpha: 0.8 }))
      continue
    }
    out.push(wash(2, line(spine, f.browW * 1.15, look.brow, { alpha: 0.5, press: 'nail' })))
    const hairs = Math.round(24 + f.browW * 2.4)
    for (let i = 0; i < hairs; i++) {
      const t = chance.next()
      const off = chance.near(f.browW * 0.46) * (1 - t * 0.55)
      const reach = 0.15 + f.old * 0.05
      const a = P(t, off)
      // The tip keeps half the offset of the root, so hairs lean in towards the spine; the limit
      // of 1.08 keeps them from running far past the tail.
      const b = P(Math.min(1.08, t + reach), off * 0.5 - 1 + chance.near(1.6))
      const up = t < 0.22 ? 3 : 0.8
      out.push(line([a, [(a[0] + b[0]) / 2, (a[1] + b[1]) / 2 - up], b], 1.5, look.brow, { alpha: 0.75, press: 'out' }))
    }
  }
  return out.join('')
}

export function nose(head, f, look) {
  const { noseY: y, noseW: w } = f
  const turn = Math.sin(head.view.yaw)
  const far = turn > 0 ? 1 : -1
  const out = [wash(2, line(on(head, [[-w * 0.75, y + 2], [0, y + 6], [w * 0.75, y + 2]]), 5.5, look.shade, { alpha: 0.75 }))]
  for (const side of [-1, 1]) {
    const wing = [[side * w * 0.72, y - 15], [side * w * 1.02, y - 8], [side * w * 1.0, y + 1], [side * w * 0.7, y + 3]]
    out.push(
      line(on(head, wing), 2, look.line, { alpha: 0.8 }),
      line(on(head, [[side * w * 0.66, y + 2], [side * w * 0.42, y - 1.5], [side * w * 0.2, y + 2.5]]), 3, '#4a2a1c', { alpha: 0.8 }),
    )
  }
  out.push(line(on(head, [[-w * 0.3, y + 3], [0, y + 6.5], [w * 0.3, y + 3]]), 1.6, look.line, { alpha: 0.7 }))
  // the ridge is drawn on the side we do not see past
  if (Math.abs(turn) > 0.1) {
    const ridge = [[far * 13, f.browY + 6], [far * 8, -2], [far * (8 + f.hook * 2), 20], [far * 9, y - 34], [far * 12, y - 16], [far * 9, y - 3]]
    out.push(line(on(head, ridge), 1.9, look.line, { alpha: Math.min(0.75, Math.abs(turn) * 2.6) * (f.woman ? 0.7 : 1) }))
  }
  return out.join('')
}

export function mouth(head, f, look) {
  const { mouthW: w, mouthY: y, lips } = f
  // With `f.smile` 1 the corner on side 1 rises by 4.6; `f.lopsided` 0.8 leaves the other a fifth
  // of that, 0.92.
  const corner = (side) => y + 0.5 - f.smile * 4.6 * (side === 1 ? 1 : 1 - f.lopsided)
  const wide = w * (1 + Math.max(0, f.smile) * 0.08)
  const between = [[-wide, corner(-1)], [-w * 0.55, y + 0.6], [-w * 0.2, y - 1.4], [0, y + 0.6], [w * 0.2, y - 1.4], [w * 0.55, y + 0.6], [wide, corner(1)]]
  const top = [[-wide, corner(-1)], [-w * 0.5, y - 4 * lips], [-w * 0.17, y - 6.8 * lips], [0, y - 5.2 * lips], [w * 0.17, y - 6.8 * lips], [w * 0.5, y - 4 * lips], [wide, corner(1)]]
  const under = [[wide * 0.9, corner(1) + 1], [w * 0.5, y + 7 * lips], [0, y + 9.6 * lips], [-w * 0.5, y + 7 * lips], [-wide * 0.9, corner(-1) + 1]]
  const out = [
    wash(1, area([...smooth(on(head, top), 6), ...smooth(on(head, under), 6)], look.lip, f.woman ? 0.92 : 0.55)),
    line(on(head, between), f.woman ? 2 : 2.5, f.woman ? '#6e1f1a' : '#55291d', { alpha: 0.9 }),
    line(on(head, [[-w * 0.4, y + 12.5 * lips], [0, y + 14 * lips], [w * 0.4, y + 12.5 * lips]]), 1.5, look.line, { alpha: 0.4 }),
  ]
  for (const side of [-1, 1]) {
    const c = corner(side)
    out.push(line(on(head, [[side * (wide - 1), c - 1.6], [side * (wide + 3), c], [side * (wide + 3.5), c + 3]]), 1.8, look.line, { alpha: f.woman ? 0.35 : 0.55 }))
  }
  return out.join('')
}

/** The outline of the face: one even line, a little stronger than what lies inside. */
export const faceLine = (edge, f, look) => line(edge, f.woman || f.child ? 2 : 2.5, look.line, { press: 'even', alpha: 0.85, steps: 3 })
