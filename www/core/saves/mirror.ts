import { guard } from '../guard'
import { container, type FileManager } from '../platform'
import { store } from '../store'
import { databases, openJournal } from './journal'
import { isAside } from './keys'

// The mini-game container may clear the store. There a file holds a second copy of everything the saves write;
// anywhere else the journal does, and nothing in here does anything.
const _fmPath = (): string => `${container()?.env?.USER_DATA_PATH}/mzcz_mirror.json`
const _fmPathTmp = (): string => `${container()?.env?.USER_DATA_PATH}/mzcz_mirror.tmp.json`
const PATIENCE = 4000
const SETTLED = 400

/** the stored text of each key; null for one that was deleted before the file had been read */
const copies = new Map<string, string | null>()
let read = false
let waitedEnough = false
let timer = 0

function files(): FileManager | null {
  if (!container()?.env?.USER_DATA_PATH) return null
  return guard('mirror', () => container()?.getFileSystemManager?.()) ?? null
}
export const _fmOK = (): boolean => !!files()
/** False while file or journal may still bring back an old reign: nobody starts a new one before that. */
export const mirrorReady = (): boolean => read || waitedEnough || !(_fmOK() || databases())

export const mirror = {
  get: (key: string): string | null => copies.get(key) ?? null,
  put(key: string, stored: string): void {
    if (!_fmOK()) return
    copies.set(key, stored)
    _fmWrite()
  },
  drop(key: string): void {
    if (!_fmOK()) return
    if (read) copies.delete(key)
    else copies.set(key, null)
    _fmWrite()
  },
}

// ---- writing: never before the file has been read, or what only the file holds would be gone

const whole = (): string => JSON.stringify(Object.fromEntries(copies))

/** Soon, and first beside the file: a write cut short leaves one of the two whole. */
function _fmWrite(): void {
  clearTimeout(timer)
  if (read) timer = window.setTimeout(() => guard('mirror', writeBoth), SETTLED)
}
function writeBoth(): void {
  const data = whole()
  const manager = files()
  manager?.writeFile({
    filePath: _fmPathTmp(),
    data,
    encoding: 'utf8',
    success: () =>
      manager.readFile({
        filePath: _fmPathTmp(),
        encoding: 'utf8',
        success: (back) => {
          if (back.data === data) manager.writeFile({ filePath: _fmPath(), data, encoding: 'utf8' })
        },
      }),
  })
}
/** At once, because the page may be gone before a timer. */
export function _fmFlushSync(): void {
  clearTimeout(timer)
  if (!read) return
  guard('mirror', () => {
    const manager = files()
    if (manager?.writeFileSync) manager.writeFileSync(_fmPath(), whole(), 'utf8')
    else manager?.writeFile({ filePath: _fmPath(), data: whole(), encoding: 'utf8' })
  })
}

// ---- reading, once, when the app starts

/** Fills the gaps of a cleared or damaged store, then calls `changed`: the title may have a reign to continue now. */
export function _fmHydrate(changed: () => void): void {
  const manager = files()
  const enough = (): void => {
    waitedEnough = true
  }
  setTimeout(enough, PATIENCE)
  if (!manager) return void openJournal().then(enough).then(changed)
  const take = (found: Record<string, unknown>): void => {
    takeOver(found)
    changed()
  }
  readMap(manager, _fmPath(), (found) => (found ? take(found) : readMap(manager, _fmPathTmp(), (other) => take(other ?? {}))))
}
function readMap(manager: FileManager, filePath: string, answer: (found: Record<string, unknown> | null) => void): void {
  const success = ({ data }: { data: string }): void => answer(guard('mirror', () => JSON.parse(data) as Record<string, unknown> | null) ?? null)
  guard('mirror', () => manager.readFile({ filePath, encoding: 'utf8', success, fail: () => answer(null) }))
}
/** Whatever was written or deleted since the start is newer than the file. */
function takeOver(found: Record<string, unknown>): void {
  const newer = copies.size > 0
  for (const [key, stored] of Object.entries(found)) if (!copies.has(key) && typeof stored === 'string') copies.set(key, stored)
  for (const [key, stored] of copies) {
    if (stored === null) copies.delete(key)
    else if (!store.get(key) && comesBack(key)) store.put(key, stored)
  }
  read = true
  if (newer) _fmWrite()
}
export const MIRRORED_HISTORY = 'mzcz_hist'
const comesBack = (key: string): boolean => key !== MIRRORED_HISTORY && !isAside(key) && !key.includes('bak2')
