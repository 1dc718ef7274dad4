import { guard } from '../guard'
import { ops } from '../ops'
import { tip } from '../shell/notice'
import { reigning, S } from '../state'
import { _saveFailAlarm, savingAgain } from './alarm'
import { _saveOK, flagsHold } from './check'
import { claim, mayReplaceMain, overtaken, ownsMain } from './claim'
import { SAVE_FORM } from './form'
import { _histPush } from './history'
import { _kBak, _kMain } from './keys'
import { _fmFlushSync } from './mirror'
import { _packSaveStr } from './packing'
import { numbered } from './reading'
import { list, text } from './shapes'
import { _deCycle, _slimForSave } from './slim'
import { putVerified } from './storage'

// Every action ends with `save`. A burst of them is written once, but never later than some seconds.
const BURST = 400
const LONGEST_WAIT = 15_000
const AFTER_DRAWING = 50 // the player sees what he did before the packing holds up the page

let timer = 0
let lastWrite = 0

/** Merged by default, at once with `true`; with `exit` the mirror file too, since the page may be gone in a moment.
 * True only when the reign stands in the store. */
export function save(force?: true | 'exit', evenDead = false): boolean | undefined {
  if (!reigning() || (S.dead && !evenDead)) return false
  guard('top bar', () => ops.syncHud?.())
  if (force === true) return write()
  if (force === 'exit') return saveOnExit()
  claim.changed = true
  writeSoon()
}
function writeSoon(): void {
  clearTimeout(timer)
  const overdue = Math.abs(Date.now() - lastWrite) > LONGEST_WAIT // the clock may have been set back
  timer = window.setTimeout(writeChanges, overdue ? AFTER_DRAWING : BURST)
}
function writeChanges(): void {
  if (reigning() && claim.changed && !claim.resting) guard('save', write)
}
function saveOnExit(): boolean {
  const saved = claim.resting || !claim.changed || write()
  _fmFlushSync()
  return saved
}

/** For a save that the player himself asked for: why nothing was written. The alarm sounds only once, and a newer save
 * of another page has been told already. */
export function tellUnsaved(): void {
  if (!overtaken()) tip('此档未能写入——请抄存档密匣，或导出存档文件。')
}

function touched(): void {
  if (claim.resting && claim.changed) writeSoon()
  claim.resting = false
  claim.changed = true
}
for (const touch of ['pointerdown', 'keydown', 'click']) document.addEventListener(touch, touched, true)

const leaving = (): void => void guard('save', () => save('exit'))
window.addEventListener('pagehide', leaving)
document.addEventListener('visibilitychange', () => document.visibilityState === 'hidden' && leaving())

// ---- writing

function write(): boolean {
  clearTimeout(timer)
  lastWrite = Date.now()
  if (overtaken()) {
    ops.tellOvertaken?.()
    return false
  }
  const stored = liveText()
  if (!stored) {
    _saveFailAlarm('存档受挫：档中有结环之数，已自动导出一份——请报作者。')
    return false
  }
  const written = mayReplaceMain() && (putMain(stored) || putMain(liveText(true)))
  if (!written) {
    _saveFailAlarm()
    return false
  }
  savingAgain()
  guard('backup', keepCopies)
  guard('cloud', () => ops._cloudMaybeAuto?.())
  return true
}
function putMain(stored: string | null): boolean {
  if (!stored || !putVerified(_kMain(), stored)) return false
  Object.assign(claim, { seen: stored, ours: true, resting: false, changed: false, before: claim.last, last: stored })
  return true
}

/** The first save of a quarter turns the one before it into the backup. */
function keepCopies(): void {
  const quarter = `${S.year}-${S.quarter}`
  if (S.flags.ironman || claim.backedUp === quarter) return
  _histPush(claim.last!)
  if (!claim.before) return
  putVerified(_kBak(), claim.before)
  claim.backedUp = quarter
}
export function saveBackup(): void {
  if (!reigning() || S.dead || S.flags.ironman || !ownsMain()) return
  const stored = claim.changed ? liveText() : claim.last
  if (stored && !putVerified(_kBak(), stored)) _saveFailAlarm()
}

// ---- the text

const LONG = 550_000
const LINES = 200
const ERRORS = 6

/** The reign as it is now, packed as it is stored: slots, cloud and codes take this too. Nothing when nobody could
 * load it again: the last sound text stays. */
export function liveText(deep = false): string | null {
  if (!reigning() || !_saveOK(S)) return null
  const errors = ops.recentErrors?.() ?? []
  if (errors.length) S.flags._errLog = errors.slice(-ERRORS)
  guard('deeds', () => ops.noteDeeds?.()) // before the chronicle forgets them
  if (S.log?.length > LINES) S.log = S.log.slice(-LINES)
  S.savedAt = Date.now()
  S.form ??= SAVE_FORM
  let text = slimText(deep || claim.long)
  if (text && text.length > LONG && !deep && !claim.long) {
    claim.long = true
    text = slimText(true)
  }
  return text && _packSaveStr(text)
}
function slimText(deep: boolean): string | null {
  const slim = numbered(_slimForSave(S, deep))
  return guard('save', () => jsonOf(slim)) ?? guard('save', () => jsonOf(_deCycle(slim))) ?? null
}
/** Field by field: a record of hundreds of names takes the browser's slower way, and would take the others with it. */
function jsonOf(state: object): string {
  const fields = Object.entries(state).filter(([, value]) => value !== undefined)
  return `{${fields.map(([name, value]) => `${JSON.stringify(name)}:${JSON.stringify(value)}`).join(',')}}`
}

flagsHold({ _errLog: list(text) })
declare module '../state' {
  interface Flags {
    _errLog: string[]
  }
}
