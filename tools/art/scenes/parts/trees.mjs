// Trees. `s` is the height; (x, y) the root.
import { line } from '../../ink/brush.mjs'
import { INK } from '../../ink/colour.mjs'

export function bareTree(x, y, s, chance, ink = INK) {
  const out = []
  const branch = (x0, y0, angle, length, width, left) => {
    const tip = [x0 + Math.cos(angle) * length, y0 + Math.sin(angle) * length]
    const bend = [(x0 + tip[0]) / 2 + chance.near(length * 0.14), (y0 + tip[1]) / 2 + chance.near(length * 0.1)]
    out.push(line([[x0, y0], bend, tip], width, ink, { press: left ? 'even' : 'out', alpha: 0.92, steps: 5 }))
    if (!left) return
    for (let i = 0; i < (chance.chance(0.4) ? 3 : 2); i++) branch(...tip, angle + chance.between(-0.75, 0.75), length * chance.between(0.55, 0.8), width * 0.62, left - 1)
  }
  branch(x, y, -1.57 + chance.near(0.15), s * 0.32, s * 0.055, 5)
  return out.join('')
}

export function willow(x, y, s, chance, greens = ['#5d7a55', '#7d9468', '#49624a', '#8fa27a'], wind = 0) {
  const out = [line([[x, y], [x + s * 0.05, y - s * 0.35], [x - s * 0.02, y - s * 0.72]], s * 0.08, '#3a2f26', { press: 'out' })]
  for (let i = 0; i < 95; i++) {
    const a = chance.near(0.5)
    const root = [x + a * s * 0.5, y - s * 0.72 - chance.next() * s * 0.22 * (1 - Math.abs(a))]
    const fall = s * chance.between(0.3, 0.62)
    out.push(line([root, [root[0] + a * s * 0.32 + wind * fall * 0.3, root[1] + fall * 0.2], [root[0] + a * s * 0.42 + wind * fall + chance.near(5), root[1] + fall * (1 - Math.abs(wind) * 0.4)]], Math.max(1, s * 0.008), chance.pick(greens), { press: 'out', alpha: 0.8, steps: 5 }))
  }
  return out.join('')
}
