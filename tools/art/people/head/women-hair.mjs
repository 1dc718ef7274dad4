// A woman's own hair, and a child's: combed back from the forehead over its whole volume, thinner and softer towards
// the skin. What is done with the rest of it, a hairdo, stands in ../hats.
import { paintSolid, solid } from '../../form/solid.mjs'
import { line, smooth } from '../../ink/brush.mjs'
import { mix, rgb } from '../../ink/colour.mjs'
import { noise } from '../../ink/noise.mjs'
import { along, clamp, ease, lerp } from '../../ink/numbers.mjs'
import { picture } from '../../ink/pixels.mjs'
import { HEIGHT, outline, WIDTH } from '../canvas.mjs'
import { strand } from './hair.mjs'

/** Where the hair begins, from the middle of the forehead (angle 0) to the ear (1.3). The temples stay soft. */
const HAIRLINES = {
  round: [[-0.3, -121], [0, -123], [0.3, -120], [0.56, -108], [0.78, -86], [0.93, -58], [1.06, -28], [1.2, 2], [1.3, 20]],
  peak: [[-0.3, -124], [0, -109], [0.1, -114], [0.36, -124], [0.62, -111], [0.82, -84], [0.95, -56], [1.07, -28], [1.2, 2], [1.3, 20]],
  straight: [[-0.3, -112], [0, -112], [0.4, -112], [0.68, -107], [0.82, -88], [0.88, -58], [1.04, -28], [1.2, 4], [1.3, 24]],
  high: [[-0.3, -138], [0, -140], [0.3, -137], [0.6, -122], [0.82, -95], [0.98, -62], [1.1, -30], [1.22, -2], [1.3, 12]],
  low: [[-0.3, -98], [0, -100], [0.3, -97], [0.54, -86], [0.74, -68], [0.9, -42], [1.05, -16], [1.2, 10], [1.3, 26]],
}

/** The colour of combed hair. `flow(p)` tells which strand a point belongs to and how far along it lies. */
export function combed(colour, flow, { shine = 0.5 } = {}) {
  const base = rgb(colour)
  const deep = rgb(mix(colour, '#0a0707', 0.6))
  const gloss = rgb(mix(colour, '#b9b3b4', 0.62))
  return (p) => {
    const [across, on] = flow(p)
    const lock = noise(across * 0.16, on / 130 + 7)
    const hair = noise(across * 0.75 + 31, on / 60)
    const shade = lerp(0.42, 1, ease(0.05, 0.85, p.light))
    const glow = clamp((p.light - 0.62) * 2.1) * shine * (0.25 + 0.55 * lock + 0.5 * hair)
    const gap = clamp((0.44 - hair) * 2.2) * 0.7 + clamp((0.4 - lock) * 2) * 0.35
    for (const [i, name] of ['r', 'g', 'b'].entries()) p[name] = lerp(lerp(base[i] * shade, gloss[i], clamp(glow)), deep[i], clamp(gap, 0, 0.85))
  }
}

/** Strands that all run to one knot: seen along the axis from the head's middle to it, they are spokes. */
export function towards([kx, ky, kz]) {
  const long = Math.hypot(kx, ky + 40, kz + 6)
  const axis = [kx / long, (ky + 40) / long, (kz + 6) / long]
  // two directions square to the axis
  const side = [axis[1] ** 2 + axis[2] ** 2, -axis[0] * axis[1], -axis[0] * axis[2]]
  const third = [0, -axis[2], axis[1]]
  const dot = (a, b) => a[0] * b[0] + a[1] * b[1] + a[2] * b[2]
  return (p) => {
    const v = [p.x - kx, p.y - ky, p.z - kz]
    return [Math.atan2(dot(v, side), dot(v, third)) * 100, Math.hypot(...v)]
  }
}

/**
 * @param {object} how
 * @param {number} [how.lift] how high it is heaped over the crown, 0 to 40
 * @param {number} [how.puff] how far it stands off the temples, 2 flat to 26
 * @param {keyof typeof HAIRLINES} [how.line]
 * @param {number | null} [how.part] where it is parted: 0 the middle, ±30 aside, null not at all
 * @param {[number, number, number]} [how.knot] what it is combed to
 */
export function headOfHair(head, f, { lift = 6, puff = 8, line: border = 'round', part = null, knot = [0, -190, -24] } = {}) {
  const high = 168 + lift
  const foot = -64
  const dome = [1, 0.985, 0.94, 0.85, 0.7, 0.5, 0.25, 0].map((t) => {
    const round = Math.sqrt(1.0004 - t ** 2.25)
    return { y: foot - (high + foot) * t, w: (f.temple + 3 + puff) * round, d: (116 + puff * 0.5) * round, z: -5 - 6 * t, n: lerp(2.5, 2.1, t) }
  })
  const low = f.chinY * 0.5
  const form = solid(head.view, [
    ...dome,
    { y: -24, w: f.cheek + 1 + puff, d: 113, z: -12, n: 2.45 },
    { y: 12, w: f.cheek - 1 + puff * 0.7, d: 104, z: -22 },
    { y: low * 0.7, w: f.cheek - 8 + puff * 0.3, d: 92, z: -32 },
    { y: low, w: f.cheek * 0.74, d: 74, z: -46 },
    { y: low + 16, w: f.cheek * 0.48, d: 52, z: -56 },
    { y: low + 20, w: f.cheek * 0.2, d: 40, z: -60 },
  ])
  const edge = [...smooth(HAIRLINES[border], 6), [1.36, -8], [1.42, -28], [1.7, -34], [3.2, -34]] // and over the ear
  const angleOf = (p) => Math.atan2(Math.abs(p.x) / (f.cheek + 4), (p.z + 14) / 112)
  const edgeAt = (angle) => along(edge, angle)
  const flow = part === null ? towards(knot) : (p) => {
    // on both sides of the parting the strands follow the hairline
    const angle = angleOf(p)
    const share = (p.y - edgeAt(Math.min(angle, 1.32))) / (high + edgeAt(Math.min(angle, 1.32)))
    return [share * 95 + (p.x < part ? 400 : 0), angle * 100]
  }
  return { form, edgeAt, angleOf, flow, high, part, at: (x, y, lifted = 2) => form.at(x, y, lifted).slice(0, 2) }
}

/** Paints it: `nape` what one sees of it behind the head, `front` what lies over forehead and temples. */
export async function dressed(head, f, look, chance, hair, { shine } = {}) {
  const { form, edgeAt, angleOf, flow, part } = hair
  const tint = combed(look.hair, flow, { shine })
  const whole = paintSolid(form, tint, WIDTH, HEIGHT)
  const silhouette = outline(whole)
  const border = (points) => line(points, 2, '#0d0909', { press: 'even', alpha: 0.85, steps: 3 })
  const front = paintSolid(
    form,
    (p) => {
      tint(p)
      const angle = angleOf(p)
      const [across] = flow(p)
      const ragged = (noise(across * 1.3 + 60, 3) - 0.5) * 6 * ease(1.4, 1.15, angle)
      const into = edgeAt(angle) - p.y + ragged
      p.a = ease(-5, 7, into) * lerp(0.5, 1, ease(0, 30, into))
      if (part !== null && p.y > -hair.high + 12) {
        const bare = ease(2.2, 0.6, Math.abs(p.x - part * ease(-110, -170, p.y)))
        for (const [i, name] of ['r', 'g', 'b'].entries()) p[name] = lerp(p[name], rgb(look.skin)[i] * 0.78, bare * 0.8)
      }
    },
    WIDTH,
    HEIGHT,
  )
  // above the ears the outline belongs to what lies in front
  const ear = head.view.project([0, -34, 0])[1]
  const down = silhouette.findIndex(([, y]) => y > ear)
  const up = silhouette.length - [...silhouette].reverse().findIndex(([, y]) => y > ear)
  const over = [...silhouette.slice(up), ...silhouette.slice(0, down)]
  return {
    nape: (await picture(whole)) + border(silhouette),
    front: (await picture(front)) + border(over) + downy(head, look, chance, hair),
  }
}

/** The short hairs at the edge, which no comb reaches. */
function downy(head, look, chance, { edgeAt, form }) {
  const out = []
  for (let i = 0; i < 130; i++) {
    const angle = chance.near(1) * 1.24
    if (Math.abs(angle + head.view.yaw) > 1.4) continue
    const y = edgeAt(Math.abs(angle))
    const on = (a, b) => head.view.project(form.point(a, b)).slice(0, 2)
    const back = Math.sign(angle) * ease(0.3, 1, Math.abs(angle)) * 0.12
    const long = chance.between(9, 20)
    const root = on(angle, y + chance.between(1, 6))
    const middle = on(angle + back * 0.4, y - long * 0.5)
    out.push(strand(root, middle, middle, on(angle + back, y - long), 1.3, mix(look.hair, '#140e0c', 0.4), 0.5))
  }
  return out.join('')
}
