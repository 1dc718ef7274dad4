// What dyed cloth looks like in the light, and what two hundred years have done to it.
import { mix, rgb } from '../../ink/colour.mjs'
import { clouds, noise } from '../../ink/noise.mjs'
import { clamp, ease, lerp } from '../../ink/numbers.mjs'
import { seeded } from '../../ink/random.mjs'
import { PATTERNS } from './patterns.mjs'
import { weave } from './weave.mjs'

/** No two bolts come out of the vat alike: a little warmer or cooler, deeper or faded. */
export function dyed(colour, id) {
  const chance = seeded(`vat ${id}`)
  const warm = mix(colour, chance.chance(0.5) ? '#b5562a' : '#5c2f4a', chance.next() * 0.14)
  return chance.chance(0.5) ? mix(warm, '#d8b98a', chance.next() * 0.1) : mix(warm, '#1c1214', chance.next() * 0.16)
}

/** The brush that outlines cloth: its own colour, nearly black. */
export const edgeOf = (colour) => mix(colour, '#150d0d', 0.82)

/**
 * @param {object} silk
 * @param {string} silk.colour
 * @param {string} [silk.pattern] name in PATTERNS
 * @param {string} [silk.thread] the pattern's colour
 * @param {number} [silk.strength] 0.15 damask, woven tone in tone; 0.8 brocade
 * @param {number} [silk.gloss] 0 cotton and hemp, 1 silk
 * @param {{sample: Function, x: number, y: number, scale: number}[]} [silk.laid] badges and roundels, by their upper left corner
 */
export function cloth({ colour, pattern, thread = '#ffe3a6', strength = 0.22, laid = [], gloss = 1, size = 1 }) {
  const base = rgb(colour)
  const dark = rgb(mix(colour, '#120a10', 0.7))
  const light = rgb(mix(colour, '#ffe9c8', lerp(0.2, 0.42, gloss)))
  const faded = rgb(mix(colour, '#c9a678', 0.35))
  const tile = pattern && PATTERNS[pattern]
  const woven = tile && weave(tile(thread).svg, tile(thread).width, tile(thread).height)
  return (p) => {
    let [r, g, b] = base
    const over = (c, share) => {
      r = lerp(r, c[0], share)
      g = lerp(g, c[1], share)
      b = lerp(b, c[2], share)
    }
    over(faded, clamp((clouds(p.x / 70 + 3, p.y / 90 + 8, 3) - 0.46) * 0.9, 0, 0.4))
    if (woven) {
      const c = woven(p.x / size, (p.y * 1.05) / size)
      // damask shows where the light slides over it
      over(c, c[3] * strength * lerp(0.55, 1.35, ease(0.35, 1, p.light)))
    }
    for (const { sample, x, y, scale } of laid) {
      const c = sample((p.x - x) / scale, (p.y - y) / scale)
      over(c, c[3])
    }
    const lost = 0.9 - p.light
    const shadow = clamp((lost > 0 ? 1 - Math.exp(-lost * 1.75) : 0) + ease(0.5, 0.05, p.face) * 0.2, 0, 0.86)
    const sheen = noise(p.x / 5, p.y / 46) * 0.5 + 0.6 // threads run down the cloth
    const shine = clamp((p.light - 0.88) * 2.8, 0, 0.34) * gloss * sheen
    p.r = lerp(lerp(r, dark[0], shadow), light[0], shine)
    p.g = lerp(lerp(g, dark[1], shadow), light[1], shine)
    p.b = lerp(lerp(b, dark[2], shadow), light[2], shine)
  }
}
