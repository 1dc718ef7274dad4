import { offer } from '../../../core/ops'
import './drilling'
import './refill'
import { _hunAdj, formHunjunDo } from './corps'
import { forceDisbandAll, forceDisbandFullGo, showForceDisbandPick } from './disbanding'
import './dispatch'
import { forceGarTransferDo, forceMergeAllGo, forceMergeDo } from './merging'
import { doRefugeeSettle, showRefugeeOps, whyNotSettled } from './refugees'
import { _reserveCap, _reserveTotal, reserveAdd, reserveTick } from './reserve'

// How men move between the reserve camp, the armies and their homes.

const operations = {
  _reserveTotal,
  _reserveCap,
  reserveAdd,
  reserveTick,
  showRefugeeOps,
  doRefugeeSettle,
  whyNotSettled,
  _hunAdj,
  formHunjunDo,
  forceMergeDo,
  forceMergeAllGo,
  forceGarTransferDo,
  showForceDisbandPick,
  forceDisbandAll,
  forceDisbandFullGo,
}
offer(operations)
type Operations = typeof operations
declare module '../../../core/ops' {
  interface Ops extends Operations {}
}
