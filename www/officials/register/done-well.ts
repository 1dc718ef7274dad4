import { _q4, _q4Now } from '../../core/calendar'
import { own, S } from '../../core/state'
import type { Finding } from '../winter-review/judging'
import { _isVillain } from './calling'
import { governsBadly } from './governing'
import type { OfficialRecord } from './official'
import { pinOf } from './ranks'
import { _inGuozijian } from './readiness'
import { ROLES } from './roles'
import { isAtSeaOrInFujian } from './sea-lord'

// Who is praised and who is censured: the winter's review, the end of a term and the call to court must agree.

export const REMOVED: readonly Finding[] = ['struck', 'recalled', 'weak']

const findingOn = ({ id }: OfficialRecord): Finding | undefined => S.flags._v314KcPlan?.verdicts.find((verdict) => verdict.id === id)?.finding
/** What the last review says of him, settled or not. */
export const isPraised = (official: OfficialRecord): boolean => findingOn(official) === 'good' || official._praisedY === S.year
const A_YEAR = 4
/** The report has said so within the year. */
export const letsThingsSlide = ({ _idleQ }: OfficialRecord): boolean => !!_idleQ && _q4Now() - _idleQ < A_YEAR
export const isCensured = (official: OfficialRecord): boolean => {
  const finding = findingOn(official)
  return (
    letsThingsSlide(official) ||
    !!official._kcImpeach ||
    official._removedY === S.year ||
    finding === 'marked' ||
    (!!finding && REMOVED.includes(finding))
  )
}

const TERM = 12

/** Nobody is praised who was found wanting in the same winter, or helps himself for all to see. */
export function hasDoneWell(official: OfficialRecord, now: number = _q4Now()): boolean {
  const { ability, post, campaign, _liuren, _sinceQ } = official
  if (isCensured(official) || _isVillain(official) || _inGuozijian(official) || governsBadly(official)) return false
  if (ability < 70 || now - _q4(_sinceQ) < TERM || campaign || _liuren || isAtSeaOrInFujian(official)) return false
  if (pinOf(official) > ROLES.知州!.need!) return false // nothing better would be open to him yet
  const province = own(S.provinces, post!)
  return !!province && (province.unrest ?? 30) < 45
}

declare module './official' {
  interface OfficialRecord {
    /** the quarter in which the report last said that he lets his office slide or reviles the throne */
    _idleQ?: number
  }
}
