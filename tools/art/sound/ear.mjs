#!/usr/bin/env node
// Nobody listens here, so this does: plays each part of a score alone and tells where it strays from what is written.
//   node sound/ear.mjs zhuti linchao        no key: all scores
import { readdirSync } from 'node:fs'
import { INSTRUMENTS } from './instruments.mjs'
import { loudest } from './loudness.mjs'
import { scoreOf } from './pieces.mjs'
import { playPart } from './playing.mjs'
import { RATE } from './recorded.mjs'

const hertz = (key) => 440 * 2 ** ((key - 69) / 12)

/** how strongly one pitch sounds between two moments */
function strength(sound, from, to, frequency) {
  const start = Math.max(0, Math.round(from * RATE))
  const end = Math.min(sound.length, Math.round(to * RATE))
  let [real, imaginary] = [0, 0]
  const turn = (2 * Math.PI * frequency) / RATE
  const [c, s] = [Math.cos(turn), Math.sin(turn)]
  let [x, y] = [1, 0]
  for (let i = start; i < end; i++) {
    const soft = Math.min(i - start, end - i)
    real += sound[i] * soft * x
    imaginary += sound[i] * soft * y
    ;[x, y] = [x * c - y * s, x * s + y * c]
  }
  return Math.hypot(real, imaginary) / ((end - start) ** 2 || 1)
}

/** cents off, by the first two partials */
function tuning(sound, note) {
  const [from, to] = [note.at + 0.22, note.at + 0.22 + Math.min(0.5, Math.max(0.25, note.lasts - 0.25))]
  const key = note.keys.at(-1)
  const at = (cents) => Math.max(...[1, 2].map((partial) => strength(sound, from, to, partial * hertz(key + cents / 100))))
  let best = 0
  for (const step of [12, 3]) {
    const near = Array.from({ length: 9 }, (_, i) => best + (i - 4) * step)
    best = near.reduce((a, b) => (at(b) > at(a) ? b : a))
  }
  return best
}

/** milliseconds late; nothing to tell where the same tone still sounds */
function delay(sound, note) {
  const at = (time) => strength(sound, time - 0.015, time + 0.015, hertz(note.keys[0]))
  const full = at(note.at + 0.09)
  if (at(note.at - 0.06) > full / 3) return 0
  for (let late = -0.06; late < 0.09; late += 0.003) if (at(note.at + late) > full / 2) return Math.round(late * 1000)
  return 90
}

export function hear(key) {
  const piece = scoreOf(key)
  const samples = Math.ceil((piece.seconds + 4) * RATE)
  const bar = (time) => piece.bars.filter((start) => start <= time + 0.01).length
  console.log(`\n${key}: ${piece.seconds.toFixed(1)} s, ${piece.bars.length} bars`)
  for (const [name, notes] of Object.entries(piece.parts)) {
    const part = playPart(name, notes, samples)
    const told = [`loudest moment ${loudest([part]).toFixed(1)} LUFS`]
    if (!INSTRUMENTS[name].unpitched) {
      const plain = notes.filter(({ grace, from }) => !grace && !from)
      const off = plain.map((note) => ({ note, cents: tuning(part, note), late: delay(part, note) }))
      const middle = (list) => list.sort((a, b) => a - b)[Math.floor(list.length / 2)]
      told.push(`median ${middle(off.map(({ cents }) => cents))} cents, ${middle(off.map(({ late }) => late))} ms`)
      for (const { note, cents, late } of off) {
        if (Math.abs(cents) > 14 || Math.abs(late) > (INSTRUMENTS[name].swells ? 90 : 45)) told.push(`bar ${bar(note.at)} key ${note.keys}: ${cents} cents, ${late} ms`)
      }
    }
    console.log(`  ${name.padEnd(8)} ${told.join(' · ')}`)
  }
}

const here = new URL('./scores/', import.meta.url)
if (process.argv[1]?.endsWith('ear.mjs')) {
  const all = readdirSync(here).map((file) => file.replace('.txt', ''))
  for (const key of process.argv.length > 2 ? process.argv.slice(2) : all) hear(key)
}
