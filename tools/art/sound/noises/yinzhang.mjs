// The seal: stone comes down on paper over wood, rests, and lifts again.
import { ease } from '../../ink/numbers.mjs'
import { band, knock, silence } from '../hiss.mjs'
import { RATE } from '../recorded.mjs'

export default function seal() {
  const out = silence(0.3)
  knock(out, 0.004, [
    // hertz, seconds until it is a third, strength
    [124, 0.04, 0.4],
    [243, 0.036, 0.6],
    [418, 0.028, 0.6],
    [690, 0.016, 0.34],
    [1130, 0.007, 0.14],
  ])
  const paper = band(out.length, 'seal', 1100, 0.7)
  for (let i = 0; i < out.length; i++) {
    const t = i / RATE
    const pressed = ease(0, 0.004, t) * Math.exp(-t / 0.016)
    const lifted = ease(0.15, 0.17, t) * (1 - ease(0.17, 0.24, t))
    out[i] += paper[i] * (0.35 * pressed + 0.035 * lifted)
  }
  return out
}
