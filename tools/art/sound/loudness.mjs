// Loudness as the ear weighs it (ITU-R BS.1770).
import { RATE } from './recorded.mjs'

/** what a gain in decibels does to a sound */
export const decibels = (gain) => 10 ** (gain / 20)

/** @param {Float32Array[]} sides @returns energy of blocks of 50 ms */
function energies(sides) {
  const block = RATE / 20
  const sums = new Float64Array(Math.ceil(sides[0].length / block))
  for (const side of sides) {
    const heard = weighted(side)
    for (let i = 0; i < heard.length; i++) sums[Math.floor(i / block)] += heard[i] * heard[i]
  }
  return sums.map((sum) => sum / block)
}
const lufs = (energy) => -0.691 + 10 * Math.log10(energy + 1e-12)
const mean = (list) => list.reduce((sum, value) => sum + value, 0) / list.length
const windows = (blocks, width) => Array.from({ length: Math.max(1, blocks.length - width + 1) }, (_, i) => blocks.slice(i, i + width).reduce((sum, value) => sum + value, 0) / width)

/** of a whole piece, silence left out */
export function integrated(sides) {
  const all = windows(energies(sides), 8).filter((energy) => lufs(energy) > -70)
  const floor = lufs(mean(all)) - 10
  return lufs(mean(all.filter((energy) => lufs(energy) > floor)))
}
/** of the loudest moment: 200 ms, the time in which an ear adds up a short sound */
export const loudest = (sides) => lufs(Math.max(...windows(energies(sides), 4)))

function weighted(side) {
  const shelf = Math.tan((Math.PI * 1681.974450955533) / RATE)
  const q = 0.7071752369554196
  const high = 10 ** (3.999843853973347 / 20)
  const band = high ** 0.4996667741545416
  const d = 1 + shelf / q + shelf ** 2
  const head = filtered(side, [(high + (band * shelf) / q + shelf ** 2) / d, (2 * (shelf ** 2 - high)) / d, (high - (band * shelf) / q + shelf ** 2) / d], [(2 * (shelf ** 2 - 1)) / d, (1 - shelf / q + shelf ** 2) / d])
  const low = Math.tan((Math.PI * 38.13547087602444) / RATE)
  const e = 1 + low / 0.5003270373238773 + low ** 2
  return filtered(head, [1, -2, 1], [(2 * (low ** 2 - 1)) / e, (1 - low / 0.5003270373238773 + low ** 2) / e])
}

function filtered(sound, [b0, b1, b2], [a1, a2]) {
  const out = new Float64Array(sound.length)
  let [x1, x2, y1, y2] = [0, 0, 0, 0]
  for (let i = 0; i < out.length; i++) {
    const x = sound[i]
    const y = b0 * x + b1 * x1 + b2 * x2 - a1 * y1 - a2 * y2
    x2 = x1
    x1 = x
    y2 = y1
    y1 = Math.abs(y) < 1e-15 ? 0 : y // silence would else fade into numbers that take ten times as long
    out[i] = y
  }
  return out
}
