import { offer } from '../../../core/ops'
import './drilling'
import './refill'
import { _hunAdj, formHunjunDo } from './corps'
import { _disbandRemnant, forceDisbandAll, forceDisbandFullGo, showForceDisbandPick } from './disbanding'
import { reserveAssign, reserveCullDo } from './drilling'
import './dispatch'
import { forceGarTransferDo, forceMergeAllGo, forceMergeDo } from './merging'
import { _backFromRefugee, doRefugeeSettle, showRefugeeOps, whyNotSettled } from './refugees'
import { _reserve, _reserveCap, _reserveTotal, reserveAdd, reserveTick } from './reserve'
import { _disbandSettle, _disbandSettleNote } from './settling'

// How men move between the reserve camp, the armies and their homes.

const operations = {
  _reserve,
  _reserveTotal,
  _reserveCap,
  reserveAdd,
  reserveTick,
  reserveAssign,
  reserveCullDo,
  showRefugeeOps,
  doRefugeeSettle,
  whyNotSettled,
  _backFromRefugee,
  _hunAdj,
  formHunjunDo,
  forceMergeDo,
  forceMergeAllGo,
  forceGarTransferDo,
  showForceDisbandPick,
  forceDisbandAll,
  forceDisbandFullGo,
  _disbandRemnant,
  _disbandSettle,
  _disbandSettleNote,
}
offer(operations)
type Operations = typeof operations
declare module '../../../core/ops' {
  interface Ops extends Operations {}
}
