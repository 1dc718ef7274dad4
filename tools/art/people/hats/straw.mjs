// 斗笠: woven of bamboo, wide as the shoulders. Travellers, fishermen, hermits, whoever wants to be taken for one.
import { solid } from '../../form/solid.mjs'
import { line } from '../../ink/brush.mjs'
import { painted, tipped } from '../canvas.mjs'
import { rgb } from '../../ink/colour.mjs'

export default async function straw({ head }, { colour = '#c2a468', wide = 214 }) {
  const view = tipped(head.view, 0.16)
  const base = rgb(colour)
  // Changes the point it is given and returns nothing. The sign flips the weave in alternate
  // sectors round the cone, and the comparison counts as 0 or 1, darkening a thin ring about every
  // 28.6 units outward.
  const woven = (p) => {
    const angle = Math.atan2(p.x, p.z)
    const far = Math.hypot(p.x, p.z)
    const strand = 0.86 + 0.14 * Math.sin(far * 0.75) * Math.sign(Math.sin(angle * 46)) - 0.1 * (Math.abs(Math.sin(far * 0.11)) < 0.12)
    // The 0.42 keeps the side turned from the light from going black.
    const light = (0.42 + 0.66 * Math.max(0, p.light)) * strand
    p.r = base[0] * light
    p.g = base[1] * light
    p.b = base[2] * light
  }
  const form = solid(view, [
    { y: -232, w: 6, d: 6 },
    { y: -226, w: 24, d: 24 },
    { y: -180, w: 96, d: 96 },
    { y: -118, w: wide * 0.86, d: wide * 0.84 },
    { y: -92, w: wide, d: wide * 0.98 },
    { y: -88, w: wide - 3, d: wide * 0.97 },
  ])
  // The cords use the head's own view, not the tipped one, so they stay by the cheeks however the
  // hat leans.
  const cord = [-1, 1].map((side) => line([[side * 112, -70, 10], [side * 116, 40, 20], [side * 96, 128, 40]].map((q) => head.view.project(q).slice(0, 2)), 3.4, '#4a3a2a', { press: 'even' }))
  return { front: cord.join('') + (await painted(form, woven, { ink: '#3a2a18', width: 2.2 })), shade: -34 }
}
