import { html, type Markup } from '../markup'
import { flagsHold } from '../saves/check'
import { mark, register } from '../saves/shapes'
import { windowShown, windowsOpened } from '../shell/windows'
import { reigning, S } from '../state'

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
/** True the first time that this advice is needed in a reign. */
export function adviceOnce(key: string): boolean {
  if (!reigning() || S.flags[`_guide_${key}`]) return false
  S.flags[`_guide_${key}`] = 1
  return true
}
/** a longer lesson folds behind its first sentence */
const SHORT = 100
let lesson = { key: '', leaf: '', window: 0 }
/** A lesson for the head of a window that is being drawn: there the first time in a reign, until that window closes or another
 * of its leaves is opened. */
export function guideOnce(key: string, words: string, leaf = ''): Markup | false {
  if (adviceOnce(key)) lesson = { key, leaf, window: windowsOpened() + 1 }
  else if (lesson.key !== key || lesson.window !== windowsOpened() || !windowShown()) return false
  else if (lesson.leaf !== leaf) {
    lesson.key = ''
    return false
  }
  if (words.length <= SHORT) return html`<p class="note lesson">${words}</p>`
  const end = words.indexOf('。') + 1
  return html`<details class="lesson"><summary>${words.slice(0, end)}</summary><p class="note">${words.slice(end)}</p></details>`
}
flagsHold({ _seatOnce: register(mark) })
