// All scenes: one file each in pictures/, named by its key.
import { readdirSync } from 'node:fs'
import { webp } from '../ink/pixels.mjs'

export const pieces = () =>
  readdirSync(new URL('./pictures/', import.meta.url)).sort().map((file) => {
    const key = file.replace('.mjs', '')
    return { key, file: `illu/${key}.webp` }
  })

export async function make(key) {
  const { default: paint } = await import(`./pictures/${key}.mjs`)
  return webp(await paint(), 960, 76)
}
