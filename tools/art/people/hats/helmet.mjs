// 盔: an iron bowl with gilt ribs, a red plume, and studded cloth over the neck.
import { solid } from '../../form/solid.mjs'
import { blob, dot, line } from '../../ink/brush.mjs'
import { CINNABAR, darker, GOLD, INK, lighter } from '../../ink/colour.mjs'
import { painted, tipped } from '../canvas.mjs'
import { metal, stuff } from './silk.mjs'

export default async function helmet({ head, f, chance }, { iron = '#5f6066', lining = '#7a2720', plume = CINNABAR }) {
  const view = tipped(head.view, 0.1)
  const at = (x, y, z) => view.project([x, y, z]).slice(0, 2)
  const bowl = solid(view, [
    { y: -204, w: 12, d: 12 },
    { y: -196, w: 34, d: 36 },
    { y: -168, w: 76, d: 82 },
    { y: -126, w: 106, d: 114 },
    { y: -82, w: 121, d: 130 },
    { y: -64, w: 123, d: 132 },
  ])
  const guard = solid(view, [
    { y: -80, w: 122, d: 110, z: -8 },
    { y: 40, w: 134, d: 116, z: -14 },
    { y: f.chinY * 0.75, w: 146, d: 120, z: -18 },
    { y: f.chinY + 34, w: 150, d: 122, z: -18 },
  ])
  const studs = []
  for (let row = 0; row < 8; row++) {
    for (const side of [-1, 1]) {
      const y = -44 + row * 30
      for (const angle of [1.15, 1.42]) {
        const w = guard.width(y)
        const [x, sy] = at(side * Math.sin(angle) * w, y, Math.cos(angle) * 112 - 12)
        studs.push(dot(x, sy, 4.6, '#3a2612'), dot(x, sy, 3.4, GOLD))
      }
    }
  }
  const ribs = []
  for (const angle of [-1.25, -0.75, -0.25, 0.25, 0.75, 1.25]) {
    const rib = [[14, -196], [74, -168], [106, -126], [121, -84]].map(([w, y]) => at(Math.sin(angle) * w, y, Math.cos(angle) * w * 1.07))
    ribs.push(line(rib, 6.5, '#3a2a18', { press: 'even', alpha: 0.8 }), line(rib, 3.6, GOLD, { press: 'even' }))
  }
  const band = (y, width, colour) =>
    line(Array.from({ length: 15 }, (_, i) => at(Math.sin(-1.55 + i * 0.2214) * 123, y, Math.cos(-1.55 + i * 0.2214) * 132)), width, colour, { press: 'even', shake: 0.1 })
  const tip = at(0, -250, 0)
  const foot = at(0, -200, 0)
  const hairs = []
  for (let i = 0; i < 80; i++) {
    const a = chance.near(1)
    hairs.push(line([[foot[0] + a * 5, foot[1] - 22], [foot[0] + a * 30, foot[1] - 18 + Math.abs(a) * 14], [foot[0] + a * 44, foot[1] + 22 + chance.near(10)]], 3, chance.pick([plume, darker(plume, 0.4), lighter(plume, 0.2)]), { press: 'out', alpha: 0.85, shake: 0 }))
  }
  const brow = [at(0, -104, 132), at(15, -88, 132), at(0, -70, 134), at(-15, -88, 132)]
  return {
    nape: (await painted(guard, stuff(lining, { gleam: 0.1 }))) + studs.join(''),
    front: [
      await painted(bowl, metal(iron)),
      ...ribs,
      band(-78, 24, '#2f2b2c'),
      band(-89, 4, GOLD),
      band(-67, 4.5, GOLD),
      blob(brow, GOLD),
      blob(brow.map(([x, y]) => [x * 0.5 + brow[0][0] * 0.5, y * 0.5 + (brow[0][1] + brow[2][1]) * 0.25]), plume),
      line([foot, tip], 8, INK, { press: 'out' }),
      line([foot, tip], 5, GOLD, { press: 'out' }),
      ...hairs,
      dot(...foot, 8, GOLD),
    ].join(''),
  }
}
