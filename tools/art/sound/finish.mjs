// The last touch: everything to its measure, nothing clipped, every end in silence.
import { ease } from '../ink/numbers.mjs'
import { decibels, integrated, loudest } from './loudness.mjs'
import { RATE } from './recorded.mjs'

/** LUFS. The game plays music at half its volume; what an effect is worth, its caller says. */
const MUSIC = -21
const EFFECT = -18
const CEILING = 0.84
const KNEE = 0.6

/** A piece that may begin anew at once: it ends in half a second of nothing. */
export function music({ left, right }, seconds) {
  const sides = [left, right].map((side) => faded(side.subarray(0, Math.round((seconds + 4) * RATE)), 2.5, 0.5))
  return levelled(sides, integrated, MUSIC)
}

/** seconds of silence that every MP3 brings with it, before its first sound and after its last */
const SEAM = 0.046

/** A piece that goes round without a rest: what still rings after its last bar sounds on under the first. */
export function round({ left, right }, seconds) {
  const whole = Math.round(seconds * RATE)
  const length = whole - Math.round(SEAM * RATE)
  const sides = [left, right].map((side) => side.slice(0, length).map((value, i) => {
    const ringing = (side[whole + i] ?? 0) * ease(0, 0.02, i / RATE)
    return (value + ringing) * ease(0, 0.02, (length - 1 - i) / RATE)
  }))
  return levelled(sides, integrated, MUSIC)
}

/** Short, for one ear as for two, and over when it is heard no more. */
export function effect(sound) {
  const top = sound.reduce((most, value) => Math.max(most, Math.abs(value)), 0)
  let end = sound.length - 1
  while (Math.abs(sound[end]) < top * 0.012) end--
  return levelled([faded(sound.subarray(0, end + 1), Math.min(0.4, 0.15 * (end / RATE)), 0.005)], loudest, EFFECT)
}

function faded(side, over, silent) {
  const end = side.length / RATE - silent
  return side.map((value, i) => value * (1 - ease(end - over, end, i / RATE)))
}

/** Bent peaks cost a little loudness, so it takes a few turns. */
function levelled(sides, measure, wanted) {
  let gain = 1
  let out = sides
  for (let turn = 0; turn < 6; turn++) {
    const missing = wanted - measure(out)
    if (Math.abs(missing) < 0.05) break
    gain *= decibels(missing)
    out = sides.map((side) => side.map((value) => rounded(value * gain)))
  }
  return out
}

/** A peak is bent, not cut. */
function rounded(value) {
  const size = Math.abs(value)
  if (size < KNEE) return value
  return Math.sign(value) * (KNEE + (CEILING - KNEE) * Math.tanh((size - KNEE) / (CEILING - KNEE)))
}
