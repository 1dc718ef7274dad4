import { readdirSync, readFileSync, statSync } from 'node:fs'
import { dirname, join, relative, resolve } from 'node:path/posix'
import { expect, test } from 'vitest'

// The order of the house: imports run downwards only, from one's own folder, from `core`, and from modules that
// game.ts lists earlier. Types may come from anywhere.

const WWW = resolve('www')
const files = (folder: string): string[] =>
  readdirSync(folder).flatMap((name) => {
    const path = join(folder, name)
    if (statSync(path).isDirectory()) return files(path)
    return /\.ts$/.test(name) ? [path] : []
  })

const IMPORT = /^(?:import|export)\s+(?!type\b)(?:[^'"]*?from\s+)?['"](\.[^'"]+)['"]/gm
const modules = [...readFileSync(join(WWW, 'game.ts'), 'utf8').matchAll(/^import '\.\/(.+)'/gm)].map((m) => m[1]!)
/** the module that a file belongs to: the longest folder that game.ts names, or its own */
const moduleOf = (path: string): string => {
  const at = relative(WWW, path)
  return modules.filter((m) => at === m || at.startsWith(`${m}/`)).sort((a, b) => b.length - a.length)[0] ?? at.split('/').slice(0, 2).join('/')
}
const inCore = (path: string): boolean => relative(WWW, path).startsWith('core/')

test('imports run downwards only', () => {
  const wrong: string[] = []
  for (const file of files(WWW)) {
    const name = relative(WWW, file)
    if (!name.includes('/')) continue // the pages' own entries
    for (const [, from] of readFileSync(file, 'utf8').matchAll(IMPORT)) {
      const target = resolve(dirname(file), from!)
      if (inCore(target)) continue
      const mine = moduleOf(file)
      const theirs = moduleOf(target)
      if (mine === theirs) continue
      if (inCore(file) || modules.indexOf(theirs) < 0 || modules.indexOf(theirs) > modules.indexOf(mine)) wrong.push(`${name} imports ${from}`)
    }
  }
  expect(wrong).toEqual([])
})

test('no file holds what phones of 2020 do not know and no other check sees', () => {
  const unknown = /\(\?<[=!]|\.at\(/ // Safari before 16.4 reads no file with a lookbehind; `at` slips in with the types of Node
  expect(files(WWW).filter((file) => unknown.test(readFileSync(file, 'utf8')))).toEqual([])
})
