// What life leaves on a face. Named in a row as `marks: ['scar brow', 'pocks']`; the seed says on which side.
import { blob, dot, line, wash } from '../../ink/brush.mjs'
import { mix } from '../../ink/colour.mjs'
import { clamp } from '../../ink/numbers.mjs'

const PLACES = {
  brow: (f) => [f.eyeX + 12, f.browY],
  eye: (f) => [f.eyeX + 6, 0],
  cheek: (f) => [70, f.noseY - 12],
  nose: (f) => [4, f.noseY - 36],
  lip: (f) => [f.mouthW * 0.7, f.mouthY - 12],
  chin: (f) => [20, f.chinY - 26],
  temple: () => [72, -44],
  jaw: (f) => [78, f.mouthY + 4],
}

/** How a scar runs, from its middle. */
const CUTS = { brow: [[-6, -20], [0, 0], [8, 22]], eye: [[-10, -42], [0, 0], [8, 40]], cheek: [[-26, -18], [0, 0], [24, 22]], nose: [[-26, -7], [0, 0], [26, 9]], lip: [[-3, -14], [0, 0], [5, 20]], chin: [[-14, -4], [0, 0], [14, 8]], temple: [[-12, -16], [0, 0], [8, 20]], jaw: [[-22, 12], [0, 0], [18, -22]] }

/** @param {string[]} marks */
export function marks(head, f, look, list, chance) {
  const out = []
  for (const mark of list) {
    const side = chance.chance(0.5) ? 1 : -1
    const [kind, where = 'cheek'] = mark.split(' ')
    if (!PLACES[where]) throw new Error(`A mark has no place "${where}".`)
    const [x, y] = PLACES[where](f)
    const p = (dx, dy) => head.at(side * (x + dx), y + dy, 0.5).slice(0, 2)
    const draw = {
      scar() {
        const cut = CUTS[where].map(([a, b]) => p(a, b))
        const beside = CUTS[where].map(([a, b]) => p(a + 2, b + 1.2))
        out.push(wash(1, line(cut, 8, mix(look.skin, '#a8452f', 0.7), { alpha: 0.6 })), line(beside, 3, '#6d3222', { alpha: 0.75 }), line(cut, 2.2, '#f0cfae', { alpha: 0.8 }))
        for (const t of where === 'cheek' || where === 'jaw' ? [-0.6, -0.2, 0.2, 0.6] : []) {
          const [a, b] = CUTS[where][t < 0 ? 0 : 2]
          out.push(line([p(a * Math.abs(t) + 4, b * Math.abs(t) - 5), p(a * Math.abs(t) - 4, b * Math.abs(t) + 5)], 1.3, '#7d3f2c', { alpha: 0.5 }))
        }
      },
      mole() {
        const [mx, my] = p(0, 0)
        out.push(wash(1, dot(mx + 0.8, my + 1.2, 4.6, look.shade, 0.6)), dot(mx, my, 3.7, '#3f261b', 0.92), dot(mx - 1, my - 1.2, 1.1, '#a87a58', 0.8))
        if (f.old > 0.4 && chance.chance(0.6)) for (const a of [-3, 0, 3]) out.push(line([[mx, my], [mx + a * 0.6, my + 8], [mx + a, my + 17]], 1.1, '#241c19', { press: 'out', alpha: 0.8 }))
      },
      pocks() {
        for (let i = 0; i < 150; i++) {
          const a = chance.between(-1.2, 1.2)
          const h = chance.between(-58, f.chinY - 18)
          if (Math.abs(a * 100) < f.eyeX + f.eyeW + 4 && h > f.browY - 4 && h < 16) continue
          const [px, py] = head.view.project(head.point(a, h))
          const size = chance.between(1.2, 2.8)
          out.push(dot(px, py, size, look.shade, 0.38), dot(px + size * 0.4, py + size * 0.5, size * 0.6, '#f7dcb6', 0.3))
        }
      },
      freckles() {
        for (let i = 0; i < 90; i++) {
          const [px, py] = head.at(chance.near(86), 30 + chance.near(36), 0.4)
          out.push(dot(px, py, chance.between(1, 2.2), '#8a5232', 0.34))
        }
      },
      spots() {
        for (let i = 0; i < 9; i++) {
          const [px, py] = head.at(side * chance.between(52, 96), chance.between(-60, 70), 0.4)
          const r = chance.between(2.5, 6)
          out.push(wash(1, blob([[px - r, py], [px, py - r * 0.7], [px + r, py + 1], [px, py + r * 0.8]], '#7d4d2e', 0.3)))
        }
      },
      birthmark() {
        const shape = [[-20, -16], [0, -24], [22, -12], [18, 12], [2, 22], [-16, 12]].map(([a, b]) => p(a + chance.near(5), b + chance.near(5)))
        out.push(wash(2, blob(shape, '#7a2f38', 0.4)), wash(1, blob(shape.map(([a, b]) => [a + 1, b + 1]), '#7a2f38', 0.2)))
      },
      drinker() {
        const [nx, ny] = head.at(0, f.noseY - 13)
        out.push(wash(7, dot(nx, ny, 17, '#b8322a', 0.5), dot(...head.at(-58, 40).slice(0, 2), 20, '#b8322a', 0.3), dot(...head.at(58, 40).slice(0, 2), 20, '#b8322a', 0.3)))
      },
      blind() {
        const [ex, ey] = head.at(side * f.eyeX, -f.eyeH * 0.16)
        out.push(dot(ex, ey, clamp(f.eyeH * 0.98, 5, 8), '#c9c6b8', 0.86), dot(ex, ey, 2.4, '#8f9590', 0.6))
      },
      patch() {
        const cloth = [[-27, -14], [0, -21], [29, -12], [25, 14], [0, 24], [-23, 13]].map(([a, b]) => head.at(side * (f.eyeX + a), b, 4).slice(0, 2))
        const cord = [[f.eyeX - 16, -18], [10, -42], [-30, -62]].map(([a, b]) => head.at(side * a, b, 3).slice(0, 2))
        const back = [[f.eyeX + 25, -8], [f.eyeX + 46, -12], [f.eyeX + 62, -18]].map(([a, b]) => head.at(side * a, b, 2).slice(0, 2))
        out.push(line(cord, 3, '#221a18', { press: 'even' }), line(back, 3, '#221a18', { press: 'even' }), blob(cloth, '#221a18'), wash(2, line([cloth[0], cloth[1], cloth[2]], 3, '#6d6058', { alpha: 0.5 })))
      },
    }
    if (!draw[kind]) throw new Error(`There is no mark "${kind}".`)
    draw[kind]()
  }
  return out.join('')
}

/** One man in eight has something; what the sun leaves comes late. */
export function usualMarks(age, chance) {
  const born = chance.next()
  const list = []
  if (born < 0.06) list.push(`mole ${chance.pick(['cheek', 'chin', 'lip', 'brow', 'temple'])}`)
  else if (born < 0.1) list.push('pocks')
  else if (born < 0.12) list.push('freckles')
  if (age > 62 && chance.chance(0.5)) list.push('spots')
  return list
}
