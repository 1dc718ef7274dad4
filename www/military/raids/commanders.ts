import { S } from '../../core/state'
import { _inOffice } from '../../officials/offices/at-court'
import type { OfficialRecord } from '../../officials/register/official'

/** Who answers for the frontier, and can lead its defence. Those who wait for a post or live at home do neither. */
export const frontierCommanders = (): OfficialRecord[] =>
  S.officials.filter((official) => _inOffice(official) && (official.postRole === '总兵' || /总兵|督师|经略/.test(official.pos ?? '')))
