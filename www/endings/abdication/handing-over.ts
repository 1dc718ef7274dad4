import { change } from '../../core/effects'
import { guard } from '../../core/guard'
import { ops } from '../../core/ops'
import { flagsHold } from '../../core/saves/check'
import { record, text } from '../../core/saves/shapes'
import { tip } from '../../core/shell/notice'
import { raise } from '../../core/shell/scene'
import { closeModal } from '../../core/shell/windows'
import { S } from '../../core/state'
import { noteAll } from '../../core/videos/undo'
import { emperorsName } from '../../family/children/names'
import { fatherReturns, hisPark } from '../../family/succession/retired'
import { showAbdicateEnd } from '../ending'
import { type Handover, handoverOf, restored } from './outcome'
import { handoverWords, PASSED_ON } from './words'

/** Gives the throne away. With `goesOn` the reign is not over: his successor takes it up. */
export function confirmAbdicate(glorious: boolean, goesOn = false): void {
  if (S.dead) return
  closeModal()
  if (goesOn) return passOn(glorious)
  const eid = guard('abdication', () => handoverOf(glorious))
  noteWhoLeaves()
  if (eid) showAbdicateEnd(handoverWords(eid), eid)
  else if (restored()) showAbdicateEnd(PASSED_ON, 'jingui')
  else showAbdicateEnd(handoverWords('shoucheng'), 'shoucheng')
}

/** Whoever wants to see his realm go on must not find it ended: what fails or is refused on the way changes nothing. */
function passOn(glorious: boolean): void {
  const putBack = noteAll()
  if (guard('succession', () => followed(handoverOf(glorious)))) return
  putBack()
  closeModal()
  raise('abdication', 0, 1)
}
function followed(eid: Handover): boolean {
  if (whyNoHeirTo(eid)) return false
  const before = S.generation ?? 0
  noteWhoLeaves()
  ops.successionContinue(eid)
  return (S.generation ?? 0) > before
}

const NOBODY = '此局无可继之统——新君未定，只可收束本局。'
const whyNoHeirTo = (eid: Handover): string => (ops.canSuccessionContinue(eid) ? '' : NOBODY)
export const whyNoSuccessor = (): string => guard('succession', () => whyNoHeirTo(handoverOf(true))) ?? NOBODY

/** Whoever steps down lives on as 太上皇 if the next one goes on. */
export function noteWhoLeaves(): void {
  const era = ((S.generation ?? 0) >= 1 && S.eraName) || '崇祯'
  S.flags._chanweiMark = { name: emperorsName(), era }
}

/** Back to the father who once gave it away; the reign goes on. */
export function confirmAbdicateTaishang(): void {
  const { name, era = '' } = S.flags.taishang ?? {}
  if (!name) return tip(`${hisPark()}无主——无可还政。`)
  closeModal()
  const son = S.emperorName ?? ''
  fatherReturns()
  change({ authority: 10, partyHeat: 8, wenguan: -3 })
  S.log.push(`二世禅还，太上皇${name}再御大宝`)
  raise('throneReturned', name, era, son)
}

flagsHold({ _chanweiMark: record<{ name: string; era: string }>({ name: '', era: '' }, { name: text, era: text }) })
declare module '../../core/state' {
  interface Flags {
    /** who gave the throne away: he lives on if the reign does */
    _chanweiMark: { name: string; era: string }
  }
}
