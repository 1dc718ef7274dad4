// Women's hair: parted, combed over the ears, gathered in a knot with its pins.
import { ball, solid } from '../../form/solid.mjs'
import { dot, line, oval } from '../../ink/brush.mjs'
import { GOLD } from '../../ink/colour.mjs'
import { along, ease, lerp } from '../../ink/numbers.mjs'
import { painted } from '../canvas.mjs'
import { combed } from './silk.mjs'

/** The edge of the hair from the parting (angle 0) to the ear. `low` 0 frees the forehead, 1 half covers it. */
const EDGE = [[0, -101], [0.3, -97], [0.62, -84], [0.9, -54], [1.08, -18], [1.2, 20], [1.35, 44], [3.2, 52]]

export async function combedOver(head, { colour, low = 0.3, full = 0.5 }) {
  const wide = lerp(0, 12, full)
  const form = solid(head.view, [
    { y: -166 - wide, w: 20, d: 24, z: -8 },
    { y: -160 - wide, w: 56, d: 66, z: -6 },
    { y: -134, w: 98 + wide, d: 108, z: -4 },
    { y: -90, w: 118 + wide, d: 122, z: -4 },
    { y: -30, w: 124 + wide, d: 122, z: -8 },
    { y: 24, w: 121 + wide * 0.6, d: 112, z: -16 },
    { y: 56, w: 112, d: 96, z: -24 },
  ])
  const hair = combed(colour, { knot: [0, -170] })
  return painted(
    form,
    (p) => {
      hair(p)
      const angle = Math.atan2(Math.abs(p.x) / 124, (p.z + 8) / 124)
      const edge = along(EDGE, angle) + low * 14 * ease(0, 0.5, angle)
      p.a = ease(edge + 1.5, edge - 1.5, p.y)
      if (Math.abs(p.x) < 1.6 && p.y > -150) p.r = p.g = p.b = 92 // the parting
    },
    { ink: '#120c0c', width: 1.9 },
  )
}

export function blossom(x, y, size, colour) {
  const out = []
  for (let i = 0; i < 6; i++) out.push(oval(x + Math.cos(i * 1.047) * size * 0.55, y + Math.sin(i * 1.047) * size * 0.55, size * 0.42, size * 0.42, '#2a1c14'), oval(x + Math.cos(i * 1.047) * size * 0.55, y + Math.sin(i * 1.047) * size * 0.55, size * 0.34, size * 0.34, colour))
  return out.join('') + dot(x, y, size * 0.26, '#f3dfae')
}

export default async function parted({ head, look, chance }, { knot = 'high', low, full, pins = 2, flower = '#d98a78' }) {
  const colour = look.hair
  const centre = { high: [0, -196, -16], side: [46, -186, -10], low: [0, -60, -110] }[knot]
  const bun = await painted(ball(head.view, centre, 54, 46, 46), combed(colour, { knot: [0, -60] }), { ink: '#120c0c', width: 1.9 })
  const ornaments = []
  const [x, y] = head.view.project([knot === 'low' ? 60 : centre[0], knot === 'low' ? -150 : centre[1] + 40, 40])
  for (let i = 0; i < pins; i++) {
    const side = i % 2 ? 1 : -1
    const end = [x + side * (74 + 8 * i), y - 18 - i * 6]
    ornaments.push(line([[x, y - i * 4], end], 5.5, '#6d4a1c', { press: 'even' }), line([[x, y - i * 4], end], 3.2, GOLD, { press: 'even' }), blossom(...end, 11, chance.pick([flower, flower, '#e9dfc6'])))
    for (let k = 0; k < 4; k++) ornaments.push(dot(end[0], end[1] + 16 + k * 8, 3.4, '#8a7a5a'), dot(end[0], end[1] + 16 + k * 8, 2.6, '#f4ecd8'))
  }
  return { behind: knot === 'low' ? '' : bun, front: (await combedOver(head, { colour, low, full })) + ornaments.join(''), shade: -120 }
}
