// Strings, bells, drums and reeds: every note is struck or held by itself.
import { clamp, ease } from '../ink/numbers.mjs'
import { seeded } from '../ink/random.mjs'
import { decibels } from './loudness.mjs'
import { RATE, recorded } from './recorded.mjs'

/** seconds in which a string or bell falls silent when the hand stops it */
const DAMPING = 0.3

export function strike(instrument, notes, name, lay) {
  const hand = seeded(name)
  notes.forEach((note, i) => {
    const later = notes.slice(i + 1)
    if (note.grace) lay(sounding(instrument, { key: note.grace, loud: note.loud * 0.8, hold: 0.25 }), note.at - 0.11)
    note.keys.forEach((key, finger) => {
      const sound = sounding(instrument, { key, loud: touch(note, key, hand), hold: holds(instrument, note, key, later), cents: leftHand(instrument, note) })
      lay(sound, note.at + finger * 0.022 + hand.near(0.006))
    })
  })
}

/** Nobody strikes twice alike: first beats are a little stronger, high notes too. */
const touch = (note, key, hand) => note.loud * (note.beat === 0 ? 1.05 : 1) * (1 + (key - 67) * 0.004) * (1 + hand.near(0.06))

/** A string rings until it is needed again. A semitone apart is the same string, pressed. */
function holds({ ring, oneString }, note, key, later) {
  if (!ring) return note.lasts * 0.96
  const next = later.find((other) => (oneString ? other.at > note.at : other.keys.some((one) => Math.abs(one - key) < 2)))
  return Math.min(Math.max(ring, note.lasts), next ? next.at - note.at : Infinity)
}

/** The left hand presses the string: a slide into the note, and life in the long ones. */
function leftHand({ press }, { keys, from: low, lasts }) {
  const from = low ? (low - keys.at(-1)) * 100 : 0
  const deep = press && lasts > 1.3 ? press : 0
  if (!from && !deep) return undefined
  return (t) => from * (1 - ease(0.05, 0.2, t)) + deep * ease(0.35, 0.9, t) * (0.5 - 0.5 * Math.cos(2 * Math.PI * 4.6 * (t - 0.35)))
}

function sounding(instrument, { key, loud, hold, cents }) {
  const length = hold + DAMPING
  const sum = new Float32Array(Math.ceil(length * RATE))
  for (const { up = 0, gain = 0, fades = 0, ...layer } of instrument.of) {
    const sound = recorded(layer, { key: layer.always ?? key + up, loud: clamp(loud, 8, 127), hold: length, length, cents })
    let share = decibels(gain)
    const sinks = decibels(-fades / RATE)
    for (let i = 0; i < sum.length; i++) {
      sum[i] += sound[i] * share
      share *= sinks
    }
  }
  const { gain, swells = 0, fades = 0, bright = 20000, dull = bright } = instrument
  let lift = 0
  let share = 1
  let held = 0
  for (let i = 0; i < sum.length; i++) {
    const t = i / RATE
    if (i % 32 === 0) {
      lift = decibels(gain - fades * t) * ease(-0.001, swells, t) * (1 - ease(hold, length - 0.002, t))
      share = 1 - Math.exp((-2 * Math.PI * (dull + (bright - dull) * Math.exp(-t / 0.3))) / RATE)
    }
    held += share * (sum[i] - held)
    sum[i] = held * lift
  }
  return sum
}
