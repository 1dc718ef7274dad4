import { isForeigner } from './calling'
import { staysPut } from './duty'
import type { Sitting } from './holding'
import type { OfficialRecord } from './official'
import { _posIdle, awaitsVerdict, isFree } from './out-of-office'
import { _quanSkipWhy } from './readiness'

// Who is free for office. Every list that names men by the dozen asks here: fills, proposals, the ministry's own routine.

/** They stay where they are until the emperor names them: chieftains in their valleys, former ministers at home. */
const AT_HOME = /土司|土守备|在籍|在野/

/** Holds nothing that binds him, and nothing forbids to send him. */
export function atDisposal(official: OfficialRecord, sitting: Sitting): boolean {
  const { post, campaign, _kcImpeach, pos = '' } = official
  if (!isFree(official) || post || campaign || _kcImpeach || _posIdle(pos) || /贡士/.test(pos) || AT_HOME.test(pos) || isForeigner(official))
    return false
  return !_quanSkipWhy(official) && !staysPut(official, sitting)
}
/** The emperor may send a man who still waits for his sentence; the ministry proposes and promotes nobody before it. */
export const mayBeNamed = (official: OfficialRecord, sitting: Sitting): boolean => atDisposal(official, sitting) && !awaitsVerdict(official)
