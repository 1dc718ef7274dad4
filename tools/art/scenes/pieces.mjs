// All scenes: one file each in pictures/, named by its key.
import { readdirSync } from 'node:fs'
import sharp from 'sharp'

export const pieces = () =>
  readdirSync(new URL('./pictures/', import.meta.url)).sort().map((file) => {
    const key = file.replace('.mjs', '')
    return { key, file: `illu/${key}.webp` }
  })

export async function make(key) {
  const { default: paint } = await import(`./pictures/${key}.mjs`)
  const { data, width, height } = await paint()
  return sharp(data, { raw: { width, height, channels: 4 } })
    .removeAlpha() // no scene has holes, and a layer that says so costs as much as the picture
    .sharpen({ sigma: 0.6, m1: 0.2, m2: 0.6 })
    .webp({ quality: 76, effort: 6, smartSubsample: true })
    .toBuffer()
}
