import { forgetWith, type GameState } from '../state'
import { store } from '../store'
import { _saveOK, soundState } from './check'
import { aside } from './keys'
import { mirror } from './mirror'
import { _unpackSaveStr } from './packing'

/** A stored reign that can be read, and what is asked of it before it is loaded. */
export interface Copy {
  stored: string
  text: string
  about: Pick<GameState, 'form' | 'year' | 'quarter' | 'runId' | 'nmMode' | 'dead' | 'flags' | 'savedAt'> & Numbered
}
/** Clocks are set back, so every text that this device writes has a number too. It belongs to the text, not to the reign. */
interface Numbered {
  nth?: number
}
let texts = 0
export const numbered = (state: Partial<GameState>): Partial<GameState> & Numbered => ({ ...state, nth: ++texts })

// What has been unpacked once is known by its stored text: the title asks several times, and a long reign is big.
const known = new Map<string, Copy | null>()
const MOST_KNOWN = 16
forgetWith(() => known.clear())

export function copyOf(stored: string | null): Copy | null {
  if (!stored) return null
  const before = known.get(stored)
  if (before !== undefined) return before
  if (known.size >= MOST_KNOWN) known.clear()
  const copy = examine(stored)
  known.set(stored, copy)
  return copy
}
function examine(stored: string): Copy | null {
  const text = _unpackSaveStr(stored)
  const state = text && parsed(text)
  if (!text || !_saveOK(state)) return null
  const { form, year, quarter, runId, nmMode, dead, flags, savedAt, nth } = state as GameState & Numbered
  if (Number.isSafeInteger(nth)) texts = Math.max(texts, nth!)
  return { stored, text, about: { form, year, quarter, runId, nmMode, dead, flags, savedAt, nth } }
}
function parsed(text: string): unknown {
  try {
    return JSON.parse(text)
  } catch {
    return null
  }
}

/** What a key holds. A text that was cut short while it was written still stands whole beside its place; of store and
 * mirror the newer counts. */
export function newest(key: string): Copy | null {
  const own = copyOf(store.get(key)) ?? copyOf(store.get(aside(key)))
  const mirrored = copyOf(mirror.get(key))
  return mirrored && (!own || isLater(mirrored, own)) ? mirrored : own
}
/** Something stands there, and nobody can read it. */
export const isDamaged = (key: string): boolean => !!store.get(key) && !newest(key)
export const timeOf = (copy: Copy): number => Number(copy.about.savedAt) || 0
/** Texts of older versions have no number, only their hour. */
export function isLater(copy: Copy, than: Copy): boolean {
  const [nth, other] = [copy.about.nth, than.about.nth]
  return nth && other ? nth > other : timeOf(copy) > timeOf(than)
}
export const stateIn = (copy: Copy): Partial<GameState> => soundState(unchecked(copy))!
/** The reign as it was written, for `resume`, which checks whatever it is given. */
export function unchecked(copy: Copy): unknown {
  const { nth: _, ...state } = parsed(copy.text) as Partial<GameState> & Numbered
  return state
}

export const _readRawStr = (key: string): string | null => newest(key)?.text ?? null
export function _loadRaw(key: string): Partial<GameState> | null {
  const copy = newest(key)
  return copy && stateIn(copy)
}

declare module '../state' {
  interface GameState {
    /** when it was last written, in milliseconds */
    savedAt?: number
  }
}
