import { offer } from '../../core/ops'
import { S } from '../../core/state'
import { isFree } from '../register/out-of-office'
import { neitingAppoint, neitingDismiss, neitingKill, neitingRecall } from './appointing'
import { neitingAutoFill } from './filling'
import { neitingTick } from './quarter'
import { syncNeiting } from './register'
import { neitingChoose, neitingPick, neitingRegister, neitingUnfold, showNeiting } from './screen'
import { _eunuchShortTip, _huanIdleFull, jianbaEunuch } from './selection'
import { NT_SLOTS } from './slots'

// The emperor's own people inside the palace.

/** How many more than ten serve in the inner court and the capital army's two seats. */
function neitingOver(): number {
  const seated = new Set([...Object.values(S.neiting), ...Object.values(S.jingPosts ?? {})])
  return Math.max(0, S.officials.filter((official) => isFree(official) && seated.has(official.id)).length - 10)
}

const operations = {
  NT_SLOTS,
  neitingOver,
  syncNeiting,
  showNeiting,
  neitingChoose,
  neitingRegister,
  neitingPick,
  neitingUnfold,
  neitingAppoint,
  neitingAutoFill,
  neitingRecall,
  neitingDismiss,
  neitingKill,
  neitingTick,
  _huanIdleFull,
  jianbaEunuch,
  _eunuchShortTip,
}
offer(operations)

type Operations = typeof operations
declare module '../../core/ops' {
  interface Ops extends Operations {}
}
