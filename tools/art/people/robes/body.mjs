// Shoulders and chest as a solid. Cloth, pattern, badge and collar are laid on it, so they bend and turn with it.
import { solid, stance } from '../../form/solid.mjs'
import { line, wash } from '../../ink/brush.mjs'
import { darker, INK, rgb } from '../../ink/colour.mjs'
import { clamp, ease, lerp } from '../../ink/numbers.mjs'
import { noise } from '../../ink/noise.mjs'
import { seeded } from '../../ink/random.mjs'
import { PATTERNS } from '../cloth/patterns.mjs'
import { weave } from '../cloth/weave.mjs'

/**
 * 0,0 is the pit of the neck; the picture's lower edge lies some 230 units below it.
 * @param {object} how
 * @param {number} how.shoulders 0.85 narrow, 1, 1.12 broad
 * @param {number} how.slope 0 held high, 1 hanging
 * @param {number} how.fold seed of the folds
 */
export function torso({ x, y, yaw, roll = 0, shoulders = 1, slope = 0.5, belly = 0, neck = 62, fold = 1 }) {
  const view = stance({ x, y, yaw, pitch: 0.1, roll })
  const s = shoulders
  const drop = lerp(-10, 16, slope)
  const rings = [
    { y: -34, w: neck + 4, d: neck, z: -22, n: 2 },
    { y: -14, w: neck + 22, d: neck + 14, z: -16, n: 2 },
    { y: 8 + drop * 0.5, w: 128 * s, d: 88, z: -8, n: 2.1 },
    { y: 30 + drop, w: 180 * s, d: 102, z: -4, n: 2.3 },
    { y: 62 + drop * 1.3, w: 222 * s, d: 116, n: 2.6 },
    { y: 110 + drop, w: 246 * s, d: 126 + belly * 10, n: 2.8 },
    { y: 180, w: 262 * s, d: 132 + belly * 22, n: 2.8 },
    { y: 330, w: 278 * s, d: 140 + belly * 30, n: 2.8 },
  ]
  const relief = (px, py) => {
    const a = Math.abs(px)
    const arm = lerp(150, 168, clamp(py / 240)) * s
    const crease = -20 * Math.exp(-0.5 * ((a - arm) / 11) ** 2) * ease(54, 130, py)
    const hang = (noise(px / 24 + fold * 7, py / 170 + fold) - 0.5) * 17 * ease(30, 120, py) * ease(70, 150, a)
    const pull = (noise((px * 0.75 + py * 0.75 * Math.sign(px)) / 26 + fold, fold * 3) - 0.5) * 8 * ease(10, 60, py) * ease(220, 120, py)
    return crease + hang + pull
  }
  return solid(view, rings, { relief, step: 2.6, from: -2, to: 2 })
}

/**
 * How cloth takes the light.
 * @param {object} silk
 * @param {string} silk.colour
 * @param {string} [silk.pattern] name in PATTERNS
 * @param {string} [silk.thread] the pattern's colour
 * @param {{sample: Function, x: number, y: number, size: number}[]} [silk.laid] badges and roundels, by their upper left corner
 */
export function cloth({ colour, pattern, thread = '#ffe3a6', strength = 0.2, laid = [], gloss = 1 }) {
  const base = rgb(colour)
  const dark = base.map((v, i) => v * 0.34 + [10, 6, 8][i])
  const light = base.map((v) => lerp(v, 255, 0.34))
  const tile = pattern && PATTERNS[pattern](thread)
  const woven = tile && weave(tile.svg, tile.width, tile.height)
  return (p) => {
    let [r, g, b] = base
    const over = (c, share) => {
      r = lerp(r, c[0], share)
      g = lerp(g, c[1], share)
      b = lerp(b, c[2], share)
    }
    if (woven) {
      const c = woven(p.x, p.y * 1.05)
      over(c, c[3] * strength)
    }
    for (const { sample, x, y, size } of laid) {
      const c = sample(((p.x - x) / size) * 200, ((p.y - y) / size) * 200)
      over(c, c[3])
    }
    const lost = 0.9 - p.light
    const shadow = clamp(lost > 0 ? 1 - Math.exp(-lost * 1.7) : 0, 0, 0.85) + ease(0.5, 0.05, p.face) * 0.2
    const shine = clamp((p.light - 0.9) * 2.6, 0, 0.3) * gloss
    p.r = lerp(lerp(r, dark[0], shadow), light[0], shine)
    p.g = lerp(lerp(g, dark[1], shadow), light[1], shine)
    p.b = lerp(lerp(b, dark[2], shadow), light[2], shine)
  }
}

/** The few ink lines of a robe, set down hard and let go. */
export function folds(body, id, colour) {
  const chance = seeded(`folds ${id}`)
  const out = []
  for (const side of [-1, 1]) {
    const lines = [
      [[148, 62], [152, 110], [160, 180], [158, 300]],
      [[186, 92], [200, 150], [198, 260]],
      [[112, 70], [122, 108], [124, 150]],
      [[222, 120], [232, 180], [226, 280]],
    ]
    for (const [i, points] of lines.entries()) {
      if (i > 1 && chance.chance(0.35)) continue
      const drift = chance.near(9)
      const p = points.map(([x, y]) => body.at(side * Math.min((x + drift + chance.near(4)) * (body.width(180) / 262), body.width(y) * 0.93), y + chance.near(9)).slice(0, 2))
      out.push(wash(4, line(p.map(([x, y]) => [x + 4, y]), 12, darker(colour, 0.7), { alpha: 0.3 })), line(p, i ? 2.2 : 2.8, INK, { press: 'nail', alpha: i ? 0.55 : 0.7 }))
    }
  }
  return out.join('')
}
