import { offer } from '../../../core/ops'
import { WAR_EULOGY, warEulogy } from './eulogies'
import { WAR_STAGE_FU } from './front'
import { warForGo, warForOf, warGate } from './gates'
import { PUNISH_WARS, targetOf, WAR_TARGETS } from './list'
import { _foeScaleK, _qingCap, mingPower } from './strength'
import { WAR_AT } from './supply'

export type { WarTarget } from './target'
export { PUNISH_WARS, targetOf, WAR_TARGETS, warEulogy, warGate }

// The wars that the realm can fight, and how strong each enemy is.

const operations = {
  WAR_TARGETS,
  PUNISH_WARS,
  WAR_STAGE_FU,
  WAR_EULOGY,
  WAR_AT,
  mingPower,
  _foeScaleK,
  _qingCap,
  warGate,
  warForOf,
  warForGo,
}
offer(operations)

type Operations = typeof operations
declare module '../../../core/ops' {
  interface Ops extends Operations {}
}
