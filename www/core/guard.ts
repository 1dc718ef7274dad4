// What went wrong, for the developer; the player reads a sentence instead.
const listeners: ((label: string, error: unknown) => void)[] = []

export function onError(listener: (label: string, error: unknown) => void): void {
  listeners.push(listener)
}
export function log(label: string, error: unknown): void {
  console.error(label, error)
  for (const listener of listeners) listener(label, error)
}
/** Runs a step whose failure must not stop what comes after it. */
export function guard<T>(label: string, step: () => T): T | undefined {
  try {
    return step()
  } catch (error) {
    log(label, error)
    return undefined
  }
}
export const messageOf = (error: unknown): string => (error instanceof Error ? error.message : String(error))
