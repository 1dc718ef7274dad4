// Eyes and brows: what one looks at first. Thin and red-brown on skin, as in the old portraits.
import { area, dot, line, smooth, wash, within } from '../../ink/brush.mjs'
import { mix } from '../../ink/colour.mjs'
import { clamp, lerp } from '../../ink/numbers.mjs'
import { strand } from './hair.mjs'

export function eyes(head, f, look) {
  const out = []
  for (const side of [-1, 1]) {
    const { eyeW: w, eyeH: h } = f
    const low = h * (0.62 - f.lower * 0.26) + Math.max(0, -f.deep) * 1.2
    // Lids up to 0.35 give no hood. At 0.95 it is 0.3, and it stops growing at 0.5; it pulls down
    // the outer points of the upper lid and leaves the inner ones alone.
    const hood = clamp(f.lids - 0.35, 0, 1) * 0.5 // the fold of the lid lies over the outer half
    // The slant turns the eye about its middle: at 7.5 the outer corner rises by 7.5 and the inner
    // one sinks as much. `side` mirrors the x, so one set of points serves both eyes.
    const P = (x, y, lift = 0) => head.at(side * (f.eyeX + x), y - (f.slant * x) / w, lift).slice(0, 2) // x grows outwards
    const upper = [P(-w, 3.4), P(-w * 0.68, -h * 0.48), P(-w * 0.15, -h), P(w * 0.42, -h * (0.84 - hood * 0.5)), P(w * 0.84, -h * (0.2 - hood * 0.4)), P(w, 1 + hood * 2)]
    const lower = [P(w, 1 + hood * 2), P(w * 0.55, low * 0.84), P(0, low), P(-w * 0.6, low * 0.8), P(-w, 3.4)]
    // The upper lid runs outwards and the lower one back inwards, with the corners in common.
    // Together they close the shape that `within` cuts the iris by.
    const open = [...smooth(upper, 6), ...smooth(lower, 6)]
    // Narrow eyes keep an iris of at least 7.8: at a height of 5 it would be 5.7. The lids then
    // cover part of it, as they do on a real eye, instead of the iris shrinking.
    const iris = clamp(h * 1.14, 7.8, 11.4) * (f.child ? 1.06 : 1)
    // `aside` and `gaze` are added after `side`, without being mirrored, so both eyes look the
    // same way. Multiplied by `side` they would make the man squint.
    const [ix, iy] = head.at(side * f.eyeX + f.aside * 4 + look.gaze, -h * 0.16 - f.agape * 1.5).slice(0, 2)
    out.push(
      wash(2, line([P(-w * 0.9, -1), P(-w * 0.2, -h - 3), P(w * 0.9, -2)], 6, look.shade, { alpha: 0.3 + 0.2 * Math.max(0, f.deep) })),
      area(open, look.eyeWhite ?? '#ece0ca'),
      within(
        open,
        dot(ix, iy, iris, mix(look.iris, '#120c09', 0.45)),
        dot(ix, iy + 0.6, iris * 0.82, look.iris),
        dot(ix, iy, iris * 0.46, '#100b09'),
        wash(2, line(upper.map(([x, y]) => [x, y + 1]), 8, '#4a3226', { press: 'even', alpha: 0.55 })),
        dot(ix - iris * 0.3, iy - iris * 0.34, iris * 0.2, '#fff6e4', 0.88),
        dot(...P(-w + 3, 2.6), 2.4, '#b8604a', 0.5),
      ),
      line([...upper, P(w + 4, 3 + hood * 3 - (f.woman ? 3.5 : 0))], f.woman ? 3.3 : 4.1, '#22150f', { alpha: 0.95, press: 'nail' }),
      line(lower, 1.4, look.line, { alpha: 0.7 }),
    )
    // the fold above the lid; who has none keeps a faint one. It sinks over the outer corner with age.
    const fold = 2.6 + f.lids * 1.6 + Math.max(0, f.deep) * 3
    // The last point sinks by 4.5 for each unit of `lids`, from 1 above the corner's line at 0 to
    // 3.5 below it at 1. The stroke gets heavier and darker along with it.
    out.push(line([P(-w * 0.92, -2.5), P(-w * 0.5, -h - fold), P(0, -h - fold - 1.6), P(w * 0.6, -h * 0.85 - fold * 0.9), P(w + 5, -1 + f.lids * 4.5)], 1.1 + f.lids * 0.9, look.line, { alpha: clamp(0.3 + f.lids * 0.5, 0.3, 0.8) }))
    if (f.bags > 0.12) {
      const bag = [P(-w * 0.85, low + 4), P(-w * 0.3, low + 9 + f.bags * 4), P(w * 0.35, low + 9 + f.bags * 4), P(w * 0.95, low + 3)]
      out.push(wash(1, line(bag, 2.2, look.shade, { alpha: clamp(0.15 + f.bags * 0.5, 0, 0.75) })), line(bag, 1.1, look.line, { alpha: clamp(0.12 + f.bags * 0.42, 0, 0.65) }))
    }
  }
  return out.join('')
}

export function brows(head, f, look, chance) {
  const out = []
  for (const side of [-1, 1]) {
    const length = 1 + f.browLength * 0.16
    // One brow alone is raised, and since `lift` is multiplied by `t`, its inner end stays level
    // with the other.
    const lift = side === 1 ? f.lopsided * 5 : 0
    const P = (t, off = 0) => {
      const x = lerp(-29 - f.knit * 5 - f.browLength * 2, 31 * length, t)
      const rise = Math.sin(Math.min(1, t * 1.15) * Math.PI * 0.85) * f.browArch
      const drop = Math.max(0, t - 0.72) * (14 + f.browArch)
      // The slant pivots at 0.4 of the length: a `browSlant` of 8 puts the outer end 4.8 higher
      // and the inner end 3.2 lower. `knit` pulls down mostly the inner end, and `drop` bends the
      // tail from 0.72 on.
      return head.at(side * (f.eyeX + x), f.browY - lift * t + f.knit * 3 * (1 - t) - rise - f.browSlant * (t - 0.4) + drop + off, 1.5).slice(0, 2)
    }
    const spine = [0, 0.2, 0.4, 0.6, 0.8, 1].map((t) => P(t))
    if (f.woman) {
      out.push(wash(1, line(spine, f.browW * 1.25, look.brow, { alpha: 0.5 })), line(spine, f.browW * 0.85, look.brow, { alpha: 0.8 }))
      // A woman's brow is finished with two strokes, without single hairs, and takes nothing from
      // `chance`.
      continue
    }
    out.push(wash(2, line(spine, f.browW * 1.15, look.brow, { alpha: 0.72 - look.grey * 0.35, press: 'nail' })))
    const hairs = Math.round(22 + f.browW * 3.4)
    // Serves as both likelihood and length. It is 0 up to an `old` of 0.3 or a `browW` of 6; a
    // very old man with a width of 8.5 gets 0.7 * 0.42, about 0.29.
    const wild = Math.max(0, f.old - 0.3) * clamp((f.browW - 6) / 6) // an old man's brows hang over his eyes
    for (let i = 0; i < hairs; i++) {
      const t = chance.next()
      const off = chance.near(f.browW * 0.5) * (1 - t * 0.5)
      const reach = 0.15 + f.old * 0.05
      const a = P(t, off)
      // Halving `off` draws the hair back towards the spine, so the brow tapers along its growth.
      // The limit of 1.08 lets the last hairs pass the end by a little and no more.
      const b = P(Math.min(1.08, t + reach), off * 0.5 - 1 + chance.near(1.6))
      // Hairs near the nose arch upwards more; further out they lie almost flat along the brow.
      const up = t < 0.22 ? 3 : 0.8
      const bend = [(a[0] + b[0]) / 2, (a[1] + b[1]) / 2 - up]
      out.push(strand(a, bend, bend, b, 1.5, look.brow, 0.8))
      if (t > 0.55 && chance.chance(wild)) {
        const long = chance.between(8, 20) * wild
        const turn = [a[0] + side * long * 0.7, a[1] - 1]
        out.push(strand(a, turn, turn, [a[0] + side * long, a[1] + long * 0.75], 1.5, look.brow, 0.75))
      }
    }
  }
  return out.join('')
}
