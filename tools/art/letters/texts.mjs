import { readdirSync, readFileSync } from 'node:fs'
import { extname, join } from 'node:path'
import { fileURLToPath } from 'node:url'

// What the game writes on the screen: all that stands in its sources, comments too.

const www = fileURLToPath(new URL('../../../www', import.meta.url))
const WRITTEN = ['.ts', '.html', '.css', '.json']

function sources(folder) {
  return readdirSync(folder, { withFileTypes: true }).flatMap((entry) => {
    const path = join(folder, entry.name)
    if (path === join(www, 'assets')) return []
    if (entry.isDirectory()) return sources(path)
    return WRITTEN.includes(extname(path)) ? [path] : []
  })
}
const read = (paths) => paths.map((path) => readFileSync(path, 'utf8')).join('\n')

export const gameTexts = () => read(sources(www))
/** what can be read before the rest of the game has arrived */
export const titleTexts = () => read([join(www, 'index.html'), ...sources(join(www, 'core/title'))])

/** each character once; what only steers the writing needs no glyph */
export const charactersOf = (text) => [...new Set(text)].filter((c) => !/[\p{C}\p{M}\u2028\u2029]/u.test(c))
