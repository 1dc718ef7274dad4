import { S } from '../../core/state'
import { isForeigner } from './calling'
import { staysPut } from './duty'
import type { Sitting } from './holding'
import type { OfficialRecord } from './official'
import { _posIdle, awaitsVerdict, isFree } from './out-of-office'
import { _quanSkipWhy } from './readiness'

// Who is free for office. Every list that names men by the dozen asks here: fills, proposals, the ministry's own routine.

/** They stay where they are until the emperor names them: chieftains in their valleys, former ministers at home. */
const AT_HOME = /土司|土守备|在籍|在野/
export const isAtHome = ({ pos = '' }: OfficialRecord): boolean => AT_HOME.test(pos)

/** Holds nothing that binds him, and nothing forbids to send him. */
export function atDisposal(official: OfficialRecord, sitting: Sitting): boolean {
  const { post, campaign, _kcImpeach, pos = '' } = official
  if (!isFree(official) || post || campaign || _kcImpeach || _posIdle(pos) || /贡士/.test(pos) || isAtHome(official) || isForeigner(official))
    return false
  return !_quanSkipWhy(official) && !staysPut(official, sitting)
}
/** The emperor may send a man who still waits for his sentence; the ministry proposes and promotes nobody before it. */
export const mayBeNamed = (official: OfficialRecord, sitting: Sitting): boolean => atDisposal(official, sitting) && !awaitsVerdict(official)

/** Called to court for something better, he is not sent back to the province that he has left, nor that year into the post he had. Whom
 * the winter's review removed does not see his province again that year. */
export function wouldReturn({ pos, _calledFrom = '', _calledY }: OfficialRecord, province: string, role: string): boolean {
  const [left, had] = _calledFrom.split('·')
  const thisYear = _calledY === S.year
  if (!pos?.includes('考满入朝')) return thisYear && province === left
  return province === left || (thisYear && role === had)
}
export function noteCall(official: OfficialRecord): void {
  official._calledFrom = `${official.post}·${official.postRole}`
  official._calledY = S.year
}

declare module './official' {
  interface OfficialRecord {
    /** the post from which he was last called to court or removed, and the year */
    _calledFrom?: string
    _calledY?: number
  }
}
