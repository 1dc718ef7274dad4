// Paper: a folded sheet opens. One hears it with every window, so it has no click and no edge.
import { ease } from '../../ink/numbers.mjs'
import { seeded } from '../../ink/random.mjs'
import { band, silence } from '../hiss.mjs'
import { RATE } from '../recorded.mjs'

/** how much paper moves: it lifts, then it is drawn open */
const motion = (t) => 0.45 * ease(0, 0.03, t) * (1 - ease(0.035, 0.1, t)) + ease(0.07, 0.15, t) * (1 - ease(0.15, 0.34, t)) ** 1.5

export default function paper() {
  const chance = seeded('paper')
  const out = silence(0.36)
  const breath = band(out.length, 'paper breath', 1400, 0.5)
  for (let i = 0; i < out.length; i++) out[i] = 0.1 * breath[i] * motion(i / RATE)
  // the fibres: tiny folds, most of them faint
  for (let n = 0; n < 190; n++) {
    const t = chance.between(0.004, 0.34)
    const loud = motion(t) * chance.next() ** 2
    const pitch = chance.between(900, 3600)
    const length = chance.between(0.0015, 0.005)
    const turn = chance.next() * 6
    const from = Math.round(t * RATE)
    for (let i = 0; i < length * 3 * RATE && from + i < out.length; i++) {
      const s = i / RATE
      out[from + i] += 0.42 * loud * ease(0, 0.0008, s) * Math.exp(-s / length) * Math.sin(2 * Math.PI * pitch * s + turn)
    }
  }
  return out
}
