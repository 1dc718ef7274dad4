import { ops } from '../../../core/ops'
import { isHeld } from '../../../core/reign/lands'
import { _capFor, dependentNote } from '../../../core/reign/provincial-posts'
import { own, S } from '../../../core/state'
import { isSeated } from '../../../officials/register/duty'
import { readSeats } from '../../../officials/register/holding'
import { jiguanBlockTip } from '../../../officials/register/native-place'
import type { OfficialRecord } from '../../../officials/register/official'
import { pinOf } from '../../../officials/register/ranks'
import { _quanSkipWhy } from '../../../officials/register/readiness'

// Treasurer and judge of a province: what they are for, and who may be proposed.

export type SeatKey = 'buzheng' | 'ancha'
interface ProvincialSeat {
  role: '布政使' | '按察使'
  /** the lowest rank that is proposed, and the lowest that holds it in full; 1 is the highest */
  most: number
  full: number
  does: string
  ranks: string
  /** when nobody is left */
  nobody: string
}
export const SEATS: Readonly<Record<SeatKey, ProvincialSeat>> = {
  buzheng: {
    role: '布政使',
    most: 4,
    full: 3,
    does: '布政使掌一省钱谷户口——得其人则动乱渐戢、户口渐蕃。',
    ranks: '三品以上实授，四品权摄署理（衔不随职进，考满方足品）',
    nobody: '朝中无资序合例之臣——布政使须四品以上方与推（三品实授、四品权摄署理）。可俟考满自迁、科举得人后再补。',
  },
  ancha: {
    role: '按察使',
    most: 5,
    full: 4,
    does: '按察使掌一省刑名按劾——得其人则知府贪墨受制、粉饰难行。',
    ranks: '四品以上实授，五品权摄署理',
    nobody: '朝中无资序合例之臣——按察使须五品以上方与推（四品实授、五品权摄署理）。可俟考满自迁、科举得人后再补。',
  },
}
const ABLE = 55

/** Nothing where the throne appoints a treasurer and a judge. */
export function whyNoSeats(province: string, key: SeatKey): string {
  if (!isHeld(own(S.provinces, province)) || ops.nmProvBlock?.(province)) return '此地政令不行——无可铨补。'
  return _capFor(province, SEATS[key].role) ? '' : dependentNote(province)
}

export function whyNotProposed(official: OfficialRecord, province: string, key: SeatKey, sitting = readSeats()): string {
  const { role, most } = SEATS[key]
  const { campaign, post, postRole, ledArmy, shoubeiFu, faction, ability = 0 } = official
  const busy = campaign || post || postRole || ledArmy || shoubeiFu || isSeated(official, sitting)
  const rank = pinOf(official)
  return (
    _quanSkipWhy(official, role) ||
    (busy && '其人已有职事。') ||
    ((faction?.includes('宦') || ability < ABLE || rank < 1 || rank > most) && '其人资序不合。') ||
    jiguanBlockTip(official, province, role)
  )
}
export function candidates(province: string, key: SeatKey): OfficialRecord[] {
  const sitting = readSeats()
  return S.officials.filter((official) => !whyNotProposed(official, province, key, sitting))
}
/** Looks no further than the first who could be proposed: the province's panel asks whenever it is drawn. */
export function whyNobody(province: string, key: SeatKey): string {
  const sitting = readSeats()
  return S.officials.some((official) => !whyNotProposed(official, province, key, sitting)) ? '' : SEATS[key].nobody
}
export const isActing = (official: OfficialRecord, key: SeatKey): boolean => pinOf(official) > SEATS[key].full
