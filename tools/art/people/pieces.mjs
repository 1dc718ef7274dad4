// All portraits of the table. Every file in table/ adds its rows by itself.
import { readdirSync } from 'node:fs'
import { finished } from './portrait.mjs'

const folder = new URL('./table/', import.meta.url)

/** A file that does not load fails the run, but stops only its own persons. */
async function rowsOf(file) {
  try {
    return (await import(new URL(file, folder))).default
  } catch (error) {
    if (!process.send) console.error(`table/${file}: ${error.message}`) // workers would all say it again
    process.exitCode = 1
    return {}
  }
}

/** file name → { id, row, shown } */
export async function pictures() {
  const found = new Map()
  for (const file of readdirSync(folder).sort()) {
    const rows = await rowsOf(file)
    for (const [id, row] of Object.entries(rows)) {
      for (const [key, shown] of Object.entries(row.pictures)) {
        if (found.has(key)) throw new Error(`${key} stands twice in the table: ${found.get(key).id} and ${id}.`)
        found.set(key, { id, row, shown })
      }
    }
  }
  return found
}

export const pieces = async () => [...(await pictures()).keys()].map((key) => ({ key, file: `portraits/${key}.webp` }))

export async function make(key) {
  const { id, row, shown } = (await pictures()).get(key)
  return finished(id, row, shown)
}
