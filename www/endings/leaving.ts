import { guard } from '../core/guard'
import { ops } from '../core/ops'
import { flagsHold } from '../core/saves/check'
import { ownsMain } from '../core/saves/claim'
import { SAVE_PREV } from '../core/saves/keys'
import { copyOf } from '../core/saves/reading'
import { liveText } from '../core/saves/save'
import { text } from '../core/saves/shapes'
import { _dropMirrorKeys, _kBak, _kMain, _kPrev, putVerified } from '../core/saves/storage'
import { S } from '../core/state'
import { store } from '../core/store'
import { bankPts } from './paying'

// Out of a finished reign. It stays on this device as the previous life, and its place is free for the next one.

export function finishRebirth(): void {
  leaveFinishedReign()
  ops.showTitle()
}
export function goTree(): void {
  leaveFinishedReign()
  ops.showTitle()
  ops.showTree()
}

function leaveFinishedReign(): void {
  bankPts()
  const kept = guard('previous life', _archivePrevLife)
  // What stands under the main key may be another reign, still played: this one was only looked at.
  // And a reign that could not be archived keeps its place until the next one seals it.
  if (!kept || !ownsMain()) return
  _dropMirrorKeys([_kMain(), _kBak()])
  giveBack()
}

/** The reign that was still played when this one was called back from the title takes its place again. */
function giveBack(): void {
  const sealed = copyOf(store.get(SAVE_PREV))
  if (!S.flags._displaced || sealed?.about.runId !== S.flags._displaced) return
  if (putVerified(_kMain(), sealed.stored)) _dropMirrorKeys([SAVE_PREV])
}

/** The reign as it is in memory. False when the store would not take it. */
function _archivePrevLife(): boolean {
  const text = liveText()
  return !!text && putVerified(_kPrev(), text)
}

flagsHold({ _displaced: text })
declare module '../core/state' {
  interface Flags {
    /** the reign that was still played when this finished one was called back */
    _displaced: string
  }
}
