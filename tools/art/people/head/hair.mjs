// Hair: what colour it has at which age, and what a hat leaves to be seen of it at the temples.
import { blob, line, wash } from '../../ink/brush.mjs'
import { mix, rgb } from '../../ink/colour.mjs'
import { along, clamp, ease, lerp } from '../../ink/numbers.mjs'
import { noise } from '../../ink/noise.mjs'

export const BLACK = '#241c19'
const WHITE = '#ebe4d3'

/** How much of a man's hair is white: none at 40, all at 76, give or take what his fathers left him. */
export const greyness = (age, early = 0) => clamp(ease(40, 76, age + early * 9))

/** The colour of hair seen from afar, `grey` 0 to 1. Half grey is painted warm: beside skin a true grey looks blue. */
export const greyed = (colour, grey) => mix(mix(colour, WHITE, grey * 0.94), '#8f7454', 1.3 * grey * (1 - grey))

/** Seen near, grey hair is black hairs among white ones: returns a source of colours for single hairs. */
export const strands = (colour, grey) => (chance) => {
  const share = clamp(grey + chance.near(grey > 0.97 ? 0.12 : 0.42 * Math.min(1, grey * 4)))
  return mix(greyed(colour, share), '#15100d', chance.chance(0.3) ? 0.35 * (1 - share * 0.6) : 0)
}

/** One hair: thin where it grows, thin where it ends, bent by two points between. A face has a thousand of them, so
 *  it is written as briefly as can be. */
export function strand([x0, y0], [x1, y1], [x2, y2], [x3, y3], width, colour, alpha = 0.62) {
  const long = Math.hypot(x3 - x0, y3 - y0) || 1
  const nx = ((y0 - y3) / long) * width * 0.66
  const ny = ((x3 - x0) / long) * width * 0.66
  const r = (...values) => values.map((v) => Math.round(v * 10) / 10).join(' ')
  const there = r(x1 + nx, y1 + ny, x2 + nx, y2 + ny, x3, y3)
  const back = r(x2 - nx, y2 - ny, x1 - nx, y1 - ny, x0, y0)
  return `<path d="M${r(x0, y0)}C${there}C${back}Z" fill="${colour}" opacity="${alpha}"/>`
}

/** How far down the hair reaches, seen from the front (angle 0) to the ear (1.5): the sideburn ends at 14. */
const HAIRLINE = [[0, -104], [0.55, -103], [0.85, -88], [1.0, -60], [1.13, -40], [1.27, -8], [1.42, 12], [3, 16]]
const edgeAt = (f, angle) => along(HAIRLINE, angle - f.bald * 0.2) - f.bald * 26 * ease(0.9, 0.2, angle)

/** Colours the skull where hair grows, combed up and back to the knot. Call it with the point's skin already set. */
export function combedHair(f, hair) {
  const locks = rgb(hair)
  const gloss = rgb(mix(hair, '#efe6d6', 0.45))
  const deep = rgb(mix(hair, '#100b09', 0.55))
  return (p) => {
    const angle = Math.atan2(Math.abs(p.x) / f.cheek, Math.max(-1, p.z / 112))
    const across = angle * 105 - p.y * 0.55 * Math.sin(angle) // strands run up, at the temples also back
    const strand = noise(across * 0.55 + 40, p.y / 40)
    const fine = noise(across * 1.5 + 90, p.y / 30)
    const edge = p.y - edgeAt(f, angle)
    const cover = ease(9, -9, edge + (strand - 0.5) * 22) * lerp(0.94, 0.72, f.old)
    if (cover <= 0) return
    const shine = clamp((p.light - 0.5) * 1.3) * strand
    const gap = clamp((0.42 - fine) * 2.4) * 0.8
    for (const [i, name] of ['r', 'g', 'b'].entries()) p[name] = lerp(p[name], lerp(lerp(locks[i], gloss[i], shine), deep[i], gap), cover * (1 - gap * 0.35 * f.old))
  }
}

/** The short hairs at the edge, which no comb reaches. */
export function temples(head, f, look, chance) {
  const out = []
  const shade = strands(look.youth, look.grey)
  const seen = (angle, y) => (Math.abs(angle + head.view.yaw) < 1.42 ? head.view.project(head.point(angle, y)).slice(0, 2) : null)
  for (const side of [-1, 1]) {
    for (let i = 0; i < 34; i++) {
      const y = chance.between(-66, 10)
      let angle = 0.8
      while (angle < 1.6 && edgeAt(f, angle) < y) angle += 0.02
      const root = seen(side * (angle + chance.near(0.05)), y + 3)
      const middle = seen(side * (angle + 0.05), y - 9)
      const end = seen(side * (angle + 0.14), y - 18 - chance.next() * 8)
      if (root && middle && end) out.push(strand(root, middle, middle, end, 1.4, shade(chance), 0.55))
    }
  }
  return out.join('')
}

/** Uncut and unbound, as Europeans wear it: it falls from under the hat over ears and collar. */
export function looseHair(head, f, look, chance) {
  const out = []
  const shade = strands(look.youth, look.grey)
  const at = (side, x, y, z) => head.view.project([side * x, y, z]).slice(0, 2)
  const low = f.chinY + 26
  for (const side of [-1, 1]) {
    // it waves as it falls: u 0 lies at the cheek, 1 outside
    const fall = (u, t) => {
      const wave = Math.sin(t * 11 + u * 2.6 + side) * 8 * Math.min(1, t * 1.6)
      return at(side, 98 + u * lerp(16, 42, t) - t * 6 + wave, lerp(-80, low - 16 * Math.abs(u - 0.4), t), lerp(46, 26, u) - t * 20)
    }
    const steps = Array.from({ length: 9 }, (_, i) => i / 8)
    const mass = [...steps.map((t) => fall(1, t)), ...steps.map((t) => fall(0, t)).reverse()]
    out.push(wash(2, blob(mass.map(([x, y]) => [x + 3, y + 4]), '#1b120d', 0.35)), blob(mass, mix(look.hair, '#15100d', 0.5)))
    for (let i = 0; i < 190; i++) {
      const u = chance.between(-0.06, 1.06)
      const long = chance.between(0.7, 1.06)
      const tone = mix(shade(chance), '#fff0cf', 0.25 * Math.max(0, Math.sin(u * 15)))
      out.push(line(steps.map((t) => fall(u, t * long)), 1.9, tone, { press: 'both', alpha: 0.62, steps: 2, shake: 0 }))
    }
  }
  return out.join('')
}
