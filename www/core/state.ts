import type { Call } from './ops'

// The run: plain records, lists and numbers that survive a round trip through JSON. Every module declares
// the fields and flags that it owns by merging into these two.
export interface Flags {}
export interface GameState {
  flags: Partial<Flags>
  /** questions that wait for an answer; the last one is open */
  asked: Call[]
  /** what of a change was less than a whole point; provinces, lands and units have the same */
  rest?: Record<string, number>
}

/** Empty while no reign is loaded, though its type says otherwise: what runs on the title asks `reigning()` first. */
export let S = {} as GameState
export const reigning = (): boolean => 'flags' in S

/** A copy that shares nothing with its original: of a table's row, or of the run. */
export const copyOf = <T>(data: T): T => JSON.parse(JSON.stringify(data))

/** What a record itself holds under a name that may come from a save: under `__proto__` or `constructor` every record has
 * something that nobody put there. */
export const own = <T>(record: Readonly<Record<string, T>>, name: string): T | undefined => (isInherited(name) ? undefined : record[name])
export const isInherited = (name: unknown): boolean => typeof name === 'string' && name in Object.prototype

const makers: (() => Partial<GameState>)[] = [() => ({ flags: {}, asked: [] })]

/** What a field means while it is missing from a save; never the mark of a beginning. */
export function defaults(make: () => Partial<GameState>): void {
  makers.push(make)
}
export function complete(record: Partial<GameState>): GameState {
  const whole = {}
  for (const make of makers) Object.assign(whole, make())
  for (const [key, value] of Object.entries(record)) if (value !== undefined) Object.assign(whole, { [key]: value })
  return whole as GameState
}

const forgetful: (() => void)[] = []
/** What a module keeps outside the run, it forgets here. */
export function forgetWith(forget: () => void): void {
  forgetful.push(forget)
}

/** The only way to replace the run: new reign, load, rollback, rewind. */
export function installState(record: Partial<GameState>): void {
  S = complete(record)
  for (const forget of forgetful) forget()
}
export function leaveReign(): void {
  S = {} as GameState
  for (const forget of forgetful) forget()
}

// Meters that `clamp` rounds to whole points: what is below one point waits on the record until it makes one.
const WHOLE = new Set(['people', 'wenguan', 'eunuch', 'xungui', 'army', 'gentry', 'harem', 'foreign', 'fanbu', 'zongshi'])
for (const key of ['energy', 'intel', 'authority', 'unrest', 'morale', 'supply']) WHOLE.add(key)

type MeterOf<R> = { [K in keyof R]-?: NonNullable<R[K]> extends number ? (K extends string ? K : never) : never }[keyof R]

/** Raises a meter towards `most`; one that already stands higher stays. */
export function gain<R extends object>(record: R, meter: MeterOf<R>, by: number, most = 100): void {
  move(record, meter, Math.abs(by), (now, next) => (now >= most ? now : Math.min(most, next)))
}
/** Lowers a meter towards `least`; one that already stands lower stays. */
export function loss<R extends object>(record: R, meter: MeterOf<R>, by: number, least = 0): void {
  move(record, meter, -Math.abs(by), (now, next) => (now <= least ? now : Math.max(least, next)))
}
function move(record: object, meter: string, by: number, bound: (now: number, next: number) => number): void {
  const meters = record as Record<string, number> & { rest?: Record<string, number> }
  const now = meters[meter] ?? 0
  let step = by
  if (WHOLE.has(meter)) {
    const told = Math.trunc(by) // whole points move at once, whatever waits
    const rest = (Number(meters.rest?.[meter]) || 0) + by - told
    const made = Math.trunc(rest + Math.sign(rest) * 1e-9)
    step = told + made
    const left = rest - made
    if (Math.abs(left) > 1e-9) meters.rest = { ...meters.rest, [meter]: left }
    else if (meters.rest) delete meters.rest[meter]
  }
  const next = bound(now, now + step)
  if (Number.isFinite(next)) meters[meter] = next
}
