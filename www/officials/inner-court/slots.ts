import { S } from '../../core/state'
import { byAbility, soldiersFirst, waitingMen } from '../fills/placing'
import { _eunuchInPost, isEunuch } from '../register/calling'
import { dufuBusy, isSeated } from '../register/duty'
import { frontierBusy } from '../register/frontier'
import { readSeats } from '../register/holding'
import type { OfficialRecord } from '../register/official'
import { freeOfficial, isFree, whyAtRest } from '../register/out-of-office'
import { _inGuozijian } from '../register/readiness'
import { INNER_COURT } from '../register/seat-names'

// The five seats of the inner court, and who can sit there.

export type SlotKey = keyof typeof INNER_COURT
export interface Slot {
  k: SlotKey
  name: string
  /** for eunuchs */
  eu: boolean
  minAb: number
  desc: string
}
const row = (k: SlotKey, eu: boolean, minAb: number, desc: string): Slot => ({ k, name: INNER_COURT[k], eu, minAb, desc })
export const NT_SLOTS: readonly Slot[] = [
  row('zy', true, 50, '内相之首，掌批红之印——宦官渐附，耳目渐密；才高而皇威替，则批红之权渐重。'),
  row('bb1', true, 45, '随堂秉笔——奏折有「交司礼监代批」之选，圣躬稍暇。'),
  row('bb2', true, 45, '随堂秉笔——与上同，二员迭相代。'),
  row('jinyi', false, 55, '掌缇骑诏狱，正三品——才≥60则耳目逐季渐密；心怀叵测者居之，反为腹心之患。'),
  row('dongchang', true, 55, '东厂缉事——才≥60则厂卫动过一回，歇得短些。'),
]
export const slotOf = (key: string): Slot | undefined => NT_SLOTS.find(({ k }) => k === key)
export const holderOf = ({ k }: Slot): OfficialRecord | undefined => freeOfficial(S.neiting[k])

/** Whom the emperor may choose; what he does now he gives up. */
export function candidatesFor({ eu, minAb }: Slot): OfficialRecord[] {
  const fit = S.officials.filter(
    (official) =>
      isFree(official) &&
      isEunuch(official) === eu &&
      (official.ability ?? 0) >= minAb &&
      !whyAtRest(official) &&
      !official.pos?.includes('贡士') &&
      !official.campaign &&
      !dufuBusy(official.id) &&
      !frontierBusy(official.id),
  )
  return fit.sort(eu ? byAbility : soldiersFirst)
}

/** Eunuchs with nothing to do, the ablest first. Neither the sick nor the palace school's pupils are among them. */
export function idleEunuchs(): OfficialRecord[] {
  const sitting = readSeats()
  const idle = (official: OfficialRecord): boolean =>
    !whyAtRest(official) && !_inGuozijian(official) && !isSeated(official, sitting) && !_eunuchInPost(official)
  return S.officials.filter((official) => isFree(official) && isEunuch(official) && idle(official)).sort(byAbility)
}
/** Whoever waits for a post, soldiers first. A captain who commands by his title alone does not wait. */
export const idleOfficers = (): OfficialRecord[] =>
  waitingMen()
    .filter((official) => !isEunuch(official) && /候[任用补]/.test(official.pos ?? ''))
    .sort(soldiersFirst)
