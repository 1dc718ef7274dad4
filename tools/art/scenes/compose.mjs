// Sky and mountains behind, the place and its people before them, smoke and light in the air, old silk over all.
import { onSilk } from '../ink/paper.mjs'
import { Airs } from './light/airs.mjs'

/**
 * @param {import('./light/world.mjs').World} world
 * @param {import('./wash.mjs').Wash} backdrop
 * @param {(airs: Airs) => void} [breathe] what is in the air
 */
export function compose(world, backdrop, breathe, { edge = 0.2, seed = 1 } = {}) {
  const picture = world.paint(backdrop)
  breathe?.(new Airs(picture, world.view))
  return onSilk(picture, { wobble: 0.8, grain: 0.035, weave: 0.005, edge, seed })
}
