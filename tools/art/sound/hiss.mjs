// What no instrument plays is made of two things: noise of one colour, and the knock of something hard.
import { seeded } from '../ink/random.mjs'
import { RATE } from './recorded.mjs'

export const silence = (seconds) => new Float32Array(Math.round(seconds * RATE))

/** Noise around one pitch; `width` 0.3 is narrow, 1 is wide. Its power is 1. */
export function band(samples, word, hertz, width) {
  const { next } = seeded(word)
  const f = 2 * Math.sin((Math.PI * hertz) / RATE)
  let [low, middle] = [0, 0]
  const out = new Float32Array(samples)
  const settle = 4000
  for (let i = -settle; i < samples; i++) {
    const high = next() * 2 - 1 - low - width * 2 * middle
    middle += f * high
    low += f * middle
    if (i >= 0) out[i] = middle
  }
  const power = Math.sqrt(out.reduce((sum, value) => sum + value * value, 0) / samples)
  return out.map((value) => value / power)
}

/** Adds a blow: its tones, [hertz, seconds until a third is left, strength], sink a little in pitch as they fade. */
export function knock(out, at, tones) {
  const from = Math.round(at * RATE)
  for (const [hertz, fades, strength] of tones) {
    let turn = 0
    for (let i = 0; from + i < out.length && i < fades * 9 * RATE; i++) {
      const t = i / RATE
      turn += (2 * Math.PI * hertz * (1 + 0.12 * Math.exp(-t / 0.01))) / RATE
      out[from + i] += strength * Math.min(1, t / 0.0012) * Math.exp(-t / fades) * Math.sin(turn)
    }
  }
}
