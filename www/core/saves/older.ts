import { SAVE_FORM } from './form'
import { _kBak, _kBak2, _kMain, _kPrev, _kSlots, SAVE_PREV } from './keys'
import { newest } from './reading'

/** Whether an older version of the game has been played on this device: it left a reign that nobody has gone on with since. */
export function playedOlderVersion(): boolean {
  const keys = [false, true].flatMap((southern) => [_kMain(southern), _kBak(southern), _kBak2(southern), _kPrev(southern), ..._kSlots(southern)])
  return [...keys, SAVE_PREV].some((key) => {
    const copy = newest(key)
    return !!copy && (copy.about.form ?? 0) < SAVE_FORM
  })
}
