// Long texts are packed before they are stored: LZW over the text's 16-bit units, written as base64.
// The bytes: how many units above 255 the text uses, those units, then the codes; all numbers two bytes, high first.
// The first 256 codes mean the units below 256, the next ones the listed units, all further ones phrases met on the way.
const MARK = 'MZLZ3:'
const WORTH_PACKING = 4000
const MOST_CODES = 60_000
/** No reign comes near this length. A stranger's text that unpacks to more is refused, or it could fill the memory. */
export const MOST_LETTERS = 8_000_000

/** what stands in the store for a text; one that is packed already stays as it is */
export function _packSaveStr(text: string): string {
  if (text.length < WORTH_PACKING || text.startsWith(MARK)) return text
  const packed = MARK + _bytesToB64(_lzwEncodeU16(text))
  return packed.length < text.length ? packed : text
}
/** the text again; nothing when it is damaged */
export function _unpackSaveStr(stored: string | null): string | null {
  if (!stored?.startsWith(MARK)) return stored
  const bytes = _b64ToBytes(stored.slice(MARK.length))
  return (bytes && _lzwDecodeU16(bytes)) || null
}

// ---- the phrases

// A phrase is the code of the phrase before it and one more unit: one number of 32 bits, by which a table finds its
// code. The first unit that ever followed a phrase mostly follows it again, and is found without the table. All this
// stands here for good, because making it anew at every save costs more than clearing it.
const SLOTS = 1 << 17
const phrases = new Uint32Array(SLOTS)
const codes = new Uint16Array(SLOTS)
const firstUnit = new Uint16Array(65_536)
const firstCode = new Uint16Array(65_536)

export function _lzwEncodeU16(text: string): Uint8Array<ArrayBuffer> {
  const units = new Uint16Array(text.length)
  const codeOf = new Uint16Array(65_536)
  const listed: number[] = []
  for (let i = 0; i < text.length; i++) {
    const unit = text.charCodeAt(i)
    units[i] = unit
    if (unit > 255 && !codeOf[unit]) codeOf[unit] = 256 + listed.push(unit) - 1
  }
  for (let unit = 0; unit < 256; unit++) codeOf[unit] = unit

  const numbers = new Uint16Array(1 + listed.length + text.length)
  numbers[0] = listed.length
  numbers.set(listed, 1)
  let end = 1 + listed.length
  if (!text) return inBytes(numbers)

  codes.fill(0)
  firstCode.fill(0)
  let free = 256 + listed.length
  let code = codeOf[units[0]!]!
  for (let i = 1; i < units.length; i++) {
    const unit = units[i]!
    if (firstCode[code] && firstUnit[code] === unit) {
      code = firstCode[code]!
      continue
    }
    const phrase = ((code << 16) | unit) >>> 0
    let slot = Math.imul(phrase, 0x9e3779b1) >>> 15
    while (codes[slot] && phrases[slot] !== phrase) slot = (slot + 1) % SLOTS
    if (codes[slot]) {
      code = codes[slot]!
      continue
    }
    numbers[end++] = code
    if (free < MOST_CODES) {
      if (firstCode[code]) {
        phrases[slot] = phrase
        codes[slot] = free++
      } else {
        firstUnit[code] = unit
        firstCode[code] = free++
      }
    }
    code = codeOf[unit]!
  }
  numbers[end++] = code
  return inBytes(numbers.subarray(0, end))
}
function inBytes(numbers: Uint16Array): Uint8Array<ArrayBuffer> {
  const bytes = new Uint8Array(2 * numbers.length)
  for (let i = 0; i < numbers.length; i++) {
    bytes[2 * i] = numbers[i]! >> 8
    bytes[2 * i + 1] = numbers[i]!
  }
  return bytes
}

/** The text again; nothing when a code is impossible or the text grows longer than `most`. */
export function _lzwDecodeU16(bytes: Uint8Array, most = MOST_LETTERS): string | null {
  if (bytes.length < 2) return null
  const read = (at: number): number => (bytes[at]! << 8) | bytes[at + 1]!
  const listed = read(0)
  const first = 2 + 2 * listed
  if (bytes.length < first) return null

  // Every phrase stands somewhere in the text already: it is known by its place and its length.
  const places = new Uint32Array(MOST_CODES)
  const lengths = new Uint32Array(MOST_CODES)
  const single = 256 + listed
  let free = single
  let units = new Uint16Array(Math.min(most, 4 * bytes.length))
  let end = 0
  let length = 0
  for (let at = first; at + 1 < bytes.length; at += 2) {
    // the phrase before, and the unit that is about to follow it
    if (length && free < MOST_CODES) {
      places[free] = end - length
      lengths[free++] = length + 1
    }
    const code = read(at)
    if (code >= free) return null
    length = code < single ? 1 : lengths[code]!
    if (end + length > most) return null
    if (end + length > units.length) {
      const larger = new Uint16Array(Math.min(most, 2 * (end + length)))
      larger.set(units)
      units = larger
    }
    if (code < 256) units[end++] = code
    else if (code < single) units[end++] = read(2 + 2 * (code - 256))
    else for (let from = places[code]!, to = end + length; end < to; ) units[end++] = units[from++]!
  }
  return textOf(units.subarray(0, end))
}

function textOf(units: Uint16Array): string {
  let text = ''
  for (let i = 0; i < units.length; i += 8192) text += String.fromCharCode.apply(null, units.subarray(i, i + 8192) as unknown as number[])
  return text
}

// ---- base64

const LETTERS = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/'
const PADDING = 61 // =
const letters = Uint8Array.from(LETTERS, (letter) => letter.charCodeAt(0))
const values = new Int8Array(128).fill(-1)
letters.forEach((letter, value) => {
  values[letter] = value
})

export function _bytesToB64(bytes: Uint8Array): string {
  const text = new Uint8Array(4 * Math.ceil(bytes.length / 3)).fill(PADDING)
  let end = 0
  for (let i = 0; i < bytes.length; i += 3) {
    const three = (bytes[i]! << 16) | ((bytes[i + 1] ?? 0) << 8) | (bytes[i + 2] ?? 0)
    text[end] = letters[three >> 18]!
    text[end + 1] = letters[(three >> 12) & 63]!
    if (i + 1 < bytes.length) text[end + 2] = letters[(three >> 6) & 63]!
    if (i + 2 < bytes.length) text[end + 3] = letters[three & 63]!
    end += 4
  }
  return new TextDecoder().decode(text)
}
/** Reads up to the padding; nothing when any other character stands before it. */
export function _b64ToBytes(text: string): Uint8Array<ArrayBuffer> | null {
  const padding = text.indexOf('=')
  const length = padding < 0 ? text.length : padding
  const bytes = new Uint8Array(Math.floor((length * 3) / 4))
  let end = 0
  let bits = 0
  let held = 0
  for (let i = 0; i < length; i++) {
    const value = values[text.charCodeAt(i)] ?? -1
    if (value < 0) return null
    held = ((held << 6) | value) & 0xffff
    bits += 6
    if (bits < 8) continue
    bits -= 8
    bytes[end++] = held >> bits
  }
  return bytes
}
