import { holds } from '../../core/saves/check'
import { list, number, record, text } from '../../core/saves/shapes'
import { defaults, S } from '../../core/state'
import { _canCrossWenWu, _isWuOfficial, isBornNoble, isForeigner, isTrueEunuch } from './calling'
import type { OfficialRecord } from './official'
import { whyNoPosting } from './out-of-office'
import { isMilitary } from './roles'
import { feedsCourt, outOfReach } from './sea-lord'

// Whether he can be sent to a post now. Every fill, picker and appointment asks here first and repeats the reason.

/** a year at the academy (监), at the palace school (堂), or one imposed after a failed review (考满) */
export interface AcademyEnrolment {
  id: string
  until: number
  gain: number
  kind: '监' | '堂' | '考满'
  loy?: number
}

export const _inGuozijian = (official: OfficialRecord | undefined): boolean => !!enrolmentOf(official)
export const enrolmentOf = (official: OfficialRecord | undefined): AcademyEnrolment | undefined =>
  official && S.guozijian.find(({ id, until }) => id === official.id && until > S.year)
const COURSES = { 监: '国子监课士', 堂: '内书堂读书', 考满: '奉命肄业' } as const
/** What he studies, or nothing. */
export function courseOf(official: OfficialRecord | undefined): string {
  const enrolment = enrolmentOf(official)
  return enrolment ? (COURSES[enrolment.kind] ?? COURSES.监) : ''
}

function _quanStudyWhy(official: OfficialRecord | undefined): string {
  if ((official?.study ?? 0) > 0) return '部院学习未满——期满转正后方可铨注'
  const course = courseOf(official)
  return course && `${course}未满——期满后方可铨注`
}

/** Some whom the register knows from the first year are still children in it. */
const LEAST_AGE = 15
export const isChild = ({ born }: OfficialRecord): boolean => !!born && S.year - born < LEAST_AGE

/** Why he cannot be posted now, or not in this role. */
export function _quanSkipWhy(official: OfficialRecord | undefined, role?: string): string {
  if (!official || official.dead || official.jailed) return '其人不可铨'
  if (official._illRest) return '奉旨养病——期年方愈，不可铨'
  if (official.keepJing) return '已圈定留京'
  if (isChild(official)) return '年齿尚幼，未可任事'
  if (official._ill) return '沉疴未治——病躯不可铨'
  return _quanStudyWhy(official) || (official.retired || official._noReuse ? '废籍不可铨' : whyNoPosting(official.pos)) || wrongCareer(official, role)
}
function wrongCareer(official: OfficialRecord, role: string | undefined): string {
  if (role && isForeigner(official)) return '西士不授外任——历局、军器自有其用'
  if (role && isBornNoble(official)) return '世爵不预铨选——出镇、典兵，自有【五军府】'
  if (role && feedsCourt(official)) return outOfReach(official, '外放')
  if (role && !isMilitary(role) && isTrueEunuch(official)) return '内臣不授牧民之官'
  if (!role || _canCrossWenWu(official) || isMilitary(role) === _isWuOfficial(official)) return ''
  return isMilitary(role) ? '文武分途——武职非行伍不授' : '行伍不预文铨'
}

defaults(() => ({ guozijian: [] }))
holds({ guozijian: list(record<AcademyEnrolment>({ id: '', until: 0, gain: 0 }, { kind: text, loy: number })) })
declare module '../../core/state' {
  interface GameState {
    guozijian: AcademyEnrolment[]
  }
}
