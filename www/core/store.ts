import { messageOf } from './guard'

// The platform's key-value store: small, and it may be full, forbidden or cleared by the host. Nothing here throws.
const box = (): Storage | null => {
  try {
    return globalThis.localStorage ?? null
  } catch {
    return null
  }
}
const OURS = 'mzcz_'

let witness: (key: string, text: string | null) => void = () => {}
/** Who hears of every text that was stored, and with null of every one that was deleted. */
export function watchStore(hear: typeof witness): void {
  witness = hear
}

export const store = {
  get(key: string): string | null {
    try {
      return box()?.getItem(key) ?? null
    } catch {
      return null
    }
  },
  /** false when the store is full or refuses */
  put(key: string, text: string): boolean {
    try {
      const place = box()
      place?.setItem(key, text)
      witness(key, text)
      return !!place
    } catch (error) {
      console.warn(`store refused ${key}: ${messageOf(error)}`)
      return false
    }
  },
  drop(key: string): void {
    try {
      box()?.removeItem(key)
      witness(key, null)
    } catch {}
  },
  /** the game's own keys; other programs may share the store */
  keys(): string[] {
    try {
      const place = box()
      return Array.from({ length: place?.length ?? 0 }, (_, i) => place!.key(i) ?? '').filter((key) => key.startsWith(OURS))
    } catch {
      return []
    }
  },
}

/** A stored record, or nothing when it is missing or unreadable. */
export function readRecord(key: string): Record<string, unknown> | null {
  try {
    const value: unknown = JSON.parse(store.get(key) ?? 'null')
    return value && typeof value === 'object' && !Array.isArray(value) ? (value as Record<string, unknown>) : null
  } catch {
    return null
  }
}

/** A player's choice about this device. Where the store refuses it, it holds until the page closes. */
export function deviceChoice(key: string): { get(): string | null; set(value: string): void } {
  let chosen: string | null = null
  return {
    get: () => chosen ?? store.get(key),
    set(value) {
      chosen = store.put(key, value) ? null : value
    },
  }
}
