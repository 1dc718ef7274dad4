import { createMp3Encoder } from 'wasm-media-encoders'
import { RATE } from './recorded.mjs'

/** @param {Float32Array[]} sides one or two */
export async function mp3(sides, bitrate) {
  const encoder = await createMp3Encoder()
  encoder.configure({ channels: sides.length, sampleRate: RATE, outputSampleRate: RATE, bitrate })
  return Buffer.concat([Buffer.from(encoder.encode(sides)), Buffer.from(encoder.finalize())])
}
