import { messageOf, onError } from '../guard'
import { offer } from '../ops'
import { store } from '../store'

// The last things that went wrong, for support on real devices: they stay on this device, the panel behind the build's
// name shows them, and the next save takes them along.
const KEY = 'mzcz_boot_errs'
const KEPT = 8

export const _bootErrs: string[] = storedErrors()
let sinceStart = false

/** What the save takes along: nothing, until something has gone wrong since the app was opened. */
const recentErrors = (): string[] => (sinceStart ? _bootErrs.slice(-6) : [])

function storedErrors(): string[] {
  try {
    const list: unknown = JSON.parse(store.get(KEY) ?? '[]')
    return Array.isArray(list) ? list.map(String).slice(-KEPT) : []
  } catch {
    return []
  }
}
function record(line: string): void {
  _bootErrs.push(line)
  if (_bootErrs.length > KEPT) _bootErrs.shift()
  sinceStart = true
  store.put(KEY, JSON.stringify(_bootErrs))
}

/** the first line of the stack that names a script and a line in it */
const whereFrom = (error: unknown): string => (error instanceof Error && error.stack?.split('\n').find((line) => /\.[jt]s\S*:\d+/.test(line))) || ''

export function recordErrors(): void {
  onError((label, error) => record(`${label} ${messageOf(error)} ${whereFrom(error)}`.replace(/\s+/g, ' ').trim().slice(0, 220)))
  window.addEventListener('error', ({ message, filename, lineno }) => {
    record(`${message || '?'} @${String(filename ?? '').replace(/.*\//, '')}:${lineno || ''}`)
  })
  window.addEventListener('unhandledrejection', ({ reason }) => record(`Promise: ${String(reason ?? '?').slice(0, 120)}`))
}

const operations = { recentErrors }
offer(operations)
type Operations = typeof operations
declare module '../ops' {
  interface Ops extends Operations {}
}
