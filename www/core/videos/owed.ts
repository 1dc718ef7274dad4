import { type QuarterStamp, stampNow } from '../calendar'
import type { Plain } from '../ops'
import { reigning, S } from '../state'
import { readRecord, store } from '../store'

// A phone may end the game while a video covers it. What a video still owes therefore stands in the store, with the reign
// and the quarter that asked for it, until the reward itself has been saved.

const KEY = 'mzcz_ad_pend'
/** Afterwards nobody remembers what he watched it for. */
const REMEMBERED = 600_000

export interface Owed {
  slot: string
  about: Plain[]
  /** when it was asked for, and then when it had been watched; names the video */
  t0: number
  ended?: 1
  /** no reign when it pays into the record that outlives them all */
  run: string
  quarter: QuarterStamp
}

export function noteOwed(slot: string, about: Plain[], anywhere = false): Owed {
  const owed: Owed = { slot, about, t0: Date.now(), run: anywhere ? '' : S.runId, quarter: stampNow() }
  write(owed)
  return owed
}
export function noteWatched(owed: Owed): void {
  write(Object.assign(owed, { t0: Date.now(), ended: 1 }))
}
const write = (owed: Owed): void => void store.put(KEY, JSON.stringify(owed))

/** No save can claim by itself what it was never owed on this device. */
export const isNoted = (video: number): boolean => readRecord(KEY)?.t0 === video
export const dropOwed = (): void => store.drop(KEY)

/** What was watched to its end and never paid. What nobody can be owed any more is dropped. */
export function stillOwed(): Owed | null {
  const { slot, about, t0, ended, run, quarter } = (readRecord(KEY) ?? {}) as Partial<Owed>
  if (ended && typeof slot === 'string' && typeof run === 'string' && typeof t0 === 'number' && Date.now() - t0 <= REMEMBERED) {
    return { slot, about: Array.isArray(about) ? about : [], t0, ended: 1, run, quarter: quarter as QuarterStamp }
  }
  dropOwed()
  return null
}
export const isOwedHere = ({ run, quarter }: Owed): boolean => reigning() && (!run || (run === S.runId && quarter === stampNow()))
