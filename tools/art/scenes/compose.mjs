// Wash below, drawing above, paper over all.
import { onSilk } from '../ink/paper.mjs'
import { picture, render } from '../ink/pixels.mjs'

/** @param {import('./wash.mjs').Wash} wash @param {string[]} drawing from far to near */
export async function compose(wash, drawing, { edge = 0.2, seed = 1 } = {}) {
  const ground = await picture(wash)
  return onSilk(render(ground + drawing.join(''), wash.width, wash.height), { wobble: 0.8, grain: 0.05, weave: 0.01, edge, seed })
}
