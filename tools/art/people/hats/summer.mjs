// 凉帽: what the Manchu and their officers wear from spring to autumn. A shallow cone of woven cane under red floss.
import { solid } from '../../form/solid.mjs'
import { dot, line } from '../../ink/brush.mjs'
import { darker, GOLD, lighter, mix, rgb } from '../../ink/colour.mjs'
import { painted, tipped } from '../canvas.mjs'

export default async function summer({ head, chance }, { colour = '#dccfae', floss = '#b23a2a', knob = '#3f6a9a', wide = chance.between(150, 168), feather = false }) {
  const view = tipped(head.view, 0.1)
  const base = rgb(colour)
  // Cone, floss and knob all hang from this one height, so its small random shift moves them
  // together.
  const top = -186 - chance.near(8)
  const form = solid(view, [
    { y: top, w: 8, d: 8 },
    { y: top + 8, w: 34, d: 35 },
    { y: -134, w: wide * 0.62, d: wide * 0.64 },
    { y: -84, w: wide, d: wide * 0.98 },
    { y: -79, w: wide - 2, d: wide * 0.97 },
  ])
  // Works like a tint on `base`: light that falls below zero counts as zero, leaving 0.42 of the
  // colour before the weave varies it.
  const cane = (p) => {
    const far = Math.hypot(p.x, p.z)
    const light = (0.42 + 0.62 * Math.max(0, p.light)) * (0.93 + 0.09 * Math.sin(far * 0.8) * Math.sign(Math.sin(Math.atan2(p.x, p.z) * 60)))
    p.r = base[0] * light
    p.g = base[1] * light
    p.b = base[2] * light
  }
  // The peak in picture units. The threads start here, and the feather and knob are placed by
  // plain offsets from it.
  const [x, y] = view.project([0, top, 0])
  const threads = Array.from({ length: 420 }, () => {
    const a = chance.between(-1, 1)
    const long = chance.between(0.7, 1)
    // Gives a point on the cone's front: t = 0 is the peak, t = 1 lies at height -92 and 0.84 of
    // the brim's width. Threads stop at 0.95 or sooner; with `top` at -186 the longest ends near
    // -97, above the brim at -84.
    const at = (t) => {
      const spread = Math.sin(a * 1.5)
      const [px, py] = view.project([spread * wide * 0.84 * t, top + (-92 - top) * t ** 1.05, Math.cos(a * 1.5) * wide * 0.84 * t])
      return [px, py]
    }
    // The plain floss stands twice in the list to be picked more often than each of its variants.
    return line([[x, y], at(0.35 * long), at(0.66 * long), at(0.95 * long)], 2.7, chance.pick([floss, floss, darker(floss, 0.35), lighter(floss, 0.14), mix(floss, '#d9642e', 0.3)]), { press: 'out', alpha: 0.82, shake: 0, steps: 3 })
  })
  const rim = Array.from({ length: 15 }, (_, i) => view.project([Math.sin(-1.5 + i * 0.2143) * wide, -82, Math.cos(-1.5 + i * 0.2143) * wide * 0.98]).slice(0, 2))
  const eye = feather ? line([[x, y - 6], [x + 34, y + 8], [x + 78, y + 44]], 15, '#2f6a5c', { press: 'in' }) + dot(x + 74, y + 41, 9, '#c39a4a') + dot(x + 74, y + 41, 5, '#2a4a8a') : ''
  return {
    front: [await painted(form, cane, { ink: '#4a3a24', width: 2.2 }), ...threads, line(rim, 4, '#2a2c3a', { press: 'even', shake: 0 }), eye, dot(x, y + 1, 12, '#3a2612'), dot(x, y, 10, GOLD), dot(x, y - 12, 9.4, '#1c1a24'), dot(x, y - 12, 7.8, knob), dot(x - 2, y - 14.5, 2, lighter(knob, 0.7))].join(''),
    shade: -58,
  }
}
