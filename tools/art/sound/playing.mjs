// Plays a score: every part by itself, then all together in one room.
import { blow } from './blowing.mjs'
import { INSTRUMENTS } from './instruments.mjs'
import { RATE } from './recorded.mjs'
import { inRoom } from './room.mjs'
import { strike } from './striking.mjs'

/** seconds after the last bar in which strings and room may fade */
const TAIL = 6

export function perform(piece) {
  const samples = Math.ceil((piece.seconds + TAIL) * RATE)
  const [left, right, room] = [0, 1, 2].map(() => new Float32Array(samples))
  for (const [name, notes] of Object.entries(piece.parts)) {
    const part = playPart(name, notes, samples)
    const { pan, far } = INSTRUMENTS[name]
    const angle = ((1 + pan) * Math.PI) / 4
    const [toLeft, toRight, away] = [Math.cos(angle), Math.sin(angle), far * piece.room]
    for (let i = 0; i < samples; i++) {
      left[i] += part[i] * toLeft
      right[i] += part[i] * toRight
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
    const from = Math.max(0, Math.round(at * RATE))
    const length = Math.min(sound.length, samples - from)
    for (let i = 0; i < length; i++) part[from + i] += sound[i]
  }
  if (instrument.plays === 'blown') blow(instrument, notes, lay)
  else strike(instrument, notes, name, lay)
  return part
}
