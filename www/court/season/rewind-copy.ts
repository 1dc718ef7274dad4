import { claim } from '../../core/saves/claim'
import { type Copy, copyOf, newest } from '../../core/saves/reading'
import { _saveRawStr, REWIND } from '../../core/saves/storage'

// The beginning of the quarter, so that a lost reign can go back to it. It is the save that has just been written.
let inMemory: string | null = null

export function keepRewindCopy(): void {
  if (!claim.last) return
  inMemory = claim.last
  _saveRawStr(REWIND, claim.last)
}
/** Whoever rewinds resumes it like any other stored reign, and sees to it that it is this one. */
export const rewindCopy = (): Copy | null => newest(REWIND) ?? copyOf(inMemory)

export function forgetRewind(): void {
  inMemory = null
}
