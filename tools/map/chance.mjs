// Chance and noise that come out the same in every run.
import { createNoise2D } from 'simplex-noise'

export function dice(seed) {
  let state = seed >>> 0
  return () => {
    state = (Math.imul(state, 1664525) + 1013904223) >>> 0
    return state / 2 ** 32
  }
}
export const noiseFrom = (seed) => createNoise2D(dice(seed))
