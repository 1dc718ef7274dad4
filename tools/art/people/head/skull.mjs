// The head as a solid: bones, flesh, folds. All features are drawn on it, so they turn with it.
import { solid } from '../../form/solid.mjs'
import { smooth } from '../../ink/brush.mjs'
import { along, clamp, ease, lerp } from '../../ink/numbers.mjs'

export const bump = (x, y, cx, cy, sx, sy) => {
  const a = (x - cx) / sx
  const b = (y - cy) / sy
  const e = a * a + b * b
  return e > 9 ? 0 : Math.exp(-0.5 * e)
}

/** The fold from the nostril past the corner of the mouth: how far from the middle it runs at height y. */
export const foldAt = (f, y) => {
  const t = clamp((y - f.noseY + 10) / (f.mouthY + 12 - f.noseY + 10))
  return lerp(f.noseW * 1.08, f.mouthW + 15, Math.sin((t * Math.PI) / 2))
}

/** What stands out and what lies deep in a face, in units. */
function reliefOf(f) {
  const strength = lerp(1, 0.5, f.soft)
  const noseTop = -20
  const tip = f.noseY - 11
  const full = Math.max(0, f.flesh)
  const gaunt = Math.max(0, -f.flesh)
  const fold = (0.8 + f.old * 5 + full * 2 + Math.max(0, f.smile) * 3.5) * (1 - f.soft * 0.85)
  return (x, y) => {
    const a = Math.abs(x)
    let z = 0
    // nose: a ridge that rises to the tip, then falls back to the lip
    if (y > noseTop - 8 && y < f.noseY + 12 && a < 60) {
      const t = clamp((y - noseTop) / (tip - noseTop), 0, 1)
      const rise = y <= tip ? lerp(3, 28, t ** 1.25) + Math.sin(t * Math.PI) * 9 * f.hook : 28 * (1 - ease(tip, f.noseY + 6, y))
      const thick = lerp(7.5, 12 * (f.noseW / 23) ** 0.8 + Math.max(0, f.tip) * 2.5, t ** 1.4)
      z += rise * f.bridge ** lerp(1.3, 0.6, t) * Math.exp(-0.5 * (a / thick) ** 2) * ease(noseTop - 8, noseTop + 14, y)
      z += 10 * bump(a, y, f.noseW * 0.8, f.noseY - 7, 6.5, 7.5)
      if (f.tip > 0) z += 6 * f.tip * bump(a, y, 0, tip, 13, 11)
    }
    // sockets, eyeballs, brow
    z -= (11 * strength + f.bone * 2 + f.deep * 6 + f.old * 3) * bump(a, y, f.eyeX - 2, -9, 27, 13)
    z -= (5 * strength + f.deep * 3) * bump(a, y, 26, -5, 10, 11)
    z += (8 - f.deep * 2) * bump(a, y, f.eyeX, 1, 18, 10)
    z += (3 + 4 * f.bone + Math.max(0, f.deep) * 4) * (1 - 0.7 * f.soft) * bump(a, y, 44, f.browY - 1, 32, 8)
    if (f.bags > 0.1) z += f.bags * (5 * bump(a, y, f.eyeX, 17, 17, 5) - 5 * bump(a, y, f.eyeX - 3, 27, 19, 5))
    // cheeks: bone above, flesh or a hollow below; a smile lifts them, the years let them down
    z += (6 + 4 * f.bone + full * 3) * bump(a, y, 77, 34, 24, 16)
    z += Math.max(0, f.smile) * 7 * bump(a, y, 60, 44, 20, 15)
    z += (full * 12 - gaunt * 15) * bump(a, y, 68, f.mouthY - 24, 24, 29)
    z += f.sag * 9 * bump(a, y, 62, f.mouthY + 20, 17, 20)
    z -= (f.old * 6 + gaunt * 6) * bump(a, y, 98, -42, 15, 24)
    if (y > f.noseY - 16 && y < f.mouthY + 30) {
      const beyond = a - foldAt(f, y)
      const depth = fold * ease(f.noseY - 16, f.noseY + 4, y) * ease(f.mouthY + 30, f.mouthY, y)
      z += depth * (beyond > 0 ? 1 - Math.exp(-beyond / 4) : 0) * Math.exp(-0.5 * (beyond / 24) ** 2) - depth * 0.5 * bump(beyond, 0, 0, 0, 4, 1)
    }
    // mouth and chin
    z += 8 * bump(x, y, 0, f.mouthY - 4, 34, 20) - 3 * bump(x, y, 0, f.mouthY - 17, 4, 8)
    z += 3.4 * f.lips * (bump(x, y, 0, f.mouthY - 5, 20, 4) + bump(x, y, 0, f.mouthY + 7, 16, 5)) - 4 * bump(a, y, f.mouthW + 3, f.mouthY, 6, 6)
    z -= 8 * strength * bump(x, y, 0, f.mouthY + 21, 24, 7)
    z += 10 * bump(x, y, 0, f.chinY - 24, f.chinWidth * 0.75, 14)
    z += (4 + f.bone * 2) * bump(x, y, 0, -82, 62, 26)
    return z
  }
}

/** Half the face's width at every height: what one knows a man by from afar. */
function outlineOf(f) {
  const c = f.chinY
  const full = clamp(f.flesh, 0, 1.3)
  const gaunt = clamp(-f.flesh, 0, 1.5)
  const jowl = full * 5 + f.sag * 6
  const corners = [
    [24, -160],
    [64, -150],
    [f.temple * 0.9, -124],
    [f.temple, -88],
    [f.temple * 0.995, -48],
    [lerp(f.temple, f.cheek, 0.62) - gaunt * 1.5, -12],
    [f.cheek, 26],
    [lerp(f.cheek, f.jaw, 0.42) + full * 4 - gaunt * 6, c * 0.44],
    [f.jaw + full * 3 - gaunt * 2, c * 0.635],
    [lerp(f.jaw, f.chinWidth, 0.3) + jowl, c * 0.79],
    [lerp(f.jaw, f.chinWidth, 0.7) + jowl * 0.8, c * 0.9],
    [f.chinWidth * 0.82 + jowl * 0.7 + 2, c * 0.962],
    [f.chinWidth * 0.44 + jowl * 0.5 + 4, c * 0.992],
    [0, c + 1],
  ]
  const curve = smooth(corners, 10).map(([w, y]) => [y, Math.max(2, w)])
  return (y) => along(curve, y)
}

export function skull(view, f) {
  const c = f.chinY
  const width = outlineOf(f)
  const heights = [-160, -157, -150, -138, -124, -106, -88, -68, -48, -30, -12, 6, 26, 44, ...[0.36, 0.44, 0.52, 0.6, 0.68, 0.76, 0.83, 0.89, 0.935, 0.965, 0.985, 0.996].map((t) => c * t), c + 1]
  const rings = heights.map((y) => {
    // below the cheekbones a head has no back: the jaw runs forward to the chin
    const jaw = ease(20, c, y)
    const crown = clamp((-88 - y) / 72)
    const front = 112 - 10 * jaw ** 2 - 70 * crown ** 2.6
    const behind = lerp(-112 + 70 * crown ** 2.6, 30, jaw)
    return { y, w: width(y), d: (front - behind) / 2, z: (front + behind) / 2, n: lerp(2.35, 2.05, jaw) }
  })
  const form = solid(view, rings, { relief: reliefOf(f), step: 1.7, from: -2.1, to: 2.1 })
  // The far edge of a turned face is no egg: it sinks at the eye, stands out at the cheekbone, sinks again above the jaw.
  const gaunt = Math.max(0, -f.flesh)
  const edge = (y) => (-0.05 * bump(y, 0, -10, 0, 15, 1) + (0.018 + 0.012 * f.bone) * bump(y, 0, 32, 0, 17, 1) - (0.02 + 0.03 * gaunt) * bump(y, 0, c * 0.5, 0, 20, 1)) * lerp(1, 0.5, f.soft)
  const point = (angle, y) => {
    const [x, ...rest] = form.point(angle, y)
    return [x * (1 + edge(y) * bump(Math.abs(angle), 0, 1.15, 0, 0.26, 1)), ...rest]
  }
  return { ...form, point }
}

/** The head as a hat finds it: high foreheads carry theirs higher. */
export const underHat = (head, f) => ({ ...head, view: { ...head.view, project: ([x, y, z]) => head.view.project([x, y - f.forehead, z]) } })
