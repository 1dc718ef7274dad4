// The colour of skin, point by point: light, the blood under it, what the razor leaves, and the hair at the temples.
import { mix, rgb } from '../../ink/colour.mjs'
import { clouds } from '../../ink/noise.mjs'
import { clamp, ease, lerp } from '../../ink/numbers.mjs'
import { combedHair } from './hair.mjs'
import { bump } from './skull.mjs'

export const SKIN = {
  fair: '#f0dabd',
  pale: '#e9d7ba',
  light: '#e9cba6',
  sallow: '#e1c79b',
  plain: '#e2bd94',
  ruddy: '#e3b494',
  tan: '#d9b189',
  red: '#d3a07e',
  dark: '#cba37b',
  brown: '#c1966e',
}

/** Old painters deepened what lies deep with one more glaze of ochre, whatever the light. */
const recess = (f, x, a, y) =>
  0.2 * bump(a, y, 25, -6, 9, 11) +
  (0.16 + 0.14 * Math.max(0, f.deep)) * bump(a, y, f.eyeX, -14, 25, 7) +
  0.2 * bump(a, y, f.noseW * 1.25, f.noseY - 4, 6, 10) +
  0.22 * bump(x, y, 0, f.noseY + 9, f.noseW * 0.8, 5) +
  0.2 * bump(x, y, 0, f.mouthY + 19, 22, 6) +
  0.17 * Math.max(0, -f.flesh) * bump(a, y, 74, f.mouthY - 24, 15, 30)

/** Colours the skin, point by point. */
export function skinOf(f, { skin, shade, hair, wears, ruddy = 0.2, stubble = 0, hatY = -300 }) {
  // Colours are read and the hair is prepared once here; the function returned runs for point
  // after point.
  const base = rgb(skin)
  const dark = rgb(shade)
  const red = rgb('#c0573d')
  const razor = rgb(mix(skin, '#3c454a', 0.55))
  const depth = lerp(2, 1.15, f.soft)
  const combed = wears === 'shaven' || wears === 'dressed' ? null : combedHair(f, hair)
  return (p) => {
    const a = Math.abs(p.x)
    const warm =
      ruddy * (0.9 * bump(a, p.y, 64, 44, 27, 22) + 0.7 * bump(p.x, p.y, 0, f.noseY - 12, 19, 14) + 0.45 * bump(a, p.y, f.eyeX, -12, 26, 8) + 0.3 * bump(p.x, p.y, 0, f.chinY - 18, 26, 14))
    const beard = stubble * (bump(p.x, p.y, 0, f.chinY - 20, 62, 34) + 0.45 * bump(p.x, p.y, 0, f.mouthY - 15, 30, 6))
    const blotch = (clouds(p.x / 34 + 9, p.y / 34, 3) - 0.5) * 0.1 * (1 + f.old)
    const lost = 0.93 - p.light
    // Light of 0.93 or more leaves no shadow; below that it deepens quickly, then levels off. With
    // `f.soft` 0 a light of 0.43 gives 1 - 1/e, about 0.63; softer skin takes both a lower `depth`
    // and a smaller share.
    const shadow = clamp(lost > 0 ? 1 - Math.exp(-lost * depth) : 0, 0, 0.85) * lerp(1, 0.72, f.soft)
    const rim = ease(0.55, 0.1, p.face) * 0.22
    const under = 0.42 * ease(hatY + 26, hatY - 4, p.y) // the hat's shadow
    const bright = Math.max(0, p.light - 0.95) * 3.2
    // Held at 0.9 so that a little of the skin's own colour comes through the deepest shade.
    const k = clamp(shadow + rim + under + blotch + recess(f, p.x, a, p.y) * lerp(1, 0.3, f.soft), 0, 0.9)
    // The order counts: blood and razor first, then shade over them, so that a red cheek darkens
    // with the rest, and the highlight last.
    for (const [i, name] of ['r', 'g', 'b'].entries()) {
      let v = base[i]
      v = lerp(v, red[i], clamp(warm, 0, 0.6))
      v = lerp(v, razor[i], clamp(beard * 1.5, 0, 0.6))
      v = lerp(v, dark[i], k)
      p[name] = lerp(v, [255, 242, 218][i], clamp(bright, 0, 0.28))
    }
    // Comes last, because the hair is mixed into the r, g and b already set on `p`.
    combed?.(p)
  }
}
