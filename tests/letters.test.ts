import { readdirSync, readFileSync, statSync } from 'node:fs'
import { extname, join } from 'node:path'
import { expect, test } from 'vitest'

// The game's letters hold only the characters that it writes. Others would show in whatever face the phone has, or as a box.

const written = (folder: string): string[] =>
  readdirSync(folder).flatMap((name) => {
    const path = join(folder, name)
    if (path === join('www', 'assets')) return []
    if (statSync(path).isDirectory()) return written(path)
    return ['.ts', '.html', '.css', '.json'].includes(extname(name)) ? [path] : []
  })

test('every character of the game has its letter', () => {
  const letters = new Set(readFileSync('www/assets/fonts/characters.txt', 'utf8'))
  const missing = new Map<string, string>()
  for (const path of written('www')) {
    for (const character of readFileSync(path, 'utf8')) {
      if (!letters.has(character) && !/[\p{C}\p{M}\u2028\u2029]/u.test(character)) missing.set(character, path)
    }
  }
  const wanting = [...missing].map(([character, path]) => `${character} (${path})`)
  expect(wanting, 'no letter for these characters. Cut the letters anew: npm run art -- letters').toEqual([])
})
