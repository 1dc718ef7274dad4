// Colours are written '#rrggbb' and reckoned as [r, g, b].
import { clamp, lerp } from './numbers.mjs'

const known = new Map()
export function rgb(colour) {
  if (!known.has(colour)) known.set(colour, [1, 3, 5].map((i) => Number.parseInt(colour.slice(i, i + 2), 16)))
  return known.get(colour)
}
const hex = (c) => `#${c.map((v) => Math.round(clamp(v, 0, 255)).toString(16).padStart(2, '0')).join('')}`

export const mix = (one, other, share) => {
  const b = rgb(other)
  return hex(rgb(one).map((v, i) => lerp(v, b[i], share)))
}
export const darker = (colour, share) => mix(colour, '#140c0c', share)
export const lighter = (colour, share) => mix(colour, '#fff0cf', share)

/** The pigments all pictures share. */
export const INK = '#211a18'
export const GOLD = '#c39a4a'
export const CINNABAR = '#b23a2a'
