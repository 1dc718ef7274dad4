import { guard } from '../core/guard'
import { ops } from '../core/ops'
import { ownsMain, somebodyWaits, takePlaceAgain } from '../core/saves/claim'
import { liveText } from '../core/saves/save'
import { _dropMirrorKeys, _kBak, _kMain, _kPrev, putVerified } from '../core/saves/storage'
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
  if (somebodyWaits()) takePlaceAgain()
  else _dropMirrorKeys([_kMain(), _kBak()])
}

/** The reign as it is in memory. False when the store would not take it. */
function _archivePrevLife(): boolean {
  const text = liveText()
  return !!text && putVerified(_kPrev(), text)
}
