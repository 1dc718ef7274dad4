import { store } from '../store'
import { _saveFailAlarm } from './alarm'
import { _dropOldestHist, dropHistory, dropSnapshots } from './history'
import { _kBak2, aside, isAside, REWIND } from './keys'
import { _fmFlushSync, mirror } from './mirror'
import { _packSaveStr } from './packing'
import { copyOf } from './reading'

export * from './keys'
export { _loadRaw } from './reading'

// ---- room in a full store

/** What may go, the least dear first, and last a reign that has no other place. A main save, backup, slot, previous life or
 * sealed reign never does. */
const EXPENDABLE = [() => [_kBak2(false), _kBak2(true), ...store.keys().filter(isAside)].forEach(forget), _dropOldestHist, _freeSaveRoom, dropHistory]

function _freeSaveRoom(): void {
  dropSnapshots()
  forget(REWIND)
}
function forget(key: string): void {
  store.drop(key)
  mirror.drop(key)
}
function putWithRoom(key: string, stored: string, sparing = false): boolean {
  if (store.put(key, stored)) return true
  return EXPENDABLE.some((letGo) => {
    if (sparing && letGo === dropHistory) return false
    letGo()
    return store.put(key, stored)
  })
}

// ---- writing

/** Puts a packed text under a key. True only when the store gives back exactly this text. It stands whole beside its
 * place before it takes the place of what was there, so that an app killed at any moment leaves one of them.
 * `sparing`: no reign that has no other place makes room for it. */
export function putVerified(key: string, stored: string, sparing = false): boolean {
  if (store.put(aside(key), stored) && store.get(aside(key)) !== stored) return false
  if (!putWithRoom(key, stored, sparing) || store.get(key) !== stored) return false
  store.drop(aside(key))
  mirror.put(key, stored)
  return true
}

/** A copy that nobody has asked for: where there is no room for it, nobody is told. */
export function _saveRawStr(key: string, text: string): void {
  const stored = _packSaveStr(text)
  if (!putWithRoom(key, stored)) return
  store.drop(aside(key))
  mirror.put(key, stored)
}

/** Writes a reign under a key, unless it is none. The main save is written by `save` alone. */
export function _saveVerifiedKey(key: string, text: string): boolean {
  const stored = _packSaveStr(text)
  if (!copyOf(stored)) return false
  const written = putVerified(key, stored)
  if (!written) _saveFailAlarm()
  return written
}

/** Deletes saves for good: the mirror first, or the next start would bring them back. */
export function _dropMirrorKeys(keys: string[]): void {
  for (const key of keys) mirror.drop(key)
  _fmFlushSync()
  for (const key of keys) {
    store.drop(key)
    store.drop(aside(key))
  }
}
