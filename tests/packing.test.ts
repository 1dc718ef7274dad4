import { expect, test } from 'vitest'
import { _b64ToBytes, _bytesToB64, _lzwDecodeU16, _lzwEncodeU16, _packSaveStr, _unpackSaveStr, MOST_LETTERS } from '../www/core/saves/packing'

// A reign is stored packed. Whatever went in comes out again, and nothing else does any harm.

const packed = (text: string): string => _bytesToB64(_lzwEncodeU16(text))

/** many different phrases, so that all codes are used up */
function rambling(length: number): string {
  let seed = 7
  let text = ''
  while (text.length < length) {
    seed = (Math.imul(seed, 1103515245) + 12345) >>> 0
    text += String.fromCharCode(seed & 65536 ? 0x4e00 + ((seed >>> 17) % 3000) : 32 + ((seed >>> 20) % 90))
  }
  return text
}

test('old saves stay readable: the stored form is fixed', () => {
  expect(packed('abab')).toBe('AAAAYQBiAQA=')
  expect(packed('明明')).toBe('AAFmDgEAAQA=')
})

test('every text comes back as it was', () => {
  const every = Array.from({ length: 65_536 }, (_, unit) => String.fromCharCode(unit)).join('')
  for (const text of ['', '明', '😀兵😀', 'aaaaaaaaaa', every + every, rambling(300_000), '崇祯元年春，'.repeat(3000)]) {
    expect(_lzwDecodeU16(_lzwEncodeU16(text)) === text).toBe(true)
    expect(_unpackSaveStr(_packSaveStr(text)) === text).toBe(true)
  }
})

test('only what gains by it is packed, and only once', () => {
  expect(_packSaveStr('春'.repeat(3999))).toBe('春'.repeat(3999))
  expect(_packSaveStr('春'.repeat(4000))).toMatch(/^MZLZ3:.{40,400}$/)
  const noise = rambling(4000)
  expect(_packSaveStr(noise) === noise).toBe(true)
  const stored = _packSaveStr('崇祯'.repeat(9000))
  expect(_packSaveStr(stored)).toBe(stored)
})

test('a damaged text reads as missing', () => {
  const stored = _packSaveStr(JSON.stringify({ log: Array.from({ length: 900 }, (_, i) => `第${i}条`) }))
  const cases = [stored.replace('A', ' '), stored.replace('A', '\n'), stored.replace('A', '明'), 'MZLZ3:', 'MZLZ3:AA', 'MZLZ3:AAAAYQEC']
  expect(cases.map(_unpackSaveStr)).toEqual(cases.map(() => null))
  expect(_b64ToBytes('AAAAYQBi!')).toBeNull()
  expect(_unpackSaveStr(null)).toBeNull()
})

test('a few letters that unfold to more than any reign are refused', () => {
  const bomb = packed('a'.repeat(MOST_LETTERS + 1))
  expect(bomb.length).toBeLessThan(20_000)
  expect(_unpackSaveStr(`MZLZ3:${bomb}`)).toBeNull()
  expect(_lzwDecodeU16(_lzwEncodeU16('abababab'), 7)).toBeNull()
  expect(_lzwDecodeU16(_lzwEncodeU16('abababab'), 8)).toBe('abababab')
})
