// Plays a score: every part by itself, then all together in one room.
import { clamp, ease } from '../ink/numbers.mjs'
import { seeded } from '../ink/random.mjs'
import { INSTRUMENTS } from './instruments.mjs'
import { RATE, recorded } from './recorded.mjs'
import { inRoom } from './room.mjs'

export const decibels = (gain) => 10 ** (gain / 20)
const TAIL = 6

/** @returns {{ left: Float32Array, right: Float32Array }} */
export function perform(piece) {
  const samples = Math.ceil((piece.seconds + TAIL) * RATE)
  const [left, right, room] = [0, 1, 2].map(() => new Float32Array(samples))
  for (const [name, notes] of Object.entries(piece.parts)) {
    const { pan, far } = INSTRUMENTS[name]
    const part = playPart(name, notes, samples)
    const angle = ((1 + pan) * Math.PI) / 4
    const [l, r, away] = [Math.cos(angle), Math.sin(angle), far * piece.room]
    for (let i = 0; i < samples; i++) {
      left[i] += part[i] * l
      right[i] += part[i] * r
      room[i] += part[i] * away
    }
  }
  return inRoom(left, right, room)
}

export function playPart(name, notes, samples) {
  const instrument = INSTRUMENTS[name]
  if (!instrument) throw new Error(`Nobody here plays "${name}": see instruments.mjs.`)
  const part = new Float32Array(samples)
  const lay = (sound, at) => {
    const from = Math.round(at * RATE)
    const length = Math.min(sound.length, samples - from)
    for (let i = 0; i < length; i++) part[from + i] += sound[i]
  }
  const hand = seeded(name)
  if (instrument.plays === 'blown') for (const breath of breathsOf(notes)) lay(blow(instrument, breath), Math.max(0, breath[0].at - 0.03))
  else notes.forEach((note, i) => strike(instrument, note, notes.slice(i + 1), hand, lay))
  return part
}

/** Nobody strikes twice alike: first beats a little stronger, high notes too, nothing quite on time. */
const touch = (note, key, hand) => note.loud * (note.beat === 0 ? 1.05 : 1) * (1 + (key - 67) * 0.004) * (1 + hand.near(0.06))

// ---- strings, bells, drums

function strike(instrument, note, later, hand, lay) {
  const ring = instrument.ring ?? note.lasts
  if (note.grace) lay(sounding(instrument, { key: note.grace, loud: note.loud * 0.8, hold: 0.25 }), Math.max(0, note.at - 0.11))
  note.keys.forEach((key, i) => {
    if (note.roll) return rollOn(instrument, note, key, hand, lay)
    const next = later.find((other) => (instrument.oneString ? other.at > note.at : other.keys.some((one) => Math.abs(one - key) < 2))) // 3 and 4 share a string
    const hold = instrument.plays === 'held' ? note.lasts * 0.96 : Math.min(Math.max(ring, note.lasts), next ? next.at - note.at : Infinity)
    const at = Math.max(0, note.at + i * 0.022 + hand.near(0.006))
    lay(sounding(instrument, { key, loud: touch(note, key, hand), hold, cents: leftHand(instrument, note) }), at)
  })
}

/** The left hand presses the string: a slide into the note, and life in the long ones. */
function leftHand({ press }, { keys, from: low, lasts }) {
  const from = low ? (low - keys.at(-1)) * 100 : 0
  const deep = press && lasts > 1.3 ? press : 0
  if (!from && !deep) return undefined
  return (t) => from * (1 - ease(0.05, 0.2, t)) + deep * ease(0.35, 0.9, t) * (0.5 - 0.5 * Math.cos(2 * Math.PI * 4.6 * (t - 0.35)))
}

/** The same note again and again, swelling and sinking. */
function rollOn(instrument, note, key, hand, lay) {
  const strokes = Math.max(3, Math.round(note.lasts * 9))
  for (let i = 0; i < strokes; i++) {
    const t = i / strokes
    const loud = note.loud * (0.62 + 0.3 * Math.sin(Math.PI * t)) * (i % 2 ? 0.93 : 1) * (1 + hand.near(0.05))
    const gap = note.lasts / strokes
    lay(sounding(instrument, { key, loud, hold: i === strokes - 1 ? 1.5 : gap * 1.5 }), note.at + t * note.lasts + hand.near(0.008))
  }
}

/** seconds in which a string or bell falls silent when the hand stops it */
const DAMPING = 0.3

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
  const { gain, fades = 0, bright = 20000, dull = bright } = instrument
  let lift = 0
  let share = 1
  let held = 0
  for (let i = 0; i < sum.length; i++) {
    const t = i / RATE
    if (i % 32 === 0) {
      lift = decibels(gain - fades * t) * (1 - ease(hold, length - 0.002, t))
      share = 1 - Math.exp((-2 * Math.PI * (dull + (bright - dull) * Math.exp(-t / 0.3))) / RATE)
    }
    held += share * (sum[i] - held)
    sum[i] = held * lift
  }
  return sum
}

// ---- wind

function breathsOf(notes) {
  const breaths = []
  for (const note of notes) {
    if (note.fresh || !breaths.length) breaths.push([note])
    else breaths.at(-1).push(note)
  }
  return breaths
}

/** One breath is one tone, whose pitch and strength the player leads from note to note. */
function blow(instrument, breath) {
  const start = breath[0].at
  const last = breath.at(-1)
  const hold = last.at + last.lasts - start
  const length = hold + 0.3
  const at = (time) => {
    let i = breath.length - 1
    while (i && breath[i].at - start > time) i--
    return { note: breath[i], before: breath[i - 1], t: time - (breath[i].at - start) }
  }
  const pitch = (time) => {
    const { note, before, t } = at(time)
    const [key] = note.keys
    const from = before?.keys[0] ?? note.from ?? key - 0.25
    const grace = note.grace ? (note.grace - key) * (1 - ease(0.07, 0.11, t)) : 0
    const wave = note.lasts > 0.9 ? 0.13 * ease(0.45, 1.3, t) * Math.sin(2 * Math.PI * 4.7 * t) : 0
    return key + (from - key) * (1 - ease(0, before ? 0.055 : 0.09, t)) + grace + wave
  }
  const strength = (time) => {
    const { note, before, t } = at(time)
    const swell = note.lasts > 1.5 ? 2.2 * Math.sin(Math.PI * Math.min(1, t / note.lasts)) : 0
    const tongue = before ? -3.5 * (1 - ease(0, 0.07, t)) : 0
    const sinking = note === last ? -5 * ease(0.3 * note.lasts, note.lasts, t) : 0
    const ends = ease(-0.01, 0.09, time) * (1 - ease(hold - 0.16, hold + 0.1, time))
    return ends * decibels(instrument.gain + (note.loud - 70) * 0.19 + (note.keys[0] - 72) * 0.12 + swell + tongue + sinking)
  }
  const middle = Math.round(breath.reduce((sum, note) => sum + note.keys[0] / breath.length, 0))
  const tone = recorded(instrument.of[0], { key: middle, loud: 80, hold: length, length, cents: (t) => (pitch(t) - middle) * 100 })
  return voiced(even(cleared(tone, pitch)), strength)
}

/** Takes hiss out of a tone of known pitch: eight periods laid over each other. */
function cleared(sound, pitch) {
  let out = sound
  for (const periods of [1, 2, 4]) {
    const from = out
    let delay = 0
    out = from.map((value, i) => {
      if (i % 64 === 0) delay = (periods * RATE) / (440 * 2 ** ((pitch(i / RATE) - 69) / 12))
      const back = i - delay
      if (back < 1) return value
      const whole = Math.floor(back)
      return (value + from[whole] + (from[whole + 1] - from[whole]) * (back - whole)) / 2
    })
  }
  return out
}

/** The recording swells and sinks by itself; here it holds still, so that it can follow the player. */
function even(sound) {
  const share = 1 - Math.exp(-1 / (0.02 * RATE))
  const ahead = Math.round(0.012 * RATE)
  let level = 0
  const power = sound.map((value) => (level += share * (value * value - level)))
  return sound.map((value, i) => value / (Math.sqrt(power[Math.min(i + ahead, sound.length - 1)]) + 0.004))
}

/** A stronger breath is also a brighter one. */
function voiced(sound, strength) {
  let lift = 0
  return sound.map((value, i) => {
    if (i % 32 === 0) lift = strength(i / RATE)
    const bright = Math.min(0.4, 0.16 + 0.8 * lift)
    return lift * (value + bright * (value * value - 1) + 0.25 * bright * value * (value * value - 1.5))
  })
}
