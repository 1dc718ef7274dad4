import { _q4, _q4Now, type QuarterStamp, stampNow } from '../../../core/calendar'
import { gain, S } from '../../../core/state'
import { atCourt } from '../../../officials/offices/at-court'
import { _liubuOfficer, _liubuShiOfficer } from '../../../officials/offices/ministries'
import type { OfficialRecord } from '../../../officials/register/official'
import { courtGain } from '../../../officials/trust/trust'

export const LECTURE_COST = 2
export const isLectured = (): boolean => S.flags._jyQ === stampNow()
/** For a whole quarter nobody has read to him. */
export const lecturesRest = (): boolean => _q4Now() - _q4(S.flags._jyQ) > 1
/** The minister of rites reads, or his deputy while he is away, and what that is worth to the civil officials. */
export function lecturer(): { official?: OfficialRecord; able: boolean; favour: number } {
  const official = [_liubuOfficer('礼'), _liubuShiOfficer('礼')].find((head) => !!head && atCourt(head)) ?? undefined
  const able = (official?.ability ?? 50) >= 70
  return { official, able, favour: 1 + (official ? 1 : 0) + (able ? 1 : 0) }
}
/** The quarter's lecture, held in person or by itself; whoever holds it pays for it. */
export function attendLecture(): void {
  const { official, favour } = lecturer()
  S.flags._jyQ = stampNow()
  gain(S, 'wenguan', favour)
  if (official) gain(official, 'loyalty', 2)
  courtGain(1, '经筵礼遇儒臣——君臣同寅')
}

/** The classics are read to the emperor every quarter, unless he forbids it or has nothing left to listen with. */
export function lecture(): string | undefined {
  const wanted = S.flags._jyAuto ?? 1
  if (!wanted || isLectured() || S.energy <= LECTURE_COST) return
  const { official, favour } = lecturer()
  S.energy -= LECTURE_COST
  attendLecture()
  S.log.push('经筵日讲（如仪自讲）')
  return official ? `经筵日讲如仪·文官+${favour}（${official.name}侍讲）` : `经筵日讲不辍·文官+${favour}` // where nobody keeps the ceremonies, nothing is done by them
}

declare module '../../../core/state' {
  interface Flags {
    /** the lecture of itself: on unless switched off; and the quarter of the last one */
    _jyAuto: 0 | 1
    _jyQ: QuarterStamp
  }
}
