/** A key-value store with a will of its own: it may hold little, refuse everything, or lose what it held. */
export class PretendedStore implements Storage {
  [name: string]: unknown
  #held = new Map<string, string>()
  /** characters that it holds at most, keys included */
  room = Number.POSITIVE_INFINITY
  refuses = false

  get length(): number {
    return this.#held.size
  }
  key(index: number): string | null {
    return [...this.#held.keys()][index] ?? null
  }
  getItem(key: string): string | null {
    return this.#held.get(key) ?? null
  }
  setItem(key: string, value: string): void {
    let used = key.length + String(value).length
    for (const [name, text] of this.#held) if (name !== key) used += name.length + text.length
    if (this.refuses || used > this.room) throw new DOMException('full', 'QuotaExceededError')
    this.#held.set(key, String(value))
  }
  removeItem(key: string): void {
    this.#held.delete(key)
  }
  clear(): void {
    this.#held.clear()
  }
  keys(): string[] {
    return [...this.#held.keys()]
  }
}
/** Puts it in the place of the browser's own. */
export function pretendStore(store = new PretendedStore()): PretendedStore {
  Object.defineProperty(globalThis, 'localStorage', { value: store, configurable: true, writable: true })
  return store
}
