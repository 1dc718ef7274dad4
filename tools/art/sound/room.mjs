// The hall in which everything sounds: a reverberation of nearly three seconds, light below and mild above.
import { seeded } from '../ink/random.mjs'
import { RATE } from './recorded.mjs'

const LENGTH = Math.round(3 * RATE)
/** seconds until a band has fallen by 60 dB: [up to hertz, seconds] */
const BANDS = [
  [350, 1.3],
  [2500, 2.7],
  [20000, 1.0],
]

function echo(side) {
  const { next } = seeded(`hall ${side}`)
  const out = new Float32Array(LENGTH)
  const held = [0, 0]
  for (let i = 0; i < LENGTH; i++) {
    const t = i / RATE
    const white = next() * 2 - 1
    held[0] += (1 - Math.exp((-2 * Math.PI * BANDS[0][0]) / RATE)) * (white - held[0])
    held[1] += (1 - Math.exp((-2 * Math.PI * BANDS[1][0]) / RATE)) * (white - held[1])
    const bands = [held[0], held[1] - held[0], white - held[1]]
    const rise = Math.min(1, t / 0.03)
    out[i] = rise * bands.reduce((sum, band, b) => sum + band * 10 ** ((-3 * t) / BANDS[b][1]), 0)
  }
  const power = Math.sqrt(out.reduce((sum, value) => sum + value * value, 0))
  return out.map((value) => value / power)
}

/** Bass stays out of the hall: two gentle high-passes at 220 Hz. */
function thinned(sound) {
  const share = 1 - Math.exp((-2 * Math.PI * 220) / RATE)
  const low = [0, 0]
  return sound.map((value) => {
    low[0] += share * (value - low[0])
    const once = value - low[0]
    low[1] += share * (once - low[1])
    return once - low[1]
  })
}

export function inRoom(left, right, send) {
  const late = Math.round(0.022 * RATE)
  const [wetLeft, wetRight] = convolved(thinned(send), echo('left'), echo('right'))
  for (let i = late; i < left.length; i++) {
    left[i] += wetLeft[i - late]
    right[i] += wetRight[i - late]
  }
  return { left, right }
}

// ---- convolution by Fourier transform, block after block

const SIZE = 2 ** 19

/** Both ears at once: the left answer is the real part, the right one the imaginary. */
function convolved(sound, left, right) {
  const step = SIZE - left.length
  const hall = spectrum(left, right)
  const out = [0, 1].map(() => new Float32Array(sound.length + SIZE))
  for (let at = 0; at < sound.length; at += step) {
    const { real, imaginary } = spectrum(sound.subarray(at, at + step))
    for (let i = 0; i < SIZE; i++) {
      const value = real[i] * hall.real[i] - imaginary[i] * hall.imaginary[i]
      imaginary[i] = -(real[i] * hall.imaginary[i] + imaginary[i] * hall.real[i])
      real[i] = value
    }
    transform(real, imaginary) // of the conjugate: back again
    for (let i = 0; i < SIZE; i++) {
      out[0][at + i] += real[i] / SIZE
      out[1][at + i] -= imaginary[i] / SIZE
    }
  }
  return out
}

function spectrum(sound, other = []) {
  const real = new Float64Array(SIZE)
  const imaginary = new Float64Array(SIZE)
  real.set(sound)
  imaginary.set(other)
  transform(real, imaginary)
  return { real, imaginary }
}

const cosines = Float64Array.from({ length: SIZE / 2 }, (_, i) => Math.cos((2 * Math.PI * i) / SIZE))
const sines = Float64Array.from({ length: SIZE / 2 }, (_, i) => -Math.sin((2 * Math.PI * i) / SIZE))

function transform(real, imaginary) {
  for (let i = 1, j = 0; i < SIZE; i++) {
    let bit = SIZE >> 1
    for (; j & bit; bit >>= 1) j ^= bit
    j ^= bit
    if (i < j) {
      ;[real[i], real[j]] = [real[j], real[i]]
      ;[imaginary[i], imaginary[j]] = [imaginary[j], imaginary[i]]
    }
  }
  for (let half = 1; half < SIZE; half *= 2) {
    const stride = SIZE / 2 / half
    for (let from = 0; from < SIZE; from += 2 * half) {
      for (let k = 0; k < half; k++) {
        const [a, b] = [from + k, from + k + half]
        const [c, s] = [cosines[k * stride], sines[k * stride]]
        const x = real[b] * c - imaginary[b] * s
        const y = real[b] * s + imaginary[b] * c
        real[b] = real[a] - x
        imaginary[b] = imaginary[a] - y
        real[a] += x
        imaginary[a] += y
      }
    }
  }
}
