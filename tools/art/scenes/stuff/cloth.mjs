// What people are made of. The same colour is always the same material.
import { darker, lighter, rgb } from '../../ink/colour.mjs'
import { noise } from '../../ink/noise.mjs'
import { clamp, ease } from '../../ink/numbers.mjs'

const known = new Map()
/** `name` holds all that `make` depends on: one process paints many pictures, and the first to ask decides for them all. */
export function once(name, make) {
  if (!known.has(name)) known.set(name, make())
  return known.get(name)
}
export function blend(colour, other, share) {
  for (let k = 0; k < 3; k++) colour[k] += (other[k] - colour[k]) * share
}

export const plain = (colour, more = {}) => once(`plain ${colour} ${JSON.stringify(more)}`, () => ({ colour, ...more }))

/** Dyed cloth: paler where it is worn. `badge`: the square on an official's breast, and its fellow on his back. */
export const cloth = (colour, { badge = false } = {}) =>
  once(`cloth ${colour} ${badge}`, () => {
    const [worn, deep, blue, gold] = [lighter(colour, 0.3), darker(colour, 0.4), '#24415f', '#d3a650'].map(rgb)
    const pure = rgb(colour)
    return {
      colour,
      soft: 0.12,
      /** for borders and patches: this cloth instead of what is there */
      cover: (spot) => blend(spot.colour, pure, 1),
      paint(spot) {
        const patch = noise(spot.x * 9 + 3, spot.y * 7 + spot.z * 5)
        blend(spot.colour, patch > 0.5 ? worn : deep, Math.abs(patch - 0.5) * 0.3)
        if (!badge) return
        const front = Math.min(Math.abs(spot.u), Math.abs(1 - spot.u), Math.abs(spot.u - 0.5))
        if (front < 0.1 && spot.v > 0.2 && spot.v < 0.42) blend(spot.colour, front > 0.082 || spot.v < 0.225 || spot.v > 0.395 ? gold : blue, 0.9)
      },
    }
  })

/** A face of a few points: brows, eyes, a little colour in the cheeks. u runs round the head, v up from its middle. */
export const face = (skin) =>
  once(`face ${skin}`, () => {
    const [dark, warm] = ['#3a231a', '#b9694c'].map(rgb)
    return {
      colour: skin,
      ink: 0.7,
      paint(spot) {
        const round = spot.u / 0.054
        const angle = Math.abs(round > Math.PI ? round - 2 * Math.PI : round)
        const eye = ease(0.34, 0.12, Math.abs(angle - 0.46)) * ease(0.015, 0.004, Math.abs(spot.v - 0.006))
        const cheek = ease(0.5, 0.1, Math.abs(angle - 0.6)) * ease(0.03, 0.006, Math.abs(spot.v + 0.02))
        blend(spot.colour, warm, cheek * 0.35)
        blend(spot.colour, dark, clamp(eye) * 0.85)
      },
    }
  })
