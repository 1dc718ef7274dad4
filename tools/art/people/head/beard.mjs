// Beards, hair by hair, over a soft wash. Every hair grows from the skin and hangs; long ones gather to a point.
import { blob, line, wash } from '../../ink/brush.mjs'
import { mix } from '../../ink/colour.mjs'
import { clamp, lerp } from '../../ink/numbers.mjs'

/**
 * @typedef {object} Beard lengths in units; what is left out does not grow
 * @property {number} [lip] moustache, past the corners of the mouth
 * @property {number} [chin]
 * @property {number} [cheeks] whiskers along the jaw
 * @property {number} [width] half width of the chin's growth, 10 (goatee) to 46
 * @property {number} [thick] 0.3 wispy, 1 full, 1.5 wild
 * @property {number} [flare] how far the moustache stands out, -0.2 to 0.6
 * @property {boolean} [up] a moustache brushed upwards
 */

/** What a man of this age lets grow when his row does not say it. */
export function usualBeard(age, chance) {
  const { between } = chance
  if (age < 27) return null
  if (age < 34) return chance.chance(0.4) ? null : { lip: between(10, 22), chin: chance.chance(0.4) ? between(12, 24) : 0, width: 12, thick: 0.6 }
  const k = age < 47 ? 0.6 : 1
  return chance.pick([
    { lip: between(16, 34), chin: between(24, 46), width: between(14, 24), thick: 0.9 },
    { lip: between(60, 100) * k, chin: between(70, 130) * k, width: between(12, 20), thick: 0.7 },
    { lip: between(50, 90) * k, chin: between(100, 160) * k, cheeks: between(20, 50), width: between(24, 34), thick: 1 },
    { lip: between(24, 46), chin: between(44, 80), cheeks: between(34, 60), width: between(32, 42), thick: 1.2 },
    { lip: between(36, 80) * k, chin: between(60, 110) * k, width: between(10, 16), thick: 0.4 },
  ])
}

export function drawBeard(head, f, beard, colour, chance) {
  if (!beard) return ''
  const out = []
  const { lip = 0, chin = 0, cheeks = 0, width = 24, thick = 1, flare = chance.between(0, 0.34), up = false } = beard
  const shades = [colour, colour, mix(colour, '#15100d', 0.45), mix(colour, '#efe6d6', 0.35)]
  const axis = head.at(0, f.chinY - 16)[0]
  const drift = chance.near(0.08)
  const hair = (points, w = 1.4, alpha = 0.58) => out.push(line(points, w, chance.pick(shades), { press: 'out', alpha, steps: 3, shake: 0 }))

  /** One hair that falls from the skin towards the beard's point. */
  const hang = ([rx, ry], length, gather) => {
    const pull = (axis - rx) * gather
    const wave = chance.near(length * 0.04)
    const sway = drift * length
    hair([
      [rx, ry],
      [rx + (rx - axis) * 0.04 + wave, ry + length * 0.25],
      [rx + pull * 0.35 + sway * 0.5 - wave, ry + length * 0.62],
      [rx + pull + sway + wave, ry + length],
    ])
  }

  if (cheeks) {
    // along the jaw, from the sideburn to the chin; `inward` 0 at the ear's line, 1 a third of the way to the nose
    const skin = (side, t, inward) => {
      const y = lerp(22, f.chinY - 12, t)
      return head.view.project(head.point(side * lerp(1.62, 0.75, clamp(inward * (0.35 + 0.65 * t) + t * 0.25)), y)).slice(0, 2)
    }
    for (const side of [-1, 1]) {
      const steps = [0.05, 0.3, 0.55, 0.8, 1]
      const strip = [...steps.map((t) => skin(side, t, 0)), ...steps.map((t) => skin(side, t, 0.3)).reverse()]
      out.push(wash(4, blob(strip, colour, 0.4 * Math.min(1, thick))))
      for (let i = 0; i < 260 * thick; i++) {
        const t = chance.next() ** 0.8
        const root = skin(side, t, chance.next() ** 1.6 * 0.75)
        const length = (8 + cheeks * t ** 1.5) * chance.between(0.5, 1.05)
        hang([root[0], root[1] - 5 + chance.near(5)], length, Math.min(0.3, length / 160) * t)
      }
    }
  }
  if (chin) {
    const [cx, cy] = head.at(0, f.chinY - 20)
    const wide = width * 0.95
    const mass = [[-wide, -8], [wide, -8], [wide * 0.9, chin * 0.35], [wide * 0.45 + drift * chin, chin * 0.8], [-wide * 0.45 + drift * chin, chin * 0.8], [-wide * 0.9, chin * 0.35]]
    out.push(wash(7, blob(mass.map(([x, y]) => [cx + x, cy + y]), colour, 0.42 * Math.min(1, thick))))
    const locks = Array.from({ length: 9 }, () => chance.near(0.35)) // hair hangs in locks, not in a sheet
    for (let i = 0; i < 360 * thick; i++) {
      const u = chance.between(-1, 1)
      const lock = locks[Math.floor((u + 1) * 4.49)]
      const length = (chin * (1 - 0.42 * u * u + lock * 0.3) * chance.next() ** 0.5 + 9) * (1 - 0.25 * Math.abs(u))
      hang(head.at(u * width, f.chinY - 22 + 16 * chance.next() - u * u * 14), length, Math.min(0.62, (length / (chin + 10)) ** 1.5 * 0.5) + lock * 0.12)
    }
    for (let i = 0; i < 22 * thick; i++) hang(head.at(chance.near(9), f.mouthY + 16 + chance.next() * 6), chance.between(12, 24), 0)
  }
  if (lip) {
    // a fan from the groove under the nose; only its outer hairs grow long and fall past the corners
    for (const side of [-1, 1]) {
      for (let i = 0; i < 120 * thick; i++) {
        const t = chance.next() ** 0.85
        const root = head.at(side * lerp(3, f.mouthW * 0.98, t), f.mouthY - 12 + t * 5 + chance.near(3), 2)
        const short = Math.min(lip, 7 + 8 * t) * chance.between(0.7, 1.2)
        const near = [root[0] + side * short * (0.35 + 0.6 * t), root[1] + short * (0.75 - 0.25 * t)]
        if (t < 0.62 || lip < 14 || chance.chance(0.25)) {
          hair([root, [(root[0] + near[0]) / 2 + side, (root[1] + near[1]) / 2 - 1], near], 1.5, 0.62)
          continue
        }
        const length = (lip - 8) * chance.between(0.3, 1.05)
        const end = up ? [near[0] + side * length * 0.85, near[1] - length * 0.4] : [near[0] + side * length * flare, near[1] + length]
        const bend = up ? [near[0] + side * length * 0.5, near[1] + 3] : [near[0] + side * (4 + length * flare * 0.8), near[1] + length * 0.4]
        hair([root, near, bend, end], 1.5, 0.62)
      }
    }
  }
  return out.join('')
}
