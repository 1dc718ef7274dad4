import type { GameState } from '../state'
import { soundState } from './check'
import { _b64ToBytes, _bytesToB64, _lzwDecodeU16, _lzwEncodeU16, MOST_LETTERS } from './packing'
import { _slimForSave } from './slim'

// A reign as one line of text that a player can copy anywhere. Its marker tells how the rest is packed:
// LZ3 by the store's own packing, LZ2 by deflate, which is shorter where the platform has it. LZ1 and the bare
// text without a marker were written by older versions and are only read.

const CODE = /LZ([123])([A-Za-z0-9+/=]+)/

/** The code within a pasted text, marker included; chat notes and blanks may stand around it. */
export const codeWithin = (text: string): string | null => CODE.exec(text)?.[0] ?? null

// ---- the check word: four characters that tell a copying mistake

const POLYNOMIAL = 0xedb88320
const THOUSAND_CHARACTERS = '天地玄黄宇宙洪荒日月盈昃辰宿列张寒来暑往秋收冬藏闰余成岁律吕调阳'

export function _crc32(text: string): number {
  let register = -1
  for (let i = 0; i < text.length; i++) {
    register ^= text.charCodeAt(i)
    for (let round = 0; round < 8; round++) register = (register >>> 1) ^ (register & 1 ? POLYNOMIAL : 0)
  }
  return ~register >>> 0
}
export function _kouling(text: string): string {
  const sum = _crc32(text)
  return [0, 5, 10, 15].map((shift) => THOUSAND_CHARACTERS[(sum >>> shift) & 31]).join('')
}

// ---- writing

/** What a code can do without: whoever pastes it by hand is glad of every line less. */
export function _slimForExport(state: GameState): Partial<GameState> {
  const slim = _slimForSave(state)
  return {
    ...slim,
    officials: slim.officials?.map((official) => (official?.cv && official.cv.length > 6 ? { ...official, cv: official.cv.slice(-6) } : official)),
    log: slim.log?.slice(-60),
    princes: slim.princes && withoutOldDead(slim.princes, 20),
    clanPrinces: slim.clanPrinces && withoutOldDead(slim.clanPrinces, 40),
  }
}
/** All the living, and of the dead the last ones that still find room. */
function withoutOldDead<Person extends { dead?: unknown }>(people: Person[], most: number): Person[] {
  if (people.length <= most) return people
  const living = people.filter((person) => person && !person.dead)
  const dead = people.filter((person) => person?.dead)
  return [...living, ...dead.slice(Math.max(0, dead.length - Math.max(0, most - living.length)))]
}

export async function _saveEncodeSmart(state: GameState): Promise<string> {
  const text = JSON.stringify(_slimForExport(state))
  const packed = `LZ3${_bytesToB64(_lzwEncodeU16(text))}`
  const deflated = await deflate(text)
  return deflated && deflated.length + 3 < packed.length ? `LZ2${deflated}` : packed
}

// ---- reading

/** The reign within a pasted text, or nothing when it is damaged or was never one. */
export async function _saveDecodeSmart(pasted: string): Promise<Partial<GameState> | null> {
  const [, form, body] = CODE.exec(pasted) ?? []
  const bytes = _b64ToBytes(body ?? pasted.replace(/[^A-Za-z0-9+/=]/g, ''))
  if (!bytes) return null
  if (form === '3') return stateIn(_lzwDecodeU16(bytes))
  if (form === '2') return stateIn(await inflate(bytes))
  if (form === '1') return stateIn(_lzwDecodeU16(new Uint8Array([0, 0, ...bytes]))) // the same packing before it knew a header
  return stateIn(new TextDecoder().decode(bytes))
}
function stateIn(text: string | null): Partial<GameState> | null {
  try {
    return soundState(JSON.parse(text ?? ''))
  } catch {
    return null
  }
}

// ---- deflate, where the platform has it: phones of 2020 don't

export function canInflate(): boolean {
  try {
    return !!new DecompressionStream('deflate-raw')
  } catch {
    return false
  }
}

async function deflate(text: string): Promise<string | null> {
  const units = new Uint16Array(text.length)
  for (let i = 0; i < text.length; i++) units[i] = text.charCodeAt(i)
  try {
    const packed = await passed(new CompressionStream('deflate-raw'), new Uint8Array(units.buffer), Number.POSITIVE_INFINITY)
    return packed && _bytesToB64(packed)
  } catch {
    return null
  }
}
async function inflate(bytes: Uint8Array<ArrayBuffer>): Promise<string | null> {
  try {
    const unpacked = await passed(new DecompressionStream('deflate-raw'), bytes, 2 * MOST_LETTERS)
    return unpacked && new TextDecoder('utf-16le').decode(unpacked)
  } catch {
    return null
  }
}

/** What comes out at the other end. A few thousand letters can unfold to gigabytes, so it stops after `most` bytes. */
async function passed(stream: GenericTransformStream, bytes: Uint8Array<ArrayBuffer>, most: number): Promise<Uint8Array | null> {
  const writer = stream.writable.getWriter()
  const written = writer.write(bytes).then(() => writer.close())
  written.catch(() => {}) // the reading end fails with it
  const reader: ReadableStreamDefaultReader<Uint8Array> = stream.readable.getReader()
  const parts: Uint8Array[] = []
  let length = 0
  for (let part = await reader.read(); !part.done; part = await reader.read()) {
    length += part.value.length
    if (length > most) {
      reader.cancel().catch(() => {})
      return null
    }
    parts.push(part.value)
  }
  const whole = new Uint8Array(length)
  let at = 0
  for (const part of parts) {
    whole.set(part, at)
    at += part.length
  }
  return whole
}
