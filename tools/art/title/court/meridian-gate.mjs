// 午门 from within: the great tower on its red wall, a pavilion at each end, and the galleries that lead up to it.
import { area, bar, dot, line, smooth, wash, within } from '../../ink/brush.mjs'
import { darker, INK, lighter, mix } from '../../ink/colour.mjs'
import { lerp } from '../../ink/numbers.mjs'
import { at, scale } from './view.mjs'

const FAR = 196
const WALL = '#a4573f'
const TILE = '#b98d3e'
const HAZE = '#e6bd8c'
const faint = (colour, share = 0.34) => mix(colour, HAZE, share)

/** A hipped roof of yellow tiles; middle of its eaves at (x, y), all in metres on the gate. */
function roof(x, y, half, high, ridge) {
  const [cx, foot] = at(x, y, FAR)
  const u = scale(FAR)
  const [e, h, r] = [half * u, high * u, ridge * u]
  const lift = h * 0.2
  const hip = (s) => smooth([[cx + s * r, foot - h], [cx + s * lerp(r, e, 0.4), foot - h * 0.54], [cx + s * lerp(r, e, 0.78), foot - h * 0.2], [cx + s * e, foot - lift]], 8)
  const eaves = smooth([[cx - e, foot - lift], [cx - e * 0.82, foot - lift * 0.32], [cx - e * 0.4, foot], [cx + e * 0.4, foot], [cx + e * 0.82, foot - lift * 0.32], [cx + e, foot - lift]], 8)
  const outline = [...hip(-1), ...eaves, ...hip(1).reverse()]
  const tile = faint(TILE)
  const rows = []
  for (let a = -e; a <= e; a += 4.6) rows.push(line([[cx + a, foot - h - 2], [cx + a, foot + 3]], 1.5, faint('#6d4c1f', 0.2), { press: 'even', alpha: 0.5, shake: 0 }))
  return [
    area(outline, tile),
    within(outline, ...rows, wash(7, area([[cx, foot - h], [cx + e, foot - h], [cx + e, foot + 4], [cx + e * 0.3, foot + 4]], '#5e4a3c', 0.38), line(eaves, h * 0.22, '#54391f', { press: 'even', alpha: 0.5, steps: 0 }))),
    line(eaves, 2.6, faint('#5a3c20', 0.15), { press: 'even', steps: 0 }),
    ...[-1, 1].map((s) => line(hip(s), 3.2, s < 0 ? lighter(tile, 0.4) : darker(tile, 0.35), { press: 'even', steps: 0 })),
    line([[cx - r - 1, foot - h], [cx + r + 1, foot - h]], 4.4, darker(tile, 0.3), { press: 'even' }),
    line([[cx - r, foot - h - 2], [cx + r * 0.4, foot - h - 2]], 1.4, lighter(tile, 0.6), { press: 'even' }),
    ...[-1, 1].map((s) => line([[cx + s * r, foot - h + 2], [cx + s * (r + 2), foot - h - 7], [cx + s * (r - 3), foot - h - 10]], 4, darker(tile, 0.35), { press: 'out' })),
  ].join('')
}

/** red pillars and dark lattice under a roof, a painted beam above them */
function storey(x, low, high, half, bays) {
  const [left, top] = at(x - half, high, FAR)
  const [right, foot] = at(x + half, low, FAR)
  const wide = right - left
  const out = [bar(left, top, wide, foot - top, faint('#4d2a24', 0.25)), bar(left, top, wide, 4.5, faint('#2f6a66', 0.3))]
  for (let i = 0; i <= bays * 6; i++) out.push(dot(left + (i * wide) / (bays * 6), top - 0.5, 1.3, faint('#3c7d72', 0.25)))
  for (let i = 0; i <= bays; i++) out.push(bar(left + (i * wide) / bays - 1.8, top + 3, 3.6, foot - top - 3, faint('#a23a28', 0.25)), bar(left + (i * wide) / bays - 1.8, top + 3, 1, foot - top - 3, faint('#e0895e', 0.2)))
  return out.join('')
}

const block = (x0, x1, low, high, colour) => {
  const [a, b] = [at(x0, high, FAR), at(x1, low, FAR)]
  return bar(a[0], a[1], b[0] - a[0], b[1] - a[1], colour)
}

export function meridianGate() {
  const wall = faint(WALL)
  const out = []
  for (const s of [-1, 1]) {
    // the galleries along the court's sides, running towards the gate
    const [x, near, end] = [s * 74, 92, FAR]
    const quad = (low, high, colour, alpha) => area([at(x, low, near), at(x, high, near), at(x, high, end), at(x, low, end)], colour, alpha)
    out.push(quad(0, 1.2, faint('#c9b596', 0.3)), quad(1.2, 6, faint(s < 0 ? '#4f2b26' : '#74402f', 0.3)))
    for (let z = near; z < end; z += 5) out.push(line([at(x, 1.2, z), at(x, 5.6, z)], scale(z) * 0.5, faint(s < 0 ? '#96402e' : '#c9603f', 0.25), { press: 'even', shake: 0 }))
    const eave = x - s * 2
    out.push(area([at(eave, 5.6, near), at(x + s * 4, 10.4, near), at(x + s * 4, 10.4, end), at(eave, 5.6, end)], faint(TILE, s < 0 ? 0.2 : 0.4)))
    for (let z = near; z < end; z *= 1.012) out.push(line([at(eave, 5.6, z), at(x + s * 4, 10.4, z)], 1.1, faint('#6d4c1f', 0.2), { press: 'even', alpha: 0.45, shake: 0 }))
    out.push(line([at(eave, 5.6, near), at(eave, 5.6, end)], 3, faint('#5a3c20', 0.2), { press: 'even' }), line([at(x + s * 4, 10.4, near), at(x + s * 4, 10.4, end)], 4, faint('#8a6529', 0.2), { press: 'even' }))
  }
  out.push(block(-62, 62, 0, 11.5, wall), block(-62, 62, 0, 1.3, faint('#cdb999', 0.35)), block(-62, 62, 10.9, 11.7, faint('#d9c19a', 0.3)))
  for (const x of [-20, -9.5, 0, 9.5, 20]) {
    const half = x === 0 ? 2.9 : 2.3
    const [a, b] = [at(x - half, 0, FAR), at(x + half, 5.2, FAR)]
    const r = (b[0] - a[0]) / 2
    out.push(`<path d="M${a[0]} ${a[1]}V${b[1]}a${r} ${r} 0 0 1 ${2 * r} 0V${a[1]}z" fill="${faint('#3a2320', 0.16)}"/>`)
    out.push(`<path d="M${a[0] + r * 0.7} ${a[1]}V${b[1]}a${r * 0.62} ${r * 0.62} 0 0 1 ${r * 1.2} 0V${a[1]}z" fill="#f2cf9c" opacity=".55"/>`)
  }
  for (const s of [-1, 1]) {
    out.push(storey(s * 50, 11.6, 17, 8, 3), roof(s * 50, 16.6, 11, 3.6, 7), storey(s * 50, 19, 21.4, 6, 3), roof(s * 50, 21, 9.4, 6.4, 0.7))
    out.push(storey(s * 36, 11.6, 15.4, 5.8, 3), roof(s * 36, 15, 7.4, 3.6, 5))
  }
  out.push(storey(0, 11.6, 19.6, 30, 9), roof(0, 19, 34.5, 5.4, 27.5), storey(0, 23.4, 27, 26, 9), roof(0, 26.4, 31, 9.6, 17.5))
  const [px, py] = at(0, 25.6, FAR)
  out.push(bar(px - 7, py - 6, 14, 17, faint('#c39a4a', 0.15)), bar(px - 5, py - 4, 10, 13, faint('#23406a', 0.15)), line([[px, py - 2], [px, py + 7]], 2.4, faint('#e8c878', 0.1), { press: 'even' }))
  return out.join('')
}
