import { _q4, _q4Now } from '../../core/calendar'
import { provinceNamed } from '../../core/reign/lands'
import { S } from '../../core/state'
import type { Finding } from '../winter-review/judging'
import { _isVillain } from './calling'
import { governsBadly } from './governing'
import type { OfficialRecord } from './official'
import { pinOf } from './ranks'
import { _inGuozijian } from './readiness'
import { ROLES } from './roles'
import { isAtSeaOrInFujian } from './sea-lord'

// Who is praised and who is censured: the winter's review, the end of a term and the call to court must agree in their words. What
// each of them gives or takes, it decides by itself.

export const REMOVED: readonly Finding[] = ['struck', 'recalled', 'weak']

const findingOn = ({ id }: OfficialRecord): Finding | undefined => S.flags._v314KcPlan?.verdicts.find((verdict) => verdict.id === id)?.finding
/** What the last review says of him, settled or not. */
export const isPraised = (official: OfficialRecord): boolean => findingOn(official) === 'good' || official._praisedY === S.year
const A_YEAR = 4
/** The report has said so within the year. */
export const letsThingsSlide = ({ _idleQ }: OfficialRecord): boolean => !!_idleQ && _q4Now() - _idleQ < A_YEAR
/** He has left a fallen city over its wall, and no court has heard his case: a year in his next post makes up for it. */
const hasDeserted = ({ _taogui, _sinceQ }: OfficialRecord): boolean => !!_taogui && _q4Now() - _q4(_sinceQ) < A_YEAR
export const isCensured = (official: OfficialRecord): boolean => {
  const finding = findingOn(official)
  return (
    letsThingsSlide(official) ||
    hasDeserted(official) ||
    !!official._kcImpeach ||
    official._removedY === S.year ||
    finding === 'marked' ||
    (!!finding && REMOVED.includes(finding))
  )
}

const LOYAL = 30
/** The same report may say that he takes, has lost towns or lets things slide; the last review, that he is to be watched. */
export const isPraiseworthy = (official: OfficialRecord): boolean =>
  !_isVillain(official) && !governsBadly(official) && !isCensured(official) && (official.loyalty ?? 50) >= LOYAL

const TERM = 12

/** After three years in a calm province an able man may be called to court, unless he has been told to study where he is. */
export function hasDoneWell(official: OfficialRecord, now: number = _q4Now()): boolean {
  const { ability, post, campaign, _liuren, _sinceQ } = official
  if (_inGuozijian(official)) return false
  if (ability < 70 || now - _q4(_sinceQ) < TERM || campaign || _liuren || isAtSeaOrInFujian(official)) return false
  if (pinOf(official) > ROLES.知州!.need!) return false // nothing better would be open to him yet
  const province = provinceNamed(post!)
  return !!province && (province.unrest ?? 30) < 45
}

declare module './official' {
  interface OfficialRecord {
    /** the quarter in which the report last said that he lets his office slide or reviles the throne */
    _idleQ?: number
  }
}
