// The rod: two blows on cloth, the second after a breath. No cry, no whip.
import { ease } from '../../ink/numbers.mjs'
import { band, knock, silence } from '../hiss.mjs'
import { RATE } from '../recorded.mjs'

export default function rod() {
  const out = silence(1.2)
  const cloth = band(out.length, 'rod', 750, 0.6)
  for (const [at, strength] of [
    [0.07, 1],
    [0.74, 0.86],
  ]) {
    knock(out, at, [
      [98, 0.06, 0.4 * strength],
      [187, 0.05, 0.6 * strength],
      [352, 0.034, 0.55 * strength],
      [610, 0.014, 0.3 * strength],
    ])
    for (let i = 0; i < out.length; i++) {
      const t = i / RATE - at
      const swung = 0.03 * ease(-0.07, -0.01, t) * (1 - ease(-0.01, 0.005, t)) // the air before it
      if (t > -0.07) out[i] += cloth[i] * strength * (swung + (t > 0 ? 0.55 * ease(0, 0.003, t) * Math.exp(-t / 0.03) : 0))
    }
  }
  return out
}
