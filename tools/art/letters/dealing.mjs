import { existsSync, readFileSync } from 'node:fs'
import { charactersOf } from './texts.mjs'

// Which character stands in which file of the text letters. What has once been dealt stays where it is, and newcomers go to
// the last file, so that a day's new texts change one small file. Without the list everything is dealt anew.

export const LIST = 'fonts/characters.txt'
const list = new URL(`../../../www/assets/${LIST}`, import.meta.url)

/** one line a file; the signs, which have a face of their own, stand in the first */
export const listOf = (signs, dealt) => `${[signs, ...dealt].map((line) => line.join('')).join('\n')}\n`
const standing = () => readFileSync(list, 'utf8').split('\n').slice(1, -1).map((line) => [...line])

/** the most used in few files, for every page needs them; the others in more and smaller ones */
const BY_USE = [600, 500, 400, 300, 300, 300, 300, 300, 300, 300]
const RARE = 280
const LATIN = Array.from({ length: 95 }, (_, i) => String.fromCharCode(32 + i))
const isHan = (c) => /^\p{Script=Han}$/u.test(c)

export function deal(texts, has) {
  const dealt = existsSync(list) ? standing() : dealAnew(texts, has)
  const known = new Set(dealt.flat())
  const newcomers = charactersOf(texts).filter((c) => !known.has(c) && has(c)).sort()
  return [...dealt.slice(0, -1), [...dealt[dealt.length - 1], ...newcomers]]
}

function dealAnew(texts, has) {
  const uses = new Map()
  for (const c of texts) uses.set(c, (uses.get(c) ?? 0) + 1)
  const used = charactersOf(texts).filter(has)
  const marks = [...new Set([...LATIN, ...used.filter((c) => !isHan(c))])].sort()
  const common = used.filter(isHan).sort((a, b) => uses.get(b) - uses.get(a) || (a < b ? -1 : 1))
  const files = BY_USE.map((size) => common.splice(0, size)).filter((file) => file.length)
  files[0].unshift(...marks)
  const rare = [...common, ...standardCharacters().filter((c) => !uses.has(c))].sort()
  while (rare.length) files.push(rare.splice(0, RARE))
  return [...files, []]
}

/** the 6,763 of GB 2312, for what players type and what is still to be written */
function standardCharacters() {
  const gbk = new TextDecoder('gbk')
  const found = []
  for (let row = 0xb0; row <= 0xf7; row++) {
    for (let cell = 0xa1; cell <= 0xfe; cell++) found.push(gbk.decode(Uint8Array.of(row, cell)))
  }
  return found.filter(isHan)
}
