// Flutes and pipes: many notes in one breath.
import { ease } from '../ink/numbers.mjs'
import { decibels } from './loudness.mjs'
import { RATE, recorded } from './recorded.mjs'

/** The tone takes a moment to stand, so the breath comes early. */
const EARLY = 0.03

export function blow(instrument, notes, lay) {
  for (const breath of breathsOf(notes)) lay(toneOf(instrument, breath), breath[0].at - EARLY)
}

/** Where there is a gap, the player breathes. */
function breathsOf(notes) {
  const breaths = []
  notes.forEach((note, i) => {
    const before = notes[i - 1]
    if (before && note.at - before.at - before.lasts < 0.05) breaths.at(-1).push(note)
    else breaths.push([note])
  })
  return breaths
}

/** One breath is one tone, whose pitch and strength the player leads from note to note. */
function toneOf(instrument, breath) {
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
