// Thunder, far away: it comes over the roofs, rolls three times and is gone.
import { ease } from '../../ink/numbers.mjs'
import { seeded } from '../../ink/random.mjs'
import { band, silence } from '../hiss.mjs'
import { RATE } from '../recorded.mjs'

/** when each roll begins, how long it swells and sinks, how strong it is */
const ROLLS = [
  [0, 0.14, 0.5, 1],
  [0.55, 0.25, 0.55, 0.75],
  [1.25, 0.35, 0.8, 0.5],
]

export default function thunder() {
  const out = silence(3.6)
  const chance = seeded('thunder')
  // deep for the room, the middle for a phone, which has no deep
  const layers = [
    [band(out.length, 'thunder 1', 75, 0.8), 1],
    [band(out.length, 'thunder 2', 190, 0.7), 0.9],
    [band(out.length, 'thunder 3', 460, 0.6), 0.4],
  ]
  let rough = 0
  let aim = 0
  for (let i = 0; i < out.length; i++) {
    const t = i / RATE
    if (i % 2200 === 0) aim = chance.next()
    rough += (aim - rough) / 900
    const roll = ROLLS.reduce((sum, [at, swells, sinks, strength]) => sum + (t > at ? strength * ease(at, at + swells, t) * Math.exp(-Math.max(0, t - at - swells) / sinks) : 0), 0)
    const far = Math.exp(-t / 1.1) // the high goes first
    const sound = layers[0][0][i] * layers[0][1] + layers[1][0][i] * layers[1][1] + layers[2][0][i] * layers[2][1] * far
    out[i] = sound * roll * (0.45 + 0.55 * rough) * (1 - ease(2.6, 3.58, t))
  }
  return out
}
