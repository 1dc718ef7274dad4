// Light is reckoned as it adds up in nature: the square of what a screen shows. 1 shows a pigment as it is.
import { rgb } from '../../ink/colour.mjs'

export const light = (colour, strength = 1) => rgb(colour).map((v) => (v / 255) ** 2 * strength)

/** Bright light bleaches softly instead of being cut off. */
export const shown = (v) => 255 * Math.sqrt(v < 0.6 ? Math.max(0, v) : 0.6 + 0.4 * (1 - Math.exp(-(v - 0.6) / 0.4)))
