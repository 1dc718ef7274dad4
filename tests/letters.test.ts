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

/** Rare words that have no other form. Whoever adds one is sure that it is neither traditional nor a mistake: 開, 縳 for 缚. */
const RARE = '〇珰祲脩飏畯牣禘祔箓狉殣俍曈馉饳叆叇乂坰蹚'
const TABLES_OF_NAMES = /names|roster|figures|personae|prefectures|examinations|newcomers|pools|house|honours|countries/

test('texts are written in simplified characters, names excepted', () => {
  const print = Uint8Array.from({ length: 72 * 94 * 2 }, (_, at) => (at % 2 ? 0xa1 + ((at >> 1) % 94) : 0xb0 + Math.floor((at >> 1) / 94)))
  const texts = written('www').map((path) => [path, readFileSync(path, 'utf8')] as const)
  const names = texts.flatMap(([path, text]) => (TABLES_OF_NAMES.test(path) ? text : []))
  const known = new Set([new TextDecoder('gbk').decode(print), RARE, ...names].join(''))
  known.delete('於') // it stands in one name only
  const foreign = texts.flatMap(([path, text]) => {
    const strange = (text.match(/\p{Script=Han}/gu) ?? []).filter((character) => !known.has(character))
    return TABLES_OF_NAMES.test(path) ? [] : strange.map((character) => `${character} (${path})`)
  })
  expect(foreign).toEqual([])
})
