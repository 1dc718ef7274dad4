// The browser's database, as far as the journal of the saves uses it: one register of texts, and answers that come later.
// It outlives the page, and it may be full.
class PretendedDatabase {
  texts = new Map<string, string>()
  full = false

  open() {
    return answer(() => ({ createObjectStore: () => {}, transaction: () => this.#transaction() }))
  }
  #transaction() {
    const { texts, full } = this
    const transaction = { onabort: () => {}, objectStore: () => register }
    const change = (act: () => void) => (full ? queueMicrotask(() => transaction.onabort()) : act())
    const register = {
      get: (key: string) => answer(() => texts.get(key)),
      getAll: () => answer(() => [...texts.values()]),
      getAllKeys: () => answer(() => [...texts.keys()]),
      put: (text: string, key: string) => change(() => texts.set(key, text)),
      delete: (key: string) => change(() => texts.delete(key)),
      clear: () => change(() => texts.clear()),
    }
    return transaction
  }
}
function answer<T>(result: () => T) {
  const request = { result: undefined as T | undefined, onsuccess: () => {} }
  queueMicrotask(() => {
    request.result = result()
    request.onsuccess()
  })
  return request
}

const host = globalThis as { indexedDB?: unknown }
/** The app finds it when it is opened next. */
export function pretendDatabase(database = new PretendedDatabase()): PretendedDatabase {
  host.indexedDB = database
  return database
}
export function leaveDatabase(): void {
  delete host.indexedDB
}
