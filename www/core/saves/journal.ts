import { messageOf } from '../guard'
import { reigning } from '../state'
import { store, watchStore } from '../store'
import { _kBak, _kMain, isAside } from './keys'
import { copyOf, isDamaged, isLater } from './reading'

// A browser writes its key-value store to the disk when it likes, sometimes minutes late. An app that is killed before
// that finds the store as it was. A database is written at once: it keeps the same texts, and both count the changes,
// which tells when the store has fallen behind.
const COUNT = 'mzcz_changes'
const TEXTS = 'texts'
const countOf = (text: unknown): number => Number(text) || 0
const counted = (): number => countOf(store.get(COUNT))

let journal: IDBDatabase | null = null
/** not in the journal yet; null for what was deleted */
const changes = new Map<string, string | null>()

/** Where cookies are blocked, Firefox throws as soon as it is named. */
export function databases(): IDBFactory | null {
  try {
    return globalThis.indexedDB ?? null
  } catch {
    return null
  }
}

if (databases())
  watchStore((key, text) => {
    if (key === COUNT || isAside(key)) return
    if (journal && !changes.size) queueMicrotask(() => writeDown())
    changes.set(key, text)
  })

/** What changed in one go stands there whole, or not at all. */
function writeDown(afresh = false): void {
  if (!journal || !(changes.size || afresh)) return
  try {
    const transaction = journal.transaction(TEXTS, 'readwrite')
    transaction.onabort = giveUp
    store.put(COUNT, String(counted() + 1)) // first, so that the journal is never ahead of a living store
    const texts = transaction.objectStore(TEXTS)
    if (afresh) texts.clear()
    for (const [key, text] of changes) text === null ? texts.delete(key) : texts.put(text, key)
    texts.put(String(counted()), COUNT)
    changes.clear()
  } catch (error) {
    console.warn(`journal: ${messageOf(error)}`)
    giveUp()
  }
}
/** It has a gap now: the store counts on alone, and the next start copies everything anew. */
function giveUp(): void {
  journal = null
  store.put(COUNT, String(counted() + 1))
}

// ---- when the app starts

/** Brings back what the store has lost. The page then starts over, since it has read the old texts already. */
export async function openJournal(startOver = (): void => location.reload()): Promise<void> {
  if (!databases()) return
  try {
    const database = await open()
    const kept = countOf(await done(database.transaction(TEXTS).objectStore(TEXTS).get(COUNT)))
    if (kept > counted()) await new Promise((later) => setTimeout(later, HEARSAY))
    if (kept > counted()) {
      await bringBack(database)
      if (counted() === kept) startOver()
      return
    }
    await mendMain(database)
    journal = database
    const inStep = kept === counted()
    if (!inStep) for (const key of store.keys()) if (key !== COUNT && !isAside(key)) changes.set(key, store.get(key))
    writeDown(!inStep)
  } catch (error) {
    console.warn(`journal: ${messageOf(error)}`)
  }
}
/** A page hears a little late of what another one has just stored. */
const HEARSAY = 300

async function bringBack(database: IDBDatabase): Promise<void> {
  const texts = database.transaction(TEXTS).objectStore(TEXTS)
  const [keys, values] = await Promise.all([done(texts.getAllKeys()), done(texts.getAll())])
  const kept = new Map(keys.map((key, i) => [String(key), String(values[i])]))
  for (const [key, text] of kept) if (key !== COUNT && !isOlder(text, store.get(key))) store.put(key, text)
  store.put(COUNT, kept.get(COUNT)!)
}
/** A main save that the store holds damaged stands here as it was written. */
async function mendMain(database: IDBDatabase): Promise<void> {
  for (const southern of [false, true]) {
    const key = _kMain(southern)
    if (!isDamaged(key)) continue
    const text: unknown = await done(database.transaction(TEXTS).objectStore(TEXTS).get(key))
    const whole = typeof text === 'string' && !!copyOf(text) && !isOlder(text, store.get(_kBak(southern)))
    if (whole && !reigning()) store.put(key, text)
  }
}
/** Whatever the count says: no reign ever gives way to an older one. */
function isOlder(text: string, standing: string | null): boolean {
  const [copy, other] = [copyOf(text), copyOf(standing)]
  return !!copy && !!other && isLater(other, copy)
}

function open(): Promise<IDBDatabase> {
  const request = databases()!.open('mzcz', 1)
  request.onupgradeneeded = () => request.result.createObjectStore(TEXTS)
  return done(request)
}
const done = <T>(request: IDBRequest<T>): Promise<T> =>
  new Promise((resolve, reject) => {
    request.onsuccess = () => resolve(request.result)
    request.onerror = () => reject(request.error)
  })
