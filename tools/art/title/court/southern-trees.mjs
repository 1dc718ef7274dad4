// What grows in a yard of the far south: a banyan with its beard of roots, and fan palms. The dawn comes from the left.
import { area, blob, dot, line, oval, wash } from '../../ink/brush.mjs'
import { darker, lighter, mix } from '../../ink/colour.mjs'
import { at, scale } from './view.mjs'

const LEAVES = ['#4d6440', '#5a7048', '#43583c', '#64784a']

/** Leaves in flat clouds, each bright where the light meets it. */
function foliage(clouds, chance) {
  const out = []
  for (const [x, y, wide, high] of clouds) {
    const tone = chance.pick(LEAVES)
    const bright = lighter(mix(tone, '#c9a44e', 0.34), 0.14)
    const edge = Array.from({ length: 22 }, (_, i) => {
      const a = (i / 22) * 6.283
      const r = chance.between(0.9, 1.1)
      return [x + Math.cos(a) * wide * r, y + Math.sin(a) * high * r]
    })
    out.push(blob(edge, darker(tone, 0.42)), wash(7, oval(x - wide * 0.18, y - high * 0.3, wide * 0.66, high * 0.46, bright, 0.6)))
    for (let i = 0; i < wide * 0.9; i++) {
      const a = chance.between(0, 6.283)
      const r = chance.next() ** 0.4
      const [dx, dy] = [Math.cos(a) * r, Math.sin(a) * r]
      const light = 0.5 - dy * 0.5 - dx * 0.3 + chance.near(0.16)
      out.push(oval(x + dx * wide * 1.06, y + dy * high * 1.1, chance.between(3.4, 6.6), chance.between(2, 3.4), mix(darker(tone, 0.5), bright, Math.max(0, Math.min(1, light))), 0.9))
    }
  }
  return out.join('')
}

export function banyan(x, z, chance) {
  const u = scale(z)
  const [cx, foot] = at(x, 0, z)
  const p = (a, b) => [cx + a * u, foot - b * u]
  const bark = '#7a6450'
  const limb = (points, wide, tone = bark) => [line(points, wide * u + 3, darker(tone, 0.72), { press: 'out' }), line(points, wide * u, tone, { press: 'out' }), line(points.map(([a, b]) => [a - wide * u * 0.22, b]), wide * u * 0.26, lighter(tone, 0.5), { press: 'out', alpha: 0.75 })].join('')
  const out = [wash(7, area([p(-1.6, 0), p(1.8, 0), p(9, -2.6), p(4.6, -2.8)], '#2a2022', 0.4))]
  // a low ring of stone keeps the earth in
  out.push(oval(cx, foot + 0.1 * u, 3.1 * u, 0.62 * u, '#6f6353'), oval(cx, foot - 0.3 * u, 3.1 * u, 0.62 * u, '#c9b08a'), oval(cx, foot - 0.32 * u, 2.7 * u, 0.48 * u, '#5c4a38'))
  out.push(limb([p(0.3, 0), p(0.6, 3), p(2.4, 5.6), p(5.6, 8)], 1.3, darker(bark, 0.2)), limb([p(-0.6, 0), p(-0.9, 3.4), p(-3, 6), p(-6, 7.6)], 1.25))
  out.push(limb([p(-0.2, -0.1), p(0, 3.2), p(-0.4, 6), p(0.6, 9)], 2))
  for (const [a, b, c] of [[-1.3, 0, 3.2], [-0.7, -0.1, 3.6], [0.7, -0.1, 3.8], [1.3, 0, 3]]) out.push(line([p(a, b), p(a * 0.6, c * 0.5), p(a * 0.36, c)], 0.3 * u, a < 0 ? lighter(bark, 0.25) : darker(bark, 0.45), { press: 'out' }))
  // roots that hang in the air
  for (let i = 0; i < 40; i++) {
    const a = chance.between(-6.6, 6.6)
    const top = 7.4 - Math.abs(a) * 0.18
    const long = chance.between(1.2, 4.6) * (1 - Math.abs(a) / 11)
    out.push(line([p(a, top), p(a + chance.near(0.12), top - long * 0.6), p(a + chance.near(0.25), top - long)], chance.between(1.6, 3.2), chance.pick(['#5f4a3a', '#8a7058', '#4c3c30']), { press: 'out', alpha: 0.85 }))
  }
  const clouds = [[-6.6, 8.4, 2.4, 0.95], [-4.2, 7.7, 2.2, 0.8], [6.2, 8.6, 2.7, 1], [3.8, 7.9, 2.3, 0.85], [-1.6, 8.6, 2.5, 0.95], [-4, 9.1, 2.2, 0.9], [1.4, 8.9, 2.4, 1], [-5.4, 10, 2.6, 1.1], [-2.6, 10.6, 2.8, 1.2], [4.8, 10.3, 2.8, 1.2], [0.8, 10.9, 2.8, 1.2]]
  out.push(foliage(clouds.map(([a, b, wide, high]) => [...p(a, b), wide * u, high * u]), chance))
  // cloths and a lamp that people have tied there long before the court came
  for (const [a, b] of [[-1, 2.6], [-0.86, 2.5]]) out.push(line([p(a, b), p(a + 0.9, b - 0.24), p(a + 1.9, b)], 0.24 * u, '#b5402c', { press: 'even' }))
  return out.join('')
}

export function palm(x, z, high, lean, chance) {
  const u = scale(z)
  const [cx, foot] = at(x, 0, z)
  const top = [cx + lean * u, foot - high * u]
  const trunk = [[cx, foot], [cx + lean * 0.2 * u, foot - high * 0.5 * u], top]
  const out = [line(trunk, 0.56 * u, '#4c3a2e', { press: 'even' }), line(trunk, 0.4 * u, '#8a6e54', { press: 'even' }), line(trunk.map(([a, b]) => [a - 0.1 * u, b]), 0.13 * u, '#d8b088', { press: 'even', alpha: 0.8 })]
  for (let t = 0.04; t < 0.98; t += 0.045) {
    const [a, b] = [cx + lean * u * t ** 1.9, foot - high * u * t]
    out.push(line([[a - 0.24 * u, b], [a + 0.24 * u, b + 1]], 1.4, '#3f2f26', { press: 'even', alpha: 0.5 }))
  }
  const fronds = Array.from({ length: 15 }, (_, i) => -3.5 + i * 0.5 + chance.near(0.2))
  for (const angle of fronds.sort((a, b) => Math.abs(b + 1.57) - Math.abs(a + 1.57))) {
    const [dx, dy] = [Math.cos(angle), Math.sin(angle)]
    const long = chance.between(2.5, 3.2) * u
    const knee = [top[0] + dx * long * 0.62, top[1] + dy * long * 0.66]
    const tip = [top[0] + dx * long * 1.06, top[1] + dy * long * 0.6 + 0.9 * u]
    const tone = dx < 0 ? mix('#6f8248', '#d8b46a', 0.22) : '#45593c'
    const on = (t, k) => (1 - t) ** 2 * top[k] + 2 * t * (1 - t) * knee[k] + t * t * tip[k]
    out.push(line([0, 0.25, 0.5, 0.75, 1].map((t) => [on(t, 0), on(t, 1)]), 3, darker(tone, 0.35), { press: 'out' }))
    for (let t = 0.14; t < 1.01; t += 0.066) {
      const [x, y] = [on(t, 0), on(t, 1)]
      const [ax, ay] = [on(t + 0.03, 0) - x, on(t + 0.03, 1) - y]
      const reach = (0.86 * u * Math.sin(0.35 + t * 2.5)) / Math.hypot(ax, ay)
      for (const s of [-1, 1]) out.push(line([[x, y], [x + (ax * 0.62 - ay * s * 0.62) * reach, y + (ay * 0.62 + ax * s * 0.62) * reach + 0.2 * u]], 3.4, s * dx > 0 ? darker(tone, 0.2) : lighter(tone, 0.16), { press: 'out', shake: 0 }))
    }
  }
  out.push(dot(top[0], top[1] + 0.1 * u, 0.26 * u, '#5f4a34'))
  return out.join('')
}

export const bush = (x, z, wide, chance) => {
  const u = scale(z)
  const [cx, foot] = at(x, 0, z)
  return blob([[cx - wide * u, foot], [cx - wide * 0.6 * u, foot - 0.9 * u], [cx, foot - 1.2 * u], [cx + wide * 0.7 * u, foot - 0.8 * u], [cx + wide * u, foot]], '#3f5238') + foliage([[cx, foot - 0.6 * u, wide * u, 0.6 * u]], chance)
}
