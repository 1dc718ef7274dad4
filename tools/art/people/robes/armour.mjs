// 甲: scales on the chest, studded cloth on the shoulders, a knotted scarf.
import { area, blob, dot, line, smooth, wash, within } from '../../ink/brush.mjs'
import { darker, GOLD, INK, lighter } from '../../ink/colour.mjs'
import { painted } from '../canvas.mjs'
import { weave } from '../cloth/weave.mjs'
import { cloth } from './body.mjs'
import { neck } from './neck.mjs'

const scales = (plate) =>
  weave(
    `<rect width="24" height="28" fill="#2a2424"/><path d="M1 0h22v19q-11 11-22 0z" fill="${plate}"/><path d="M3 1h7v16q-4 2-7-1z" fill="#e6dcc4" opacity=".35"/><path d="M1 0v19q11 11 22 0V0" fill="none" stroke="#181212" stroke-width="1.6"/><circle cx="12" cy="5" r="1.8" fill="${GOLD}"/>`,
    24,
    28,
  )

export default async function armour({ body, look, width }, { colour = '#7a2720', plate = '#77716c', scarf = '#a8352a', mirror = true }) {
  const tile = scales(plate)
  const plain = cloth({ colour, gloss: 0.6 })
  const edge = (y) => 92 + y * 0.3 + Math.max(0, 40 - y) * 0.6 // where the shoulder pieces end
  const iron = cloth({ colour: '#77716c', gloss: 1.4 })
  const torso = await painted(body, (p) => {
    if (Math.abs(p.x) > edge(p.y)) return plain(p)
    iron(p)
    const light = (p.r + p.g + p.b) / 345
    const c = tile(p.x + 12, p.y)
    p.r = c[0] * light
    p.g = c[1] * light
    p.b = c[2] * light
  })
  const on = (x, y, lift = 2) => body.at(x, y, lift).slice(0, 2)
  const parts = []
  for (const side of [-1, 1]) {
    const hem = [8, 40, 90, 150, 240].map((y) => on(side * edge(y), y))
    parts.push(wash(4, line(hem.map(([x, y]) => [x - side * 6, y + 2]), 14, '#0d0808', { press: 'even', alpha: 0.55 })), line(hem, 10, '#3a2612', { press: 'even' }), line(hem, 6, GOLD, { press: 'even' }))
    for (let row = 0; row < 8; row++) {
      for (let i = 0; i < 6; i++) {
        const y = 34 + row * 28 + i * 6
        const x = edge(y) + 22 + i * 25 + (row % 2) * 12
        if (x > body.width(y) * 0.96) continue
        const [sx, sy] = on(side * x, y)
        parts.push(dot(sx, sy, 4.4, '#3a2612'), dot(sx - 0.5, sy - 0.5, 3.2, GOLD))
      }
    }
  }
  if (mirror) {
    const [x, y] = on(0, 152)
    parts.push(dot(x, y, 50, '#3a2612'), dot(x, y, 47, GOLD), dot(x, y, 38, '#3a2612'), dot(x, y, 36, '#8f8c88'), wash(7, dot(x - 12, y - 14, 13, '#ffffff', 0.75)), wash(4, dot(x + 14, y + 16, 12, '#2a2626', 0.4)))
  }
  const r = width + 18
  const wrap = [[-r, -44], [-r - 14, -8], [-r + 18, 40], [0, 74], [r - 18, 40], [r + 14, -8], [r, -44], [r - 26, -6], [0, 26], [-r + 26, -6]].map(([x, y]) => body.view.project([x, y, 70]).slice(0, 2))
  const [kx, ky] = body.view.project([4, 56, 90])
  const tail = (s) => [[kx, ky], [kx + s * 26, ky + 14], [kx + s * 32, ky + 62], [kx + s * 10, ky + 50]]
  const throat = [wrap[0], wrap[9], wrap[8], wrap[7], wrap[6]]
  return [
    torso,
    ...parts,
    within([...smooth(throat, 4), [wrap[6][0], wrap[6][1] - 180], [wrap[0][0], wrap[0][1] - 180]], await neck(body, look, width)),
    wash(7, blob(wrap.map(([x, y]) => [x, y + 9]), '#0d0808', 0.55)),
    area(smooth(wrap, 6, true), scarf),
    wash(4, line([wrap[1], wrap[2], wrap[3], wrap[4], wrap[5]].map(([x, y]) => [x, y - 12]), 9, lighter(scarf, 0.5), { alpha: 0.5 })),
    line([...wrap, wrap[0]], 2.5, INK, { press: 'even', alpha: 0.85 }),
    line([wrap[9], [kx - 26, ky - 14], [kx, ky - 4]], 2, INK, { alpha: 0.6 }),
    line([wrap[7], [kx + 30, ky - 16], [kx + 4, ky - 4]], 2, INK, { alpha: 0.6 }),
    ...[-1, 1].map((s) => blob(tail(s), scarf) + line([...tail(s), tail(s)[0]], 2.2, INK, { press: 'even', alpha: 0.8 })),
    blob([[kx - 14, ky - 8], [kx + 14, ky - 9], [kx + 15, ky + 9], [kx - 13, ky + 10]], darker(scarf, 0.15)),
    line([[kx - 14, ky - 8], [kx + 14, ky - 9], [kx + 15, ky + 9], [kx - 13, ky + 10], [kx - 14, ky - 8]], 2.2, INK, { press: 'even', alpha: 0.8 }),
  ].join('')
}
