import { S } from '../../core/state'
import { _inOffice } from '../../officials/offices/at-court'
import type { OfficialRecord } from '../../officials/register/official'
import { isAtSeaOrInFujian } from '../../officials/register/sea-lord'

/** Who answers for the frontier, and can lead its defence. Those who wait for a post, live at home or are out with an army do neither, nor
 * does who guards the coast of Fujian. */
export const frontierCommanders = (): OfficialRecord[] => S.officials.filter((official) => commands(official) && !isAtSeaOrInFujian(official))
const commands = (official: OfficialRecord): boolean =>
  _inOffice(official) && !official.campaign && (official.postRole === '总兵' || /总兵|督师|经略/.test(official.pos ?? ''))
