import { forgetWith, reigning, S } from '../state'
import { store } from '../store'
import { keepSnapshot } from './history'
import { _kBak, _kMain, _kPrev, _kWaiting, _nmOn, SAVE_PREV } from './keys'
import { type Copy, copyOf, newest } from './reading'
import { _dropMirrorKeys, putVerified } from './storage'

// The main save belongs to one reign, played in one page. Before every write the page looks at what stands there:
// its own earlier save is replaced, another reign is sealed first, and what another page wrote since is left alone.
export interface Claim {
  run: string | undefined
  /** the main save as this page last saw it */
  seen: string | null
  /** that was this reign itself */
  ours: boolean
  /** just loaded: nothing is written until the player does something */
  resting: boolean
  /** something may have changed since the last write */
  changed: boolean
  /** so long by now that it is stored with fewer words */
  long: boolean
  /** the last two main saves that this page wrote, and the quarter that has its backup */
  last: string | null
  before: string | null
  backedUp: string
}
export let claim = newClaim()

function newClaim({ ours = false, resting = false } = {}): Claim {
  const seen = reigning() ? store.get(_kMain()) : null
  return { run: S.runId, seen, ours, resting, changed: false, long: false, last: null, before: null, backedUp: '' }
}
export function claimMain(how?: { ours?: boolean; resting?: boolean }): void {
  claim = newClaim(how)
}
export function claimAgain(earlier: Claim): void {
  claim = earlier
}
forgetWith(() => {
  if (!reigning() || claim.run !== S.runId) claimMain()
})

/** Another page has written the main save since this one last looked. */
export function overtaken(): boolean {
  const standing = store.get(_kMain())
  return standing !== null && standing !== claim.seen
}
export const ownsMain = (): boolean => claim.ours && !overtaken()
/** False when another reign stands there and cannot be sealed. */
export const mayReplaceMain = (): boolean => (claim.ours && (S.dead || !somebodyWaits())) || _shieldOldMain(_nmOn()) >= 0

// ---- a finished reign is called back

/** It stands under the main key while its end is looked at. Whoever stood there waits beside it, and nothing else moves. What
 * nobody can read would wait in vain, and is sealed. */
export function stepAside(southern: boolean): boolean {
  if (somebodyWaits(southern)) return false
  const standing = newest(_kMain(southern)) ?? newest(_kBak(southern))
  return standing ? putVerified(_kWaiting(southern), standing.stored, true) : _shieldOldMain(southern) >= 0
}
export const somebodyWaits = (southern = _nmOn()): boolean => !!newest(_kWaiting(southern))

/** Whoever waits has his place again, and the finished reign is the previous life as before. */
export function takePlaceAgain(southern = _nmOn()): void {
  const waiting = newest(_kWaiting(southern))
  if (!waiting) return
  const guest = newest(_kMain(southern))
  const neverLeft = !!guest && (!guest.about.dead || guest.stored === waiting.stored) // the app was killed on the way
  if (!neverLeft) {
    if (!putAway(guest, southern) || !putVerified(_kMain(southern), waiting.stored)) return
    if (claim.seen === guest?.stored) Object.assign(claim, { seen: waiting.stored, ours: false })
  }
  _dropMirrorKeys([_kWaiting(southern)])
}
function putAway(guest: Copy | null, southern: boolean): boolean {
  const livesOn = reigning() && !S.dead && S.runId === guest?.about.runId
  return !guest || livesOn || putVerified(_kPrev(southern), guest.stored)
}

// ---- the seal

/** Before a reign takes the place of another, that one is put away: 1 when it is sealed, 0 when nothing was worth
 * the seal, -1 when the store would not take it and it must stay where it is.
 * `sparing` seals nothing when the store is so full that the reign which had the seal before would be lost: -2. */
export function _shieldOldMain(southern = false, sparing = false): 0 | 1 | -1 | -2 {
  takePlaceAgain(southern)
  if (somebodyWaits(southern)) return -1
  const standing = newest(_kMain(southern)) ?? newest(_kBak(southern))
  const stored = standing?.stored ?? store.get(_kMain(southern))
  if (!stored) return 0
  const sealed = copyOf(store.get(SAVE_PREV))
  if (sealed?.stored === stored) return 1
  const replaces = !sealed || (!!standing && worthMore(standing, sealed))
  const other = replaces ? sealed : standing
  const kept = !other || hasBarelyBegun(other) || keepSnapshot(other)
  if (!replaces) return 0
  const spared = sparing && !!sealed && isMissed(sealed, standing)
  if ((kept || !spared) && putVerified(SAVE_PREV, stored, spared)) return 1
  // a store that takes back what it holds would take the other one too, if that had to go
  return spared && store.put(SAVE_PREV, sealed.stored) ? -2 : -1
}
/** Nobody misses a reign that had barely begun, or an earlier course of the one that takes its place. */
const isMissed = (sealed: Copy, standing: Copy | null): boolean =>
  !hasBarelyBegun(sealed) && !(sealed.about.runId && sealed.about.runId === standing?.about.runId)
/** There is one seal. A living reign has it before a finished one, and of two courses of a reign the longer one.
 * Otherwise the latest reign does, unless it had barely begun, or is still being played: whoever begins anew for better
 * lots, or goes back to a slot, would lose an old reign by it. The other one of the two becomes a snapshot, in the place
 * of an older one, so not for a first quarter. */
function worthMore(standing: Copy, sealed: Copy): boolean {
  if (!standing.about.dead !== !sealed.about.dead) return !standing.about.dead
  const run = standing.about.runId // the oldest saves have none, and are nobody's other course
  if (run && run === sealed.about.runId) return quarterOf(standing) >= quarterOf(sealed)
  if (run && run === S.runId) return false
  return !hasBarelyBegun(standing) || hasBarelyBegun(sealed)
}
const BEGINNINGS = { main: 1627 * 4 + 1, southern: 1645 * 4 + 3 }
const hasBarelyBegun = (copy: Copy): boolean => quarterOf(copy) <= BEGINNINGS[copy.about.nmMode ? 'southern' : 'main']
const quarterOf = ({ about }: Copy): number => about.year * 4 + about.quarter
