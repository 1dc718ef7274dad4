import { existsSync, readdirSync, readFileSync, statSync } from 'node:fs'
import { basename, extname, join } from 'node:path'
import { expect, test } from 'vitest'
import { FAC_POOLS, PORTRAIT_ALIAS, PORTRAIT_EXISTS, PORTRAIT_FALLBACK_POOL } from '../www/core/reign/portraits'
import { courtPicture } from '../www/core/shell/decision-signs'

// A picture that the game asks for and does not have is an empty box, which nobody notices until he meets that person.

const sources = (folder: string): string[] =>
  readdirSync(folder).flatMap((name) => {
    const path = join(folder, name)
    if (path === join('www', 'assets')) return []
    if (statSync(path).isDirectory()) return sources(path)
    return ['.ts', '.html', '.css'].includes(extname(name)) ? [readFileSync(path, 'utf8')] : []
  })
const code = sources('www').join('\n')
const named = (pattern: RegExp): string[] => [...code.matchAll(pattern)].map((found) => found[1]!)

/** The rows of the table that finds a decision's picture, and whatever names one itself. */
const scenes = [...named(/^ {2}\['(\w+)', (?:\/|spaced\()/gm), ...named(/\billuBanner\('(\w+)'/g), ...named(/\b(?:scene|picture): '(\w+)'/g)]
const faces = [
  ...PORTRAIT_EXISTS,
  ...Object.values(PORTRAIT_ALIAS),
  ...Object.values(FAC_POOLS).flat(),
  ...PORTRAIT_FALLBACK_POOL,
  ...named(/'(v254_\w+)'/g),
]

test('every picture that the game can ask for has been painted', () => {
  expect(scenes).toContain('dachao') // or the table of scenes has moved, and this test reads nothing
  const files = [
    ...faces.map((key) => `assets/portraits/${key}.webp`),
    ...scenes.map((key) => `assets/illu/${key}.webp`),
    ...named(/\b(assets\/(?!map\/)[\w/-]+\.(?:webp|png))/g),
  ]
  const missing = new Set(files.filter((file) => !existsSync(join('www', file))).map((file) => basename(file, extname(file))))
  expect([...missing], `not painted yet. Paint them: npm run art -- ${[...missing].join(' ')}`).toEqual([])
})

test('no court opens with the picture of the quarter before, whatever is brought up', () => {
  const matters = ['兵部辽东告急', '户部太仓空虚', '礼部请开经筵']
  const years = ['春', '夏', '秋', '冬'].map((season) => matters.map((matter) => courtPicture(season, matter)))
  for (const [i, shown] of years.entries()) expect(shown.filter((picture) => years[(i + 1) % 4]!.includes(picture))).toEqual([])
  expect(new Set(years.flat()).size).toBe(6)
})
