// Steppe hats: a cloth crown, a broad brim of fur, flaps over the ears if he comes from far.
import { solid } from '../../form/solid.mjs'
import { dot, line } from '../../ink/brush.mjs'
import { CINNABAR, darker, lighter } from '../../ink/colour.mjs'
import { painted, tipped } from '../canvas.mjs'
import { stuff } from './silk.mjs'

export default async function fur({ head, chance }, { colour = '#2f5a6a', pelt = '#7a5636', peak = 110, tassel = false, flaps = false }) {
  const view = tipped(head.view, 0.12)
  const at = (x, y, z) => view.project([x, y, z]).slice(0, 2)
  const crown = solid(view, [
    { y: -84 - peak, w: 8, d: 8 },
    { y: -82 - peak * 0.9, w: 30, d: 30 },
    { y: -84 - peak * 0.5, w: 84, d: 88 },
    { y: -90, w: 112, d: 118 },
  ])
  const brim = solid(view, [
    { y: -136, w: 112, d: 118 },
    { y: -122, w: 132, d: 140 },
    { y: -88, w: 139, d: 148 },
    { y: -68, w: 130, d: 138 },
  ])
  const shades = [pelt, lighter(pelt, 0.35), darker(pelt, 0.4), lighter(pelt, 0.15)]
  const hair = (x, y, dx, dy) => line([[x, y], [x + dx * 0.6, y + dy * 0.4], [x + dx, y + dy]], 2.4, chance.pick(shades), { press: 'out', alpha: 0.8, shake: 0 })
  const hairs = []
  for (let i = 0; i < 460; i++) {
    const angle = chance.between(-1.6, 1.6)
    const t = chance.next()
    const [x, y] = at(Math.sin(angle) * 136, -134 + t * 68, Math.cos(angle) * 144)
    hairs.push(hair(x, y, Math.sin(angle) * 7 + chance.near(6), (t - 0.4) * 26))
  }
  const sides = []
  if (flaps) {
    for (const side of [-1, 1]) {
      for (let i = 0; i < 230; i++) {
        const t = chance.next()
        const [x, y] = at(side * (126 + chance.near(22 * (1 - t * 0.5))), -104 + t * 206, 4)
        sides.push(hair(x, y, chance.near(6), 18))
      }
      const core = [[112, -108], [126, -40], [130, 40], [126, 96]].map(([x, y]) => at(side * x, y, 4))
      sides.unshift(line(core, 48, darker(pelt, 0.45), { press: 'both', shake: 0 }))
    }
  }
  const top = at(0, -84 - peak, 0)
  const threads = []
  if (tassel) for (let i = 0; i < 120; i++) {
    const a = chance.near(1)
    threads.push(line([top, [top[0] + a * 52, top[1] + 24 + Math.abs(a) * 8], [top[0] + a * 94, top[1] + peak * 0.62 + chance.near(8)]], 3, chance.pick([CINNABAR, CINNABAR, '#7d1f16']), { press: 'out', alpha: 0.85, shake: 0 }))
  }
  return {
    front: [await painted(crown, stuff(colour, { gleam: 0.2 })), ...threads, dot(...top, 9, '#6d4a1c'), dot(...top, 7, CINNABAR), ...sides, await painted(brim, stuff(darker(pelt, 0.25), { gleam: 0.05 }), { width: 0 }), ...hairs].join(''),
    shade: -70,
  }
}
