import { offer } from '../../core/ops'
import { neitingAppoint, neitingDismiss, neitingKill, neitingRecall } from './appointing'
import { neitingAutoFill } from './filling'
import { neitingTick } from './quarter'
import { syncNeiting } from './register'
import { neitingChoose, neitingPick, neitingRegister, neitingUnfold, showNeiting } from './screen'
import { _eunuchShortTip, jianbaEunuch } from './selection'
import { NT_SLOTS } from './slots'

// The emperor's own people inside the palace.

const operations = {
  NT_SLOTS,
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
  jianbaEunuch,
  _eunuchShortTip,
}
offer(operations)

type Operations = typeof operations
declare module '../../core/ops' {
  interface Ops extends Operations {}
}
