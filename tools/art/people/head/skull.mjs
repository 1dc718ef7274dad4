// The head as a solid: bones, flesh and skin. All features are drawn on it, so they turn with it.
import { mix, rgb } from '../../ink/colour.mjs'
import { along, clamp, ease, lerp } from '../../ink/numbers.mjs'
import { clouds, noise } from '../../ink/noise.mjs'
import { solid } from '../../form/solid.mjs'

const bump = (x, y, cx, cy, sx, sy) => {
  const a = (x - cx) / sx
  const b = (y - cy) / sy
  const e = a * a + b * b
  return e > 9 ? 0 : Math.exp(-0.5 * e)
}

/** What stands out and what lies deep in a face, in units. */
function reliefOf(f) {
  const strength = lerp(1, 0.5, f.soft)
  const noseTop = -20
  const tip = f.noseY - 11
  return (x, y) => {
    const a = Math.abs(x)
    let z = 0
    // nose: a ridge that rises to the tip, then falls back to the lip
    if (y > noseTop - 8 && y < f.noseY + 12 && a < 60) {
      const t = clamp((y - noseTop) / (tip - noseTop), 0, 1)
      const rise = y <= tip ? lerp(3, 27, t ** 1.25) + Math.sin(t * Math.PI) * 4 * f.hook : 27 * (1 - ease(tip, f.noseY + 6, y))
      z += rise * f.bridge ** lerp(1.3, 0.6, t) * Math.exp(-0.5 * (a / lerp(7.5, 12.5 * (f.noseW / 23), t)) ** 2) * ease(noseTop - 8, noseTop + 14, y)
      z += 10 * bump(a, y, f.noseW * 0.8, f.noseY - 6, 7, 7)
    }
    z -= (12 * strength + f.bone * 3 + f.old * 3) * bump(a, y, f.eyeX - 2, -8, 27, 13)
    z -= 7 * strength * bump(a, y, 25, -6, 10, 12)
    z += 8 * bump(a, y, f.eyeX, 1, 18, 10)
    z += (3 + 4 * f.bone) * (1 - 0.7 * f.soft) * bump(a, y, 46, f.browY - 2, 30, 9)
    z += (6 + 4 * f.bone) * bump(a, y, 76, 36, 24, 17)
    z += (f.flesh > 0 ? f.flesh * 11 : f.flesh * 15) * bump(a, y, 66, f.mouthY - 22, 26, 28)
    z -= (f.old * 7 + Math.max(0, -f.flesh) * 5) * bump(a, y, 98, -42, 15, 24)
    z += f.old * 4 * bump(a, y, f.eyeX, 19, 18, 5) - f.old * 4 * bump(a, y, f.eyeX - 4, 28, 20, 5)
    z += 8 * bump(x, y, 0, f.mouthY - 4, 34, 20) - 3 * bump(x, y, 0, f.mouthY - 17, 4, 8)
    z += 3.4 * f.lips * (bump(x, y, 0, f.mouthY - 5, 20, 4) + bump(x, y, 0, f.mouthY + 7, 16, 5)) - 4 * bump(a, y, f.mouthW + 3, f.mouthY, 6, 6)
    z -= 7 * strength * bump(x, y, 0, f.mouthY + 21, 22, 7)
    z += 9 * bump(x, y, 0, f.chinY - 22, f.chinWidth * 0.7, 14)
    z += 5 * bump(x, y, 0, -78, 60, 30)
    return z
  }
}

export function skull(view, f) {
  const c = f.chinY
  const full = 1 + 0.05 * f.flesh
  const round = 1 + (0.75 * f.chinWidth) / f.jaw // from the jaw to the chin: 1 would be a straight line
  const rings = [
    { y: -158, w: 30, d: 40, z: -10 },
    { y: -150, w: 62, d: 76, z: -6 },
    { y: -125, w: f.temple * 0.9, d: 104 },
    { y: -88, w: f.temple * 1.0, d: 116 },
    { y: -45, w: f.temple * 1.03, d: 117 },
    { y: 0, w: f.cheek * 0.985, d: 110, n: 2.3 },
    { y: 34, w: f.cheek, d: 110, n: 2.25 },
    { y: 72 * f.long, w: lerp(f.cheek, f.jaw, 0.5) * full, d: 111, n: 2.2 },
    { y: c * 0.6, w: f.jaw * full * 0.985, d: 111, n: 2.15 },
    ...[0.4, 0.65, 0.83, 0.945, 0.995].map((t) => ({ y: c * (0.6 + 0.4 * t), w: f.jaw * full * 0.985 * (1 - t ** round) ** (1 / round) + 2, d: lerp(111, 82, t ** 4), n: 2.1 })),
  ]
  return solid(view, rings, { relief: reliefOf(f), step: 1.7, from: -2.1, to: 2.1 })
}

/** How high the hair begins, seen from the front (angle 0) to the ear (1.5): the sideburn reaches down to 14. */
const HAIRLINE = [[0, -104], [0.55, -103], [0.85, -88], [1.02, -56], [1.15, -40], [1.28, -6], [1.42, 12], [3, 16]]

/** Colours the skin, point by point. */
export function skinOf(f, { skin, shade, hair, hairless, ruddy = 0.2, stubble = 0, hatY = -300 }) {
  const base = rgb(skin)
  const dark = rgb(shade)
  const red = rgb('#c0573d')
  const grey = rgb('#5b5b58')
  const locks = rgb(hair)
  const gloss = rgb(mix(hair, '#efe6d6', 0.3))
  const depth = lerp(1.9, 1.15, f.soft)
  return (p) => {
    const a = Math.abs(p.x)
    const warm =
      ruddy * (0.9 * bump(a, p.y, 64, 44, 27, 22) + 0.7 * bump(p.x, p.y, 0, f.noseY - 12, 19, 14) + 0.45 * bump(a, p.y, f.eyeX, -12, 26, 8) + 0.3 * bump(p.x, p.y, 0, f.chinY - 18, 26, 14))
    const beard = stubble * (bump(p.x, p.y, 0, f.chinY - 20, 62, 34) + 0.6 * bump(p.x, p.y, 0, f.mouthY - 14, 34, 9))
    const blotch = (clouds(p.x / 34 + 9, p.y / 34, 3) - 0.5) * 0.1 * (1 + f.old)
    const lost = 0.93 - p.light
    const shadow = clamp(lost > 0 ? 1 - Math.exp(-lost * depth) : 0, 0, 0.85) * lerp(1, 0.72, f.soft)
    const rim = ease(0.55, 0.1, p.face) * 0.22
    const under = 0.42 * ease(hatY + 26, hatY - 4, p.y) // the hat's shadow
    const bright = Math.max(0, p.light - 0.95) * 4
    const k = clamp(shadow + rim + under + blotch, 0, 0.9)
    for (const [i, name] of ['r', 'g', 'b'].entries()) {
      let v = base[i]
      v = lerp(v, red[i], clamp(warm, 0, 0.6))
      v = lerp(v, grey[i], clamp(beard, 0, 0.5))
      v = lerp(v, dark[i], k)
      p[name] = lerp(v, [255, 242, 218][i], clamp(bright, 0, 0.35))
    }
    if (hairless) return
    const angle = Math.atan2(a / f.cheek, Math.max(-1, p.z / 112))
    const strand = noise(p.x * 0.5 + p.z * 0.35, p.y / 26)
    const cover = ease(7, -7, p.y - along(HAIRLINE, angle) + (strand - 0.5) * 16)
    if (cover > 0) {
      const shine = clamp((p.light - 0.55) * 1.2, 0, 1) * strand
      for (const [i, name] of ['r', 'g', 'b'].entries()) p[name] = lerp(p[name], lerp(locks[i], gloss[i], shine), cover * 0.9)
    }
  }
}
