import { tellInTurn } from '../../../core/shell/in-turn'
import { S } from '../../../core/state'

/** What the new reign began with is told once, beside whatever else comes up. */
export function tryStartNote(): false {
  const { _startNote, _startNoteShown } = S.flags
  if (_startNote && !_startNoteShown) {
    S.flags._startNoteShown = 1
    tellInTurn(_startNote, 5200)
  }
  return false
}

declare module '../../../core/state' {
  interface Flags {
    _startNoteShown: 1
  }
}
