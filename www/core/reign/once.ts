import type { OfficialRecord } from '../../officials/register/official'
import { _q4Now } from '../calendar'
import { adviseInTurn } from '../shell/in-turn'
import { gain, reigning, S } from '../state'

// What may happen only once: to a person, to a seat, in a reign, in a quarter.

/** True the first time for this person or house. The mark travels with the record, also through dismissal and recall. */
export function _onceMark(record: { _once?: Record<string, 1> } | undefined, key: string): boolean {
  if (!record) return true
  record._once ??= {}
  if (record._once[key]) return false
  record._once[key] = 1
  return true
}
/** True the first time that the seat is filled in this reign. */
export function _seatOnce(seat: string): boolean {
  S.flags._seatOnce ??= {}
  if (S.flags._seatOnce[seat]) return false
  S.flags._seatOnce[seat] = 1
  return true
}
/** A word of advice, the first time that it is needed in a reign. */
export function guideOnce(key: string, words: string): void {
  if (!reigning() || S.flags[`_guide_${key}`]) return
  S.flags[`_guide_${key}`] = 1
  adviseInTurn(words, 5200)
}

/** An official's graft rises by itself at most once a quarter, whoever asks first. */
export function _graftNatUp(official: OfficialRecord | undefined, most = 92): boolean {
  if (!official || official.dead || official.jailed || official._gq === _q4Now()) return false
  official._gq = _q4Now()
  official.graft ??= 25
  gain(official, 'graft', 1, most)
  return true
}
